import type { Case } from '../../case'
import { autumn, inNorth, together } from '../../grounds'

// The frontier: alarms, walls and tours.
export const FRONTIER: readonly Case[] = [
  // An urgent dispatch reports northern horsemen probing the frontier in autumn; the Ministry of War asks that the Nine Frontiers be put on strict alert · 1 orders the Nine Frontiers on strict alert · 2 waits to see how matters develop · then orders the garrisons' rolls searched for phantom soldiers first
  {
    id: 'more_bianjing',
    men: '军政',
    name: '',
    rel: ['兵部'],
    if: together(inNorth, autumn),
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
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Frontier officials are embezzling; whether to purge them though the graft seems too widespread to pursue · 1 purges the frontier officials · 2 keeps the old arrangement · then first has the frontier officials' old accounts audited
  {
    id: 'more_bianli',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
  // The frontier wall is falling down and the authorities ask for treasury silver to repair it; the debate sets repairing the wall against training troops · 1 grants silver to repair the wall · 2 trains troops instead of repairing the wall · then first has the wall's yearly repair funds investigated
  {
    id: 'more_bianqiang',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { treasury: -6 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: 1 },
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
  // a frontier town under attack begs for relief: another case than more_junshi
  {
    id: 'more_bianzhen',
    men: '军政',
    name: '边镇告急',
    rel: ['兵部'],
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
      fx: { treasury: -8, army: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: -2 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Whether to move troops between garrisons to answer a border alarm, when every garrison has a sector of its own to hold · 1 orders the troops transferred · 2 keeps the garrisons as they are · then first has every garrison's troop quota audited
  {
    id: 'more_bingma',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { army: 1, treasury: -4 },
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
  // relief for a frontier town under attack
  {
    id: 'more_junshi',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { treasury: -8, army: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: -2 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // overhaul neglected defences of crumbling cities
  {
    id: 'more_shouyu',
    men: '军政',
    name: '守御整饬',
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
      fx: { army: 1, treasury: -3 },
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
  // Frontier alarms come one after another as northern horsemen raid again and again; whether to put the nine frontier commands on alert and tighten their beacon watch · 1 puts the nine frontier commands on alert · 2 watches and waits · then has the real strength of the frontier garrisons verified first
  {
    id: 'more_shuishi2',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // A request to send officials on a tour of the frontier to see how its defences really stand · 1 sends officials to tour the frontier · 2 leaves matters unchanged · then has the true state of the frontier defences verified first
  {
    id: 'more_xundian',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { army: 1, treasury: -2 },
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
  // a grand coordinator's call for troops to relieve his threatened provincial capital
  {
    id: 'more_xunfu',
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
      fx: { treasury: -6, army: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: -1 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // A request to move armies out of the sectors they hold to meet the frontier alarm · 1 moves the armies · 2 leaves the armies where they are · then has each army's sector verified first
  {
    id: 'more_zhuyi',
    men: '军政',
    name: '',
    rel: ['兵部'],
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
      fx: { army: 1, treasury: -4 },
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
