import { type Change, change } from '../../core/effects'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { shownAnswer } from '../../core/shell/decision'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { own, S } from '../../core/state'
import { _isVillain } from '../register/calling'
import { isMartyr, wasExecuted } from '../register/death-words'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'

// What the emperor can still do for a dead man, or to him.

interface Act {
  t: string
  hint: string
  why: string | false
  change: Change
  /** writes it on his record */
  act: () => void
  said: string
  log: string
}
type ForHim = (dead: OfficialRecord) => Act

const FEE = 2
const isGuilty = (dead: OfficialRecord): boolean => wasExecuted(dead) || _isVillain(dead)

function titleFor({ pin = 9 }: OfficialRecord): string {
  if (pin <= 3) return '太子少保'
  return pin <= 5 ? '资政大夫' : '奉政大夫'
}
const addToLife = (dead: OfficialRecord, words: string): void => {
  dead.bio = `${dead.bio ?? ''} ${words}`.trim()
}

const ACTS: Readonly<Record<'zeng' | 'duo', ForHim>> = {
  zeng(dead) {
    const guilty = isGuilty(dead)
    const title = titleFor(dead)
    const name = nameOf(dead)
    return {
      t: '追赠哀荣',
      hint: `太仓-${FEE}万 · ${guilty ? '罪人而膺哀荣，清议必哗（文官-2）' : '赙葬如礼，存殁均感（文官+1）'}`,
      why:
        (!!dead.posthum && '已赠哀荣，不可再赠。') ||
        (!!dead.stripped && '其人官诰已夺——罪籍未洗，无可追赠。') ||
        (S.treasury < FEE && '太仓不足二万，赙赠无出。'),
      change: { treasury: -FEE, wenguan: guilty ? -2 : 1 },
      act() {
        dead.posthum = title
        addToLife(dead, `卒赠${title}，赙葬如礼。`)
      },
      said: guilty
        ? `追赠 ${name} ${title}——罪人而膺哀荣，清议大哗：「赏罚无章，何以励世！」（文官-2）`
        : `诏赠 ${name} ${title}，赙葬如礼——存殁均感，清议称美（文官+1）。`,
      log: `追赠 ${name} ${title}`,
    }
  },
  duo(dead) {
    const guilty = isGuilty(dead)
    const name = nameOf(dead)
    return {
      t: '追夺官诰',
      hint: guilty ? '罪臣身后夺诰，百姓称快（皇威+1、民心+1）' : '戮及枯骨（皇威+1、文官-2、党争+1）',
      why: !!dead.stripped && '官诰已夺，枯骨无官可再夺。',
      change: guilty ? { authority: 1, people: 1 } : { authority: 1, wenguan: -2, partyHeat: 1 },
      act() {
        dead.stripped = 1
        delete dead.posthum
        addToLife(dead, '身后坐罪，追夺官诰。')
      },
      said: guilty
        ? `诏夺 ${name} 官诰，榜其罪于天下——百姓称快（皇威+1、民心+1）。`
        : `诏夺 ${name} 官诰——其门生故吏含恨，清议谓「戮及枯骨」（皇威+1、文官-2、党争+1）。`,
      log: `追夺 ${name} 官诰`,
    }
  },
}

export function posthumAct(id: string, kind: keyof typeof ACTS): void {
  const dead = S.officials.find((official) => official.id === id && official.dead)
  const deed = dead && own(ACTS, kind)?.(dead)
  if (!deed) return
  if (deed.why) return tip(deed.why)
  deed.act()
  change(deed.change)
  S.log.push(deed.log)
  doneWith({ said: deed.said, ms: 4600 }, () => ops.openOfficial(id))
}

/** The answers on the page of a dead man. The roll of martyrs gives a titled one his posthumous name. */
export function posthumousActs(dead: OfficialRecord): Markup {
  const shown = (kind: keyof typeof ACTS): Markup => {
    const { t, hint, why } = ACTS[kind](dead)
    return shownAnswer(on('posthumAct', dead.id, kind), { t, hint }, why || '')
  }
  const named = !!dead.jue && isMartyr(dead)
  return html`${named && html`<button class="btn" ${on('showFuOffList')}>谥典 · 殉难诸臣</button>`}${shown('duo')}${shown('zeng')}`
}
