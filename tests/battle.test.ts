import { describe, expect, test } from 'vitest'
import { random, seedWith } from '../www/core/random'
import { forceRatio, initArmies } from '../www/military/battle/rules/armies'
import { type BattleState, type Outcome, placed } from '../www/military/battle/rules/battle'
import { begin, fight, ordersOf } from '../www/military/battle/rules/bout'
import { battleEvent } from '../www/military/battle/rules/events'
import { preset, send, swap } from '../www/military/battle/rules/formation'
import { newBout } from '../www/military/battle/rules/happening'
import { reportText } from '../www/military/battle/rules/intents'
import type { BattleUnit, Kind } from '../www/military/battle/rules/kinds'
import { getQ, parseUnits, practice, readRequest } from '../www/military/battle/rules/request'
import { judgeBattle, resData, verdict } from '../www/military/battle/rules/verdict'

// The rules of a battle, without its page: an address becomes two armies, and one function plays a bout.

const line = (units: readonly BattleUnit[] | undefined): string => (units ?? []).map(({ t, men, mor }) => `${t} ${men} ${mor}`).join(', ')
const deployed = (address: string): BattleState => {
  const battle = initArmies(readRequest(address))
  battle.bench.splice(0).forEach((unit, cell) => {
    battle.mine[cell] = unit
  })
  return battle
}
/** On the field, with the enemy's mind made up. */
function fighting(address: string, intent?: string): BattleState {
  const battle = deployed(address)
  begin(battle)
  if (intent) battle.intent = battle.shown = intent
  return battle
}
const told = (battle: BattleState, order: string): string =>
  fight(battle, order)
    .flatMap(({ lines }) => lines.map(({ text }) => text))
    .join('\n')

describe('the address', () => {
  test.each([
    ['baqi.9.1,bj,bj.0,hu.x,ws.1e999', false, 'baqi 9100 82, bj 1000 60, bj 1000 60, hu 1000 66, ws 1000 42'],
    ['hd.4,jb.2.6', true, 'hd 4 55, jb 3 80'],
    ['bj.1,toString.5,__proto__.5,<b>.5,qi.2', false, 'bj 1000 60, qi 2000 68'],
    [Array(14).fill('bj.1').join(','), false, Array(10).fill('bj 1000 60').join(', ')],
    ['nobody.3', false, ''],
  ])('%s', (list, sea, units) => expect(line(parseUnits(list, sea))).toBe(units))

  test('what it does not say, or says wrongly, is as usual', () => {
    const { diff, gen, wq, mode } = readRequest('?diff=HARD&gi=7&wq=spring&mode=air')
    expect([diff, gen.id, wq, mode]).toEqual(['normal', 'wsg', undefined, 'land'])
    expect([readRequest('?gi=-3&diff=iron').diff, readRequest('?gi=-3').gen.id, readRequest('?mode=sea&gname=%E9%83%91').gen.name]).toEqual([
      'hard',
      'luxs',
      '郑',
    ])
    expect(placed(initArmies(readRequest('')).bench)).toHaveLength(8)
    expect(placed(initArmies(practice('?my=bj.1', 'sea', 0)).bench)).toHaveLength(9)
    expect(() => getQ('?my=%E9%8', 'my')).toThrow()
  })

  test.each([
    ['my=ws.8&eq=0', 20],
    ['my=ws.8&eq=0&ab=100', 26],
    ['my=bj.8&eq=1&ab=50&mr=80', 72],
  ])('%s tunes the morale step by step', (query, morale) => expect(initArmies(readRequest(query)).bench[0]?.mor).toBe(morale))

  test('the enemy is as strong as the level says, and warned of', () => {
    const men = (diff: string) => initArmies(readRequest(`my=bj.10&foe=baqi.9.1&diff=${diff}`)).foes[0]?.men
    expect([men('easy'), men('normal'), men('iron')]).toEqual([6825, 9100, 11830])
    const warned = (mine: number, foe: number) => forceRatio(initArmies(readRequest(`my=bj.${mine}&foe=mg.${foe}`)))?.text.slice(2, 6)
    expect([warned(5, 10), warned(10, 15), warned(16, 10), warned(10, 10)]).toEqual(['敌倍于我', '敌众我寡', '我众敌寡', undefined])
  })
})

