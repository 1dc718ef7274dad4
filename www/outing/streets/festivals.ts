import { S } from '../../core/state'
import type { StreetEvent } from '../form'
import { inQuarter } from '../when'
import { ALL } from '../zones'

// 一年四节，和街坊的情分。都在白天

export const FESTIVALS: readonly StreetEvent[] = [
  // 扎了一半的灯山 · 白天看全是竹筋 · 匠人一家五口睡在鳌鱼肚子里
  {
    id: 'jr_yuanxiao',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(1),
    text: '',
    choices: [
      { t: '', fx: { fan: 1 }, page: ['fw_dengshi'], say: '' },
      { t: '', fx: { neichu: -1, qi: 2, ry: 1 }, say: '' },
    ],
  },
  // 端午的柳枝 · 射柳的箭裹了布头，射中的鸽子飞出来 · 艾草卖到末了，剩下的是给付不起钱的
  {
    id: 'jr_duanwu',
    zone: ['zhengyang', 'tianqiao'],
    w: 7,
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', fx: { fan: 1, qi: 1 }, page: ['fw_duanwu'], say: '' },
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
    ],
  },
  // 泥兔儿 · 每只兔子的脸照着街坊捏 · 有个孩子要一只像他娘的
  {
    id: 'jr_zhongqiu',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', fx: { qi: 2, ry: 1 }, say: '' },
      // 独自登高望月。京师动乱过五十：看见城外的火；否则：满城的灯
      { t: '', say: () => ((S.provinces['京师(北直隶)']?.unrest ?? 0) > 50 ? '' : '') },
    ],
  },
  // 现写的春联 · 客人说一句家里的事，他写一副 · 有一家说不出好事来
  {
    id: 'jr_layue',
    zone: ['zhengyang'],
    w: 7,
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { know: 1, wen: 2 }, say: '' },
      { t: '', fx: { neichu: -2, qi: 3, ry: 2 }, say: '' },
    ],
  },
  // 煮鸡蛋 · 妇人追了半条街，蛋还是烫的 · 她家只有一只鸡
  {
    id: 'fame_gift',
    zone: ALL,
    when: () => S.mifu.renyi >= 25,
    byDay: true,
    text: '',
    choices: [
      { t: '', fx: { people: 1, know: 1 }, say: '' },
      { t: '', fx: { qi: 1, ry: 2 }, say: '' },
    ],
  },
]
