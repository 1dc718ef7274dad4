import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Expedition } from '../www/military/war/expedition'
import type { Battle, Phase } from '../www/military/war/quarter/phase'
import type { OfficialRecord } from '../www/officials/register/official'
import { astray } from './astray'
import { campaign } from './campaign'
import { answers, buttons, dismiss, heading, lettersOf, newDevice, notice, openApp, ops, press, reign, seeVideo, text, wait } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { rule } from './quarters'
import { someone } from './someone'

// What the emperor reads after a battle and what he orders; the men behind it: martyrs, prisoners, the keeper of the grain.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/offices')
  await import('../www/officials/roster')
  await import('../www/court/season')
  await import('../www/military/war')
  const { offer } = await import('../www/core/ops')
  offer({ askDatedStory: () => false, askFeat: () => false })
})

const official = (changes: Partial<OfficialRecord> = {}): OfficialRecord => {
  const found = someone(changes)
  reign().officials.push(found)
  return found
}

interface Case {
  tid?: string
  stage?: number
  men?: number
  phase?: Phase
  /** how many men each unit may have */
  places?: number
  army?: Partial<Expedition>
  told?: Partial<Battle>
  state?: Partial<GameState>
}
const BATTLE: Battle = {
  ...{ won: false, stage: 0, name: '某地之役', loss: 0.16, authority: 0, army: 0, people: 0, tier: 0, loot: 0 },
  ...{ foe: 8, dead: 1.6, wound: 1.2, cap: 0.3 },
}
/** A battle has just been fought, and its window opens. */
async function fought(won: boolean, about: Case = {}): Promise<Expedition> {
  const { tid = 'liao', stage = 1, men = 6, phase = won ? 'victory' : 'defeat', places } = about
  await rule({ year: 1630, treasury: 300, grain: 400, authority: 60, army: 60, armsQ: 60, partyHeat: 20, ...about.state })
  ops()._migrateForceKinds()
  const { drawOut } = await import('../www/military/register/field')
  const { stampNow } = await import('../www/core/calendar')
  const { goOn } = await import('../www/core/shell/questions')
  const { ming } = reign().forces
  const { id: genId, name: genName } = official({ faction: '军门', campaign: 1 })
  const army = campaign({ tid, genId, genName, official: true, ...about.army })
  reign().expedition = army
  army.men = army.men0 = drawOut(ming, men, army.drawn)
  army.round = { at: stampNow(), phase, battle: { ...BATTLE, won, ...about.told }, told: [] }
  if (places) for (const unit of ming) unit.cap = places
  reign().wars = { [tid]: { stage } }
  reign().flow = { phase: 'war', had: 1 }
  goOn()
  return army
}
const barredAnswers = (): string[] =>
  answers().flatMap((button) => (button.getAttribute('aria-disabled') ? [lettersOf(button.querySelector('b'))] : []))
const offered = (words: string): boolean => buttons().some((button) => button.textContent!.includes(words))

