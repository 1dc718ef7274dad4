import type { Written } from '../memorial'

// Appointments, justice, the palace, the clan, the examinations and the parties.

export const AT_COURT: readonly Written[] = [
  // 边远州县久缺正官，无人肯去
  {
    id: 'z_more_rs_quebu',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 荐举贤才，荐的多是亲家
  {
    id: 'z_more_rs_chaju',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, partyHeat: 1 }],
      ['', '依议'],
    ],
  },
  // 任满三年即迁，还是留到事成
  {
    id: 'z_more_rs_qianzhuan',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -1 }],
      ['', '依议', { wenguan: 1 }],
    ],
  },
  // 要员丁忧，夺情留任
  {
    id: 'z_more_rs_dingyou',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 1, partyHeat: 2 }],
      ['', '依议', { wenguan: 1, partyHeat: -1 }],
    ],
  },
  // 诏狱久系无供之人，移交法司
  {
    id: 'z_more_sf_zhaoyu',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, eunuch: -2 }],
      ['', '依议'],
    ],
  },
  // 朝审后停决一年
  {
    id: 'z_more_sf_qiushen',
    from: '大理寺',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 同罪异罚，例比律多
  {
    id: 'z_more_sf_lvli',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 戚畹请占官地为园
  {
    id: 'z_more_gg_waiqi',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { harem: 2, people: -1, wenguan: -1 }],
      ['', '依议', { harem: -1 }],
    ],
  },
  // 内官出京，沿路索马
  {
    id: 'z_more_gg_huanhuan',
    from: '都察院',
    title: '',
    text: '',
    acts: [
      ['', '准', { eunuch: -2, wenguan: 1 }],
      ['', '依议', { eunuch: 1, authority: 1 }],
    ],
  },
  // 宫中裁灯油脂粉之费
  {
    id: 'z_more_gg_hougong',
    from: '司礼监',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: 5 }],
      ['', '依议'],
    ],
  },
  // 郡王造船逾制，船在旱地
  {
    id: 'z_more_zf_yuzhi',
    from: '宗人府',
    title: '',
    text: '',
    acts: [
      ['', '准', { zongshi: -2 }],
      ['', '依议', { zongshi: 1, authority: -1 }],
    ],
  },
  // 考官入闱前收了一篮枇杷
  {
    id: 'z_more_kc_kaoguan',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 南北中卷分额，北士少、南士怨
  {
    id: 'z_more_kc_nanbei',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议', { partyHeat: 1 }],
    ],
  },
  // 武举只考文章，马还在门外
  {
    id: 'z_more_kc_wuju',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { army: 1, wenguan: -1 }],
      ['', '依议'],
    ],
  },
  // 后家请加伯爵，功劳栏空着
  {
    id: 'z_more_wq_fengjue',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { harem: 3, wenguan: -1 }],
      ['', '依议', { harem: -2, authority: 1 }],
    ],
  },
  // 内书堂添收小内侍识字
  {
    id: 'z_more_hg_neishutang',
    from: '司礼监',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '依议'],
    ],
  },
  // 远支宗人禄米欠三年，请许做工
  {
    id: 'z_more_zf_lumi',
    from: '宗人府',
    title: '',
    text: '',
    acts: [
      ['', '准', { zongshi: -1 }],
      ['', '依议', { zongshi: 1, authority: 1 }],
    ],
  },
  // 民间闻选宫人，一夜嫁尽女儿
  {
    id: 'z_more_gg_xuanfei',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { harem: 1, people: -2 }],
      ['', '依议', { people: 1, harem: -1 }],
    ],
  },
  // 先朝太妃供养减半，宫门外卖绣活
  {
    id: 'z_more_gg_taifei',
    from: '司礼监',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -2, harem: 2 }],
      ['', '依议', { harem: -1, eunuch: 1 }],
    ],
  },
  // 厂役拿人不给驾帖，立限交验
  {
    id: 'z_more_hg_zhifang',
    from: '都察院',
    title: '',
    text: '',
    acts: [
      ['', '准', { eunuch: -2, wenguan: 1 }],
      ['', '依议'],
    ],
  },
  // 亲王久留京中不就藩，府第已长草
  {
    id: 'z_more_zf_jiufan',
    from: '宗人府',
    title: '',
    text: '',
    acts: [
      ['', '准', { zongshi: -2, wenguan: 1 }],
      ['', '依议', { zongshi: 1, wenguan: -1 }],
    ],
  },
  // 两党互贺生辰，贺礼写在弹章里
  {
    id: 'z_more_dz_huxu',
    from: '都察院',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -2, authority: 1 }],
      ['', '依议', { partyHeat: 1, authority: 1 }],
    ],
  },
  // 言官日攻一人，请限每月一疏
  {
    id: 'z_more_dz_gongjie',
    from: '都察院',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -2, wenguan: -1 }],
      ['', '依议'],
    ],
  },
  // 同年同乡结社，选官先问社名
  {
    id: 'z_more_dz_menhu',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { partyHeat: -1, wenguan: -1 }],
      ['', '依议'],
    ],
  },
  // 阁臣被劾闭门不出，慰留还是放还
  {
    id: 'z_more_dz_baochao',
    from: '内阁',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, partyHeat: 1 }],
      ['', '依议'],
    ],
  },
  // 老臣七十不致仕，笏拿不稳
  {
    id: 'z_more_rs_zhishi',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: -1, authority: 1 }],
      ['', '依议', { wenguan: 1, partyHeat: 1 }],
    ],
  },
  // 知县善政将迁，百姓愿纳钱留他
  {
    id: 'z_more_rs_qian',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 边才转内，边关少一个懂番话的
  {
    id: 'z_more_rs_zhuan',
    from: '吏部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, army: -1 }],
      ['', '依议'],
    ],
  },
  // 死囚的「死者」回乡了
  {
    id: 'z_more_sf_yuanan',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议', { authority: 1, people: -1 }],
    ],
  },
  // 狱卒卖窗口的日头
  {
    id: 'z_more_sf_yanguan',
    from: '刑部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '依议'],
    ],
  },
  // 郡王纵奴夺人水碾
  {
    id: 'z_more_zf_fanwang',
    from: '宗人府',
    title: '',
    text: '',
    acts: [
      ['', '准', { zongshi: -2, people: 1 }],
      ['', '依议', { zongshi: 1, people: -1 }],
    ],
  },
]
