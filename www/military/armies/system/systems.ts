import { own, reigning, S } from '../../../core/state'
import { type MilitarySystem, SYSTEM_PAY } from '../../../realm/treasury/spending'
import type { ArmyUnit } from '../../register/army'

// How the realm keeps soldiers: as hereditary households, for silver, on farms of their own, or as peasants who take turns.

export interface SystemOfArms {
  name: string
  short: string
  /** factor on the troops' pay */
  pay: number
  desc: string
  note: string
  /** what a province's garrison is called under it */
  garrison: string
}
export const MILSYS: Readonly<Record<MilitarySystem, SystemOfArms>> = {
  weisuo: {
    name: '卫所制',
    short: '卫所',
    pay: SYSTEM_PAY.weisuo,
    desc: '军户世袭，屯田自养，兵饷只发八成（×0.8）。田多归了将官私庄，册上的兵替人放牛，战力×0.9。每年开春，军门诸将贪墨+1；年深日久，入夏或有一省军户成群逃亡。',
    note: '明初旧制：养兵百万，不费百姓一粒米。',
    garrison: '卫所',
  },
  mubing: {
    name: '募兵制',
    short: '募兵',
    pay: SYSTEM_PAY.mubing,
    desc: '出现银募壮士，兵饷加三成（×1.3）。老卒留得住，阵脚便站得稳，战力×1.15。只是兵认发饷的人：功高而不甚忠的将官，随时会遣人进京索饷。',
    note: '戚家军、俞家军皆募兵——饷厚而军精。',
    garrison: '营兵',
  },
  juntun: {
    name: '军屯制',
    short: '军屯',
    pay: SYSTEM_PAY.juntun,
    desc: '三分守城、七分下田，兵饷只发六成（×0.6），每季另收屯粮六万石。握惯锄头的手，上阵慢半拍，战力×0.85。百官贪墨均数到了四十五，屯粮便只剩三万石。',
    note: '且耕且守，兵食半自给——最省，最平。',
    garrison: '屯军卫',
  },
  fubing: {
    name: '府兵制（复古之议）',
    short: '府兵',
    pay: SYSTEM_PAY.fubing,
    desc: '各省立折冲府，农时耕田，轮番上值，兵饷发九成（×0.9）。头三年番卒连旗号也认不全，战力×0.95；三年练成，×1.02。党争每季+0.5；夏季轮番若误了农时，折漕粮五万石、民心-1。',
    note: '万历朝言官真有复古府兵之议——点下去，朝中先吵一架。',
    garrison: '折冲府',
  },
}
export const SYSTEMS = Object.keys(MILSYS) as MilitarySystem[]

export function milSysOf(): MilitarySystem {
  const inForce = reigning() ? S.flags.milSys : undefined
  return inForce && own(MILSYS, inForce) ? inForce : 'weisuo'
}

/** Only the old households change their name, and only where it is shown. */
export function _garNameDisp(unit: ArmyUnit | undefined): string {
  if (!unit) return ''
  const { name, _garrison, _local, _recruited, _fief } = unit
  return (_garrison || _local) && !_recruited && !_fief ? name.replace(/卫所/g, MILSYS[milSysOf()].garrison) : name
}

declare module '../../../core/state' {
  interface Flags {
    /** missing means the hereditary households */
    milSys: MilitarySystem
  }
}
