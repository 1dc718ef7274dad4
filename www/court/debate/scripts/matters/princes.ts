import type { Case } from '../../case'
import { hasSon, noHeir } from '../../grounds'

// The heir and the clan.
export const PRINCES: readonly Case[] = [
  // A prince of the blood breaks the law, seizing land and property and oppressing commoners; the Court of the Imperial Clan asks for an edict of reprimand · 1 reprimands the prince · 2 tolerates him for now · then sends an envoy to survey the land the prince has seized
  {
    id: 'more_fanwang',
    men: '宫闱',
    name: '',
    rel: ['宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, zongshi: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { zongshi: 1 },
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
  // A clan prince sends auspicious tokens with fawning words and asks that they be proclaimed to the realm; the court weighs kinship courtesy against a bid for reward · 1 accepts the tokens and rewards the sincerity · 2 declines the tokens · then first has the giver examined
  {
    id: 'more_fanwang2',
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
      fx: { zongshi: 1, neichu: -2 },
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
  // A prince of the blood, enfeoffed in the provinces, asks leave to come to the capital for an audience · 1 grants the visit · 2 declines it gently · then has the true state of the fief looked into first
  {
    id: 'more_fanwang3',
    men: '宫闱',
    name: '',
    rel: ['礼部', '宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { zongshi: 2, neichu: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { zongshi: -1, authority: 1 },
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
  // early schooling of the eldest son; 3 he tests the boy himself
  {
    id: 'more_guoben',
    men: '宫闱',
    name: '',
    rel: ['礼部', '内阁'],
    if: hasSon,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, authority: 2 },
      lines: [
        ['A', ''],
        ['B', ''],
        ['内', ''],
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
    third: {
      t: '',
      fx: { authority: 3, energy: -4 },
      lines: [
        ['A', ''],
        ['B', ''],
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
  // The heir's place has long stood empty while two factions contend over it, each favouring a candidate of its own · 1 names an heir soon · 2 puts the matter off · then has the princes examined first
  {
    id: 'more_guoben2',
    men: '宫闱',
    name: '',
    rel: ['内阁', '礼部'],
    if: noHeir,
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
      fx: { wenguan: 2, authority: 2 },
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
  // The imperial clan keeps multiplying; the Court of the Imperial Clan asks to send its members out to their fiefs and so save the cost of keeping them in the capital · 1 orders the clansmen to their fiefs · 2 keeps them in their residences in the capital · then first has the princely households' costs verified
  {
    id: 'more_jiufan',
    men: '宫闱',
    name: '',
    rel: ['宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { zongshi: 1, treasury: 2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { zongshi: 1 },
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
  // the early naming of the heir
  {
    id: 'more_yichu',
    men: '宫闱',
    name: '',
    rel: ['内阁', '礼部'],
    if: noHeir,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { wenguan: 2, authority: 2 },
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
  // A fief prince asks for more guards than his quota; the Imperial Clan Court asks for an edict of reprimand · 1 issues a reprimand · 2 grants a few more guards · then sends an envoy to count the prince's guards
  {
    id: 'more_zongfan',
    men: '宫闱',
    name: '',
    rel: ['礼部', '宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, zongshi: -2 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { zongshi: 2 },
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
  // overhaul the muddled imperial clan registers
  {
    id: 'more_zongren',
    men: '宫闱',
    name: '宗人府整饬',
    rel: ['宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { zongshi: 1, treasury: 2 },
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
  // Officials propose that imperial clansmen may sit the civil examinations and serve, to save on clan stipends; the court weighs ancestral law against the crushing cost of the stipends · 1 lets the clansmen sit the examinations · 2 keeps their stipends as before · then first has the true sum of the clan stipends examined
  {
    id: 'more_zongshi',
    men: '宫闱',
    name: '',
    rel: ['礼部', '宗人府'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { zongshi: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { zongshi: 1 },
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
