// Serves the built game on this machine. Needs nothing but Node:
//   node preview.mjs [--port 7100] [--host 127.0.0.1]     or the settings PORT and HOST

import { existsSync, realpathSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import { dirname, extname, join, normalize, sep } from 'node:path'
import { fileURLToPath } from 'node:url'

const here = dirname(fileURLToPath(import.meta.url))
const built = join(here, 'game')
const ROOT = existsSync(join(built, 'index.html')) ? built : here

/** @type {Record<string, string>} */
const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.mp3': 'audio/mpeg',
}

/** @param {string[]} args */
export function settings(args, env = process.env) {
  let port = env.PORT || '7100'
  let host = env.HOST || '127.0.0.1'
  args.forEach((arg, i) => {
    const [name, joined] = arg.split(/=(.*)/s)
    const value = joined ?? args[i + 1]
    if (value === undefined) return
    if (name === '--port') port = value
    if (name === '--host') host = value
  })
  return { port: Number(port), host }
}

/** @type {Record<string, string>} */
const PAGES = { '/': 'index.html', '/zhanzhen': 'zhanzhen.html' }

/** @param {string} url @param {string} root */
export async function answer(url, root = ROOT) {
  try {
    const path = decodeURIComponent(url.replace(/\?.*/s, ''))
    const file = normalize(join(root, PAGES[path] ?? path))
    if (file !== root && !file.startsWith(root + sep)) return { status: 403, body: 'forbidden' }
    const body = await readFile(file).catch(() => null)
    if (!body) return { status: 404, body: 'not found' }
    return { status: 200, body, type: TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream' }
  } catch {
    return { status: 500, body: 'error' }
  }
}

/** Safari plays no sound that it cannot fetch in pieces. @param {string | undefined} range @param {number} length */
function pieceOf(range, length) {
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? []
  if (!from && !to) return null
  const first = from ? Number(from) : Math.max(0, length - Number(to))
  const last = from && to ? Math.min(Number(to), length - 1) : length - 1
  return first <= last ? { first, last } : null
}

/** @param {{ port: number, host: string }} where @param {string} [root] @returns {Promise<import('node:http').Server>} */
export function serve({ port, host }, root = ROOT) {
  const server = createServer(async (request, response) => {
    const { status, body, type } = await answer(request.url ?? '/', root)
    if (!type) return response.writeHead(status).end(body)
    const piece = pieceOf(request.headers.range, body.length)
    const sent = piece ? body.slice(piece.first, piece.last + 1) : body
    response.writeHead(piece ? 206 : status, {
      'Content-Type': type,
      'Content-Length': sent.length,
      'Accept-Ranges': 'bytes',
      'Cache-Control': 'no-cache',
      ...(piece && { 'Content-Range': `bytes ${piece.first}-${piece.last}/${body.length}` }),
    })
    response.end(sent)
  })
  return new Promise((ready, failed) => server.once('error', failed).listen(port, host, () => ready(server)))
}

/** For any server here that could not begin: a line instead of a trace. `anew` is the command that takes another port.
 * @param {number} port @param {string} [anew] @returns {(error: Error & { code?: string }) => never} */
export const notServed = (port, anew) => (error) => {
  const another = anew ? `，请换一个：${anew} --port ${port + 1}` : ''
  console.error(error.code === 'EADDRINUSE' ? `端口 ${port} 已被占用${another}` : error.message)
  process.exit(1)
}

/** Whether Node was started with this file, be it through a link. @param {string} url */
export function isStarted(url) {
  const started = process.argv[1] ?? ''
  return existsSync(started) && realpathSync(started) === fileURLToPath(url)
}

if (isStarted(import.meta.url)) {
  const where = settings(process.argv.slice(2))
  await serve(where).catch(notServed(where.port, 'npm start --'))
  console.log(`霜阶残烛预览：http://${where.host}:${where.port}/ （布阵原型：/zhanzhen）`)
}
