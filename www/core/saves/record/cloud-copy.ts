import { ops } from '../../ops'
import type { CloudArchive } from '../../platform'
import { tip } from '../../shell/notice'
import { _cloudOK, fetchArchive, listArchives, mayUpload, sendArchive } from '../archives'
import { _metaMerge } from './merge'
import { loadMeta, type MetaRecord, readMeta, storeMeta } from './record'

// The record's copy in the player's cloud. Nothing is sent before what stands there has been taken over.
const CLOUD_META_NAME = 'mzcz_meta'
const FILE = 'mzcz_meta_cloud.json'

/** One after the other, or two first uploads would make two archives. The cloud is a help, never a condition:
 * failures stay silent. */
let errands: Promise<unknown> = Promise.resolve()
function inTurn(errand: () => Promise<unknown>): void {
  errands = errands.then(errand).catch(() => {})
}

let lastUpload = 0
export function cloudMetaUpload(force = false): void {
  if (!_cloudOK() || (!force && !mayUpload(lastUpload))) return
  lastUpload = Date.now()
  inTurn(send)
}
export function cloudMetaCheck(): void {
  if (_cloudOK()) inTurn(take)
}

/** what stands in the cloud, and the name of that copy */
interface Standing {
  archive: CloudArchive
  name: string
}

async function take(): Promise<Standing | null> {
  const [archive] = await listArchives([CLOUD_META_NAME])
  if (!archive) return null
  const copy = readMeta(await fetchArchive(FILE, archive))
  const name = copy?._cloudCopy ?? archive.fileId
  if (copy) takeOver(copy, name)
  return { archive, name }
}
/** A copy that was sent from here or taken before holds nothing new: what it has more has been spent since. */
function takeOver(copy: MetaRecord, name: string): void {
  const own = loadMeta()
  if (name === own._cloudCopy || name === own._cloudBefore) return
  const changed = _metaMerge(copy)
  own._cloudCopy = name
  storeMeta()
  if (!changed) return
  ops.redrawTitle()
  tip('先帝庇佑——历世修为自云端接回，天赋点与图鉴具在。', 4600)
}

async function send(): Promise<void> {
  const standing = await take()
  const own = loadMeta()
  own._cloudPts = own.points
  own._cloudBefore = standing?.name
  own._cloudCopy = Date.now().toString(36) + Math.random().toString(36).slice(2, 8)
  storeMeta() // before it is sent: if the app dies now, either copy is still known
  const summary = `累世天赋点 ${own.points} · 图鉴 ${Object.keys(own.endings).length} 篇`
  await sendArchive(FILE, JSON.stringify(own), { name: CLOUD_META_NAME, summary }, standing?.archive)
}
