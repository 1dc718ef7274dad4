import { putAside } from '../../case'
import type { Family } from '../../script'

// What the inner palace eats, wears and keeps.
export const PALACE_KITCHENS: Family = {
  id: 'fam_neiting',
  men: '宫闱',
  name: '',
  rel: ['内阁', '司礼监'],
  sub: [
    // 内竖
    { t: '', f: '', b: '', c: '', e: '' },
    // 缺爨
    { t: '', f: '', b: '', c: '', e: '' },
    // 龙舟
    { t: '', f: '', b: '', c: '', e: '' },
    // 膳夫
    { t: '', f: '', b: '', c: '', e: '' },
    // 宫婢
    { t: '', f: '', b: '', c: '', e: '' },
    // 缎匹
    { t: '', f: '', b: '', c: '', e: '' },
    // 义子
    { t: '', f: '', b: '', c: '', e: '' },
    // 麋鹿
    { t: '', f: '', b: '', c: '', e: '' },
    // 演剧
    { t: '', f: '', b: '', c: '', e: '' },
    // 直铺
    { t: '', f: '', b: '', c: '', e: '' },
  ],
  lines: [
    ['唱', '议题呈上：{t}，', ''],
    ['A', '{f}', ['', '', '']],
    ['B', '{b}'],
    ['A', ['', '', '']],
    ['C', '{c}'],
    ['B', '{e}'],
  ],
  branches: [
    {
      at: 5,
      options: [
        {
          t: '',
          fx: { neichu: 3, eunuch: -2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 1, eunuch: 2 },
          lines: [
            ['内', ''],
            ['B', ['', '', '']],
            ['A', ['', '', '']],
          ],
        },
        putAside([
          ['C', ['', '', '']],
          ['A', ['', '', '']],
        ]),
      ],
    },
  ],
}
