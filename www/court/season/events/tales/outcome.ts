import { type Change, change, fxText } from '../../../../core/effects'
import { chance, int } from '../../../../core/random'
import { tip } from '../../../../core/shell/notice'
import { S } from '../../../../core/state'
import { _newBloodFaction } from '../../../../officials/offices/parties'
import { genPerson } from '../../../../officials/people/person'
import type { OfficialRecord } from '../../../../officials/register/official'
import { _entryPin } from '../../../../officials/register/ranks'
import { addGrief } from '../../../../officials/secret-police/framing/grief'

/** How an inquiry or a gamble may end. */
export interface Ending {
  said: string
  change?: Change
  /** what injustice leaves behind */
  grief?: number
}
export function either(odds: number, well: Ending, badly: Ending): void {
  const { said, change: by, grief } = chance(odds) ? well : badly
  change(by)
  if (grief) addGrief(grief)
  const moved = [fxText(by), grief && `冤狱+${grief}`].filter(Boolean).join('、').replace(/ · /g, '、')
  tip(moved ? `${said}（${moved}）` : said, 5200)
}

/** Somebody whom nobody knew yet enters the register. */
export function newcomer(least: number, most: number, trait: string): OfficialRecord | undefined {
  const person = genPerson(new Set(S.officials.map(({ name }) => name)))
  if (!person) return
  const ability = int(least, most)
  const official: OfficialRecord = {
    id: `jq${Date.now()}${int(0, 9998)}`,
    ...person,
    pos: '候任京师',
    faction: _newBloodFaction(),
    persona: 'able',
    ability,
    baseAb: ability,
    pin: _entryPin(ability),
    loyalty: int(60, 75),
    graft: int(5, 25),
    trait,
  }
  S.officials.push(official)
  return official
}
