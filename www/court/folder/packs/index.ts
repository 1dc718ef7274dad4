import { WITHHOLD, type Written } from '../memorial'
import { LAUGHTER, QUESTIONS } from '../standing'
import { AT_COURT } from './at-court'
import { DILEMMAS } from './dilemmas'
import { FIRST } from './first'
import { FRONTIER } from './frontier'
import { LATER_DILEMMAS } from './later-dilemmas'
import { LATER_PETITIONS } from './later-petitions'
import { LATER_PROPOSALS } from './later-proposals'
import { LIVELIHOOD } from './livelihood'
import { ORDER } from './order'
import { PETITIONS } from './petitions'
import { PROPOSALS } from './proposals'

// What may come in any year of any reign. Each memorial can be withheld, unless all three answers are written.

const rows = [
  ...[...FIRST, ...PETITIONS, ...DILEMMAS, ...FRONTIER, ...LIVELIHOOD, ...AT_COURT],
  ...[...PROPOSALS, ...LATER_PROPOSALS, ...LATER_PETITIONS, ...LATER_DILEMMAS],
]
/** The same memorial under two ids: once it is answered, both are. */
export const TWINS: Readonly<Record<string, string>> = {
  z_more_qf_diao: 'z_fun_qingan2',
  z_more_qf_lingshi: 'z_fun_xiangrui2',
  z_more_qf_gongli: 'z_fun_gongli',
  z_more_sh_jingcha: 'z_old_jingcha',
  z_more_sh_liaoxiang: 'z_old_liaoxiang',
}
const standing = [...LAUGHTER, ...QUESTIONS]
for (const [id, twin] of Object.entries(TWINS)) rows.push({ ...standing.find((row) => row.id === twin)!, id })
const byId = new Map(rows.map((row) => [row.id, row]))

/** In the order in which they are met. */
export const ZZ_MORE: readonly Written[] = ORDER.flatMap((id) => {
  const row = byId.get(id)
  return row ? { ...row, acts: row.acts.length < 3 ? [...row.acts, WITHHOLD] : row.acts } : []
})
