import { PROV_DATA } from '../../core/reign/provinces'
import { nameOf } from './names'
import type { OfficialRecord } from './official'

// Where he comes from, because nobody heads his native province.

const PLACES: Readonly<Record<string, string>> = {
  '京师(北直隶)': '顺天 保定 真定 永平 河间',
  南直隶: '应天 南京 松江 苏州 常州 镇江 徽州 宁国 安庆 凤阳 扬州 淮安 庐州 太平 池州 徐州 华亭 太仓',
  浙江: '杭州 绍兴 宁波 嘉兴 湖州 金华 衢州 严州 温州 台州 处州 余姚 鄞县 慈溪 东阳',
  山东: '济南 兖州 青州 登州 莱州 东昌',
  山西: '太原 平阳 大同 潞安 汾州 代州',
  河南: '开封 归德 彰德 卫辉 怀庆 河南府 南阳 汝宁',
  陕西: '西安 延安 汉中 凤翔 平凉 巩昌 临洮 延绥',
  湖广: '武昌 汉阳 襄阳 荆州 长沙 常德 衡州 岳州 黄州 承天 德安 郧阳 嘉鱼',
  江西: '南昌 九江 赣州 吉安 临江 袁州 抚州 饶州 瑞州 南康 建昌 广信 峡江',
  福建: '福州 泉州 漳州 建宁 延平 汀州 兴化 邵武 南安 漳浦',
  广东: '广州 肇庆 韶州 惠州 潮州 琼州 香山 东莞 增城',
  广西: '桂林 柳州 梧州 南宁 浔州',
  四川: '成都 重庆 保宁 顺庆 夔州 嘉定州 泸州',
  贵州: '贵阳 安顺 思南 遵义',
  云南: '云南府 大理 临安 永昌 曲靖',
}
/** prefectures and counties as biographies name them, and their province */
export const FU2PROV: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(PLACES).flatMap(([province, places]) => places.split(' ').map((place) => [place, province])),
)

/** 京师(北直隶) goes by either name */
const namesOf = (province: string): string[] => province.split(/[()]/).filter((name) => name.length >= 2)
const PROVINCES = Object.keys(PROV_DATA).map((province) => [province, namesOf(province)] as const)

const NATIVE_OF = /([^，。、；;（）()]{1,7}?)人[，。、；;（）()]/
const read = new Map<string, string>()

/** His native province: as the register has it, else from the first place of which his biography calls him a man. */
export function jiguanOf({ jiguan, bio }: OfficialRecord): string {
  if (jiguan || !bio) return jiguan ?? ''
  let province = read.get(bio)
  if (province === undefined) {
    province = provinceOf(NATIVE_OF.exec(bio)?.[1] ?? '')
    read.set(bio, province)
  }
  return province
}
function provinceOf(place: string): string {
  const named = PROVINCES.find(([, names]) => names.some((name) => place.includes(name)))
  if (named) return named[0]
  const known = Object.keys(FU2PROV).find((name) => place.includes(name))
  return known ? FU2PROV[known]! : ''
}

export function jiguanBlockTip(official: OfficialRecord, province: string, role: string): string {
  const native = jiguanOf(official)
  if (!native || native !== province) return ''
  const power = /总兵|都指挥使/.test(role) ? '兵' : '政'
  return `${nameOf(official)}乃${namesOf(native)[0]}人——祖制：省臣不回本籍（${role}掌一省${power}，乡里亲故盘根，易生盘结），例当回避。`
}
