// What the years write into a face: folds, furrows, crow's feet. The eyes' bags are drawn with the eyes.
import { line, wash } from '../../ink/brush.mjs'

export function wrinkles(head, f, look, chance) {
  const out = []
  const fold = (points, width, strength) => {
    const p = points.map(([x, y]) => head.at(x, y, 0.5).slice(0, 2))
    out.push(wash(2, line(p, width * 3.4, look.shade, { alpha: strength * 0.75 })), line(p, width, look.line, { alpha: strength * 0.7 }))
  }
  const { old, noseY, noseW, mouthY, mouthW } = f
  const cheeks = (0.1 + old * 0.65 + Math.max(0, f.flesh) * 0.2 + Math.max(0, f.smile) * 0.45) * (1 - f.soft * 0.75)
  if (cheeks > 0.08) {
    for (const side of [-1, 1]) {
      fold([[noseW * 1.05, noseY - 8], [noseW + 15, noseY + 8], [mouthW + 17, mouthY - 12], [mouthW + 18, mouthY + 5 * old - 3]].map(([x, y]) => [side * x, y]), 1.2, cheeks)
    }
  }
  if (old > 0.2 && !f.woman) {
    for (let i = 0; i < Math.round(old * 3.4); i++) {
      const y = -58 - i * 12
      const reach = 46 - i * 5 + chance.near(7)
      fold([[-reach, y + 3 + chance.near(2)], [-reach * 0.4, y - 1], [0, y + 2 + chance.near(1)], [reach * 0.45, y - 1], [reach, y + 3 + chance.near(2)]], 1.1, old * 0.5)
    }
  }
  if (old > 0.25 || f.smile > 0.6) {
    for (const side of [-1, 1]) {
      for (let i = 0; i < 3; i++) {
        const x = f.eyeX + f.eyeW + 6
        fold([[x, -2 + i * 4], [x + 8, -5 + i * 7], [x + 15, -7 + i * 11]].map(([a, b]) => [side * a, b]), 0.9, Math.max(old * 0.45, f.smile * 0.25))
      }
    }
  }
  if (old > 0.5) for (const side of [-1, 1]) fold([[mouthW + 8, mouthY + 14], [mouthW + 9, mouthY + 26], [mouthW + 3, mouthY + 38]].map(([x, y]) => [side * x, y]), 1, old * 0.35)
  if (f.knit > 0.2) for (const side of [-1, 1]) fold([[side * 8, f.browY - 9], [side * 7, f.browY + 3], [side * 9, f.browY + 11]], 1.2, f.knit * 0.6)
  return out.join('')
}
