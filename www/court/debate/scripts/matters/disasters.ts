import type { Case } from '../../case'
import { autumn, growing, warm } from '../../grounds'

// What falls from the sky, and who is to be fed.
export const DISASTERS: readonly Case[] = [
  // An epidemic rages in one area; the court weighs whether the treasury pays for relief of the hungry as well as for medicine and physicians · 1 grants relief and medicine together · 2 sends medicine without relief · then orders the source of the epidemic traced as well
  {
    id: 'more_dayi',
    men: '灾异',
    name: '',
    rel: ['户部', '太医院'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -8, people: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { treasury: -4, people: 1 },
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
  // An earthquake in a province has toppled city walls and crushed countless people and beasts; the authorities ask for treasury silver for relief, against the view that heaven's warning calls for self-examination · 1 grants treasury silver for relief · 2 issues an edict of self-examination · then also has the abuses in building the city walls investigated
  {
    id: 'more_dizhen',
    men: '灾异',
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
      fx: { treasury: -6, people: 2 },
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
  // A province lies parched by a rainless drought, its crops dead; the governor asks for treasury silver for relief, against the view that a portent calls for cultivating virtue instead · 1 grants treasury silver for relief · 2 cultivates virtue to turn the calamity away · then also has the relief grain investigated
  {
    id: 'more_han',
    men: '灾异',
    name: '',
    rel: ['户部'],
    if: growing,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -8, people: 2 },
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
  // Locusts have stripped one prefecture's crops and the people starve; paying to fight the locusts and remitting rents is set against the view that locusts are Heaven's doing · 1 pays for the fight against the locusts · 2 makes the people catch the locusts themselves · then orders the old abuses of relief grain investigated as well
  {
    id: 'more_huangzai',
    men: '灾异',
    name: '',
    rel: ['户部'],
    if: warm,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -4, people: 1 },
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
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // A fire in a city has spread through several hundred households and the victims sleep in the open; the authorities ask for treasury silver for relief, against the view that teaching fire prevention serves better · 1 grants treasury silver for relief · 2 has the people taught fire prevention · then first has the cause of the fire investigated
  {
    id: 'more_huoji',
    men: '灾异',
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
      fx: { treasury: -3, people: 1 },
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
  // Hail has ruined the crops of one prefecture and its people have nothing to eat; whether to remit its taxes, though that would set a precedent · 1 remits the prefecture's taxes · 2 keeps the taxes · then first has the true extent of the damage examined
  {
    id: 'more_ice',
    men: '灾异',
    name: '',
    rel: ['户部'],
    if: warm,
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
  // An early autumn frost has withered the crops of one prefecture and the officials in charge ask that its tax be remitted; the debate weighs relief against the precedent that remission would set · 1 remits the tax · 2 keeps the tax · then first verifies the true extent of the damage
  {
    id: 'more_shuang',
    men: '灾异',
    name: '',
    rel: ['户部'],
    if: autumn,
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
  // relief in years of flood and drought
  {
    id: 'more_shuidian',
    men: '灾异',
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
      fx: { treasury: -6, people: 1 },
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
  // a provincial flood, with relief and dikes
  {
    id: 'more_shuidian2',
    men: '灾异',
    name: '',
    rel: ['户部', '工部'],
    if: warm,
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
      fx: { treasury: -5, people: 1 },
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
  // Locusts darken the sky over one prefecture and devour its crops; the court debates whether to spend treasury silver on fighting them · 1 releases treasury silver to fight the locusts · 2 drives the people out to catch the locusts · then has the relief grain investigated as well
  {
    id: 'more_shuidian3',
    men: '灾异',
    name: '',
    rel: ['户部'],
    if: warm,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: -4, people: 1 },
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
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // Disaster refugees gather in the capital and petition for relief · 1 grants silver for relief · 2 has the crowd dispersed · then has the true number of refugees counted first
  {
    id: 'more_zaimin',
    men: '灾异',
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
      fx: { people: 1, treasury: -5 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { people: -2 },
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
