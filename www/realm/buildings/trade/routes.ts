import { hasTech } from '../../../core/reign/reforms'
import { S } from '../../../core/state'
import { _mingMenByKind } from '../../../military/register/counting'

export const OPENINGS = ['', '月港一口', '开海', '大开'] as const
/** How far the sea is open: 1 one port, 2 opened, 3 fully. */
export const opening = (): 1 | 2 | 3 => Math.min(3, Math.max(1, S.seaOpen || 1)) as 1 | 2 | 3
export const sailors = (): number => _mingMenByKind().shui

/** Where merchants sail, how far the sea must be open for it, and what a quarter is worth before anything is taken from it. */
export interface TradeRoute {
  id: string
  name: string
  goods: string
  need: 1 | 2 | 3
  base: { treasury?: number; grain?: number; foreign?: number }
}
export const TRADE_ROUTES: readonly TradeRoute[] = [
  { id: 'korea', name: '朝鲜·人参皮货', goods: '以绸缎瓷器易人参貂皮', need: 1, base: { treasury: 3 } },
  { id: 'ryukyu', name: '琉球·海贝硫黄', goods: '瓷器绸缎易海贝、硫黄、马匹', need: 1, base: { treasury: 2, foreign: 1 } },
  { id: 'japan', name: '日本·白银', goods: '丝、瓷、糖易东瀛白银', need: 2, base: { treasury: 6 } },
  { id: 'annan', name: '安南·稻米', goods: '以盐铁绸布易占城稻米', need: 2, base: { grain: 7 } },
  { id: 'nanyang', name: '南洋·香料', goods: '瓷器丝绸易胡椒苏木', need: 3, base: { treasury: 5, foreign: 1 } },
  { id: 'siam', name: '暹罗·犀象香药', goods: '绸缎瓷器易犀角、象牙、沉速香', need: 3, base: { treasury: 4, foreign: 1 } },
  { id: 'malacca', name: '满剌加·锡与胡椒', goods: '瓷器易锡、胡椒、苏木', need: 3, base: { treasury: 5 } },
  { id: 'brunei', name: '渤泥·珠贝燕窝', goods: '瓷器绸缎易珠贝、燕窝、玳瑁', need: 3, base: { treasury: 3, foreign: 1 } },
  { id: 'taiwan', name: '台湾·鹿皮硫黄', goods: '瓷器铁器易鹿皮、硫黄、粮食', need: 2, base: { treasury: 2 } },
  { id: 'taixi', name: '泰西·白银与火器', goods: '生丝瓷器直航泰西，兼购红夷炮', need: 3, base: { treasury: 8 } },
  { id: 'sumatra', name: '苏门答腊·金与胡椒', goods: '生丝易金砂、胡椒', need: 3, base: { treasury: 6 } },
  { id: 'guli', name: '古里·宝石', goods: '瓷器丝绸易宝石、珍珠', need: 3, base: { treasury: 7, foreign: 1 } },
  { id: 'ocean', name: '大航海·直航极西', goods: '宝船再下西洋，直抵泰西诸国', need: 3, base: { treasury: 10, foreign: 2 } },
]

/** Why nobody sails it yet, though it may be known. */
export function whyNoRoute({ id, need }: TradeRoute): string {
  if (need > opening()) return `须${OPENINGS[need]}`
  if (id === 'taixi' && S.foreign < 50) return '外夷观感不足（须≥50）'
  if (id !== 'ocean') return ''
  if (!hasTech('yuegang')) return '须新政·月港开海'
  return sailors() < 2 ? '须水军≥2万护航' : ''
}
