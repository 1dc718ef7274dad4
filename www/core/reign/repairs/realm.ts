import type { EnemyArmy } from '../../../military/register/army'
import { stampNow } from '../../calendar'
import { WORST_FAMINE } from '../../effects'
import { S } from '../../state'
import { fledSouth } from '../south'

// ---- lands

/** Two lands once went by two names each. */
export function mergeAliases(): void {
  const { 台湾府: taiwan, 建州: jianzhou, ...others } = S.dominions
  if (taiwan || jianzhou) S.dominions = { ...(taiwan && { 台湾: taiwan }), ...(jianzhou && { 后金: jianzhou }), ...others }
  keepOfficers('台湾府', '台湾')
  keepOfficers('建州', '后金')
}
/** They serve where their land now is. */
function keepOfficers(old: string, land: string): void {
  const { governor, magistrate } = S.dominions[land] ?? {}
  for (const official of S.officials) {
    const { id, post, xianDom, genDom, pos } = official
    if (id === governor?.id && post === old) Object.assign(official, { post: land, pos: pos.replace(old, land) })
    if (id === magistrate?.oid && xianDom === old) Object.assign(official, { xianDom: land, pos: pos.replace(old, land) })
    if (genDom === old) official.genDom = land
  }
}

/** In a new land that has become a province nobody holds out any more: no order could reach him there. */
export function endRemnants(): void {
  for (const land of Object.values(S.dominions)) if (land.status === 'province') delete land.remnant
}

/** A new land that has become a province stands among the provinces. */
export function giveNewProvincesRecords(): void {
  for (const [name, land] of Object.entries(S.dominions)) {
    if (land.status !== 'province') continue
    const { morale = 50, unrest = 30, fort = 3 } = land
    S.provinces[name] ??= { morale, unrest, fort, popN: 0, popN0: 0, desc: '改设行省，与内省同制。' }
    delete S.provinces[name]._dominion
  }
}

/** Officers of new lands who are dead, jailed or long somewhere else. */
export function clearNewLandOfficers(): void {
  const free = new Map(S.officials.filter((official) => !official.dead && !official.jailed).map((official) => [official.id, official]))
  for (const [name, land] of Object.entries(S.dominions)) {
    if (land.governor && free.get(land.governor.id)?.post !== name) land.governor = null
    if (land.magistrate && free.get(land.magistrate.oid)?.xianDom !== name) land.magistrate = null
  }
}

/** Buildings were once kept in a register of another name; the higher level counts. */
export function _keepBld(): void {
  for (const land of [...Object.values(S.provinces), ...Object.values(S.dominions)] as { bld?: Record<string, number>; buildings?: unknown }[]) {
    if (typeof land.buildings !== 'object') continue
    const built = (typeof land.bld === 'object' && land.bld) || {}
    for (const [building, level] of Object.entries(land.buildings ?? {})) built[building] = Math.max(built[building] ?? 0, Number(level) || 0)
    land.bld = built
    delete land.buildings
  }
}

/** It once grew without end, unseen. */
export function boundFamine(): void {
  S.shaanxi = Math.min(WORST_FAMINE, S.shaanxi)
}

/** Retaking Liaodong once counted as the end of the Later Jin. */
export function withdrawJianzhou(): void {
  const { liaoRetaken, jianzhouFallen } = S.flags
  if (liaoRetaken && jianzhouFallen && !S.dominions.后金 && S.forces.qing.name === '建州残部') S.flags.jianzhouFallen = false
}

/** A court that had fled to Nanjing once had its era from the calendar alone. */
export function giveSouthernEra(): void {
  if (fledSouth() && !S.generation && !S.eraName) Object.assign(S, { eraName: '弘光', eraY0: 1644 })
}

// ---- armies

export function completeQueues(): void {
  for (const order of S.recruitQueue) {
    order.kind ??= 'bu'
    order.orderedKey ??= stampNow()
  }
  for (const march of S.marchQueue) {
    march.orderedKey ??= stampNow()
    march.arriveIn ??= 1
  }
}

/** Some bands once stood under names of their own, without all that a band has now. */
export function settleBands(): void {
  const { rebels } = S.forces
  for (const [key, { prov = '陕西', ...band }] of Object.entries(rebels) as [string, Partial<EnemyArmy> & { men: number; prov?: string }][]) {
    if (!key.startsWith('reb_cp_')) continue
    delete rebels[key]
    const leader = band.leader || band.name || '草泽豪强'
    const name = band.name?.includes(leader) ? band.name : `${leader}之众`
    rebels[prov] ??= { supply: 50, support: 42, note: '承平之下，饥民相聚为盗——宜早剿之。', ...band, name, leader }
  }
}

/** 老回回 is what people call him. */
export function oneNameForMa(): void {
  for (const band of Object.values(S.forces.rebels)) {
    if (band.leader === '老回回') band.leader = '马守应'
    band.name = band.name?.replace('老回回', '马守应')
  }
}
