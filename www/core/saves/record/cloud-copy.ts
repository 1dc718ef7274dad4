import { messageOf } from '../../guard'
import { type Answers, type CloudArchive, type CloudSaveManager, container, type FileManager } from '../../platform'
import { tip } from '../../shell/notice'
import { _metaMerge } from './merge'
import { loadMeta, type MetaRecord, readMeta, storeMeta } from './record'

// The record's copy in the player's cloud. Nothing is sent before what stands there has been taken over.
const CLOUD_META_NAME = 'mzcz_meta'
const PAUSE = 61_000

interface Cloud {
  archives: CloudSaveManager
  files: FileManager
  /** what is sent and what is fetched passes through this file */
  path: string
}
function cloud(): Cloud | null {
  const host = container()
  const folder = host?.env?.USER_DATA_PATH
  const archives = host?.getCloudSaveManager?.()
  const files = host?.getFileSystemManager?.()
  return folder && archives && files ? { archives, files, path: `${folder}/mzcz_meta_cloud.json` } : null
}
const answer = <T>(ask: (answers: Answers<T>) => void): Promise<T> => new Promise((success, fail) => ask({ success, fail }))

/** One errand after the other, since they share a file. The cloud is a help, never a condition: failures stay silent. */
let errands = Promise.resolve()
function inTurn(errand: (cloud: Cloud) => Promise<unknown>): void {
  errands = errands
    .then(async () => {
      const found = cloud()
      if (found) await errand(found)
    })
    .catch((error) => console.warn(`cloud record: ${messageOf(error)}`))
}

let lastUpload = 0
export function cloudMetaUpload(force = false): void {
  if (!container() || (!force && Date.now() - lastUpload < PAUSE)) return
  lastUpload = Date.now()
  inTurn(send)
}
export function cloudMetaCheck(): void {
  if (container()) inTurn(take)
}

/** what stands in the cloud, and the name of that copy */
interface Standing {
  archive: CloudArchive
  name: string
}

async function take({ archives, files, path }: Cloud): Promise<Standing | null> {
  const { saves } = await answer<{ saves: CloudArchive[] }>((answers) => archives.getArchiveList(answers))
  const archive = saves.find(({ name, uuid }) => name === CLOUD_META_NAME && uuid)
  if (!archive) return null
  const request = { archiveUUID: archive.uuid, archiveFileId: archive.fileId, targetFilePath: path }
  const { filePath = path } = await answer<{ filePath: string }>((answers) => archives.getArchiveData({ ...request, ...answers }))
  const { data } = await answer<{ data: string }>((answers) => files.readFile({ filePath, encoding: 'utf8', ...answers }))
  const copy = readMeta(data)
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
  if (changed) tip('先帝庇佑——历世修为自云端接回，天赋点与图鉴具在。', 4600)
}

async function send(to: Cloud): Promise<void> {
  const standing = await take(to)
  const own = loadMeta()
  own._cloudPts = own.points
  own._cloudBefore = standing?.name
  own._cloudCopy = newName()
  storeMeta() // before it is sent: if the app dies now, either copy is still known
  await answer((answers) => to.files.writeFile({ filePath: to.path, data: JSON.stringify(own), encoding: 'utf8', ...answers }))
  const summary = `累世天赋点 ${own.points} · 图鉴 ${Object.keys(own.endings).length} 篇`
  const request = { archiveMetaData: { name: CLOUD_META_NAME, summary }, archiveFilePath: to.path }
  if (standing) await answer((answers) => to.archives.updateArchive({ archiveUUID: standing.archive.uuid, ...request, ...answers }))
  else await answer((answers) => to.archives.createArchive({ ...request, ...answers }))
}
const newName = (): string => Date.now().toString(36) + Math.random().toString(36).slice(2, 8)
