import { type Change, change } from '../../core/effects'
import { officialAge } from '../../core/reign/age'
import { fmtN } from '../../core/reign/figures'
import { gain, loss, S } from '../../core/state'
import { crownPrince, princes } from '../../family/children/house'
import { ennobleFather } from '../../family/person'
import { gatheringProvince } from '../../military/armies/roster/own-actions'
import { foundUnit } from '../../military/register/founding'
import { _ccOfficers, _inOffice } from '../../officials/offices/at-court'
import { partyOf } from '../../officials/offices/parties'
import { appointed } from '../../officials/register/appointed'
import { isBornNoble, isTrueEunuch } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { vacateOffice } from '../../officials/register/leaving'
import { eunuchsOut, recallMonitors } from '../../officials/register/monitors'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { mayBeRecalled } from '../../officials/register/out-of-office'
import { isPrisoner, release } from '../../officials/register/prison'
import { pinOf } from '../../officials/register/ranks'
import { _quanSkipWhy } from '../../officials/register/readiness'
import { clanCuts } from '../../realm/treasury/spending'
import { pupils, sendToSchool } from '../memorials/rows/pupils'
import type { Cast } from './casting'

// What a word of the emperor's changes at once, in the middle of a debate.

/** Meters and accounts to the point; the loyalty of who sits in a seat; the heir's standing; a flag that is set; and the few
 * deeds that are no figure. */
export type Fx = Change & { A?: number; B?: number; C?: number; heir?: number; does?: Deed } & { [flag: `flag_${string}`]: 1 | 2 | string }

const WORDS: Readonly<Record<string, string>> = {
  treasury: '太仓',
  neichu: '内帑',
  grain: '漕粮',
  people: '民心',
  partyHeat: '党争',
  authority: '皇威',
  army: '军心',
  wenguan: '文官',
  gentry: '士绅',
  zongshi: '宗室',
  harem: '后宫',
  foreign: '外夷',
  eunuch: '宦官',
  xungui: '勋贵',
  fanbu: '藩部',
  intel: '厂卫',
  energy: '精力',
  A: '奏事者忠',
  B: '驳者忠',
  C: '言者忠',
  heir: '储望',
}

/** 太仓-8 · 民心+2. What cannot happen now is not promised. */
export function fxHint(fx: Fx = {}): string {
  const figures = Object.entries(fx).filter(([key, value]) => WORDS[key] && value && (key !== 'heir' || heirNamed()))
  const said = figures.map(([key, value]) => `${WORDS[key]}${Number(value) > 0 ? '+' : ''}${value}`)
  if (fx.does) said.push(DEEDS[fx.does].word)
  return said.filter(Boolean).join(' · ')
}

/** Applied in its order. A speaker from outside the register has no loyalty to win. */
export function applyFx(fx: Fx | undefined, cast: Cast): void {
  for (const [key, value] of Object.entries(fx ?? {})) {
    if (key === 'does') DEEDS[value as Deed].act()
    else if (key.startsWith('flag_')) Object.assign(S.flags, { [key.slice(5)]: value })
    else if (key === 'heir') raiseHeir(Number(value))
    else if (key === 'A' || key === 'B' || key === 'C') win(cast[key], Number(value))
    else change({ [key]: Number(value) })
  }
}
function win(speaker: Cast['A'], by: number): void {
  const official = S.officials.find(({ id }) => id === speaker.id)
  if (!official) return
  if (by > 0) gain(official, 'loyalty', by)
  else loss(official, 'loyalty', by)
}
export const heirNamed = crownPrince
export function raiseHeir(by: number): void {
  const heir = heirNamed()
  if (!heir) return
  heir.prestige ??= 30
  gain(heir, 'prestige', by, 95)
}

const atHome = (): OfficialRecord[] => S.officials.filter((official) => mayBeRecalled(official) && ['东林', '浙党'].includes(partyOf(official)))
const recalling = (most: number) => ({
  get word() {
    const { length } = atHome().slice(0, most)
    return length ? `起复闲居旧臣${length}员` : ''
  },
  act() {
    for (const official of atHome().slice(0, most)) {
      official.pos = '候任京师'
      cvAdd(official, '两党同召，起复候任')
    }
  },
})

