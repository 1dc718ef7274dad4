import type { Written } from '../memorial'

// The six ministries propose further small things.

export const LATER_PROPOSALS: readonly Written[] = [
  // 钞关晚关一个时辰
  {
    id: 'z_more_c01',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议'],
    ],
  },
  // 马料掺豆，豆由马夫先尝
  {
    id: 'z_more_c02',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 外省贡物改折，免一路腐坏
  {
    id: 'z_more_c03',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 官渡每船挂载重线
  {
    id: 'z_more_c04',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 新官前任交盘，限三日对物
  {
    id: 'z_more_c05',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, partyHeat: -1 }],
      ['', '依议'],
    ],
  },
  // 流犯老病者就近安置
  {
    id: 'z_more_c06',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, authority: 1 }],
      ['', '依议'],
    ],
  },
  // 仓廒通风，夏日轮开
  {
    id: 'z_more_c07',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 夜巡换木屐为软底
  {
    id: 'z_more_c08',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 乡试号舍补瓦
  {
    id: 'z_more_c09',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 石灰就山烧，不运生石
  {
    id: 'z_more_c10',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 盐斤包索不计重
  {
    id: 'z_more_c11',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 火药分贮两库
  {
    id: 'z_more_c12',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 旌表孝子不再勒石
  {
    id: 'z_more_c13',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 修闸用旧船板
  {
    id: 'z_more_c14',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 布匹入库先量后洗
  {
    id: 'z_more_c15',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 老军许教新军领半饷
  {
    id: 'z_more_c16',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 茶课许分两季缴
  {
    id: 'z_more_c17',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 织机官给梭子
  {
    id: 'z_more_c18',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 官员回籍省亲按路远近给假
  {
    id: 'z_more_c19',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -1 }],
      ['', '依议'],
    ],
  },
  // 孤贫入养济院不问籍贯
  {
    id: 'z_more_c20',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 契税减半三月，白契补印
  {
    id: 'z_more_c21',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议'],
    ],
  },
  // 伤兵返乡给拐杖车
  {
    id: 'z_more_c22',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 水车样式颁于各县
  {
    id: 'z_more_c23',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 荒坡种桑免科五年
  {
    id: 'z_more_c24',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 哨船桅上加灯
  {
    id: 'z_more_c25',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 赎刑许以工代银
  {
    id: 'z_more_c26',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, authority: 1 }],
      ['', '依议'],
    ],
  },
  // 番字馆招商人子弟
  {
    id: 'z_more_c27',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { foreign: 1 }],
      ['', '依议'],
    ],
  },
  // 官斗两头包铁
  {
    id: 'z_more_c28',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 城河清淤，淤泥许农家挑去
  {
    id: 'z_more_c29',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 各营互换教头
  {
    id: 'z_more_c30',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 典铺利钱封顶
  {
    id: 'z_more_c31',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 社学先生由乡里自择
  {
    id: 'z_more_c32',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 琉璃旧瓦翻烧
  {
    id: 'z_more_c33',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 战马烙印改在蹄
  {
    id: 'z_more_c34',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, treasury: -1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 漕船回空许带土货
  {
    id: 'z_more_c35',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 知县不得携三名以上亲随
  {
    id: 'z_more_c36',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -1 }],
      ['', '依议'],
    ],
  },
  // 铜活字借与书坊，收租
  {
    id: 'z_more_c37',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 民壮农忙放归
  {
    id: 'z_more_c38',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 榷货漏单许自首
  {
    id: 'z_more_c39',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 各省学政回京须带考题
  {
    id: 'z_more_c40',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, partyHeat: -1 }],
      ['', '依议'],
    ],
  },
]
