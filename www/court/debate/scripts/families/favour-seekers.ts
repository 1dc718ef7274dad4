import { putAside } from '../../case'
import type { Family } from '../../script'

// How one gets on.
export const FAVOUR_SEEKERS: Family = {
  id: 'fam_zuanying',
  men: '人事',
  name: '',
  rel: ['吏部', '都察院'],
  sub: [
    // 求人
    { t: '', f: '', b: '', c: '', e: '' },
    // 拜师
    { t: '', f: '', b: '', c: '', e: '' },
    // 托病
    { t: '', f: '', b: '', c: '', e: '' },
    // 驿丞
    { t: '', f: '', b: '', c: '', e: '' },
    // 结交
    { t: '', f: '', b: '', c: '', e: '' },
    // 曲意
    { t: '', f: '', b: '', c: '', e: '' },
    // 争缺
    { t: '', f: '', b: '', c: '', e: '' },
    // 告病
    { t: '', f: '', b: '', c: '', e: '' },
    // 幕友
    { t: '', f: '', b: '', c: '', e: '' },
    // 迎送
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
          fx: { wenguan: 1, partyHeat: 1 },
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
            ['C', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        putAside([
          ['A', ['', '', '']],
          ['B', ['', '', '']],
        ]),
      ],
    },
  ],
}
