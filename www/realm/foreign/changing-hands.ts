import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { FuHolder } from './owners'

/** A whole province falls to somebody, or comes back to the realm, and all its prefectures with it; what raids and wars had won or
 * lost there no longer counts. */
export function fuSetProv(province: string, holder: FuHolder | null): void {
  const prefectures = ops.fuListOf(province)
  for (const prefecture of prefectures) {
    delete S.fuRaided[prefecture]
    delete S.fuCap[prefecture]
    if (holder) S.fuOwn[prefecture] = holder
    else delete S.fuOwn[prefecture]
  }
  if (holder) settleFates(province, prefectures, holder)
  else appointAnew(province, prefectures)
}

/** What becomes of its prefects moves the court once, however many there were. */
function settleFates(province: string, prefectures: readonly string[], holder: FuHolder): void {
  const met = { die: 0, flee: 0, jiang: 0 }
  for (const prefecture of prefectures) {
    const { die, flee, jiang } = ops._fuFateOne(prefecture, holder)
    met.die += die
    met.flee += flee
    met.jiang += jiang
  }
  const { die, flee, jiang } = met
  if (!(die + flee + jiang)) return
  if (die) change({ authority: Math.min(2, die), people: 1 })
  if (flee) change({ wenguan: -Math.min(2, flee), authority: -1 })
  if (jiang) change({ wenguan: -2, partyHeat: 2 })
  const fates = [die && `死难 ${die} 员`, flee && `逃归候勘 ${flee} 员`, jiang && `降贼 ${jiang} 员`].filter((fate) => !!fate)
  S.log.push(`${province}陷——郡守${fates.join('、')}`)
}

function appointAnew(province: string, prefectures: readonly string[]): void {
  const appointed = prefectures.filter((prefecture) => ops._fuOnRecover(prefecture)).length
  if (appointed) S.log.push(`${province}既复，吏部铨补郡守 ${appointed} 员`)
}
