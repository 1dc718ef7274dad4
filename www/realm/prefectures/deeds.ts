import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { carryOut, type Deed, type Outcome } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { _fuMeta } from '../../officials/register/prefects'
import { _cdLeft, type Rests, rest } from './cooldown'
import { reinforcing, withdrawing } from './garrison'
import { type Parent, parentOf, standingOf, whyNotObeyed } from './standing'

// What can be ordered for one prefecture, at any time: a row each, for its button and for whoever presses it. It is paid from
// the realm's accounts, and its province is the better for it.

type Row = (prefecture: string, parent: Parent) => Deed

const ROWS: Readonly<Record<Rests, Row>> = {
  qn: (prefecture, parent) => ({
    name: whileResting('劝农', prefecture, 'qn'),
    terms: '银2万·粮3万',
    hint: '兴水利、招流民：本省户口小滋、民心+1、动乱−1',
    whyNot:
      (_cdLeft(prefecture, 'qn') && `此府劝农方行，民力须息——${laterFor(prefecture, 'qn')}再议。`) ||
      (S.treasury < 2 && '国库不足 2 万两。') ||
      (S.grain < 3 && '漕粮不足 3 万石。'),
    act: () => encourageFarming(prefecture, parent),
  }),
  zai: (prefecture, parent) => ({
    name: whileResting('赈灾', _fuMeta(prefecture)!.parent, 'zai'), // one for its whole province
    terms: '银3万',
    hint: '重灾转轻，轻灾或可告靖；本省民心+1、动乱−1',
    whyNot:
      (!parent.disaster && '此省今无灾祲。') ||
      (_cdLeft(_fuMeta(prefecture)!.parent, 'zai') && '本省赈务方毕，司事者需核帐——来季再赈。') ||
      (S.treasury < 3 && '国库不足 3 万两。'),
    act: () => relieve(prefecture, parent),
  }),
  zx: (prefecture, parent) => ({
    name: whileResting('缮城', prefecture, 'zx'),
    terms: '银2万',
    hint: '本省城防+0.5，至十而止',
    whyNot:
      (_cdLeft(prefecture, 'zx') && `城工方竣，物料未集——${laterFor(prefecture, 'zx')}再兴。`) ||
      ((parent.fort ?? 0) >= 10 && '此省城防已固，无以复加。') ||
      (S.treasury < 2 && '国库不足 2 万两。'),
    act: () => mendWalls(prefecture, parent),
  }),
}
const laterFor = (prefecture: string, deed: Rests): string => `${'一两'[_cdLeft(prefecture, deed) - 1]}季后`
function whileResting(name: string, prefecture: string, deed: Rests): string {
  const left = _cdLeft(prefecture, deed)
  return left ? `${name}（${left}季后）` : name
}
const GARRISON: Readonly<Record<string, (prefecture: string) => Deed>> = { 'gar+': reinforcing, 'gar-': withdrawing }

/** Nothing where it can never be ordered. */
export function deedOf(prefecture: string, code: string): Deed | undefined {
  const standing = standingOf(prefecture)
  if (standing !== 'held' && standing !== 'attached') return
  const parent = parentOf(prefecture)
  const deed = code in GARRISON ? GARRISON[code]!(prefecture) : parent && code in ROWS && ROWS[code as Rests](prefecture, parent)
  return deed ? { ...deed, whyNot: whyNotObeyed(prefecture) || deed.whyNot } : undefined
}

export function fuAct(prefecture: string, code: string): void {
  if (!_fuMeta(prefecture)) return
  const deed = deedOf(prefecture, code)
  if (!deed) {
    return tip(standingOf(prefecture) === 'attached' ? '羁縻之地，惟驻军可议——府治不课赋、不兴作。' : '此地政令不行。')
  }
  carryOut(deed, toCard)
}
/** The card is drawn anew with the main screen. */
export const toCard = (): void => ops.showMain?.()

// ---- what they do

/** Also what the order to the whole realm does in each prefecture. */
export function farm(prefecture: string, parent: Parent): void {
  _provPop(_fuMeta(prefecture)!.parent)
  S.treasury = fmtN(S.treasury - 2)
  S.grain = fmtN(S.grain - 3)
  rest(prefecture, 'qn')
  if (parent.popN !== undefined) parent.popN = fmtN(parent.popN + 0.12)
  calm(parent)
}
function calm(parent: Parent): void {
  gain(parent, 'morale', 1)
  loss(parent, 'unrest', 1)
}
const told = (prefecture: string, words: string): string => `本省${_fuMeta(prefecture)!.parent}：${words}民心+1 · 动乱−1。`

function encourageFarming(prefecture: string, parent: Parent): Outcome {
  const { disp } = _fuMeta(prefecture)!
  farm(prefecture, parent)
  return {
    said: `${disp}劝农：发帑 2 万、粮 3 万石——兴水利、招流民。<br>${told(prefecture, '户口小滋 · ')}`,
    log: `诏${disp}劝农兴水利`,
  }
}

function relieve(prefecture: string, parent: Parent): Outcome {
  const { disp, parent: province } = _fuMeta(prefecture)!
  S.treasury -= 3
  rest(province, 'zai')
  const eased = ease(parent)
  ops.countRelief(province)
  calm(parent)
  return { said: `${disp}赈灾：发帑 3 万——${eased}。<br>${told(prefecture, '')}`, log: `诏${disp}就地赈灾` }
}
function ease(parent: Parent): string {
  if (parent.disasterLv === '严重') {
    parent.disasterLv = '较轻'
    return '灾情由重转轻'
  }
  if (!chance(0.6)) return '饥民稍安，灾祲未尽'
  ops.endDisaster(parent)
  return '灾情告靖，灾签已清'
}

function mendWalls(prefecture: string, parent: Parent): Outcome {
  const { disp, parent: province } = _fuMeta(prefecture)!
  S.treasury -= 2
  rest(prefecture, 'zx')
  parent.fort = fmtN(Math.min(10, (parent.fort ?? 0) + 0.5))
  return { said: `${disp}缮城浚池：发帑 2 万——本省${province}城防 ${parent.fort}。`, log: `诏${disp}缮城浚池` }
}
