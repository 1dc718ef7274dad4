import { putAside } from '../../case'
import type { Family } from '../../script'

// The hungry, and those who feed them.
export const HUNGER: Family = {
  id: 'fam_zhenxu',
  men: '灾异',
  name: '',
  rel: ['户部'],
  sub: [
    // 煮粥
    { t: '', f: '', b: '', c: '', e: '' },
    // 流民
    { t: '', f: '', b: '', c: '', e: '' },
    // 卖儿
    { t: '', f: '', b: '', c: '', e: '' },
    // 克扣
    { t: '', f: '', b: '', c: '', e: '' },
    // 借债
    { t: '', f: '', b: '', c: '', e: '' },
    // 疫疾
    { t: '', f: '', b: '', c: '', e: '' },
    // 逼贷
    { t: '', f: '', b: '', c: '', e: '' },
    // 太仓
    { t: '', f: '', b: '', c: '', e: '' },
    // 冻毙
    { t: '', f: '', b: '', c: '', e: '' },
    // 粥棚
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
          fx: { treasury: -8, grain: -10, people: 3 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { treasury: -2, gentry: -1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['C', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        putAside(
          [
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
          { people: -1 },
        ),
      ],
    },
  ],
}
