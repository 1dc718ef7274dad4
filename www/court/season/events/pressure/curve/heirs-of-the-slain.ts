import { provHeld } from '../../../../../core/reign/lands'
import { gain, own, S } from '../../../../../core/state'
import { hasFallen } from '../../../../../military/armies/falling/leaders'
import { rebAliasName } from '../../../../../military/minds/chiefs'
import { bandIn } from '../../../../../military/rebels/bands'
import { strengthen } from '../../../../../military/register/enemy'
import type { Turn } from '../turn'

/** A chief is slain in a day; as long as his province starves, every spring finds him an heir. */
export function raiseHeirs({ report }: Turn): void {
  const slain = S.flags.slainChief
  if (S.quarter !== 1 || !slain) return
  const { name, prov, yr } = slain
  const isSpent = S.zeiMind?.qi === 0 // nobody raises their banner again
  if (isSpent || S.year - (yr || S.year) > 2) {
    delete S.flags.slainChief
    return
  }
  const province = own(S.provinces, prov)
  if (!province || !provHeld(prov)) return
  if (!province.disaster && province.unrest < 65) {
    delete S.flags.slainChief
    report.line(`${prov}年景转好，${name}旧部散去种田。有人把刀打成了镰，刃口比别家的硬。`, 'news', [prov])
    return
  }
  const note = '旧渠虽死，荒年未死。新来的人不认得旧渠，只认得他开过的那座仓。'
  const band = bandIn(prov, { name: `${prov}流寇`, leader: '', supply: 45, support: 40, note })
  const isNew = !band.leader || hasFallen(band.leader)
  if (isNew) band.leader = rebAliasName()
  strengthen(band, 1.5)
  gain(province, 'unrest', 4, 95)
  const leader = `<b>${band.leader}</b>`
  const heir = isNew ? `${name}授首未久，${leader}又起` : `${name}旧部又聚，归了${leader}`
  S.log.push(isNew ? `${prov}新渠${band.leader}继起` : `${prov}${name}旧部归${band.leader}`)
  report.line(`${prov}荒象未解，${heir}（寇+1.5万）。杀一渠易，饱一省难：速赈之，其众自散。`, 'warning thrive', [prov])
}
