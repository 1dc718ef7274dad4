import { marked } from '../../../core/marks'
import { call, later, ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { heldProvinces, lostLands } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { inSouth } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { marchOnJin } from '../../../military/raids/later-jin'
import { warnFrontier, whyNoExpress } from '../../../military/raids/videos'
import { isCalm } from '../../../military/register/calm'
import { whyNotOpened } from '../../../realm/foreign/sea/office/opening'
import { _noDup, type Draft, insert } from '../draft'
import type { BuiltChoice, BuiltMemorial } from '../row'
import { BURN_THE_GRASS, NEWS, type News, OPEN_THE_SEA } from './gazette-texts'
import { _shizaiOf, annalsNow } from './history'

// The gazette: one piece of the realm's news, or once in a while a chance that will pass.

/** Plain news may be left out; a chance is always told, and told once. */
export function layGazette(draft: Draft): void {
  const gazette = buildDibao()
  if (!_noDup(draft, gazette)) return
  const { id, text } = gazette
  insert(draft, { ...gazette, text: id === BURNING || id === OPENING ? text : text + formerLife() }, 0)
  if (id === BURNING) S.flags._burnTipYear = S.year
  if (id === OPENING) S.flags._kaihaiTip = 1
}
const BURNING = 'dibao_shaohuang'
const OPENING = 'dibao_kaihai'

const buildDibao = (): BuiltMemorial | null => burnTheGrass() ?? openTheSea() ?? (chance(0.55) ? news() : null)

// ---- the two chances

function burnTheGrass(): BuiltMemorial | null {
  if (S.quarter !== 3 || inSouth() || marked('jianzhouFallen')) return null
  if (S.flags.shaoHuangYear === S.year || S.flags._burnTipYear === S.year) return null
  return {
    id: BURNING,
    from: '兵部 · 秋防题本',
    title: '秋防在即 · 议烧荒',
    text: afresh(BURNING, BURN_THE_GRASS),
    choices: [
      {
        t: '准奏——即遣轻骑出塞烧荒',
        hint: '即行：精力−3 · 粮−4 → 焚敌草场，今秋北骑无牧，诸敌积衅大减；边军士气+3、掠还粮3万石，间或遇邀击折兵（批红即办，不必再走军务）',
        act: call('orderBurning'),
        dis: call('whyNoBurning'),
      },
      { t: '今秋且罢', hint: '不烧则北骑草足马肥，秋高入犯之患不缓' },
    ],
  }
}
/** The burning refuses by itself too late: the memorial would be booked as granted. */
function whyNoBurning(): string {
  if (S.flags.shaoHuangYear === S.year) return '今秋已烧过一回——塞外百里尽赤，无可再烧（军务页亦同此闸）'
  if (S.energy < 3) return '精力不足三分，点不齐这支轻骑——歇息后再议。'
  return S.grain < 4 ? '漕粮不足四万石，轻骑无粮出塞。' : ''
}
function orderBurning(): void {
  S.flags._burnTipYear = S.year
  ops.shaoHuang(true)
}

function openTheSea(): BuiltMemorial | null {
  const ripe = S.seaOpen < 2 && S.year >= 1632 && S.foreign >= 42 && S.wenguan >= 52 && S.authority >= 55
  if (!ops.showTrade || !ripe || inSouth() || S.flags._kaihaiTip || whyNotOpened()) return null
  return {
    id: OPENING,
    from: '市舶提举司',
    title: '开海之机已熟',
    text: OPEN_THE_SEA,
    choices: [
      { t: '准——退朝后赴市舶司议开海', hint: '退朝后径赴【市舶】', act: call('promiseTradeOffice') },
      { t: '海禁祖制，不可轻更', hint: '祖训片板不许下海——然白银亦不入矣' },
    ],
  }
}
function promiseTradeOffice(): void {
  S.flags._gotoPanel = 'trade'
  tip('已记下——退朝后即赴市舶司。', 2400)
}

// ---- the news

/** nobody camps there any more once both banks are ours */
const ON_THE_LIAO = /辽河/
function news(): BuiltMemorial | null {
  const known = newsNow()
  if (!known.length) return null
  const [kind, places] = pick(known)
  const items = NEWS[kind].filter(([report]) => !(marked('liaoRetaken') && ON_THE_LIAO.test(report(places))))
  const [report, counsel] = afresh(`邸报 ${kind}`, items)
  const text = `${report(places)}\n（${counsel}。）`
  return { id: `dibao_${kind}`, from: '通政司 · 邸报', title: '邸报风闻', text, choices: ANSWERS }
}
/** Once for every year, after what it tells: how that year was when he lived it before. His heirs have lived once. */
function formerLife(): string {
  const year = !inSouth() && !S.generation && annalsNow()
  if (!year) return ''
  S.flags._shizaiY = year
  return `\n<small>【上一世】${year < S.year ? '去岁' : ''}${_shizaiOf(year)}</small>`
}
const ANSWERS: readonly BuiltChoice[] = [
  { t: '知道了，着有司留心', hint: '预警记于档，临事再区处' },
  { t: '着厂卫确探再报', hint: '朝廷勤政，视听不蔽', effect: { intel: -1, people: 1 } },
  {
    t: '加急塘报 · 看广告',
    hint: '广告之间塘报星夜入京，边事得先机',
    ad: 'watchAdExpress',
    effect: { enemyRate: -0.03, intel: 2 },
    act: call('expressCame'),
    dis: call('whyNoExpress'),
  },
]
function expressCame(): void {
  warnFrontier()
  tip('加急塘报星夜入京——边镇得备，敌情尽知：入塞之意 -3%、厂卫耳目 +2。', 4200)
}

/** so few, in ten thousands, that no gazette knows of them */
const SMALL = 1.2
function newsNow(): [News, string][] {
  const heard = heldProvinces().map(([name, province]) => ({ name, ...reported(name, province) }))
  const restless = heard.filter(({ unrest }) => unrest >= 62).map(({ name }) => name)
  const stricken = heard.filter(({ disaster }) => disaster).map(({ name }) => name)
  const lost = lostLands()
  const northward = marchOnJin()
  const foe = !marked('jianzhouFallen', 'qingPeace') && !inSouth() && S.forces.qing?.men > 0

  const told: [News, string][] = []
  if (foe && !northward && S.enemyRate >= 0.5) told.push(['raid', ''])
  if (restless.length) told.push(['bandit', restless.slice(0, 2).join('、')])
  if (stricken.length) told.push(['dis', stricken[0]!])
  if (lost.length) told.push(['lost', lost.join('、')])
  return told.length || !isCalm(SMALL) ? told : [['calm', '']]
}

const kept = { whyNoBurning, orderBurning, promiseTradeOffice, whyNoExpress, expressCame }
later(kept)
type Kept = typeof kept

declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
declare module '../../../core/state' {
  interface Flags {
    shaoHuangYear: number
    /** the year in which the burning was proposed */
    _burnTipYear: number
    /** opening the sea has been proposed once */
    _kaihaiTip: 1
  }
}
