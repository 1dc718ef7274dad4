import type { Case } from '../../case'
import { held } from '../../grounds'

// The sea: ships, pirates, traders and missionaries.
export const SEA: readonly Case[] = [
  // Western foreigners preach their religion in the interior and many scholars and commoners follow them; the Ministry of Rites asks for a decree, and the debate weighs a strict ban against tolerance for the sake of their calendar science and firearms · 1 bans the preaching strictly · 2 tolerates the preaching · then first verifies how many foreigners have entered the country
  {
    id: 'more_chuanjiao',
    men: '藩属',
    name: '',
    rel: ['礼部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, foreign: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { foreign: 1 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Western traders ask for wider trade
  {
    id: 'more_folangji',
    men: '藩属',
    name: '',
    rel: ['礼部', '户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { foreign: 2 },
      lines: [
        ['A', ''],
        ['B', ''],
        ['C', ''],
      ],
    },
    second: {
      t: '',
      fx: { foreign: -2 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    third: {
      t: '',
      fx: { partyHeat: 1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { army: 1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Whether to overhaul the lax coastal defences against the pirates, and pay for it · 1 orders the coastal defences overhauled · 2 keeps the defences as they are · then first has the old establishment of the coastal defences audited
  {
    id: 'more_haifang',
    men: '军政',
    name: '',
    rel: ['兵部'],
    if: held('浙江'),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -5 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Western traders ask for a market on the coast
  {
    id: 'more_maoyi',
    men: '藩属',
    name: '',
    rel: ['礼部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { foreign: 2, treasury: 4 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { foreign: -1 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // the duty on maritime trade
  {
    id: 'more_shibo',
    men: '藩属',
    name: '',
    rel: ['户部', '礼部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 4, foreign: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The navy is untrained, its warships rot and the maritime frontier lies bare; the Ministry of War asks for funds to train the navy · 1 grants funds to train the navy · 2 keeps the old way · then first inquires into the old abuses of the navy
  {
    id: 'more_shuishi',
    men: '军政',
    name: '',
    rel: ['兵部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -5 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // navy undrilled, ships rotting; reform it
  {
    id: 'more_shuishi4',
    men: '军政',
    name: '水军整顿',
    rel: ['兵部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -4, army: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '仍其旧',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The navy goes undrilled and its ships have rotted; whether to overhaul it by repairing the ships and drilling the crews · 1 orders the navy overhauled · 2 keeps the old arrangement · then first has the navy's old establishment audited
  {
    id: 'more_shuishi_zheng',
    men: '军政',
    name: '',
    rel: ['兵部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -4, army: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Pirates burn and plunder the coast and merchant ships cannot sail; whether to order the navy to a joint campaign when the navy itself has rotted · 1 orders the navy to the joint campaign · 2 keeps things as they were · then has the navy's old establishment verified first
  {
    id: 'more_shuishou',
    men: '军政',
    name: '',
    rel: ['兵部'],
    if: held('浙江'),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { army: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Pirates burn and plunder the coast and merchant ships cannot sail; whether to send the unready navy on a joint campaign against them · 1 orders the navy to a joint campaign against the pirates · 2 keeps the old arrangement · then first has the navy's old establishment audited
  {
    id: 'more_yanhai',
    men: '军政',
    name: '',
    rel: ['兵部'],
    if: held('浙江'),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { army: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // A request to build ships to strengthen coastal defence, at a great cost in money and labour · 1 orders the ships built · 2 leaves matters unchanged · then has the shipyards' old establishment verified first
  {
    id: 'more_zaichuan',
    men: '军政',
    name: '',
    rel: ['工部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -5 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
]
