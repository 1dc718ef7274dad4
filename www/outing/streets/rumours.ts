// 茶馆酒肆的邻桌闲话，一朝只听一回。{prov} 是那人所在的省，{role} 是他的官；两样都是真的，话要说得上

export interface Rumour {
  id: string
  w: number
  /** what is said has a ground */
  real: boolean
  text: string
}
export const RUMOURS: readonly Rumour[] = [
  // {prov}某{role}吞了河工银，管账的是他小舅子
  { id: 'r_graft1', real: true, w: 10, text: '' },
  // {prov}收税的砣里灌了铅；经手的是那边一位{role}
  { id: 'r_graft2', real: true, w: 8, text: '' },
  // {prov}有人吃观音土，要出事
  { id: 'r_unrest', real: true, w: 9, text: '' },
  // 国子监后头有位极有学问的先生，朝廷不用
  { id: 'r_talent', real: true, w: 7, text: '' },
  // 关外在马市上囤粮，要有动静
  { id: 'r_enemy', real: true, w: 7, text: '' },
  // 南边的瓷器，到京里是窑价的四倍
  { id: 'r_price', real: true, w: 8, text: '' },
  // 皇上一顿吃十二道菜
  { id: 'r_fake1', real: false, w: 7, text: '' },
  // 宫墙根挖出一块不吉利的石碑
  { id: 'r_fake2', real: false, w: 6, text: '' },
  // 南边必反——其实是佃户不肯交租
  { id: 'r_fake3', real: false, w: 6, text: '' },
  // 皇上每日晌午吃什么，街上自有说法
  { id: 'r_huang', real: false, w: 5, text: '' },
  // 昨日厂卫拿了一个传谣言的
  { id: 'r_shibao', real: true, w: 6, text: '' },
]
