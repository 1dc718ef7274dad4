import { putAside } from '../../case'
import type { Family } from '../../script'

// Rites, names and who stands before whom.
export const PRECEDENCE: Family = {
  id: 'fam_lizhi',
  men: '典礼',
  name: '',
  rel: ['礼部'],
  sub: [
    // 出阁
    { t: '', f: '', b: '', c: '', e: '' },
    // 郊祀
    { t: '', f: '', b: '', c: '', e: '' },
    // 命妇
    { t: '', f: '', b: '', c: '', e: '' },
    // 孔子
    { t: '', f: '', b: '', c: '', e: '' },
    // 命名
    { t: '', f: '', b: '', c: '', e: '' },
    // 忠义祠
    { t: '', f: '', b: '', c: '', e: '' },
    // 谥议
    { t: '', f: '', b: '', c: '', e: '' },
    // 祧迁
    { t: '', f: '', b: '', c: '', e: '' },
    // 亲蚕
    { t: '', f: '', b: '', c: '', e: '' },
    // 蟒纹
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
          fx: { wenguan: 1, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { treasury: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['B', ['', '', '']],
            ['A', ['', '', '']],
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
