import type { MemorialRow } from '../../../court/memorials/row'
import { lost } from '../when'

// 官、礼、书：没有土地的朝廷，名分最大

export const FIRST_RITES: readonly MemorialRow[] = [
  // holding the civil examinations · hold them in a borrowed hall · no examination, save the rice
  {
    id: 'nm_keju',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 6, zhengtong: 5, treasury: -8 }, hint: '' },
      { t: '', effect: { treasury: 3, wenguan: -4 }, hint: '' },
    ],
  },
  // imperial clansmen fleeing south · stipends by rank · land instead of stipends
  {
    id: 'nm_zongfan',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -10, zhengtong: 4, wenguan: 2 }, hint: '' },
      { t: '', effect: { treasury: -3, zhengtong: -3 }, hint: '' },
    ],
  },
  // officials without robes attend the audience in borrowed ones, by turns · cloth for one robe each · attend in plain dress, all of them
  {
    id: 'nm_yamian',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, wenguan: 4 }, hint: '' },
      { t: '', effect: { zhengtong: -2, wenguan: 1 }, hint: '' },
    ],
  },
  // arches for the loyal and the filial: many cases, no stone · a wooden board at each door · one stone for all names
  {
    id: 'nm_jingbiao',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, zhengtong: 3 }, hint: '' },
      { t: '', effect: { treasury: -6, zhengtong: 5, wenguan: 1 }, hint: '' },
    ],
  },
  // the great sacrifice lacks an ox, and half of the musicians · hold it with what there is · wait until it can be done in full
  {
    id: 'nm_jisi',
    from: '礼部·太常寺',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 4, wenguan: -1 }, hint: '' },
      { t: '', effect: { zhengtong: -3, wenguan: 2 }, hint: '' },
    ],
  },
  // retired officials at home could lead their counties · give them seals without pay · ask them for money only
  {
    id: 'nm_xiangshen',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 4, zhengtong: 2, authority: -1 }, hint: '' },
      { t: '', effect: { treasury: 6, wenguan: -3 }, hint: '' },
    ],
  },
  // scholars ask to revive their lecture society · let them meet · no societies in wartime
  {
    id: 'nm_xueshi',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 5, zhengtong: 3, partyHeat: 4 }, hint: '' },
      { t: '', effect: { wenguan: -3 }, hint: '' },
    ],
  },
  // women who kept school and farm going while the men were at war ask for the same arch as chaste widows · grant it by a new rule · the old rule names widows only
  {
    id: 'nm_jiefu',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 2, people: 3, wenguan: -2 }, hint: '' },
      { t: '', effect: { wenguan: 2, people: -2 }, hint: '' },
    ],
  },
  // posthumous names for the dead: the word 忠 runs out · name each after what he did · one name for all of them
  {
    id: 'nm_wenzhong',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 5, wenguan: 3, energy: -3 }, hint: '' },
      { t: '', effect: { zhengtong: 2, wenguan: -2 }, hint: '' },
    ],
  },
  // a tomb guard walked here from the founder's tomb with a pine seedling · plant it by the seat and bow north · send him back to keep watch, with money
  {
    id: 'nm_xiaoling',
    from: '礼部',
    title: '',
    if: lost('南直隶'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -2, zhengtong: 6 }, hint: '' },
      { t: '', effect: { treasury: -3, zhengtong: 2, intel: 2 }, hint: '' },
    ],
  },
  // a youth says that he is the late emperor's heir, and knows too much for a liar · question him in public before the old eunuchs · a quiet monastery and a pension, no verdict
  {
    id: 'nm_taizi',
    from: '锦衣卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 4, wenguan: 2, energy: -3 }, hint: '' },
      { t: '', effect: { treasury: -2, zhengtong: -3 }, hint: '' },
    ],
  },
  // the court music has lost its masters; two blind men still know the pieces · they teach twelve boys · drums will do
  {
    id: 'nm_liqin',
    from: '礼部·教坊司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, zhengtong: 4 }, hint: '' },
      { t: '', effect: { army: 1, zhengtong: -2 }, hint: '' },
    ],
  },
  // students petition to join the army · let them go, as clerks and soldiers · back to their books
  {
    id: 'nm_taixue',
    from: '国子监祭酒',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { troops: 0.2, wenguan: 3, zhengtong: 2 }, hint: '' },
      { t: '', effect: { wenguan: 2, people: -1 }, hint: '' },
    ],
  },
  // men appointed by the fallen capital's court come with its patents: do they count? · every patent counts, posts by merit · all begin anew
  {
    id: 'nm_jiuming',
    from: '吏部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 5, treasury: -6 }, hint: '' },
      { t: '', effect: { wenguan: -4, authority: 2 }, hint: '' },
    ],
  },
  // petitioners pay the door-keepers of five offices before one reads their paper · one door, one day a week, the emperor's own man at it · fix the fee and post it
  {
    id: 'nm_huoxi',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 3, wenguan: -3 }, hint: '' },
      { t: '', effect: { treasury: 3, wenguan: 1, people: -1 }, hint: '' },
    ],
  },
  // impeachment on hearsay · hearsay may be written · who accuses must prove
  {
    id: 'nm_zoushu2',
    from: '各道御史',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 3, partyHeat: 3 }, hint: '' },
      { t: '', effect: { authority: 2, wenguan: -2, partyHeat: -3 }, hint: '' },
    ],
  },
  // graduates of the last northern examination have no posts: forty men share one inn · send them out as acting magistrates · let them teach until there is a post
  {
    id: 'nm_jinshi2',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { wenguan: 5, treasury: -5 }, hint: '' },
      { t: '', effect: { wenguan: -3, people: 2 }, hint: '' },
    ],
  },
  // the family of a minister who died for the city asks where he is buried; nobody knows · send men to search for him · a grave with his robe in it
  {
    id: 'nm_zhongchen',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -3, zhengtong: 6 }, hint: '' },
      { t: '', effect: { treasury: -1, zhengtong: 3 }, hint: '' },
    ],
  },
  // the court has eleven books; scholars offer to copy theirs from memory · paper and rice for them · borrow from the monasteries
  {
    id: 'nm_dushu2',
    from: '国子监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, wenguan: 5, zhengtong: 1 }, hint: '' },
      { t: '', effect: { wenguan: 1 }, hint: '' },
    ],
  },
]
