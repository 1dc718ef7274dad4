import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { inSouth } from '../../../core/reign/south'
import type { Deed } from '../../../core/shell/deed'
import { gain, loss, S } from '../../../core/state'
import { estates, estatesName, hasGoldenFlowers, hasShops } from '../purse-sources'
import { noted } from './noted'

// What shall fill the privy purse by itself. Each press goes on to the next way.

export function goldenFlowers(): Deed {
  const on = hasGoldenFlowers()
  return {
    name: '金花银定例',
    hint: on
      ? '推行中——每季太仓−5万、内帑+5万（正统旧制，折色入承运库）。再点即停'
      : '每季太仓−5万 → 内帑+5万——田赋折色、岁拨内库之定例。太仓见底则当季自停，无害于外廷',
    done: on,
    act() {
      S.policies.jinhua = !on
      return noted(
        on
          ? `诏停金花银之拨——内帑用度，复仰${estatesName()}子粒与诸项杂入。`
          : '诏复金花银旧制：南赋折色，岁拨太仓银入承运库——每季五万，内帑自此有常供。户部奉旨记账，两库分明。',
      )
    },
  }
}

const ESTATES = [
  {
    hint: '未办——点此两档：经营（+2万/季，与民无争）/ 扩置（+5万/季，士绅民心季损；停办还田则清议称善）',
    next: '诏饬皇庄经营：旧有庄田委官经理，内帑季增二万——不与民争，清议晏然。',
  },
  {
    hint: '经营中——内帑+2万/季，与民无争（点即扩置）',
    next: '诏增皇庄：畿辅闲田没入皇庄，内帑季增五万——清丈之风声传出，士绅哗然（扩置则季季损民，慎之；不堪其损则停办还田，清议称善）。',
  },
  {
    hint: '扩置中——内帑+5万/季，然侵占民田：士绅-2、民心-1/季。不堪其损则停办还田——清议称善（士绅+2、民心+1）',
    next: '诏停皇庄扩置，还田于民。畿内称颂圣德——清议为之一霁：士绅+2、民心+1。',
  },
] as const

export function imperialEstates(): Deed {
  const now = estates()
  const { hint, next } = ESTATES[now]
  const named = (text: string): string => (inSouth() ? text.replace(/畿[辅内]/, '近郊') : text).replace(/皇庄/g, estatesName())
  return {
    name: estatesName(),
    hint,
    done: now > 0,
    act() {
      S.policies.huangzhuang = (now + 1) % ESTATES.length
      if (now === 1) S.flags._hzQ = stampNow()
      if (now < 2) return noted(named(next))
      if (S.flags._hzQ === stampNow()) return noted('诏停皇庄扩置。圈地的桩子尚未打下，田还在原主手里，自然也无人谢恩。')
      gain(S, 'gentry', 2)
      gain(S, 'people', 1)
      return noted(named(next))
    },
  }
}

export function imperialShops(): Deed {
  const on = hasShops()
  return {
    name: '皇店榷税',
    hint: on ? '推行中——内帑+2万/季。再点即停' : '内帑+2万/季，遣中使经管：文官-1、宦官+1/季',
    done: on,
    act() {
      S.policies.huangdian = !on
      if (!on) loss(S, 'wenguan', 1)
      return noted(on ? '诏罢皇店，还利于民。' : '诏设皇店榷税：遣中使于城门、漕津设店抽分，内帑季增二万——开办之日外廷啧有烦言，既设之后各司其业。')
    },
  }
}

declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which the estates were enlarged: nobody thanks for land that was never taken */
    _hzQ: QuarterStamp
  }
}
