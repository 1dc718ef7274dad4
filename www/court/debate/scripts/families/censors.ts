import { putAside } from '../../case'
import type { Family } from '../../script'

// Censors accuse censors.
export const CENSORS: Family = {
  id: 'fam_yanlu',
  men: '弹劾',
  name: '',
  rel: ['都察院', '监察御史'],
  sub: [
    // 缄默
    { t: '', f: '', b: '', c: '', e: '' },
    // 旧怨
    { t: '', f: '', b: '', c: '', e: '' },
    // 虚报
    { t: '', f: '', b: '', c: '', e: '' },
    // 误抄
    { t: '', f: '', b: '', c: '', e: '' },
    // 误劾
    { t: '', f: '', b: '', c: '', e: '' },
    // 越权
    { t: '', f: '', b: '', c: '', e: '' },
    // 三疏
    { t: '', f: '', b: '', c: '', e: '' },
    // 考选
    { t: '', f: '', b: '', c: '', e: '' },
    // 撞车
    { t: '', f: '', b: '', c: '', e: '' },
    // 诙谐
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
          fx: { authority: 2, wenguan: -1, partyHeat: -3 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { wenguan: 2, partyHeat: 2 },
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
