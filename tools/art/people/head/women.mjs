// How a woman's face departs from a man's of the same build, and her paint.
import { mix } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'

/** Builds of women: the outline of the face first, because it is what one remembers. */
export const WOMEN = {
  oval: { length: 0.1, jaw: -0.2, chin: -0.2, flesh: 0.1, eyes: 0.1, browArch: 0.2 },
  moon: { length: -0.9, cheekbones: 0.6, jaw: 0.9, chin: 0, flesh: 0.9, eyes: 0.1, eyeWidth: 0.2, gap: 0.4, browArch: 0.8, browLength: -0.5, nose: -0.7, mouth: -0.5, lips: 0.5, neck: 0.8, shoulders: 0.4 },
  melon: { length: 0.2, temples: 0.5, cheekbones: 0.3, jaw: -1, chin: -1, flesh: -0.1, eyes: 0.5, eyeWidth: 0.7, slant: 0.7, browArch: 0.4, nose: 0.1, mouth: -0.3, neck: -0.7, shoulders: -0.6 },
  tall: { length: 1.2, temples: -0.4, cheekbones: -0.8, jaw: 0, chin: 0.5, nose: 1, bridge: 0.6, eyes: -0.4, lids: 0.6, browArch: -0.7, browRaise: 0.6, upperLip: 0.6, neck: -0.6 },
  strong: { length: 0, cheekbones: 0.1, jaw: 0.7, chin: 0.8, bone: 0.2, eyes: 0.2, eyeWidth: 0.4, brows: 0.9, browArch: -0.5, browLength: 0.3, mouth: 0.5, nose: 0.4, neck: 0.3, shoulders: 0.7 },
  fox: { length: 0, temples: 0.2, cheekbones: 0.9, jaw: -0.8, chin: -0.6, flesh: -0.3, eyes: -0.6, eyeWidth: 1, slant: 1.1, gap: -0.2, brows: 0.2, browSlant: 1, browArch: 0, nose: 0, mouth: 0.3, lips: -0.4, corners: 0.7, neck: -0.3 },
  doll: { length: -0.6, temples: 0.7, cheekbones: 0.3, jaw: -0.5, chin: -0.8, flesh: 0.5, eyes: 1.4, eyeWidth: 0.2, gap: 0.5, deep: -0.5, browRaise: 0.6, browLength: -0.8, nose: -1, mouth: -0.9, lips: 0.8, neck: -0.4, shoulders: -0.8 },
  dove: { length: 0.1, cheekbones: -0.2, jaw: 0.5, chin: -0.4, flesh: 0.6, eyes: -0.2, lids: 1, slant: -1.3, brows: -0.4, browSlant: -1, browArch: 0.6, nose: 0.1, lips: 1.2, mouth: 0, neck: 0, shoulders: -0.3 },
  swan: { length: 0.7, temples: 0, cheekbones: 0.5, jaw: -0.7, chin: -0.3, flesh: -0.8, bone: 0.7, eyes: 0.2, lids: 0.7, browRaise: 0.9, browArch: 0.6, browLength: 0.6, nose: 0.7, bridge: 0.7, mouth: 0, lips: 0, neck: -1.3, shoulders: -0.6 },
  farm: { length: -0.3, temples: 0.1, cheekbones: 1, jaw: 0.6, chin: 0.4, flesh: 0.2, eyes: 0, eyeWidth: -0.5, brows: 0.9, browArch: -0.4, nose: -0.2, noseWidth: 1.3, tip: 0.9, mouth: 1.2, lips: 0.9, ears: 0.8, neck: 0.7, shoulders: 0.7 },
  steppe: { length: -0.3, temples: 0, cheekbones: 1.5, jaw: 0.2, chin: 0, flesh: 0.1, eyes: -0.8, eyeWidth: 0.6, slant: 0.7, gap: 0.9, deep: -0.5, brows: 0.5, browArch: -0.3, browRaise: 0.4, nose: -0.4, bridge: -1, noseWidth: 0.5, mouth: 0.5, neck: 0.4, shoulders: 0.5 },
  frail: { length: 0.4, temples: 0.4, cheekbones: -0.5, jaw: -0.9, chin: -0.5, flesh: -0.6, eyes: 0.9, deep: 0.6, bags: 0.6, brows: -0.8, browSlant: -0.8, nose: 0.2, noseWidth: -0.6, mouth: -0.5, lips: -0.5, neck: -1.2, shoulders: -1 },
}

