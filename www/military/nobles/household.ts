import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { carryOut, type Deed, tired } from '../../core/shell/deed'
import { gain, S } from '../../core/state'
import { unitOf } from '../register/doors'
import { told } from './deed'

// What the commissions themselves are good for: the palace guard put in order, the rolls of the military households checked.

export function guardReform(): Deed {
  return {
    name: '整编亲军卫',
    hint: '国库−25 · 精力−4 → 京营士气+5 · 皇威+2 · 六卫指挥使可授',
    done: !!S.flags.qinjun,
    whyNot: (!!S.flags.qinjun && '亲军已整编——卫印俱在，不必再铸。') || (S.treasury < 25 && '国库不足二十五万——整编之费无出。') || tired(4),
    act() {
      S.flags.qinjun = 1
      change({ treasury: -25, energy: -4 })
      const capital = unitOf('jingying')
      if (capital) gain(capital, 'morale', 5, 95)
      const moved = told(change({ authority: 2 }), !!capital && '京营士气+5')
      return {
        log: '整编亲军十二卫',
        said: `亲军十二卫点名三日，冒名顶替的从侧门走，走了半日。留下的重发腰牌；六卫指挥使虚位，待勋贵带爵者领之${moved}。`,
        ms: 4600,
      }
    },
  }
}

export const CHECKS = 3
export const checksDone = (): number => S.flags.qingou ?? 0

export function householdCheck(): Deed {
  const n = checksDone()
  return {
    name: '清勾军户',
    hint: '精力−3 · 皇威−2 · 士绅−2 → 兵源上限+3% · 漕粮+12万石 · 一岁一行',
    done: S.flags.qingouY === S.year,
    whyNot: (n >= CHECKS && '军籍三清俱毕——再勾则扰矣。') || (S.flags.qingouY === S.year && '今岁已清勾——册籍之刷，一岁一行。') || tired(3),
    act() {
      S.flags.qingouY = S.year
      S.flags.qingou = n + 1
      change({ energy: -3, grain: 12 })
      const moved = told(change({ authority: -2, gentry: -2 }))
      return {
        log: `清勾军户（第${n + 1}次）`,
        said: `遣给事中、御史分道清勾——军籍刷出隐丁，屯田清出子粒：兵源上限 +${(n + 1) * 3}%、漕粮+12万石。勾考所至，豪右衔之${moved}。`,
        ms: 4600,
      }
    },
  }
}

export const qinjunBuild = (): void => carryOut(guardReform(), ops.showWujun)
export const qingouJunhu = (): void => carryOut(householdCheck(), ops.showWujun)

declare module '../../core/state' {
  interface Flags {
    /** the palace guard has been put in order */
    qinjun: 1
    qingouY: number
  }
}
