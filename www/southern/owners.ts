import { isLost } from '../core/reign/lands'
import { southernScenario } from '../core/reign/south'
import { own, S } from '../core/state'
import type { OfficialRecord } from '../officials/register/official'
import { NM_REGIMES, type RegimeRecord } from './beginning/regimes'
import { NM_RIVAL } from './beginning/rivals'

// Whom a province obeys in the southern scenario. Everything that gives orders asks here.

export type Owner = 'qing' | 'daxi' | 'holland' | 'rival' | 'watcher' | 'nominal' | 'own'

/** Nothing outside the scenario. `watcher`: ours, with Qing raiders inside. */
export function nmOwnerOf(name: string): Owner | null {
  if (!southernScenario()) return null
  const province = own(S.provinces, name)
  if (province?.occupied) return 'qing'
  if (province?.daxi) return 'daxi'
  if (province?.holland) return 'holland'
  if (province?.nmOwner === 'rival') return 'rival'
  return province?.watcher ? 'watcher' : (province?.nmOwner ?? 'own')
}

/** This court's own, at least in name. */
export const acknowledges = (name: string): boolean => ['own', 'nominal', 'watcher'].includes(nmOwnerOf(name) ?? '')

export const CAPITAL = '京师(北直隶)'
/** An enemy of the dynasty holds it. */
export function isTaken(name: string): boolean {
  const province = own(S.provinces, name)
  return !province || isLost(province)
}

const HELD: { [owner in Owner]?: string } = {
  holland: '红毛据其地，筑城通商——非王化所及，须舟师驱夷方可言治。',
  qing: '清骑窃据——出兵光复，方得施治。',
  daxi: '张献忠伪号窃据——贼平之后，方得施治。',
}
/** Why the court's orders do not run there, or nothing. */
export function nmProvBlock(name: string): string {
  const owner = nmOwnerOf(name)
  if (owner === 'rival') {
    const rival = own(NM_RIVAL, S.nmRival ?? '')?.name ?? '彼朝'
    return `敌体治下——${rival}之土，政令不行。正朔未定，先统名分，再言施治。`
  }
  return (owner && HELD[owner]) ?? ''
}

/** Why no order reaches a man where he serves, or nothing. */
export function _nmReachOff({ post, postProv, ledProv }: OfficialRecord & { postProv?: string; ledProv?: string }): string {
  const place = post || postProv || ledProv
  const block = place && nmProvBlock(place)
  return block ? `其地非本朝实控——${block}` : ''
}

export const regime = (): RegimeRecord | undefined => own(NM_REGIMES as Readonly<Record<string, RegimeRecord>>, S.nmRegime ?? '')

/** The old capital has been won back for this court. */
export function nmZhongyuanFu(): boolean {
  return southernScenario() && !isTaken(CAPITAL) && S.provinces[CAPITAL]?.nmOwner === 'own'
}
