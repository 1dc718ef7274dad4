import type { Deed } from '../../../core/shell/deed'
import './camp.css'
import { change } from '../../../core/effects'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { forgetWith, S } from '../../../core/state'
import { unitOf } from '../../register/doors'
import { foundUnit } from '../../register/founding'
import { addArms } from '../../register/moving'
import { forAll, ordered } from '../roster/action'
import { gatheringProvince } from '../roster/own-actions'
import { tenths } from '../words'
import { armyRoom } from './refill'
import { inPool, takeFromCamp } from './reserve'

// A corps of foot, horse and guns in the proportions that the emperor chooses: from the reserve camp as far as it has trained
// men, the rest raised on the spot.

interface Arm {
  name: string
  /** silver for ten thousand who are raised on the spot */
  fresh: number
  /** what they take from the arsenal besides */
  needs: string
}
const ARMS = {
  bu: { name: '步军', fresh: 4, needs: '' },
  qi: { name: '骑兵', fresh: 6, needs: ' + 战马0.9万/万' },
  pao: { name: '炮军', fresh: 8, needs: ' + 火器0.15万/万' },
} as const satisfies Record<string, Arm>
type ArmKind = keyof typeof ARMS
const KINDS = Object.keys(ARMS) as ArmKind[]

const none = (): Record<ArmKind, number> => ({ bu: 0, qi: 0, pao: 0 })
let picked = none()
forgetWith(() => {
  picked = none()
})

const trained = (kind: ArmKind): number => tenths(inPool(kind, 'ok'))

interface Plan {
  men: number
  silver: number
  ma: number
  huo: number
  fresh: Record<ArmKind, number>
  whyNot: string
}
function plan(): Plan {
  const fresh = none()
  let silver = 0
  for (const kind of KINDS) {
    const used = Math.min(picked[kind], trained(kind))
    fresh[kind] = fmtN(picked[kind] - used)
    silver += used * 2 + fresh[kind] * ARMS[kind].fresh
  }
  const men = fmtN(KINDS.reduce((sum, kind) => sum + picked[kind], 0))
  const costs = { silver: Math.ceil(fmtN(silver)), ma: fmtN(fresh.qi * 0.9), huo: Math.round(fresh.pao * 15) / 100 }
  return { men, fresh, ...costs, whyNot: whyNotFormed(men, costs) }
}
function whyNotFormed(men: number, { silver, ma, huo }: { silver: number; ma: number; huo: number }): string {
  const room = Math.max(0, armyRoom())
  if (men < 1) return '混成军合计至少一万。'
  if (room < men) return `营伍兵额${room ? `上限所余仅 ${room} 万` : '已至上限'}——先裁冗，或减编此军。`
  if (ma > S.arms.ma) return `现募骑兵须战马 ${ma} 万匹——武库现存 ${fmtN(S.arms.ma)} 万，不足。赴【军械局】购马，或减骑增步。`
  if (huo > S.arms.huo)
    return `现募炮军须火器 ${huo} 万具——武库现存 ${fmtN(S.arms.huo)} 万，不足。${ops.forgeWaits() ? '赴【军械局】开炉赶造' : '待兵仗局造械'}，或减炮。`
  return S.treasury < silver ? `国库不足 ${silver} 万两——成军之费无出。` : ''
}

const NUMERALS = ['贰', '叁', '肆', '伍', '陆', '柒', '捌', '玖', '拾']
/** The next of its line whose name nobody bears. */
function nextName(): string {
  let before = S.forces.ming.filter(({ kind, _garrison }) => kind === 'hun' && !_garrison).length
  const nameAfter = (count: number): string => (count ? `御营混成军·${NUMERALS[count - 1] ?? `其${count + 1}`}` : '御营混成军')
  while (S.forces.ming.some(({ name }) => name === nameAfter(before))) before++
  return nameAfter(before)
}

