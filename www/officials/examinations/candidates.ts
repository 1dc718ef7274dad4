import { int, pick } from '../../core/random'
import { _histDeathOf } from '../../core/reign/age'
import { KEJU_YIXIAN, KEJU_YIZHU, type Scholar } from '../../core/reign/examinations'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { _newBloodFaction } from '../offices/parties'
import { genPerson } from '../people/person'
import type { OfficialRecord } from '../register/official'
import { rosterOf } from './calendar'
import { type Examination, goTo, type Size } from './examination'

// Who sits before the throne: those whom history knows, and others to fill the list.

interface Sitting extends Omit<Scholar, 'f'> {
  f: string
  /** courtesy name and native province */
  zi?: string
  jiguan?: string
}
const DRAWN: Readonly<Record<Size, { count: number; ability: readonly [least: number, most: number] }>> = {
  guang: { count: 42, ability: [58, 80] },
  chang: { count: 32, ability: [66, 82] },
  yan: { count: 20, ability: [78, 90] },
}
const UNTRIED = '场屋之文尚可观，吏事未试——其为人且看日后'
const UNKNOWN = '草野新进，场屋之文尚可观，吏事未试——其为人且看日后'
const MOST = 95

export function dianshiBegin(exam: Examination): void {
  const rows = drawRows(exam)
  seen(...rows.map(({ n }) => n))
  exam.cands = rows.map((row, i) => candidate(`kj${exam.year}_${i}`, row))
  exam.picked = []
  delete exam.reranked
  liftTheBest(exam.cands)
  const told = [schooled(exam.cands), fromAcademies(exam.cands)].filter(Boolean)
  hidePearl(exam)
  goTo('ranking')
  if (told.length) tip(told.join('<br>'), 3200)
}

/** Old enough to sit an examination, and not dead before it. */
const comes = ({ n, b }: Scholar): boolean =>
  !b || (S.year - b >= 16 && !((_histDeathOf({ name: n, born: b } as OfficialRecord)?.y ?? 9999) < S.year))
const registered = (): string[] => S.officials.map(({ name }) => name)
const known = (): Set<string> => new Set([...registered(), ...(S.flags.kjSeen ?? []), ...(S.flags.fxUsed ?? [])])
function seen(...names: string[]): void {
  S.flags.kjSeen = [...new Set([...(S.flags.kjSeen ?? []), ...names])]
}

function drawRows(exam: Examination): Sitting[] {
  const { count, ability } = DRAWN[exam.mode]
  const taken = known()
  const rows: Sitting[] = rosterOf(exam).filter((row) => !taken.has(row.n) && comes(row))
  for (const row of rows) taken.add(row.n)
  const fill = (names: Set<string>, tries: number, t: string): void => {
    for (let i = 0; i < tries && rows.length < count; i++) {
      const person = genPerson(names)
      if (!person) continue
      names.add(person.name)
      rows.push({ n: person.name, zi: person.zi, jiguan: person.jiguan, ab: int(...ability), f: _newBloodFaction(), t })
    }
  }
  fill(taken, 200, UNTRIED)
  fill(new Set([...registered(), ...rows.map(({ n }) => n)]), 400, UNKNOWN) // names that earlier lists have used up may come again
  return rows.slice(0, count)
}

function candidate(id: string, { n, ab, f, t, g, l, b, zi, jiguan }: Sitting): OfficialRecord {
  return {
    id: freshId(id),
    name: n,
    zi,
    jiguan,
    pos: '贡士',
    faction: f,
    persona: 'able',
    ability: ab,
    baseAb: ab,
    loyalty: l ?? 58 + ((ab * 7) % 28),
    graft: g ?? (ab * 13) % 28,
    trait: t,
    born: b ?? S.year - int(23, 34),
    _kejuTop: ab >= 88 ? 1 : undefined,
  }
}
/** Two examinations may fall in one year. */
export function freshId(wanted: string): string {
  const taken = new Set(S.officials.map(({ id }) => id))
  let id = wanted
  for (let n = 2; taken.has(id); n++) id = `${wanted}_${n}`
  return id
}

// ---- what the realm has done for its schools

function raise(cands: readonly OfficialRecord[], by: number): void {
  for (const official of cands) for (const meter of ['ability', 'baseAb'] as const) gain(official, meter, by, MOST)
}
/** No list is so poor that there is nobody to choose. */
function liftTheBest(cands: readonly OfficialRecord[]): void {
  const able = (): number => cands.filter(({ ability }) => ability >= 75).length
  for (const official of [...cands].sort((a, b) => b.ability - a.ability)) {
    if (able() >= 4) return
    if (official.ability < 75) official.ability = official.baseAb = int(75, 83)
  }
}
const SCHOOL_POLICIES = ['engke', 'chongxue', 'shexue']
function schooled(cands: readonly OfficialRecord[]): string {
  const rules = SCHOOL_POLICIES.includes(S.minPol?.礼?.id ?? '')
  if (!rules && !S.flags._libuXue) return ''
  const by = (rules ? 4 : 2) + (S.talents.some(({ id }) => id === 'zhuozheng') ? 2 : 0)
  raise(cands, by)
  return rules ? `礼部兴学之政见于科场——今科贡士弦诵素习，才学俱进（+${by}）。` : `兴学余泽犹在——今科贡士才学稍进（+${by}）。`
}
function fromAcademies(cands: readonly OfficialRecord[]): string {
  const count = Math.round(Object.values(S.provinces).reduce((sum, { bld }) => sum + (bld?.shuyuan ?? 0), 0))
  if (count <= 0) return ''
  const by = Math.min(5, count)
  raise(cands, by)
  return `天下书院 ${count} 座，弦歌相闻——今科贡士沐其泽，才学俱进（+${by}）。`
}

// ---- the ones whom every examiner overlooks

function hidePearl(exam: Examination): void {
  if (exam.year !== 1628 || S.flags.yizhu) return
  S.flags.yizhu = 1
  const taken = known()
  const pearls = KEJU_YIZHU.filter(({ n }) => !taken.has(n))
  if (!pearls.length || !exam.cands.length) return
  const pearl = pick(pearls)
  const at = int(Math.min(1, exam.cands.length - 1), exam.cands.length - 1)
  exam.cands[at] = { ...candidate(`kj${exam.year}_yz`, pearl), yizhu: true }
  seen(pearl.n)
}
/** Whom a search beyond the list may still find. */
export function overlooked(): Readonly<Scholar>[] {
  const taken = known()
  return [...KEJU_YIZHU, ...KEJU_YIXIAN].filter((row) => !taken.has(row.n) && comes(row))
}
export function takeOverlooked({ name, year }: Examination): OfficialRecord {
  const pearl = pick(overlooked())
  seen(pearl.n)
  return {
    ...candidate(`yj${year}_${int(0, 999_999)}`, pearl),
    pos: `${name}科遗珠·观政`,
    loyalty: 66,
    bio: `${pearl.n}，${name}科榜外所访遗珠。${pearl.t}`,
  }
}

declare module '../../core/state' {
  interface Flags {
    /** the first list of the reign had its hidden pearl */
    yizhu: 1
    /** the ministry of rites has finished its community schools */
    _libuXue: boolean | 1
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** overlooked by every examiner before */
    yizhu?: boolean
  }
}
