// Who leads: three for the land and three for the sea. `blow` is what our front deals, `wound` what it takes.

export interface GeneralArchetype {
  id: string
  name: string
  trait: string
  about: string
  blow?: number
  wound?: number
  /** what riders do, and what fire ships and boarding parties do */
  charge?: number
  daring?: number
}

const GENS_LAND: readonly GeneralArchetype[] = [
  { id: 'luxs', name: '卢象升', trait: '善战', about: '天雄军主帅，我军杀伤+15%，身先士卒。', blow: 1.15 },
  { id: 'zds', name: '祖大寿', trait: '善守', about: '辽东宿将，我军伤亡-18%，善保全实力。', wound: 0.82 },
  { id: 'wsg', name: '吴三桂', trait: '骁锐', about: '少年骁将，骑兵杀伤+30%，然败则易躁。', charge: 1.3 },
]
const GENS_SEA: readonly GeneralArchetype[] = [
  { id: 'zzl', name: '郑芝龙', trait: '敢死', about: '纵横海上半生，火船突击与跳帮杀伤+25%。', daring: 1.25 },
  { id: 'yzg', name: '俞咨皋', trait: '持重', about: '水师宿将，我军伤亡-15%，舰队不乱。', wound: 0.85 },
  { id: 'zyh', name: '张永产', trait: '敢战', about: '料罗湾参将，全军杀伤+10%。', blow: 1.1 },
]
export const generalsOf = (mode: 'land' | 'sea'): readonly GeneralArchetype[] => (mode === 'sea' ? GENS_SEA : GENS_LAND)
