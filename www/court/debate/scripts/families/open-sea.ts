import { putAside } from '../../case'
import type { Family } from '../../script'

// Ships that may sail, and ships that sail.
export const OPEN_SEA: Family = {
  id: 'fam_haijiang',
  men: '藩属',
  name: '',
  rel: ['礼部', '兵部'],
  sub: [
    // 双桅大船
    { t: '', f: '', b: '', c: '', e: '' },
    // 倭寇
    { t: '', f: '', b: '', c: '', e: '' },
    // 红毛
    { t: '', f: '', b: '', c: '', e: '' },
    // 报税
    { t: '', f: '', b: '', c: '', e: '' },
    // 夷商
    { t: '', f: '', b: '', c: '', e: '' },
    // 沿海盐场
    { t: '', f: '', b: '', c: '', e: '' },
    // 讨海的人
    { t: '', f: '', b: '', c: '', e: '' },
    // 琉球
    { t: '', f: '', b: '', c: '', e: '' },
    // 硫黄
    { t: '', f: '', b: '', c: '', e: '' },
    // 水师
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
          fx: { wenguan: 1, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { treasury: -3, army: 1 },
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
