import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { html } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { freshPlace } from '../../../core/wordings'
import { matesOf } from '../../arrests/taking'
import { partyOf } from '../../offices/parties'
import { inPerson } from '../../punishment/face'
import { whoIsChiefNow } from '../../register/cabinet'
import { moveLoyalty } from '../../register/hearts'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { freeOfficial } from '../../register/out-of-office'
import { jail } from '../../register/prison'
import { pinOf } from '../../register/ranks'
import { courtShift } from '../../trust/trust'
import { addGrief } from './grief'
import { luozhiPick } from './targets'

// Evidence is forged against a man, and he is taken the same night, unless somebody looks at it closely first.

const EFFORT = 4
const BRIBES = 3
export const whyNoFraming = (): string =>
  (S.intel < 35 && '耳目未密——罗织须厂卫三十五以上，番役才织得成网。') ||
  tired(EFFORT) ||
  (S.neichu < BRIBES && '内帑不足三万——贿嘱番役、伪造赃证，皆要钱。') ||
  ''

const isGreat = (rank: number): boolean => rank === 1 || rank === 2
/** The able read what is brought against them, the great and the upright have friends who do. */
export function riskOf({ ability = 50, faction }: OfficialRecord, rank: number): number {
  const defended = (ability >= 75 ? 0.08 : 0) + (faction?.includes('东林') ? 0.1 : 0) + (isGreat(rank) ? 0.06 : 0)
  return Math.min(0.65, Math.max(0.08, 0.22 + defended - S.intel / 400 - S.authority / 500))
}
const griefOf = (rank: number): number => (isGreat(rank) ? 14 : 10)

export const luozhiConfirm = (id: string): void => void raise('framing', id)

function framing(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const rank = pinOf(official)
  return {
    tag: '厂卫 · 罗织',
    title: `罗织 · ${nameOf(official)}`,
    picture: '', // what it costs must fit beside the answers
    speaker: inPerson(official),
    body: html`<p class="read"><b>再思之——构陷忠良，史册昭昭。</b></p>
      <ul class="note">
        <li>· 嗾使番役伪撰赃证、锻炼成狱：${official.name}立系诏狱待罪</li>
        <li>· 其党（${official.faction ? partyOf(official) : '无党'}）人人自危，忠心大挫；文官好感−3</li>
        <li>· 冤狱之气 +${griefOf(rank)}——日积则朝士寒心、忠者求去</li>
        <li>· <span class="down">败露之险约 ${Math.round(100 * riskOf(official, rank))}%</span>——事泄则伪证昭然：皇威−5、文官−6、党争+6，其人反得清议之助</li>
        <li>· 若系清吏，三法司会勘必白其冤——届时耳目蒙羞更甚</li>
      </ul>`,
    answers: [
      { t: '再议', closing: true, also: luozhiPick },
      { t: '仍令罗织', hint: '精力−4 · 厂卫−5 · 内帑−3 · 承担上述后果', why: whyNoFraming(), also: () => luozhiDo(id) },
    ],
  }
}

function luozhiDo(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (S.energy < EFFORT || S.neichu < BRIBES) return tip('精力或内帑不济。')
  const rank = pinOf(official)
  change({ energy: -EFFORT, neichu: -BRIBES, intel: -5 })
  if (chance(riskOf(official, rank))) expose(official)
  else take(official, rank)
}

function expose(official: OfficialRecord): void {
  addGrief(16)
  change({ authority: -5, wenguan: -6, partyHeat: 6, intel: -4 })
  moveLoyalty(official, 3)
  S.log.push(`罗织 ${nameOf(official)} 事败`)
  courtShift(-6)
  raise('framing-exposed', official.id, freshPlace('罗织败露', FORGERIES))
}
/** how it comes out, and what becomes of {他} */
const FORGERIES = [
  '赃册递进三法司，头一笔写着：三月三十，收银八百两。大理寺的老书办翻开历书：那年三月是小月，没有三十。\n{他}在午门外哭了半日。科道交章劾厂卫「构陷大臣」，请穷究造册之人。番役当堂认了，只问：后头三本还写不写？',
  '赃物摆上堂，是一匣珠子，说从他床下起出来的。大理寺的人把匣子翻过来，底下还贴着内库的签。\n{他}没有辩，把匣子推还给番役。科道交章劾厂卫「构陷大臣」，请穷究栽赃之人。番役当堂认了，说签是忘了揭。',
]
function framingExposed(id: string, told = 0): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const name = nameOf(official)
  return {
    tag: '✦ 事败',
    title: `罗织败露 · ${name}得白`,
    speaker: inPerson(official),
    urgent: true,
    body: [
      (FORGERIES[told] ?? '三法司只问了三句，番役便都认了。{他}得白，科道交章劾厂卫「构陷大臣」。').replace('{他}', name),
      '<span class="down">皇威−5、文官−6、党争+6、厂卫−4；其人反得清议之助，冤狱之气 +16</span>',
      '构陷之事，可一不可再——冤狱之气积深，朝士人人自危，忠者求去，国事将不可问。',
    ].join('\n'),
    answers: [{ t: '朕知错了' }],
  }
}

function take(official: OfficialRecord, rank: number): void {
  const { neigeId } = S
  const grief = griefOf(rank)
  addGrief(grief)
  jail(official, '罗织·莫须有')
  official.yuanyuVictim = 1
  for (const mate of matesOf(official)) moveLoyalty(mate, -6)
  change({ wenguan: -3, authority: 1 })
  S.log.push(`罗织成狱：${nameOf(official)}系诏狱`)
  courtShift(-3)
  clamp()
  ops.save?.()
  ops.showChangwei()
  const said = `缇骑夜出，${nameOf(official)}就逮——「赃证」俱在，百喙莫辩。朝堂悚然，无敢言者。然明白人心里有数：冤狱之气 +${grief}。`
  tip(said + whoIsChiefNow(neigeId), 5200)
}

scenes({ framing, 'framing-exposed': framingExposed })
