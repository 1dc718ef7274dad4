import { barred, html, type Markup, on, rich } from '../../markup'
import { loadMeta } from '../../saves/record'
import { tip } from '../../shell/notice'
import { closeModal, modal } from '../../shell/windows'
import type { Talent } from '../record'
import { GRADE_NAME, TALENT_COST, TALENTS } from '../talents'
import { hand } from './lots'
import { showTalentRoll } from './lots-screen'

// Any talent can be had, for points or for a watched video; then it takes the place of one of the three lots.

const HELD = '已在三签之中'
const isHeld = (talent: Talent): boolean => hand.lots.includes(talent) || hand.swap?.talent === talent

export function pickTalentShop(): void {
  const { points } = loadMeta()
  const whyNot = (talent: Talent): string => {
    if (isHeld(talent)) return HELD
    return TALENT_COST[talent.grade] > points ? '天赋点不足。' : ''
  }
  modal({
    kind: 'talents',
    owner: 'points',
    title: '钦 点 天 命',
    size: 'wide',
    body: html`<p class="read">历世修为，可易一签。点选欲求之天命（耗点：<b>天级5 · 地级3 · 玄级2 · 黄级1</b>），再点阵中一签替换之。现有天赋点：<b class="down">${points}</b></p>
      <div class="twos">${TALENTS.map((talent) =>
        shownTalent(talent, on('buyTalentPick', talent.id), whyNot(talent), ` · ${TALENT_COST[talent.grade]}点`),
      )}</div>`,
  })
}
export function adPickTalentShop(): void {
  modal({
    kind: 'talents',
    owner: 'video',
    title: '定 向 改 签',
    size: 'wide',
    must: '广告既观，此赏莫弃——先择一签；若不合意，再点「撤销改签」。',
    body: html`<p class="read">广告已观——天命谱尽在眼前。点选欲求之一签，再点阵中一签替换之。</p>
      <div class="twos">${TALENTS.map((talent) => shownTalent(talent, on('adTalentPick', talent.id), isHeld(talent) ? HELD : ''))}</div>`,
  })
}
function shownTalent({ name, grade, desc }: Talent, operation: Markup, refusal: string, cost = ''): Markup {
  return html`<button class="deed" ${operation} ${barred(refusal)}><b>${name}</b><span>${GRADE_NAME[grade]}${cost}${refusal === HELD && `——${HELD}`}<small>${rich(desc)}</small></span></button>`
}

/** Nothing is paid before it has its place. */
export function buyTalentPick(id: string): void {
  const talent = TALENTS.find((row) => row.id === id)
  if (!talent) return
  const cost = TALENT_COST[talent.grade]
  if (loadMeta().points < cost) return tip('天赋点不足。')
  setAside(talent, cost, `已钦定【${talent.name}】（候签，尚未耗点）——点三签之一换入方扣点；点「撤销改签」则分文不取。`)
}
export function adTalentPick(id: string): void {
  const talent = TALENTS.find((row) => row.id === id)
  if (talent) setAside(talent, 0, `已择定【${talent.name}】——点三签之一，行李代桃僵；点「撤销改签」可罢。`)
}
function setAside(talent: Talent, cost: number, words: string): void {
  closeModal()
  if (isHeld(talent)) return
  hand.swap = { talent, cost }
  showTalentRoll()
  tip(words, 4200)
}
