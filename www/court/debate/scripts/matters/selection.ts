import type { Case } from '../../case'

// Who gets a post, and who should.
export const SELECTION: readonly Case[] = [
  // Superfluous officials multiply and their salaries weigh on the state; the Ministry of Personnel asks that they be cut · 1 cuts the superfluous officials · 2 keeps the old way · then first verifies the staff quotas
  {
    id: 'more_caitai',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { treasury: 4, wenguan: -2 },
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
  // The responsible offices ask for an edict that the localities recommend men of filial piety, integrity and outstanding talent to fill the court's ranks · 1 decrees the recommendations · 2 keeps to the established practice · then orders the recommenders investigated first
  {
    id: 'more_chaju',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, authority: 1 },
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
  // An official bereaved of a parent should leave office to mourn, but his post is vital and has no ready successor; the debate is whether to waive his mourning and keep him at work · 1 orders him to observe his mourning · 2 waives his mourning and recalls him to office · then first has it verified how vital his post really is
  {
    id: 'more_dingyou',
    men: '人事',
    name: '',
    rel: ['礼部', '吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { wenguan: -1 },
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
  // a reward for an official whose errand succeeded
  {
    id: 'more_kaogu',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1 },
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
  // A retired old minister pleads poverty and begs a grant, while the secret police report that he owns great estates; the court debates whether to grant him money · 1 grants him fifty in gold · 2 rejects the plea · then first has his family property examined
  {
    id: 'more_kuqiong',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { neichu: -2, wenguan: 1 },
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
  // publicly honour an upright official
  {
    id: 'more_lianzheng',
    men: '人事',
    name: '廉吏旌表',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { people: 1, wenguan: 1 },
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
  // personnel appointments slack; tighten them
  {
    id: 'more_libu',
    men: '人事',
    name: '吏部整饬',
    rel: ['吏部'],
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
  // An official long in one post is due for promotion by seniority; whether to promote him when his ability is in doubt · 1 promotes him by seniority · 2 keeps him in his post · then first has his record examined
  {
    id: 'more_qianzhuan',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1 },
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
  // promotions and transfers by verified record
  {
    id: 'more_qianzhuan2',
    men: '人事',
    name: '迁转核绩',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1 },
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
  // Many posts in the ministries, courts and directorates stand vacant and business lags; filling them is set against the cost of more salaries · 1 orders the posts filled quickly · 2 makes the appointments by direct palace decree · 3 puts the matter off · then has the office of merit evaluation verify the vacancies first
  {
    id: 'more_quebu',
    men: '人事',
    name: '',
    rel: ['吏部', '内阁'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, partyHeat: 1 },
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
  // Officials propose recommending filial and incorrupt men to fill the court's ranks; the court weighs the worthies to be found against the profit that recommenders make · 1 decrees the recommendations · 2 keeps to the old practice · then first has the recommenders examined
  {
    id: 'more_xiaolian',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, authority: 1 },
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
  // An important post is vacant and the Ministry of Personnel puts forward several candidates; the debate sets talent and repute against seniority · 1 chooses the candidate of proven talent and repute · 2 chooses the most senior candidate · then first has the evaluation bureau examine the candidates' records
  {
    id: 'more_xuanzhi',
    men: '人事',
    name: '',
    rel: ['吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, partyHeat: 1 },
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
