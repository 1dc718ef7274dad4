// A real browser for pictures, measurements and the one browser test: the one on PATH or in CHROMIUM, else the one
// that npm installed packed. That one is for Linux on x64; other machines take the Chrome or Edge that they have.
import { execFileSync, spawnSync } from 'node:child_process'
import { chmodSync, createReadStream, createWriteStream, existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { fileURLToPath } from 'node:url'
import { createBrotliDecompress } from 'node:zlib'
import { chromium } from 'playwright-core'

const root = join(dirname(fileURLToPath(import.meta.url)), '..')

/** @returns {Promise<string | undefined>} */
async function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const onPath = spawnSync('which', ['chromium'], { encoding: 'utf8' }).stdout?.trim()
  if (onPath) return onPath
  if (process.platform !== 'linux' || process.arch !== 'x64') return
  const packed = join(root, 'node_modules/@sparticuz/chromium/bin')
  const folder = join(root, 'node_modules/.cache/chromium')
  const program = join(folder, 'chromium')
  if (existsSync(program)) return program
  // Unpacked aside and renamed: runs side by side never meet a half-written file.
  mkdirSync(folder, { recursive: true })
  // the libraries that it asks for, and a font: on a machine without any it writes no letter, not even from the game's own
  for (const name of ['al2023.tar.br', 'fonts.tar.br']) {
    const archive = join(folder, `${name}.${process.pid}`)
    await unpack(join(packed, name), archive)
    execFileSync('tar', ['-xf', archive, '-C', folder])
    rmSync(archive)
  }
  const aside = `${program}.${process.pid}`
  await unpack(join(packed, 'chromium.br'), aside)
  chmodSync(aside, 0o755)
  renameSync(aside, program)
  return program
}
/** @param {string} from @param {string} to */
const unpack = (from, to) => pipeline(createReadStream(from), createBrotliDecompress(), createWriteStream(to))

/** @param {string[]} args */
async function openInstalled(args) {
  for (const channel of ['chrome', 'msedge']) {
    try {
      return await chromium.launch({ channel, args })
    } catch (error) {
      if (!String(error).includes('is not found')) throw error // it is there and does not start
    }
  }
  throw new Error('No browser found. Install Chrome or Edge, or name the program of a Chromium in CHROMIUM.')
}

/** @returns {Promise<import('playwright-core').Browser>} */
export async function openBrowser() {
  const args = ['--disable-gpu', '--disable-quic', '--disable-background-networking', '--disable-component-update', '--disable-sync']
  const executablePath = await findBrowser()
  if (!executablePath) return openInstalled(args)
  const folder = dirname(executablePath)
  const libraries = join(folder, 'lib')
  const unpacked = { LD_LIBRARY_PATH: `${libraries}:${process.env.LD_LIBRARY_PATH ?? ''}`, XDG_DATA_HOME: folder }
  return chromium.launch({ executablePath, args, env: { ...process.env, ...(existsSync(libraries) && unpacked) } })
}
