import { chance, int } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { flagsHold } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { pay, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, loss, S } from '../../../core/state'
import { fuClanShift } from '../../prefectures/persons/gentry'
import { _ensureProv, whyOutOfReach } from '../relief/record'
import { close } from './order'

// The fields are measured, and what great families hid comes back into the registers.

const PRICE = { treasury: 10, energy: 4 }
/** what no survey finds */
const HIDDEN = 5

flagsHold({ _ymStop: register(number) })

export function whyNotSurveyed(name: string): string {
  const province = _ensureProv(name)
  if (!province) return '此地无册可稽。'
  const beyond = whyOutOfReach(name)
  if (beyond) return beyond
  const { lostTo, daxi, jianbing = 0 } = province
  if (lostTo || daxi) return `此地陷于${lostTo === 'qing' ? '建州' : '贼'}，政令不行——先【兴师收复】，再言清丈。`
  if (jianbing < 20) return `${name}田亩尚清——兼并未深，清丈徒扰地方，俟其弊深再革不迟。`
  if (S.authority < 45) return '皇威不重（须≥45），清丈之令出不了京——令下而豪族辄挠，徒损朝廷颜面。先振皇威再议。'
  if (S.treasury < PRICE.treasury) return '国库不足十万——清丈须遣官履亩、造鱼鳞图册，所费不赀。'
  return tired(PRICE.energy)
}

export function doQingzhang(name: string): void {
  const why = whyNotSurveyed(name)
  if (why) return tip(why)
  const province = S.provinces[name]!
  const iron = !!S.flags.ironman
  const { jianbing = 0, unrest } = province
  const { gentry } = S
  pay(PRICE)
  const found = iron ? int(20, 35) : int(30, 50)
  province.jianbing = fmtN(Math.max(HIDDEN, jianbing - found))
  gain(province, 'unrest', iron ? 6 : 4, 95)
  fuClanShift(name, -6)
  loss(S, 'gentry', iron ? 2 : 1)
  S.flags._ymStop = { ...S.flags._ymStop, [name]: S.year }
  gain(S, 'partyHeat', 1)
  const outcry = S.partyHeat >= 60 && chance(0.5)
  if (outcry) loss(S, 'wenguan', 3)
  const cost = `士绅-${gentry - S.gentry}、大族族势-6、党争+1、省动乱+${province.unrest - unrest}`
  close(name, {
    said: `${name}清丈田亩——遣官履亩、造鱼鳞图册，革飞洒诡寄之弊：隐田入册（兼并 ${Math.round(jianbing)}→${Math.round(province.jianbing)}），正赋渐复。<br>然豪族切骨：${cost}。${outcry ? '<br>清议大哗——言官交章论「清丈扰民」，文官-3。' : ''}`,
    log: `诏${name}清丈田亩`,
    ms: 5600,
  })
}
