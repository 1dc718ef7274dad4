import { S } from '../../core/state'
import type { StreetEvent } from '../form'
import { inCold } from '../when'

// 顺天府前

export const YAMEN: readonly StreetEvent[] = [
  // 候审的干粮 · 状子递了，等着叫名 · 他把自己的名字教给门口的孩子，怕睡着了听不见
  {
    id: 'mj14',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 替人挨板子的 · 二十板三钱银，家里等米 · 行杖的认得他，落手有轻有重
  {
    id: 'mj17',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { neichu: -2, qi: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 鸣冤鼓 · 鼓槌叫人收了 · 告状的妇人脱下一只鞋来敲
  {
    id: 'pk_dengwen',
    zone: ['shuntian'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { qi: 1, yl: 2 }, say: '' },
    ],
  },
  // 「茶叶」 · 门子问来告状的：带茶叶没有？ · 老汉真从怀里掏出一包茶叶
  {
    id: 'pk_suohui',
    zone: ['shuntian'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { qi: 1 }, say: '' },
    ],
  },
  // 秋闱的榜 · 都从末尾往前找 · 有个人找的是去年病死的同窗，托他来看
  {
    id: 'pk_fabang',
    zone: ['shuntian'],
    w: 7,
    when: () => S.year % 3 === 0 && S.quarter === 3,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { ry: 2 }, say: '' },
    ],
  },
  // 旁听的老人 · 三十年的判词都背得 · 今日这一篇，他抢在推官前头念完了
  {
    id: 'pk_panwen',
    zone: ['shuntian'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { intel: 1, wen: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 等老师的门生 · 在府门前站了四日，背熟了一句话 · 老师出来了
  {
    id: 'pk_mensheng',
    zone: ['shuntian'],
    w: 6,
    text: '',
    choices: [
      // 认了他，或没有认
      { t: '', luck: [{ say: '' }, { say: '' }] },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 领粥的竹筹 · 有人一早买断，排队的手里都是空的 · 筹上烫着府里的火印
  {
    id: 'pk_zhougan',
    zone: ['shuntian'],
    w: 7,
    when: inCold,
    text: '',
    choices: [
      { t: '', fx: { intel: 2, qi: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 仵作的徒弟 · 头一日出师，晕在门槛上 · 师傅说晕得好，不晕的不能收
  {
    id: 'pk_chushi',
    zone: ['shuntian'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
