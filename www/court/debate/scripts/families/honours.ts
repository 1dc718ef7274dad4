import { putAside } from '../../case'
import type { Family } from '../../script'

// Arches for the virtuous.
export const HONOURS: Family = {
  id: 'fam_jingbiao',
  men: '典礼',
  name: '',
  rel: ['礼部'],
  sub: [
    // 烈妇
    { t: '', f: '', b: '', c: '', e: '' },
    // 孝子
    { t: '', f: '', b: '', c: '', e: '' },
    // 义仆
    { t: '', f: '', b: '', c: '', e: '' },
    // 百岁
    { t: '', f: '', b: '', c: '', e: '' },
    // 节妇
    { t: '', f: '', b: '', c: '', e: '' },
    // 义民
    { t: '', f: '', b: '', c: '', e: '' },
    // 让利
    { t: '', f: '', b: '', c: '', e: '' },
    // 烈女
    { t: '', f: '', b: '', c: '', e: '' },
    // 争祀
    { t: '', f: '', b: '', c: '', e: '' },
    // 义犬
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
          fx: { people: 1, wenguan: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { treasury: -1, people: 1 },
          lines: [
            ['内', ''],
            ['C', ['', '', '']],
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