/** @param {ReturnType<import('./anatomy.mjs').measure>} f */
export function asWoman(f) {
  // Everything here overwrites the measured f in place and nothing is returned, so a second call
  // would narrow the same face twice. The higher soft is, the flatter reliefOf models the face and
  // the fainter wrinkles draws: at old 1 and bone 1 it is 0.4, and the folds beside the mouth keep
  // 1 - 0.4 * 0.75 = 0.7 of their strength.
  f.soft = 1 - f.old * 0.45 - Math.max(0, f.bone) * 0.15 // years and bones show through the powder
  f.size = 1.05
  f.temple *= 0.94
  f.cheek *= 0.91
  // Must follow the narrowing of the cheek, since the jaw becomes a share of it; its measured
  // value only picks the share. A measured 96 lies halfway, (96 - 80) / 32 = 0.5, so a cheek of 91
  // gives 0.78 * 91, about 71.
  f.jaw = f.cheek * lerp(0.69, 0.87, (f.jaw - 80) / 32) // narrow, but never hollow: an egg
  // Maps 22 to 21 and 54 to 37, so wide chins lose more than narrow ones.
  f.chinWidth = lerp(21, 37, (f.chinWidth - 22) / 32)
  f.chinY *= 0.91
  f.eyeX *= 0.93
  f.eyeW *= 1.06
  f.eyeH *= 1.16
  f.slant *= 0.7
  f.lids = Math.max(0, f.lids - 0.3)
  // Heights grow downwards, so taking 5 away lifts the brow.
  f.browY -= 5
  f.browW *= 0.55
  f.browArch += 3
  f.noseY *= 0.9
  f.noseW *= 0.76
  // reliefOf raises this to a power that falls from 1.3 at the root to 0.6 at the tip, so the
  // factor flattens the root to about 0.65 and the tip only to 0.82. It has to stay positive: a
  // negative base would give NaN there.
  f.bridge *= 0.72
  f.mouthW *= 0.68
  // Drawn towards 1 before the tenth is added: 1.6 becomes 1.33 * 1.1, about 1.46.
  f.lips = lerp(1, f.lips, 0.55) * 1.1
  f.corners += 0.1
  f.ears *= 0.86
}

/** How she carries herself: narrow shoulders, a neck one sees. */
export const womanStands = (traits, f, chance) => ({
  shoulders: clamp(0.88 + traits.shoulders * 0.07 + Math.max(0, traits.flesh) * 0.04 + chance.near(0.02), 0.8, 1),
  slope: clamp(0.85 - traits.shoulders * 0.2 + chance.near(0.15)),
  belly: clamp(traits.flesh * 0.5),
  stoop: f.old * 16 - 7 + traits.neck * 9,
})
/**
 * Stands in for the man's neck in person, which then draws it towards 44 by f.child. Flesh below 0
 * takes nothing off.
 */
export const womanNeck = (traits, f) => 47 + traits.neck * 5 + Math.max(0, traits.flesh) * 3 - f.old * 2

/** 妆: what she puts on her face. */
export const PAINT = {
  court: { lip: '#b5342a', ruddy: 0.32, brow: '#2e2325', powder: 0.6 },
  rose: { lip: '#c4574e', ruddy: 0.42, brow: '#2e2325', powder: 0.6 },
  plum: { lip: '#8e2b30', ruddy: 0.2, brow: '#241b22', powder: 0.7 },
  coral: { lip: '#cc5a38', ruddy: 0.46, brow: '#3d2c26', powder: 0.3 },
  pale: { lip: '#b9605a', ruddy: 0.1, brow: '#2e2325', powder: 0.5 },
  none: { lip: '#ab6a58', ruddy: 0.2, brow: '#4d3c33', powder: 0 },
}

/**
 * The default serves only undefined, which is what person passes when neither picture nor row
 * names a paint; null ends in the error.
 */
export function womanLook(skin, paint = 'court') {
  if (!PAINT[paint]) throw new Error(`There is no paint "${paint}".`)
  // powder is split off because it only sets the skin; lip, ruddy and brow pass into the look,
  // where row.look can still override them.
  const { powder, ...colours } = PAINT[paint]
  return { skin: mix(skin, '#fff3e4', powder * 0.75), shade: '#b0745a', line: '#74432f', ...colours }
}
