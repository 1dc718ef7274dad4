import { change } from '../../../core/effects'
import { html } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { regEnding } from '../../../core/saves/record'
import { type Scene, scenes } from '../../../core/shell/scene'
import { own, S } from '../../../core/state'
import { _meritGen, warMeritMult } from '../../../officials/honours/campaign-merit'
import { fuWarXi } from '../../../realm/foreign/captures'
import { type Conquest, establishDominion } from '../../../realm/foreign/dominions'
import { weaken } from '../../register/enemy'
import { outcomeOf } from '../conquest/outcomes'
import { freeCaptives, weakenBeaten } from '../final/effects'
import { dispatches, order } from '../quarter/phase'
import { setStage } from '../stages'
import { targetOf, type WarTarget } from '../targets'
import { calledNow } from '../targets/enemies'
import { commanderSpeaks } from './speaker'

// The enemy submits before his capital falls. His land becomes a vassal, and the war counts as won.

/** what a victory would leave behind as well */
const WON = { chahar: 'chahar', korea: 'koreaFreed', jianzhou: 'jianzhouFallen' } as const

export function warSurrender(): void {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  if (!target) return
  const { id, name, stages } = target
  setStage(id, stages.length)
  const flag = own(WON, id)
  if (flag) S.flags[flag] = 1
  weakenBeaten(id)
  _meritGen(Math.max(3, Math.round(8 * warMeritMult(target))), '受降献俘')
  const told = [...comeOver(target), ...joinRealm(target)]
  if (id === 'jianzhou') told.push(...freeCaptives())
  if (id === 'mobei') endRemnant()
  change({ authority: 4, army: 2 })
  ops.sgUnlock?.('sg_shouxiang')
  S.log.push(`${name}：受其请降，班师献俘`)
  if (army.round) army.round.told = told
}

function comeOver({ id }: WarTarget): string[] {
  const turned = fuWarXi(id)
  if (!turned.length) return []
  S.log.push(`传檄而定：${turned.join('、')}归附`)
  return [`<b>【传檄而定】</b>檄文所至，${turned.length} 府望风归附——舆图之上，尽复大明之色。`]
}
function joinRealm({ id }: WarTarget): string[] {
  const outcome = outcomeOf(id)
  if (!outcome) return []
  const { land } = outcome
  const status = outcome.status === 'annexed' ? 'annexed' : 'vassal'
  const conquest: Conquest = { ...outcome, status, ...(id === 'annamw' && { note: '安南请和称藩，岁贡如期——升龙未破，宜善抚之。' }) }
  if (!establishDominion(land, conquest)) return []
  const joined = conquest.status === 'annexed' ? '已入版籍，设官置守' : '已入藩籍（岁贡通商）'
  return [`<b>${land}</b>${joined}——可点舆图治理、驻军弹压。`]
}
function endRemnant(): void {
  S.flags.mobeiJing = 1
  regEnding('mobeijing')
  weaken(S.forces.qing, 1, 1)
}

/** Korea was never the enemy. */
const WITHDRAWS = '北兵请以王京易归路，马先走，人后走。国王的使者当日便到军门，开口先问：正朔从哪一日用起？诏许之。'

function surrender(): Scene | undefined {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  if (!target || army.round?.phase !== 'surrender') return
  return {
    tag: '军报 · 降',
    title: `${target.name} · 受降`,
    speaker: commanderSpeaks(army),
    body: html`<p class="read">${target.id === 'korea' ? WITHDRAWS : `${calledNow(target)}遣使诣军门请和。降表改过三稿：头一稿称邻，二稿称弟，三稿称臣。诏许之。`}</p>
      ${dispatches(army)}
      <p class="read">皇威+4、军心+2。穷兵黩武非王者之师，受降班师，献俘告庙。</p>`,
    answers: [{ t: '班师回朝，献俘太庙', closing: true, also: () => order('home') }],
  }
}
scenes({ 'war-surrender': surrender })
