import { guard } from '../core/guard'
import { clamp } from '../core/keepers'
import { html, type Markup, paragraphs, rich } from '../core/markup'
import { ops } from '../core/ops'
import { chance, random } from '../core/random'
import { raise, type Scene, scenes } from '../core/shell/scene'
import { own, S } from '../core/state'
import { pageOf } from './codex/pages'
import { openPage } from './codex/unlock'
import { choicesOf, eventOf, stepOf } from './events'
import { hasAdmitted } from './exposure'
import type { Here, Outcome, StreetChoice, StreetEvent, Words } from './form'
import { apply, costAndGain, measured, movedSince, written } from './gains'
import { comeBack, hereIn, meet, tripsLeft } from './memory'
import { ALL, type Hour, ZONES, type Zone } from './zones'

// One event, scene after scene. Each is a question of its own, so a killed app comes back to it; what has been said and what
// stood before the trip is kept with the reign.

const MUST = '人家还等着回话——择一而答，再往别处去。'
const read = (words: Words | undefined, here: Here): string => (typeof words === 'function' ? words(here) : (words ?? ''))

/** What can happen anywhere happens in the street, also on the way to a tea house. */
export const isOfTheHouse = ({ zone }: StreetEvent): boolean => zone.length > 0 && zone !== ALL
function pictureOf(zone: Zone, inside: boolean) {
  const { picture } = ZONES[zone]
  return picture === 'street_hall' && !inside ? 'street_lane' : picture
}

/** the frame of every window in the street */
export function inStreet({ zone, hour }: Here, name?: string, inside = true): Pick<Scene, 'tag' | 'title' | 'behind'> {
  const title = name ?? ZONES[zone].name + (hour === 'night' ? '·夜' : '')
  return { tag: title, title, behind: [pictureOf(zone, inside), hour] }
}
/** what leads there, small on the picture, and what is read */
export const told = (lead: string, text: Markup | string, below?: Markup | false): Markup =>
  html`${lead && html`<p class="note">${rich(lead)}</p>`}<div class="words">${typeof text === 'string' ? paragraphs(text) : text}${below}</div>`

/** Sets out: what was before is remembered, and the way there told. */
export function setOut(way: string): void {
  S.mifu.walk = { before: measured(), said: way, notes: [], step: 1 }
}
export function begin(event: StreetEvent, zone: Zone, hour: Hour): boolean {
  if (!event.again) S.mifu.seen[event.id] = 0
  return raise('street', event.id, 'start', zone, hour)
}

function street(id: string, step: string, zone: Zone, hour: Hour): Scene | undefined {
  const event = eventOf(id)
  const scene = event && stepOf(event, step)
  if (!scene) return
  const here = hereIn(zone, hour)
  const { said, step: n } = S.mifu.walk
  return {
    ...inStreet(here, undefined, isOfTheHouse(event)),
    must: MUST,
    body: told(n > 1 ? `${said}　<small>——第${'一二三四五六'[Math.min(n, 6) - 1]}折——</small>` : said, read(scene.text, here)),
    answers: choicesOf(scene, here).map((choice, i) => ({
      t: choice.t,
      hint: hintOf(choice, event.know ?? 1),
      why: (choice.price ?? 0) > S.neichu && (choice.poor ?? '囊中银两不够。'),
      also: () => answered(event, step, i, here),
    })),
  }
}
export function hintOf(choice: StreetChoice, known: number): string {
  const pages = (choice.page ?? []).filter((id) => !own(S.mifu.codex, id)).map((id) => `图鉴【${pageOf(id)?.name ?? ''}】`)
  const gains = [...costAndGain(choice, known), ...pages].join(' · ')
  return [gains, choice.hint].filter(Boolean).join('——')
}

