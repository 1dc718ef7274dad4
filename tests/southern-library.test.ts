import { beforeEach, describe, expect, test } from 'vitest'
import type { Flags, GameState } from '../www/core/state'
import type { Regime } from '../www/southern/record'
import { answers, choose, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { someone } from './someone'

// What is written to the southern courts, and whom their emperor meets as 朱老板.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})

async function begin(regime: Regime, changes: Partial<GameState> = {}, flags: Partial<Flags> = {}): Promise<void> {
  localStorage.setItem('mzcz_pension_v203', '1') // the gift that every device gets once
  const { installState } = await import('../www/core/state')
  const { newNanmingState } = await import('../www/southern/beginning/new-state')
  const fresh = newNanmingState(regime, false)
  const quiet = { _onboarded: 1, _quanbuSnooze: 9999, heavenModalAt: 99999 } as unknown as Partial<Flags>
  const rich = { firstCourt: false, courtDone: true, treasury: 300, neichu: 60, grain: 400, authority: 60 }
  installState({ ...fresh, ...rich, ...changes, flags: { ...fresh.flags, ...quiet, ...flags } })
}
const REGIMES = ['longwu', 'luwang', 'yongli'] as const
function next(): void {
  const S = reign()
  S.quarter = (S.quarter % 4) + 1
  if (S.quarter === 1) S.year++
}
const written = async () => (await import('../www/southern/memorials')).OWN_MEMORIALS

describe('memorials', () => {
  test('every answer is carried out, and none fails', async () => {
    const { carryOut } = await import('../www/court/memorials/consequences')
    const { ALL_MEMORIALS } = await import('../www/southern/memorials')
    expect(new Set(ALL_MEMORIALS.map(({ id }) => id)).size).toBe(391)
    const titles = ops().NM_MEMORIALS.map(({ title }) => title)
    expect(titles.filter((title, i) => titles.indexOf(title) !== i)).toEqual([])
    for (const memorial of await written())
      for (const answer of memorial.choices) {
        await begin('longwu', { year: 1647 }, { nm_zhongzhen: 1 })
        carryOut(memorial, { answer, draft: null, way: {} }, () => {})
        const { treasury, neichu, grain, troops, zhengtong = 50 } = reign()
        expect([treasury, neichu, grain, troops, zhengtong].every(Number.isFinite)).toBe(true)
      }
    expect(logged).toEqual([])
  })

  test.each(REGIMES)('%s: while one province after another falls, nothing is asked of lost land and no sender sits in it', async (regime) => {
    await begin(regime)
    const own = new Map((await written()).map((memorial) => [memorial.title, memorial] as const))
    const { stormed } = await import('../www/southern/land')
    const { placeHeld } = await import('../www/realm/map/held')
    const { landsToldOf } = await import('../www/realm/map/spoken-of')
    const heard = new Set<string>()
    for (const falls of ['', '', '', '浙江', '', '江西', '', '湖广', '', '福建', '', '广东']) {
      if (falls) stormed(falls, 'qing', 20)
      for (let court = 0; court < 6; court++, next())
        for (const { title, from } of ops().nmCourtStart()) {
          const memorial = own.get(title)
          if (!memorial) continue
          heard.add(title)
          const sits = landsToldOf(from).filter((land) => land !== '京师(北直隶)') // 国子监 came along
          const places = [...(memorial.place ? [memorial.place] : []), ...sits]
          expect([title, places.filter((place) => !placeHeld(place))]).toEqual([title, []])
        }
    }
    expect(heard.size).toBeGreaterThan(30)
  })

  const comes = async (id: string): Promise<boolean> => {
    const { title } = (await written()).find((memorial) => memorial.id === id)!
    return Array.from({ length: 400 }, () => {
      reign().memCool = {}
      return ops().nmCourtStart()
    }).some((queue) => queue.some((memorial) => memorial.title === title))
  }
  test('the elders of 江西 write while it is held', async () => {
    await begin('longwu')
    expect(await comes('nmp_jx_yidu')).toBe(true)
    reign().provinces.江西!.occupied = true
    expect(await comes('nmp_jx_yidu')).toBe(false)
    reign().provinces.江西!.occupied = false
    expect(await comes('nmp_jx_yidu')).toBe(true)
  })
  test('ten thousand are only to be dismissed from an army that has fifty thousand', async () => {
    await begin('luwang', { troops: 1.4 })
    expect(await comes('nm_military')).toBe(false)
    reign().troops = 8.5
    expect(await comes('nm_military')).toBe(true)
  })
  test('the river armies write while the enemy stands across the river and their general is free', async () => {
    const { gateOpen } = await import('../www/court/memorials/eligible')
    const rows = await written()
    const open = (): string[] => ['nm_lu_jiangshang', 'nm_lu_maruan', 'nm_lu_ningbo'].filter((id) => gateOpen(rows.find((row) => row.id === id)!))
    await begin('luwang')
    expect(open()).toEqual(['nm_lu_jiangshang', 'nm_lu_maruan', 'nm_lu_ningbo'])
    reign().officials.find(({ id }) => id === 'fga')!.dead = true
    expect(open()).toEqual(['nm_lu_jiangshang', 'nm_lu_ningbo'])
    Object.assign(reign().provinces.南直隶!, { occupied: false, nmOwner: 'rival' }) // another court of the dynasty is no enemy
    expect(open()).toEqual(['nm_lu_ningbo'])
  })
  test('忠贞营 that was refused asks again; enrolled, it is never asked about', async () => {
    const { carryOut } = await import('../www/court/memorials/consequences')
    const row = (await written()).find(({ id }) => id === 'nm_huguan')!
    const decide = (i: number): void => carryOut(row, { answer: row.choices[i]!, draft: null, way: {} }, () => {})
    await begin('longwu')
    decide(1)
    expect(await comes('nm_huguan')).toBe(true)
    decide(0)
    expect(await comes('nm_huguan')).toBe(false)
  })

  test('the camp that marches north wins one province, or loses men in 湖广', async () => {
    const { marchNorth } = await import('../www/southern/memorials/deeds')
    const { seedWith } = await import('../www/core/random')
    const seen = new Set<string>()
    for (let seed = 1; seed < 30; seed++) {
      await begin('longwu', { year: 1647 })
      const S = reign()
      S.forces.ming[0]!.prov = '湖广'
      S.forces.ming[0]!.men = 1.2
      seedWith(seed)
      marchNorth()
      const won = ['河南', '南直隶'].filter((name) => !S.provinces[name]!.occupied)
      seen.add(`${won.length} ${S.forces.ming[0]!.men} ${S.flags.qingDrain ?? 0}`)
    }
    expect(seen).toEqual(new Set(['1 1.2 2', '0 0.5 0']))
  })
  test('where annexation is curbed, the notice names what was found', async () => {
    const { nmCurbJianbing } = await import('../www/southern/memorials/deeds')
    await begin('longwu')
    for (const province of Object.values(reign().provinces)) province.jianbing = 0
    Object.assign(reign().provinces.江西!, { jianbing: 3 })
    Object.assign(reign().provinces.山东!, { jianbing: 90 })
    nmCurbJianbing()
    expect([reign().provinces.江西!.jianbing, reign().provinces.山东!.jianbing, notice()]).toEqual([
      0,
      90,
      expect.stringContaining('江西兼并渐抑（-3）'),
    ])
  })
})

describe('朱老板', () => {
  const found = (): string => document.querySelector('#window .found')?.textContent ?? ''
  const scenes = async () => (await import('../www/southern/outing/scenes')).SCENES
  async function meet(id: string): Promise<void> {
    const { outing } = await import('../www/southern/outing/memory')
    const { raise } = await import('../www/core/shell/scene')
    Object.assign(outing(), { now: id, used: 1 })
    raise('southernStreet', id)
  }

  test('walks the city of his court five times a quarter', async () => {
    await begin('longwu', { energy: 60 })
    ops().showMain()
    press('起居')
    press('微服')
    expect(heading()).toContain('福州')
    expect(text()).toContain('本季第 1 / 5 趟')
    dismiss()
    expect(notice()).toContain('人家还等着回话')
    press('不多管，回行宫')
    const { moveSeat } = await import('../www/southern/seat')
    moveSeat('江西')
    for (let trip = 2; trip <= 5; trip++) {
      ops().nmMifu()
      expect(heading()).toContain('赣州')
      choose(0)
      expect(text().includes('再往别处转转')).toBe(trip < 5)
      press('回行宫')
    }
    ops().nmMifu()
    expect([notice(), reign().nmMifu!.used]).toEqual([expect.stringContaining('本季五趟已足'), 5])
    next()
    ops().nmMifu()
    expect([reign().nmMifu!.used, Object.keys(reign().nmMifu!.seen).length]).toEqual([1, 6])
  })

  test('nobody flees from the north any more once the old capital is won back', async () => {
    await begin('longwu')
    const { happeningNow } = await import('../www/southern/outing/scenes')
    const fled = (): number => happeningNow().filter(({ id }) => id.startsWith('b2_')).length
    const before = fled()
    for (const mark of ['occupied', 'lostTo', 'lostAtStart'] as const) delete reign().provinces['京师(北直隶)']![mark]
    expect([before, fled()]).toEqual([30, 0])
  })

  test('what an answer promises is what comes of it', async () => {
    const figures = (words: string) => [...words.matchAll(/[\u4e00-\u9fa5]{2,4}[+-][\d.]+/g)].map(([figure]) => figure).sort()
    const wrong: string[] = []
    for (const { id, choices } of await scenes())
      for (const i of choices.keys()) {
        await begin('longwu', { energy: 60, people: 50, army: 50, wenguan: 50, intel: 50, authority: 50, zhengtong: 50 })
        await meet(id)
        const promised = answers()[i]!.querySelector('small')?.textContent ?? ''
        choose(i)
        if (String(figures(promised)) !== String(figures(found()))) wrong.push(`${id} ${i}: ${promised} ≠ ${found()}`)
      }
    expect([wrong, logged]).toEqual([[], []])
  })

  test('killed in a scene, he comes back to it and pays once; a scene that nobody knows gives its trip back', async () => {
    await begin('longwu', { energy: 60 })
    ops().nmMifu()
    const before = text()
    const { energy, treasury } = reign()
    wait(3000)
    await openApp()
    press('南明残局')
    press('接着撑下去')
    expect([text(), reign().energy, reign().treasury, reign().nmMifu!.used]).toEqual([before, energy, treasury, 1])
    press('不多管')
    await meet('a scene of another age')
    expect([heading(), reign().energy, reign().nmMifu!.used]).toEqual(['', energy + 1, 0])
  })

  test('who buys must have the silver, who gives need not', async () => {
    await begin('longwu', { treasury: 5.9 })
    await meet('mt_01')
    expect(answers()[1]!.textContent).toContain('国库不足 6 万两')
    press('不多管')
    reign().treasury = 0.4
    await meet('js_06')
    choose(0)
    expect(reign().treasury).toBe(0)
  })

  test('the secret record takes the most corrupt who serves, and none of the three whom no warrant reaches', async () => {
    await begin('longwu')
    const S = reign()
    S.officials = S.officials.filter(({ id }) => ['zzl', 'zhk', 'zc2'].includes(id))
    S.officials.push(
      someone({ id: 'gone', graft: 99, pos: '致仕归田' }),
      someone({ id: 'thief', name: '甲乙', graft: 50 }),
      someone({ id: 'lesser', graft: 40 }),
    )
    for (const lord of S.officials.slice(0, 3)) lord.graft = 95
    const { happeningNow } = await import('../www/southern/outing/scenes')
    const isTalkedOf = (): boolean => happeningNow().some(({ id }) => id === 'ml_03')
    expect(isTalkedOf()).toBe(true) // the talk of the corrupt waits for somebody to name
    expect(ops()._nmMilu()).toContain('甲乙')
    ops()._nmMilu()
    expect([ops()._nmMilu(), S.flags.miFangIds]).toEqual([expect.stringContaining('无可对号之人'), ['thief', 'lesser']])
    expect(isTalkedOf()).toBe(false)
  })
})
