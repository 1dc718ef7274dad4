import type { Written } from '../memorial'

// Small people want something odder.

export const LATER_PETITIONS: readonly Written[] = [
  // 请禁冬日太暖
  {
    id: 'z_more_b01',
    from: '某冰窖户',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { eunuch: -1 }],
    ],
  },
  // 请改一夜六更，多领一更钱
  {
    id: 'z_more_b02',
    from: '某更夫',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请许在衙门口演清官
  {
    id: 'z_more_b03',
    from: '某戏班',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1, eunuch: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献能呼万岁的八哥，只会后半句
  {
    id: 'z_more_b04',
    from: '某鸟贩',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了'],
    ],
  },
  // 请定今年贵色，库里尽是绿布
  {
    id: 'z_more_b05',
    from: '某染坊',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { harem: -1 }],
    ],
  },
  // 请给宫猫升等
  {
    id: 'z_more_b06',
    from: '某太监',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '依议', { eunuch: -1, authority: 1 }],
    ],
  },
  // 蜜蜂越界，邻县要收税
  {
    id: 'z_more_b07',
    from: '某养蜂人',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 桥修好了，请拆桥
  {
    id: 'z_more_b08',
    from: '某渡夫',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献蜜瓜，护送的兵吃了一路
  {
    id: 'z8_qf_migua',
    from: '某瓜农',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '准', { people: 1 }],
    ],
  },
  // 得白鹭求赏，白鹭满塘都是
  {
    id: 'z8_qf_bailu',
    from: '某巡检',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 一百零三岁，请准改回九十九
  {
    id: 'z8_qf_laotai',
    from: '某老妇',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 献巨蟹，蟹已自行离京
  {
    id: 'z8_qf_jushou',
    from: '某盐场大使',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 仙人托梦要修厕所
  {
    id: 'z8_qf_shenxian',
    from: '某观主',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请封捕鼠之猫，猫怕鼠
  {
    id: 'z8_qf_maogong',
    from: '某猫贩',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { eunuch: 1 }],
      ['', '知道了', { eunuch: -1, authority: 1 }],
    ],
  },
  // 医好了知府的狗，请入太医院
  {
    id: 'z8_qf_gouyao',
    from: '某郎中',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '知道了', { eunuch: -1, authority: 1 }],
    ],
  },
  // 哭技世传，请补官哭
  {
    id: 'z8_qf_kuqi',
    from: '某哭丧人',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, wenguan: 1 }],
      ['', '知道了'],
    ],
  },
  // 城隍与土地争香火，请定品级
  {
    id: 'z8_qf_miaosheng',
    from: '某庙祝',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 羊群吃了告示，请免抄写
  {
    id: 'z8_qf_yangshi',
    from: '某羊倌',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 进獒犬，獒只听番话
  {
    id: 'z8_qf_shengou',
    from: '某獒户',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, foreign: 1 }],
      ['', '知道了'],
    ],
  },
  // 请立媒人科，三年一取
  {
    id: 'z8_qf_xianqin',
    from: '某媒人',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1, eunuch: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献一响惊敌之炮仗，自己聋了
  {
    id: 'z8_qf_dapao',
    from: '某炮仗匠',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, army: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 请禁小儿放纸鸢，字比他写得好
  {
    id: 'z8_qf_zhaoxue',
    from: '某学究',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { wenguan: 1 }],
      ['', '准', { people: 1 }],
    ],
  },
  // 请与老马同日退伍
  {
    id: 'z8_qf_laoma',
    from: '某老卒',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, army: 1 }],
      ['', '知道了', { army: -1 }],
    ],
  },
  // 求雨得雪，请领双赏
  {
    id: 'z8_qf_shen',
    from: '某神婆',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 登闻鼓太响，请加棉
  {
    id: 'z8_qf_guagua',
    from: '某鼓匠',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { wenguan: 1 }],
      ['', '知道了', { partyHeat: -1 }],
    ],
  },
  // 官犬缉盗有功，请给腰牌
  {
    id: 'z8_qf_gou',
    from: '某县尉',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 邸报错字一处，自请罚酒
  {
    id: 'z8_qf_baozhi',
    from: '某抄报人',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { wenguan: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 愿以空气炼银，先借银百两
  {
    id: 'z8_qf_yin',
    from: '某银匠',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -2, eunuch: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 候选十七年，请给候选之俸
  {
    id: 'z8_qf_xuanguan',
    from: '某候选官',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, wenguan: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 学生名字都与圣贤相同，请改
  {
    id: 'z8_qf_ming',
    from: '某教谕',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { wenguan: 1 }],
      ['', '知道了', { partyHeat: -1 }],
    ],
  },
  // 代人写贺表，写重了
  {
    id: 'z8_qf_shangbiao',
    from: '某表文匠',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { partyHeat: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请准库内唱歌，以免人疑
  {
    id: 'z8_qf_ku',
    from: '某库丁',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { eunuch: 1 }],
      ['', '依议', { eunuch: -1, authority: 1 }],
    ],
  },
  // 庙里请佛出外躲债
  {
    id: 'z8_qf_miao',
    from: '某和尚',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 画御容，只见过铜钱
  {
    id: 'z8_qf_bai',
    from: '某画工',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 请定茶馆不谈国事，自己先谈
  {
    id: 'z8_qf_qing',
    from: '某茶博士',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献古剑，剑上有铁铺的价
  {
    id: 'z8_qf_jian',
    from: '某剑客',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '知道了', { army: -1 }],
    ],
  },
  // 老虎进村吃了税单
  {
    id: 'z8_qf_lao',
    from: '某里长',
    title: '',
    text: '',
    acts: [
      ['', '依议', { people: 1 }],
      ['', '知道了'],
    ],
  },
  // 献长生菜谱，盐放多了
  {
    id: 'z8_qf_shao',
    from: '某厨子',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 请定轿夫四人同高
  {
    id: 'z8_qf_ding',
    from: '某轿夫',
    title: '',
    text: '',
    acts: [
      ['', '依议', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 为河伯请续弦
  {
    id: 'z8_qf_he',
    from: '某河伯庙祝',
    title: '',
    text: '',
    acts: [
      ['', '依议', { people: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 路见不平请给差票
  {
    id: 'z8_qf_xia',
    from: '某侠客',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 锦囊三只，第三只是空的
  {
    id: 'z8_qf_mou',
    from: '某谋士',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, partyHeat: 1 }],
      ['', '依议', { partyHeat: -1 }],
    ],
  },
  // 愿扎十万纸兵
  {
    id: 'z8_qf_zhi',
    from: '某纸扎匠',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, army: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
]
