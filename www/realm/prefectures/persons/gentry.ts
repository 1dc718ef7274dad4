import { gain, loss, S } from '../../../core/state'
import { fuListOf } from '../../map/prefecture-list'
import { _fuHash, ensureFuData, type PrefectureRecord } from '../record'

// The great families live in the prefectures. How strong they are in a province is the mean of its prefectures, and whatever moves
// it moves them.

const [LEAST, MOST, EVEN] = [5, 95, 50]
const bounded = (strength: number): number => Math.min(MOST, Math.max(LEAST, Math.round(strength)))

const _fuOfProv = fuListOf
const recordsOf = (province: string): PrefectureRecord[] => _fuOfProv(province).flatMap((prefecture) => ensureFuData(prefecture) ?? [])

/** Once in a reign they take over what was known of their province, some a little stronger and some weaker. */
export function _clanMigrate(): void {
  if (S.flags._clanUnified) return
  S.flags._clanUnified = 1
  for (const [province, { clan = EVEN }] of Object.entries(S.provinces)) {
    for (const prefecture of _fuOfProv(province)) {
      const data = ensureFuData(prefecture)
      if (data) data.gentry = bounded(clan + ((_fuHash(prefecture) >>> 3) % 13) - 6)
    }
  }
}

export const fuClanSync = (province: string): void => moveGentry(province, () => {})
/** In quiet times they come back to the middle. */
export const fuClanDrift = (province: string): void =>
  moveGentry(province, (data) => (data.gentry > EVEN ? loss(data, 'gentry', 1, EVEN) : gain(data, 'gentry', 1, EVEN)))
export const fuClanShift = (province: string, by: number): void =>
  moveGentry(province, (data) => {
    data.gentry = bounded(data.gentry + by)
  })

function moveGentry(name: string, move: (data: PrefectureRecord) => void): void {
  const province = S.provinces[name]
  if (!province) return
  _clanMigrate()
  const records = recordsOf(name)
  if (!records.length) return
  for (const data of records) move(data)
  province.clan = bounded(records.reduce((sum, { gentry }) => sum + gentry, 0) / records.length)
}

declare module '../../../core/state' {
  interface Flags {
    /** the families of the prefectures have taken over what was known of their province */
    _clanUnified: 1
  }
}
declare module '../../provinces/province' {
  interface ProvinceRecord {
    /** how strong its great families are, 5 to 95: the mean of its prefectures */
    clan?: number
  }
}
