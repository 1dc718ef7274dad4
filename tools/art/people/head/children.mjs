// A child's face is the man's to come, not yet grown: a large skull, all features low and small in it but the eyes.
import { clamp, lerp } from '../../ink/numbers.mjs'

/** @param {ReturnType<import('./anatomy.mjs').measure>} f @param {number} child 1 at five, 0 at seventeen */
export function asChild(f, child) {
  const tender = child ** 0.45 // bones are late: at thirteen the face is still half a child's
  const grow = (name, factor, share = tender) => {
    f[name] *= lerp(1, factor, share)
  }
  f.soft = Math.max(f.soft, clamp(tender * 1.9)) // no folds yet, not even when they laugh
  f.flesh = lerp(f.flesh, clamp(0.6 + f.flesh * 0.5, 0.25, 1), child)
  f.bone -= tender * 0.8
  f.size *= lerp(1, 0.95, child)
  grow('long', 0.765, child * 0.7 + tender * 0.3)
  grow('temple', 0.985)
  grow('cheek', 0.95)
  grow('jaw', 0.88)
  grow('chinWidth', 0.86)
  grow('eyeX', 0.99)
  grow('eyeW', 1.06)
  grow('eyeH', 1.36)
  grow('slant', 0.55)
  grow('browW', 0.5)
  grow('noseW', 0.76)
  grow('bridge', 0.4)
  grow('hook', 0)
  grow('mouthW', 0.72)
  grow('lips', 1.12)
  f.browY -= tender * 3
  f.lids = Math.max(0, f.lids - tender * 0.4)
  f.bags *= 1 - tender
  f.earsOut += tender * 0.3
  f.chinY = 178 * f.long * lerp(1, 0.97, tender)
  f.noseY = lerp(f.noseY, 51, lerp(tender, child, 0.5))
}

/** Narrow shoulders that do not yet fill the robe. */
export const childStands = (child) => ({ shoulders: lerp(0.84, 0.66, child), slope: lerp(0.7, 0.95, child), belly: 0, stoop: 0 })

export const childLook = (child) => ({ ...(child > 0.15 ? { shade: '#a8694c', line: '#74432f', lip: '#b8604c' } : {}), ruddy: lerp(0.2, 0.5, child) })