function answered(event: StreetEvent, step: string, i: number, here: Here): void {
  const choice = choicesOf(stepOf(event, step)!, here)[i]!
  const { walk } = S.mifu
  if (step === 'start' && !event.again) S.mifu.seen[event.id] = i + 1
  if (choice.price) S.neichu -= choice.price
  walk.said =
    guard('street', () =>
      [choice, draw(choice.luck)]
        .map((outcome) => outcome && happen(outcome, here))
        .filter(Boolean)
        .join('\n'),
    ) ?? '（此事不了了之。）'
  clamp()
  if (choice.next) {
    walk.step++
    raise('street', event.id, choice.next, here.zone, here.hour)
    return
  }
  apply({ know: event.know ?? 1 })
  S.mifu.trip.push(`${ZONES[here.zone].name.replace(' ', '')}·${inShort(choice.t)}`)
  raise('aftermath', here.zone, here.hour, event.id)
}

/** as the city's window strings them together */
function inShort(words: string): string {
  const plain = words.replace(/[「」。！]/g, '')
  return plain.length > 9 ? `${plain.slice(0, 8)}…` : plain
}

function draw(luck: StreetChoice['luck']): Outcome | undefined {
  return luck && weighted(luck, ({ p }) => p ?? 1)
}
export function weighted<T>(all: readonly T[], weightOf: (one: T) => number): T {
  let left = random() * all.reduce((sum, one) => sum + weightOf(one), 0)
  for (const one of all) {
    left -= weightOf(one)
    if (left <= 0) return one
  }
  return all[0]!
}

function happen({ say, fx, page = [], meets, back, curio, also }: Partial<Outcome>, here: Here): string {
  const words = read(say, here)
  apply(fx)
  page.forEach(openPage)
  if (meets) meet(...meets)
  if (back) comeBack(...back)
  if (curio) {
    const { odds = 1, kind, name } = curio
    S.mifu.goods.push({ kind, name, real: chance(odds), ghost: odds < 1 })
    S.mifu.walk.notes.push(`得【${name}】，已入内库`)
  }
  const note = also?.()
  if (note) S.mifu.walk.notes.push(note)
  return words
}

// ---- when it is over

const HOME = { t: '回 宫', also: () => goOnTo('home') }
function aftermath(zone: Zone, hour: Hour, id = ''): Scene {
  const { before, said, notes } = S.mifu.walk
  const event = eventOf(id)
  const moved = movedSince(before).map(([measure, by]) => html`<span class="${by > 0 ? 'up' : 'down'}">${written(measure, by)}</span> `)
  const pages = S.mifu.pages.map((id) => `【${pageOf(id)?.name}】`).join('')
  const rest = html`<p class="found">${moved}${notes.map((note) => html`<br>${rich(note)}`)}${pages && html`<br>图鉴新启：${pages}`}</p>`
  return {
    ...inStreet(hereIn(zone, hour), '微服余波', !event || isOfTheHouse(event)),
    body: told('', said, (moved.length > 0 || notes.length > 0 || pages !== '') && rest),
    answers: hasAdmitted()
      ? [{ ...HOME, closing: true }]
      : [{ t: tripsLeft() ? '再逛逛' : '街上再站站', hint: tripsLeft() ? '' : '铺子还开着', closing: true, also: () => goOnTo('city') }, HOME],
  }
}
/** New pages of the codex are shown one by one, then the way leads on. */
export function goOnTo(where: 'city' | 'home'): void {
  S.mifu.pages = S.mifu.pages.filter(pageOf)
  if (S.mifu.pages.length) raise('newPage', where)
  else if (where === 'city') ops.mifuCity?.()
}
function newPage(where: 'city' | 'home'): Scene | undefined {
  const page = pageOf(S.mifu.pages[0] ?? '')
  if (!page) return
  const more = S.mifu.pages.length - 1
  return {
    ...inStreet(hereIn('liuli', 'day'), '图鉴新启 · 残页'),
    body: told('', html`<p class="stamp">朱印 · 已历</p><h3>【${page.name}】<small>${page.cat}</small></h3><p class="read">${page.text}</p>`),
    answers: [
      {
        t: `收入囊中${more > 0 ? `（还有 ${more} 页）` : ''}`,
        also() {
          S.mifu.pages.shift()
          goOnTo(where)
        },
      },
    ],
  }
}
scenes({ street, aftermath, newPage })
