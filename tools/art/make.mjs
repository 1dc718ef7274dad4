#!/usr/bin/env node
// Makes all pictures, sounds and letters of the game, on all cores.
//   node make.mjs                 everything
//   node make.mjs hf_sun wk_      only what begins so
//   node make.mjs sheets [hf_ …]  contact sheets of the finished files, in sheets/
//   node make.mjs try rows.mjs    paint the rows of any such file into a sheet, and touch nothing else
//
// A craft is a folder with a `pieces.mjs`, which exports
//   pieces()   what it can make: [{ key, file }], `file` below www/assets
//   make(key)  the finished file, as a Buffer. The same key always gives the same bytes.
import { fork } from 'node:child_process'
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const here = dirname(fileURLToPath(import.meta.url))
const assets = join(here, '../../www/assets')

async function work() {
  process.on('message', async ({ craft, key, file }) => {
    const { make } = await import(`./${craft}/pieces.mjs`)
    const bytes = await make(key)
    const path = join(assets, file)
    const changed = !existsSync(path) || !readFileSync(path).equals(bytes)
    if (changed) {
      mkdirSync(dirname(path), { recursive: true })
      writeFileSync(`${path}.new`, bytes)
      renameSync(`${path}.new`, path) // whoever looks meanwhile sees the old picture or the new one
    }
    process.send({ size: bytes.length, changed })
  })
  process.send({ ready: true })
}

async function wanted(beginnings) {
  const crafts = readdirSync(here).filter((name) => existsSync(join(here, name, 'pieces.mjs')))
  const all = []
  for (const craft of crafts) {
    const { pieces } = await import(`./${craft}/pieces.mjs`)
    for (const piece of await pieces()) all.push({ craft, ...piece })
  }
  for (const word of beginnings) {
    if (!all.some(({ key }) => key.startsWith(word))) throw new Error(`Nothing begins with "${word}".`)
  }
  return beginnings.length ? all.filter(({ key }) => beginnings.some((word) => key.startsWith(word))) : all
}

async function makeAll(beginnings) {
  const started = Date.now()
  const waiting = await wanted(beginnings)
  const made = []
  const failed = []
  const worker = () =>
    new Promise((done) => {
      const child = fork(fileURLToPath(import.meta.url), ['--worker'])
      let piece
      child.on('message', ({ ready, size, changed }) => {
        if (!ready) made.push({ ...piece, size, changed })
        piece = waiting.shift()
        if (piece) child.send(piece)
        else child.disconnect()
      })
      child.on('exit', (code) => {
        if (!code) return done()
        if (piece) failed.push(piece.key)
        done(waiting.length ? worker() : undefined) // one bad picture does not stop the others
      })
    })
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), waiting.length) }, worker))

  const kilobytes = (list) => Math.round(list.reduce((sum, { size }) => sum + size, 0) / 1024)
  for (const craft of new Set(made.map((piece) => piece.craft))) {
    const own = made.filter((piece) => piece.craft === craft)
    console.log(`${craft}: ${own.length} files, ${own.filter(({ changed }) => changed).length} changed, ${kilobytes(own)} KB, ${(kilobytes(own) / own.length).toFixed(1)} KB each`)
  }
  console.log(`${((Date.now() - started) / 1000).toFixed(1)} s`)
  if (failed.length) {
    console.error(`Not made: ${failed.join(' ')}`)
    process.exitCode = 1
  }
}

const [first, ...rest] = process.argv.slice(2)
if (first === '--worker') await work()
else if (first === 'sheets') await (await import('./sheets.mjs')).sheets(rest)
else if (first === 'try') await (await import('./sheets.mjs')).tryRows(rest[0])
else await makeAll(first ? [first, ...rest] : [])
