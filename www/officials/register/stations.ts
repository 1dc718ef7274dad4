import type { OfficialRecord } from './official'

// Whoever leads or guards for a court in exile does it by his title alone, which names the place.

const PLACES: Readonly<Record<string, RegExp>> = {
  福建: /福建|福州|闽/,
  江西: /江西|赣/,
  浙江: /浙江|绍兴|金华|四明|江上/,
  广东: /广东|广州|肇庆/,
  广西: /广西|桂林/,
  云南: /云南/,
  贵州: /贵州/,
  湖广: /湖广/,
  四川: /四川/,
  南直隶: /南直隶|南京|徽宁/,
  山西: /山西|大同/,
}

/** The province that his title names, if any. */
export const stationOf = ({ pos = '' }: OfficialRecord): string | undefined => Object.keys(PLACES).find((name) => PLACES[name]!.test(pos))
/** What is left of his title once that province is lost: 文渊阁大学士·留守桂林 remains a grand secretary. */
export const titleWithout = ({ pos = '' }: OfficialRecord, province: string): string =>
  pos
    .split('·')
    .filter((office) => !PLACES[province]?.test(office))
    .join('·')
