import { change } from '../../../core/effects'
import { html, rich } from '../../../core/markup'
import { asHere } from '../../../core/reign/in-exile'
import { inSouth } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { warAfterChoiceCfg } from '../conquest/outcomes'
import { type Expedition, lostSince } from '../expedition'
import { dispatches, goTo } from '../quarter/phase'
import { targetOf, type WarTarget, warEulogy } from '../targets'
import { celebrate } from '../videos'
import { _warLedgerHtml } from '../windows'

// The court rejoices over a war that is won, and the dead are provided for, or not.

function victory(): Scene | undefined {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  if (!target || army.round?.phase !== 'final') return
  const lost = lostSince(army)
  const turned = army.round.battle?.turned?.split('、') ?? []
  return {
    tag: '普天同庆',
    title: `${target.name} · 奏凯`,
    picture: 'dajie',
    body: html`<p class="read">${rich(ofItsTime(target.onFinal))}</p>
      ${lost >= 0.5 && html`<p class="read">三军出师 ${army.men0} 万，还者 ${army.men} 万${!!army._drafted && `（内收降 ${army._drafted} 万）`}——阵亡伤残 ${lost} 万，死事之家亟须抚恤，有功将士宜加犒赏。</p>`}
      ${turned[0] && html`<p class="note">${target.id === 'beifa' ? html`<b>【克复】</b>王师所过，<b>${turned.length} 府</b>重开官署` : html`<b>【传檄而定】</b>大纛所指，檄文四驰——<b>${turned.length} 府</b>望风归附`}：${turned.join('、')}。舆图之上，尽复大明之色。</p>`}
      ${dispatches(army)}
      <p class="read">礼部恭进《奏凯颂》，黄门郎唱于丹墀，百官嵩呼，声动${inSouth() ? '江干' : '九门'}：</p>
      <p class="read"><b>「${warEulogy(target.id)}」</b></p>
      <p class="read">${asHere('捷书入京')}，百官上表称贺，百姓夹道焚香。皇威大振 +9！</p>
      ${_warLedgerHtml(army)}
      ${ifVideos(html`<p class="read">${asHere(plea())}</p>`)}`,
    answers: [...pension(army, lost), party(army, target), onward(army, target)],
  }
}
scenes({ 'war-final': victory })

const plea = (): string =>
  `礼部顿首固请：都下万姓焚香夹道，争欲一睹天颜之喜。陛下若肯俯看广告一霎，与万民同乐，则山呼万岁之声，当自正阳门达于${inSouth() ? '江干' : '煤山'}矣。`

/** The enemy changes his name, and later his ruler. */
function ofItsTime(text: string): string {
  if (!S.flags.qing) return text
  const renamed = text.replace(/后金/g, '大清')
  return S.year >= 1643 && S.forces.qing?.leader !== '皇太极' ? renamed.replace(/皇太极/g, '摄政挟幼主者') : renamed
}

function pension(army: Expedition, lost: number): Answer[] {
  if (lost < 0.5 || army.pensioned) return []
  const cost = Math.max(4, Math.round(lost * 2.5))
  return [
    {
      t: `发帑抚恤 · 犒赏三军（国库-${cost}万）`,
      hint: '恤死事之家、赏有功将士——军心+4 · 民心+2 · 诸营士气+5',
      why: S.treasury < cost && '国库不继，抚恤难行。',
      change: { treasury: -cost, army: 4, people: 2 },
      also() {
        army.pensioned = 1
        for (const unit of S.forces.ming) gain(unit, 'morale', 5, 95)
        goTo('family')
      },
      log: `抚恤犒赏 -${cost}万`,
      said: '帑银至军，恤死赏功——三军感奋，咸愿效死。',
      ms: 3600,
    },
  ]
}

function party(army: Expedition, target: WarTarget): Answer {
  return {
    t: '看广告 · 普天同庆',
    hint: '百官山呼：吾皇万岁万岁万万岁！陛下一看广告，与万民同乐——恩赏加倍：皇威+5、民心+5、勋贵+3、外夷+3',
    ad: 'watchAdConquest',
    also() {
      celebrate(target.name)
      leave(army)
    },
  }
}

function onward(army: Expedition, target: WarTarget): Answer {
  return { t: warAfterChoiceCfg(target) ? '行善后圣裁' : '告庙献俘，大赦天下', closing: true, also: () => leave(army) }
}

/** The families of the dead were passed over. */
function leave(army: Expedition): void {
  goTo('family')
  if (army.pensioned || lostSince(army) < 1) return
  change({ army: -3 })
  for (const unit of S.forces.ming) loss(unit, 'morale', 4, 8)
  S.log.push('战胜未恤，军中颇有怨言')
  tip('战胜而未恤死事之家——寡妇孤儿盈于道路，军中颇有怨言（军心-3，诸营士气-4）。', 4200)
}
