import { change } from '../../core/effects'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { givenUp } from '../land'
import { isTaken, nmOwnerOf, regime } from '../owners'
import { moveSeat, seatCity, seatProvince } from '../seat'
import { headline, legitimacy } from './telling'

// The court leaves its province before it is lost, if a road is open; else the reign ends there.

const ROADS: Readonly<Record<string, readonly string[]>> = { longwu: ['江西'], yongli: ['广西', '云南'] }

/** Where it could go now. Ganzhou takes it in even while the province is fought over. */
export function refuge(): string | undefined {
  const from = seatProvince()
  const isOpen = (name: string): boolean => ['own', 'nominal', name === '江西' && 'watcher'].includes(nmOwnerOf(name) ?? '')
  return ROADS[S.nmRegime ?? '']?.find((name) => name !== from && !S.provinces[name]?.lostTo && isOpen(name))
}

/** It gives up the province that was attacked; troops and officials leave with it. Returns the city that it has left. */
export function flee(to: string, report?: Report): string {
  const [from, city] = [seatProvince(), seatCity()]
  moveSeat(to)
  if (!isTaken(from)) givenUp(from, 'qing', 0, report)
  legitimacy(-12)
  change({ authority: -6, treasury: -15 })
  S.log.push(`行在播迁${seatCity()}`)
  return city
}

const ARRIVED: Readonly<Record<string, string>> = {
  江西: '赣江水浅，御舟搁在沙上，纤夫下水推。推的人里有两位阁臣。',
  广西: '桂林守臣开了城门，先送来一担热粥。粥稠，插得住筷子。',
  get 云南() {
    return `${S.flags.qianDead ? '沐府的守门老卒走了' : '黔国公出城'}三十里来迎，随驾的百官，沿路只剩了他们自己抬得动的。`
  },
}
/** Tells the flight in the report; without a road it ends the reign. Then nobody reads the report, and the last page begins with
 * what has `happened`. */
export function fleeOrFall(report: Report, happened = ''): void {
  const to = refuge()
  if (!to) {
    const { why, eid } = seatFallen()
    report.ending = { why: happened + why, eid }
    return
  }
  const left = flee(to, report)
  const text = `${left}不守，乘舆夜出。${ARRIVED[to]}行在今驻${seatCity()}。正统-12、皇威-6、国库-15万。`
  headline(report, `乘舆播迁 · 入${seatCity()}`, text, [to], 'warning flight')
}

/** How a reign ends whose court has nowhere left to go. */
export function seatFallen(): { why: string; eid: string } {
  const city = seatCity()
  const lost = (name: string): boolean => !!S.provinces[name]?.occupied
  if (S.nmRegime === 'longwu' && S.flags.nm_zhengBetrayed && lost('福建') && (lost('江西') || seatProvince() === '江西'))
    return {
      why: `${city}既破，车驾出走。到汀州已是夜里，知府只凑得出三盏灯笼。三更有人叩门，说是护驾的兵。\n门里问：哪一营？门外把灯吹了。`,
      eid: 'nm_captive',
    }
  const how =
    S.nmRegime === 'luwang'
      ? '监国出海门，一舟入雾。岸上的人望了三日，望见的都是渔船。'
      : `${city}火起时，百官各走各的门。${regime()?.name ?? '朝廷'}的印沉在井里，井口压了一块磨盘。`
  return { why: `行在陷落。${how}`, eid: 'nm_fall' }
}

export function watchSeat(report: Report): void {
  if (isTaken(seatProvince())) fleeOrFall(report)
  else if (Object.entries(S.provinces).every(([name, { _dominion }]) => _dominion || isTaken(name)))
    report.ending = { why: '疆土尽失，无立锥之地——残局至此，日月沉矣。', eid: 'nm_fall' }
}
