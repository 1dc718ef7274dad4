import type { Written } from '../memorial'

// Calamities, the canal, salt, mines and what the people owe.

export const LIVELIHOOD: readonly Written[] = [
  // 地震后城墙与民屋先修哪个
  {
    id: 'z_more_zai_dizhen',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 2 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 捕蝗一斗换米一斗，米从何出
  {
    id: 'z_more_zai_huangchong',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 疫坊设药，医生自己先病
  {
    id: 'z_more_zai_yibing',
    from: '太医院',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -2, people: 1 }],
      ['', '依议'],
    ],
  },
  // 大旱，井归谁先汲
  {
    id: 'z_more_zai_han',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 水退后地界没了，重分田亩
  {
    id: 'z_more_zai_shuihuan',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, gentry: -1 }],
      ['', '依议', { gentry: 1 }],
    ],
  },
  // 运河水浅，先让粮船还是先让民船
  {
    id: 'z_more_cy_helu',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1, people: -1 }],
      ['', '依议'],
    ],
  },
  // 老弱许负盐四十斤免税，壮汉也扮老
  {
    id: 'z_more_yk_si',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 私矿聚众千人，封山还是发照
  {
    id: 'z_more_kj_sikuang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 太仓秤老了，换新秤先折了库吏
  {
    id: 'z_more_ql_taicang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议'],
    ],
  },
  // 开捐纳监，国子监椅子不够
  {
    id: 'z_more_ql_juane',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 8, wenguan: -2, partyHeat: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 十年积欠免不免，欠户已换三家人
  {
    id: 'z_more_ql_buqi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 2 }],
      ['', '依议', { treasury: 2, authority: 1 }],
    ],
  },
  // 堤上獾洞，等它决口还是先掘堤
  {
    id: 'z_more_hf_dikou',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 1 }],
      ['', '依议'],
    ],
  },
  // 运军病故，船债落到遗孀名下
  {
    id: 'z_more_cy_caozu',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, people: 1 }],
      ['', '依议'],
    ],
  },
  // 富商囤引不售，追夺还是劝卖
  {
    id: 'z_more_yk_wojia',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 矿洞塌了，矿主请先救工具
  {
    id: 'z_more_kj_kuangzai',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 海潮冲没盐场，灶户漂在锅盖上
  {
    id: 'z_more_zai_fengbao',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 1 }],
      ['', '依议'],
    ],
  },
  // 夏霜杀麦，改种荞麦无种
  {
    id: 'z_more_zai_shuang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 城中火灾，拆屋断火的赔不赔
  {
    id: 'z_more_zai_huo',
    from: '顺天府',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, people: 1 }],
      ['', '依议'],
    ],
  },
  // 包税的人先交了银，城门便成了他家的
  {
    id: 'z_more_ql_shuibao',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 4, people: -2 }],
      ['', '依议'],
    ],
  },
  // 内库陈绢借给太仓发俸
  {
    id: 'z_more_ql_neibao',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -3, treasury: 3 }],
      ['', '依议', { neichu: 1 }],
    ],
  },
]
