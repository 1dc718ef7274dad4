import { guard } from '../core/guard'
import { clamp } from '../core/keepers'
import { DIRA } from '../core/names'
import { ops } from '../core/ops'
import { fmtN } from '../core/reign/figures'
import { provLost } from '../core/reign/lands'
import { jinFled, jinName, northTaker } from '../core/reign/later-jin'
import { regEnding } from '../core/saves/record'
import { memorial } from '../core/shell/decision'
import { BGM } from '../core/shell/sound'
import { loss, own, S } from '../core/state'
import { crownPrince, princeAge, princeDies, princes } from '../family/children/house'
import { _allocPrinceName, childId } from '../family/children/names'
import { liveFiefs } from '../family/clan/houses'
import type { PrinceRecord } from '../family/person'
import { handOver } from '../family/succession/hand-over'
import { OLD_OFFICES } from '../military/armies/falling/officials'
import { leaveWall } from '../military/frontier/cutting'
import { jinBroken } from '../military/raids/later-jin'
import { clearSeat } from '../military/raids/prefectures/retaking'
import { throneOf } from '../military/rebels/throne'
import { lose, unitOf } from '../military/register/doors'
import { strengthen, strongestBand, weaken } from '../military/register/enemy'
import { foundUnit } from '../military/register/founding'
import { withCamps } from '../military/register/garrisons'
import { onRoad } from '../military/register/strength'
import { armies, bringHome } from '../military/war/expedition'
import { isCutOff } from '../military/war/targets/gates'
import { dieWithTheCity } from '../officials/death/as-in-history'
import { cvAdd } from '../officials/register/career'
import { keepsArmy } from '../officials/register/leaving'
import { forfeitPost, release } from '../officials/register/prison'
import { prisoners } from '../officials/secret-police/prison/prisoners'
import { isSeized } from '../realm/provinces/relief/record'
import { unsealReign } from './ending'

// The capital falls and the court goes on in Nanjing: the same reign, with half a realm.

export const NM_LOST_PROVS = ['陕西', '山西', '京师(北直隶)', '山东', '河南'] as const

/** The capital may have been won back, and be lost again. */
const nextEra = (): string => (S.flags.beifa ? '绍兴' : '弘光')
interface Kinsman {
  title: string
  prince: PrinceRecord
}
const LIFETIME = 65
/** Whom the ministers find when no heir has reached Nanjing. In later generations it is somebody of the same house. */
function chooseKin(): Kinsman {
  const found = kinOf1644()
  if (princeAge(found.prince) <= LIFETIME) return found
  const title = found.title.replace('世子', '王')
  const note = `${title}之后，北地乱时南走，流寓江淮。`
  return { title, prince: { id: childId('prince'), name: _allocPrinceName(), born: S.year - 30, persona: found.prince.persona, note } }
}
function kinOf1644(): Kinsman {
  if (S.lineage.some(({ heir }) => heir === '朱由崧')) {
    const note = '潞王之后，北地乱时携琴南下，流寓杭州。'
    return { title: '潞王', prince: { id: 'prince_lu', name: '朱常淓', born: 1608, persona: '仁厚', note } }
  }
  const fled = provLost('河南') ? '洛阳陷时缒城得脱' : '北地乱时随流民南走'
  const note = `福王常洵之子，${fled}，流寓淮上。`
  const hasFather = S.year < 1643 || liveFiefs().some(({ id, generation }) => id === 'fu' && generation === 1) // who may die in this very quarter
  return { title: hasFather ? '福世子' : '福王', prince: { id: 'prince_fu', name: '朱由崧', born: 1607, persona: '宽纵', note } }
}

/** `note` tells how it came. The two strengths are those of the lost defence, if there was one. An emperor who `fled` there himself
 * reigns on. */
