import { html, type Markup } from '../../core/markup'
import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { _kindLabel, cavalryOf } from '../register/kinds'
import { addArms } from '../register/moving'
import { _vetOf } from '../register/quality'
import { hundredths } from '../register/strength'
import { type Expedition, loseMen } from './expedition'

// How a battle falls on each arm, and what the report tells of it.

// ---- losses

const WEIGHT: Readonly<Record<string, number>> = { bu: 1.25, pao: 0.45 }
/** heavy losses overrun the guns */
const OVERRUN = 0.25

function weightOf(id: string, won: boolean, share: number): number {
  const { kind, _garrison } = unitOf(id) ?? { kind: id, _garrison: false }
  if (kind === 'qi') return won ? 0.9 : 1.15
  if (kind === 'pao' && !won && share >= OVERRUN) return 1.5
  return Math.max(WEIGHT[kind] ?? 1, _garrison ? 1.35 : 0)
}

/** A battle costs this share of the army; the report reads what each arm has lost. */
export function warAttritKinds(expedition: Expedition, share: number, won: boolean): void {
  const before = { ...expedition.drawn }
  const lost = !won && expedition._siegeNoPao ? Math.min(0.92, share * 1.2) : share
  loseMen(expedition, hundredths(expedition.men * lost), (id) => weightOf(id, won, lost))
  const byArm: Record<string, number> = {} // the camps of the capital share one label, and each has an arm of its own
  for (const id in before) {
    const arm = unitOf(id)?.kind ?? id
    byArm[arm] = hundredths((byArm[arm] ?? 0) + before[id]! - (expedition.drawn[id] ?? 0))
  }
  const guns = byArm.pao ?? 0
  const taken = !won && guns >= 0.2 ? fmtN(Math.min(S.arms.huo, guns * 0.5)) : 0
  if (taken > 0) {
    addArms(S.arms, { jia: 0, huo: -taken, ma: 0 })
    byArm[GUNS_TAKEN] = taken
  }
  expedition._kindLoss = byArm
}
const GUNS_TAKEN = '__paoSeized'

/** Men who run, drown or are ambushed between battles. */
export const warLoseDrift = (expedition: Expedition, men: number): void => void loseMen(expedition, men)

// ---- the report

const LINES: Readonly<Record<string, readonly [won: string, lost: string]>> = {
  zhong: ['铁骑贯阵而出，马槊如林——敌阵为其所摧，追亡三十里', '铁骑冲阵不决，反为{foe}所乘——马军溃损'],
  qing: ['轻骑绕袭敌侧，焚其辎重、断其归路', '轻骑哨探遇伏，驰还者十之六七'],
  fire: ['神机步营鸟铳齐射，烟焰蔽空——敌结阵为之崩摧', '铳卒未及列阵，敌骑已至——神机步营死伤相藉'],
  bu: ['步卒填濠蚁附，弓弩蔽空，死者相藉，终拔其阵', '步阵为敌所陷，填线之卒死伤相藉'],
  pao: ['红衣怒鸣，堞楼崩塌——城中哭声响彻夜', '炮军不及转移，重炮委于敌手——数年之积，一朝而丧'],
  shui: ['舟师断其江援，樯橹如云——敌孤城自溃', '舟师遇敌夹击，焚溺者众'],
  hun: ['混成诸营步骑炮并进，轮番叠击——敌应接不暇', '混成诸营接应不及，各自为战'],
}
interface Fought {
  unit: ArmyUnit
  men: number
}

/** What each arm has done, who stood out, and which guns were lost. */
export function warKindHtml(expedition: Expedition, won: boolean, foe = '敌军'): Markup | false {
  const fought = Object.entries(expedition.drawn)
    .flatMap(([id, men]): Fought[] => (men > 0.05 && unitOf(id) ? [{ unit: unitOf(id)!, men }] : []))
    .sort((a, b) => b.men - a.men)
  if (!fought.length) return false
  const lost = expedition._kindLoss ?? {}
  const taken = lost[GUNS_TAKEN]
  return html`<div class="note"><b>【战阵详报 · 敌：${foe}】</b>
    ${mainArms(fought).map((unit) => {
      const said = linesOf(unit, expedition)[won ? 0 : 1].replace('{foe}', foe)
      const fallen = lost[unit.kind]
      return html`<p>【${_kindLabel(unit.kind, unit)}】${said}${!!fallen && html`<i class="down">（折 ${fallen} 万）</i>`}</p>`
    })}
    <p>【诸军】${won ? bestOf(fought) : lastOf(fought)}</p>
    ${!!taken && html`<p class="down">【炮被夺】随军火器 ${taken} 万委于敌手——武库折损，数年之积一朝而丧！</p>`}</div>`
}
const DAMP = '药湿难燃，红衣哑了大半——炮军执刀，随步卒先登'
/** Nobody is praised for his fire where the powder was wet. */
function linesOf(unit: ArmyUnit, { shenji, round }: Expedition): readonly [string, string] {
  const arm = cavalryOf(unit) ?? unit.kind
  const lines = LINES[arm === 'bu' && shenji && !round?.wet ? 'fire' : arm] ?? LINES.bu!
  return arm === 'pao' && round?.wet ? [DAMP, lines[1]] : lines
}

/** One unit for each arm that makes a tenth of the army or more, four at most. */
function mainArms(fought: readonly Fought[]): ArmyUnit[] {
  const arms = new Map<string, Fought>()
  for (const { unit, men } of fought) arms.set(unit.kind, { unit: arms.get(unit.kind)?.unit ?? unit, men: (arms.get(unit.kind)?.men ?? 0) + men })
  const all = fought.reduce((sum, { men }) => sum + men, 0)
  const largest = [...arms.values()].filter(({ men }) => men >= all * 0.1).sort((a, b) => b.men - a.men)
  return largest.slice(0, 4).map(({ unit }) => unit)
}

function bestOf(fought: readonly Fought[]): string {
  const first = fought.slice(0, 3).map(({ unit }) => unit)
  const leaders = new Map(
    S.officials.filter(isFree).flatMap((official): [string, OfficialRecord][] => (official.ledArmy ? [[official.ledArmy, official]] : [])),
  )
  const led = first.flatMap(({ id, name }) => (leaders.has(id) ? [`${name}（${leaders.get(id)!.name}）`] : []))
  return `${first.map(({ name }) => name).join('、')} 并力陷阵${led.length ? `——${led.join('、')}督率最力` : ''}，士卒用命。`
}
function lastOf(fought: readonly Fought[]): string {
  const units = fought.map(({ unit }) => unit)
  const broke = units.reduce((worst, unit) => (unit.morale < worst.morale ? unit : worst))
  const stood = units.reduce((best, unit) => (_vetOf(unit) > _vetOf(best) ? unit : best))
  return broke === stood ? `${stood.name}断后死战，残部赖以全归。` : `${broke.name}先溃，${stood.name}独撑殿后——残部赖以全归。`
}
