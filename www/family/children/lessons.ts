import { stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { int } from '../../core/random'
import type { Report } from '../../core/report'
import { carryOut, type Deed, whyNotDone } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { gain, S } from '../../core/state'
import { atCourt } from '../../officials/offices/at-court'
import { _canCrossWenWu, _isWuOfficial } from '../../officials/register/calling'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, freeOfficial } from '../../officials/register/out-of-office'
import { _offShown } from '../../officials/register/revealed'
import type { PrinceRecord } from '../person'
import { _princeGrow, _princeTalentCap, _princeVirtueCap } from './growth'
import { princeOf, princes } from './house'

// A prince has a tutor, who teaches him every quarter, and now and then his father.

/** Nobody teaches him from afar. */
function whyAway({ id, fiefed, _quanjin }: PrinceRecord): string {
  if (_quanjin) return '圈禁凤阳高墙——课读已废。'
  if (fiefed) return '已之国就藩——课读自有王府长史。'
  return S.flags.taiziNJ && S.flags._njId === id ? '监国在外——且待还京。' : ''
}

export const tutorOf = ({ tutorId }: PrinceRecord): OfficialRecord | undefined => {
  const tutor = freeOfficial(tutorId)
  return tutor && !_posIdle(tutor.pos) ? tutor : undefined
}

// ---- choosing a tutor

/** A scholar at court, or somebody able enough to pass for one; no soldier, unless he has read too. */
const canTeach = (official: OfficialRecord): boolean => {
  const { faction, ability, persona } = official
  const lettered = !_isWuOfficial(official) || _canCrossWenWu(official)
  const able = ability >= 60 && (persona === 'scholar' || persona === 'able' || ability >= 72)
  return atCourt(official) && !/^[宦阉]/.test(faction ?? '') && lettered && able
}

export const choosing = (prince: PrinceRecord): Omit<Deed, 'act'> => ({ name: '择 傅', hint: '儒臣为傅，每季自来教读', whyNot: whyAway(prince) })

export function princePickTutor(id: string): void {
  const prince = princeOf(id)
  if (!prince) return
  const why = whyAway(prince) || (!S.officials.some(canTeach) && '无可任之傅。')
  if (why) return tip(why)
  const busy = new Set(princes().map((other) => other.id !== id && other.tutorId))
  ops.officialPick({
    title: `择傅 · ${prince.name}`,
    desc: '点选儒臣为傅。每季自来教读；傅之才学影响长进。一人不宜兼傅两皇子。',
    list: () => S.officials.filter(canTeach),
    hint: (official) => `${official.pos || '候任'} · 才${_offShown(official, 'ability')}`,
    dis: (official) => (busy.has(official.id) ? '已任他傅' : ''),
    onPick: (official) => princeSetTutor(id, official),
    back: () => ops.showHarem?.(),
  })
}
function princeSetTutor(id: string, officialId: string): void {
  const [prince, tutor] = [princeOf(id), freeOfficial(officialId)]
  if (!prince || whyAway(prince) || !tutor || !canTeach(tutor)) return
  if (princes().some((other) => other !== prince && other.tutorId === officialId)) return tip('已任他傅——一人不宜兼傅两皇子。')
  const name = nameOf(tutor)
  const named: Deed = {
    name,
    hint: '',
    act() {
      prince.tutorId = officialId
      gain(tutor, 'loyalty', 3)
      return { said: `${name}入直，傅${prince.name}读书。`, log: `命${name}傅皇子${prince.name}` }
    },
  }
  carryOut(named, () => ops.showHarem?.(id))
}

// ---- what he learns in a quarter

function lessonOf({ ability, persona }: OfficialRecord): number {
  const gained = 1 + (ability >= 80 ? 2 : ability >= 70 ? 1 : 0) + (persona === 'scholar' ? 1 : 0)
  return S.flags.donggongTutor ? 2 * gained : gained
}

