import type { QuarterStamp } from '../../core/calendar'
import { change } from '../../core/effects'
import { log } from '../../core/guard'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { PROV_DATA } from '../../core/reign/provinces'
import { newReport, type Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { mark, number, record } from '../../core/saves/shapes'
import { memorial } from '../../core/shell/decision'
import { whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { PROV_ADJ } from '../../military/armies/falling/neighbours'
import { _provGarrison } from '../../military/register/counting'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { givenUp, stormed } from '../land'
import { nmOwnerOf } from '../owners'
import { isSeat } from '../seat'
import { _nmQingDrain } from './qing'
import { headline, legitimacy } from './telling'

// The enemy masses before one border province. A quarter is left to send troops there; then the emperor decides how it is met.

interface Push {
  tgt: string
  /** the quarter in which it was foretold */
  qk: QuarterStamp
  done: 0 | 1
}
const LEAST = 10

export function pressSouth(report: Report): void {
  const { _nmPush: push } = S.flags
  if (push && !push.done) {
    if (push.qk !== report.quarter) meet(push, report)
  } else if (canPress() && S.quarter === (S.year % 2 ? 2 : 4) && chance(0.5)) foretell(report)
}
const canPress = (): boolean => S.forces.qing?.men >= LEAST

function foretell(report: Report): void {
  const border = Object.keys(S.provinces).filter(isOpen)
  const front = border.filter((name) => PROV_ADJ[name]?.some((next) => S.provinces[next]?.occupied))
  if (!border.length) return
  const tgt = pick(front.length ? front : border)
  S.flags._nmPush = { tgt, qk: report.quarter, done: 0 }
  const text = `探马急报：清军整军于北，旌旗南指——【${tgt}】当其冲！南压只在下季：速调戍兵、备粮秣，临事方不乱。`
  headline(report, '塘报 · 南压', text, [tgt], 'warning worry')
}
/** A court at sea has nothing ashore that could be stormed at one blow. */
function isOpen(name: string): boolean {
  const province = S.provinces[name]
  return !!province && !province._dominion && !province.lostTo && nmOwnerOf(name) === 'own' && !(S.flags.nm_seaCourt && isSeat(name))
}

/** Before the court's own city there is nothing to give up: that is the battle for the seat. */
function meet(push: Push, report: Report): void {
  const { tgt } = push
  if (!isOpen(tgt)) {
    push.done = 1
    if (nmOwnerOf(tgt) === 'watcher') report.line(`前报清军南压【${tgt}】：游骑先已入境，大军遂不另发。`, undefined, [tgt])
  } else if (!canPress()) {
    push.done = 1
    report.line(`前报清军南压【${tgt}】：其兵已不足用，走到半路，又折回去了。`, undefined, [tgt])
  } else if (!isSeat(tgt)) raise('southern-push')
  else if (ops.nmSeatDefense) {
    push.done = 1
    ops.nmSeatDefense(tgt)
  }
}

// ---- how it is met

const SWEPT = [
  '北骑过境，先收船，后收门板。{P}沿路的渡口，一夜之间没有了渡。',
  '北骑扎营扎得齐整，{P}城头数灶数到半夜，数灶的换了三个人。',
  '探马跑死两匹，第三匹驮着他进了{P}城门。他说不出话，伸开十指，又伸开，又伸开。',
]
const ASKING = [
  '守臣血书只问一句：救，还是不救？若不救，城里的粮是留是烧，也请早示。',
  '守臣来书两行，头一行报存粮，第二行空着，请陛下填。',
  '守臣的信写在城防图背后：来救，图上有路；不来，请把图收好，日后用得着。',
]
function push(): Scene | undefined {
  const { _nmPush: push } = S.flags
  if (!push || push.done || !isOpen(push.tgt)) return
  const { tgt } = push
  const guards = _provGarrison(tgt)
  const settle = (how: (tgt: string) => void) => () => {
    push.done = 1
    how(tgt)
  }
  return {
    tag: '⚡ 南压 · 八百里加急',
    title: `清军压【${tgt}】境！`,
    urgent: true,
    must: '军情在前，须有处分——救、守、弃，择一而行。',
    body: `${inTurn(SWEPT, tgt).replace('{P}', tgt)}\n${inTurn(ASKING)}`,
    answers: [
      {
        t: '急调邻军赴援，倾国以争',
        hint: `粮-8万石、精力-3——戍兵满二万，四战三胜；不足，则是死战（现有 ${fmtN(guards)} 万）`,
        why: whyNotPaid({ grain: 8, energy: 3 }),
        change: { grain: -8, energy: -3 },
        also: settle(relieve),
      },
      {
        t: '坚壁清野，婴城固守',
        hint: '国库-6万、民心-3、其地动乱+8——十城守得住六城',
        why: whyNotPaid({ treasury: 6 }),
        change: { treasury: -6, people: -3 },
        also: settle(holdWalls),
      },
      {
        t: '弃守存兵，徙民入内地',
        hint: '不折一兵一官——正统-3、皇威-4，其地入敌',
        change: { authority: -4 },
        also: settle(withdraw),
      },
    ],
  }
}
scenes({ 'southern-push': push })

const LATE = [
  '援军到时，城里的更还在打。打到四更，停了。',
  '援军走到半路，迎面来的都是逃出来的人。问城里还有谁，人人都说自己是末一个。',
  '援军望见城头还是明旗，催马到了壕边，才看清旗杆底下没有人。',
]
const STARVED = [
  '城外三十里都烧了，北骑就着热灰扎营。城里的井先见了底。',
  '北骑不攻，只守着四面的路。第九日，城里开始煮皮带；第二十日，城门自己开了。',
  '城外烧得干净，北骑便拆了坟砖来填壕。城上的人认得那些碑。',
]
function relieve(name: string): void {
  const guards = _provGarrison(name)
  if (!chance(guards >= 2 ? 0.75 : guards >= 1 ? 0.55 : 0.3)) {
    legitimacy(-3)
    return fall(name, 15, `${name}陷于南压`, `${afresh('南压 援迟', LATE)}（${name}转入敌手、正统-3）`)
  }
  weaken(S.forces.qing, 1, 1)
  _nmQingDrain(2)
  bookVictory()
  change({ authority: 3, army: 3 })
  S.log.push(`${name}却敌`)
  tip(`援军举火为号，城中开门夹击，北骑弃营而走——${name}围解。锅里的饭归了守军，还烫着。（歼敌削源+2、皇威+3、军心+3）`, 5400)
}
function holdWalls(name: string): void {
  gain(S.provinces[name]!, 'unrest', 8, 95)
  if (!chance(0.6)) return fall(name, 12, `${name}城破`, `${afresh('南压 城破', STARVED)}（${name}转入敌手）`)
  weaken(S.forces.qing, 0.5, 1)
  S.log.push(`${name}婴城却敌`)
  tip(`北骑围了四十日，无草无粮，拔营去了。${name}四乡只剩烟囱，城头还是明旗。（民力大伤，然城在）`, 5200)
}
function withdraw(name: string): void {
  legitimacy(-3)
  const refuges = givenUp(name, 'qing', 10)
  S.log.push(`弃守${name}`)
  tip(
    `大军押后，百姓在前，走了十一日。末一个出${name}城的是更夫，他把梆子也带上了。${refuges.length ? `诸军退驻${refuges.join('、')}。` : ''}（正统-3、皇威-4）`,
    5200,
  )
}

/** The report of that quarter has been read: who fell is told here. */
function fall(name: string, unrest: number, chronicle: string, told: string): void {
  const report = newReport()
  stormed(name, 'qing', unrest, report)
  S.log.push(chronicle)
  memorial({
    tag: '军报 · 城陷',
    title: `${name}失守`,
    body: [told, ...report.lines.map(({ text }) => text)].join('\n'),
    choices: [{ t: '知道了' }],
  })
}

const shape = record<Push>({ tgt: '', qk: 0 as QuarterStamp, done: 1 }, { qk: number, done: mark })
flagsHold({
  _nmPush(stored) {
    const push = shape(stored) as Push | undefined
    if (push && own(PROV_DATA, push.tgt)) return push
    log('southern push', `unknown province 「${push?.tgt}」`)
    return undefined
  },
})

declare module '../../core/state' {
  interface Flags {
    _nmPush: Push
  }
}