describe('after a victory', () => {
  it.each([
    ['liao', 4, false],
    ['beifa', 2, false],
    ['nihon', 1, false],
    ['nihon', 2, true],
    ['chahar', 1, true],
  ])('%s offers to submit after %i battles: %s', async (tid, stage, submits) => {
    await fought(true, { tid, stage })
    expect(offered('受其请降')).toBe(submits)
  })

  it('an accepted surrender ends the war: the land is a vassal and the army comes home', async () => {
    await fought(true, { tid: 'chahar' })
    press('受其请降')
    expect([heading(), text().includes('察哈尔部已入藩籍')]).toEqual(['漠南之役 · 受降', true])
    press('班师回朝')
    const { expedition, dominions, flags, wars } = reign()
    expect([expedition, dominions.察哈尔部!.status, flags.chahar, wars!.chahar!.stage, heading()]).toEqual([null, 'vassal', 1, 2, ''])
  })

  it('when 后金 submits, a third of its army is left, and it is asked who rules its home, as after a victory', async () => {
    await fought(true, { tid: 'jianzhou', stage: 2 })
    reign().forces.qing.men = 20
    press('受其请降')
    expect(reign().forces.qing.men).toBeCloseTo(7, 1)
    press('班师回朝')
    expect(heading()).toBe('后金故地 · 设省抑或都司')
  })

  it('what cannot be paid is barred, and so is a second pursuit; nothing ends by pressing it', async () => {
    await fought(true, { men: 7.4, state: { treasury: 14 } })
    expect(barredAnswers()).toEqual(['犒赏三军（国库-15万）', '乘胜追击'])
    press('乘胜追击')
    expect([heading(), notice().includes('44万')]).toEqual(['某地之役 · 大捷', true])
    await fought(true, { army: { chain: 1 } })
    expect([barredAnswers(), text().includes('须回营休整一季')]).toEqual([['乘胜追击'], true])
  })

  it('prisoners fill the gaps of those who fight, up to a fifth of the army', async () => {
    const army = await fought(true, { men: 10, places: 20, army: { foeCap: 3 } })
    press('收降补缺')
    expect([army.men, army.foeCap, army._drafted, reign().army, astray()]).toEqual([12, 1, 2, 58, []])
    const { soundState } = await import('../www/core/saves/check')
    expect(soundState(JSON.parse(JSON.stringify(reign())))!.expedition!.men0).toBe(10) // who joined did not march out
    expect(barredAnswers()).toContain('收降补缺 · 择精壮补诸军缺额')
  })

  it('a commander who decides by himself only reports', async () => {
    const army = await fought(true, { army: { dushi: 1, mode: 'dushi' } })
    expect(answers()).toHaveLength(1)
    press('知道了')
    expect([army.camp, heading()]).toEqual([1, ''])
  })
})

describe('after a defeat', () => {
  it('its causes are named, each once', async () => {
    const army = await fought(false, { tid: 'liao', army: { p: 0.2, eqWeak: { k: 'ma', r: 0.62 } }, told: { tier: 3, loss: 0.32 } })
    for (const cause of ['逾三成', '战马仅敷62%', '坚城深垒', '众寡之势已悬', '请斩失律之将']) expect(text()).toContain(cause)
    press('固守休整')
    expect([army.eqWeak, army.camp]).toEqual([undefined, 1])
  })

  it('who is not cared for deserts; who is paid stays', async () => {
    await fought(false, { men: 4.6 })
    const camps = (): number => reign().forces.ming.reduce((sum, { men }) => sum + men, 0)
    const men = camps()
    press('发帑抚军')
    expect([heading(), reign().treasury, reign().army]).toEqual(['某地之役 · 败绩', 291, 63])
    press('班师回朝')
    expect(camps()).toBeCloseTo(men + 4.6, 5)
    await fought(false, { men: 4.6 })
    const before = camps()
    dismiss() // and rests
    expect([reign().army, astray()]).toEqual([58, []])
    expect(camps()).toBeLessThan(before * 0.985)
    wait(9000) // how the army rests is told first
    expect(notice()).toMatch(/逃卒渐多（\d+ 人）/)
  })

  it('an empty treasury bars a new attack, and a video helps it once a quarter', async () => {
    await fought(false, { men: 4.6, state: { treasury: 5 } })
    expect(barredAnswers()).toEqual(['发帑抚军 · 恤死安伤（国库-9万）', '严旨再战'])
    press('看广告 · 义民输捐')
    seeVideo()
    expect([reign().treasury, heading(), barredAnswers()]).toEqual([30, '某地之役 · 败绩', []])
    reign().treasury = 5
    press('看广告 · 犒军重振')
    seeVideo()
    expect([offered('义民输捐'), offered('犒军重振')]).toEqual([false, false])
  })

  it('what a video still owes the beaten comes after a restart, and is not offered again', async () => {
    const { videos } = pretendContainer(new PretendedContainer())
    try {
      await fought(false, { men: 4.6 })
      for (const unit of reign().forces.ming) unit.morale = 50
      videos.next = 'killed'
      press('看广告 · 犒军重振')
      await vi.advanceTimersByTimeAsync(videos.loading + videos.length)
      await openApp({ at: '2026-10-02T08:05:00' })
      press('继位·继续')
      press('补领赏格')
      expect([heading(), offered('犒军重振'), reign().forces.ming[0]!.morale]).toEqual(['某地之役 · 败绩', false, 70])
    } finally {
      leaveContainer()
    }
  })

  it('stragglers who rally bring their surrounded commander out', async () => {
    const army = await fought(false, { army: { _drafted: 2 } })
    army.round!.surrounded = 1
    press('收拢残兵')
    seeVideo()
    expect([heading(), army.round!.surrounded, text().includes('夺围得脱，幸免于难')]).toEqual(['某地之役 · 败绩', undefined, true])
  })

  it.each([
    [1, 6, 'rests'],
    [2, 6, 'comes home'],
    [1, 1.4, 'comes home'],
  ])('with a defeat of degree %i and %f men, a commander who decides by himself %s', async (tier, men, then) => {
    await fought(false, { men, army: { dushi: 1, mode: 'dushi' }, told: { tier } })
    press('知道了')
    expect(reign().expedition?.camp ? 'rests' : 'comes home').toBe(then)
  })
})

