import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { isElderly, officialAge } from '../../core/reign/age'
import { shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { priceList } from '../../core/shell/price-list'
import { S } from '../../core/state'
import { _grantRetire } from '../leaving/retirement'
import { whoIsChiefNow } from '../register/cabinet'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, isFree } from '../register/out-of-office'
import { _retireCost } from '../register/retirement-grant'
import { isAtSeaOrInFujian } from '../register/sea-lord'

// The old may ask for their rest together, as many as the emperor rings.

const elders = (): OfficialRecord[] =>
  S.officials.filter(
    (official) =>
      isFree(official) &&
      !official.retired &&
      !_posIdle(official.pos) &&
      !awaitsVerdict(official) &&
      !isAtSeaOrInFujian(official) &&
      isElderly(official),
  )

export function restButton(): Markup {
  const count = elders().length
  return shownDeed(on('taiyiRetire'), {
    name: '圈选老臣',
    terms: `${count} 员`,
    hint: '圈谁，谁上乞休之疏——赐金驰驿、荣归故里（优容之典，不伤清议）。精力每员-1。',
    whyNot: !count && '朝中暂无五十五以上之臣。',
  })
}

export function taiyiRetire(): void {
  if (!elders().length) return tip('朝中暂无五十五以上之臣。')
  priceList(() => ({
    kind: 'old at rest',
    title: '病休荣养',
    unit: '员',
    accounts: [
      { name: '太仓', unit: '万', held: S.treasury },
      { name: '精力', held: S.energy },
    ],
    entries: elders().map((official) => {
      const { id, name, postRole } = official
      return {
        id,
        name: `${name}（${officialAge(official)} · ${postRole || official.pos || '在朝'}）`,
        prices: [_retireCost(official), 1],
        spared: true,
      }
    }),
    brings: '老臣体面出口，冗食之费渐省。',
    deed: '准所圈乞休 · 赐金荣归',
    does: (ids) => on('taiyiRetireDo', ids),
    back: () => ops.showTaiyi(),
  }))
}

export function taiyiRetireDo(ids: string[]): void {
  const { neigeId } = S
  const gone: string[] = []
  for (const official of elders().filter(({ id }) => ids.includes(id))) {
    if (S.energy < 1) break
    if (_grantRetire(official)) continue
    change({ energy: -1 })
    gone.push(nameOf(official))
  }
  if (!gone.length) return tip('未圈老臣。')
  const names = gone.join('、')
  S.log.push(`太医院病休：${names} 乞休荣归`)
  clamp()
  ops.save?.()
  ops.showTaiyi()
  tip(`温旨连下，赐金驰驿——${names} 荣归故里。老臣体面，朝署为之一清。${whoIsChiefNow(neigeId)}`, 4600)
}
