import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int, random } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { inSouth } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { type Outcome, tired } from '../../core/shell/deed'
import { loss, S } from '../../core/state'
import { whyNotReached } from '../prefects/prefect'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { ensureFuOff } from '../register/prefects'
import { zhengInMin } from '../register/sea-lord'
import { canBeSuspected } from '../register/secret-file'

// The riders go through the provinces: once for everyone who holds office, once for the magistrates of the counties.

const RESISTS = 55
/** as far as the riders get */
export const everywhere = (): string => (inSouth() ? '诸省' : '十三省')

export function inspectRealm(): Outcome {
  const success = Math.min(92, Math.round(40 + 0.6 * S.intel))
  change({ intel: -6, energy: -5, neichu: -8 })
  S.flags.cwCd = 2
  const fooled = random() * 100 > success
  const free = S.officials.filter(canBeSuspected)
  const before = new Map(free.map((official) => [official, official.graft ?? 0]))
  const resisting = free.filter((official) => !inspect(official, fooled)).length
  const officials = free.filter((official) => before.get(official)! > 0).length
  const prefects = inspectPrefects(free)
  change({ wenguan: -4 })
  if (resisting >= 3) change({ wenguan: -2, authority: -1 })
  return { said: told(fooled, officials, prefects, resisting) + listed(before), log: '厂卫：全国巡查贪腐' }
}

/** False when he resists: he pays the riders, and burns his books. */
function inspect(official: OfficialRecord, fooled: boolean): boolean {
  const { graft = 0 } = official
  const resists = graft >= RESISTS && chance(0.45)
  let cut = int(4, 8) + (graft >= 50 ? 2 : 0)
  if (fooled) cut = Math.floor(cut / 3)
  if (resists) {
    cut = Math.floor(cut / 2)
    official.loyalty ??= 50
    loss(official, 'loyalty', 3, 5)
  }
  if (graft > 0) loss(official, 'graft', cut)
  return !resists
}

/** A prefect who is an official has been seen already: his register follows him. Returns how many of the others were. */
function inspectPrefects(free: readonly OfficialRecord[]): number {
  const graftOf = new Map(free.map(({ id, graft }) => [id, graft]))
  let inspected = 0
  for (const [prefecture, prefect] of Object.entries(ensureFuOff())) {
    if (prefect.vacant || whyNotReached(prefecture)) continue
    const known = graftOf.get(prefect.oid ?? '')
    if (known !== undefined) prefect.graft = known
    else if (prefect.graft > 0) {
      loss(prefect, 'graft', int(5, 9))
      inspected++
    }
    if (prefect.trait === '贪' && prefect.graft < 45) prefect.trait = '庸'
  }
  return inspected
}

function told(fooled: boolean, officials: number, prefects: number, resisting: number): string {
  const warned = fooled ? '缇骑分道出京，然州县先有预备——账册先毁、眼线先避，此行多所蒙混。' : ''
  const found =
    officials > 0
      ? `缇骑分道出京，巡查${everywhere()}藩臬府县——搜得账簿赃证若干，在朝 ${officials} 员、郡县 ${prefects} 员墨吏战栗自新（贪墨普降）。外廷侧目，文官离心。`
      : `缇骑分道巡查${everywhere()}，一路鸡犬不宁，然未见大赃——外廷已有「厂卫扰民」之弹章。`
  return warned + found + defied(resisting)
}
function defied(resisting: number): string {
  if (resisting >= 3)
    return `然 ${resisting} 员大蠹结党相护——或厚贿缇骑，或先焚账籍，竟至查无可查；弹章反咬厂卫「罗织扰政」，文官益诽，皇威微损。欲拔大蠹，宜【密访贪墨】指名、卷宗在握，再行抄家穷治。`
  return resisting > 0 ? `有 ${resisting} 员大蠹贿通缇骑、先毁账籍，仅得薄惩——欲穷其赃，须密访指名而后抄之。` : ''
}

const MOST_LISTED = 4
function listed(before: ReadonlyMap<OfficialRecord, number>): string {
  const worst = [...before].filter(([, graft]) => graft >= 40).sort(([, one], [, other]) => other - one)
  const entries = worst.slice(0, MOST_LISTED).map(([official, graft]) => {
    const worth = Math.max(1, Math.round(0.5 + graft * 0.028 + (official.graftAcc ?? 0) * 0.27))
    const verdict = graft - official.graft >= 8 ? '已自行洗刷' : '贿缇骑毁账，仅得薄惩'
    return `${nameOf(official)}（${inOffice(official)}，估赃约${worth}万——${verdict}）`
  })
  return entries.length ? `<br>缇骑报单在案：${entries.join('；')}。` : ''
}

// ---- the counties, once a year

export const whyNoCountyCheck = (): string | false =>
  (S.flags.cwChechaY === S.year && '今岁已彻查州县——缇骑往复亦须时日，俟来岁再查。') ||
  (S.intel < 30 && '耳目未密（须≥30），缇骑难布郡县。') ||
  tired(4) ||
  (S.neichu < 10 && '内帑不足十万——分道查盘之费无出。')

export function checkCounties(): Outcome {
  change({ neichu: -10, energy: -4, wenguan: -2 })
  S.flags.cwChechaY = S.year
  const { na, shen, seized, seizedNames } = ops.fuChechaAll()
  const silver = fmtN(seized)
  change({ treasury: silver })
  const dealt = [na && `锁拿贪令 ${na} 员、追赃 ${silver} 万入太仓`, shen && `申饬庸令 ${shen} 员，咸使知惧、稍知振刷`].filter(Boolean).join('；')
  const found =
    na + shen > 0
      ? `缇骑分道查盘天下属县——${dealt}。郡县肃然、百姓称快，然外廷已有「厂卫扰及亲民之官」之议（文官−2）。`
      : '缇骑分道查盘天下属县，竟无一赃可指——州县粗安。然缇骑四出，郡县不无惊扰（文官−2）。'
  return { said: found + arrested(seizedNames) + evidenceAtSea(), log: '厂卫：缇骑彻查州县' }
}
const MOST_NAMES = 6
function arrested(names: readonly string[]): string {
  if (!names.length) return ''
  const more = names.length > MOST_NAMES ? ` ……等 ${names.length} 员` : ''
  return `<br>锁拿在案：${names.slice(0, MOST_NAMES).join('；')}${more}。`
}
function evidenceAtSea(): string {
  const { evi_zheng, zhengOutlaw } = S.flags
  if (evi_zheng || zhengOutlaw || S.seaOpen < 2 || !zhengInMin() || !chance(0.35)) return ''
  S.flags.evi_zheng = 1
  return '<br><span class="down">缇骑查至闽南，又得一事：郑芝龙掌闽粤舟师，海课抽分之外截留过甚、私贩番货——罪证在案矣（异日锁拿有名，文官不摇）。</span>'
}

flagsHold({ cwCd: number, cwChechaY: number })
declare module '../../core/state' {
  interface Flags {
    /** the year in which the riders last went through the counties */
    cwChechaY: number
  }
}
