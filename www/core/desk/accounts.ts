import { eraTextYear, seasonOf } from '../calendar'
import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { fmtN } from '../reign/figures'
import { _mingTotalPop } from '../reign/population'
import { inSouth, southernScenario } from '../reign/south'
import { reigning, S } from '../state'
import { ifVideos } from '../videos/offered'
import { energyWord, healthWord } from './energy'
import { deskPart, drawPart } from './frame'
import { type Icon, ico } from './icons'

// The strip across the top: which day it is, what the realm has, and the small ways.

/** Every action ends with it, so it must cost nothing when no figure has changed. */
export function syncHud(): void {
  if (!reigning() || !deskPart('bar')) return
  drawPart('bar', html`${era()}${accounts()}<nav class="chits">${ways()}</nav>`)
}

function era(): Markup {
  const heirs = S.generation ?? 0
  return html`<p class="era">明 · <b>${eraTextYear(S.year)}</b> <span>（公元${S.year}）${heirs >= 1 && html`<i class="tag">第${heirs + 1}世</i>`}${southernScenario() && html`<i class="tag low">残局·测试</i>`}</span> <b class="season">${seasonOf(S.quarter)}</b></p>`
}

interface Account {
  icon: Icon
  name?: string
  /** what its picture means, where no name is written */
  heard?: string
  figure: string | number
  unit?: string
  mood?: 'low' | 'weary' | ''
  title: string
  more?: Markup | false | ''
  opens?: 'openTreasury'
}
const account = ({ icon, name, heard, figure, unit, mood, title, more, opens }: Account): Markup =>
  html`<button class="sum${mood && ` ${mood}`}" title="${title}" ${heard && html`aria-label="${heard} ${figure}${unit}"`} ${on(opens ?? 'showTopLegend')}>${ico(icon)}${name && `${name} `}<b>${figure}</b>${unit && html`<i class="unit">${unit}</i>`}${more}</button>`

function accounts(): Markup[] {
  const energy = energyWord()
  const ill = healthWord()
  const list: (Account | false)[] = [
    {
      icon: 'treasury',
      heard: '太仓',
      figure: fmtN(S.treasury),
      unit: '万',
      title: '户部·国库太仓（公款）——点击开户部：收支、赋税、漕粮、皇庄皇店',
      opens: 'openTreasury',
    },
    {
      icon: 'neichu',
      name: '内帑',
      figure: fmtN(S.neichu),
      unit: '万',
      title: '户部·内帑内库（体己）——点击开户部：两库互拨、捐纳抄没',
      opens: 'openTreasury',
    },
    { icon: 'grain', heard: '漕粮', figure: fmtN(S.grain), unit: '万石', title: '漕粮存积——点击看顶栏图例' },
    {
      icon: 'troops',
      heard: '兵马',
      figure: fmtN(S.troops),
      unit: '万',
      title: `天下兵马（${inSouth() ? '行在诸军' : '京营与九边'}）——点击看顶栏图例`,
    },
    { icon: 'pop', name: '口', figure: _mingTotalPop(), unit: '万', title: '天下户口（黄册在籍）——田赋根本、兵力上限之据——点击看顶栏图例' },
    {
      icon: 'authority',
      name: '威',
      figure: fmtN(S.authority),
      mood: S.authority < 25 ? 'low' : '',
      title: '皇权威严：威高则政令畅行，威坠则令不出皇城——点击看顶栏图例',
    },
    southernScenario() && {
      icon: 'authority',
      name: '统',
      figure: Math.round(S.zhengtong ?? 50),
      mood: (S.zhengtong ?? 50) < 25 ? 'low' : '',
      title: '正统名分：明室正朔之望——高则遗民响应、降将思归（策反易成）、敌占区望风而降；坠则人心离散、两藩相轻',
    },
    {
      icon: 'energy',
      name: '精',
      figure: energy.word,
      mood: energy.mood,
      more: ill && html`<em class="low" title="龙体${ill}：积劳所致，须节劳静养">·体${ill}</em>`,
      title: '精力：宵衣旰食皆耗精力，季末补回。长期亏虚则龙体受损，恐折天寿——点击看顶栏图例',
    },
  ]
  return list.filter((each): each is Account => !!each).map(account)
}

const ways = (): Markup => html`<button class="chit" ${on('showSaveManager')}>存档</button>
  <button class="chit" title="还宫回标题页——进度已自动存下，随时续玩" ${on('backToTitle')}>还宫</button>
  ${'watchAdChou' in ops && ifVideos(html`<button class="chit" title="焚香祈福，看广告得上苍庇佑一回，每季一次" ${on('watchAdChou')}>祈福</button>`)}
  <button class="chit" title="设置——音乐/音效/常朝模式/简略界面/横竖屏/演出加速" ${on('showSettings')}>设</button>
  <button class="chit" title="找一找——忘了什么事归哪里管，打两个字便到" ${on('showFinder')}>找</button>`
