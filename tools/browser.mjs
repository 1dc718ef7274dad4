// A real browser for pictures, measurements and the one browser test: the one on PATH or in CHROMIUM, else the one
// that npm installed packed.
import { execFileSync, spawnSync } from 'node:child_process'
import { chmodSync, createReadStream, createWriteStream, existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { fileURLToPath } from 'node:url'
import { createBrotliDecompress } from 'node:zlib'
import { chromium } from 'playwright-core'

const root = join(dirname(fileURLToPath(import.meta.url)), '..')

/** @returns {Promise<string>} */
async function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const onPath = spawnSync('which', ['chromium'], { encoding: 'utf8' }).stdout?.trim()
  if (onPath) return onPath
  const packed = join(root, 'node_modules/@sparticuz/chromium/bin')
  const folder = join(root, 'node_modules/.cache/chromium')
  const program = join(folder, 'chromium')
  if (existsSync(program)) return program
  // Unpacked aside and renamed: runs side by side never meet a half-written file.
  mkdirSync(folder, { recursive: true })
  const libraries = `${folder}/libraries.${process.pid}.tar`
  await unpack(join(packed, 'al2023.tar.br'), libraries)
  execFileSync('tar', ['-xf', libraries, '-C', folder])
  rmSync(libraries)
  const aside = `${program}.${process.pid}`
  await unpack(join(packed, 'chromium.br'), aside)
  chmodSync(aside, 0o755)
  renameSync(aside, program)
  return program
}
/** @param {string} from @param {string} to */
const unpack = (from, to) => pipeline(createReadStream(from), createBrotliDecompress(), createWriteStream(to))

/** @returns {Promise<import('playwright-core').Browser>} */
export async function openBrowser() {
  const executablePath = await findBrowser()
  const libraries = join(dirname(executablePath), 'lib')
  return chromium.launch({
    executablePath,
    args: ['--disable-gpu', '--disable-quic', '--disable-background-networking', '--disable-component-update', '--disable-sync'],
    env: { ...process.env, ...(existsSync(libraries) && { LD_LIBRARY_PATH: `${libraries}:${process.env.LD_LIBRARY_PATH ?? ''}` }) },
  })
}
