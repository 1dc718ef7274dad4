import type { Script } from '../../script'

// Pleaded by whoever holds the office: no great name is needed for them.
export const ANYBODY: readonly Script[] = [
  // 督师要兵 · 先给兵，再出京
  {
    id: 'mc_anybody_1',
    men: '军政',
    name: '',
    rel: ['兵部'],
    lines: [
      ['唱', ''],
      ['内', ''],
      ['A', ''],
      ['B', ''],
      ['A', ''],
      ['C', ''],
      ['A', ''],
      ['D', ''],
    ],
    branches: [
      {
        at: 5,
        options: [
          {
            t: '',
            fx: { treasury: -10, authority: 1 },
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
            ],
          },
        ],
      },
    ],
  },
  // 荐人 · 两党都不要的一个能吏
  {
    id: 'mc_anybody_2',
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
    branches: [
      {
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
            fx: { partyHeat: -1 },
            lines: [
              ['内', ''],
              ['A', ''],
            ],
          },
        ],
      },
    ],
  },
  // 抚流民 · 关隘开一道门，让人过去
  {
    id: 'mc_anybody_3',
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
    branches: [
      {
        at: 6,
        options: [
          {
            t: '',
            fx: { people: 2, authority: 1 },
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
    ],
  },
  // 新饷可罢 · 征上来的，还不够养征饷的人
  {
    id: 'mc_anybody_4',
    men: '钱粮',
    name: '',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['A', ''],
      ['C', ''],
      ['B', ''],
      ['A', ''],
    ],
    branches: [
      {
        at: 5,
        options: [
          {
            t: '',
            fx: { people: 2, authority: 1 },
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
  },
  // 旧欠 · 八万两，欠银的都是体面人家
  {
    id: 'mc_anybody_5',
    men: '钱粮',
    name: '',
    rel: ['户部'],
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
    branches: [
      {
        at: 5,
        options: [
          {
            t: '',
            fx: { treasury: 8, partyHeat: 1 },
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
    ],
  },
  // 聚敛 · 劾一个最会替朝廷弄钱的官
  {
    id: 'mc_anybody_6',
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
    branches: [
      {
        at: 5,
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
            fx: { partyHeat: -1 },
            lines: [
              ['内', ''],
              ['A', ''],
            ],
          },
        ],
      },
    ],
  },
]
