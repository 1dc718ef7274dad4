import { guard } from '../core/guard'
import { clamp } from '../core/keepers'
import { DIRA } from '../core/names'
import { ops } from '../core/ops'
import { regEnding } from '../core/saves/record'
import { memorial } from '../core/shell/decision'
import { BGM } from '../core/shell/sound'
import { loss, S } from '../core/state'
import { princeDies, princes } from '../family/children/house'
import type { PrinceRecord } from '../family/person'
import { handOver } from '../family/succession/hand-over'
import { leaveWall } from '../military/frontier/cutting'
import { lose } from '../military/register/doors'
import { strengthen, weaken } from '../military/register/enemy'
import { foundUnit } from '../military/register/founding'
import { onRoad } from '../military/register/strength'
import { dieWithTheCity } from '../officials/death/as-in-history'
import { isSeized } from '../realm/provinces/relief/record'
import { unsealReign } from './ending'

// The capital falls and the court goes on in Nanjing: the same reign, with half a realm.

export const NM_LOST_PROVS = ['陕西', '山西', '京师(北直隶)', '山东', '河南'] as const

const ERA = '弘光'
/** Whom the ministers find when no heir has reached Nanjing. */
const OF_FU: PrinceRecord = { id: 'prince_fu', name: '朱由崧', born: 1607, persona: '宽纵', note: '福王常洵之子，洛阳陷时缒城得脱，流寓淮上。' }

/** `note` tells how it came. The two strengths are those of the lost defence, if there was one. An emperor who `fled` there himself
 * reigns on. */
export function enterNanming(note: string, defence?: number, attack?: number, fled = false): void {
  unsealReign()
  S.nanming = true
  Object.assign(S.flags, { jiashen: 'fallen' })
  regEnding('nm')
  BGM.set('meishan')
  loseNorth()
  forgetNorth()
  const cleared = openNanjing() ? '南直隶原在贼手。溃卒与淮上义勇合力先登，贼弃了留都，灶上的粥还没有熟。' : ''
  rallyArmy()
  const jinGone = !!(S.flags.liaoRetaken || S.flags.jianzhouFallen)
  settleVictors(jinGone)
  const heir = fled ? undefined : heirInNanjing()
  const dead = fled && S.flags._czNanqian ? '' : dieWithTheCity() // who had the time took them along
  const emperor = fled ? '车驾' : heir ? `${isCrownPrince(heir) ? '太子' : '皇子'}${heir.name}` : `福王${OF_FU.name}`
  if (!fled && !heir) for (const prince of princes()) if (!prince.fiefed) princeDies(prince, '陷于京师')
  if (fled) reignOn()
  else handOver('jiashen', heir ?? { ...OF_FU }, ERA)
  S.treasury = Math.max(40, Math.round(S.treasury * 0.4))
  S.authority = 35
  loss(S, 'people', 15, 20)
  S.log.push(fled ? `京师陷落，车驾驻南京，改元${ERA}` : `京师陷落，${emperor}即位于南京，改元${ERA}`)
  clamp()
  ops.save?.()

  const succession = fled ? HIMSELF : heir ? inherited(emperor) : chosen(emperor)
  const battle = defence === undefined || attack === undefined ? '' : `守城战力 ${Math.round(defence)}，贼锋 ${Math.round(attack)}——不可为也。`
  const [fall, ...after] = account(succession, jinGone)
  memorial({
    tag: '国变',
    title: '霜阶残烛 · 南明续统',
    scene: 'nandu',
    look: 'audience', // one answer only: the width belongs to what is read
    body: [note, battle, fall, dead, cleared, ...after].filter(Boolean).join('\n'),
    choices: [{ t: '传檄天下：日月不灭，大明仍在' }],
  })
}

/** Who governs there takes the throne, whoever was named heir since. */
function heirInNanjing(): PrinceRecord | undefined {
  if (!S.flags.taiziNJ) return
  const regent = ops._njWho()
  return (regent && !regent.dead ? regent : ops._jianGuoHeir()) ?? undefined
}
const isCrownPrince = ({ id }: PrinceRecord): boolean => (S.flags.taizi ?? id) === id

function reignOn(): void {
  ops._njClear()
  Object.assign(S, { eraName: ERA, eraY0: S.year })
}

type Succession = readonly [hill: string, throne: string, map: string]
const NEW_EYES = '换了年号，换了御座。座上那人看图时，手指先落在北边——两世的事，都还记得。'
const HIMSELF: Succession = [
  '你没有上山。',
  `你坐进武英殿，椅子是两百年前的，擦过了，还是有一股木头的潮气。诏改元<b>${ERA}</b>，崇祯的年号留在江北。`,
  '换了年号，换了御座，看图的还是你。手指先落在北边，又自己收了回来。',
]
const inherited = (emperor: string): Succession => [
  '先帝没有上山，他留在城上。',
  `${emperor}已在南京，百官劝进，即位于武英殿，改元<b>${ERA}</b>。国本早固之效，正在今日。`,
  NEW_EYES,
]
const chosen = (emperor: string): Succession => [
  '先帝没有上山，他留在城上。',
  `太子陷在京师，诸臣争了三日，迎立${emperor}，改元<b>${ERA}</b>，名分定得匆忙。来世若早遣太子往南京，便不必争这三日。`,
  NEW_EYES,
]

