import type { Minister } from '../../minister'

export const LU_XIANGSHENG: Minister = {
  name: '卢象升',
  years: [1630, 1638],
  causes: [
    // 乡勇成军 · 十万两，同乡、同姓、同灶的兵 · 谁也不肯先跑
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
          fx: { treasury: -10, authority: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -5, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 事权 · 名义上节制各镇，调一匹马也要问三处
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 7,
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
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 夺情 · 父丧在身，麻衣上阵 · 他自己求的是回家
    {
      men: '人事',
      name: '',
      rel: ['礼部', '吏部'],
      lines: [
        ['唱', ''],
        ['C', ''],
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
          fx: { authority: 1, partyHeat: 3 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -2, authority: -1 },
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
