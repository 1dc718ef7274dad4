import type { StreetEvent } from '../../form'
import { answered, inCold, known, liaodongAtWar } from '../../when'
import { ALL } from '../../zones'

// 行商、赶车的、抬轿的、走镖的

export const MERCHANTS: readonly StreetEvent[] = [
  // A southern silk merchant groans under the canal customs' levies · ask the names of the levies · suggest another trade
  {
    id: 'pk2_cg_18',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A Shanxi merchant asks keen prices of iron pots, powder and fodder · befriend him and draw out his dealings · only remember his face · not your affair
  {
    id: 'pk2_cg_22',
    zone: ['chaguan'],
    w: 7,
    when: liaodongAtWar,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old caravan guard drinks alone; his escort house has closed · drink with him and hear the trade's tales · ask him to escort a shipment
  {
    id: 'pk2_jg_02',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', meets: ['biaotou', '老镖头'], back: ['biaotou:comeback', 5], say: '' },
    ],
  },
  // A salt merchant's banquet is paid for by a man in official boots · memorise the official's looks · talk salt licences with the merchant
  {
    id: 'pk2_jg_04',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Near New Year a bookkeeper weeps over a year's withheld wages · write him a complaint for the prefecture · lend him five taels for the holidays · say the yamen cannot help
  {
    id: 'pk2_jg_07',
    zone: ['jiuguan'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // Canal workers take up a boat-haulers' chant together · treat the whole room to a drink · listen and leave
  {
    id: 'pk2_jg_08',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { people: 1 }, say: '' },
      { t: '', page: ['rw_caohao'], say: '' },
    ],
  },
  // A horse dealer passes off a worn-out army horse as a prince's mount · ask where he gets army horses · expose the horse
  {
    id: 'pk2_jg_09',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A drunk fur trader blurts out that his goods come from beyond the pass · pour him more and keep him talking · note his inn · ask nothing
  {
    id: 'pk2_jg_16',
    zone: ['jiuguan'],
    w: 7,
    when: liaodongAtWar,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A man back from the lands beyond the western pass tells of the steppe · toast him · ask about the trade routes
  {
    id: 'pk2_jg_17',
    zone: ['jiuguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['rw_zouxikou'], say: '' },
      { t: '', page: ['rw_zouxikou'], say: '' },
    ],
  },
  // A Mongol drinks outside beside his horse in the cold wind · bring him in and shelter the horse · ask about the steppe
  {
    id: 'pk2_jg_22',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // An old sedan bearer who has carried ministers and convicts waits for fares · hire his chair for a stretch · ask about his most memorable passenger
  {
    id: 'pk2_zy_02',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An armed escort convoy under a loyalty banner rolls in · stand aside and watch · ask the escort chief his route
  {
    id: 'pk2_zy_06',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A grain carter curses the tolls taken at every barrier on his road · ask about each toll post on the way · comfort him
  {
    id: 'pk2_zy_09',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A merchant from the western caravan roads arrives with camels after eight months · help him through the entry formalities · ask about the road he came by
  {
    id: 'pk2_zy_25',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, page: ['rw_hushang'], say: '' },
      { t: '', page: ['rw_hushang'], say: '' },
    ],
  },
  // The old sedan bearer, worn out, can carry no longer · give him money to live on · ask what he will do now
  {
    id: 'pk2_zy_26',
    zone: ['zhengyang'],
    w: 6,
    when: answered('pk2_zy_02'),
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // a familiar shopkeeper laments that nobody dares spend any more · tells him to hold on · admits not knowing
  {
    id: 'pk2_ty_08',
    zone: ALL,
    w: 6,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // an old acquaintance invites the emperor to his son's wedding · accepts · declines and sends a gift
  {
    id: 'pk2_ty_18',
    zone: ALL,
    w: 7,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, say: '' },
      { t: '', hint: '些许碎银', fx: { ry: 1 }, say: '' },
    ],
  },
]
