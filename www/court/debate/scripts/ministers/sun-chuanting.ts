import type { Minister } from '../../minister'

export const SUN_CHUANTING: Minister = {
  name: '孙传庭',
  years: [1637, 1643],
  causes: [
    // 清屯 · 屯田在将门和豪绅手里，拿回来养兵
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
          fx: { treasury: -5, authority: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -8, partyHeat: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 出关 · 雨下了半月，京里天天催
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: -1, partyHeat: 1 },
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
            ['C', ''],
          ],
        },
      ],
    },
    // 豪绅占屯 · 占田的是他自己的乡邻
    {
      men: '弹劾',
      name: '',
      rel: ['都察院'],
      lines: [
        ['唱', ''],
        ['B', ''],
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
          fx: { authority: 2, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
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
  ],
}
