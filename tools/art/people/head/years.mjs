// What the years write into a face: folds, furrows, crow's feet. The eyes' bags are drawn with the eyes.
import { line, wash } from '../../ink/brush.mjs'
import { clamp } from '../../ink/numbers.mjs'
import { foldAt } from './skull.mjs'

export function wrinkles(head, f, look, chance) {
  const out = []
  const fold = (points, width, strength) => {
    // Also stops strengths below zero.
    if (strength < 0.04) return
    const p = points.map(([x, y]) => head.at(x, y, 0.5).slice(0, 2))
    // The broad shade goes in first, so that the thin line lies on top of it.
    out.push(wash(2, line(p, width * 3.4, look.shade, { alpha: clamp(strength * 0.7) })), line(p, width, look.line, { alpha: clamp(strength * 0.72) }))
  }
  // Mirrored in the face's own coordinates, before head.at places the points, so both sides follow
  // the turn of the head.
  const both = (points, width, strength) => {
    for (const side of [-1, 1]) fold(points.map(([x, y]) => [side * x, y]), width, strength)
  }
  const { old, noseY, mouthY, mouthW } = f
  const full = Math.max(0, f.flesh)
  const gaunt = Math.max(0, -f.flesh)
  const smile = Math.max(0, f.smile)

  // from the nostril past the mouth
  const cheeks = (0.1 + old * 0.62 + full * 0.2 + smile * 0.45) * (1 - f.soft * 0.75)
  const end = mouthY - 6 + old * 14 + chance.near(5)
  // Takes its x from the same foldAt that reliefOf models the cheek by, so ink and relief meet;
  // change the curve there, not here.
  both([0, 0.3, 0.65, 1].map((t) => noseY - 9 + (end - noseY + 9) * t).map((y) => [foldAt(f, y), y]), 1.2, cheeks)

  if (!f.woman && old > 0.15) {
    // Old 0.5 gives 1.6 give or take 0.8, so one or two lines; just above 0.15 it can round to
    // none.
    const lines = Math.round(old * 3.2 + chance.between(-0.8, 0.8))
    const wave = chance.between(-3, 4)
    for (let i = 0; i < lines; i++) {
      const y = f.browY - 30 - i * 11
      const reach = 50 - i * 6 + chance.near(9)
      const aside = chance.near(8)
      fold([[aside - reach, y + 3 + chance.near(2)], [aside - reach * 0.45, y - wave], [aside, y + 2], [aside + reach * 0.45, y - wave], [aside + reach, y + 3 + chance.near(2)]], 1.1, old * 0.5 + f.raise * 0.15)
    }
  }
  if (old > 0.22 || smile > 0.6) {
    const x = f.eyeX + f.eyeW + 6
    // Three lines fan out from beyond the eye: the starts lie 4 apart, the ends 11.
    for (let i = 0; i < 3; i++) both([[x, -2 + i * 4], [x + 8, -5 + i * 7], [x + 14 + old * 4, -8 + i * 11]], 0.9, Math.max(old * 0.5, smile * 0.25) * (1 - Math.min(1, full) * 0.5) * (1 - f.soft * 0.7))
  }
  if (old > 0.45) both([[mouthW + 8, mouthY + 13], [mouthW + 10, mouthY + 26], [mouthW + 4, mouthY + 38]], 1, old * 0.4)
  if (f.sunk > 0.15 && !f.woman) for (let i = 1; i < 4; i++) both([[i * 7, mouthY - 14], [i * 7.6, mouthY - 6]], 0.9, f.sunk * 0.45)
  // dry cheeks fold downwards, full ones hang
  if (gaunt > 0.35) both([[84, 46], [78, 72], [70, 98]], 1, gaunt * (0.16 + old * 0.3))
  if (f.sag > 0.4) both([[mouthW + 16, mouthY + 12], [mouthW + 21, mouthY + 30], [mouthW + 12, mouthY + 46]], 1.1, f.sag * 0.4)
  // On a woman without strong bones, soft drops below 0.8 once old passes about 0.44; until then
  // her double chin stays undrawn.
  if (full > 0.55 && f.soft < 0.8) {
    const y = f.chinY - 13
    const wide = f.chinWidth * 0.72
    fold([[-wide, y - 9], [-wide * 0.5, y - 1], [0, y + 2], [wide * 0.5, y - 1], [wide, y - 9]], 1.3, (full - 0.3) * 0.75)
  }
  // Years alone pass the 0.12 below only when old exceeds 0.75, as 0.75 * 0.16 = 0.12; a younger
  // face must knit its brows.
  const knit = f.knit * 0.6 + (old > 0.3 ? old * 0.16 : 0)
  if (knit > 0.12) both([[8, f.browY - 9], [7, f.browY + 3], [9, f.browY + 11]], 1.2, knit)
  return out.join('')
}
