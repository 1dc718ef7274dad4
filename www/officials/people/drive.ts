import { bump, clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance, int, pick, random } from '../../core/random'
import { courtCity } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { _newBloodFaction, isCalling, partyOf } from '../offices/parties'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { isFree } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { genPerson, givenName } from './person'

// Once a year the provinces recommend men for small offices. Few of them are able, and some are somebody's nephew.

const ATTEMPTS = 200

export function whyNoDrive(): string {
  if (S.flags.cajuYear === S.year) return '今岁已行察举——诏不可屡下，来岁再举。'
  if (S.authority < 30) return `皇威不足三十——察举之诏出不了${courtCity()}。`
  return S.energy < 3 ? '精力不济（须3）。' : ''
}
export function doCaju(): void {
  const why = whyNoDrive()
  if (why) return tip(why)
  S.flags.cajuYear = S.year
  loss(S, 'authority', 6)
  loss(S, 'energy', 3)
  const found = recommendMen(int(6, 8))
  S.officials.push(...found)
  S.log.push(`察举诸曹得 ${found.map(nameOf).join('、')}`)
  bump('appoint')
  clamp()
  ops.save?.()
  showRecommended(found)
}

function recommendMen(wanted: number): OfficialRecord[] {
  const used = new Set(S.officials.map(({ name }) => name))
  const referees = S.officials.filter(isReferee)
  const found: OfficialRecord[] = []
  for (let attempt = 0; attempt < ATTEMPTS && found.length < wanted; attempt++) {
    const man = newcomer(used, attempt)
    if (!man) continue
    const soldier = chance(0.18)
    if (soldier) makeSoldier(man)
    else if (referees.length && chance(0.3)) tieTo(pick(referees), man, used)
    _bornAssign(man, soldier ? 'wu' : 'wen')
    used.add(man.name)
    found.push(man)
  }
  return found
}
const isReferee = (official: OfficialRecord): boolean =>
  isFree(official) &&
  (!!official.post || official.id === S.neigeId || [...Object.values(S.liubu), ...Object.values(S.liubuShi)].includes(official.id))

function newcomer(used: ReadonlySet<string>, attempt: number): OfficialRecord | undefined {
  const person = genPerson(used)
  if (!person) return undefined
  const ability = drawnAbility()
  return {
    id: `cj${Date.now()}${int(0, 9998)}_${attempt}`,
    ...person,
    pos: '候任京师',
    faction: _newBloodFaction(),
    persona: 'able',
    ability,
    baseAb: ability,
    pin: _entryPin(ability),
    loyalty: int(52, 65),
    graft: (ability * 13) % 30,
    trait: remarkOn(ability),
  }
}
function drawnAbility(): number {
  const luck = random()
  if (luck < 0.02) return int(78, 82)
  return luck < 0.15 ? int(68, 73) : int(40, 55)
}
function remarkOn(ability: number): string {
  if (ability >= 80) return '郡国共推之奇才——察举而得此人，刺史之功也。'
  return ability >= 70 ? '所举称良——非止簿书之才，可造之器。' : '郡县察举之材——簿书钱谷尚可驱驰，非庙堂伟器也。'
}

function makeSoldier(man: OfficialRecord): void {
  const ability = Math.min(88, Math.max(man.ability, int(55, 74)))
  const trait = '行伍出身——边军中历练的把总材官，骁勇知兵，郡国以「将材」举之。'
  Object.assign(man, { faction: '军门', persona: 'martyr', ability, baseAb: ability, trait })
  ops._assignWuTemper?.(man)
}

/** His pupil, or a young man of his family. */
function tieTo(referee: OfficialRecord, man: OfficialRecord, used: ReadonlySet<string>): void {
  if (chance(0.5)) {
    man.trait += ` ${referee.name}之门生也——座主力荐，避亲之嫌勿论。`
    if (!isCalling(partyOf(referee))) man.faction = partyOf(referee)
    gain(man, 'loyalty', 4)
    return
  }
  const name = referee.name.charAt(0) + givenName()
  if (used.has(name)) return
  man.bio = man.bio!.replace(man.name, name)
  man.name = name
  man.trait += ` ${referee.name}之族中子弟也——乡党共举之。`
  man.ability = man.baseAb = Math.min(90, man.ability + 2)
}

function showRecommended(found: readonly OfficialRecord[]): void {
  modal({
    kind: 'recommended',
    title: '察举诸曹',
    body: html`<p class="read">诏下郡国，责督学、巡按各举所知——得佐贰之才 ${found.length} 员，引见丹墀之下，俱列【官员】候任：</p>
      <div class="twos">${found.map((man) => html`<p class="entry"><b>${man.name}</b>（${_offLine(man, 'ability')}）</p>`)}</div>
      <p class="note">察举所出，多簿书钱谷之材，可补州县、曹司之阙；间有朝臣门生、族中子弟侧身其中，亦有行伍<b>将材</b>应举——避亲之嫌勿论，惟才是举。偶尔亦出真才（什一有五得良才，百中三得奇才）。每岁一举。（皇威−6 · 精力−3）</p>`,
    acts: html`<button class="btn main" ${on('openOfficials')}>览朝班</button>`,
  })
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the last drive */
    cajuYear: number
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** courtesy name */
    zi?: string
  }
}
