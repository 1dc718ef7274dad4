import type { OfficialRecord } from '../../../officials/register/official'
import { _q4Now } from '../../calendar'
import { change, fxText } from '../../effects'
import { clamp } from '../../keepers'
import { html, rich } from '../../markup'
import { call, ops } from '../../ops'
import { type Filled, memorial } from '../../shell/decision'
import { portrait } from '../../shell/pictures'
import { gain, loss, S } from '../../state'
import { portraitSrc } from '../portraits'
import { COUNSEL, COUNSEL_OPENING, WEI_BIO, WEI_CHOICES, WEI_CLOSING, WEI_OPENING, WEI_REPORTS, type WeiChoice } from '../wei-texts'

// The first decision of a reign: what becomes of the eunuch who ruled in the late emperor's name.

export function showWeiCase(): void {
  if (S.wei === 'pending') memorial({ tag: '崇祯奏疏', title: '登基第一案 · 魏忠贤', look: 'case', veil: 'dim', must: true, fill: call('weiCase') })
}

/** the faces of the four voices, in their order */
const FACES = ['gen_wen_m1', 'gen_wen_y2', 'gen_wu_m1', 'cao']

export function weiCase(): Filled | undefined {
  if (S.wei !== 'pending') return undefined
  return {
    speaker: { src: portraitSrc('wei', recordOfWei('keep')), name: '魏忠贤' },
    body: html`<p class="read">${rich(WEI_OPENING)}</p>
      <ul class="voices">${WEI_REPORTS.map(({ who, text }, i) => html`<li>${portrait(portraitSrc(FACES[i]!), who)}<b>${who}</b>：${rich(text)}</li>`)}</ul>
      <p class="read">${rich(WEI_CLOSING)}</p>`,
    // the figures hold as they stand, whatever the emperor's authority
    choices: WEI_CHOICES.map(({ id, text, hint, effect }) => ({ t: text, fx: fxText(effect), hint, act: call('weiChoice', id) })),
  }
}

export function weiChoice(id: WeiChoice['id']): void {
  const choice = WEI_CHOICES.find((row) => row.id === id)
  if (!choice || S.wei !== 'pending') return
  change(choice.effect)
  S.wei = choice.wei
  S.flags.weiPath = id
  S.flags.weiQ = _q4Now()
  CONSEQUENCES[id]()
  if (id !== 'kill') staysAtCourt(id)
  ops.syncNeiting?.()
  S.log.push(`登基：处置魏忠贤——${choice.text}`)
  clamp()
  memorial({ tag: '口授', title: '老奴有几句话', look: 'audience', fill: call('counsel', id) })
}

/** The outcome, and then the old servant at his side. He says what is needed now; the rest of it stands in the guide. */
const ABOUT_THE_POLICE = 3
export function counsel(id: WeiChoice['id']): Filled | undefined {
  const choice = WEI_CHOICES.find((row) => row.id === id)
  return {
    speaker: ops.senderOf?.('内廷', ''),
    body: html`${choice && html`<p class="read">${rich(choice.outcome)}</p>`}<p class="read">${rich(COUNSEL_OPENING)}</p><p class="entry">${rich(COUNSEL[ABOUT_THE_POLICE]!)}</p>`,
    choices: [{ t: '朕记下了' }],
  }
}

const CONSEQUENCES: Readonly<Record<WeiChoice['id'], () => void>> = {
  kill() {
    loss(S, 'intel', 12, 12)
    gain(S, 'partyHeat', 10)
    for (const official of S.officials) if (!official.dead && official.faction.split('·')[0] === '东林') gain(official, 'loyalty', 4)
  },
  press() {
    loss(S, 'intel', 4, 15)
    gain(S, 'partyHeat', 4)
  },
  keep() {
    gain(S, 'intel', 6, 150)
    for (const official of S.officials) if (!official.dead && !official.jailed) gain(official, 'graft', 3, 95)
  },
}

/** He keeps an office, and nobody goes after those who followed him. */
function staysAtCourt(id: 'press' | 'keep'): void {
  if (!S.officials.some((official) => official.id === 'wei')) {
    S.officials.push(recordOfWei(id))
    S.log.push(id === 'keep' ? '魏忠贤留任司礼监秉笔，仍提督东厂。' : '魏忠贤夺东厂印，留司礼监——其人仍在朝班。')
  }
  for (const official of S.officials) {
    if (official.dead || official.faction !== '阉余' || !/逆案|闲住/.test(official.pos)) continue
    if (official.pos === '革职闲住') continue // the emperor has dismissed him himself this very day
    official.pos = '候任京师'
    ops.cvAdd(official, '新君登极，未加深究——留京候命')
  }
  S.log.push('阉余诸臣留京候命，逆案未兴')
}
function recordOfWei(id: 'press' | 'keep'): OfficialRecord {
  return {
    id: 'wei',
    name: '魏忠贤',
    pos: id === 'keep' ? '司礼监秉笔太监·提督东厂' : '司礼监太监（东厂已夺）',
    faction: '宦官',
    persona: 'eunuch',
    ability: 80,
    loyalty: id === 'keep' ? 55 : 38,
    graft: 88,
    bio: WEI_BIO[id],
  }
}
