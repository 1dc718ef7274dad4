import { _q4, _q4Now } from '../../core/calendar'
import { guard } from '../../core/guard'
import { chance, random } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { fmtN } from '../../core/reign/figures'
import { provLost } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { aside } from '../../core/wordings'
import type { ArmyUnit } from '../../military/register/army'
import { _forceBookMen } from '../../military/register/strength'
import { plainName } from '../../realm/map/names'
import { _liubuBest } from '../offices/ministries'
import { _eunuchInPost, _isVillain } from '../register/calling'
import { isCensured } from '../register/done-well'
import { neigeHas } from '../register/duty'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { asksToRetire } from './pleas'
import { completeTerm } from './terms'

// One quarter in the life of an official: he looks after his men, learns, and comes nearer to the end of his term.

/** what is the same for everyone, read once */
export interface Court {
  /** who heads a ministry or assists its head */
  onBoards: ReadonlySet<string | null | undefined>
  /** the personnel ministry sells promotion */
  venal: boolean
  units: ReadonlyMap<string | undefined, ArmyUnit>
}
const VENAL = 55

export function readCourt(): Court {
  const head = _liubuBest('吏')?.o
  return {
    onBoards: new Set([...Object.values(S.liubu), ...Object.values(S.liubuShi)]),
    venal: (head?.graft ?? 0) >= VENAL,
    units: new Map(S.forces.ming.map((unit) => [unit.id, unit])),
  }
}

export function serveQuarter(official: OfficialRecord, court: Court, report: Report): void {
  if (!isFree(official)) return layDownCommand(official)
  if (official.ledArmy) careForUnit(official, court)
  if (official.post && provLost(official.post)) return // the enemy has just come in: he may be dead by the end of the quarter
  if (guard('asksToRetire', () => asksToRetire(official, report))) return
  pinOf(official) // his rank follows his post before his term is judged
  learn(official, court, report)
  completeTerm(official, court, report)
}

// ---- soldiers

function layDownCommand(official: OfficialRecord): void {
  delete official.ledArmy
  if (!official.shoubeiFu) return
  const prefecture = S.fuData[official.shoubeiFu]
  if (prefecture?.shoubei?.oid === official.id) delete prefecture.shoubei
  delete official.shoubeiFu
}

/** with fewer in its book, whether in camp or in the field, an army needs no commander */
const FEWEST = 0.3

function careForUnit(official: OfficialRecord, { units }: Court): void {
  const unit = units.get(official.ledArmy)
  if (!unit || unit._garrison || _forceBookMen(unit) < FEWEST) {
    delete official.ledArmy
    return
  }
  if (official.campaign) return
  unit.supply ??= 50
  unit.morale ??= 50
  gain(unit, 'supply', 0.5)
  gain(unit, 'morale', (official.ability ?? 50) >= 70 ? 1 : 0.5)
}

// ---- experience

/** so long he has served before anybody calls him seasoned */
const A_YEAR = 4
const YOUNG = ['少年亲民，最长得造就', '乡里老农教他看云', '断完的案子，夜里自己又去看一遍', '学会了先听完再开口', '下乡走坏的鞋，留着没有扔']

function learn(official: OfficialRecord, court: Court, report: Report): void {
  const name = nameOf(official)
  official.ability ??= 50
  const attends = !!official.faction?.includes('宦') && _eunuchInPost(official)
  if (attends && official.ability < 88 && chance(0.3)) {
    official.ability++
    if (chance(0.3)) report.line(`内侍 ${name} 办差勤勉，历练既久，才具渐长（才+1）。`, 'terms', [official.id])
  }
  const [least, more] = lessons(official, court, attends)
  official.exp = Math.min(100, fmtN((official.exp ?? 0) + least + more * random()))

  const { post, postRole } = official
  if (!/知县|县丞/.test(postRole ?? '') || official.ability >= 86 || officialAge(official) >= 30 || !chance(0.35)) return
  official.ability++
  const isJudged = official.exp >= 100 // his term ends on the same page, perhaps with a rebuke
  if (chance(0.35) && !isJudged && !_isVillain(official) && !isCensured(official) && _q4Now() - _q4(official._sinceQ) >= A_YEAR)
    report.line(`${name} 在${plainName(post!)}任上抚字劳心，历练既深，才具益进（才+1）${aside('抚字', YOUNG)}。`, 'terms', [official.id])
}

/** What a quarter teaches him at least, and how much more it may. */
function lessons(official: OfficialRecord, { onBoards }: Court, attends: boolean): [least: number, more: number] {
  const { id, pos = '', post, genProv, genDom, ledArmy, shoubeiFu } = official
  if (post || genProv || genDom) return [5, 2]
  if (ledArmy) return [4.2, 1.8]
  if (shoubeiFu) return [3.5, 1.5]
  if (onBoards.has(id) || neigeHas(id)) return [3.8, 1.7]
  if (/观政|学习/.test(pos)) return [3.4, 1.6]
  return attends ? [3.8, 1.7] : [1, 0]
}
