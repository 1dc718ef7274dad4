// From traits to measures. A measure is in units of the picture, with the point between the eyes at 0,0 and the ears
// some 118 units to either side.
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { asChild } from './children.mjs'
import { asElder, asEunuch, asYouth } from './men.mjs'
import { MOODS, STILL } from './moods.mjs'
import { asWoman } from './women.mjs'

/**
 * @param {Record<string, number>} t traits
 * @param {{age: number, woman?: boolean, eunuch?: boolean}} who
 * @param {keyof typeof MOODS} mood
 */
export function measure(t, { age, woman, eunuch }, mood) {
  const trait = (name) => clamp(t[name] ?? 0, -1.6, 1.6)
  const of = (name, low, middle, high) => {
    const v = trait(name)
    return v < 0 ? lerp(middle, low, -v) : lerp(middle, high, v)
  }
  if (!MOODS[mood]) throw new Error(`There is no mood "${mood}".`)
  const m = { ...STILL, ...MOODS[mood] }
  const old = ease(36, 74, age)
  const child = 1 - ease(5, 17, age)
  const long = of('length', 0.9, 1, 1.12)
  const flesh = trait('flesh')
  const f = {
    ...m, age, woman, child, old, long,
    sunk: 0,
    soft: 0, // 0 a grown man, 1 a woman or a small child: less bone, less shadow
    size: woman ? 1 : lerp(of('size', 0.935, 0.98, 1), 1, child), // no larger, or the hat's wings leave the picture
    flesh: flesh - old * (flesh > 0.4 ? 0.1 : 0.3),
    sag: old * clamp(0.35 + flesh * 0.75, 0.1, 1.2), // cheeks that hang
    bone: trait('bone') + old * 0.5,
    forehead: woman ? 0 : of('forehead', -8, 0, 11) * (1 - child), // how much higher the hat sits
    temple: Math.min(114, of('temples', 98, 107, 113)), // wider, and it would stand out beside the hat
    cheek: of('cheekbones', 107, 116, 126),
    jaw: of('jaw', 80, 95, 112),
    chinWidth: of('chin', 22, 36, 54),
    chinY: 178 * long,
    eyeX: of('gap', 49, 53.5, 59),
    eyeW: of('eyeWidth', 19.5, 23.5, 27.5),
    eyeH: of('eyes', 5, 7.8, 11) * (1 + m.open * 0.38) * (1 - old * 0.14),
    slant: of('slant', -4, 1.6, 7.5),
    lids: clamp(trait('lids') * 0.5 + 0.3 + old * 0.6, 0, 1.4),
    deep: trait('deep') + old * 0.35,
    bags: clamp(trait('bags') * 0.5 + old * 0.75, 0, 1.4),
    browY: -27 - of('browRaise', -5, 0, 7) - m.raise * 7,
    browW: of('brows', 4.5, 8.5, 15),
    browArch: of('browArch', 0.5, 5, 11),
    browSlant: of('browSlant', -9, -1.5, 8) + m.browTilt * 12,
    browLength: trait('browLength'),
    noseY: of('nose', 64, 73, 82) * lerp(1, long, 0.6) + old * 3,
    noseW: of('noseWidth', 18.5, 23, 31) * (1 + old * 0.05),
    bridge: of('bridge', 0.55, 1, 1.5),
    hook: of('hook', -0.6, 0, 1),
    tip: trait('tip') + old * 0.25,
    mouthW: of('mouth', 25, 32, 40),
    lips: of('lips', 0.5, 1, 1.5) * (1 - old * 0.35),
    corners: trait('corners') * 0.22,
    ears: of('ears', 0.88, 1, 1.2) * (1 + old * 0.1),
    earsOut: trait('earsOut'),
    bald: clamp(trait('bald') * 0.5 + old * 0.6, 0, 1.2), // how far the hair has drawn back from the temples
    lobes: trait('lobes') + old * 0.4,
  }
  const young = ease(30, 16, age)
  if (young && !woman) asYouth(f, young)
  if (old) asElder(f, ease(66, 86, age))
  if (woman) asWoman(f)
  if (eunuch) asEunuch(f)
  if (child) asChild(f, child)
  f.bone = clamp(f.bone - (woman ? 0.8 : 0), -1, 1.8)
  f.mouthY = f.noseY + (f.chinY - f.noseY) * lerp(0.33, of('upperLip', 0.29, 0.33, 0.38), woman ? 0 : 1)
  return f
}
