import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// Men whose office serves no party but the throne, while the throne is strong.

const WITHOUT_POWER = /^[原前]|闲住|在籍|候任|逆案|革职|致仕|丁忧/
/** they belong to nobody, not even to the throne */
const SAGE = ['黄道周', '倪元璐', '夏允彝', '刘宗周', '史可法', '瞿式耜', '何腾蛟', '张煌言', '堵胤锡', '陈子龙', '陈子壮', '杨廷枢', '吴应箕']
const WEIGHT: Readonly<Record<string, number>> = { 巡抚: 3, 知府: 2, 道台: 1, 知州: 0.5, 知县: 0.5 }

/** What his office weighs. A minister who was sent out keeps his ministry's. */
export function officeWeight({ id, postRole }: OfficialRecord): number {
  if (Object.values(S.liubu).includes(id)) return 10
  if (Object.values(S.liubuShi).includes(id)) return 5
  return WEIGHT[postRole ?? ''] ?? 0
}
export const holdsPower = (official: OfficialRecord): boolean =>
  isFree(official) &&
  !official.nanjing &&
  official.persona !== 'martyr' &&
  !WITHOUT_POWER.test(official.pos) &&
  !SAGE.some((name) => official.name.includes(name))

export const isTrusted = (official: OfficialRecord): boolean => S.authority >= 90 && (official.loyalty ?? 50) >= 90

export function _diFuxinList(): { o: OfficialRecord; w: number }[] {
  const trusted = S.officials.filter((o) => isTrusted(o) && holdsPower(o))
  return trusted.map((o) => ({ o, w: officeWeight(o) })).filter(({ w }) => w > 0)
}
export const trustedPower = (): number => fmtN(_diFuxinList().reduce((sum, { w }) => sum + w, 0))

/** The eunuch who may endorse memorials in the emperor's place: the most loyal brush-holder. */
export function daipiHolder(): OfficialRecord | undefined {
  const trusted = S.officials.filter((o) => isFree(o) && o.pos.includes('秉笔') && (o.loyalty ?? 50) >= 60)
  return trusted.reduce<OfficialRecord | undefined>((best, o) => (best && best.loyalty >= o.loyalty ? best : o), undefined)
}

declare module '../register/official' {
  interface OfficialRecord {
    /** won over at a banquet */
    _diXin?: 1
    /** posted to the southern capital */
    nanjing?: boolean | 1
  }
}
