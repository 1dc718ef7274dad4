import { putAside } from '../../case'
import type { Family } from '../../script'

// Generals, their men and their families.
export const GENERALS_HOUSES: Family = {
  id: 'fam_jiangmen2',
  men: '军政',
  name: '',
  rel: ['兵部', '五军府'],
  sub: [
    // 借甲
    { t: '', f: '', b: '', c: '', e: '' },
    // 纵酒
    { t: '', f: '', b: '', c: '', e: '' },
    // 娘子军
    { t: '', f: '', b: '', c: '', e: '' },
    // 家丁
    { t: '', f: '', b: '', c: '', e: '' },
    // 请缨
    { t: '', f: '', b: '', c: '', e: '' },
    // 不识字
    { t: '', f: '', b: '', c: '', e: '' },
    // 克扣
    { t: '', f: '', b: '', c: '', e: '' },
    // 宝刀
    { t: '', f: '', b: '', c: '', e: '' },
    // 争道
    { t: '', f: '', b: '', c: '', e: '' },
    // 遗孤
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
          fx: { army: 2, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { xungui: 1, partyHeat: 1 },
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
