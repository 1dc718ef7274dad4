import { hasSon } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { bySea } from '../when'

// 名分、谥号、用人

export const NAMES_AND_POSTS: readonly MemorialRow[] = [
  // examiners split over the reading of the examination theme and the results cause uproar · admit both sides' candidates · follow one reading and fail the extremists
  {
    id: 'nmx_dz02',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -2, wenguan: -1 }, hint: '' },
    ],
  },
  // students of the national academy agitate against the court · receive their delegates and adopt a point or two · discipline the rector and expel the leaders
  {
    id: 'nmx_dz05',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, zhengtong: 2 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: -2, partyHeat: 1 }, hint: '' },
    ],
  },
  // a quarrel over a martyred minister's posthumous name · grant the honourable name · defer and review his life
  {
    id: 'nmx_dz06',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 3, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -1 }, hint: '' },
    ],
  },
  // a capable frontier man with a tainted past against a man of clean repute · appoint the frontier man · appoint the man of repute
  {
    id: 'nmx_dz11',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, wenguan: -1 }, hint: '' },
      { t: '', effect: { wenguan: 2, army: -1 }, hint: '' },
    ],
  },
  // a noble claims precedence over a minister at the great sacrifice · keep the old order · grant him precedence
  {
    id: 'nmx_dz13',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, xungui: -2 }, hint: '' },
      { t: '', effect: { xungui: 3, wenguan: -2 }, hint: '' },
    ],
  },
  // civil officials oppose ennobling a general · ennoble him · wait for a greater victory
  {
    id: 'nmx_dz15',
    from: '兵科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, wenguan: -2 }, hint: '' },
      { t: '', effect: { wenguan: 1, army: -1 }, hint: '' },
    ],
  },
  // whether a retired minister with a stained old age enters the shrine of local worthies · enshrine him · wait for opinion to settle
  {
    id: 'nmx_dz16',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -1 }, hint: '' },
    ],
  },
  // whether to recall dismissed officials · recall them case by case · recall none
  {
    id: 'nmx_dz18',
    from: '吏科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 3, partyHeat: 2 }, hint: '' },
      { t: '', effect: { partyHeat: -2, wenguan: -1 }, hint: '' },
    ],
  },
  // the scale of a princess's household at her marriage (a daughter of a princely house (郡主)) · lavish · frugal
  {
    id: 'nmx_dz20',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -5, xungui: 2, zhengtong: 1 }, hint: '' },
      { t: '', effect: { neichu: -1, people: 2, xungui: -1 }, hint: '' },
    ],
  },
  // whether a general amnesty covers corrupt officials · all but the corrupt · everyone
  {
    id: 'nmx_dz21',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 2, wenguan: -1 }, hint: '' },
      { t: '', effect: { people: 1, authority: -1 }, hint: '' },
    ],
  },
  // the factions each nominate the prince's tutors · appoint tutors of both sides · one steady tutor alone
  {
    id: 'nmx_dz25',
    from: '礼科',
    title: '',
    if: hasSon,
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -2 }, hint: '' },
    ],
  },
  // a supreme commander takes a commoner onto his staff · allow it · he must take office first
  {
    id: 'nmx_dz26',
    from: '兵部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, wenguan: -1 }, hint: '' },
      { t: '', effect: { wenguan: 1, army: -1 }, hint: '' },
    ],
  },
  // whether a frontier official in mourning is called back to duty · call him back · allow the full mourning and find a substitute
  {
    id: 'nmx_dz28',
    from: '吏科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 2, wenguan: -1, partyHeat: 1 }, hint: '' },
      { t: '', effect: { wenguan: 2, army: -2 }, hint: '' },
    ],
  },
  // provision for the orphans of remonstrators who died in an earlier purge · provide for them with posthumous titles · titles only
  {
    id: 'nmx_dz29',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 3, wenguan: 2, treasury: -3 }, hint: '' },
      { t: '', effect: { zhengtong: 1 }, hint: '' },
    ],
  },
  // enshrining a great scholar of the dynasty in the Confucian temple · enshrine him · defer
  {
    id: 'nmx_dz30',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 2, partyHeat: 1 }, hint: '' },
      { t: '', effect: { partyHeat: -1 }, hint: '' },
    ],
  },
  // whether the Zheng house's sea forces are loyal volunteers or pirates · recognise and pay them as volunteers · declare them pirates with a deadline to submit
  {
    id: 'nmx_dz31',
    from: '兵科',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { army: 1, treasury: -3, foreign: 1 }, hint: '' },
      { t: '', effect: { authority: 2, foreign: -2 }, hint: '' },
    ],
  },
  // the style of examination essays: practical statecraft or pure form · practical statecraft · pure form
  {
    id: 'nmx_dz33',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1, army: 1 }, hint: '' },
      { t: '', effect: { wenguan: 2, partyHeat: -1 }, hint: '' },
    ],
  },
  // offices for the sons of ministers who died for the dynasty · by ability · for all of them
  {
    id: 'nmx_dz34',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 1, zhengtong: 2 }, hint: '' },
      { t: '', effect: { zhengtong: 3, wenguan: -1 }, hint: '' },
    ],
  },
  // lavish or frugal rites for the empress dowager's funeral (a consort of an earlier reign (太妃), for nobody living may be buried) · lavish · frugal
  {
    id: 'nmx_dz36',
    from: '礼科',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, zhengtong: 3, people: -1 }, hint: '' },
      { t: '', effect: { treasury: -3, people: 2, zhengtong: 1 }, hint: '' },
    ],
  },
  // letting imperial clansmen sit the examinations · allow it in a separate list · keep the ancestral ban
  {
    id: 'nmx_dz39',
    from: '翰林院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 2, wenguan: -1 }, hint: '' },
      { t: '', effect: { wenguan: 1, zhengtong: -1 }, hint: '' },
    ],
  },
  // a drunken noble breaks court etiquette · fine him · impeach and punish him severely
  {
    id: 'nmx_dz40',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { authority: 1, xungui: -1 }, hint: '' },
      { t: '', effect: { authority: 3, xungui: -3 }, hint: '' },
    ],
  },
]
