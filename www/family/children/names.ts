import { S } from '../../core/state'
import type { ChildRecord, PrinceRecord } from '../person'
import { _capPrinceStats } from './growth'

// Every generation shares one character of the founder's poem, and every name ends on that character's element.

export const MING_POEM = '高瞻祁见祐厚载翊常由慈和怡伯仲简靖迪先猷'
/** the sons of the emperor of 1627 */
const FIRST = MING_POEM.indexOf('慈')

type Element = '火' | '土' | '金' | '水' | '木'
const MING_WX: readonly Element[] = ['火', '土', '金', '水', '木']
const MING_WX_CHARS: Readonly<Record<Element, string>> = {
  火: '焕灿炜烨煌焯烔烑煜煊燊炅炎烽熠烻焻烶焱焰炫炬炽烙炯烺炤炷炻烀焜煚煟煠燏燀燧燔燚爀熙焭煇煐煝',
  土: '坤培垣增墀坊尧堂境均坦城垒基垢垤垚垮垵坜坫坭坨坻坼垄垆型垌垍垂垃垅垇垈垉垊',
  金: '钧铃铭锐锦钟铉镒镇键铮锡铨钰钊鉴铎钺钲铄铸锤锭镛镐镞镕镗镘镖镂锵镁鏈鏊鎻鎾',
  水: '洛深润清涵沐洋淳浩淮济淋湛湘汉淇泳沛浚濂溥洽洵澄津浦源溪泉潮沂泗汝渭沅洙洚洸洹洼湉湜湑湔澧潆潩',
  木: '彬栩楠杰桢柏桓桐梓棣松楹榕檀朴桂栋标检校棋榆柳桦杉林楚樑枫梅杏棵榧槿樊橍橚橱橹檦橙橘棆楩',
}
const PRINCESS_HAO =
  '婺娖 婉淑 静姝 怀柔 宁徽 嘉宁 永淳 瑞安 清远 寿阳 昭宁 坤仪 长平 昭仁 安乐 宁德 乐安 遂平 太和 宁国 永宁 崇德 寿宁 云和 永福 嘉善 延平 宣城 德清 玉田 南康 青浦 衡阳 余杭 淑贞 慧婉 柔嘉 端静 徽音 令仪 清懿 安祯 永穆 昭华 惠和 庄静 纯懿 柔惠 贞顺 贤淑 婉嫙 兰蕙 芷若 清扬 令晖 淑慎 端懿 恭懿 昭懿 荣昌 康定 庆成 福清 太康 永康 金乡 内江 宝庆 祁阳 湘乡 华阳 新宁 怀庆 信阳 南阳 汝宁 归德 彰德 卫辉 怀安 永安 万安 长宁 广宁 建宁 延宁 咸宁 静宁 会宁 西宁 永嘉 嘉兴 兴平 太平 平乐 乐清 清河 河间'.split(
    ' ',
  )
const PRINCESS_FIRST = '宁嘉永瑞清寿昭坤长乐遂太崇云惠端柔淑贞静徽安怀荣康庆福华兴广建咸会西平'
const PRINCESS_THEN = '平仁德和福善华仪音顺懿婉姝阳宁远安康定成清昌乐庆兴'

/** Only the three whom history knows are called so, born or not. */
export const HISTORIC_SONS = ['朱慈烺', '朱慈炯', '朱慈炤'] as const

/** The character of the emperor's sons, the next after his own; `further` 1 is that of his grandsons. */
export function _sonZi(further = 0): string {
  const his = MING_POEM.indexOf(S.emperorName?.[1] ?? '-')
  return MING_POEM[((his < 0 ? FIRST + (S.generation ?? 0) : his + 1) + further) % MING_POEM.length]!
}
/** Nobody had to name the first one. */
export const emperorsName = (): string => S.emperorName || '朱由检'
/** How many generations he stands below the other; their names tell. */
export function below(name: string, other: string): number {
  const place = (of: string): number => MING_POEM.indexOf(of[1] ?? '')
  return (place(name) - place(other) + MING_POEM.length) % MING_POEM.length
}
/** What a prince is to the emperor, who was born in that year. */
export function kinTo(emperorBorn: number, prince: PrinceRecord): string {
  const above = below(emperorsName(), prince.name)
  if (above) return above === 1 ? '皇叔' : above < MING_POEM.length / 2 ? '皇叔祖' : '皇侄'
  return (prince.born ?? 0) < emperorBorn ? '皇兄' : '皇弟'
}
export const _mingZiWx = (zi: string): Element => MING_WX[Math.max(0, MING_POEM.indexOf(zi)) % MING_WX.length]!

