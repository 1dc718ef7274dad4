// How a man's face departs from the measures of his prime.
import { clamp, ease, lerp } from '../../ink/numbers.mjs'

/** @typedef {ReturnType<import('./anatomy.mjs').measure>} Measures */

/** At sixteen neither bones nor beard have set. @param {Measures} f @param {number} young 0 to 1 */
export function asYouth(f, young) {
  f.soft = young * 0.45
  f.flesh = lerp(f.flesh, Math.max(f.flesh, 0.05), young * 0.75)
  f.bone -= young * 0.7
  f.deep = lerp(f.deep, Math.min(f.deep, 0), young * 0.7)
  f.bags *= 1 - young
  f.cheek *= 1 - young * 0.015
  f.jaw *= 1 - young * 0.05
  f.chinY *= 1 - young * 0.035
  f.eyeH *= 1 + young * 0.14
  f.noseY -= young * 3
  f.noseW *= 1 - young * 0.06
  f.bridge *= 1 - young * 0.12
  f.browW *= 1 - young * 0.15
  f.lips *= 1 + young * 0.12
}

/** Past seventy the teeth go, the mouth sinks in, the chin comes nearer to the nose. @param {Measures} f @param {number} late 0 to 1 */
export function asElder(f, late) {
  f.lips *= 1 - late * 0.35
  f.mouthW *= 1 - late * 0.06
  f.chinY *= 1 - late * 0.03
  f.eyeH *= 1 - late * 0.16
  f.lids = Math.min(1.4, f.lids + late * 0.2)
  f.flesh -= late * 0.35
  f.temple *= 1 - late * 0.015
  f.sunk = late
}

/** Cut as a boy: the bones and brows of a man under skin that stays soft, then puffs and creases all at once. @param {Measures} f */
export function asEunuch(f) {
  const years = ease(32, 62, f.age)
  f.soft = Math.max(f.soft, 0.22)
  f.flesh = clamp(f.flesh + 0.2, -0.7, 1.4)
  f.sag = Math.max(f.sag, years * 0.9)
  f.bags = Math.max(f.bags, years * 0.8)
  f.lids = Math.min(1.4, f.lids + 0.25)
  f.browW = Math.max(f.browW, 7)
  f.browArch = Math.min(f.browArch, 5)
  f.cheek += 1.5
}
