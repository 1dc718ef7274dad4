import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { khanOfChahar } from '../../realm/foreign/khan'
import { menByProvince } from '../register/counting'
import { CAPITAL } from './later-jin'

// Once the Jin have lost their home, the khan of Chahar gathers whoever is left. He can be beaten, guarded against or paid.

const REGIONS: Readonly<Record<string, string>> = { 山西: '宣大', [CAPITAL]: '畿辅', 陕西: '陕边' }
const PRICE = 30
const YEARS = 3

const isSettled = (): boolean => !!S.flags.chahar || !!S.dominions.察哈尔部

export function settleMenggu(report: Report): void {
  const { flags } = S
  if (!flags.jianzhouFallen || inSouth() || isSettled()) return
  if (flags._mengFu) {
    if (S.year < (flags._mengFuUntil ?? 0)) return
    delete flags._mengFu
    delete flags._mengFuUntil
    report.line(`${khanOfChahar()}赏赉之约三年期满——漠南尘头又起，可再议赏赉，或耀兵九边。`, 'warning')
  }
  const men = menByProvince()
  const guards = Object.keys(REGIONS).reduce((sum, province) => sum + (men[province] ?? 0), 0)
  const threat = Math.min(100, fmtN((flags._mengThreat ?? 0) + (guards >= 1 ? 1 : 2)))
  flags._mengThreat = threat
  if (threat >= 60 && chance(0.35)) raid(threat, report)
  else if (threat >= 40 && chance(0.2)) {
    const shown = Math.round(threat)
    report.line(`边报：${khanOfChahar()}收建州遗众，部众日盛，屡窥宣大——漠南威胁 ${shown}。九边宿将请赏赉羁縻，或耀兵挫之。`, 'warning')
  }
}

function raid(threat: number, report: Report): void {
  const province = pick(Object.keys(REGIONS))
  if (provHeld(province)) gain(S.provinces[province]!, 'unrest', 4)
  for (const unit of S.forces.ming) if (unit.prov === province) loss(unit, 'supply', 5, 5)
  S.log.push(`察哈尔犯${province}边`)
  report.line(
    `${khanOfChahar()}收建州遗众，铁骑犯边——焚掠堡寨，${REGIONS[province]}告警：${province}动乱+4、驻防补给-5。可赴【疆土▾·漠南】议赏赉羁縻，或耀兵九边以挫其锋。（漠南威胁 ${Math.round(threat)}）`,
    'warning',
    [province],
  )
}

function whyNoPact(): string {
  if (isSettled()) return '漠南底定、察哈尔奉朔已久——无所用其赏赉。'
  if (!S.flags.jianzhouFallen) return '建州未平，漠南尚为建州所制——无谓此时。'
  if (inSouth()) return '北道已绝，金帛出不得塞——待北伐功成再议。'
  if (S.flags._mengFu) return `赏赉之约已行——${khanOfChahar()}受金缯，边尘暂靖。`
  return S.treasury < PRICE ? '国库不足 30 万两。' : ''
}
/** Whoever only looks into the drawer has not paid yet. */
export function mengguFulu(): void {
  const why = whyNoPact()
  if (why) tip(why)
  else raise('chahar-pact')
}

/** Silver buys three quiet years. */
function pact(): Scene {
  return {
    tag: '经略 · 漠南',
    title: `赏赉${khanOfChahar()}`,
    body: '漠南来使先谈水草，后谈金帛。三十万两，可保三年无事。问他第四年如何，他说帐中没有会算那么远的人。',
    answers: [
      { t: '且缓，金帛留着养兵', closing: true },
      {
        t: '遣使赍赏，约和三年',
        hint: `国库−${PRICE} · 漠南威胁−30 · 外夷+2`,
        why: whyNoPact(),
        change: { treasury: -PRICE, foreign: 2 },
        also() {
          Object.assign(S.flags, { _mengFu: 1, _mengFuUntil: S.year + YEARS, _mengThreat: Math.max(0, (S.flags._mengThreat ?? 0) - 30) })
        },
        log: `赏赉${khanOfChahar()}，约和漠南`,
        said: `遣使赉${khanOfChahar()}金帛三十万——${khanOfChahar()}受赏，约和三年，边尘暂靖（漠南威胁-30、外夷观感+2）。三年之后，约弛患萌，可再议。`,
        ms: 4600,
      },
    ],
  }
}
scenes({ 'chahar-pact': pact })

declare module '../../core/state' {
  interface Flags {
    /** how near the khan is to a raid, 0 to 100 */
    _mengThreat: number
    /** he has been paid, and the year in which that ends */
    _mengFu: 1
    _mengFuUntil: number
  }
}