describe('the formation', () => {
  test('a set one takes who is there, and leaves nobody behind while there is room', () => {
    const battle = initArmies(readRequest('my=ws.9,xj.9,bj.7,bj.8,hu.5'))
    preset(battle, 'fengshi')
    preset(battle, 'fangyuan')
    preset(battle, 'nonsense')
    expect(battle.mine.map((unit) => unit?.t ?? '')).toEqual(['xj', 'bj', 'hu', 'bj', '', '', 'ws', '', '', ''])
    for (const army of [Array(10).fill('jb.4'), ['jb.4', 'pj.4', 'hc.3']]) {
      const fleet = initArmies(readRequest(`mode=sea&my=${army}`))
      preset(fleet, 'cheying')
      expect([placed(fleet.mine).length, placed(fleet.bench)]).toEqual([army.length, []])
    }
  })

  test('one step to a neighbour in a bout, not round the end of a row', () => {
    const battle = fighting('my=bj.1,qi.1,hu.1,ws.1,che.1')
    expect([swap(battle, 4, 5), swap(battle, 0, 6), swap(battle, 7, 2)]).toEqual([undefined, undefined, undefined])
    expect(swap(battle, 2, 7)?.text).toBe('【变阵】神机营移驻后军。')
    expect(swap(battle, 0, 1)).toBeUndefined()
    fight(battle, 'drum')
    expect(swap(battle, 0, 1)?.text).toBe('【变阵】边军步卒移驻前军·左，轻骑换位。')
  })
})

describe('a bout', () => {
  test('whoever has nobody placed in front still strikes back from behind', () => {
    const battle = fighting('my=bj.9,bj.9,bj.9,bj.9,bj.9&foe=baqi.9,baqi.9,baqi.9,baqi.9,baqi.9', 'feint')
    const struck = fight(battle, 'drum').flatMap(({ blows }) => blows)
    for (const side of ['mine', 'foes']) expect(new Set(struck.filter((blow) => blow.side === side).map(({ cell }) => cell)).size, side).toBe(5)
  })

  test.each([
    ['volley', 'my=hu.9,bj.9&foe=mg.9', 5],
    ['charge', 'my=jd.9,bj.9&foe=mg.9', 6],
    ['charge', 'my=qi.9,bj.9&foe=mg.9', 4],
    ['broad', 'mode=sea&my=pj.9,fj.9&foe=hd.9', 5],
  ])('after a %s with %s in the first, it can be ordered again in the %ith', (order, address, ready) => {
    const battle = fighting(address, address.includes('sea') ? 'stand' : 'smash')
    fight(battle, order)
    const barred = () => ordersOf(battle).find(({ id }) => id === order)!.barred!(battle)
    while (barred() && battle.bout < 20) {
      for (const unit of [...placed(battle.mine), ...placed(battle.foes)]) Object.assign(unit, { men: unit.men0, mor: 90, rout: undefined })
      delete battle.over
      expect(fight(battle, order)).toEqual([])
      fight(battle, ordersOf(battle).find(({ barred }) => !barred)!.id)
    }
    expect(battle.bout).toBe(ready)
  })

  test('who only holds is protected less and less', () => {
    const battle = fighting('my=che.9&foe=mg.9', 'smash')
    const taken = Array.from({ length: 7 }, () => {
      const bout = newBout(battle)
      ordersOf(battle)
        .find(({ id }) => id === 'hold')!
        .act(bout)
      return Math.round(bout.takeMul * 100)
    })
    expect(taken).toEqual([55, 62, 69, 76, 83, 85, 85])
  })

  test('a wind that is won serves the next bout, once', () => {
    const battle = fighting('mode=sea&my=fj.9&foe=hd.9')
    battle.upwind = true
    const bout = newBout(battle)
    expect([bout.upwind, battle.upwind]).toEqual([true, undefined])
  })

  test('scouts who were deceived are found out, and the enemy is named after his land', () => {
    const battle = fighting('my=bj.9,bj.9,bj.9&foe=baqi.9&ff=punish_%E8%8E%AB%E5%8D%A7%E5%84%BF', 'bomb')
    expect(reportText(battle)).toBe('敌身毒炮手正在装填')
    battle.shown = 'feint'
    expect(told(battle, 'drum')).toContain('其身毒炮手正在装填，我军应对已迟')
  })

  test('help for the enemy takes a free cell in front, then behind, then one of those who ran; he has no more than ten', () => {
    const battle = fighting(`my=bj.9&foe=${Array(8).fill('baqi.9').join(',')}`)
    /** where it stands, if it comes at all */
    const help = (): number => {
      const before = [...battle.foes]
      for (let i = 0; i < 100; i++) {
        battleEvent(newBout(battle))
        const cell = battle.foes.findIndex((unit, cell) => unit !== before[cell])
        if (cell >= 0) return cell
      }
      return -1
    }
    expect([help(), help(), help()]).toEqual([8, 9, -1])
    Object.assign(battle.foes[3]!, { rout: true })
    expect([help(), battle.gone.length, battle.foeStart]).toEqual([3, 1, 84_000])
  })
})

