// A child's face is the man's to come, not yet grown: short below the eyes, large eyes, a small nose, round cheeks.
import { lerp } from '../../ink/numbers.mjs'

/** @param {ReturnType<import('./anatomy.mjs').measure>} f @param {number} child 1 at five, 0 at seventeen */
export function asChild(f, child) {
  const grow = (name, factor) => {
    f[name] *= lerp(1, factor, child)
  }
  f.soft = Math.max(f.soft, child)
  f.flesh = lerp(f.flesh, 0.7, child)
  f.bone -= child * 0.8
  grow('long', 0.82)
  grow('cheek', 0.97)
  grow('jaw', 0.9)
  grow('eyeX', 1.02)
  grow('eyeW', 1.08)
  grow('eyeH', 1.3)
  grow('slant', 0.5)
  grow('browW', 0.6)
  grow('noseW', 0.86)
  grow('bridge', 0.5)
  grow('mouthW', 0.78)
  f.lids = Math.max(0, f.lids - child * 0.3)
  f.chinY = 178 * f.long
  f.noseY = lerp(f.noseY, 55, child)
}

export const childLook = (child) => ({ ...(child > 0.3 ? { shade: '#a8694c', line: '#74432f' } : {}), ruddy: lerp(0.16, 0.5, child) })
