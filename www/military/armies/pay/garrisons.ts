import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import type { Deed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { enlist, fill } from '../../register/doors'
import { _forceBookMen, _forceCap, onRoad } from '../../register/strength'
import { forAll } from '../roster/action'

// Every standing garrison is brought up to twenty thousand men in one order.

const FULL = 2
const gapOf = ({ men }: ArmyUnit): number => fmtN(FULL - men)

forAll({
  garBatchFill(): Deed {
    const garrisons = S.forces.ming.filter((unit) => unit._garrison)
    const due = garrisons.filter((unit) => !onRoad(unit) && gapOf(unit) >= 0.2)
    const silver = due.reduce((sum, unit) => sum + Math.ceil(fmtN(gapOf(unit) * 6)), 0)
    const grain = due.reduce((sum, unit) => sum + Math.ceil(fmtN(gapOf(unit) * 12)), 0)
    const held = `现有太仓 ${Math.round(S.treasury)}、漕粮 ${Math.round(S.grain)}`
    return {
      name: '通饬补戍',
      terms: due.length ? `银−${silver} · 粮−${grain}` : undefined,
      hint: '凡卫所戍兵不足二万员者勾补至二万——各省镇叛之兵自有底',
      whyNot:
        (!garrisons.length && '今无卫所额兵——戍守诸省，须移防诸军。') ||
        (!due.length && '天下卫所戍兵皆足二万员——无缺可补。') ||
        ((S.treasury < silver || S.grain < grain) &&
          `${S.treasury < silver ? '国库' : '漕粮'}不足——通饬补戍共需银 ${silver} 万、粮 ${grain} 万石（${held}）。`),
      act() {
        change({ treasury: -silver, grain: -grain })
        for (const unit of due) {
          enlist(unit, FULL - unit.men)
          fill(unit, unit.men, Math.max(_forceCap(unit), _forceBookMen(unit))) // whoever is in the field still finds his place
        }
        return {
          log: `通饬补戍：${due.length} 卫所勾补至二万员`,
          said: `通饬天下：${due.length} 卫所勾补戍兵至二万员——共费银 ${silver} 万、粮 ${grain} 万石。各省镇叛之兵，自此有底。`,
          ms: 4600,
        }
      },
    }
  },
})
