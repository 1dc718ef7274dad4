import { stampNow } from '../../../core/calendar'
import { html, type Markup, on } from '../../../core/markup'
import { shownDeed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { _tcDone } from '../once-a-quarter'
import { invested } from '../purse-sources'
import { ordered } from './deeds'

export const purse = (): Markup => html`<div class="twos">
    ${['jixiangAll', 'jixiang', 'kaojun', 'zhenzai', 'shanglai'].map(ordered)}${gold()}
    ${['xunlai', 'juanmian', 'lizheng', 'queshui', 'napo'].map(ordered)}
  </div>${S.treasury < 30 && S.flags._reliefAdQ !== stampNow() && ifVideos(relief())}`

function gold(): Markup {
  const done = _tcDone('goldBestow')
  return shownDeed(on('goldBestow'), {
    name: '颁赐黄金',
    terms: '宝源局-5万',
    hint: done ? '本季已颁——金赏尤重，不可频颁' : '在朝官员忠诚+4、文官+1、皇威+1——金为尤贵，远胜寻常赏银。金出海贸抽分，开海后逐季所积',
    done,
    whyNot: (done && '本季已颁金赐——金赏尤重，频颁则轻，新季再行。') || (S.gold < 5 && '宝源局黄金不足五万两——金出海贸抽分，开海后逐季所积。'),
  })
}

const relief = (): Markup =>
  html`<h4>国用竭蹶 · 一线救急</h4><div class="twos">${shownDeed(on('brokeReliefAd'), {
    name: '看广告 · 江南富商捐输急救',
    hint: `国库+${S.diff === 'iron' ? 15 : 30}万。每季一回，救死之具——富商所图者名，陛下所亏者体，勿以为常`,
  })}</div>`

export const sources = (): Markup => html`<div class="twos">${['jinhua', 'hz', 'hd'].map(ordered)}
    ${shownDeed(on('openHuangdian'), {
      name: '皇店生息 · 内帑三桩买卖',
      hint: `在股 ${invested()} 万 · 织局稳、铜矿险、番舶利厚而风波恶——每季结一回盈亏，随时抽本`,
    })}</div>
  <p class="note">※ 市舶抽分随开海自增：开海+1万/季、大开+2万/季，不须另设。</p>`
