import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { marked } from '../../core/marks'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { pathTo } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { memorial } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { rewards } from '../../core/videos/reward'
import { afresh } from '../../core/wordings'
import { PROV_ADJ } from '../../military/armies/falling/neighbours'
import { strengthen, weaken } from '../../military/register/enemy'
import { foundUnit } from '../../military/register/founding'
import { PERSONAE_ALL, personaDefect } from '../../officials/personae/ledger'
import { isFree } from '../../officials/register/out-of-office'
import { plainName } from '../../realm/map/names'
import { NM_QING_GENS, type QingGeneral } from '../beginning/qing-generals'
import { _nmQingCap, _nmQingDrain, isBroken } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { comesBack } from '../land'
import { paintingOf } from './faces'
import { FOUND_OUT, TURNS } from './garrison-turns'

// The enemy's garrisons are mostly old soldiers of the Ming. An envoy with an edict may turn one, and its province with it.

const COST = { treasury: 12, intel: 15 } as const

const hasTurned = ({ id }: QingGeneral): boolean => marked(`nmdefect_${id}`)
/** Who could be approached there, if anybody. */
const commanderIn = (province: string): QingGeneral | undefined =>
  own(S.provinces, province)?.occupied ? NM_QING_GENS.find((general) => general.defectable === province && !hasTurned(general)) : undefined

const isSpread = (): boolean => S.flags.nmDefBoostQ === stampNow()
/** `intel` is what the secret police have left after paying for it. */
const luck = (intel: number): number => Math.min(0.62, 0.28 + 0.004 * intel + 0.002 * (S.zhengtong ?? 50)) + (isSpread() ? 0.15 : 0)
function whyNoEnvoy(): string {
  if (S.treasury < COST.treasury) return '国库不足十二万——策反的礼银都出不起。'
  return S.intel < COST.intel ? `厂卫耳目不足（须≥${COST.intel}）——无人可用之间。` : ''
}

// ---- whom an envoy could reach

export function nmDefect(): void {
  if (!southernScenario()) return
  const provinces = Object.keys(S.provinces).filter(commanderIn)
  modal({
    kind: 'garrisons',
    title: '策反绿营',
    look: 'dealings',
    lit: provinces[0],
    refresh: nmDefect,
    body: html`<p class="read">守着这些城的，多半是旧日明军。衣冠换了，开饭的梆子还是从前的敲法。一纸密诏、一个官爵，一夜便可换一面旗。<b>厂卫耳目越厚，成事之机越大。</b>败露则激怒清廷，兵祸随之。</p>
      ${provinces.length > 0 && html`<p class="note">守军多降清明军——遣间携密诏许以官爵，说其反正。费国库 ${COST.treasury} 万、厂卫 ${COST.intel}。${isSpread() && html`<b>密诏已广散，成功率+15%。</b>`}</p>`}
      ${provinces.length ? html`<ul class="people">${provinces.map(target)}</ul>` : html`<p class="empty"><span>${noTarget()}</span></p>`}`,
    acts:
      provinces.length && !isSpread()
        ? ifVideos(html`<button class="btn" ${on('nmDefectBoost')}>看广告 · 广散密诏<small>本季策反成功率+15%</small></button>`) || undefined
        : undefined,
  })
}
const noTarget = (): string =>
  Object.values(S.provinces).some(({ occupied }) => occupied)
    ? '余下诸城的守将都是清廷腹心——密诏递不进去，且待王师。'
    : '各省皆在掌握，无可策反之地。'

function target(province: string): Markup {
  const general = commanderIn(province)!
  const why = whyNoEnvoy()
  const odds = Math.round(100 * luck(Math.max(0, S.intel - COST.intel)))
  const { note1645 } = S.provinces[province]!
  return html`<li class="person">${portrait(pathTo(paintingOf(general) ?? ''), general.name)}<strong>${plainName(province)}</strong> <b>守将 ${general.name}</b>
    <span>${note1645 || general.note}</span>
    <button class="btn" ${on('nmDefectGo', province)} ${barred(why)}>遣使策反<small>${why || `成算约 ${odds}%`}</small></button></li>`
}

