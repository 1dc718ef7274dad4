// What can be raised in a province or in a new land, level by level. Silver in ten-thousand taels, grain in ten-thousand shi.

export interface BuildingKind {
  name: string
  cost: number
  grain: number
  /** quarters until it stands */
  q: number
  /** its highest level */
  max: number
  /** only where horses graze, or only by the sea */
  north?: 1
  coast?: 1
  /** new lands may have it too */
  dom?: 1
  desc: string
}

const KINDS = {
  tuntian: { name: '屯田', cost: 15, grain: 30, q: 2, max: 3, dom: 1, desc: '募民屯垦，军屯民屯并举——户口渐滋，省粮稍增（每级：粮+1.6/季）' },
  liangcang: { name: '粮仓', cost: 12, grain: 10, q: 2, max: 2, desc: '积谷备荒——灾年调仓赈济，动乱少生（灾时每级：动乱-1.5/季）' },
  shuyuan: { name: '书院', cost: 18, grain: 0, q: 3, max: 1, dom: 1, desc: '兴教育才——士绅渐附，科举良才渐多' },
  weisuo: { name: '卫所城寨', cost: 20, grain: 15, q: 3, max: 2, dom: 1, desc: '缮城置戍——盗贼渐敛，动乱渐消（每级：动乱-0.5/季）' },
  shiji: { name: '市集', cost: 14, grain: 0, q: 2, max: 2, dom: 1, desc: '通商惠工——每级：季税+1.5万两' },
  hegong: { name: '河工', cost: 22, grain: 20, q: 3, max: 1, desc: '疏河筑堤——水旱之患易解' },
  aocang: {
    name: '敖仓',
    cost: 16,
    grain: 8,
    q: 2,
    max: 2,
    desc: '高架敖仓、垫土铺苇——防潮防蛀，每级减天下陈粮霉耗一成五（至多减九成五）；仓内余粮霉耗既减，积谷亦可备荒',
  },
  bingzhang: {
    name: '兵仗局',
    cost: 25,
    grain: 10,
    q: 3,
    max: 1,
    desc: '开炉造械——每季甲仗+0.8万套、火器+0.3万（火器上限系于神机研制）',
  },
  muma: { name: '牧马监', cost: 20, grain: 25, q: 3, max: 1, north: 1, desc: '草场孳牧——每季战马+0.4万匹（惟北方沿边可置）' },
  chuanwu: {
    name: '船坞',
    cost: 30,
    grain: 15,
    q: 4,
    max: 2,
    coast: 1,
    desc: '造船修舰——每季成福船二艘；两处以上且官窑铸炮已成，每两坞季成炮舰一艘（至二艘）',
  },
} as const

export type Building = keyof typeof KINDS
/** In the order in which they are offered. */
export const BUILDINGS: Readonly<Record<Building, BuildingKind>> = KINDS
export const ALL = Object.keys(KINDS) as Building[]
export const DOM_BUILDABLE: readonly Building[] = ALL.filter((type) => BUILDINGS[type].dom)

export const NORTH_PROVS_B: readonly string[] = ['京师(北直隶)', '山西', '陕西', '河南', '辽东', '山东']
