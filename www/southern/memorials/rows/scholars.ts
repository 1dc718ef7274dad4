import type { MemorialRow } from '../../../court/memorials/row'

// 士林、书院、书坊

export const SCHOLARS: readonly MemorialRow[] = [
  // a literary society's mass meeting that passes judgement on the ministers · send an observer, do not interfere · forbid societies
  {
    id: 'nmx_ql01',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, intel: 2 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: -3, partyHeat: 2 }, hint: '' },
    ],
  },
  // renowned scholars decline the court's summons · invite them again with greater courtesy · drop the summons
  {
    id: 'nmx_ql02',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, treasury: -1 }, hint: '' },
      { t: '', effect: { wenguan: -1 }, hint: '' },
    ],
  },
  // an academy's lecture meetings touch on current affairs · allow lectures, forbid attacks on the court · every lecture meeting registered with the authorities
  {
    id: 'nmx_ql03',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { authority: 1, wenguan: -1 }, hint: '' },
    ],
  },
  // a commoner walks a thousand li to present a petition · accept it by special edict and receive him · send him home as the rules require
  {
    id: 'nmx_ql04',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 2, wenguan: 1 }, hint: '' },
      { t: '', effect: { wenguan: -1 }, hint: '' },
    ],
  },
  // printed collections mocking the government sell everywhere · destroy the printing blocks, spare the writers · ignore them
  {
    id: 'nmx_ql05',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, wenguan: -1 }, hint: '' },
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
    ],
  },
  // candidates ask for the provincial examinations to be held again · hold them where possible · wait for calmer days
  {
    id: 'nmx_ql06',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, wenguan: 3, zhengtong: 2 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // recluse scholars of the previous reign refuse to serve and write against the new court · honour them and leave them in peace · press them and punish refusal
  {
    id: 'nmx_ql07',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 3, wenguan: 1 }, hint: '' },
      { t: '', effect: { authority: 1, wenguan: -3, zhengtong: -2 }, hint: '' },
    ],
  },
  // students lament at the Confucian temple against a corrupt magistrate · try the magistrate, pardon the students · strip the leaders of their student status
  {
    id: 'nmx_ql08',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, people: 2, authority: 1 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: -3 }, hint: '' },
    ],
  },
  // a minister impeached for his love of calligraphy and paintings · officials' pastimes are their own affair · have the collection handed in
  {
    id: 'nmx_ql09',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { partyHeat: -1, wenguan: 1 }, hint: '' },
      { t: '', effect: { authority: 1, wenguan: -1 }, hint: '' },
    ],
  },
  // a birthday anthology for a great official mixes flattery and satire · leave it alone · have the poems examined
  {
    id: 'nmx_ql10',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1 }, hint: '' },
      { t: '', effect: { intel: 1, wenguan: -2 }, hint: '' },
    ],
  },
  // Western calendar mathematics taught at the academy · teach both methods · drop the Western method
  {
    id: 'nmx_ql11',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, intel: 1 }, hint: '' },
      { t: '', effect: { wenguan: -1, partyHeat: -1 }, hint: '' },
    ],
  },
  // a gentlewoman's poems and essays are printed and widely read · praise her talent · bid her withdraw from view
  {
    id: 'nmx_ql12',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1, people: 1 }, hint: '' },
      { t: '', effect: { authority: 1, wenguan: -1 }, hint: '' },
    ],
  },
  // false residence claims at a county entrance examination nearly end in a brawl · expose the impostors, natives first · separate places for settlers' sons
  {
    id: 'nmx_ql13',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, people: 1 }, hint: '' },
      { t: '', effect: { treasury: -1, wenguan: 1 }, hint: '' },
    ],
  },
  // an aged scholar carries a geographical treatise three thousand li to the court · reward him, shelve the book in the palace library · accept it with a cup of tea
  {
    id: 'nmx_ql14',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, wenguan: 2, zhengtong: 1 }, hint: '' },
      { t: '', effect: { wenguan: 1 }, hint: '' },
    ],
  },
  // death of the academy's old chancellor, followed to his grave by a thousand scholars · an envoy to sacrifice, posthumous rank and name · the customary grant
  {
    id: 'nmx_ql15',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -1, wenguan: 2, zhengtong: 1 }, hint: '' },
      { t: '', effect: { wenguan: 1 }, hint: '' },
    ],
  },
  // thirty scholars volunteer for the army · take them onto the commanders' staffs · urge them back to their books
  {
    id: 'nmx_ql16',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 1, wenguan: 2 }, hint: '' },
      { t: '', effect: { wenguan: 1, army: -1 }, hint: '' },
    ],
  },
  // a prefecture asks to compile its gazetteer · fund it · defer it, spend little
  {
    id: 'nmx_ql17',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, wenguan: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // teaching posts vacant and school temples in ruins · fill the posts and rebuild · wait until the war eases
  {
    id: 'nmx_ql18',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, wenguan: 3 }, hint: '' },
      { t: '', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // bribery uncovered at the provincial examination · a thorough inquiry, the examiners punished · fail the cheating candidates only
  {
    id: 'nmx_ql19',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 3, wenguan: 2 }, hint: '' },
      { t: '', effect: { wenguan: -1, partyHeat: 1 }, hint: '' },
    ],
  },
  // a privately printed news sheet outsells the court gazette · read it and adopt what is sound · close the printers
  {
    id: 'nmx_ql20',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 3, wenguan: 1 }, hint: '' },
      { t: '', effect: { authority: 1, wenguan: -2 }, hint: '' },
    ],
  },
  // a proposal for military schools that teach scholars riding and archery · found them · no, the ranks train their own officers
  {
    id: 'nmx_ql21',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, army: 2, wenguan: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // a new play on the lost realm divides opinion · permit performances · ban it
  {
    id: 'nmx_ql22',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 2, zhengtong: 1 }, hint: '' },
      { t: '', effect: { authority: 1, people: -1 }, hint: '' },
    ],
  },
  // a prefecture's great library burned in the war · seek lost books and rebuild · record the loss only
  {
    id: 'nmx_ql23',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, wenguan: 3 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // travelling scholars write of the people's hardship in the ravaged lands · pass their findings to the offices concerned · rebuke them for idling
  {
    id: 'nmx_ql24',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 2, people: 1, wenguan: 1 }, hint: '' },
      { t: '', effect: { wenguan: -2 }, hint: '' },
    ],
  },
  // the gentry propose charity schools in every county · run them jointly with the gentry · wait for peace
  {
    id: 'nmx_ql25',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, people: 3, wenguan: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
]
