import type { StreetEvent } from '../../form'
import { inCold } from '../../when'
import { ALL } from '../../zones'

// 手艺人与挑担的

export const CRAFTS: readonly StreetEvent[] = [
  // An old carpenter who worked on the great halls laments his son's trade · toast the craftsman · ask how palace repair money is skimmed
  {
    id: 'pk2_jg_20',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // A stone carver refuses to hurry an epitaph · honour his care · ask how trade goes
  {
    id: 'pk2_ll_16',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 拔牙的 · 徒弟敲锣，盖住喊声 · 红布上的牙都有主，下葬前来领
  {
    id: 'pk2_tq_05',
    zone: ['tianqiao'],
    w: 8,
    text: '摊主一膝顶住那人的胸口，钳子进去，手腕一拧。小徒弟掐着这一刻敲锣，满场只听见锣，没有人听见喊。\n牙落进铜盘，叮的一声。旁边竖着一幅红布，缀了几百颗，最上头那颗有拇指大。',
    choices: [
      { t: '捂着腮帮走开', say: '走出十几步，锣又响了。你的舌头自己动起来，把嘴里的牙一颗一颗顶过去，都还在。迎面来的人看了看你，也把嘴闭紧了。' },
      { t: '「最大那颗是谁的？」', fx: { know: 1 }, say: '「骡子的，镇摊。」他倒不瞒，「底下这些才是人的，都有主。」隔些日子便有人寻来，家里老人要下葬，得凑个囫囵身子。他不收钱，叫人自己认。你问认错了怎么办。「认错的，也当亲爹埋了。」' },
    ],
  },
  // An old bird seller keeps a row of trained songbirds · buy a lark · ask the prices
  {
    id: 'pk2_tq_11',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { know: 1 }, page: ['rw_niaoshi'], say: '' },
      { t: '', page: ['rw_niaoshi'], say: '' },
    ],
  },
  // A cricket seller haggles over an unbeaten fighting cricket · watch a bout · ask about cricket lore
  {
    id: 'pk2_tq_12',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, page: ['rw_ququ'], say: '' },
      { t: '', page: ['rw_ququ'], say: '' },
    ],
  },
  // An itinerant barber talks while he shaves · take a shave and hear his tales · ask about shaving the condemned
  {
    id: 'pk2_tq_14',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { know: 1 }, page: ['rw_titou'], say: '' },
      { t: '', page: ['rw_titou'], say: '' },
    ],
  },
  // An old charcoal seller falls in the slush and spills his load · help and buy all the charcoal left · help pick it up
  {
    id: 'pk2_tq_17',
    zone: ['tianqiao'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2, qi: 1 }, say: '' },
      { t: '', fx: { ry: 1, know: 1 }, say: '' },
    ],
  },
  // A kite seller flies a long centipede kite · buy a kite · ask how trade goes
  {
    id: 'pk2_tq_26',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { know: 1 }, page: ['rw_fengzheng'], say: '' },
      { t: '', page: ['rw_fengzheng'], say: '' },
    ],
  },
  // A wandering doctor cannot cure a penniless patient · pay for a city physician · ask about the illness
  {
    id: 'pk2_tq_27',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // Two hawkers are about to fight over a pitch · mediate and mark out their pitches · watch
  {
    id: 'pk2_tq_29',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // A guard kicks over a vegetable seller's cart of cabbages · help pick the cabbages up · rebuke the guard
  {
    id: 'pk2_zy_11',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 2, qi: 1 }, say: '' },
      { t: '', fx: { people: 1, yl: 1 }, say: '' },
    ],
  },
  // An old mason repairs the drain at the foot of the city wall · talk about the wall and its history · ask his day wage
  {
    id: 'pk2_zy_18',
    zone: ['zhengyang'],
    w: 6,
    text: '',
    choices: [
      { t: '', page: ['rw_chengqiang'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // A cobbler whose stall at the wall has outlasted four emperors · have a pair of shoes mended · ask what he has seen in fifty years
  {
    id: 'pk2_zy_21',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // An old flower seller walks the lanes with jasmine and gardenia · buy a few sprays · ask why she sells flowers here
  {
    id: 'pk2_bd_12',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1, qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // a pedlar with a rattle-drum carries a pole of trinkets past · buys a little toy · asks about his trade
  {
    id: 'pk2_ty_01',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { qi: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // a pedlar's load spills; some passers-by help, some pilfer · helps and stops the pilferers · calls the bystanders to help
  {
    id: 'pk2_ty_07',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { ry: 1, qi: 1 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
  // an old kite seller packs up without one sale · buys a kite · asks why nothing sells
  {
    id: 'pk2_ty_10',
    zone: ALL,
    w: 6,
    text: '',
    choices: [
      { t: '', hint: '些许铜钱', fx: { ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // an old craftsman mends a chair somebody threw away · watches him finish · asks why he mends cast-offs
  {
    id: 'pk2_ty_16',
    zone: ALL,
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // an old charcoal seller dozes in the snow beside his wet load · buys all his charcoal · wakes him to find shelter
  {
    id: 'pk2_ty_17',
    zone: ALL,
    w: 6,
    when: inCold,
    text: '',
    choices: [
      { t: '', hint: '些许碎银', fx: { ry: 2 }, say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
]
