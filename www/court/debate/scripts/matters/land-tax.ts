import type { Case } from '../../case'
import { inNorth } from '../../grounds'

// Fields, registers and the land tax.
export const LAND_TAX: readonly Case[] = [
  // The Yellow Registers, compiled once in ten years, lie rotten and worm-eaten while land is hidden under other names and its tax shifted onto others; the Ministry of Revenue asks for an audit of the registers · 1 orders the audit of the registers · 2 keeps the old way · then first inquires into the abuses of the registers
  {
    id: 'more_huangce',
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
      fx: { treasury: 4, gentry: -2 },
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
  // Imperial estates cover the capital region and their overbearing bailiffs seize the commoners' land; officials ask for an inspection of the estates · 1 orders the inspection of the imperial estates · 2 leaves the estates as they are, unquestioned · then first verifies the estates' acreage
  {
    id: 'more_huangzhuang2',
    men: '钱粮',
    name: '',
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
      fx: { people: 2, xungui: -3 },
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
  // re-surveying farmland to find hidden holdings
  {
    id: 'more_jianbing',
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
      fx: { treasury: 5, gentry: -2 },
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
  // Local gentry jointly accuse the local officials of extortionate levies · 1 sends officials to investigate · 2 rebukes the gentry for going over the local authorities' heads · then has both parties looked into first
  {
    id: 'more_jinshen',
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
      fx: { authority: 1, people: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { gentry: -1 },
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
  // even out commoners' levies despite hidden land
  {
    id: 'more_minfu',
    men: '钱粮',
    name: '民赋整饬',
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
      fx: { treasury: 4, gentry: -2 },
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
  // sort out disordered tax standards
  {
    id: 'more_shuiping',
    men: '钱粮',
    name: '税平整饬',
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
  // The land tax falls unevenly, and officials ask for a reform · 1 reforms the land tax · 2 keeps the old ways · then has the old land-tax quotas examined first
  {
    id: 'more_shuitian2',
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
      fx: { treasury: 4, gentry: -2 },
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
  // sort out a disordered tax system
  {
    id: 'more_shuizheng',
    men: '钱粮',
    name: '税政清厘',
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
  // The tax system has fallen into disorder, and officials ask for a reform · 1 reforms the tax system · 2 keeps the old ways · then has the old precedents of the tax system examined first
  {
    id: 'more_shuizhi',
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
  // even out land tax despite hidden estates
  {
    id: 'more_tianfu',
    men: '钱粮',
    name: '田赋清厘',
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
      fx: { treasury: 4, gentry: -2 },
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
  // Officials ask for a reform of the consolidated assessment of tax and labour service, so that the burdens fall evenly · 1 reforms the assessment · 2 keeps the old ways · then has the old assessment quotas examined first
  {
    id: 'more_tiaoling',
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
      fx: { treasury: 3, gentry: -2 },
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
