import { putAside } from '../../case'
import type { Family } from '../../script'

// Signs in the sky, and whom they mean.
export const PORTENTS: Family = {
  id: 'fam_tianxiang',
  men: '灾异',
  name: '',
  rel: ['钦天监', '礼部'],
  sub: [
    // 荧惑
    { t: '', f: '', b: '', c: '', e: '' },
    // 日食
    { t: '', f: '', b: '', c: '', e: '' },
    // 陨星
    { t: '', f: '', b: '', c: '', e: '' },
    // 地动
    { t: '', f: '', b: '', c: '', e: '' },
    // 冬雷
    { t: '', f: '', b: '', c: '', e: '' },
    // 河清
    { t: '', f: '', b: '', c: '', e: '' },
    // 白虹
    { t: '', f: '', b: '', c: '', e: '' },
    // 彗星
    { t: '', f: '', b: '', c: '', e: '' },
    // 五色云
    { t: '', f: '', b: '', c: '', e: '' },
    // 观星台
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
          fx: { people: 1, wenguan: 1, energy: -1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { partyHeat: 2 },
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