function account(succession: Succession, jinGone: boolean): string[] {
  const [hill, throne, map] = succession
  const jinStands = !S.flags.jianzhouFallen && !S.dominions.后金 // it may have broken away again
  const taken = Object.keys(S.provinces).filter((name) => isSeized(S.provinces[name]!))
  const beyond = jinStands ? '关外的后金元气未复，一时不敢南下' : '关外已无后金'
  return [
    `三月十九，京师陷落。煤山上那株老树，这一世等了个空：${hill}`,
    `留都六部的印，两百年来只盖过节礼单子，如今盖起了军令。${throne}`,
    map,
    jinGone
      ? `辽东是你早年亲手收回的，${beyond}。占着京师的是闯军，前锋沿运河南下，望见了江。`
      : '清兵入据京师，与闯军争于河北。两家还没有分出胜负，这是眼下唯一的好消息。',
    `淮河以南${taken.length ? `，除${taken.join('、')}陷于贼手，` : ''}仍奉大明正朔，岁入只剩一半，诏令过不了江。偏安，则王业终于偏安；北伐，或蒙${DIRA}。<b>【军务·北伐复京】</b>已列于五军都督府。`,
  ]
}

function loseNorth(): void {
  for (const name of NM_LOST_PROVS) {
    const province = S.provinces[name]
    if (!province) continue
    for (const mark of ['lostTo', 'lostQ', 'daxi'] as const) delete province[mark] // whoever had it, it is won back with the capital
    province.occupied = true
    guard('fuSetProv', () => ops.fuSetProv(name, 'qing'))
  }
}

/** What was to come over the northern wall, and the river that has left its bed there, are no longer this court's to answer for. */
function forgetNorth(): void {
  leaveWall()
  for (const hanging of ['raidFore', 'huizhan', 'yongping', '_ypQ', '_siyiRaid', 'expressK'] as const) delete S.flags[hanging]
  if (S.grandEvent?.id === 'huanghe') S.grandEvent = null
}

/** There is no court without its city: rebels who hold it make way for what is left of the army. */
function openNanjing(): boolean {
  const { 南直隶: south } = S.provinces
  if (!south?.lostTo) return false
  for (const mark of ['lostTo', 'lostQ'] as const) delete south[mark]
  guard('fuSetProv', () => ops.fuSetProv('南直隶', null))
  return true
}

/** What is left of the army falls back, and a new one is raised on the river. Detachments on the road are gone; a unit that marched
 * whole turns south. */
function rallyArmy(): void {
  const { ming } = S.forces
  for (const unit of ming) {
    lose(unit, unit.men * 0.7, 0.5)
    if (onRoad(unit)) unit.prov = '南直隶'
    loss(unit, 'supply', 20, 10)
    loss(unit, 'morale', 20, 10)
  }
  S.marchQueue = []
  for (const name of NM_LOST_PROVS) ops.routForcesFrom(name)
  if (!ming.some(({ id }) => id === 'jianghuai')) {
    const note = '渡江溃卒与淮上义勇合编。四镇之外，朝廷调得动的只有这一支。'
    foundUnit({ id: 'jianghuai', name: '江淮新军', kind: 'bu', men: 8, supply: 52, morale: 45, prov: '南直隶', note })
  }
}

/** Who holds the north: the Qing, or the rebels alone where the Later Jin was broken before. */
function settleVictors(jinGone: boolean): void {
  const { qing, rebels } = S.forces
  const broken = { name: '清·关外残部', leader: '残部诸酋', supply: 30, support: 25, note: '八旗已溃于辽东，余部散在关外，不敢南下。' }
  const crowned = { name: '清·定鼎之师', leader: '多尔衮', supply: 78, support: 60, note: '八旗据守京师，仍与大顺争于河北。' }
  const victor = { ...qing, ...(jinGone ? broken : crowned), men: qing?.men ?? 0 }
  const least = jinGone ? 1 : 12
  strengthen(victor, least, least)
  if (jinGone) weaken(victor, victor.men, 3)
  S.forces.qing = victor

  const band = Object.values(rebels)[0]
  if (!band) return
  const host = jinGone ? 14 : 9
  strengthen(band, host, host)
  band.note = jinGone ? '大顺独据北方，兵锋直逼留都。' : '大顺为清所败，退守关中。'
}

declare module '../military/register/army' {
  interface EnemyArmy {
    note?: string
  }
}
