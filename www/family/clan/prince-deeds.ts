import { change } from '../../core/effects'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { reported } from '../../core/reign/reported'
import { carryOut, type Deed, shownDeed, whyNotDone } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { _zfCleanFief, princeAge, springsOf } from '../children/house'
import type { ClanPrinceRecord } from '../person'
import { _zfAll, _zfLandStat, ambitionOf, chargesOn, DEFIANT, guardsOf, landOf, sway } from './register'
import { _zfTitle, freeSeats, giveSeat, isCutOff, SEATS, takeSeat } from './seats'

// What the emperor can do with one prince in his seat, short of punishing him.

/** `false` where it can never apply: then it is not shown */
export type ForPrince = (prince: ClanPrinceRecord) => Deed | false
export const memberOf = (id: string): ClanPrinceRecord | undefined => _zfAll().find((prince) => prince.id === id)
export const backToRegister = (): void => ops.showZongpan('zhi')

/** He lives in his seat, and neither a wall nor an enemy is around him. */
export const isAtLarge = (prince: ClanPrinceRecord): boolean => !!prince.fiefed && !prince._quanjin && !isCutOff(prince)
/** The throne can lay hands on him. */
export const isInReach = (prince: ClanPrinceRecord): boolean => isAtLarge(prince) || !!prince._quanjin

// ---- his guards: a step is two thousand men

const STEP = 0.2
const inSeat =
  (deed: (prince: ClanPrinceRecord) => Deed): ForPrince =>
  (prince) =>
    isAtLarge(prince) && deed(prince)

const cutting = inSeat((prince) => {
  const title = _zfTitle(prince)
  const guards = guardsOf(prince)
  return {
    name: '裁护卫',
    hint: '护卫-0.2 万，季饷省 0.4 万 · 其忠-6 · 勋贵-1 · 宗室-2',
    whyNot: guards <= 0.3 && `护卫仅存 ${guards} 万——再裁则藩体扫地，须走【削护卫】处置链。`,
    act() {
      prince.guards = fmtN(guards - STEP)
      sway(prince, -6)
      change({ xungui: -1, zongshi: -2 })
      const said = `诏裁 ${title} 护卫一档——岁省军饷，然其藩接诏，面有不平之色：「朝廷视我为何物？」（其忠-6、勋贵-1，此后季饷减 0.4 万）`
      return { said, log: `裁${title}护卫`, ms: 4800 }
    },
  }
})
const restoring = inSeat((prince) => {
  const title = _zfTitle(prince)
  const guards = guardsOf(prince)
  return {
    name: '复护卫',
    price: { treasury: 5 },
    hint: '护卫+0.2 万，至一万止 · 其忠+5 · 野心-4 · 勋贵+1 · 宗室+3',
    whyNot: (guards >= 1 && '护卫已盈万——祖制三护卫之极，不可再增。') || (S.treasury < 5 && '国库不足五万——置甲募兵，所费不赀。'),
    act() {
      prince.guards = Math.min(1, fmtN(guards + STEP))
      sway(prince, 5)
      if (prince._yexin) loss(prince, '_yexin', 4)
      change({ xungui: 1, zongshi: 3 })
      const proud = prince.guards >= 0.8 ? '护卫盈八千矣——兵渐骄，主渐纵，尾大不掉之渐，陛下记取。' : ''
      const said = `诏复 ${title} 护卫一档——其藩拜恩，宗室称陛下亲亲（其忠+5、勋贵+1）。${proud}`
      return { said, log: `复${title}护卫`, ms: 4800 }
    },
  }
})
const enlarging = inSeat((prince) => {
  const title = _zfTitle(prince)
  const guards = guardsOf(prince)
  return {
    name: '复设护卫',
    price: { treasury: 8 },
    hint: '护卫+0.2 万，可逾万，至一万二千止 · 其忠+4',
    whyNot: (guards >= 1.2 && '其藩护卫已盈额（1.2 万为极）——逾制则物议至。') || (S.treasury < 8 && '国库不足八万——营卫之费无出。'),
    act() {
      prince.guards = Math.min(1.2, fmtN(guards + STEP))
      sway(prince, 4)
      return { said: `诏复设 ${title} 护卫一档——其藩感戴：「陛下不以废置弃我。」（其忠+4）。`, log: `复设${title}护卫一档`, ms: 4200 }
    },
  }
})

// ---- what he does at home

const watching = inSeat((prince) => ({
  name: '密察',
  price: { energy: 2 },
  hint: '缇骑易服出京，来季多半有逾制密报',
  whyNot:
    (chargesOn(prince) > 0 && '逾制密报已在案——不必再察。') ||
    (!!prince._micha && '缇骑已在其地——且候来季密报。') ||
    (S.intel < 40 && '耳目未密——厂卫耳目须≥40，方可缇骑出京。'),
  act() {
    prince._micha = 1
    return { said: `密谕厂卫：缇骑易服赴 ${landOf(prince)}——王府出入、甲仗库藏，皆在眼底。来季或有密报。`, ms: 4400 }
  },
}))

