import { barred, html, type Markup, on } from '../../../../core/markup'
import { _domMingLand } from '../../../../core/reign/lands'
import { toPerson } from '../../../../core/shell/mentions'
import { S } from '../../../../core/state'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { generalOf } from '../../../../officials/register/posting'
import { _offShown } from '../../../../officials/register/revealed'
import { BUILDINGS, type Building } from '../../../buildings/table'
import type { Fact } from '../../../provinces/panel/facts'
import type { DominionRecord } from '../../../provinces/province'
import { whyNotWarned } from '../deeds/fiefs'
import { forProvince, missingForInner } from '../ripening'
import { _domProvRef, countyTax, governorOf, headTax, isInner, magistrateOf } from '../standing'

// What the registers say of a new land: a row each, and none where there is nothing to say.

type Row = (land: DominionRecord, name: string) => Fact | false

const official = (man: OfficialRecord, rest = ''): Markup => html`${toPerson(man.id, nameOf(man))}（才${_offShown(man, 'ability')}）${rest}`

const ROWS: Readonly<Record<string, Row>> = {
  /** how far it still is from being more to the realm: first, because everything else serves it */
  内附(land) {
    if (land.status === 'integrated') return { text: html`<b>已成</b>——视同内郡，课税加五成，不复忧叛离。` }
    if (land.status !== 'annexed') return false
    const missing = missingForInner(land)
    if (!missing.length) return { text: html`<b>火候已足</b>——季末即奏内附，视同内郡。` }
    return { text: `未熟——尚需：${missing.join('；')}。`, hint: '抚绥赈灾、驻军弹压、简派贤吏可速其成。' }
  },
  行省(land) {
    if (land.status === 'province') return { text: html`<b>已设</b>——与内省同制：课税全额（×2）、巡抚守臣、兴作设县，永绝叛离。` }
    if (land.status !== 'integrated') return false
    const missing = forProvince(land).filter(({ met }) => !met)
    if (!missing.length) return { text: html`<b>诸事已备</b>——可【改设行省】，与内省同制。` }
    return { text: `未备——尚需：${missing.map(({ said }) => said).join('；')}。`, hint: '兴儒学、劝农桑则归化日进；赈抚驻军则乱平。' }
  },
  流民(_, name) {
    const { refugees = 0 } = _domProvRef(name) ?? {}
    return refugees > 0 && { text: `${refugees} 万啸聚道路——聚则为盗，速赈速抚（赈灾活人 · 招抚编兵/屯田）`, bad: true }
  },
  主官(land) {
    const governor = governorOf(land)
    return governor ? { text: official(governor) } : { text: '未简派', bad: true }
  },
  县令(land) {
    if (!isInner(land)) return false
    const magistrate = magistrateOf(land)
    if (!magistrate) return { text: '未设', hint: '编户设县，则民心渐附、岁入渐增' }
    return { text: official(magistrate, `——岁入+${countyTax(magistrate)}万/季，民心渐附`) }
  },
  守将({ general }, name) {
    if (!general) return { text: '未简派', hint: '点右侧【换将】廷推三将' }
    const known = generalOf(name)
    return { text: known ? official(known) : general.name }
  },
  世镇: (land, name) => !!land.fief && { text: lord(land, name) },
  治理({ status, govMode }) {
    if (status !== 'annexed') return false
    return { text: govMode === 'tu' ? '土官羁縻——岁课七折、动乱渐戢、归化缓图' : '流官直隶——岁课全额、归化速，土酋衔怨' }
  },
  岁贡: (land) => ({ text: tribute(land), hint: PAYS[land.status] }),
  人口: (land) => !!land.pop && { text: `约 ${land.pop} 万${_domMingLand(land) ? '（编户齐民，按口起课）' : ''}` },
  城防: ({ fort = 0 }) => ({ text: String(fort) }),
  兴作({ bld = {} }) {
    const built = Object.entries(bld).filter(([, level]) => level > 0)
    return built.length > 0 && { text: built.map(([type, level]) => `${BUILDINGS[type as Building]?.name ?? type}${level}级`).join('、') }
  },
  移防(_, name) {
    const marches = S.marchQueue.filter(({ from, to }) => from === name || to === name)
    return marches.length > 0 && { text: marches.map(({ from, to }) => `${from}→${to}`).join('；'), bad: true }
  },
}

const PAYS: { readonly [status in DominionRecord['status']]?: string } = {
  vassal: '藩属薄赋以示远人，故岁贡甚薄——若欲编户齐民、按口起课，可点右侧【郡县其地】收其版籍。已郡县者，巡抚才高则岁入愈厚。',
  integrated: '内附已久，视同内郡——课税加五成，不复忧叛离。',
  annexed: '已入版籍，编户齐民——巡抚才≥75 每季岁入+2 万，动乱过 70 则课税减半。新附两年之内，民怀故土：岁入减半、动乱暗长，驻兵镇守可戢。',
  port: '开港通商，利在市舶抽分。',
}
function tribute(land: DominionRecord): string {
  const { tax = 0, grain, status } = land
  const heads = headTax(land)
  const more = `${heads ? ` + 人口税${heads}万` : ''}${status === 'integrated' ? '（内附再加五成）' : ''}`
  return `银${tax}万${more}${grain ? ` · 粮${grain}万石` : ''}/季`
}

function lord(land: DominionRecord, name: string): Markup {
  const { type, name: who, persona = '庸' } = land.fief!
  const isPrince = type === 'prince'
  const words =
    { 贤: '抚民有方，归化日进', 暴: '苛索无度，民怨沸腾——可【申饬】稍敛（两季）、或【召回】另议' }[persona as string] ??
    (isPrince ? '屏藩于此，地方粗安' : '世镇于此，地方粗安')
  return html`${who}（${isPrince ? '亲王之国' : '国公世镇'} · ${persona}藩）——${words}
    <span class="choice"><button class="btn" ${on('domFiefAct', name, 'warn')} ${barred(whyNotWarned(land))}>申饬<small>动乱-4 · 其行稍敛两季</small></button>
    <button class="btn" ${on('domFiefAct', name, 'recall')}>召回<small>还京另议——世镇撤回</small></button></span>`
}

export const landRows = (name: string, land: DominionRecord): Markup =>
  html`<dl class="rowed">${Object.entries(ROWS).map(([label, row]) => {
    const fact = row(land, name)
    return fact && html`<dt>${label}</dt><dd class="${fact.bad && 'down'}">${fact.text}${fact.hint && html`<small>${fact.hint}</small>`}</dd>`
  })}</dl>`
