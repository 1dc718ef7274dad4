import { change } from '../../core/effects'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { isLost, provHeld } from '../../core/reign/lands'
import { _onceMark } from '../../core/reign/once'
import { reported } from '../../core/reign/reported'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { placeTable } from '../../core/shell/place-table'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { closeModal, modal } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { _posIdle, freeOfficial, livingOfficial } from '../../officials/register/out-of-office'
import { done, told } from './deed'
import { errandName, headOf, houseOf, houses, isAfield, isInCamp, type NobleHouse, posted } from './house'
import { _nbFiefClear, endHouse, leaveSeats } from './leaving'
import { takeInHand, toHouses } from './roster'
import { _seedNobles } from './seeding'

// A noble holds a province for the throne, and comes home again.

const MOST = 2

/** He stands among the officials too, and is in prison, or the enemy's. */
export function whyJailed({ house, oid }: NobleHouse): string {
  const head = livingOfficial(oid)
  if (!head?.jailed) return ''
  return head.capturedBy ? `${house}陷在敌营——旨意不及。` : `${house}方在诏狱——先议其罪，再议其余。`
}
/** … or rests, or has been sent home, as one of them. */
export function whyAtHome({ house, oid }: NobleHouse): string {
  const head = freeOfficial(oid)
  if (head?._illRest) return `${house}奉旨养病——期年方愈，再议新命。`
  if (!_posIdle(head?.pos)) return ''
  const forGood = head?.exiled || head?._noReuse
  return forGood ? `${house}得罪去位，不复叙用——须待其子袭爵。` : `${house}已解任家居——先下诏起复，再议新命。`
}
/** Why he can take nothing else now; `then` says what would have to wait. */
export function whyAway(noble: NobleHouse, then: string): string {
  const { house, post, chai } = noble
  if (post) return `${house}已镇${post}——先召还，再议新命。`
  if (chai) return `${house}身有差遣（${errandName(chai, '差事')}）——先交差，${then}。`
  if (isAfield(noble)) return `${house}从征在外——班师之后再议。`
  return whyJailed(noble) || whyAtHome(noble)
}
export const noblesAtCourt = (): NobleHouse[] => houses().filter((house) => !whyAway(house, '') && !isInCamp(house))
export function whyNoPosting(house: NobleHouse): string {
  return whyAway(house, '再议出镇') || (posted().length >= MOST ? '勋臣出镇以二员为限——公侯尽出，则五军府无人压阵。' : '')
}

/** How the throne stands where he is posted. In the south a court may claim what it does not rule. */
export function holdOn(name: string): 'held' | 'claimed' | 'lost' | 'abroad' {
  const province = S.provinces[name]
  if (!province) return 'abroad'
  if (isLost(province)) return 'lost'
  const owner = southernScenario() ? (ops.nmOwnerOf?.(name) ?? 'own') : 'own'
  return ['own', 'watcher'].includes(owner) ? 'held' : 'claimed'
}
function open(): string[] {
  const taken = posted().map(({ post }) => post)
  const ours = (name: string): boolean => !southernScenario() || ops.nmOwnerOf?.(name) === 'own'
  return Object.keys(S.provinces).filter((name) => provHeld(name) && ours(name) && !taken.includes(name))
}

/** how far he calms the province in a quarter */
export const calms = ({ mil }: NobleHouse): number => (mil >= 55 ? 2 : 1)

export function noblePost(id: string): void {
  _seedNobles()
  const house = houseOf(id)
  if (!house) return
  const reason = whyNoPosting(house)
  if (reason) return tip(reason)
  takeInHand(id)
  const cost = id === 'qian' ? '沐氏出镇，祖制如此，文官无异言。' : '世臣预外事，文官−5。'
  const rows = open().map((name) => {
    const { unrest, morale } = reported(name, S.provinces[name]!)
    const deed = html`<button class="btn" aria-label="出镇${name}" ${on('noblePostDo', id, name)}>出镇</button>`
    return { place: name, figures: [Math.round(unrest), Math.round(morale)], woe: unrest >= 65, deed }
  })
  modal({
    kind: 'noble-post',
    owner: id,
    title: `${house.house} · 出镇何省`,
    back: toHouses,
    refresh: () => noblePost(id),
    body: html`<p class="note"><b>${house.name}</b> · 忠诚 ${house.loy} · 武略 ${house.mil}——出镇则佩印守土：该省动乱每季−${calms(house)}，岁费俸饷一万；若其省沦陷，勋臣或殉或逃，五军府为之夺气。${cost}</p>
      ${rows.length ? placeTable({ kind: 'noble-post', unit: '省', figures: ['动乱', '民心'], rows }) : html`<p class="empty"><span>目下无省可镇——俟王师复地。</span></p>`}
      <div class="links foot"><button ${on('toHouses')}>作罢</button></div>`,
  })
}

