import type { StreetEvent } from '../form'

// 酒肆

export const WINESHOP: readonly StreetEvent[] = [
  // 把总的头一碗酒 · 泼在地上，祭他的饷银 · 他还替银子报了生辰
  {
    id: 'pk_bazong',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
    ],
  },
  // 劝人入教的汉子 · 入教管一斤面，领了面便不再来 · 他自己也是冲着面来的
  {
    id: 'pk_bailian',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 抵酒账的对子 · 秀才出上联，对不上的替他会钞 · 这回出的上联，他自己也对不上
  {
    id: 'pk_xiucai',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      // 一样的得失，两种说法
      { t: '', fx: { wen: 1 }, luck: [{ say: '' }, { say: '' }] },
      { t: '', fx: { know: 1, ry: 1 }, say: '' },
    ],
  },
  // 东厂番子 · 换了便服，没换靴子 · 他一坐下，满店的人都说起天气
  {
    id: 'pk_fanyi',
    zone: ['jiuguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 盐商的菜 · 每道菜先尝咸淡，咸了他才放心 · 他说哪天菜淡了，便是他该走了
  {
    id: 'pk_yanshang',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 镖师喊山 · 过岭先喊三声，山上照例应三声 · 这一趟应了四声
  {
    id: 'pk_biaoshi',
    zone: ['jiuguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 老锦衣卫的肩膀 · 离了差使三十年，坐着还端得笔直 · 替他斟酒的人，当年是他拿的
  {
    id: 'pk_jinyiwei',
    zone: ['jiuguan'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, meets: ['laojinyi', '老锦衣卫'], say: '' },
      { t: '', fx: { ry: 1 }, say: '' },
    ],
  },
]
