import type { Minister } from '../../minister'

export const YANG_HE: Minister = {
  name: '杨鹤',
  years: [1628, 1631],
  causes: [
    // 招抚 · 十万两，让拿刀的人回去拿锄头 · 回去了吃什么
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
      at: 7,
      options: [
        {
          t: '',
          fx: { treasury: -10, people: 3 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -6, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 饥民即盗 · 二十万两赈西边 · 他亲眼看见人怎样变成贼
    {
      men: '灾异',
      name: '',
      rel: ['户部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['内', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
      ],
      at: 7,
      options: [
        {
          t: '',
          fx: { treasury: -20, people: 4, intel: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -10, people: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
      ],
    },
    // 免死票 · 给降人的票，有人拿来卖
    {
      men: '弹劾',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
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
          fx: { authority: -1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 2, people: -2 },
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
