import { gameTexts } from './texts.mjs'

// Small faces hold only the words that are set in them.

/** the title's words in semibold: the lit way, the notice's headings, the count of points */
export const BOLD_ON_TITLE = '继位·续新的轮回玩家须知·隐私与适龄 0123456789'

/** 奏折 over the folder, what the emperor writes in vermilion, what a seal says */
export const BRUSHED = `
  奏折 季末结算 霜阶残烛
  准 依议 知道了 减 驳 允 允行 不允 可 否 阅 览 朕知道了 朱批 御览 御批 钦此 钦定 留中 再议 廷议 速办 严查 免 缓 赏 罚 斩 赦 罢 起用 着照所请 该部知道 该部议奏
  广运之宝 皇帝之宝 受命于天 既寿永昌 大明 崇祯 隆武 永历`

/** the game's name, in heavy letters */
export const NAME = '霜阶残烛'
const ENDINGS = `民变燎原 太仓竭蹶 龙驭上宾 门户亡明 甲申国殇 弘光续统 弘光倾覆 帝赉 南明重光 辽左重光 流氛既靖 万国来海 崇祯之治 隆武殉国
  咒水之难 百官散场 孤家寡人 京营夜噪 天下不纳 宫闱之变 禅位归政 守成传位 漠南底定 东藩复国 五地入版 力挽狂澜 大中兴 再造之功 东南偏安 行在陷落
  仙霞献关 汀州被执 犁庭扫穴 大员重光 远迈汉唐 再混寰宇 漠北永靖 金匮传位 顾命争诏 内廷定策 披甲劝进 血诏夺宫
  反间 满桂勤王至京 己巳之变·终局 日月重光`
/** a short text that ends in a call may be a crisis' cry */
const CRY = /['"`>](\p{Script=Han}{2,8}！)/gu

export const heavyWords = () => ENDINGS + [...gameTexts().matchAll(CRY)].map(([, cry]) => cry).join('')

/** No text face has these, and phones colour them. Here they are ink like every letter beside them. */
export const SIGNS = '▾▸✕✗✦◈⚡⚔📺📝🌊✅'
