import { type Change, change } from '../../../../core/effects'
import { ops } from '../../../../core/ops'
import { hasTech } from '../../../../core/reign/reforms'
import { southernScenario } from '../../../../core/reign/south'
import { flagsHold } from '../../../../core/saves/check'
import { number } from '../../../../core/saves/shapes'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { S } from '../../../../core/state'
import { opening, sailors } from '../../../buildings/trade/routes'

// The sea is opened by decree, one step after the other, and at most one in a year.

export interface Need {
  /** as it is counted for the player */
  name: string
  met: boolean
  /** where it stands now, if that is a figure */
  now?: number
  why: string
}
interface Step {
  name: string
  price: string
  terms: string
  needs: () => Need[]
  change: Change
  log: string
  said: string
  ms: number
}
const atLeast = (name: string, now: number, least: number, why: string): Need => ({
  name: `${name}≥${least}`,
  met: now >= least,
  now: Math.floor(10 * now + 1e-6) / 10,
  why,
})
const year = (name: string, first: number, why: string): Need[] => (southernScenario() ? [] : [{ name, met: S.year >= first, why }])
const TIRED = '精力不济。'

const STEPS: { readonly [level in 1 | 2]: Step } = {
  1: {
    name: '诏令开海',
    price: '太仓−70 · 精力−10 · 文官−15 · 民心−3',
    terms: '外夷≥42 · 文官≥52 · 皇威≥55 · 水军≥0.8万',
    needs: () => [
      ...year('崇祯四年后', 1630, '登基未久，海禁事体重大——至少待崇祯四年后，方可议开海。'),
      atLeast('外夷', S.foreign, 42, '外夷观感不足（须≥42）——远人未附，开海徒滋海盗。'),
      atLeast('文官', S.wenguan, 52, '文官抵触甚烈（须≥52）——开海之诏恐被封还。言官交章，不可强行。'),
      atLeast('皇威', S.authority, 55, '皇威不足（须≥55）——六科必交章论「开海资敌」。'),
      atLeast('水军', sailors(), 0.8, '水军不足八千——近洋哨探未备，开海等于资盗。沿海行省【征兵·水师】可先募哨船，海禁未开亦能练，凑满八千再来。'),
      atLeast('太仓', S.treasury, 70, '国库不足七十万两——设关、造舶、募哨之费。'),
      atLeast('精力', S.energy, 10, TIRED),
    ],
    change: { treasury: -70, energy: -10, wenguan: -15, gentry: 2, people: -3 },
    log: '诏开海禁，月港厦门诸港通番',
    said: '开海之诏下：市舶航线升至「开海」档，日本/安南等课税每季入账——并非邻国尽皆称藩。言官交章，海寇亦伺隙。',
    ms: 4800,
  },
  2: {
    name: '诏令大开',
    price: '太仓−110 · 精力−12 · 文官−18 · 宦官−4',
    terms: '新政「月港开海」· 水军≥2.5万 · 外夷≥55 · 皇威≥55 · 文官≥42',
    needs: () => [
      ...year('崇祯八年后', 1634, '大开海禁非一朝一夕——须崇祯八年后，且新政「月港开海」既行。'),
      { name: '新政「月港开海」', met: hasTech('yuegang'), why: '须先于【新政】推行「月港开海」，扩隆庆旧规，方可议大开。' },
      atLeast('水军', sailors(), 2.5, '水军不足二万五千——远洋无舟师护航，大开等于资盗。'),
      atLeast('外夷', S.foreign, 55, '外夷观感不足（须≥55）——诸番未附，直航极西适足召侮。'),
      atLeast('皇威', S.authority, 55, '皇威不足（须≥55）。'),
      atLeast('文官', S.wenguan, 42, '文官汹汹，大开之诏难以推行。'),
      atLeast('太仓', S.treasury, 110, '国库不足一百一十万两——宝船厂、远哨、市舶提举司皆须巨帑。'),
      atLeast('精力', S.energy, 12, TIRED),
    ],
    change: { treasury: -110, energy: -12, wenguan: -18, eunuch: -4, gentry: 3 },
    log: '诏大开海禁，直航极西',
    said: '龙江宝船厂重开山门，守厂老军交出一串钥匙，锁却早锈没了。六科连夜递疏，海商连夜订船——两边用的，是同一家纸铺的纸。',
    ms: 4500,
  },
}
const YEAR_OF: { readonly [level in 1 | 2]: string } = { 1: '须崇祯四年后 · ', 2: '须崇祯八年后 · ' }

export const nextStep = (): Step | undefined => STEPS[opening() as 1 | 2]
/** what the decree asks for, in one line */
export const termsOf = (step: Step): string => `${southernScenario() ? '' : YEAR_OF[opening() as 1 | 2]}${step.terms}`

const TWICE = '本岁已拓海禁一次——朝议未息，不可连诏。'
export const whyNotOpened = (): string =>
  S.flags.seaOpenYear === S.year
    ? TWICE
    : (nextStep()
        ?.needs()
        .find(({ met }) => !met)?.why ?? '')

export function tradeOpen(): void {
  const step = nextStep()
  if (!step) return
  const why = whyNotOpened()
  if (why) return tip(why, 4600)
  change(step.change)
  S.seaOpen = opening() + 1
  S.flags.seaOpenYear = S.year
  S.log.push(step.log)
  ops._sjLog(step.log)
  doneWith({ said: step.said, ms: step.ms }, ops.showTrade)
}

flagsHold({ seaOpenYear: number })
declare module '../../../../core/state' {
  interface Flags {
    /** the year of the last decree */
    seaOpenYear: number
  }
}
