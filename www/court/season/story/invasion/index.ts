import { inSouth } from '../../../../core/reign/south'
import { flagsHold } from '../../../../core/saves/check'
import { text } from '../../../../core/saves/shapes'
import { _inOffice } from '../../../../officials/offices/at-court'
import { die } from '../../../../officials/register/death'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import './invasion.css'
import { applyEffect, fxText } from '../../../../core/effects'
import { clamp } from '../../../../core/keepers'
import { html, type Markup, on, paragraphs } from '../../../../core/markup'
import { call, later, offer, ops } from '../../../../core/ops'
import { chance } from '../../../../core/random'
import { ask } from '../../../../core/shell/questions'
import { BGM } from '../../../../core/shell/sound'
import { closeModal, modal } from '../../../../core/shell/windows'
import { gain, loss, S } from '../../../../core/state'
import { giveCommand } from '../../../../officials/register/given-command'
import type { OfficialRecord } from '../../../../officials/register/official'
import { jail } from '../../../../officials/register/prison'
import { asTheyStand, plays } from '../who-is-there'
import { accountOfWinter } from './account'
import { invasionComes } from './coming'
import { ROADS } from './roads'
import { type Course, JISI_STAGES, type Side, type Stage, type StageKey } from './stages'

// In the reign's second winter the Later Jin stands before the capital. One decision leads to the next; the stage that
// was reached is kept, so no answer is given twice.

function askInvasion(): boolean {
  const { flags } = S
  if (inSouth()) return false
  if (invasionComes(4)) {
    flags.jisi = 'run'
    delete flags.raidFore // whatever was foretold for this winter was this
  }
  if (flags.jisi !== 'run') return false
  ask(call('runJisi', flags.jisiStage && flags.jisiStage in JISI_STAGES ? flags.jisiStage : 'alarm'))
  return true
}

function runJisi(key: StageKey): void {
  const stage = JISI_STAGES[key]
  BGM.set('fengyu')
  S.flags.jisiStage = key
  if (stage.end) S.flags.jisi = 'done'
  modal({
    kind: 'invasion',
    owner: key,
    title: titleOf(stage),
    look: 'dread invasion',
    must: !stage.end,
    unmarked: true,
    fresh: true,
    speaker: burningMap(),
    body: html`<p class="note">${asTheyStand(stage.from)}</p>${paragraphs(stage.end ? accountOfWinter() : asTheyStand(stage.text!))}`,
    acts: stage.end
      ? html`<button class="answer" ${on('closeModal')}><b>知道了</b></button>`
      : html`${stage.choices!.map((course, i) => shownCourse(on('pickJisi', key, i), course))}`,
  })
}
const titleOf = ({ title, unled }: Stage): string => (unled && !plays('man') ? unled : asTheyStand(title))
const shownCourse = (does: Markup, { t, hint, effect }: Course): Markup =>
  html`<button class="answer" ${does}><b>${asTheyStand(t)}</b><small>${[fxText(effect), asTheyStand(hint)].filter(Boolean).join('。')}</small></button>`

const TOWNS: readonly (readonly [name: string, x: number, y: number, look?: string])[] = [
  ['京师', 1015, 352, 'last'],
  ['遵化', 1068, 347],
  ['蓟州', 1040, 366],
  ['山海关', 1090, 364, 'cold'],
]
const burningMap = (): Markup => html`<svg class="war" viewBox="840 200 520 360" aria-hidden="true">
  ${ROADS.map((road) => html`<path d="${road}"/>`)}
  ${TOWNS.map(([name, x, y, look]) => html`<text class="${look}" x="${x}" y="${y}">${name}</text>`)}
</svg>`

function pickJisi(key: StageKey, i: number): void {
  const stage = JISI_STAGES[key]
  const course = stage.choices?.[i]
  if (!course || S.flags.jisiStage !== key) return
  closeModal()
  const decision = `${titleOf(stage).replace(/！$/, '')}：${asTheyStand(course.t)}` // before it costs anybody his office
  S.log.push(decision)
  ops._sjLog(decision)
  applyEffect(course.effect, true)
  carryOut(course.side ?? {})
  S.flags.jisiStage = course.next
  clamp()
  ask(call('runJisi', course.next))
  ops.save?.()
}

/** A man who is dead, in prison, elsewhere or not in the register is out of it. */
function carryOut(side: Side): void {
  for (const id of ['yuan', 'sun', 'zud'] as const) {
    const official = freeOfficial(id)
    if (official && plays(id) && side[id]) gain(official, 'loyalty', side[id])
  }
  const retired = side.sunLeads && plays('sun') && freeOfficial('sun')
  if (retired && !_inOffice(retired)) giveCommand(retired, '通州督师')
  if (side.neichu) loss(S, 'neichu', side.neichu)
  const general = plays('man') && freeOfficial('man')
  if (general && side.manFate) sendRelief(general, side.manFate)
  if (!side.yuanJail) return
  S.flags.yuanJail = true
  const commander = plays('yuan') && freeOfficial('yuan')
  if (!commander) return
  jail(commander, '通敌之疑')
  commander.pos = '诏狱'
}

function sendRelief(general: OfficialRecord, order: NonNullable<Side['manFate']>): void {
  if (order === 'reward') {
    gain(general, 'loyalty', 10)
    S.flags.manFate = 'reward'
  } else if (order === 'hold' && (general.loyalty >= 70 || chance(0.5))) S.flags.manFate = 'hold_alive'
  else {
    S.flags.manFate = order === 'attack' ? 'attack' : 'hold_dead'
    die(general, '殉国')
    loss(S, 'army', 6)
  }
}

const kept = { runJisi }
later(kept)
type Kept = typeof kept
const operations = { askInvasion, runJisi, pickJisi, JISI_STAGES }
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
flagsHold({ jisiStage: text })
declare module '../../../../core/state' {
  interface Flags {
    /** the invasion of the second winter, and the stage it has reached */
    jisi: 'run' | 'done'
    jisiStage: StageKey
  }
}
