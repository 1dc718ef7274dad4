/**
 * Borders are kept as steps along the edges of pixels; drawn so, they would show as stairs. This draws every third point in
 * the middle of those around it. Ends stay, so that lines still meet.
 */
export function softLine(steps: string): string {
  let line = ''
  for (const run of steps.slice(1).split('M')) {
    const [x, y] = pointsOf(run)
    const last = x.length - 1
    line += `M${x[0]},${y[0]}`
    for (let i = 3; i < last - 1; i += 3) line += `L${middleAround(x, i)},${middleAround(y, i)}`
    line += `L${x[last]},${y[last]}`
  }
  return line
}

/** The columns and rows of every pixel corner that the run passes. */
function pointsOf(run: string): [number[], number[]] {
  const turns = run.split('L').map((turn) => turn.split(',').map(Number) as [number, number])
  let [x, y] = turns[0]!
  const columns = [x]
  const rows = [y]
  for (const [toX, toY] of turns) {
    while (x !== toX || y !== toY) {
      x += Math.sign(toX - x)
      y += Math.sign(toY - y)
      columns.push(x)
      rows.push(y)
    }
  }
  return [columns, rows]
}

const WEIGHTS = [1, 6, 15, 20, 15, 6, 1]
const ALL = 64
function middleAround(values: number[], at: number): number {
  let sum = 0
  for (let k = 0; k < WEIGHTS.length; k++) sum += WEIGHTS[k]! * values[Math.min(at + k - 3, values.length - 1)]!
  return Math.round((10 * sum) / ALL) / 10
}
