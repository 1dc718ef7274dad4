import { chance, shuffle } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { inSouth } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { list, mark, number, record, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { isTimely } from '../../officials/personae/timely'
import { isBehind } from '../../realm/map/spoken-of'
import { _skip, _zzDK, answeredNow } from './ledger'
import { type Drawn, type FolderMemorial, WITHHOLD, type Written } from './memorial'
import { occasions, written } from './occasions'
import { ZZ_MORE } from './packs'
import { LAUGHTER, QUESTIONS } from './standing'
import { _zzPool, fromTemplate } from './templates'

// The quarter's folder is drawn once and stands in the save: what was drawn, not its words.

const QUIET: Written = {
  id: 'z_idle',
  from: '通政司',
  title: '岁常奏事折',
  text: '今日无急奏，驿马多卧，驿卒亦卧。谨以此折奏闻。',
  acts: [['朕览', '知道了'], WITHHOLD],
}
const ENOUGH = 5

const standing = new Map([...LAUGHTER, ...QUESTIONS, ...ZZ_MORE, QUIET].map((memorial) => [memorial.id, memorial]))

/** The memorial behind what is kept. One that nobody knows, or that speaks of nothing any more, is passed over. */
export function read(drawn: Drawn): FolderMemorial | undefined {
  const found = standing.get(drawn.id) ?? fromTemplate(drawn) ?? written(drawn)
  if (!found) return
  const from = found.from === '顺天府' && inSouth() ? '应天府' : found.from
  return { ...drawn, ...found, from, text: asHere(found.text) + lookedInto(drawn) }
}
function lookedInto({ _truthOut, fake, target }: Drawn): string {
  if (!_truthOut) return ''
  if (fake) return '（厂卫详报：折中所言十之七八为虚。）'
  return `（厂卫详报：${S.officials.find(({ id }) => id === target)?.name ?? '其人'}赃证在册，已入密访。）`
}

const comesNow = (row: Written): boolean => isTimely(row) && (row.if?.() ?? true) && !isBehind(row)

const isDrawn = (): boolean => S.flags._zheCache?.dk === _zzDK()
export const drawnNow = (): Drawn[] => (isDrawn() ? S.flags._zheCache!.list : [])
const pending = (): FolderMemorial[] =>
  drawnNow()
    .filter((drawn) => !answeredNow(drawn.id))
    .flatMap((drawn) => read(drawn) ?? [])

/** How many wait; nothing before the folder was drawn. The desk asks, and must not draw it. */
export const zheWaiting = (): number | undefined => (isDrawn() ? pending().length : undefined)

/** What waits for the emperor's word in this quarter. */
export function _zheGen(): FolderMemorial[] {
  if (!isDrawn()) S.flags._zheCache = { dk: _zzDK(), list: draw() }
  return pending()
}

function draw(): Drawn[] {
  const drawn = occasions().filter((found) => !_skip(found.id) && read(found))
  const titles = new Set<string>()
  const add = (rows: readonly Written[]): void => {
    for (const { id, title } of rows) {
      if (!titles.has(title)) drawn.push({ id }) // one memorial may stand under two ids
      titles.add(title)
    }
  }
  const open = (rows: readonly Written[]): Written[] => rows.filter((row) => !_skip(row.id) && !titles.has(row.title) && comesNow(row))
  const half = (rows: readonly Written[]): Written[] => rows.filter(() => chance(0.5))
  const twoOrThree = (): number => (chance(0.5) ? 3 : 2)
  add(half(open(LAUGHTER)).slice(0, 2))
  add(shuffle(open(QUESTIONS)).slice(0, twoOrThree()))
  add(half(open(ZZ_MORE)).slice(0, twoOrThree()))
  const missing = ENOUGH - drawn.length
  if (missing > 0) drawn.push(...further(missing + (chance(0.5) ? 1 : 0)))
  return drawn.length ? drawn : [{ id: QUIET.id }]
}

/** What the templates can still bring in this quarter. */
export function further(most: number): Drawn[] {
  const lying = new Set(drawnNow().map(({ id }) => id))
  return _zzPool()
    .filter(({ id }) => !_skip(id) && !lying.has(id))
    .slice(0, most)
    .map(({ id, prov, target, n }) => ({ id, ...(prov && { prov }), ...(target && { target }), ...(n && { n }) }))
}

flagsHold({
  _zheCache: record<{ dk: string; list: Drawn[] }>(
    { dk: '', list: [] },
    {
      list: list(
        record<Drawn>(
          { id: '' },
          { prov: text, target: text, n: number, tale: number, worst: number, fake: mark, iv: number, _truthOut: mark, night: mark, held: mark },
        ),
      ),
    },
  ),
})
declare module '../../core/state' {
  interface Flags {
    /** the folder of a quarter */
    _zheCache: { dk: string; list: Drawn[] }
  }
}
