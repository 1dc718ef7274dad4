import { applyEffect, change, type Effect } from '../../core/effects'
import { bump, clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { migrateTech, tec } from '../../core/reign/reforms'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { isFree } from '../../officials/register/out-of-office'
import { _lawRecord } from './laws'
import { isLaw, pickedOf, type Standing } from './rules'
import { charged, measureAt, noteOf, type Place, type ReformEffect, type ReformMeasure, TECH_TREE } from './table'

// A measure becomes law: it is paid, entered, and does at once what it can.

interface Terms extends Pick<Standing, 'way' | 'points' | 'silver'> {
  /** how it came through the court */
  passed?: string
}

export function buyTech(place: Place, { way, points, silver, passed = '' }: Terms): void {
  const measure = measureAt(place)
  if (!measure || isLaw(place)) return
  migrateTech()
  const { name, effect } = measure
  const { branch, level, at } = place
  const branchName = TECH_TREE[branch]!.name
  const extra = way === 'jian'

  S.tech.points -= points
  change({ treasury: -silver })
  const picked = [...pickedOf(place), at]
  S.tech.picks![branch] = { ...S.tech.picks![branch], [level]: picked }
  bump('tech')
  _lawRecord(measure, place)
  const gains = _techApplyN(effect)
  S.log.push(`新政·${branchName}【${name}】${extra ? `兼采诏行（倍银${silver}）` : `诏行（耗银${silver}）`}`)
  ops._sjLog(`新政·${branchName}【${name}】诏行`)
  clamp()
  const paid = extra ? `兼采已行（格致点二枚、倍银${silver}万）` : `已行（耗推行银${silver}万）`
  const atOnce = gains.length ? ` · 即时 ${gains.join('、')}` : ''
  const more = [untold(measure), extra && '本级三术俱备，毫发无憾。'].filter(Boolean).join('——')
  tip(`新政【${name}】${paid}${passed}${atOnce}。${more}`, extra ? 4600 : 4200)

  const completed = !extra && picked.length === 2
  if (completed) S.tech.tree[branch] = level + 1
  ops.save?.()
  if (completed) tellOfLevel(branch)
  else ops.showTech()
}

function tellOfLevel(branch: string): void {
  const { name, levels } = TECH_TREE[branch]!
  const reached = tec(branch)
  modal({
    kind: 'reform-level',
    title: '格致精进',
    size: 'small',
    dismiss: ops.showTech,
    body: html`<p class="read">【${name}】采二得中，精进至 ${reached} 级${reached < levels.length ? '——下一级三术已可研。' : '。'}</p>
      <p class="read">本级余下一术未舍——可随时以二点倍银【兼采】之。</p>`,
    acts: html`<button class="btn main" ${on('showTech')}>知道了</button>`,
  })
}

// ---- what it does at once

const FAVOURS = { people: '民心', army: '军心', wenguan: '文官', gentry: '士绅', foreign: '外夷' } as const
const GAINS = ['treasury', 'grain', ...Object.keys(FAVOURS)]
/** what it brings besides its gains, and from now on */
const untold = (measure: ReformMeasure): string =>
  noteOf({ ...measure, effect: Object.fromEntries(Object.entries(measure.effect ?? {}).filter(([key]) => !GAINS.includes(key))) })
const signed = (label: string, by: number): string[] => (by ? [`${label}${by > 0 ? '+' : ''}${by}`] : [])

/** Returns what it has brought. */
export function _techApplyN(effect: ReformEffect = {}): string[] {
  const { treasury, grain } = S
  const { techPoints = 0, fort2, provTroops = 0, unrestDown = 0, shaanxiDown = 0, graftDown = 0, intel = 0, ...rest } = effect
  const granted = Object.fromEntries(Object.entries(rest).filter(([key, by]) => !charged(key, by))) as Effect
  applyEffect(granted)
  gain(S, 'intel', intel, 150)
  S.tech.points += techPoints
  if (fort2) fortifyCapital()
  for (const province of Object.values(S.provinces)) {
    loss(province, 'unrest', unrestDown, 5)
    if (provTroops) province.troops = province.troops?.replace(/(\d+(?:\.\d+)?)万/, (_, men) => `${fmtN(Number(men) + provTroops)}万`)
  }
  loss(S, 'shaanxi', shaanxiDown)
  for (const official of graftDown ? S.officials.filter(isFree) : []) {
    official.graft ??= 25
    loss(official, 'graft', graftDown)
  }
  return [
    ...signed('太仓', fmtN(S.treasury - treasury)),
    ...signed('漕粮', fmtN(S.grain - grain)),
    ...Object.entries(FAVOURS).flatMap(([key, label]) => signed(label, granted[key as keyof typeof FAVOURS] ?? 0)),
  ]
}
/** wherever the court sits: Peking may be the enemy's */
function fortifyCapital(): void {
  const capital = S.provinces[ops.seatProvince()]
  if (!capital) return
  capital.fort ??= 1
  gain(capital, 'fort', 2, 10)
}
