import { putAside } from '../../case'
import type { Family } from '../../script'

// How officials are judged, and who writes it.
export const MERIT: Family = {
  id: 'fam_kaohe',
  men: '人事',
  name: '',
  rel: ['吏部', '都察院'],
  sub: [
    // 第一
    { t: '', f: '', b: '', c: '', e: '' },
    // 大计
    { t: '', f: '', b: '', c: '', e: '' },
    // 不及
    { t: '', f: '', b: '', c: '', e: '' },
    // 卓异
    { t: '', f: '', b: '', c: '', e: '' },
    // 考满
    { t: '', f: '', b: '', c: '', e: '' },
    // 浮躁
    { t: '', f: '', b: '', c: '', e: '' },
    // 雷同
    { t: '', f: '', b: '', c: '', e: '' },
    // 冒功
    { t: '', f: '', b: '', c: '', e: '' },
    // 夺情
    { t: '', f: '', b: '', c: '', e: '' },
    // 万民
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
          fx: { authority: 1, partyHeat: 2 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { energy: -2, wenguan: 1 },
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
