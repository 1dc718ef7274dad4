import type { Case } from '../../case'
import { armyUnpaid, inNorth, together } from '../../grounds'

// Pay, rewards, and what is left of them on the way.
export const PAY: readonly Case[] = [
  // border troops long unpaid and near mutiny; 2 an audit, 3 a third course
  {
    id: 'more_bianxiang',
    men: '军政',
    name: '',
    rel: ['兵部', '户部'],
    if: together(inNorth, armyUnpaid),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -12, army: 3 },
      lines: [
        ['A', ''],
        ['B', ''],
        ['内', ''],
      ],
    },
    second: {
      t: '',
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['B', ''],
        ['A', ''],
      ],
    },
    third: {
      t: '',
      fx: { army: -3, authority: 1 },
      lines: [
        ['B', ''],
        ['A', ''],
        ['内', ''],
      ],
    },
    inquiry: {
      t: '',
      fx: { army: -2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // pay the army's wages from an empty treasury
  {
    id: 'more_faxiang',
    men: '军政',
    name: '发饷',
    rel: ['户部', '兵部'],
    if: armyUnpaid,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -8, army: 3 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: -2, partyHeat: 1 },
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
  // reward destitute soldiers to restore their spirit
  {
    id: 'more_jiangshi',
    men: '军政',
    name: '将士困敝',
    rel: ['兵部'],
    if: armyUnpaid,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { army: 2, treasury: -6 },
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
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // audit the muddled military levy accounts
  {
    id: 'more_junfu',
    men: '军政',
    name: '军赋整饬',
    rel: ['户部', '兵部'],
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
  // soldiers' pay skimmed; reform the pay
  {
    id: 'more_junshang',
    men: '军政',
    name: '军饷整顿',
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
      fx: { army: 2, treasury: -4 },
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
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The Ministry of War asks for extra rewards for troops who have fought hard, to lift their spirit; the debate weighs the army's morale against an empty treasury · 1 grants the extra rewards · 2 grants a measured increase · then first audits what goes in and out of the army pay
  {
    id: 'more_shangci',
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
      fx: { treasury: -6, army: 2 },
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
      fx: { army: -1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // reward frontier merit when claims may be false
  {
    id: 'more_shangong',
    men: '军政',
    name: '赏功',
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
      fx: { army: 1, authority: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: 2, treasury: -6 },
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
  // A request to issue the soldiers' pay only after verification so that the ranks are real, when pay is skimmed on its way down · 1 issues the pay after verification · 2 leaves the issue of pay unchanged · then has the true pay figures verified first
  {
    id: 'more_shangxu',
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
      fx: { army: 2, treasury: -6 },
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
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The frontier armies' pay is urgently short and the troops are restless; an urgent grant is asked for · 1 grants the frontier pay at once · 2 has the arrears audited · then has the receipts and payments of the frontier pay audited first
  {
    id: 'more_songjian',
    men: '军政',
    name: '',
    rel: ['户部', '兵部'],
    if: together(inNorth, armyUnpaid),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -10, army: 3 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { army: -2, partyHeat: 1 },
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
]
