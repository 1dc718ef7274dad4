import { applyEffect, type Measure } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { pick, random } from '../../../core/random'
import type { Bureau } from '../../../core/reign/record'
import type { Line, Report } from '../../../core/report'
import { type GameState, S } from '../../../core/state'
import { _liubuBest } from '../../../officials/offices/ministries'
import { isBehind } from '../../../realm/map/spoken-of'
import { chargedWith, knownLater, ordersNothing } from '../../memorials/charged'

// A decision is not forgotten: a quarter later the ministry that had to carry it out reports back.

type Edict = GameState['policyTrack'][number]

const MOST_TOLD = 4

export function followEdicts(report: Report): void {
  const due = S.policyTrack.filter(
    (edict) =>
      edict.q !== report.quarter && asksForDeeds(edict) && !isBehind(`${edict.from} ${edict.title}`) && !isOfTakenCity(edict) && !isOfSeaLord(edict),
  )
  S.policyTrack = S.policyTrack.filter(({ q }) => q === report.quarter)
  for (const edict of due.slice(-MOST_TOLD)) {
    const answer = policyFollowup(edict)
    if (answer) report.line(answer.text, answer.kind, answer.ids)
  }
}

/** Nothing is carried out in a city that has fallen since. */
const isOfTakenCity = ({ title }: Edict): boolean => Object.keys(S.fuRaided).some((city) => title.includes(city))

/** Nor with a man who has sailed away since. */
const isOfSeaLord = ({ from, title }: Edict): boolean => !!S.flags.nm_zhengGone && /郑芝龙|平敌侯/.test(from + title)

/** Nobody reports how well he has let a matter rest, or gone somewhere himself. */
const asksForDeeds = ({ t, k }: Edict): boolean => k !== 'energy' && !ordersNothing(t)

export const policyFollowup = (edict: Edict): Line | undefined => guard('policyFollowup', () => answerTo(edict))

/** what an able minister makes of it */
const YIELD: { readonly [M in Measure]?: readonly [label: string, gain: number] } = {
  treasury: ['国库', 2],
  grain: ['粮储', 3],
  people: ['民心', 1],
  army: ['军心', 1],
  authority: ['皇威', 1],
  wenguan: ['文官', 1],
  gentry: ['士绅', 1],
  intel: ['厂卫', 1],
  fanbu: ['藩部', 1],
  foreign: ['外夷', 1],
  neichu: ['内帑', 2],
  xungui: ['勋贵', 1],
}

/** He has decided otherwise than a title asks: then his answer is named, or it would seem granted. */
const OTHERWISE =
  /(^|，)(不|勿|仍)|^(额不|田不|名器不|永不|内臣不出|裁者不复|再辞|温旨|祖制|发还|监军留营|木料归县|恪守旧历|贼性难驯|乘其不备|厚赐遣归)|勿征|矿使照旧/

function answerTo(edict: Edict): Line {
  const { from, t, k } = edict
  const title = knownLater(edict)
  const [paper, pause] = OTHERWISE.test(t) ? [`「${title}」批「${t}」`, '，'] : [`「${title}」`, '']
  const office = chargedWith(t, from)
  const board = /^([吏户礼兵刑工])部/.exec(office)?.[1] as Bureau | undefined
  const head = board && _liubuBest(board)
  const obeyed = S.talents.some(({ id }) => id === 'tianxian')
  const luck = random() // one draw for all three: who is disloyal but able may still succeed

  if (head) {
    const { o, rank } = head
    const who = `${board}部${rank}${o.name}`
    if ((o.loyalty ?? 50) < 38 && luck < (obeyed ? 0.2 : 0.45)) {
      return { text: `回奏：${paper}${pause}颇有壅滞——${who}阳奉阴违，奉旨数月，成效不彰。`, kind: 'warning', ids: [o.id] }
    }
    if ((o.ability ?? 50) >= 72 && luck < (obeyed ? 0.72 : 0.55)) {
      return { text: `回奏：「${title}」——${who}承办得力，「${t}」渐见成效${gainFrom(k)}。`, ids: [o.id] }
    }
  } else if (board && luck < 0.5) {
    return { text: `回奏：${paper}——${board}部堂官阙员，旨到时办过一阵，此后无人督催。`, kind: 'warning' }
  }
  return {
    text: pick([
      board && !head ? `回奏：${paper}${pause}已发${office}，候堂官到任续办。` : `回奏：${paper}${pause}已着${office}遵办，奉行如仪。`,
      `回奏：${paper}——有司具文申报，四方观望其效。`,
      `回奏：${paper}——科道抄参在案，尚未见大利病。`,
    ]),
    kind: 'filed',
  }
}

/** Tells what has really been added: a weak throne gains less. */
function gainFrom(key: string): string {
  const measure = key as Measure
  const planned = YIELD[measure]
  if (!planned) return ''
  const [label, gain] = planned
  const gained = applyEffect({ [measure]: gain })[measure]
  return gained ? `（${label}+${gained}）` : ''
}
