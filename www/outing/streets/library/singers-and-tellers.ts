import type { StreetEvent } from '../../form'
import { known } from '../../when'

// 唱的、弹的、说的

export const SINGERS: readonly StreetEvent[] = [
  // A storyteller tells of the three great campaigns of the late emperor's reign · stay to the end and tip generously · leave after the tale
  {
    id: 'pk2_cg_04',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, page: ['rw_sandazheng'], say: '' },
      { t: '', page: ['rw_sandazheng'], say: '' },
    ],
  },
  // A blind singer sings drum ballads on today's officials · tip well after the ballad · note the officials he praises and blames
  {
    id: 'pk2_cg_24',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', page: ['fw_guci'], say: '' },
      { t: '', fx: { intel: 1 }, page: ['fw_guci'], say: '' },
    ],
  },
  // A zither player's string snaps during an ancient piece · ask him to restring and finish · ask the tune's history
  {
    id: 'pk2_ll_15',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', page: ['rw_guangling'], say: '' },
    ],
  },
  // A comic mocks muddled magistrates and misers to roaring laughter · stay to the end and tip well · ask where his jokes come from
  {
    id: 'pk2_tq_06',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A storyteller's tragic episode moves an old soldier to tears · comfort the soldier · hear the episode out
  {
    id: 'pk2_tq_23',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A blind old singer sings a lament of hardship · hear it out and tip · ask who taught him
  {
    id: 'pk2_tq_30',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 1, qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A mimic conjures a house fire with his voice alone · tip · ask how he trained
  {
    id: 'pk2_tq_32',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A former court-music virtuoso plays a martial pipa piece in a courtyard · go in and listen · listen at the gate and move on
  {
    id: 'pk2_bd_01',
    zone: ['badahu'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['rw_jiaofang'], say: '' },
      { t: '', page: ['rw_jiaofang'], say: '' },
    ],
  },
  // A troupe sings a famous love opera at a private party and the women weep · hear the act through · ask the troupe master whether the often-banned play is still safe to stage
  {
    id: 'pk2_bd_04',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', page: ['rw_mudanting'], say: '' },
      { t: '', fx: { know: 1 }, page: ['rw_mudanting'], say: '' },
    ],
  },
  // A faded celebrated beauty still polishes the poem fans of her heyday · call on her and hear about the old days · glance from afar and leave
  {
    id: 'pk2_bd_05',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // An old music master drills a girl whose fingers are worn raw · buy the girl a box of hand salve · ask him what he meant by his hard words
  {
    id: 'pk2_bd_08',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A madam hails the emperor by his street name and touts a new singer · go in and hear her · decline until another day
  {
    id: 'pk2_bd_10',
    zone: ['badahu'],
    w: 6,
    when: known(10),
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old hanger-on recounts the lane's famous literary past · hear him out · ask what the lane was like in those days
  {
    id: 'pk2_bd_14',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['rw_hutong'], say: '' },
      { t: '', fx: { know: 1 }, page: ['rw_hutong'], say: '' },
    ],
  },
  // An old matron drills a group of girls in deportment · watch a while and leave · ask why she is so strict
  {
    id: 'pk2_bd_17',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old musician mends the pipa he has played for fifty years · hear him play · ask the instrument's history
  {
    id: 'pk2_bd_19',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
]
