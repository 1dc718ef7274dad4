import { _q4, _q4Now } from '../../../core/calendar'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { isBehind } from '../../../realm/map/spoken-of'

const HARMED = { people: '民心', wenguan: '文官', gentry: '士绅' } as const

const LATE = [
  '批红之重，在有后账',
  '旨意走得快，弊走得慢，今日才到',
  '批时一笔，还时一年',
  '当日无人肯说的话，百姓替他们说了',
  '事是照旨办的，人是照旧怨的',
  '那一笔朱墨早干了，疼的人今日才喊',
  '朱批早已归档，怨言没有地方归',
  '那时说往后再看，如今便是往后',
  '最先来告状的，是当日点头的那几位',
  '经手的书办还记得，说那日是个好天',
  '折子上只有一行朱批，乡下添了一本账',
  '当日附议的人，如今都说自己站得远',
  '省下的那几句话，今日要一句一句补',
]
/** What was decided half a year ago or earlier may still show its cost, once; but not in a land that is lost since. Two of one
 * name come in different quarters. */
export function costOldDecisions(report: Report): void {
  const heard = new Set<string>()
  S.flags._houzhang = S.flags._houzhang?.filter(({ q, title, neg }) => {
    if (isBehind(title)) return false
    if (_q4Now() - _q4(q) < 2 || heard.has(title) || !chance(0.4)) return true
    heard.add(title)
    report.line(`后账：昔日所批「${title}」，其弊今见于外——${HARMED[neg] ?? '舆情'}暗损 1。${afresh('后账', LATE)}。`, 'warning')
    loss(S, neg in HARMED ? neg : 'gentry', 1)
    return false
  })
}

/** Memorials that nobody has opened all quarter. */
export function tellUnread(report: Report): void {
  for (const line of ops._zheSeasonEnd()) report.line(line, 'warning')
}
