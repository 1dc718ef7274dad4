import type { StreetEvent } from '../form'

// 琉璃厂：古董字画、文人、骗局

export const ANTIQUES: readonly StreetEvent[] = [
  // 旧砚 · 砚底刻着祖父的官名，他磨平了才拿出来卖 · 磨平了，反倒不值钱了
  {
    id: 'mj11',
    zone: ['liuli', 'zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 画梅花的 · 论枝卖，多一枝多一钱 · 有个孩子只买得起树干，他说：等开春
  {
    id: 'bs14',
    zone: ['liuli', 'zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 宣德炉 · 一条街摆着二十七只 · 只有一只是热的，掌柜拿它温酒
  {
    id: 'bs15',
    zone: ['liuli'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 棋摊残局 · 赢大人的钱，输给孩子 · 他落子用两个指头，是在文渊阁翻书翻惯的
  {
    id: 'bs24',
    zone: ['liuli', 'chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, meets: ['qitan', '棋摊老者'], back: ['qitan:met', 4], page: ['cj_siku'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 画轴 · 书生卖祖传的画葬母，展到一半停了手 · 下半截的绫子，是母亲补过的
  {
    id: 'pk_maimu',
    zone: ['liuli'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, curio: { kind: '书画', name: '书生祖传字画', odds: 0.6 }, say: '' },
      { t: '', fx: { qi: 1, ry: 2 }, say: '' },
    ],
  },
  // 宋版书 · 论叶卖，八万两一部，只许看一叶 · 有个老翁每日来看一叶，看了两年
  {
    id: 'pk_songban',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { wen: 3 }, price: 8, poor: '', page: ['cj_siku'], say: '' },
      { t: '', fx: { know: 2, ry: 2 }, say: '' },
    ],
  },
  // 印石 · 反着刻，刻的人看惯了反字 · 正着写的招牌，他倒要歪着头认
  {
    id: 'pk_zhuanyin',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 新铸的商鼎 · 在茅坑边埋了三年 · 卖的人先认是假的，假的才有人放心买
  {
    id: 'pk_dayan',
    zone: ['liuli'],
    w: 7,
    text: '',
    choices: [
      { t: '', page: ['qh_jianbao'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 一幅画揭成三层 · 三家都挂着真迹 · 最底下一层淡得只剩影子，匠人留给了自己
  {
    id: 'pk_jiebiao',
    zone: ['liuli'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 磨墨的学徒 · 一日磨两锭，手冻得握不住 · 师傅拿喝剩的茶末给他焐手
  {
    id: 'pk_moyan',
    zone: ['liuli'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, ry: 1 }, page: ['cs_moyu'], say: '' },
      { t: '', say: '' },
    ],
  },
  // 叆叇 · 三个老人合买一副眼镜，轮着戴 · 看清了，头一句都是：你怎么老成这样
  {
    id: 'pk_yanjing',
    zone: ['liuli'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
