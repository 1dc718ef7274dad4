import { type Change, change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { shownAnswer } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { gain, loss, own, S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { _isVillain } from '../register/calling'
import { die } from '../register/death'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { banish, isPrisoner, release } from '../register/prison'

// What the emperor decides about a prisoner: four sentences, each read from one row by its button and by its deed.

interface Sentence {
  t: string
  hint: string
  act: () => void
  change: Change
  log: string
  said: string
  ms?: number
  /** it frightens the corrupt, and chills his friends */
  deadly?: true
}
type ForHim = (prisoner: OfficialRecord, name: string) => Sentence

/** the general who held Liaodong: history has passed a sentence of its own on him */
const COMMANDER = 'yuan'
const HOARD = 20
/** Whose hoard was found stays guilty, whatever he is charged with. */
const isGuilty = (prisoner: OfficialRecord): boolean => _isVillain(prisoner) || (prisoner._graftSeized ?? 0) >= HOARD

const SENTENCES: Readonly<Record<string, ForHim>> = {
  release: (prisoner, name) => ({
    t: '赦免还朝',
    hint: prisoner.id === COMMANDER ? '袁军旧部感奋，文官非议。军队+4，文官-3' : '法外开恩——其人感奋，清议或讥。军队+4，文官-3',
    act: () => pardon(prisoner),
    change: { army: 4, wenguan: -3 },
    log: `诏狱：赦${name}还朝，旧部感奋`,
    said: `${name} 叩谢天恩，出了诏狱。`,
  }),
  exile: (prisoner, name) => ({
    t: '流戍烟瘴',
    hint: '免其一死，永戍边瘴——皇威+1，无人称冤，亦无人称快',
    act: () => banish(prisoner),
    change: { authority: 1 },
    log: `${name}流戍烟瘴，永不得叙用`,
    said: `${name} 流戍烟瘴。罪身远去，朝堂一清。`,
  }),
  zhisi(prisoner, name) {
    const guilty = isGuilty(prisoner)
    return {
      t: '赐死 · 留其全尸',
      hint: guilty ? '赐自尽于狱，存朝廷体面——皇威+1、文官-1' : '念其旧劳，赐死存恤——皇威+1、文官-4，清议怜之',
      act: () => void die(prisoner, '赐死'),
      change: { authority: 1, wenguan: guilty ? -1 : -4 },
      log: `${name}赐死于狱，存其全尸`,
      said: `${name} 赐死。${guilty ? '一壶鸩酒，了却赃官残生——朝野称允。' : '其家得全，清议怜之。'}`,
      deadly: true,
    }
  },
  execute: (prisoner, name) => ({ ...execution(prisoner, name), act: () => void die(prisoner, '弃市'), deadly: true }),
}

function pardon(prisoner: OfficialRecord): void {
  release(prisoner)
  delete prisoner.crime
  gain(prisoner, 'loyalty', 5)
  ops._zhiyuAdd(prisoner, 10)
}

const SPAT_UPON = '百姓聚观，唾骂盈路——蠹国之臣，死有余辜。'
function execution(prisoner: OfficialRecord, name: string): Omit<Sentence, 'act'> {
  if (prisoner.id === COMMANDER)
    return {
      t: '以通敌罪弃市',
      hint: '史载如此。文官+6，军队-10——千古奇冤，落在你笔下',
      change: { wenguan: 6, army: -10 },
      log: `${name}以通敌罪弃市——史载百姓争食其肉，千古奇冤`,
      said: `${name} 弃市。辽东的雨，下到夜里就冷了。`,
    }
  if (isGuilty(prisoner)) {
    const loot = lootOf(prisoner)
    return {
      t: '以贪墨蠹国罪弃市',
      hint: '赃证狼藉，民怨沸腾——皇威+3、民心+2、文官-1、抄没入库',
      change: { authority: 3, people: 2, wenguan: -1, treasury: loot },
      log: `${name}以贪墨蠹国罪弃市——抄没入库 ${loot} 万，百姓称快`,
      said: `${name} 弃市。${SPAT_UPON}抄没入库 ${loot} 万两。`,
      ms: 3600,
    }
  }
  return {
    t: '明正典刑 · 弃市',
    hint: '赃证具在，国法所在——皇威+3，文官-2',
    change: { authority: 3, wenguan: -2 },
    log: `${name}明正典刑，弃市`,
    said: `${name} 弃市。缇骑押赴西市，观者如堵。`,
  }
}
/** What was hidden from the first seizure comes to light now. */
function lootOf({ graft, _graftSeized }: OfficialRecord): number {
  const hidden = !graft && _graftSeized ? 40 : (graft ?? 0)
  return Math.max(5, Math.round(hidden * 0.6))
}

export function jailAct(id: string, sentence: string): void {
  const prisoner = S.officials.find((official) => official.id === id && isPrisoner(official))
  const passed = prisoner && own(SENTENCES, sentence)?.(prisoner, nameOf(prisoner))
  if (!passed) return
  const guilty = isGuilty(prisoner)
  passed.act()
  change(passed.change)
  S.log.push(passed.log)
  if (passed.deadly) deter(prisoner, guilty ? 3 : 1)
  clamp()
  ops.save?.()
  ops.openOfficials()
  if (passed.deadly && guilty && id !== COMMANDER) {
    const friends = partyOf(prisoner)
    tip(`${passed.said}<br>诛${nameOf(prisoner)}，传其罪状于天下——墨吏闻之股栗，贪风为之一敛；然${friends}一系，人人自危。`, 5600)
  } else tip(passed.said, passed.ms ?? 3200)
}
/** what it costs the throne with each of his party */
const CHILL = 6
function deter(dead: OfficialRecord, by: number): void {
  const party = partyOf(dead)
  for (const other of S.officials.filter(isFree)) {
    loss(other, 'graft', by)
    if (partyOf(other) === party) moveLoyalty(other, -CHILL)
  }
}

/** The answers on the page of a prisoner. */
export function sentences(prisoner: OfficialRecord): Markup | undefined {
  if (!isPrisoner(prisoner)) return
  return html`${Object.entries(SENTENCES).map(([name, forHim]) => {
    const { t, hint, deadly } = forHim(prisoner, '')
    return shownAnswer(on('jailAct', prisoner.id, name), { t, hint: deadly ? `${hint}；${partyOf(prisoner)}一系各忠-${CHILL}` : hint })
  })}`
}
