import type { Case } from '../../case'

// Merchants, shops, tolls and prices.
export const TRADE: readonly Case[] = [
  // The capital's merchants shut their shops in protest and prices soar · 1 steadies the prices · 2 has the merchants' taxes audited · then has the causes of the strike looked into first
  {
    id: 'more_bashi',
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
      fx: { people: 1, treasury: -3 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: 2, gentry: -1 },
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
  // stop leaks in customs-post duties
  {
    id: 'more_guangping',
    men: '钱粮',
    name: '关平整饬',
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
  // The imperial shops take the people's trade from them; whether to reform them when the privy purse lives on them · 1 reforms the imperial shops · 2 leaves the imperial shops unchanged · then has the imperial shops' old accounts audited first
  {
    id: 'more_huangcao',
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
      fx: { people: 1, neichu: -1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { people: -1 },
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
  // A request to set up a state market office to keep prices level, and the charge that the state would compete with the people for profit · 1 sets up the market office · 2 does not set it up · then has the old precedents of state market offices verified first
  {
    id: 'more_maoshi',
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
      fx: { people: 1, treasury: -2 },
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
  // collect merchant levies that escape collection
  {
    id: 'more_shangfu',
    men: '钱粮',
    name: '商赋整饬',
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
      fx: { treasury: 3, gentry: -1 },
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
  // Merchants can no longer travel and the markets lie idle; whether to relax the trade prohibitions at the risk of hoarding and dearer prices · 1 relaxes the bans and opens the roads to trade · 2 keeps the old rules · then first has the abuses that choke the trade looked into
  {
    id: 'more_shanglin',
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
      fx: { people: 1 },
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
  // Merchants and commoners are impoverished and the markets stand empty; whether to lower the commercial tax when the state's revenue would suffer · 1 lowers the commercial tax · 2 leaves the tax unchanged · then has the true tax receipts verified first
  {
    id: 'more_shangmin',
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
      fx: { people: 1 },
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
  // relieve ruined merchants by easing trade restrictions
  {
    id: 'more_shangren',
    men: '钱粮',
    name: '商人困敝',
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
      fx: { people: 1 },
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
  // The officials in charge ask for a general assessment of the commercial tax to swell state funds; the debate weighs the revenue against harassment of the merchants · 1 orders the general assessment · 2 keeps the old way · then first inquires into the abuses of market trade
  {
    id: 'more_shangshui',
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
      fx: { treasury: 3, gentry: -1 },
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
  // Market taxes go uncollected, and officials ask for a reform · 1 reforms the market taxes · 2 keeps the old ways · then has the true market-tax figures examined first
  {
    id: 'more_shangshui3',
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
      fx: { treasury: 3, gentry: -1 },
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
  // recover commercial tax that merchants evade
  {
    id: 'more_shangshui4',
    men: '钱粮',
    name: '商税清厘',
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
      fx: { treasury: 3, gentry: -1 },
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
  // The commercial tax leaks; a request to reform its collection so that the state's needs are met · 1 reforms the commercial tax · 2 leaves the tax unchanged · then has the true tax receipts verified first
  {
    id: 'more_shangzhen',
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
      fx: { treasury: 4, gentry: -1 },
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
  // A merchant kneels at the palace gate offering silver for the frontier; the court debates whether to accept it when he surely wants something in return · 1 accepts the silver and honours the giver · 2 declines the silver · then first has the silver's source examined
  {
    id: 'more_xianyin',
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
      fx: { treasury: 2, gentry: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { authority: 1 },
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
