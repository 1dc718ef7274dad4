import { _q4Now } from '../../../core/calendar'
import { asHere } from '../../../core/reign/in-exile'
import { reported } from '../../../core/reign/reported'
import { S } from '../../../core/state'
import { ungoverned } from '../../../officials/viceroys/viceroyships'
import { governed } from '../../../realm/governance/governed'
import { plainName } from '../../../realm/map/names'
import { restless } from '../../memorials/realm-now'
import { familyOf, freshest, hasRested, timesHeard, wasHeard } from '../heard'
import { _h, accuses, allTopics, canBeHeard, written } from '../pool'
import type { Piece, Script, Subject } from '../script'
import type { Matter } from './matter'
import { SOMEWHERE } from './topic'

// What the written debates bring up by themselves: first what nobody has heard, the same ones however often the quarter is
// looked at, others in every reign, and never two of a family.

const WANTED = 8
const TRIES = 160
/** so often a great minister's own cause is looked for first */
const CAUSES = 3
export const FROM_LIBRARY = 'cc_fam_'
export const isFromLibrary = ({ id }: { id: string }): boolean => id.startsWith(FROM_LIBRARY)

/** as they are spoken of; one for each text, and the same one again */
export const placeFor = (text: string, provinces = governed()): string => plainName(provinces[_h(text) % provinces.length] ?? SOMEWHERE)

/** What a debate calls a disaster, and what the officials report. */
const CALLED: readonly (readonly [said: RegExp, reported: RegExp])[] = [
  [/旱/, /[旱饥]/],
  [/蝗/, /蝗/],
  [/[河涝堤]|大水|淫雨/, /[水潦涝河]/],
  [/疫/, /[疫瘟]/],
  [/震/, /震/],
  [/雪/, /雪/],
]
const RELIEF = /^fam_zai_/
const UNREST = /\{P\}(民变|盗[入多案])|流民数千/
/** Who asks for relief is in need, and of what he says; who asks for a governor has none; no rising breaks out where all is quiet. Anything
 * else can be said of any province. */
function needy({ id, men, name, lines }: Script): string[] | undefined {
  const said = name + JSON.stringify(lines[0])
  if (said.includes('{P}巡抚出缺')) return ungoverned()
  if (UNREST.test(said)) return governed().filter(restless)
  const kind = CALLED.find(([word]) => word.test(said))?.[1]
  if (men !== '灾异' || !said.includes('{P}') || !(kind || RELIEF.test(id))) return
  return governed().filter((province) => (kind ?? /./).test(reported(province, S.provinces[province]!).disaster ?? ''))
}

/** What is asked for, as the herald will read it out. */
function asked({ lines, about, minister = '' }: Script, place: string): string {
  const [, opening] = lines[0] as readonly ['唱', Piece]
  const text = typeof opening === 'string' ? opening : opening[0]!
  const said: Readonly<Record<string, string>> = { t: (about as Subject | undefined)?.t ?? '', office: '', A: minister, B: '大臣' }
  const filled = text.replace(/\{(\w+)\}/g, (whole, key: string) => said[key] ?? whole).replace(/\{P\}/g, place)
  return asHere(filled.replace(/^议题呈上[：:]|。(…….*)?$/g, ''))
}

/** `isTaken` tells which ids and names are out of the question. */
export function libraryMatters(isTaken: (id: string, name: string) => boolean): Matter[] {
  const able = written().filter((script) => canBeHeard(script) && !accuses(script) && hasRested(script)) // it may have been heard under another topic
  const pool = allTopics().filter((script) => able.includes(script))
  const unheard = pool.filter(({ id }) => !timesHeard(id))
  const causes = able.filter((script) => script.minister && !wasHeard(script))
  const seen = new Set<string>()
  const drawn: Matter[] = []
  for (let i = 0; pool.length && i < TRIES && drawn.length < WANTED; i++) {
    const others = i < TRIES / 2 && unheard.length ? unheard : pool
    const from = i < CAUSES && causes.length && !drawn.length ? freshest(causes).debates : others
    const script = from[mixed(`famrot|${S.runId}|${_q4Now()}|${i}`) % from.length]!
    const family = familyOf(script.id)
    if (seen.has(script.name) || seen.has(family)) continue
    const places = needy(script)?.filter((province) => !isTaken('', `${plainName(province)}灾情`))
    const place = placeFor(`pv${_q4Now()}${i}`, places)
    const name = asHere(script.name.replace(/\{P\}/g, place))
    const id = FROM_LIBRARY + script.id
    if (places?.length === 0 || isTaken(id, name)) continue
    seen.add(script.name).add(family)
    const rel = script.rel.length ? [...script.rel] : ['内阁']
    drawn.push({ id, men: script.men, name, desc: asked(script, place), hot: 16 + (_h(name) % 18), rel, place })
  }
  return drawn
}

/** Neighbouring quarters must not follow each other through the pool. */
function mixed(text: string): number {
  const folded = (value: number) => (value ^ (value >>> 16)) >>> 0
  return folded(Math.imul(folded(_h(text)), 0x45d9f3b) >>> 0)
}
