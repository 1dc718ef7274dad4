import { ops } from '../../../../core/ops'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { S } from '../../../../core/state'
import { appointed } from '../../../../officials/register/appointed'
import { isBornNoble, isTrueEunuch } from '../../../../officials/register/calling'
import { cvAdd } from '../../../../officials/register/career'
import { isSeated } from '../../../../officials/register/duty'
import { readSeats } from '../../../../officials/register/holding'
import { vacateOffice } from '../../../../officials/register/leaving'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../../../officials/register/readiness'
import { _offLine } from '../../../../officials/register/revealed'

// Who superintends the customs: nobody else counts the chests before they are weighed.

const PRICE = 2
const TIRED = '精力不济。'
const whyNoPick = (): string => (S.energy < PRICE ? TIRED : '')

function candidates(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter(
    (official) => !_quanSkipWhy(official) && !isTrueEunuch(official) && !isBornNoble(official) && !isSeated(official, sitting),
  )
}

export function shiboPick(): void {
  if (!candidates().length) return tip('朝中暂无闲员可遣——市舶提举须以候任之官充之。')
  ops.officialPick({
    title: '简任 · 市舶提举',
    desc: '海舶之利日厚，不可无专官董之。提举才高则番舶稍安，贪墨则海课中饱——厂卫可密访查处。精力−2。',
    list: candidates,
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability', 'graft')} —— 墨重则海课漏`,
    onPick: shiboAppoint,
    back: () => ops.showTrade(),
  })
}

export function shiboAppoint(id: string): void {
  const official = freeOfficial(id)
  if (!official || !candidates().includes(official)) return
  const why = whyNoPick()
  if (why) return tip(why)
  S.energy -= PRICE
  relieve(S.shiboId)
  vacateOffice(id)
  S.shiboId = id
  official.pos = '市舶提举'
  cvAdd(official, '拜市舶提举')
  const name = nameOf(official)
  const said = `${name} 拜市舶提举——海课专司，抽分成败系于其人。${appointed(official)}`
  doneWith({ said, log: `${name}拜市舶提举` }, ops.showTrade)
}

/** Whoever sits in prison keeps the position that he has there. */
function relieve(id: string | undefined): void {
  const official = freeOfficial(id)
  if (!official) return
  vacateOffice(official.id, ['campaign']) // he may be with an army
  official.pos = '候任京师'
  cvAdd(official, '解市舶提举任')
}
