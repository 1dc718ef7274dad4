import type { Minister } from '../../minister'

export const YANG_SICHANG: Minister = {
  name: '杨嗣昌',
  years: [1631, 1641],
  causes: [
    // 加派 · 每亩添几分，说好只征一年 · 一年以后呢
    {
      men: '钱粮',
      name: '',
      rel: ['户部', '兵部'],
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
          fx: { people: -3, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -1, authority: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 张网 · 四面围，六面堵，图画得极好 · 网眼多大
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { authority: 2, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 保人 · 他荐一人总理剿务，拿自己的官来保
    {
      men: '人事',
      name: '',
      rel: ['吏部', '礼部'],
      lines: [
        ['唱', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { authority: 2, partyHeat: 3 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -2, authority: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
      ],
    },
  ],
}
