import './arsenal.css'
import { stampNow } from '../../../core/calendar'
import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { southernScenario } from '../../../core/reign/south'
import { carryOut, shownDeed } from '../../../core/shell/deed'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { _mingMenByKind } from '../../../military/register/counting'
import { horsesAreSold } from '../../treasury/quarter/yields'
import { castingRate, levelsOf, mostFirearms } from '../working'
import { purchaseOf } from './buying'
import { whyNoCommission } from './commission'
import { hiring, instructors, quartersLeft } from './instructors'
import { recasting } from './recasting'
import { _shipPower } from './stock'

// The arsenal: what lies in store and what a quarter adds, and beside it everything that can be ordered.

export function showArsenal(): void {
  const works = levelsOf('bingzhang')
  const pastures = levelsOf('muma')
  const docks = levelsOf('chuanwu')
  modal({
    kind: 'arsenal',
    title: '军械局 · 武库战船',
    size: 'wide',
    look: 'arsenal',
    back: () => ops.showForces(),
    refresh: showArsenal,
    body: html`<div class="cols"><div class="store">${stock(works, pastures, docks)}
        ${S.armsQ < 40 && html`<p class="note down">成色低于四十，火炮阵前或炸膛——未伤敌先伤己。【开炉重铸】可新之；建设落成，百工稍振。</p>`}
        <p class="note">出征、募兵皆取给于此。兵仗局 ${works} · 牧马监 ${pastures} · 船坞 ${docks}，逐季补之。</p></div>
      <div>${orders()}</div></div>
      <p class="note">${teaching()}</p>
      <p class="note">船力折算：沙船半分，福船一分，炮舰二分，夹板三分。船坞须立于沿海；匠人学会仿造，两坞隔季成夹板一艘，四坞而百工盛者季季有之。等不及的，可购，可督办。</p>`,
  })
}

// ---- in store

function stock(works: number, pastures: number, docks: number): Markup {
  const { jia, huo, ma } = S.arms
  const { sha, fu, pj, jb } = S.ships
  const carried = S.forces.ming.reduce((sum, { equip }) => sum + (equip?.huo ?? 0), 0)
  const power = _shipPower()
  const quality = Math.round(S.armsQ)
  const crafts = Math.round(S.baigong)
  const rows: [name: string, held: string | number, made: string, low?: boolean][] = [
    ['甲仗（万套）', fmtN(jia), `+${fmtN(0.8 * works)}`],
    ['火器（万）', `${fmtN(huo)} / 上限${mostFirearms()}`, `+${fmtN(works * castingRate())}`],
    ['战马（万匹）', fmtN(ma), `+${fmtN(0.4 * pastures + (horsesAreSold() ? 0.5 : 0))}`],
    ['舟师船力', power, '近海五十 · 南洋八十', power < 50],
    ['军器成色', quality, '−1（锈蚀）', quality < 40],
    ['百工之盛', crafts, '随治乱消长', crafts < 30],
  ]
  return html`<table class="ledger"><thead><tr><th>武备</th><th>库存</th><th>季产</th></tr></thead>
    <tbody>${rows.map(([name, held, made, low]) => html`<tr><th>${name}</th><td><b class="${low && 'down'}">${held}</b></td><td>${made}</td></tr>`)}
      <tr><th>战船（艘）</th><td colspan="2">沙船 <b>${sha}</b> · 福船 <b>${fu}</b> · 炮舰 <b>${pj}</b> · 夹板 <b>${jb}</b></td></tr>
      <tr class="why"><td colspan="3">季产 ${launched(docks)}</td></tr>
      <tr><th>随营火器·炮军</th><td colspan="2">诸军已配火器 <b>${fmtN(carried)}</b> 万 · 专设炮军 <b>${fmtN(_mingMenByKind().pao)}</b> 万</td></tr>
      <tr class="why"><td colspan="3">军卡【调械】把武库火器拨给该军；行了红夷新政，可练炮军</td></tr></tbody></table>`
}

/** what the docks launch every quarter */
function launched(docks: number): string {
  const steady = docks >= 4 && S.baigong >= 70
  return [
    `+${2 * docks} 福`,
    docks >= 2 && hasTech('zhupao') && `+${Math.min(2, Math.floor(docks / 2))} 炮`,
    docks >= 2 && S.flags.fangzhi && (steady ? '每季+1 夹板（仿造已熟）' : '隔季+1 夹板'),
    S.flags.duban && '督办+1 夹板',
  ]
    .filter(Boolean)
    .join(' · ')
}

function teaching(): string {
  const serving = instructors().map((each) => `${each.name}（余${quartersLeft(each)}季）`)
  if (!serving.length) return '尚无西洋教习——克复大员、击败红夷/佛郎机后，【军务·战俘】里可聘通火器之夷人；开海后亦可【澳门聘佛郎机教习】。'
  return `西洋教习在营：${serving.join('、')}——逐季武库火器+0.2万/人，军器成色稍进。打赢红夷/佛郎机劝降，或澳门聘来。`
}

// ---- to be ordered

const orders = (): Markup => html`<h4>冶 铸</h4>
  ${shownDeed(on('arsenalReforge'), recasting())}
  ${
    S.flags.adForgeQ !== stampNow() &&
    ifVideos(shownDeed(on('watchAdForge'), { name: '开炉赶造 · 看广告', hint: '甲仗+2万套 · 火器+0.8万 · 每季一回' }))
  }
  <h4>购 办</h4>
  ${['ma', 'pao', 'chuan'].map((kind) => shownDeed(on('arsenalBuy', kind), purchaseOf(kind)!))}
  ${shownDeed(on('arsenalHireCoach'), hiring())}
  <h4>船 政</h4>
  ${shownDeed(on('dubanAct'), {
    name: '督办船政',
    terms: '国库−20万 · 精力−3',
    hint: '遣钦差驻一处船坞，三季专造夹板，每季一艘——其省动乱每季+2',
    whyNot: whyNoCommission(),
  })}
  ${!southernScenario() && shownDeed(on('dingeAct'), { name: '定额督造 · 自动续造', hint: quota() })}`
const quota = (): string =>
  S.flags.dingeN
    ? `定额 ${S.flags.dingeN} 艘，现有 ${S.ships.jb}——每季续造一艘，造够自停`
    : '定个数目，船坞每季续造夹板一艘，太仓支十五万——须船坞四区'

export const arsenalBuy = (kind: string): void => carryOut(purchaseOf(kind), showArsenal)
export const arsenalReforge = (): void => carryOut(recasting(), showArsenal)
export const arsenalHireCoach = (): void => carryOut(hiring(), showArsenal)
