import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { html } from '../../core/markup'
import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import type { Deed } from '../../core/shell/deed'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inPerson } from '../punishment/face'
import { bearHonours, honoursOf } from '../register/afar'
import { _isWuOfficial } from '../register/calling'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { courtGain } from '../trust/trust'

// Titles that carry no power: a general's rank at the ministry of war, the crown prince's tutors, and a ladder of honour.

const JX_SANSHI = ['太子太师', '太子太傅', '太子太保', '太子少师', '太子少傅', '太子少保'] as const
const [MINISTER, VICE] = ['兵部尚书', '兵部侍郎'] as const

interface Step {
  n: string
  /** the rank that goes with it in name */
  pin: number
  /** from the privy purse, in ten-thousands */
  cost: number
}
const JX_SANJIE_WU: readonly Step[] = [
  { n: '武略将军', pin: 6, cost: 0 },
  { n: '武德将军', pin: 5, cost: 0 },
  { n: '昭勇将军', pin: 4, cost: 1 },
  { n: '奉国将军', pin: 3.5, cost: 1.5 },
  { n: '镇国将军', pin: 3, cost: 2 },
  { n: '金吾将军', pin: 2.5, cost: 2.5 },
  { n: '骠骑将军', pin: 2, cost: 3 },
]
const JX_SANJIE_WEN: readonly Step[] = [
  { n: '奉议大夫', pin: 6, cost: 0 },
  { n: '奉政大夫', pin: 5, cost: 0 },
  { n: '中奉大夫', pin: 4, cost: 1 },
  { n: '通奉大夫', pin: 3.5, cost: 1.5 },
  { n: '正奉大夫', pin: 3, cost: 2 },
  { n: '资善大夫', pin: 2.5, cost: 2.5 },
  { n: '荣禄大夫', pin: 2.2, cost: 2.5 },
  { n: '光禄大夫', pin: 2, cost: 3 },
]

export const addedTitles = (official: OfficialRecord): Deed => ({
  name: '加衔 · 荣宠',
  hint: '武臣挂兵部尚书/侍郎衔（预兵机、不限一员）；文臣加太子三师三少（每衔一人）——加的是体面，结的是人心',
  act: () => void raise('added-titles', official.id),
})

const commands = (official: OfficialRecord): boolean => _isWuOfficial(official) || /总兵|都督|督师|参将|副将|游击|守备|镇守/.test(official.pos ?? '')

function scene(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const soldier = commands(official)
  const offered = [...(soldier ? atTheMinistry(official) : []), ...tutorships(official, soldier), ...nextStep(official, soldier)]
  return {
    tag: '吏部 · 诰敕',
    title: `加衔 · ${nameOf(official)}`,
    speaker: inPerson(official),
    body: html`<p class="read">${soldier ? FOR_SOLDIERS : FOR_SCHOLARS}</p>
      <p class="note">${soldier ? '宫衔文武同荣，加的是体面' : '宫衔乃人臣荣宠之极，加的是体面，结的是人心'}——三师三少，每衔一人。</p>${official.jiaxian && html`<p class="read">现衔：<b>${official.jiaxian}</b></p>`}`,
    answers: [
      ...(offered.length ? offered : [{ t: '（无可加之衔）', why: '其人之衔已极。' }]),
      ...(honoursOf(official).length ? [stripping(official)] : []),
      { t: '且缓', closing: true, also: () => ops.openOfficial(id) },
    ],
  }
}
scenes({ 'added-titles': scene })

// 行营 · 借粮要等咨文，挂了部衔的自己说了算 · 营官 · 邻镇也缺粮
const FOR_SOLDIERS = '总兵向邻镇借一千石粮，要等兵部点头，一来一回二十二天。挂着兵部衔的，当面开口便是军令。邻镇未必情愿，可是粮车当晚就得套。'
// 砖 · 宫衔不管事，只管上朝站在哪一块砖上 · 鸿胪寺 · 每块只容一人
const FOR_SCHOLARS = '三师三少不管事，只管早朝时站在哪里。鸿胪寺量过，御道东侧最近的六块砖，一衔一块，再挤不进第七双靴子。有人在后排望了它二十年。'

// ---- titles

interface Kind {
  /** the first title of a kind pleases more than the man himself */
  mark: 'jxbu' | 'jxgong'
  loyalty: number
  moves: 'army' | 'wenguan'
  praise: string
}
const WAR: Kind = { mark: 'jxbu', loyalty: 6, moves: 'army', praise: '挂衔预机，节制有名' }
const TUTOR: Kind = { mark: 'jxgong', loyalty: 5, moves: 'wenguan', praise: '宫衔尊荣，人臣之极' }
const FAVOUR = { army: '军心', wenguan: '文官' } as const
const PRICE = 2

function atTheMinistry(official: OfficialRecord): Answer[] {
  if (S.liubu.兵 === official.id) return []
  const { jiaxian = '' } = official
  const answers: Answer[] = []
  if (!jiaxian.includes(MINISTER)) {
    answers.push(granting(official, MINISTER, WAR, '以本兵之衔壮其行色，出征节度诸军名正言顺；挂者不限一员'))
    if (!jiaxian.includes(VICE)) answers.push(granting(official, VICE, WAR, '分本兵之寄，协理戎政；挂者不限一员'))
  }
  return answers
}

