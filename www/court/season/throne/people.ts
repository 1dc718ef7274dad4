import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { BARE } from '../../../military/armies/quarter/armies'

/** Whoever is loved too much is not loved for long. Nobody sings beside an empty granary. */
export function boundPeople(report: Report): void {
  if (S.people <= 95) return
  loss(S, 'people', 1, 95)
  const suffering = Object.values(S.provinces).some(({ lostTo, disasterLv }) => lostTo || disasterLv === '中等' || disasterLv === '严重')
  if (chance(0.3) && S.grain >= BARE)
    report.line(`${suffering ? afresh('贺表', PRAISE) : afresh('民惰', CONTENT)}——盈满难持（民心逾九五者，每季微落）。`)
}

const PRAISE = [
  '贺表日多，外省的急报压在底下',
  '贺表一篇比一篇长，急报一篇比一篇短',
  '贺表当日便到御前，急报在驿站等换马',
  '各省争报祥瑞，告急的排在后头',
  '颂圣的碑立到第三块，碑后住着逃荒的',
  '进贺的骡车堵了城门，告急的差人等到天黑',
  '颂声里夹着哭声，礼部说是感泣',
]
const CONTENT = [
  '颂声日起，民惰而骄',
  '里老都说，如今不必早起',
  '修渠派了一百人，来了四十，余下的在听戏',
  '完粮的日子过了半月，才有人想起来',
  '一条街上，夜里忘了关门的有九家',
  '去年的米嫌陈，拿去喂了猪',
  '乡约念到「勤俭」两个字，底下有人笑',
]

/** What the provinces think reaches the capital in the end. Told when it has moved the favour by a whole point. */
export function followProvinces(report: Report): void {
  const provinces = Object.values(S.provinces)
  if (!provinces.length) return
  const mean = provinces.reduce((sum, { morale }) => sum + (morale ?? 50), 0) / provinces.length
  const before = S.people
  const change = (mean - before) * 0.06
  if (Math.abs(change) < 0.1) return
  if (change > 0) gain(S, 'people', change)
  else loss(S, 'people', change)
  if (S.people !== before) report.line(`天下民心随各省徐移：${before}→${S.people}（地方之势，渐归于朝廷）。`, 'finance')
}
