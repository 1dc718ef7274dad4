import { clamp } from '../../../core/keepers'
import { html, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { heldProvinces } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { flagsHold } from '../../../core/saves/check'
import { record } from '../../../core/saves/shapes'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { gain, own, S } from '../../../core/state'
import { _inArms, isSeated } from '../../../officials/register/duty'
import { moveLoyalty } from '../../../officials/register/hearts'
import { readSeats } from '../../../officials/register/holding'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offLine } from '../../../officials/register/revealed'
import { levelOf } from '../working'

// An imperial commissioner drives one province's shipwrights for three quarters: a foreign-style ship each, and the people pay.

const TERM = 3
const SILVER = 20
const ENERGY = 3

const docked = (): [name: string, docks: number, unrest: number][] =>
  heldProvinces().flatMap(([name, province]) => {
    const docks = levelOf(province, 'chuanwu')
    return docks > 0 ? [[name, docks, Math.round(reported(name, province).unrest)]] : []
  })

const running = () => (S.flags.duban && S.flags.duban.left > 0 ? S.flags.duban : undefined)

export function whyNoCommission(): string {
  const now = running()
  if (now) return `${now.prov}船政督办中——钦限尚余 ${now.left} 季，毋需再遣。`
  return (
    (S.treasury < SILVER && '国库不足二十万——钦差驻厂，工料犒赏，所费不赀。') ||
    tired(ENERGY) ||
    (!docked().length && '无一处船坞可督——赴行省【建设】中先立船坞。') ||
    ''
  )
}

export function dubanAct(): void {
  const why = whyNoCommission()
  if (why) return tip(why, 3600)
  const places = docked()
  if (places.length === 1) return dubanPick(places[0]![0])
  modal({
    kind: 'shipyards',
    title: '督办船政 · 择地',
    size: 'small',
    back: ops.showArsenal,
    refresh: dubanAct,
    body: html`<p class="read">遣钦差一员，驻厂三季：每季专造新式夹板一艘。限期写在船台上，木匠、铁匠、邻里的门板都算在工料里——其省动乱每季+2。</p>
      ${places.map(
        ([name, docks, unrest]) =>
          html`<button class="deed" ${on('dubanPick', name)}><b>${name}</b><small>船坞 ${docks} 处 · 动乱 ${unrest}</small></button>`,
      )}`,
  })
}

function idle(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => !_quanSkipWhy(official) && !_inArms(official) && !isSeated(official, sitting))
}

export function dubanPick(province: string): void {
  if (!idle().length) return tip('朝中暂无闲员可遣。')
  ops.officialPick({
    title: '督办船政 · 钦差大臣',
    desc: `择一能臣赴 ${province} 驻厂督办：三季专造夹板，每季一艘。国库−${SILVER}万 · 精力−${ENERGY}。钦差之任，臣感知遇（忠心+3）。`,
    list: idle,
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability', 'loyalty')}`,
    onPick: (id) => dubanDo(province, id),
    back: ops.showArsenal,
  })
}

function dubanDo(province: string, id: string): void {
  const official = freeOfficial(id)
  if (!official || !idle().includes(official) || !docked().some(([name]) => name === province)) return
  const why = whyNoCommission()
  if (why) return tip(why)
  S.treasury -= SILVER
  S.energy -= ENERGY
  S.flags.duban = { prov: province, left: TERM, by: official.name }
  moveLoyalty(official, 3)
  S.log.push(`遣${official.name}督办${province}船政`)
  tip(`诏遣 ${official.name} 为钦差大臣，赴 ${province} 驻厂督办船政——三季之内专造夹板，工部给银二十万。催科甚急，民间或有怨声。`, 4200)
  clamp()
  ops.save?.()
  ops.showArsenal()
}

/** Its quarter, as the report tells it among what the realm's works have made. */
export function dubanTick(): string | undefined {
  const commission = running()
  if (!commission) return
  const { prov, by } = commission
  const comesHome = idle().some(({ name }) => name === by) // the ministry may have posted him meanwhile
  if (!docked().some(([name]) => name === prov)) {
    delete S.flags.duban
    return `督办船政：${prov}船坞毁于兵燹（或彼土已失），${comesHome ? `钦差大臣${by}奉旨还朝——` : ''}督办遂罢`
  }
  S.ships.jb++
  commission.left--
  gain(own(S.provinces, prov)!, 'unrest', 2, 95)
  if (commission.left <= 0) delete S.flags.duban
  const rest = commission.left > 0 ? `钦限尚余 ${commission.left} 季` : `钦限已满${comesHome ? `，督办大臣${by}还朝` : ''}`
  return `督办船政：${prov}船坞新夹板 1 艘下水（${rest}）`
}

interface Commission {
  prov: string
  /** quarters still to go */
  left: number
  by: string
}
flagsHold({ duban: record<Commission>({ prov: '', left: 0, by: '' }) })
declare module '../../../core/state' {
  interface Flags {
    duban: Commission
  }
}
