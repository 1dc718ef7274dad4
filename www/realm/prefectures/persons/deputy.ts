import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { courtCity } from '../../../core/reign/south'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { closeModal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { appointed } from '../../../officials/register/appointed'
import { _isWuOfficial } from '../../../officials/register/calling'
import { cvAdd } from '../../../officials/register/career'
import { isSeated } from '../../../officials/register/duty'
import { readSeats } from '../../../officials/register/holding'
import { vacateOffice } from '../../../officials/register/leaving'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { _fuMeta } from '../../../officials/register/prefects'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offLine } from '../../../officials/register/revealed'
import { ensureFuData } from '../record'
import { whyNotObeyed } from '../standing'

// An idle officer commands in a prefecture for its prefect, and keeps its province quiet.

function _shoubeiPool(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter(
    (official) => isFree(official) && !official.post && _isWuOfficial(official) && !_quanSkipWhy(official, '守备') && !isSeated(official, sitting),
  )
}

export const whyTired = (): string => tired(1)
export function whyNoDeputy(prefecture: string): string {
  return whyNotObeyed(prefecture) || whyTired() || (_shoubeiPool().length ? '' : '朝中无军门闲员可遣——行伍之才或现任、或从征、或已授军分守。')
}

export function fuShoubeiAsk(prefecture: string): void {
  const data = ensureFuData(prefecture)
  if (!data || data.shoubei) return
  const why = whyNoDeputy(prefecture)
  if (why) return tip(why, 3600)
  const { disp } = _fuMeta(prefecture)!
  ops.officialPick({
    title: `遣员分守 · ${disp}`,
    desc: `择军门闲员一员分守 ${disp}：弹压地方，本省动乱每季−0.3。分守之员戎务历练随季而积（精力−1）。一府惟一员，撤回后其益即止。`,
    list: _shoubeiPool,
    hint: (official) => `${_offLine(official, 'ability', 'loyalty')} · ${official.pos || '候任'}`,
    onPick: (id) => fuShoubeiDo(prefecture, id),
    back: closeModal,
  })
}

export function fuShoubeiDo(prefecture: string, id: string): void {
  const data = ensureFuData(prefecture)
  if (!data || data.shoubei) return
  const why = whyNotObeyed(prefecture) || whyTired()
  if (why) return tip(why)
  const official = _shoubeiPool().find((officer) => officer.id === id)
  if (!official) {
    closeModal()
    return tip('其人已别有任用。')
  }
  const { disp } = _fuMeta(prefecture)!
  const { name, ability = 50 } = official
  S.energy -= 1
  vacateOffice(id)
  official.shoubeiFu = prefecture
  data.shoubei = { oid: id, name, ability: Math.round(ability) }
  cvAdd(official, `分守${disp}，弹压地方`)
  S.log.push(`遣${nameOf(official)}分守${disp}`)
  const kept = appointed(official)
  done()
  tip(`${nameOf(official)} 奉旨分守 ${disp}——弹压地方，本省动乱每季−0.3。${kept}`, 3600)
}

export function fuShoubeiRecall(prefecture: string): void {
  const data = own(S.fuData, prefecture)
  if (!data?.shoubei) return
  if (whyTired()) return tip(whyTired())
  const { oid, name } = data.shoubei
  const official = S.officials.find((officer) => officer.id === oid)
  S.energy -= 1
  delete data.shoubei
  if (official?.shoubeiFu === prefecture) delete official.shoubeiFu
  S.log.push(`分守${prefecture}之员撤还候任`)
  done()
  tip(`分守之员 ${nameOf({ name })} 撤回${courtCity()}候任——弹压之益即止。`, 3000)
}

/** The card beneath is drawn anew with the main screen. */
function done(): void {
  clamp()
  ops.save?.()
  closeModal()
  ops.showMain?.()
}
