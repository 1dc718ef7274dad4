import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { leftBehind } from '../../../core/reign/lands'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { khanOfTheQing } from '../../../realm/foreign/khan'
import type { EnemyArmy } from '../../register/army'
import { _rebFog, bands, camps, ledBy, wallsOf } from '../../register/enemy'
import { _kindLabel } from '../../register/kinds'
import { bar } from './card'

// Who stands against the realm, inside it and beyond the wall.

type Enemy = EnemyArmy & { label?: string; kind?: string; prov?: string; morale?: number; note?: string }

export function rebels(): Markup {
  const lairs = camps()
  const seats = Object.entries(S.provinces).flatMap(([name, { base }]) =>
    base && !leftBehind(name) && !lairs.some(({ prov }) => prov === name) ? name : [],
  )
  const abroad = bands()
  const news = toldOnce()
  return html`${
    lairs.length > 0 &&
    html`<p class="entry red">贼之<b>老营</b>盘踞：${lairs.map((camp) => `${camp.prov}（寨势「${wallsOf(camp)}」）`).join('、')}。老营是贼的巢穴，与在野流窜之贼是两码事——在野贼众杀尽，巢穴犹在，过几季复聚。${lairs.every(({ prov }) => leftBehind(prov)) ? '巢在陷地，北伐复京之后方能除根。' : '除根：点开该省【平叛】→【攻毁老营】（本省驻军≥2万），寨势连破则毁。'}</p>`
  }${seats.length > 0 && html`<p class="entry red">贼又据${seats.join('、')}设官征粮，分股四出。除根：点开该省【平叛】，捣其巢穴。</p>`}${
    abroad.length
      ? html`<div class="armies">${abroad.map(([province, band]) =>
          enemy(
            { prov: province, ...band, note: news(band.note ?? '流窜之寇，裹挟饥民——宜早剿之。') },
            ledBy(band) ?? (band.name || '草泽豪强'),
            _rebFog(band).brief,
          ),
        )}</div>`
      : html`<p class="note">${nobodyAbroad()}</p>`
  }`
}

/** A court in exile has no quiet realm; the western rebels hold land of their own, and are no band. */
function nobodyAbroad(): string {
  const west = Object.keys(S.provinces).filter((name) => S.provinces[name]!.daxi)
  if (west.length) return `大西据${west.join('、')}称号——赴【军务▾·军机处】誓师讨逆。`
  return inSouth() ? '境内无大股流寇。' : '宇内暂靖，无大股反寇——居安思危。'
}

/** Several bands may have come in the same way: how it was is told of the first, of the others only whence they came. */
function toldOnce(): (note: string) => string {
  const told = new Set<string>()
  return (note) => {
    const whence = note.split(/[，。—]/, 1)[0]!
    const tale = note.slice(whence.length)
    if (tale && told.has(tale)) return `${whence}。`
    told.add(tale)
    return note
  }
}

export function beyondTheWall(): Markup {
  const { qing } = S.forces
  if (!(qing?.men > 0)) return html`<p class="note">建州之患已绝——关外再无成建制的旗兵。</p>`
  return html`<div class="armies">${enemy(qing, khanOfTheQing())}</div>`
}

function enemy(
  { name, label, kind, men, prov, supply, morale, support, note }: Enemy,
  commander?: string,
  seen: string | number = fmtN(men),
): Markup {
  return html`<div class="army foe-card"><span class="men">${seen}</span><strong>${name}</strong>${label && ` · ${label}`}${kind && ` · ${_kindLabel(kind)}`} · ${prov ?? '在营'}${commander && html` · 统帅 <b>${commander}</b>`}
    <span class="bars">${bar('补给', supply)}${morale === undefined ? bar('人心', support) : bar('士气', morale)}</span>${note && html`<p class="note">${note}</p>`}</div>`
}
