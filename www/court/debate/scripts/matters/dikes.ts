import type { Case } from '../../case'
import { held, together, warm } from '../../grounds'

// Rivers, sea walls, city walls, and who pays for them.
export const DIKES: readonly Case[] = [
  // repair collapsing city walls and moats
  {
    id: 'more_chengchi',
    men: '工部',
    name: '城池修葺',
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
      fx: { treasury: -6 },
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
  // overhaul inflated building costs at the Works Ministry
  {
    id: 'more_gongbu',
    men: '工部',
    name: '工部整饬',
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
  // the yearly repair of the sea walls
  {
    id: 'more_haitang',
    men: '军政',
    name: '',
    rel: ['工部'],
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
  // the yearly repair money for the river works
  {
    id: 'more_hegong',
    men: '工部',
    name: '',
    rel: ['工部'],
    if: held('河南'),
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
  // A river has burst its dikes and flooded the land; whether to release funds to close the breach, though it may burst again next year · 1 releases the funds and closes the breach · 2 puts the works off · then first has the old abuses of the river works investigated
  {
    id: 'more_hegong2',
    men: '工部',
    name: '',
    rel: ['工部'],
    if: together(held('河南'), warm),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -8, people: 1 },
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
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The Yellow River has burst its banks, sweeping away fields and homes; the Ministry of Works asks for funds to close the breach and relieve the victims · 1 grants funds to close the breach · 2 postpones the works · then orders the old abuses of the river works investigated first
  {
    id: 'more_hejue',
    men: '灾异',
    name: '',
    rel: ['工部', '户部'],
    if: together(held('河南'), warm),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -8, people: 1 },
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
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The Yellow River breaks its banks every year; whether to keep closing the breaches or to cure the river at its root · 1 narrows the channel so that the current scours the silt · 2 divides the flow to weaken its force · then has the old accounts of the river works audited first
  {
    id: 'more_huanghe2',
    men: '工部',
    name: '',
    rel: ['工部'],
    if: held('河南'),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -6 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: -4 },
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
  // The Ministry of Works asks for the yearly silver to repair the river works; the court debates whether repairs that fail every year are worth paying for · 1 grants the silver for the yearly repairs · 2 leaves things as they were · then first has the old river-works accounts examined
  {
    id: 'more_shangqiao',
    men: '钱粮',
    name: '',
    rel: ['工部'],
    if: held('河南'),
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
  // Officials ask to build water works for the farmland and the Ministry of Works asks for the decree; the debate turns on whether the state should pay for works whose gain goes to the landowners · 1 builds the water works · 2 keeps the old way · then first audits the old accounts of the water works
  {
    id: 'more_shuili',
    men: '工部',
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
      fx: { people: 1, treasury: -4 },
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
