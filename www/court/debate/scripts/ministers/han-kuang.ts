import type { Minister } from '../../minister'

export const HAN_KUANG: Minister = {
  name: '韩爌',
  years: [1627, 1635],
  causes: [
    // 胁从 · 给阉党立过祠的人有多少，名字写到第几页为止 · 他劝少写
    {
      men: '人事',
      name: '',
      rel: ['刑部', '吏部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 4,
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
          fx: { partyHeat: -1 },
          lines: [
            ['内', ''],
            ['C', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 换将 · 关上的主将是他门生，他该说话，还是该避嫌
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['内', ''],
        ['B', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['D', ''],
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
    // 老首辅劾人 · 他一生没有劾过谁，这是头一本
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
        ['C', ''],
        ['A', ''],
        ['D', ''],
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
