import type { Written } from '../memorial'

// Small people want something, and it shows.

export const PETITIONS: readonly Written[] = [
  // 连理树成双，细看有麻绳
  {
    id: 'z_more_qf_xiangrui',
    from: '某知州',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { authority: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 请移县狱以救文运
  {
    id: 'z_more_qf_fengshui',
    from: '某堪舆生',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '依议', { wenguan: -1, authority: 1 }],
    ],
  },
  // 月月请安，夹带荐侄子
  {
    id: 'z_more_qf_qingan',
    from: '某致仕侍郎',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请为自己父亲立牌坊，父亲尚在
  {
    id: 'z_more_qf_cixiang',
    from: '某生员',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 自陈清贫，请旌表
  {
    id: 'z_more_qf_qingguan',
    from: '某推官',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, wenguan: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 算出国运，算不出房钱
  {
    id: 'z_more_qf_suanming',
    from: '某星士',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '依议', { eunuch: -1, authority: 1 }],
    ],
  },
  // 驿马老死，请予马谥
  {
    id: 'z_more_qf_maguan',
    from: '某驿丞',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '依议', { wenguan: 1, authority: 1 }],
    ],
  },
  // 告东家饭里没肉
  {
    id: 'z_more_qf_gaozhuang',
    from: '某塾师',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 上时务六十策，第一策要他做尚书
  {
    id: 'z_more_qf_shiwu',
    from: '某举人',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { wenguan: 1, partyHeat: 1 }],
      ['', '知道了', { authority: 1, partyHeat: -1 }],
    ],
  },
  // 请罢官归田，行李却是空的
  {
    id: 'z_more_qf_shangshu',
    from: '某尚书',
    title: '',
    text: '',
    acts: [
      ['', '知道了'],
      ['', '准'],
    ],
  },
  // 请改县名，旧名不吉
  {
    id: 'z_more_qf_xianling',
    from: '某县令',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 百姓攀轿留任，轿夫是雇的
  {
    id: 'z_more_qf_zhixian',
    from: '某知县',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 为乳母请诰命
  {
    id: 'z_more_qf_gaoming',
    from: '某通判',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, wenguan: 1 }],
      ['', '依议', { authority: 1, harem: -1 }],
    ],
  },
  // 告先生白天睡觉
  {
    id: 'z_more_qf_gaozhuang2',
    from: '某塾生',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 炼成飞升之药，自己不吃
  {
    id: 'z_more_qf_shenxian',
    from: '某道士',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -2 }],
      ['', '知道了', { eunuch: -1, authority: 1 }],
    ],
  },
  // 献龙袍式样，已照自家身量裁好
  {
    id: 'z_more_qf_caiyi',
    from: '某绣户',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { harem: -1 }],
    ],
  },
  // 说前朝旧事，请领俸禄
  {
    id: 'z_more_qf_shuoshu',
    from: '某说书人',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '准'],
    ],
  },
  // 寻子二十年，子在他隔壁做官
  {
    id: 'z_more_qf_xunzi',
    from: '某老秀才',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 两家争一媒婆，请圣裁
  {
    id: 'z_more_qf_zhengnu',
    from: '某县丞',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '知道了'],
    ],
  },
  // 衙门失火，只烧了账房与厨房
  {
    id: 'z_more_qf_xiuguan',
    from: '某巡检',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请以船为县，自任知县
  {
    id: 'z_more_qf_hecheng',
    from: '某船户',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 祖坟朝北，请城墙让一丈
  {
    id: 'z_more_qf_fengshui2',
    from: '某盐商',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 2 }],
      ['', '依议', { authority: 1 }],
    ],
  },
]
