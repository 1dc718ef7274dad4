import { int, pick } from '../../core/random'
import { _histDeathOf } from '../../core/reign/age'
import { KEJU_YIXIAN, KEJU_YIZHU, type Scholar } from '../../core/reign/examinations'
import { heldProvinces } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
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
/** what the examiners noticed of those whom nobody knows */
const UNTRIED = [
  '场屋之文尚可观，吏事未试',
  '字写得稳，手心都是汗',
  '问到钱粮便慢了，慢而不乱',
  '末一道策答得最短，也最实',
  '起草用了半炷香，改用了一炷',
  '邻座打翻了墨，先替人扶起卷子',
  '经义一字不差，注也一字不差',
  '引书太多，自己的话只有三行',
  '乡音重，读卷官没有听清，他便慢慢再说一遍',
  '写到水利，说得出本乡的闸有几道',
  '交卷最早，坐在阶上等同伴',
  '文章老成，看不出年纪',
  '讲到边事，声音低了下去',
  '算学一题算了两遍，两遍得数相同',
  '不肯写颂语，空出来的地方写了屯田',
  '题目看错一字，自己圈出来，另起一行',
  '衣袖补过，补得齐整',
  '答漕运一题，像是跟过船',
  '读卷官争了半日，一个说狂，一个说直',
  '论史处处持平，平得有些冷',
  '只答了自己知道的',
  '写到饥民，笔重了三分',
  '候传唤，站了两个时辰没有换脚',
  '问他乡里，先说收成',
  '口才平平，听人说话时却不走神',
  '论刑名一篇，先替犯人想了一遍',
  '文章有火气，字没有',
  '讲兵法，承认自己没有见过阵仗',
  '年纪最轻，头巾戴得最正',
  '谢恩时看了一眼殿梁，像在量尺寸',
  '引的都是本朝旧案，一件没有引错',
  '落第过几科，说起来不躲',
  '小楷极稳，大字反而发抖',
  '主张减役，末了算出了朝廷少收多少',
  '众人都请添一官，他请裁一官',
]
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

/** older men of renown have passed long ago, and served */
const OLDEST = 55
/** Of an age to sit an examination, and not dead before it. */
const comes = ({ n, b }: Scholar): boolean =>
  !b || (S.year - b >= 16 && S.year - b <= OLDEST && !((_histDeathOf({ name: n, born: b } as OfficialRecord)?.y ?? 9999) < S.year))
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
  const fill = (names: Set<string>, tries: number, before = ''): void => {
    for (let i = 0; i < tries && rows.length < count; i++) {
      const person = genPerson(
        names,
        rows.map(({ n }) => ({ name: n })),
      )
      if (!person) continue
      names.add(person.name)
      rows.push({
        n: person.name,
        zi: person.zi,
        jiguan: person.jiguan,
        ab: int(...ability),
        f: _newBloodFaction(),
        t: before + afresh('贡士', UNTRIED),
      })
    }
  }
  fill(taken, 200)
  fill(new Set([...registered(), ...rows.map(({ n }) => n)]), 400, '草野新进，') // names that earlier lists have used up may come again
  return rows.slice(0, count)
}

function candidate(id: string, { n, ab, f, t, g, l, b, zi, jiguan }: Sitting): OfficialRecord {
  return {
    id: freshId(id),
    name: n,
    zi,
    jiguan,
    pos: '贡士',
    faction: southernScenario() && f === '东林' ? '清流' : f, // what is left of the one is the other there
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
  const count = Math.round(heldProvinces().reduce((sum, [, { bld }]) => sum + (bld?.shuyuan ?? 0), 0))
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
