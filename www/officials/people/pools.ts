// Who answers a notice of the throne, and what he is recommended for. The notice shows only how a recommendation begins, so
// that is where it tells his trade.

/** Scholars and loyalists of the time. */
export const FANGXIAN_NAMES: readonly string[] = [
  ...['黄宗羲', '陈子龙', '夏允彝', '张煌言', '阎应元', '郑成功', '冒襄', '陈贞慧', '吴应箕', '顾杲', '万寿祺', '查继佐', '徐弘祖', '茅元仪'],
  ...['孙奇逢', '傅山', '张岱', '冯梦龙', '张自烈', '吴有性', '王徵', '薄珏', '焦勖', '方以智', '徐孚远', '周立勋', '彭宾', '李雯'],
  ...['沈寿民', '刘城', '朱之瑜', '陆世仪', '陈洪绶', '邝露', '邢昉', '毛晋', '计成', '孙兆奎', '沈自炳', '陈确', '张履祥', '杨廷枢'],
]
/** Too young, or not yet heard of, before that year. */
export const KNOWN_FROM: Readonly<Record<string, number>> = { 陈子龙: 1637, 夏允彝: 1637, 郑成功: 1638, 张煌言: 1642, 阎应元: 1644 }

/** Whom history saw lead soldiers. The others of the list are praised for works of peace. */
const FOUGHT = ['陈子龙', '夏允彝', '张煌言', '阎应元', '郑成功', '茅元仪', '吴应箕', '孙兆奎', '沈自炳']
const PHYSICIAN = '吴有性'
const HEALS = '通医理，疫年不闭门'
export function suits(name: string, praise: string): boolean {
  if (name === PHYSICIAN) return praise === HEALS
  return !OF_WAR.test(praise) || !FANGXIAN_NAMES.includes(name) || FOUGHT.includes(name)
}

export const FANGXIAN_TRAITS: readonly string[] = [
  '长于经济，论事先列数',
  '精钱谷，一眼识虚账',
  '熟边事，能绘沿边粮道',
  '性刚直，不受书帕',
  '善治河，通水性',
  '明历算，兼通西法',
  '知兵，好读孙吴',
  '精律例，断狱先验物证',
  '善抚民，尝变产煮粥',
  '通屯田，能引渠上旱塬',
  '谙盐铁，知私贩之路',
  '善辞令，能作三种番语',
  '精研火器，尝自铸铳炮',
  '明于屯戍营阵之法',
  '有文名，策论传抄于市',
  HEALS,
]

/** Leaders of militias, and lieutenants. */
export const CAOZE_NAMES: readonly string[] = [
  ...['黄蜚', '焦琏', '胡一青', '赵印选', '张名振', '王翊', '黄斌卿', '阮进'],
  ...['周鹤芝', '陈明遇', '吴志葵', '吴之番', '荆本彻', '刘肇基', '乙邦才', '庄子固'],
]
export const CAOZE_TRAITS: readonly string[] = [
  '膂力过人，能扛石锁上城',
  '精骑射，百步穿杨',
  '久戍边墙，夜能辨烽号',
  '曾练乡勇，守寨不失一门',
  '水性精熟，尝为渔户',
  '善使长枪，马下亦不退',
  '猎户之子，雪上能认蹄',
  '从戚家老卒，学得束伍',
  '贩马出塞，识口外水草',
  '寺中习武，棍法自成一路',
  '漕船水手，一呼聚百人',
  '善放鸟铳，能中悬钱',
]

/** Words of war in his recommendation make him a soldier. */
export const OF_WAR = /知兵|孙吴|火器|屯戍|营阵|骑射/
