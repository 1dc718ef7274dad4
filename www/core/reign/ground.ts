import type { Mode } from '../../military/battle/rules/battle'

// The ground on which a battle is fought. It changes nothing but the field that is seen.

export const GROUNDS = ['plain', 'river', 'pass', 'steppe', 'city', 'wall', 'sea'] as const
export type Ground = (typeof GROUNDS)[number]

/** Where history or the map knows more than the country at large: a word of the battle's name tells the place. A town is stormed, so
 * it lies behind the enemy; who raids the capital has the Great Wall behind him. */
const PLACES: Readonly<Partial<Record<Ground, string>>> = {
  city: '京师收复 收复京师 沈阳 平壤 汉城 济南 叶尔羌城 赫图阿拉',
  river: '抚顺 义州 鸭绿 通州 升龙 阿瓦 湄南 德里 亚格拉 斡难河 捕鱼儿海 河南 湖广 江西 南直隶',
  pass: '松山 谅山 麓川 入藏 兴都库什 四川 贵州 云南 广西 福建',
  steppe: '归化 青海 天山 绝漠 波斯',
  wall: '京师 广宁 锦州 辽东 蓟镇 宣大 山西 陕西',
}
/** the country of a war, as its planning knows it */
const COUNTRIES: Readonly<Record<string, Ground>> = { siege: 'city', mount: 'pass', steppe: 'steppe', sea: 'sea' }

export function groundOf(battle: string, sea: boolean, country = ''): Ground {
  if (sea) return 'sea'
  const named = GROUNDS.find((ground) => PLACES[ground]?.split(' ').some((place) => battle.includes(place)))
  return named ?? COUNTRIES[country] ?? 'plain'
}

/** In the far south it rains in winter too. */
const SNOWLESS = /广[东西]|谅山|升龙|麓川|阿瓦|湄南|德里|亚格拉|澎湖|大员|那霸|吕宋|旧港|爪哇|渤泥|丹老|满剌加/
export const snowFallsAt = (battle: string): boolean => !SNOWLESS.test(battle)

/** An address may name anything. */
export const groundNamed = (name: string, mode: Mode): Ground => GROUNDS.find((ground) => ground === name) ?? (mode === 'sea' ? 'sea' : 'plain')
