import type { Written } from '../memorial'

// The frontier, its markets, the coast, and the war on the rebels.

export const FRONTIER: readonly Written[] = [
  // 烽火夜举，来的是一群黄羊：误报治不治罪
  {
    id: 'z_more_jz_bianjing',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 新弓遇雨开胶，匠人要换鱼胶
  {
    id: 'z_more_jz_junqi',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, army: 1 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 募兵点名有空额，补人还是裁饷
  {
    id: 'z_more_jz_mubing',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, army: 2 }],
      ['', '依议'],
    ],
  },
  // 屯田被军官家占种，追还军士
  {
    id: 'z_more_jz_tuntian',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 2 }],
      ['', '依议', { army: -1, authority: 1 }],
    ],
  },
  // 种马折银多年，厩里只剩鞍子
  {
    id: 'z_more_jz_maozheng',
    from: '太仆寺',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, army: 1 }],
      ['', '依议', { treasury: 2, army: -1 }],
    ],
  },
  // 马市加开一日，番人赶来瘦马
  {
    id: 'z_more_bs_mashi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, fanbu: 1 }],
      ['', '依议', { army: -1, fanbu: -2 }],
    ],
  },
  // 互市铁锅出塞，锅可食亦可铸
  {
    id: 'z_more_bs_hushi',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { foreign: 1, treasury: 2 }],
      ['', '依议', { foreign: -1, army: 1 }],
    ],
  },
  // 海寇登岸三日，卫所的门没开
  {
    id: 'z_more_hk_wokou',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, army: 1 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 沿海墩台改作水寨
  {
    id: 'z_more_hk_haifang',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, army: 1 }],
      ['', '依议'],
    ],
  },
  // 贡使人数逾额，多出来的都是商人
  {
    id: 'z_more_fs_gongshi',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, foreign: 1 }],
      ['', '依议', { foreign: -1 }],
    ],
  },
  // 新附部落不知如何称呼朝廷，先给衣还是先给印
  {
    id: 'z_more_fs_suifu',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, foreign: 1 }],
      ['', '依议'],
    ],
  },
  // 茶换马，番僧只要陈茶
  {
    id: 'z_more_bs_chama',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1 }],
      ['', '依议', { fanbu: -1 }],
    ],
  },
  // 崇明沙洲年年移，汛地跟不跟
  {
    id: 'z_more_hk_chongming',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, army: 1 }],
      ['', '依议'],
    ],
  },
  // 红夷炮太重，桥先塌了
  {
    id: 'z_more_fl_huopao',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -5, army: 2 }],
      ['', '依议'],
    ],
  },
  // 沿海民迁不迁，渔船怎么办
  {
    id: 'z_more_hk_yanhai',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, people: -2 }],
      ['', '依议'],
    ],
  },
  // 泰西人教童子算时辰，教堂旁有人告状
  {
    id: 'z_more_fl_chuanjiao',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { foreign: 1, gentry: -1 }],
      ['', '依议', { foreign: -2 }],
    ],
  },
  // 市口牙人通吃两头，裁牙还是官充
  {
    id: 'z_more_bs_hushi2',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2, foreign: 1 }],
      ['', '依议'],
    ],
  },
  // 剿贼：四面合围还是一路穷追
  {
    id: 'z_more_zz_jiaozei',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -5, army: 2 }],
      ['', '依议'],
    ],
  },
  // 城墙砖被民家借去垒灶，拆灶还是烧砖
  {
    id: 'z_more_zz_chengchi',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, people: 1 }],
      ['', '依议', { people: -1, authority: 1 }],
    ],
  },
  // 乡勇自备刀枪，事后刀枪收不收
  {
    id: 'z_more_zz_xiangyong',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, gentry: 1 }],
      ['', '依议'],
    ],
  },
  // 军粮车夫逃了一半，许他们带家眷
  {
    id: 'z_more_zz_liangcao',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -3, authority: 1 }],
      ['', '依议'],
    ],
  },
  // 首级论功，改为守城论功
  {
    id: 'z_more_zz_shangci',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 边墙缺口放牧人进出，堵还是设门
  {
    id: 'z_more_zz_fangbian',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, foreign: -1 }],
      ['', '依议'],
    ],
  },
  // 水师船新人旧，半数晕船
  {
    id: 'z_more_hk_shuishi',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 2 }],
      ['', '依议', { army: -1, authority: 1 }],
    ],
  },
  // 红毛船求泊一季，先卖钟后卖炮
  {
    id: 'z_more_fl_maoyi',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 3 }],
      ['', '依议', { foreign: -1 }],
    ],
  },
  // 边民以盐换皮，抽税还是放行
  {
    id: 'z_more_bs_maoyi2',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议', { people: 1, authority: 1 }],
    ],
  },
]
