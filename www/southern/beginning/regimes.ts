import type { ArmyUnit } from '../../military/register/army'
import type { OfficialRecord } from '../../officials/register/official'
import type { Regime } from '../record'

// The three courts of autumn 1645 that can be played, and the one that only ever is a rival.

export interface RegimeRecord {
  id: Regime | 'shaowu'
  name: string
  eraName: string
  /** the city of the court */
  seat: string
  provs: readonly string[]
  /** they acknowledge it in name only */
  nominal: readonly string[]
  /** its card in the choice */
  pitch: string
  treasury: number
  neichu: number
  grain: number
  authority: number
  people: number
  zhengtong: number
  officials: readonly OfficialRecord[]
  forces: readonly ArmyUnit[]
}

type Row = readonly [
  id: string,
  name: string,
  pos: string,
  faction: string,
  persona: string,
  ability: number,
  loyalty: number,
  graft: number,
  bio: string,
]
const official = ([id, name, pos, faction, persona, ability, loyalty, graft, bio]: Row): OfficialRecord =>
  ({ id, name, pos, faction, persona, ability, loyalty, graft, bio }) as OfficialRecord

const LONGWU: readonly Row[] = [
  ['hdz', '黄道周', '吏部尚书·武英殿大学士', '清流', 'martyr', 84, 96, 4, ''],
  ['zkt', '张肯堂', '户部尚书', '清流', 'able', 76, 90, 6, ''],
  ['hww', '何吾驺', '文渊阁大学士', '粤党', 'scholar', 71, 66, 28, ''],
  ['sgs', '苏观生', '大学士·吏部侍郎', '中立', 'scholar', 66, 78, 18, ''],
  ['zzl', '郑芝龙', '平敌侯·掌中枢兵饷', '军门', 'able', 81, 32, 62, ''],
  ['zhk', '郑鸿逵', '定敌侯·水师统帅', '军门', 'able', 68, 58, 40, ''],
  ['zcg', '朱成功', '御营中军都督（赐国姓）', '清流', 'martyr', 88, 94, 3, ''],
  ['jsh', '金声', '右都御史·督师徽宁', '清流', 'martyr', 77, 88, 8, ''],
  ['ytl', '杨廷麟', '兵部尚书·赣州守臣', '清流', 'martyr', 80, 95, 3, ''],
  ['wyj', '万元吉', '兵部侍郎·督师赣州', '清流', 'able', 78, 91, 5, ''],
  ['zjy', '张家玉', '兵科给事中·监广东义军', '清流', 'martyr', 71, 93, 4, ''],
  ['zy', '曾樱', '大学士', '中立', 'scholar', 69, 75, 18, ''],
  ['xky', '熊开元', '大学士·直讲筵', '清流', 'scholar', 67, 84, 8, ''],
  ['zc2', '郑彩', '建国公·郑氏副帅', '军门', 'able', 64, 36, 54, ''],
]
const LUWANG: readonly Row[] = [
  ['zgw', '张国维', '武英殿大学士·督师江上', '清流', 'martyr', 79, 92, 5, ''],
  ['zhy', '张煌言', '翰林院修撰', '清流', 'martyr', 82, 97, 2, ''],
  ['xrl', '熊汝霖', '兵科给事中·督师', '清流', 'able', 74, 90, 6, ''],
  ['qsl', '钱肃乐', '右副都御史', '清流', 'martyr', 75, 93, 3, ''],
  ['wzr', '王之仁', '定西侯·督师水师', '军门', 'able', 67, 72, 22, ''],
  ['fga', '方国安', '镇东侯·节制诸军', '军门', 'able', 58, 40, 48, ''],
  ['zdd', '朱大典', '大学士·督师金华', '清流', 'martyr', 72, 86, 15, ''],
  ['sjj', '孙嘉绩', '兵部右侍郎·首义元勋', '清流', 'martyr', 70, 91, 4, ''],
  ['zzq', '郑遵谦', '义兴伯·督义师', '军门', 'able', 61, 68, 28, ''],
  ['zmz', '张名振', '定西侯·水师提督', '军门', 'martyr', 76, 89, 10, ''],
  ['wy2', '王翊', '兵部侍郎·四明山军督师', '清流', 'martyr', 74, 96, 2, ''],
  ['scq', '沈宸荃', '大学士', '清流', 'scholar', 68, 86, 7, ''],
  ['hzx', '黄宗羲', '户部主事·世忠营监军', '清流', 'scholar', 77, 92, 2, ''],
]
const YONGLI: readonly Row[] = [
  ['qsk', '瞿式耜', '文渊阁大学士·留守桂林', '清流', 'martyr', 83, 96, 4, ''],
  ['htj', '何腾蛟', '武英殿大学士·督师湖广', '清流', 'martyr', 78, 92, 8, ''],
  ['dyx', '堵胤锡', '右佥都御史·巡抚湖广', '清流', 'martyr', 76, 93, 5, ''],
  ['yqh', '严起恒', '东阁大学士', '中立', 'scholar', 72, 88, 6, ''],
  ['jl', '焦琏', '总兵·挂征蛮将军印', '军门', 'martyr', 74, 89, 12, ''],
  ['mjc', '马吉翔', '锦衣卫指挥使', '宦党', 'flatter', 58, 34, 56, ''],
  ['pts', '庞天寿', '司礼监掌印太监', '宦党', 'flatter', 52, 40, 60, ''],
  ['jb2', '金堡', '工科给事中', '清流', 'martyr', 70, 90, 3, ''],
  ['ypn', '袁彭年', '都察院左都御史', '中立', 'scholar', 66, 62, 22, ''],
  ['wfz', '王夫之', '行人司行人', '清流', 'scholar', 80, 94, 2, ''],
  ['hyq', '胡一青', '总兵', '军门', 'able', 70, 84, 15, ''],
  ['ld2', '卢鼎', '总兵', '军门', 'able', 64, 76, 20, ''],
]

