import { putAside } from '../../case'
import type { Family } from '../../script'

// Those who tell the emperor what he does not want to hear.
export const REMONSTRANCE: Family = {
  id: 'fam_jianchen',
  men: '典礼',
  name: '',
  rel: ['都察院', '通政司'],
  sub: [
    // 南巡
    { t: '', f: '', b: '', c: '', e: '' },
    // 封还
    { t: '', f: '', b: '', c: '', e: '' },
    // 伏阙
    { t: '', f: '', b: '', c: '', e: '' },
    // 宫闱
    { t: '', f: '', b: '', c: '', e: '' },
    // 斋醮
    { t: '', f: '', b: '', c: '', e: '' },
    // 史册
    { t: '', f: '', b: '', c: '', e: '' },
    // 矿税
    { t: '', f: '', b: '', c: '', e: '' },
    // 登闻鼓
    { t: '', f: '', b: '', c: '', e: '' },
    // 直臣
    { t: '', f: '', b: '', c: '', e: '' },
    // 节欲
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
          fx: { wenguan: 2, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 2, wenguan: -1 },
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
