import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { leftBehind, lostLands } from '../../../core/reign/lands'
import { closeModal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { isSeized, whyOutOfReach } from '../../../realm/provinces/relief/record'
import { fallenPrefectures } from '../../raids/prefectures/leaf'
import { raidedPrefectures } from '../../raids/prefectures/retaking'
import { _rebFog, bands, ledBy } from '../../register/enemy'

// What the realm has lost, and who bears arms within it.

const lost = () => Object.entries(S.provinces).filter(([name, province]) => isSeized(province) && !leftBehind(name))
const risenHere = () => bands().filter(([name]) => !whyOutOfReach(name))
export const troubles = (): number => lost().length + raidedPrefectures().length + risenHere().length

export const atHome = (): Markup =>
  html`${lostProvinces()}${fallenPrefectures()}${rebels()}${!troubles() && html`<p class="empty"><span>${!lostLands().length && '疆土完固，'}境内无叛兵。</span></p>`}`

function lostProvinces(): Markup | false {
  const provinces = lost()
  if (!provinces.length) return false
  return html`<h4>沦陷疆土 · ${provinces.length} 省</h4>
    ${provinces.map(([name, { lostTo }]) => {
      const holder = lostTo === 'qing' ? '建州筑垒久踞' : '流寇伪署官吏'
      const prefectures = ops.fuListOf(name).length
      return html`<button class="deed" ${on('warRecover', name)}><b>${name}</b><small>${holder}${prefectures > 0 && ` · ${prefectures} 府县`} · 兴师收复</small></button>`
    })}
    <p class="note">陷地不输赋、不起漕，丁口日削。遣多少兵由陛下定，兵多则胜算大。</p>`
}
function rebels(): Markup | false {
  const risen = risenHere()
  if (!risen.length) return false
  return html`<h4>境内叛兵 · ${risen.length} 处</h4>
    ${risen.map(([province, band]) => {
      const { name } = band
      return html`<button class="deed" ${on('warSuppress', province)}><b>${province}</b><small>${name || `${province}叛兵`} · ${ledBy(band) || '土官后裔'} · ${_rebFog(band).txt} · 进剿</small></button>`
    })}
    <p class="note">叛兵逐省进剿，不必誓师远征；厂卫耳目满六十，其数方得其实。</p>`
}

// the question takes the place of this window
export function warRecover(province: string): void {
  closeModal()
  ops.recoverProv(province)
}
export function warSuppress(province: string): void {
  closeModal()
  ops.showPingpan(province)
}
