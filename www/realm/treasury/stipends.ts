import { change } from '../../core/effects'
import { html, type Markup, on, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { doneWith, shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { senderOf } from '../../officials/offices/sender'
import { PAY_SCALES, type PayScale, payScale } from './pay-scales'

// How fully the officials are paid, decided once a year. Raises and cuts are debated; whoever only comes nearer to the old
// custom decrees it.

const waiting = (): number => Math.max(0, (S.flags._psY ?? 0) + 1 - S.year)

export function showPayScale(): void {
  const years = waiting()
  modal({
    kind: 'payScales',
    title: '俸禄则例',
    look: 'stipends',
    back: () => ops.openTreasury(),
    refresh: showPayScale,
    body: html`<p class="note">百官俸薄，自来如此——然今行【<b>${payScale().name}</b>】，俸制一年一议（${years ? `前诏未久，须俟 ${years} 年` : '今可议更'}）。省多少银、伤多少心，皆明写于此——减俸是慢性毒药：贪墨滋则岁入反降，清官去则吏治愈浊。陛下自权。</p>
      ${PAY_SCALES.map(shown)}`,
  })
}
function shown(scale: PayScale): Markup {
  const { id, name, desc } = scale
  if (scale === payScale()) return html`<div class="deed on"><b>✓ ${name}（今行）</b><small>${rich(desc)}</small></div>`
  const years = waiting()
  const why = years ? `俸制一年一议，须俟 ${years} 年` : ''
  return shownDeed(on('payScaleSet', id), { name: `改行${name}`, hint: `${desc}<br>${why || received(scale)}`, whyNot: why })
}

// ---- what a change does to their hearts

/** Nearer to full pay than now, from above or from below. */
function isReturn({ save }: PayScale): boolean {
  const now = payScale().save
  return !save || (save * now > 0 && Math.abs(save) < Math.abs(now))
}
const GRATITUDE: Readonly<Record<number, number>> = { 1: -2, 2: -4, 3: 2, 4: 3 }
/** Full pay cheers only those who had less. */
function gratitude(scale: PayScale): number {
  if (!isReturn(scale)) return GRATITUDE[scale.id] ?? 0
  return !scale.save && payScale().save > 0 ? 2 : 0
}
function received(scale: PayScale): string {
  const moved = gratitude(scale)
  if (!moved) return '颁行之日百官无言——太仓与人心，各归其半'
  const hearts = `（文官${moved > 0 ? '+' : ''}${moved}）`
  if (moved < 0) return `颁行之日百官有怨${hearts}`
  return `颁行之日百官称颂——然太仓季费，户部忧之${hearts}`
}

// ---- the change

export function payScaleSet(id: number): void {
  const scale = PAY_SCALES.find((one) => one.id === id)
  if (!scale || scale === payScale()) return
  if (waiting()) return tip('俸制一年一议——前诏未久，不可朝令夕改。')
  if (!isReturn(scale)) return void raise('payScale', id)
  const said = returned(scale)
  enact(scale)
  doneWith({ said, ms: 4800 }, showPayScale)
}
function returned(scale: PayScale): string {
  if (gratitude(scale)) return '诏复【足俸旧制】——百官拜舞，称陛下体恤臣工。然太仓之出，自此复旧。（文官+2）'
  if (!scale.save) return '诏复【足俸旧制】——加俸停罢。廷臣照旧拜舞，有人起身时又把俸米数了一遍。'
  return `诏改行【${scale.name}】——较前诏折衷，廊下无人称颂，也无人叹气。`
}
function enact(scale: PayScale): void {
  S.log.push(`更定俸禄则例：${payScale().name} → ${scale.name}`)
  change({ wenguan: gratitude(scale) })
  S.flags.payScale = scale.id
  S.flags._psY = S.year
}

function debate(id: number): Scene | undefined {
  const scale = PAY_SCALES.find((one) => one.id === id)
  if (!scale || scale === payScale() || waiting()) return
  return { tag: '廷议 · 俸禄', speaker: senderOf('户部', ''), ...(scale.save < 0 ? raising(scale) : cutting(scale)) }
}
const decree = (scale: PayScale, hint: string, said: string): Answer => ({
  t: '意已决，著为令',
  hint,
  also() {
    enact(scale)
    showPayScale()
  },
  said,
  ms: 4800,
})
const withdraw = (said: string): Answer => ({
  t: '收回成命，且缓施行',
  hint: '不更张——俸制仍循旧，秋毫无犯',
  closing: true,
  also: showPayScale,
  said,
  ms: 4200,
})

function raising(scale: PayScale): Pick<Scene, 'title' | 'body' | 'answers'> {
  const { id, name, save } = scale
  const rare = id === 4 ? '\n倍俸乃中兴之朝非常之举，祖制所无——盛时行之是恩，绌时停之是怨。' : ''
  return {
    title: '加俸之议 · 户部忧费',
    body: `拟颁【${name}】：<b>季费太仓 ${-save} 万两</b>。\n消息先到六科廊，几位给事中今日的奏疏格外简短，末了都添一句圣明。户部堂官却捧着库簿不肯走：「加俸那日，人人记得是陛下的恩；太仓空的那日，人人只记得是臣管的库。」${rare}`,
    answers: [
      decree(
        scale,
        '太仓渐费 · 百官感颂（季度忠墨之益，黄册可见）',
        `诏曰：「俸者，廉之资也——朕不以锱铢待士大夫。」廷臣拜舞，称颂久之。（${name}已颁，每季费 ${-save} 万）`,
      ),
      withdraw('陛下掷笔作罢——加俸之议，暂且搁下。户部暗暗松了口气，百官则未免怏怏。'),
    ],
  }
}
function cutting(scale: PayScale): Pick<Scene, 'title' | 'body' | 'answers'> {
  const { id, name, save } = scale
  const next = id === 2 ? '俸去其半，家无别业的清官头一个撑不住——辞呈怕已在磨墨了。' : '少掉的那三成，总有人愿意替朝廷补上——贪墨之门，或自此开。'
  return {
    title: '折俸之怨 · 百官嗷嗷',
    body: `拟颁【${name}】：<b>季省太仓 ${save} 万两</b>。\n老臣们又说起正统年间以胡椒苏木折俸的旧事：有位主事领了一年的胡椒，除夕去换米，米铺里排在他前头的，也都提着胡椒。\n${next}`,
    answers: [
      decree(
        scale,
        '太仓渐省 · 百官衔怨（季度忠墨之损，黄册可见）',
        `诏曰：「${S.treasury < 200 ? '国用不足，百官与朕共俭——异日太仓充盈，当复旧制' : '百官与朕共俭，所省归于兵民——他日当复旧制'}。」廷臣默然退朝。（${name}已颁，每季省 ${save} 万）`,
      ),
      withdraw('陛下掷笔作罢——折俸之议，暂且搁下。百官闻之，暗暗松了口气。'),
    ],
  }
}
scenes({ payScale: debate })

declare module '../../core/state' {
  interface Flags {
    /** the year in which the pay was last changed */
    _psY: number
  }
}
