import type { QuarterStamp } from '../../core/calendar'
import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { personaKill } from '../../officials/personae/ledger'
import { isTimely } from '../../officials/personae/timely'
import type { OfficialRecord } from '../../officials/register/official'
import { fuSetProv } from '../../realm/foreign/changing-hands'
import { comesBack, stormed } from '../land'
import { isTaken, nmOwnerOf } from '../owners'
import { isSeat } from '../seat'
import { fleeOrFall } from './flight'
import { headline, legitimacy } from './telling'

// What history brings in its year, and what earlier answers of the court bring later. Each comes once.

export function fallOfJiangyin(report: Report): void {
  if (S.year !== 1645 || S.quarter !== 4 || !isTimely({ settled: ['nm_jiangyinSaved'] }) || !S.provinces.南直隶?.occupied) return
  S.flags.done_nm_jiangyin = 1
  change({ people: -4 })
  ops.MZCZ_ACH.track('nm_jiangyin_fall')
  S.log.push('江阴守八十一日，城陷')
  const text = '守了八十一日，城破。北兵传令：降者免死。等到天黑，令箭插在原处，没有一个人过来。民心-4。'
  headline(report, '江阴城破', text, ['南直隶'], 'warning')
}

/** The western rebels' king dies in Sichuan, and his sons take the army into Yunnan, unless the court is obeyed there. */
export function deathOfWesternKing(report: Report): void {
  if (S.year * 10 + S.quarter < 16464 || !isTimely({ needs: ['张献忠'], settled: ['nm_xianzhongDead'] })) return
  S.flags.nm_xianzhongDead = 1
  personaKill('zhangXianzhong')
  const { 四川: sichuan, 云南: yunnan } = S.provinces
  const reigned = !!sichuan?.daxi
  if (sichuan?.daxi) {
    delete sichuan.daxi
    sichuan.watcher = true
    guard('fuSetProv', () => fuSetProv('四川', null))
  }
  const end = reigned
    ? '张献忠听报有北骑，不信，披半身甲出帐去看。看的那一箭，射在没有甲的半边。'
    : '张献忠丢了成都，退在山里。夜里有人叫帐，他披半身甲出去看，没有回来。'
  const text = `${end}孙可望、李定国收拢余部，翻山南走。${reigned ? '川中州县复奉正朔，北骑还在境内。' : ''}`
  headline(report, '凤凰山 · 张献忠死', text, ['四川'], 'warning')
  if (!yunnan || yunnan.occupied || yunnan.daxi || nmOwnerOf('云南') === 'own' || isSeat('云南')) return
  headline(report, '献贼余部入滇', '打的是替沐府平乱的旗号，进了昆明，旗也没有换。【军务】可誓师讨逆。', ['云南'], 'warning lost')
  stormed('云南', 'daxi', 15, report)
}

export function risingOfDatong(report: Report): void {
  if (S.year < 1648 || S.flags.nm_jiangxiang || !S.provinces.山西?.occupied) return
  S.flags.nm_jiangxiang = 1
  if (!chance(0.7)) {
    const text = '大同总兵姜瓖欲举城来归，事先泄了。清使请他赴宴，他带刀去，席上只给了他一双筷子。'
    return headline(report, '塘报 · 姜瓖事泄', text, ['山西'], 'warning')
  }
  comesBack('山西')
  S.log.push('姜瓖举大同反正')
  if (!S.officials.some(({ id, name }) => id === JIANG_XIANG.id || name === JIANG_XIANG.name)) S.officials.push({ ...JIANG_XIANG })
  legitimacy(6)
  const text = '清官出城打猎，回来时城门关了。姜瓖在城上割了辫子，扔下来，说：这个还你。大同举城来归，其人已在册（参见【官员】）。正统+6。'
  headline(report, '塘报 · 姜瓖反正', text, ['山西', JIANG_XIANG.id], 'wonBack')
}
const JIANG_XIANG: OfficialRecord = {
  id: 'fz_jiangxiang',
  name: '姜瓖',
  pos: '大同总兵（反正）',
  faction: '军门',
  persona: 'able',
  ability: 72,
  loyalty: 60,
  graft: 25,
  born: 1606,
  bio: '陕西人，大同总兵。先降闯，再降清，戊子年据城反正。三任主子赏过的腰牌，他都留着，说称起来一般重。',
}

// ---- the river, which the regent's court must hold

const MASSED = ['对岸夜里砍树，砍到天亮。江上漂下来的，先是树皮，后是刨花。', '对岸的村子都没有了门板。白天看得见，一块一块，扎在水边。']
export function watchRiver(report: Report): void {
  const { nm_boloWarned: warned, nm_boloCrossed: crossed, nm_seaCourt } = S.flags
  const { 浙江: zhejiang } = S.provinces
  if (S.nmRegime !== 'luwang' || S.year < 1646 || crossed || nm_seaCourt || !zhejiang || zhejiang.occupied) return
  if (!isTaken('南直隶')) {
    if (!warned) return
    delete S.flags.nm_boloWarned // they come back if they ever hold it again
    const text = '南直隶既复，北岸的营盘一夜拔尽。扎好的木筏没有带走，潮来便浮起几张。'
    return headline(report, '塘报 · 敌舟自退', text, ['浙江'])
  }
  if (!warned) {
    S.flags.nm_boloWarned = report.quarter
    const text = `${afresh('博洛集兵', MASSED)}博洛的大军集于钱塘北岸，渡江只在旦夕——江防须兵须粮，速为之备！`
    headline(report, '塘报 · 敌舟云集', text, ['浙江'], 'warning')
  } else if (warned !== report.quarter && ops.nmBoloBattle) {
    S.flags.nm_boloCrossed = 1
    ops.nmBoloBattle()
  }
}

