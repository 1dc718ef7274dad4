import { namesIn, toFind } from '../../core/find-names'
import { lostLands, provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import { FOREIGN_LABELS, PROV_LABELS } from './geometry/regions'
import { cityTaken } from './held'
import { FU_META } from './prefectures'

// Of which land a text speaks.

const CAPITAL = '京师(北直隶)'
/** what people call a land, or a town that everybody knows by its short name */
const KNOWN_AS: Readonly<Record<string, string>> = {
  [CAPITAL]: '北直隶 京畿 畿辅 畿南 顺天 宣府 蓟镇 蓟州 遵化 昌平 居庸 密云 保定 山海关 滦州 张家口 吴桥 长芦',
  南直隶:
    '江南 苏杭 虎丘 应天 南京 留都 凤阳 苏松 苏州 松江 吴中 扬州 淮安 两淮 徐州 镇江府 江阴 无锡 如皋 桐城 六合 虞山 常熟 宜兴 徽州 宣城 秦淮 南监 洞庭山 金山寺 夜泊金山 海州渔人',
  山东: '登莱 登州 莱州 济南 临清 曹州 曹县 青州 曲阜 济宁',
  山西: '大同 太原 平阳 代州 河东 五台 盐池',
  河南: '嵩阳 开封 洛阳 南阳 归德',
  陕西: '关中 秦晋 陕北 三边 延绥 宁夏 甘肃 固原 西安 延安 澄城 榆林 汉中 陕北 嘉峪 潼关 肃州 套部 绒褐',
  湖广: '郧襄 郧阳 襄阳 武昌 汉口 荆州 承天',
  四川: '成都 重庆 石砫 富顺 蜀中 川中',
  浙江: '杭州 绍兴 宁波 舟山 湖州 龙泉 山阴 会稽 浙东 浙西',
  江西: '白鹿洞 南昌 九江 景德镇',
  福建: '福州 泉州 漳州 厦门 月港',
  广东: '广州 潮州 岭南 澳门 香山澳 濠镜夷',
  贵州: '贵阳 水西',
  云南: '丽江 腾越 滇铜',
  辽东: '辽西 辽左 宁远 锦州 广宁 东江 皮岛',
  台湾: '台湾府 澎湖 大员',
}

const own: Record<string, string> = {}
for (const name of Object.keys(PROV_LABELS)) if (name !== CAPITAL) own[name] = name
for (const [name, { parent }] of Object.entries(FU_META)) if (name.length > 2 && (parent in PROV_LABELS || parent === '辽东')) own[name] = parent
for (const [land, names] of Object.entries(KNOWN_AS)) for (const name of [land, ...names.split(' ')]) own[name] = land
const abroad = Object.fromEntries(Object.keys(FOREIGN_LABELS).map((name) => [name, name]))

const OWN = toFind(Object.keys(own))
const ANY = toFind(Object.keys({ ...abroad, ...own }))

/** told only where the court looks at the northern wall */
const NORTHERN =
  /京师|京营|皇陵|国子监|临雍|京城|京中|京察|胡同|西苑|太液|崇文门|琉璃厂|宣大|通州|天津|九边|边[军口镇墙饷市外堡]|边地(?!土司)|边人(?!家)|[出入]塞|塞[上下外]|关外|口外|马市|举烽|烽[燧台]|班军|北省|长安街|西域|北骑|漕船|漕河|运军|采冰|成冰|河冻|漏壶一冻/
const landsIn = (words: string): readonly string[] => [
  ...new Set([...namesIn(words, OWN).map((name) => own[name]!), ...(NORTHERN.test(words) ? [CAPITAL] : [])]),
]
const read = new WeakMap<object, readonly string[]>()
function landsOf(row: object): readonly string[] {
  const lands = read.get(row) ?? landsIn(JSON.stringify(row))
  read.set(row, lands)
  return lands
}
/** A row of a table counts with all its words. */
export const landsToldOf = (told: string | object): readonly string[] => (typeof told === 'string' ? landsIn(told) : landsOf(told))

/** A province may stand while its first city is in other hands, or 扬州, whose fall everybody has heard of. */
const SEATS = /南京|扬州|济南|太原|开封|西安|武昌|成都|杭州|南昌|福州|广州|桂林|贵阳/g
const seats = new WeakMap<object, readonly string[]>()
function seatsToldOf(told: string | object): readonly string[] {
  if (typeof told === 'string') return told.match(SEATS) ?? []
  const named = seats.get(told) ?? JSON.stringify(told).match(SEATS) ?? []
  seats.set(told, named)
  return named
}

/** A court in the south hears nothing of land that is not its own, one in the capital nothing of what has been taken from it. */
export function isBehind(told: string | object): boolean {
  if (seatsToldOf(told).some(cityTaken)) return true
  if (inSouth()) return landsToldOf(told).some((land) => !provHeld(land))
  const taken = lostLands()
  return taken.length > 0 && landsToldOf(told).some((land) => taken.includes(land))
}

/** The land of the map that a heading names, else the first one of the realm in the text under it. */
export function landNamed(heading: string, text = ''): string | undefined {
  const named = namesIn(heading, ANY)[0] ?? namesIn(text, OWN)[0]
  return named && (own[named] ?? abroad[named])
}
