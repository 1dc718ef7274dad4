import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { reported } from '../../core/reign/reported'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { AD_POINTS, whyNotReward } from '../../core/videos/reward'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { _localGraft } from '../../realm/provinces/relief/local-graft'
import { _ensureProv, whyOutOfReach } from '../../realm/provinces/relief/record'
import { _provGarrison } from '../register/counting'
import { _rebFog, ledBy, wallsOf } from '../register/enemy'
import { doJiaomie, whyNoAssault } from './assault'
import { campIn, isBase, stormOdds } from './lairs'
import { MODES, type Mode } from './modes'
import { menOf } from './odds'
import { autoJiaoSet, standingIn } from './standing-order'
import { reachOf } from './strength'
import { _pingpanCore } from './suppression'
import { seatOfRebels } from './throne'
import { named, troopsFor, whyNoBlow } from './troops'

// Troops against the rebels of one province: how, at what price, and whether every quarter again.

export function whyNoPingpan(name: string): string {
  const province = _ensureProv(name)
  if (!province) return '此地无册可平。'
  const beyond = whyOutOfReach(name)
  if (beyond) return beyond
  const risen = (own(S.forces.rebels, name)?.men ?? 0) > 0 || (name === '陕西' && S.shaanxi >= 1)
  if (province.unrest >= 30 || risen || campIn(name) || isBase(name) || standingIn(name)) return ''
  return '地方尚称粗安——动乱三成以上、有叛军或陕乱起时，方可兴兵平叛。'
}
export function showPingpan(name: string): void {
  const why = whyNoPingpan(name)
  if (why) tip(why)
  else raise('suppression', name)
}

function suppression(name: string): Scene | undefined {
  const province = own(S.provinces, name)
  if (!province || whyNoPingpan(name)) return
  const modes = (Object.keys(MODES) as Mode[]).map(
    (mode): Answer => ({
      t: MODES[mode].name,
      hint: MODES[mode].hint + (mode === 'bian' ? forecast(name) : ''),
      why: whyNoBlow(name, mode),
      also: () => doPingpan(name, mode),
    }),
  )
  return {
    tag: '兵部 · 平叛',
    title: `${name} · 平叛`,
    body: situation(name, province),
    answers: [
      ...modes,
      standingOrder(name),
      ...lairs(name),
      ...pacifiers(name, province),
      { t: '作罢', closing: true, also: () => ops.selectProvince(name) },
    ],
  }
}
scenes({ suppression })

/** Who would march, and how much of the band they reach, as far as its number is known. */
function forecast(name: string): string {
  const { units } = troopsFor(name)
  const band = own(S.forces.rebels, name)
  if (!units.length) return ''
  const reach = reachOf(name, 'bian')
  const known = band && band.men > 0 && _rebFog(band).exact
  return `。可发 ${fmtN(menOf(units))} 万（${named(units)}）${known && reach < 1 ? `，寡不敌众，只当得 ${Math.max(1, Math.round(10 * reach))} 成功效` : '，兵少于贼则功减'}`
}

function doPingpan(name: string, mode: Mode): void {
  const told = _pingpanCore(name, mode)
  if (!told) return
  tip(told, 4200)
  ops.selectProvince(name)
}

// ---- how things stand there

function situation(name: string, province: ProvinceRecord): Markup {
  const unrest = Math.round(reported(name, province).unrest)
  const band = own(S.forces.rebels, name)
  const seen = band && band.men > 0 && _rebFog(band)
  const men = _provGarrison(name)
  return html`<p>动乱 <b class="${unrest >= 70 && 'down'}">${unrest}</b>${seen && html` · 叛军 <b>${seen.txt}</b>${band.leader && `（${ledBy(band)}）`}`}${name === '陕西' && S.shaanxi > 0 && ` · 陕乱 ${S.shaanxi}`}</p>
    <p>本省驻军约 ${men} 万。兵头贪墨约 ${Math.round(_localGraft(name).army)}——饷愈厚，吞蚀愈狠；滥杀亦激民变。</p>
    <p>${lairNote(name)}</p>
    ${seen && !seen.exact && html`<p class="note">厂卫耳目不周，贼数虚实不明——【厂卫】遣人缉访（耳目≥60）则贼情立见。受创未灭之贼，或向邻省流窜。</p>`}`
}

function lairNote(name: string): Markup | string {
  if (isBase(name))
    return html`<b>此省有${seatOfRebels(name)}：</b>平叛三策只杀在野之流贼，巢穴未动——老营在，则募税源、散贼众，邻省劫报不绝。欲除根，须【清剿${seatOfRebels(name)}】捣其巢。`
  const camp = campIn(name)
  if (!camp) return '平叛只杀在野流贼——若贼已立老营（建国号、据州府），非【清剿老营】捣其巢穴不能除根。'
  return html`<b>此省有贼老营</b>（寨势「${wallsOf(camp)}」）：平叛三策只杀在野流贼，巢穴未动——老营在，则蔓生分股、死灰复燃。欲除根，须【攻毁老营】（本省驻军≥2万）。`
}

// ---- what else can be ordered

function standingOrder(name: string): Answer {
  if (standingIn(name))
    return {
      t: '缴还督剿令',
      hint: '督剿令在行——每季自行调军进剿（太仓−28·粮−20·精力−5），直至寇平/饷竭/撤令',
      also: () => autoJiaoSet(name),
    }
  return {
    t: '下督剿令 · 季季进剿',
    hint: '钦限在此——每季自动调军进剿，寇平、饷竭或撤令乃已，不必每季亲点',
    also: () => autoJiaoSet(name, 'bian'),
  }
}

function lairs(name: string): Answer[] {
  const answers: Answer[] = []
  const men = _provGarrison(name)
  const camp = campIn(name)
  if (camp)
    answers.push({
      t: '攻毁老营',
      hint: `太仓−20 · 粮−14 · 精力−4 · 折兵——毁其栅寨、焚其积聚：寨势连破则毁，成算约 ${Math.round(100 * stormOdds(camp, men))}%（本省驻军 ${fmtN(men)} 万，须≥2万，厚则易克）`,
      why: ops.whyNoCampAssault(name),
      also: () => ops.zeiCampAssault(name),
    })
  if (isBase(name))
    answers.push({
      t: `清剿${seatOfRebels(name)}`,
      hint: `太仓−15 · 精力−5 · 折兵——捣其巢穴，焚其积聚：成败系于本省驻军厚薄（贼兵 ${_rebFog(own(S.forces.rebels, name) ?? { men: 0 }).txt}）。老营不除，邻省劫报不绝`,
      why: whyNoAssault(name),
      also: () => doJiaomie(name),
    })
  return answers
}

function pacifiers(name: string, { unrest }: ProvinceRecord): Answer[] {
  if (unrest < 50 || !ops._adChanLive?.()) return []
  return [
    {
      t: '诏抚弹压 · 看广告',
      hint: '广告之间，诏抚使持节入省宣谕：动乱−30 · 民心+5——此省两年一回',
      why: whyNotReward(AD_POINTS.watchAdSuppress, [name]),
      also: () => ops.watchAdSuppress(name),
    },
  ]
}
