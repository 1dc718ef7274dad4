import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, oneOf, record, whole } from '../../core/saves/shapes'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { settled } from './building'
import { CAPITAL } from './table'

// The emperor's own mausoleum: ten quarters, each paid by the settlement. It belongs to the run, and outlives him.

export interface Mausoleum {
  state: 'none' | 'building' | 'paused' | 'done'
  progress: number
  name: string
  owner: 'self'
  /** settlements since the work stopped */
  pausedN: number
}

const NAMES = ['思陵', '德陵', '庆陵', '定陵', '永陵', '献陵', '景陵', '泰陵', '康陵', '显陵']
export const nextName = (): string => NAMES[S.generation ?? 0] ?? NAMES[0]!

export const lingOf = (): Mausoleum => S.flags.huangLing ?? { state: 'none', progress: 0, name: '', owner: 'self', pausedN: 0 }
export const lingCost = (): number => ({ iron: 80, hard: 65 })[S.diff as string] ?? 50

const ENERGY = 2
/** why nothing can be ordered there */
export const whyHillLost = (): string | false => !provHeld(CAPITAL) && '天寿山已陷——收复之日，再议万年吉地。'
export const whyNotBuilt = (): string | false => whyHillLost() || (lingOf().state !== 'none' && '皇陵已在营建或已告竣。') || tired(ENERGY)

export function lingBuild(): void {
  const why = whyNotBuilt()
  if (why) return tip(why)
  ops.spendEnergy(ENERGY)
  const name = nextName()
  S.flags.huangLing = { state: 'building', progress: 0, name, owner: 'self', pausedN: 0 }
  S.log.push(`诏营建皇陵——选址天寿山，赐名${name}`)
  settled(`诏下：于天寿山营建万年吉地，赐名 <b>${name}</b>——工部、太监提督、山陵使三路督工。每季拨太仓、征民夫，约十季告竣；可随时停工。`)
}

export function lingPause(): void {
  const ling = lingOf()
  const why = whyHillLost()
  if (why) return tip(why)
  if (ling.state !== 'building') return
  Object.assign(ling, { state: 'paused', pausedN: 0 })
  change({ wenguan: -1 })
  S.log.push('皇陵辍工——工部上疏催促')
  settled('皇陵辍工——工部上疏催请，清议微讥（文官-1）。连停两季则雨潦侵工（进度损半成），三季以上则陵工烂尾。')
}

export const isAbandoned = ({ pausedN }: Mausoleum): boolean => pausedN >= 3

export function lingResume(): void {
  const ling = lingOf()
  const why = whyHillLost()
  if (why) return tip(why)
  if (ling.state !== 'paused') return
  const abandoned = isAbandoned(ling)
  if (abandoned) {
    loss(ling, 'progress', 10)
    change({ people: -1 })
  }
  Object.assign(ling, { state: 'building', pausedN: 0 })
  S.log.push('皇陵复工营建')
  settled(`皇陵复工——工部再集工匠民夫，营建如故。${abandoned ? '此前烂尾之损已补入。' : ''}`, 3200)
}

// ---- the settlement

/** What the settlement will take for it; a treasury that cannot pay lets the work stop. */
export const lingDue = (): number => (provHeld(CAPITAL) && lingOf().state === 'building' && S.treasury >= lingCost() ? lingCost() : 0)

export function lingTick(report: Report): void {
  const ling = lingOf()
  if (!provHeld(CAPITAL)) return
  if (ling.state === 'building') build(ling, report)
  else if (ling.state === 'paused') wait(ling, report)
}

function build(ling: Mausoleum, report: Report): void {
  const cost = lingCost()
  if (S.treasury < cost) {
    Object.assign(ling, { state: 'paused', pausedN: 1 })
    report.line(`皇陵营建：太仓不敷（需 ${cost} 万）——工部请旨暂辍，候旨复工。`, 'warning')
    return
  }
  change({ treasury: -cost })
  gain(ling, 'progress', 10)
  trouble(1)
  if (ling.progress < 100) {
    report.line(`皇陵营建：本季拨太仓 ${cost} 万、征民夫 2.5 万——进度 ${ling.progress}/100。`)
    return
  }
  ling.state = 'done'
  change({ authority: 5, people: 3 })
  report.line(`<b>【皇陵告竣】</b>${ling.name}巍然天寿山下——身后有归，万民安心（皇威+5、民心+3）。历代维护与春秋二祭，自此有典。`)
}

function wait(ling: Mausoleum, report: Report): void {
  ling.pausedN++
  if (ling.pausedN === 2) {
    loss(ling, 'progress', 5)
    report.line('皇陵连辍两季——雨潦侵工，进度损半成。', 'warning')
  } else if (ling.pausedN === 3) {
    loss(ling, 'progress', 10)
    trouble(3)
    change({ people: -1 })
    report.line('皇陵辍工已久——工匠星散、流民聚而盗木石，陵工烂尾（进度损一成、京畿动乱+3、民心-1）。', 'warning')
  } else if (ling.pausedN > 3) report.line('皇陵仍辍——烂尾如故，宜早复工。', 'lasting')
}
function trouble(unrest: number): void {
  const capital = S.provinces[CAPITAL]
  if (capital) gain(capital, 'unrest', unrest)
}

flagsHold({
  huangLing: record<Mausoleum>(
    { state: 'none', progress: 0, name: '', owner: 'self', pausedN: 0 },
    { state: oneOf('none', 'building', 'paused', 'done'), progress: whole(0, 100), pausedN: number },
  ),
})
declare module '../../core/state' {
  interface Flags {
    huangLing: Mausoleum
  }
}
