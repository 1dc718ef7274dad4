import type { AchievementManager, Answers, CloudArchive, Container, InnerAudio } from '../../www/core/platform'
import { PretendedVideos } from './videos'

// A mini-game container with bad manners. Its files and archives outlive the page like the real one's: open the app
// again and they are still there. Every answer comes later, through the clock; a service may fail, throw or be slow.

type Service = 'writeFile' | 'readFile' | 'writeFileSync' | 'getArchiveList' | 'createArchive' | 'updateArchive' | 'getArchiveData'

export class PretendedContainer implements Container {
  env: { USER_DATA_PATH?: string } = { USER_DATA_PATH: 'wxfile://usr' }
  /** every file by its whole path */
  files = new Map<string, string>()
  archives: (CloudArchive & { text: string })[] = []
  /** these answer with a failure; a write that fails leaves half a file */
  failing = new Set<Service>()
  /** these throw when they are called */
  throwing = new Set<Service>()
  /** milliseconds until a service answers; the others answer on the next turn */
  slow: { [S in Service]?: number } = {}
  /** what was asked of it, in order */
  asked: Service[] = []
  players: PretendedPlayer[] = []
  videos = new PretendedVideos()
  unlocked = new Set<string>()
  progress = new Map<string, number>()
  /** achievements that the container does not know */
  unknown = new Set<string>()
  reviews = 0
  #made = 0

  /** the file of this name in the user's folder */
  file(name: string): string | undefined {
    return this.files.get(`${this.env.USER_DATA_PATH}/${name}`)
  }

  getFileSystemManager? = () => ({
    writeFile: (request: Answers & { filePath: string; data: string }) =>
      this.#serve('writeFile', request, () => this.#write('writeFile', request.filePath, request.data)),
    readFile: (request: Answers<{ data: string }> & { filePath: string }) =>
      this.#serve('readFile', request, () => ({ data: this.#read(request.filePath) })),
    writeFileSync: (path: string, data: string) => {
      this.asked.push('writeFileSync')
      if (this.throwing.has('writeFileSync')) throw new Error('writeFileSync is out of order')
      this.#write('writeFileSync', path, data)
    },
  })

  getCloudSaveManager? = () => ({
    getArchiveList: (request: Answers<{ saves: CloudArchive[] }>) =>
      this.#serve('getArchiveList', request, () => ({ saves: this.archives.map(({ text: _, ...archive }) => archive) })),
    createArchive: (request: Answers<{ uuid: string }> & { archiveMetaData: { name: string; summary: string }; archiveFilePath: string }) =>
      this.#serve('createArchive', request, () => {
        const uuid = `archive-${++this.#made}`
        this.archives.push({ ...request.archiveMetaData, uuid, ...this.#stored(request.archiveFilePath) })
        return { uuid }
      }),
    updateArchive: (request: Answers & { archiveUUID: string; archiveMetaData: { name: string; summary: string }; archiveFilePath: string }) =>
      this.#serve('updateArchive', request, () =>
        Object.assign(this.#archive(request.archiveUUID), request.archiveMetaData, this.#stored(request.archiveFilePath)),
      ),
    getArchiveData: (request: Answers<{ filePath: string }> & { archiveUUID: string; archiveFileId: string; targetFilePath: string }) =>
      this.#serve('getArchiveData', request, () => {
        const archive = this.#archive(request.archiveUUID)
        if (archive.fileId !== request.archiveFileId) throw new Error('this file has been replaced')
        this.files.set(request.targetFilePath, archive.text)
        return { filePath: request.targetFilePath }
      }),
  })

  createInnerAudioContext? = (): InnerAudio => {
    const player = new PretendedPlayer()
    this.players.push(player)
    return player
  }

  createRewardedVideoAd? = (request: { adUnitId: string }) => this.videos.create(request)
  createAchievementManager? = (): AchievementManager => {
    type Listener = Parameters<NonNullable<AchievementManager['registerListener']>>[0]
    const listeners: Listener[] = []
    const reach = (achievementId: string, note: () => void): void =>
      void setTimeout(() => {
        const known = !this.unknown.has(achievementId)
        if (known) note()
        for (const listener of listeners) {
          if (known) listener.onAchievementSuccess?.({ achievementId })
          else listener.onAchievementFailure?.({ achievementId, errMsg: 'no such achievement' })
        }
      })
    return {
      registerListener: (listener) => void listeners.push(listener),
      unlockAchievement: ({ achievementId }) => reach(achievementId, () => this.unlocked.add(achievementId)),
      updateAchievement: ({ achievementId, progress }) => reach(achievementId, () => this.progress.set(achievementId, progress)),
    }
  }
  openReview? = (): void => void this.reviews++

  /** What the request means is settled when the answer comes, not when it was asked. */
  #serve<T extends object>(service: Service, request: Answers<T>, act: () => T): void {
    this.asked.push(service)
    if (this.throwing.has(service)) throw new Error(`${service} is out of order`)
    setTimeout(() => {
      let result: T
      try {
        if (this.failing.has(service) && service !== 'writeFile') throw new Error(`${service} failed`)
        result = act()
      } catch (error) {
        return request.fail?.({ errMsg: String(error) })
      }
      request.success?.(result)
    }, this.slow[service] ?? 0)
  }
  #write(service: Service, path: string, data: string): object {
    const fails = this.failing.has(service)
    this.files.set(path, fails ? data.slice(0, data.length / 2) : data)
    if (fails) throw new Error(`${service} failed`)
    return {}
  }
  #read(path: string): string {
    const text = this.files.get(path)
    if (text === undefined) throw new Error(`no such file: ${path}`)
    return text
  }
  #archive(uuid: string): CloudArchive & { text: string } {
    const archive = this.archives.find((a) => a.uuid === uuid)
    if (!archive) throw new Error(`no such archive: ${uuid}`)
    return archive
  }
  #stored(path: string) {
    return { text: this.#read(path), fileId: `file-${++this.#made}`, modifiedTime: Math.floor(Date.now() / 1000) }
  }
}

class PretendedPlayer implements InnerAudio {
  src = ''
  loop = false
  volume = 1
  playing = false
  ended: () => void = () => {}
  play(): void {
    this.playing = true
  }
  pause(): void {
    this.playing = false
  }
  onEnded(handler: () => void): void {
    this.ended = handler
  }
}

const host = globalThis as { tap?: Container }
/** The game runs inside it from now on; the same one can carry the next start of the app. */
export function pretendContainer(container = new PretendedContainer()): PretendedContainer {
  host.tap = container
  return container
}
export function leaveContainer(): void {
  delete host.tap
}
