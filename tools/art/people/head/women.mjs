// How a woman's face departs from a man's of the same build, and her paint.
import { mix } from '../../ink/colour.mjs'

/** Builds of women: the outline of the face first, because it is what one remembers. */
export const WOMEN = {
  oval: { length: 0.2, jaw: -0.1, chin: -0.2 },
  moon: { length: -0.7, cheekbones: 0.5, jaw: 0.7, chin: -0.1, flesh: 0.9, eyeWidth: 0.4, browArch: 0.6 },
  pointed: { length: 0.2, temples: 0.4, cheekbones: 0.4, jaw: -0.7, chin: -0.9, slant: 0.8, eyeWidth: 0.6, lips: -0.3 },
  tall: { length: 1, temples: -0.3, cheekbones: -0.7, jaw: -0.2, chin: 0.4, nose: 0.8, eyes: -0.3, browArch: -0.6 },
  strong: { length: 0, cheekbones: 0.2, jaw: 0.9, chin: 0.9, bone: 0.6, brows: 1.2, browArch: -0.6, mouth: 0.7, nose: 0.5 },
}

/** @param {ReturnType<import('./anatomy.mjs').measure>} f */
export function asWoman(f) {
  f.soft = 1
  f.jaw *= 0.93
  f.chinWidth *= 0.82
  f.eyeH *= 1.04
  f.lids = Math.max(0, f.lids - 0.3)
  f.browY -= 4
  f.browW *= 0.55
  f.browArch += 3
  f.noseW *= 0.86
  f.bridge *= 0.82
  f.mouthW *= 0.72
  f.lips *= 1.1
}

export const womanLook = () => ({ shade: '#a8694c', line: '#74432f', brow: mix('#33262a', '#241c19', 0.3), lip: '#b5342a', ruddy: 0.34 })