export function enterNanming(note: string, defence?: number, attack?: number, fled = false): void {
  const ending = (S.dead && S.deadEid) || SIEGE
  const past: Past = { ending, first: !S.generation, era: (S.generation && S.eraName) || '崇祯', next: nextEra() }
  const unready = heirsLost()
  const kin = chooseKin()
  unsealReign()
  const cleared = openNanjing()
  S.nanming = true
  Object.assign(S.flags, { jiashen: 'fallen' })
  regEnding('nm')
  BGM.set('meishan')
  loseNorth()
  forgetNorth()
  const scattered = rallyArmy()
  const jinGone = jinFled()
  settleVictors(jinGone, ending === SIEGE)
  const heir = fled ? undefined : heirInNanjing()
  const tookAlong = fled && !!S.flags._czNanqian // who had the time
  const dead = tookAlong ? '' : dieWithTheCity(ending === SIEGE) + retiredEmperorStays()
  const freed = openPrison()
  const recalled = callArmiesBack()
  const emperor = fled ? '车驾' : heir ? `${isCrownPrince(heir) ? '太子' : '皇子'}${heir.name}` : `${kin.title}${kin.prince.name}`
  if (!fled && !heir) for (const prince of princes()) if (!prince.fiefed) princeDies(prince, '陷于京师')
  if (fled) reignOn(past.next)
  else {
    handOver(ending, heir ?? kin.prince, past.next)
    delete S.flags.taiFei // his ladies and his daughters were in the city with him
    delete S.flags.unborn
    for (const daughter of S.princesses) daughter.dead = true
  }
  const carried = carrySilver()
  S.authority = 35
  ops._wonderRecover('南直隶') // the land may have been won back with the city
  loss(S, 'people', 15, 20)
  if (ending !== SIEGE) for (const heart of DEADLY) S[heart] = Math.max(LEAST, S[heart])
  S.log.push(fled ? `京师陷落，车驾驻南京，改元${past.next}` : `京师陷落，${emperor}即位于南京，改元${past.next}`)
  clamp()
  ops.save?.()

  const succession = fled ? himself(past) : heir ? inherited(emperor, past) : chosen(emperor, unready, past)
  const battle = defence === undefined || attack === undefined ? '' : `守城战力 ${Math.round(defence)}，贼锋 ${Math.round(attack)}——不可为也。`
  const [fall, ...after] = account(succession, jinGone, past)
  memorial({
    tag: '国变',
    title: '霜阶残烛 · 南明续统',
    scene: 'nandu',
    look: 'audience', // one answer only: the width belongs to what is read
    body: [note, battle, fall, dead, freed, scattered + carried, recalled, cleared, ...after].filter(Boolean).join('\n'),
    choices: [{ t: '传檄天下：日月不灭，大明仍在' }],
  })
}

/** The reign that is over: how it ended, whether it was the first of the run, its era, and the one that follows. */
interface Past {
  ending: string
  first: boolean
  era: string
  next: string
}
/** the spring of 1644 */
const SIEGE = 'jiashen'
/** What has ended one reign would end the next one in its first quarter. */
const DEADLY = ['people', 'guoben', 'eunuch', 'xungui', 'gentry'] as const
const LEAST = 20

/** Nobody takes prisoners along, and nobody is left to guard them. */
function openPrison(): string {
  const freed = prisoners()
  for (const prisoner of freed) {
    forfeitPost(prisoner)
    release(prisoner)
    Object.assign(prisoner, { pos: '逃归候勘', _taogui: 1 })
    cvAdd(prisoner, '京师陷，诏狱无人看守，南走候勘')
  }
  const captives = S.prisoners?.length ? '阵擒的敌将各自寻路回家，没有人拦。' : ''
  S.prisoners = []
  return `${freed.length ? '诏狱的门没有人锁。囚徒各自南走，到了南京，仍跪在阙下候勘。' : ''}${captives}`
}

