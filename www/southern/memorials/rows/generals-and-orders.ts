import type { MemorialRow } from '../../../court/memorials/row'

// 跋扈诸将：号令、体面、人命

export const GENERALS_AND_ORDERS: readonly MemorialRow[] = [
  // a commander accepts horses and jewels from the enemy's envoy · arrest and try him in secret · record the crime and allow him to redeem it
  {
    id: 'nmx_jm03',
    from: '监军太监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 4, army: 2 }, hint: '' },
      { t: '', effect: { intel: 2 }, hint: '' },
    ],
  },
  // two generals each claim the same victory · punish both and defer the rewards · send a trusted eunuch to verify
  {
    id: 'nmx_jm05',
    from: '兵部职方司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: -1, authority: 2 }, hint: '' },
      { t: '', effect: { intel: 2, treasury: -2 }, hint: '' },
    ],
  },
  // a famous veteran skips the roll call three times · send a physician with a gentle edict · strip his hereditary patent
  {
    id: 'nmx_jm07',
    from: '五军都督府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 1, authority: -1 }, hint: '' },
      { t: '', effect: { authority: 4, army: -3 }, hint: '' },
    ],
  },
  // a commander refuses the eunuch sent to oversee his army · recall the eunuch and send a civil adviser · insist and rebuke him
  {
    id: 'nmx_jm09',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, eunuch: -3 }, hint: '' },
      { t: '', effect: { eunuch: 2, army: -2, authority: -2 }, hint: '' },
    ],
  },
  // drunken soldiers beat a street seller to death · behead the killer and compensate the family · fine the camp a month's pay
  {
    id: 'nmx_jm10',
    from: '五军府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 4, army: -1, authority: 3, treasury: -1 }, hint: '' },
      { t: '', effect: { treasury: -1, people: 1, army: 1 }, hint: '' },
    ],
  },
  // a commander's banquet ware bears the imperial dragon and phoenix · send an envoy with birthday wishes to look around · demand his explanation
  {
    id: 'nmx_jm12',
    from: '密探',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { authority: 2, army: -1 }, hint: '' },
    ],
  },
  // a commander's wedding draws huge gifts from officials of three provinces · send a censor to note the guests · forbid officials such banquets
  {
    id: 'nmx_jm16',
    from: '巡按',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 3 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: 1 }, hint: '' },
    ],
  },
  // a deputy and his commander accuse each other · move the deputy to another garrison · send a minister to reconcile them
  {
    id: 'nmx_jm17',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 1, authority: 1 }, hint: '' },
      { t: '', effect: { treasury: -2, army: 2 }, hint: '' },
    ],
  },
  // a commander keeps the court's envoy waiting three days · cut his stipend and rebuke him openly · swallow it
  {
    id: 'nmx_jm18',
    from: '行人司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: -1 }, hint: '' },
      { t: '', effect: { authority: -3 }, hint: '' },
    ],
  },
  // a supreme commander asks for full discretionary powers · grant them for three years · refuse, allowing only summary execution in the field
  {
    id: 'nmx_jm20',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, authority: -3 }, hint: '' },
      { t: '', effect: { authority: 2, army: -1 }, hint: '' },
    ],
  },
  // a general who fled his city bribes his way back into office · revoke the appointment and jail him · allow him to redeem himself in battle
  {
    id: 'nmx_jm22',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, wenguan: 2, army: 1 }, hint: '' },
      { t: '', effect: { army: -1, wenguan: -2 }, hint: '' },
    ],
  },
  // passing troops fell villagers' woods and grave trees for fuel · compensate the villagers and restrain the troops · ask the people to bear it
  {
    id: 'nmx_jm24',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, people: 3, army: -1 }, hint: '' },
      { t: '', effect: { people: -3 }, hint: '' },
    ],
  },
  // a commander fills thirty civil posts with his nominees · reject most of them · accept them all
  {
    id: 'nmx_jm25',
    from: '给事中',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, authority: 2, army: -2 }, hint: '' },
      { t: '', effect: { army: 2, wenguan: -3 }, hint: '' },
    ],
  },
  // a commander's son abducts a village girl and the magistrate dares not act · order the magistrate in secret to try the case · leave it to the family's discipline
  {
    id: 'nmx_jm26',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, people: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: 1, people: -1 }, hint: '' },
    ],
  },
  // women in men's dress at a commander's night banquet · overlook it · reprimand for discipline
  {
    id: 'nmx_jm30',
    from: '密报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 1 }, hint: '' },
      { t: '', effect: { authority: 1, army: -1 }, hint: '' },
    ],
  },
  // a commander asks a hereditary command for his twelve-year-old son · refuse until the boy is grown · grant it
  {
    id: 'nmx_jm31',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: 1, wenguan: -1 }, hint: '' },
    ],
  },
  // the commander feigns illness on the eve of a march · take his tally and hand command to the deputy · delay five days for a physician
  {
    id: 'nmx_jm33',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: -2 }, hint: '' },
    ],
  },
  // a garrison refuses to move to a new post · set a deadline on pain of its pay · send another garrison instead
  {
    id: 'nmx_jm34',
    from: '行人司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: -2 }, hint: '' },
      { t: '', effect: { army: 1, authority: -2 }, hint: '' },
    ],
  },
  // a commander keeps opera troupes dressed like the palace's · order the troupes disbanded · ignore it
  {
    id: 'nmx_jm35',
    from: '给事中',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // a general who surrendered earlier writes ambiguous letters to the north · promote him into the court's guard to watch him · keep trusting him
  {
    id: 'nmx_jm36',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, authority: 1 }, hint: '' },
      { t: '', effect: { army: 1, intel: -2 }, hint: '' },
    ],
  },
  // two garrisons fight over a ferry with dozens of casualties · behead the ringleaders of both · mediate and divide the ferry
  {
    id: 'nmx_jm37',
    from: '五军府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, army: -2 }, hint: '' },
      { t: '', effect: { army: 1 }, hint: '' },
    ],
  },
  // a veteran general lies dying and his kin eye his command · send a minister to settle the succession · wait and see
  {
    id: 'nmx_jm40',
    from: '密探',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { authority: -1 }, hint: '' },
    ],
  },
]