describe('the end', () => {
  const standing = (mine: number, foes: number): BattleState => {
    const battle = fighting('my=bj.100&foe=mg.100')
    battle.mine[0]!.men = mine * 1000
    battle.foes[0]!.men = foes * 1000
    return battle
  }
  test.each<[number, number, Outcome]>([
    [62, 53, 'foeRetreat'],
    [55, 60, 'draw'],
    [40, 50, 'myRetreat'],
  ])('with %i and %i in a hundred left, the judge says %s', (mine, foes, how) => expect(judgeBattle(standing(mine, foes))).toBe(how))

  test('who ran may come back, and the page says what the game is told', () => {
    const battle = fighting('my=bj.38,ws.2&foe=baqi.9,mg.2&bn=%E5%B9%BF%E5%AE%81')
    Object.assign(battle.mine[0]!, { men: 29_950 })
    Object.assign(battle.mine[1]!, { rout: true })
    Object.assign(battle.foes[1]!, { rout: true })
    battle.over = 'lose'
    expect(resData(battle)).toEqual({ how: 'lose', myLossPct: 22, foeLossPct: 10, rounds: 1 })
    expect(verdict(battle)).toMatchObject({ title: '广宁之败', text: expect.stringContaining('折损约8.8千') })
  })

  test.each([
    ['山西会战', '入城固守'],
    ['收复河南', '退回大营'],
  ])('%s: whoever must give up withdraws to %s', (bn, where) => {
    expect(verdict({ ...fighting('my=bj.9&foe=baqi.9'), bn, over: 'myRetreat' }).text).toContain(where)
  })

  test('who never left the bench is not among the dead', () => {
    const battle = initArmies(readRequest('my=bj.10,bj.30&foe=baqi.9'))
    send(battle, 0, 2)
    expect(resData(battle).myLossPct).toBe(0)
    begin(battle)
    battle.mine[2]!.men = 2000
    expect([resData(battle).myLossPct, judgeBattle(battle)]).toEqual([20, 'myRetreat'])
  })

  test.each([
    ['红毛夷（和兰）', '夹板巨舰'],
    ['日本·德川幕府', '倭船'],
    ['苦夷诸部', '敌舰'],
    ['番寇', '寇船'],
  ])('%s sail %s', (fn, ships) => {
    const battle = { ...fighting('mode=sea&my=fj.9&foe=hd.9'), fn, over: 'win' as const }
    expect(verdict(battle).text).toContain(`${fn}${ships}或焚或遁`)
  })

  test('any battle ends after ten bouts at most, and nobody rises from the dead', () => {
    const kinds: Readonly<Record<string, Kind[]>> = {
      land: ['ws', 'bj', 'jd', 'qi', 'hu', 'xj', 'che', 'baqi', 'bazu', 'mg', 'hj'],
      sea: ['sc', 'fj', 'hc', 'pj', 'jb', 'hd', 'kd'],
    }
    const ends = new Set<string>()
    for (let seed = 1; seed <= 600; seed++) {
      seedWith(seed)
      const mode = seed % 2 ? 'land' : 'sea'
      const army = () =>
        Array.from(
          { length: 1 + Math.floor(random() * 10) },
          () => `${kinds[mode]![Math.floor(random() * kinds[mode]!.length)]}.${1 + Math.floor(random() * 9)}`,
        ).join(',')
      const diff = ['easy', 'normal', 'iron'][seed % 3]
      const battle = fighting(`mode=${mode}&diff=${diff}&gi=${seed % 3}&wq=${seed % 4}&my=${army()}&foe=${army()}`)
      while (!battle.over) {
        const orders = ordersOf(battle).filter(({ barred }) => !barred?.(battle))
        const { bout } = battle
        expect(fight(battle, orders[Math.floor(random() * orders.length)]!.id).length).toBeGreaterThan(0)
        expect(battle.bout).toBe(bout + 1)
      }
      const { how, myLossPct, foeLossPct, rounds } = resData(battle)
      ends.add(`${mode} ${how}`)
      expect(rounds).toBeLessThanOrEqual(11)
      for (const share of [myLossPct, foeLossPct]) expect(share >= 0 && share <= 100, `seed ${seed}: ${share}`).toBe(true)
      for (const { men, men0, mor } of [...placed(battle.mine), ...placed(battle.foes)])
        expect(men >= 0 && men <= men0 && mor >= 0 && mor <= 95).toBe(true)
    }
    expect(ends.size).toBeGreaterThanOrEqual(8)
  })
})

test.each([
  ['归化城之役', '雪'],
  ['升龙受降', '雨'],
])('in winter the powder at %s gets wet from %s', (bn, wet) => {
  seedWith(1)
  const seen = Array.from({ length: 60 }, () => initArmies(readRequest(`wq=4&bn=${bn}`)).wet)
  expect(new Set(seen)).toEqual(new Set([undefined, wet]))
})
