import { FU_META } from './prefectures'

/** The prefectures of a province or a foreign land, in the order of the table. */
export const fuListOf = (parent: string): string[] => Object.keys(FU_META).filter((name) => FU_META[name]!.parent === parent)

export const _fuDisp = (prefecture: string): string => FU_META[prefecture]?.disp ?? prefecture
