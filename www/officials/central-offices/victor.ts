import { call, later } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { memorial } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { IMPEACHMENT_NOTICES, impeachmentBody, mutinyLine } from './victor-texts'

// After a victory under heated party strife the censorate impeaches the victor.

const CHARGES = ['糜饷数十万，首功多冒', '杀良冒功，虚报首级', '逗遛不进，纵敌饱掠', '克扣军粮，士卒离心'] as const
const COMMANDS = /总兵|督师|经略|总督|将军|提督/
const OUT_OF_OFFICE = /^原|在籍|在野|候任|闲住|致仕|革职/

const isFree = (official: OfficialRecord): boolean => !official.dead && !official.jailed
const partyOf = (official: OfficialRecord): string => official.faction?.split('·')[0] || '其党'

export function _tanheMemorial(): void {
  const victor = theVictor()
  if (!victor) return
  const { id, name } = victor
  memorial({
    tag: '都察院弹章',
    title: '大捷之后 · 弹章亦至',
    body: impeachmentBody({ name, post: victor.pos || '领兵', party: partyOf(victor), charge: pick(CHARGES) }).join('\n'),
    about: [id],
    choices: [
      {
        t: '力保功臣，弹章留中',
        hint: '皇威-1 · 军心+2 · 其党忠+3 · 党争+2——「捷音方至即罪大将，何以励将士？」言官益怒',
        act: call('shieldVictor', id),
      },
      {
        t: '下旨听勘，功过两明',
        hint: '主帅忠-5 · 军心-8 · 文官+2 · 党争-2——不掩功，亦不姑息；若其素得军心，麾下或致哗变',
        act: call('examineVictor', id),
      },
      { t: '下诏罪己，两解之', hint: '皇威-2 · 党争-8 · 文官+1 · 民心+1——「有过在予一人」', act: call('takeTheBlame', id) },
    ],
  })
}

/** Whoever is in the field, else whoever commands, else anybody: the one with the greatest merit. */
function theVictor(): OfficialRecord | undefined {
  const free = S.officials.filter(isFree)
  const inField = free.filter((o) => o.campaign)
  const military = free.filter((o) => (o.milRank ?? 0) > 0 || (COMMANDS.test(`${o.pos} ${o.post} ${o.postRole}`) && !OUT_OF_OFFICE.test(o.pos)))
  const pool = inField.length ? inField : military.length ? military : free
  return pool.reduce<OfficialRecord | undefined>((best, o) => (best && (best.merit ?? 0) >= (o.merit ?? 0) ? best : o), undefined)
}

function shieldVictor(id: string): void {
  const victor = freeOfficial(id)
  if (!victor) return
  loss(S, 'authority', 1)
  gain(S, 'army', 2)
  gain(victor, 'loyalty', 3)
  const party = partyOf(victor)
  for (const official of S.officials) if (isFree(official) && official.faction?.startsWith(party)) gain(official, 'loyalty', 2)
  gain(S, 'partyHeat', 2)
  S.log.push(`力保 ${victor.name}，弹章留中`)
  tip(IMPEACHMENT_NOTICES.shielded(victor.name), 4200)
}
function examineVictor(id: string): void {
  const victor = freeOfficial(id)
  if (!victor) return
  loss(victor, 'loyalty', 5)
  loss(S, 'army', 8)
  gain(S, 'wenguan', 2)
  loss(S, 'partyHeat', 2)
  S.log.push(`下旨勘 ${victor.name} 功过`)
  const mutiny = (victor.merit ?? 0) >= 60 && chance(0.3) ? mutinyOfOne() : ''
  tip(IMPEACHMENT_NOTICES.examined(victor.name) + mutiny, 5200)
}
function takeTheBlame(id: string): void {
  loss(S, 'authority', 2)
  loss(S, 'partyHeat', 8)
  gain(S, 'wenguan', 1)
  gain(S, 'people', 1)
  S.log.push('大捷弹章，下诏罪己')
  tip(IMPEACHMENT_NOTICES.blamed(freeOfficial(id)?.name ?? '主帅'), 4600)
}

/** His men will not see him examined. */
function mutinyOfOne(): string {
  const units = S.forces.ming.filter((unit) => !unit._garrison && unit.men > 0.5)
  if (!units.length) return ''
  const unit = pick(units)
  const { morale, supply } = unit
  loss(unit, 'morale', 15, 5)
  loss(unit, 'supply', 8)
  return `<br><i class="down">${mutinyLine(unit.label ?? unit.name, morale - unit.morale, supply - unit.supply)}</i>`
}

const kept = { shieldVictor, examineVictor, takeTheBlame }
later(kept)
type Kept = typeof kept

declare module '../../core/ops' {
  interface Ops extends Kept {}
}
