import { putAside } from '../../case'
import type { Family } from '../../script'

// Academies, and what is taught there besides.
export const ACADEMIES: Family = {
  id: 'fam_jiangxue',
  men: '典礼',
  name: '',
  rel: ['礼部', '国子监'],
  sub: [
    // 东林
    { t: '', f: '', b: '', c: '', e: '' },
    // 白鹿
    { t: '', f: '', b: '', c: '', e: '' },
    // 嵩阳
    { t: '', f: '', b: '', c: '', e: '' },
    // 殴儒
    { t: '', f: '', b: '', c: '', e: '' },
    // 指斥
    { t: '', f: '', b: '', c: '', e: '' },
    // 名儒
    { t: '', f: '', b: '', c: '', e: '' },
    // 客山
    { t: '', f: '', b: '', c: '', e: '' },
    // 旧额
    { t: '', f: '', b: '', c: '', e: '' },
    // 田产
    { t: '', f: '', b: '', c: '', e: '' },
    // 免役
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
          fx: { wenguan: 2, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -3, wenguan: -1 },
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
