import { change } from '../../../core/effects'
import { html } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { int, random } from '../../../core/random'
import { courtCity, inSouth, southernScenario } from '../../../core/reign/south'
import { flagsHold } from '../../../core/saves/check'
import { mark, number, register } from '../../../core/saves/shapes'
import { doneWith, whyNotPaid } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, own, S } from '../../../core/state'
import { isFresh } from '../../../core/wordings'
import { chooseLeader } from '../../../military/armies/falling/leaders'
import { weaken } from '../../../military/register/enemy'
import { PERSONAE_ALL, personaAlive, personaDefect, personaSide } from '../../personae/ledger'
import type { PersonaRecord } from '../../personae/record'
import type { OfficialRecord } from '../../register/official'
import { faceOf } from './face'
import { showWanguoPu } from './wall'

// An enemy whose heart wavers is sent gold and a letter. Once a year each; if it works, he serves the Ming from then on.

const PRICE = 10
const EFFORT = 4
const SEES_HEARTS = 70
const personaOf = (id: string): PersonaRecord | undefined => PERSONAE_ALL.find((persona) => persona.id === id)
const isEnemy = (persona: PersonaRecord): boolean => ['qing', 'rebel'].includes(personaSide(persona))
export const hasTurned = ({ id }: PersonaRecord): boolean => !!own(S.flags.personaDefect ?? {}, id)
const isCaptive = ({ name }: PersonaRecord): boolean => !!S.prisoners?.some((captive) => captive.name === name)

export const wavers = (persona: PersonaRecord): boolean =>
  S.intel >= SEES_HEARTS && isEnemy(persona) && !isCaptive(persona) && (persona.lo ? persona.lo < 40 : persona.a < 85)
export const triedThisYear = ({ id }: PersonaRecord): boolean => own(S.flags.personaFlipCd ?? {}, id) === S.year

/** in whole percent */
function _flipChance({ lo = 50 }: Pick<PersonaRecord, 'lo'>): number {
  return Math.min(80, Math.max(10, Math.round(15 + (S.intel - SEES_HEARTS) * 0.8 + Math.max(0, 50 - lo) * 0.4)))
}
export function whyNoTurning(persona: PersonaRecord): string {
  if (hasTurned(persona)) return '其人已归明——档已移录，不须再间。'
  if (!isEnemy(persona) || !personaAlive(persona) || isCaptive(persona)) return '此人无隙可遣。'
  return triedThisYear(persona) ? '今岁已试过一次——打草惊蛇，且待来年。' : ''
}
const whyNoEnvoy = (): string => whyNotPaid({ neichu: PRICE, energy: EFFORT })

export function personaFlipAsk(id: string): void {
  const persona = personaOf(id)
  if (!persona) return
  const why = whyNoTurning(persona)
  if (why) return tip(why)
  raise('turning-enemy', id, Number(isFresh(COBBLER)))
}
/** one man, not everybody's envoy */
const COBBLER = '扮作修鞋的，金子打成鞋钉，密书缝在靴底'
function turningEnemy(id: string, told = 1): Scene | undefined {
  const persona = personaOf(id)
  if (!persona || whyNoTurning(persona)) return
  const odds = _flipChance(persona)
  const isQing = personaSide(persona) === 'qing'
  return {
    tag: '厂卫 · 行间',
    title: `遣间策反 · ${persona.name}`,
    picture: '',
    speaker: { src: faceOf(persona), name: persona.name },
    body: html`<p class="read">厂卫密注：此人心志有隙。</p>
      <p class="read">死士一名，${told ? COBBLER : '携金与密书'}，许以归明之日授官如故。他的家小已接进${courtCity()}。${!!told && '问他还要什么，他说要一双好走的鞋，回来时穿。'}</p>
      <ul class="note">
        <li>· 成算约 <b>${odds}%</b>（厂卫耳目 ${S.intel}）</li>
        <li>· 成：其人来归，尽吐其主虚实（耳目+3、皇威+1），${isQing ? '敌廷自此自疑' : '贼营自此相猜'}</li>
        <li>· 败：耳目−5，今岁不可再图</li>
        <li>· <b>一人一岁，只可一试</b></li>
      </ul>`,
    answers: [
      { t: '且按下不表', closing: true, also: showWanguoPu },
      { t: '遣死士携金入其幕', hint: `内帑−${PRICE} · 精力−${EFFORT} · 成算约 ${odds}%`, why: whyNoEnvoy(), also: () => personaFlipDo(id) },
    ],
  }
}
scenes({ 'turning-enemy': turningEnemy })