const DEEDS = {
  freePrisoner: {
    get word() {
      return firstPrisoner() ? '释一系囚' : ''
    },
    act() {
      const prisoner = firstPrisoner()
      if (prisoner) pardon(prisoner)
    },
  },
  fillVacancies: {
    get word() {
      return clerksToBe().length ? '候任补主事' : ''
    },
    act: () => void makeClerks(),
  },
  buyGuns: {
    word: '火器+2',
    act() {
      if (S.arms) S.arms.huo = fmtN(S.arms.huo + 2)
    },
  },
  calmZhejiang: {
    get word() {
      return S.provinces.浙江 ? '浙江动乱-6' : ''
    },
    act() {
      if (S.provinces.浙江) loss(S.provinces.浙江, 'unrest', 6, 5)
    },
  },
  ennobleFather: { word: '皇后之父封伯', act: ennobleFather },
  castGuns: { word: '火器+0.5', act: () => addGuns(0.5) },
  hireGunners: { word: '火器+1', act: () => addGuns(1) },
  curbGraft: {
    word: '百官贪墨-1',
    act() {
      for (const official of serving()) {
        official.graft ??= 25
        loss(official, 'graft', 1, 5) // who was honest before stays so
      }
    },
  },
  returnFarms: {
    word: '军门诸将忠-2',
    act() {
      for (const general of serving().filter(({ faction }) => faction === '军门')) general.loyalty = Math.max(0, (general.loyalty ?? 50) - 2)
    },
  },
  teachPrinces: {
    word: '',
    act() {
      sendToSchool(S)
      const [eldest] = princes() // whom they had in mind, however small
      if (eldest) eldest.study = 1
    },
  },
  /** a boy: whoever is a man has long been taught */
  teachHeir: {
    word: '',
    act() {
      for (const pupil of pupils(S)) if (pupil === heirNamed()) pupil.study = 1
    },
  },
  skipExamination: {
    word: '来春停科',
    act() {
      S.flags[`keju${S.year + 1}`] = 1
    },
  },
  recallAll: recalling(8),
  recallSome: recalling(3),
  raiseArmy: { word: '募乡勇一万', act: () => raiseVolunteers(1) },
  raiseHalf: { word: '募乡勇五千', act: () => raiseVolunteers(0.5) },
  recallMonitors: {
    get word() {
      return eunuchsOut().length ? '监军回京' : ''
    },
    act: recallMonitors,
  },
  cutClanPay: {
    get word() {
      return clanCuts() < 3 ? '宗禄裁一等' : ''
    },
    act() {
      S.flags.clanCut = Math.min(3, clanCuts() + 1)
    },
  },
} as const satisfies Record<string, { word: string; act: () => void }>
export type Deed = keyof typeof DEEDS

const serving = (): OfficialRecord[] => S.officials.filter(({ dead, jailed }) => !dead && !jailed)
/** an army of its own, as they had asked for it */
function raiseVolunteers(men: number): void {
  foundUnit({ id: 'xiangyong', name: '天雄军', kind: 'bu', men, morale: 60, prov: gatheringProvince() })
}
function addGuns(by: number): void {
  if (S.arms) S.arms.huo = fmtN(S.arms.huo + by)
}
/** Whom the enemy holds, no court sets free. */
export const firstPrisoner = (): OfficialRecord | undefined => S.officials.find(isPrisoner)
/** Out of prison, and out of office. */
export function pardon(prisoner: OfficialRecord): void {
  release(prisoner)
  vacateOffice(prisoner.id)
  prisoner.pos = '革职闲住'
  cvAdd(prisoner, '廷议宽释，革职闲住')
}

const OLD = 60
/** The oldest at court who may go home. A marquis has his house there. */
export const eldest = (): OfficialRecord | undefined =>
  _ccOfficers()
    .filter((official) => !isTrueEunuch(official) && !isBornNoble(official) && officialAge(official) > OLD)
    .sort((a, b) => officialAge(b) - officialAge(a))[0]

const CLERK = 6
/** Up to three civil officials who wait in the capital and for whom a clerk's post is no step down. */
export const clerksToBe = (): OfficialRecord[] =>
  S.officials.filter((o) => o.pos?.includes('候任') && !isTrueEunuch(o) && !_inOffice(o) && pinOf(o) >= CLERK && !_quanSkipWhy(o, '知县')).slice(0, 3)
export function makeClerks(how = '特科简拔'): void {
  for (const official of clerksToBe()) {
    official.pos = `主事（${how}）`
    cvAdd(official, `${how}，补主事`)
    appointed(official, true)
    S.log.push(`${nameOf(official)}${how}，补主事`)
  }
}
