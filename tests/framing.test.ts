import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What the Depot does in the dark: it forges evidence against ministers, and turns the enemy's men with gold.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/secret-police')
})
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const meters = { authority: 65, intel: 60, energy: 60, wenguan: 50, neichu: 100, partyHeat: 20, courtTrust: 60 }
  await rule({ year: 1630, ...meters, officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], log: [], ...changes }, flags)
}
/** until the dice fall as wanted */
async function frame(wanted: 'taken' | 'exposed', make: () => OfficialRecord[], changes: Partial<GameState> = {}): Promise<OfficialRecord[]> {
  const { seedWith } = await import('../www/core/random')
  for (let seed = 1; seed < 60; seed++) {
    const men = make()
    await court(men, { ...changes, ...(changes.neigeId && { neigeId: men[0]!.id, neigeYuan: [men[1]!.id] }) })
    seedWith(seed)
    ops().luozhiPick()
    press(men[0]!.name)
    press('仍令罗织')
    if (!!men[0]!.jailed === (wanted === 'taken')) return men
  }
  throw new Error(`never ${wanted}`)
}

describe('a forged case', () => {
  test.each([
    ['an able man of the first rank', { ability: 80, faction: '东林', pin: 2, pos: '礼部尚书' }, { intel: 35 }, '24%'],
    ['under a weak emperor', { ability: 80, faction: '东林', pin: 2, pos: '礼部尚书' }, { intel: 35, authority: 0 }, '37%'],
    ['nobody of note, with eyes everywhere', { pin: 8 }, { intel: 100, authority: 100 }, '8%'],
  ])('the risk: %s', async (_, changes, state, shown) => {
    const he = someone(changes)
    await court([he], state)
    ops().luozhiPick()
    expect(text()).toContain(`败露之险约 ${shown}`)
  })

  test('the list begins with the highest, and leaves out whom the Depot cannot take', async () => {
    const [low, high] = [someone({ pin: 7, ability: 90 }), someone({ pos: '礼部尚书', pin: 2 })]
    const others = [someone({ dead: 1 }), someone({ jailed: 1 }), someone({ campaign: 1 }), someone({ pos: '革职闲住' })]
    await court([low, ...others, high])
    ops().luozhiPick()
    const words = text()
    expect(words.indexOf(high.name)).toBeLessThan(words.indexOf(low.name))
    for (const { name } of others) expect(words).not.toContain(name)
    ops().closeModal()
    reign().intel = 34
    ops().luozhiPick()
    expect([heading(), notice()]).toEqual(['', expect.stringContaining('三十五以上')])
  })

  test('the first minister is taken: his seat passes on; found innocent, he costs the throne more', async () => {
    const make = () => [someone({ pin: 2, pos: '内阁首辅', faction: '浙党', graft: 5 }), someone({ pos: '内阁大学士' }), someone({ faction: '浙党' })]
    const [he, next, mate] = (await frame('taken', make, { neigeId: 'he' })) as [OfficialRecord, OfficialRecord, OfficialRecord]
    expect(he).toMatchObject({ crime: '罗织·莫须有', yuanyuVictim: 1 })
    expect([he.jailQ, mate.loyalty, reign().neigeId, reign().flags.yuanyu]).toEqual([16301, 44, next.id, 14])
    expect([reign().energy, reign().neichu, reign().intel, reign().wenguan, reign().courtTrust]).toEqual([56, 97, 55, 47, 57])
    ops().zhaoyuDo(he.id, 'kan')
    expect([he.jailed, he.yuanyuVictim, he.pos, reign().neigeId]).toEqual([undefined, undefined, '候任京师', next.id])
    expect([reign().flags.yuanyu, reign().authority, reign().wenguan, reign().intel, reign().partyHeat]).toEqual([24, 62, 45, 53, 25])
  })

  test('it comes to light: he stays free, and the question stands until it is answered', async () => {
    const [he] = (await frame('exposed', () => [someone()])) as [OfficialRecord]
    expect(heading()).toBe(`罗织败露 · ${he.name}得白`)
    expect([he.jailed, he.loyalty, reign().flags.yuanyu, reign().intel, reign().authority, reign().wenguan]).toEqual([undefined, 53, 16, 51, 60, 44])
    press('朕知错了')
    expect([heading(), reign().asked]).toEqual(['', []])
    expect(logged).toEqual([])
  })
})

