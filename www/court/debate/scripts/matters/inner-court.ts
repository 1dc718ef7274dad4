import type { Case } from '../../case'
import { fewSons, princessToMarry, purseEmpty } from '../../grounds'

// The palace: consorts and their kin, eunuchs, the privy purse.
export const INNER_COURT: readonly Case[] = [
  // the swollen power of the secret police and a call to curb it
  {
    id: 'more_changwei',
    men: '宫闱',
    name: '',
    rel: ['都察院'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 1, eunuch: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { eunuch: 1, wenguan: -1 },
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
  // A husband is to be chosen for a princess; the court debates whether to choose for talent and looks or for family standing · 1 chooses for talent and looks · 2 gives weight to family standing · then first has the candidates' family backgrounds examined
  {
    id: 'more_fuma',
    men: '宫闱',
    name: '',
    rel: ['礼部'],
    if: princessToMarry,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { harem: 1, neichu: -1 },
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
  // a batch of small palace matters
  {
    id: 'more_gongli2',
    men: '宫闱',
    name: '',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { authority: 1, neichu: -1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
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
  // a princess's marriage and its costs
  {
    id: 'more_gongzhu',
    men: '宫闱',
    name: '',
    rel: ['礼部'],
    if: princessToMarry,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { harem: 2, neichu: -3 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: -1 },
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
  // A eunuch grows arrogant and lawless and deals with the outer court, and the Censorate asks that he be curbed; the court weighs curbing him against the work that the secret police need done · 1 curbs him · 2 tolerates him for now · then first has his dealings with the outer court examined
  {
    id: 'more_huanjiao',
    men: '宫闱',
    name: '',
    rel: ['都察院'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, eunuch: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { eunuch: 1, wenguan: -1 },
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
  // overhaul the privy purse's muddled receipts and payments
  {
    id: 'more_neichu',
    men: '宫闱',
    name: '内帑整饬',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { neichu: 4, eunuch: -1 },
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
  // empty palace storehouse; trim palace spending
  {
    id: 'more_neiku',
    men: '宫闱',
    name: '内库空虚',
    rel: ['司礼监'],
    if: purseEmpty,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { neichu: 5 },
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
  // The Directorate of Ceremonial asks to go on teaching the boy eunuchs of the palace their books, by precedent, so that they can help run the inner court; the debate weighs their use against the ambition that learning may breed · 1 continues the teaching by precedent · 2 abolishes the palace school · then first inquires into the old abuses of the palace school
  {
    id: 'more_neishutang',
    men: '宫闱',
    name: '',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { eunuch: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { eunuch: -1 },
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
  // overhaul palace affairs under the eunuch directorate
  {
    id: 'more_silijian',
    men: '宫闱',
    name: '司礼监整饬',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, eunuch: -1 },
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
  // the upkeep of the late emperor's consorts
  {
    id: 'more_taifei',
    men: '宫闱',
    name: '',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { harem: 1, neichu: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: -1 },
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
  // A eunuch who has run his errands diligently asks for added favour and reward; the court debates whether his service earns it · 1 grants added favour and reward · 2 refuses the reward · then first has his errand examined
  {
    id: 'more_taoshang',
    men: '宫闱',
    name: '',
    rel: ['司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { eunuch: 1, neichu: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { eunuch: -1 },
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
  // The consort kin begin to take part in government and seek titles and posts, and the Grand Secretariat asks for a decree; the court weighs kinship favour against the danger of their meddling · 1 holds the consort kin down · 2 grants them a measure of favour · then first has the consort kin's estates examined
  {
    id: 'more_waigan',
    men: '宫闱',
    name: '',
    rel: ['内阁'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, harem: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: 2, wenguan: -1 },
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
  // The consort's family seeks titles and posts; the court weighs favour to the empress's kin against the danger of a court full of in-laws · 1 refuses the requests · 2 grants part of the requests · 3 withholds the memorial in the palace · then orders the family's landholdings examined as well
  {
    id: 'more_waiqi',
    men: '宫闱',
    name: '',
    rel: ['内阁', '礼部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, harem: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: 2, wenguan: -1 },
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
  // The consort kin ask to be made earls and a decree from the palace is about to issue; the Ministry of Rites asks that the ancestral rule against such titles be upheld · 1 upholds the ancestral rule and refuses the title · 2 breaks the precedent and grants the title · then first verifies the consort kin's lands and property
  {
    id: 'more_waiqifeng',
    men: '宫闱',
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
      fx: { authority: 1, harem: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: 2, wenguan: -1 },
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
  // With the inner palace empty, the Ministry of Rites asks to select palace maidens for the sake of heirs, while warning that a selection burdens the people · 1 orders the selection · 2 postpones the selection · then orders the old precedents of selection reviewed first
  {
    id: 'more_xuanfei',
    men: '宫闱',
    name: '',
    rel: ['礼部'],
    if: fewSons,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { harem: 3, people: -1 },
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
  // Officials report that the selection of palace women troubles the people, with prefectures and counties extorting under its cover, and ask for care in the selection · 1 orders a careful selection · 2 goes on with the selection · then first verifies the extortion by prefectures and counties
  {
    id: 'more_xuanfei2',
    men: '宫闱',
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
      fx: { people: 1, harem: -1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { harem: 3, people: -1 },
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
  // cutting palace spending to refill the privy purse
  {
    id: 'more_yidian',
    men: '宫闱',
    name: '',
    rel: ['户部', '司礼监'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { neichu: 5 },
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
  // The removal of an occupant from a palace is disputed as a question of ritual and of rank · 1 has the removal carried out by the rites · 2 puts the matter off · then has the ranks and titles within the palace examined first
  {
    id: 'more_yigong',
    men: '宫闱',
    name: '',
    rel: ['礼部', '内阁'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, harem: 1 },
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
  // cutting the cost of the imperial weaving works
  {
    id: 'more_zhizao',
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
      fx: { neichu: 3 },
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
