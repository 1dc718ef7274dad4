import { putAside } from '../../case'
import type { Family } from '../../script'

// Tribute bearers and what they ask for.
export const TRIBUTE: Family = {
  id: 'fam_bianfan',
  men: '藩属',
  name: '',
  rel: ['礼部', '鸿胪寺'],
  sub: [
    // 人参
    { t: '', f: '', b: '', c: '', e: '' },
    // 易茶
    { t: '', f: '', b: '', c: '', e: '' },
    // 冠带
    { t: '', f: '', b: '', c: '', e: '' },
    // 短少
    { t: '', f: '', b: '', c: '', e: '' },
    // 瓦剌使
    { t: '', f: '', b: '', c: '', e: '' },
    // 贡玉
    { t: '', f: '', b: '', c: '', e: '' },
    // 僧使
    { t: '', f: '', b: '', c: '', e: '' },
    // 贡象
    { t: '', f: '', b: '', c: '', e: '' },
    // 木市
    { t: '', f: '', b: '', c: '', e: '' },
    // 满剌加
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
          fx: { treasury: -3, foreign: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 1 },
          lines: [
            ['内', ''],
            ['C', ['', '', '']],
            ['A', ['', '', '']],
          ],
        },
        putAside([
          ['B', ['', '', '']],
          ['A', ['', '', '']],
        ]),
      ],
    },
  ],
}
