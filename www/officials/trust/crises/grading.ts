import { change } from '../../../core/effects'
import { int } from '../../../core/random'
import { isHeld } from '../../../core/reign/lands'
import { BUREAUS, type Bureau } from '../../../core/reign/record'
import { flagsHold } from '../../../core/saves/check'
import { mark, number } from '../../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, S } from '../../../core/state'
import { avgGraft } from '../../offices/at-court'
import { cvAdd } from '../../register/career'
import { freeOfficial } from '../../register/out-of-office'
import { courtShift } from '../trust'

// While the law of accountability is in force, the six ministries are graded at the end of every year but the first.

interface Grade {
  passed: boolean
  note: string
}
const GRADES: Readonly<Record<Bureau, () => Grade>> = {
  户: () => graded(S.treasury >= (S.flags.kcBase ?? 0), '帑藏稍充', '帑藏愈绌'),
  刑: () => {
    const unrest = averageUnrest()
    return { passed: unrest < 52, note: `天下动乱均 ${Math.round(unrest)}` }
  },
  兵: () => {
    const won = (S.stats.warWin ?? 0) > 0
    return { passed: won || !(S.forces.qing?.men > 0), note: won ? '频有捷音' : '师久无功' }
  },
  吏: () => {
    const graft = Math.round(avgGraft())
    return { passed: graft <= 42, note: `贪墨均 ${graft}` }
  },
  礼: () => ({ passed: true, note: '典礼无阙' }),
  工: () => graded(S.buildQ.length <= 4, '大工如程', '诸工并举，物料不继'),
}
const ORDER: readonly Bureau[] = ['户', '刑', '兵', '吏', '礼', '工']
const graded = (passed: boolean, good: string, bad: string): Grade => ({ passed, note: passed ? good : bad })

function averageUnrest(): number {
  const held = Object.values(S.provinces).filter(isHeld)
  return held.length ? held.reduce((sum, { unrest }) => sum + (unrest ?? 30), 0) / held.length : 50
}

export function jcKaochengYear(): void {
  const { flags, year } = S
  if (!flags.kaocheng || (flags.kcYear ?? 0) >= year) return
  flags.kcYear = year
  const grades = ORDER.map((board) => ({ board, ...GRADES[board]() }))
  flags.kcBase = S.treasury
  const bonus = 12 + int(0, 9)
  change({ treasury: bonus })
  const rows = grades.map(({ board, passed, note }) => `——${board}部：${passed ? '及格' : '<span class="down">不及格</span>'}（${note}）`)
  raise('ministries-graded', rows.join('\n'), grades.map(({ board, passed }) => (passed ? '' : board)).join(''), bonus)
}

function ministriesGraded(rows: string, failed: string, bonus: number): Scene {
  const boards = BUREAUS.filter((board) => failed.includes(board))
  const named = boards.join('、')
  const result = boards.length ? `${named}部不及格——如何发落，陛下圣裁。` : '六部俱及格——百司用命，此考成之效也。'
  return {
    tag: '吏治 · 考成',
    title: '岁终考成 · 六部殿最',
    body: `岁终考成，六部殿最如左：\n${rows}\n考成征比，太仓增 ${bonus} 万；然考成簿上每多一分颜色，地方便多一分催科之苦。\n${result}`,
    answers: boards.length ? [blame(boards, named), FORGIVE] : [PRAISE],
  }
}
scenes({ 'ministries-graded': ministriesGraded })

const blame = (boards: readonly Bureau[], named: string): Scene['answers'][number] => ({
  t: '问责：夺俸半年，部堂记过',
  hint: `皇威+2 · 君臣相疑+3 · ${named}部尚书忠-4`,
  change: { authority: 2 },
  also() {
    courtShift(-3)
    for (const minister of boards.map((board) => freeOfficial(S.liubu[board]))) {
      if (!minister) continue
      loss(minister, 'loyalty', 4)
      cvAdd(minister, '岁终考成不及格，夺俸记过')
    }
  },
  log: `考成问责${named}部`,
  said: '问责之旨下，被责诸臣免冠谢罪——百官愈加勤勉，也愈加畏葸。皇威+2，君臣相疑+3。',
  ms: 4600,
})
const FORGIVE: Scene['answers'][number] = {
  t: '宽宥：下不为例',
  hint: '皇威-2 · 君臣+2',
  change: { authority: -2 },
  also: () => courtShift(2),
  log: '考成宽宥',
  said: '旨曰「下不为例」。书吏归档，末尾是这四个字的旧旨，已占了一架。皇威-2，君臣+2。',
  ms: 4600,
}
const PRAISE: Scene['answers'][number] = {
  t: '榜示午门，以励百司',
  hint: '皇威+1 · 君臣+2',
  change: { authority: 1 },
  also: () => courtShift(2),
  log: '考成六部俱及格',
  said: '黄榜贴上午门，六部的书吏都来看，看的是别部的那一行。皇威+1，君臣+2。',
  ms: 4200,
}

flagsHold({ kaocheng: mark, kcYear: number, kcBase: number })
declare module '../../../core/state' {
  interface Flags {
    /** the law of accountability is in force; the year of its last grading, and what the treasury held then */
    kaocheng: 0 | 1
    kcYear: number
    kcBase: number
  }
}
