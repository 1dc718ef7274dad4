import type { NobleHouse } from './house'

// The twelve houses as 1627 finds them. Whoever stands among the officials under the same title is the head of the house.

type Row = Readonly<Pick<NobleHouse, 'id' | 'house' | 'name' | 'loy' | 'mil' | 'adm' | 'post' | 'oid'>>
export const NOBLE_INIT: readonly Row[] = [
  { id: 'ying', house: '英国公', name: '张维贤', oid: 'zhangWeixian', loy: 55, mil: 63, adm: 52 },
  { id: 'cheng', house: '成国公', name: '朱纯臣', oid: 'zhuChunchen', loy: 50, mil: 48, adm: 56 },
  { id: 'wei', house: '魏国公', name: '徐弘基', oid: 'xuHJ', loy: 52, mil: 53, adm: 60 },
  { id: 'ding', house: '定国公', name: '徐希皋', loy: 48, mil: 44, adm: 47 },
  { id: 'qian', house: '黔国公', name: '沐天波', loy: 62, post: '云南', mil: 68, adm: 62 },
  { id: 'bao', house: '保国公', name: '朱国弼', loy: 46, mil: 50, adm: 51 },
  { id: 'wuding', house: '武定侯', name: '郭培民', oid: 'guoPM', loy: 50, mil: 46, adm: 43 },
  { id: 'huaining', house: '怀宁侯', name: '孙维藩', oid: 'sunWF', loy: 52, mil: 48, adm: 49 },
  { id: 'linhuai', house: '临淮侯', name: '李弘济', oid: 'liHJ', loy: 50, mil: 44, adm: 45 },
  { id: 'ningyuan', house: '宁远侯', name: '李尊祖', loy: 48, mil: 48, adm: 42 },
  { id: 'yongkang', house: '永康侯', name: '徐应坤', loy: 50, mil: 42, adm: 43 },
  { id: 'longping', house: '隆平侯', name: '张拱日', oid: 'zhangGR', loy: 50, mil: 41, adm: 46 },
]
export const rowOf = (id: string): Row | undefined => NOBLE_INIT.find((row) => row.id === id)
