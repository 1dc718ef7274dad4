import type { CityScene } from '../form'

// 绍兴、舟山、肇庆、桂林、昆明

export const SEATS_OF_THE_REGENT_AND_YONGLI: readonly CityScene[] = [
  // 兰亭旧址，士子坐在干了的水边 · 同他们把水引来 · 听他们念
  {
    id: 'sx_01',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { wenguan: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 鉴湖划船的妇人，用脚划桨 · 坐她的船 · 问她近来载过谁
  {
    id: 'sx_11',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 幕宾会馆，专教人写公文 · 问各衙门的事 · 请他们把告示写得人人看懂
  {
    id: 'sx_02',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { wenguan: 2 }, say: '' },
    ],
  },
  // 为女儿埋的酒，女儿未嫁，兵要征坛子 · 叫兵把坛子还她 · 买一碗新酒
  {
    id: 'sx_03',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1 }, say: '' },
    ],
  },
  // 流觞诗会，酒杯总停在不会作诗的人面前 · 替他作一首 · 评诗
  {
    id: 'sx_04',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { wenguan: 2 }, say: '' },
      { t: '', fx: { wenguan: 2 }, say: '' },
    ],
  },
  // 关了门的王府，看门人仍天天扫地 · 叫人开门，给难民住偏院 · 同他扫一会儿
  {
    id: 'sx_05',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { authority: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 茶店里专说新闻的人，真假各一半价 · 买真的 · 请众人喝茶，听假的
  {
    id: 'sx_06',
    zone: ['绍兴'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
    ],
  },
  // 渔港夜灯，渔人给义师引路 · 送灯油和米 · 替他们掌一会儿灯
  {
    id: 'zs_01',
    zone: ['舟山'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 2 }, say: '' },
    ],
  },
  // 鱼汛，全岛的人都下海，兵也去 · 兵船护着他们 · 问外海遇见谁
  {
    id: 'zs_11',
    zone: ['舟山'],
    text: '',
    choices: [
      { t: '', fx: { army: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 海边的城墙，被盐吃掉一层 · 拨银修城 · 摸一摸墙
  {
    id: 'zs_02',
    zone: ['舟山'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, authority: 1, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 渔家的天后像，各家各一尊，都说自家的灵 · 送香油 · 听他们争
  {
    id: 'zs_03',
    zone: ['舟山'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 合股出海的商人，船名写着死去的股东 · 请他们带兵器回来 · 问走哪条水路
  {
    id: 'zs_04',
    zone: ['舟山'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 西江盐船，吃水比往年浅 · 问盐少在哪里 · 看船过
  {
    id: 'zq_01',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 端砚石工，一辈子没有写过字 · 买一方，请他在上头刻自己的名 · 看他磨石
  {
    id: 'zq_02',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 七星岩的石刻，字里长着小树 · 一行行读 · 喝茶歇脚
  {
    id: 'zq_03',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 包公祠，打官司的先来烧香 · 叫衙门清积案 · 上一炷香
  {
    id: 'zq_04',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { authority: 2, wenguan: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1, zhengtong: 1 }, say: '' },
    ],
  },
  // 米价 · 官仓平价卖 · 记下价钱
  {
    id: 'zq_05',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { grain: -3, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 江楼上的守兵，认得每一条船的声音 · 送酒肉 · 陪他们守一更
  {
    id: 'zq_06',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 裹蒸粽子摊，包得比枕头大 · 问粽叶从哪里来，路还通不通 · 看他包
  {
    id: 'zq_07',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 西南来的骡马帮，铃铛塞着布 · 问为什么塞住铃 · 买茶，问滇中的事
  {
    id: 'zq_08',
    zone: ['肇庆'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { treasury: -0.1, intel: 1 }, say: '' },
    ],
  },
  // 书院里的流亡学生，口音凑不成一句 · 供他们吃住 · 讲一课
  {
    id: 'gl_01',
    zone: ['桂林'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 2 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 江上的竹筏 · 问水路 · 撑一段
  {
    id: 'gl_02',
    zone: ['桂林'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1, energy: 1 }, say: '' },
    ],
  },
  // 山顶哨所，哨兵养着一只报信的鹅 · 给哨所定号令 · 看看北边
  {
    id: 'gl_03',
    zone: ['桂林'],
    text: '',
    choices: [
      { t: '', fx: { army: 1, authority: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 各峒的墟市，一句话换三种话讲价 · 叫人公道量盐 · 买一块土布
  {
    id: 'gl_04',
    zone: ['桂林'],
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 滇池渔火，旧时水师的船泡在芦苇里 · 问旧水师 · 看灯
  {
    id: 'km_01',
    zone: ['昆明'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1, army: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 铜商，铜锭上压着矿工的指印 · 登记铜路 · 掂一掂
  {
    id: 'km_02',
    zone: ['昆明'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1, authority: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 沐府的老仆，还按旧例备两份茶 · 喝那一份茶 · 问府里的旧事
  {
    id: 'km_03',
    zone: ['昆明'],
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 金殿，全是铜的，铸钱的人天天来看 · 叫人立碑不许动 · 买香
  {
    id: 'km_04',
    zone: ['昆明'],
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 药市 · 买金疮药给各营 · 认药
  {
    id: 'km_05',
    zone: ['昆明'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, army: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
]