it('a land that broke away is not plundered a second time', async () => {
  const army = await fought(true, { tid: 'nihon', stage: 4 })
  const { winWar } = await import('../www/military/war/final/victory')
  const { targetOf } = await import('../www/military/war/targets')
  const { _warRollbackFor } = await import('../www/realm/foreign/lands/rollback')
  const plundered = (): number => {
    const before = reign().treasury
    winWar(army, targetOf('nihon')!)
    return reign().treasury - before
  }
  expect(plundered()).toBeGreaterThanOrEqual(200)
  _warRollbackFor('日本')
  expect(plundered()).toBeLessThan(100)
})

it('the enemy’s household may be left undecided', async () => {
  await fought(true, { tid: 'jianzhou', stage: 2, phase: 'family' })
  const { foreign, harem } = reign()
  expect(heading()).toBe('俘眷区处')
  dismiss()
  expect([reign().expedition, reign().foreign, reign().harem, heading()]).toEqual([null, foreign, harem, ''])
})

it('rebels who held the capital lose neither a general nor a lady of the Jin', async () => {
  await fought(true, { tid: 'beifa', stage: 3, phase: 'family' })
  reign().flags.liaoRetaken = 1 // nobody of the Jin has come south
  const { captureChief } = await import('../www/military/war/settlement/captives')
  captureChief(ops().WAR_TARGETS.find(({ id }) => id === 'beifa')!)
  press('没入宫中')
  expect([reign().prisoners?.map(({ name }) => name), reign().haremLadies.at(-1)!.name]).toEqual([['踞京贼帅'], '高氏'])
})

describe('the roll of martyrs', () => {
  const general = { faction: '军门', pin: 4 }
  it.each([
    ['a soldier of great merit and low rank', { ...general, merit: 72 }, '侯'],
    ['one who could have been given it in life', { ...general, merit: 72, pin: 2 }, ''],
    ['a civil official', { merit: 60, pin: 5 }, '伯'],
    ['one who has earned less', { merit: 59, pin: 5 }, ''],
    ['one who had a title', { ...general, merit: 72, jue: { hao: '某', rank: '伯' } }, ''],
    ['a magistrate of no account', { pos: '某县知县', merit: 10, ability: 60 }, undefined],
  ])('%s', async (_, changes, rank) => {
    await rule({ year: 1630, quarter: 3 })
    const fallen = official(changes)
    ops()._zhonglieAdd(fallen, '殁于王事')
    ops()._zhonglieAdd(fallen, '又一次')
    const why = reign().zhonglie?.map((martyr) => martyr.why)
    if (rank === undefined) return expect([why, reign().fuMartyrs]).toEqual([undefined, undefined])
    expect(why).toEqual([rank ? expect.stringMatching(new RegExp(`^殁于王事 · 追封.+${rank}$`)) : '殁于王事'])
    ops().showZhonglie()
    expect(text()).toContain(`${fallen.name}`)
    expect(text()).toMatch(/崇祯.+秋/)
  })
})

it('a captive dies defiant or serves his captor, by the loyalty that he had when he was taken', async () => {
  const { newReport } = await import('../www/core/report')
  await rule()
  const captives = [55, 54, 54].map((loyalty, i) => {
    const taken = official({ loyalty, faction: '军门', pos: '某镇参将' })
    ops().jail(taken, '力竭被擒')
    taken.capturedBy = i < 2 ? 'qing' : 'kou'
    return taken
  })
  const { men } = reign().forces.qing
  const report = newReport()
  for (let i = 0; i < 60; i++) ops().captiveSeasonCheck(report)
  expect(captives.map(({ deathCause }) => deathCause)).toEqual(['殉国', '降敌', '降贼'])
  expect([report.lines.length, captives.filter(({ capturedBy, jailed }) => capturedBy || jailed)]).toEqual([3, []])
  expect(reign().forces.qing.men).toBeCloseTo(men + 0.6, 5)
  expect(reign().zhonglie).toMatchObject([{ name: captives[0]!.name, pos: '某镇参将', why: '陷敌营，骂贼不屈遇害' }])
})

