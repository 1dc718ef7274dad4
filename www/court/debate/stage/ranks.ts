import { draw } from '../../../core/draw'
import { html } from '../../../core/markup'
import { _poolPick, FAC_POOLS, pathTo, portraitSrc } from '../../../core/reign/portraits'
import { place } from '../../../core/shell/places'
import { S } from '../../../core/state'
import { _ccOfficers } from '../../../officials/offices/at-court'
import { pinOf } from '../../../officials/register/ranks'
import { type Cast, HERALD, type Voice } from '../casting'
import type { Speaker } from '../script'

// Who stands in the hall. He who speaks steps forth; the others keep their places, and their faces are never drawn anew.

type Standing = Partial<Record<Speaker, Voice>>
const EUNUCH: Voice = { name: '司礼监', faction: '内廷', pos: '' }

function face(seat: string, { id }: Voice): string {
  if (id)
    return portraitSrc(
      id,
      S.officials.find((official) => official.id === id),
    )
  return pathTo(_poolPick(seat === '内' ? FAC_POOLS.huan_o : FAC_POOLS.wen_m, seat))
}
export function lineUp({ A, B, C, D }: Cast): void {
  const standing: Standing = { 内: EUNUCH, A, B, C, ...(D && { D }), 唱: HERALD }
  const men = Object.entries(standing) as [Speaker, Voice][]
  draw(
    place('stage').querySelector('.ranks')!,
    html`${men.map(([seat, voice]) => html`<li data-seat="${seat}"><img src="${face(seat, voice)}" alt=""><b>${voice.name}</b></li>`)}`,
  )
  stepForth(null)
}
/** Between two matters the highest stand in front. */
export function lineUpHighest(): void {
  const highest = _ccOfficers().map((official) => ({ official, rank: pinOf(official) }))
  highest.sort((a, b) => a.rank - b.rank)
  const [A, B, C, D] = highest.map(({ official }) => official as Voice)
  const nobody: Voice = { name: '某部臣', faction: '中立', pos: '' }
  lineUp({ A: A ?? nobody, B: B ?? nobody, C: C ?? nobody, D })
}

/** The herald stands aside, and the eunuch with him while he calls, so that there is room for the one who speaks. */
export function stepForth(speaker: Speaker | null): void {
  const men = [...place('stage').querySelectorAll<HTMLElement>('.ranks > li')]
  const others = men.filter(({ dataset }) => dataset.seat !== speaker && dataset.seat !== '唱' && !(speaker === '唱' && dataset.seat === '内'))
  for (const man of men) {
    const speaks = man.dataset.seat === speaker
    man.hidden = !speaks && !others.includes(man)
    man.classList.toggle('speaks', speaks)
    man.style.order = String(speaks ? Math.ceil(others.length / 2) * 2 - 1 : others.indexOf(man) * 2)
  }
}
