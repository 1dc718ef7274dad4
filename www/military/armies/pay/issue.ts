import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { int } from '../../../core/random'
import { type Deed, type Outcome, tired, whyNotPaid } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { moveLoyalty } from '../../../officials/register/hearts'
import { forAll, forOne, ordered } from '../roster/action'
import { notNow } from '../words'
import { commanders } from './commanders'

// Grain and silver that the emperor sends to the camps, beyond what a quarter brings them by itself. The more the officials take
// on the way, the less arrives.

type Refused = string | false

/** `why` is asked once more: an answer may be given by name too. */
function send(why: Refused, issue: () => Outcome): void {
  if (why) tip(why)
  else ordered(issue())
}

// ---- to all of them, once a quarter

const fed = (): boolean => S.flags.forceFeedQ === stampNow()
const whyNotFed = (): Refused => (fed() && '本季已发过全军粮草。') || (S.grain < 18 && '漕粮不足十八万石。') || tired(3)
const forceFeedAll = (): void =>
  send(whyNotFed(), () => {
    S.flags.forceFeedQ = stampNow()
    change({ grain: -18, energy: -3 })
    const supply = Math.max(6, 12 - Math.round(avgGraft() / 25))
    for (const unit of S.forces.ming) gain(unit, 'supply', supply)
    return { log: `发粮补给全军 +${supply}`, said: `漕粮分发诸军，补给约 +${supply}。墨吏中饱者，到营略减。`, ms: 3600 }
  })

const paid = (): boolean => S.flags.forcePayQ === stampNow()
const PAID = '本季已发过全军饷银。'
const whyNotIssued = (): Refused => (paid() && PAID) || whyNotPaid({ treasury: 28, energy: 4 })
const whyNotPaidInFull = (): Refused => (paid() && PAID) || (S.treasury < 36 && '国库不足三十六万两。') || tired(4)

function payAll(silver: number, supply: number, morale: number, army: number): void {
  S.flags.forcePayQ = stampNow()
  change({ treasury: -silver, energy: -4, army })
  for (const unit of S.forces.ming) {
    gain(unit, 'supply', supply)
    gain(unit, 'morale', morale)
  }
  for (const official of commanders()) moveLoyalty(official, 1)
}
export const forcePayAll = (): void =>
  send(whyNotIssued(), () => {
    const graft = avgGraft()
    const supply = Math.max(4, 8 - Math.round(graft / 30))
    const morale = Math.max(3, 7 - Math.round(graft / 35))
    const skimmed = Math.min(30, Math.round(graft / 3))
    payAll(28, supply, morale, 2)
    return {
      log: `发饷抚军 补${supply}/士${morale}`,
      said: `欠饷补发——截流约 <b>${skimmed}%</b>（墨吏中饱，贪墨重则截流愈多），实到约 ${100 - skimmed}%：补给约 +${supply}、士气约 +${morale}。军心微振。`,
      ms: 4200,
    }
  })
export const forcePayPlus = (): void =>
  send(whyNotPaidInFull(), () => {
    payAll(36, 10, 9, 3)
    return {
      log: '加额厚发 足额到营',
      said: '加额厚发，层层喂饱——饷银足额到营：补给 +10、士气 +9，三军欢声雷动。然太仓之出多了八万……这世道，足额竟要用买的。（军心+3）',
      ms: 4800,
    }
  })

scenes({
  'army-grain': (): Scene => ({
    tag: '兵部 · 粮草',
    title: '发粮补给 · 全军',
    body: '户部出漕粮 <b>18</b> 万石，分发边腹诸军。预估各军补给约 <b>+8~12</b>（贪墨重则略减）。本季限一次。',
    answers: [{ t: '照准发运', hint: '漕粮−18 · 精力−3', why: whyNotFed(), also: forceFeedAll }, notNow()],
  }),
  'army-pay': (): Scene => ({
    tag: '兵部 · 军饷',
    title: '发饷抚军 · 全军',
    body: `太仓出银 28 万两补发欠饷。预估补给 +5~8、士气 +4~7——兵头墨吏层层截流，到营者不过七八成（贪墨愈重，截流愈多）。
加额厚发（36 万）：层层喂饱，方能足额到营——国朝军饷之困，正在于此。本季限一次。`,
    answers: [
      { t: '开库发饷', hint: '太仓−28 · 精力−4 · 截流一成至三成', why: whyNotIssued(), also: forcePayAll },
      {
        t: '加额厚发 · 足额到营',
        hint: '太仓−36 · 精力−4 · 不避截流，补给士气满档 · 军心+3',
        why: whyNotPaidInFull(),
        also: forcePayPlus,
      },
      notNow(),
    ],
  }),
})

forAll({
  showForceFeed: (): Deed => ({
    name: '发粮补给',
    hint: fed() ? '本季已发' : '漕粮−18 · 精力−3 · 诸军补给↑',
    done: fed(),
    whyNot: whyNotFed(),
    act: () => void raise('army-grain'),
  }),
  showForcePay: (): Deed => ({
    name: '发饷抚军',
    hint: paid() ? '本季已发' : '太仓−28 · 精力−4 · 补给↑ · 士气↑ · 军门忠+1',
    done: paid(),
    whyNot: whyNotIssued(),
    act: () => void raise('army-pay'),
  }),
})

// ---- to one, as often as there is something to send

forOne({
  forceFeedOne: (unit): Deed => ({
    name: '专粮',
    hint: '粮−8 · 精−2 · 该军补给+10~14',
    whyNot: (S.grain < 8 && '漕粮不足八万石。') || tired(2),
    act() {
      change({ grain: -8, energy: -2 })
      const supply = int(10, 14)
      gain(unit, 'supply', supply)
      return { log: `专粮${unit.name}+${supply}`, said: `${unit.name}得专粮，补给 +${supply}。`, ms: 2800 }
    },
  }),
  forcePayOne: (unit): Deed => ({
    name: '专饷',
    hint: '银−12 · 精−2 · 补给+6 · 士气+5~8',
    whyNot: (S.treasury < 12 && '国库不足十二万两。') || tired(2),
    act() {
      change({ treasury: -12, energy: -2 })
      const morale = int(5, 8)
      gain(unit, 'supply', 6)
      gain(unit, 'morale', morale)
      return { log: `专饷${unit.name}`, said: `${unit.name}得专饷，补给 +6、士气 +${morale}。`, ms: 2800 }
    },
  }),
})

declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which all armies were last sent grain */
    forceFeedQ: QuarterStamp
  }
}
