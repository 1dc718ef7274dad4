import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { ConsortRecord, PrinceRecord, PrincessRecord } from '../www/family/person'
import { buttons, heading, logged, newDevice, notice, openApp, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The emperor's consorts and children.

beforeEach(() => newDevice())

const MEANS = { energy: 60, neichu: 60, harem: 50, authority: 50, wenguan: 50, xungui: 50, treasury: 100 }
const prince = (name: string, changes: Partial<PrinceRecord> = {}): PrinceRecord => ({ id: name, name, born: 1630, mother: '', ...changes })
const princess = (name: string, changes: Partial<PrincessRecord> = {}): PrincessRecord => ({ id: name, name, born: 1630, ...changes })
const lady = (id: string): ConsortRecord => reign().haremLadies.find((one) => one.id === id)!
const barred = (words: string): string | undefined => buttons().find(({ textContent }) => textContent!.includes(words))?.title
async function settle(step: 'resolveHaremBirths' | 'resolvePrinceLessons' | 'tellVacated'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text.replace(/<[^>]*>/g, '')).join('\n')
}
const clamp = async (): Promise<void> => (await import('../www/core/keepers')).clamp()
const names = (): string[] => reign().princes.map(({ name }) => name)

test('a consort whom he visits long enough is with child; two or three quarters later it has a name', async () => {
  await rule({ year: 1630, quarter: 2, ...MEANS })
  ops().showHarem()
  press('田贵妃')
  let visits = 0
  for (; !lady('hz_tian').withChild; visits++) {
    reign().energy = 60
    press('宠 幸')
  }
  expect([lady('hz_tian').favor, reign().flags.linxing]).toEqual([Math.min(100, lady('hz_tian').favor), visits])
  expect(notice()).toContain('似有喜兆')
  expect(barred('宠 幸')).toMatch(/有孕在身.*（约 [23] 季临盆）/)
  const quarters = lady('hz_tian').birthIn!
  for (let i = 1; i < quarters; i++) expect(await settle('resolveHaremBirths')).toBe('')
  expect(await settle('resolveHaremBirths')).toMatch(/田贵妃诞下(皇子，赐名 朱慈焕（慈字辈·火）|公主，赐名 朱婺娖)/)
  expect(await settle('resolveHaremBirths')).toBe('')
  const child = [...reign().princes, ...reign().princesses][0]!
  expect(child).toMatchObject({ motherId: 'hz_tian', motherTitle: '贵妃', born: 1630, quarter: 2 })
  expect([child.talent! <= 46, child.virtue! <= 50, lady('hz_tian').withChild]).toEqual([true, true, undefined])
  ops().showHarem(child.id)
  expect(text()).toContain(`${child.name}才${child.talent}`)
})

describe('names', () => {
  const FIRE = '焕灿炜烨煌焯烔烑煜煊燊炅炎烽熠烻焻烶焱焰炫炬炽烙炷炻烀焜煚煟煠燏燀燧燔燚爀熙焭煇煐煝'
  test('belong to one child each, in every generation', async () => {
    await rule({ generation: 1, emperorName: '朱慈烺', lineage: [{ heir: '朱和坤' }] as GameState['lineage'] })
    const { _allocPrinceName, _allocPrincessName, _sonZi } = await import('../www/family/children/names')
    reign().clanPrinces = [prince('朱和培')]
    reign().princesses = [princess('朱婺娖')]
    expect([_allocPrinceName(), _allocPrinceName(_sonZi(1)), _allocPrinceName('和', ['朱和垣']), _allocPrincessName()]).toEqual([
      '朱和垣',
      '朱怡钧',
      '朱和增',
      '朱婉淑',
    ])
    reign().princes = [...FIRE].map((letter) => prince(`朱慈${letter}`))
    expect(_allocPrinceName('慈')).toBe('朱慈焕焕') // those whom history knows keep theirs, born or not
  })

  test.each<[string, PrinceRecord[], string[]]>([
    ['of two namesakes the elder keeps it', [prince('朱慈焕', { born: 1632 }), prince('朱慈焕')], ['朱慈灿', '朱慈焕']],
    ['whom history knows keeps it always', [prince('朱慈烺'), prince('朱慈烺', { born: 1640, hist: true })], ['朱慈焕', '朱慈烺']],
    ['water does not follow fire', [prince('朱慈洛')], ['朱慈焕']],
    ['nobody is called a number', [prince('朱和嗣2')], ['朱和坤']],
    ['nor nothing at all', [prince('')], ['朱慈焕']],
    ['what is right stays', [prince('朱由楠'), prince('朱慈焕焕')], ['朱由楠', '朱慈焕焕']],
  ])('%s', async (_, princes, right) => {
    await rule({ princes })
    await clamp()
    expect(names()).toEqual(right)
  })
})

