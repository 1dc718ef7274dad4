import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { _newBloodFaction } from '../offices/parties'
import { genPerson } from '../people/person'
import { isSeated } from '../register/duty'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { _posIdle, isFree } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'

// Each year a few new men enter the register, and the ministry warns when hardly anybody is left to be posted.

const FEW = 10
const ENOUGH = 110
const ATTEMPTS = 120

export function libuFeed(report: Report): void {
  const waiting = countWaiting()
  if (waiting < FEW)
    report.line(
      `吏部急报：朝班候任${waiting ? `仅 <b>${waiting}</b> 员` : '已无一员'}——新血将竭，阙员无人可补！岁贡、荫叙、乡邦举荐三途已催办；【察举诸曹】【揭榜访贤】亦当并举。`,
      'warning',
    )
  if (S.officials.filter(({ dead }) => !dead).length > ENOUGH) return
  const recruits = recruit((waiting < FEW ? 3 : 2) + int(0, 1))
  if (!recruits.length) return
  S.officials.push(...recruits)
  report.line(`吏部汇选：${recruits.map(nameOf).join('、')} 等 ${recruits.length} 员（岁贡/荫叙/举荐）引见入朝，列候任之册。`, 'terms')
}

/** Free for a post: neither in office nor sent home. */
function countWaiting(): number {
  const sitting = readSeats()
  return S.officials.filter((official) => isFree(official) && !official.retired && !_posIdle(official.pos) && !isSeated(official, sitting)).length
}

// ---- the new men

const SOURCES = ['岁贡入监——学成谒选，簿书之才。', '先臣荫叙之子——世受国恩，入朝听用。', '乡邦举荐——品行端谨，有司以贤良闻。']

function recruit(wanted: number): OfficialRecord[] {
  const used = new Set(S.officials.map(({ name }) => name))
  const found: OfficialRecord[] = []
  for (let attempt = 0; attempt < ATTEMPTS && found.length < wanted; attempt++) {
    const person = genPerson(used)
    if (!person) continue
    used.add(person.name)
    const ability = int(42, 58)
    const official: OfficialRecord = {
      id: `sg${Date.now()}${int(0, 9998)}_${attempt}`,
      ...person,
      pos: '候任京师',
      faction: _newBloodFaction(),
      persona: 'able',
      ability,
      baseAb: ability,
      pin: _entryPin(ability),
      loyalty: int(50, 65),
      graft: (ability * 13) % 28,
      trait: SOURCES[found.length % SOURCES.length],
    }
    const soldier = chance(0.15)
    if (soldier) makeSoldier(official)
    _bornAssign(official, soldier ? 'wu' : 'wen')
    found.push(official)
  }
  return found
}

function makeSoldier(official: OfficialRecord): void {
  const ability = Math.min(80, Math.max(official.ability, int(52, 65)))
  const trait = '行伍材官——边军经历，以武选入朝听用。'
  Object.assign(official, { faction: '军门', persona: 'martyr', ability, baseAb: ability, trait })
  ops._assignWuTemper?.(official)
}
