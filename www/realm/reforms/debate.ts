import { eraTextYear } from '../../core/calendar'
import { html, type Markup } from '../../core/markup'
import { call, ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { portraitSrc } from '../../core/reign/portraits'
import { toPerson } from '../../core/shell/mentions'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { partyOf } from '../../officials/offices/parties'
import { moveLoyalty } from '../../officials/register/hearts'
import { inOffice } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { buyTech } from './enacting'
import { hear, hearingOf, hearings, silence, type Voice } from './hearing'
import { isLaw, standingOf } from './rules'
import { _TY_OPPOSE, _TY_SUPPORT } from './speeches'
import { measureAt, type Place, type ReformMeasure, TECH_INDEX, TECH_TREE } from './table'

// Before a measure becomes law the court speaks. Its voices move the price; the emperor follows them, overrules them, or waits.

export function techTingyi(id: string): void {
  const place = own(TECH_INDEX, id)
  if (!place) return
  const { whyNot } = standingOf(place)
  if (whyNot) return tip(whyNot)
  if (!hearingOf(id)) hear(measureAt(place)!, place)
  ops.save?.()
  raise('reform-debate', id)
}

interface Speaker {
  official: OfficialRecord
  voice: Voice
}
const speakersOn = (id: string): Speaker[] =>
  hearingOf(id)!.voices.flatMap((voice) => {
    const official = freeOfficial(voice.id)
    return official ? [{ official, voice }] : []
  })

function debate(id: string): Scene | undefined {
  const place = own(TECH_INDEX, id)
  if (!place || isLaw(place) || !hearingOf(id)) return
  const measure = measureAt(place)!
  const speakers = speakersOn(id)
  const opposed = speakers.filter(({ voice }) => voice.against).map(({ official }) => official)
  const consent = speakers.length - opposed.length
  const { silver: plain } = standingOf(place)
  const price = Math.round(plain * Math.min(1.4, Math.max(0.72, 1 + 0.1 * opposed.length - 0.08 * consent)) + 1e-9)
  return {
    tag: '新政',
    title: `廷议 · ${measure.name}`,
    picture: '',
    body: html`<p><b>${measure.note}</b></p><p class="note">诏下其章于廷——【${TECH_TREE[place.branch]!.name}】之【${measure.name}】，群臣廷议如左：</p>
      <ul class="voices">${speakers.map(spoken)}</ul>
      <p class="entry">${verdict(opposed.length, consent, price, plain)}</p>`,
    answers: [putOff(id, opposed.length), ...(opposed.length ? [overrule(place, plain, opposed)] : []), follow(place, price, opposed)],
    closed: call('showTech'),
  }
}
function spoken({ official, voice }: Speaker): Markup {
  const { id, name, pos } = official
  const stance = voice.against ? html`<b class="down">【反对】</b>` : html`<b class="up">【附和】</b>`
  const words = (voice.against ? _TY_OPPOSE : _TY_SUPPORT)[voice.line]
  return html`<li>${portrait(portraitSrc(id, official), name, 'face', id)}${stance}${toPerson(id, name)}（${pos ? inOffice(official) : '在廷'}·${partyOf(official)}）：${asHere(words ?? '')}</li>`
}
function verdict(opposed: number, consent: number, price: number, plain: number): string {
  const before = `（原 ${plain} 万）`
  const moved = price > plain ? `加派至 ${price} 万两${before}` : price < plain ? `节为 ${price} 万两${before}` : `仍 ${price} 万两`
  if (!opposed) return `满朝翕然，无异议者——照议颁行：部费${moved}。`
  return `议者 ${consent} 附和 · ${opposed} 反对。照议颁行：部费${moved}；反对诸臣心下不怿（文官−${opposed}）。`
}

// ---- the emperor's answers

function putOff(id: string, opposed: number): Answer {
  // Court is won by listening once, not by asking about everything.
  const praised = opposed >= 2 && !Object.values(hearings()).some(({ off }) => off)
  return {
    t: '纳谏缓行 · 下其章再议',
    hint: `不耗点数银两 · ${praised ? '文官+1（从谏如流）' : '姑待异日'}`,
    change: praised ? { wenguan: 1 } : {},
    also() {
      hearingOf(id)!.off = 1
      ops.showTech()
    },
    log: '廷议缓行一政',
    said: praised ? '陛下从谏如流，下其章再议——台谏称颂圣德（文官+1）。此法尚存于格致，异日可再颁。' : '姑下其章再议——此法尚存于格致，异日可再颁。',
    ms: 3800,
  }
}
function overrule(place: Place, silver: number, opposed: readonly OfficialRecord[]): Answer {
  return {
    t: '乾纲独断 · 不准所辞',
    hint: `部费仍 ${silver} 万两 · 皇威−4、文官−3、反对者忠诚−5（须皇威≥45）`,
    why: unpaid(place, silver) || (S.authority < 45 && '皇威不足（须≥45）——独断之旨，六科必封还。'),
    change: { authority: -4, wenguan: -3 },
    also() {
      for (const official of opposed) moveLoyalty(official, -5)
      S.log.push('乾纲独断，排众议颁一政')
      decree(place, silver, opposed, ' · 独断颁行，反对诸臣怏怏')
    },
  }
}
function follow(place: Place, silver: number, opposed: readonly OfficialRecord[]): Answer {
  return {
    t: '照议颁行 · 著为令甲',
    hint: `部费 ${silver} 万两 · ${opposed.length ? `政出朝廷，异议存案（文官−${opposed.length}）` : '翕然无异议，部费稍省'}`,
    why: unpaid(place, silver),
    change: { wenguan: -opposed.length },
    also: () => decree(place, silver, opposed, ` · 照廷议颁行${opposed.length ? '（异议存案）' : ''}`),
  }
}
function unpaid(place: Place, silver: number): string {
  const { points } = standingOf(place)
  if (S.tech.points < points) return `格致点不足（须 ${points} 枚）——廷议暂且散班。`
  return S.treasury < silver ? `国库不足 ${silver} 万两——廷议暂且散班，俟帑银稍裕再颁。` : ''
}
function decree(place: Place, silver: number, opposed: readonly OfficialRecord[], passed: string): void {
  silence(opposed.map(({ id }) => id))
  const { way, points } = standingOf(place)
  buyTech(place, { way, points, silver, passed })
}

// ---- before its time, nobody is asked

function forcing(id: string): Scene | undefined {
  const place = own(TECH_INDEX, id)
  const measure: ReformMeasure | undefined = place && measureAt(place)
  if (!place || !measure || isLaw(place)) return
  const { way, points, silver, whyNot } = standingOf(place)
  if (way !== 'force') return
  return {
    tag: '新政',
    title: `强推 · ${measure.name}`,
    picture: '',
    body: html`<p class="read">此法之时，在${eraTextYear(measure.lockYear)}之后。今日强行，匠不识其器，吏不识其文，六科亦不识其旨。</p>
      <p class="entry">其价：格致点−1，推行银加倍（${silver} 万两）。</p>
      <p class="entry">其咎：皇威−10、士绅−15、文官−8——六科封还、台谏交章，朝野汹汹。</p>
      <p class="read">强推之政，虽行而天下知其勉强。陛下圣断。</p>`,
    answers: [
      { t: '姑待其时', closing: true, also: ops.showTech },
      {
        t: '乾纲独断 · 强推此政',
        hint: '承担上述代价',
        why: whyNot || (S.authority < 45 && '皇威不足（须≥45）——强推之政，六科必封还。'),
        change: { authority: -10, gentry: -15, wenguan: -8 },
        also() {
          S.log.push(`越次强推新政【${measure.name}】——言官交章，缙绅离心`)
          buyTech(place, { way, points, silver })
        },
      },
    ],
  }
}
export const techForceAsk = (id: string): unknown => raise('reform-forced', id)

scenes({ 'reform-debate': debate, 'reform-forced': forcing })
