import type { MemorialRow } from '../row'

// The last row of the army's theme.
export const MILITARY_FARMS: readonly MemorialRow[] = [
  {
    id: 'v250_mingtian',
    from: '户部·屯田司',
    title: '军屯失界疏',
    if: (s) => s.grain < 100,
    text: '屯田界石刻「军」字，册载二百四十方。臣履亩寻之，在田者九，余皆进了城：垫井台，砌马槽，最平的一方，是某乡宦的门阶。石既入城，田便随之。请发银十万两，赎田给牛，以石还地。其家云，荒田是他垦的。臣问几时荒的，答：自军户逃尽那年。问军户因何而逃，他请臣喝茶。',
    choices: [
      {
        t: '赎田给牛，界石还地',
        effect: { treasury: -10, gentry: -4 },
        hint: '屯田进一级，岁岁添些军粮；城里少几级台阶',
        fn: (s) => {
          s.flags.tuntian = Number(s.flags.tuntian ?? 0) + 1
        },
      },
      { t: '石已成阶，田且由之', effect: {}, hint: '台阶很平，仓里照旧' },
    ],
  },
]

declare module '../../../core/state' {
  interface Flags {
    /** how far the military farms are restored; true is the first level */
    tuntian: number | true
  }
}
