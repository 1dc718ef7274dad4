import { html, type Markup, on } from '../../core/markup'
import { S } from '../../core/state'
import { overMap, standsAt } from '../../military/frontier/wall'
import { anchorOf } from '../../realm/map/holders'
import { plainName } from '../../realm/map/names'
import { isBroken } from '../clock/qing'
import { capitalIsFree } from './mop-up'
import { BEYOND, type Foe, foeIn, isContested, isInReach } from './targets'

// Where there is something to win: the map is the list.

export interface Front {
  name: string
  state: Foe | 'contested' | 'beyond'
}
export function fronts(): Front[] {
  const found = Object.keys(S.provinces).flatMap((name): Front[] => {
    const state = isContested(name) ? 'contested' : foeIn(name)
    return state ? [{ name, state }] : []
  })
  return isBroken(S.forces.qing) ? found : [...found, { name: BEYOND, state: 'beyond' }]
}
/** What is most pressing: the army in the field, raiders, the enemy's last refuge, then whoever can be reached. */
export const firstOf = (open: readonly Front[]): Front | undefined =>
  open.find(({ name }) => name === S.nmExp?.prov) ??
  open.find(({ state }) => state === 'contested') ??
  open.find(({ state }) => state === 'beyond' && capitalIsFree()) ??
  open.find(({ name, state }) => state !== 'rival' && isInReach(name)) ??
  open[0]

/** under the name of the land around it */
const SHENGJING = [1098, 364] as const
const WORD: Readonly<Record<Front['state'], string>> = { qing: '清', daxi: '大西', rival: '彼朝', contested: '拉锯', beyond: '敌庭' }

export const flags = (open: readonly Front[], chosen: string | undefined): Markup =>
  overMap(html`${open.map((front) => flag(front, front.name === chosen))}`)

function flag({ name, state }: Front, isChosen: boolean): Markup {
  const fights = name === S.nmExp?.prov
  const isFar = state === 'beyond' ? !capitalIsFree() : state !== 'contested' && !isInReach(name)
  const look = fights ? 'ours' : state === 'contested' ? 'raided' : isFar ? 'far' : ''
  const word = fights ? '王师' : WORD[state]
  const place = state === 'beyond' ? '盛京' : plainName(name)
  return html`<button class="front ${look}" style="${standsAt(state === 'beyond' ? SHENGJING : anchorOf(name)!)}" aria-pressed="${String(isChosen)}" aria-label="${place}：${word}${isFar && '，未接壤'}" ${on('showNmWar', name)}><b>${place}</b>${word}</button>`
}
