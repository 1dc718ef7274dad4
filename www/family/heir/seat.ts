import { change } from '../../core/effects'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { type Deed, shownDeed } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { princeAge } from '../children/house'
import { freeSeats, giveSeat, SEATS } from '../clan/seats'
import type { PrinceRecord } from '../person'
import { backersOf, isContender, sonOf } from './contest'
import { order, whyAway } from './schooling'
import { move, stir } from './standing'

// A prince who is sent to his seat leaves the quarrel about the throne.

const OF_AGE = 16
const PRICE = { treasury: 20 }
export const leaving = (prince: PrinceRecord): Deed | false =>
  prince.id !== S.flags.taizi &&
  !southernScenario() && {
    name: '命之就藩',
    price: PRICE,
    hint: '夺嫡之渐-2 · 文官-1 · 亲子之谊-4——从此不预储位之争',
    whyNot:
      whyAway(prince) ||
      (princeAge(prince) < OF_AGE && `年方${princeAge(prince)}——十六之国。`) ||
      (!freeSeats().length && `内地名藩之府皆已有主——${prince.name} 暂且留京待缺，有藩府出缺（召还/夺爵）再之国。`) ||
      (S.treasury < PRICE.treasury && '国库不足二十万。'),
    act: () => princeJiufanAsk(prince.id),
  }

export function princeJiufanAsk(id: string): void {
  const prince = sonOf(id)
  const deed = prince && isContender(prince) && leaving(prince)
  if (!prince || !deed) return ops.openDonggong(id)
  const { name } = prince
  const backers = backersOf(prince).join('、') || '观望者'
  modal({
    kind: 'fief',
    owner: id,
    title: '命之就藩',
    label: `命之就藩 · ${name}`,
    refresh: () => princeJiufanAsk(id),
    back: () => ops.openDonggong(id),
    body: html`<h3>命之就藩 · ${name}</h3>
      <p class="read">治第遣送，太仓出二十万。他一走，夺嫡之局少一角；押过他的人（${backers}）自然不快，父子从此也只在贺表上相见。</p>
      ${freeSeats().map((seat) => {
        const { province, title } = SEATS[seat]!
        return shownDeed(on('princeJiufanDo', id, seat), { ...deed, name: `之国${seat}`, hint: `${province} · 旧号「${title}」` })
      })}`,
  })
}
export const princeJiufanDo = (id: string, seat: string): void =>
  order(id, (prince) => {
    const deed = freeSeats().includes(seat) && leaving(prince)
    return (
      deed && {
        ...deed,
        act() {
          const { name } = prince
          giveSeat(prince, seat)
          move(prince, { prestige: -5, bond: -4 })
          stir(-2)
          change({ wenguan: -1 })
          const said = `诏下：册 ${name} 为亲王，之国 ${seat}——治第遣送，百官趋送于郊。夺嫡之局自此少一角（夺嫡之渐−2）。其藩已入【朝政▾·宗藩】。`
          return { said, log: `册${name}为亲王，之国${seat}`, ms: 4600 }
        },
      }
    )
  })
