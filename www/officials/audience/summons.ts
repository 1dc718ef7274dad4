import { _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, NOTHING, on } from '../../core/markup'
import { call, ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { ask, withdraw } from '../../core/shell/questions'
import { closeModal, windowShown } from '../../core/shell/windows'
import { gain, loss, own, S } from '../../core/state'
import { bandOf } from '../../realm/map/holders'
import { partyOf } from '../offices/parties'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { bearsGrudge, breakPromise, dlgMark, owesGrace } from '../voices/memory'
import { DLG_PERSONA_TXT, dlgPersona, type Voice } from '../voices/persona'
import { dlgMemEcho, dlgSay, dlgSayAs } from '../voices/speaking'
import { faceToFace } from './face-to-face'
import { heartfelt } from './favours'
import { give, PROMISES, type Promised, whyNoPromise } from './promises'
import { _dangyuN, _jiaoa, isDefiant } from './unruly'

// The summoned audience: he opens, the emperor answers once. It has been paid for, so it is a question that a restart asks again,
// with the words that he opened with.

const ENERGY = 2

export function whyNoAudience(official: OfficialRecord): string {
  if (official._zdQ === stampNow()) return '本季已召对过——天语太频则亵，明季再叙'
  return S.energy < ENERGY ? '精力不济——召对需凝神应对，且歇息。' : ''
}

export function zhaodui(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const refusal = whyNoAudience(official)
  if (refusal) return tip(refusal)
  official._zdQ = stampNow()
  change({ energy: -ENERGY })
  ops._zhiyuAdd(official, 2)
  const echo = dlgMemEcho(official)
  const question = call('audience', id, opening(official), echo)
  settle()
  ask(question)
}
function settle(): void {
  clamp()
  ops.save?.()
}

function opening(official: OfficialRecord): string {
  const { post } = official
  const trouble = _troubleOf(post)
  const voice = dlgPersona(official)
  if (trouble) return dlgSay('zd_ctx', official, { prov: post!, trouble }) || `${post}${trouble}。`
  if (bearsGrudge(official) && voice !== 'yuan') return `（他绷着脸上来，行礼行得生硬）\n${dlgSayAs('zd_open', official, 'yuan')}`
  if (owesGrace(official) && !bearsGrudge(official) && voice !== 'zhong')
    return `（他见了你，眉眼先松了下来，如见故人）\n${dlgSayAs('zd_open', official, 'zhong')}`
  return dlgSay('zd_open', official)
}

/** What weighs on the province that he answers for. */
function _troubleOf(post: string | null | undefined): string {
  const province = own(S.provinces, post ?? '')
  if (!province) return ''
  if (province.lostTo) return '半境沦陷，王师未复'
  if ((bandOf(post!)?.men ?? 0) >= 2) return '流寇啸聚，势成燎原'
  if (province.unrest >= 60) return '民心浮动，汹汹将变'
  if (province.disaster) return (province.disasterYrs ?? 0) >= 1 ? '灾荒连年，饿殍载道' : '灾伤未复，待哺者众'
  return province.unrest >= 40 ? '民情不安，隐忧渐积' : ''
}

// ---- face to face

const answer = (does: Markup, name: string, hint: string, why = ''): Markup =>
  html`<button class="answer" ${does} ${barred(why)}><b>${name}</b><small>${why || hint}</small></button>`
/** what he does stands small above what he says */
const spoken = (line: string): Markup =>
  html`${line.split('\n').map((part) => part && html`<p class="${/^（[^）]*）$/.test(part) ? 'echo' : 'read'}">${part}</p>`)}`

export function audience(id: string, opened: string, echo: string, promising: 0 | 1 = 0): void {
  const official = freeOfficial(id)
  if (!official) return
  if (promising) return choosePromise(official)
  const voice = dlgPersona(official)
  const [least, most] = thanksOf(voice).map((thanks) => felt(official, thanks))
  const spared = official._promise?.type === 'bao'
  faceToFace(official, {
    title: `召对 · ${official.name}`,
    words: html`${echo && html`<p class="echo">${echo}</p>`}${spoken(opened)}
      <p class="note">（观其神色：${DLG_PERSONA_TXT[voice]}之辈）${temper(official)}${pending(official)}</p>`,
    answers: html`${answer(on('zdAct', id, 'wen'), '温谕抚慰', `好言相抚——忠心+${least === most ? least : `${least}~${most}`}；奸猾之辈未必领情`)}
      ${answer(on('zdAct', id, 'chi'), '切责申饬', `${spared ? '曾许保全，切责即毁约：忠心-15。' : ''}声色俱厉——庸懦者股栗思奋，亢直者或梗颈顶撞，怨望者离心更甚`)}
      ${answer(on('zdAct', id, 'tan'), '试探心迹', '察其诚伪——窥其贪廉忠奸之实（贪墨显形），无好感损益')}
      ${answer(on('zdAct', id, 'nuo'), '许之以诺', '金口一诺——立约四季之内践之：践则大收其心，毁则寒心离心')}`,
    away: { words: '罢了，令其退下', does: on('endAudience', id), act: () => endAudience(id) },
  })
}
function temper(official: OfficialRecord): Markup {
  if (!_jiaoa(official)) return NOTHING
  return isDefiant(official)
    ? html`<b class="down">⚠ 此人桀骜难驯——其党羽翼 ${_dangyuN(official)} 人尚布朝列，恩赏入耳不入心（收效减半）。欲收此獠，先翦其党。</b>`
    : html`<b>此人素称桀骜，然党羽已翦——正是收心之时。</b>`
}
function pending({ _promise }: OfficialRecord): Markup | false {
  if (!_promise) return false
  const left = Math.max(0, _promise.exp - _q4Now())
  return html`<b class="down">你曾许他「${_promise.txt}」——约期余 ${left} 季。${left <= 1 && '约期将届！'}</b>`
}

export function endAudience(id: string): void {
  closeModal()
  ops.openOfficial(id)
}

// ---- the emperor's answer

interface Reply {
  line: string
  effect: string
  /** what the player must not overlook */
  broken?: string
}
const ACTS: Readonly<Record<string, (official: OfficialRecord, voice: Voice) => Reply>> = { wen: soothe, chi: rebuke, tan: soundOut }

export function zdAct(id: string, act: 'wen' | 'chi' | 'tan' | 'nuo'): void {
  const official = freeOfficial(id)
  if (!official) return
  if (act === 'nuo') return turnTo(1)
  const { line, effect, broken } = ACTS[act]!(official, dlgPersona(official))
  told(official, `召对 · ${official.name}`, line, html`${effect}${broken && html`<b class="down">　${broken}</b>`}`)
}

/** the least and the most that kind words bring */
const thanksOf = (voice: Voice): [least: number, most: number] => (voice === 'jian' ? [1, 2] : [3, 6])
function felt(official: OfficialRecord, thanks: number): number {
  const whole = thanks + heartfelt()
  return isDefiant(official) ? Math.max(1, Math.floor(whole / 2)) : whole
}
function soothe(official: OfficialRecord, voice: Voice): Reply {
  const line = dlgSay('zd_wen', official)
  const thanks = felt(official, int(...thanksOf(voice)))
  const reserve = isDefiant(official) ? '（桀骜难驯，党羽尚众——恩入耳而不入心，收效减半；先翦其党方肯俯首）' : ''
  moveLoyalty(official, thanks)
  ops._zhiyuAdd(official, 4)
  dlgMark(official, 'grace')
  return { line, effect: `忠心+${thanks}${voice === 'jian' ? '（此人领不领情，难说）' : ''}${reserve}` }
}

function rebuke(official: OfficialRecord, voice: Voice): Reply {
  const line = dlgSay('zd_chi', official)
  if (voice === 'gang' || voice === 'yuan') dlgMark(official, 'grudge')
  const effect = sting(official, voice)
  if (!breakPromise(official, '切责之旨', 15)) return { line, effect }
  return { line: `${line}\n（他退下时的背影，比进来时冷了十分）`, effect, broken: '你曾许其保全——毁约！忠心-15' }
}
function sting(official: OfficialRecord, voice: Voice): string {
  if (voice === 'yong') {
    moveLoyalty(official, 1)
    official.ability ??= 50
    gain(official, 'ability', 1, 95)
    return '其人股栗思奋——才能+1、忠心+1'
  }
  if (voice === 'gang') {
    const defies = chance(0.4)
    moveLoyalty(official, defies ? -3 : 1)
    return defies ? '其人梗颈不服——忠心-3' : '其人虽倔，倒吃这一套——忠心+1'
  }
  if (voice === 'yuan') {
    moveLoyalty(official, -5)
    change({ partyHeat: 1 })
    return '离心更甚——忠心-5、党争+1'
  }
  if (voice === 'jian') {
    loss(official, 'graft', 3)
    return '其人暂敛——贪墨-3'
  }
  const by = chance(0.5) ? 1 : -1
  moveLoyalty(official, by)
  return `立威之效，因人而异——忠心${by > 0 ? '+1' : '-1'}`
}

function soundOut(official: OfficialRecord, voice: Voice): Reply {
  const line = dlgSay('zd_tan', official, { fac: official.faction && partyOf(official) })
  const found = verdict(Math.round(official.graft ?? 0))
  return { line, effect: `察得底细：${found}　（${DLG_PERSONA_TXT[voice]}之质）` }
}
function verdict(graft: number): string {
  if (graft >= 55) return `此人贪墨已深（${graft}）——观其闪烁，浊乱可知`
  if (graft >= 35) return `此人手不甚净（贪墨${graft}）——寻常宦态`
  return graft >= 15 ? `此人大体清白（贪墨${graft}）` : `此人两袖清风（贪墨${graft}）——可用之材`
}

/** He has answered; there is one way on. */
function told(official: OfficialRecord, title: string, line: string, effect: Markup): void {
  settle()
  closeModal()
  const { id } = official
  faceToFace(official, {
    title,
    look: 'told',
    words: html`${spoken(line)}<p class="note"><b>${effect}</b></p>`,
    answers: html`<button class="btn main" ${on('endAudience', id)}>知道了</button>`,
    away: { act: () => endAudience(id) },
  })
}

// ---- the emperor gives his word

/** The same audience, another question: a restart asks the one that is open. */
function turnTo(promising: 0 | 1): void {
  const question = windowShown()?.question
  if (question?.op !== 'audience') return
  withdraw(question)
  ask({ ...question, args: [...question.args.slice(0, 3), promising] })
}

function choosePromise(official: OfficialRecord): void {
  const { id, name } = official
  const choices = Object.entries(PROMISES) as [Promised, (typeof PROMISES)[Promised]][]
  faceToFace(official, {
    title: `许 ${name} 何诺？`,
    words: html`<p class="read">君无戏言——诺既出口，四季之内当践。践之，其心大收；毁之，寒心更甚于不许。</p>${replaced(official)}`,
    answers: html`${choices.map(([type, { txt, hint }]) => answer(on('zdPromise', id, type), txt, hint, whyNoPromise(official, type)))}`,
    away: { words: '收回成命', does: on('takeBackWord'), act: takeBackWord },
  })
}
const replaced = ({ _promise }: OfficialRecord): Markup | false =>
  !!_promise && html`<p class="note">前诺「${_promise.txt}」未践——今日另许，前诺即作罢。</p>`

/** back to what he came with */
export const takeBackWord = (): void => turnTo(0)

export function zdPromise(id: string, type: Promised): void {
  const official = freeOfficial(id)
  if (!official || !own(PROMISES, type) || whyNoPromise(official, type)) return
  give(official, type)
  const { txt } = PROMISES[type]
  const line = dlgSay('zd_nuo', official, { promise: txt })
  moveLoyalty(official, 2)
  S.log.push(`召对${nameOf(official)}，${txt}`)
  told(official, `金口已诺 · ${official.name}`, line, html`诺曰「${txt}」——四季之内践之（忠心+2 已收；践约另有厚报，毁约寒心）`)
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the quarter of his last summoned audience */
    _zdQ?: QuarterStamp
  }
}
