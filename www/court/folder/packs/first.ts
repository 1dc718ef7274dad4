import type { Written } from '../memorial'

// The first pack: everybody meets these.

export const FIRST: readonly Written[] = [
  // 竹竿 · 无蝗之县请银，沿县界站人拦蝗 · 邻县也上了一样的折子
  {
    id: 'z_more_qf_huang',
    from: '某县知县',
    title: '奏为蝗孽将临请预发银事',
    text: '本县并无蝗，邻县有之。蝗有翅，不识县界。乞先发银六万两，雇人沿界而立，各举竹竿。（后闻：邻县知县亦有此奏，所指之蝗在本县。）',
    acts: [
      ['发银举竿', '准', { treasury: -6, people: 1 }],
      ['着两县会勘', '依议', { authority: 1 }],
    ],
  },
  // 王府养鹤，请岁给鹤粮
  {
    id: 'z_more_qf_wang',
    from: '某藩王',
    title: '',
    text: '',
    acts: [
      ['', '知道了', { neichu: -2, xungui: 2 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献酱求封「贡酱」，牌匾已自备好木料
  {
    id: 'z_more_qf_jang',
    from: '某酱园东家',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1, eunuch: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 进万寿诗，请按字给银
  {
    id: 'z_more_qf_shi',
    from: '某山人',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 仓墙鼠洞太多，请给官猫月粮
  {
    id: 'z_more_qf_kulong',
    from: '某仓大使',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -1, people: 1 }],
      ['', '知道了'],
    ],
  },
  // 请封后山为放生之所，山是别人家的
  {
    id: 'z_more_qf_jushi',
    from: '某居士',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '知道了', { authority: 1 }],
    ],
  },
  // 献天下第一锁，愿守内库
  {
    id: 'z_more_qf_suoshi',
    from: '某锁匠',
    title: '',
    text: '',
    acts: [
      ['', '准', { neichu: -1 }],
      ['', '知道了', { eunuch: -1, authority: 1 }],
    ],
  },
  // 三项加派并作一单，好收也好逃
  {
    id: 'z_more_sh_sanxiang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 5, people: -2 }],
      ['', '依议', { people: 1, authority: 1 }],
    ],
  },
  // 边军甲马一次补齐，还是拆东补西
  {
    id: 'z_more_sh_bianhua',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -12, army: 3 }],
      ['', '依议', { army: -3, authority: 1 }],
    ],
  },
  // 盐引积压十年，让价疏销
  {
    id: 'z_more_sh_yanke',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -4, gentry: 1 }],
      ['', '依议', { gentry: -1 }],
    ],
  },
  // 熟麦 · 流民垦了绝户的田，远侄持契来认 · 垦者只求割完再走 · 麦只等十日
  {
    id: 'z_more_sh_liumins',
    from: '户部',
    title: '奏为流民垦田归属事',
    text: '东乡绝户田四百顷，流民垦之三年，今夏始熟。有远侄持契来认：地要，麦也要。臣问垦者所求，但请割完再走。若以田归垦者，当给契主三万两。给与不给，麦只等十日。',
    acts: [
      ['田归垦者', '准', { people: 2, treasury: -3 }],
      ['田归契主', '依议', { people: -1 }],
    ],
  },
  // 许小船出海贩卖，抽分入库
  {
    id: 'z_more_sh_kaihai',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 4, foreign: 1 }],
      ['', '依议'],
    ],
  },
  // 重开矿税，派谁去收
  {
    id: 'z_more_sh_kuangshui',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: 6, people: -2 }],
      ['', '依议'],
    ],
  },
  // 清丈田亩，弓尺由谁来拿
  {
    id: 'z_more_sh_qingzhang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { gentry: -2 }],
      ['', '依议'],
    ],
  },
  // 军户逃尽，许余丁改民籍
  {
    id: 'z_more_sh_weisuohu',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1, army: -1 }],
      ['', '依议'],
    ],
  },
  // 降卒一营：安插、收编，还是遣散
  {
    id: 'z_more_sh_zhaofu',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 1 }],
      ['', '准', { army: 2, people: -1 }],
      ['', '依议', { treasury: -3 }],
    ],
  },
  // 宗禄折半发放，宗人堵了部门
  {
    id: 'z_more_sh_zonglu',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: -2, zongshi: -6 }],
      ['', '准', { wenguan: 1, zongshi: 2 }],
    ],
  },
  // 票拟与批红不符，照哪一个
  {
    id: 'z_more_sh_sili',
    from: '内阁',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 2, eunuch: -4 }],
      ['', '依议', { eunuch: 3, wenguan: -2 }],
    ],
  },
  // 皇庄佃户请照民田纳粮
  {
    id: 'z_more_sh_huangzhuang',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 2, xungui: -3 }],
      ['', '依议', { people: -1 }],
    ],
  },
  // 加试算学与边事，老秀才们急了
  {
    id: 'z_more_sh_keju2',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { wenguan: 1, treasury: -2 }],
      ['', '依议'],
    ],
  },
  // 狭乡迁民就宽乡，给牛给种
  {
    id: 'z_more_sh_yimin',
    from: '顺天府',
    title: '',
    text: '',
    acts: [
      ['', '准', { people: 2, authority: 1 }],
      ['', '依议'],
    ],
  },
  // 河堤加高，还是让河走旧道
  {
    id: 'z_more_sh_huanghe',
    from: '工部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -6 }],
      ['', '依议', { authority: 1 }],
    ],
  },
  // 漕米分一成走海，少走四十道闸
  {
    id: 'z_more_sh_caoyun',
    from: '户部',
    title: '',
    text: '',
    acts: [
      ['', '准', { grain: 5 }],
      ['', '依议'],
    ],
  },
  // 哨探深入塞外，养人还是养墩
  {
    id: 'z_more_sh_bianshi',
    from: '兵部',
    title: '',
    text: '',
    acts: [
      ['', '准', { treasury: -2, army: 2 }],
      ['', '依议', { army: -1 }],
    ],
  },
  // 婚丧逾制，禁得住富人禁不住裁缝
  {
    id: 'z_more_sh_shemi',
    from: '礼部',
    title: '',
    text: '',
    acts: [
      ['', '准', { authority: 1, treasury: -2 }],
      ['', '依议'],
    ],
  },
]
