import { isHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import { type Report, tellTogether } from '../../core/report'
import { gain, loss, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { fuListOf } from '../../realm/map/prefecture-list'
import { FU_META } from '../../realm/map/prefectures'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { ensureFuOff, keepPrefects, type PrefectRecord } from '../register/prefects'

// What a province feels of those who govern its prefectures.

const FEWEST = 3
const MANY_CORRUPT = 0.4
const MANY_CLEAN = 0.3
/** from here on the gazette fears for a province */
const RESTLESS = 58

export type Mood = 'grieved' | 'content' | undefined
/** Of two prefects nobody can say what they are like. */
export function moodUnder(prefects: readonly PrefectRecord[]): Mood {
  const shareOf = (wanted: string): number => prefects.filter(({ trait }) => trait === wanted).length / prefects.length
  if (prefects.length < FEWEST) return
  if (shareOf('贪') >= MANY_CORRUPT) return 'grieved'
  return shareOf('清') >= MANY_CLEAN ? 'content' : undefined
}

export function settleFuOff(report: Report): void {
  if (inSouth()) return
  ensureFuOff()
  keepPrefects()
  const byProvince = new Map<string, PrefectRecord[]>()
  for (const [prefecture, seat] of Object.entries(S.fuOff!)) {
    const parent = own(FU_META, prefecture)?.parent
    if (!parent || seat.vacant) continue
    const there = byProvince.get(parent)
    if (there) there.push(seat)
    else byProvince.set(parent, [seat])
  }
  const grieved = new Map<string, string>()
  const content: string[] = []
  for (const [name, prefects] of byProvince) {
    const province = own(S.provinces, name)
    const mood = isHeld(province) && moodUnder(prefects)
    if (mood === 'grieved') {
      const corrupt = prefects.filter(({ trait }) => trait === '贪').length
      gain(province!, 'unrest', 1)
      loss(province!, 'morale', 1)
      grieved.set(name, `${corrupt}员`)
    } else if (mood === 'content') {
      gain(province!, 'morale', 1)
      content.push(name)
    }
  }
  const praised = content.filter(
    (name) =>
      S.provinces[name]!.unrest < RESTLESS &&
      fuListOf(name).some((city) => !S.fuRaided[city]) &&
      !report.lines.some(({ text, ids }) => ids?.includes(name) && text.includes('知府怠政')),
  )
  tellTogether(report, 'notice', praised, (places) => `${places}郡守多清循——${afresh('郡守清循', CONTENT)}，民心+1。`)
  blame(grieved, report, (places) => `${places}府县多墨吏——${afresh('府县墨吏', EXTORTED)}（动乱+1、民心−1）。宜察之、核之，或择人更代。`)
}

/** with whoever is to blame there */
function blame(struck: ReadonlyMap<string, string>, report: Report, told: (places: string) => string): void {
  const names = [...struck].map(([place, who]) => `${place}（${who}）`)
  tellTogether(report, 'lasting', [...struck.keys()], told, names)
}

const CONTENT = [
  '民歌召杜',
  '里长催粮，敲一回门便够',
  '差役下乡，自带干粮',
  '乡民进城完粮，车停在衙前过夜，一袋没有少',
  '告状的少了，堂前的草长了起来',
  '断完一案，原告被告搭一辆车回去',
  '桥断了，知府先下的水',
  '催粮的马瘦，乡里人给添了把料',
  '夜里有人击鼓，堂上便点灯',
  '荒了三年的地，有人回来问价',
]
const EXTORTED = [
  '敲扑日闻，民怨渐滋',
  '完过粮的，隔月又听见敲门',
  '县衙后街新添了两家当铺',
  '乡里人进城，先问今日哪位老爷坐堂',
  '差役敲门，不问姓名，先看鸡笼',
  '货郎宁可多走二十里，不从县城过',
  '过一座桥，两头都收钱',
  '打一场官司，两家一起卖牛',
  '衙役的靴子是新的，来应役的都赤着脚',
]
const BLED = [
  '敲骨吸髓，民生日蹙',
  '收税的秤，一季换一个砣',
  '卖了耕牛的人家，替人拉犁',
  '城里新宅上梁，乡下拆屋卖椽',
  '仓里的老鼠都搬了家',
  '修堤的银子，修成了一座花厅',
  '井也收钱，一桶一文',
  '娶亲没有人放炮，怕人听见家里还有余钱',
  '集上插草标的，比卖菜的多',
]

const PLUNDERS = 70
const SEES_THEM = 30
const IN_CHARGE = /布政使|按察使|知府|知县|道台|巡抚|总兵/

/** One of them is enough, and more make it no worse. */
export function _provSeasonEffect(report: Report): void {
  const struck = new Map<string, OfficialRecord>()
  for (const official of S.officials) {
    const { post, postRole, campaign, graft = 25, persona } = official
    if (!isFree(official) || persona === 'martyr' || !post || campaign || graft < PLUNDERS || struck.has(post) || !IN_CHARGE.test(postRole ?? ''))
      continue
    const province = own(S.provinces, post)
    if (!isHeld(province)) continue
    struck.set(post, official)
    gain(province, 'unrest', 1)
  }
  // without eyes in the provinces the court hears what people say there, and no name
  if (S.intel < SEES_THEM)
    tellTogether(
      report,
      'lasting',
      [...struck.keys()],
      (places) => `${places}人言大吏贪墨，尚无实据——${afresh('大蠹在任', BLED)}（动乱+1）。宜振厂卫，或遣巡按查之。`,
    )
  else
    tellTogether(
      report,
      'lasting governs',
      [...struck.values()].map(({ id }) => id), // whoever of them is gone before the quarter is over is left out again
      (places) => `${places}大蠹在任，贪墨昭著——${afresh('大蠹在任', BLED)}（动乱+1）。`,
      [...struck].map(([place, official]) => `${place}（${nameOf(official)}）`),
    )
}
