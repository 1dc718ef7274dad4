import type { Case } from '../../case'
import { autumn, newReign, ofOldQuarrels } from '../../grounds'

// Trials, prisons and the code.
export const PRISONS: readonly Case[] = [
  // overhaul case review at the judicial review court
  {
    id: 'more_dali',
    men: '司法',
    name: '大理寺整饬',
    rel: ['大理寺'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, people: 1 },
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
  // Custom calls for a general amnesty on a new sovereign's accession; the Ministry of Justice asks for the edict, against the fear of setting dangerous convicts free · 1 proclaims a general amnesty · 2 grants amnesty only sparingly · then first has the register of prisoners investigated
  {
    id: 'more_dashe',
    men: '司法',
    name: '',
    rel: ['刑部'],
    if: newReign,
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { people: 2 },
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
  // Whether to carry out the autumn executions to uphold the statutory punishments, at the risk of putting wrongly condemned men to death · 1 holds the autumn executions · 2 postpones them · then first has the prison rolls examined
  {
    id: 'more_dianxing',
    men: '司法',
    name: '',
    rel: ['刑部'],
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
      fx: { authority: 1, people: 1 },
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
  // censorate discipline slack; restore it
  {
    id: 'more_ducha',
    men: '司法',
    name: '都察院整饬',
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
      fx: { authority: 1, wenguan: 1 },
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
  // A case over pills, which touches the late emperor and reaches widely through the court, awaits a decision on how far to pursue it · 1 orders a full inquiry · 2 holds the inquiry back · then has the case files examined first
  {
    id: 'more_hongwan',
    men: '司法',
    name: '',
    rel: ['刑部', '都察院'],
    if: ofOldQuarrels,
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
      fx: { authority: 2, partyHeat: 2 },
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
  // clean up filthy prisons where disease spreads
  {
    id: 'more_jianyu',
    men: '司法',
    name: '监狱整顿',
    rel: ['刑部'],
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
  // The code and its statutes have long gone unrevised and crafty clerks exploit them; the Ministry of Justice asks for an edict to revise them · 1 orders the code revised · 2 leaves the code as before · then orders the gaps in the code surveyed first
  {
    id: 'more_lvli',
    men: '司法',
    name: '',
    rel: ['刑部'],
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
  // The legal code has long gone unrevised and corrupt clerks exploit it; whether to revise it, though any change reaches the whole body of law · 1 revises the code · 2 leaves the code unchanged · then first has the gaps in the code investigated
  {
    id: 'more_lvli2',
    men: '司法',
    name: '',
    rel: ['刑部'],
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
  // At the autumn assizes the responsible offices ask that doubtful and pitiable cases be reduced a degree, while grave crimes keep their full penalty · 1 reduces the doubtful and pitiable cases a degree · 2 applies the law to the letter · then orders the prison officials investigated first
  {
    id: 'more_qiushen',
    men: '司法',
    name: '',
    rel: ['刑部', '大理寺'],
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
      fx: { people: 1, wenguan: 1 },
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
  // Whether to decree caution in punishment as a sign of imperial mercy and a guard against wrongful verdicts, at the risk of seeming soft on the wicked · 1 decrees caution in punishment · 2 keeps the old practice · then first has the wrongful and stalled cases in prison reviewed
  {
    id: 'more_shoushen',
    men: '司法',
    name: '',
    rel: ['刑部'],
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
  // overhaul lax justice at the Ministry of Justice
  {
    id: 'more_xingbu',
    men: '司法',
    name: '刑部整饬',
    rel: ['刑部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 1, people: 1 },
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
  // 周二 · 以杀兄伏法九年，兄长从边外回来 · 监里的人都要喊冤 · 他娘九年没有哭过
  {
    id: 'more_yuanan',
    men: '司法',
    name: '死囚之兄',
    rel: ['刑部'],
    lines: [
      ['唱', '议题呈上：{P}周二杀兄，伏法九年。上月，其兄自边外还乡。刑部请旨。'],
      ['A', '他到家那天，先问弟弟在哪里。一村的人，没有一个答他。'],
      ['B', '审官死了，仵作死了，案子当年是三司点过头的。翻了这一件，天下监里的人明日都要喊冤，谁去审？'],
      ['C', '他娘还在。九年里她没有哭过小的，怕人说她偏心。'],
      ['B', '（许久）……臣没有说他有罪。臣说的是，一认错，便不止这一个。'],
    ],
    first: {
      t: '昭雪，「写明白，是朝廷杀错了」',
      fx: { people: 1, authority: 1 },
      lines: [
        ['A', '臣去{P}读这道旨，当着全村读。'],
        ['C', '请先读给他娘听。'],
        ['B', '{A}去的时候，替臣带一句话。臣还没有想好是哪一句。'],
      ],
    },
    second: {
      t: '不翻旧案，「人已经死了」',
      fx: { people: -1 },
      lines: [
        ['B', '臣……领旨。'],
        ['A', '那个做哥哥的，臣怎么回他？'],
        ['内', '（把卷宗捆好。绳子打了死结，又解开，重新打了个活的）'],
      ],
    },
    inquiry: {
      t: '先查当年谁审的',
      lines: [
        ['C', '审官的儿子候在部里，是他自己来的。他说父亲临终，提过这个姓。'],
        ['A', '请不要为难他。'],
        ['B', '既然要查，臣请查满那一年。{P}那年秋天，杀了十四个人。'],
      ],
    },
  },
  // Whether to reverse a closed case whose injustice is plain, though reopening it would reach many people · 1 reverses the verdict and clears the victims' names · 2 lets the verdict stand · then first has the presiding judge investigated
  {
    id: 'more_yuanan2',
    men: '司法',
    name: '',
    rel: ['刑部'],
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
  // Prisoners of the imperial prison have been held for years without a verdict; the responsible offices ask for speedy trials to clear it · 1 orders speedy trials to clear the prison · 2 leaves the detentions as they stand · then orders the prison officials investigated first
  {
    id: 'more_zhaoyu',
    men: '司法',
    name: '',
    rel: ['刑部', '都察院'],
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
  // a great trial: tread softly, or open it?
  {
    id: 'more_zhisi',
    men: '司法',
    name: '',
    rel: ['刑部', '都察院'],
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
      fx: { partyHeat: 2, people: -1 },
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
