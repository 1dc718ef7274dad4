import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The censorate, the court of revision and the two posts of the capital's garrison.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/central-offices')
  await import('../www/officials/secret-police')
})
const civil = (name: string, more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ name, ability: 70, pin: 3, graft: 10, ...more })
const eunuch = (name: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ name, faction: '宦官', persona: 'eunuch', pos: '内廷候任', ...more })
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ energy: 50, treasury: 50, wenguan: 50, ...changes }, flags)
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {}, neiting: {}, neigeId: undefined, neigeYuan: [] })
}

// ---- seats

test.each([
  ['of the third rank', {}, ['dy', 'fdy', 'qdz']],
  ['of the fourth, and less able', { pin: 4, ability: 64 }, ['fdy', 'qdz']],
  ['of the fifth', { pin: 5 }, ['qdz']],
  ['with a province', { post: '浙江', postRole: '知府' }, []],
  ['out of office', { pos: '革职闲住' }, []],
  ['a soldier', { faction: '军门' }, []],
])('the censorate may be given to a man %s: %j', async (_, changes, seats) => {
  const official = civil('某', changes)
  await court([official])
  const given = (['dy', 'fdy', 'qdz'] as const).filter((key) => {
    reign().ducha = {}
    ops().duchaAppoint(key, official.id)
    const sits = reign().ducha?.[key] === official.id
    Object.assign(official, { pos: '候任京师', pin: 3, ...changes })
    return sits
  })
  expect(given).toEqual(seats)
})

test('the cleanest is named first; he thanks once, and his title ends with his seat', async () => {
  const judge = civil('清官', { graft: 3, loyalty: 50, pos: '大理寺卿' })
  await court([civil('能吏', { ability: 90 }), judge], {}, { daliQing: judge.id })
  ops().showDucha()
  press('廷 推')
  expect(text().indexOf('清官')).toBeLessThan(text().indexOf('能吏'))
  press('清官')
  expect([judge.pos, judge.loyalty, reign().wenguan, reign().flags.daliQing]).toEqual(['左都御史', 54, 51, undefined])
  press('解 印')
  expect([judge.pos, judge.loyalty, reign().ducha?.dy]).toEqual(['候任京师', 51, undefined])
  ops().duchaAppoint('fdy', judge.id)
  expect([judge.pos, judge.loyalty, reign().wenguan]).toEqual(['左副都御史', 52, 51])
})

test('three judges are seated beside one another, and a deputy leaves alone', async () => {
  const men = [...'甲乙丙'].map((name) => civil(name))
  await court(men)
  ops().showDucha()
  for (const pick of [ops().daliPick, () => ops().daliShaoPick(0), () => ops().daliShaoPick(1)]) {
    pick()
    press(men.find(({ pos }) => pos === '候任京师')!.name)
  }
  const { flags } = reign()
  expect([flags.daliQing, ...flags.daliShao!]).toEqual(men.map(({ id }) => id))
  ops().duchaChoose('qing')
  expect(text()).toContain('前40%复核')
  ops().daliShaoDismiss(0)
  expect([men[1]!.pos, men[2]!.pos, flags.daliShao]).toEqual(['候任京师', '大理寺少卿', [null, men[2]!.id]])
})

test('the posts of the garrison are filled from the five commissions', async () => {
  const [minister, guns] = [civil('协理', { pos: '礼部侍郎' }), eunuch('监枪', { ability: 10 })]
  await court([minister, guns, civil('留京', { keepJing: true, ability: 99 })])
  ops().wujunLeaf('wei')
  press('简 任')
  expect(text()).not.toContain('留京')
  press('协理')
  press('简 任')
  press('监枪')
  expect([heading(), reign().jingPosts]).toEqual([expect.stringContaining('五军府'), { xieli: minister.id, jianqiang: guns.id }])
  press('解 任')
  expect([minister.pos, reign().jingPosts?.xieli]).toEqual(['候任京师', undefined])
})

// ---- accusations

async function accused(...others: OfficialRecord[]): Promise<OfficialRecord> {
  const censor = civil('都宪', { pos: '左都御史', loyalty: 50 })
  await court([censor, ...others], { ducha: { dy: censor.id } })
  return censor
}
/** he serves in the capital */
const minister = (more: Partial<OfficialRecord>): OfficialRecord => civil('墨吏', { pos: '太常寺少卿', ...more })
const accuse = (): boolean => Array.from({ length: 60 }).some(() => ops().tryDuchaImpeach())

