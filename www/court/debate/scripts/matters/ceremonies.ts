import type { Case } from '../../case'
import { held, inNorth, winter } from '../../grounds'

// Sacrifices, tombs, music and manners.
export const CEREMONIES: readonly Case[] = [
  // Two opinions on the rites stand deadlocked · 1 keeps to ancestral rule · 2 takes the expedient course · then has the old precedents of the rites examined first
  {
    id: 'more_daliyi',
    men: '典礼',
    name: '',
    rel: ['礼部'],
    heat: 3,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, wenguan: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { partyHeat: 1 },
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
  // overhaul inflated palace catering costs
  {
    id: 'more_guanglu',
    men: '典礼',
    name: '光禄寺整饬',
    rel: ['光禄寺'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { neichu: 3, partyHeat: 1 },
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
  // overhaul lax court ceremonial
  {
    id: 'more_honglu',
    men: '典礼',
    name: '鸿胪寺整饬',
    rel: ['鸿胪寺'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, treasury: -2 },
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
  // A request to renew the regalia of the emperor's return procession for the dignity of the state, while the state's funds are short · 1 renews the regalia · 2 saves the expense · then has the old precedents of the regalia verified first
  {
    id: 'more_huiluan',
    men: '典礼',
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
      fx: { authority: 1, neichu: -2 },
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
  // restoring the court's music and dance for ceremonies
  {
    id: 'more_jiaofang',
    men: '典礼',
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
      fx: { authority: 1, neichu: -2 },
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
  // repair the suburban imperial tombs despite the cost
  {
    id: 'more_jiaoling',
    men: '典礼',
    name: '郊陵祭扫',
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
      fx: { authority: 1, zongshi: 1, treasury: -3 },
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
  // A request to honour people of exemplary chastity and righteousness in public, to encourage good customs, and the fear that too many honours cheapen them · 1 grants the honours · 2 keeps things as they were · then has the virtuous themselves verified first
  {
    id: 'more_jingbiao',
    men: '典礼',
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
      fx: { people: 1, authority: 1 },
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
  // The great suburban sacrifice to Heaven falls due by precedent and the Ministry of Rites asks for the decree, though its cost is immense; the debate weighs the rite in full against a simpler one while state funds are short · 1 holds the rite by precedent · 2 holds a simpler rite · then first verifies the old precedents of the rite
  {
    id: 'more_jisi',
    men: '典礼',
    name: '',
    rel: ['礼部'],
    if: winter,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, treasury: -4 },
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
  // the great sacrifice to Heaven
  {
    id: 'more_jitian',
    men: '典礼',
    name: '',
    rel: ['礼部'],
    if: winter,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, people: 1, treasury: -3 },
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
  // overhaul lax ritual statutes at the Rites Ministry
  {
    id: 'more_libuzheng',
    men: '人事',
    name: '礼部整饬',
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
      fx: { wenguan: 1, treasury: -2 },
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
  // the tombs in the hills: another case than the suburban tombs
  {
    id: 'more_shanlin',
    men: '典礼',
    name: '山陵祭扫',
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
      fx: { authority: 1, zongshi: 1, treasury: -3 },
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
  // a great rite for the souls of the dead
  {
    id: 'more_shuilu',
    men: '典礼',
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
      fx: { people: 1, neichu: -2 },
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
  // repairing the ancestral temple
  {
    id: 'more_taimiao',
    men: '典礼',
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
      fx: { authority: 1, zongshi: 1, treasury: -3 },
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
  // a white deer is offered as a good omen; proclaim it to the realm?
  {
    id: 'more_xiangrui',
    men: '典礼',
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
      fx: { authority: 1 },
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
  // A request of the competent offices to institute village compacts so as to reform popular customs · 1 institutes the village compacts · 2 keeps things as they were · then has the old precedents of village compacts verified first
  {
    id: 'more_xiangyue',
    men: '典礼',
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
  // A request to repair the Xiaoling, the dynasty's ancestral mausoleum, in honour of filial piety, while the state's funds are short · 1 repairs the mausoleum · 2 saves the expense · then has the old precedents of the mausoleum verified first
  {
    id: 'more_xiaoling',
    men: '典礼',
    name: '',
    rel: ['礼部'],
    if: held('南直隶'),
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, zongshi: 1, treasury: -3 },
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
  // A request to hold the rite of nourishing the aged, in honour of filial piety, while the state's funds are short · 1 holds the rite of nourishing the aged · 2 keeps things as they were · then has the old precedents of the rite verified first
  {
    id: 'more_yanglao',
    men: '典礼',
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
]
