import { putAside } from '../../case'
import type { Family } from '../../script'

// What the emperor's cousins do all day.
export const CLANSMEN: Family = {
  id: 'fam_zongshi',
  men: '宫闱',
  name: '',
  rel: ['礼部', '宗人府'],
  sub: [
    // 殴杀
    { t: '', f: '', b: '', c: '', e: '' },
    // 疏族
    { t: '', f: '', b: '', c: '', e: '' },
    // 乐户
    { t: '', f: '', b: '', c: '', e: '' },
    // 游猎
    { t: '', f: '', b: '', c: '', e: '' },
    // 长史
    { t: '', f: '', b: '', c: '', e: '' },
    // 宗禄
    { t: '', f: '', b: '', c: '', e: '' },
    // 冒领
    { t: '', f: '', b: '', c: '', e: '' },
    // 珍玩
    { t: '', f: '', b: '', c: '', e: '' },
    // 国学
    { t: '', f: '', b: '', c: '', e: '' },
    // 筑苑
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
          fx: { authority: 1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -1, wenguan: 1 },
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
