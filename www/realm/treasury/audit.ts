import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { shownSpeaker } from '../../core/shell/decision'
import { toPerson } from '../../core/shell/mentions'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _liubuOfficer } from '../../officials/offices/ministries'
import { senderOf } from '../../officials/offices/sender'
import { moveLoyalty } from '../../officials/register/hearts'
import type { OfficialRecord } from '../../officials/register/official'
import { livingOfficial } from '../../officials/register/out-of-office'

// Whether the last quarter's accounts are true. Whoever kept some of the silver answers for it, also when another man has his
// seat by now.

const COST = { chou: 5, che: 10 }
type Check = keyof typeof COST

export function hubuChaZhang(): void {
  if (southernScenario()) return tip('残局行在，账随营走——此务不属行在。')
  const minister = _liubuOfficer('户')
  if (!minister) return tip('户部堂官出缺——账无可查之人，先赴【六部】补堂官。')
  const speaker = senderOf('户部', '')
  modal({
    kind: 'audit',
    title: '户部查账',
    speaker: speaker && shownSpeaker(speaker),
    refresh: hubuChaZhang,
    body: html`<p class="read">户部的账，堂官 ${toPerson(minister.id, minister.name)} 领着书办写，内阁转呈，到御前已是第三双手。数目都对得上——写账的人，最先学会的就是这个。</p>
      <p class="read"><b>抽查</b>，取几册来翻，精力-5。账清账浊，都可能落得一句「查无实据」。</p>
      <p class="read"><b>彻查</b>，遣缇骑封库盘账，精力-10，必得其情。骇人听闻之事，一岁只行一回。</p>`,
    acts: html`<button class="btn" ${on('showLastReport')}>返回季报</button>${button('chou', '抽查', '')}${button('che', '彻查', ' · 缇骑封库，必得其情')}`,
  })
}
function button(check: Check, name: string, more: string): Markup {
  const why = whyNot(check)
  return html`<button class="btn told ${check === 'che' && 'main'}" ${on('chaZhangDo', check)} ${barred(why)}>${name}<small>精力-${COST[check]}${why ? ` · ${why}` : more}</small></button>`
}

function whyNot(check: Check): string {
  const { _chazhangQ, _chazhangY, _huSkim, _huSkimBy } = S.flags
  if (_huSkimBy && !_huSkim) return '此季之账已查实，赃银归库。'
  if (_chazhangY === S.year) return check === 'che' ? '今岁已彻查过——缇骑封库骇人听闻，一岁一行足矣。' : '今岁已彻查，不宜再动。'
  if (check === 'chou' && _chazhangQ === stampNow()) return '今季已查过。'
  return S.energy < COST[check] ? '精力不济。' : ''
}

export function chaZhangDo(kind: string): void {
  const check: Check = kind === 'chou' ? 'chou' : 'che'
  const minister = !southernScenario() && _liubuOfficer('户')
  if (!minister) return tip('户部堂官出缺。')
  const why = whyNot(check)
  if (why) return tip(why)
  S.energy -= COST[check]
  if (S.flags._huSkim) S.flags._huSkimBy ??= minister.id // an older save doesn't know who it was
  if (check === 'chou') S.flags._chazhangQ = stampNow()
  else S.flags._chazhangY = S.year
  const result = check === 'chou' ? spotCheck(minister) : thoroughCheck(minister)
  clamp()
  ops.save?.()
  modal({ kind: 'audited', size: 'small', ...result, acts: html`<button class="btn main" ${on('showLastReport')}>知道了</button>` })
}

interface Result {
  title: string
  body: Markup
}

function spotCheck(minister: OfficialRecord): Result {
  const kept = S.flags._huSkim ?? 0
  if (kept > 0 && chance(0.5)) return convict(kept, kept, '抽查')
  if (kept > 0 || !chance(0.4)) {
    return {
      title: '查无实据',
      body: html`<p class="read">翻阅旬日，册籍浩繁——条目庞杂、毫末难竟，未能见其情。</p>
        <p class="note">（抽查分辨力浅：清白与瞒报，皆可能是这个结果。疑之，则俟来年彻查。）</p>`,
    }
  }
  moveLoyalty(minister, 2)
  return {
    title: '账目明白',
    body: html`<p class="read">翻阅旬日，条目明白、毫厘可对——${minister.name} 经手之账，未见其私。其人感陛下之明（忠+2）。</p>`,
  }
}
function thoroughCheck(minister: OfficialRecord): Result {
  const kept = S.flags._huSkim ?? 0
  if (kept > 0) return convict(kept, fmtN(2 * kept), '彻查')
  moveLoyalty(minister, 5)
  change({ authority: -1 })
  return {
    title: '确证清白',
    body: html`<p class="read">缇骑封库、盘账三日——条目毫厘可对，${minister.name} 经手之账秋毫无犯。其人感奋（忠+5）。</p>
      <p class="note">然缇骑封库、无端疑大臣，台谏已有烦言（皇威-1）。</p>`,
  }
}

/** The silver comes back whatever has become of him. That he is known as the thief stays noted: nobody is cleared of it later in
 * the same quarter. */
function convict(kept: number, returned: number, how: '抽查' | '彻查'): Result {
  const thief = livingOfficial(S.flags._huSkimBy)
  S.treasury = fmtN(S.treasury + returned)
  S.flags._huSkim = 0
  S.log.push(`${how}户部账得实`)
  const found =
    how === '抽查'
      ? html`上季库簿短了 <b>${kept}</b> 万两，已追还太仓。`
      : html`缇骑封库三日，老鼠都登了记。短少之数水落石出，本利并罚 <b>${returned}</b> 万两，尽归太仓。`
  if (!thief) return { title: `${how}得实`, body: html`<p class="read">${found}经手之人已不在世，账是合上了，案也只好合上。</p>` }
  const what = how === '抽查' ? `户部账目漂没 ${kept} 万两，抽查得实` : '户部账目漂没，缇骑封库彻查得实'
  Object.assign(S.flags, { [`evi_${thief.id}`]: { y: S.year, what } })
  moveLoyalty(thief, -15)
  change({ wenguan: -2, authority: 1 })
  const proof = how === '抽查' ? '罪证' : '彻查罪证'
  return {
    title: `${how}得实`,
    body: html`<p class="read">${found}那一季的账是 ${toPerson(thief.id, thief.name)} 写的；问他，他先夸查账的人细心，然后才跪下。罪证在案（忠-15，文官-2、皇威+1）。</p>
      <p class="note">可赴其人详页【革职】治罪——有${proof}在手，朝野无话可说。</p>`,
  }
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last spot check, the year of the last thorough one */
    _chazhangQ: QuarterStamp
    _chazhangY: number
  }
}
