import '../../core/look/leaves.css'
import { html, type Markup, on } from '../../core/markup'
import { guideOnce } from '../../core/reign/once'
import { southernScenario } from '../../core/reign/south'
import { type Deed, largeDeed, shownDeed } from '../../core/shell/deed'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { princeAge, princePortraitSrc, temperOf } from '../children/house'
import { teachingSons, tutorOf } from '../children/lessons'
import type { PrinceRecord } from '../person'
import { adopting } from './adopted'
import { backersOf, heatWord, isContender, type SuccessionSnapshot, successionState } from './contest'
import { marrying, takingMore } from './marriage'
import { naming, replacing } from './naming'
import { isRegent } from './regent'
import { examining, rebuking, sending } from './schooling'
import { leaving } from './seat'
import { prestigeOf, qualityOf } from './standing'

// Who may be the next emperor, who speaks for him, and what his father does about it.

const LESSON =
  '【东宫】国本所系——皇子六岁垂髫可册为储君（初立无震动之代价），十岁起可召见考校、命其办差（择傅在【后宫】）；储位既定莫轻摇，易储则朝野必震。'

let chosen = ''
forgetWith(() => {
  chosen = ''
})

export function openDonggong(id?: string): void {
  if (id) chosen = id
  const state = successionState()
  const { ps, heir, heat } = state
  const prince = ps.find((one) => one.id === chosen) ?? heir
  chosen = prince?.id ?? ''
  modal({
    kind: 'eastern-palace',
    title: '东 宫<small> · 国 本</small>',
    label: '东宫 · 国本',
    size: 'wide',
    look: 'flanked',
    refresh: openDonggong,
    speaker: html`<nav class="kin"><h4>诸皇子</h4>${ps.length ? ps.map((one) => row(one, state)) : html`<p class="note">东宫虚位</p>`}</nav>`,
    body: html`${guideOnce('donggong', LESSON)}${prince ? page(prince, state) : nobody()}
      <p class="entry">夺嫡之渐：<b class="${heat >= 8 && 'down'}">${heatWord(heat)}</b>（${heat}）</p>
      <p class="note">${!southernScenario() && '东林拥嫡，浙党择贤，勋贵尚武，宦官昵近。'}考校长其学，办差长其望，赐婚得其援，训斥抑其党；人望越齐，争得越凶。</p>`,
    acts: prince && isContender(prince) ? atHand(prince) : undefined,
  })
}

const ageOf = (prince: PrinceRecord): string => (princeAge(prince) < 1 ? '襁褓' : `${princeAge(prince)}岁`)
const isHeir = ({ id }: PrinceRecord): boolean => id === S.flags.taizi
const whereabouts = (prince: PrinceRecord): string =>
  prince._quanjin ? '圈禁凤阳高墙' : prince.fiefed ? `就藩${prince.fiefed}` : isRegent(prince) ? '监国南京' : ''

function row(prince: PrinceRecord, { back }: SuccessionSnapshot): Markup {
  const { id, name } = prince
  const parties = backersOf(prince, back).join('、')
  return html`<button class="person" aria-pressed="${String(id === chosen)}" ${on('openDonggong', id)}>${portrait(princePortraitSrc(prince), name)}<strong>${name}</strong>
    <span>${isHeir(prince) && html`皇太子 · `}${ageOf(prince)}</span><span>${whereabouts(prince) || (parties ? `${parties}所附` : '尚无党羽')}</span></button>`
}

// ---- the chosen one

const bar = (name: string, value: number): Markup => html`<dt>${name} ${Math.round(value)}</dt><dd style="--v:${Math.min(100, value)}%"></dd>`

function page(prince: PrinceRecord, { back }: SuccessionSnapshot): Markup {
  const { name, mother, married, sons = 0, talent = 40 } = prince
  const notes = [
    mother && `母${mother}`,
    `党羽：${backersOf(prince, back).join('、') || '尚无'}`,
    married && `已聘${married}`,
    sons > 0 && `子嗣 ${sons} 人`,
    whereabouts(prince),
  ]
  return html`<div class="life">${portrait(princePortraitSrc(prince), name, 'whole')}<div><h3>${name}</h3>
      <p>${isHeir(prince) && html`<b class="tag red">皇太子</b> `}${ageOf(prince)} · ${temperOf(prince) ?? '—'}${qualityOf(prince, 'health') < 45 && html` · <b class="down">体弱</b>`}</p>
      <dl class="rods">${bar('文治', talent)}${bar('武功', qualityOf(prince, 'martial'))}${bar('人望', prestigeOf(prince))}</dl></div></div>
    <p class="note">${notes.filter(Boolean).join(' · ')}</p>
    ${deeds(prince)}`
}

function deeds(prince: PrinceRecord): Markup {
  const { id, sons = 0 } = prince
  const shown = (does: Markup, deed: Deed | false): Markup | false => !!deed && shownDeed(does, deed)
  const lesson = sons > 0 && shown(on('princeTeachSun', id), teachingSons(prince))
  if (isContender(prince))
    return html`${tutoring(prince)}${shown(on('princeCiModal', id), marrying(prince))}${shown(on('princeCeModal', id), takingMore(prince))}${lesson}
      ${shown(on('princeJiufanAsk', id), leaving(prince))}${shown(on('princeYiModal', id), replacing(prince))}`
  if (prince._quanjin) return html`${lesson}<p class="read">身在高墙，不预朝政。</p>`
  if (prince.fiefed) return html`${lesson}<p class="read">之国就藩，屏藩帝室——春秋入觐，不预朝政。</p>`
  return html`${shown(on('princeLiDo', id), naming(prince))}${tutoring(prince)}<p class="read">${tutorOf(prince) ? '已从师受业' : '冲龄未就傅'}——十岁以后，方预外事。</p>`
}
/** He is taught from the harem's page. */
const tutoring = (prince: PrinceRecord): Markup =>
  shownDeed(on('showHarem', prince.id), {
    name: '择傅教读',
    hint: tutorOf(prince) ? `今从${tutorOf(prince)!.name}受业，已课 ${prince.lessons ?? 0} 季` : '尚未择傅——往后宫择之',
  })
const atHand = (prince: PrinceRecord): Markup =>
  html`${largeDeed(on('princeXun', prince.id), rebuking(prince))}${largeDeed(on('princeBanModal', prince.id), sending(prince))}${largeDeed(on('princeKao', prince.id), examining(prince), 'main')}`

function nobody(): Markup {
  if (!southernScenario()) return html`<p class="empty"><span>尚无皇嗣。后宫有喜，季报自有分晓。</span></p>`
  return html`<p class="read">行在尚无储贰——大统系于陛下一线，万一不讳，天下无主。</p>${shownDeed(on('nmLiChu'), adopting())}`
}
