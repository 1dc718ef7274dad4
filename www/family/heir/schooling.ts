import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { int, pick, random } from '../../core/random'
import { within } from '../../core/reign/figures'
import { carryOut, type Deed, type Price, shownDeed } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { _princeGrow } from '../children/growth'
import { princeAge, temperOf } from '../children/house'
import type { PrinceRecord } from '../person'
import { backersOf, isContender, sonOf } from './contest'
import { isRegent } from './regent'
import { alienate, bring, move, type Outcomes, prestigeOf, qualityOf, stir, told } from './standing'

// What his father has a grown son do: answer, act for him, or stand and listen.

export const whyAway = (prince: PrinceRecord): string | false => isRegent(prince) && '监国在外——且待还京。'

// ---- he is asked

interface Theme {
  name: string
  question: string
  value: (prince: PrinceRecord) => number
  /** how it looks when he can, and when he can't: most are answered in words */
  shown?: readonly [well: string, badly: string]
}
const THEMES: readonly Theme[] = [
  { name: '经史', question: '试讲「其身正，不令而行」', value: ({ talent = 40 }) => talent },
  { name: '骑射', question: '校场三箭', value: (prince) => qualityOf(prince, 'martial'), shown: ['箭箭中的', '箭箭落空'] },
  { name: '钱谷', question: '对太仓岁入几何、诸镇岁饷几何', value: ({ talent = 40, persona }) => talent + (persona === '聪慧' ? 10 : 0) },
]
export const examining = (prince: PrinceRecord): Deed => ({
  name: '召见考校',
  price: { energy: 4 },
  hint: '称旨则人望、亲谊、文治皆长',
  whyNot: whyAway(prince),
  act() {
    const { name: theme, question, value, shown: [well, badly] = ['对答如流', '嗫嚅半晌'] } = pick(THEMES)
    const asked = `考校${theme}：${prince.name}${question}——`
    const passed = value(prince) + int(0, 39) >= 70
    _princeGrow(prince, 'talent', passed ? 2 : 1)
    if (!passed) {
      move(prince, { prestige: -1 })
      return { said: `${asked}${badly}，未能称旨。还得用工夫。`, ms: 3600 }
    }
    const rides = theme === '骑射' ? within(90 - qualityOf(prince, 'martial'), 0, 3) : 0
    move(prince, { prestige: 3, bond: 3, martial: rides })
    return { said: `${asked}${well}，陛下龙颜大悦。文治${prince.talent}、人望${prestigeOf(prince)}。`, ms: 4000 }
  },
})
export const princeKao = (id: string): void => order(id, examining)

// ---- he is scolded before the court

export const rebuking = (prince: PrinceRecord): Deed => ({
  name: '训 斥',
  hint: '夺嫡之渐-1 · 人望-4、亲子之谊-2——其党同受其辱',
  whyNot: whyAway(prince),
  act() {
    move(prince, { prestige: -4, bond: -2 })
    for (const party of backersOf(prince)) alienate(party, 3)
    stir(-1)
    return { said: `廷前训斥——${prince.name} 惶恐谢罪，其党羽亦皆敛迹。人望 ${prestigeOf(prince)}。` }
  },
})
export const princeXun = (id: string): void => order(id, rebuking)

export function order(id: string, deed: (prince: PrinceRecord) => Deed | false): void {
  const prince = sonOf(id)
  if (prince && isContender(prince)) carryOut(deed(prince), ops.openDonggong)
}

// ---- he is sent in his father's place

interface Errand {
  price?: Price
  /** what his nature makes easier, or harder */
  bonus: (prince: PrinceRecord) => number
  done: Outcomes
  failed: Outcomes
}
const suits =
  (persona: string): Errand['bonus'] =>
  (prince) =>
    prince.persona === persona ? 10 : 0
const ERRANDS: Readonly<Record<string, Errand>> = {
  赈灾: {
    price: { grain: 10 },
    bonus: suits('仁厚'),
    done: { realm: { people: 2 }, own: { prestige: 6 } },
    failed: { realm: { people: -2 }, own: { prestige: -5 } },
  },
  审案: {
    bonus: suits('聪慧'),
    done: { realm: { authority: 1 }, own: { prestige: 5 } },
    failed: { realm: { wenguan: -3 }, own: { prestige: -4 } },
  },
  劳军: {
    bonus: suits('英武'),
    done: { realm: { army: 2 }, own: { prestige: 5, martial: 3 } },
    failed: { realm: { army: -2 }, own: { prestige: -3 } },
  },
  代祭: {
    bonus: ({ virtue = 40 }) => Math.floor((virtue - 40) / 2),
    done: { realm: { authority: 2 }, own: { prestige: 4 } },
    failed: { realm: { authority: -2 }, own: {} },
  },
}
const oddsOf = (prince: PrinceRecord, { bonus }: Errand): number => within(45 + Math.floor((prince.talent ?? 40) / 2) + bonus(prince), 20, 85)

const MAN = 20
export const sending = (prince: PrinceRecord): Deed => ({
  name: '命其办差',
  terms: '每年一差',
  hint: '赈灾、审案、劳军、代祭——办成长人望，偾事损朝廷',
  whyNot:
    whyAway(prince) ||
    (prince.banYear === S.year && `${prince.name} 本年已遣过一次差——${princeAge(prince) < MAN ? '少年人，不可拔苗助长' : '来岁再遣'}。`),
  act: () => princeBanModal(prince.id),
})

export function princeBanModal(id: string): void {
  const prince = sonOf(id)
  if (!prince || !isContender(prince)) return ops.openDonggong()
  const { name } = prince
  const persona = temperOf(prince)
  modal({
    kind: 'errands',
    owner: id,
    title: '命其办差',
    label: `命 ${name} 办差`,
    refresh: () => princeBanModal(id),
    back: () => ops.openDonggong(id),
    body: html`<h3>命 ${name} 办差</h3>
      <p class="read">办差是一场赌，赌的是他的性子${persona && html`：<b>${persona}</b>`}。差使派出去，天下人看的是他，记的是陛下。</p>
      ${Object.keys(ERRANDS).map((task) => shownDeed(on('princeBanDo', id, task), errand(prince, task)!))}`,
  })
}

function errand(prince: PrinceRecord, task: string): Deed | undefined {
  const row = own(ERRANDS, task)
  if (!row) return
  const { price, done, failed } = row
  const odds = oddsOf(prince, row)
  const { name } = prince
  return {
    name: task,
    price,
    hint: `胜算约${odds}% · 成：${told(done)} · 败：${told(failed)}`,
    whyNot: sending(prince).whyNot || (S.grain < (price?.grain ?? 0) && '漕粮不足十万石，赈灾无米——此差遣不得。'),
    act() {
      prince.banYear = S.year
      const won = random() * 100 < odds
      bring(prince, won ? done : failed)
      const said = won ? `${name}办${task}差有成，中外称善——人望 ${prestigeOf(prince)}。` : `${name}办${task}差偾事，言官交章——陛下还须替他收拾。`
      return { said, log: `${name}办差：${task}${won ? '有成' : '偾事'}`, ms: 4200 }
    },
  }
}
export const princeBanDo = (id: string, task: string): void => order(id, (prince) => errand(prince, task) ?? false)
