import { type Change, change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { gain, loss, S } from '../../../core/state'
import { clansmen } from '../../../family/children/house'
import { isAtLarge } from '../../../family/clan/prince-deeds'
import { ennobleFather } from '../../../family/person'
import { cvAdd } from '../../../officials/register/career'
import { vacateOffice } from '../../../officials/register/leaving'
import { nameOf } from '../../../officials/register/names'
import { jail } from '../../../officials/register/prison'
import { plainName } from '../../../realm/map/names'
import { landNamed } from '../../../realm/map/spoken-of'
import { clerksToBe, eldest, firstPrisoner, heirNamed, makeClerks, pardon, raiseHeir } from '../effects'
import { accusedIn } from '../topics/cast'
import { praisedIn } from '../topics/links'
import type { CourtTopic } from '../topics/topic'

// What an account does besides its figures. Each looks for whom it moves and names him; where there is nobody, there is no deed.

export interface Deed {
  note: string
  /** the same without numbers */
  veiled?: string
  act: () => void
}

export const moves = (by: Change, note: string, veiled?: string): Deed => ({ note, veiled, act: () => void change(by) })

export function calm(province: string, note: string, veiled?: string): Deed | undefined {
  const place = S.provinces[province]
  return place && { note, veiled, act: () => loss(place, 'unrest', 8, 5) }
}
/** Where relief is asked for. What the written debates bring up only names the place. */
export function stricken({ prov, place, name, desc }: CourtTopic): string | undefined {
  const land = prov ?? ((name + desc).includes(place) ? landNamed(place) : undefined)
  return S.provinces[land ?? '']?.disaster && land
}
export function relieve(province = ''): Deed | undefined {
  const place = S.provinces[province]
  const act = () => {
    loss(place!, 'unrest', 8, 5)
    gain(place!, 'morale', 4)
  }
  return place && { note: '该省动乱-8', veiled: `${plainName(province)}渐安`, act }
}
/** Her kin ask for many things, and her father for one. */
export const favourHerKin = ({ id, debate }: CourtTopic): Deed => ({
  note: '后宫+3（外戚之渐）',
  act() {
    gain(S, 'harem', 3)
    if (id === 'cc_d_qiufeng' || debate === 'gong_waiqi') ennobleFather()
  },
})
export const arm = (): Deed => ({ note: '军器成色+12', veiled: '军器稍利', act: () => gain(S, 'armsQ', 12, 90) })
export const buyHorses = (): Deed => ({
  note: '战马+1万匹',
  veiled: '战马稍充',
  act() {
    S.arms.ma = fmtN(S.arms.ma + 1)
  },
})

export function imprison(topic: CourtTopic): Deed | undefined {
  const accused = accusedIn(topic)
  return accused && { note: `${nameOf(accused)}下狱 · 抄赃入库`, act: () => void jail(accused, '贪墨') }
}
export function judgePrisoner(): Deed | undefined {
  const prisoner = firstPrisoner()
  return prisoner && { note: `狱囚鞫决（${nameOf(prisoner)}革职闲住）`, act: () => pardon(prisoner) }
}

const NUMERALS = ['', '一', '二', '三']
export function clerks(): Deed | undefined {
  const men = clerksToBe()
  if (!men.length) return
  return { note: `补官${NUMERALS[men.length]}员（${men.map(nameOf).join('、')}）`, act: () => makeClerks('常朝议准') }
}
export function praise(topic: CourtTopic): Deed | undefined {
  const official = S.officials.find(({ name, dead }) => name === praisedIn(topic) && !dead)
  if (!official) return
  return {
    note: `叙功——${nameOf(official)}忠+8 · 勋+5`,
    act() {
      gain(official, 'loyalty', 8)
      gain(official, 'merit', 5)
      cvAdd(official, '考功叙录：承办有成')
    },
  }
}

export function retireEldest(): Deed | undefined {
  const official = eldest()
  if (!official) return
  return {
    note: `老臣体面归田（${nameOf(official)}）`,
    act() {
      vacateOffice(official.id, [], '其人去任')
      Object.assign(official, { pos: '致仕归田', retired: true })
      cvAdd(official, '疏请骸骨，蒙允归田')
    },
  }
}

export function frightenClan(): Deed | undefined {
  const prince = clansmen().find(isAtLarge) // at court he keeps no guards
  if (!prince) return
  return {
    note: `宗藩知惧${prince.name ? `（${nameOf({ name: prince.name })}忠-5）` : ''}`,
    act() {
      prince.loyalty ??= 40
      loss(prince, 'loyalty', 5, 5)
    },
  }
}
export const raiseTheHeir = (): Deed | undefined => (heirNamed() ? { note: '东宫声望+5', act: () => raiseHeir(5) } : undefined)
