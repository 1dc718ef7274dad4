import { putAside } from '../../case'
import { inNorth } from '../../grounds'
import type { Family } from '../../script'

// Who lives on the canal and of it.
export const CANAL_PEOPLE: Family = {
  id: 'fam_caohe',
  men: '灾异',
  name: '',
  rel: ['户部', '工部'],
  if: inNorth,
  sub: [
    // 纤夫
    { t: '', f: '', b: '', c: '', e: '' },
    // 水手
    { t: '', f: '', b: '', c: '', e: '' },
    // 童娃
    { t: '', f: '', b: '', c: '', e: '' },
    // 闸官
    { t: '', f: '', b: '', c: '', e: '' },
    // 争水
    { t: '', f: '', b: '', c: '', e: '' },
    // 工役
    { t: '', f: '', b: '', c: '', e: '' },
    // 寡妇
    { t: '', f: '', b: '', c: '', e: '' },
    // 蚁穴
    { t: '', f: '', b: '', c: '', e: '' },
    // 秋汛
    { t: '', f: '', b: '', c: '', e: '' },
    // 渔船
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
          fx: { treasury: -6, people: 2, grain: 5 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { treasury: -2, partyHeat: 2 },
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
