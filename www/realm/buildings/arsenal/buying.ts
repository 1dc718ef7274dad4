import { fledSouth } from '../../../core/reign/south'
import type { Deed, Outcome } from '../../../core/shell/deed'
import { gain, loss, own, S } from '../../../core/state'
import { store } from '../quarter/store'
import { MOST_HORSES } from '../working'

// What the arsenal buys from strangers, each once a year.

type Purchase = 'ma' | 'pao' | 'chuan'
const ROOM_FOR_ALL = Number.POSITIVE_INFINITY

/** so much foreign goodwill sells a warship */
const TRUST = 55

export const whyNoHorses = (): string | false => fledSouth() && '边墙已在敌手——塞马不至。'

const PURCHASES: Readonly<Record<Purchase, () => Deed>> = {
  ma: () => ({
    name: '边市购马',
    price: { treasury: 12 },
    hint: '战马+1万匹 · 一年一回',
    whyNot:
      whyNoHorses() ||
      (S.flags.arsenalMaY === S.year && '今岁已购过马。') ||
      (S.arms.ma + 1 > MOST_HORSES && `厩中已有战马 ${S.arms.ma} 万匹，至多容四十万——再添一万，便要拴到御街上了。`),
    act() {
      S.flags.arsenalMaY = S.year
      store('ma', 1, MOST_HORSES)
      return bought('战马', '边市购马一万匹，驱入牧马监——厩中牝牡成群，可以备战。', 3200)
    },
  }),
  pao: () => ({
    name: '澳门购炮',
    price: { treasury: 25 },
    hint: '火器+0.8万 · 外夷+1 · 一年一回 · 须开海',
    whyNot: (S.flags.arsenalPaoY === S.year && '今岁已购过炮。') || (S.seaOpen < 2 && '海禁未开，澳门炮路不通。'),
    act() {
      S.flags.arsenalPaoY = S.year
      store('huo', 0.8, ROOM_FOR_ALL)
      gain(S, 'foreign', 1)
      return bought('火器', `澳门红夷炮一批抵粤，火器+0.8万——西夷重利，然利器终为我用。${takeApart()}`, 4600)
    },
  }),
  chuan: () => ({
    name: '红毛购夷船',
    price: { treasury: 40 },
    hint: '新式夹板+1艘 · 外夷−1 · 一年一回 · 须开海且外夷之谊≥55——红毛重利，非交好不肯售坚船',
    whyNot:
      (S.flags.arsenalChuanY === S.year && '今岁已购过夷船。') ||
      (S.seaOpen < 2 && '海禁未开，夷船无从入港。') ||
      (S.foreign < TRUST && '红毛重利而多疑——外夷之谊未笃，坚船不肯售我（须外夷≥55）。'),
    act() {
      S.flags.arsenalChuanY = S.year
      S.ships.jb++
      loss(S, 'foreign', 1)
      return bought('夷船', '红毛夷商夹板一艘抵澳，帆索铳炮俱全——重价购之，舟师又添一坚船（夹板+1）。', 3600)
    },
  }),
}
export const purchaseOf = (kind: string): Deed | undefined => own<() => Deed>(PURCHASES, kind)?.()

const bought = (what: string, said: string, ms: number): Outcome => ({ said, log: `军械局购办${what}`, ms })

/** With the third shipment the shipwrights have seen enough to build such ships themselves. */
function takeApart(): string {
  const shipments = (S.flags.aoPaoN ?? 0) + 1
  S.flags.aoPaoN = shipments
  if (shipments < 3 || S.flags.fangzhi) return ''
  S.flags.fangzhi = 1
  return '<br>巧匠拆解红夷夹板炮舰，尽得其制——【船坞】两处以上者，此后可仿造新式夹板。'
}

declare module '../../../core/state' {
  interface Flags {
    /** the years of the last purchases */
    arsenalMaY: number
    arsenalPaoY: number
    arsenalChuanY: number
    /** shipments of cannon from Macau */
    aoPaoN: number
  }
}
