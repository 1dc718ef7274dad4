import { change } from '../../core/effects'
import { bump, clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { memorial } from '../../core/shell/decision'
import { pay } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { uiConfirm } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { rivalName } from '../clock/rival/mind'
import { oathFor } from './oaths'
import { BEYOND, foeIn, isInReach, KINDS } from './targets'

// The emperor sends the army against one province, or calls it back.

const LEAST = 3
/** Why it cannot march there now, or nothing. */
export function whyNoMarch(name: string): string {
  const foe = foeIn(name)
  if (!foe) return ''
  const { grain, treasury, energy } = KINDS[foe].price
  if (!isInReach(name)) return `${name}不与行在辖境接壤——王师不可飞越敌境。先复邻省、连疆而进，再图此地。`
  if (S.nmExp) return '王师已在征途——一役未了，不可再举。'
  if (S.troops < LEAST) return '兵不满三万，不可言战——先赴【军务】行省征兵。'
  if (S.grain < grain) return `粮不足${grain}万石——大军未动，粮草先行。`
  if (S.treasury < treasury) return `国库不足${treasury}万——开拔之费尚无着落。`
  return S.energy < energy ? '精力不济（须6）——誓师之命，须亲裁。' : ''
}

export function nmAttack(name: string): void {
  const foe = foeIn(name)
  if (!foe) return name === BEYOND ? ops.showNmWar(BEYOND) : undefined
  const why = whyNoMarch(name)
  if (why) return tip(why, 4200)
  if (foe === 'rival') raise('southern-claim', name)
  else _nmAttackGo(name)
}

/** Whatever has changed since it was asked leads back to the war office, and nothing is paid. */
export function _nmAttackGo(name: string): void {
  if (!own(S.provinces, name)) return
  if (S.nmExp) return ops.showMain?.()
  const foe = foeIn(name)
  if (foe && !isInReach(name)) tip('邻境已非行在所及——飞越敌境，王师不可。')
  if (!foe || whyNoMarch(name)) return ops.showNmWar(name)
  const { price, log, oath } = KINDS[foe]
  pay(price)
  S.nmExp = { prov: name, stage: 0, seasons: 0, foe }
  bump('war')
  S.log.push(log(name))
  memorial({ tag: '誓师', title: oath(name), body: oathFor(foe, name), choices: [{ t: '进军' }], lit: name })
  clamp()
  ops.save?.()
}

function claim(name: string): Scene | undefined {
  if (foeIn(name) !== 'rival') return
  return {
    tag: '廷议 · 名分',
    title: `兴师问${name}？`,
    body: `${name}在${rivalName()}治下，奉的也是大明，只是年号不同。克其一城，民心−2，两朝之交大损；北边的人隔着江看，正等我们先动手。\n可一国有两道诏书，也能亡国：州县已经在问，今年的秋粮该解到哪一边。`,
    answers: [
      { t: '名分不容两立——誓师', hint: '粮25万石·银12万·精力6', why: whyNoMarch(name), also: () => _nmAttackGo(name) },
      { t: '且慢——先谋外御其侮', closing: true, also: () => ops.showNmWar(name) },
    ],
  }
}
scenes({ 'southern-claim': claim })

// ---- back home

export function nmRecall(): void {
  const { nmExp: campaign } = S
  if (!campaign) return tip('无在途之师。')
  const { prov, seasons } = campaign
  uiConfirm(
    '鸣金班师',
    `王师顿于${prov}城下，已历 ${seasons} 季。传令班师——全军拔营还朝，将士得全，然无功而返，皇威−2、士气小挫。确定班师？`,
    () => {
      if (!S.nmExp) return
      delete S.nmExp
      change({ authority: -2, army: -1 })
      S.log.push(`班师·${prov}`)
      clamp()
      ops.save?.()
      ops.showNmWar(prov)
      tip(`王师鸣金，拔营而还——${prov}之役未竟全功，俟兵精粮足，再图后举。（皇威−2）`, 4200)
    },
    '班师',
  )
}