export const NM_REGIMES: Readonly<Record<RegimeRecord['id'], RegimeRecord>> = {
  longwu: {
    id: 'longwu',
    name: '隆武朝',
    eraName: '隆武',
    seat: '福州',
    provs: ['福建', '江西'],
    nominal: ['广东', '广西', '云南', '贵州', '琼州'],
    pitch:
      '福州有城有船，郑家海舶月月进银，江西还守着赣南坚城。只是每一个兵、每一两银，都从郑芝龙手里过；连即位那顶冠，也是照他报的尺寸做的。<b>家底最厚，债主就站在殿上。</b>',
    treasury: 55,
    neichu: 20,
    grain: 150,
    authority: 45,
    people: 48,
    zhengtong: 55,
    officials: LONGWU.map(official),
    forces: [
      { id: 'zhengshui', name: '郑氏舟师', kind: 'shui', men: 8, supply: 58, morale: 62, prov: '福建', note: '' },
      { id: 'ganjun', name: '赣南守军', kind: 'bu', men: 3.5, supply: 44, morale: 72, prov: '江西', note: '' },
      { id: 'zhongwu', name: '忠武营', kind: 'bu', men: 1.5, supply: 40, morale: 68, prov: '福建', note: '' },
    ],
  },
  luwang: {
    id: 'luwang',
    name: '鲁监国',
    eraName: '监国',
    seat: '绍兴',
    provs: ['浙江'],
    nominal: [],
    pitch:
      '浙东几个府，钱塘一道江。义旅的饷是卖田卖来的，方国安的兵先到粮仓，两家为一船米在江边拔过刀。北岸天亮时数得清这边的炊烟，一日少一处。<b>最穷，骨头最硬。</b>',
    treasury: 28,
    neichu: 10,
    grain: 70,
    authority: 38,
    people: 52,
    zhengtong: 45,
    officials: LUWANG.map(official),
    forces: [
      { id: 'yiyong', name: '浙东义旅', kind: 'bu', men: 4, supply: 38, morale: 74, prov: '浙江', note: '' },
      { id: 'fangjun', name: '方国安军', kind: 'bu', men: 2.5, supply: 46, morale: 50, prov: '浙江', note: '' },
      { id: 'wangshui', name: '王之仁水师', kind: 'shui', men: 2, supply: 44, morale: 60, prov: '浙江', note: '' },
    ],
  },
  yongli: {
    id: 'yongli',
    name: '永历朝',
    eraName: '永历',
    seat: '肇庆',
    provs: ['广西'],
    nominal: ['云南', '贵州'],
    pitch:
      '桂林多山，肇庆多雨，库里没有几两银。可留守的是瞿式耜，湖南有何腾蛟的兵，还有新来投奔的闯营旧部。往东可争广州，往西可退滇黔。<b>地最瘠，转身处最大。</b>',
    treasury: 30,
    neichu: 12,
    grain: 95,
    authority: 40,
    people: 50,
    zhengtong: 50,
    officials: YONGLI.map(official),
    forces: [
      { id: 'guilin', name: '桂林守军', kind: 'bu', men: 2.5, supply: 50, morale: 70, prov: '广西', note: '' },
      { id: 'dubiao', name: '督标营', kind: 'bu', men: 2, supply: 44, morale: 66, prov: '湖广', note: '' },
      { id: 'zhongzhen2', name: '忠贞营', kind: 'bu', men: 1.5, supply: 38, morale: 60, prov: '湖广', note: '' },
    ],
  },
  shaowu: {
    ...{ id: 'shaowu', name: '绍武朝', eraName: '绍武', seat: '广州', provs: ['广东'], nominal: [], pitch: '' },
    ...{ treasury: 0, neichu: 0, grain: 0, authority: 0, people: 0, zhengtong: 0, officials: [], forces: [] },
  },
}