// ---- a name that nobody has

function taken(except?: ChildRecord): Set<string | null | undefined> {
  const others = [...S.princes, ...S.clanPrinces, ...S.princesses].filter((child) => child !== except)
  return new Set([...others.map(({ name }) => name), S.emperorName, S.flags.taishang?.name, ...S.lineage.map(({ heir }) => heir)])
}

/** each letter of the first wheel with each of the next, in order */
function* turned(...[wheel, ...wheels]: readonly string[]): Generator<string> {
  if (wheel === undefined) yield ''
  else for (const letter of wheel) for (const end of turned(...wheels)) yield letter + end
}
function firstFree(stem: string, sources: readonly Iterable<string>[], used: ReadonlySet<unknown>): string {
  let name = ''
  for (const source of sources) {
    for (const end of source) {
      name = stem + end
      if (!used.has(name)) return name
    }
  }
  return name
}

/** A name of the generation that bears `zi`. `besides` are names that stand in no register yet. */
export function _allocPrinceName(zi = _sonZi(), besides: readonly string[] = [], except?: PrinceRecord): string {
  const letters = MING_WX_CHARS[_mingZiWx(zi)]
  const used = new Set([...taken(except), ...HISTORIC_SONS, ...besides])
  return firstFree(`朱${zi}`, [letters, turned(letters, letters), turned(letters, letters, letters)], used)
}
export function _allocPrincessName(except?: ChildRecord): string {
  const made = [turned(PRINCESS_FIRST, PRINCESS_THEN), turned(PRINCESS_FIRST, PRINCESS_THEN, PRINCESS_FIRST)]
  return firstFree('朱', [PRINCESS_HAO, ...made], taken(except))
}
/** An id for a child that comes into a register now. */
export function childId(stem: string): string {
  S.flags.princeCount = (S.flags.princeCount ?? 0) + 1
  return `${stem}_${S.flags.princeCount}`
}

// ---- keeping the names right

const PLACEHOLDER = /嗣\d*$/
const isNamed = ({ name }: ChildRecord): boolean => /^朱.{2,4}$/.test(name) && !PLACEHOLDER.test(name)
/** History named some, and the southern court its own heir. */
const isGiven = ({ hist, id }: PrinceRecord): boolean => !!hist || id === 'prince_nm'

const _princessNameBad = (princess: ChildRecord): boolean => !isNamed(princess)
function _princeNameBad(prince: PrinceRecord): boolean {
  if (isGiven(prince)) return !prince.name
  const zi = prince.name[1] ?? ''
  return !isNamed(prince) || !MING_POEM.includes(zi) || !MING_WX_CHARS[_mingZiWx(zi)].includes(prince.name[2]!)
}

/** Every action ends with it: names are right and nobody's twice, and no child is cleverer than its years. */
export function _dedupePrinceNames(): void {
  const { princes, clanPrinces, princesses } = S
  const all = [...princes, ...clanPrinces, ...princesses]
  const right = !princes.some(_princeNameBad) && !clanPrinces.some(_princeNameBad) && !princesses.some(_princessNameBad)
  if (!right || new Set(all.map(({ name }) => name)).size < all.length) _repairPrinceNames()
  for (const child of all) _capPrinceStats(child)
}

/** Of two with the same name the elder keeps it, and one whom history knows always. */
function _repairPrinceNames(): void {
  const placed = (children: readonly PrinceRecord[], isPrince: boolean) => children.map((child, place) => ({ child, place, isPrince }))
  const all = [...placed(S.princes, true), ...placed(S.clanPrinces, true), ...placed(S.princesses as PrinceRecord[], false)]
  const rank = ({ hist, born = 9999 }: ChildRecord): number => (hist ? 0 : born)
  all.sort((a, b) => rank(a.child) - rank(b.child) || a.place - b.place)
  const seen = new Set<string>()
  for (const { child, isPrince } of all) {
    if (seen.has(child.name) || (isPrince ? _princeNameBad(child) : _princessNameBad(child))) rename(child, isPrince)
    seen.add(child.name)
  }
}
function rename(child: PrinceRecord, isPrince: boolean): void {
  if (!isPrince) {
    child.name = _allocPrincessName(child)
    return
  }
  const [first, zi = ''] = child.name
  child.zi = first === '朱' && MING_POEM.includes(zi) ? zi : _sonZi()
  child.name = _allocPrinceName(child.zi, [], child)
}
