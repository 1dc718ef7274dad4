import type { StreetEvent } from '../form'

// 八大胡同：曲子、债和想家的人

export const ALLEYS: readonly StreetEvent[] = [
  // 楼上的琵琶 · 每回弹到一半便停 · 楼下卖馉饳的老汉替她把后半曲哼完
  {
    id: 'bs23',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, meets: ['pipa', '弹琵琶的人'], back: ['pipa:heard', 3], say: '' },
      { t: '', say: '' },
    ],
  },
  // 缠着布的指头 · 学琵琶的女孩手上有血泡 · 师傅弹错一个音，她没作声，照着对的弹
  {
    id: 'pk_pipaji',
    zone: ['badahu'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { know: 2 }, say: '' },
    ],
  },
  // 卖宅子的少爷 · 一间一间卖，今日卖到祠堂 · 买主是他家从前的马夫
  {
    id: 'pk_baijia',
    zone: ['badahu'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 生辰 · 楼里女孩都不记得自己哪日生的 · 鸨母给每人编了一个日子，自己也编了一个
  {
    id: 'pk_laobao',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { qi: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 诗社的题签 · 人人怕抽着「月」 · 末席磨墨的把谁骂了谁记得清清楚楚
  {
    id: 'pk_jushi',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 1, wen: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 清客的咳嗽 · 学某位尚书学得极像，隔着帘子能叫人起立 · 今日尚书就在隔壁
  {
    id: 'pk_qingke',
    zone: ['badahu'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { yl: 2 }, say: '' },
    ],
  },
  // 一件好袄 · 三个姐妹轮着穿出门 · 今日两个人都要出门
  {
    id: 'pk_jieao',
    zone: ['badahu'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 隔夜的花 · 拿盐水养着，早晨看不出来 · 卖花的小姑娘把最蔫的一朵插在自己头上
  {
    id: 'pk_maihua',
    zone: ['badahu'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
