import { random } from '../../core/random'
import { S } from '../../core/state'

// What a title is called. None is the name of a house that stands in 1627, nor of a title that history grants to somebody else.

const names = (written: string): readonly string[] => written.trim().split(/\s+/)

/** peace made and frontiers held, and the fiefs of great captains */
const JUE_HAO = names(`
  定远 怀远 平远 威远 柔远 致远 抚远 昭远 绥德 绥宁 绥安 靖安 靖宁 靖边 安边
  定边 镇边 宁边 宁塞 宁朔 定朔 靖朔 镇朔 怀德 怀仁 怀化 宁化 永宁 武安 舞阳
  汾阳 西平 博望 长平 冠军 平阳 高密 新息 广武 武乡 汉寿 西乡 当阳 宜城 胶东`)
/** counties of Shandong and Shanxi */
const JUE_HAO_BAK = names(`
  景城 莱芜 沂水 临朐 昌乐 寿光 安丘 诸城 海丰 阳信 沁源 介休 灵石 平遥 寿阳
  襄陵 翼城 曲沃 闻喜 稷山`)
/** a soldier's virtues, seas made calm, counties of the south and west */
const JUE_HAO_C = names(`
  忠勇 忠毅 忠义 忠靖 忠显 昭武 昭勇 昭毅 昭信 昭义 宣威 宣武 宣义 明威 广威
  扬威 奋威 奋武 扬武 振武 壮武 果毅 雄武 显武 信武 武毅 武略 武节 崇义 秉义
  翊武 匡武 威宁海 靖海 定海 平海 宁海 镇海 横海 伏波 澄海 航海 静海 临海 永嘉
  崇安 会宁 景川 永定 全宁 新宁 新安 湘阴 衡山 耒阳 石门 蕲水 松滋 枝江 宜都
  泾阳 三原 富平 韩城 华阴 扶风 岐山 江油 绵竹 仁寿 弋阳 鄱阳 浮梁 会稽 诸暨
  桐庐 淳安 龙岩 长乐 福清 罗源`)
/** prefectures */
const JUE_HAO_D = names(`
  河间 真定 顺德 广平 永平 延庆 松江 镇江 淮安 太平 安庆 广德 太原 大同 潞安
  济南 东昌 济宁 归德 彰德 卫辉 怀庆 南阳 汝宁 凤翔 平凉 庆阳 延安 巩昌 临洮
  汉中 嘉兴 金华 绍兴 宁波 南昌 广信 南康 九江 临江 吉安 建昌 武昌 汉阳 德安
  襄阳 郧阳 长沙 常德 宝庆 安陆 保宁 顺庆 重庆 龙安 镇雄 东川 潼川 建宁 兴化
  邵武 福宁 南雄 肇庆 罗定 德庆 桂林 庆远 平乐 思明 镇安 思恩 临安 楚雄 蒙化
  景东 顺宁 曲靖 姚安 鹤庆 永昌 广南 丽江 安顺 都匀 平越 黎平 思南 铜仁 南宁`)
/** counties around the capital, in Shandong and Henan */
const JUE_HAO_E = names(`
  良乡 固安 永清 遵化 丰润 玉田 密云 怀柔 昌平 房山 文安 容城 定兴 涞水 曲阳
  灵寿 平山 赞皇 高邑 柏乡 阜城 任丘 东光 南皮 庆云 平乡 钜鹿 广宗 曲周 邯郸
  清河 清丰 东明 卢龙 历城 章丘 邹平 济阳 禹城 长清 肥城 平原 泗水 金乡 嘉祥
  郓城 汶上 东阿 郯城 聊城 馆陶 高唐 武城 益都 蓬莱 招远 即墨 陈留 中牟 延津
  新郑 荥阳 永城 虞城 项城 临颍 郾城 长葛 安阳 获嘉 济源 修武 武陟 宜阳 偃师
  灵宝 新野 上蔡 固始 遂平`)
/** garrisons of the north, and passes of the wall */
const JUE_HAO_F = names(`
  居庸 紫荆 雁门 宁武 偏关 山海 古北 喜峰 独石 嘉峪 玉门 阳关 榆林 固原 镇番
  山丹 庄浪 开平 兴和 大宁 东胜 龙门 云川 玉林 天城 阳和 怀安 万全 开原 铁岭
  沈阳 辽阳 松山 潼关`)
export const JUE_POOLS = [JUE_HAO, JUE_HAO_BAK, JUE_HAO_C, JUE_HAO_D, JUE_HAO_E, JUE_HAO_F] as const

/** when all of them are borne: 新昌, 新宁 … 新兴十 */
const SPARE = ['', ...'二三四五六七八九十'].flatMap((count) => [...'昌宁平安定兴'].map((word) => `新${word}${count}`))

/** A title stays with the dead, and with the house that was founded on it. */
const borne = (): string[] => [
  ...S.officials.flatMap(({ jue }) => (jue ? [jue.hao] : [])),
  ...(S.nobles ?? []).map(({ house }) => house.replace(/[公侯伯]/g, '')),
]

/** So many names that nobody bears, none of them among `besides`. */
export function _jueHaoPick(besides: readonly string[], count: number): string[] {
  const taken = new Set([...borne(), ...besides])
  const free = JUE_POOLS.flat().filter((name) => !taken.has(name))
  const drawn: string[] = []
  while (drawn.length < count && free.length) drawn.push(...free.splice(Math.floor(random() * free.length), 1))
  const spare = SPARE.filter((name) => !taken.has(name) && !drawn.includes(name))
  return [...drawn, ...spare.slice(0, count - drawn.length)]
}
