import type { Case } from '../../case'
import { inNorth } from '../../grounds'

// Granaries and vaults, and what is missing in them.
export const GRANARIES: readonly Case[] = [
  // filling empty granaries
  {
    id: 'more_cangchu',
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
      fx: { treasury: -4 },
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
  // The granaries' grain stocks are short, and officials ask for a reform · 1 reforms the granaries · 2 keeps the old ways · then has the old granary accounts audited first
  {
    id: 'more_canggu',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // granary grain accounts unclear; audit them
  {
    id: 'more_canggu2',
    men: '钱粮',
    name: '仓谷清查',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // A request to take stock of the storehouses so that receipts and outlays are clear, when their accounts have long been a muddle that shows a loss every year · 1 orders the storehouses counted · 2 leaves the storehouses alone · then has the old storehouse accounts audited first
  {
    id: 'more_cangku',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // stocktake the depleted state granaries
  {
    id: 'more_cangku2',
    men: '钱粮',
    name: '仓储清点',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // 鼠耗 · 养猫一百二十只，没有猫也没有鼠洞 · 初五要发军粮 · 多报的够六千户吃到开春
  {
    id: 'more_cangli',
    men: '钱粮',
    name: '三仓鼠耗',
    rel: ['户部'],
    lines: [
      ['唱', '议题呈上：{P}三仓存粮四十万石，岁报鼠耗三万二千，户部请盘仓。'],
      ['A', '册上养猫一百二十只，岁支猫粮三百六十石。臣去看过：没有猫，也没有鼠洞。'],
      ['B', '鼠耗是百年的例，臣不替它辩。臣怕的是一查仓，仓夫先跑。初五军士来领粮，谁开门？'],
      ['C', '照例是八千石。多报的两万四千石，够六千户吃到开春。'],
      ['B', '臣没有说不该查。臣说的是初五。'],
    ],
    first: {
      t: '即日盘仓，「谁开的门，谁来关」',
      fx: { treasury: 3, partyHeat: 1 },
      lines: [
        ['A', '臣领旨。多报的两万四千石，折银三万两，照数追回太仓。'],
        ['C', '请从空着的那一廒查起。'],
        ['B', '……初五那日，臣自己去开仓门。'],
      ],
    },
    second: {
      t: '仍其旧',
      lines: [
        ['B', '臣领旨，初五的粮误不了。'],
        ['A', '那六千户，臣记着。'],
        ['内', '（低声）皇爷，御膳房也报了两只猫。'],
      ],
    },
    inquiry: {
      t: '先核旧账',
      lines: [
        ['C', '臣今夜便去，带三个量过粮的老军。'],
        ['A', '请先封仓，后传旨。'],
        ['B', '初五以前，求把钥匙还给仓上。'],
      ],
    },
  },
  // clean up granaries plundered by their clerks
  {
    id: 'more_cangzheng',
    men: '钱粮',
    name: '仓政清厘',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // canal granaries short; make good the deficit
  {
    id: 'more_caocang',
    men: '钱粮',
    name: '漕仓整顿',
    rel: ['户部'],
    if: inNorth,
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
  // revive neglected famine-reserve granaries
  {
    id: 'more_jicang',
    men: '钱粮',
    name: '积仓整饬',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // The state storehouses are short, and officials ask for a full inventory · 1 has the storehouses inventoried · 2 keeps the old ways · then has the old storehouse accounts audited first
  {
    id: 'more_kuangcang',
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
      fx: { treasury: 4, partyHeat: 1 },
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
  // vault silver missing; make good the deficit
  {
    id: 'more_kuyin',
    men: '钱粮',
    name: '库银整顿',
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
  // grain-silver accounts in deficit; set them right
  {
    id: 'more_liangyin',
    men: '钱粮',
    name: '粮银整顿',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // grain administration neglected; reform it
  {
    id: 'more_liangzheng',
    men: '钱粮',
    name: '粮政整顿',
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
      fx: { treasury: 3, partyHeat: 1 },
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
  // A request to set up community granaries that store grain against famine, and the fear that the grain would be levied from the villages by forced apportionment · 1 sets up the community granaries · 2 keeps things as they were · then has the old precedents of community granaries verified first
  {
    id: 'more_shecang',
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
  // The receipts and payments of silver and grain are not accounted for, and officials ask for a reform · 1 reforms the accounts of silver and grain · 2 keeps the old ways · then has the old accounts of silver and grain audited first
  {
    id: 'more_yinliang',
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
      fx: { treasury: 4, partyHeat: 1 },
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