/** Neither bread nor letters reach who fights beyond the lost north. Nor does any officer in the field go back to his post there. */
function callArmiesBack(): string {
  for (const official of S.officials) if (provLost(official.post ?? '')) keepsArmy(official)
  const cutOff = armies().filter(({ tid }) => isCutOff(tid))
  for (const army of cutOff) bringHome(army)
  return cutOff.length ? '塞外的王师断了归路，绕道走到江边，先问哪里有粮，再问京师。' : ''
}

/** His father gave the throne away, and lived in the western park. */
function retiredEmperorStays(): string {
  const { taishang } = S.flags
  if (!taishang?.name) return ''
  delete S.flags.taishang
  S.log.push(`太上皇${taishang.name}崩于京师`)
  const { miao } = S.lineage.find(({ gen }) => gen === taishang.gen) ?? {}
  const temple = miao ? `太庙虚着的那一席，到了南京才奉主，庙号【${miao}】。` : ''
  return `太上皇${taishang.name}不肯出西苑，说鱼还要人喂。城破那日，他坐在桥头，没有起身。${temple}`
}
function heirsLost(): string {
  if (crownPrince()) return '太子陷在京师'
  return princes().length ? '皇子都陷在京师' : '先帝无嗣'
}

/** Who governs there takes the throne, whoever was named heir since. */
function heirInNanjing(): PrinceRecord | undefined {
  if (!S.flags.taiziNJ) return
  const regent = ops._njWho()
  return (regent && !regent.dead ? regent : ops._jianGuoHeir()) ?? undefined
}
const isCrownPrince = ({ id }: PrinceRecord): boolean => (S.flags.taizi ?? id) === id

function reignOn(eraName: string): void {
  ops._njClear()
  Object.assign(S, { eraName, eraY0: S.year })
}

type Succession = readonly [hill: string, throne: string, map: string]
const newEyes = ({ first }: Past): string => `换了年号，换了御座。座上那人看图时，手指先落在北边${first ? '——两世的事，都还记得' : ''}。`
const himself = ({ first, era, next }: Past): Succession => [
  first ? '你没有上山。' : '你已在南下的路上。',
  `你坐进武英殿，椅子是两百年前的，擦过了，还是有一股木头的潮气。诏改元<b>${next}</b>，${era}的年号留在江北。`,
  '换了年号，换了御座，看图的还是你。手指先落在北边，又自己收了回来。',
]
const stayed = ({ first }: Past): string => (first ? '先帝没有上山，他留在城上。' : '先帝没有走，他留在城上。')
const inherited = (emperor: string, past: Past): Succession => [
  stayed(past),
  `${emperor}已在南京，百官劝进，即位于武英殿，改元<b>${past.next}</b>。国本早固之效，正在今日。`,
  newEyes(past),
]
const chosen = (emperor: string, unready: string, past: Past): Succession => [
  stayed(past),
  `${unready}，诸臣争了三日，迎立${emperor}，改元<b>${past.next}</b>，名分定得匆忙。${past.first && unready.startsWith('太子') ? '来世若早遣太子往南京，便不必争这三日。' : ''}`,
  newEyes(past),
]

/** How the capital was lost when nobody had besieged it: by what ended the reign. */
const ENDED: Readonly<Record<string, string>> = {
  minbian: '饥民进了城，先砸开的是粥铺。先帝死在乱中，尸身是一个卖炭的认出来的。',
  guoku: '太仓空了，九门的守兵领不到饷，各自回家。先帝崩后，城门三日没有人关。',
  jilao: '先帝崩在案前，灯还亮着。嗣君未立，各衙门都在等一道旨，等了半月。',
  menhu: '先帝既崩，两党各拟一道遗诏，争了半月。守关的将领两道都没有等到。',
  eunuch0: '先帝崩在夜里，近旁没有人，天亮才传出宫门。九门的钥匙，也没有人知道在谁手里。',
  xungui0: '京营哗变，先帝中箭而崩。乱兵抢了三日，第四日便散了，城上一个人也没有。',
  gentry0: '漕船一年没有到，京师先断了米。先帝崩时，守城的兵已经在拆营房换粮。',
  harem0: '宫中夜变，先帝崩于内寝。宫门关了七日，七日里没有一道军令出城。',
}
const NOBODY_RULES = '先帝既崩，京师无主，各营等不到军令，一营一营地散了。'

