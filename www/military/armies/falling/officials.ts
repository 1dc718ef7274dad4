import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { isFresh } from '../../../core/wordings'
import { flee } from '../../../officials/prefects/fleeing'
import { die } from '../../../officials/register/death'
import { keepsArmy } from '../../../officials/register/leaving'
import type { OfficialRecord } from '../../../officials/register/official'

type Fate = 'surrenders' | 'dies' | 'flees'

/** By his post, as magistrate of what was a new land, or by a quiet office in Nanjing. */
export const servesIn = ({ post, xianDom, nanjing }: OfficialRecord, province: string): boolean =>
  post === province || xianDom === province || (!!nanjing && province === '南直隶')

/** The officials of a fallen province surrender, die at their posts or flee. `how` the report says that it fell. Returns how many
 * have surrendered. */
export function scatterOfficialsFrom(province: string, report: Report | undefined, foe: string, how = '既陷'): number {
  const met: Record<Fate, OfficialRecord[]> = { surrenders: [], dies: [], flees: [] }
  const names = new Map<OfficialRecord, string>()
  for (const official of S.officials) {
    if (official.dead || !servesIn(official, province) || keepsArmy(official)) continue
    const fate = fateOf(official)
    names.set(official, fate === 'flees' ? official.name : `${official.nanjing ? official.pos : official.postRole || '守臣'} ${official.name}`)
    met[fate].push(official)
  }
  for (const official of met.surrenders) die(official, foe === 'qing' ? '降敌' : '降贼')
  for (const official of met.dies) {
    ops._zhonglieAdd(official, `${province}城破，殉国`)
    die(official, '殉国')
  }
  for (const official of met.flees) flee(official, province)

  const tell = (fate: Fate, what: string): void => {
    const those = met[fate]
    const listed = those.map((official) => names.get(official)).join('、')
    if (those.length) report?.line(`${province}${how}——${listed} ${what}`, 'warning scattered', [province, ...those.map(({ id }) => id)])
  }
  const outrage = met.surrenders.length > 0 && isFresh('降臣') ? '士林闻之，无不切齿。' : ''
  tell('surrenders', `贪生${foe === 'qing' ? '剃发降敌' : '降贼'}，竟受伪职。${outrage}`)
  tell('dies', '城破殉国。')
  tell('flees', '缒城逃归，待罪阙下（列候任册·候勘，可复铨）。')
  return met.surrenders.length
}

function fateOf({ loyalty = 50 }: OfficialRecord): Fate {
  if (loyalty < 40 && chance(0.4)) return 'surrenders'
  return chance(0.5) ? 'dies' : 'flees'
}
