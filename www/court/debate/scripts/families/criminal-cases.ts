import { putAside } from '../../case'
import type { Family } from '../../script'

// Cases that came up from the provinces.
export const CRIMINAL_CASES: Family = {
  id: 'fam_xingming',
  men: '司法',
  name: '',
  rel: ['刑部', '都察院'],
  sub: [
    // 恶少
    { t: '', f: '', b: '', c: '', e: '' },
    // 灭门
    { t: '', f: '', b: '', c: '', e: '' },
    // 皇陵
    { t: '', f: '', b: '', c: '', e: '' },
    // 夺产
    { t: '', f: '', b: '', c: '', e: '' },
    // 越狱
    { t: '', f: '', b: '', c: '', e: '' },
    // 宝钞
    { t: '', f: '', b: '', c: '', e: '' },
    // 奴婢
    { t: '', f: '', b: '', c: '', e: '' },
    // 自首
    { t: '', f: '', b: '', c: '', e: '' },
    // 仵作
    { t: '', f: '', b: '', c: '', e: '' },
    // 朝审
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
          fx: { authority: 1, wenguan: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -2, authority: 1, people: 1 },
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
