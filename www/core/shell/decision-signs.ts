import { sfx } from './sound'

// The picture and the sound of a decision, found by the words of its tag and title. The first row that matches counts.

/** words of two characters, between which a blank may stand */
const spaced = (words: string): RegExp => new RegExp(words.replace(/(\S)(\S)/g, '$1\\s?$2').replace(/ /g, '|'))

const PICTURES: readonly (readonly [picture: string, words: RegExp])[] = [
  ['dajie', /大捷|捷 报|军报 · 捷|克 复|光复|反正/],
  ['wangguo', /城 破|陷 落|亡国|宾 天|煤山|国 殇/],
  ['huanghe', spaced('河决 黄河 决口 治河 大役')],
  ['hanhuang', /[旱蝗灾赈饥祲]/],
  ['bingbian', /哗 变|兵 变|鼓噪|叛/],
  ['bianjing', /边 警|敌 警|入 寇|辽 报|烽火/],
  ['liukou', spaced('流寇 流贼 老营 闯王 闯贼 献忠 大顺 僭号')],
  ['zhaoyu', spaced('诏狱 缇骑 抄家 拿问 下狱 追赃 厂卫')],
  ['tingzhang', spaced('廷杖 杖责 梃杖')],
  ['yihe', spaced('议和 和议 会盟 盟约 抚议 款敌')],
  ['dianshi', spaced('殿试 传胪 金榜 揭榜 访贤 科举 开科 廷推')],
  ['shishi', spaced('誓师 大阅 亲征 兴师 犁庭')],
  ['timiao', spaced('太庙 郊祀 祭祀 宗庙 禘祭')],
  ['nandu', spaced('南渡 南都 弘光 留都')],
  ['hougong', spaced('后宫 册封 选侍 中宫 诞育 喜讯')],
  ['jiangnan', spaced('江南 逋赋 苏松 漕运 漕粮 抗税')],
  ['zhongxing', spaced('中兴 大熟 丰收 治平 太平 丰登 重光')],
  ['kaihai', /开 海|市舶|海 贸|互 市/],
  ['dachao', /登 基|临 朝|朝 会|即 位/],
]
/** What a court opens with, found by its season and its first memorial. Seasons that follow each other share no picture. */
const COURTS: readonly (readonly [picture: string, words: RegExp])[] = [
  ['dachao_deng', /^[夏冬].*[兵军边急警寇虏]/],
  ['dachao_yu', /^夏/],
  ['dachao_xue', /^冬/],
  ['dachao_men', /[兵军边急警寇虏]/],
  ['dachao_dian', /[户钱银粮饷税赋盐]/],
]
const SOUNDS: readonly (readonly [sound: string, volume: number, words: RegExp])[] = [
  ['dengji', 0.5, /登基|即位|践祚|改元|临 朝|登 基|即 位/],
  ['guosang', 0.5, /宾 天|驾崩|国丧|太子薨|大行|煤山|亡国|殉 国/],
  ['kaixuan', 0.5, /大捷|捷 报|军报 · 捷|克 复|光复|反正|奏凯|灭国|宾 服/],
  ['tingzhang', 0.5, /廷杖|杖责|刑 讯|用刑|杖 毙/],
  ['baizhen', 0.5, /败|溃|陷 落|城 破|失土|叛/],
  ['zhangu', 0.45, /哗 变|兵 变|鼓噪/],
  ['leiyin', 0.4, /[旱蝗灾赈饥祲]/],
]

/** The name of the picture across the top; empty when none fits. */
export function illuOfTag(tag = '', title = ''): string {
  return PICTURES.find(([, words]) => words.test(`${tag}|${title}`))?.[0] ?? ''
}
/** The picture of the court that opens: `season` is one character, `matter` the sender and title of its first memorial. */
export function courtPicture(season: string, matter: string): string {
  return COURTS.find(([, words]) => words.test(season + matter))?.[0] ?? 'dachao'
}
export function sfxOfTag(tag = '', title = ''): void {
  const found = SOUNDS.find(([, , words]) => words.test(`${tag}|${title}`))
  if (found) sfx(found[0], found[1])
}
