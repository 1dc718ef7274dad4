// From traits to measures. A measure is in units of the picture, with the point between the eyes at 0,0 and the ears
// some 118 units to either side.
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { asChild } from './children.mjs'
import { MOODS } from './moods.mjs'
import { asWoman } from './women.mjs'

/**
 * @param {Record<string, number>} t traits
 * @param {{age: number, woman?: boolean}} who
 * @param {keyof typeof MOODS} mood
 */
export function measure(t, { age, woman }, mood) {
  const of = (name, low, middle, high) => {
    const v = clamp(t[name] ?? 0, -1.6, 1.6)
    return v < 0 ? lerp(middle, low, -v) : lerp(middle, high, v)
  }
  if (!MOODS[mood]) throw new Error(`There is no mood "${mood}".`)
  const m = { smile: 0, browTilt: 0, lower: 0, raise: 0, open: 0, knit: 0, aside: 0, lopsided: 0, chinUp: 0, ...MOODS[mood] }
  const old = ease(36, 74, age)
  const child = 1 - ease(5, 17, age)
  const long = of('length', 0.9, 1, 1.1)
  const f = {
    ...m, age, woman, child, old, long,
    soft: 0, // 0 a grown man, 1 a woman or a small child: less bone, less shadow
    flesh: (t.flesh ?? 0) - old * 0.25,
    bone: (t.bone ?? 0) + old * 0.5,
    temple: of('temples', 100, 107, 114),
    cheek: of('cheekbones', 109, 116, 122),
    jaw: of('jaw', 78, 92, 108),
    chinWidth: of('chin', 26, 36, 52),
    chinY: 178 * long,
    eyeX: of('gap', 49, 53.5, 58),
    eyeW: of('eyeWidth', 20, 23.5, 27.5),
    eyeH: of('eyes', 5.6, 7.8, 10) * (1 + m.open * 0.3) * (1 - old * 0.12),
    slant: of('slant', -3.5, 2, 7.5),
    lids: clamp((t.lids ?? 0) * 0.5 + 0.3 + old * 0.6, 0, 1.4),
    browY: -27 - of('browRaise', -4, 0, 5) - m.raise * 5,
    browW: of('brows', 5, 8, 14),
    browArch: of('browArch', 1, 5, 10),
    browSlant: of('browSlant', -7, 1, 9) + m.browTilt * 8,
    noseY: of('nose', 66, 73, 81) * lerp(1, long, 0.6) + old * 3,
    noseW: of('noseWidth', 19, 23, 30),
    bridge: of('bridge', 0.6, 1, 1.5),
    hook: of('hook', -0.6, 0, 1),
    mouthW: of('mouth', 26, 32, 39),
    lips: of('lips', 0.6, 1, 1.45) * (1 - old * 0.3),
    ears: of('ears', 0.88, 1, 1.2) * (1 + old * 0.08),
  }
  if (woman) asWoman(f)
  if (child) asChild(f, child)
  f.bone = clamp(f.bone - (woman ? 0.8 : 0), -1, 1.5)
  f.mouthY = f.noseY + (f.chinY - f.noseY) * 0.33
  return f
}