test.each<[string, number, Partial<PrinceRecord>, number, number]>([
  ['a baby', 1637, { motherTitle: '中宫' }, 46, 50],
  ['a boy of ten', 1627, {}, 64, 60],
  ['a man whose mother was nobody', 1600, {}, 65, 65],
  ['the same after years of lessons', 1600, { _tutorBonus: 10 }, 75, 75],
  ['the son of an empress', 1600, { motherTitle: '皇后' }, 78, 80],
  ['a dull one', 1600, { motherTitle: '皇后', persona: '平庸' }, 66, 80],
])('%s learns no more than this', async (_, born, changes, talent, virtue) => {
  await rule({ year: 1637, princes: [prince('朱慈焕', { born, talent: 99, virtue: 99, ...changes })] })
  await clamp()
  expect(reign().princes[0]).toMatchObject({ talent, virtue })
})

describe('a tutor', () => {
  const able = { persona: 'scholar', ability: 85, loyalty: 75 } as const
  test('is a man at court who has no other pupil, and teaches every quarter as far as the years allow', async () => {
    const tutor = someone({ ...able, pos: '礼部侍郎' })
    const [home, eunuch, busy] = [someone({ ...able, pos: '致仕归田' }), someone({ ...able, faction: '宦官' }), someone(able)]
    const soldier = someone({ ...able, persona: 'able', pos: '石砫土司·总兵' })
    const prefect = someone({ ...able, post: '江西', postRole: '知府' })
    const princes = [prince('朱慈焕', { talent: 40, virtue: 40, born: 1629 }), prince('朱慈灿', { tutorId: busy.id })]
    await rule({ year: 1637, ...MEANS, officials: [tutor, home, eunuch, busy, soldier, prefect], princes })
    ops().showHarem('朱慈焕')
    press('择 傅')
    expect([home, eunuch, soldier, prefect].filter(({ name }) => text().includes(name))).toEqual([])
    expect(text()).toContain('已任他傅')
    press(tutor.name)
    expect([tutor.loyalty, heading(), notice()]).toEqual([78, '朱慈焕', `${tutor.name}入直，傅朱慈焕读书。`])
    const talents = [40]
    for (let quarter = 0; quarter < 40; quarter++) {
      await settle('resolvePrinceLessons')
      talents.push(reign().princes[0]!.talent!)
    }
    expect(talents.slice(0, 3)).toEqual([40, 44, 45]) // slower, the nearer he comes
    expect(Math.max(...talents)).toBe(56)
    expect(reign().princes[0]).toMatchObject({ lessons: 40, _tutorBonus: 10, virtue: 60 })
    ops().jail(tutor, '贪墨')
    expect(await settle('tellVacated')).toContain(`朱慈焕之傅${tutor.name}系狱——教读中辍。`)
    expect(await settle('resolvePrinceLessons')).not.toContain('朱慈焕')
  })

  test('does not follow a prince to his seat, and neither does his father', async () => {
    const tutor = someone(able)
    await rule({ year: 1650, ...MEANS, officials: [tutor], princes: [prince('朱慈焕', { fiefed: '武昌府', tutorId: tutor.id })] })
    expect(await settle('resolvePrinceLessons')).toContain('朱慈焕离京')
    ops().showHarem('朱慈焕')
    press('亲 课')
    expect([reign().energy, notice()]).toEqual([60, expect.stringContaining('就藩')])
  })
})

test('whoever is dead, outcast or adopted out is no prince any more; who dies leaves his tutor, his land and his claim', async () => {
  const tutor = someone({ persona: 'scholar', ability: 80 })
  const princes = [prince('朱慈焕', { tutorId: tutor.id }), prince('朱慈灿', { deposed: true }), prince('朱慈炜', { _chuj: 1 })]
  const land = { status: 'annexed', morale: 50, unrest: 50, fief: { type: 'prince', id: '朱慈焕', name: '朱慈焕' } }
  await rule({ ...MEANS, princes, officials: [tutor], dominions: { 缅甸: land } as never }, { taizi: '朱慈焕' })
  ops().showHarem()
  expect(['朱慈焕', '朱慈灿', '朱慈炜'].map((name) => text().includes(name))).toEqual([true, false, false])
  const { crownPrince, princeDies, princeOf, _zfFind } = await import('../www/family/children/house')
  expect([crownPrince()?.name, princeOf('朱慈灿'), _zfFind('朱慈灿')?.name]).toEqual(['朱慈焕', undefined, '朱慈灿'])
  expect([princeDies(princes[0]!, '病薨'), princeDies(princes[0]!, '再薨')]).toEqual([true, false])
  expect([reign().flags.taizi, princes[0]!.tutorId, princes[0]!.deathCause, reign().dominions.缅甸!.fief]).toEqual([undefined, null, '病薨', null])
})

