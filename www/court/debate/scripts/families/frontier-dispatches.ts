import { putAside } from '../../case'
import { inNorth } from '../../grounds'
import type { Family } from '../../script'

// Dispatches from ten garrisons, and what the ministry makes of them.
export const FRONTIER_DISPATCHES: Family = {
  id: 'fam_bianbao',
  men: '军政',
  name: '',
  rel: ['兵部'],
  if: inNorth,
  sub: [
    // 宣府
    { t: '', f: '', b: '', c: '', e: '' },
    // 大同
    { t: '', f: '', b: '', c: '', e: '' },
    // 辽东
    { t: '', f: '', b: '', c: '', e: '' },
    // 延绥
    { t: '', f: '', b: '', c: '', e: '' },
    // 蓟镇
    { t: '', f: '', b: '', c: '', e: '' },
    // 山西
    { t: '', f: '', b: '', c: '', e: '' },
    // 甘肃
    { t: '', f: '', b: '', c: '', e: '' },
    // 宁夏
    { t: '', f: '', b: '', c: '', e: '' },
    // 固原
    { t: '', f: '', b: '', c: '', e: '' },
    // 榆林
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
          fx: { treasury: -6, army: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -1, authority: 1 },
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
