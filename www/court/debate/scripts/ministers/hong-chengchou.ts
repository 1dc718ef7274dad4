import type { Minister } from '../../minister'

export const HONG_CHENGCHOU: Minister = {
  name: '洪承畴',
  years: [1632, 1642],
  causes: [
    // 追 · 贼走一天，兵走一天半 · 何时肯停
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
          fx: { authority: 2 },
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
    // 降人 · 降过三次的，第四次收不收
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
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { authority: 1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 2, people: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['D', ''],
          ],
        },
      ],
    },
    // 粮先到 · 十五万两，兵等粮，还是粮等兵 · 催战的人没有算过
    {
      men: '军政',
      name: '',
      rel: ['兵部', '户部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { treasury: -15, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -8 },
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
