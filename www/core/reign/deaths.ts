export interface HistoricalDeath {
  n: string
  /** the years of death and of birth */
  y: number
  b: number
  /** the cause */
  c: '病故' | '殉国' | '暴亡' | '伏诛' | '寿终'
  /** the enemy at whose hands he dies: the Later Jin, or the roving rebels */
  foe?: 'qing' | 'kou'
  /** He dies with the capital, whenever it falls: no year kills him. */
  city?: true
  /** follows his name and office in the obituary */
  note: string
}

/** When and how history has the famous die. */
export const HIST_DEATH: readonly Readonly<HistoricalDeath>[] = [
  { n: '徐光启', y: 1633, b: 1562, c: '病故', note: '病卒，囊无余赀，惟历稿一箧，墨迹犹新' },
  { n: '袁可立', y: 1633, b: 1562, c: '病故', note: '病卒，临终问海上今日何风' },
  { n: '杨鹤', y: 1635, b: 1570, c: '病故', note: '弥留之际，呓语犹劝饥民归耕' },
  { n: '毕自严', y: 1638, b: 1569, c: '病故', note: '卒于寝，枕下一册，是未核完的饷数' },
  { n: '孙承宗', y: 1638, b: 1563, c: '殉国', foe: 'qing', note: '城陷被执，望阙叩头，投缳而逝' },
  { n: '卢象升', y: 1639, b: 1600, c: '殉国', foe: 'qing', note: '甲下犹着孝衣，矢尽，手格数骑而殁' },
  { n: '杨嗣昌', y: 1641, b: 1588, c: '病故', note: '忧劳呕血，一夕而卒，案上舆图犹未卷起' },
  { n: '傅宗龙', y: 1641, b: 1585, c: '殉国', foe: 'kou', note: '被挟至城下，大呼勿开门，遂遇害' },
  { n: '汪乔年', y: 1642, b: 1592, c: '殉国', foe: 'kou', note: '城破巷战，被执，骂不绝口而死' },
  { n: '孙传庭', y: 1643, b: 1593, c: '殉国', foe: 'kou', note: '跃马陷阵，遂失所在，惟空马还营' },
  { n: '倪元璐', y: 1644, b: 1593, c: '殉国', city: true, note: '整衣冠，北向再拜，掷笔自缢' },
  { n: '范景文', y: 1644, b: 1587, c: '殉国', city: true, note: '留衣冠于井栏，赴井死' },
  { n: '朱大典', y: 1646, b: 1581, c: '殉国', foe: 'qing', note: '携家人入火药局，自举火' },
  { n: '赵率教', y: 1629, b: 1569, c: '殉国', foe: 'qing', note: '疾驰三昼夜赴援，中矢坠马而殁' },
  { n: '曹变蛟', y: 1642, b: 1609, c: '殉国', foe: 'qing', note: '粮尽援绝，被执不屈，与部卒同死' },
  { n: '周遇吉', y: 1644, b: 1600, c: '殉国', foe: 'kou', note: '马蹶，徒步搏战，身集箭如猬毛' },
  { n: '魏藻德', y: 1644, b: 1605, c: '暴亡', city: true, note: '囚中受夹追银，脑裂而死' },
  { n: '李建泰', y: 1649, b: 1596, c: '伏诛', foe: 'qing', note: '再降再叛，卒为北朝所诛' },
  { n: '黄得功', y: 1645, b: 1594, c: '殉国', foe: 'qing', note: '飞矢中喉，掷刀，拔箭自刺死' },
  { n: '刘泽清', y: 1648, b: 1603, c: '伏诛', foe: 'qing', note: '既降，复谋变，磔于市' },
  { n: '高杰', y: 1645, b: 1600, c: '暴亡', note: '夜宴解甲，醉中为人所害' },
  { n: '何腾蛟', y: 1649, b: 1592, c: '殉国', foe: 'qing', note: '绝食七日不死，引颈就刃' },
  { n: '堵胤锡', y: 1649, b: 1601, c: '病故', note: '病笃，手指舆图而卒' },
  { n: '秦良玉', y: 1648, b: 1574, c: '寿终', note: '阅兵方归，下马卸甲，坐而逝' },
  { n: '瞿式耜', y: 1650, b: 1590, c: '殉国', foe: 'qing', note: '与友人唱和囚中四十日，携手就义' },
  { n: '张国维', y: 1646, b: 1595, c: '殉国', foe: 'qing', note: '作绝命词三章，赴园池死' },
  { n: '万元吉', y: 1646, b: 1603, c: '殉国', foe: 'qing', note: '遣散左右，独立江干，投水死' },
  { n: '陈子壮', y: 1647, b: 1596, c: '殉国', foe: 'qing', note: '临刑不跪，骂声至刃下方绝' },
]
