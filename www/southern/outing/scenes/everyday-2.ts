import { inQuarter } from '../../../outing/when'
import type { CityScene } from '../form'

// 寻常日子（下）

export const EVERYDAY_TOO: readonly CityScene[] = [
  // 茶摊专收走失的孩子，一排坐着吃糖 · 付糖钱 · 陪着等爹娘
  {
    id: 'rc_25',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 妇人们织布 · 定军衣的布 · 看她们织
  {
    id: 'rc_26',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 老童生第十三回应试，孙子同场 · 送考篮 · 祝他们都中
  {
    id: 'rc_27',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 桥头乘凉讲鬼，鬼的心肠比人好 · 也讲一个 · 问那鬼是哪里人
  {
    id: 'rc_28',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 军粮车陷在泥里，满街来推 · 一起推 · 站在干处喊号子
  {
    id: 'rc_29',
    text: '',
    choices: [
      { t: '', fx: { army: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 巡丁多收摊钱，收完自己脸红 · 叫他当众还了 · 问上头要他交多少
  {
    id: 'rc_30',
    text: '',
    choices: [
      { t: '', fx: { authority: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 租小说的摊子，末一页总被人撕走 · 替他把末页写出来 · 买一部全的给他
  {
    id: 'rc_31',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1, wenguan: 1 }, say: '' },
    ],
  },
  // 夜巡 · 跟着走 · 回去歇
  {
    id: 'rc_32',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 年画摊 · 买一对门神，贴在没有门的人家 · 看看
  {
    id: 'rc_33',
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { people: 1, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 兵拿饷银兑铜钱，越兑越少 · 叫钱铺照牌价兑 · 问成色差在哪里
  {
    id: 'rc_34',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 卖花的，兵营门口卖得最好 · 替她把花送进营 · 买一枝
  {
    id: 'rc_35',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1 }, say: '' },
    ],
  },
  // 夜里的馄饨担，梆子敲两下是肉的 · 请守城的吃 · 问夜里还有谁在走
  {
    id: 'rc_36',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 女孩在沙盘上学字，写完就抹掉 · 送纸笔和一位先生 · 替她留一个字不抹
  {
    id: 'rc_37',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 1, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 铁匠铺 · 给军屯定农具 · 看打一把镰刀
  {
    id: 'rc_38',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, grain: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 刻木偶的，将军总刻得像他儿子 · 买一个将军 · 问他儿子在哪一营
  {
    id: 'rc_39',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 卖甘蔗的，一条街的秤各有各的脾气 · 叫人把一条街的秤校准 · 问哪家最轻
  {
    id: 'rc_40',
    text: '',
    choices: [
      { t: '', fx: { people: 1, authority: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 祖孙织渔网，网眼一年比一年小 · 同他们定个网眼的规矩 · 问鱼少了多少
  {
    id: 'rc_41',
    text: '',
    choices: [
      { t: '', fx: { people: 1, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 替军属念信的老人，坏消息他改几个字 · 供他灯油 · 不说破
  {
    id: 'rc_42',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1, army: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 登闻鼓，鼓面上一层灰 · 叫人日夜许敲 · 看一看
  {
    id: 'rc_43',
    text: '',
    choices: [
      { t: '', fx: { authority: 2, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 卖鸭子的，鸭子认得回家的路，卖了又回来 · 劝他把钱退一半 · 看鸭子过街
  {
    id: 'rc_44',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 老兵教孩子吹号，孩子只会吹开饭 · 叫营里也用这一支 · 请他吹一支收兵
  {
    id: 'rc_45',
    text: '',
    choices: [
      { t: '', fx: { army: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 腌菜坛子，一坛腌两家的 · 买一坛送粥棚 · 尝一根
  {
    id: 'rc_46',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 出征前夜的酒铺，账记在回来那一日 · 把账先付了 · 坐到打烊
  {
    id: 'rc_47',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, army: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 行宫夜里的灯 · 进去批折子 · 歇了
  {
    id: 'rc_48',
    text: '',
    choices: [
      { t: '', fx: { energy: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
]
