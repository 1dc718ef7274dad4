import { putAside } from '../../case'
import type { Family } from '../../script'

// Poets, prodigies and their admirers.
export const LITERATI: Family = {
  id: 'fam_shilin',
  men: '祥瑞',
  name: '',
  rel: ['礼部', '国子监'],
  sub: [
    // 虎丘
    { t: '', f: '', b: '', c: '', e: '' },
    // 讲会
    { t: '', f: '', b: '', c: '', e: '' },
    // 罢课
    { t: '', f: '', b: '', c: '', e: '' },
    // 文集
    { t: '', f: '', b: '', c: '', e: '' },
    // 测字
    { t: '', f: '', b: '', c: '', e: '' },
    // 老儒
    { t: '', f: '', b: '', c: '', e: '' },
    // 才女
    { t: '', f: '', b: '', c: '', e: '' },
    // 藏书
    { t: '', f: '', b: '', c: '', e: '' },
    // 神童
    { t: '', f: '', b: '', c: '', e: '' },
    // 殉节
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
          fx: { wenguan: 2, gentry: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { authority: 1, wenguan: -1 },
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
