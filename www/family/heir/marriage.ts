import { _q4Now } from '../../core/calendar'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { type Deed, shownDeed } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { princeAge } from '../children/house'
import type { PrinceRecord } from '../person'
import { isContender, sonOf } from './contest'
import { order, whyAway } from './schooling'
import { bring, type Outcomes, stir, told } from './standing'

// A wife brings her house with her, and so do the women after her.

interface House {
  wife: Outcomes
  concubine: Outcomes
}
const HOUSES: Readonly<Record<string, House>> = {
  文官: {
    wife: { realm: { wenguan: 6, xungui: -2 }, own: { prestige: 5 } },
    concubine: { realm: { wenguan: 2, xungui: -1 }, own: { prestige: 1 } },
  },
  勋贵: {
    wife: { realm: { xungui: 6, wenguan: -2 }, own: { prestige: 2, martial: 2 } },
    concubine: { realm: { xungui: 2, wenguan: -1 }, own: { prestige: 1 } },
  },
  武将: {
    wife: { realm: { army: 3, gentry: -2 }, own: { prestige: 2, martial: 3 } },
    concubine: { realm: { army: 1, gentry: -1 }, own: { prestige: 1, martial: 1 } },
  },
}
type ForHouse = (prince: PrinceRecord, house: string) => Deed | false

function chooseHouse(prince: PrinceRecord, title: string, words: Markup, button: (house: string) => Markup): void {
  const { id, name } = prince
  modal({
    kind: 'marriage',
    owner: id,
    title,
    label: `为 ${name} ${title}`,
    refresh: () => chooseHouse(prince, title, words, button),
    back: () => ops.openDonggong(id),
    body: html`<h3>为 ${name} ${title}</h3>${words}${Object.keys(HOUSES).map(button)}`,
  })
}

// ---- his wife

const OF_AGE = 14
const FAMILIES = [...'王张刘陈杨赵吴徐孙马胡郭何林郑梁谢宋唐许']
/** what she was called at home; older reigns only know her house */
export const familyOf = ({ married }: PrinceRecord): string | undefined => /(.)氏女$/.exec(married ?? '')?.[1]

export const marrying = (prince: PrinceRecord): Deed | false =>
  !prince.married && {
    name: '赐 婚',
    hint: '得一家外援，别家各有计较',
    whyNot:
      whyAway(prince) || (princeAge(prince) < OF_AGE && `${prince.name} 年方${Math.max(1, princeAge(prince))}，冲龄未婚——皇子年满十四，方可赐婚。`),
    act: () => princeCiModal(prince.id),
  }

export function princeCiModal(id: string): void {
  const prince = sonOf(id)
  if (!prince || !isContender(prince) || !marrying(prince)) return ops.openDonggong(id)
  const words = html`<p class="read">三家都递了女儿的庚帖。送帖的人不提婚事，只问殿下近来爱读什么书。</p>`
  chooseHouse(prince, '赐婚', words, (house) => shownDeed(on('princeCiDo', id, house), wedding(prince, house) as Deed))
}
const wedding: ForHouse = (prince, house) => {
  const deed = marrying(prince)
  const brings = own(HOUSES, house)?.wife
  return (
    !!deed &&
    !!brings && {
      ...deed,
      name: `聘${house}之女`,
      hint: `${told(brings)} · 夺嫡之渐+1`,
      act() {
        const { name } = prince
        prince.married = `${house}${pick(FAMILIES)}氏女`
        bring(prince, brings)
        stir(1)
        const said = `指婚${house}之女——${name}得了外家奥援，别家嘴上道贺，心里各有计较。`
        return { said, log: `为${name}指婚${house}之女`, ms: 4000 }
      },
    }
  )
}
export const princeCiDo = (id: string, house: string): void => order(id, (prince) => wedding(prince, house))

// ---- two more, at most

const MOST = 2
const GIFTS = { neichu: 6 }
export const takingMore = (prince: PrinceRecord): Deed | false =>
  !!prince.married && {
    name: '纳良娣',
    price: GIFTS,
    hint: '外家之援减半，或添皇孙',
    whyNot:
      whyAway(prince) ||
      ((prince.ceQie ?? 0) >= MOST && '良娣已备二员——东宫之制，不可过盛。') ||
      (S.neichu < GIFTS.neichu && '内帑不足六万——纳采之礼、汤沐之费，须体己出。'),
    act: () => princeCeModal(prince.id),
  }
export function princeCeModal(id: string): void {
  const prince = sonOf(id)
  if (!prince || !isContender(prince) || !takingMore(prince)) return ops.openDonggong(id)
  const words = html`<p class="read">礼数减半，纳采之费内帑六万。正妃那边，已先替新人看好了院子，离正殿最远的一处。</p>`
  chooseHouse(prince, '纳良娣', words, (house) => shownDeed(on('princeCeDo', id, house), joining(prince, house) as Deed))
}
const joining: ForHouse = (prince, house) => {
  const deed = takingMore(prince)
  const brings = own(HOUSES, house)?.concubine
  return (
    !!deed &&
    !!brings && {
      ...deed,
      name: `纳${house}之女`,
      hint: told(brings),
      act() {
        const { name } = prince
        prince.ceQie = (prince.ceQie ?? 0) + 1
        bring(prince, brings)
        const born = chance(0.3)
        if (born) Object.assign(prince, { sons: (prince.sons ?? 0) + 1, sonQ: _q4Now() })
        const said = `纳${house}之女为良娣，入别殿——${name}笑而受之，正妃那边，面上不露，心里各有计较。${born ? '未几，良娣有娠而育——皇孙又添一人！' : ''}`
        return { said, log: `为${name}纳${house}女为良娣`, ms: 4400 }
      },
    }
  )
}
export const princeCeDo = (id: string, house: string): void => order(id, (prince) => joining(prince, house))
