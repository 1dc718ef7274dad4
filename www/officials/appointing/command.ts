import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { _onceMark } from '../../core/reign/once'
import type { Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { unitOf } from '../../military/register/doors'
import { plainName } from '../../realm/map/names'
import { deedButton, deeds, doneTo } from '../dossier/deed'
import { appointed } from '../register/appointed'
import { _canLeadArmy, isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { _dutyExclusive } from '../register/duty'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, freeOfficial, isFree } from '../register/out-of-office'
import { _quanSkipWhy } from '../register/readiness'
import { _offLine } from '../register/revealed'

// One army gets a commander of its own, and he gets no other.

const LEAST_MEN = 0.5

/** The armies that nobody commands. */
function leaderless(): ArmyUnit[] {
  const taken = new Set(S.officials.filter(isFree).map(({ ledArmy }) => ledArmy))
  return S.forces.ming.filter(({ id, men, _garrison }) => !_garrison && men >= LEAST_MEN && !taken.has(id))
}
const stateOf = ({ men, prov, morale, supply }: ArmyUnit): string =>
  `${fmtN(men)}万 · ${prov ? `驻${plainName(prov)}` : '在京'} · 士气${Math.round(morale ?? 50)} · 补给${Math.round(supply ?? 50)}`

const mayCommand = (official: OfficialRecord): boolean =>
  _canLeadArmy(official) && !isTrueEunuch(official) && !official.ledArmy && !_dutyExclusive(official) && !/贡士|观政/.test(official.pos ?? '')

const command = (official: OfficialRecord): Deed | false =>
  mayCommand(official) && {
    name: '授军寄命',
    hint: '授以兵符、专统一军——其军在营调理：补给+0.5、士气+0.5~1/季；统军之将历练随季而积。军不可无帅，一军惟一员',
    whyNot: _quanSkipWhy(official) || (!leaderless().length && '诸军皆有主，或营伍未立——目下无可授之军。'),
    act: () => void raise('army-command', official.id),
  }

function armyCommand(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || !mayCommand(official)) return
  const name = nameOf(official)
  return {
    tag: '授军寄命',
    title: `授军寄命 · ${name}`,
    body: `以 <b>${name}</b>（${_offLine(official, 'ability', 'loyalty')}）佩兵符、专统一军。其在营调理：所部补给+0.5、士气+0.5/季（才具七十以上者士气+1）。统军之将戎务历练随季而积；军不可无帅，一军惟一员。卫所额设之军土著驻守，不在此列。`,
    answers: [
      ...leaderless().map((unit) => ({ t: nameOf(unit), hint: stateOf(unit), also: () => shoujunDo(id, unit.id) })),
      { t: '且止', closing: true, also: () => ops.openOfficial(id) },
    ],
  }
}
scenes({ 'army-command': armyCommand })

export function shoujunDo(id: string, army: string): void {
  const official = freeOfficial(id)
  const unit = unitOf(army)
  if (!official || !mayCommand(official) || !unit || unit._garrison) return
  const reason = _quanSkipWhy(official) || (!leaderless().includes(unit) && '其军已有专帅。')
  if (reason) return tip(reason)
  official.ledArmy = army
  const first = _onceMark(unit, 'shuai')
  if (first) {
    unit.morale ??= 50
    gain(unit, 'morale', 5)
  }
  const [name, called] = [nameOf(official), nameOf(unit)]
  cvAdd(official, `授军寄命，佩兵符统${called}`)
  doneTo(id, {
    said: `兵符既授——${name}拜命统率<b>${called}</b>${first ? '，三军闻专帅之至，士气一振（士气+5）' : ''}。此后其军补给、士气每季渐振。${appointed(official)}`,
    log: `${name}授军寄命，统${called}`,
    ms: 4200,
  })
}

const giveBack = (official: OfficialRecord): Deed | false =>
  !!official.ledArmy && {
    name: '解军归朝',
    hint: '缴还兵符、回京候旨——其军自此无专帅，调理之益即止',
    act() {
      const unit = unitOf(official.ledArmy)
      delete official.ledArmy
      cvAdd(official, '解军归朝，缴还兵符')
      const name = nameOf(official)
      return { said: `${name}缴还兵符、回京候旨——${unit ? nameOf(unit) : '其军'}自此无专帅。`, log: `${name}解军归朝`, ms: 3200 }
    },
  }

export const { shoujunAsk, shoujunRecall } = deeds({ shoujunAsk: command, shoujunRecall: giveBack })

/** In his dossier: the army that he leads, or might. */
export function commandBlock(official: OfficialRecord): Markup | false {
  if (isTrueEunuch(official)) return false
  if (official.ledArmy) return html`<h4>统军 · 兵符在身</h4>${inCommand(official, unitOf(official.ledArmy))}${deedButton('shoujunRecall', official)}`
  if (_posIdle(official.pos)) return false
  if (!_canLeadArmy(official)) return NOT_HE
  const deed = deedButton('shoujunAsk', official)
  return deed && html`<h4>统军 · 授军寄命</h4>${deed}`
}
const NOT_HE = html`<h4>统军</h4><p class="note">统军之任：行伍出身（军门/总兵之衔），或文臣而加督师、经略、总督之衔，或军功四十以上，或文臣才具七十五以上（儒将督兵），方可【授军寄命】。</p>`

function inCommand({ ability = 50 }: OfficialRecord, unit: ArmyUnit | undefined): Markup {
  const more = ability >= 70 && '（其才优，调护益著）'
  return html`<p class="note">现统 ${unit ? html`<b>${unit.name}</b>（${stateOf(unit)}）` : '（其军已散）'}——在营调理，其军补给、士气每季渐振${more}。兵马页该军卡上已冠其姓名。</p>`
}

declare module '../../military/register/army' {
  interface ArmyUnit {
    _once?: Record<string, 1>
  }
}
