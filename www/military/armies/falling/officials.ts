import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { own, S } from '../../../core/state'
import { isFresh } from '../../../core/wordings'
import { flee } from '../../../officials/prefects/fleeing'
import { die } from '../../../officials/register/death'
import { keepsArmy } from '../../../officials/register/leaving'
import type { OfficialRecord } from '../../../officials/register/official'

type Fate = 'surrenders' | 'dies' | 'flees'

/** By his post, as magistrate of what was a new land, or by a quiet office in Nanjing. */
export const servesIn = ({ post, xianDom, nanjing }: OfficialRecord, province: string): boolean =>
  post === province || xianDom === province || (!!nanjing && province === '南直隶')

/** Offices that were held when the reign began: they stand in no province's register, and would outlast its fall. */
export const OLD_OFFICES: Readonly<Record<string, string>> = {
  顺天府尹: '京师(北直隶)',
  陕西督粮参政: '陕西',
  西安府推官: '陕西',
  延绥副总兵: '陕西',
  河南副使: '河南',
}
const remainsIn = ({ pos, jailed }: OfficialRecord, province: string): boolean => !jailed && own(OLD_OFFICES, pos) === province

/** The officials of a fallen province surrender, die at their posts or flee. `how` the report says that it fell. Returns how many
 * have surrendered. */
export function scatterOfficialsFrom(province: string, report: Report | undefined, foe: string, how = '既陷'): number {
  const met: Record<Fate, OfficialRecord[]> = { surrenders: [], dies: [], flees: [] }
  const names = new Map<OfficialRecord, string>()
  for (const official of S.officials) {
    const remains = remainsIn(official, province)
    if (official.dead || !(remains || servesIn(official, province)) || keepsArmy(official)) continue
    const fate = remains ? 'flees' : fateOf(official)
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
