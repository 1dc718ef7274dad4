import { putAside } from '../../case'
import type { Family } from '../../script'

// What soldiers wear, eat and lose.
export const COMMON_SOLDIERS: Family = {
  id: 'fam_junlv',
  men: '军政',
  name: '',
  rel: ['兵部'],
  sub: [
    // 冬衣
    { t: '', f: '', b: '', c: '', e: '' },
    // 聚赌
    { t: '', f: '', b: '', c: '', e: '' },
    // 鸳鸯袄
    { t: '', f: '', b: '', c: '', e: '' },
    // 军户
    { t: '', f: '', b: '', c: '', e: '' },
    // 鬼哭
    { t: '', f: '', b: '', c: '', e: '' },
    // 铺皮
    { t: '', f: '', b: '', c: '', e: '' },
    // 口粮
    { t: '', f: '', b: '', c: '', e: '' },
    // 疫病
    { t: '', f: '', b: '', c: '', e: '' },
    // 逃兵
    { t: '', f: '', b: '', c: '', e: '' },
    // 军匠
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
          fx: { army: 2, treasury: -2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { authority: 1, partyHeat: 1 },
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
