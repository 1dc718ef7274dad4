import { southernScenario } from '../reign/south'

// Everything that the drawers hold: its name on the screen, and the operation that opens it. Whoever offers that
// operation needs do nothing here; until then the entry shows that it cannot be opened.

export type Entry = readonly [label: string, operation: Opener]
type Drawers = Readonly<Record<Drawer, readonly (readonly [label: string, operation: string])[]>>
/** in the finder's order */
export type Drawer = 'zheng' | 'jun' | 'jiang' | 'gong' | 'wei' | 'qi'

const NAV_GROUPS = {
  zheng: [
    ['常朝', 'showChangchao'],
    ['奏折', 'showZouzhe'],
    ['户部', 'openTreasury'],
    ['官员', 'openOfficials'],
    ['铨选', 'showLibuXuan'],
    ['督抚', 'showDufu'],
    ['都察院', 'showDucha'],
    ['新政', 'showTech'],
    ['委政', 'showWeizheng'],
    ['大工程', 'showWorks'],
    ['漕运', 'showCaoyun'],
    ['招安', 'zhaoAnBang'],
    ['宗藩', 'showZongpan'],
    ['朝班图', 'showChaoban'],
    ['君臣', 'junchenPanel'],
    ['史馆', 'showShiguan'],
  ],
  jun: [
    ['兵马', 'showForces'],
    ['军务', 'showWar'],
    ['九边', 'showFrontier'],
    ['五军府', 'showWujun'],
  ],
  jiang: [
    ['市舶', 'showTrade'],
    ['郡县', 'junxianView'],
    ['州府', 'zhoufuView'],
    ['太庙', 'showTaimiao'],
    ['漠南', 'mengguFulu'],
  ],
  gong: [
    ['后宫', 'showHarem'],
    ['东宫', 'openDonggong'],
    ['好感', 'showFavor'],
  ],
  wei: [
    ['厂卫', 'showChangwei'],
    ['内廷', 'showNeiting'],
    ['异国档', 'showForeignFigs'],
  ],
  qi: [
    ['歇息', 'showRest'],
    ['微服', 'mifuHome'],
    ['太医院', 'showTaiyi'],
    ['经筵', 'showJingyan'],
    ['季报', 'showLastReport'],
    ['禅位', 'showAbdicate'],
    ['宗庙', 'showZongmiao'],
    ['简略·全览', 'toggleSimpleUI'],
    ['须知', 'showGuide'],
  ],
} as const satisfies Drawers

/** the southern scenario's */
const NM_NAV_GROUPS = {
  zheng: [
    ['常朝', 'showChangchao'],
    ['奏折', 'showZouzhe'],
    ['户部', 'openTreasury'],
    ['官员', 'openOfficials'],
    ['郑氏', 'showZheng'],
    ['贰臣榜', 'showErchen'],
    ['稗史', 'showBaishi'],
    ['史馆', 'showShiguan'],
    ['新政', 'showTech'],
    ['行在播迁', 'nmMoveCourt'],
  ],
  jun: [
    ['兵马', 'showForces'],
    ['军机处', 'showWar'],
    ['策反绿营', 'nmDefect'],
  ],
  jiang: [
    ['市舶', 'showTrade'],
    ['郡县', 'junxianView'],
  ],
  gong: [
    ['后宫', 'showHarem'],
    ['东宫', 'openDonggong'],
    ['好感', 'showFavor'],
  ],
  wei: [['厂卫', 'showChangwei']],
  qi: [
    ['歇息', 'showRest'],
    ['微服', 'nmMifu'],
    ['简略·全览', 'toggleSimpleUI'],
    ['须知', 'showGuide'],
  ],
} as const satisfies Drawers
export const entriesNow = (): Readonly<Record<Drawer, readonly Entry[]>> => (southernScenario() ? NM_NAV_GROUPS : NAV_GROUPS)

/** what the finder knows besides, after all that the drawers hold */
export const findableToo = () =>
  [
    ['微服', southernScenario() ? 'nmMifu' : 'mifuHome'],
    ['季末结算', 'endSeason'],
    ['存档', 'showSaveManager'],
    ['横竖屏', 'toggleOrient'],
    ['还宫', 'backToTitle'],
  ] as const

/** other words by which players look for an entry */
export const ALIASES: Readonly<Record<string, string>> = {
  宗藩: '削藩 藩王 就藩 藩府 郡王',
  好感: '藩部 蒙古 七线 向背 天下好感 士绅 民心 军心',
  经筵: '日讲 讲学 讲官',
  大工程: '治黄 疏漕 边墙 河工 奇观 皇陵',
  市舶: '海贸 开海 互市 市舶司 海课 海禁',
  厂卫: '锦衣卫 东厂 诏狱 巡查 缇骑 缉拿',
  内廷: '太监 内侍 司礼监 内书堂 简拔',
  东宫: '太子 皇子 国本',
  太庙: '祭祀 祭天 郊祀 圜丘 九庙 升祔',
  宗庙: '历朝 世系 前世',
  郡县: '州府 行省 一览 天下 劝农',
  五军府: '勋臣 公爵 侯爵 黔国公',
  军务: '出征 打仗 调兵 军机',
  兵马: '军队 京营 补给 裁军 征兵 募兵 军械',
  太医院: '治病 太医 吊命 沉疴',
  官员: '科举 殿试 铨选 任免 朝班',
  奏折: '票拟 批红 代批',
  常朝: '大朝会 早朝',
  户部: '国库 太仓 赋税 钱粮 收支 监国 盐政',
  新政: '新政 改革 一条鞭',
  委政: '代办 自动 阁臣',
  史馆: '修史 实录 国史',
  禅位: '传位 退位 太上皇',
  歇息: '静养 西苑 休息',
  后宫: '选秀 妃子 六宫 择傅 教读',
  州府: '城防 城墙 知府',
  漕运: '粮 漕粮 运河',
  招安: '招抚 流寇 贼',
  九边: '边镇 总兵 关口',
  督抚: '总督 巡抚 疆臣',
  都察院: '御史 弹劾 科道 出巡 巡按',
  朝班图: '督抚 疆域 地图',
  君臣: '相得 相疑 君臣际会',
  季报: '收支 结算 账目',
  异国档: '外夷 外国 朝贡',
  微服: '私访 出宫 微服私访',
}

/** what can be opened by name alone */
export type Opener = (typeof NAV_GROUPS | typeof NM_NAV_GROUPS)[Drawer][number][1] | ReturnType<typeof findableToo>[number][1]
type Openers = Record<Opener, () => void>
declare module '../ops' {
  interface Listed extends Openers {}
}
