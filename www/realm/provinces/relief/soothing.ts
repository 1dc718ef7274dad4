import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { asHere } from '../../../core/reign/in-exile'
import { reported, sourceMark } from '../../../core/reign/reported'
import { carryOut, type Deed, doneWith, type Outcome, whyNotDone } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { priceList } from '../../../core/shell/price-list'
import { closeModal, modal } from '../../../core/shell/windows'
import { gain, loss, S } from '../../../core/state'
import { _yangfengK, avgGraft } from '../../../officials/offices/at-court'
import { plainName } from '../../map/names'
import { landShown } from '../../map/side-panel'
import { directLands } from '../land/direct-lands'
import { _localGraft } from './local-graft'
import { _ensureProv } from './record'

// A little silver raises a province's morale: once a quarter each, or a little everywhere at once.

const soothedKey = (province: string): `fm_${string}` => `fm_${province}_${S.year}_${S.quarter}`
const landKey = (land: string): `fmD_${string}` => `fmD_${land}_${S.year}_${S.quarter}`
const SOOTHED = '此地今季已抚——政贵有恒，过扰则民疑。'

export function whyNotSoothed(province: string): string {
  if (!_ensureProv(province)) return '此地无册可抚。'
  return S.flags[soothedKey(province)] ? SOOTHED : ''
}
/** What a blind or weak throne's orders come to. */
export function shirked(how: string): string {
  const k = _yangfengK()
  const why = [S.authority < 35 && '皇威不著', S.intel < 30 && '耳目不达'].filter(Boolean).join('、')
  return k < 1 ? `${why}——${how}（×${k}）。` : ''
}

// ---- one province

const GIFTS = {
  3: { name: '小惠恤民', gain: 3, hint: '施粥恤孤——民心+3上下' },
  8: { name: '发帑抚绥', gain: 6, hint: '蠲一年杂税——民心+6上下' },
  15: { name: '大举宣化', gain: 10, hint: '遣官循行郡县，旌善瘗骸——民心+10上下，动乱亦减' },
} as const
type Gift = keyof typeof GIFTS

function soothing(province: string, amount: Gift): Deed {
  const { name, hint } = GIFTS[amount]
  return {
    name,
    price: { treasury: amount },
    hint,
    whyNot: whyNotSoothed(province),
    act: () => soothe(province, amount),
  }
}
function soothe(name: string, amount: Gift): Outcome {
  const province = S.provinces[name]!
  const leak = Math.min(0.5, _localGraft(name).local / 160 + avgGraft() / 500)
  const gained = Math.max(1, Math.round(GIFTS[amount].gain * (1 - leak) * _yangfengK()))
  S.flags[soothedKey(name)] = true
  gain(province, 'morale', gained)
  if (amount === 15) loss(province, 'unrest', 3, 5)
  gain(S, 'people', Math.round(gained / 4))
  const kept = leak > 0.3 ? `然经手克扣约${Math.round(leak * 10)}成，` : ''
  return {
    said: `${name}抚民宣化：发帑 ${amount} 万两，${kept}民心 +${gained}（现 ${Math.round(reported(name, province).morale)}）。${shirked('地方阳奉阴违，政效复打折')}`,
    log: `抚${name}：银${amount}万 · 民心+${gained}`,
    ms: 3800,
  }
}

export function showFumin(name: string): void {
  const province = _ensureProv(name)
  if (!province) return tip('此地无册可抚。')
  const seen = reported(name, province)
  const { morale, unrest, disaster } = seen
  const mark = sourceMark(seen)
  const soothed = whyNotSoothed(name)
  modal({
    kind: 'soothing',
    owner: name,
    title: `${name} · 抚民宣化`,
    size: 'flanked',
    lit: name,
    refresh: () => showFumin(name),
    body: html`<p class="read">${asHere('帑银出京')}，换成粥、药和几道免税的告示。百姓不识告示，只认里长来不来收钱。</p>
      <p class="read">民心 <b>${Math.round(morale)}</b> · 动乱 <b>${Math.round(unrest)}</b>${mark && html` <small>${mark}</small>`}</p>
      ${disaster && html`<p class="entry red"><b class="down">尚有灾情（${disaster}）——请先赈灾</b></p>`}
      ${soothed && html`<p class="entry">${soothed}</p>`}
      <p class="entry note">每省每季只可行一回；贪墨重则帑银渗漏，到民递减。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>作罢</button>${!soothed && ([3, 8, 15] as const).map((amount) => gift(name, amount))}`,
  })
}
function gift(province: string, amount: Gift): Markup {
  const deed = soothing(province, amount)
  const why = whyNotDone(deed)
  return html`<button class="btn told" ${on('doFumin', province, amount)} ${barred(why)}>${deed.name}（国库-${amount}万）<small>${why || deed.hint}</small></button>`
}
export function doFumin(name: string, amount: Gift): void {
  carryOut(soothing(name, amount), () => backToPanel(name))
}

