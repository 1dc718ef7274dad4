import { beforeEach, describe, expect, it } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The court proposes three men for the command of a province or a new land; the emperor takes one.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/generals')
  await rule({ year: 1630, quarter: 2, energy: 60, officials: [] })
})

const officer = (changes: Partial<OfficialRecord> = {}): OfficialRecord => {
  const official = someone({ faction: '军门', ...changes })
  reign().officials.push(official)
  return official
}
const proposed = (): HTMLButtonElement[] => buttons().filter((button) => button.matches('.take'))
const names = (): (string | undefined)[] => proposed().map((button) => button.querySelector('strong')?.textContent ?? undefined)
const take = (name: string): void => tap(proposed()[names().indexOf(name)]!)
const commanders = (place: string) => reign().officials.filter(({ genProv, genDom }) => genProv === place || genDom === place)

describe('who is proposed', () => {
  it('officers who wait for a command come first, commoners fill the list', () => {
    const waiting = officer({ name: '甲' })
    const busy = {
      post: '山西',
      ledArmy: 'guanning',
      shoubeiFu: '苏州府',
      jingShuai: 1,
      genDom: '朝鲜',
      campaign: 1,
      dead: 1,
      jailed: 1,
      _ill: 1,
    } as const
    for (const [mark, value] of Object.entries(busy)) officer({ name: mark, [mark]: value })
    officer({ name: '文臣', faction: '东林' })
    officer({ name: '守备太监', faction: '宦官', persona: 'eunuch', pos: '南京守备太监' })
    officer({ name: '乡人', jiguan: '陕西' })
    ops().showGeneralPick('陕西')
    expect(names()[0]).toBe(waiting.name)
    expect(new Set([...names(), ...reign().officials.map(({ name }) => name)]).size).toBe(reign().officials.length + 2)
    expect(text().match(/草泽 · /g)).toHaveLength(2)
  })

  it('when every known name is used up, strangers step forward, each with a name of his own', () => {
    for (const name of ops()._genPool()) officer({ name, dead: 1 })
    ops().showGeneralPick('陕西')
    expect(new Set(names()).size).toBe(3)
    const [first] = names()
    take(first!)
    expect(commanders('陕西').map(({ name }) => name)).toEqual([first])
  })

  it('a commoner is as able as he was when the court was asked before in this quarter', async () => {
    const { abilityOf } = await import('../www/officials/generals/candidates')
    expect(abilityOf('猛如虎', '安南')).toBe(68)
    Object.assign(reign(), { year: 1627, quarter: 1 })
    expect(abilityOf('猛如虎', '陕西')).toBe(75)
  })
})

describe('taking the command', () => {
  it('also from one who has had nothing but his post since the reign began', () => {
    const old = officer({ name: '旧将', post: '陕西', postRole: '总兵', pos: '陕西·总兵' })
    officer({ name: '甲' })
    ops().showGeneralPick('陕西')
    expect(text()).toContain('现任 旧将')
    take('甲')
    expect(old).toMatchObject({ pos: '候任京师' })
    expect(
      reign()
        .officials.filter(({ post }) => post === '陕西')
        .map(({ name }) => name),
    ).toEqual(['甲'])
  })

  it('of a province, from its panel', () => {
    const old = officer({ post: '陕西', postRole: '总兵', genProv: '陕西', loyalty: 1 })
    const him = officer({ name: '甲', ability: 85 })
    const land = Object.assign(reign().provinces.陕西!, { unrest: 40, fort: 5, general: { name: old.name, ability: 50 } })
    ops().selectLand('陕西')
    press('换将')
    expect(text()).toContain(`现任 ${old.name}`)
    take('甲')
    expect(him).toMatchObject({ post: '陕西', postRole: '总兵', genProv: '陕西', pos: '陕西·总兵' })
    expect([old.pos, old.post, old.genProv, old.loyalty]).toEqual(['候任京师', null, undefined, 0])
    expect([land.general, land.fort, land.unrest, reign().energy]).toEqual([{ name: '甲', ability: 85 }, 6, 37, 55])
    expect(notice()).toContain('廷推得良将！甲赴任陕西')
    expect(logged).toEqual([])
  })

  it('of a new land, which has a record for its recruits too', () => {
    const land = ops().establishDominion('安南', { status: 'annexed', unrest: 50 })!
    reign().provinces.安南 = { morale: 50, unrest: 50, fort: 3, tax: '', desc: '', _dominion: 1 }
    const him = officer({ name: '甲', ability: 80 })
    ops().selectLand('安南')
    press('换将')
    take('甲')
    expect(him).toMatchObject({ genDom: '安南', pos: '安南·镇守' })
    expect([him.post ?? null, him.genProv]).toEqual([null, undefined])
    expect([land.general?.name, land.fort, land.unrest]).toEqual(['甲', 4, 46])

    ops().domGeneral('安南') // he serves there, and is proposed nowhere
    expect(names()).not.toContain('甲')
    const next = names()[0]!
    take(next)
    ops().domGeneral('安南')
    const last = names()[0] === '甲' ? names()[1]! : names()[0]!
    take(last)
    expect(commanders('安南').map(({ name, id }) => [name, id])).toEqual([[last, 'tj1630_2_安南_2']])
    expect([him.pos, him.loyalty, land.general?.name]).toEqual(['候任京师', 48, last])
  })

  it('takes nobody who has found other work since, and nothing twice', () => {
    const him = officer({ name: '甲' })
    ops().showGeneralPick('陕西')
    him.ledArmy = 'guanning'
    take('甲')
    expect([notice(), him.post, reign().energy]).toEqual(['其人已别有任用。', undefined, 60])
    const [, other] = names()
    take(other!)
    ops().provGeneralDo('陕西', 2)
    expect([commanders('陕西').length, reign().energy]).toEqual([1, 55])
  })
})

describe('nobody is proposed', () => {
  it.each([
    ['陕西', { energy: 4 }, '精力不济'],
    ['台湾府', {}, '大员尚在红毛之手'],
    ['琼州', {}, '琼州府隶广东布政司'],
    ['乌有', {}, '无此行省'],
  ])('for %s', (place, changes, why) => {
    Object.assign(reign(), changes)
    ops().showGeneralPick(place)
    expect([notice().includes(why), heading()]).toEqual([true, ''])
  })

  it('in the place of the sea lord, before he has been warned of', () => {
    officer({ id: 'zheng', name: '郑芝龙', post: '福建', postRole: '总兵', genProv: '福建' })
    ops().showGeneralPick('福建')
    expect(text()).toContain('执意换将')
    press('收回成命')
    expect(commanders('福建')).toHaveLength(1)
  })
})
