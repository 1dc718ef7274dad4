import type { Minister } from '../../minister'

export const LIU_ZONGZHOU: Minister = {
  name: '刘宗周',
  years: [1636, 1644],
  causes: [
    // 才与品 · 先问他能不能，还是先问他肯不肯
    {
      men: '人事',
      name: '',
      rel: ['吏部', '礼部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['B', ''],
        ['A', ''],
        ['D', ''],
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
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 劾自家御史 · 都察院的门，从里头扫起
    {
      men: '弹劾',
      name: '',
      rel: ['都察院'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
        ['D', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { authority: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['B', ''],
          ],
        },
        {
          t: '',
          fx: { authority: 1, partyHeat: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 罢厂卫拿人 · 犯法交刑部，不必半夜敲门（厂卫-2）
    {
      men: '司法',
      name: '',
      rel: ['刑部'],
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
          fx: { authority: 2, intel: -2 },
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
