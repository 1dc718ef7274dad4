import type { Case } from '../../case'
import { eastRetaken } from '../../grounds'

// Soldiers' farms, waste land and settlers.
export const FARMS: readonly Case[] = [
  // A request to have farm tools made for the good of farming, when the iron is all going into weapons · 1 orders farm tools made · 2 leaves matters unchanged · then has the iron stocks verified first
  {
    id: 'more_nongjian',
    men: '钱粮',
    name: '',
    rel: ['工部', '户部'],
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
  // A request to bring waste land under the plough to raise the yearly revenue, and who would farm it · 1 orders the waste land reclaimed · 2 leaves the land lying waste · then has the true extent of the waste land verified first
  {
    id: 'more_shuitian',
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
  // taxed colony farms lying waste; restore them
  {
    id: 'more_shuitun',
    men: '钱粮',
    name: '税屯整顿',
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
      fx: { treasury: 2, army: 1 },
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
  // restoring the military farms
  {
    id: 'more_tuntian',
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
      fx: { treasury: 3, army: 1 },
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
  // The military farms lie abandoned and their soldier-farmers have fled; a request to restore them so that the army's stores are filled · 1 restores the military farms · 2 leaves the farms unchanged · then has the farms' old establishment verified first
  {
    id: 'more_tuntian2',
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
      fx: { treasury: 3, army: 1 },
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
  // The hereditary military households of the guard posts are withering away and the founders' standing army is a name only; a request to reorganise the posts · 1 reorganises the guard posts · 2 leaves the guard posts unchanged · then has the guard posts' old establishment verified first
  {
    id: 'more_weishou',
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
      fx: { army: 1, treasury: 2 },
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
  // Liaodong being retaken, a request to move settlers onto the frontier to make the eastern border firm, when the frontier is bitterly cold and forced removal breeds resentment · 1 moves settlers onto the frontier · 2 keeps things as they were · then has the frontier's farmland surveyed first
  {
    id: 'more_yimin2',
    men: '军政',
    name: '',
    rel: ['户部', '兵部'],
    if: eastRetaken,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { people: -1 },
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
