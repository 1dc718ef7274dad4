import { putAside } from '../../case'
import type { Family } from '../../script'

// Land and hands, as the registers have them.
export const REGISTERS: Family = {
  id: 'fam_fuyi',
  men: '钱粮',
  name: '',
  rel: ['户部'],
  sub: [
    // 黄册
    { t: '', f: '', b: '', c: '', e: '' },
    // 诡寄
    { t: '', f: '', b: '', c: '', e: '' },
    // 里甲
    { t: '', f: '', b: '', c: '', e: '' },
    // 一条鞭
    { t: '', f: '', b: '', c: '', e: '' },
    // 丁银
    { t: '', f: '', b: '', c: '', e: '' },
    // 飞洒
    { t: '', f: '', b: '', c: '', e: '' },
    // 灶户
    { t: '', f: '', b: '', c: '', e: '' },
    // 丈量
    { t: '', f: '', b: '', c: '', e: '' },
    // 优免
    { t: '', f: '', b: '', c: '', e: '' },
    // 白役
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
          fx: { treasury: 5, gentry: -3, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -1, partyHeat: 1 },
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
