import type { Minister } from '../../minister'

export const ZHOU_YANRU: Minister = {
  name: '周延儒',
  years: [1630, 1643],
  causes: [
    // 起复 · 两党各有闲居的旧人，一道请回来 · 人人都说他好
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['C', ''],
        ['D', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { partyHeat: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['B', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 一缺两人 · 双方各推一个，他都说合适 · 合适到谁也定不了
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { partyHeat: -2, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
      ],
    },
    // 圆话 · 劾人的是他，替人留门的也是他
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
            ['C', ''],
          ],
        },
      ],
    },
  ],
}
