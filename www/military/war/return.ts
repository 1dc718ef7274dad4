import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { tellAfterwards } from '../../core/shell/in-turn'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { uiConfirm } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { MIL_RANKS } from '../../officials/honours/merit'
import type { OfficialRecord } from '../../officials/register/official'
import { livingOfficial } from '../../officials/register/out-of-office'
import { campRoom } from '../armies/camp/reserve'
import { houseOf } from '../nobles/house'
import { hundredths } from '../register/strength'
import { bringHome, type Expedition } from './expedition'
import { targetOf } from './targets/list'

// An army comes home.

/** The one that reports first; `silent` leaves the words to whoever called it. */
export function warReturn(silent?: boolean, words?: string): void {
  const army = S.expedition
  if (!army) return
  const home = words ?? (army.lossStreak ? '王师敛兵还朝。' : '王师班师，凯歌还朝。') // whoever leads it by now
  const punished = army._defeated ? answerForDefeat(army) : ''
  const room = campRoom()
  const surplus = bringHome(army)
  const full = surplus >= 0.1 ? whereTheyGo(Math.min(surplus, room), hundredths(surplus - room)) : ''
  if (!silent) tip([punished || home, full].filter(Boolean).join('<br>'), 4200)
  else if (full) tellAfterwards(full, 4200)
  ops.showMain?.()
}

/** The units have filled their places meanwhile, and the reserve camp may be full too. */
const whereTheyGo = (camped: number, dismissed: number): string =>
  `营额已满，${camped > 0 ? `随征余卒 ${camped} 万先入预备营操训——出征期间所补之缺，不得叠成新额。` : ''}${dismissed > 0 ? `预备营亦满，余卒 ${dismissed} 万遣还原籍。` : ''}`

/** Beaten since their last victory, its officers lose what they had earned. */
function answerForDefeat({ official, genId, fuIds = [], fuNbIds = [] }: Expedition): string {
  for (const deputy of fuIds.flatMap((id) => livingOfficial(id) ?? [])) {
    loss(deputy, 'merit', 3)
    loss(deputy, 'loyalty', 1)
    S.log.push(`${deputy.name}随征丧师，夺功减等`)
  }
  for (const house of fuNbIds.flatMap((id) => houseOf(id) ?? [])) {
    loss(house, 'loy', 2)
    S.log.push(`${house.house}${house.name}随征丧师而还`)
  }
  const commander = official ? livingOfficial(genId) : undefined
  if (!commander) return ''
  loss(commander, 'merit', 6)
  loss(commander, 'loyalty', 2)
  const demoted = (commander.milRank ?? 0) > 0 && chance(0.35) ? demote(commander) : ''
  S.log.push(`${commander.name}丧师夺功${demoted}`)
  return `${commander.name}丧师而还——廷议夺其功次（功勋-6、忠-2${demoted}）。先挫后捷者，功过相抵不论。`
}
function demote(commander: OfficialRecord): string {
  commander.milRank! -= 1
  const title = MIL_RANKS[commander.milRank! - 1]?.[1]
  if (title) commander.rank = title
  else delete commander.rank
  return `，贬秩一等${title ? `（降为${title}）` : '（夺去将阶）'}`
}

// ---- called home from the war office

/** Its button stands beside the one that hurries the reports. Nothing is asked about an army of which nobody hears any more. */
export function warReturnEx(which: 'expedition' | 'expedition2', sure = false): void {
  const army = S[which]
  if (!army) return tip('已无王师在野。')
  const target = targetOf(army.tid)
  if (target && !sure) {
    const question = `${target.name}未竟而还：已克之地仍守，所费粮饷不返；他日再征，须从头誓师。确定班师？`
    return uiConfirm('班师', question, () => warReturnEx(which, true), '班师')
  }
  if (which === 'expedition2') [S.expedition, S.expedition2] = [S.expedition2, S.expedition]
  warReturn(false, '王师班师——将士各归本营，已克之地仍为我守。')
  ops.showWar()
}

/** A commander who decides by himself is asked to come. */
export function warRecallDushi(): void {
  if (!S.expedition?.dushi && S.expedition2?.dushi) [S.expedition, S.expedition2] = [S.expedition2, S.expedition]
  raise('war-recall')
}
function recall(): Scene | undefined {
  const army = S.expedition
  if (!army?.dushi) return
  const { genName } = army
  const back = (): void => ops.showWar()
  return {
    tag: '军务 · 召回',
    title: '召回督师',
    body: `尚方剑可以召回，打了一半的仗召不回。${genName}奉诏即还，兵归各营；已克府县留兵守着，仍是大明的。日后再征，须另择主帅，从头誓师。`,
    answers: [
      { t: '且留军前', closing: true, also: back },
      {
        t: '降诏召回',
        also() {
          warReturn(false, `诏书驰递军前——${genName}奉诏班师还朝。`)
          back()
        },
      },
    ],
  }
}
scenes({ 'war-recall': recall })
