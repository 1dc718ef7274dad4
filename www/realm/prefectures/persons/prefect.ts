import { clamp } from '../../../core/keepers'
import { barred, html, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { int } from '../../../core/random'
import { shownSpeaker } from '../../../core/shell/decision'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { callBack } from '../../../officials/prefects/candidates'
import { faceOf } from '../../../officials/prefects/looks'
import { fuOffPick } from '../../../officials/prefects/prefect'
import { cvAdd } from '../../../officials/register/career'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _fuMeta, ensureFuOff, type PrefectRecord, prefectOf } from '../../../officials/register/prefects'
import { _offShown } from '../../../officials/register/revealed'
import { whyNotObeyed } from '../standing'
import { whyTired } from './deputy'

// What the emperor does with a prefect from his card: the guards take him, or he comes to court.

export function fuOffArrestAsk(prefecture: string): void {
  const prefect = prefectOf(prefecture)
  if (!prefect) return
  const { disp, parent } = _fuMeta(prefecture)!
  const { name, faction } = prefect
  modal({
    kind: 'prefect-arrest',
    owner: prefecture,
    title: '锁 拿',
    label: `锁拿 · ${disp}知府`,
    lit: parent,
    speaker: shownSpeaker({ src: faceOf(prefect), name, office: `${disp}知府` }),
    body: html`<h3>${disp}知府 ${name}（贪墨·${faction}）</h3>
      <p class="read">厂卫图报赃私约 ${spoils(prefect)}。缇骑四出锁拿下诏狱：抄赃入库、郡民称快；然缇骑擅逮，外廷侧目——文官-2、其党离心。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>且慢<small>再看看</small></button>
      <button class="btn danger main" ${on('fuOffArrest', prefecture, 'card')} ${barred(S.energy < 2 ? '精力不济。' : '')}>缇骑四出<small>精力-2 · 抄赃入库 · 皇威+1 · 文官-2，吏部择人继任</small></button>`,
  })
}
function spoils(prefect: PrefectRecord): string {
  const account = ops._fuSeizeCalc?.(prefect)
  if (!account) return `${Math.round(prefect.graft / 10) * 10} 万`
  const { gross, skim, seize, chainK } = account
  const less = chainK < 1 ? '——本季已连抄，墨吏闻风移产，抄获转薄' : ''
  return `${gross} 万；缇骑胥吏过手必有中饱（约 ${skim} 万），国库实入约 ${seize} 万${less}`
}

/** The next step is to choose who comes after him. */
export function fuOffRecall(prefecture: string): void {
  const prefect = prefectOf(prefecture)
  if (!prefect) {
    fuOffPick(prefecture, 'card')
    return tip('此府出缺，请铨补继任。')
  }
  const why = whyNotObeyed(prefecture) || whyTired()
  if (why) return tip(why)
  const { disp } = _fuMeta(prefecture)!
  S.energy -= 1
  const official = freeOfficial(prefect.oid) ?? enter(prefect, disp)
  callBack(official)
  cvAdd(official, `卸${disp}知府，内召入京`)
  ensureFuOff()[prefecture] = { vacant: 1 }
  const name = nameOf(official)
  S.log.push(`内召${disp}知府${name}入朝候任`)
  clamp()
  ops.save?.()
  ops.showMain?.()
  fuOffPick(prefecture, 'card')
  tip(
    `诏下：${disp}知府 ${name}（才${_offShown(official, 'ability')}）内召入朝，列【朝班→候任】之册，可铨注京职、可外放方面。其府之阙，即于下方择贤继任，勿使久悬。`,
    5000,
  )
}
/** Until now he stood in the register of prefects alone. */
function enter({ name, faction, ability = 50, graft = 20 }: PrefectRecord, disp: string): OfficialRecord {
  const official: OfficialRecord = {
    id: `fz${Date.now()}${int(0, 9998)}`,
    name,
    pos: '候任',
    faction: faction || '中立',
    persona: 'able',
    ability,
    loyalty: int(55, 70),
    graft,
    merit: 0,
    pin: 4,
    exp: 30,
    trait: `知府内召——曾任${disp}，熟谙地方民情`,
  }
  S.officials.push(official)
  return official
}
