import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { appointed } from '../../officials/register/appointed'
import { _isWuOfficial, isBornNoble } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { dufuBusy, neigeHas } from '../../officials/register/duty'
import { frontierBusy } from '../../officials/register/frontier'
import { moveLoyalty } from '../../officials/register/hearts'
import { vacateOffice } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { pinOf, rankName } from '../../officials/register/ranks'
import { _quanSkipWhy } from '../../officials/register/readiness'
import { _offShown } from '../../officials/register/revealed'
import { _cy, _cyGov, whyNoCanal } from './canal'

// Who governs the canal from Huai'an: a man of letters, able, and free to leave the court.

const COMMANDS = ['总兵', '都指挥使']
const isCandidate = (official: OfficialRecord): boolean => {
  const { id, faction = '', ability = 0, genProv, genDom, postRole = '', jingShuai, campaign } = official
  const commands = genProv || genDom || jingShuai || campaign || COMMANDS.includes(postRole ?? '') || frontierBusy(id)
  const sits = neigeHas(id) || dufuBusy(id)
  return (
    ability >= 55 && !faction.includes('宦') && !commands && !sits && !_isWuOfficial(official) && !isBornNoble(official) && !_quanSkipWhy(official)
  )
}
const candidates = (): OfficialRecord[] => S.officials.filter(isCandidate)

const PRICE = 2
export const whyNotChosen = (): string => whyNoCanal() || tired(PRICE)

/** Only great ability makes up for a low rank. */
function whyNotFit(official: OfficialRecord): string {
  const rank = pinOf(official)
  if (rank <= 4 || (official.ability ?? 50) >= 70) return ''
  return `漕运总督系方面之任——${nameOf(official)}资序未及（${rankName(rank)}），骤领则物议不服。先【特擢】其品，或另择老成。`
}

export function pickGovernor(): void {
  if (!candidates().length) return tip('朝中无才具≥55之员可任——养才为要。')
  ops.officialPick({
    title: '简任漕运总督',
    desc: '淮安督署，上管七省漕粮，下管一河水手；坐得住衙门，还得下得了闸。<br>武将、边将、阁臣、内臣，以及才不及五十五者，不在此列。',
    list: candidates,
    hint: introduced,
    dis: whyNotFit,
    onPick: caoyunRenDo,
    back: () => ops.showCaoyun(),
  })
}
function introduced(official: OfficialRecord): string {
  const { faction, post, postRole } = official
  const leaves = post ? `（现任${post}${postRole ?? ''}，将卸任赴淮）` : ''
  return `${figures(official)} · ${(faction || '中立').split('·')[0]}${leaves}`
}
export const figures = (official: OfficialRecord): string =>
  `才 ${_offShown(official, 'ability')} · 墨 ${_offShown(official, 'graft')} · 忠 ${_offShown(official, 'loyalty')}`

export function caoyunRenDo(id: string): void {
  const official = freeOfficial(id)
  if (!official || !isCandidate(official)) return
  const why = whyNotChosen() || whyNotFit(official)
  if (why) return tip(why, 4200)
  S.energy -= PRICE
  callHome()
  const name = nameOf(official)
  const left = vacateOffice(id).join('、')
  if (left) S.log.push(`${name}解${left}任`)
  Object.assign(official, { pos: '漕运总督（驻淮安）', _caoyun: 1 })
  Object.assign(_cy(), { gov: id, last: id })
  moveLoyalty(official, 4)
  cvAdd(official, '总督漕运，驻节淮安')
  S.log.push(`命 ${name} 总督漕运`)
  const promised = appointed(official)
  clamp()
  ops.save?.()
  ops.showCaoyun()
  tip(`诏以 ${name} 总督漕运，驻节淮安——综理漕务、督率河工。其人拜命，即日起节赴淮。（其忠+4）${promised}`, 4200)
}

/** Whoever governs it now comes back to court and waits for a post, or leads his army on. */
export function callHome(): OfficialRecord | null {
  const governor = _cyGov()
  delete _cy().last
  if (!governor) return null
  vacateOffice(governor.id, ['campaign'])
  governor.pos = '候任京师'
  cvAdd(governor, '解漕督印，回京候铨')
  return governor
}
