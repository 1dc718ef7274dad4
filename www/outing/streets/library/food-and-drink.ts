import { S } from '../../../core/state'
import type { StreetEvent } from '../../form'
import { inCold, inQuarter } from '../../when'
import { ALL } from '../../zones'

// 吃喝的行当：跑堂、掌勺、酿酒、摊贩

export const FOOD: readonly StreetEvent[] = [
  // The room talks of rice prices; one man's family is near hunger · quietly pay his tea and leave him silver · ask where the grain route was cut · only listen
  {
    id: 'pk2_cg_05',
    zone: ['chaguan'],
    w: 7,
    when: () => S.grain < 320,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // The tea waiter warns of a man by the window who listens to everyone · tip the waiter a string of cash · stare the listener down
  {
    id: 'pk2_cg_07',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { know: 1 }, say: '' },
      {
        t: '',
        luck: [
          { p: 5, fx: { intel: 2 }, say: '' },
          { p: 5, say: '' },
        ],
      },
    ],
  },
  // The waiter scalds an old gentleman's costly robe and kneels in terror · pay for the cloth to spare the waiter · watch how the old man deals with it
  {
    id: 'pk2_cg_23',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Two idlers nearly fight over a chess game staked on a roast chicken · buy a chicken for both · watch
  {
    id: 'pk2_cg_27',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // The owner offers a packet of famous rock tea, sought even by palace eunuchs · buy it · ask which palace's eunuchs buy it · decline
  {
    id: 'pk2_cg_28',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', price: 1, poor: '茶香留人，荷包不留。', curio: { kind: '杂物', name: '大红袍茶' }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // The owner and the old brewer quarrel over cheap stale grain · speak up for the brewer's craft · propose good grain for good wine only
  {
    id: 'pk2_jg_06',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { know: 1 }, say: '' },
    ],
  },
  // The landlady faces freeloading bullies with a rolling pin · stand beside her · leave it to her
  {
    id: 'pk2_jg_14',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Cooks argue over the capital's best dish and ask for a judge · argue for roast duck in detail · praise every dish
  {
    id: 'pk2_jg_19',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['cs_kaoya'], say: '' },
      { t: '', fx: { know: 1 }, page: ['cs_kaoya'], say: '' },
    ],
  },
  // The shop posts a notice raising prices for dear rice · talk grain prices with the owner · pay extra for the wine
  {
    id: 'pk2_jg_21',
    zone: ['jiuguan'],
    w: 6,
    when: () => S.grain < 350,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
  // A regular drunkard, one coin short, clings to his jar · pay the coin · ask the waiter to give him credit
  {
    id: 'pk2_jg_23',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A sugar-figure blower enthrals a ring of children · buy figures for all the children · watch the whole show
  {
    id: 'pk2_tq_18',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, page: ['cs_tangren'], say: '' },
      { t: '', page: ['cs_tangren'], say: '' },
    ],
  },
  // A tea-porridge seller pours from his copper kettle with a flourish · drink a bowl · ask his daily sales
  {
    id: 'pk2_tq_34',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', page: ['cs_chatang'], say: '' },
      { t: '', fx: { know: 1 }, page: ['cs_chatang'], say: '' },
    ],
  },
  // Mooncake stalls line the gate before the mid-autumn festival · buy mooncakes for the guards · buy a clay rabbit figure
  {
    id: 'pk2_zy_12',
    zone: ['zhengyang'],
    w: 6,
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, army: 1 }, page: ['fw_zhongqiu'], say: '' },
      { t: '', hint: '些许碎银', page: ['fw_zhongqiu'], say: '' },
    ],
  },
  // Dragon Boat stalls sell rice dumplings, mugwort and coloured threads · buy rice dumplings · buy a bunch of mugwort
  {
    id: 'pk2_zy_22',
    zone: ['zhengyang'],
    w: 6,
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', page: ['fw_duanwu'], say: '' },
      { t: '', hint: '些许铜钱', fx: { qi: 1 }, page: ['fw_duanwu'], say: '' },
    ],
  },
  // a roast sweet-potato seller at a street corner · buys one · buys the whole barrel for the street children
  {
    id: 'pk2_ty_03',
    zone: ALL,
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', page: ['cs_baishu'], say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, page: ['cs_baishu'], say: '' },
    ],
  },
  // a steamed-bun seller pushes his steaming cart by · buys a few · asks how many he sells a day
  {
    id: 'pk2_ty_06',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', page: ['cs_chuibing'], say: '' },
      { t: '', fx: { know: 1 }, page: ['cs_chuibing'], say: '' },
    ],
  },
  // a candied-haw seller amid a crowd of longing children · buys one · buys a bunch for the children
  {
    id: 'pk2_ty_20',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', page: ['cs_tanghulu'], say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, page: ['cs_tanghulu'], say: '' },
    ],
  },
]
