import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { ops } from '../../../../core/ops'
import { pick } from '../../../../core/random'
import { fledSouth, southernScenario } from '../../../../core/reign/south'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { defaults, gain, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { whyNoDealings } from '../../../../military/war/targets/dealings'
import { dominionOf } from '../../names'

// Once with each Mongol tribe: a lady of the clan goes out, or a chief's daughter comes in.

export type Way = 'chu' | 'qu'

export const isWed = (land: string): boolean => !!S.flags[`wed_${land}`]

export function whyNoMarriage(land: string, way: Way): string {
  if (southernScenario()) return '行在播迁，联姻之事非其所急。'
  if (fledSouth()) return '边墙已在敌手——送亲的车驾出不了塞。先复京师，再议联姻。'
  if (isWed(land)) return `已与${land}约为婚姻——姻娅之好，一部一次，不可渎也。`
  if (dominionOf(land)) return `${land}已归版籍，何须联姻。`
  const atWar = whyNoDealings(land)
  if (atWar) return atWar
  if (way === 'qu') return S.fanbu < 30 ? '藩部观感过冷（须≥30）——彼不肯以女入侍。' : ''
  if (S.fanbu < 35) return '藩部观感过冷（须≥35）——彼视天朝如无物，岂肯尚主？先互市遣使结之。'
  return S.neichu < 6 ? '内帑不足六万——宗女下嫁，妆奁不可薄。' : ''
}

export function marryAct(land: string, way: string): void {
  if (!MONGOL_LANDS.includes(land)) return
  const sent: Way = way === 'chu' ? 'chu' : 'qu'
  const why = whyNoMarriage(land, sent)
  if (why) return tip(why)
  S.flags[`wed_${land}`] = stampNow()
  const said = sent === 'chu' ? giveBride(land) : takeBride(land)
  doneWith({ said, ms: 5200 }, () => ops.selectForeign(land))
}

function giveBride(land: string): string {
  change({ neichu: -6, fanbu: 8, xungui: 2, wenguan: -1 })
  gain(S, 'mgLean', 15)
  S.log.push(`以宗女下嫁${land}台吉`)
  ops.sgUnlock?.('sg_heqin')
  return `宗女出塞，笳鼓相送——${land}台吉亲迎于帐下，约为婚姻：「翁婿之亲，岂敢背明！」（藩部+8、蒙古心向+15、勋贵+2、文官-1——清议惜之：「和亲非上策」。）`
}

const CLANS = ['博尔济吉特', '乌兰', '巴林', '乌云', '其木格', '萨仁', '塔娜', '娜仁']
const FACES = ['gen_lady_5', 'gen_lady_7', 'gen_lady_8', 'gen_lady_9', 'gen_lady_10', 'gen_lady_2']

function takeBride(land: string): string {
  change({ fanbu: 6, harem: -2 })
  gain(S, 'mgLean', 12)
  const id = `hz_mg_${land}`
  if (!S.haremLadies.some((lady) => lady.id === id)) {
    const strange = CLANS.filter((clan) => !S.haremLadies.some(({ name }) => name.startsWith(clan)))
    const free = FACES.filter((face) => !S.haremLadies.some(({ portrait }) => portrait === face))
    S.haremLadies.push({
      id,
      name: `${pick(strange.length ? strange : CLANS)}氏`,
      title: '贵人',
      favor: 28,
      portrait: pick(free.length ? free : FACES),
      bio: `${land}台吉之女，携草原之风入宫——骑射娴熟，眉目英爽。六宫以其夷妆，颇有微词。`,
    })
  }
  S.log.push(`纳${land}台吉之女入宫`)
  ops.sgUnlock?.('sg_gege')
  return `${land}台吉送女入侍，驼队携良马百匹为聘——册为贵人。蒙古诸部闻之，皆谓天朝不以夷狄外之。（藩部+6、蒙古心向+12、后宫-2——六宫侧目。）`
}

defaults(() => ({ mgLean: 0 }))
declare module '../../../../core/state' {
  interface GameState {
    /** how far the Mongols lean towards the realm: −100 to 100 */
    mgLean: number
  }
  interface Flags {
    /** since when that tribe is bound by marriage */
    [wedding: `wed_${string}`]: QuarterStamp
  }
}
