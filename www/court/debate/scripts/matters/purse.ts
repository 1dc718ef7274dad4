import type { Case } from '../../case'
import { poor } from '../../grounds'

// The state's purse: its accounts, its coin, and offices for sale.
export const PURSE: readonly Case[] = [
  // put the state's spending and income in order
  {
    id: 'more_guo',
    men: '钱粮',
    name: '国用整饬',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 4, partyHeat: 1 },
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
  // overhaul the Revenue Ministry's muddled accounts
  {
    id: 'more_hubu',
    men: '钱粮',
    name: '户部整饬',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 4, partyHeat: 1 },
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
  // With campaigns on every side and pay running short, some propose selling ranks and offices for contributions, at the price of debasing office · 1 refuses to open the sales · 2 opens the sales · then orders the abuses of past sales investigated first
  {
    id: 'more_juanna',
    men: '钱粮',
    name: '',
    rel: ['户部'],
    if: poor,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: 8, wenguan: -2, partyHeat: 1 },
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
  // curb private coining and soaring prices
  {
    id: 'more_qianzheng',
    men: '钱粮',
    name: '钱政清厘',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 3, people: 1 },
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
  // The treasury is nearly empty, with border pay, clan stipends and salaries all short; the Ministry of Revenue proposes auditing the salt levies and collecting tax arrears, against the hardship of pressing disaster victims · 1 orders the salt levies audited and the arrears collected · 2 levies a surtax to meet the need · then has the privy purse examined first
  {
    id: 'more_taicang',
    men: '钱粮',
    name: '',
    rel: ['户部'],
    if: poor,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 6, gentry: -1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: 4, people: -2 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // empty treasury; sell ranks for contributions
  {
    id: 'more_taicang2',
    men: '钱粮',
    name: '太仓空虚',
    rel: ['户部'],
    if: poor,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 6, wenguan: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: 3 },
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
  // Officials propose an allowance of silver that keeps officials honest; the court debates whether it would curb graft or merely pay the corrupt · 1 grants the honesty allowance · 2 refuses it · then first has officials' salaries examined
  {
    id: 'more_yangli',
    men: '军政',
    name: '',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, treasury: -4 },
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
  // The coinage is in disorder, private minting is rampant and prices soar; whether to reform the coinage · 1 reforms the coinage · 2 keeps things as they were · then has the abuses of private minting looked into first
  {
    id: 'more_zhengli',
    men: '钱粮',
    name: '',
    rel: ['户部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 3, people: 1 },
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
