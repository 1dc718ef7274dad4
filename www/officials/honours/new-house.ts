import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { within } from '../../core/reign/figures'
import type { Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { holdsHighOffice, isSoldier } from '../../military/nobles/commissions'
import { _seedNobles } from '../../military/nobles/seeding'
import { vacateOffice } from '../register/leaving'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, freeOfficial } from '../register/out-of-office'
import { meritOf } from './titles'

// The highest that a soldier can reach: he leaves the register of officials and founds a noble house.

const COST = 20

function whyNoHouse(official: OfficialRecord): string {
  const { jue, loyalty = 50, post, jingShuai, campaign, pos } = official
  if (!jue) return '其人未有爵位。'
  if (_posIdle(pos)) return '其人不在其位——先议起复，方可入府'
  if (campaign) return '其人统兵在外——须俟班师，方可入府'
  if (post || jingShuai || holdsHighOffice(official)) return `身居要职（${pos ? inOffice(official) : '现任'}）——须先解任回京，方可入府`
  if (meritOf(official) < 80) return `功勋未臻八十（今 ${Math.round(meritOf(official))}）——五军府乃人臣之极，非大功不得与`
  if (loyalty < 55) return '其忠未孚（须≥55）——典兵之柄，非腹心不授'
  return S.neichu < COST ? '内帑不足二十万——赐第赏军之费，不宜动太仓。' : ''
}
/** The commissions' own list takes any titled man; his dossier offers it to soldiers. */
const isMartial = (official: OfficialRecord): boolean =>
  isSoldier(official) || /总兵|都督|督师/.test(`${official.postRole ?? ''}${official.pos ?? ''}`)

export const houseOfHisOwn = (official: OfficialRecord): Deed => ({
  name: '晋入五军府 · 世臣典兵',
  hint: `内帑-${COST} · 勋贵+5 · 军心+3 · 文官-3——脱流官册、佩五军府印：自此厂卫不稽、京察不与，可出镇、可提督京营（兵马页底）——武将人臣之极`,
  whyNot: isMartial(official) ? whyNoHouse(official) : '非军门行伍出身——五军府典兵之任，须总兵/都督之资',
  act() {
    found(official)
    ops.showForces()
  },
})
export function ennobleActWj(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const reason = whyNoHouse(official)
  if (reason) return tip(reason, 4200)
  found(official)
  ops.showWujun()
}

function found(official: OfficialRecord): void {
  const { id, jue, loyalty = 50, ability = 50 } = official
  const merit = Math.round(meritOf(official))
  const name = nameOf(official)
  const house = jue!.hao + jue!.rank
  vacateOffice(id)
  S.officials = S.officials.filter((other) => other !== official)
  _seedNobles()
  S.nobles!.push({
    id: `wf_${id}`,
    house,
    name: official.name,
    sn: official.name.slice(0, 1),
    loy: Math.min(100, loyalty + 5),
    post: null,
    merit,
    mil: within(ability + Math.round(merit / 25), 50, 95),
    adm: within(ability, 45, 95),
  })
  change({ neichu: -COST, xungui: 5, army: 3, wenguan: -3 })
  S.log.push(`晋${name}入五军府——脱流官册，世臣典兵`)
  tip(
    `${house} ${name} 脱流官册，入五军府典兵（内帑-${COST}万）——自此厂卫不稽、京察不与，京营之柄与出镇之任皆可付之（见【兵马】页底世臣）。勋贵+5、军心+3；文官侧目（-3）。`,
    5200,
  )
  clamp()
  ops.save?.()
}
