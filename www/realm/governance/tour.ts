import './tour.css'
import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance, shuffle } from '../../core/random'
import { reported } from '../../core/reign/reported'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { toPerson } from '../../core/shell/mentions'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import type { OfficialRecord } from '../../officials/register/official'
import { putOnFile } from '../../officials/register/secret-file'
import { governed, servingIn, since } from './governed'
import { show, unseen } from './happenings'
import type { StreetScene } from './scenes/scene'
import { unveil } from './secret-reports'

// The emperor leaves the palace in plain clothes and sees one province for himself.

const ENERGY = 8
const SILVER = 5

export function whyNoTour(): string {
  if (southernScenario()) return '行朝播越，万乘之尊岂可轻出——微服之事，待还都之日。'
  if (!ops._mfLeft()) return '本季微服五次已尽——民不可屡扰，下季再出。'
  if (S.energy < ENERGY) return '精力不济（须8）——微服出巡，风尘劳顿。'
  return S.treasury < SILVER ? '国库不足五万两——轻车简从，亦须盘缠。' : ''
}
/** When he was there, if it is too soon to go again. */
function lastSeen(province: string): string {
  const passed = since(S.flags._weifuCD?.[province])
  if (passed >= 8) return ''
  return passed < 4 ? '今年已' : '去冬方'
}

export function showWeifu(): void {
  const why = whyNoTour()
  if (why) return tip(why)
  modal({
    kind: 'tour',
    title: '微服私访',
    size: 'wide',
    look: 'tour',
    refresh: showWeifu,
    body: html`<p>奏报是官写的，日子是百姓过的。换一身布袍，带两三个靠得住的人，去看看哪处粮价与折子上不同，听听被拦在衙门外的话。</p>
      <p class="note">轻车简从，巡其田野市井：一行费精力 ${ENERGY}、国库 ${SILVER} 万。一省一年一巡。途中见闻两三桩，若撞见贪墨实证，可供都察院按图拿人。</p>
      <div class="provinces">${governed().map(toProvince)}</div>`,
    acts: html`<button class="btn" ${on('closeModal')}>且不出巡</button>`,
  })
}
function toProvince(name: string): Markup {
  const seen = lastSeen(name)
  const why = seen && `${seen}巡过——民不可屡扰`
  const { morale, unrest } = reported(name, S.provinces[name]!)
  return html`<button class="deed" ${on('doWeifu', name)} ${barred(why)}><b>${name}</b><small>${why || `奏报：民心 ${Math.round(morale)} · 动乱 ${Math.round(unrest)}`}</small></button>`
}

export function doWeifu(name: string): void {
  const province = own(S.provinces, name)
  if (!province) return
  const seen = lastSeen(name)
  const why = seen ? `${seen}巡过此地。` : whyNoTour()
  if (why) return tip(why)
  S.flags._weifuCD = { ...S.flags._weifuCD, [name]: stampNow() }
  change({ energy: -ENERGY, treasury: -SILVER })
  ops._mfUse()
  const scenes = shuffle(unseen(20)).slice(0, chance(0.5) ? 3 : 2)
  for (const scene of scenes) show(scene, name)
  const proofs = scenes.filter(({ graft }) => graft).length
  const thieves = servingIn(name)
    .filter(({ graft }) => graft >= CORRUPT)
    .slice(0, proofs)
  thieves.forEach(putOnFile)
  gain(province, 'morale', 4)
  change({ people: 1 })
  province._graftSeen = 1
  unveil(name)
  const thanked = thankFor(name)
  S.log.push(`微服巡${name}`)
  clamp()
  ops.save?.()
  tell(name, { scenes, proofs, thieves, thanked })
}
/** Whoever takes less stays off the secret file. */
const CORRUPT = 25

/** Relief that he has endorsed within the year is remembered. */
function thankFor(name: string): boolean {
  const province = S.provinces[name]!
  if (_q4Now() - _q4(province._zouPraise) > 3) return false
  delete province._zouPraise
  gain(province, 'morale', 2)
  change({ people: 1 })
  return true
}

const SETTING_OUT: readonly ((province: string) => string)[] = [
  (name) => `布袍混在行人里，没有人让路。走出三条街，${name}便与奏报上的不是一个地方了。`,
  (name) => `进${name}时，守门的兵翻了翻包袱，嫌轻，挥手放行。里头最重的，是内侍带的一包点心。`,
  (name) => `${name}的头一碗面，比奏报上贵了三文。掌柜说，奏报上的面没有浇头。`,
  (name) => `同行的内侍改不了口，一路把那个「爷」字往下咽，咽得直打嗝。到了${name}，几个人已叫尘土染成一个颜色。`,
  (name) => `${name}的客店只剩一间房，掌柜问几个人住。内侍说四个，掌柜看了看他站的样子，说那便是三个主人一个跟班，问哪位是主人。`,
  (name) => `进${name}要交城门税，挑柴的两文，空手的一文。交了一文，守门的还给开了收条，说上头查得严。`,
]
interface Seen {
  scenes: readonly StreetScene[]
  proofs: number
  thieves: readonly OfficialRecord[]
  thanked: boolean
}
function tell(name: string, { scenes, proofs, thieves, thanked }: Seen): void {
  modal({
    kind: 'tour-report',
    title: `微服 · ${name}`,
    size: 'wide',
    fresh: true,
    lit: name,
    body: html`<p>${afresh('微服启程', SETTING_OUT)(name)}</p>
      ${thanked && html`<p class="entry">路旁有老人摆着香案，朝北磕头。问拜谁，说拜拨赈银的那位；又把你往旁边推了推，嫌挡着北面。（民心+2、天下民心+1）</p>`}
      ${scenes.map(({ tag, t, said }) => html`<p class="entry"><b>【${tag}】</b>${t}<br><span class="note">${said}</span></p>`)}
      ${
        proofs > 0 &&
        html`<p class="entry down">亲见贪腐实证 ${proofs} 桩${
          thieves.length > 0
            ? html`——密录在册者：${thieves.map((thief, i) => html`${i > 0 && '、'}${toPerson(thief.id, thief.name)}（${thief.post}）`)}——可赴【都察院】或【厂卫】按图拿人`
            : '，经手的已不在任'
        }。</p>`
      }
      <p class="note">一行之后：${name}民心+4——「圣天子竟知民间疾苦」。该省虚实，陛下已亲见（贪墨奏报无所遁形）。</p>`,
    acts: html`<button class="btn main" ${on('closeModal')}>回 銮</button>`,
  })
}

flagsHold({ _weifuCD: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when the emperor last toured each province */
    _weifuCD: Record<string, QuarterStamp>
  }
}
