import { type Deed, shownDeed, tired } from '../../../core/shell/deed'
import './camp.css'
import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { html, type Markup, on } from '../../../core/markup'
import { offer, ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { flagsHold } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import type { Outcome } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { modal } from '../../../core/shell/windows'
import { gain, loss, own, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { _pendingRecruitMen } from '../../register/counting'
import { cut, unitOf } from '../../register/doors'
import { _CORE_FORCE_IDS, campName } from '../../register/garrisons'
import { kindMeta } from '../../register/kinds'
import { addArms, takeArms } from '../../register/moving'
import { _forceBookMen, _forceCap, _forceDrawn, onRoad } from '../../register/strength'
import { strikeOff } from '../../register/striking'
import { forAll, forOne, ordered } from '../roster/action'
import { notNow, stationOf, tenths, whileOnRoad } from '../words'
import { _disbandSettle, _disbandSettleNote, WHERE_THEY_GO } from './settling'

// How the realm sheds men whom it cannot pay. Their places go with them, their arms enter the arsenal, and part of their pay
// comes back. Whoever is in the field keeps his place, or finds one in the reserve camp when his unit is gone.

const isCore = ({ id }: ArmyUnit): boolean => _CORE_FORCE_IDS.includes(id)
/** how many always stay in camp */
const _disbandRemnant = (id: string): number => (_CORE_FORCE_IDS.includes(id) ? 0.5 : 0.1)
const refund = ({ kind }: ArmyUnit, men: number, share: number, least = 0): number => Math.max(least, Math.round(men * kindMeta(kind).pay * share))

/** Their arms go to the arsenal, they go home. */
function dismiss(unit: ArmyUnit, men: number): number {
  addArms(S.arms, takeArms(unit, men / Math.max(0.01, _forceBookMen(unit))))
  return cut(unit, men)
}

// ---- a cut once a quarter: of all, or of one

const hasCut = (): boolean => S.flags.forceDisbandQ === stampNow()
const HAS_CUT = '本季已裁过军。'

const partOf = (unit: ArmyUnit): number => (onRoad(unit) ? 0 : Math.min(fmtN(unit.men * 0.15), tenths(unit.men - _disbandRemnant(unit.id))))
export function forceDisbandAll(): void {
  const cuts = S.forces.ming.map((unit) => [unit, partOf(unit)] as const).filter(([, men]) => men >= 0.3)
  const why = (hasCut() && HAS_CUT) || tired(3) || (!cuts.length && '无可再裁——诸部已抵看营底数（各军留种子，不可尽撤）。')
  if (why) return tip(why)
  let silver = 0
  let all = 0
  let farming = 0
  const robbing = new Set<string>()
  for (const [unit, men] of cuts) {
    silver += men * kindMeta(unit.kind).pay * 2.2
    all += cut(unit, men)
    loss(unit, 'morale', 3, 5)
    const settled = _disbandSettle(unit.prov, men)
    if (settled?.way === 1) farming++
    if (settled?.way === 2) robbing.add(unit.prov!)
  }
  silver = Math.round(silver)
  change({ energy: -3, treasury: silver, people: -2, army: -1 })
  S.flags.forceDisbandQ = stampNow()
  const went = farming ? ` ${farming}府被裁兵丁归农复业，地方渐安。` : ''
  const rose = robbing.size ? ` <span class="down">${[...robbing].join('、')}裁卒无所归，啸聚为盗！</span>` : ''
  ordered({
    log: `裁军诸部共${fmtN(all)}万，退饷${silver}`,
    said: `裁汰约 ${fmtN(all)} 万，退饷入太仓 ${silver} 万两。季饷将减轻，编制亦随裁而减（不作缺额），然被裁者或有怨望。${went}${rose}`,
    ms: 4600,
  })
}

forOne({
  forceDisbandOne(unit): Deed {
    const men = tenths(Math.min(Math.max(0.5, fmtN(unit.men * 0.3)), unit.men - _disbandRemnant(unit.id)))
    const seed = `${unit.name}已近基干——留 ${_disbandRemnant(unit.id)} 万为看营种子，不可尽撤（祖制：军不可无一卒）。`
    return {
      name: '裁此军',
      hint: '精−2 · 裁约三成 · 退饷入太仓',
      whyNot: whileOnRoad(unit) || (hasCut() && HAS_CUT) || tired(2) || (men < 0.5 && seed),
      act() {
        const silver = refund(unit, men, 2.5)
        dismiss(unit, men)
        loss(unit, 'morale', 4, 5)
        gain(unit, 'supply', 3)
        change({ energy: -2, treasury: silver, people: -1 })
        S.flags.forceDisbandQ = stampNow()
        const went = _disbandSettleNote(unit.prov, _disbandSettle(unit.prov, men))
        return {
          log: `裁${unit.name}${men}万，退${silver}`,
          said: `${unit.name}裁汰 ${men} 万，退饷 ${silver} 万两入太仓；编制随裁而减（不作缺额），该军补给略聚、士气微挫。${went}`,
          ms: 4200,
        }
      },
    }
  },
})

// ---- the window for the realm, or for one province

const large = (province?: string): ArmyUnit[] => S.forces.ming.filter((unit) => unit.men >= 1.5 && (!province || unit.prov === province))
export const whyNoCut = (province?: string): string | false =>
  (hasCut() && '本季已裁过一次——军心未定，不可连裁。') || (!large(province).length && `${province ? '本省' : ''}无可裁之军（须单部≥1.5万）。`)

export function showForceDisbandPick(province?: string): void {
  const why = whyNoCut(province)
  if (why) return tip(why)
  const coming = fmtN(_pendingRecruitMen())
  modal({
    kind: 'disbanding',
    owner: province ?? '',
    title: `${province ? `${province} · ` : ''}裁军遣散`,
    size: 'wide',
    look: 'disbanding',
    back: () => ops.showForces(),
    refresh: () => showForceDisbandPick(province),
    body: html`<p class="read">裁冗兵则退饷入太仓，季饷亦轻；然人散怨生，不可年年大裁。<b>本季限一次</b>（全军裁或点名裁任一即计）。经制诸军各留五千，余部各留一千；戍兵一空，盗匪便起。${WHERE_THEY_GO}</p>
      ${coming > 0 && html`<p class="down">另有在途征募 ${coming} 万将到——裁军之效须看净数：裁得多、入得也多，勿谓「越裁越多」。</p>`}
      ${!province && shownDeed(on('forceDisbandAll'), { name: '诸军各裁约一成五', hint: '精力−3 · 退饷入太仓 · 民心−2', whyNot: tired(3) })}
      <h4>点名裁减</h4>${large(province).map(row)}`,
    acts: html`<button class="btn main" ${on('showForces')}>作罢</button>`,
  })
}
function row(unit: ArmyUnit): Markup {
  const { id, name, men } = unit
  const hint = `现 ${fmtN(men)} 万 / 额定 ${fmtN(_forceCap(unit))} 万 · ${stationOf(unit, '京营')} · 约裁三成 · 精−2`
  return html`<div class="pair" role="group" aria-label="${name}">${shownDeed(on('forceDisbandOne', id), { name, hint, whyNot: whileOnRoad(unit) || tired(2) })}${shownDeed(
    on('forceDisbandUnit', id),
    { name: '撤编', hint: '动乱+10 · 民心−3', danger: true, whyNot: whyNotStruck(unit) },
  )}</div>`
}
offer({ showForceDisbandPick })
forAll({
  showForceDisbandPick: (): Deed => ({
    name: '裁军遣散',
    hint: '减兵省饷 · 每季一次',
    done: hasCut(),
    whyNot: whyNoCut(),
    act: () => showForceDisbandPick(),
  }),
})

// ---- a whole army, from its card

const returning = ({ id }: ArmyUnit): string => {
  const away = _forceDrawn(id)
  return away > 0 ? `随征在野之 ${away} 万，班师后径入${campName()}。` : ''
}
const whyNotDissolved = (unit: ArmyUnit): string | false =>
  (isCore(unit) && `${unit.name}乃朝廷经制之师，不可撤编——欲省饷可裁减。`) || whileOnRoad(unit) || tired(3)

export function forceDisbandFullGo(id: string): void {
  const unit = unitOf(id)
  if (!unit) return
  const why = whyNotDissolved(unit)
  if (why) return tip(why)
  const { name, men, prov } = unit
  const silver = refund(unit, men, 3.2)
  strikeOff(unit)
  change({ energy: -3, treasury: silver, people: -2, army: -1 })
  const went = _disbandSettleNote(prov, _disbandSettle(prov, men))
  ordered({
    log: `撤编${name} ${fmtN(men)}万，退饷${silver}`,
    said: `【${name}】 ${fmtN(men)} 万解甲归田，军册除名——退饷 ${silver} 万两入太仓。${went}`,
    ms: 4600,
  })
}

// ---- garrisons, and any unit at all

const FLOOR = 0.3
const isTrimmed = ({ id }: ArmyUnit): boolean => S.flags.garDisbandQ?.[id] === stampNow()
const struckOne = (): boolean => S.flags.garDisbandFullQ === stampNow()

const whyNotTrimmed = (unit: ArmyUnit): string | false =>
  whileOnRoad(unit) ||
  (isTrimmed(unit) && '此卫所本季已裁汰过——军心未定，不可连裁。') ||
  (unit.men <= FLOOR && '此卫所仅存戍底 0.3 万——再裁则地方无兵镇抚，不可。') ||
  (tenths(unit.men - FLOOR) < 0.1 && '无可裁之额。')
const whyNotBared = (unit: ArmyUnit): string | false =>
  whileOnRoad(unit) ||
  (struckOne() && '本季已尽裁一处卫所——遣散之卒充塞于道，不堪再裁。') ||
  (fmtN(unit.men - FLOOR) < 0.2 && '此卫所仅存戍底，无可尽裁之额。')
function whyNotStruck(unit: ArmyUnit): string | false {
  return whileOnRoad(unit) || ((struckOne() || hasCut()) && '本季已行裁撤——遣散之卒充塞于道，不堪再撤。')
}

function trim(unit: ArmyUnit): Outcome {
  const men = Math.min(0.2, tenths(unit.men - FLOOR))
  const silver = refund(unit, men, 2.2, 1)
  cut(unit, men, 'stay')
  loss(unit, 'morale', 2, 5)
  change({ treasury: silver })
  S.flags.garDisbandQ = { ...S.flags.garDisbandQ, [unit.id]: stampNow() }
  const went = _disbandSettleNote(unit.prov, _disbandSettle(unit.prov, men))
  return {
    log: `裁汰${unit.name} ${men}万`,
    said: `裁 ${unit.name} 老弱 ${men} 万，退饷入太仓 ${silver} 万两——其营余 ${fmtN(unit.men)} 万。${went}`,
    ms: 4200,
  }
}
/** The country sees its soldiers go, and nobody come. */
function unsettle(name: string | undefined, unrest: number): void {
  const province = own(S.provinces, name ?? '')
  if (!province) return
  gain(province, 'unrest', unrest, 95)
  loss(province, 'morale', 3, 5)
}
function bare(unit: ArmyUnit): Outcome {
  const men = fmtN(unit.men - FLOOR)
  const silver = refund(unit, men, 2.6, 1)
  addArms(S.arms, takeArms(unit))
  cut(unit, unit.men - FLOOR)
  loss(unit, 'morale', 5, 5)
  change({ treasury: silver })
  unsettle(unit.prov, 8)
  S.flags.garDisbandFullQ = stampNow()
  const warning = unit.prov ? `<span class="down">${unit.prov}动乱+8、民心−3——遣散之卒一时无业，宜速遣官抚辑。</span>` : ''
  return {
    log: `尽裁${unit.name} ${men}万，退饷${silver}`,
    said: `尽裁 ${unit.name} ${men} 万，退饷 ${silver} 万两入太仓，仅余戍底 0.3 万。${warning}`,
    ms: 4800,
  }
}
function strike(unit: ArmyUnit): Outcome {
  const { name, men, prov } = unit
  const silver = refund(unit, men, 2.6, 2)
  strikeOff(unit)
  unsettle(prov, 10)
  const went = _disbandSettleNote(prov, _disbandSettle(prov, men))
  change({ treasury: silver, authority: isCore(unit) ? -3 : 0 })
  S.flags.garDisbandFullQ = stampNow()
  const warning = prov ? `<span class="down">${prov}戍守一空：动乱+10、民心−3——宜速遣官抚辑，或以他军填防。</span>` : ''
  return {
    log: `撤编${name} ${fmtN(men)}万，退饷${silver}`,
    said: `撤编 ${name}——番号既销，全营 ${fmtN(men)} 万尽遣归乡，退饷 ${silver} 万两入太仓。${warning}${went}`,
    ms: 5200,
  }
}

forOne({
  forceDisbandFull: (unit): Deed | false =>
    !isCore(unit) && {
      name: '撤编',
      hint: '精−3 · 整军解甲 · 除名军册 · 退饷较厚 · 不可复聚',
      danger: true,
      whyNot: whyNotDissolved(unit),
      act: () => void raise('army-dissolve', unit.id),
    },
  forceDisbandGar: (unit): Deed | false =>
    !!unit._garrison && {
      name: '裁',
      hint: '裁汰此卫所老弱0.2万——编制随缩、退饷入太仓；戍卒太薄则盗匪渐起，慎之',
      done: isTrimmed(unit),
      whyNot: whyNotTrimmed(unit),
      act: () => void raise('garrison-trim', unit.id),
    },
  forceDisbandGarFull: (unit): Deed | false =>
    !!unit._garrison && {
      name: '尽裁',
      hint: '尽裁此卫所至戍底0.3万——退饷从厚、器械回库；然动乱+8、民心−3，每季限裁一处',
      whyNot: whyNotBared(unit),
      act: () => void raise('garrison-bare', unit.id),
    },
  forceDisbandUnit: (unit): Deed => ({
    name: '撤编',
    hint: '撤销番号、全营遣散（戍底亦遣）：退饷从厚、器械回库；然其地戍守一空、盗匪渐起（动乱+10、民心−3），每季限撤一处，慎之',
    danger: true,
    whyNot: whyNotStruck(unit),
    act: () => void raise('army-strike', unit.id),
  }),
})

/** A question about a unit that is still there. */
const about =
  (ask: (unit: ArmyUnit) => Pick<Scene, 'title' | 'body'> & { yes: string; why: string | false; go: () => void }) =>
  (id: string): Scene | undefined => {
    const unit = unitOf(id)
    if (!unit) return
    const { title, body, yes, why, go } = ask(unit)
    return { tag: '兵部 · 裁撤', title, body, answers: [{ t: yes, why, also: go }, notNow('再想想')] }
  }
scenes({
  'army-dissolve': about((unit) => ({
    title: `撤编 · ${unit.name}`,
    body: `${unit.name} <b>${fmtN(unit.men)}</b> 万尽数解甲，军册除名。此令一下，其军不复存，他日再用须重募重练。退饷约 ${refund(unit, unit.men, 3.2)} 万两入太仓，季饷亦省此一军；将校怨望，民心−2、军心−1。${returning(unit)}
${WHERE_THEY_GO}`,
    yes: '准奏 · 撤编除名',
    why: whyNotDissolved(unit),
    go: () => forceDisbandFullGo(unit.id),
  })),
  'garrison-trim': about((unit) => ({
    title: '裁汰卫所',
    body: `裁 ${unit.name} 老弱 0.2 万，编制随缩，退饷入太仓。<span class="down">戍卒太薄则盗匪渐起，慎之。</span>`,
    yes: '裁汰',
    why: whyNotTrimmed(unit),
    go: () => ordered(trim(unit)),
  })),
  'garrison-bare': about((unit) => {
    const men = fmtN(unit.men - FLOOR)
    return {
      title: '尽裁卫所',
      body: `${unit.name} 裁去 ${men} 万，仅留戍底 0.3 万。退饷约 ${refund(unit, men, 2.6, 1)} 万两入太仓，器械尽数回库。
<span class="down">然一朝尽散、无业者满道：本省动乱+8、民心−3，戍卒既薄，盗匪或乘虚而入——每季限裁一处，慎之。</span>`,
      yes: '尽裁',
      why: whyNotBared(unit),
      go: () => ordered(bare(unit)),
    }
  }),
  'army-strike': about((unit) => ({
    title: `撤编 ${unit.name}`,
    body: `撤销 ${unit.name} 番号，全营 ${fmtN(unit.men)} 万尽遣归乡。退饷约 ${refund(unit, unit.men, 2.6, 2)} 万两入太仓，器械尽数回库。${returning(unit)}${
      isCore(unit) ? '此乃经制之师，撤之损皇威三分。' : ''
    }
<span class="down">然其地戍守一空：${stationOf(unit, '驻地')}动乱+10、民心−3，盗匪乘虚、动乱渐起——撤编之令，每季一处，慎之。</span>`,
    yes: '撤编',
    why: whyNotStruck(unit),
    go: () => ordered(strike(unit)),
  })),
})

flagsHold({ garDisbandQ: register(number) })
declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which armies were last cut */
    forceDisbandQ: QuarterStamp
    /** the quarter in which a garrison was last trimmed, by unit */
    garDisbandQ: Record<string, QuarterStamp>
    /** the quarter in which a garrison was last bared or a unit struck off */
    garDisbandFullQ: QuarterStamp
  }
}
