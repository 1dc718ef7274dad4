import type { Minister } from '../../minister'

export const WEN_TIREN: Minister = {
  name: '温体仁',
  years: [1630, 1637],
  causes: [
    // 会推 · 名单上十一人，彼此都认得 · 先夸，后捅
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 1, partyHeat: 3 },
          lines: [
            ['内', ''],
            ['C', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 门生 · 一位座主，六部都有他改过卷子的人 · 夸他教得好
    {
      men: '弹劾',
      name: '',
      rel: ['吏部'],
      lines: [
        ['唱', ''],
        ['C', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { partyHeat: 2, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -1, authority: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 科场旧卷 · 封了多年的卷子，他偏记得第几行
    {
      men: '弹劾',
      name: '',
      rel: ['刑部', '吏部'],
      lines: [
        ['唱', ''],
        ['C', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: 1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -1, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['C', ''],
            ['A', ''],
          ],
        },
      ],
    },
  ],
}
