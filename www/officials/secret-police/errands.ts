import { _q4 } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { inSouth } from '../../core/reign/south'
import { carryOut, type Deed, type Outcome, tired } from '../../core/shell/deed'
import { loss, own, S } from '../../core/state'
import { jinStands } from '../../military/raids/later-jin'
import { nameOf } from '../register/names'
import { canBeSuspected, putOnFile } from '../register/secret-file'
import { checkCounties, everywhere, inspectRealm, whyNoCountyCheck } from './inspections'
import { whyResting } from './service'

// What the secret police is sent out to do. Its great errands share one rest.

/** `false` where there is nobody left to look for */
type Errand = () => Deed | false

const ERRANDS = {
  zhen: () => ({
    name: '振厂卫',
    hint: '内帑−12 · 精力−4 → 厂卫+12（上限一百五）、宦官+2、文官−3',
    whyNot: whyResting() || (S.neichu < 12 && '内帑不足十二万两。') || tired(4),
    act: strengthen,
  }),
  mifang: () => ({
    name: '密访贪墨',
    hint: '厂卫−4 · 精力−3。点破墨吏，可抄家（一季不限一回）；文官−1',
    whyNot: (S.intel < 22 && '厂卫羸弱（须≥22），番役难出。') || tired(3),
    act: inquire,
  }),
  zhenji: () => ({
    name: '侦缉边情',
    hint: '国库−10 · 精力−3 · 厂卫净+3，敌势稍缓',
    whyNot: whyResting() || (S.treasury < 10 && '国库不足十万两。') || (S.intel < 18 && '厂卫不足（须≥18），细作难遣。') || tired(3),
    act: spyAbroad,
  }),
  jijian: () =>
    jinStands() &&
    !inSouth() && {
      name: '缇骑缉奸',
      hint: '厂卫≥30 · 精力−3 → 搜拿城中建州细作：成则敌势−2%、缴获入内帑；败则打草惊蛇、厂卫−3',
      whyNot: whyResting() || (S.intel < 30 && '耳目未密（须≥30），城中细作难辨。') || tired(3),
      act: catchSpies,
    },
  tingyi: () => ({
    name: '风闻言事',
    hint: '厂卫−5 · 精力−4。揭出一桩朝堂隐事（或扑空）；文官−2',
    whyNot: whyResting() || (S.intel < 35 && '耳目未密（须≥35），风闻多妄。') || tired(4),
    act: listen,
  }),
  xuncha: () => ({
    name: '全国巡查贪腐',
    hint: `厂卫−6 · 精力−5 · 内帑−8 → 缇骑分道巡查${everywhere()}，在朝文武贪墨普降、文官−4；然大蠹根深，或贿缇骑、焚账籍相抗——拔大蠹须密访指名、抄家穷治（办过，厂卫歇一季）`,
    whyNot:
      whyResting() ||
      (S.intel < 30 && `耳目未密（须≥30），缇骑难布${everywhere()}。`) ||
      tired(5) ||
      (S.neichu < 8 && '内帑不足八万两——巡查盘缠无出。'),
    act: inspectRealm,
  }),
  checha: () => ({
    name: '彻查州县',
    hint: '内帑−10 · 精力−4 · 一岁一行 → 锁拿贪令、追赃入太仓，申饬庸令；文官−2',
    whyNot: whyResting() || whyNoCountyCheck(),
    act: checkCounties,
  }),
} satisfies Record<string, Errand>
export type ErrandName = keyof typeof ERRANDS
export const errand = (kind: ErrandName): Deed | false => ERRANDS[kind]()

export const changweiAct = (kind: ErrandName): void => carryOut(own<Errand>(ERRANDS, kind)?.(), () => ops.showChangwei())

function strengthen(): Outcome {
  const recruits = S.talents.some(({ id }) => id === 'ercong') ? 15 : 12
  const { intel = 0 } = change({ neichu: -12, energy: -4, intel: recruits, eunuch: 2, wenguan: -3 })
  S.flags.cwCd = 1
  return { said: `诏选番役、修缇骑署库。厂卫耳目 +${intel}——外廷已有「复魏阉故智」之议。`, log: '厂卫：振东厂锦衣' }
}

/** What it finds is added to the evidence that others have gathered. */
function inquire(): Outcome {
  change({ intel: -4, energy: -3, wenguan: -1 })
  S.flags.miFang = 1
  const worst = S.officials.filter(canBeSuspected).sort((one, other) => (other.graft ?? 0) - (one.graft ?? 0))
  const found = worst.slice(0, 3)
  for (const official of found) {
    loss(official, 'graft', int(3, 6))
    putOnFile(official)
  }
  const named = found.map((official) => `${nameOf(official)}（贪墨现${Math.round(official.graft)}）`).join('、')
  return { said: named ? `番役密访回报：${named}。卷宗已备——可点名抄家。` : '密访无所获。', log: '厂卫：密访贪墨' }
}

const weakenEnemy = (by: number): void => loss(S, 'enemyRate', by, 0.35)

function spyAbroad(): Outcome {
  change({ treasury: -10, energy: -3, intel: 3, army: 1 })
  weakenEnemy(0.04)
  S.flags.cwCd = 1
  return { said: `细作${inSouth() ? '渡河' : '出塞'}，探得敌屯田、马政虚实。敌势稍缓——厂卫耳目亦因历练而长。`, log: '厂卫：侦缉边情' }
}

function catchSpies(): Outcome {
  const caught = chance(0.4 + (S.intel - 30) / 100)
  change({ energy: -3 })
  S.flags.cwCd = 1
  if (!caught) {
    change({ intel: -3 })
    return { said: '缇骑满城搜检三日，细作望风先遁——打草惊蛇，城中商旅侧目，厂卫 −3。', log: '厂卫：缉奸扑空' }
  }
  const loot = int(3, 7)
  change({ neichu: loot, intel: 1 })
  weakenEnemy(0.02)
  return {
    said: `缇骑夜扑正阳门外骆驼客寓——搜得建州细作二名、蜡书一封、贿银 ${loot} 万入内帑。敌在京耳目少了两双，敌势稍挫。`,
    log: '厂卫：缉获建州细作',
  }
}

function listen(): Outcome {
  change({ intel: -5, energy: -4, wenguan: -2 })
  S.flags.cwCd = 1
  const heard = chance(0.55)
  if (heard) S.flags.stormAt = Math.max(0, _q4(S.flags.stormAt) - 3) // the next storm need not wait for the last one
  return { said: heard ? '番役风闻得一桩部院隐事——退朝后或有风波上达。' : '风闻多属捕风捉影，空耗厂卫。', log: '厂卫：风闻言事' }
}
