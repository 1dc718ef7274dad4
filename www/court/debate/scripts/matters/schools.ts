import type { Case } from '../../case'
import { examination, provincialExamination } from '../../grounds'

// Examinations, schools and books.
export const SCHOOLS: readonly Case[] = [
  // publish the palace examination list despite weak papers
  {
    id: 'more_dianxian',
    men: '典礼',
    name: '殿试发榜',
    rel: ['礼部'],
    if: examination,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, treasury: -2 },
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
  // repair the crumbling examination hall
  {
    id: 'more_gongyuan',
    men: '典礼',
    name: '贡院整饬',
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
      fx: { wenguan: 1, treasury: -3 },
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
  // national academy an empty shell; restore learning
  {
    id: 'more_guojian',
    men: '典礼',
    name: '国子监整饬',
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
  // Hanlin academy an empty shell; train future ministers
  {
    id: 'more_hanshu',
    men: '典礼',
    name: '翰林院整饬',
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
      fx: { wenguan: 2, treasury: -2 },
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
  // hold the metropolitan examination or save its cost
  {
    id: 'more_huishi',
    men: '典礼',
    name: '会试开科',
    rel: ['礼部'],
    if: examination,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, treasury: -3 },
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
  // Officials ask to open the Classics lectures and the daily lectures before the emperor, in honour of orthodox learning; the debate weighs their dignity against their daily cost · 1 opens the lectures · 2 puts the lectures off for now · then first verifies the old precedents of the lectures
  {
    id: 'more_jingyan',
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
      fx: { wenguan: 1, authority: 1 },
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
  // The metropolitan examination is at hand and last year's lists held many sons of the powerful; the Ministry of Rites asks for stricter conduct and precautions · 1 orders the examinations tightened · 2 leaves the examinations as before · then orders the chief examiners investigated as well
  {
    id: 'more_keju',
    men: '人事',
    name: '',
    rel: ['礼部'],
    if: examination,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, authority: 1 },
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
  // founding community schools
  {
    id: 'more_shexue',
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
      fx: { wenguan: 1, people: 1 },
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
  // restoring the office of interpreters for foreign languages
  {
    id: 'more_siyi',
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
      fx: { foreign: 1, treasury: -2 },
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
  // Officials ask to repair the Confucian temple in honour of Confucian learning and the Ministry of Rites asks for the decree; the debate weighs the scholars' regard against the cost while funds are short · 1 repairs the temple · 2 puts the repair off for now · then first verifies the old precedents for the temple
  {
    id: 'more_wenmiao',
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
      fx: { wenguan: 1, treasury: -2 },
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
  // publish the provincial examination results
  {
    id: 'more_xiangshi',
    men: '典礼',
    name: '乡试发榜',
    rel: ['礼部'],
    if: provincialExamination,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, people: 1 },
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
  // opening an office to compile the dynasty's history
  {
    id: 'more_xiushi',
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
      fx: { wenguan: 1, treasury: -2 },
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
  // translating Western books on calendar science
  {
    id: 'more_yishu',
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
      fx: { wenguan: 1, foreign: 1 },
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
  // A request to found charity schools that teach the children of poor families, and the question of who pays for them · 1 founds the charity schools · 2 keeps things as they were · then has the old precedents of charity schools verified first
  {
    id: 'more_yixue',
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
      fx: { wenguan: 1, people: 1 },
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
  // an extra imperial examination
  {
    id: 'more_zhisi2',
    men: '人事',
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
      fx: { wenguan: 2, partyHeat: 1 },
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