describe('the files on everyone', () => {
  test.each([
    [44, false, false],
    [69, true, false],
    [70, true, true],
  ])('with %i eyes', async (intel, lives, hearts) => {
    await court([], { intel })
    ops().showWanguoPu('rebel')
    expect([!text().includes('档卷未详'), text().includes('密注')]).toEqual([lives, hearts])
  })

  test('a minister of this reign is there until he dies', async () => {
    const minister = someone({ name: '温体仁' })
    await court([minister], { intel: 44 })
    const isThere = (): boolean => {
      ops().showWanguoPu('ming')
      return text().includes(minister.name)
    }
    expect(isThere()).toBe(true)
    ops().die(minister, '病故')
    expect(isThere()).toBe(false)
  })

  test('both archives know the same living, and the roster the same talent', async () => {
    const minister = someone({ name: '温体仁', ability: 41 })
    await court([minister], { intel: 44, year: 1640 })
    const band = { name: '豫营流寇', leader: '高迎祥', men: 5, supply: 50, support: 50 }
    reign().forces.rebels = { 河南: band }
    const told = (): boolean[] => {
      ops().showForeignFigs()
      const abroad = text()
      ops().showWanguoPu('rebel')
      return [/高迎祥(?!（已殁）)/.test(abroad), text().includes('高迎祥')]
    }
    expect(told()).toEqual([true, true])
    band.men = 0
    expect(told()).toEqual([false, false])
    ops().showWanguoPu('foreign')
    expect(text()).not.toContain('林丹汗')
    ops().showWanguoPu('ming')
    const shown = /温体仁 文 · 才 ([\d～]+)/.exec(text())?.[1]
    ops().openOfficials()
    expect(text()).toContain(`才${shown}`)
  })

  /** tries until it works, a year each */
  function turn(id: string): void {
    for (let year = 1631; !reign().flags.personaDefect?.[id] && year < 1700; year++) {
      Object.assign(reign(), { year, neichu: 50, energy: 50, intel: 120 })
      ops().personaFlipDo(id)
    }
  }
  test('a rebel chief comes over: he waits at court, and his band has another leader', async () => {
    await court([])
    const chief = ops().PERSONAE_ALL.find(({ name }) => name === '李自成')!
    const band = { name: '李自成部', leader: chief.name, men: 5, supply: 50, support: 50 }
    reign().forces.rebels = { 陕西: band }
    turn(chief.id)
    expect(band).toMatchObject({ men: 4, support: 40 })
    expect([undefined, chief.name]).not.toContain(band.leader)
    expect(band.name).toBe(`${band.leader}部`)
    const official = reign().officials.find(({ name }) => name === chief.name)!
    expect(official).toMatchObject({ pos: '候任京师', born2: '反正', faction: '军门' })
    ops().showWanguoPu('rebel')
    expect(text()).not.toContain(chief.name)
    ops().showWanguoPu('ming')
    expect(text()).toContain('已反正归明')
    ops().personaFlipAsk(chief.id)
    expect(notice()).toContain('其人已归明')
    expect(logged).toEqual([])
  })

  test('once a year, whatever comes of it', async () => {
    await court([], { intel: 70 })
    const target = ops().PERSONAE_ALL.find(({ name }) => name === '多铎')!
    ops().personaFlipAsk(target.id)
    press('遣死士携金入其幕')
    const { neichu } = reign()
    expect(neichu).toBe(90)
    delete reign().flags.personaDefect
    ops().personaFlipDo(target.id)
    expect([reign().neichu, notice()]).toEqual([neichu, expect.stringContaining('今岁已试过一次')])
  })
})
