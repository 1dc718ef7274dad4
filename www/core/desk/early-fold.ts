import { southernScenario } from '../reign/south'
import { memorial } from '../shell/decision'
import { reigning, S } from '../state'

// In the first three quarters a new player learns court, memorials and accounts. Three deep screens stay closed.

export const _inFirst3Q = (): boolean => reigning() && !southernScenario() && S.year === 1627 && S.quarter <= 3

/** Asked first by a deep screen's own opener: true means that it must not open, and that the player has been told. */
export function _foldGate(screen: string): boolean {
  if (!_inFirst3Q()) return false
  memorial({
    tag: '内廷',
    title: `${screen} · 冬至方启`,
    body: `${screen}之务，<b>崇祯元年冬</b>（登基第四季）方启——新政之初，陛下先理常朝、奏折、钱粮三样，余者冬月再议不迟。
<i class="note">内廷补阙照常：【厂卫▾·内廷】可简拔内侍；科举殿试照常：【朝政▾·官员】页可见。</i>`,
    choices: [{ t: '知道了' }],
  })
  return true
}