// ---- he comes home, or leaves the house

const recalling = inSeat((prince) => {
  const title = _zfTitle(prince)
  const { name } = prince
  return {
    name: '召回还京',
    hint: '撤其藩、护卫尽散 · 其忠-6 · 勋贵-1 · 宗室-2',
    whyNot: ambitionOf(prince) >= DEFIANT && `${title} 野心已炽——抗诏不朝，换镇撤镇皆不听，惟【缇骑缉拿】一途。`,
    act() {
      const land = _zfLandStat(prince)?.name
      takeSeat(prince)
      sway(prince, -6)
      change({ xungui: -1, zongshi: -2 })
      const farewell = land ? `${land}士民遮道，或挽或送。藩号既销、护卫尽撤，其地还责守臣。` : '藩号既销、护卫尽撤。'
      const said = `${title}（${name}）奉诏还京——${farewell}其人还京听用——异日可再【命之就藩】，择地之国。（其忠-6、勋贵-1）`
      return { said, log: `召回${title}（${name}）还京${land ? `——撤 ${land} 之藩` : ''}`, ms: 5200 }
    },
  }
})
const adoptingOut: ForPrince = (prince) => {
  const title = _zfTitle(prince)
  const { name } = prince
  return (
    isAtLarge(prince) &&
    (S.flags.clanCut ?? 0) >= 3 && {
      name: '出继旁支',
      hint: '改赐田庄，岁禄护卫俱省；其人除名宗藩，不可复入 · 文官+1 · 勋贵-2',
      danger: true,
      act() {
        _zfCleanFief(prince)
        Object.assign(prince, { _chuj: 1, guards: 0, fiefed: null, yuzhi: 0 })
        change({ xungui: -2, wenguan: 1 })
        const said = `诏以 ${title}（${name}）出继旁支宗室，改赐田庄五百顷，令其自耕自食——岁禄、护卫之费尽省。清议称陛下善处宗室（文官+1），宗室颇有微词（勋贵-2）。`
        return { said, log: `${title}出继旁支`, ms: 5000 }
      },
    }
  )
}

// ---- he is sent to a seat

const OF_AGE = 15
const JOURNEY = { treasury: 20 }
const leaving: ForPrince = (prince) =>
  !prince.fiefed &&
  !prince._quanjin && {
    name: '命之就藩',
    price: JOURNEY,
    hint: '择府之国 · 其忠+3 · 皇威+1 · 勋贵+1 · 宗室+4',
    whyNot:
      (princeAge(prince) < OF_AGE && `祖制：亲王年十五方之国——今${springsOf(prince)}，且待弱冠。`) ||
      (!freeSeats().length && '内地名藩之府皆已有主——暂且待缺。有藩府出缺（召还/夺爵）再之国。') ||
      (S.treasury < JOURNEY.treasury && '国库不足二十万——治第遣送，所费不赀。'),
    act: () => chooseSeat(prince.id),
  }

function chooseSeat(id: string): void {
  const prince = memberOf(id)
  const deed = prince && leaving(prince)
  if (!deed) return backToRegister()
  const seats = freeSeats().map((seat) => {
    const { province, title } = SEATS[seat]!
    const { morale, unrest } = reported(province, S.provinces[province]!)
    const hint = `${province} · 旧号「${title}」 · 民心 ${Math.round(morale)} · 动乱 ${Math.round(unrest)}`
    return shownDeed(on('clanSeat', id, seat), { name: `之国${seat}`, hint, whyNot: whyNotDone(deed) })
  })
  modal({
    kind: 'clan-seat',
    owner: id,
    title: '命之就藩',
    label: `命之就藩 · ${prince.name}`,
    refresh: () => chooseSeat(id),
    back: backToRegister,
    body: html`<h3>命之就藩 · ${prince.name}</h3>
      <p class="read">府第都空着，由陛下亲择。治第遣送，国库-20；朝廷得体，皇威+1、勋贵+1。封号随其人新定，旧号只留作地名。</p>${seats}`,
  })
}
export function clanSeat(id: string, seat: string): void {
  const prince = memberOf(id)
  const deed = prince && leaving(prince)
  if (!deed || !freeSeats().includes(seat)) return backToRegister()
  const going: Deed = {
    ...deed,
    act() {
      const { name } = prince
      giveSeat(prince, seat)
      sway(prince, 3)
      change({ xungui: 1, authority: 1, zongshi: 4 })
      const title = _zfTitle(prince)
      const said = `诏下：${title}（${name}）之国 ${seat}——治第遣送，宗人府具仪以闻。朝廷得体，亲王知分（皇威+1、勋贵+1）。`
      return { said, log: `命${title}之国${seat}`, ms: 4800 }
    },
  }
  carryOut(going, backToRegister)
}

export const TREATMENT = {
  jiufan: leaving,
  cutG: cutting,
  addG: restoring,
  resetG: enlarging,
  micha: watching,
  recall: recalling,
  chuj: adoptingOut,
} satisfies Record<string, ForPrince>
