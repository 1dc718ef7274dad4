import './border.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { whyNoExpress } from '../videos'
import { _frictionTargets, type FrictionTarget, frictionWith } from './friction'
import { whyNoFire, whyNoFrictionEnvoy } from './soothing'

// The border's leaf in the war office.

const LEVELS = [
  [80, '衅端亟发'],
  [60, '小警频仍'],
  [30, '游骑时现'],
  [0, '粗安'],
] as const
const LOUD = 60

/** how many are about to break out, and whether a raid is foretold */
export const loudBorders = (): number => _frictionTargets().filter(({ id }) => frictionWith(id) >= LOUD).length + Number(!!S.flags.raidFore)

export function border(): Markup {
  const targets = _frictionTargets()
  if (!targets.length)
    return html`<p class="empty"><span>${inSouth() ? '边墙已在北兵手里。先北伐复京，再说边情。' : '四裔粗定，边堠无警。'}</span></p>`
  const burnt = S.flags.shaoHuangYear === S.year ? '（今秋已烧）' : ''
  return html`<p class="note">积衅逐季而长：六十则游骑扰边，满百则大掠一场。</p>
    <ul class="rows friction">${targets.map(card)}</ul>
    <button class="deed" ${on('shaoHuang')} ${barred(whyNoFire())}><b>出塞烧荒</b><small>惟秋季可行 · 精力−3 · 粮−4 → 焚敌草场，诸敌积衅大减；边军士气+3，间或遇邀击折兵${burnt}</small></button>
    ${S.flags.raidFore && ifVideos(express(S.flags.raidFore))}`
}
/** The report has foretold a raid, and sent him here. */
const express = (province: string): Markup =>
  html`<button class="deed" ${on('watchAdExpress')} ${barred(whyNoExpress())}><b>加急塘报 · 广告探边</b><small>北骑将犯${province} → 边镇有备，掳掠大减 · 入塞之意−3% · 厂卫+2</small></button>`

function card({ id, name }: FrictionTarget): Markup {
  const friction = Math.round(frictionWith(id))
  const [, level] = LEVELS.find(([least]) => friction >= least)!
  const loud = friction >= LOUD && 'down'
  const why = friction < 15 ? '其地粗安——使节不必虚行。' : whyNoFrictionEnvoy()
  return html`<li><p><b>${name}</b>　<span class="${loud}">积衅 ${friction} · ${level}</span><i class="meter ${loud}" style="--v:${friction}%"></i></p>
    <button class="btn" ${on('frictionEnvoy', id)} ${barred(why)}>遣使修好<small>国库−8 · 精力−1 · 积衅−25</small></button></li>`
}