function account(succession: Succession, jinGone: boolean, { ending, first }: Past): string[] {
  const [hill, throne, map] = succession
  const besieged = ending === SIEGE
  const siege = first ? `三月十九，京师陷落。煤山上那株老树，这一世等了个空：${hill}` : `三月十九，京师陷落。${hill}`
  const taken = Object.keys(S.provinces).filter((name) => !S.dominions[name] && isSeized(S.provinces[name]!))
  return [
    besieged ? siege : `${ENDED[ending] ?? NOBODY_RULES}京师就这样丢了。`,
    `留都六部的印，两百年来只盖过节礼单子，如今盖起了军令。${throne}`,
    map,
    whoHoldsNorth(jinGone, besieged, first),
    `淮河以南${taken.length ? `，除${taken.join('、')}陷于贼手，` : ''}仍奉大明正朔，岁入只剩一半，诏令过不了河。偏安，则王业终于偏安；北伐，或蒙${DIRA}。<b>【军务·北伐复京】</b>已列于五军都督府。`,
  ]
}
function whoHoldsNorth(jinGone: boolean, besieged: boolean, first: boolean): string {
  const band = strongestBand()
  const rebels = band && (besieged ? `${throneOf(band).state}军` : '流贼')
  if (jinGone) {
    const beyond = jinBroken() ? '关外已无后金' : '关外的后金元气未复，一时不敢南下' // it may have broken away again
    return `辽东${first ? '是你早年亲手收回的' : '早已收回'}，${beyond}。占着京师的是${rebels ?? '溃散的边军'}，前锋沿运河南下，望见了江。`
  }
  const came = `${jinName()}兵入据京师`
  return rebels ? `${came}，与${rebels}争于河北。两家还没有分出胜负，这是眼下唯一的好消息。` : `${came}，马队到了黄河北岸，一时找不到船。`
}

function loseNorth(): void {
  for (const name of NM_LOST_PROVS) {
    const province = S.provinces[name]
    if (!province) continue
    for (const mark of ['lostTo', 'lostQ', 'daxi'] as const) delete province[mark] // whoever had it, it is won back with the capital
    province.occupied = true
    guard('fuSetProv', () => ops.fuSetProv(name, northTaker()))
  }
}

/** What was to come over the northern wall or was agreed there, what lay on the table, and the river that has left its bed there, are no
 * longer this court's to answer for. */
function forgetNorth(): void {
  leaveWall()
  for (const hanging of ['raidFore', 'huizhan', 'yongping', '_ypQ', '_siyiRaid', 'expressK', '_zheCache'] as const) delete S.flags[hanging]
  for (const paid of ['qingPeace', 'lxLevy', 'duXiangSi'] as const) delete S.flags[paid] // for peace in Liaodong, and for its war
  for (const left of ['qingMind', 'courtSnap'] as const) delete S[left]
  for (const once of ['beifa', 'nmTax'] as const) delete S.flags[once] // it has to be won back again, and its taxes are missed again
  delete S.wars?.beifa
  delete S.flags.kejuHeld // the papers stayed there, and nobody can go through them again
  if (S.grandEvent?.id === 'huanghe') S.grandEvent = null
  for (const official of S.officials) if (!official.dead && own(OLD_OFFICES, official.pos)) official.pos = '候任京师'
}

/** The land may be lost, or its city alone. */
function openNanjing(): string {
  const { 南直隶: south } = S.provinces
  const taker = south?.lostTo ?? clearSeat('南直隶')
  if (!taker) return ''
  const place = south?.lostTo ? '南直隶' : '南京'
  if (south?.lostTo) {
    for (const mark of ['lostTo', 'lostQ'] as const) delete south[mark]
    guard('fuSetProv', () => ops.fuSetProv('南直隶', null))
  }
  const foe = taker === 'qing' ? '敌' : '贼'
  return `${place}原在${foe}手。溃卒与淮上义勇合力先登，${foe}弃了留都，灶上的粥还没有熟。`
}

