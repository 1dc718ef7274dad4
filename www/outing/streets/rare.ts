import { S } from '../../core/state'
import type { StreetEvent } from '../form'

// 一朝难得一遇的人

export const RARE: readonly StreetEvent[] = [
  // 作坊的刺字 · 桥下的乞丐把左腕藏在怀里，那是内官监的记号 · 他怕的不是抓回去，是回去还得打磨那面镜子
  {
    id: 'qy_taiguan',
    zone: ['tianqiao', 'zhengyang'],
    w: 1.5,
    know: 3,
    text: '',
    choices: [
      { t: '', next: 'probe', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      // 他说自己是谁，为什么逃出来
      probe: {
        text: '',
        choices: [
          { t: '', next: 'tell', say: '' },
          { t: '', next: 'leak', say: '' },
        ],
      },
      // 宫里暗处的买卖
      tell: {
        text: '',
        choices: [
          { t: '', fx: { neichu: -2, intel: 4, ry: 2 }, meets: ['xiaodezi', '逃宫的小德子'], say: '' },
          { t: '', fx: { intel: 6, yl: 2 }, say: '' },
        ],
      },
      // 你说出自己是谁，他跪下，抖得厉害
      leak: {
        text: '',
        choices: [
          { t: '', fx: { intel: 5 }, say: '' },
          { t: '', fx: { neichu: -1, ry: 3 }, say: '' },
        ],
      },
    },
  },
  // 泰西人的怀表 · 穿着儒衫，先拱手后看表 · 他的表比钦天监的漏刻快一刻，他说快的是表，错的是漏
  {
    id: 'qy_jesuit',
    zone: ['liuli', 'chaguan'],
    w: 1.5,
    know: 3,
    text: '',
    choices: [
      { t: '', next: 'talk', say: '' },
      { t: '', next: 'check', say: '' },
    ],
    scenes: {
      // 他说历法算错了
      talk: {
        text: '',
        choices: [
          { t: '', fx: { neichu: -1, foreign: 2 }, page: ['cj_lishu'], curio: { kind: '西洋奇器', name: '自鸣钟（邬若瑟赠）' }, say: '' },
          { t: '', fx: { know: 1 }, say: '' },
        ],
      },
      // 他的文引齐全
      check: {
        text: '',
        choices: [
          { t: '', fx: { foreign: 1, know: 2 }, say: '' },
          { t: '', fx: { foreign: -2, yl: 2 }, say: '' },
        ],
      },
    },
  },
  // 宗室的玉带钩 · 禄米断了多年，腰里系着草绳，钩子还在 · 他不许做工，也不许讨饭，两样都是祖制
  {
    id: 'qy_zongshi',
    zone: ['zhengyang', 'shuntian'],
    w: 1.5,
    know: 3,
    when: () => S.year >= 1636,
    text: '',
    choices: [
      { t: '', next: 'ask', say: '' },
      { t: '', say: '' },
    ],
    scenes: {
      ask: {
        text: '',
        choices: [
          { t: '', fx: { neichu: -2, people: 1, ry: 2 }, say: '' },
          // 答应记着宗室的难处；什么也不变
          { t: '', say: '' },
        ],
      },
    },
  },
]
