import { eraTextYear } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { allProvinces } from '../../core/reign/lands'
import { carryOut, type Deed, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, own, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'

// Three sacrifices: to the ancestors each year and, greater, every fifth, and to heaven each year.

export type Sacrifice = 'small' | 'big' | 'tian'
const EVERY = 5
/** the year from which the great one may be held again; a conquest opens it at once */
const nextGreat = (): number => (S.flags._tmBigY ?? 0) + EVERY

/** What every party at court and the whole clan take from it. */
function offering(by: number): void {
  change({ wenguan: by, army: by, eunuch: by, xungui: by, zongshi: by })
  for (const fief of ops.fiefs?.() ?? []) gain(fief, 'mood', by)
}
function great(): void {
  S.flags._tmBigY = S.year
  offering(5)
  change({ people: 2, foreign: 2, partyHeat: -5 })
}

export const SACRIFICES: Readonly<Record<Sacrifice, () => Deed>> = {
  small: () => ({
    name: '小祭 · 岁常祀',
    price: { treasury: 50, grain: 10 },
    hint: '文官/军心/宦官/藩王/勋贵+2 · 党争-2（每年一行）',
    done: S.flags._tmSmallY === S.year,
    whyNot: S.flags._tmSmallY === S.year && '今岁常祀已举——来年再行。',
    act() {
      S.flags._tmSmallY = S.year
      offering(2)
      change({ partyHeat: -2 })
      return {
        said: '小祭太庙——太常寺奏乐，百官陪祀。敬奉先祖，朝野各线归心（文官/军心/宦官/藩王/勋贵+2、党争-2）。',
        log: `太庙小祭（${eraTextYear(S.year)}）`,
        ms: 4800,
      }
    },
  }),
  big: () => ({
    name: '大祭 · 特典隆祀',
    price: { treasury: 100, grain: 30 },
    hint: '文官、军心、宦官、藩王、勋贵各+5 · 民心+2 · 外夷+2 · 党争-5（五年一行，灭国大捷即开）',
    done: S.flags._tmBigY === S.year,
    whyNot: S.year < nextGreat() && `大祭之期未至——${eraTextYear(nextGreat())}再举，灭国大捷则即开。`,
    act() {
      great()
      return {
        said: '大祭太庙——天子亲捧主币，太牢之礼，香烟彻于九庙。礼为国本：朝野感奋、远人向化（文官、军心、宦官、藩王、勋贵各+5，民心+2、外夷+2、党争-5）。',
        log: `太庙大祭（${eraTextYear(S.year)}）`,
        ms: 5200,
      }
    },
  }),
  tian: () => ({
    name: '祭天 · 圆丘岁举',
    hint: '民心+1 · 精力+6 · 全国动乱-1 · 当年灾异伤民减半（每年一举）',
    done: S.flags._tmTianY === S.year,
    whyNot: S.flags._tmTianY === S.year && '今岁已祭天——来年再举。',
    act() {
      S.flags._tmTianY = S.year
      change({ people: 1, energy: 6 })
      for (const [, province] of allProvinces()) loss(province, 'unrest', 1, 5)
      return {
        said: '祭天于圆丘——燔柴告天，祈岁和年丰。是日天宇澄霁，卿云见于南郊，观礼者皆呼万岁。天心示歆：民心+1、四方动乱小戢；斋戒摄养，圣躬稍裕（精力+6）；今岁纵有灾祲，伤民亦减半。',
        log: `圆丘祭天（${eraTextYear(S.year)}）`,
        ms: 5200,
      }
    },
  }),
}
export const tmJisi = (kind: Sacrifice): void => carryOut(own(SACRIFICES, kind)?.(), () => ops.showTaimiao())

// ---- at half its price

const HALF = { treasury: 50, grain: 15 }
const whyNotHalf = (): string => (S.year < nextGreat() ? '大祭之期未至。' : whyNotPaid(HALF) && '减半之费亦未足。')
/** Only where the full price is too high. */
export const isHalved = (): boolean => !whyNotHalf() && !!whyNotPaid(SACRIFICES.big().price)

const videos = rewards({
  tmJisiAd: {
    slot: '太庙 · 大祭减半',
    unwatched: '广告未观毕，大祭未举。',
    whyNot: whyNotHalf,
    grant() {
      change({ treasury: -HALF.treasury, grain: -HALF.grain })
      great()
      S.log.push(`太庙大祭（半费·${eraTextYear(S.year)}）`)
      tip('太常寺鸠工庀材，以半费成大祭——太牢之礼不缺，九庙香烟如仪。朝野感奋、远人向化。', 5200)
    },
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    /** the years of the last sacrifices; that to heaven halves what disasters do in its own year */
    _tmSmallY: number
    _tmTianY: number
  }
}
