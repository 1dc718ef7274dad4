import type { Case } from '../../case'
import { ofOldQuarrels } from '../../grounds'

// Accusations and parties.
export const PARTIES: readonly Case[] = [
  // a provincial surveillance commissioner who lets the county officials' graft pass
  {
    id: 'more_ancha',
    men: '弹劾',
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
      fx: { authority: 1, wenguan: -1 },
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
  // The two factions impeach each other out of private grudges; whether to reprimand both, investigate both, or turn the quarrel into a purge · 1 reprimands both factions · 2 investigates both sides together · then seizes the occasion to purge the factions
  {
    id: 'more_baochao',
    men: '弹劾',
    name: '',
    rel: ['都察院'],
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
      fx: { authority: 1, partyHeat: -1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { partyHeat: 2 },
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
  // a censor's impeachment of a provincial treasurer for graft
  {
    id: 'more_buzheng',
    men: '弹劾',
    name: '',
    rel: ['监察御史'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 2, treasury: 4 },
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
        ['C', ''],
        ['A', ''],
      ],
    },
    third: {
      t: '',
      fx: { authority: -1 },
      lines: [
        ['B', ''],
        ['C', ''],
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
  // an academy's lecture gatherings that criticise the court
  {
    id: 'more_donglin',
    men: '党争',
    name: '',
    rel: ['礼部', '都察院'],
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
      fx: { partyHeat: -1, wenguan: -1 },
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
  // A remonstrance official impeaches a high minister on hearsay, on private matters and without real evidence; the court debates whether such an impeachment is a censor's duty or a frame-up · 1 sends the case to the Three Judicial Offices for a joint inquiry · 2 strictly enforces the ban on impeachment by hearsay · then uses the case to hunt out factions
  {
    id: 'more_fengwen',
    men: '弹劾',
    name: '',
    rel: ['监察御史'],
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
      fx: { partyHeat: 2 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
  },
  // The students of a literary society meet in a great assembly and criticise the government · 1 tolerates their debate · 2 forbids their debate · then has the assembly looked into first
  {
    id: 'more_fushe',
    men: '党争',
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
      fx: { wenguan: 1, partyHeat: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { wenguan: -1, partyHeat: -1 },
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
  // a censor's impeachment of a minister on hearsay
  {
    id: 'more_gouxian',
    men: '弹劾',
    name: '',
    rel: ['监察御史', '都察院'],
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
      fx: { authority: 1 },
      lines: [
        ['C', ''],
        ['A', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { authority: 1, wenguan: -1 },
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
  // Government students wail in protest at the temple of Confucius, accusing the local officials of graft · 1 investigates their charge · 2 punishes them for breaking the ban · then has the local officials looked into first
  {
    id: 'more_kumiao',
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
  // Scholars kneel at the palace gate and present a memorial on the government's successes and failings · 1 accepts their counsel · 2 rebukes their presumption · then has the memorial's claims examined first
  {
    id: 'more_shizi',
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
      fx: { people: 1, wenguan: 1 },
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
  // a censor impeaches an official for graft
  {
    id: 'more_tanli',
    men: '弹劾',
    name: '贪吏弹劾',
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
      fx: { authority: 2, treasury: 4 },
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
      fx: { authority: -1 },
      lines: [
        ['B', ''],
        ['C', ''],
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
  // A censor impeaches an official for graft and neglect of duty and asks for his arrest and interrogation, while the charge may rest on hearsay · 1 orders the arrest and interrogation · 2 refers the case to the three judicial offices for a further inquiry · 3 withholds the memorial in the palace · then uses the case to purge the faction behind it
  {
    id: 'more_tanmo',
    men: '弹劾',
    name: '',
    rel: ['监察御史', '吏部'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 2, treasury: 3 },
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
      fx: { authority: -1 },
      lines: [
        ['B', ''],
        ['C', ''],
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
  // A censor impeaches a county magistrate for graft while the people seethe; the Censorate asks for an edict, and the debate is whether the throne acts itself, leaves the case to the province or lets it rest · 1 has the magistrate arrested and interrogated · 2 hands the case to the provincial surveillance commissioner · 3 keeps the impeachment in the palace without a reply · then uses the case to clean up the county's officialdom
  {
    id: 'more_taoxian',
    men: '弹劾',
    name: '',
    rel: ['监察御史'],
    lines: [
      ['唱', ''],
      ['A', ''],
      ['B', ''],
      ['C', ''],
      ['B', ''],
    ],
    first: {
      t: '',
      fx: { authority: 2, treasury: 3 },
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
      fx: { authority: -1 },
      lines: [
        ['B', ''],
        ['C', ''],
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
  // Officials ask that the remnants of the eunuch faction still in office be purged, to restore discipline at court · 1 purges the remnants · 2 tolerates them for now · then has the faction's roll of members examined first
  {
    id: 'more_yandang',
    men: '党争',
    name: '',
    rel: ['都察院'],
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
      fx: { wenguan: 2, eunuch: -3, partyHeat: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { eunuch: 2, wenguan: -1 },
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
  // Two ministers accuse each other of private misconduct, with charges reaching into the inner palace; the court debates whether to reprimand them, punish them or investigate both · 1 reprimands both parties · 2 investigates both together · then uses the affair to purge the factions
  {
    id: 'more_yinsi',
    men: '弹劾',
    name: '',
    rel: ['都察院'],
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
      fx: { authority: 1 },
      lines: [
        ['A', ''],
        ['C', ''],
        ['B', ''],
      ],
    },
    second: {
      t: '',
      fx: { partyHeat: 2 },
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
]
