import { change } from '../../core/effects'
import { html } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import type { Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { loss } from '../../core/state'
import { isSoldier } from '../../military/nobles/commissions'
import { inPerson } from '../punishment/face'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { courtGain } from '../trust/trust'
import { _jueHaoPick } from './title-names'
import {
  EARL,
  earned,
  gateName,
  grantable,
  hasTitle,
  isHighEnough,
  JUE_RANKS,
  type JueRank,
  meritOf,
  nextRank,
  thresholdOf,
  whyNoEarl,
  whyNoSilver,
} from './titles'

// A title for merit: the emperor chooses its rank, then one of three names. Later it may be raised, without a window.

/** The screen that a grant was begun on, and ends on: his dossier, or the five commissions. */
type Back = '' | 'wujun'
const goBack = (back: Back, id: string): void => (back ? ops.showWujun() : ops.openOfficial(id))

const SPARINGLY = '文官之爵，宁峻毋滥'

// ---- the first one

function whyNoTitle(official: OfficialRecord): string {
  const never = whyNoEarl(official)
  if (hasTitle(official) || never) return never || '其人已有爵位。'
  if (!earned(official).length) {
    return `功勋未著（${isSoldier(official) ? '武职须≥40' : `文官须≥60——非战功不封侯，${SPARINGLY}`}）——封爵国之重器，不可滥授。`
  }
  if (grantable(official).length) return ''
  return `其功已足，然品级未崇（现${rankName(pinOf(official))}）——低品不自进，仅可追授，不可实授。欲实授，先升品级（历练考满/特擢），或殁后追封。`
}
function granting(official: OfficialRecord): Deed {
  const { rank, cost } = grantable(official).pop() ?? earned(official).pop() ?? EARL
  const ladder = isSoldier(official) ? '武勋之爵，四十/七十/九五。' : '文臣之爵，六十封伯，八十晋侯，九十晋公。'
  return {
    name: `议爵酬功（太仓-${cost}万）`,
    hint: `封${rank}，赐诰券庄田——忠心+10、勋贵+3、皇威+1；赏爵消勋（伯销40、侯销70、公销95）。${ladder}`,
    whyNot: whyNoTitle(official),
    act: () => void raise('title-rank', official.id, ''),
  }
}
export function jueActWj(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const reason = whyNoTitle(official)
  if (reason) tip(reason, 4800)
  else raise('title-rank', id, 'wujun')
}

function rankOfTitle(id: string, back: Back): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || whyNoTitle(official)) return
  const answer = (row: JueRank): Answer => ({
    t: `封 ${row.rank}（功勋≥${thresholdOf(official, row)} · ${gateName(row)}以上 · 太仓-${row.cost}万）`,
    hint: `${row.hint}——诰券传世，爵禄岁费由太仓支`,
    why: whyNoSilver(row),
    also: () => pickName('title-name', id, row.rank, back),
  })
  return {
    tag: '吏部 · 验封',
    title: '封爵 · 酬庸之典',
    speaker: inPerson(official),
    body: html`<p class="read"><b>${official.name}</b>　功勋 ${Math.round(meritOf(official))} · ${rankName(pinOf(official))}<br>${_offLine(official, 'ability', 'loyalty')}</p>
      <p class="read">铁券铸成，一剖为二：他捧一半回家，内府留一半。爵等由陛下亲定，等愈崇，费愈重；将来两半合不合得上，看他，也看陛下。</p>
      <p class="note"><b>实授须品级到位</b>：伯三品、侯二品、公一品以上，低品仅可追授。</p>`,
    answers: [...grantable(official).map(answer), { t: '且慢', closing: true, also: () => goBack(back, id) }],
  }
}

