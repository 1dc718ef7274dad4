import { beforeEach, expect, test } from 'vitest'
import { heading, newDevice, ops, press, reign, text } from './player'
import { rule } from './quarters'

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/provinces/overview')
})

const rows = (): string[] => [...document.querySelectorAll('#window tbody tr')].map((row) => row.textContent!.replace(/\s+/g, ' ').trim())

test('the provinces that are held, as they are reported, and the way to each', async () => {
  await rule({ intel: 20 }, { _jcTutor: 1 })
  const { 山东: shandong, 河南: henan } = reign().provinces
  Object.assign(shandong!, { morale: 31, unrest: 67, _rpt: { by: '某抚', morale: 72, unrest: 12 } })
  henan!.lostTo = 'zei'
  reign().dominions.朝鲜 = { status: 'annexed', morale: 44, unrest: 50 }
  reign().dominions.琉球 = { status: 'vassal', morale: 44, unrest: 50 }
  reign().dominions.安南 = { status: 'province', morale: 44, unrest: 50 }
  reign().provinces.安南 = { morale: 44, unrest: 50, fort: 3, lostTo: 'rebels' }
  ops().junxianView()
  expect(rows().filter((row) => /^(?:山东|河南|辽东|台湾|琼州|朝鲜|琉球|安南)/.test(row))).toEqual([
    expect.stringMatching(/^山东 72 ?12/),
    expect.stringContaining('朝鲜（新附）'),
  ])
  const way = [...document.querySelectorAll<HTMLButtonElement>('#window button')].find((button) => button.getAttribute('aria-label') === '往山东')!
  way.click()
  expect([heading(), document.querySelector<HTMLElement>('.land-panel > .sheet')?.dataset.lit]).toEqual(['', '山东'])
})

test('every prefecture with its prefect; a lost province is counted, and nobody is sent there', async () => {
  await rule()
  ops().zhoufuView()
  const count = (): number => Number(/知府出缺 (\d+)/.exec(text())?.[1] ?? 0)
  const before = count()
  const seats = ops().ensureFuOff()
  seats.济南府 = { vacant: 1 }
  reign().provinces.山东!.lostTo = 'qing'
  ops().zhoufuView()
  expect(count()).toBe(before + 1)
  expect(text()).toContain('山东（沦陷）')
  expect(text()).toMatch(/知府出缺 \d+ 员，其中 1 员之地已陷/)
  const labels = [...document.querySelectorAll('#window tbody button')].map((button) => button.getAttribute('aria-label'))
  expect([labels.includes('府志：济南府'), labels.includes('府志：开封府')]).toEqual([false, true])
  press('返郡县一览')
  expect(heading()).toBe('天下郡县一览')
})
