import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { type Report, tellTogether } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'
import { diffZK, governed, governedAmong, servingIn, since } from './governed'
import { strikeIn } from './strike'

// Strikes go on until they are settled, and one may break out where the rich feel safe.

const RICH = ['京师(北直隶)', '南直隶', '浙江', '江西', '湖广', '福建', '山东', '广东', '河南']

export function _strikeTick(report: Report): void {
  if (southernScenario()) return
  for (const name of governed()) goOn(name, report)
  const defiant = ({ strike, strikeHard }: ProvinceRecord): boolean => !!strike && !strikeHard // no censor is driven away
  const unsettled = governed().filter((name) => defiant(S.provinces[name]!) && chance(0.2 * diffZK()))
  tellTogether(report, 'lasting', unsettled, (places) => `${places}抗税未解：缙绅闭门不应，催科之吏被逐——逋赋愈积，民心思变。`)
  breakOut(report)
}

function goOn(name: string, report: Report): void {
  const province = S.provinces[name]!
  if (province.strikeHard && --province.strikeHard <= 0) {
    delete province.strikeHard
    delete province.strike
    report.line(`${name}逋赋案结——御史监催之力，正赋复登；然缙绅衔怨，隐忧未消。`, undefined, [name])
  }
  // it was for that year, whose last account is closed by now
  if (province.strikeYield && (S.quarter === 4 || since(province.strikeYieldQ) >= 4)) {
    delete province.strikeYield
    delete province.strikeYieldQ
    report.line(`${name}缓征限满，正赋复登——户部稍舒。`, undefined, [name])
  }
  if (province.strike) gain(province, 'unrest', 2, 95)
}

// ---- a new one

function breakOut(report: Report): void {
  const open = governedAmong(RICH).filter((name) => !S.provinces[name]!.strike && S.provinces[name]!.unrest < 80)
  if (!open.length || !chance(risk())) return
  const lax = open.filter(isLax)
  if (!lax.length) return
  const name = pick(lax)
  const province = S.provinces[name]!
  const { clan = 50 } = province
  if (clan >= 40 || (clan >= 25 && chance(0.5))) return strikeIn(name)
  gain(province, 'unrest', 6, 95)
  S.log.push(`${name}零星民变（大族已摧，抗税不兴）`)
  report.line(`${name}饥民窃发，旋即扑灭——大族既摧，缙绅失其渠帅，抗税不复成势，惟余零星民变耳。`, 'warning', [name])
}

function risk(): number {
  let base = 0.04
  if (S.taxRate >= 3) base += 0.06
  if (S.taxRate >= 4) base += 0.03
  if (S.gentry < 40) base += 0.06
  if (S.gentry < 25) base += 0.04
  if (isPrecedentFresh()) base += 0.04
  return base * diffZK() * step(S.authority, [70, 0.45], [55, 0.7]) * step(S.intel, [50, 0.55], [35, 0.8]) * fearOfArms()
}
/** Who was given time is envied until the end of the next year. */
const isPrecedentFresh = (): boolean => !!S.flags._strikeYield && S.year <= Math.floor(S.flags._strikeYield / 10) + 1
const step = (meter: number, ...steps: readonly [least: number, factor: number][]): number => steps.find(([least]) => meter >= least)?.[1] ?? 1
function fearOfArms(): number {
  const units = S.forces.ming
  if (!units.length) return 1
  const spirit = units.reduce((sum, { supply, morale }) => sum + (supply + morale) / 2, 0) / units.length
  if (spirit >= 60) return 0.85
  return spirit < 35 ? 1.15 : 1
}

/** Able and honest officials are rarely defied. */
function isLax(province: string): boolean {
  const there = servingIn(province)
  const quality = there.reduce((sum, { ability, graft }) => sum + (ability + 100 - graft) / 2, 0) / there.length
  return !(quality >= 78) || chance(0.08)
}

flagsHold({ _strikeYield: number })
