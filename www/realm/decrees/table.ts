import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { _provPop } from '../../core/reign/population'
import { gain, loss, own, S } from '../../core/state'
import { freeOfficial } from '../../officials/register/out-of-office'
import { isBuilt, raiseInCity } from '../buildings/city/build'
import { CITY_BLD, type CityBuilding } from '../buildings/city/table'
import { queueFull } from '../buildings/queue'
import { seatTaken } from '../map/held'
import type { DirectLand } from '../provinces/land/direct-lands'
import { FARMING, farmWithOthers, RECLAIMING, reclaimIn, whyNoWasteIn } from '../provinces/people/fields'

// What one decree orders in the whole realm. The names in it are save format: the last decree is kept by them.

export interface Decree {
  name: string
  /** the word on the button that gives it */
  word: string
  /** for each land; so many lands cost a point of energy */
  price: { treasury: number; grain: number }
  perEnergy: number
  brings: string
  /** why it is not carried out in this land */
  whyNot: (land: DirectLand) => string
  /** why it is carried out nowhere just now */
  whyNowhere?: () => string
  act: (land: DirectLand) => void
}

const NO_WASTE = { unknown: '黄册未立', full: '地利已尽', busy: '今岁已垦', '': '' } as const
const QUARTERS_TAUGHT = 2

const building = (site: CityBuilding, name: string, word: string): Decree => ({
  name,
  word,
  price: { treasury: CITY_BLD[site].cost, grain: 0 },
  perEnergy: 4,
  brings: CITY_BLD[site].txt,
  whyNot: (land) => whyNotBuilt(land, site),
  whyNowhere: () => (queueFull() ? '并兴大工已满' : ''),
  act: ({ name: place }) => raiseInCity(place, site),
})
function whyNotBuilt({ kind, name, record }: DirectLand, site: CityBuilding): string {
  if (kind === 'prov' && record.parent) return '府级之地，营建统于本省'
  if (kind === 'dom' && record.status === 'annexed' && !(record.v314Census && freeOfficial(record.governor?.id))) return '新附初定，先设官黄册'
  if (isBuilt(name, site)) return '已经营就'
  return kind === 'prov' && seatTaken(name) ? '省城尚在敌手' : ''
}

export const DECREES: Readonly<Record<string, Decree>> = {
  quannong: {
    name: '通饬劝农',
    word: '劝农',
    price: FARMING,
    perEnergy: 3,
    brings: '各地户口小滋、民心+1、动乱−1。欲厚培一省者，仍宜单省【劝农】。',
    whyNot({ kind, name, record }) {
      if (record.qnYear === S.year) return '今岁已劝'
      return kind === 'prov' && !_provPop(name)?.popN ? '黄册未立' : ''
    },
    act: farmWithOthers,
  },
  kenhuang: {
    name: '募民垦荒',
    word: '垦荒',
    price: { treasury: RECLAIMING.treasury, grain: RECLAIMING.grain },
    perEnergy: 3,
    brings: '田亩所养各拓 6%，新田三年免税；新附之地，户口即增 6%。一地至多五垦。',
    whyNot: (land) => NO_WASTE[whyNoWasteIn(land)],
    act: reclaimIn,
  },
  jiaohua: {
    name: '兴儒宣化',
    word: '宣化',
    price: { treasury: 6, grain: 0 },
    perEnergy: 2,
    brings: '各地民心+1、动乱−1，新附之地归化+3；十省同行，文官+1。',
    whyNot: ({ record }) => (record._v314JiaoQ && _q4Now() < _q4(record._v314JiaoQ) + QUARTERS_TAUGHT ? '两季一行' : ''),
    act: teach,
  },
  market: building('market', '营建市廛', '建市廛'),
  granary: building('granary', '营建仓廒', '建仓廒'),
  academy: building('academy', '营建书院', '建书院'),
  wall: building('wall', '缮修城墙', '缮城墙'),
}
/** Asked for many lands at once. */
export function readWhyNot({ whyNot, whyNowhere }: Decree): Decree['whyNot'] {
  const nowhere = whyNowhere?.() ?? ''
  return (land) => whyNot(land) || nowhere
}
export const decreeOf = (id: string): Decree | undefined => own(DECREES, id)

function teach({ kind, record }: DirectLand): void {
  record._v314JiaoQ = _q4Now()
  gain(record, 'morale', 1)
  loss(record, 'unrest', 1)
  if (kind === 'prov') gain(S, 'wenguan', 0.1)
  else if (record.guihua !== undefined) gain(record, 'guihua', 3)
}

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** when it was last taught by a decree for the whole realm */
    _v314JiaoQ?: QuarterNumber
  }
  interface DominionRecord {
    _v314JiaoQ?: QuarterNumber
    /** its people have been counted */
    v314Census?: 1
  }
}
