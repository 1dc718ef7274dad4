import type { Minister } from '../../minister'

export const SHI_KEFA: Minister = {
  name: '史可法',
  years: [1643, 1644],
  causes: [
    // 江防 · 兵在南岸，船在北岸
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
    // 冬衣 · 六万两，他营里的兵穿什么，他穿什么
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
        ['D', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { treasury: -6, authority: 1 },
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
    // 侵赈 · 三万两，他先数人，后数粮
    {
      men: '弹劾',
      name: '',
      rel: ['都察院'],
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
          fx: { treasury: -3, people: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { people: 1, authority: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
  ],
}