// ---- the whole realm

/** A province or a new land, and why it is not soothed with the others. */
interface Soothable {
  place: string
  why: string
}
const PRICE = 3
/** so many places for one point of energy */
const PER_ENERGY = 4
const CONTENT = 80
const energyFor = (count: number): number => Math.ceil(count / PER_ENERGY)

function soothable(): Soothable[] {
  return directLands().map(({ kind, name: place, record }) => {
    if (kind === 'dom') return { place, why: whyLeftOut(S.flags[landKey(place)], record.morale ?? 45) }
    const { morale, disaster } = reported(place, record)
    return { place, why: whyLeftOut(S.flags[soothedKey(place)], morale, disaster) }
  })
}
function whyLeftOut(soothed: true | undefined, morale: number, disaster?: string): string {
  if (soothed) return '今季已抚'
  if (disaster) return '有灾，须先赈'
  return morale >= CONTENT ? '民心已安' : ''
}
const NOBODY = '天下无待抚之省——或今季已抚、或民心已安、或疮痍须先赈。'

/** For its button in a province's panel: the whole price, or why nobody can be soothed. */
export function soothingAll(): { terms: string; whyNot: string } {
  const count = soothable().filter(({ why }) => !why).length
  return { terms: count ? `${count}省·银${PRICE * count}` : '', whyNot: count ? '' : NOBODY }
}

export function doFuminAll(): void {
  const { whyNot } = soothingAll()
  if (whyNot) return tip(whyNot)
  priceList(() => ({
    kind: 'soothing everywhere',
    title: '通饬天下抚民',
    unit: '省',
    accounts: [
      { name: '国库', unit: '万', held: S.treasury },
      { name: '精力', held: S.energy },
    ],
    entries: soothable().map(({ place, why }) => ({ id: place, name: plainName(place), prices: [PRICE], why })),
    total: ({ length }) => [PRICE * length, energyFor(length)],
    brings: '各省民心小苏（约+1~2），天下民心+1。抚过之省，本季不再抚。',
    deed: '抚民',
    does: (places) => on('fuminAllDo', places),
  }))
}

export function fuminAllDo(places: string[]): void {
  const chosen = soothable().flatMap(({ place, why }) => (!why && places.includes(place) ? place : []))
  const count = chosen.length
  const [cost, energy] = [PRICE * count, energyFor(count)]
  if (!count) return tip(NOBODY)
  if (S.treasury < cost) return tip(`通饬 ${count} 省抚民需银 ${cost} 万两（每省 3 万）——国库不足。`)
  if (S.energy < energy) return tip(`通饬 ${count} 省需精力 ${energy}（四省折一）——精力不济。`)
  S.treasury -= cost
  S.energy -= energy
  doneWith(sootheAll(chosen, cost, energy), () => {
    closeModal()
    ops.showMain?.()
  })
}
function sootheAll(places: readonly string[], cost: number, energy: number): Outcome {
  const gained = Math.max(1, Math.round(1.5 * (1 - Math.min(0.5, avgGraft() / 200)) * _yangfengK()))
  for (const { kind, name, record } of directLands()) {
    if (!places.includes(name)) continue
    S.flags[kind === 'dom' ? landKey(name) : soothedKey(name)] = true
    gain(record, 'morale', gained)
  }
  gain(S, 'people', 1)
  const newLands = directLands().some(({ kind, name }) => kind === 'dom' && places.includes(name)) ? '新附之地同沐皇仁。' : ''
  const less = shirked('有司阳奉阴违，政效打折')
  return {
    said: `通饬天下抚民：${places.join('、')} ${places.length} 省一体宣化——发帑 ${cost} 万、精力 ${energy}。政出全域而力分于四方，各省民心小苏（约+1~2）。${newLands}欲厚结一省者，仍宜单省【抚民】。${less && `<br>${less}`}`,
    log: `通饬天下抚民（${places.length}省）`,
    ms: 5200,
  }
}

/** Every deed on a land ends beside the map, where its outcome is seen. */
export function backToPanel(land: string): void {
  closeModal()
  ops.showMain?.() // draws the open panel too
  if (landShown() !== land) ops.selectLand(land)
}

declare module '../../../core/state' {
  interface Flags {
    /** soothed in that year and quarter: a province, a new land */
    [soothed: `fm_${string}`]: true
    [soothedLand: `fmD_${string}`]: true
  }
}
