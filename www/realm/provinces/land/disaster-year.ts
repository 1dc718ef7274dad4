import { change, fxText } from '../../../core/effects'
import { chance, shuffle } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { beginDisaster, type DisasterKind, type DisasterLevel } from './relieved'
import { alarmPeople } from './strike'

// Once in some years the little ice age strikes several provinces in one spring.

interface Severity {
  odds: number
  provinces: number
  grade: DisasterLevel
  grain: number
  people: number
  /** years without another one */
  rest: number
}
const USUAL: Severity = { odds: 0.12, provinces: 3, grade: '中等', grain: 40, people: 6, rest: 3 }
const HARD: Severity = { ...USUAL, odds: 0.25, provinces: 4 }
const IRON: Severity = { odds: 0.38, provinces: 5, grade: '严重', grain: 50, people: 8, rest: 2 }
const severity = (): Severity => ({ hard: HARD, iron: IRON })[S.diff as string] ?? USUAL

const KINDS: readonly DisasterKind[] = ['旱灾', '蝗灾', '水灾']

const RUIN = [
  '田舍一空，哀鸿遍野',
  '报灾的驿马排着队等料',
  '一处求雨，一处求晴，都没有求到',
  '逃荒的在省界上迎面碰见，彼此问那边如何',
  '十里八里，听不见一声鸡叫',
]
export function strikeDisasterYear(report: Report): void {
  delete S.flags._dySeason
  const { odds, provinces, grade, grain, people, rest } = severity()
  if (S.quarter !== 1 || southernScenario() || S.year <= (S.flags._dyCoolUntil ?? 0) || !chance(odds)) return
  const spared = Object.keys(S.provinces).filter((name) => provHeld(name) && !S.provinces[name]!.disaster)
  const struck = shuffle(spared).slice(0, provinces)
  if (!struck.length) return

  S.flags._dySeason = 1
  S.flags._dyCoolUntil = S.year + rest
  struck.forEach((name, i) => {
    const province = S.provinces[name]!
    beginDisaster(province, KINDS[i % KINDS.length]!, grade)
    alarmPeople(province)
  })
  const lost = fxText(change({ grain: -grain, people: -people }))
  const names = struck.join('、')
  const season = ['feng', 'ping'].includes(S.omenCur) ? '岁首占候没有算到' : '天时不正'
  const together = struck.length > 1
  S.log.push(`天灾之年：${names}${together ? '同' : ''}罹大祲`)
  report.line(
    `【天灾之年】${season}，灾异并至——${names}${together ? ` ${struck.length} 处同` : ''}罹大祲，${afresh('大祲', RUIN)}${lost && `（${lost}）`}。`,
    'warning',
    struck,
  )
}

declare module '../../../core/state' {
  interface Flags {
    /** a disaster year began this quarter; the last year in which no other one may begin */
    _dySeason: 1
    _dyCoolUntil: number
  }
}
