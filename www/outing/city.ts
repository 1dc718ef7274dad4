import { barred, html, type Markup, on } from '../core/markup'
import { ops } from '../core/ops'
import { southernScenario } from '../core/reign/south'
import { tip } from '../core/shell/notice'
import { backdrop } from '../core/shell/pictures'
import { closeModal, modal } from '../core/shell/windows'
import { forgetWith, S } from '../core/state'
import { ifVideos } from '../core/videos/offered'
import { governed } from '../realm/governance/governed'
import { whyNoTour } from '../realm/governance/tour'
import { stockShop, unsold } from './curios/shop'
import { askedFor, openErrands, rollErrands, whereTo, whoAsks } from './errands'
import { hasAdmitted } from './exposure'
import { renewTrips, TRIPS, tierName, tripsLeft } from './memory'
import { goOnTo, told } from './play'
import { walk, whyNoTrip } from './trip'
import { type Hour, ZONES, type Zone } from './zones'

// The way out of the palace, and the city: where to go next, and what waits there.

const CAPITAL = '京师(北直隶)'
const AWAY = '行朝播越，万乘之尊岂可轻出——微服之事，待还都之日。'

/** whether the next trip is one by night, and whether he has just left the palace: who comes back to the street after a restart has not */
let hour: Hour = 'day'
let fromPalace = false
forgetWith(() => {
  hour = 'day'
  fromPalace = false
})

/** A new quarter brings trips, goods and favours to ask. */
function renew(): void {
  renewTrips()
  stockShop()
  rollErrands()
}

export function mifuHome(): void {
  if (southernScenario()) return tip(AWAY)
  renew()
  hour = 'day'
  fromPalace = true
  const { renyi, yanluo } = S.mifu
  const left = tripsLeft()
  const none = whyDone()
  const tour = none || whyNoTour()
  const city = none || (governed().includes(CAPITAL) ? '' : AWAY)
  modal({
    kind: 'outing',
    title: '出宫微服',
    refresh: mifuHome,
    body: html`<p class="read">换一身半旧的布袍，把玉带解下来，从侧门出去。外头没有皇上，只有一个做买卖的<b>朱老五</b>。</p>
      <p class="note">本季剩余 ${left} / ${TRIPS} 次。逛街每次精力-1；巡省精力-8·国库-5（亦占一次）。所见所闻，皆亲见亲闻。</p>
      <dl class="facts"><div><dt>仁义</dt> <dd>${renyi}</dd></div><div><dt>阎罗</dt> <dd>${yanluo}</dd></div></dl>
      <p class="note">扶危济困、肯舍银钱，街上念你的仁义；吓人拿人、动用厂卫，街上怕你这个阎罗。两样名声，各有各的遇合。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>且不出宫</button>
      <button class="btn told" ${on('mifuTour')} ${barred(tour)}>巡一省<small>${tour || '轻车简从巡其田野——贪官现形、灾荒实情、拦驾喊冤'}</small></button>
      <button class="btn told main" ${on('mifuCity')} ${barred(city)}>逛名城 · 京师<small>${city || '茶馆酒肆、琉璃厂、天桥、八大胡同——遇人遇事，添风物图鉴'}</small></button>`,
  })
}
const whyDone = (): string => {
  if (tripsLeft()) return ''
  return hasAdmitted() ? '身份已露，这一季街上去不得了。' : '本季五趟已逛完。'
}
export const mifuTour = (): void => ops.showWeifu()

// ---- how the city stands

const GRADES = {
  sheng: ['street_market', '九门喧阗，百货山积——太平日子看着还长着呢。'],
  chang: ['street_market', '街市还撑着热闹，只是热闹底下，人人心里都悬着点什么。'],
  shuai: ['street_market', '街面萧条，铺子关了三成，行人面带菜色，说话都压着声。'],
} as const
function grade(): keyof typeof GRADES {
  const { morale = 50, unrest = 30 } = S.provinces[CAPITAL] ?? {}
  const city = 0.35 * S.mifu.fan + 0.35 * S.mifu.qi + 0.2 * morale - 0.25 * unrest + 20
  const score = city - 4 * Math.max(0, S.year - 1638)
  if (score >= 62 && S.year <= 1638) return 'sheng'
  const declines = score < 38 || S.year >= 1643 // with the dynasty, unless all stands as well as in its good years
  return unrest >= 62 || (declines && city < 62) ? 'shuai' : 'chang'
}

const FESTIVALS: readonly (readonly [note: string, night: string, atNight: string])[] = [
  ['今日元宵——入夜灯市如昼，正阳门外最盛。', '元宵的夜是灯的夜——灯山一点，半城的人都涌上了街。', '元宵灯市正盛——灯谜、鬼市、夜里才遇得着的人'],
  ['端午将近——街上有艾草与粽叶的香气。', '端午前的夜风里有粽叶香，河边的灯一盏一盏亮起来。', ''],
  ['中秋月圆——月饼铺子前排起了队。', '中秋夜，月亮升起来了，饼香混着桂花香，街上全是仰头的人。', ''],
  ['腊月里——年货摊子摆出来了，灶糖也上市了。', '腊月的夜，哈气成霜——年货摊子点起气死风灯，越冷越热闹。', ''],
]
const festival = () => FESTIVALS[S.quarter - 1] ?? FESTIVALS[0]!
const AT_NIGHT = '夜市鬼集、灯影人间——夜里才遇得着的人与事'

