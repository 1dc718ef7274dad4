import { guard } from '../../core/guard'
import { barred, html, type Markup, on } from '../../core/markup'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { own, S } from '../../core/state'
import { whyOutOfReach } from '../../realm/provinces/relief/record'
import { campIn } from '../rebels/lairs'
import { _rebFog, isScouted, leaderIn, wallsOf } from '../register/enemy'
import { ageOf } from './camps'
import { _DP, _qiMax } from './record'
import { remnantIn, whyNoHunt, whyNoScouts } from './scouting'
import { _soil } from './soil'

// What a province's panel says of its bandits, as far as the secret police can see, and what can be done about them.

interface Row {
  text: string | Markup
  hint?: Markup
  bad?: boolean
}
export const zeiFenRow = (province: string): Row | false => guard('zeiFenRow', () => row(province)) ?? false

function row(province: string): Row | false {
  const soil = _soil(province)
  const signs = signsOf(province)
  const isKnown = !!(signs.length || own(S.forces.rebels, province))
  if (southernScenario() || (!isKnown && soil < _DP().soilT - 15)) return false
  const [first, ...others] = signs.length ? signs : [climate(soil)]
  const scouted = isScouted(province) && '（缇骑侦伺中）'
  const hint = html`${others.map(({ text }) => html`${text}<br>`)}${scouted}${isKnown && fate()}${errands(province)}`
  return { ...first!, hint }
}

/** Who is there, the worst of it first. */
function signsOf(province: string): Row[] {
  const camp = campIn(province)
  const band = own(S.forces.rebels, province)
  const remnant = remnantIn(province)
  const sees = (intel: number): boolean => S.intel >= intel || isScouted(province)
  const signs: Row[] = []
  if (camp) {
    const age = Math.max(1, ageOf(camp))
    signs.push({ text: html`⚠ 贼结<b>老营</b>于此（盘踞 ${age} 季 · 寨势 ${wallsOf(camp)}）——不捣其巢，流毒四蔓`, bad: true })
  }
  if (band && band.men >= 0.5) {
    const text = sees(40)
      ? `匪踪：在册贼众 ${_rebFog(band).txt}${band.leader ? `，渠魁 ${leaderIn(province)}` : ''}`
      : `传闻有匪踪——厂卫 ${S.intel}/40，耳目不周，虚实未探`
    signs.push({ text, bad: band.men >= 2 })
  }
  if (remnant) {
    const text = sees(50) ? `溃贼蛰伏深山约 ${fmtN(remnant.men)} 万——兵撤则复燃，宜速追剿` : `山中有溃贼蛰伏之传闻（厂卫 ${S.intel}/50）`
    signs.push({ text })
  }
  return signs
}
function climate(soil: number): Row {
  const word = soil < 60 ? '渐起' : soil < 90 ? '日炽' : '燎原'
  return { text: `盗氛${word}（灾乱相加，民心思乱——宜赈抚以绝盗源）` }
}

function fate(): Markup {
  const qi = S.zeiMind?.qi ?? _qiMax()
  const end = qi ? '——斩渠魁−1、捣老营−2、捣大顺老营−3；气数尽则贼不复结营蔓生，新酋不登坛' : html`——<b>气数已尽</b>：贼势难振，廓清在望`
  return html`贼之气数 <b>${qi}</b>/${Math.max(qi, _qiMax())}${end}`
}

function errands(province: string): Markup | false {
  const camp = campIn(province)
  const remnant = remnantIn(province)
  const isWorthALook = (own(S.forces.rebels, province)?.men ?? 0) >= 0.5 || !!remnant || !!camp
  const ways = [
    camp && way(on('showPingpan', province), '攻营除根', '往【平叛】，内有【攻毁老营】', whyOutOfReach(province)),
    isWorthALook &&
      S.intel < 40 &&
      !isScouted(province) &&
      way(on('zeiScout', province), '遣缇骑侦查 · 银4·精2', '四季之内，此省贼情无所隐', whyNoScouts(province)),
    remnant && !camp && way(on('zeiPursue', province), '督军追剿 · 粮6·精3', '入山搜剿蛰伏残部，折兵少许；兵多、耳目灵则易成', whyNoHunt(province)),
  ].filter(Boolean)
  return ways.length > 0 && html`<span class="choice">${ways}</span>`
}
const way = (does: Markup, name: string, hint: string, why = ''): Markup =>
  html`<button class="btn" ${does} ${barred(why)}>${name}<small>${why || hint}</small></button>`