export function noblePostDo(id: string, province: string): void {
  const house = houseOf(id)
  if (!house || house.post) return
  const reason = whyNoPosting(house) || (!open().includes(province) && '其地非本朝实控——世臣之印，行不得也。')
  if (reason) return tip(reason)
  leaveSeats(house)
  house.post = province
  const moved = change({ xungui: _onceMark(house, 'chu') ? 2 : 0, wenguan: id === 'qian' ? 0 : -5 })
  S.log.push(`${headOf(house)}出镇${province}`)
  const words = southernScenario() ? '世臣临危授命，忠贞弥笃' : '勋贵重于外任，五军府与有荣焉'
  tip(`${headOf(house)}佩印出镇${province}——${words}${told(moved)}。`, 3800)
  done()
}

// ---- home again

export function nobleRecall(id: string): void {
  const house = houseOf(id)
  if (!house?.post) return
  const jailed = whyJailed(house) // his land waits for him
  if (jailed) return tip(jailed)
  const { post } = house
  const hold = holdOn(post)
  if (southernScenario() && hold === 'lost') return nobleRecallRiskAsk(id)
  _nbFiefClear(house)
  house.post = null
  if (hold === 'claimed') {
    loss(house, 'loy', 2, 20)
    S.log.push(`${headOf(house)}自${post}间道还朝`)
    tip(`${post}政令不及，明旨难达——密诏间道潜往，${headOf(house)}奉召夜发，已还行在。风霜千里，其忠-2。`, 4600)
  } else {
    S.log.push(`${headOf(house)}自${post}召还`)
    tip(`${headOf(house)}交印还朝——${post}军民遮道相送。${southernScenario() ? '可再议出镇' : '其人已归【五军府勋臣】，可再议出镇、提督'}。`, 4200)
  }
  done()
}

function nobleRecallRiskAsk(id: string): void {
  takeInHand(id)
  raise('noble-escape', id)
}
function flight(id: string): Scene | undefined {
  const house = houseOf(id)
  if (!house?.post) return
  return {
    tag: '五军府 · 密诏',
    title: `间道潜归 · ${headOf(house)}`,
    body: `${house.post}今在敌占，明旨一出境便成了催命符。死士三人，各记诏书一段，合起来才读得通。\n走得脱的，四个里约有三个。`,
    answers: [
      {
        t: '遣死士间道潜归',
        hint: '75% 生还（其忠-8，逃归待罪）· 25% 事泄殉难（勋贵-3，五军府缟素）',
        also: () => nobleRecallRiskDo(id),
      },
      { t: '且止——留待王师光复', closing: true, also: toHouses },
    ],
  }
}
function nobleRecallRiskDo(id: string): void {
  const house = houseOf(id)
  if (!house?.post) return
  const { post } = house
  closeModal()
  if (chance(0.75)) {
    _nbFiefClear(house)
    house.post = null
    loss(house, 'loy', 8, 20)
    S.log.push(`${headOf(house)}自${post}间道潜归`)
    tip(`死士衔命出入敌境——${headOf(house)}弃印夜奔，间道千里，今晨缒城而入，待罪于行在（其忠-8）。`, 4800)
  } else {
    endHouse(house, '殉国')
    const moved = change({ xungui: -3 })
    S.log.push(`${headOf(house)}间道事泄，殉于${post}`)
    tip(`死士回报：事机不密——${headOf(house)}不堪受辱，阖门自裁于${post}。五军府缟素，勋戚同悲${told(moved)}。`, 4800)
  }
  done()
}

scenes({ 'noble-escape': flight })
