import type { StreetEvent } from '../../form'
import { all, inCold, known, rebelsAbout, since } from '../../when'
import { ALL } from '../../zones'

// 讨饭的、化缘的、上了年纪的

export const POOR: readonly StreetEvent[] = [
  // Two old players ask the stranger to judge a disputed endgame · show them the winning move · say he does not play
  {
    id: 'pk2_cg_09',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old nun begs for her fallen convent roof while an idler jeers · give alms and silence the idler · ask how many live there and what fell · keep out of it
  {
    id: 'pk2_cg_12',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // The stranger's old chess partner died in the night · go to his house to mourn · settle what he owed the house
  {
    id: 'pk2_cg_19',
    zone: ['chaguan'],
    w: 6,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { ry: 2, know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A freezing old man lies at the door; the owner wants him gone · bring him in for hot tea · pay the owner to shelter him a night · walk away
  {
    id: 'pk2_cg_21',
    zone: ['chaguan'],
    w: 6,
    when: inCold,
    text: '',
    choices: [
      { t: '', fx: { ry: 2, qi: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { qi: -1 }, say: '' },
    ],
  },
  // Shaanxi men whisper of drought and rebel bands at home · keep listening unnoticed · tell them where the capital's relief kitchen is · avoid their table
  {
    id: 'pk2_jg_03',
    zone: ['jiuguan'],
    w: 7,
    when: all(since(1629), rebelsAbout),
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A foreign monk begs at the door and nobody gives · invite him in for a meatless meal · give him a few coins
  {
    id: 'pk2_jg_13',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1 }, page: ['rw_fanseng'], say: '' },
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, page: ['rw_fanseng'], say: '' },
    ],
  },
  // An old drinker insists on repaying a loan for medicine · accept to ease his mind · refuse it
  {
    id: 'pk2_jg_15',
    zone: ['jiuguan'],
    w: 6,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
    ],
  },
  // A freezing beggar boy wraps a puppy in his only coat · buy him two hot buns · ask after his parents · give a few coins and go
  {
    id: 'pk2_tq_07',
    zone: ['tianqiao'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
    ],
  },
  // An old beggar, once a licentiate and clerk, tells of his fall · buy him a full meal · ask how he fell
  {
    id: 'pk2_tq_28',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // In the snow the beggars' headman shares out the begging pitches · give him a string of cash to look after the old folk and the children · ask how many people he leads
  {
    id: 'pk2_zy_07',
    zone: ['zhengyang'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A veteran night watchman eats by the wall after his last watch · talk with him about the city at night · ask what he fears most at night
  {
    id: 'pk2_zy_08',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['rw_gengfu'], say: '' },
      { t: '', page: ['rw_gengfu'], say: '' },
    ],
  },
  // A lost countryman whose dialect nobody understands looks for his relatives · show him the way · hand him to the gate soldiers for directions
  {
    id: 'pk2_zy_16',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // An old monk begs alms to rebuild a collapsed bridge that three villages need · pay for the bridge · note the bridge for the ministry of works
  {
    id: 'pk2_zy_28',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', price: 2, poor: '桥要二万两，你的荷包还过不了河。', fx: { ry: 2, qi: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // an old monk begs alms to rebuild a ruined war-god temple · gives alms · asks what temples are good for in hard times
  {
    id: 'pk2_ty_02',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // a column of famished refugees, an old man carrying his mother · gives money and dry food · asks about their home province · takes another street
  {
    id: 'pk2_ty_09',
    zone: ALL,
    w: 7,
    when: all(since(1632), rebelsAbout),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, qi: 1 }, say: '' },
      { t: '', fx: { intel: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // an old watchman heard a host marching near the city-god temple · asks what he heard · says he misheard
  {
    id: 'pk2_ty_12',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // an old beggar recognises the emperor's street alias from a bowl of noodles · says he remembers and asks after him · says he does not remember
  {
    id: 'pk2_ty_13',
    zone: ALL,
    w: 6,
    know: 2,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // a provincial asks the way to the palace, scorning its ruler · speaks with him · shows the way and leaves
  {
    id: 'pk2_ty_14',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', say: '' },
    ],
  },
]
