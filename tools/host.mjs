// Serves the built game inside a pretended host:
//   npm run host tap | app | bare     the mini-game container; the app runtime; the same without videos
import { createHash, randomUUID } from 'node:crypto'
import { createServer } from 'node:http'
import { json } from 'node:stream/consumers'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'
import { PORT, SECRET } from '../server/serve.mjs'
import { answer, isStarted, notServed, settings } from './preview.mjs'

const HOSTS = ['tap', 'app', 'bare']

/** What the ad network reports of a watch in the app, signed. @param {import('../www/core/platform').AppVideo} watched */
export function callbackFor({ adpid, urlCallback: { userId: user_id, extra } }) {
  const trans_id = randomUUID()
  const sign = createHash('sha256').update(`${SECRET}:${trans_id}`).digest('hex')
  return { trans_id, sign, adpid, user_id, extra, provider: 'pretended', platform: 'app', cpm: 12.5 }
}
/** It goes to the cloud function on this machine. @param {unknown} watched */
async function report(watched) {
  const callback = callbackFor(/** @type {import('../www/core/platform').AppVideo} */ (watched))
  const answer = await fetch(`http://127.0.0.1:${PORT}/`, { method: 'POST', body: JSON.stringify(callback) }).catch(() => null)
  return `${callback.extra}: ${answer ? await answer.text() : 'npm run server is not running'}`
}

/** @param {string} kind @param {{ port: number, host: string }} where @param {string} [root] @returns {Promise<import('node:http').Server>} */
async function serveHost(kind, { port, host }, root) {
  const entry = fileURLToPath(new URL('../tests/pretend/host.ts', import.meta.url))
  const lib = { entry, formats: /** @type {['iife']} */ (['iife']), name: 'host', fileName: 'host' }
  const built = await build({ configFile: false, logLevel: 'warn', build: { write: false, lib } })
  const [{ output }] = /** @type {[import('vite').Rollup.RollupOutput]} */ (built)
  const script = output[0].code
  const server = createServer(async (request, response) => {
    const url = request.url ?? '/'
    if (url === '/watched') return void response.end(await json(request).then(report).catch(String))
    const page = url === '/' || url.startsWith('/?') || url === '/index.html'
    const { status, body, type } = url === '/host.js' ? { status: 200, body: script, type: 'text/javascript' } : await answer(url, root)
    response.writeHead(status, { 'Content-Type': type ?? 'text/plain', 'Cache-Control': 'no-cache' })
    response.end(page ? String(body).replace('<script', `<script src="host.js" data-host="${kind}"></script>\n  <script`) : body)
  })
  return new Promise((ready, failed) => server.once('error', failed).listen(port, host, () => ready(server)))
}

if (isStarted(import.meta.url)) {
  const kind = process.argv[2] ?? ''
  if (!HOSTS.includes(kind)) {
    console.error(`npm run host ${HOSTS.join('|')}`)
    process.exit(1)
  }
  const where = settings(process.argv.slice(3))
  await serveHost(kind, where).catch(notServed(where.port, `npm run host ${kind} --`))
  console.log(`霜阶残烛（${kind}）：http://${where.host}:${where.port}/`)
}
