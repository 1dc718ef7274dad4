export const clamp = (v, low = 0, high = 1) => Math.min(high, Math.max(low, v))
export const lerp = (a, b, t) => a + (b - a) * t

/** 0 below `from`, 1 above `to`, a soft step between. */
export const ease = (from, to, v) => {
  const t = clamp((v - from) / (to - from))
  return t * t * (3 - 2 * t)
}

/** Reads a line given by its corners, [[x, y], …]. */
export function along(corners, x) {
  if (x <= corners[0][0]) return corners[0][1]
  const i = corners.findIndex(([from]) => from > x)
  if (i < 0) return corners.at(-1)[1]
  const [a, b] = [corners[i - 1], corners[i]]
  return lerp(a[1], b[1], (x - a[0]) / (b[0] - a[0]))
}
