import type { OfficialRecord } from '../../../officials/register/official'
import { clamp } from '../../keepers'
import { html, type Markup, on } from '../../markup'
import { call, ops } from '../../ops'
import { save } from '../../saves'
import { type Filled, memorial } from '../../shell/decision'
import { tip } from '../../shell/notice'
import { portrait } from '../../shell/pictures'
import { closeModal } from '../../shell/windows'
import { gain, S } from '../../state'
import { MINISTER_USES, MINISTERS_INTRO } from '../onboarding-texts'
import { portraitSrc } from '../portraits'
import { southernScenario } from '../south'
import { isNewcomer } from './onboarding'

// Three men worth knowing step forward; one of them may be raised.

type Minister = keyof typeof MINISTER_USES
const living = (id: string): OfficialRecord | undefined => S.officials.find((official) => official.id === id && !official.dead)

/** After the first word about his desk, once in a reign. */
export function _dengjiMingchen(): void {
  if (!(S.flags._onboarded || S.flags._onboardStep) || !isNewcomer() || southernScenario() || S.flags._dengjiPick) return
  S.flags._dengjiPick = 'shown'
  memorial({ tag: '内廷', title: '简在帝心 · 三臣引见', look: 'audience', must: true, fill: call('threeMinisters') })
}

export function threeMinisters(): Filled | undefined {
  const present = (Object.keys(MINISTER_USES) as Minister[]).filter(living)
  if (!present.length) return undefined
  return {
    body: html`<p class="read">${MINISTERS_INTRO}</p><ul class="rows" role="none">${present.map(shownMinister)}</ul>`,
    choices: [{ t: '三臣俱可用，朕徐徐观之', act: call('_dengjiPick', '') }],
  }
}
function shownMinister(id: Minister): Markup {
  const official = living(id)!
  const seen = `${official.pos || '在朝'} · 才${ops._offShown(official, 'ability')} 忠${ops._offShown(official, 'loyalty')}`
  return html`<li role="group" aria-label="${official.name}"><p class="person">${portrait(portraitSrc(id, official), official.name, 'face', id)}<strong>${official.name}</strong><span>${seen}</span><span>${MINISTER_USES[id]}</span></p>
    <button class="btn told" ${on('_dengjiPick', id)}>简拔此人<small>忠+3 · 吏部记档「简在帝心」</small></button></li>`
}

export function _dengjiPick(id: string): void {
  closeModal()
  const official = living(id)
  S.flags._dengjiPick = official ? id : 'none'
  if (official) {
    gain(official, 'loyalty', 3)
    ops.cvAdd(official, '登基之初，简在帝心')
    ops._sjLog?.(`登基简拔：${official.name}——简在帝心，其忠+3`)
    tip(`${official.name} 出班谢恩——「臣敢不竭股肱之力，继之以死！」（忠+3，已记档）`, 4200)
  } else tip('陛下俱留察看——三人自今日起，都在陛下眼里了。', 3600)
  clamp()
  save()
}

declare module '../../state' {
  interface Flags {
    /** whom the emperor raised of the three: `shown` until he has decided, then an official's id or `none` */
    _dengjiPick: string
  }
}