describe('a consort', () => {
  test('rises with her name, and her children call her by it; what she was at their birth stays', async () => {
    await rule({ ...MEANS, princes: [prince('朱慈焕', { mother: '沈常在', motherId: 'hz_shen', motherTitle: '常在' })] })
    ops().showHarem('hz_shen')
    press('晋 封')
    expect([lady('hz_shen').name, lady('hz_shen').favor, reign().neichu]).toEqual(['沈贵人', 48, 57])
    expect(reign().princes[0]).toMatchObject({ mother: '沈贵人', motherTitle: '常在' })
    press('降 位')
    press('降 位')
    press('降 位')
    expect([lady('hz_shen').name, lady('hz_shen').favor, notice()]).toEqual(['沈答应', 28, '位已至末。'])
    press('晋 封')
    expect([lady('hz_shen').name, notice()]).toEqual(['沈答应', expect.stringContaining('宠眷未洽')])
    expect(reign().officials.some(({ yin }) => yin)).toBe(false)
    ops().showHarem('hz_tian')
    press('晋 封')
    expect([lady('hz_tian').name, reign().officials.find(({ yin }) => yin)?.yin]).toEqual(['田皇贵妃', '田皇贵妃']) // her family rises too
    expect(buttons().some(({ textContent }) => textContent!.includes('册立中宫'))).toBe(false)
  })

  test('becomes empress when there is none, and cannot be sent away any more', async () => {
    await rule({ ...MEANS })
    lady('hz_zhou').dead = true
    ops().showHarem('hz_tian')
    press('册立中宫')
    expect([lady('hz_tian').name, lady('hz_tian').title, reign().neichu, reign().authority]).toEqual(['田皇后', '中宫', 50, 52])
    expect(buttons().some(({ textContent }) => /放出宫|晋 封|册立中宫/.test(textContent!))).toBe(false)
  })

  test('who was sent home stays there, and one who is called like a late emperor’s widow stays here', async () => {
    await rule({ ...MEANS }, { taiFei: [{ name: '袁贵妃', title: '太妃' }] })
    ops().showHarem('hz_shen')
    press('放出宫')
    press('再想想')
    expect([heading(), reign().neichu]).toEqual(['沈常在', 60]) // back where he was asked, not out of the palace
    press('放出宫')
    press('放 归')
    expect([lady('hz_shen'), reign().neichu, notice()]).toEqual([undefined, 59, expect.stringContaining('归宁母家')])
    window.dispatchEvent(new Event('pagehide'))
    await openApp()
    press('已阅读并同意')
    press('继续')
    ops().showHarem('hz_yuan')
    expect([lady('hz_shen'), heading(), text().includes('慈宁宫')]).toEqual([undefined, '袁贵妃', true])
  })

  test('is chosen from three strangers, or from none; ten are enough', async () => {
    await rule({ ...MEANS })
    ops().showHarem()
    press('选秀纳妃')
    const cards = buttons().filter(({ textContent }) => textContent!.includes('点 此 女'))
    const families = cards.map((card) => card.querySelector('strong')!.textContent![0])
    expect(new Set([...families, '周', '田', '袁', '沈', '李']).size).toBe(8)
    press('一个不留')
    expect([reign().energy, reign().neichu]).toEqual([60, 60])
    for (let n = reign().haremLadies.filter(({ dead }) => !dead).length; n < 10; n++) {
      Object.assign(reign(), { energy: 60, neichu: 60 })
      press('选秀纳妃')
      press('点此女')
      expect([reign().energy, reign().neichu]).toEqual([54, 55])
    }
    reign().energy = 60
    press('选秀纳妃')
    expect([notice(), new Set(reign().haremLadies.map(({ name }) => name[0])).size]).toEqual(['掖廷已满，不宜再纳。', 11])
  })
})

test('a princess of fourteen marries once: into a noble house, or to the son of a man in office', async () => {
  const father = someone({ pos: '礼部尚书', pin: 2 })
  const others = [someone({ pos: '革职闲住', pin: 2 }), someone({ faction: '宦官', pin: 2 }), someone({ pin: 7 })]
  const princesses = [princess('朱婺娖'), princess('朱婉淑'), princess('朱静姝', { born: 1631 })]
  await rule({ year: 1644, ...MEANS, officials: [...others, father], princesses })
  ops().showHarem('朱静姝')
  expect(barred('议下嫁')).toContain('尚未及笄')
  press('朱婺娖')
  press('议下嫁')
  press('下嫁大臣之子')
  expect([father.loyalty, reign().neichu, reign().princesses[0]]).toEqual([
    62,
    55,
    expect.objectContaining({ married: 1, consort: `${father.name}之子` }),
  ])
  expect([heading(), text().includes('议下嫁')]).toEqual(['朱婺娖', false])
  father.dead = true
  press('朱婉淑')
  press('议下嫁')
  press('下嫁大臣之子')
  expect(notice()).toContain('朝无适龄臣子')
  press('下嫁勋戚之家')
  expect([reign().neichu, reign().xungui, reign().princesses[1]!.consort]).toEqual([50, 53, '勋戚子'])
  expect(logged).toEqual([])
})
