import type { MemorialRow } from '../../../court/memorials/row'

// 党争、弹劾、旧案

export const PARTIES: readonly MemorialRow[] = [
  // censors revive two palace cases forty years old · seal the old cases · put them to open debate at court
  {
    id: 'nmx_dz01',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { partyHeat: -3 }, hint: '' },
      { t: '', effect: { partyHeat: 2, wenguan: 1 }, hint: '' },
    ],
  },
  // a censor impeaches the chief grand secretary for packing the offices · keep him and rebuke the censor · grant him leave and pursue no one
  {
    id: 'nmx_dz03',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1, partyHeat: 3 }, hint: '' },
      { t: '', effect: { partyHeat: -2 }, hint: '' },
    ],
  },
  // the capital evaluation becomes a factional weapon · have palace eunuchs review the lists · keep the lists and dismiss only the worst
  {
    id: 'nmx_dz04',
    from: '吏科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, partyHeat: -2 }, hint: '' },
      { t: '', effect: { wenguan: -2, partyHeat: 2 }, hint: '' },
    ],
  },
  // two factions each nominate the commander for the front · take the abler man whatever his faction · neither, choose a steady veteran
  {
    id: 'nmx_dz07',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, partyHeat: 2 }, hint: '' },
      { t: '', effect: { partyHeat: -1, army: -1 }, hint: '' },
    ],
  },
  // recovering the loot of the old eunuch faction reaches a dead man's grandson · stop at the guilty themselves · pursue it to the root
  {
    id: 'nmx_dz08',
    from: '刑科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: -2 }, hint: '' },
      { t: '', effect: { treasury: 5, partyHeat: 3 }, hint: '' },
    ],
  },
  // an anonymous list accusing twenty officials is dropped in the petition box · burn it and reassure the officials · find the writer in secret
  {
    id: 'nmx_dz09',
    from: '通政司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { partyHeat: -3, authority: 1 }, hint: '' },
      { t: '', effect: { intel: 2, partyHeat: 2 }, hint: '' },
    ],
  },
  // a lecture before the throne is read as an attack on a powerful minister · praise the lecturer's candour · change the text lectured on
  {
    id: 'nmx_dz10',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -1 }, hint: '' },
    ],
  },
  // censors impeach one another in a flood of memorials · examine those with evidence and shelve the rest · rebuke them all
  {
    id: 'nmx_dz12',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { partyHeat: -2, intel: 1 }, hint: '' },
      { t: '', effect: { authority: 1, partyHeat: 1 }, hint: '' },
    ],
  },
  // the court assizes overturn a great verdict · allow it and demote the first judges · uphold the old verdict
  {
    id: 'nmx_dz14',
    from: '刑科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, wenguan: 1, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -1, people: -2 }, hint: '' },
    ],
  },
  // a regional inspector and a grand coordinator impeach each other · demote both and post them apart · order them to work together
  {
    id: 'nmx_dz17',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, people: 1 }, hint: '' },
      { t: '', effect: { partyHeat: 1 }, hint: '' },
    ],
  },
  // how the records of the past reign should treat the eunuch dictator · write it straight · soften it
  {
    id: 'nmx_dz19',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 2, wenguan: 1, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -2, zhengtong: -1 }, hint: '' },
    ],
  },
  // a lost battle reported in evasive words · report it truthfully · soften the wording
  {
    id: 'nmx_dz22',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, intel: 2, army: -1 }, hint: '' },
      { t: '', effect: { army: 1, intel: -1 }, hint: '' },
    ],
  },
  // southern and northern officials accuse each other over appointments · proclaim that merit alone counts · fix regional quotas
  {
    id: 'nmx_dz23',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { partyHeat: -2, wenguan: 1 }, hint: '' },
      { t: '', effect: { partyHeat: 1 }, hint: '' },
    ],
  },
  // how far censors may impeach on hearsay · hearsay goes unpunished · a false impeachment costs rank
  {
    id: 'nmx_dz24',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: -2 }, hint: '' },
    ],
  },
  // the secret police and the justice offices fight over a case · the justice offices try it, the secret police assist · the secret police try it, the judges sign
  {
    id: 'nmx_dz27',
    from: '刑科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, eunuch: -2 }, hint: '' },
      { t: '', effect: { eunuch: 3, wenguan: -3, authority: 1 }, hint: '' },
    ],
  },
  // reviewing a case that a former emperor decided himself · allow the review · leave the imperial verdict
  {
    id: 'nmx_dz32',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: -1, people: 2, intel: 1 }, hint: '' },
      { t: '', effect: { authority: 2, people: -2 }, hint: '' },
    ],
  },
  // limits on the secret police's watch over officials · cases of gentry go first to the courts · no limits
  {
    id: 'nmx_dz35',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 3, eunuch: -2 }, hint: '' },
      { t: '', effect: { eunuch: 2, intel: 2, wenguan: -2 }, hint: '' },
    ],
  },
  // secret peace feelers to the enemy leak out · call it a mere holding policy and go on in secret · drop all talk of peace
  {
    id: 'nmx_dz37',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -2, army: 1, intel: -2 }, hint: '' },
    ],
  },
  // governors and inspectors contradict each other's evaluations · send ministers to review them · judge by revenue and crime records
  {
    id: 'nmx_dz38',
    from: '吏科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, wenguan: 1 }, hint: '' },
      { t: '', effect: { intel: 1, partyHeat: -1 }, hint: '' },
    ],
  },
]
