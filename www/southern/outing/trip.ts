import { change, type Effect, fxText, type Measure } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { html, type Markup, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { pick } from '../../core/random'
import { thousandths } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { _changeArmy } from '../../military/register/doors'
import { told } from '../../outing/play'
import { legitimacy } from '../clock/telling'
import { seatCity } from '../seat'
import type { CityChoice, CityScene } from './form'
import { giveBack, outing, TRIPS, tripsLeft } from './memory'
import { happeningNow, sceneOf } from './scenes'

// 朱老板 walks the city where his court sits: five walks a quarter, one thing on each.

export function nmMifu(): void {
  if (!southernScenario()) return ops.mifuHome()
  const memory = outing()
  if (!tripsLeft()) return tip('本季五趟已足——行在耳目纷纭，陛下之踪亦不可太露。', 3600)
  if (S.energy < 1) return tip('精力不济——微服亦是风尘，且回行宫歇息。')
  const fresh = happeningNow().filter(({ id }) => !own(memory.seen, id))
  if (!fresh.length) {
    memory.seen = {}
    return tip('这座城的大街小巷你都走过一遍了——新的一季，会有新的故事。')
  }
  const { id } = pick(fresh)
  memory.seen[id] = 1
  memory.now = id
  memory.used++
  change({ energy: -1 })
  clamp()
  ops.save?.()
  raise('southernStreet', id)
}

const frame = ({ picture, hour }: CityScene): Pick<Scene, 'tag' | 'title' | 'behind'> => {
  const title = `行在微服 · ${seatCity()}`
  return { tag: title, title, behind: [picture ?? (outing().used % 2 ? 'street_market' : 'street_lane'), hour ?? 'day'] }
}
const MUST = '人家还等着回话——择一而答，或回行宫。'

function southernStreet(id: string): Scene | undefined {
  const scene = sceneOf(id)
  if (!scene) return giveBack(id)
  return {
    ...frame(scene),
    must: MUST,
    body: told(`化名 朱老板 · 本季第 ${outing().used} / ${TRIPS} 趟`, scene.text),
    answers: [
      ...scene.choices.map((choice, i) => ({
        t: choice.t,
        hint: [fxText({ ...(choice.price && { treasury: -choice.price }), ...choice.fx }), choice.hint].filter(Boolean).join('——'),
        why: !!choice.price && choice.price > S.treasury && `国库不足 ${choice.price} 万两，买不下来。`,
        also: () => answered(id, i, choice),
      })),
      { t: '不多管，回行宫', also: () => void delete outing().now },
    ],
  }
}

function answered(id: string, i: number, { fx = {}, price = 0, also }: CityChoice): void {
  const memory = outing()
  delete memory.now
  const measures = [...new Set<Measure>([...(price ? (['treasury'] as const) : []), ...(Object.keys(fx) as Measure[])])]
  const before = measures.map(figure)
  const { zhengtong = 0, troops = 0, enemyRate: _, ...rest } = fx
  if (price) change({ treasury: -price })
  change(rest)
  if (zhengtong) legitimacy(zhengtong)
  if (troops) _changeArmy(troops)
  const moved: Effect = Object.fromEntries(measures.map((measure, at) => [measure, thousandths(figure(measure) - before[at]!)]))
  Object.assign(memory, { changed: fxText(moved), note: also?.() ?? '' })
  raise('southernAftermath', id, i)
}
const figure = (measure: Measure): number => S[measure] ?? 50

function southernAftermath(id: string, i: number): Scene | undefined {
  const scene = sceneOf(id)
  const choice = scene?.choices[i]
  if (!choice) return
  const { changed = '', note = '' } = outing()
  const below: Markup | false = (changed || note) !== '' && html`<p class="found">${changed}${changed && note && html`<br>`}${rich(note)}</p>`
  const left = tripsLeft()
  return {
    ...frame(scene),
    body: told('', choice.say, below),
    answers: [...(left ? [{ t: `再往别处转转（余 ${left} 趟）`, also: nmMifu }] : []), { t: '回行宫', closing: true as const }],
  }
}
scenes({ southernStreet, southernAftermath })
