import { provHeld } from '../../core/reign/lands'
import { holds } from '../../core/saves/check'
import { register, whole } from '../../core/saves/shapes'
import { defaults, S } from '../../core/state'
import { plainName } from '../map/names'
import { _fuDisp, fuListOf } from '../map/prefecture-list'
import { CAPITAL, isWork, type WorkKey, workOf } from './table'

// How far each work has come, and whether it stands.

export const stagesDone = (key: WorkKey): number => Math.min(workOf(key).stages.length, S.works[key] ?? 0)
export const isComplete = (key: WorkKey): boolean => stagesDone(key) === workOf(key).stages.length
/** quarters of work on the stage under way; 0 before it was granted */
export const spentOn = (key: WorkKey): number => S.worksProg[key] ?? 0

/** The quarters that a stage takes. */
export function _workDur(key: WorkKey): number {
  const { wonder, prov } = workOf(key)
  return key === 'huanghe' || (wonder && !prov) ? 3 : 2
}

/** the lands through which a work runs; the others stand in the capital, or where they say */
const SITES: { [key in WorkKey]?: readonly string[] } = {
  huanghe: ['河南', '山东', '南直隶'],
  caoyun: ['山东', '南直隶'],
  bianqiang: ['山西', '陕西', '辽东'],
  bianbao: ['山西', '陕西', '辽东'],
  xiaoling: ['南直隶'],
  liulita: ['南直隶'],
}
export const sitesOf = (key: WorkKey): readonly string[] => SITES[key] ?? [workOf(key).prov ?? CAPITAL]
/** the city that it adorns, where that is not the first of its province */
const CITIES: { [key in WorkKey]?: string } = { xiaoling: '应天府', liulita: '应天府', huqiu: '苏州府' }
const cityOf = (key: WorkKey): string => CITIES[key] ?? fuListOf(workOf(key).prov ?? '')[0] ?? ''
/** The enemy holds land through which it runs, or the city that it adorns. Liaodong was lost before anybody planned. */
export function whyLost(key: WorkKey): string {
  const lost = sitesOf(key)
    .filter((name) => name !== '辽东' && !provHeld(name))
    .map(plainName)
  if (S.fuRaided[cityOf(key)]) lost.push(_fuDisp(cityOf(key)))
  return lost.length ? `${lost.join('、')}陷于敌手——收复之日，方可兴工。` : ''
}

/** Complete, and neither lost, torn down, decayed nor left without upkeep: only then does it do any good. */
export function workAlive(key: string): boolean {
  const { flags } = S
  return (
    isWork(key) &&
    !!flags[`work_${key}`] &&
    !whyLost(key) &&
    !flags[`wonderLost_${key}`] &&
    !flags[`wonderHurt_${key}`] &&
    !flags[`wonderDecayed_${key}`] &&
    !flags[`workNoPay_${key}`]
  )
}

defaults(() => ({ works: {}, worksProg: {} }))
holds({ works: register(whole(0, 9)), worksProg: register(whole(0, 9)) })

declare module '../../core/state' {
  interface GameState {
    /** stages done of each work */
    works: Record<string, number>
    /** quarters spent on the stage under way */
    worksProg: Record<string, number>
  }
  interface Flags {
    /** fallen into disrepair */
    [decayed: `wonderDecayed_${string}`]: 1
    /** the emperor has stopped its upkeep */
    [unpaid: `workNoPay_${string}`]: 1
    /** quarters since its upkeep was last paid */
    [owed: `workOwe_${string}`]: number
  }
}
