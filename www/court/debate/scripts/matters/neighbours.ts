import type { Case } from '../../case'
import { held, inNorth, newLands } from '../../grounds'

// Envoys, chieftains and border markets.
export const NEIGHBOURS: readonly Case[] = [
  // A foreign country's envoys bring meagre tribute; the Ministry of Rites asks whether to return gifts by precedent or to give more · 1 gives more generous rewards · 2 returns gifts by precedent · 3 withholds the memorial in the palace · then has the tribute goods appraised first
  {
    id: 'more_chaogong',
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
      fx: { foreign: 2, neichu: -3 },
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
    third: {
      t: '',
      lines: [
        ['B', ''],
        ['C', ''],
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
  // peace talks with a frontier tribe
  {
    id: 'more_dongshi',
    men: '军政',
    name: '边事议和',
    rel: ['礼部', '兵部'],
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
      fx: { foreign: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { foreign: -1, authority: 1 },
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
  // A tribe asks for a marriage alliance to seal its friendship; the court weighs peace on the frontier against giving a princess for a passing calm · 1 grants the marriage alliance · 2 refuses the marriage alliance · then first has the tribe's true state examined
  {
    id: 'more_heqin',
    men: '藩属',
    name: '',
    rel: ['礼部'],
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
      fx: { foreign: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { foreign: -1, authority: 1 },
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
  // The officials in charge ask to open border markets for trade between the frontier peoples and the Han; the debate weighs revenue and an end to smuggling against supplying the enemy · 1 opens the border markets · 2 keeps the ban · then first inquires into the old abuses of the border markets
  {
    id: 'more_hushi',
    men: '藩属',
    name: '',
    rel: ['户部', '礼部'],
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
      fx: { foreign: 1, treasury: 3 },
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
  // a foreign embassy's tribute and the return gifts
  {
    id: 'more_jingong',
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
      fx: { foreign: 2, neichu: -3 },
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
  // The people of newly submitted lands are not yet won over; the Ministry of War asks to send officials to pacify them, against the view that only garrisons can hold them down · 1 sends officials to pacify the new lands · 2 stations troops to hold them down · then first has the officials serving in the new lands investigated
  {
    id: 'more_suifu',
    men: '藩属',
    name: '',
    rel: ['兵部', '礼部'],
    if: newLands,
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
      fx: { army: 1, people: -1 },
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
  // replacing native chieftains by appointed officials
  {
    id: 'more_tushi',
    men: '藩属',
    name: '',
    rel: ['兵部', '户部'],
    if: held('贵州'),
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
]
