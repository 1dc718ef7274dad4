import { createHash, timingSafeEqual } from 'node:crypto'

/** The ad platform signs what it reports with the secret that only it and this function know. Without a secret nobody is believed. */
export function verify(trans_id: string, sign: string, secret: string | undefined): boolean {
  if (!secret) return false
  const expected = Buffer.from(createHash('sha256').update(`${secret}:${trans_id}`).digest('hex'))
  const given = Buffer.from(sign)
  return given.length === expected.length && timingSafeEqual(given, expected)
}
