import { putAside } from '../../case'
import type { Family } from '../../script'

// Merchants of ten provinces.
export const MERCHANTS: Family = {
  id: 'fam_shanggu',
  men: '钱粮',
  name: '',
  rel: ['户部'],
  sub: [
    // 晋商
    { t: '', f: '', b: '', c: '', e: '' },
    // 徽商
    { t: '', f: '', b: '', c: '', e: '' },
    // 茶商
    { t: '', f: '', b: '', c: '', e: '' },
    // 闽商
    { t: '', f: '', b: '', c: '', e: '' },
    // 粤商
    { t: '', f: '', b: '', c: '', e: '' },
    // 浙商
    { t: '', f: '', b: '', c: '', e: '' },
    // 洞庭
    { t: '', f: '', b: '', c: '', e: '' },
    // 当铺
    { t: '', f: '', b: '', c: '', e: '' },
    // 罢市
    { t: '', f: '', b: '', c: '', e: '' },
    // 码头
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
          fx: { treasury: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { gentry: -1, authority: 1 },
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
