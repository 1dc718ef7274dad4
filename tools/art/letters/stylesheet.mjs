// The rules that tell a browser which file holds which characters. Of several files that name a character the last one counts.

const code = (c) => c.codePointAt(0).toString(16)

/** Runs of neighbours: written across what no other file needs, for the list of 7,000 characters must stay short. */
function ranges(characters, theirs) {
  const runs = []
  for (const c of [...characters].sort((a, b) => a.codePointAt(0) - b.codePointAt(0))) {
    const run = runs[runs.length - 1]
    if (run && !between(run.to, c).some((other) => theirs.has(other))) run.to = c
    else runs.push({ from: c, to: c })
  }
  return runs.map(({ from, to }) => `U+${code(from)}${from === to ? '' : `-${code(to)}`}`).join()
}
const between = (from, to) => Array.from({ length: to.codePointAt(0) - from.codePointAt(0) - 1 }, (_, i) => String.fromCodePoint(from.codePointAt(0) + 1 + i))

export function stylesheet(faces) {
  const rules = faces.map(({ family, weight, name, characters }, i) => {
    const before = faces.slice(0, i).filter((face) => face.family === family && face.weight === weight)
    const theirs = new Set(before.flatMap((face) => face.characters))
    return `@font-face { font-family: ${family}; font-weight: ${weight}; font-display: swap; src: url(${name}.woff2); unicode-range: ${ranges(characters, theirs)} }`
  })
  return `/* Written by: npm run art -- letters */\n${rules.join('\n')}\n`
}
