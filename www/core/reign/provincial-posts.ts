// How many officials of each title a province may have.

const PROV_CAP: Readonly<Record<string, number>> = {
  布政使: 1,
  巡抚: 1,
  按察使: 1,
  都指挥使: 1,
  总兵: 1,
  知府: 8,
  知县: 10,
  道台: 3,
  知州: 4,
  县丞: 4,
  主簿: 4,
}
/** a dependent prefecture has these and no others */
export const PROV_CAP_OVERRIDE: Readonly<Record<string, Readonly<Record<string, number>>>> = {
  琼州: { 知府: 1, 知县: 2, 县丞: 1, 主簿: 1 },
}

export function _capFor(province: string, title: string, unlisted = 0): number {
  const own = PROV_CAP_OVERRIDE[province]
  return own ? (own[title] ?? 0) : (PROV_CAP[title] ?? unlisted)
}
/** Why it has no offices of its own. */
export const dependentNote = (province: string): string => `${province}府隶广东布政司——府县有缺，省级诸司统于广东。`
