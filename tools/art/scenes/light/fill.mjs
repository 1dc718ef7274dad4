// Which triangle does each point see? `near` holds, for every point, a number that grows the nearer something is and
// changes evenly across a flat surface.

/** Fill one triangle of corners (x, y, nearness). `seen` also takes its number, if there is one. */
export function fill(near, width, height, ax, ay, an, bx, by, bn, cx, cy, cn, seen, number) {
  const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax)
  if (!area) return
  const top = Math.max(0, Math.ceil(Math.min(ay, by, cy) - 0.5))
  const bottom = Math.min(height - 1, Math.floor(Math.max(ay, by, cy) - 0.5))
  const left = Math.max(0, Math.ceil(Math.min(ax, bx, cx) - 0.5))
  const right = Math.min(width - 1, Math.floor(Math.max(ax, bx, cx) - 0.5))
  if (top > bottom || left > right) return
  const one = 1 / area
  // shares of the corners b and c, and how they change to the right and downwards
  const [bdx, bdy] = [(cy - ay) * one, -(cx - ax) * one]
  const [cdx, cdy] = [-(by - ay) * one, (bx - ax) * one]
  const ndx = bdx * (bn - an) + cdx * (cn - an)
  for (let y = top; y <= bottom; y++) {
    const [px, py] = [left + 0.5 - ax, y + 0.5 - ay]
    let b = px * bdx + py * bdy
    let c = px * cdx + py * cdy
    let n = an + b * (bn - an) + c * (cn - an)
    const row = y * width
    for (let x = left; x <= right; x++) {
      if (b >= 0 && c >= 0 && b + c <= 1 && n > near[row + x]) {
        near[row + x] = n
        if (seen) seen[row + x] = number
      }
      b += bdx
      c += cdx
      n += ndx
    }
  }
}
