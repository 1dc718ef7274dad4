import { change } from '../../core/effects'
import { chance, int } from '../../core/random'
import { fmtN, within } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { carryOut, type Deed, whyNotDone } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { gain, own, S } from '../../core/state'
import { strengthen } from '../../military/register/enemy'
import { clansmen, princeDies } from '../children/house'
import type { ClanPrinceRecord } from '../person'
import { backToRegister, type ForPrince, isAtLarge } from './prince-deeds'
import { ambitionOf, DEFIANT, guardsOf, sway, virtueOf } from './register'
import { seatProvince } from './seats'

// The brothers and uncles of an emperor could have been emperors. Strong guards and a weak throne remind them of it.

const RED_LINE = 30
const READY = 85

export function _pwTick(report: Report): void {
  const lords = clansmen().filter(isAtLarge)
  for (const prince of lords) {
    prince._yexin ??= int(20, 44)
    if (S.quarter === 1) prince._yexin = within(prince._yexin + yearlyChange(prince), 0, 100)
    if (S.quarter === 4 && prince._yexin >= READY && S.authority < 40 && chance(0.09))
      report.line(rise(prince, '蓄谋既久，朝廷威弛'), 'warning', [seatProvince(prince) ?? ''])
  }
  if (S.zongshi >= RED_LINE) return
  const seats = lords.map(seatProvince).filter((province) => province && own(S.provinces, province))
  for (const province of seats) gain(S.provinces[province!]!, 'unrest', 2, 96)
  if (seats.length && chance(0.25)) {
    const told = `诸藩怨望形于辞色——宗室联疏之议暗流涌动，藩府所在之地，人心渐离。（宗室好感 ${S.zongshi}——宜加恩、太庙祭祀以弥缝）`
    report.line(told, 'warning')
  }
}
function yearlyChange(prince: ClanPrinceRecord): number {
  const grows = (guardsOf(prince) >= 0.8 ? 3 : 0) + (S.zongshi < RED_LINE ? 3 : 0) + (S.authority < 40 ? 2 : 0)
  return grows - (virtueOf(prince) >= 60 ? 2 : 0)
}

/** He takes up arms, and is lost to the dynasty whatever becomes of him. Says what happened. */
function rise(prince: ClanPrinceRecord, cause: string): string {
  const { name } = prince
  const province = seatProvince(prince)
  if (province && own(S.provinces, province)) {
    callToArms(name, province, Math.min(5, fmtN(1.5 + guardsOf(prince) * 1.2)))
    gain(S.provinces[province]!, 'unrest', 25, 98)
  }
  princeDies(prince, '谋反')
  change({ zongshi: -10, authority: -3, army: -2 })
  S.log.push(`${name}谋反举兵`)
  const fought = province ? '其地已列【平叛】之籍——速发大兵讨之，勿使效尤者众！' : '其地守臣闭门拒之，旋即授首。'
  return `<b>${name}反</b>——${cause}，遂举兵于${province ?? '其藩'}！宗室之祸，竟至于斯（宗室-10、皇威-3、军心-2）。${fought}`
}
/** Rebels who are there already join him, or he them: whoever is stronger leads. */
function callToArms(leader: string, province: string, men: number): void {
  const his = { name: `藩乱·${leader}`, leader, note: '中军是王府护卫，旗上的王号还没有拆。' }
  const there = S.forces.rebels[province]
  if (!there?.men) {
    S.forces.rebels[province] = { ...his, men, supply: 55, support: 55 }
    return
  }
  if (men > there.men) Object.assign(there, his)
  strengthen(there, men)
}

// ---- the secret police come first

const oddsOfArrest = (prince: ClanPrinceRecord): number => within(0.45 + (S.intel - 40) / 200 - guardsOf(prince) * 0.08, 0.25, 0.8)

export const arresting: ForPrince = (prince) => {
  const { name } = prince
  return (
    isAtLarge(prince) && {
      name: '缇骑缉拿',
      price: { energy: 3 },
      hint: `约${Math.round(oddsOfArrest(prince) * 10)}成得手，下诏狱 · 不成则举兵反`,
      danger: true,
      whyNot:
        (ambitionOf(prince) < DEFIANT && '其迹未彰——野心七十以上方许缉拿（其卫盛、宗室线低、皇威弛，皆长其野心）') ||
        (S.intel < 40 && '厂卫耳目不足（须≥40）——缉拿须缇骑得力。'),
      act() {
        if (!chance(oddsOfArrest(prince))) {
          const risen = rise(prince, '缇骑事泄，其人犬急跳墙')
          return { said: `事机不密！缇骑未至其府门，${name}已斩使举兵——${risen}`, ms: 5600 }
        }
        princeDies(prince, '缇骑缉拿下狱')
        change({ zongshi: -6, authority: 2, eunuch: 2 })
        for (const other of clansmen()) sway(other, -3)
        const said = `缇骑夜逾其府墙——${name}未及召护卫，已被缧绁押解入京。诏狱深处，自有他的去处。（皇威+2、厂卫宦官+2、宗室-6）`
        return { said, log: `缇骑缉拿 ${name}`, ms: 5200 }
      },
    }
  )
}
export function arrest(prince: ClanPrinceRecord, deed: Deed): void {
  const why = whyNotDone(deed)
  if (why) return tip(why, 4200)
  const { name } = prince
  const question = `厂卫密证在案：${name}阴蓄甲仗、交通不法（野心 ${ambitionOf(prince)}）。缇骑夜发，直取其府——<b>成</b>：押解入京（皇威+2、厂卫宦官+2、宗室-6、诸藩忠-3）；<b>败</b>：事机不密，彼即举兵而反（宗室-10、其地沦于兵）！`
  uiConfirm(`缇骑缉拿 ${name}`, question, () => carryOut(deed, backToRegister), '下旨缉拿')
}
