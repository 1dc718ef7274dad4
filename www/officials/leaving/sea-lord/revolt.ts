import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { vacateOffice } from '../../register/leaving'
import type { OfficialRecord } from '../../register/official'
import { COAST, howToSeize, isAtSeaOrInFujian, outOfReach, SEA_LORD, seaLord, zhengInMin } from '../../register/sea-lord'
import { breakPromise } from '../../voices/memory'

// Whatever takes his command from him drives him back to sea.

/** Whoever is about to take office, house or title from a man asks here first, and stops when this is true: an outlaw is out
 * of reach, and at his post the sea lord revolts if the emperor insists. `order` names the deed in two characters. */
export function seaLordFirst(official: OfficialRecord, order: string): boolean {
  if (!isAtSeaOrInFujian(official)) return false
  const reason = outOfReach(official, order)
  if (!reason) return raise('sea-lord-provoked', order)
  tip(reason, 4200)
  return true
}

function provoked(order: string): Scene | undefined {
  if (!zhengInMin()) return
  return {
    tag: '兵部 · 急递',
    title: `${order} · 急递军报`,
    body: [
      '<b>非常之人，不可以常法罢之。</b>',
      '诏书走驿路到福建安平，要四十日；他在京里的伙计坐船报信，只要十二日。沿海各港修船的、贩米的、守炮台的，多半是他的旧部。今日诏下，明日舟师便是海寇：近洋被掠，州县不宁。',
    ].join('\n'),
    answers: [
      {
        t: `执意${order}`,
        hint: '精力-2 · 文官-2 · 逼反入海：福建动乱+8、外夷-3，海寇季剽近洋——须招安或锁拿以平之',
        why: tired(2),
        also: () => dismissZhengReal(order),
      },
      { t: '收回成命', hint: '徐徐图之——或先锁拿，或先调离闽海', closing: true, also: () => ops.openOfficial(SEA_LORD) },
    ],
  }
}

function dismissZhengReal(order = '罢官'): void {
  if (!seaLord()) return
  const reason = tired(2)
  if (reason) return tip(reason)
  change({ energy: -2, wenguan: -2 })
  zhengOutlawGo(`闻${order}之命，遂叛`)
  ops.save?.()
}

/** He flees to sea, and a window tells of it. False when he is there already, or cannot. */
export function zhengOutlawGo(cause: string): boolean {
  const lord = seaLord()
  if (!lord || S.flags.zhengOutlaw) return false
  S.flags.zhengOutlaw = 1
  vacateOffice(lord.id)
  delete lord.campaign
  breakPromise(lord, cause)
  Object.assign(lord, { pos: '逋逃入海', loyalty: 0 })
  const coast = S.provinces[COAST]
  if (coast) {
    coast.unrest ??= 30
    gain(coast, 'unrest', 8, 95)
  }
  change({ foreign: -3 })
  S.log.push(`郑芝龙${cause}，逋逃入海为寇`)
  raise('sea-lord-revolts', cause)
  return true
}

const revolts = (cause: string): Scene => ({
  tag: '⚡ 海变',
  title: '闽海易帜 · 郑氏逋海',
  urgent: true,
  body: [
    `<b>${cause}。</b>`,
    '三更，安平港的船一齐起锚，连修到一半的那条也拖走了。漳、泉两府闭了水门，渔船不敢出港。布政司连夜核海防册：在册战船一百六十，今存七条，都是漏的。',
    '<span class="down">福建动乱+8、外夷观感-3；海寇每季剽掠近洋，市舶滋扰不休。</span>',
    `<span class="note">平海有二途：于朝班寻其人，遣使厚赐招安；或${howToSeize()}。</span>`,
  ].join('\n'),
  answers: [{ t: '知道了', also: () => ops.openOfficials() }],
})

scenes({ 'sea-lord-provoked': provoked, 'sea-lord-revolts': revolts })
