import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { serve, settings } from '../tools/preview.mjs'

let server: Awaited<ReturnType<typeof serve>>
beforeAll(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'preview-'))
  for (const name of ['game', 'game/audio', 'game-secret']) mkdirSync(join(folder, name))
  writeFileSync(join(folder, 'game/index.html'), '残烛')
  writeFileSync(join(folder, 'game/zhanzhen.html'), '布阵')
  writeFileSync(join(folder, 'game/audio/ZHUTI.MP3'), 'lala')
  writeFileSync(join(folder, 'game-secret/key'), 'secret')
  server = await serve({ port: 0, host: '127.0.0.1' }, join(folder, 'game'))
})
afterAll(() => server.close())

const ask = (path: string, headers = {}) =>
  new Promise<string>((done, failed) => {
    const { port } = server.address() as AddressInfo
    const sent = request({ port, host: '127.0.0.1', path, headers }, async (response) => {
      let body = ''
      for await (const part of response.setEncoding('utf8')) body += part
      done([response.statusCode, response.headers['content-type'], response.headers['content-range'], body].filter(Boolean).join(' '))
    })
    sent.on('error', failed).end()
  })

test('serves the game and nothing beside it', async () => {
  const answers = {
    '/?from=phone': '200 text/html; charset=utf-8 残烛',
    '/audio/ZHUTI.MP3?v=260': '200 audio/mpeg lala',
    '/audio': '404 not found',
    '/zhanzhen?diff=hard': '200 text/html; charset=utf-8 布阵',
    '/../game-secret/key': '403 forbidden',
    '/%2e%2e/game-secret/key': '403 forbidden',
    '/%4': '500 error',
  }
  for (const [path, answer] of Object.entries(answers)) expect([path, await ask(path)]).toEqual([path, answer])
})

test('sends a sound in pieces, as Safari asks for it', async () => {
  const answers = {
    'bytes=0-1': '206 audio/mpeg bytes 0-1/4 la',
    'bytes=1-': '206 audio/mpeg bytes 1-3/4 ala',
    'bytes=-1': '206 audio/mpeg bytes 3-3/4 a',
    'bytes=2-900': '206 audio/mpeg bytes 2-3/4 la',
    'bytes=9-': '200 audio/mpeg lala',
  }
  for (const [range, answer] of Object.entries(answers)) expect([range, await ask('/audio/ZHUTI.MP3', { range })]).toEqual([range, answer])
})

test('the command line wins over the settings, a later option over an earlier one', () => {
  const env = { PORT: '9000', HOST: 'here' }
  expect(settings([], {})).toEqual({ port: 7100, host: '127.0.0.1' })
  expect(settings([], env)).toEqual({ port: 9000, host: 'here' })
  expect(settings(['--port', '1', '--host=0.0.0.0', '--port=8080', '--verbose', '--host'], env)).toEqual({ port: 8080, host: '0.0.0.0' })
})
