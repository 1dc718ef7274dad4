import { _q4Now } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { html, type Markup, on } from '../../../../core/markup'
import { _onceMark } from '../../../../core/reign/once'
import { whyNotPaid } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { closeModal, modal } from '../../../../core/shell/windows'
import { gain, loss, S } from '../../../../core/state'
import { princeAge, princes } from '../../../../family/children/house'
import { HISTORIC_SONS } from '../../../../family/children/names'
import { giveSeat } from '../../../../family/clan/seats'
import type { PrinceRecord } from '../../../../family/person'
import { commandsCapital, headOf, houses, type NobleHouse } from '../../../../military/nobles/house'
import { leaveSeats } from '../../../../military/nobles/leaving'
import { whyAway } from '../../../../military/nobles/posting'
import { _seedNobles } from '../../../../military/nobles/seeding'
import { close } from '../../../provinces/people/order'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf, domKey } from '../../names'
import { callHome, noblePersona, type Persona, princePersona } from '../lords'
import { isWarned } from '../quarter/mood'
import { landDeeds } from './deed'

// A prince of the blood or a noble house holds the land for the throne, for good or until he is called back.

const GROWN = 14
/** as long as nobody is named heir, the eldest son is */
const isHeir = ({ id, name }: PrinceRecord): boolean => (S.flags.taizi ? id === S.flags.taizi : name === HISTORIC_SONS[0])

interface Candidate {
  key: string
  name: string
  line: string
  persona: Persona
  words: string
}
const OF_PRINCES = { 贤: '抚民有方，归化日进', 暴: '苛索之虞，民怨或炸，甚或身死国丧', 威: '屏藩尚武，地方粗安', 庸: '平平而已' }
const OF_NOBLES = { 贤: '老成镇抚，归化日进', 暴: '其心有贰，苛索之虞', 威: '屏藩尚武，地方粗安', 庸: '平平而已' }

const freePrinces = (): PrinceRecord[] => princes().filter((prince) => !prince.fiefed && princeAge(prince) >= GROWN && !isHeir(prince))
function freeNobles(): NobleHouse[] {
  _seedNobles()
  return houses().filter((house) => !whyAway(house, '') && !commandsCapital(house))
}
const princeRow = (prince: PrinceRecord): Candidate => {
  const persona = princePersona(prince)
  const line = ['亲王', prince.persona].filter(Boolean).join(' · ')
  return {
    key: `p_${prince.id}`,
    name: prince.name,
    line: `${line}（${princeAge(prince)}岁）`,
    persona,
    words: `${persona}藩——${OF_PRINCES[persona]}`,
  }
}
const nobleRow = (house: NobleHouse): Candidate => {
  const persona = noblePersona(house)
  const line = `世臣 · 武略${house.mil} · 干才${house.adm} · 忠${house.loy}`
  return { key: `n_${house.id}`, name: `${house.house}·${house.name}`, line, persona, words: `${persona}镇——${OF_NOBLES[persona]}` }
}

/** the prince's new residence */
const PRICE = { treasury: 15, energy: 3 }
const whyNoLord = ({ status, fief }: DominionRecord): string | false =>
  (status !== 'annexed' && '惟直辖之地可设世镇。') || (!!fief && `${fief.name}已镇此地——先召回，再议他人。`)

export const enfeoffing = landDeeds({
  domEnfeoff: (land, name) => ({
    name: '就藩世镇',
    hint: '遣亲王之国、或命国公世镇——归化日进、动乱渐弭；然暴藩苛索则民怨炸，甚或身死国丧（国库-15 · 精力-3）',
    terms: '银15·精力3',
    shown: land.status === 'annexed' && !land.fief,
    whyNot: whyNoLord(land) || whyNotPaid(PRICE),
    act: () => chooseLord(name),
  }),
})

