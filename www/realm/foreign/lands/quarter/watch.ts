import { _q4, _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { type Report, tellTogether } from '../../../../core/report'
import { whyNotPaid } from '../../../../core/shell/deed'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { afresh } from '../../../../core/wordings'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf } from '../../names'
import { needsOf, newLands } from '../panel/settling'

// What the report says of new lands that are not in order yet, and of vassals that grow restless.

export function dominionTick(report: Report): void {
  tellUnsettled(report)
  watchVassals(report)
}

function tellUnsettled(report: Report): void {
  const missing = new Map<string, number>()
  const lands: string[] = []
  for (const { name, land } of newLands()) {
    const needs = needsOf(land, Number.POSITIVE_INFINITY) // a garrison is never asked for
    for (const need of needs) missing.set(need, (missing.get(need) ?? 0) + 1)
    if (needs.length) lands.push(name)
  }
  const needs = [...missing].map(([need, count]) => need + (lands.length > 1 ? ` ${count} 处` : '')).join('、')
  tellTogether(report, 'lasting', lands, (places) => `${places}善后待办：${needs}——【通饬·新附善后】可逐件核办。`)
}

const RESTLESS = 30
const BOILING = 60
const REST = 3

function watchVassals(report: Report): void {
  const restless = Object.entries(S.dominions).filter(([, { status, unrest }]) => (status === 'vassal' || status === 'port') && unrest >= RESTLESS)
  const told = restless.filter(([name, land]) => !asksUrgently(name, land))
  const waiting = told.filter(([, { unrest }]) => unrest >= BOILING).map(([name]) => name)
  const warning = waiting.length ? `；${waiting.slice(0, 3).join('、')}${waiting.length > 3 ? '等处' : ''}连续三季未理将升急报` : ''
  tellTogether(
    report,
    'lasting',
    told.map(([name]) => name),
    (places) => `属部动乱：${places}——遣使抚绥为宜${warning}。`,
    told.map(([name, { unrest }]) => `${name} ${Math.round(unrest)}`),
  )
}

/** A land that boils sends a memorial of its own, once in three quarters. */
function asksUrgently(name: string, land: DominionRecord): boolean {
  if (land.unrest < BOILING || (land._v314MemQ && _q4(land._v314MemQ) + REST > _q4Now())) return false
  land._v314MemQ = _q4Now()
  return raise('restless-vassal', name, afresh('restless-vassal', [0, 1, 2]))
}

// 驿马 · 一封急报变两封 · 边官与酋长争同一匹马 · 马不见了
// 摊子 · 互市停了十二日，都说对面先收的摊 · 带刀来买盐
// 冠带 · 叠得整齐退回来 · 三年赏银 · 边官说银子也行
const WORDS: readonly ((land: string) => string)[] = [
  (land) => `${land}的急报同日到了两封。边官说，酋长夺了驿马；酋长说，驿马驮的是边官私贩的货。两封都没有提，那匹马如今在哪里。`,
  (land) => `${land}的互市停了十二日。边官说是番商先收的摊，酋长说是汉商先撤的帐。到第九日，开始有人带着刀来买盐。`,
  (land) => `${land}酋长把那年颁的冠带退了回来，叠得很齐，底下压着一张欠他三年的赏银数目。边官请兵，又附一句：一时无兵，银子也行。`,
]
scenes({
  'restless-vassal'(name: string, sign = 0): Scene | undefined {
    const land = dominionOf(name)
    if (!land || !['vassal', 'port'].includes(land.status)) return
    const { unrest } = land
    const calm = (unrest: number, morale: number): void => {
      loss(land, 'unrest', unrest)
      if (morale > 0) gain(land, 'morale', morale)
      else loss(land, 'morale', morale)
    }
    return {
      tag: '属部 · 急报',
      title: `${name}酋部不宁`,
      body: `${(WORDS[sign] ?? WORDS[0]!)(name)}\n其地动乱已至 ${Math.round(unrest)}。羁縻之邦，通饬之诏不到；抚之则费，赏之则骄，压之则怨，三者须择其一。`,
      urgent: true,
      answers: [
        {
          t: '遣使抚绥',
          hint: '银−6 · 粮−5 · 动乱−12 · 民心+3',
          why: whyNotPaid({ treasury: 6, grain: 5 }),
          change: { treasury: -6, grain: -5 },
          also: () => calm(12, 3),
          log: `遣使抚绥${name}`,
          said: `使臣带去的粮，先分给了界上停市的人家。${name}动乱−12、民心+3。`,
        },
        {
          t: '加赏酋庭',
          hint: '内帑−4 · 动乱−8 · 外夷+1',
          change: { neichu: -4, foreign: 1 },
          also: () => calm(8, 0),
          log: `加赏${name}酋庭`,
          said: `赏物到日，酋长的三个弟弟都来了，各带一只空箱。${name}动乱−8。`,
        },
        {
          t: '镇守弹压',
          hint: '军心−1 · 动乱−15 · 民心−3',
          change: { army: -1 },
          also: () => calm(15, -3),
          log: `弹压${name}`,
          said: `兵在界上扎了营，${name}安静下来，连狗也不叫。动乱−15、民心−3。`,
        },
      ],
    }
  },
})

declare module '../../../provinces/province' {
  interface DominionRecord {
    /** when the court was last asked about it urgently */
    _v314MemQ?: QuarterNumber
  }
}
