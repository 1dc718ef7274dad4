// Reads a score in numbered notation. How it is written stands in the README, under "Sound".

const DEGREES = [0, 2, 4, 5, 7, 9, 11]
const TONICS = { C: 60, D: 62, E: 64, F: 65, G: 67, A: 69, B: 71 }
/** velocities of the recorded instruments */
const DYNAMICS = { ppp: 30, pp: 39, p: 48, mp: 59, mf: 71, f: 85, ff: 101 }

const NOTE = /^(?:\((?<grace>[^)]+)\))?(?:(?<from>[1-7][,']*)\/)?(?<pitches>[1-7][,']*(?:\+[1-7][,']*)*|0)(?<halves>_*)(?<dot>\.?)$/

export function readScore(text) {
  const piece = { one: TONICS.F, beats: 4, room: 1, round: false, seconds: 0, parts: {}, bars: [] }
  const players = {}
  let tempo = [60, 60]
  for (const system of text.replace(/^#.*$/gm, '').split(/\n\s*\n/)) {
    const rows = []
    for (const line of system.split('\n').filter((row) => row.trim())) {
      if (line.includes('|')) rows.push(line)
      else tempo = readHead(line, piece, tempo)
    }
    if (rows.length) readSystem(rows, piece, players, tempo)
    tempo = [tempo[1], tempo[1]]
  }
  return piece
}

/** `1=F`, `4/4`, `tempo 54`, `tempo 54 40` (slower to the end of this system), `room 0.3` (less echo), `round` (goes on without an end) */
function readHead(line, piece, tempo) {
  const words = line.trim().split(/\s+/)
  for (let i = 0; i < words.length; i++) {
    const word = words[i]
    const number = Number(words[i + 1])
    if (/^1=[A-G]$/.test(word)) piece.one = TONICS[word[2]]
    else if (/^\d\/4$/.test(word)) piece.beats = Number(word[0])
    else if (word === 'room') piece.room = Number(words[++i])
    else if (word === 'round') piece.round = true
    else if (word === 'tempo' && number) {
      i++
      tempo = [number, Number(words[i + 1]) || number]
      if (Number(words[i + 1])) i++
    } else throw new Error(`"${line.trim()}": what is "${word}"?`)
  }
  return tempo
}

function readSystem(rows, piece, players, [from, to]) {
  const lines = rows.map((row) => {
    const [name, ...bars] = row.split('|').map((part) => part.trim())
    if (!bars.at(-1)) bars.pop() // the line after the last bar
    return { name, bars }
  })
  const count = lines[0].bars.length
  const beats = count * piece.beats
  const start = piece.seconds
  const secondsAt = (beat) => start + (from === to ? (60 * beat) / from : ((60 * beats) / (to - from)) * Math.log(1 + ((to - from) * beat) / (beats * from)))

  for (const { name, bars } of lines) {
    if (bars.length !== count) throw new Error(`${name} has ${bars.length} bars where ${lines[0].name} has ${count}: ${bars.join(' | ')}`)
    const player = (players[name] ??= { loud: DYNAMICS.mp, turns: [], notes: [], open: null })
    piece.parts[name] ??= player.notes
    bars.forEach((bar, i) => readBar(bar, i * piece.beats, player, piece, secondsAt, name))
    shapeDynamics(player, secondsAt(beats))
  }
  for (let i = 0; i < count; i++) piece.bars.push(secondsAt(i * piece.beats))
  piece.seconds = secondsAt(beats)
}

function readBar(bar, first, player, piece, secondsAt, name) {
  let beat = first
  for (const word of bar.split(/\s+/).filter(Boolean)) {
    if (DYNAMICS[word]) player.turns.push({ at: secondsAt(beat), loud: DYNAMICS[word] })
    else if (word === '<' || word === '>') player.turns.push({ at: secondsAt(beat), glide: true })
    else if (word === 'v') {
      if (player.open) player.open.lasts -= Math.min(0.25, player.open.lasts / 3) // a breath takes its time from the note before it
    } else if (word === '-') {
      beat += 1
      if (player.open) player.open.lasts = secondsAt(beat) - player.open.at
    } else {
      const found = word.match(NOTE)?.groups
      if (!found) throw new Error(`${name}: "${word}" in "${bar}" is no note.`)
      const lasts = 0.5 ** found.halves.length * (found.dot ? 1.5 : 1)
      player.open = found.pitches === '0' ? null : newNote(found, secondsAt(beat), secondsAt(beat + lasts), piece, beat - first)
      if (player.open) player.notes.push(player.open)
      beat += lasts
    }
  }
  if (Math.abs(beat - first - piece.beats) > 1e-6) throw new Error(`${name}: "${bar}" has ${beat - first} beats instead of ${piece.beats}.`)
}

function newNote(found, at, until, piece, beat) {
  const key = ([degree, ...marks]) => marks.reduce((sum, mark) => sum + (mark === "'" ? 12 : -12), piece.one + DEGREES[degree - 1])
  return {
    at,
    lasts: until - at,
    keys: found.pitches.split('+').map(key).sort((a, b) => a - b),
    grace: found.grace && key(found.grace),
    /** the key from which it slides */
    from: found.from && key(found.from),
    beat,
  }
}

/** Gives every note of the system its loudness: steps at the marks, slopes after `<` and `>`. */
function shapeDynamics(player, end) {
  const marks = [{ at: -1, loud: player.loud }, ...player.turns]
  const loudAt = (time) => {
    let i = marks.length - 1
    while (marks[i].at > time + 1e-6) i--
    if (!marks[i].glide) return marks[i].loud
    const from = marks.slice(0, i).reverse().find(({ loud }) => loud).loud
    const next = marks.slice(i + 1).find(({ loud }) => loud)
    if (!next) return from
    return from + ((next.loud - from) * (time - marks[i].at)) / (next.at - marks[i].at)
  }
  for (const note of player.notes) note.loud ??= loudAt(note.at)
  player.loud = loudAt(end)
  player.turns = []
}
