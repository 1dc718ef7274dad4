import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { barred, html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { doneWith, tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { majorParties, partyEnemyOf, partyListNow, partyOf, partyStat } from '../offices/parties'
import { _fxDrawCandidates } from '../people/candidates'
import { isAtHome } from '../register/at-disposal'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree, leftCourt } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'
import { _offLine, _offShown } from '../register/revealed'
import { isAtSeaOrInFujian } from '../register/sea-lord'

// How the emperor deals with the parties: one thing a quarter.

type Kind = 'long' | 'tiaohe' | 'qiang' | 'fu' | 'chang' | 'jian'
export const isUsed = (): boolean => S.flags.partyActKey === stampNow()
export const USED = '本季已行御党之事——一张一弛，过操则激。'

const PRUNED_FROM = 0.38
export const membersOf = (party: string): OfficialRecord[] => S.officials.filter((official) => isFree(official) && partyOf(official) === party)
/** Those who are counted: whoever has gone home leads nobody, and cannot be sent there again. */
const atCourt = (members: readonly OfficialRecord[]): OfficialRecord[] => members.filter(({ pos }) => !leftCourt(pos))
const neutrals = (): OfficialRecord[] => membersOf('中立').filter(({ _diXin }) => !_diXin)

const standing = ({ merit = 0, ability = 50 }: OfficialRecord): number => merit + ability
/** Who leads them. */
export const leaderOf = (members: readonly OfficialRecord[]): OfficialRecord | undefined =>
  members.reduce<OfficialRecord | undefined>((best, official) => (best && standing(best) >= standing(official) ? best : official), undefined)

/** The parties that are strong enough to lose somebody. */
function overgrown(): string[] {
  const stat = partyStat()
  const total = Object.values(stat).reduce((sum, { n }) => sum + n, 0) || 1
  return majorParties().filter((party) => (stat[party]?.n ?? 0) >= 2 && stat[party]!.n / total >= PRUNED_FROM)
}

interface Way {
  name: string
  hint: string
  whyNot: () => string | false
}
const WAYS: Readonly<Record<Kind, Way>> = {
  long: {
    name: '赐宴结心 · 拉拢中立',
    hint: '国库-4：择一中立之臣赐宴密谈——其忠+8、倾心向化（帝党牌面微涨，不预攻讦、不动烈度）',
    whyNot: () => (!neutrals().length && '朝班中立之臣皆已倾心——帝党之侧，再无散员。') || (S.treasury < 4 && '国库不足四万。'),
  },
  tiaohe: {
    name: '召诸臣调解党争',
    hint: '精力-4，须皇威≥55——烈度-12，文官+1；威不足则徒惹人笑',
    whyNot: () => tired(4) || (S.authority < 55 && '皇威不足（须≥55），召而调解徒惹群嘲——先立威，再言和。'),
  },
  qiang: { name: '借京察面斥一党', hint: '择一党敲打：其党忠心-5、烈度+6、皇威+2——立威而结怨', whyNot: () => !present().length && NOBODY },
  fu: {
    name: '暗中扶植一党',
    hint: '国库-5万：其党忠心+4、敌党-3、烈度+8——以党制党，饮鸩止渴',
    whyNot: () => S.treasury < 5 && '国库不足五万。',
  },
  chang: {
    name: '厂卫密查党人',
    hint: '厂卫-8：摘一党之墨吏示惩——皇威+2，其党-4，烈度+4',
    whyNot: () => (S.intel < 8 && '厂卫耳目不足八——先养缇骑。') || (!present().length && NOBODY),
  },
  jian: {
    name: '剪其羽翼',
    hint: '择势大之党（占比逾三成八）：勒其门生一、二员致仕——其党占比实降；精力-3、皇威-2、其党忠心-6、烈度+7。党魁不在其列——先剪羽翼，再动其首',
    whyNot: () => (!overgrown().length && '方今无势大之党——门户相制，正朝廷之福，无可剪者。') || tired(3),
  },
}
const NOBODY = '朝中无党可问。'
function present(): string[] {
  const stat = partyStat()
  return majorParties().filter((party) => stat[party])
}

// ---- whom it strikes

const TARGETS: Readonly<Partial<Record<Kind, { title: string; told: string; parties: () => readonly string[] }>>> = {
  qiang: { title: '面斥何党', told: '面斥一党，立威于百僚，亦结怨于一门。', parties: present },
  fu: {
    title: '扶植何党（空党可复立）',
    told: '暗中扶植，以党制党——若其党在朝无人，自草泽拔一士入党，新魁自此而植；有人则擢其次贤，眷遇独隆。然烈火烹油，他日必炽。',
    parties: majorParties,
  },
  chang: { title: '密查何党', told: '缇骑暗查其党墨吏，摘一二示惩。', parties: present },
  jian: {
    title: '剪何党之翼',
    told: '势大之党，门生故吏遍朝署——勒其一、二员致仕归乡，剪其羽翼。党魁本人不在其列：欲动其首，先翦其翼。',
    parties: overgrown,
  },
}

export function partyAct(kind: Kind): void {
  const why = isUsed() ? USED : WAYS[kind].whyNot()
  if (why) return tip(why)
  if (kind === 'long') return partyLong()
  if (kind === 'tiaohe') return mediate()
  const { title, told, parties } = TARGETS[kind]!
  const stat = partyStat()
  const colours = new Map(partyListNow())
  modal({
    kind: 'party-pick',
    owner: title,
    title: '御党',
    label: title,
    size: 'small',
    back: ops.showParty,
    refresh: () => partyAct(kind),
    body: html`<h3>${title}</h3><p class="read">${told}</p>`,
    acts: html`${parties().map((party) => {
      const counted = stat[party]
      const hint = counted ? `在朝 ${counted.n} 员 · 均忠 ${counted.loy} · 均墨 ${counted.graft}` : '朝中无人——扶之则可复立门户'
      return html`<button class="answer" ${on('partyActDo', kind, party)}><b><i class="swatch" style="--c:${colours.get(party) ?? ''}"></i>${party}</b><small>${hint}</small></button>`
    })}<button class="btn" ${on('showParty')}>再议</button>`,
  })
}

/** What is done is written down, and the parties' screen stands there again. */
function done(said: string, log: string, ms = 4200): void {
  S.flags.partyActKey = stampNow()
  doneWith({ said, log, ms }, () => ops.showParty())
}

function mediate(): void {
  S.energy -= 4
  change({ partyHeat: -12, wenguan: 1 })
  S.flags._qingyiQ = stampNow()
  done(
    `陛下御便殿，召诸党领袖申饬调和——烈度立降十二，清议暂息一季（议题不长、内耗减半）。然一党人数若仍过三成八，季末独大之账照长四——根治在【剪其羽翼】：门生致仕、占比实降，压过三成三，往后每季自落二。`,
    '御党·召诸臣调解',
    4600,
  )
}

function partyLong(): void {
  const why = isUsed() ? USED : WAYS.long.whyNot()
  if (why) return tip(why)
  ops.officialPick({
    title: '赐宴结心 · 拉拢谁',
    desc: '赐宴密谈，结以恩遇——其人倾心向化：忠+8、帝党牌面微涨（不预攻讦、不动党争烈度）。中立散员有限，用之有方。',
    list: neutrals,
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability', 'loyalty')}`,
    onPick: (id) => dine(id),
    back: ops.showParty,
  })
}
function dine(id: string): void {
  const official = neutrals().find((man) => man.id === id)
  const why = isUsed() ? USED : WAYS.long.whyNot()
  if (!official || why) return tip(why || '其人已别有所属。')
  const name = nameOf(official)
  change({ treasury: -4 })
  official._diXin = 1
  official.loyalty ??= 50
  gain(official, 'loyalty', 8)
  ops._zhiyuAdd(official, 10)
  cvAdd(official, '赐宴结心——倾心向化')
  done(`赐宴内苑，陛下亲执其手：「卿但实心任事，朕自不负卿。」——${name} 出宫时眼圈红了（忠+8、倾心向化）。`, `赐宴结心 ${name}`, 4800)
}

const DEALT: Readonly<Record<Exclude<Kind, 'long' | 'tiaohe'>, (party: string, members: readonly OfficialRecord[]) => string>> = {
  qiang(party, members) {
    sway(members, -5)
    change({ authority: 2, partyHeat: 6 })
    return `陛下借京察发隐，面斥${party}结党——该党诸臣股栗，百僚竦然。`
  },
  fu(party, members) {
    const rival = partyEnemyOf(party)
    const present = atCourt(members)
    sway(members, 4)
    sway(membersOf(rival), -3)
    change({ treasury: -5, partyHeat: 8 })
    return `密旨温谕${party}诸臣，眷顾独隆——其党感奋，${rival}侧目。${present.length ? raiseNext(party, present) : plant(party)}`
  },
  chang(party, members) {
    sway(members, -4)
    change({ intel: -8, authority: 2, partyHeat: 4 })
    const corrupt = atCourt(members).filter((official) => (official.graft ?? 0) >= 40 && !isAtSeaOrInFujian(official) && !isAtHome(official))
    if (!corrupt.length) return `缇骑遍查${party}门墙，未得实据——然该党已知厂卫在目，各自敛迹。`
    const worst = corrupt.reduce((most, official) => (official.graft > most.graft ? official : most))
    loss(worst, 'graft', 12, 10)
    return `缇骑夜发，查得${party} ${nameOf(worst)} 贪墨实据——廷杖示惩，其党气夺。`
  },
  jian: prune,
}
const sway = (men: readonly OfficialRecord[], by: number): void => {
  for (const official of men) {
    official.loyalty ??= 50
    if (by > 0) gain(official, 'loyalty', by)
    else loss(official, 'loyalty', by)
  }
}

export function partyActDo(kind: Kind, party: string): void {
  if (kind === 'long' || kind === 'tiaohe') return partyAct(kind)
  const why = isUsed() ? USED : WAYS[kind].whyNot()
  if (why) return tip(why)
  if (!TARGETS[kind]!.parties().includes(party)) return tip(kind === 'jian' ? '此党未成势，羽翼未丰，无可剪者。' : NOBODY)
  const members = membersOf(party)
  if (kind === 'jian' && !wingsOf(members).length) return tip('此党在朝仅余党魁孑立——羽翼已尽。')
  done(DEALT[kind](party, members), `御党·${party}·${WAYS[kind].name}`)
}

/** Without anybody at court, a party gets a new head from among the people. */
function plant(party: string): string {
  const [found] = _fxDrawCandidates(1, false)
  if (!found) return ''
  const { name, ab, tr, b } = found
  S.flags.fxUsed = [...(S.flags.fxUsed ?? []), name]
  S.officials.push({
    id: `fx${Date.now()}${int(0, 9998)}`,
    name,
    pos: '观政·候缺',
    faction: party,
    persona: 'able',
    ability: ab,
    pin: _entryPin(ab),
    loyalty: int(70, 81),
    graft: (ab * 13) % 28,
    trait: tr,
    born: b || S.year - int(26, 39),
    bio: `${name}，陛下探策拔于草泽，属籍${party}者也。${tr}`,
  })
  return ` 陛下探策得 ${name}（才 ${_offShown({ ability: ab }, 'ability')}），即授观政，属籍${party}——新魁之种，自此而植。`
}
function raiseNext(party: string, members: readonly OfficialRecord[]): string {
  const leader = leaderOf(members)!
  const next = leaderOf(members.filter((official) => official !== leader)) ?? leader
  next.merit ??= 0
  gain(next, 'merit', 6)
  sway([next], 8)
  return ` 其中 ${nameOf(next)} 眷遇独厚，声望日起——${party}新魁之望，渐归其人。`
}

/** Whom an edict can send home, the least first. Their leader is none of them. */
function wingsOf(members: readonly OfficialRecord[]): OfficialRecord[] {
  const present = atCourt(members)
  const leader = leaderOf(present)
  return present
    .filter((official) => official !== leader && !official.campaign && !isAtSeaOrInFujian(official))
    .sort((one, other) => standing(one) - standing(other))
}
/** They go for good. */
function prune(party: string, members: readonly OfficialRecord[]): string {
  const leader = leaderOf(atCourt(members))!
  const sent = wingsOf(members).slice(0, 2)
  for (const { id } of sent) vacateOffice(id, [], '剪翼致仕')
  S.officials = S.officials.filter((official) => !sent.includes(official))
  sway(membersOf(party), -6)
  change({ energy: -3, authority: -2, partyHeat: 7 })
  const names = sent.map(nameOf).join('、')
  const resents = leader.loyalty < 40 && chance(0.3)
  if (resents) Object.assign(S.flags, { [`grudge_${party}`]: S.year * 4 + S.quarter + 2 })
  const grudge = resents ? ` 闻${nameOf(leader)}退朝之日闭门谢客，门生故吏夜访如织……（其党怀恨，军旅之中或将观望）` : ''
  return `诏下：${party} ${names} 勒令致仕——${nameOf(leader)}之羽翼为之一空。其党恨之入骨，朝野为之侧目。${grudge}`
}

export const wayButton = (kind: Kind) => {
  const { name, hint, whyNot } = WAYS[kind]
  const why = whyNot() || ''
  return html`<button class="answer" ${on('partyAct', kind)} ${barred(why)}><b>${name}</b><small>${why || hint}</small></button>`
}

flagsHold({ partyActKey: number, _qingyiQ: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the emperor has dealt with a party */
    partyActKey: QuarterStamp
    /** in this quarter the court's debates heat nobody */
    _qingyiQ: QuarterStamp
  }
}
