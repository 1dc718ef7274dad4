import { marked } from '../../../../core/marks'
import { isQing, jinName } from '../../../../core/reign/later-jin'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import { jinStands } from '../../../../military/raids/later-jin'
import { dominionOf } from '../../names'
import type { Neighbour } from './power'
import type { Power } from './table'

// What happened abroad in a certain year happens again, unless this reign has already made it impossible.

interface Turn {
  year: number
  power: Power
  if?: (power: Neighbour) => boolean
  act: (power: Neighbour) => void
  /** none where a story tells it */
  told?: () => string
}
const jin = (): Neighbour | undefined => S.siyi!.后金
/** Those to whom the throne has given presents for years stay. */
const mongolsLeave = (): boolean => jinStands() && S.mgLean < 30

const SIYI_HIST: readonly Turn[] = [
  {
    year: 1634,
    power: '察哈尔部',
    if: ({ power }) => !marked('chahar') && power < 60,
    act(chahar) {
      chahar.fallen = 1
      if (mongolsLeave()) gain(jin()!, 'power', 8)
    },
    told: () =>
      mongolsLeave()
        ? `察哈尔汗出痘，殁于青海大草滩。部众扶着空鞍东还，漠南诸部一路相送，送到沈阳便不走了——${jinName()}由此益强。`
        : '察哈尔汗出痘，殁于青海大草滩。部众扶着空鞍东还，走一程，散一程，到旧牧地时只剩牵马的人。',
  },
  {
    year: 1636,
    power: '后金',
    if: ({ power }) => isQing() && power >= 70 && !marked('jianzhouFallen', 'liaoRetaken'),
    act(qing) {
      gain(qing, 'power', 6)
      qing.trend = 3
    },
  },
  {
    year: 1637,
    power: '朝鲜',
    if: () => !marked('koreaFreed') && jinStands(),
    act(korea) {
      korea.rel = -30
      loss(korea, 'stab', 20, 10)
    },
    told: () => `去冬${jinName()}兵渡海破江华岛，朝鲜国王出城，在雪地里跪降。旧藩从此改奉北边的历书，来使临别，把我朝的那本仍揣进了怀里。`,
  },
  {
    year: 1629,
    power: '暹罗',
    act: (siam) => loss(siam, 'stab', 12, 10),
    told: () => '暹罗宫中夜变，国王遇害，新君用旧王的印发丧。国中未定，贡使在广州等了一月，不知该替谁递表。',
  },
  {
    year: 1637,
    power: '和硕特汗国',
    if: () => !dominionOf('和硕特汗国'),
    act(khoshut) {
      gain(khoshut, 'power', 10)
      khoshut.trend = 2
    },
    told: () => '和硕特汗领部众移牧青海，帐篷从湖北岸一直扎到南岸。其部骤强，西宁塞外自此不可无备。',
  },
]

export function turnHistory(report: Report): void {
  for (const { year, power, if: open, act, told } of SIYI_HIST) {
    const key = `_siyiHist_${year}_${power}` as const
    const neighbour = S.siyi![power]
    if (S.flags[key] || S.year !== year || !neighbour || neighbour.fallen || (open && !open(neighbour))) continue
    S.flags[key] = 1
    const text = told?.()
    act(neighbour)
    if (text) report.line(`【四裔】${text}`, 'warning', [power])
  }
}

/** A reign that begins late finds the powers as history has left them. */
export function catchUp(powers: readonly string[]): void {
  for (const { year, power, if: open, act } of SIYI_HIST) {
    const neighbour = S.siyi![power]!
    if (year < S.year && powers.includes(power) && !neighbour.fallen && (!open || open(neighbour))) act(neighbour)
  }
}

declare module '../../../../core/state' {
  interface Flags {
    /** a turn of history that has come */
    [turn: `_siyiHist_${string}`]: 1
  }
}
