import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { number, register } from '../../../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { own, S } from '../../../../core/state'
import { membersOf } from '../../../../officials/factions/dealing'
import { partyOf } from '../../../../officials/offices/parties'
import { officePower } from '../../../../officials/offices/power'
import { courtiers } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { _qsJieMemorial } from '../rescripts'

// A party that holds too many offices: the throne is warned, and everybody else turns on it.

const POWERFUL = 40
const OVERWHELMING = 60
const FEWEST = 4

interface Strongest {
  party: string
  share: number
}
function strongestParty(): Strongest | undefined {
  const members = new Map<string, number>()
  for (const official of courtiers()) members.set(partyOf(official), (members.get(partyOf(official)) ?? 0) + 1)
  const power = officePower()
  let strongest: Strongest | undefined
  for (const [party, count] of members) {
    const share = power.share(party)
    if (party !== '中立' && count >= FEWEST && share >= POWERFUL && share > (strongest?.share ?? 0)) strongest = { party, share }
  }
  return strongest
}

export function weighParties(report: Report): void {
  const strongest = strongestParty()
  if (!strongest) return
  warn(strongest)
  envy(strongest, report)
}

function warn({ party, share }: Strongest): void {
  const { flags } = S
  if (share >= OVERWHELMING && !own(flags._qsBig ?? {}, party)) {
    flags._qsBig = { ...flags._qsBig, [party]: stampNow() }
    raise('party-above-throne', party, share)
  } else if (flags._qsJieQ !== stampNow() && chance(0.35)) {
    flags._qsJieQ = stampNow()
    _qsJieMemorial(party, share)
  }
}
function envy({ party, share }: Strongest, report: Report): void {
  if (share >= OVERWHELMING) {
    change({ partyHeat: 2 })
    for (const official of membersOf(party)) moveLoyalty(official, -1)
    report.line(
      `众矢之的：${party}权势占比 ${share}%——满朝侧目，弹章交攻，同党亦有首鼠两端者（党争烈度+2、其党官忠-1）。势大召怨，自古皆然。`,
      'warning',
    )
    return
  }
  change({ partyHeat: 0.5 })
  if (chance(0.5)) report.line(`${party}权势渐盛（占比 ${share}%）——侧目者渐多，攻讦日起（党争烈度+0.5）。`)
}

const partyAboveThrone = (party: string, share: number): Scene => ({
  tag: '权势 · 大患',
  title: `外廷但知有${party}，不知有陛下`,
  body: `吏部门外有个卖烧饼的，谁升了官，他比邸报早半日知道。有人问他宫里可有旨意，他朝${party}诸公的轿子努努嘴：「旨意还没散衙呢。」\n这句话传了一城，没有人觉得是笑话。<b>${party}权势占比 ${share}%</b>：或扶其对头，或借京察裁汰，或廷杖其魁，总要有人去动那几顶轿子。`,
  answers: [
    {
      t: '借京察痛裁其党',
      hint: '皇威须≥60：其党忠-6、烈度+8——威福之柄，收之桑榆',
      why: S.authority < 60 && '皇威未足六十——骤动大党，恐朝局翻覆。且忍之，徐图之。',
      change: { partyHeat: 8, authority: 2 },
      also() {
        for (const official of membersOf(party)) moveLoyalty(official, -6)
      },
      log: `借京察裁${party}`,
      said: `京察册上，${party}诸臣的考语一夜换过。卖烧饼的第二天没有出摊，说是还没听到准信。`,
    },
    {
      t: '隐忍优容，徐图良策',
      hint: '皇威-2、文官-1——其焰益张（其党权势仍炽）',
      change: { authority: -2, wenguan: -1 },
      said: `陛下按下不提。次日${party}诸公的轿子，从午门外多绕了一圈才走。`,
    },
  ],
})
scenes({ 'party-above-throne': partyAboveThrone })

flagsHold({ _qsBig: register(number) })
declare module '../../../../core/state' {
  interface Flags {
    /** when the throne was warned of each party, once in a reign */
    _qsBig: Record<string, QuarterStamp>
    /** the last rescript in a party's favour */
    _qsJieQ: QuarterStamp
  }
}
