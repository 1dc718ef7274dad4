import type { Written } from '../memorial'

// The old questions of the age, asked once more and from another side.

export const LATER_DILEMMAS: readonly Written[] = [
  // 边饷改按月发，还是按功发
  {
    id: 'z8_sh_liaoxiang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, army: 2 }],
      ['', '依议'],
    ],
  },
  // 将领扣饷养家丁，家丁能战
  {
    id: 'z8_sh_junxiang',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, authority: -1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 决口已成湖，堵口还是护湖
  {
    id: 'z8_sh_huanghe',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -6, people: 2 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 铜矿归炉户，官只收铜
  {
    id: 'z8_sh_kuangshui',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 宗人许应试做工，停其半禄
  {
    id: 'z8_sh_zonglu',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 6, zongshi: -6 }],
      ['', '依议', { zongshi: 2, treasury: -3 }],
    ],
  },
  // 按灶征课，还是按引征课
  {
    id: 'z8_sh_yanzheng',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3, gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 黄册上人人长生，重造户口
  {
    id: 'z8_sh_huangce',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, people: 1 }],
      ['', '依议'],
    ],
  },
  // 漕粮雇民船，运军怎么办
  {
    id: 'z8_sh_caoyun',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: -1 }],
      ['', '依议', { authority: 1, people: -1 }],
    ],
  },
  // 鱼鳞图自报，报少者罚田
  {
    id: 'z8_sh_qingzhang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 4, gentry: -2 }],
      ['', '依议', { gentry: 1, people: -1 }],
    ],
  },
  // 骑兵贵，步兵多，银只有一份
  {
    id: 'z8_sh_jibing',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -5, army: 2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 江防炮船，造大还是造多
  {
    id: 'z8_sh_shuishi',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -5, army: 1 }],
      ['', '依议'],
    ],
  },
  // 兵去种田，谁来守墙
  {
    id: 'z8_sh_tuntian',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: -1 }],
      ['', '依议'],
    ],
  },
  // 饥民开了官仓，追米还是追人
  {
    id: 'z8_sh_minbian',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 2 }],
      ['', '依议', { authority: 1, people: -2 }],
    ],
  },
  // 平粜、煮粥、以工代赈，只够一样
  {
    id: 'z8_sh_jiuhuang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, people: 2 }],
      ['', '准', { people: -1 }],
    ],
  },
  // 行商抽税，还是坐贾抽税
  {
    id: 'z8_sh_shangshui',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 4, people: -1 }],
      ['', '依议'],
    ],
  },
  // 私盐贩子请充盐丁
  {
    id: 'z8_sh_yanyi',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 当二大钱，市上两文当一文使
  {
    id: 'z8_sh_qianfa',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 5, people: -2 }],
      ['', '依议'],
    ],
  },
  // 河工用官夫还是包给民间
  {
    id: 'z8_sh_hegong',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, people: 1 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 海塘用石还是用柴
  {
    id: 'z8_sh_haitang',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -6, people: 2 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 民户三丁抽一，可否出钱代役
  {
    id: 'z8_sh_bingyi',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: -1, gentry: -1 }],
      ['', '依议', { authority: 1, army: -1 }],
    ],
  },
  // 丁银摊入田亩
  {
    id: 'z8_sh_dingyin',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 2, gentry: -2 }],
      ['', '依议'],
    ],
  },
  // 商人子弟许就地应试
  {
    id: 'z8_sh_shangmin',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2, gentry: -1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 上游筑坝，下游断水
  {
    id: 'z8_sh_shuitian',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 农忙停讼停役，衙门没了进项
  {
    id: 'z8_sh_nongqi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 修渠银由受水之家分摊
  {
    id: 'z8_sh_shuili',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, people: 1 }],
      ['', '依议'],
    ],
  },
  // 雇役替差，懒汉先来报名
  {
    id: 'z8_sh_yaoyi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, people: 1 }],
      ['', '依议'],
    ],
  },
  // 市镇大过县城，设官还是不设
  {
    id: 'z8_sh_shizhen',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 欠饷发布匹抵银，布只值六成
  {
    id: 'z8_sh_jiexiang',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 4, army: -2 }],
      ['', '依议', { army: 1 }],
    ],
  },
  // 三月练成，还是三年练成
  {
    id: 'z8_sh_lianbing',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 2 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 海禁收紧，渔民无以为生
  {
    id: 'z8_sh_haifang',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, people: -2 }],
      ['', '依议'],
    ],
  },
  // 边吏许久任，边吏也成了边商
  {
    id: 'z8_sh_bianli',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 军器各镇自造，还是京局统造
  {
    id: 'z8_sh_junqi',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3 }],
      ['', '依议'],
    ],
  },
  // 赈票可买卖，富人买了去领米
  {
    id: 'z8_sh_zhenji',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -2 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 荒田官给牛，牛算谁的
  {
    id: 'z8_sh_huang',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, people: 1 }],
      ['', '依议'],
    ],
  },
  // 城中水井归坊，卖水人要砸井
  {
    id: 'z8_sh_shui',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
]
