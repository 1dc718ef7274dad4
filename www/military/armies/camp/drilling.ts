import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { type Deed, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { enlist, unitOf } from '../../register/doors'
import { _kindLabel, cavalryOf, kindMeta } from '../../register/kinds'
import { _forceLack, onRoad } from '../../register/strength'
import { forAll, ordered } from '../roster/action'
import { notNow, tenths, up } from '../words'
import { _reserveTotal, type CampKind, drill, inPool, keepOf, RESERVE_KINDS, sendHome, takeFromCamp, untrained } from './reserve'

// What the emperor does with the reserve camp: drill it, fill the armies from it, thin it.

const AT_ONCE = 2

forAll({
  reserveTrain: (): Deed => ({
    name: '督训',
    hint: '银−4 · 精−2 · 至多2万屯训之卒立训成军',
    whyNot: (!(untrained() > 0) && '营中无待训之卒。') || tired(2) || (S.treasury < 4 && '国库不足四万。'),
    act() {
      const men = drill(AT_ONCE, AT_ONCE)
      change({ energy: -2, treasury: -4 })
      return { log: `督训预备营 ${men}万`, said: `五军府遣教习入营督训——${men} 万囤卒操演成军，可听【拔补】。`, ms: 3600 }
    },
  }),
  reserveAssignPick: (): Deed => ({
    name: '拔补诸军',
    hint: '训成之卒补入缺额之军 · 至多2万/次 · 银按募补半价',
    act: () => (fillable().length ? void raise('camp-assign') : tip(whyNobody(), 6500)),
  }),
  reserveCullAsk: (): Deed => ({
    name: '裁汰',
    hint: '裁汰囤卒归农——半饷之费立减；先裁未训者，每季一裁',
    done: culled(),
    whyNot: whyNotCulled(),
    act: () => void raise('camp-cull'),
  }),
})

// ---- into the armies

/** where the men of a unit's own sort stand; nobody trains a mixed corps or one of firearms here */
function poolFor(unit: ArmyUnit): readonly [CampKind, 'ok' | 'okZ'] | undefined {
  const known = RESERVE_KINDS.find((kind) => kind === unit.kind)
  return known && [known, cavalryOf(unit) === 'zhong' ? 'okZ' : 'ok']
}
function ready(unit: ArmyUnit): number {
  const pool = poolFor(unit)
  return pool ? tenths(inPool(...pool)) : 0
}
const short = (): ArmyUnit[] => S.forces.ming.filter((unit) => !unit._garrison && !onRoad(unit) && _forceLack(unit) >= 0.5)
const fillable = (): ArmyUnit[] => short().filter((unit) => ready(unit) >= 0.3)

function whyNobody(): string {
  const trained = RESERVE_KINDS.flatMap((kind) => {
    const [light, heavy] = [tenths(inPool(kind, 'ok')), tenths(inPool(kind, 'okZ'))]
    return light + heavy >= 0.3 ? `${_kindLabel(kind)}${heavy > 0 ? `（轻${light}/重${heavy}）` : ''}${tenths(light + heavy)} 万` : []
  })
  const lacking = short().map(
    (unit) =>
      `${unit.name}缺 ${_forceLack(unit)} 万（${_kindLabel(unit.kind, unit)}，营中此兵种${ready(unit) ? `训成仅 ${ready(unit)} 万` : '尚无训成'}）`,
  )
  const why = lacking.length
    ? `诸军有缺而营中无对应训成之卒：${lacking.join('；')}——先【督训】相应兵种，或赴该行省【征兵】。`
    : '诸军皆足编——册上无缺额可补。'
  return `无可补之军。营中训成可拔：${trained.join('、') || '无'}。<br>${why}<br>（卫所世军缺额不在此列——赴兵马页【勾补】军户。）`
}

interface Filling {
  men: number
  silver: number
  whyNot: string | false
}
function filling(unit: ArmyUnit): Filling {
  const men = tenths(Math.min(AT_ONCE, ready(unit), _forceLack(unit)))
  const silver = up(men * kindMeta(unit.kind).pay * 0.8)
  const heavy = poolFor(unit)?.[1] === 'okZ'
  const nobody = heavy ? '预备营无重骑训成之卒——轻骑之卒顶不得甲骑具装之缺。' : '预备营无此兵种训成之卒。'
  const whyNot =
    (!!unit._garrison && '卫所世军缺额，只许【勾补】军户——预备营之卒不入世军。') ||
    (ready(unit) < 0.3 && nobody) ||
    (men < 0.3 && `${unit.name}现伍已足编。`) ||
    (S.treasury < silver && `国库不足 ${silver} 万。`)
  return { men, silver, whyNot }
}
function reserveAssign(id: string): void {
  const unit = unitOf(id)
  if (!unit) return
  const { men, silver, whyNot } = filling(unit)
  if (whyNot) return tip(whyNot)
  change({ treasury: -silver })
  enlist(unit, takeFromCamp(...poolFor(unit)!, men), '预备营训成')
  loss(unit, 'supply', 1, 5)
  ordered({
    log: `预备营拔补 ${unit.name} +${men}万`,
    said: `预备营拔补 ${men} 万归 ${unit.name}——训成之卒，即补即用（安家银 ${silver} 万）。`,
  })
}

// ---- and home

const SENT = 0.5
const culled = (): boolean => S.flags._resCullQ === stampNow()
const whyNotCulled = (): string | false => (culled() && '本季已行裁汰——操之过骤，营中汹汹。') || (_reserveTotal() < 0.3 && '营中囤卒寥寥，无可裁者。')

function reserveCullDo(): void {
  const why = whyNotCulled()
  if (why) return tip(why)
  const men = sendHome(SENT)
  S.flags._resCullQ = stampNow()
  ordered({
    log: `预备营裁汰归农 ${men}万`,
    said: `裁汰 ${men} 万囤卒归农——给道里费、发文引，各回乡里务农。半饷之费自此季减约 ${keepOf(men)} 万。`,
    ms: 4400,
  })
}

scenes({
  'camp-assign': (): Scene => ({
    tag: '五军府 · 预备营',
    title: '预备营 · 拔补诸军',
    body: '训成之卒，入伍即可听用。每次至多拔二万；安家银照募补折半，不费口粮。卫所缺额只从军户勾补，不在此列。',
    answers: [
      ...fillable().map((unit) => ({
        t: unit.name,
        hint: `缺额 ${_forceLack(unit)} 万 · ${_kindLabel(unit.kind, unit)} · 营中训成可拔 ${ready(unit)} 万 · 银−${filling(unit).silver}`,
        why: filling(unit).whyNot,
        also: () => reserveAssign(unit.id),
      })),
      notNow(),
    ],
  }),
  'camp-cull': (): Scene => ({
    tag: '五军府 · 预备营',
    title: '预备营 · 裁汰归农',
    body: `营中囤卒 <b>${_reserveTotal()}</b> 万，每季支半饷。老弱五千可遣归农：先裁未训之卒，训成者留。每季限裁一次。`,
    answers: [{ t: '裁汰 0.5 万归农', hint: '此后半饷季支立减 · 每季一裁', why: whyNotCulled(), also: reserveCullDo }, notNow('且止')],
  }),
})

declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which the reserve camp was last thinned */
    _resCullQ: QuarterStamp
  }
}
