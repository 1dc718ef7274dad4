import { FU_META } from './prefectures'

const LISTS = new Map<string, string[]>()
for (const [name, { parent }] of Object.entries(FU_META)) LISTS.set(parent, [...(LISTS.get(parent) ?? []), name])
/** The prefectures of a province or a foreign land, in the order of the table. */
export const fuListOf = (parent: string): readonly string[] => LISTS.get(parent) ?? []

export const _fuDisp = (prefecture: string): string => FU_META[prefecture]?.disp ?? prefecture
