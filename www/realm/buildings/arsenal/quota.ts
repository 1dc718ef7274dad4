import { clamp } from '../../../core/keepers'
import { barred, html, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { flagsHold } from '../../../core/saves/check'
import { number } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { levelsOf } from '../working'

// A standing order for foreign-style ships: one a quarter, until the fleet has as many as he wants.

const TARGETS = [4, 6, 8, 12]
const DOCKS = 4
const SILVER = 15

export function dingeAct(): void {
  const docks = levelsOf('chuanwu')
  const { dingeN } = S.flags
  const few = docks < DOCKS
  modal({
    kind: 'ship-quota',
    title: '定额督造 · 自动续造',
    back: ops.showArsenal,
    refresh: dingeAct,
    body: html`<p class="read">船坞满四区，便可定额，工部自会季季续造新式夹板。银子不够的那一季，船台空着，不记欠账；匠人照样来，坐在龙骨上晒太阳。</p>
      <dl class="facts"><div><dt>天下船坞</dt> <dd>${docks} 区</dd></div><div><dt>现行定额</dt> <dd>${dingeN ? `${dingeN} 艘（现有夹板 ${S.ships.jb}）` : '未设'}</dd></div></dl>
      <p class="note">每季一艘 · 每艘太仓-15万 · 造够自停</p>
      ${few && html`<p class="note down">（未足四区，须先赴行省【建设】增置）</p>`}`,
    pairs: true,
    acts: html`${TARGETS.map((target) => html`<button class="btn" aria-pressed="${String(target === dingeN)}" ${on('dingeSet', target)} ${barred(whyNoQuota(docks))}>定额 ${target} 艘</button>`)}
      ${dingeN && html`<button class="btn told" ${on('dingeSet', 0)}>停罢督造<small>已造之船不退——工部销差</small></button>`}`,
  })
}
const whyNoQuota = (docks: number): string =>
  docks < DOCKS ? `天下${docks ? `船坞只 ${docks} 区，未足四区` : '尚无船坞'}——先赴行省【建设】增置。` : ''

export function dingeSet(target: number): void {
  if (target <= 0) {
    delete S.flags.dingeN
    tip('督造之令收回——工部销差。')
  } else {
    const why = whyNoQuota(levelsOf('chuanwu'))
    if (why) return tip(why)
    S.flags.dingeN = target
    S.log.push(`定额督造夹板 ${target} 艘`)
    tip(`敕工部：定额督造夹板 ${target} 艘，船坞每季续造一艘，造够即停——钦派郎中驻厂监造，陛下不必季季亲点。`, 4600)
  }
  clamp()
  ops.save?.()
  ops.showArsenal()
}

/** What the next ship will cost, if one is built. */
export function shipDue(): number {
  const { dingeN = 0 } = S.flags
  return !southernScenario() && S.ships.jb < dingeN && S.treasury >= SILVER && levelsOf('chuanwu') >= DOCKS ? SILVER : 0
}
export function buildShipQuota(report: Report): void {
  const { dingeN } = S.flags
  if (!dingeN || southernScenario()) return
  if (S.ships.jb >= dingeN) {
    delete S.flags.dingeN
    report.line(`定额督造毕：夹板 ${S.ships.jb} 艘如数造齐——工部销差，钦使还朝。`)
  } else if (S.treasury < SILVER) {
    if (chance(0.5)) report.line('定额督造：太仓不足十五万，船坞停工待帑——续造之令空行一季。', 'lasting')
  } else if (shipDue()) {
    S.treasury -= SILVER
    S.ships.jb++
    report.line(`船坞续造夹板一艘（现有 ${S.ships.jb}/${dingeN}，太仓-15万）——定额督造中，造够自停。`)
  }
}

flagsHold({ dingeN: number })
declare module '../../../core/state' {
  interface Flags {
    /** how many foreign-style ships the fleet is to have */
    dingeN: number
  }
}