/** what is told of units that have left the land they were to hold */
const UPROOTED = {
  guanning: '辽人离了辽土，到江边才头一回坐船。营里仍按村子分灶，灶前少了几家。',
  dongjiang: '皮岛弃了，辽民随船南下，挤满一舱。点名时少的人，都说还在后头那只船上。',
}
/** What is left of the army falls back, and a new one is raised on the river. Detachments on the road are gone; a unit that marched
 * whole turns south. Tells how many are left. */
function rallyArmy(): string {
  const { ming } = S.forces
  const inBook = (): number => fmtN(ops._mingMenByKind().all)
  const before = inBook()
  for (const unit of ming) {
    lose(unit, unit.men * 0.7, 0.5)
    if (onRoad(unit)) unit.prov = '南直隶'
    loss(unit, 'supply', 20, 10)
    loss(unit, 'morale', 20, 10)
  }
  S.marchQueue = []
  withCamps(() => {
    for (const name of NM_LOST_PROVS) ops.routForcesFrom(name)
  }, '京师(北直隶)')
  for (const [id, note] of Object.entries(UPROOTED)) {
    const unit = unitOf(id)
    if (unit && unit.prov !== '辽东') unit.note = note
  }
  const left = inBook()
  const scattered = left < before ? `京师一丢，各省的营伍也跟着散：原有 ${before} 万，点名时剩 ${left} 万。` : ''
  if (ming.some(({ id }) => id === 'jianghuai')) return scattered
  const note = '渡江溃卒与淮上义勇合编。四镇之外，朝廷调得动的只有这一支。'
  foundUnit({ id: 'jianghuai', name: '江淮新军', kind: 'bu', men: 8, supply: 52, morale: 45, prov: '南直隶', note })
  return `${scattered}渡江溃卒与义勇另编江淮新军 8 万。`
}

function carrySilver(): string {
  const before = S.treasury
  S.treasury = Math.max(40, Math.round(before * 0.4))
  if (S.treasury > before) return `京里没有银子运过江。留都户部开了旧库，点得 ${S.treasury} 万两。`
  return S.treasury < before ? `太仓 ${fmtN(before)} 万两，运过江的有 ${S.treasury} 万。` : ''
}

/** Who holds the north: the Later Jin, or the rebels alone where it was broken before. */
function settleVictors(jinGone: boolean, besieged: boolean): void {
  const { qing, rebels } = S.forces
  const jin = jinName()
  const broken = {
    ...{ name: `${jin}·关外残部`, leader: '残部诸酋', supply: 30, support: 25 },
    note: '八旗已溃于辽东，余部散在关外，不敢南下。',
  }
  const crowned = besieged
    ? { name: '清·定鼎之师', leader: '多尔衮', note: '八旗据守京师，仍与大顺争于河北。' }
    : { name: `${jin}·入关之师`, note: '八旗据守京师，分兵抄掠河北。' }
  const victor = { ...qing, ...(jinGone ? broken : { ...crowned, supply: 78, support: 60 }), men: qing?.men ?? 0 }
  const least = jinGone ? 1 : 12
  strengthen(victor, least, least)
  if (jinGone) weaken(victor, victor.men, 3)
  S.forces.qing = victor

  const band = strongestBand()
  if (!band) return
  const host = jinGone ? 14 : 9
  strengthen(band, host, host)
  const { state } = throneOf(band)
  const den = Object.keys(rebels).find((name) => rebels[name] === band)
  if (besieged) band.note = jinGone ? `${state}独据北方，兵锋直逼留都。` : `${state}为清所败，退守${den === '陕西' ? '关中' : den}。`
}

declare module '../military/register/army' {
  interface EnemyArmy {
    note?: string
  }
}