test('the censor-in-chief accuses a man in office, who is led to prison', async () => {
  const corrupt = civil('墨吏', { graft: 80, post: '浙江', postRole: '布政使', pos: '浙江·布政使' })
  await accused(corrupt)
  expect(accuse()).toBe(true)
  expect(heading()).toBe('左都御史劾 墨吏')
  press('下诏狱勘问')
  expect([corrupt.jailed, corrupt.crime, corrupt.post, reign().wenguan]).toEqual([true, '贪墨（都察院劾发）', null, 48])
  reign().year = 1629
  ops().showChangwei('prison')
  expect(text()).toContain('墨吏')
})
test('nobody is accused who is clean, has left the court, waits for a post or serves in the palace', async () => {
  const men = [{ graft: 57 }, { pos: '革职闲住' }, { pos: '致仕归田' }, { pos: '候任京师' }, { faction: '宦官' }, { jailed: true }, { dead: true }]
  await accused(...men.map((changes) => minister({ graft: 90, ...changes })))
  expect(accuse()).toBe(false)
})
test('the accusation lapses when the man has died meanwhile', async () => {
  const corrupt = minister({ graft: 80 })
  await accused(corrupt)
  accuse()
  ops().die(corrupt, '病故')
  press('下诏狱勘问')
  expect([corrupt.jailed, reign().wenguan]).toEqual([undefined, 50])
})
test('one accusation in two quarters, also across the new year', async () => {
  await accused(minister({ graft: 80 }))
  Object.assign(reign(), { year: 1628, quarter: 4 })
  expect(accuse()).toBe(true)
  Object.assign(reign(), { year: 1629, quarter: 1 })
  expect(accuse()).toBe(false)
  reign().quarter = 2
  expect(accuse()).toBe(true)
})
test.each([
  [1, '精力不济。', [1, 60, 50, 50]],
  [2, '你温谕两人', [0, 52, 54, 52]],
])('with %i energy the emperor who would reconcile them reads %s', async (energy, said, left) => {
  const corrupt = minister({ graft: 60, loyalty: 50 })
  const censor = await accused(corrupt)
  reign().energy = energy
  accuse()
  press('温旨解之')
  expect(notice()).toContain(said)
  expect([reign().energy, corrupt.graft, corrupt.loyalty, censor.loyalty]).toEqual(left)
})

// ---- the quarter

test('commissioners calm their province, and a prefect is as corrupt as his own record says', async () => {
  const prefect = civil('知府', { graft: 10, post: '浙江', postRole: '知府', pos: '浙江·知府' })
  const judges = [1, 2].map(() => civil('按察', { post: '浙江', postRole: '按察使' }))
  const soldier = civil('都司', { post: '陕西', postRole: '都指挥使' })
  await court([prefect, ...judges, soldier])
  const { provinces, forces } = reign()
  provinces.浙江!.unrest = 1
  provinces.陕西!.unrest = 40
  forces.rebels.陕西 = { name: '流寇', leader: '某', men: 1, supply: 50, support: 50 }
  const register = Object.values(ops().ensureFuOff()).find(({ oid }) => oid === prefect.id)!
  ops().gzTick()
  expect([provinces.浙江!.unrest, provinces.陕西!.unrest, forces.rebels.陕西!.men]).toEqual([0, 39, 0.97])
  expect([prefect.graft, register]).toEqual([8, expect.objectContaining({ graft: 8 })])
})

test('censors on the road calm the three worst provinces while their vice-chief sits', async () => {
  const vice = civil('副宪', { pos: '左副都御史' })
  await court([vice], { ducha: { fdy: vice.id } })
  const provinces = Object.values(reign().provinces)
  for (const province of provinces) province.unrest = 20
  for (const name of ['浙江', '江西', '湖广', '四川']) reign().provinces[name]!.unrest = 50
  Object.assign(reign().provinces.四川!, { unrest: 90, lostTo: '流寇' })
  const total = (): number => provinces.reduce((sum, { unrest }) => sum + unrest, 0)
  const before = total()
  ops().gzTick()
  expect(total()).toBe(before)
  ops().duchaSend()
  expect([reign().treasury, reign().energy, reign().flags.duchaXun]).toEqual([44, 48, 4])
  ops().gzTick()
  expect(['浙江', '江西', '湖广', '四川'].map((name) => reign().provinces[name]!.unrest)).toEqual([49, 49, 49, 90])
  ops().duchaSend()
  expect([notice(), reign().treasury]).toEqual(['御史巡按在外，尚未还朝。', 44])
})

test.each([
  [75, 55, -1, 0],
  [74, 54, 2, 1],
])('the garrison under a helper of ability %i and a monitor of graft %i', async (ability, graft, supply, morale) => {
  const [helper, monitor] = [civil('协理', { ability }), eunuch('监枪', { graft })]
  await court([helper, monitor], { jingPosts: { xieli: helper.id, jianqiang: monitor.id } })
  const unit = reign().forces.ming.find(({ id }) => id === 'jingying')!
  Object.assign(unit, { supply: 50, morale: 50 })
  ops().gzTick()
  expect([unit.supply - 50, unit.morale - 50]).toEqual([supply, morale])
})

test('the censors accuse whoever commanded in the battle; where the emperor did, nobody', async () => {
  const [there, elsewhere] = [civil('在阵', { faction: '军门' }), civil('郑某', { faction: '军门', merit: 99, pos: '福建总兵' })]
  await court([there, elsewhere], { partyHeat: 60 })
  ops()._tanheMemorial('')
  expect([ops().askImpeachment(), heading()]).toEqual([false, ''])
  ops()._tanheMemorial(there.id)
  ops().askImpeachment()
  expect(text()).toContain('在阵')
})
