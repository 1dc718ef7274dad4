import { type Change, change } from '../../../core/effects'
import { S } from '../../../core/state'
import { PUNISH_CONQUEST } from '../conquest/outcomes'
import { isolateJin } from './enemies'
import type { WarTarget } from './target'

// Wars against lands that have done little to deserve them.

export interface PunitiveWar {
  /** the enemy's strength in 1628 */
  e: number
  /** its only battle, unless it has `stages` */
  t: string
  stages?: readonly string[]
  sea?: number
  /** the share of the army that the way there costs, and what does it */
  terr?: number
  terrNote?: string
  /** the reason that is given for it */
  note?: string
  /** what this victory changes beside the common cost */
  fx?: Change
  /** men whom the Later Jin lose with a neighbour */
  jin?: number
}

export const PUNISH_WARS: Readonly<Record<string, PunitiveWar>> = {
  土默特部: { e: 6, t: '归化之役', fx: { fanbu: 8 }, jin: 0.5 },
  和硕特汗国: { e: 5, t: '青海之役', fx: { fanbu: 6 }, jin: 0.5 },
  卫拉特蒙古: {
    e: 7,
    t: '阿尔泰之役',
    terr: 0.05,
    terrNote: '天山北路，风沙苦寒',
    note: '卫拉特人劫了肃州商队，遣使来辩，使者骑的正是商队的马。',
    fx: { fanbu: -4 },
    jin: 1,
  },
  朝鲜: { e: 8, t: '鸭绿之役', note: '朝鲜国书称谓失格，礼部圈出三处；来使说，是抄写的人眼花。', fx: { foreign: -10 } },
  琉球: { e: 2, t: '那霸之役', sea: 2, note: '琉球贡船迟了两季，那霸港里却泊着萨摩的船。', fx: { foreign: -6 } },
  暹罗: { e: 6, t: '湄南之役', note: '暹罗贡象死在半路，国王补来一张象皮，说礼到了。', fx: { foreign: -6 } },
  乌思藏: { e: 4, t: '入藏之役', terr: 0.08, terrNote: '高原寒苦，人马多病', note: '乌思藏扣下朝廷的茶使，茶已经煮了一半。', fx: { people: -5 } },
  哈萨克: { e: 6, t: '天山北之役', terr: 0.05, terrNote: '草原辽远，逐水草而迷' },
  阿富汗: { e: 7, t: '兴都库什之役', terr: 0.07, terrNote: '崇山绝险，辎重难继' },
  波斯: { e: 10, t: '波斯远征', terr: 0.05, terrNote: '沙漠酷暑，水草难觅', note: '波斯关吏重征我商，货税之外，又添一项看货钱。' },
  莫卧儿: {
    e: 22,
    t: '德里之役',
    stages: ['德里之役', '亚格拉之役'],
    terr: 0.08,
    terrNote: '暑湿瘴疠，北兵不服水土',
    note: '莫卧儿国书自称万国之主，鸿胪寺读到此句，停了一停。',
  },
  俄罗斯沙皇国: {
    e: 8,
    t: '绝漠之役',
    terr: 0.1,
    terrNote: '寒漠绝域，冻馁载道',
    note: '其国猎队沿江筑木寨，向林中诸部征貂皮，收条上写的是谁也不识的字。',
    fx: { treasury: 4 },
  },
  吕宋: { e: 7, t: '吕宋之役', sea: 2, note: '吕宋总督纵兵围涧内，唐人货栈一并查封，封条上写着「暂借」。' },
  苏门答腊: { e: 6, t: '旧港之役', sea: 2, note: '亚齐税吏扣我海船，说是替船主等风，风已过了两回。' },
  爪哇: { e: 6, t: '爪哇之役', sea: 2, note: '红毛公司掳沿海渔户去爪哇种蔗，船主按人头领赏。' },
  渤泥: { e: 3, t: '渤泥之役', sea: 2, note: '渤泥酋长之侄劫商船一艘，酋长来书说，已经骂过他了。' },
  丹老: { e: 3, t: '丹老之役', sea: 2, note: '丹老岛酋留难避风之船，泊钱按桅杆高矮算。' },
  满剌加: { e: 4, t: '满剌加之役', sea: 2, note: '西洋人据满剌加百余年，过峡之船须先买他一面旗。' },
  奥斯曼: { e: 12, t: '极西远征', note: '奥斯曼来书争名号，译官换了三人，译不出一句客气话。' },
}

function asTarget(land: string, war: PunitiveWar): WarTarget {
  const { e, t, stages = [t], sea = 0, note = '蕞尔小邦，本无大罪于我。', fx, jin = 0 } = war
  const way = sea ? '涉海远征，舟师为先，庙算在前。' : '远征绝域，粮运为先，庙算在前。'
  return {
    id: `punish_${land}`,
    name: `问罪之师·${land}`,
    foe: land,
    need: sea ? '开海二重 · 舟师充裕' : '义战则昌，不义则殆',
    desc: `${note}兴师问罪，胜之不武——徒费钱粮，远人寒心，其利甚薄。${way}`,
    stages,
    sea,
    enemy: () => Math.round(e * (1 + 0.04 * Math.max(0, (S.year ?? 1628) - 1628)) * 10) / 10,
    onWinStage: '师至彼境，彼邦震恐。',
    onFinal: `${land}${PUNISH_CONQUEST[land]?.status === 'annexed' ? '势穷纳土，其酋献籍' : '奉表谢罪，遣使入贡'}——然天下闻之，谓我以大凌小，非王者之师。`,
    finalFx() {
      change(fx)
      isolateJin(jin)
      change({ foreign: -8, people: -4 })
      S.log.push(`远征${land}`)
    },
  }
}
export const PUNITIVE: readonly WarTarget[] = Object.entries(PUNISH_WARS).map(([land, war]) => asTarget(land, war))
