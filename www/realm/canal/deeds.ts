import { ops } from '../../core/ops'
import { carryOut, type Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss } from '../../core/state'
import { nameOf } from '../../officials/register/names'
import { _cy, _cyGov, whyNoCanal } from './canal'
import { callHome, pickGovernor, whyNotChosen } from './governor'

// What can be done for the canal.

const DEEDS = {
  ba: () => ({
    name: '罢黜总督',
    hint: '其人回京候铨',
    whyNot: !_cyGov() && '漕督见缺——无人可罢。',
    act() {
      const name = nameOf(callHome()!)
      return { said: `诏罢 ${name} 漕运总督任——其人回京候铨。漕政无首，船政渐弛，宜速简新任。`, log: `罢漕运总督 ${name}` }
    },
  }),
  jun: () => ({
    name: '发帑挑浚运河',
    price: { treasury: 30 },
    hint: '淤积-35 ——疏浅去塞，漕船畅行（大工根治在【大工程·漕运疏浚】）',
    whyNot: whyNoCanal() || (_cy().silt <= 0 && '河道深通，无淤可浚。'),
    act() {
      loss(_cy(), 'silt', 35)
      gain(_cy(), 'gang', 4)
      const people = '河工夫役得食，漕帮感念（好感+4）。'
      return {
        said: `发帑三十万，起河夫挑浚运河——淤浅渐去，漕船衔尾而行，淮扬之间帆樯如林（淤积-35）。${people}`,
        log: '发帑挑浚运河',
      }
    },
  }),
  xiu: () => ({
    name: '修造漕船',
    price: { treasury: 10 },
    hint: `两年之内漂没减半（折率+0.05）${_cy().shipQ > 0 ? '——新船在役' : ''}`,
    whyNot: whyNoCanal() || (_cy().shipQ > 0 && '新造漕船方在役——两年之内不必再造。'),
    act() {
      _cy().shipQ = 8
      return { said: '诏发帑修造漕船——清江浦船厂钉板之声昼夜不绝。新船入水，两年之内漂没之患减半。', log: '修造漕船' }
    },
  }),
  gu: () => ({
    name: '发帑雇募漕帮',
    price: { treasury: 8 },
    hint: '好感+12 ——以工代赈，河工夫役即其衣食',
    whyNot: whyNoCanal() || (_cy().gang >= 100 && '漕帮已尽心应役，不必再雇。'),
    act() {
      gain(_cy(), 'gang', 12)
      return { said: '发帑八万雇募漕帮应役——以工代赈，纤夫漕丁各得衣食，河干号子声复起（漕帮好感+12）。', log: '发帑雇募漕帮' }
    },
  }),
} satisfies Record<string, () => Deed>
export type CanalDeed = keyof typeof DEEDS
export const canalDeed = (kind: CanalDeed): Deed => DEEDS[kind]()

/** `ren` first asks who shall govern it. */
export function caoyunAct(kind: CanalDeed | 'ren'): void {
  if (kind === 'ren') {
    const why = whyNotChosen()
    return why ? tip(why) : pickGovernor()
  }
  carryOut(canalDeed(kind), () => ops.showCaoyun())
}
