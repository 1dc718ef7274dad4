import { guard } from '../guard'
import { type Answers, type CloudArchive, type CloudSaveManager, container, type FileManager } from '../platform'

// The cloud of the mini-game container: named archives, each one file that goes up and comes down through a file in
// the player's own folder. Anywhere else there is no cloud, and everything in here fails.
interface Cloud {
  archives: CloudSaveManager
  files: FileManager
  folder: string
}
function cloud(): Cloud | null {
  const host = container()
  const folder = host?.env?.USER_DATA_PATH
  const archives = guard('cloud', () => host?.getCloudSaveManager?.())
  const files = guard('cloud', () => host?.getFileSystemManager?.())
  return archives && files && folder ? { archives, files, folder } : null
}
export const _cloudOK = (): boolean => !!cloud()

function needCloud(): Cloud {
  const found = cloud()
  if (!found) throw new Error('no cloud here')
  return found
}
/** The container answers through two callbacks, and at times through neither: then nothing else waits for it. */
const answer = <T>(ask: (answers: Required<Answers<T>>) => void): Promise<T> =>
  new Promise((success, fail) => {
    setTimeout(() => fail(new Error('no answer')), PATIENCE)
    ask({ success, fail: (error) => fail(new Error(JSON.stringify(error))) })
  })
const PATIENCE = 60_000

/** The archives of these names, the newest first. */
export async function listArchives(names: readonly string[]): Promise<CloudArchive[]> {
  const { archives } = needCloud()
  const { saves } = await answer<{ saves: CloudArchive[] }>((answers) => archives.getArchiveList(answers))
  return (saves ?? []).filter(({ name }) => names.includes(name)).sort((a, b) => (b.modifiedTime || 0) - (a.modifiedTime || 0))
}

/** The cloud takes an upload of each kind once a minute. A clock that was set back keeps nobody waiting. */
export const mayUpload = (last: number): boolean => Math.abs(Date.now() - last) >= 61_000

// One errand after the other, since they share a file: a download must not slip into what is being sent.
let errands: Promise<unknown> = Promise.resolve()
function inTurn<T>(errand: (cloud: Cloud) => Promise<T>): Promise<T> {
  const done = errands.then(() => errand(needCloud()))
  errands = done.catch(() => {})
  return done
}

/** Sends a text through that file, as a new archive or in the place of an older one. */
export const sendArchive = (file: string, data: string, archiveMetaData: { name: string; summary: string }, replaced?: CloudArchive): Promise<void> =>
  inTurn(async ({ archives, files, folder }) => {
    const archiveFilePath = `${folder}/${file}`
    await answer((answers) => files.writeFile({ filePath: archiveFilePath, data, encoding: 'utf8', ...answers }))
    const request = { archiveMetaData, archiveFilePath }
    if (replaced) await answer((answers) => archives.updateArchive({ ...request, archiveUUID: replaced.uuid, ...answers }))
    else await answer((answers) => archives.createArchive({ ...request, ...answers }))
  })

/** Fails when the archive does not come down; nothing when it came, but cannot be read. */
export const fetchArchive = (file: string, { uuid, fileId }: CloudArchive): Promise<string | null> =>
  inTurn(async ({ archives, files, folder }) => {
    const request = { archiveUUID: uuid, archiveFileId: fileId, targetFilePath: `${folder}/${file}` }
    const { filePath = request.targetFilePath } = await answer<{ filePath: string }>((answers) => archives.getArchiveData({ ...request, ...answers }))
    const read = answer<{ data: string }>((answers) => files.readFile({ filePath, encoding: 'utf8', ...answers }))
    return read.then(
      ({ data }) => data,
      () => null,
    )
  })
