import type { Markup } from '../../core/markup'
import { later, offer, ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { keepAtHome } from '../register/upkeep'
import { acts } from './acts'
import { dossier } from './blocks'
import { fateOf, inPrison, obituary } from './last-pages'
import { keepJingToggle, liurenToggle } from './locks'
import { pinDemote, pinPromote } from './promotion'

/** One official: who he is, and everything that the emperor can do with him. */
export function openOfficial(id: string): void {
  const official = S.officials.find((o) => o.id === id)
  if (!official) return
  keepAtHome(official)
  const page = pageOf(official)
  modal({
    kind: 'dossier',
    owner: id,
    title: `${nameOf(official)}<small> · ${page.standing}</small>`,
    label: `${official.name} · ${page.standing}`,
    size: 'flanked',
    lit: official.post && S.provinces[official.post] ? official.post : undefined,
    back: () => ops.openOfficials(),
    refresh: () => openOfficial(id),
    body: page.body,
    acts: page.acts,
    pairs: isFree(official),
  })
}

/** Opening has put it right: he hears that somebody has looked. */
function recheckOfficial(id: string): void {
  openOfficial(id)
  tip('档册重检已毕——官职品级，俱与现状相符。')
}

interface Page {
  /** follows his name */
  standing: string
  body: Markup
  acts?: Markup
}
function pageOf(official: OfficialRecord): Page {
  if (official.dead) return { standing: fateOf(official), body: obituary(official), acts: ops.posthumousActs(official) }
  if (official.jailed) return { standing: official.capturedBy ? '被俘' : '诏狱', body: inPrison(official), acts: ops.sentences(official) }
  const { jue } = official
  return {
    standing: [jue && jue.hao + jue.rank, official.pos || '候用'].filter(Boolean).join(' · '),
    body: dossier(official),
    acts: acts(official),
  }
}

const operations = { openOfficial, recheckOfficial, keepJingToggle, liurenToggle, pinPromote, pinDemote }
offer(operations)
const kept = { openOfficial }
later(kept)
type Kept = typeof kept

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
