// The two hosts that may carry the game, as far as the game uses them. Both are optional: in a plain browser
// neither is there, and every service may be missing or fail.

export interface Answers<T = object> {
  success?: (result: T) => void
  fail?: (error: unknown) => void
}
export interface FileManager {
  writeFile(request: Answers & { filePath: string; data: string; encoding: 'utf8' }): void
  readFile(request: Answers<{ data: string }> & { filePath: string; encoding: 'utf8' }): void
  writeFileSync?(path: string, data: string, encoding: 'utf8'): void
}
export interface CloudArchive {
  name: string
  summary: string
  uuid: string
  fileId: string
  /** seconds */
  modifiedTime: number
}
interface ArchiveMeta {
  name: string
  summary: string
}
export interface CloudSaveManager {
  getArchiveList(request: Answers<{ saves: CloudArchive[] }>): void
  createArchive(request: Answers<{ uuid: string }> & { archiveMetaData: ArchiveMeta; archiveFilePath: string }): void
  updateArchive(request: Answers & { archiveUUID: string; archiveMetaData: ArchiveMeta; archiveFilePath: string }): void
  getArchiveData(request: Answers<{ filePath: string }> & { archiveUUID: string; archiveFileId: string; targetFilePath: string }): void
}
export interface InnerAudio {
  src: string
  loop: boolean
  volume: number
  play(): void
  pause(): void
  onEnded?(handler: () => void): void
}
/** Watched to its end it may be rewarded. Each service may answer at once, later, or by its event alone. */
export interface RewardedVideo {
  load?(): Promise<unknown> | undefined
  show(): Promise<unknown> | undefined
  onLoad?(handler: () => void): void
  onError?(handler: (error: unknown) => void): void
  onClose(handler: (result?: { isEnded?: boolean }) => void): void
  destroy?(): void
}
export interface AchievementManager {
  registerListener?(listener: { onAchievementSuccess?: (result: unknown) => void; onAchievementFailure?: (error: unknown) => void }): void
  unlockAchievement?(request: { achievementId: string }): void
  updateAchievement?(progress: AchievementProgress): void
  setAchievementProgress?(progress: AchievementProgress): void
  incrementAchievement?(progress: AchievementProgress): void
  updateAchievementProgress?(progress: AchievementProgress): void
}
export interface AchievementProgress {
  achievementId: string
  progress: number
  steps: number
  numSteps: number
}
/** the mini-game container */
export interface Container {
  env?: { USER_DATA_PATH?: string }
  getFileSystemManager?(): FileManager
  getCloudSaveManager?(): CloudSaveManager
  createInnerAudioContext?(): InnerAudio
  createRewardedVideoAd?(request: { adUnitId: string }): RewardedVideo
  createAchievementManager?(request: { toastEnable: boolean }): AchievementManager
  /** the container's page for reviews of the game */
  openReview?(): unknown
}
export interface AppVideo {
  adpid: string
  /** the ad network's server gives it back when the video was watched */
  urlCallback: { userId: string; extra: string }
}
/** the app runtime on phones; it announces itself with the event `plusready` */
export interface AppRuntime {
  os?: { name?: string }
  navigator?: { setFullscreen?(on: boolean): void }
  key?: { addEventListener?(name: 'backbutton', handler: () => void): void }
  globalEvent?: { addEventListener?(name: 'resume', handler: () => void): void }
  runtime?: { quit?(): void }
  storage?: unknown
  /** missing where the app was packed without videos */
  ad?: { createRewardedVideoAd?(request: AppVideo): RewardedVideo }
  android?: {
    runtimeMainActivity?(): unknown
    invoke?(target: unknown, method: string, ...args: unknown[]): unknown
    setAttribute?(target: unknown, name: string, value: unknown): void
  }
}

const hosts = globalThis as unknown as { tap?: Container; wx?: Container; plus?: AppRuntime }
export const container = (): Container | null => hosts.tap ?? null
/** its older sibling, asked only for sound */
export const olderContainer = (): Container | null => hosts.wx ?? null
export const appRuntime = (): AppRuntime | null => hosts.plus ?? null
