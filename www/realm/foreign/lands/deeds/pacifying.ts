import { change } from '../../../../core/effects'
import { ops } from '../../../../core/ops'
import { guards } from '../../../../core/reign/south'
import { tired } from '../../../../core/shell/deed'
import { loss, S } from '../../../../core/state'
import type { ArmyUnit } from '../../../../military/register/army'
import { cut } from '../../../../military/register/doors'
import { onRoad } from '../../../../military/register/strength'
import { landDeeds } from './deed'

// What is left of the enemy is swept out, and soldiers stay for good.

const STATIONED = 0.5
/** the first army where the court sits that can spare them */
const source = (): ArmyUnit | undefined =>
  S.forces.ming.find((unit) => !unit._local && unit.men >= 1 && [ops.seatProvince(), '京师'].includes(unit.prov ?? '') && !onRoad(unit))

export const pacifying = landDeeds({
  domSweep(land, name) {
    const { remnant = 0 } = land
    return {
      name: '扫讨残垒',
      hint: '残垒未扫，余部据险——发兵扫讨：国库-5 · 精力-3 · 残垒-1（动乱-10）；扫尽方竟全功（皇威+1）',
      terms: `余${remnant}·银5`,
      shown: remnant > 0,
      whyNot: (!remnant && '其地已无残垒。') || (S.treasury < 5 && '国库不足五万——调兵之费无出。') || tired(3),
      act() {
        S.treasury -= 5
        S.energy -= 3
        land.remnant = remnant - 1
        loss(land, 'unrest', 10, 10)
        const log = `扫讨${name}残垒`
        if (land.remnant > 0) {
          const said = `${name}扫讨告捷——残垒破其一，余 ${land.remnant} 寨负隅（动乱-10）。宜乘胜穷追，勿使复聚。`
          return { log, said, ms: 4200 }
        }
        delete land.remnant
        change({ authority: 1 })
        return { log, said: `${name}残垒尽扫——余部或降或散，疆场肃然。此一役方竟全功（皇威+1）！`, ms: 4800 }
      },
    }
  },

  zhenfuDom: (land, name) => ({
    name: '留兵镇抚',
    hint: '就近调军五千驻镇——动乱每季渐戢，岁费饷银（国库-8 · 粮-5）',
    terms: '银8·粮5',
    whyNot:
      (land._zhenfu && '其地已有镇抚之兵——驻军弹压，动乱每季渐戢。') ||
      (S.treasury < 8 && '国库不足八万——调军驻镇之费无出。') ||
      (S.grain < 5 && '漕粮不足五万石。') ||
      (!source() && `${guards()}无可抽之军——先征兵，或自【移防】调近省驻军。`),
    act() {
      const army = source()!
      cut(army, STATIONED, 'stay')
      S.treasury -= 8
      S.grain -= 5
      land._zhenfu = 1
      loss(land, 'unrest', 5, 5)
      return {
        log: `留兵镇抚${name}`,
        said: `抽${army.name}五千驻镇 ${name}——旌旗一树，反侧自安：其地动乱即戢（-5），此后每季渐戢（-2），岁费饷粮。镇抚之兵常驻不撤，非有诏不还。`,
        ms: 5200,
      }
    },
  }),
})
