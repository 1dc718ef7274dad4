import { DAV } from '../../../../core/names'
import type { Minister } from '../../minister'

export const HIS: Minister = {
  name: DAV,
  years: [1627, 1633],
  causes: [
    // 日食 · 钦天监推差了两刻 · 四万两，造仪器，请算得准的人
    {
      men: '典礼',
      name: '',
      rel: ['礼部', '钦天监'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { treasury: -4, authority: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
            ['C', ''],
          ],
        },
        {
          t: '',
          fx: { partyHeat: -1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 旱地的薯 · 十万两，水渠与种苗 · 他自己种过、吃过
    {
      men: '钱粮',
      name: '',
      rel: ['户部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { treasury: -10, people: 2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
    // 炮 · 八万两，铸得出，还要量得准 · 两万两先造一尊
    {
      men: '军政',
      name: '',
      rel: ['兵部'],
      lines: [
        ['唱', ''],
        ['A', ''],
        ['B', ''],
        ['A', ''],
        ['C', ''],
        ['A', ''],
      ],
      at: 5,
      options: [
        {
          t: '',
          fx: { treasury: -8, authority: 1 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
        {
          t: '',
          fx: { treasury: -2 },
          lines: [
            ['内', ''],
            ['A', ''],
          ],
        },
      ],
    },
  ],
}
