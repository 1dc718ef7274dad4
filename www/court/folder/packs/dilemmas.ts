import type { Written } from '../memorial'

// Two courses, and each costs somebody something.

export const DILEMMAS: readonly Written[] = [
  // 私钱与官钱同市，禁了没有零钱找
  {
    id: 'z_more_sh_yinzhen',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3, people: -1 }],
      ['', '依议'],
    ],
  },
  // 疫后停香会，香客与药商一起断了
  {
    id: 'z_more_sh_yibing2',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, gentry: -1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 军需就地买，还是从远处运
  {
    id: 'z_more_sh_junxu',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, army: 2 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 常平仓出粜，平价了粮商就关门
  {
    id: 'z_more_sh_jihuang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 2, treasury: -2 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 治河两策：束水还是分流
  {
    id: 'z_more_sh_zhihe',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准'],
      ['', '准'],
    ],
  },
  // 书院讲学聚众，禁还是听
  {
    id: 'z_more_sh_zhengli',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 1, wenguan: -2 }],
      ['', '依议', { wenguan: 1, authority: 1 }],
    ],
  },
  // 保甲连坐，邻居互相不说话了
  {
    id: 'z_more_sh_baojia',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 1, people: -1 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 妖书案株连刻工，只办主笔
  {
    id: 'z_more_sh_yanshu',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, authority: -1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 屯田收归卫所，佃户种了三代
  {
    id: 'z_more_sh_tunwe',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 2, people: -2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 抗税之民杀了税吏，办首还是办众
  {
    id: 'z_more_sh_minbian',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, authority: -1 }],
      ['', '依议', { authority: 1, people: -2 }],
    ],
  },
  // 殿角漏雨，大修还是换瓦
  {
    id: 'z_more_sh_xiujian',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -5, gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 辽东流寓老兵，散在各营还是自成一营
  {
    id: 'z_more_sh_liaodong',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, army: 2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 陕西脚夫绝了生计，雇来运粮还是修城
  {
    id: 'z_more_sh_shanxi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 2 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 流民回乡路费，按人给还是按里给
  {
    id: 'z_more_sh_liumin2',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 贼目求抚，先要饷再缴刀
  {
    id: 'z_more_sh_zeikou',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, people: 1 }],
      ['', '依议', { army: -1, authority: 1 }],
    ],
  },
  // 阵亡者遗孤，入军籍还是入塾
  {
    id: 'z_more_sh_liaoer',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, army: 2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 襄阳学宫借作粮仓，士子无处可拜
  {
    id: 'z_more_sh_xiangyang',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, wenguan: 1 }],
      ['', '依议', { army: 1 }],
    ],
  },
  // 僧人请建坛护国，僧田免不免粮
  {
    id: 'z_more_sh_huguo',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 京畿开水田，引南方老农北上
  {
    id: 'z_more_sh_shuidian',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 1 }],
      ['', '依议'],
    ],
  },
  // 徭役折银，银比腿贵
  {
    id: 'z_more_sh_yaoyi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: -1 }],
      ['', '依议'],
    ],
  },
  // 盐商助饷求免查引
  {
    id: 'z_more_sh_yanshang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 6 }],
      ['', '依议'],
    ],
  },
  // 陈谷换新，换的人比谷先肥
  {
    id: 'z_more_sh_cangchu',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 城下发现旧地道，填还是守
  {
    id: 'z_more_sh_didao',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, army: 1 }],
      ['', '依议', { authority: 1, people: -1 }],
    ],
  },
]
