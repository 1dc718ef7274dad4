import { beforeEach, expect, test } from 'vitest'
import type { ArmyUnit } from '../www/military/register/army'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Who is given an army, and which.

beforeEach(async () => {
  await newDevice()
})

const unit = (id: string, more: Partial<ArmyUnit> = {}): ArmyUnit => ({
  id,
  name: `${id}军`,
  kind: 'bu',
  men: 3,
  supply: 50,
  morale: 50,
  prov: '陕西',
  ...more,
})
async function court(officials: OfficialRecord[], units: ArmyUnit[] = [unit('甲')]): Promise<void> {
  await rule({ officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], authority: 60 })
  reign().forces.ming = units
}
const general = (more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ faction: '军门', ...more })

test('one army, one commander; only the first one lifts its spirits', async () => {
  const [first, second, idle] = [general(), general(), general({ ledArmy: '乙', jailed: true })]
  const units = [unit('甲'), unit('乙', { morale: 0 }), unit('丙', { _garrison: 1 }), unit('丁', { men: 0.4 })]
  await court([first, second, idle], units)
  ops().openOfficial(first.id)
  press('授军寄命')
  expect(answers().map((answer) => answer.querySelector('b')!.textContent)).toEqual(['甲军', '乙军', '且止'])
  press('乙军')
  expect([first.ledArmy, units[1]!.morale, notice().includes('士气+5'), ops().postOf(first)]).toEqual(['乙', 5, true, '统军·乙军'])

  ops().shoujunDo(second.id, '乙')
  expect([notice(), second.ledArmy]).toEqual(['其军已有专帅。', undefined])
  press('解军归朝')
  expect(first.ledArmy).toBeUndefined()
  ops().shoujunDo(second.id, '乙')
  expect([second.ledArmy, units[1]!.morale, notice().includes('士气+5')]).toEqual(['乙', 5, false])
  ops().shoujunDo(first.id, '甲')
  ops().shoujunRecall(second.id)
  ops().shoujunDo(second.id, '甲')
  expect([second.ledArmy, logged]).toEqual([undefined, []])
})

// what his dossier says of an army
test.each([
  ['a civil official of 75', someone({ ability: 75 }), /统军 · 授军寄命/, ''],
  ['one of 74 without merit', someone({ ability: 74, merit: 39 }), /儒将督兵/, undefined],
  ['a governor', general({ post: '陕西', postRole: '总兵' }), /^(?!.*统军)/, undefined],
  ['a eunuch of merit', someone({ faction: '宦官', persona: 'eunuch', merit: 90 }), /^(?!.*统军)/, undefined],
  ['a sick man', general({ _illRest: 1627 }), /授军寄命/, '奉旨养病'],
  ['an exile', general({ pos: '流戍烟瘴', exiled: true }), /^(?!.*(统军|在朝候任))/, undefined],
])('%s', async (_, man, shown, refusal) => {
  await court([man])
  ops().openOfficial(man.id)
  expect(text()).toMatch(shown)
  ops().shoujunAsk(man.id)
  if (refusal) expect(notice()).toContain(refusal)
  expect(heading().startsWith('授军寄命')).toBe(refusal === '')
  ops().shoujunDo(man.id, '甲')
  expect(man.ledArmy).toBe(refusal === '' ? '甲' : undefined)
})

test('soldiers who could enter a ministry are named, or those who nearly could', async () => {
  const [fit, near] = [general({ name: '合例者', merit: 60, ability: 65 }), general({ name: '近例者', merit: 30 })]
  await court([fit, near, general({ name: '世职者', pos: '指挥使世职', merit: 90, ability: 90 })])
  ops().showTingjianTe()
  expect(text()).toMatch(/今合例可特典者：合例者（勋60/)
  expect(text()).not.toMatch(/近例者|世职者/)
  reign().authority = 54
  ops().showTingjianTe()
  expect(text()).toMatch(/尚无合例之将.*近例：合例者.*近例者/)
})