const videos = rewards({
  nmDefectBoost: {
    slot: '广散密诏',
    unwatched: '广告未观毕，密诏未发。',
    whyNot: () => isSpread() && '本季密诏已广散——过犹不及。',
    grant() {
      S.flags.nmDefBoostQ = stampNow()
      tip('密诏百道，分道夜发——绿营诸将的枕边，今夜都有一纸官爵。', 4200)
    },
  },
})
type Videos = typeof videos

// ---- the envoy leaves

export function nmDefectGo(province: string): void {
  const general = southernScenario() && commanderIn(province)
  if (!general) return
  const why = whyNoEnvoy()
  if (why) return tip(why, 3600)
  change({ treasury: -COST.treasury, intel: -COST.intel })
  if (chance(luck(S.intel))) comeOver(province, general)
  else fail(province)
  clamp()
  ops.save?.()
}

function comeOver(province: string, general: QingGeneral): void {
  comesBack(province, { people: 4 })
  weaken(S.forces.qing, 1.5, 2)
  _nmQingDrain(1)
  legitimacy(12)
  foundUnit({
    ...{ id: `fanzheng_${province}`, name: `${plainName(province)}反正军`, kind: 'bu', men: 2, supply: 42, morale: 66, prov: province },
    note: '昨日还是清营的辫子，今日换了大明的衣冠。帽子多半大一号。',
  })
  S.flags[`nmdefect_${general.id}`] = 1
  takeIn(general)
  S.log.push(`${plainName(province)}守将杀清使，举城反正！`)
  raise('garrison-turned', province, general.id)
}
/** He may stand in the register already, under his own name. */
function takeIn(general: QingGeneral): void {
  const { id, name } = general
  for (const persona of PERSONAE_ALL) if (persona.name === name) personaDefect(persona.id, 'ming')
  const command = { pos: '反正军都督', faction: '军门', persona: 'able', loyalty: 58, bio: own(TURNS, id)?.bio } as const
  const known = S.officials.find((official) => official.name === name && isFree(official))
  if (known) Object.assign(known, command)
  else S.officials.push({ ...command, id: `fz_${id}`, name, ability: id === 'lcd' ? 74 : 72, graft: 20, face: paintingOf(general) })
}

function turned(province: string, id: string): Scene | undefined {
  const general = NM_QING_GENS.find((other) => other.id === id)
  if (!general || !own(S.provinces, province)) return
  return {
    tag: '⚡ 大捷',
    title: `${plainName(province)}反正！`,
    picture: '', // what he brings must fit beside the answer
    speaker: { src: pathTo(paintingOf(general) ?? ''), name: general.name, office: '反正军都督' },
    body: `${own(TURNS, id)?.told ?? ''}\n绿营名将${general.name}亲率所部反正，入朝听用——参见【官员】。天下绿营闻之，人心浮动。\n<span class="note">兵+2万、正统+12、民心+4；清军去其一万五千</span>`,
    answers: [{ t: '重赏反正诸将', hint: '国库-5', also: () => void change({ treasury: -5 }) }],
  }
}
scenes({ 'garrison-turned': turned })

function fail(province: string): void {
  legitimacy(-3)
  const { qing } = S.forces
  if (qing && !isBroken(qing)) {
    strengthen(qing, 0.5, _nmQingCap())
    weaken(qing, qing.men, _nmQingCap())
  }
  S.log.push(`策反${plainName(province)}事泄`)
  const body = `${afresh('策反事泄', FOUND_OUT)}\n诸营一时不敢回头，清廷添兵防内。正统-3。`
  memorial({ tag: '⚡ 败露', title: '策反事泄', body, lit: province, choices: [{ t: '知道了' }] })
}

// ---- once a province has been won back, its neighbours may not wait for an envoy

/** These never come over by themselves. */
const FIRM = ['京师(北直隶)', '辽东']
export const _nmWangfengCands = (province: string): string[] =>
  (own(PROV_ADJ, province) ?? []).filter((next) => !FIRM.includes(next) && S.provinces[next]?.occupied)

flagsHold({ nmDefBoostQ: number })
declare module '../../core/state' {
  interface Flags {
    /** in this quarter the edicts were spread far and wide */
    nmDefBoostQ: QuarterStamp
  }
}
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
