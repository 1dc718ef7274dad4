// What fights on either side. Nothing stops a kind from standing on the other one.

export interface UnitTier {
  name: string
  atk: number
  def: number
  /** morale at the start, and below what it runs when it is struck */
  mor: number
  routAt: number
  sub: string
}
/** the pirate chief of the coast */
export const PIRATE = '刘香'

export const TIERS = {
  ws: { name: '卫所卒', atk: 0.6, def: 0.5, mor: 42, routAt: 52, sub: '羸弱·易溃' },
  bj: { name: '边军步卒', atk: 1, def: 1, mor: 60, routAt: 34, sub: '百战·堪用' },
  jd: { name: '重骑家丁', atk: 1.9, def: 1.3, mor: 82, routAt: 18, sub: '重骑·破阵惧铳' },
  qi: { name: '轻骑', atk: 1.3, def: 0.8, mor: 68, routAt: 26, sub: '轻骑·驰突克炮' },
  hu: { name: '神机营', atk: 1.9, def: 0.6, mor: 66, routAt: 30, sub: '火器·齐射' },
  xj: { name: '新军', atk: 1.7, def: 1.1, mor: 74, routAt: 24, sub: '燧发枪·新法严训' },
  che: { name: '车营', atk: 0.7, def: 1.7, mor: 66, routAt: 30, sub: '偏厢车·善守' },
  baqi: { name: '八旗骑', atk: 1.5, def: 1.2, mor: 82, routAt: 22, sub: '满洲劲旅' },
  bazu: { name: '八旗步甲', atk: 1.2, def: 1.2, mor: 76, routAt: 26, sub: '披甲死士' },
  mg: { name: '蒙古仆从', atk: 0.9, def: 0.8, mor: 52, routAt: 40, sub: '驱策·易溃' },
  hj: { name: '汉军炮队', atk: 1.6, def: 0.7, mor: 60, routAt: 32, sub: '乌真超哈' },
  sc: { name: '沙船', atk: 0.7, def: 0.7, mor: 50, routAt: 42, sub: '众多·易溃' },
  fj: { name: '福船', atk: 1.2, def: 1.1, mor: 65, routAt: 30, sub: '楼船主力' },
  hc: { name: '火船', atk: 1, def: 0.4, mor: 70, routAt: 15, sub: '敢死·火攻' },
  pj: { name: '炮舰', atk: 1.7, def: 0.6, mor: 66, routAt: 30, sub: '红夷火炮' },
  jb: { name: '夹板船', atk: 1.6, def: 1.4, mor: 80, routAt: 22, sub: '红夷巨舰' },
  hd: { name: '海盗船', atk: 0.9, def: 0.8, mor: 55, routAt: 40, sub: `${PIRATE}贼伙` },
  kd: { name: '快艇', atk: 1.1, def: 0.7, mor: 60, routAt: 32, sub: '纵火快艇' },
} as const satisfies Readonly<Record<string, UnitTier>>

export type Kind = keyof typeof TIERS
export const isKind = (id: string): id is Kind => Object.keys(TIERS).includes(id)

export interface BattleUnit {
  t: Kind
  /** single men on land, hundreds at sea */
  men: number
  men0: number
  mor: number
  rout?: true
  /** not scouted yet */
  fog?: true
}
export const unitOf = (t: Kind, men: number): BattleUnit => ({ t, men, men0: men, mor: TIERS[t].mor })
