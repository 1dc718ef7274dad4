import { putAside } from '../../case'
import type { Family } from '../../script'

// Who is posted where.
export const POSTINGS: Family = {
  id: 'fam_quanxuan',
  men: '人事',
  name: '',
  rel: ['吏部'],
  sub: [
    // 守缺
    { t: '', f: '', b: '', c: '', e: '' },
    // 贿赂
    { t: '', f: '', b: '', c: '', e: '' },
    // 加一
    { t: '', f: '', b: '', c: '', e: '' },
    // 投贺
    { t: '', f: '', b: '', c: '', e: '' },
    // 点期
    { t: '', f: '', b: '', c: '', e: '' },
    // 同年
    { t: '', f: '', b: '', c: '', e: '' },
    // 吏员
    { t: '', f: '', b: '', c: '', e: '' },
    // 边远
    { t: '', f: '', b: '', c: '', e: '' },
    // 掣签
    { t: '', f: '', b: '', c: '', e: '' },
    // 老选人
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
          fx: { wenguan: 1, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -2, people: 1, wenguan: 1 },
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
