import { putAside } from '../../case'
import { inNorth } from '../../grounds'
import type { Family } from '../../script'

// The grain fleet on its way north.
export const GRAIN_FLEET: Family = {
  id: 'fam_caosuan',
  men: '钱粮',
  name: '',
  rel: ['户部', '工部'],
  if: inNorth,
  sub: [
    // 漂没
    { t: '', f: '', b: '', c: '', e: '' },
    // 淤浅
    { t: '', f: '', b: '', c: '', e: '' },
    // 余粮
    { t: '', f: '', b: '', c: '', e: '' },
    // 勒索
    { t: '', f: '', b: '', c: '', e: '' },
    // 掺沙
    { t: '', f: '', b: '', c: '', e: '' },
    // 冰结
    { t: '', f: '', b: '', c: '', e: '' },
    // 海运
    { t: '', f: '', b: '', c: '', e: '' },
    // 私带
    { t: '', f: '', b: '', c: '', e: '' },
    // 白粮
    { t: '', f: '', b: '', c: '', e: '' },
    // 哗变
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
          fx: { treasury: -8, grain: 10, partyHeat: 1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
            ['B', ['', '', '']],
          ],
        },
        {
          t: '',
          fx: { authority: 1, wenguan: -1, partyHeat: 2 },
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
