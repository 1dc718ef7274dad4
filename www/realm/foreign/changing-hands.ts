import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import type { Report } from '../../core/report'
import { own, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import type { FuHolder } from './owners'

/** the prefectures founded in play in a land that became a province */
export const foundedIn = (land: string): string[] => Object.keys(S.dynFu ?? {}).filter((prefecture) => S.dynFu![prefecture]!.parent === land)

/** A whole province falls to somebody, or comes back to the realm, and all its prefectures with it; what raids and wars had won or
 * lost there no longer counts. */
export function fuSetProv(province: string, holder: FuHolder | null, report?: Report): void {
  const prefectures = [...ops.fuListOf(province), ...foundedIn(province)]
  for (const prefecture of prefectures) {
    delete S.fuRaided[prefecture]
    delete S.fuCap[prefecture]
    if (holder) S.fuOwn[prefecture] = holder
    else delete S.fuOwn[prefecture]
  }
  if (holder) settleFates(province, prefectures, holder, report)
  else appointAnew(province, prefectures)
}

const TOLD = [
  ['jiang', '贪生降贼，竟受伪职。'],
  ['die', '城破殉国。'],
  ['flee', '缒城逃归，待罪阙下（列候任册·候勘，可复铨）。'],
] as const

/** What becomes of its prefects moves the court once, however many there were. Those whom the court knows are named. */
function settleFates(province: string, prefectures: readonly string[], holder: FuHolder, report?: Report): void {
  const met = { die: 0, flee: 0, jiang: 0 }
  const known = { die: [] as OfficialRecord[], flee: [] as OfficialRecord[], jiang: [] as OfficialRecord[] }
  for (const prefecture of prefectures) {
    const seated = own(S.fuOff ?? {}, prefecture)?.oid
    const official = seated && S.officials.find(({ id, dead, jailed }) => id === seated && !dead && !jailed)
    const { die, flee, jiang } = ops._fuFateOne(prefecture, holder)
    if (official && die + flee + jiang) known[die ? 'die' : flee ? 'flee' : 'jiang'].push(official)
    met.die += die
    met.flee += flee
    met.jiang += jiang
  }
  for (const [fate, told] of TOLD) {
    const names = known[fate].map(({ name }) => name).join('、')
    if (names) report?.line(`${province}各府陷——知府 ${names} ${told}`, 'warning gone', [province, ...known[fate].map(({ id }) => id)])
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
