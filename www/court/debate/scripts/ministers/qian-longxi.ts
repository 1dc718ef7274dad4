import type { Minister } from '../../minister'

export const QIAN_LONGXI: Minister = {
  name: '钱龙锡',
  years: [1627, 1635],
  causes: [
    // 追赃 · 死在诏狱里的人，家里还在替他还「赃」 · 一万两，退回去
    {
      men: '司法',
      name: '',
      rel: ['刑部'],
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
          fx: { authority: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -1, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 枚卜 · 阁臣从金瓶里抓阄抓出来 · 他自己便是抓出来的
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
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
          fx: { partyHeat: 1, authority: 1 },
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
    // 撤内臣 · 各镇的监军太监，该不该一道旨意叫回来
    {
      men: '人事',
      name: '',
      rel: ['吏部'],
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
          fx: { authority: 2 },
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
  ],
}
