import type { Minister } from '../../minister'

export const YUAN_CHONGHUAN: Minister = {
  name: '袁崇焕',
  years: [1627, 1630],
  causes: [
    // 复辽 · 他许过五年，今日有人替他数着日子 · 关外的一个月怎么算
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
          fx: { authority: 3, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
      ],
    },
    // 营中耳目 · 北边来信，他先看还是缇骑先看 · 撤走耳目（厂卫-2）
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['D', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { authority: 2, intel: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 岛上的粮 · 船从哪个港开，饷便听谁的 · 岛民先饿（民心-1）
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['B', ''],
        ['D', ''],
      ],
      at: 6,
      options: [
        {
          t: '',
          fx: { authority: 2, people: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 1, partyHeat: 2 },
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
