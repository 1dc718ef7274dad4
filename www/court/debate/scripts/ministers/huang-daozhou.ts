import type { Minister } from '../../minister'

export const HUANG_DAOZHOU: Minister = {
  name: '黄道周',
  years: [1632, 1642],
  causes: [
    // 君子小人 · 他当面说朝中有小人，请他指名 · 第一答是把他的本子搁下
    {
      men: '人事',
      name: '',
      rel: ['礼部', '吏部'],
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
          fx: { partyHeat: 2, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 3 },
          lines: [
            ['内', ''],
            ['C', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 讲官坐讲 · 祖制讲官可以坐，椅子几时撤走的
    {
      men: '典礼',
      name: '',
      rel: ['礼部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: 1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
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
    // 劾大臣 · 引经据典，一步不让
    {
      men: '弹劾',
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
          fx: { authority: 2, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -2, authority: -1 },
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