/** Whatever has a fair chance fails now. */
async function badLuck(): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  let seed = 0
  do seedWith(++seed)
  while (random() < 0.95)
  seedWith(seed)
}

describe('prisoners of war', () => {
  const held = async (state: Partial<GameState> = {}, changes = {}): Promise<void> => {
    await rule({ ...state, prisoners: [{ name: '佟养性', ab: 60, note: '某人。', from: '辽东之役', triedQ: 0, ...changes }] })
  }
  it.each([
    [0.94, 0.95],
    [1.14, 1.14],
  ])('closing the window executes nobody; the sentence stirs the enemy from %f to %f', async (before, then) => {
    await held({ enemyRate: before, authority: 60 })
    ops().prisonerAct(0, 'execute')
    dismiss()
    expect([reign().prisoners!.length, heading()]).toEqual([1, '五军都督府 · 军务'])
    ops().prisonerAct(0, 'execute')
    press('准奏')
    expect([reign().prisoners, reign().flags._deadFoes, reign().authority]).toEqual([[], { 佟养性: 1 }, 62])
    expect(reign().enemyRate).toBeCloseTo(then, 5)
  })

  it('is sentenced as a traitor if he once served the Ming, whomever he led', async () => {
    await held({}, { chief: 1 })
    ops().prisonerAct(0, 'execute')
    expect(text()).toContain('在大明的旧衔')
  })

  it('is asked once a quarter, also by the emperor’s own letter; who comes over can teach', async () => {
    await held({ intel: 0 }, { coach: 'pao' })
    await badLuck()
    ops().prisonerAct(0, 'persuade')
    expect(notice()).toContain('背身不答')
    ops().prisonerAct(0, 'persuade')
    expect(notice()).toContain('来季再劝')
    reign().quarter = 2
    reign().intel = 150 // nobody withstands both
    ops().prisonerAct(0, 'ad')
    seeVideo()
    const teacher = reign().officials.find(({ name }) => name === '佟养性')!
    expect(teacher).toMatchObject({ pos: '西洋炮师·教习', graft: 20, faction: '军门' })
    expect([reign().prisoners, reign().coaches]).toEqual([[], [{ id: teacher.id, name: '佟养性', kind: 'pao', left: 8 }]])
  })
})

it.each([
  ['京师(北直隶)', undefined],
  ['南直隶', 1],
] as const)('on the map a campaign sets out from the court, which sits in %s', async (seat, nanming) => {
  await rule({ nanming, expedition: campaign({ tid: 'beifa' }) })
  const { mapCampaigns } = await import('../www/realm/map/campaigns')
  const { anchorOf } = await import('../www/realm/map/holders')
  expect(mapCampaigns().arrows.map(({ from }) => from)).toEqual([anchorOf(seat)])
})

describe('the keeper of the grain', () => {
  it.each([
    [59, 5],
    [60, 8],
    [89, 22],
    [90, 26],
  ])('of ability %i saves %i percent', (ability, saved) => expect(ops()._liangCut(ability)).toBe(saved))

  it('serves one army, holds no province, and goes where he is called', async () => {
    const army = await fought(true)
    dismiss()
    const [first, second] = [official({ ability: 85 }), official({ ability: 92 })]
    const send = ({ id }: OfficialRecord): void => {
      ops().warLiangPick('expedition')
      ops().officialPickDo(id)
    }
    send(first)
    expect([first.pos, first.post, army.liang!.id]).toEqual(['随军督粮官（粮台省22%）', undefined, first.id])
    send(second)
    expect([first.pos, army.liang!.id]).toEqual(['候任京师', second.id])
    expect(ops().vacateOffice(second.id)).toEqual(['随军督粮官'])
    second.pos = '某省巡抚'
    expect(army.liang).toBeUndefined()
    send(first)
    ops().warLiangDismiss('expedition')
    expect([first.pos, second.pos, army.liang]).toEqual(['候任京师', '某省巡抚', undefined])
  })
})
