import { change } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { register, text } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { princes as ofHouse, princeAge } from '../../family/children/house'
import type { PrinceRecord } from '../../family/person'
import { nameOf } from '../../officials/register/names'
import { freeOfficial } from '../../officials/register/out-of-office'
import { diffZK } from './governed'

// Once two princes are past childhood, each party at court has one to back, and they fight each other through the tutors.

const PARTIES = ['东林', '浙党', '宦官'] as const
type Party = (typeof PARTIES)[number]

/** Who was sent to his seat, or locked up, is no use to anybody. */
const candidates = (): PrinceRecord[] => ofHouse().filter((prince) => !prince.fiefed && !prince._quanjin && princeAge(prince) >= 6)

export function _princeFactionTick(report: Report): void {
  const princes = candidates()
  if (southernScenario() || princes.length < 2) return
  const backed = S.flags._princeBack
  const stand = !!backed && Object.values(backed).every((name) => princes.some((prince) => prince.name === name))
  if (!stand) takeSides(princes, report)
  else if (chance(0.14 * diffZK())) feud(backed, princes, report)
}

function takeSides([elder, other]: readonly PrinceRecord[], report: Report): void {
  const before = S.flags._princeBack
  const [first, second] = [elder!.name, other!.name]
  S.flags._princeBack = { 东林: first, 浙党: second, 宦官: chance(0.5) ? first : second }
  change({ partyHeat: 6 })
  if (before) return report.line('诸皇子有去有留，各党另择其主——储位之议又起。党争烈度+6。', 'warning')
  S.log.push('诸皇子渐长，各党择主而事')
  raise('princes-backed')
}

const CHARGES = [
  '攻其党所拥皇子之师「教读无状」，实则争国本之先机',
  '弹的是皇子书房多领了两刀纸，争的是将来谁坐大殿',
  '各捧一叠皇子的窗课上殿，都说对面那叠是先生代写的',
  '都说对面那位皇子的先生教错了句读；书还没有翻开，错在哪一句已经写进了弹章',
]
/** One of them has no teacher yet. */
const CHARGES_OF_UNTAUGHT = [CHARGES[1]!, '弹的是一只挂在太庙柏树上的风筝；两边都说，那是对面那位皇子放的']
/** He has outgrown his schoolbooks. */
const CHARGES_OF_GROWN = [
  '弹的是皇子宫门外多拴了两匹马，争的是将来谁坐大殿',
  '都说对面那位皇子待客太勤；一位请的是茶，一位请的是酒，写进弹章，都成了「阴结外廷」',
  '一边说对面那位皇子好猎，一边说对面那位好静；好猎与好静，都写作「其志不小」',
]
const GROWN = 18
function feud(backed: Readonly<Record<Party, string>>, princes: readonly PrinceRecord[], report: Report): void {
  const attacker = pick(PARTIES)
  const drawn = pick(PARTIES)
  const attacked = drawn === attacker ? PARTIES[(PARTIES.indexOf(drawn) + 1) % PARTIES.length]! : drawn
  if (!backed[attacker] || !backed[attacked] || backed[attacker] === backed[attacked]) return
  change({ partyHeat: 4 })
  const rivals = princes.filter(({ name }) => [backed[attacker], backed[attacked]].includes(name))
  const taught = rivals.every(({ tutorId, study }) => tutorId || study)
  const charges = rivals.every((prince) => princeAge(prince) >= GROWN) ? CHARGES_OF_GROWN : taught ? CHARGES : CHARGES_OF_UNTAUGHT
  report.line(`${attacker}与${attacked}互讦于朝——${afresh('皇子之师', charges)}。党争烈度+4。`, 'warning')
  const tutor = freeOfficial(rivals.find(({ name }) => name === backed[attacked])?.tutorId)
  if (tutor && chance(0.3)) loss(tutor, 'loyalty', 3)
}

scenes({
  'princes-backed'(): Scene | undefined {
    const backed = S.flags._princeBack
    const princes = candidates()
    if (!backed || princes.length < 2) return
    const named = (name: string): string => `<b>${nameOf({ name })}</b>`
    return {
      tag: '国本 · 暗流',
      title: '各党暗拥皇子，朝局生波',
      body: `${princes.map(({ name }) => named(name)).join('、')}渐次长成。东林诸臣言必称长，说${named(backed.东林)}连打喷嚏都合乎礼；浙党逢人便夸${named(backed.浙党)}的字，夸得比字帖还贵。内侍两头都送蝈蝈笼，一样大小，一样多的糖。\n皇子们只当是玩伴多了。大臣们算的，是陛下身后的日子。`,
      answers: [
        {
          t: '严旨切责——朕之家事，诸臣何预',
          hint: '党争-6 · 然各党衔怨，攻讦转于暗处',
          change: { partyHeat: -6, wenguan: -2 },
          said: '切责之旨下，朝野肃然——然暗室之中，各党记账更勤了。',
          ms: 4200,
        },
        {
          t: '早立储贰，以绝窥伺',
          hint: '赴东宫册立——国本定则党争息，未得储位者一党必怨',
          why: !!S.flags.taizi && '储位已定，毋庸再议。',
          said: '册立大典，赴【宫闱▾·东宫】行——储位一定，名分自明。',
          ms: 4600,
        },
        {
          t: '且冷眼观之',
          hint: '各党自斗，陛下收渔人之利——党争+4',
          closing: true,
          change: { partyHeat: 4 },
          said: '你且冷眼旁观——只是这盘棋上，皇子也成了别人的子。',
          ms: 4200,
        },
      ],
    }
  },
})

flagsHold({ _princeBack: register(text) })
declare module '../../core/state' {
  interface Flags {
    /** whom each party backs, until he is gone */
    _princeBack: Record<Party, string>
  }
}
