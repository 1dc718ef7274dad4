import { expect, test } from 'vitest'
import { newDevice, ops } from './player'
test('loads', async () => {
  await newDevice()
  await import('../www/officials/examinations')
  expect(ops().kejuInfo(1631).name).toBe('辛未')
})
