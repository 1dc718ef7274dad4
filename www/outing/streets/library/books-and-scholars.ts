import type { StreetEvent } from '../../form'
import { seaJustOpened } from '../../when'
import { ALL } from '../../zones'

// 读书的、卖书的、考不中的

export const SCHOLARS: readonly StreetEvent[] = [
  // A poor scholar who polishes essays for tea has a plan to settle the realm · hear the plan · tell him to put his own life in order first · then: the plan: survey the land and even out the levies · take his name to recommend him to an office · show him three flaws in the plan
  {
    id: 'pk2_cg_06',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', next: 'cg06b', say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
    scenes: {
      cg06b: {
        text: '',
        choices: [
          { t: '', fx: { know: 2 }, meets: ['xiucai2', '献策秀才'], back: ['xiucai2:cewen', 6], say: '' },
          { t: '', fx: { know: 1 }, say: '' },
        ],
      },
    },
  },
  // A peddler sells hand-copied court gazettes full of errors · buy one · warn him of the trouble errors bring
  {
    id: 'pk2_cg_11',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A Hui stationer, fifth generation in the capital, sells fine paper · buy a ream · ask about the western trade
  {
    id: 'pk2_cg_13',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, page: ['rw_huihui'], say: '' },
      { t: '', say: '' },
    ],
  },
  // A penniless examination candidate sleeps on the benches · pay half a month's lodging · test him with an essay · leave him undisturbed
  {
    id: 'pk2_cg_26',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A drunk scholar, thrice turned away by patrons, recites a loyalty poem and weeps · console him · take his name
  {
    id: 'pk2_jg_10',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', meets: ['shusheng', '醉书生'], back: ['shusheng:intro', 6], say: '' },
    ],
  },
  // An old book buyer says Song prints are sold as kindling · buy the cartload · ask how many such books survive
  {
    id: 'pk2_ll_02',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', price: 2, poor: '你问了价，摸了摸荷包，作罢。', page: ['rw_songban'], say: '' },
      { t: '', page: ['rw_songban'], say: '' },
    ],
  },
  // A poor boy studies rubbings he cannot afford · buy him the cheapest rubbing · ask the shop boy to allow him to look
  {
    id: 'pk2_ll_05',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
    ],
  },
  // A retired academician sells his own library to eat · buy books and pay extra · ask why he sells
  {
    id: 'pk2_ll_07',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A bleak old verse chills a poetry gathering · cap it with a fitting line · listen and leave
  {
    id: 'pk2_ll_11',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A peddler shows banned books to trusted customers · buy one · warn him of the risk
  {
    id: 'pk2_ll_12',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { intel: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // A poor scholar sells books he copied by hand · commission a copy of a classic history · ask why he does not print
  {
    id: 'pk2_ll_18',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old provincial graduate mourns his family's fading degrees · console him · buy the grandson good ink
  {
    id: 'pk2_ll_23',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A bibliophile is three coins short for a unique copy · pay the coins · ask what the book is
  {
    id: 'pk2_ll_25',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
      { t: '', page: ['rw_guben'], say: '' },
    ],
  },
  // an old pedant blames the disorder on too little reading · argues with him · hears him out
  {
    id: 'pk2_ty_19',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A literate old man reads the posted notices aloud and explains them · hear him to the end · ask what the people care about most
  {
    id: 'pk2_zy_15',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A graduate leaves for the examinations while his family weeps at the gate · wish him success · watch the parting
  {
    id: 'pk2_zy_19',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A news hawker cries that the sea ban has been lifted · buy a sheet to see how it is told · ask where the news came from
  {
    id: 'pk2_zy_27',
    zone: ['zhengyang'],
    w: 7,
    when: seaJustOpened,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // At a scholars' poetry party a hired singer puts down a flippant versifier · applaud her · sit in on the party
  {
    id: 'pk2_bd_02',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A failed candidate weeps drunk at a railing while a singer quietly pours tea · console him · leave him to drink and sleep it off
  {
    id: 'pk2_bd_09',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
