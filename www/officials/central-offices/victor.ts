import { chance, pick } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { plainOffice } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree, leftCourt } from '../register/out-of-office'
import { IMPEACHMENT_NOTICES, impeachmentBody, mutinyLine } from './victor-texts'

// After a victory under heated party strife the censorate impeaches the victor.

const CHARGES = ['糜饷数十万，首功多冒', '杀良冒功，虚报首级', '逗遛不进，纵敌饱掠', '克扣军粮，士卒离心'] as const

const partyOf = (official: OfficialRecord): string => official.faction?.split('·')[0] || '其党'

/** Whoever commanded is noted at once: he may be home when the censors write. Nobody accuses the emperor. */
export function _tanheMemorial(commander = inField()?.id): void {
  S.flags._victor = freeOfficial(commander)?.id
}
/** They write when the victory has been told. */
export function askImpeachment(): boolean {
  const { _victor } = S.flags
  delete S.flags._victor
  return !!_victor && raise('victor', _victor, pick(CHARGES))
}

/** Where nobody says who commanded: the one in the field with the greatest merit. */
const inField = (): OfficialRecord | undefined =>
  S.officials
    .filter((official) => isFree(official) && official.campaign)
    .reduce<OfficialRecord | undefined>((best, o) => (best && (best.merit ?? 0) >= (o.merit ?? 0) ? best : o), undefined)

function victor(id: string, charge: string): Scene | undefined {
  const victor = freeOfficial(id)
  if (!victor || leftCourt(victor.pos)) return
  const { name, merit = 0 } = victor
  const party = partyOf(victor)
  return {
    tag: '都察院弹章',
    title: '大捷之后 · 弹章亦至',
    body: impeachmentBody({ name, post: plainOffice(victor) || '主帅', party, charge }).join('\n'),
    answers: [
      {
        t: '力保功臣，弹章留中',
        hint: '皇威-1 · 军心+2 · 其党忠+3 · 党争+2——「捷音方至即罪大将，何以励将士？」言官益怒',
        change: { authority: -1, army: 2, partyHeat: 2 },
        also() {
          gain(victor, 'loyalty', 3)
          for (const official of S.officials) if (isFree(official) && official.faction?.startsWith(party)) gain(official, 'loyalty', 2)
        },
        log: `力保 ${name}，弹章留中`,
        said: IMPEACHMENT_NOTICES.shielded(name),
        ms: 4200,
      },
      {
        t: '下旨听勘，功过两明',
        hint: '主帅忠-5 · 军心-8 · 文官+2 · 党争-2——不掩功，亦不姑息；若其素得军心，麾下或致哗变',
        change: { army: -8, wenguan: 2, partyHeat: -2 },
        also() {
          loss(victor, 'loyalty', 5)
          const mutiny = merit >= 60 && chance(0.3) ? mutinyOfOne() : ''
          tip(IMPEACHMENT_NOTICES.examined(name) + mutiny, 5200)
        },
        log: `下旨勘 ${name} 功过`,
      },
      {
        t: '下诏罪己，两解之',
        hint: '皇威-2 · 党争-8 · 文官+1 · 民心+1——「有过在予一人」',
        change: { authority: -2, partyHeat: -8, wenguan: 1, people: 1 },
        log: '大捷弹章，下诏罪己',
        said: IMPEACHMENT_NOTICES.blamed(name),
        ms: 4600,
      },
    ],
  }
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

scenes({ victor })

flagsHold({ _victor: text })
declare module '../../core/state' {
  interface Flags {
    /** who will be impeached for his victory, once it has been told */
    _victor: string
  }
}
