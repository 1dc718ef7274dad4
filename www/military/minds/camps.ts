import { _q4, _q4Now } from '../../core/calendar'
import { ops } from '../../core/ops'
import { chance, pick, random } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { afresh, aside } from '../../core/wordings'
import { PROV_ADJ } from '../armies/falling/neighbours'
import { _wzFlipFu } from '../raids/prefectures/seizing'
import { bandIn } from '../rebels/bands'
import { leaderIn, strengthen, weaken } from '../register/enemy'
import { campName } from '../register/garrisons'
import { toll } from '../register/toll'
import { styledName } from './chiefs'
import { _zeiQiLoss } from './fate'
import { _DP, _zeiInit, type Camp, type RebelMind } from './record'
import { HEARTLAND } from './soil'
import { _mock } from './taunts'

// A band that is left alone digs in. Its camp sends out others, and stands until it is stormed.

const DIGS_IN = 3
const isHeartland = (province: string): boolean => (HEARTLAND as readonly string[]).includes(province)
/** How many quarters it has stood. */
export const ageOf = ({ since }: Camp): number => _q4Now() - _q4(since)

export function digIn(mind: RebelMind, report: Report): void {
  for (const name of HEARTLAND) {
    const band = own(S.forces.rebels, name)
    if (!band) continue
    band._hold = band.men >= 1.5 ? (band._hold ?? 0) + 1 : 0
    const isFree = provHeld(name) && !mind.camps.some(({ prov }) => prov === name)
    if (band._hold >= DIGS_IN && isFree && mind.qi > 0 && mind.camps.length < _DP().campMax) found(name, mind, report)
  }
}
const DUG_IN = ['裹挟日众', '寨里打了井，砌了磨', '四乡的铁匠少了一半', '寨门外已有人摆摊卖布']
function found(name: string, mind: RebelMind, report: Report): void {
  mind.camps.push({ prov: name, since: report.quarter, str: 1 })
  strengthen(S.forces.rebels[name]!, 0.5 * _DP().growK)
  _wzFlipFu(name, 'lost', 1, report)
  const leader = styledName(leaderIn(name))
  report.line(`${name}贼盘踞既久，竟结<b>老营</b>——${leader}立寨屯粮，${afresh('结营', DUG_IN)}。不捣其巢，终成燎原。`, 'warning thrive', [name])
  const taunt = _mock('camp')
  if (taunt) report.line(`${name}老营贼酋扬言：「${taunt}」`, 'news', [name])
  S.log.push(`${name}贼结老营`)
}

export function growCamps(mind: RebelMind, report: Report): void {
  for (const camp of mind.camps.filter(({ dead }) => !dead)) {
    const isSettled = ageOf(camp) >= 2
    if (isSettled && mind.qi > 0 && chance(0.38 * _DP().growK)) branchOut(camp.prov, mind, report)
    if (isSettled && chance(0.4)) gain(camp, 'str', 0.5, 4)
    remindOf(camp, report)
  }
}

const BRANCHES = [
  '老营不捣，流毒四蔓',
  '枝在外省，根在老营',
  '走的是旧日盐路，一路有人应门',
  '来的是前哨，后队还在老营等粮',
  '新来的人问哪家有磨，先问后抢',
  '扮作送葬的过了关，棺材里是刀',
  '渡口的艄公收了钱，回头才看清是官锭',
  '头一夜借宿，第二夜便成了房主',
  '山里赶羊的认得领路的人，是前年的税差',
  '沿路的粥棚散了，盛粥的人也跟着走',
  '官军守住了关口，他们走的是关下的水洞',
  '分头进的城，逢集那天才认得彼此',
  '先到的在树上刻了记号，后到的照着记号吃饭',
]
const OFFSHOOTS = ['粮袋上还缝着老营的号布', '守夜用的还是老营的口令', '抢来的盐，一半送回老营', '头目逢初一，朝老营那边磕头']
function branchOut(from: string, { camps }: RebelMind, report: Report): void {
  const open = (own(PROV_ADJ, from) ?? []).filter((name) => isHeartland(name) && provHeld(name))
  if (!open.length) return
  const to = pick(open)
  const men = 0.4 + 0.4 * random()
  const home = own(S.forces.rebels, from)
  const note = `自${from}老营分出，${afresh('分出', OFFSHOOTS)}。`
  strengthen(bandIn(to, { name: `${to}流寇`, supply: 45, support: 40, note }), men)
  if (home) weaken(home, men / 2, 0.5)
  gain(S.provinces[to]!, 'unrest', 4, 95)
  if (camps.some(({ prov, dead }) => prov === to && !dead)) return // comrades among comrades: nobody outside sees it
  report.line(`${from}老营分出贼股，窜入【${to}】${aside('老营分股', BRANCHES)}！`, 'warning came', [from, to])
  S.log.push(`老营分股入${to}`)
}

/** Nobody roves around it any more, so nobody would think of it. */
function remindOf(camp: Camp, report: Report): void {
  const { prov, _quiet } = camp
  if ((own(S.forces.rebels, prov)?.men ?? 0) >= 0.5) delete camp._quiet
  else if (!_quiet && provHeld(prov)) {
    camp._quiet = 1
    report.line(
      `${prov}${own(S.forces.rebels, prov)?.men ? '' : '在野贼众虽散，'}<b>老营</b>巍然尚在——点开该省【平叛】，内有【攻毁老营】：本省驻军≥2万即可兴师捣巢，寨势连破则毁。巢不拔，贼终将复聚。`,
      'warning',
      [prov],
    )
  }
}

// ---- its end

/** A blow against its walls. True when it has fallen; `captives` then says how many prisoners were sent to the capital. */
export function breach(camp: Camp, captives: () => number = () => 0, fallen = 0): boolean {
  loss(camp, 'str', 1)
  if (camp.str > 0) return false
  const { prov } = camp
  const { dynasty } = _zeiInit()
  camp.dead = 1
  gain(S, 'authority', 3)
  const isLast = _zeiQiLoss(2, `捣毁${prov}老营`, true)
  S.log.push(`捣毁${prov}老营`)
  raise('camp-razed', prov, captives(), isLast ? 1 + dynasty : 0, fallen)
  ops.sgUnlock('sg_laoying')
  return true
}

/** `end`: their fate has run out with it, and at 2 so has that of their emperor. */
function campRazed(prov: string, captives: number, end: number, fallen = 0): Scene {
  const sent = captives > 0 ? `\n俘中精壮 ${captives} 万弃械愿降，已槛送${campName()}操练，他日拨补诸军。` : ''
  const spent = end ? `\n<b>贼势气数已尽</b>——渠魁既失，巢穴又破，余贼不复结营蔓生${end === 2 ? '，伪号亦随之瓦解' : ''}。（皇威再+5）` : ''
  return {
    tag: '军务 · 大捷',
    title: '捣毁老营 · 献俘阙下',
    body: `${prov}老营破了。官军举火焚其积聚，火里噼啪作响的全是豆子。俘献数千，道旁看的人比俘囚还多，都在里头认自家的人。${fallen ? `官军${toll(fallen)}。` : ''}\n百官称贺，皇威+3。然溃散者犹可复燃：荒年不赈，山里不愁没有第二座寨子。${sent}${spent}`,
    answers: [{ t: '献俘毕 · 诏天下咸知', closing: true }],
  }
}
scenes({ 'camp-razed': campRazed })

declare module '../register/army' {
  interface EnemyArmy {
    /** for how many quarters it has held its ground in strength */
    _hold?: number
  }
}
