import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { html, type Markup } from '../../../core/markup'
import { offer, ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { percent } from '../../../core/reign/figures'
import { type Deed, tired } from '../../../core/shell/deed'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { generalOf } from '../../../officials/register/posting'
import { commanderOf } from '../../nobles/monitors'
import type { ArmyUnit } from '../../register/army'
import { lose, unitOf } from '../../register/doors'
import { _ghostOf, countedMen, realMen } from '../../register/quality'
import { _forceBookMen, _forceDrawn, hundredths } from '../../register/strength'
import { forAll, forOne, ordered } from '../roster/action'
import { notNow } from '../words'

// A censor calls the roll: whoever does not answer stands in the book alone, and somebody has drawn his pay. A unit is mustered
// once a year. Its places stay open when the ghosts are struck off.

const mustered = (unit: ArmyUnit): boolean => unit._verY === S.year
const missing = (unit: ArmyUnit): number => hundredths(unit.men - realMen(unit))
const isShort = (unit: ArmyUnit): boolean => missing(unit) > 0
const sumOf = (units: readonly ArmyUnit[], of: (unit: ArmyUnit) => number): number => hundredths(units.reduce((sum, unit) => sum + of(unit), 0))

/** prosecuted, fined, overlooked, or found whole */
const WORDS = { zui: '治罪', feng: '罚俸', rong: '姑容', honest: '嘉实' } as const
type Disposition = keyof typeof WORDS

// ---- what each decision does

/** silver that is recovered for the men who were never there */
const recovered = (men: number, silver: number): number => Math.max(1, Math.round(men * silver))
const PROSECUTED = 1.2
const FINED = 0.6

/** Returns the silver recovered. */
function strikeGhosts(unit: ArmyUnit, silver: number, anger: number): number {
  const ghosts = missing(unit)
  lose(unit, ghosts)
  unit.ghost = 0
  loss(unit, 'morale', anger, 10)
  return recovered(ghosts, silver)
}
function overlook(unit: ArmyUnit): void {
  unit.ghost = Math.max(0, Math.round((_ghostOf(unit) - 0.05) * 1000) / 1000)
  gain(unit, 'morale', 2)
}

/** Officers who lived on a padded roll may raise the camp. Returns what is told of it. */
function riot(unit: ArmyUnit, ghosts: number): string {
  if (ghosts < 0.18 || !chance(0.2)) return ''
  const dead = lose(unit, 0.4, 0.1)
  loss(unit, 'morale', 8, 8)
  const province = S.provinces[unit.prov ?? '']
  if (province) gain(province, 'unrest', 8)
  return `鼓噪——素来靠空额过活的把总们煽兵闹事，弹压始定：再折 ${dead} 万，${unit.prov || '驻在地'}民心动荡。`
}

// ---- one unit

function dianyanDo(id: string, disposition: Disposition): void {
  const unit = unitOf(id)
  if (!unit || mustered(unit)) return ops.showForces()
  unit._verY = S.year
  const said = DECISIONS[disposition](unit)
  ordered({ said, log: `点验${unit.name}（${WORDS[disposition]}）`, ms: 5200 })
}
const DECISIONS: Readonly<Record<Disposition, (unit: ArmyUnit) => string>> = {
  honest(unit) {
    gain(unit, 'morale', 2)
    return `${unit.name}册实相符，御史还朝复命——军心稍振。`
  },
  zui(unit) {
    const ghosts = _ghostOf(unit)
    const silver = strikeGhosts(unit, PROSECUTED, 10)
    change({ treasury: silver, army: -2, wenguan: 2 })
    const found = `缇骑入营，侵蚀军饷之将校锁拿问罪——追赃 ${silver} 万两入太仓。${unit.name}册实相符（实 ${_forceBookMen(unit)} 万）。清议称快，然营中惶惶。`
    const rose = riot(unit, ghosts)
    if (rose) S.log.push(`点验${unit.name}激成营哗`)
    const commander = commanderOf(unit) ?? generalOf(unit.prov ?? '')
    if (commander) {
      commander.loyalty ??= 50
      loss(commander, 'loyalty', 12, 5)
    }
    return `${found}${rose && `<br><span class="down">是夜营中${rose}</span>`}${commander ? `<br>${commander.name}自请处分——慰留之，然嫌隙已生（忠-12）。` : ''}`
  },
  feng(unit) {
    const silver = strikeGhosts(unit, FINED, 6)
    change({ treasury: silver })
    return `罚俸一年，勒令补足实兵——追赃 ${silver} 万两。${unit.name}册实相符（实 ${_forceBookMen(unit)} 万），戴罪立功。`
  },
  rong(unit) {
    overlook(unit)
    change({ wenguan: -2 })
    return `姑容不问，但谕「速补实额」——将校感泣，虚额稍补（虚冒降至 ${percent(_ghostOf(unit))}）。言官已上疏：陛下纵军蠹。`
  },
}

function muster(id: string): Scene | undefined {
  const unit = unitOf(id)
  if (!unit || mustered(unit)) return
  const ghosts = missing(unit)
  const away = _forceDrawn(id)
  const marched = away > 0 ? `（随征 ${away} 万，誓师时已点）` : ''
  const rollCall = `御史随营点名，吹角集兵——\n册载 ${_forceBookMen(unit)} 万${marched}，实到 `
  const leave = notNow('且退')
  const asked = { tag: '兵部 · 点验', title: `点验清饷 · ${unit.name}` }
  if (!(ghosts > 0))
    return {
      ...asked,
      body: `${rollCall}${countedMen(unit)} 万，册实相符，军纪粗清。\n此军尚实——赏御史劳，军心稍振（士气+2）。`,
      answers: [{ t: '嘉奖还朝', also: () => dianyanDo(id, 'honest') }, leave],
    }
  return {
    ...asked,
    body: `${rollCall}<span class="down">${countedMen(unit)}</span> 万，空额 ${ghosts} 万（虚冒 ${percent(_ghostOf(unit))}）！将校面如土色，跪伏听参。
空额之饷，岁入私橐——如何处置，伏候圣裁：`,
    answers: [
      {
        t: '治罪追赃',
        hint: `追赃银约${recovered(ghosts, PROSECUTED)}万 · 该军士气-10、军心-2 · 文官+2——然虚额太大者，恐激哗变`,
        also: () => dianyanDo(id, 'zui'),
      },
      { t: '罚俸补足', hint: '追赃减半 · 士气-6 · 册实相符——留他戴罪立功', also: () => dianyanDo(id, 'feng') },
      { t: '姑容不问', hint: '士气+2 · 文官-2 · 虚额稍补——然根子未动，来岁复冒', also: () => dianyanDo(id, 'rong') },
      leave,
    ],
  }
}

// ---- all of them; the count itself is this year's muster, whatever is decided

/** The units found short are named in the question. */
function dianyanAllDo(disposition: Disposition, ...ids: string[]): void {
  const units = ids.map(unitOf).filter((unit): unit is ArmyUnit => !!unit && isShort(unit))
  ordered({ said: settleAll(disposition, units), log: `通饬点验诸军（${WORDS[disposition]}）`, ms: 5200 })
}
function settleAll(disposition: Disposition, units: ArmyUnit[]): string {
  if (disposition === 'honest') return '诸军册实相符，御史还朝复命——军心稍振。'
  if (!units.length) return '点验已毕，诸军退归各营。'
  if (disposition === 'rong') {
    for (const unit of units) overlook(unit)
    change({ wenguan: -2 })
    return '姑容不问，但谕「速补实额」——将校感泣，虚额稍补。言官已上疏：陛下纵军蠹。'
  }
  const worst = units.reduce((most, unit) => (_ghostOf(unit) > _ghostOf(most) ? unit : most))
  const ghosts = _ghostOf(worst)
  const [rate, anger] = disposition === 'zui' ? [PROSECUTED, 10] : [FINED, 6]
  const silver = units.reduce((sum, unit) => sum + strikeGhosts(unit, rate, anger), 0)
  change({ treasury: silver })
  if (disposition === 'feng') return `罚俸一年，勒令补足实兵——追赃 ${silver} 万两。诸军册实相符，戴罪立功。`
  change({ army: -2, wenguan: 2 })
  const rose = riot(worst, ghosts)
  if (rose) S.log.push('通饬点验激成营哗')
  return `缇骑分道入营，侵蚀军饷之将校一体锁拿问罪——追赃 ${silver} 万两入太仓。诸军册实相符，清议称快，然营中惶惶。${
    rose && `<br><span class="down">${worst.name}是夜${rose}</span>`
  }`
}

function musterAll(...ids: string[]): Scene {
  const units = ids.map(unitOf).filter((unit): unit is ArmyUnit => !!unit)
  const short = units.filter(isShort)
  const gone = sumOf(short, missing)
  const row = (unit: ArmyUnit): Markup => {
    const found = isShort(unit) ? html`<td class="down">虚冒 ${percent(_ghostOf(unit))}</td>` : html`<td>册实相符</td>`
    return html`<tr><th>${unit.name}</th><td>${_forceBookMen(unit)}</td><td>${countedMen(unit)}</td>${found}</tr>`
  }
  const decide = (disposition: Disposition) => () => dianyanAllDo(disposition, ...short.map(({ id }) => id))
  return {
    tag: '兵部 · 点验',
    title: '通饬点验 · 诸军总册',
    body: html`<p class="read">御史分道随营点名，吹角集兵——诸军册载共 ${sumOf(units, _forceBookMen)} 万，实到 ${sumOf(units, countedMen)} 万${
      gone > 0 ? html`，<b class="down">空额合计 ${gone} 万！</b>` : '，册实相符，军纪粗清。'
    }</p>${gone > 0 && html`<p class="read">空额之饷，岁入私橐——如何一体处置，伏候圣裁（治罪追赃最厚，然虚额太大者恐激哗变）：</p>`}
      <table class="ledger"><thead><tr><th>军</th><th>册载</th><th>实到</th><th>点验</th></tr></thead><tbody>${units.map(row)}</tbody></table>`,
    answers: [
      ...(gone > 0
        ? [
            {
              t: '一体治罪追赃',
              hint: `追赃银约${recovered(gone, PROSECUTED)}万 · 虚额诸军士气-10、军心-2 · 文官+2——恐激哗变`,
              also: decide('zui'),
            },
            { t: '罚俸补足', hint: '追赃减半 · 士气-6 · 册实相符——留他戴罪立功', also: decide('feng') },
            { t: '姑容不问', hint: '士气+2 · 文官-2 · 虚额稍补——根子未动，来岁复冒', also: decide('rong') },
          ]
        : [{ t: '嘉奖还朝', also: decide('honest') }]),
      notNow('且退（今年不可复点）'),
    ],
  }
}
scenes({ muster, 'general-muster': musterAll })

/** The censors are on their way: the energy is spent, whatever is decided. */
function callRoll(energy: number, question: string, ...ids: string[]): void {
  change({ energy: -energy })
  raise(question, ...ids)
  clamp()
  ops.save?.()
}

forOne({
  dianyanAct: (unit): Deed => ({
    name: unit._garrison ? '点验' : '点验清饷',
    hint: '精−3 · 每岁一次 → 御史随营点名：册载虚实立见，空额治罪追赃',
    done: mustered(unit),
    whyNot: (mustered(unit) && `${unit.name}今岁已点验过——${isShort(unit) ? '来岁方可再点' : '册实相符，无烦再点'}。`) || tired(3),
    act: () => callRoll(3, 'muster', unit.id),
  }),
})
forAll({
  dianyanAll(): Deed | false {
    const due = S.forces.ming.filter((unit) => !mustered(unit) && unit.men >= 0.5)
    return (
      due.length > 0 && {
        name: '通饬点验',
        hint: '精−5 · 一岁一行——御史分道尽点诸军：册载虚实一纸总览，空额一并处置',
        whyNot: S.energy < 5 && '精力不济——分道点验，劳神费力（须精力 5）。',
        act() {
          for (const unit of due) {
            unit._verY = S.year
            if (!isShort(unit)) gain(unit, 'morale', 2)
          }
          callRoll(5, 'general-muster', ...due.map(({ id }) => id))
        },
      }
    )
  },
})

const operations = { dianyanDo }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
