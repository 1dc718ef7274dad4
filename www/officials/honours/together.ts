import { clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { type Priced, priceList } from '../../core/shell/price-list'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { courtGain } from '../trust/trust'
import { bestow } from './granting'
import { _jueHaoPick } from './title-names'
import { deserved, isHighEnough, type JueRank, meritOf } from './titles'

// Everybody who has deserved a title gets one, the greatest merit first. Names are the ministry's choice.

interface Candidate {
  official: OfficialRecord
  row: JueRank
}
function candidates(): Candidate[] {
  const found = S.officials.flatMap((official) => {
    const row = deserved(official)
    return row ? [{ official, row }] : []
  })
  return found.sort((a, b) => meritOf(b.official) - meritOf(a.official))
}
const isReady = ({ official, row }: Candidate): boolean => isHighEnough(official, row)

export function jueBatch(): void {
  const all = candidates()
  if (!all.some(isReady)) {
    return tip(
      all.length
        ? '勋高未封者虽在，然其品未崇——低品不自进，仅可追授，不实授（先升其品级，或殁后追封）。'
        : '朝中尚无功勋足录者——大捷、破贼、复地皆记功勋。',
      4200,
    )
  }
  priceList(() => ({
    kind: 'titles together',
    title: '一体封赏 · 酬庸盛典',
    unit: '员',
    accounts: [{ name: '太仓', unit: '万', held: S.treasury }],
    entries: priced(candidates()),
    brings: '每封一员：其人忠+10 · 勋贵+3 · 皇威+1。封号由礼部拟定，各不相重。',
    deed: '一体封赏',
    does: (ids) => on('jueBatchDo', ids),
    back: () => ops.showWujun(),
  }))
}
/** Those whom the treasury can no longer pay for wait, until the player spares another. */
function priced(all: readonly Candidate[]): Priced[] {
  let left = S.treasury
  return all.map((candidate): Priced => {
    const { official, row } = candidate
    const { id, name } = official
    if (!isReady(candidate)) return { id, name, prices: [0], why: '品未崇：功勋已足而品级未到，仅可追授' }
    const spared = row.cost > left
    if (!spared) left -= row.cost
    return { id, name: `${name}→${row.rank}`, prices: [row.cost], spared }
  })
}

export function jueBatchDo(ids: string[]): void {
  const granted: string[] = []
  for (const candidate of candidates()) {
    const { official, row } = candidate
    if (!ids.includes(official.id) || !isReady(candidate) || S.treasury < row.cost) continue
    const [hao] = _jueHaoPick([], 1)
    if (!hao) break
    bestow(official, row, hao, '一体封赏，酬其功勋')
    S.log.push(`封${nameOf(official)}为${hao}${row.rank}（一体封赏）`)
    granted.push(official.id)
  }
  if (!granted.length) return tip('太仓不足，或嘉号待拟——无人得封。')
  courtGain(1, '一体封赏——赏功之典，臣工知奋')
  clamp()
  ops.save?.()
  raise('titles-given', ...granted)
}
function titlesGiven(...ids: string[]): Scene {
  const titled = S.officials.filter(({ id, jue }) => jue && ids.includes(id))
  const waiting = candidates().filter((candidate) => isReady(candidate) && candidate.row.cost > S.treasury)
  return {
    tag: '礼部 · 封赏',
    title: '封赏已颁',
    body: html`<p class="read">诰券并下，诸将叩阙谢恩，誓以死报——</p>
      <ul class="read">${titled.map(({ name, jue }) => html`<li><b>${jue!.hao}${jue!.rank}</b>　${name}</li>`)}</ul>
      ${waiting.length > 0 && html`<p class="note">顺延候封（太仓不足）：${waiting.map(({ official }) => official.name).join('、')}</p>`}`,
    answers: [{ t: '知道了', also: () => ops.showWujun() }],
  }
}
scenes({ 'titles-given': titlesGiven })
