import { _q4, _q4Now, type QuarterNumber } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { raise } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { hasJustComeBack, leave, stormed } from '../../land'
import { nmOwnerOf } from '../../owners'
import { isSeat } from '../../seat'
import { fleeOrFall } from '../flight'
import { headline, legitimacy } from '../telling'
import { moveRelation, moveRivalTroops, relation, rivalLands, rivalMind, rivalName, rivalStands } from './mind'

// Two courts in one realm sour by themselves. The other one arms, and acts once a quarter at most.

const TWO_YEARS = 8
const DENOUNCED = [
  '诏书末尾盖的印，与你的一字不差，只是新些',
  '诏书抄到行在，抄的人把两边的「僭」字写得一般大',
  '檄文骂到第三页，用完了典故，改骂籍贯',
]
export function sourRival(report: Report): void {
  if (rivalStands()) ops.nmRivalFallCheck?.(report, false)
  if (!rivalStands()) return
  moveRelation(-1)
  const now = _q4Now()
  if (relation() <= -60 && now - _q4(S.flags.nm_didi) >= TWO_YEARS) {
    S.flags.nm_didi = now
    legitimacy(-3)
    const text = `${rivalName()}颁诏天下，斥你为僭伪——两朝交诋，清营里看笑话。${afresh('交诋', DENOUNCED)}。正统-3。`
    report.line(text, 'warning')
  }
  if (now - _q4(S.flags._nmRivalAtkQ) >= 3) {
    S.flags._nmRivalAtkQ = now
    if (chance(0.35)) nmRivalCrisis()
  }
  nmRivalTick(report)
}

/** The enemy stands before the other court, and it asks us for help. */
function nmRivalCrisis(): void {
  raise('rival-in-need')
}

// ---- what it does by itself

/** One of these a quarter; a step that finds nothing to do leaves the turn to the next. */
const ACTS = [surrender, raid, temptOfficial, askForGrain, claimThrone]

export function nmRivalTick(report: Report): void {
  if (S.dead || !rivalStands()) return
  rivalMind()
  moveRivalTroops(0.12 * rivalLands().length)
  ACTS.some((act) => act(report))
}

const isCornered = (): boolean => rivalStands() && rivalLands().length === 1 && relation() <= -50
/** Our own court sits in the land that it would hand over. */
export const mayYieldSeat = (): boolean => isCornered() && rivalLands().some(isSeat)

/** Cornered, it would rather bow to the enemy than to us. */
function surrender(report: Report): boolean {
  const lands = rivalLands()
  if (!isCornered() || !chance(0.3)) return false
  S.flags.nm_rivalDead = 1
  legitimacy(4)
  change({ people: -3 })
  S.log.push(`${rivalName()}降清，正朔归一`)
  ops.sgUnlock('sg_guiyi', report)
  const text = `降表送到北边，落款用的仍是大明年号，写惯了，没有人改。天下从此只认一个朝廷（正统+4）；遗民闭门三日，市上无人买菜（民心-3）。`
  headline(report, `${rivalName()}降清`, text, lands, 'warning lost')
  for (const name of lands) {
    if (isSeat(name)) fleeOrFall(report, `${rivalName()}降清，${name}一日易帜。`)
    else stormed(name, 'qing', 0, report)
    delete S.provinces[name]!.nmOwner
  }
  return true
}

const STRIKES: Readonly<Record<string, readonly string[]>> = {
  浙江: ['福建', '江西', '南直隶'],
  福建: ['浙江', '江西', '广东'],
  江西: ['浙江', '福建', '湖广', '广东', '南直隶'],
  南直隶: ['浙江', '江西', '湖广'],
  湖广: ['江西', '南直隶'],
  广东: ['福建', '江西'],
}
const REPELLED = [
  '守军闭门，战了一日。城上城下骂的是一样的话，骂到后来，两边都停了',
  '守军闭门，战了一日。傍晚对面来收尸，城上放下灯去，照着他们收完',
  '守军闭门，战了一日。射上来的箭，翎毛扎法一样，拔下来便能用',
]
/** It strikes where the border is bare; the court's own province it spares. */
function raid(report: Report): boolean {
  if (relation() > -15 || rivalMind().troops < 4 || !chance(0.18)) return false
  const near = new Set(rivalLands().flatMap((name) => STRIKES[name] ?? []))
  const open = [...near].filter((name) => provHeld(name) && nmOwnerOf(name) === 'own' && !isSeat(name) && !hasJustComeBack(name))
  if (!open.length) return false
  const name = pick(open)
  const guards = S.forces.ming.reduce((sum, { prov, men }) => sum + (prov === name ? men : 0), 0)
  if (guards >= 3) {
    moveRivalTroops(-0.8)
    const text = `${afresh('敌体来袭', REPELLED)}。来兵退去（其兵-0.8万）——戍守既实，其谋自沮。`
    report.line(`${rivalName()}遣兵袭【${name}】：${text}`, 'warning', [name])
    return true
  }
  moveRivalTroops(-0.3)
  S.provinces[name]!.nmOwner = 'rival'
  const refuges = leave(name)
  gain(S.provinces[name]!, 'unrest', 10, 95)
  legitimacy(-2)
  S.log.push(`${rivalName()}袭取${name}`)
  const text = `边戍空虚，一夜易帜：旗上还是「大明」，换的是底下那行小字。彼称「代天子守土」，赋税从此不入（正统-2）。${refuges.length ? `守军退驻${refuges.join('、')}。` : ''}【军务】可兴师「争正统」复之。`
  headline(report, `${rivalName()}袭取${name}！`, text, [name], 'warning lost')
  return true
}

/** It writes to the least loyal of those who govern a province for us. */
function temptOfficial(): boolean {
  if (relation() > -40 || !chance(0.22) || _q4Now() - _q4(S.flags._nmrBaitQ) < TWO_YEARS) return false
  const [target] = S.officials.filter(governsForUs).sort((a, b) => (a.loyalty ?? 50) - (b.loyalty ?? 50))
  if (!target) return false
  S.flags._nmrBaitQ = _q4Now()
  return raise('rival-tempts', target.id)
}

const governsForUs = (official: OfficialRecord): boolean =>
  isFree(official) && !!official.post && !!S.provinces[official.post] && nmOwnerOf(official.post) === 'own' && !ops._nmZhengJailRule(official.id)

function askForGrain(): boolean {
  if (relation() < 10 || !chance(0.2) || _q4Now() - _q4(S.flags._nmrAskQ) < TWO_YEARS) return false
  S.flags._nmrAskQ = _q4Now()
  return raise('rival-begs')
}

function claimThrone(): boolean {
  if (rivalMind().persona !== '躁进' || relation() > -30 || S.flags.nm_rivalClaim || S.year < 1646 || !chance(0.25)) return false
  S.flags.nm_rivalClaim = 1
  legitimacy(-4)
  moveRelation(-15)
  return raise('rival-enthroned')
}

declare module '../../../core/state' {
  interface Flags {
    /** when it last called us usurpers, was last pressed itself, tempted an official, asked for grain */
    nm_didi: QuarterNumber
    _nmRivalAtkQ: QuarterNumber
    _nmrBaitQ: QuarterNumber
    _nmrAskQ: QuarterNumber
    /** it has claimed the throne */
    nm_rivalClaim: 1
  }
}
