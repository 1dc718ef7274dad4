import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'

// Officers of the time who stand in no register: whoever needs a commander finds a name here.

const names = (list: string): readonly string[] => list.trim().split(/\s+/)

const GENERALS = names(`
  猛如虎 虎大威 祖大乐 祖大弼 祖宽 祖可法 何可纲 张存仁 金国凤 宋伟 王朴 白广恩 马科 唐通 杨国柱 李辅明 刘肇基 左光先 艾万年 柳国镇
  张应昌 张全昌 汤九州 秦翼明 马祥麟 罗岱 陈洪范 许成名 刘光祚 尤世威 尤世禄 侯世禄 侯拱极 王世钦 王世国 李昌龄 杜文焕 杜弘域 郑嘉栋
  牛成虎 黑云龙 麻登云 孙祖寿 方国安 张应元 杨正芳 李重镇 孙应元 倪宠 牟文绶 邓祖禹 黄龙 沈世魁 金日观 陈于王 李卑 姜名武 贺虎臣
  杨肇基 杨御蕃 吴自勉 陈永福 许定国 李成栋 金声桓 田雄 张天禄`)

/** known only once the realm breaks apart */
const GENERALS_NM = names('杨展 王祥 曹勋 侯天锡 于大海 李占春 胡一青 赵印选 张名振 吴志葵 黄蜚 张鹏翼 郑遵谦 周鹤芝 陈奇策 甘辉')

/** By autumn 1645 the older ones are dead, or serve the Qing. */
export function _genPool(): readonly string[] {
  if (southernScenario()) return GENERALS_NM
  return S.year >= 1640 ? [...GENERALS, ...GENERALS_NM] : GENERALS
}