/** Each has one bearer. Who holds those that are taken, only scholars ask. */
function tutorships(official: OfficialRecord, soldier: boolean): Answer[] {
  const kind: Kind = soldier ? { ...TUTOR, moves: 'army' } : TUTOR
  return JX_SANSHI.flatMap((title): Answer[] => {
    if (official.jiaxian?.includes(title)) return []
    const bearer = S.officials.filter(({ dead, jiaxian }) => !dead && jiaxian?.includes(title)).pop()
    if (!bearer) return [granting(official, title, kind)]
    const name = nameOf(bearer)
    return soldier ? [] : [{ t: `${title}（现任：${name}）`, why: `${title} 现任 ${name}——宫衔至重，不二授。` }]
  })
}

function granting(official: OfficialRecord, title: string, kind: Kind, why = ''): Answer {
  const first = !official._once?.[kind.mark]
  const loyalty = isSated(official) ? 0 : first ? kind.loyalty : 1
  const favour = first && `${FAVOUR[kind.moves]}+1`
  const brings = [loyalty > 0 && `其忠+${loyalty}`, favour].filter(Boolean).join(' · ')
  const name = nameOf(official)
  return {
    t: kind === WAR ? `挂 ${title}衔` : `加 ${title}`,
    hint: `内帑−${PRICE} · ${brings || SATED}${why && `——${why}`}`,
    why: S.neichu < PRICE && `内帑不足 ${PRICE} 万——诰敕之资无出。`,
    change: { neichu: -PRICE },
    also() {
      const borne = honoursOf(official)
      bearHonours(official, [...(title === MINISTER ? borne.filter((other) => other !== VICE) : borne), title])
      if (_onceMark(official, kind.mark)) change({ [kind.moves]: 1 })
      please(official, loyalty)
      cvAdd(official, `加衔「${title}」`)
      courtGain(1, '加衔念旧——推恩及下')
      ops.openOfficial(official.id)
    },
    log: `加${name}${title}衔`,
    said: `诰敕下：${name} 加 <b>${title}</b>——${kind.praise}${loyalty ? `（${brings}）。` : `${IN_VAIN}${favour ? `，${favour}` : ''}。`}`,
    ms: 4600,
  }
}

// ---- the ladder of honour

function stepAbove(official: OfficialRecord): { next?: Step; first: boolean; rise: () => void } {
  const ladder = commands(official) ? JX_SANJIE_WU : JX_SANJIE_WEN
  const borne = honoursOf(official)
  const reached = ladder.map(({ n }) => borne.includes(n)).lastIndexOf(true)
  const next = ladder[reached + 1]
  const others = borne.filter((title) => !ladder.some(({ n }) => n === title))
  return { next, first: reached < 0, rise: () => bearHonours(official, next ? [...others, next.n] : borne) }
}
/** One step up without a price, as a parting or a staying gift. Returns what he is called now. */
export function riseInName(official: OfficialRecord): string | undefined {
  const { next, rise } = stepAbove(official)
  rise()
  return next?.n
}

function nextStep(official: OfficialRecord, soldier: boolean): Answer[] {
  const { next, first, rise } = stepAbove(official)
  if (!next) return []
  const { n, cost } = next
  const loyalty = isSated(official) ? 0 : 4
  const name = nameOf(official)
  const way = `${first ? '初授' : '进阶'}${soldier ? '武' : '文'}散阶`
  return [
    {
      t: `${first ? '加' : '晋'}散阶 ${n}`,
      hint: `${cost ? `内帑−${cost}` : '不费钱粮'} · ${loyalty ? `其忠+${loyalty}` : SATED}——${way}${cost ? '，正四品以上每半品多五千两' : ''}`,
      why: S.neichu < cost && `内帑不足 ${cost} 万——诰敕之资无出。`,
      change: { neichu: -cost },
      also() {
        rise()
        please(official, loyalty)
        cvAdd(official, `加散阶「${n}」`)
        ops.openOfficial(official.id)
      },
      log: `加${name}${n}衔`,
      said: `诰敕下：${name} 加散阶 <b>${n}</b>——${cost ? `费内帑 ${cost} 万，` : ''}散阶荣耀，随官加授${loyalty ? `（其忠+${loyalty}）` : IN_VAIN}。`,
      ms: 4600,
    },
  ]
}

// ---- how he takes it

const REST = 3
const SATED = '其忠不动（三季之内已受恩赏）'
const IN_VAIN = '——然恩赏过频，其人视为固然（三季之内忠不再动）'
/** Whoever was honoured a moment ago takes the next title for granted. */
const isSated = ({ _jxLoyQ }: OfficialRecord): boolean => _jxLoyQ !== undefined && _q4Now() - _jxLoyQ < REST
function please(official: OfficialRecord, loyalty: number): void {
  if (!loyalty) return
  official._jxLoyQ = _q4Now()
  moveLoyalty(official, loyalty)
}

/** The seats that he keeps while he serves elsewhere are no honours, and stay. */
function stripping(official: OfficialRecord): Answer {
  const name = nameOf(official)
  return {
    t: '夺其加衔',
    hint: '其忠−3 · 文官−1——荣可予不可轻夺，夺之结怨',
    change: { wenguan: -1 },
    also() {
      bearHonours(official, [])
      moveLoyalty(official, -3)
      ops.openOfficial(official.id)
    },
    log: `夺${name}加衔`,
    said: `诏夺 ${name} 加衔——荣宠一朝尽褫，其人怨望形于色（忠−3）。`,
    ms: 4000,
  }
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the last title that still pleased him */
    _jxLoyQ?: QuarterNumber
  }
}
