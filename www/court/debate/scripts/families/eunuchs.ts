import { putAside } from '../../case'
import type { Family } from '../../script'

// Eunuchs among themselves.
export const EUNUCHS: Family = {
  id: 'fam_zhongjuan',
  men: '宫闱',
  name: '',
  rel: ['司礼监', '内阁'],
  sub: [
    // 传谕
    { t: '', f: '', b: '', c: '', e: '' },
    // 义子三百
    { t: '', f: '', b: '', c: '', e: '' },
    // 牌九
    { t: '', f: '', b: '', c: '', e: '' },
    // 御马
    { t: '', f: '', b: '', c: '', e: '' },
    // 需索
    { t: '', f: '', b: '', c: '', e: '' },
    // 错票
    { t: '', f: '', b: '', c: '', e: '' },
    // 蟒玉
    { t: '', f: '', b: '', c: '', e: '' },
    // 学字
    { t: '', f: '', b: '', c: '', e: '' },
    // 东厂
    { t: '', f: '', b: '', c: '', e: '' },
    // 金盆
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
          fx: { authority: 1, eunuch: -2 },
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
