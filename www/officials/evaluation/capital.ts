import { fmtN } from '../../core/reign/figures'
import { inSouth } from '../../core/reign/south'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { atCourt } from '../offices/at-court'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import type { OfficialRecord } from '../register/official'
import { condemned, graded, gradePool, inService, isUnfit, listed, present, strikeOff } from './grading'

// Every sixth spring the officials at court are graded: the best two are commended, and of the last two whoever is corrupt
// or unfit has to go.

const YEARS = [1633, 1639, 1645]
const BEST = 2
const candidates = (): OfficialRecord[] => gradePool(inService().filter(isGraded))
/** The ministry's brush does not reach eunuchs, nobles and soldiers, and whoever still learns is spared. */
const isGraded = (official: OfficialRecord): boolean =>
  atCourt(official) && !isTrueEunuch(official) && !_isWuOfficial(official) && official.faction !== '勋贵' && !ELSEWHERE.test(official.pos)
const ELSEWHERE = /观政|推官|副使|参政|国公/

export function askCapitalEvaluation(): boolean {
  if (!YEARS.includes(S.year) || S.quarter !== 1 || S.flags[`jingcha${S.year}`] || inSouth() || candidates().length <= BEST) return false
  S.flags[`jingcha${S.year}`] = 1
  return showJingcha()
}
function showJingcha(): boolean {
  const order = candidates()
  if (order.length <= BEST) return false
  const worst = order.slice(BEST).slice(-2).filter(isUnfit)
  return raise('capital-evaluation', ...[...order.slice(0, BEST), ...worst].map(({ id }) => id))
}

function capitalEvaluation(...ids: string[]): Scene | undefined {
  const serving = candidates()
  const best = present(ids.slice(0, BEST), serving)
  const worst = present(ids.slice(BEST), serving)
  if (!best.length) return
  const verdicts = worst.map((official) => condemned(official, '贪墨有闻', '才具不称'))
  return {
    tag: '京察 · 大计',
    title: '六年京察 · 百官考课',
    body: [
      '吏部会同都察院，闭门十日，考定京官。访单收回一千九百张，写同一个人，有写「清」的，有写「轻」的。两衙门没法子，去问了他的轿夫。',
      listed('上考', ...best.map((official) => graded(official, '治行卓异'))),
      listed('下考', ...(verdicts.length ? verdicts : ['本年京官尚称职守，无可黜者。'])),
      '册子末一栏空着，候陛下朱笔。',
    ].join('\n'),
    answers: [byTheLetter(best, worst), leniently(best, worst)],
  }
}
type Graded = readonly OfficialRecord[]

function byTheLetter(best: Graded, worst: Graded): Answer {
  const seized = worst.reduce((sum, official) => sum + lootOf(official), 0)
  const dismissed = worst.length ? `${worst.length}员` : ''
  return {
    t: '依议黜陟',
    hint: dismissed ? '上考者嘉奖（才+2、忠+5），下考者革职为民——朝纲一肃，然被黜者衔之；文官-2' : '上考者嘉奖，百官称励——考语从严，文官-2',
    change: { wenguan: -2, treasury: seized },
    also() {
      jingchaDo(true, best, worst)
      if (seized) S.log.push(`京察追赃入太仓${seized}万`)
    },
    log: `京察：奖${best.length}员${dismissed && `，黜${dismissed}`}`,
    said: `京察依议：${best.length}员蒙嘉奖${dismissed && `，${dismissed}褫职为民`}${seized ? `，追赃 ${seized} 万入太仓——历年旧账，一朝清算` : ''}。`,
    ms: 4200,
  }
}
function leniently(best: Graded, worst: Graded): Answer {
  const spared = worst.length > 0
  return {
    t: spared ? '上考从优，下考姑宽' : '上考从优，余者不问',
    hint: spared ? '奖优而不黜劣——被宽者感戴（忠+8），清议则讥陛下姑息；文官+1' : '上考者嘉奖，余者各安其位——文官+1',
    change: { wenguan: 1 },
    also: () => jingchaDo(false, best, worst),
    log: `京察：奖${best.length}员${spared ? '，下考姑宽留任' : ''}`,
    said: `京察：${best.length}员蒙嘉奖，${spared ? '下考者俱蒙姑宽，赃私减半追缴——被宽者感戴天恩' : '余者各安其位'}。`,
    ms: 4200,
  }
}
const lootOf = ({ graft, graftAcc }: OfficialRecord): number => Math.min(25, Math.round((graftAcc ?? 0) + (graft ?? 0) * 0.15))

function jingchaDo(strict: boolean, best: Graded, worst: Graded): void {
  for (const official of best) {
    gain(official, 'ability', 2, 95)
    moveLoyalty(official, 5)
  }
  for (const official of worst) {
    if (strict) strikeOff(official, '京察下考，革职为民——永不叙用')
    else {
      moveLoyalty(official, 8)
      official.graftAcc = fmtN((official.graftAcc ?? 0) / 2)
    }
  }
}

scenes({ 'capital-evaluation': capitalEvaluation })

declare module '../register/official' {
  interface OfficialRecord {
    /** what he has taken in all his years, in ten-thousands */
    graftAcc?: number
  }
}
declare module '../../core/state' {
  interface Flags {
    /** the years whose evaluation has been held */
    [court: `jingcha${number}`]: 1
  }
}
