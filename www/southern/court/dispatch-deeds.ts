import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { tellInTurn } from '../../core/shell/in-turn'
import { gain, S } from '../../core/state'
import { lose } from '../../military/register/doors'
import { strengthen } from '../../military/register/enemy'
import { foundUnit } from '../../military/register/founding'
import { toll } from '../../military/register/toll'
import type { OfficialRecord } from '../../officials/register/official'
import { _nmQingDrain } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { comesBack } from '../land'
import { acknowledges } from '../owners'
import { _xinjunProv } from '../seat'

// What becomes of an answer to a dispatch beyond its figures. Whatever fails is told.

const tell = (words: string): void => tellInTurn(words, 5600)
const troubled = (name: string, unrest: number): void => {
  const province = S.provinces[name]
  if (!province) return
  province.watcher = true
  gain(province, 'unrest', unrest, 95)
}

// ---- 江阴

const YAN_YINGYUAN: OfficialRecord = {
  id: 'yanyingyuan',
  name: '阎应元',
  pos: '江阴义师督师·入朝候用',
  faction: '清流',
  persona: 'martyr',
  ability: 86,
  loyalty: 96,
  graft: 5,
  born: 1585,
  // 欠官仓的四十石 · 守城用掉的，一笔笔记着要还 · 阎应元 · 典史本是不入流的小官
  bio: '字丽亨，通州人，江阴典史。秩不入流，专司捕盗。城中公推守城，昼夜在陴，围解乃下。入朝召对，首奏守城时借官仓米若干、民家门板若干，请俟岁入渐还；问其功，曰皆江阴人之功。',
}
export function relieveJiangyin(): void {
  if (S.troops < 8 || (S.army ?? 50) < 50 || !chance(0.5)) {
    return tell('援兵走到常州，江阴的炮声停了一日又响起来。路已断，只得退回。（兵不足八万，或军心不足五十，必不能到城下）')
  }
  Object.assign(S.flags, { nm_jiangyinSaved: 1, done_nm_jiangyin: 1 })
  legitimacy(6)
  _nmQingDrain(2)
  if (!S.officials.some(({ name, dead }) => name === '阎应元' && !dead)) S.officials.push({ ...YAN_YINGYUAN })
  tell('江阴围解！援兵进城，守城的人坐在垛口下，一个个睡着了，叫不醒。正统再+6；典史阎应元入朝候用。')
}

// ---- 广州

const AROUND = ['广东', '福建', '江西']
export function punishShaowu(): void {
  const near = S.forces.ming.filter(({ prov }) => AROUND.includes(prov ?? ''))
  const men = near.reduce((sum, unit) => sum + unit.men, 0)
  if (men >= 2 && !chance(0.2)) return tell(`讨逆军至三水，广州诸臣奉还宝玺。绍武之号既去，${provHeld('广西') ? '两广' : '广东'}复奉隆武正朔。`)
  troubled('广东', 15)
  const fallen = near.reduce((sum, unit) => sum + lose(unit, 0.5, 0.5), 0)
  tell(`讨逆军败于三水。自家人打自家人，两边都认得对面的旗号。广东乱起${fallen ? `，闽赣粤三省之兵${toll(fallen, '共折')}` : ''}。`)
}
export function admonishShaowu(): void {
  if (!chance(0.5)) return tell('广州回奏：兄弟之情不敢忘，年号已经颁出去了。')
  change({ authority: -2 })
  S.flags._swSettled = 1
  tell('绍武去号称王，上表请罪，仍守广州。拥立诸臣既赦不问，言官说，往后立一个皇帝，也不过如此。（皇威-2）')
}

// ---- 云南

export function makePrince(): void {
  comesBack('云南')
  Object.assign(S.provinces.云南!, { unrest: 30, nmOwner: 'nominal' })
  tell('云南改奉本朝正朔，岁贡自此入库。沿途驿站先得了一条新例：秦王的使者，走中门。')
}
export function callDingguo(): void {
  troubled('云南', 10)
  strengthen(S.forces.qing, 2)
  const prov = acknowledges('云南') ? '云南' : _xinjunProv()
  foundUnit({
    id: 'dingguo',
    name: '李定国军',
    kind: 'bu',
    men: 4,
    supply: 50,
    morale: 75,
    prov,
    note: '大西旧部，军令最严，过村先敲锣，教人把鸡收好。',
  })
}

// ---- garrisons of the Qing that would come over

interface Turning {
  province: '江西' | '广东'
  /** their commander: he turns once, or dies for it */
  man: 'jsh2' | 'lcd'
  army: string
  failed: '_fzJxFailed' | '_fzGdFailed'
  told: string
}
export const NANCHANG: Turning = {
  ...{ province: '江西', man: 'jsh2', army: '南昌反正军', failed: '_fzJxFailed' },
  told: '锣鼓一停，南昌闭了城门。江西复奉正朔，两万人来归。戏没有唱完，台下也没有人走。正统+6。',
}
export const GUANGZHOU: Turning = {
  ...{ province: '广东', man: 'lcd', army: '广州反正军', failed: '_fzGdFailed' },
  told: '广州城头换了旗。四十七颗印送还行在，只少一颗，附了张借条。广东复奉正朔，两万人来归。正统+6。',
}
export function turn({ province, man, army, failed, told }: Turning): void {
  Object.assign(S.flags, { [`nmdefect_${man}`]: 1 })
  if (!chance(0.75)) {
    S.flags[failed] = 1 // the quarter's report tells
    return
  }
  comesBack(province)
  const land = S.provinces[province]!
  land.unrest = 45
  legitimacy(6)
  _nmQingDrain(3)
  foundUnit({ id: `fanzheng_${province}`, name: army, kind: 'bu', men: 2, supply: 55, morale: 60, prov: province })
  tell(told)
}