/** Asks with three names that are still free; the question gets them after what it is about. */
export function pickName(question: string, ...about: string[]): void {
  const offered = _jueHaoPick([], 3)
  if (offered.length) raise(question, ...about, ...offered)
  else tip('嘉号已尽——容礼部另拟。')
}
function nameOfTitle(id: string, rank: string, back: Back, ...offered: string[]): Scene | undefined {
  const official = freeOfficial(id)
  const row = official && !hasTitle(official) && grantable(official).find((one) => one.rank === rank)
  if (!row) return
  const { cost } = row
  const name = nameOf(official)
  const answer = (hao: string): Answer => ({
    t: hao + rank,
    why: whyNoSilver(row),
    also() {
      jueDo(official, row, hao)
      goBack(back, id)
    },
    log: `封${name}为${hao}${rank}——酬其功勋`,
    said: `诏封 ${name} 为 ${hao}${rank}，赐诰券、庄田（太仓-${cost}万）——其人叩阙谢恩，誓以死报。忠心+10，勋贵+3。爵禄岁费一万，由太仓支。`,
    ms: 4600,
  })
  return {
    tag: '礼部 · 拟号',
    title: '封号 · 朱笔圈定',
    speaker: inPerson(official),
    body: html`<p class="read">封 ${official.name} 为${rank}——封号所以旌其功、美其号，皆取嘉名。陛下亲点其一：</p>
      <p class="note">太仓-${cost}万 · 功勋-${row.need}；忠心+10 · 勋贵+3 · 皇威+1</p>`,
    answers: [...offered.map(answer), { t: '返回改爵等', closing: true, also: () => void raise('title-rank', id, back) }],
  }
}
function jueDo(official: OfficialRecord, row: JueRank, hao: string): void {
  ops._zhiyuAdd(official, 8) // his recognition asks how loyal he was before
  bestow(official, row, hao, '酬其功勋')
  courtGain(1, '赏功之典——爵赏不虚，臣工知奋')
}
/** What every title for merit costs and brings. */
export function bestow(official: OfficialRecord, { rank, need, cost }: JueRank, hao: string, why: string): void {
  official.jue = { rank, hao }
  loss(official, 'merit', need)
  moveLoyalty(official, 10)
  cvAdd(official, `封${hao}${rank}——${why}`)
  change({ treasury: -cost, xungui: 3, authority: 1 })
}

// ---- a higher one

function whyNotHigher(official: OfficialRecord, next: JueRank | undefined): string {
  if (!next) return '其人爵已至极——人臣之贵，无以复加。'
  const { rank } = next
  const asked = thresholdOf(official, next)
  if (meritOf(official) < asked) return `晋${rank}须功勋≥${asked}（今 ${fmtN(meritOf(official))}）${isSoldier(official) ? '。' : `——${SPARINGLY}。`}`
  if (!isHighEnough(official, next)) return `其品未崇——晋${rank}须${gateName(next)}以上，现${rankName(pinOf(official))}。低品不自进，仅可追授。`
  return whyNoSilver(next, '晋封赐田')
}
function raising(official: OfficialRecord): Deed {
  const next = nextRank(official)
  return {
    name: '议晋爵位',
    hint: `功勋已足，可进爵一等——晋${next?.rank}，太仓-${next?.cost}万`,
    whyNot: whyNotHigher(official, next),
    act() {
      const { rank, cost, need } = next!
      const jue = official.jue!
      loss(official, 'merit', need - JUE_RANKS.find((row) => row.rank === jue.rank)!.need)
      jue.rank = rank
      const title = jue.hao + rank
      const name = nameOf(official)
      moveLoyalty(official, 8)
      change({ treasury: -cost, xungui: 2 })
      cvAdd(official, `晋封${title}——功勋章灼，进爵一等`)
      const said = `诏晋 ${name} 为 ${title}（太仓-${cost}万）——功勋章灼，进爵一等，其人感奋。忠心+8、勋贵+2。`
      return { said, log: `晋封${name}为${title}`, ms: 4200 }
    },
  }
}

/** In his dossier: a title, or a higher one. */
export const titleForMerit = (official: OfficialRecord): Deed => (official.jue ? raising(official) : granting(official))

scenes({ 'title-rank': rankOfTitle, 'title-name': nameOfTitle })
