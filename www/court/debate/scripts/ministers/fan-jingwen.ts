import type { Minister } from '../../minister'

export const FAN_JINGWEN: Minister = {
  name: '范景文',
  years: [1643, 1644],
  causes: [
    // 京营点兵 · 点到的人，衣裳是借的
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
        ['A', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 6,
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
    // 火器 · 五万两，他写过怎么用，没有人照着做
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
        ['A', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { treasury: -5, authority: 1 },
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
    // 不受嘱 · 他在门上贴了六个字，从此没有人上门 · 也没有人办事
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['C', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: 2 },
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
  ],
}