function reputation(): string {
  if (S.mifu.yanluo >= 25) return '街面上背地里叫你「朱阎罗」——孩子见了你，往大人身后躲。'
  return S.mifu.renyi >= 25 ? '街面上都念你的好：「朱五爷是善人」——有人往你手里塞煮鸡蛋。' : ''
}
function penName(): string {
  const { wen } = S.mifu
  return wen > 0 ? `文名 ${Math.round(wen)}${wen >= 40 ? '——「朱五爷一手好诗」，士林已有所闻' : ''}` : ''
}

export function mifuCity(): void {
  if (S.mifu.pages.length) return goOnTo('city')
  const night = hour === 'night'
  const standing = grade()
  const [picture, line] = GRADES[standing]
  const { fan, qi, know, trip } = S.mifu
  const left = tripsLeft()
  const lines = [festival()[night ? 1 : 0], line, reputation(), penName(), trip.length > 0 && `此趟行迹：${trip.join(' → ')}`]
  modal({
    kind: 'city',
    title: `微服 · 京师${night ? '·夜' : ''}`,
    size: 'wide',
    look: `street city ${standing === 'shuai' && hour === 'day' ? 'ruined' : ''}`,
    refresh: mifuCity,
    dismiss: mifuBack,
    body: html`${backdrop(picture, hour)}
      <div class="words"><p class="standing"><b>化名 朱老五 · ${tierName()}</b>繁华 ${Math.round(fan)} · 民气 ${Math.round(qi)} · 相识度 ${Math.round(know)} · 本季剩余 ${left} 次</p>
      <p class="read">${lines.filter(Boolean).join('')}</p>${asked()}
      ${!left && html`<p class="read"><b>${hasAdmitted() ? whyDone() : '五趟逛完了，街面上的事，下季再看。'}</b></p>`}</div>
      ${left > 0 && html`<div class="zones">${(Object.keys(ZONES) as Zone[]).map(way)}${lamps()}</div>`}`,
    acts: waiting(left),
  })
}
function way(zone: Zone): Markup {
  const { name, hint } = ZONES[zone]
  return answer(on('mifuGo', zone), name, hint, whyNoTrip())
}
/** the eighth way leads through the same streets at another hour */
const lamps = (): Markup =>
  hour === 'day'
    ? answer(on('_mfNightOn'), '掌灯夜游', `${festival()[2] || AT_NIGHT}（亦占一次）`)
    : answer(on('_mfNightOff'), '趁亮回街', '不待夜深，且回白日街市')
const answer = (does: Markup, name: string, hint: string | Markup = '', why = ''): Markup =>
  html`<button class="answer" ${does} ${barred(why)}><b>${name}</b>${hint && html`<small>${hint}</small>`}</button>`

function asked(): Markup | false {
  const open = openErrands()
  const lines = open.map((errand) => html`<br>· ${whoAsks(errand)}：${askedFor(errand)}（赴${whereTo(errand)}可办）`)
  return open.length > 0 && html`<p class="found">街坊所托（${open.length}）${lines}</p>`
}
function waiting(left: number): Markup {
  const { goods, adQ } = S.mifu
  const fresh = unsold()
  const offers = [
    !left && !adQ.stroll && !hasAdmitted() && answer(on('mifuAdStroll'), '再来一逛（广告 · 机会+2）'),
    !adQ.tea && answer(on('mifuAdTea'), '饮盏高末（广告 · 精力+20）'),
    !adQ.shu && answer(on('mifuAdStory'), '听说书（广告 · 必得有效传闻+图鉴）'),
  ]
  return html`${ifVideos(html`${offers}`)}
    ${answer(on('mifuQihuo'), '琉璃厂 · 奇货铺', fresh ? `本季新到 ${fresh} 件——刀剑书画瓷器西洋器，可自藏，亦可赐大臣` : '本季的货都归了你，下季再来')}
    ${goods.length > 0 && answer(on('mifuGoods'), `内库奇货（${goods.length} 件）`, html`赐人、自藏、鉴宝——<span class="down">有货未遣，可赐大臣</span>`)}
    ${answer(on('mifuCodex'), '风物图鉴')}${answer(on('mifuBack'), '回 宫')}`
}

export function mifuGo(zone: Zone): void {
  const now = hour
  const first = fromPalace
  if (!whyNoTrip()) {
    hour = 'day' // every night outing lasts one trip
    fromPalace = false
  }
  walk(zone, now, first)
}
export function mifuBack(): void {
  hour = 'day'
  closeModal()
}

// ---- lamps are lit, and put out

export function _mfNightOn(): void {
  hour = 'night'
  ops.sfx('luogu', 0.25)
  passage(
    '掌 灯',
    `更鼓敲了头遍，铺子一家一家点起灯来。${festival()[1]}\n白天的京城上了板，夜里的京城才开张：鬼市压低的影子，灯下的谜条，宵夜摊的白气，还有那些只在夜里走路的人。`,
    '走进夜色',
  )
}
export function _mfNightOff(): void {
  hour = 'day'
  passage('趁亮回街', '灯又吹了。天光还足，白天的街自有白天的活法，卖菜的正往菜上洒水。', '回白日街市')
}
function passage(title: string, words: string, onwards: string): void {
  modal({
    kind: 'hour',
    title,
    size: 'wide',
    look: 'street',
    dismiss: mifuCity,
    body: html`${backdrop(ZONES.zhengyang.picture, hour)}${told('', words)}`,
    acts: html`<button class="answer" ${on('mifuCity')}><b>${onwards}</b></button>`,
  })
}
