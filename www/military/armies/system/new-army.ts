import { change } from '../../../core/effects'
import { hasTech } from '../../../core/reign/reforms'
import type { Deed } from '../../../core/shell/deed'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { enlarge, unitOf } from '../../register/doors'
import { foundUnit, giveId } from '../../register/founding'
import { onRoad } from '../../register/strength'
import { forAll, ordered } from '../roster/action'
import { gatheringProvince } from '../roster/own-actions'
import { notNow } from '../words'

// 新建陆军: drilled and armed in a new way, raised from nothing or made of an old camp of gunners. There is one.

type Condition = readonly [label: string, met: () => boolean]
const energy = (least: number): Condition => [`陛下精力（≥${least}）`, () => S.energy >= least]
const FOR_NEW: readonly Condition[] = [
  ['诏行新政「新建陆军」（新政·神机线）', () => hasTech('xinjun')],
  ['国库八十万两', () => S.treasury >= 80],
  ['漕粮一百万石', () => S.grain >= 100],
  ['民心和辑（≥35）', () => S.people >= 35],
  energy(10),
  ['皇威振作（≥40）', () => S.authority >= 40],
]
const FOR_OLD: readonly Condition[] = [['国库四十万两', () => S.treasury >= 40], ['漕粮五十万石', () => S.grain >= 50], energy(8)]

const ready = (conditions: readonly Condition[]): boolean => conditions.every(([, met]) => met())
const listed = (conditions: readonly Condition[]): string =>
  conditions.map(([label, met]) => (met() ? `<span class="up">✓ ${label}</span>` : `<span class="down">✗ ${label}</span>`)).join('\n')

const canBeRaised = (): boolean => hasTech('xinjun') && !unitOf('xinjun')

forAll({
  formXinjun: (): Deed | false =>
    canBeRaised() && {
      name: '编练新军',
      hint: '太仓−80 · 漕粮−100 · 精力−10 · 民心−6——新立一军四万，火器新政愈备愈强',
      act: () => (ready(FOR_NEW) ? raiseNew() : void raise('new-army-unready')),
    },
  formXinjunFromPao(): Deed | false {
    const gunners = canBeRaised() && hasTech('suifa') && largestOfGuns()
    return (
      !!gunners && {
        name: '炮营改制新军',
        hint: '老炮营拔营入京改练 · 费减半 · 成军速（太仓−40 · 漕粮−50 · 精力−8 · 民心−3）',
        act: () => (ready(FOR_OLD) ? convert(gunners) : void raise('gunners-unready')),
      }
    )
  },
})

scenes({
  'new-army-unready': (): Scene => ({
    tag: '兵部 · 新军',
    title: '编练新军 · 章程未备',
    body: `新军要械、要饷、要人，还要一道没人敢拖的旨。四样缺一，练出来的仍是旧营。
${listed(FOR_NEW)}
火器新政愈备，新军愈强：先鲁密铳，后燧发枪；官窑铸炮，或径用红衣大炮；再配偏厢战车。`,
    answers: [notNow('知道了')],
  }),
  'gunners-unready'(): Scene | undefined {
    const gunners = largestOfGuns()
    if (!gunners) return
    const { name, prov, men } = gunners
    return {
      tag: '兵部 · 新军',
      title: '炮营改制 · 章程未备',
      body: `以【${name}】（${prov || '驻地未定'} · ${men}万）改制新建陆军——老卒娴火器，费减半、成军速，唯须：\n${listed(FOR_OLD)}`,
      answers: [notNow('知道了')],
    }
  },
})

// ---- what it is armed with

interface Armament {
  name: string
  men?: number
  morale: number
}
/** the better of two drives out the other */
const ARMAMENTS: readonly (readonly (readonly [reforms: readonly string[], brings: Armament])[])[] = [
  [
    [['suifa'], { name: '燧发枪', men: 1.2, morale: 8 }],
    [['lumi'], { name: '鲁密铳·佛郎机鸟铳', men: 0.6, morale: 4 }],
  ],
  [
    [['hongyi'], { name: '红衣大炮', morale: 6 }],
    [['zhupao'], { name: '官窑铸炮', morale: 4 }],
  ],
  [[['cheying', 'zhanche'], { name: '偏厢战车', morale: 3 }]],
]
const armaments = (): Armament[] => ARMAMENTS.flatMap((choice) => choice.find(([reforms]) => reforms.some(hasTech))?.[1] ?? [])
const namesOf = (arms: readonly Armament[]): string => arms.map(({ name }) => name).join('、')

// ---- from nothing

function raiseNew(): void {
  const arms = armaments()
  const equipment = namesOf(arms)
  const prov = gatheringProvince()
  change({ treasury: -80, grain: -100, energy: -10, people: -6, wenguan: -3, army: 8 })
  const { men } = foundUnit({
    id: 'xinjun',
    name: '新建陆军',
    kind: 'bu',
    men: arms.reduce((sum, { men = 0 }) => sum + men, 4),
    morale: arms.reduce((sum, { morale }) => sum + morale, 58),
    supply: 55,
    prov,
    note: `${equipment ? `${equipment}列阵` : '火器尚简，专恃纪律'}，耗饷甚巨，然野战可恃。`,
  })
  ordered({
    log: `诏立新建陆军 ${men}万${equipment && ` · ${equipment}`}`,
    said: `新建陆军成军 ${men} 万于${prov}。${equipment && `器装：${equipment}。`}此后${prov}所征步军，入伍优先编入新建陆军。`,
    ms: 5200,
  })
}

// ---- from the largest camp of gunners

function largestOfGuns(): ArmyUnit | undefined {
  const camps = S.forces.ming.filter((unit) => unit.kind === 'pao' && unit.men >= 2 && !unit._garrison && !onRoad(unit))
  return camps.length ? camps.reduce((most, unit) => (unit.men > most.men ? unit : most)) : undefined
}

function convert(unit: ArmyUnit): void {
  const equipment = namesOf(armaments())
  const prov = gatheringProvince()
  const { name } = unit
  change({ treasury: -40, grain: -50, energy: -8, people: -3, wenguan: -2, army: 8 })
  giveId(unit, 'xinjun')
  Object.assign(unit, { name: '新建陆军', kind: 'bu', prov, note: `${equipment}列阵。火器为骨、纪律为魂，耗饷甚巨，然野战可恃。` })
  delete unit.label
  delete unit._origName // its old name is gone with the old camp
  enlarge(unit, 0.5)
  gain(unit, 'morale', 10)
  gain(unit, 'supply', 5)
  ordered({
    log: `诏以${name}改制新建陆军 ${unit.men}万 · ${equipment}`,
    said: `${name}拔营赴${prov}，改制新建陆军——老卒娴火器，成军甚速（士气+10、补给+5、兵+0.5万）。器装：${equipment}。此后${prov}征步军优先补入新军。`,
    ms: 5600,
  })
}
