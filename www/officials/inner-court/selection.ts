import { stampNow } from '../../core/calendar'
import { _inFirst3Q } from '../../core/desk/early-fold'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance, int, pick } from '../../core/random'
import { inSouth, southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tellInTurn } from '../../core/shell/in-turn'
import { tip } from '../../core/shell/notice'
import { reigning, S } from '../../core/state'
import { isEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import { lacksEunuchs } from './filling'
import { idleEunuchs, NT_SLOTS } from './slots'

// New eunuchs for the inner court, and the word that it lacks some.

/** Enough of them have nothing to do, and every empty seat finds somebody able among them. */
function _huanIdleFull(): boolean {
  const idle = idleEunuchs()
  const open = NT_SLOTS.filter(({ k }) => !S.neiting[k])
  const towns = Object.values(S.garrisons).filter(({ nc }) => !nc).length
  const isMet = open.every(({ eu, minAb }) => !eu || idle.some(({ ability }) => (ability ?? 0) >= minAb))
  return isMet && idle.length >= open.length + towns && !lacksEunuchs()
}

const PRICE = 3
export function whyNoSelection(): string {
  if (_huanIdleFull()) {
    return NT_SLOTS.some(({ k, eu }) => eu && !S.neiting[k])
      ? '候任内侍足补诸阙——先用【一体补阙】，不必再简。'
      : `内廷${inSouth() ? '' : '与九边'}已满，余者候任即可——不必再简。`
  }
  return S.neichu < PRICE ? '内帑不足三万——简拔赏赐无出。' : ''
}

export function jianbaEunuch(from?: 'nt' | 'cw'): void {
  const why = whyNoSelection()
  if (why) return tip(why)
  const rare = chance(0.05)
  const official = newEunuch(rare)
  S.officials.push(official)
  change({ neichu: -PRICE, eunuch: 2 })
  S.log.push(`简拔内侍 ${official.name}`)
  clamp()
  ops.save?.()
  if (from === 'nt') ops.showNeiting()
  else ops.showChangwei()
  const worth = rare ? '此珰识书知兵、忠谨有异才，内廷得一臂膀！' : '内廷添一臂膀'
  tip(`简拔【${official.name}】随堂听用——${worth}（宦官+2）。可至【官员】点其名，遣监军或提督东厂。`, 4600)
}

const NAMES = ['王曹刘李张陈高魏', '德承进保守廷国永', '安恩贵福忠信礼义'].map((letters) => [...letters])
function newName(): string {
  const taken = new Set(S.officials.map(({ name }) => name))
  for (let i = 0; i < 40; i++) {
    const name = NAMES.map(pick).join('')
    if (!taken.has(name)) return name
  }
  return '王德安'
}
function newEunuch(rare: boolean): OfficialRecord {
  const name = newName()
  const bio = `${name}，幼净身入宫，洒扫应对有年。上以其勤谨，简拔随堂听用。`
  return {
    id: `eu${Date.now()}${int(0, 9998)}`,
    name,
    pos: '随堂太监·候用',
    faction: '宦官',
    persona: 'eunuch',
    born: S.year - int(24, 37),
    ...(rare
      ? {
          ability: int(70, 85),
          loyalty: int(75, 90),
          graft: int(5, 19),
          trait: '内廷异才——识书算、知兵事，兼有忠谨之心',
          bio: `${bio}既入直，屡献密策皆中——宫中自是传为奇谈。`,
        }
      : { ability: int(35, 70), loyalty: int(60, 80), graft: int(20, 59), trait: '小火者出身，伶俐知趣——简在帝心', bio }),
  }
}

// ---- the inner court lacks people

const FEWEST = 3
export function _eunuchShortTip(): void {
  // the first quarters have lessons of their own to tell
  if (!reigning() || S.dead || southernScenario() || _inFirst3Q() || S.flags._ntTipQ === stampNow()) return
  const { zy, bb1, bb2, dongchang } = S.neiting
  const empty = [(!zy || !(bb1 || bb2)) && '司礼监', !dongchang && '东厂'].filter(Boolean)
  const serving = S.officials.filter((official) => isFree(official) && isEunuch(official) && !_posIdle(official.pos))
  if (!empty.length && serving.length >= FEWEST) return
  S.flags._ntTipQ = stampNow()
  const lack = empty.length ? `${empty.join('、')}${empty.length > 1 ? '皆' : ''}有阙员` : '内侍不足三员'
  const way = _huanIdleFull() ? '「一体补阙」，候任内侍即可入直' : '「简拔内侍」，于小火者中拔人听用'
  tellInTurn(`内廷缺人当差——${lack}。点【厂卫▾·内廷】${way}。`, 4200) // the desk is drawn after each deed, which has its own words
}

flagsHold({ _ntTipQ: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the want of eunuchs was last told */
    _ntTipQ: number
  }
}
