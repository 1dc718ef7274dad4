import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { avgGraft } from '../offices/at-court'
import { jcSugarOn } from './reports'
import { courtTrust, courtTrustWord } from './trust'

// How emperor and ministers stand to each other, whether reports can be believed, and the law that makes ministers work.

const NEEDED = 45
const whyNoLaw = (): string => (S.authority < NEEDED ? `皇威未孚（须≥${NEEDED}）——考成之法，非威不能行。` : '')

export function junchenPanel(): void {
  const trust = Math.round(courtTrust())
  modal({
    kind: 'trust',
    title: '君臣 · 朝堂晴雨',
    refresh: junchenPanel,
    body: html`<h4>君臣之际：${courtTrustWord()}（${trust}/100）</h4>
      <p class="meter${trust < 40 && ' down'}" style="--v:${trust}%"></p>
      <p>廷杖、抄家、诏狱株连、滥封爵赏，则君臣相疑；大捷、推恩、纳谏、赈济得宜，则渐复相得。</p>
      <p class="note">相疑则能臣或请告归里。</p>
      <h4>天下虚实：贪墨均 ${Math.round(avgGraft())} · 厂卫耳目 ${Math.round(S.intel)}</h4>
      <p>${
        jcSugarOn()
          ? '四方奏报或有粉饰——各省册页诸数旁注「📝奏报」者，乃地方官所报，未必是实；耳目渐高则见其疑（⚠），缇骑驻府、巡按分道则得其真（✓）。'
          : '眼下奏报尚实。'
      }</p>
      <h4>考成法（${S.flags.kaocheng ? '施行中' : '未行'}）</h4>
      <p>每事立限，每限立簿，逾限者问。百司不敢懈怠，岁入渐增；而簿上催一分，县里便打一板：诸省动乱暗增，君臣之际每季-1。</p>`,
    acts: html`${law()}<button class="btn" ${on('closeModal')}>退下</button>`,
  })
}
function law(): Markup {
  if (S.flags.kaocheng)
    return html`<button class="btn told" ${on('jcKaocheng', 0)}>罢考成法<small>还政于宽——催科之扰即止，然朝臣自此知陛下法不恒定</small></button>`
  const why = whyNoLaw()
  return html`<button class="btn told" ${on('jcKaocheng', 1)} ${barred(why)}>行考成法<small>${why || '皇威须≥45——立考成簿，岁末课吏；此法一行，不易轻罢'}</small></button>`
}

export function jcKaocheng(enact: number): void {
  const why = enact ? whyNoLaw() : ''
  if (why) return tip(why)
  S.flags.kaocheng = enact ? 1 : 0
  if (enact) {
    Object.assign(S.flags, { kcYear: S.year, kcBase: S.treasury })
    S.log.push('诏行考成法')
    tip('诏行考成法。六部各领三本空簿：一留部，一送科，一呈阁。当晚公房里灯亮到四更，催科的牌票也连夜出了城。', 4800)
  } else {
    S.log.push('罢考成法')
    tip('考成簿在部院天井里烧了一上午。下午，书吏们照旧喝茶。', 4200)
  }
  clamp()
  ops.save?.()
  junchenPanel()
}