/** Called once by every settlement. */
export function resolvePrinceLessons(report: Report): void {
  const told: string[] = []
  for (const prince of princes()) {
    if (!prince.tutorId) continue
    const tutor = tutorOf(prince)
    if (!tutor || whyAway(prince)) {
      prince.tutorId = null
      report.line(tutor ? `${prince.name}离京，教读中辍。` : `${prince.name}之傅出缺，教读中辍。`, 'warning', [prince.id])
      continue
    }
    if (tutor.campaign) continue // he is with an army, and teaches again when he is back
    _princeGrow(prince, 'talent', lessonOf(tutor))
    if (tutor.loyalty >= 70) _princeGrow(prince, 'virtue', 1)
    prince.lessons = (prince.lessons ?? 0) + 1
    prince._tutorBonus = Math.min(10, (prince._tutorBonus ?? 0) + 1)
    gain(tutor, 'loyalty', 1)
    if (prince.lessons % 2 === 0) told.push(`${prince.name}从${nameOf(tutor)}受业，才识 ${prince.talent}、德行 ${prince.virtue ?? 40}`)
    if (!prince._buffed && prince.talent! >= 75 && (prince.virtue ?? 40) >= 60) praise(prince, report)
  }
  if (told.length) report.line(`${told.join('；')}。`)
}
function praise(prince: PrinceRecord, report: Report): void {
  prince._buffed = 1
  change({ wenguan: 2, authority: 1 })
  report.line(`皇子 <b>${prince.name}</b> 学问有成，中外称「有圣嗣」——文官+2、皇威+1。`, undefined, [prince.id])
}

// ---- his father teaches him, and his sons

const isFull = (prince: PrinceRecord): boolean =>
  (prince.talent ?? 40) >= _princeTalentCap(prince) && (prince.virtue ?? 40) >= _princeVirtueCap(prince)

export const teaching = (prince: PrinceRecord): Deed => ({
  name: '亲 课',
  price: { energy: 4 },
  hint: isFull(prince) ? '才德已至其年之顶，今岁再讲亦无所进' : '才识微增',
  whyNot: whyAway(prince),
  act() {
    _princeGrow(prince, 'talent', int(2, 3))
    _princeGrow(prince, 'virtue', 1)
    return { said: `亲课${prince.name}——才识${prince.talent}，德行${prince.virtue}（冲龄有顶，不可人人九九）。` }
  },
})
export function princeTeach(id: string): void {
  const prince = princeOf(id)
  if (!prince) return
  const why = whyNotDone(teaching(prince))
  if (why) return tip(why)
  const { name, talent = 40, virtue = 40 } = prince
  const question = `${name} 现才识 ${talent}、德行 ${virtue}——亲课将耗精力 4，才识微增，是否开讲？（冲龄有顶，不可人人九九）`
  uiConfirm('亲课皇子', question, () => carryOut(teaching(prince), () => ops.showHarem?.(id)), '亲课')
}

export const teachingSons = (prince: PrinceRecord): Deed => ({
  name: '亲课皇孙',
  price: { energy: 1 },
  hint: '其家威望+1、父子之亲+2 · 每季一课',
  whyNot: whyAway(prince) || (prince._sunTeachQ === stampNow() && '今季已课过——读书无骤进之理。'),
  act() {
    prince._sunTeachQ = stampNow()
    prince.prestige ??= 30
    prince.bond ??= 50
    gain(prince, 'prestige', 1, 99)
    gain(prince, 'bond', 2)
    return {
      said: `陛下亲课${prince.name}府中皇孙——诗书礼乐，口授心传。其家威望+1、父子之亲+2。天家枝叶，皆自陛下膝下长出。`,
      log: `亲课${prince.name}府中皇孙`,
      ms: 4200,
    }
  },
})
export function princeTeachSun(id: string): void {
  const prince = princeOf(id)
  if (prince?.sons) carryOut(teachingSons(prince), () => ops.openDonggong?.())
}
