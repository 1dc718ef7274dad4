import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { portraitSrc } from '../../core/reign/portraits'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { _ccOfficers, atCourt } from '../offices/at-court'
import { isPartisan, partyOf } from '../offices/parties'
import { isTrueEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { dlgMark } from '../voices/memory'
import { dlgSay } from '../voices/speaking'

// While party heat is high, the two largest parties at court fall out before the throne.

const HEAT = 55
const REST = 3
const MATTERS = ['赈务', '边饷', '铨选', '河工']

/** Who stands in the two ranks of the hall: officials, no eunuchs. */
export const inTheRanks = (): OfficialRecord[] => _ccOfficers().filter((official) => !isTrueEunuch(official))

/** Largest first; equals stand as the register meets them. */
function _topFactions(present: readonly OfficialRecord[]): OfficialRecord[][] {
  const parties = new Map<string, OfficialRecord[]>()
  for (const official of present.filter(isPartisan)) {
    const party = partyOf(official)
    parties.set(party, [...(parties.get(party) ?? []), official])
  }
  return [...parties.values()].sort((a, b) => b.length - a.length)
}

export function tryTingbian(): boolean {
  const now = _q4Now()
  if (S.partyHeat < HEAT || now < (S.flags._tbCD ?? 0) || !chance(0.4)) return false
  const [first, second] = _topFactions(inTheRanks())
  if (!first || !second) return false
  const accuser = pick(first)
  const defender = pick(second)
  S.flags._tbCD = (now + REST) as QuarterNumber
  const facB = partyOf(defender)
  const charge = dlgSay('tb_a', accuser, { facB })
  const reply = dlgSay('tb_b', defender, { nameA: accuser.name, facB })
  ops.sgUnlock('sg_tingbian')
  return raise('court-quarrel', accuser.id, defender.id, pick(MATTERS), charge, reply)
}

function quarrel(accuserId: string, defenderId: string, matter: string, charge: string, reply: string): Scene | undefined {
  const accuser = freeOfficial(accuserId)
  const defender = freeOfficial(defenderId)
  if (!accuser || !defender || !atCourt(accuser) || !atCourt(defender)) return // one of them may have been sent away meanwhile
  const [a, b] = [partyOf(accuser), partyOf(defender)]
  const both = `${nameOf(accuser)}、${nameOf(defender)}`
  const said = [charge, reply].filter(Boolean).join('\n')
  const ranks = `两班大臣各自捋袖，朝堂之上，剑拔弩张。党争烈度 <b>${Math.round(S.partyHeat)}</b>——陛下如何处置？`
  return {
    tag: '廷辩 · 当廷互劾',
    title: `${a} 与 ${b} 当廷撕破了脸`,
    body: `本日朝会，议及${matter}，两党一言不合，竟在御前撕破了脸：\n${said || `${nameOf(accuser)}先劾，${nameOf(defender)}抗声以对。`}\n${ranks}`,
    speaker: { src: portraitSrc(accuser.id, accuser), name: accuser.name, office: a },
    answers: [
      {
        t: `左袒${a}，斥${b}无状`,
        hint: `${a}弹冠相庆（其党忠心+3）· ${b}怀恨（其党忠心-5）· 党争+4——拉一派打一派，火只会更旺`,
        change: { partyHeat: 4 },
        also: () => moveParties({ [a]: 3, [b]: -5 }),
        said: `你扶着${a}压了${b}一头。朝堂暂静，暗流更急。`,
      },
      {
        t: `左袒${b}，斥${a}生事`,
        hint: `${b}称快（其党忠心+3）· ${a}衔怨（其党忠心-5）· 党争+4`,
        change: { partyHeat: 4 },
        also: () => moveParties({ [b]: 3, [a]: -5 }),
        said: `你反手扶了${b}。${a}诸臣，自此衔怨。`,
      },
      {
        t: '各罚俸半年，俱令退下',
        hint: '两党各-2忠心 · 党争-6 · 皇威+1——和稀泥也是帝王术',
        change: { partyHeat: -6, authority: 1 },
        also: () => moveParties({ [a]: -2, [b]: -2 }),
        said: '各打五十大板。两党都骂你，但朝堂安静了——党争烈度-6。',
      },
      {
        t: '廷杖为首二人，以儆效尤',
        hint: `${both} 各杖二十（忠心-8）· 两党股栗 · 党争-10 · 文官-3——威立了，怨也结了`,
        change: { partyHeat: -10, wenguan: -3 },
        also: () => [accuser, defender].forEach(flog),
        log: `廷杖${both}，以息廷辩`,
        said: `廷杖之下，两派俱栗。朝堂肃然——只是杖疮好医，心结难解。（${both} 忠心-8，党争-10，文官-3）`,
      },
    ],
  }
}
scenes({ 'court-quarrel': quarrel })

function moveParties(by: Readonly<Record<string, number>>): void {
  for (const official of S.officials) if (isFree(official)) moveLoyalty(official, by[partyOf(official)] ?? 0)
}
function flog(official: OfficialRecord): void {
  moveLoyalty(official, -8)
  dlgMark(official, 'grudge', 2)
}

declare module '../../core/state' {
  interface Flags {
    /** before this quarter the parties don't quarrel before the throne again */
    _tbCD: QuarterNumber
  }
}
