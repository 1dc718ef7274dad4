// Serves the built game inside a pretended host:
//   npm run host tap | app | bare     the mini-game container; the app runtime; the same without videos
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'
import { answer, settings } from './preview.mjs'

const HOSTS = ['tap', 'app', 'bare']

/** @param {string} kind @param {{ port: number, host: string }} where @param {string} [root] @returns {Promise<import('node:http').Server>} */
export async function serveHost(kind, { port, host }, root) {
  const entry = fileURLToPath(new URL('../tests/pretend/host.ts', import.meta.url))
  const lib = { entry, formats: /** @type {['iife']} */ (['iife']), name: 'host', fileName: 'host' }
  const built = await build({ configFile: false, logLevel: 'warn', build: { write: false, lib } })
  const [{ output }] = /** @type {[import('vite').Rollup.RollupOutput]} */ (built)
  const script = output[0].code
  const server = createServer(async (request, response) => {
    const url = request.url ?? '/'
    const page = url === '/' || url.startsWith('/?') || url === '/index.html'
    const { status, body, type } = url === '/host.js' ? { status: 200, body: script, type: 'text/javascript' } : await answer(url, root)
    response.writeHead(status, { 'Content-Type': type ?? 'text/plain', 'Cache-Control': 'no-cache' })
    response.end(page ? String(body).replace('<script', `<script src="host.js" data-host="${kind}"></script>\n  <script`) : body)
  })
  return new Promise((ready, failed) => server.once('error', failed).listen(port, host, () => ready(server)))
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const kind = process.argv[2] ?? ''
  if (!HOSTS.includes(kind)) {
    console.error(`npm run host ${HOSTS.join('|')}`)
    process.exit(1)
  }
  const where = settings(process.argv.slice(3))
  await serveHost(kind, where)
  console.log(`霜阶残烛（${kind}）：http://${where.host}:${where.port}/`)
}
