import { createHash } from 'node:crypto'
import { mkdtempSync, rmSync } from 'node:fs'
import { request } from 'node:http'
import { createRequire } from 'node:module'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { json } from 'node:stream/consumers'
import { expect, test, vi } from 'vitest'
import { buildServer } from '../server/build.mjs'
import { inMemory, serveFunction } from '../server/local'
import { SECRET } from '../server/serve.mjs'
import { mzczAdReward, type Request, type Watch } from '../server/watches'
import { callbackFor } from '../tools/host.mjs'

// The cloud function believes the ad platform alone, and keeps each watch once.

const signed = (trans_id: string, secret = 'seal') => createHash('sha256').update(`${secret}:${trans_id}`).digest('hex')
const callback = (fields: Request = {}): Request => ({
  trans_id: 't1',
  sign: signed('t1'),
  adpid: '1507',
  user_id: 'u1',
  extra: 'w1',
  provider: 'china',
  platform: 'android',
  cpm: 12.5,
  ...fields,
})

/** a database whose records can be seen */
function records() {
  const added: Watch[] = []
  const watches = inMemory()
  const add = async (watch: Watch) => {
    await watches.add(watch)
    added.push(watch)
  }
  return { ...watches, add, added }
}

test('a watch is on record once its signed callback has come, and only once', async () => {
  const watches = records()
  const check = (extra?: unknown) => mzczAdReward({ action: 'check', extra }, watches, 'seal')
  expect(await check('w1')).toEqual({ ok: false })
  const twice = [mzczAdReward(callback(), watches, 'seal'), mzczAdReward(callback(), watches, 'seal')] // each finds nothing yet
  expect(await Promise.all(twice)).toEqual([{ isValid: true }, { isValid: true }])
  expect(await mzczAdReward(callback(), watches, 'seal')).toEqual({ isValid: true })
  const { sign: _, ...stored } = callback()
  expect(watches.added).toEqual([{ ...stored, createdAt: expect.any(Number) }])
  expect(await check('w1')).toEqual({ ok: true })
  await mzczAdReward(callback({ trans_id: 't2', sign: signed('t2'), extra: undefined }), watches, 'seal')
  for (const extra of ['', undefined, { $ne: '' }, ['w1']]) expect(await check(extra)).toEqual({ ok: false })
})

test.each<[string, Request, string?]>([
  ['is not signed', callback({ sign: undefined }), 'seal'],
  ['is signed for another watch', callback({ sign: signed('t2') }), 'seal'],
  ['is signed with another secret', callback({ sign: signed('t1', 'sea') }), 'seal'],
  ['is signed with letters that are longer than they look', callback({ sign: '印'.repeat(64) }), 'seal'],
  ['has no number', callback({ trans_id: '', sign: signed('') }), 'seal'],
  ['has a record for a number', callback({ trans_id: { toString: 1 } }), 'seal'],
  ['is empty', {}, 'seal'],
  ['comes before a secret was set', callback({ sign: signed('t1', 'undefined') }), undefined],
  ['comes while the secret is empty', callback({ sign: signed('t1', '') }), ''],
])('a callback that %s stores nothing', async (_, request, secret) => {
  const watches = records()
  expect(await mzczAdReward(request, watches, secret)).toEqual({ isValid: false })
  expect(watches.added).toEqual([])
})

test('a price is a number, whatever was reported', async () => {
  const watches = records()
  const reported = [12.5, '12.5', undefined, null, 'dear', Number.NaN, [3]]
  for (const [i, cpm] of reported.entries()) {
    await mzczAdReward(callback({ trans_id: `t${i}`, sign: signed(`t${i}`), cpm }), watches, 'seal')
  }
  expect(watches.added.map(({ cpm }) => cpm)).toEqual([12.5, 12.5, 0, 0, 0, 0, 0])
})

test('a database that fails confirms nothing', async () => {
  const noted = vi.spyOn(console, 'error').mockReturnValue()
  const full = { find: async () => false, add: () => Promise.reject(new Error('full')) }
  expect(await mzczAdReward(callback(), full, 'seal')).toEqual({ isValid: false })
  expect(JSON.stringify(noted.mock.calls)).not.toContain('seal')
  noted.mockRestore()
  const gone = { ...full, find: () => Promise.reject(new Error('gone')) }
  await expect(mzczAdReward(callback(), gone, 'seal')).rejects.toThrow('gone')
})

test('what the pretended app has watched is on record at the local server', async () => {
  const server = await serveFunction(0, SECRET)
  const { port } = server.address() as AddressInfo
  const ask = (body: string) =>
    new Promise((answered, failed) => {
      const sent = request({ port, host: '127.0.0.1', method: 'POST' }, (response) => answered(json(response)))
      sent.on('error', failed).end(body)
    })
  const watched = { adpid: '', urlCallback: { userId: 'u1', extra: 'w1' } }
  expect(await ask(JSON.stringify(callbackFor(watched)))).toEqual({ isValid: true })
  expect(await ask('{"action":"check","extra":"w1"}')).toEqual({ ok: true })
  for (const body of ['', '{', 'null', '"t1"', '{"trans_id":"t1"}']) expect(await ask(body)).toEqual({ isValid: false })
  server.close()
})

test('the folder to deploy holds the whole function', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'server-'))
  await buildServer(folder)
  const { main } = createRequire(import.meta.url)(`${folder}/cloudfunctions/mzczAdReward`)
  const stored: Record<string, unknown>[] = []
  const collection = (name: string) => ({
    where: (fields: Record<string, string>) => ({
      limit: (most: number) => ({
        get: async () => ({ data: stored.filter((one) => Object.keys(fields).every((field) => one[field] === fields[field])).slice(0, most) }),
      }),
    }),
    add: async (record: object) => stored.push({ name, ...record }),
  })
  vi.stubGlobal('uniCloud', { database: () => ({ collection }) })
  expect(await main(callback())).toEqual({ isValid: false })
  vi.stubEnv('MZCZ_AD_SECRET', 'seal')
  expect(await main(callback())).toEqual({ isValid: true })
  expect(await main(callback())).toEqual({ isValid: true })
  expect(stored).toMatchObject([{ name: 'mzcz-ad-watch', trans_id: 't1', cpm: 12.5 }])
  expect(await main({ action: 'check', extra: 'w1' })).toEqual({ ok: true })
  expect(await main()).toEqual({ isValid: false })
  vi.unstubAllEnvs()
  vi.unstubAllGlobals()
  rmSync(folder, { recursive: true })
})