forAll({
  formHunjunAsk: (): Deed => ({
    name: '新立一军',
    hint: '自预备营择步骑炮配比，新编成一军（番号不限一军，可【赐名】）· 训成不足可现募（价昂扣械）· 战力行军械需随配比',
    act() {
      picked = none()
      showCorps()
      if (fmtN(KINDS.reduce((sum, kind) => sum + trained(kind), 0)) < 1)
        tip('预备营无训成之卒——此军将全数现募：价昂且骑扣战马、炮扣火器（自武库出），成军士气稍低。国库武库不充者，先【督训】营中屯卒再来。', 4600)
    },
  }),
})

function showCorps(): void {
  const { men, silver, fresh, whyNot } = plan()
  const onTheSpot = KINDS.filter((kind) => fresh[kind] > 0).map((kind) => `${ARMS[kind].name[0]}现募${fresh[kind]}万`)
  modal({
    kind: 'army-corps',
    title: '编练混成军',
    look: 'army-corps',
    back: () => ops.showForces(),
    refresh: showCorps,
    body: html`<p class="read">步为骨干，骑利野战，炮利攻坚；战力、械需皆随配比，行军则以步炮之缓为准。合计至少一万，占营伍之额；日后补员，仍照初立之比。</p>
      ${KINDS.map(row)}
      <p class="entry">合计 <b>${men}</b> 万 · 成军之费 <b>${silver}</b> 万两${onTheSpot.length > 0 && `（${onTheSpot.join('·')}）`}</p>`,
    acts: html`<button class="btn" ${on('showForces')}>且慢</button><button class="btn main" ${on('formHunjunDo')} ${barred(whyNot)}>编练成军</button>`,
  })
}
function row(kind: ArmKind): Markup {
  const { name, fresh, needs } = ARMS[kind]
  const ready = trained(kind)
  const step = (by: number): Markup =>
    html`<button class="btn" aria-label="${name}${by > 0 ? '增' : '减'}五千" ${on('_hunAdj', kind, by)} ${barred(by < 0 && !(picked[kind] > 0) ? `${name}尚未择兵。` : '')}>${by > 0 ? '+0.5' : '−0.5'}</button>`
  return html`<div class="entry arm"><p><b>${name}</b><small> 营中训成 ${ready} 万${ready < 0.5 && ` · 现募：银${fresh}万/万${needs}`}</small></p>${step(-0.5)}<output>${picked[kind]} 万</output>${step(0.5)}</div>`
}

export function _hunAdj(kind: ArmKind, by: number): void {
  if (!KINDS.includes(kind)) return
  picked[kind] = Math.max(0, fmtN(picked[kind] + by))
  showCorps()
}

export function formHunjunDo(): void {
  const { men, silver, ma, huo, fresh, whyNot } = plan()
  if (whyNot) return tip(whyNot, 4200)
  const raw = KINDS.some((kind) => fresh[kind] > 0)
  const mix = picked
  picked = none()
  change({ treasury: -silver })
  addArms(S.arms, { jia: 0, huo: -huo, ma: -ma })
  for (const kind of KINDS) takeFromCamp(kind, 'ok', mix[kind] - fresh[kind])
  foundUnit({
    id: freeId(),
    name: nextName(),
    kind: 'hun',
    men,
    mix,
    prov: gatheringProvince(),
    morale: raw ? 48 : 58,
    supply: 55,
    _recruited: 1,
    note: `步骑炮混编之军——步为骨干、骑驰两翼、炮轰坚城；战力、行军、械需皆随配比。${raw ? '（部伍半系现募，未经督训，宜加操练）' : ''}`,
  })
  ordered({
    log: `编练混成军 ${men}万（步${mix.bu}·骑${mix.qi}·炮${mix.pao}${raw ? '·含现募' : ''}）`,
    said: `混成军编练成——步 ${mix.bu} · 骑 ${mix.qi} · 炮 ${mix.pao} 万，凡 ${men} 万${raw ? '（内有现募之卒，士气稍低，发饷操练自振）' : ''}。可【赐名】立其号、【调械】精其养。`,
    ms: 4600,
  })
}
function freeId(): string {
  let at = Date.now()
  while (unitOf(`hun_${at.toString(36)}`)) at++
  return `hun_${at.toString(36)}`
}
