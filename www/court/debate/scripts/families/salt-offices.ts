import { putAside } from '../../case'
import type { Family } from '../../script'

// The salt offices, and the censors who look into them.
export const SALT_OFFICES: Family = {
  id: 'fam_yanke',
  men: '钱粮',
  name: '',
  rel: ['户部'],
  sub: [
    // 两淮
    { t: '', f: '', b: '', c: '', e: '' },
    // 河东
    { t: '', f: '', b: '', c: '', e: '' },
    // 长芦
    { t: '', f: '', b: '', c: '', e: '' },
    // 四川井盐
    { t: '', f: '', b: '', c: '', e: '' },
    // 窝价
    { t: '', f: '', b: '', c: '', e: '' },
    // 缉私
    { t: '', f: '', b: '', c: '', e: '' },
    // 灶户
    { t: '', f: '', b: '', c: '', e: '' },
    // 侵官
    { t: '', f: '', b: '', c: '', e: '' },
    // 增引
    { t: '', f: '', b: '', c: '', e: '' },
    // 中盐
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
          fx: { treasury: 4, gentry: -2, energy: -1 },
          lines: [
            ['内', ''],
            ['A', ['', '', '']],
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