function chooseLord(name: string): void {
  const land = dominionOf(name)
  if (!land || whyNoLord(land)) return closeModal()
  const princes = freePrinces().map(princeRow)
  const nobles = freeNobles().map(nobleRow)
  if (!princes.length && !nobles.length) return tip('无可遣之国公、藩王——亲王年长未就藩者、或世臣在京无差者，方可世镇。', 4200)
  modal({
    kind: 'enfeoffing',
    owner: name,
    title: `就藩世镇 · ${name}`,
    size: 'wide',
    lit: name,
    refresh: () => chooseLord(name),
    body: html`<p class="note">${name}新附，王化未深（归化 ${Math.round(land.guihua ?? 0)}）——遣亲王之国、或命国公世镇：归化日进、动乱渐弭。<b>贤藩抚民，暴藩激变</b>——暴虐者苛索无度，民怨沸腾，甚或为乱民所杀、身死国丧（皇威−5）。营邸之费国库−15、精力−3。</p>
      <p class="note">太祖命诸子守边，后来又亲自编了一本《纪非录》，专记他们在封地做过的事。</p>
      ${group(name, '亲王', princes)}${group(name, '世臣', nobles)}`,
  })
}
const group = (land: string, title: string, candidates: readonly Candidate[]): Markup | false =>
  candidates.length > 0 &&
  html`<h4>${title}</h4><div class="twos">${candidates.map(
    ({ key, name, line, persona, words }) =>
      html`<button class="deed" ${on('domEnfeoffDo', land, key)}><b>${name}</b><small>${line}<br><span class="${persona === '暴' ? 'down' : persona === '贤' && 'up'}">${words}</span></small></button>`,
  )}</div>`

const GREETINGS = { 贤: '贤王抚民，士民箪食以迎。', 暴: '其人素行不检……但愿不激民变。', 威: '威重之藩，边人畏服。', 庸: '' }

export function domEnfeoffDo(place: string, key: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  if (!land) return closeModal()
  const why = whyNoLord(land) || whyNotPaid(PRICE)
  if (why) return tip(why)
  const prince = freePrinces().find(({ id }) => key === `p_${id}`)
  const house = freeNobles().find(({ id }) => key === `n_${id}`)
  if (!prince && !house) return tip('其人已别有任用。')
  S.treasury -= 15
  S.energy -= 3
  land.guihua ??= 0
  gain(land, 'guihua', 3)
  close(name, prince ? sendPrince(prince, name, land) : sendNoble(house!, name, land))
}
function sendPrince(prince: PrinceRecord, land: string, record: DominionRecord) {
  const { id = '', name } = prince
  const persona = princePersona(prince)
  giveSeat(prince, land, 0.3)
  record.fief = { type: 'prince', id, name, persona }
  change({ wenguan: -5 })
  return { log: `命${name}就藩${land}`, said: `${name} 拜爵之国，就藩${land}——${GREETINGS[persona]}（归化+3、文官-5）`, ms: 4600 }
}
function sendNoble(house: NobleHouse, land: string, record: DominionRecord) {
  const name = headOf(house)
  leaveSeats(house)
  house.post = land
  record.fief = { type: 'noble', id: house.id, name, persona: noblePersona(house) }
  const first = _onceMark(house, 'chu')
  const byOldRight = house.id === 'qian' // it has always held the south-west
  change({ xungui: first ? 2 : 0, wenguan: byOldRight ? 0 : -5 })
  const moved = `归化+3${first ? '、勋贵+2' : ''}${byOldRight ? '' : '、文官-5'}`
  return { log: `命${name}世镇${land}`, said: `${name} 佩印世镇${land}——世臣守土，与国同休（${moved}）。`, ms: 4600 }
}

/** `warn` reprimands the lord, `recall` takes him back to the capital. */
export function domFiefAct(place: string, kind: 'warn' | 'recall'): void {
  const name = domKey(place)
  const land = dominionOf(name)
  if (!land?.fief) return
  const { name: lord, type } = land.fief
  if (kind === 'recall') {
    callHome(land)
    const said = `${lord} 奉诏还京——${name}士民遮道，或挽或送，人心不一。世镇既撤，其地治理还责守臣。其人还京听用${type === 'prince' ? '——可赴【东宫】再命就藩、或于【宗藩】择地另封' : ''}。`
    return close(name, { log: `召回${name}世镇${lord}`, said, ms: 4600 })
  }
  const why = whyNotWarned(land)
  if (why) return tip(why)
  land.fief.warned = _q4Now()
  loss(land, 'unrest', 4, 8)
  const said = `严旨申饬${lord}——敕使宣读之际，其府战栗谢罪，苛索稍敛（动乱−4，其行稍敛两季）。`
  close(name, { log: `申饬${name}世镇${lord}`, said, ms: 4200 })
}
export const whyNotWarned = ({ fief }: DominionRecord): string => (fief && isWarned(fief) ? '申饬未及两季——敕使方返，其行既敛，不必再敕。' : '')