export function personaFlipDo(id: string): void {
  const persona = personaOf(id)
  if (!persona) return
  const why = whyNoEnvoy() || whyNoTurning(persona)
  if (why) return tip(why)
  const odds = _flipChance(persona)
  S.flags.personaFlipCd = { ...S.flags.personaFlipCd, [id]: S.year }
  change({ neichu: -PRICE, energy: -EFFORT })
  const [said, ms] = random() * 100 < odds ? ([comeOver(persona), 6600] as const) : ([betrayed(persona), 4800] as const)
  doneWith({ said, ms }, showWanguoPu)
}
function betrayed({ name }: PersonaRecord): string {
  change({ intel: -5 })
  S.log.push(`遣间 ${name} 事泄`)
  return `事泄了——${name} 缚我间使，献于其主。重金没于水，死士无归（耳目−5）。彼方戒备益深，今岁不可再图此人。`
}

function comeOver(persona: PersonaRecord): string {
  const { id, name } = persona
  const isQing = personaSide(persona) === 'qing'
  personaDefect(id, 'ming')
  change({ intel: 3, authority: 1 })
  S.log.push(`遣间策反 ${name} 归明`)
  const joined = join(persona) // before his band looks for another leader
  const shaken = isQing ? shakeCourt(name) : shakeBand(name)
  return [
    `间使回报：${name} 受书泣拜，斫案起誓——<b>反正归明！</b>其幕中图籍、其主之虚实，尽数落入市井缇骑之手（耳目+3、皇威+1）。${isQing ? `${inSouth() ? '北边' : '沈阳'}闻之，诸王相猜——敌廷自此多疑。` : '贼营闻之，群雄相猜——其主自此不敢深信人。'}`,
    shaken,
    joined,
    '【万国人物谱】其档已移录「反正归明」。',
  ]
    .filter(Boolean)
    .join('<br>')
}

function shakeCourt(name: string): string {
  const notes: string[] = []
  const southern = southernScenario() && ops.NM_QING_GENS?.find((general) => general.name === name)
  if (southern) {
    S.flags[`nmdefect_${southern.id}`] = 1
    notes.push('清方将帅之册，自此无其名——南征诸军，不复见其旗。')
  }
  if (ops.QING_GENS.some((general) => general.name === name)) {
    S.flags._qingGensOut = { ...S.flags._qingGensOut, [name]: 1 }
    notes.push(`其部亲兵图册尽出——${inSouth() ? '河上' : '塞上'}诸役，不复为此人奔走。`)
  }
  if (weaken(S.forces.qing, 0.3, 1)) notes.push('敌廷自疑，军中部署连夜更张（敌势小挫）。')
  return notes.join('')
}
/** His men find another leader, and some of them go home. */
function shakeBand(name: string): string {
  const band = Object.values(S.forces.rebels).find((rebels) => rebels.leader === name || rebels.name.includes(name))
  if (!band) return ''
  weaken(band, band.men * 0.2)
  loss(band, 'support', 10, 10)
  if (band.leader === name) chooseLeader(band)
  return '其营旧部闻之，军心浮动——贼势为之一衰。'
}

const PRINCE_OF_JIN = 'liDingguo'
function join(persona: PersonaRecord): string {
  const { id, name, role, a, bio, p } = persona
  const officialId = `flip_${id}`
  if (S.officials.some((official) => official.id === officialId || (official.name === name && !official.dead))) return ''
  const official: OfficialRecord = {
    id: officialId,
    name,
    pos: '候任京师',
    faction: role === 'wu' ? '军门' : '中立',
    persona: 'able',
    ability: Math.min(92, Math.max(40, a)),
    loyalty: 45 + int(0, 15),
    graft: 10 + int(0, 15),
    born2: '反正',
    pin: 5,
    exp: 20,
    ...(p && { face: p }),
    bio: `${bio}——遣间反正，弃暗投明。其主既恨之，归明乃其生路。`,
  }
  S.officials.push(official)
  const joined = '其人已间道至阙下——【官员·候任】册中可见：文可铨注、武可授军（忠始未孚，宜先结其心）。'
  if (id !== PRINCE_OF_JIN) return joined
  Object.assign(official, { jue: { hao: '晋', rank: '王' }, pos: '晋王·候任听宣' })
  gain(official, 'loyalty', 15)
  return `${joined}<br>诏封${name}为<b>晋王</b>。册宝未成，他先问旧部的粮走到了哪里。`
}

flagsHold({ personaFlipCd: register(number), _qingGensOut: register(mark) })

declare module '../../../core/state' {
  interface Flags {
    /** the year in which the secret police last tried to turn him */
    personaFlipCd: Record<string, number>
    /** enemy generals who have come over, by name */
    _qingGensOut: Record<string, 1>
    [commander: `nmdefect_${string}`]: 1
  }
}
