import { putAside } from '../../case'
import { inNorth } from '../../grounds'
import type { Family } from '../../script'

// Fairs at the frontier: horses, tea, cloth, and no iron.
export const HORSE_FAIRS: Family = {
  id: 'fam_quechang',
  men: '藩属',
  name: '',
  rel: ['礼部', '兵部'],
  if: inNorth,
  sub: [
    // 劣马
    { t: '', f: '', b: '', c: '', e: '' },
    // 私茶
    { t: '', f: '', b: '', c: '', e: '' },
    // 辽市
    { t: '', f: '', b: '', c: '', e: '' },
    // 铁器
    { t: '', f: '', b: '', c: '', e: '' },
    // 布市
    { t: '', f: '', b: '', c: '', e: '' },
    // 牙行
    { t: '', f: '', b: '', c: '', e: '' },
    // 夹带
    { t: '', f: '', b: '', c: '', e: '' },
    // 市赏
    { t: '', f: '', b: '', c: '', e: '' },
    // 茶引
    { t: '', f: '', b: '', c: '', e: '' },
    // 官兵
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
          fx: { treasury: 3, foreign: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { authority: 1, army: 1, foreign: -2 },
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
