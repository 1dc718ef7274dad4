import { change } from '../../../core/effects'
import { offer } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import type { Deed } from '../../../core/shell/deed'
import { gain, S } from '../../../core/state'
import type { Arms, ArmyUnit } from '../../register/army'
import { addArms, giveArms } from '../../register/moving'
import { forAll, forOne } from '../roster/action'
import { _armyEquipFill, KINDS, lackOf } from './needs'
import { equipAdj, showEquipAdj } from './transfer'

// Arms that a unit carries itself, from the realm's arsenal or from the emperor's own.

forAll({
  equipAutoFill: (): Deed => ({
    name: '通饬补械',
    hint: '武库→诸军缺口，一次划拨——按各军足额之需拨甲仗、火器、战马，先到先得',
    whyNot: !S.forces.ming.some((unit) => isArmed(unit) && KINDS.some((kind) => lackOf(unit, kind) > 0.05)) && '诸军器械俱足，武库无须动拨。',
    act() {
      const total: Arms = { jia: 0, huo: 0, ma: 0 }
      const without: string[] = []
      let served = 0
      for (const unit of S.forces.ming.filter(isArmed)) {
        const given = fromArsenal(unit)
        if (given.none) without.push(unit.name)
        if (given.any) served++
        addArms(total, given)
      }
      const [jia, huo, ma] = KINDS.map((kind) => fmtN(total[kind]))
      const others = without.length > 3 ? `等 ${without.length} 军` : ''
      const empty = `<br><span class="down">武库见底，${without.slice(0, 3).join('、')}${others}之缺未足——兵仗局开炉，或澳门购炮、马市购马。</span>`
      const issued = `为 ${served} 军划拨甲仗 <b>${jia}</b> 万套、火器 <b>${huo}</b> 万、战马 <b>${ma}</b> 万匹——器械随军，精养则强`
      return {
        log: `通饬补械：${served ? `甲${jia}·火${huo}·马${ma}` : '无械可拨'}`,
        said: `军械局奉旨通饬补械：${served ? issued : '无械可拨'}。${without.length ? empty : ''}`,
        ms: 5200,
      }
    },
  }),
})
const isArmed = ({ _garrison, men }: ArmyUnit): boolean => !_garrison && men > 0

/** `none`: something that it lacks is not to be had at all */
function fromArsenal(unit: ArmyUnit): Arms & { any: boolean; none: boolean } {
  const given = { jia: 0, huo: 0, ma: 0, any: false, none: false }
  for (const kind of KINDS) {
    const lack = lackOf(unit, kind)
    if (lack <= 0.05) continue
    const part = Math.min(lack, S.arms[kind])
    if (part < 0.05) given.none = true
    else {
      given[kind] = part
      given.any = true
    }
  }
  if (given.any) {
    giveArms(unit, given)
    addArms(S.arms, { jia: -given.jia, huo: -given.huo, ma: -given.ma })
  }
  return given
}

forOne({
  showEquipAdj: (unit): Deed => ({
    name: '调械',
    hint: '自武库划拨甲仗/火器/战马归此军——随征自带，军备满足度并入；精养则强',
    act: () => showEquipAdj(unit.id),
  }),
  equipGrant: (unit): Deed => ({
    name: '赐甲',
    hint: '内帑−6 · 自内库为该军置甲仗0.5万套——天子亲赐，士气+4',
    whyNot: S.neichu < 6 && '内帑不足六万。',
    act() {
      change({ neichu: -6 })
      giveArms(unit, { jia: 0.5, huo: 0, ma: 0 })
      gain(unit, 'morale', 4)
      return {
        log: `赐甲${unit.name}`,
        said: `内库出良甲五千副赐${unit.name}——诸军见天子亲赐，欢声雷动。该军甲仗+0.5万套、士气+4。`,
        ms: 4000,
      }
    },
  }),
})

const operations = { _armyEquipFill, equipAdj }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
