import type { CityScene } from '../form'
import { _nmMilu } from '../secret-record'

// 北边的消息（上）

export const FROM_THE_NORTH: readonly CityScene[] = [
  // 剃了一半头的逃人 · 给钱，指去募兵处的路 · 给他一顶帽子
  {
    id: 'b2_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, troops: 0.3 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 田被圈占的农人，还记得每垄种什么 · 给他荒地和种子 · 请他画出圈了哪些村
  {
    id: 'b2_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 旧邻居投充为奴，托人捎话 · 替他保住族谱上的名字 · 把话捎到
  {
    id: 'b2_03',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 逃人法：藏一人，邻里连坐 · 安顿逃来的那一家 · 听完，不问姓名
  {
    id: 'b2_04',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 扬州来的绣娘，只绣桥 · 定一幅 · 问那是哪一座桥
  {
    id: 'b2_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 嘉定来的先生，学生名册还带着 · 替他开一间学 · 听他把名册念完
  {
    id: 'b2_06',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 1 }, say: '' },
      { t: '', fx: { wenguan: 2 }, say: '' },
    ],
  },
  // 渡海逃来的铳匠 · 安置进军器局 · 给盘缠，请他写信叫同行也来
  {
    id: 'b2_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 1 }, say: '' },
      { t: '', fx: { treasury: -1, intel: 1 }, say: '' },
    ],
  },
  // 醉了的绿营逃卒 · 写封荐书，送他入营 · 再添一壶，听他说
  {
    id: 'b2_08',
    text: '',
    choices: [
      { t: '', fx: { troops: 0.5 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 母亲拿着女儿的鞋样问路人 · 出赏格替她找 · 说没有见过
  {
    id: 'b2_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 粮台的军米掺了砂 · 记下是谁经手（入密录） · 当场揭穿
  {
    id: 'ml_01',
    text: '',
    choices: [
      { t: '', say: '', also: _nmMilu },
      { t: '', fx: { authority: 1, army: 1 }, say: '' },
    ],
  },
  // 买功名的行价 · 打听是哪位经手（入密录） · 喝完茶走
  {
    id: 'ml_02',
    text: '',
    choices: [
      { t: '', say: '', also: _nmMilu },
      { t: '', say: '' },
    ],
  },
  // 逃兵递状告本营将官 · 收下状子（入密录） · 给盘缠，送他去见巡抚
  {
    id: 'ml_03',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '', also: _nmMilu },
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
    ],
  },
]