// ---- what the court has answered before

export function takeTribute(report: Report): void {
  if (S.flags.nm_sunWang !== 1 || isTaken('云南')) return
  change({ treasury: 2 })
  report.line('云南贡银二万两，解到太仓。', 'finance')
}

function isLeftAlone(): boolean {
  const { nm_shaowu = 0, _swSettled, _swFallen } = S.flags
  const isThere = S.nmRegime === 'yongli' ? nmOwnerOf('广东') === 'rival' : !isSeat('广东') // unless we have won his city
  return nm_shaowu >= 2 && !_swSettled && !_swFallen && !S.provinces.广东?.occupied && isThere
}
/** The next settlement takes the court's own province with it. */
export const seatFallsWithGuangzhou = (): boolean => southernScenario() && S.year === 1646 && S.quarter === 4 && isSeat('广东') && isLeftAlone()

/** The other emperor was left alone in Guangzhou. */
export function fallOfGuangzhou(report: Report): void {
  const { 广东: guangdong } = S.provinces
  if (S.year !== 1646 || S.quarter < 3 || !guangdong || !isLeftAlone()) return
  if (S.quarter === 3) {
    const road = isSeat('广东') ? '行在若要移驾，只在这一季。' : ''
    const text = `北骑已入惠州境！广州诸臣还在争登极的礼，兵都调去防自家人了。${road}`
    return headline(report, '塘报 · 广州空虚', text, ['广东'], 'warning')
  }
  S.flags._swFallen = 1
  legitimacy(-4)
  change({ people: -3 })
  S.log.push('广州陷，绍武帝自缢')
  const text = '城门口来了一队兵，明军的旗号，广东的口音，说是援军。门开了。绍武帝不肯饮敌营送来的水，自缢，在位四十日。唇亡齿寒，正统-4、民心-3。'
  headline(report, '广州陷 · 绍武四十日', text, ['广东'], 'warning lost')
  if (isSeat('广东')) fleeOrFall(report, '广州已陷，绍武帝自缢。')
  else stormed('广东', 'qing', 0, report)
  Object.assign(guangdong, { nmOwner: 'own', unrest: 60 }) // whoever wins it back, wins it for us
}

const WINDOWS = [
  {
    province: '江西',
    man: 'jsh2',
    until: 1650,
    taken: 'nm_fzJx',
    closed: '_fzJxDead',
    failed: '_fzJxFailed',
    silence: '南昌的信，从前十日一封，塞在卖碗人的碗底。今年碗来了，底是空的。城里起事未成，守将投了水',
    betrayed: '南昌之谋为家奴所卖。金声桓阖门就戮，刀手是他旧日的亲兵，行刑前先给他磕了头',
  },
  {
    province: '广东',
    man: 'lcd',
    until: 1651,
    taken: 'nm_fzGd',
    closed: '_fzGdDead',
    failed: '_fzGdFailed',
    silence: '广州那位提督到底没有反正。他死在阵前，贴身搜出一颗旧总兵印，磨得没有了字',
    betrayed: '广州之谋泄于酒后。李成栋阖门就戮，那桌酒席只动了两筷，账是对头付的',
  },
] as const
export function closeWindows(report: Report): void {
  for (const { province, man, until, taken, closed, failed, silence, betrayed } of WINDOWS) {
    const waits = !S.flags[closed] && !S.flags[taken] && !marked(`nmdefect_${man}`)
    if (S.year > until) S.flags[closed] = 1 // whoever takes the province later has never written to us
    if (waits && S.year > until && S.provinces[province]?.occupied) {
      S.flags[`nmdefect_${man}`] = 1 // no envoy finds a dead man
      change({ people: -2, army: -1 })
      report.line(`${silence}。（民心-2、军心-1）`, 'warning', [province])
    }
    if (!S.flags[failed]) continue
    delete S.flags[failed]
    change({ army: -2 })
    report.line(`${betrayed}。（军心-2）`, 'warning', [province])
  }
}

declare module '../../core/state' {
  interface Flags {
    done_nm_jiangyin: 1
    /** a dispatch has relieved the town */
    nm_jiangyinSaved: 1
    nm_xianzhongDead: 1
    /** the commander of Datong has risen, or was found out */
    nm_jiangxiang: 1
    /** when the crossing was foretold, and that it has come */
    nm_boloWarned: QuarterStamp
    nm_boloCrossed: 1
    /** the western rebels' new leader asked for a title: 1 prince, with yearly tribute · 4 duke · 5 refused */
    nm_sunWang: number
    /** the other emperor in Guangzhou: 1 punished · 2 admonished · 3 left alone; and how it ended */
    nm_shaowu: number
    _swSettled: 1
    _swFallen: 1
    /** the court has taken up the offer of a garrison to come over; the plot was betrayed; nobody offers it any more */
    nm_fzJx: 1
    nm_fzGd: 1
    _fzJxFailed: 1
    _fzGdFailed: 1
    _fzJxDead: 1
    _fzGdDead: 1
  }
}
