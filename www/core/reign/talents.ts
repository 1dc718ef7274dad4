import { S } from '../state'
import type { Difficulty, Talent } from './record'

export const GRADE_NAME: Readonly<Record<Talent['grade'], string>> = { tian: '天 级', di: '地 级', xuan: '玄 级', huang: '黄 级' }

/** points of the cross-run record for picking a talent of the grade */
export const TALENT_COST: Readonly<Record<Talent['grade'], number>> = { tian: 5, di: 3, xuan: 2, huang: 1 }

export const TALENTS: readonly Readonly<Talent>[] = [
  { id: 'taizu', name: '太祖托梦', grade: 'tian', weight: 1, desc: '每年一次，重大灾祸前获得模糊预警' },
  { id: 'tianzong', name: '天纵之资', grade: 'tian', weight: 1, desc: '精力恢复极佳，几乎不知疲倦' },
  {
    id: 'zhiren',
    name: '知人善任',
    grade: 'di',
    weight: 4,
    desc: '可隐约看出官员的忠奸底色——官员卡自见忠心成色（忠/顺/难测/怨）与贪墨底数；无此赋者，须厂卫耳目三十以上方得见',
  },
  { id: 'fengdiao', name: '风调雨顺', grade: 'di', weight: 4, desc: '天灾略少' },
  { id: 'jiangxing', name: '将星入命', grade: 'di', weight: 3, desc: '主帅阵殁之厄减半，奏凯之将战阵磨砺、才具渐长' },
  { id: 'qinzheng', name: '勤政', grade: 'xuan', weight: 8, desc: '宵衣旰食而不觉其劳——每季多补回六分精力' },
  { id: 'tianxian', name: '口含天宪', grade: 'xuan', weight: 8, desc: '圣旨自有威严：政事壅滞减半，臣工奉行更力' },
  { id: 'yize', name: '国库遗泽', grade: 'xuan', weight: 8, desc: '先帝留下一笔内帑，开局国库更充裕' },
  { id: 'chujun', name: '储君贤明', grade: 'xuan', weight: 6, desc: '未来的继承人资质上佳——传位之际人望+15，血诏恶局难起' },
  { id: 'wugu', name: '五谷小丰', grade: 'huang', weight: 15, desc: '天灾稍稀' },
  { id: 'ercong', name: '耳聪', grade: 'huang', weight: 15, desc: '东厂与宦官的情报更便宜' },
  { id: 'tijian', name: '体健', grade: 'huang', weight: 15, desc: '禀赋强健：精力稍亏不致劳损，龙体更难积成沉疴' },
  { id: 'renhe', name: '人和', grade: 'huang', weight: 15, desc: '开局民心略高' },
  { id: 'bingjia', name: '兵甲夙备', grade: 'huang', weight: 12, desc: '开局武库甲仗火器稍充' },
  { id: 'liangmo', name: '粮秣羡余', grade: 'huang', weight: 12, desc: '开局漕粮稍充' },
  { id: 'shiben', name: '士咸用命', grade: 'huang', weight: 10, desc: '开局百官忠诚稍高' },
  { id: 'haisui', name: '海隅粗安', grade: 'huang', weight: 10, desc: '开局海寇稍戢，外夷观感稍好' },
  { id: 'zhuozheng', name: '灼见', grade: 'xuan', weight: 6, desc: '礼部兴学之后，科场贡士之才更胜' },
  { id: 'zhenshan', name: '赈善', grade: 'xuan', weight: 6, desc: '赈灾之效稍宏（到民多半成）' },
  { id: 'jianglue', name: '将略', grade: 'di', weight: 3, desc: '出征胜算稍增（主帅如得人）' },
  { id: 'dijia', name: '帝胄天家', grade: 'di', weight: 3, desc: '皇威渐复稍速——新朝气象自固（铁案之局不在此例）' },
]

export interface DifficultyLevel {
  name: string
  desc: string
  treasury: number
  /** how often disasters strike, how hard the enemy presses, how fast graft grows: each a factor */
  disaster: number
  enemy: number
  graftK: number
  ironman?: 1
}

export const DIFFICULTY: Readonly<Record<Difficulty, DifficultyLevel>> = {
  easy: {
    name: '太平天子',
    desc: '易——国库+五成、天灾稍稀、敌势稍缓（敌攻势-一成）。适合初登大宝、从容学政者。',
    treasury: 600,
    disaster: 0.8,
    enemy: 0.9,
    graftK: 0.7,
  },
  normal: {
    name: '中兴之主',
    desc: '标准——近史实而加厉：国库空虚，灾荒渐起，强敌环伺，中外呼应。可救，但须夙夜匪懈。',
    treasury: 400,
    disaster: 1.22,
    enemy: 1.14,
    graftK: 1.1,
  },
  hard: {
    name: '霜阶残烛',
    desc: '难——史实之酷：国库-三成、民心军心各-10、敌势+三成、灾异更频、敌帅善战；天下捐输之援减半，十有八九亡国。',
    treasury: 280,
    disaster: 1.6,
    enemy: 1.34,
    graftK: 1.42,
  },
  iron: {
    name: '铁案',
    desc: '极难——「霜阶残烛」之数值再加酷烈 + 禁手动存档与密匣：仅自动存与云端。一步一劫，如史官秉笔。',
    treasury: 180,
    disaster: 2,
    enemy: 1.85,
    graftK: 1.7,
    ironman: 1,
  },
}

/** Damps what stacks up: the yields of reforms and of the fleet. */
export function _buffK(): number {
  if (S.diff === 'hard') return 0.5
  return S.diff === 'easy' ? 1 : 0.8
}
/** The harder the reign, the less it brings. */
export const damped = (amount: number, least: number): number => Math.max(least, Math.round(amount * _buffK()))
