import type { Written } from '../memorial'

// The six ministries propose a small thing each.

export const PROPOSALS: readonly Written[] = [
  // 库银改铸五两小锭，免得剪凿
  {
    id: 'z_more_a01',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 到任文凭限期，过期者自陈
  {
    id: 'z_more_a02',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 学官俸米改发新米
  {
    id: 'z_more_a03',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 驿递公文分急缓两色袋
  {
    id: 'z_more_a04',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 囚粮由里甲改官给
  {
    id: 'z_more_a05',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 官窑碎砖铺城门路
  {
    id: 'z_more_a06',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 城门税单用活字印，少抄错
  {
    id: 'z_more_a07',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
  // 荐官须写明不能做何事
  {
    id: 'z_more_a08',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 乡饮酒礼不许商人买座
  {
    id: 'z_more_a09',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 1, gentry: -1 }],
      ['', '依议'],
    ],
  },
  // 弓力分三等，不以硬弓为贵
  {
    id: 'z_more_a10',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 讼状限二百字
  {
    id: 'z_more_a11',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 河夫冬衣先发后扣
  {
    id: 'z_more_a12',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 芦洲新涨之地招佃
  {
    id: 'z_more_a13',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议'],
    ],
  },
  // 县丞署印满一年与正官同考
  {
    id: 'z_more_a14',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, partyHeat: -1 }],
      ['', '依议'],
    ],
  },
  // 历书减价，农家买得起
  {
    id: 'z_more_a15',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 烽堠狼粪难得，改用湿草
  {
    id: 'z_more_a16',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 仵作给工食，免向丧家要钱
  {
    id: 'z_more_a17',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '依议'],
    ],
  },
  // 桥栏加高三寸
  {
    id: 'z_more_a18',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 官牛老弱者折卖，不充祭
  {
    id: 'z_more_a19',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 同僚有隙者分属两司
  {
    id: 'z_more_a20',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -2 }],
      ['', '依议'],
    ],
  },
  // 国子监夜读给灯油
  {
    id: 'z_more_a21',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 军中草鞋由随营妇人编卖
  {
    id: 'z_more_a22',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议'],
    ],
  },
  // 妇人涉讼许在家候问
  {
    id: 'z_more_a23',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, treasury: -1 }],
      ['', '依议'],
    ],
  },
  // 船钉收旧换新
  {
    id: 'z_more_a24',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 1 }],
      ['', '依议'],
    ],
  },
  // 渔税按船不按鱼
  {
    id: 'z_more_a25',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 远官到任给脚价
  {
    id: 'z_more_a26',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 宗室请名积压十年，孩子先叫了小名
  {
    id: 'z_more_a27',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { zongshi: 1 }],
      ['', '依议'],
    ],
  },
  // 半生的饭 · 新兵先学挖灶，后学刀 · 灶烟直者为伍长
  {
    id: 'z_more_a28',
    from: '兵部',
    title: '奏为新兵先教造饭事',
    text: '新兵到营，例先授刀。去岁一营病者四十余人，皆食半生之饭，无一伤于刀。请先教挖灶一月，再发刀。灶成而烟直者，以为伍长。',
    acts: [
      ['先灶后刀', '准', { army: 1 }],
      ['照旧授刀', '依议'],
    ],
  },
  // 牢门朝南开一窗
  {
    id: 'z_more_a29',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 采木改用本地杉
  {
    id: 'z_more_a30',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议'],
    ],
  },
]
