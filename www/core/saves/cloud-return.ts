import { messageOf } from '../guard'
import { html, on } from '../markup'
import { offer } from '../ops'
import type { CloudArchive } from '../platform'
import { tip } from '../shell/notice'
import { closeModal, modal, somethingOpen, uiConfirm, windowShown } from '../shell/windows'
import { S } from '../state'
import { store } from '../store'
import { _cloudOK, fetchArchive } from './archives'
import { moveIn, takesPlace } from './arrivals'
import { _saveWhyBad, soundState } from './check'
import { _cloudListAll, _cloudModeOf, STAGING_FILE } from './cloud'
import { _kMain } from './keys'
import { _eraYearLabel } from './labels'
import { MOST_LETTERS } from './packing'
import { type Copy, newest, timeOf } from './reading'

// A reign comes back from the cloud: when the player asks for it, or when the title finds one that is newer than
// what this device holds.

// ---- the player asks

let _cloudChoices: CloudArchive[] = []

async function cloudDownload(): Promise<void> {
  if (!_cloudOK()) return
  const asked = windowShown()
  const archives = await _cloudListAll().catch(() => null)
  if (windowShown() !== asked) return // he has gone on to something else meanwhile
  if (!archives) return tip('云档下载未果——网络不佳，稍后再试。')
  if (!archives.length) return tip('云端尚无存档。')
  if (archives.length === 1) return _cloudFetch(archives[0])
  _cloudChoices = archives
  modal({
    kind: 'cloudChoice',
    title: '云端存档',
    label: '云端存档 · 择一而续',
    body: html`<h3>择一而续</h3>
      <p class="note">云端两档并置（只添不减之制）——新者在上，次新者兜底。新档不合意，可接次新一档。</p>
      <ul class="rows">${archives.map(
        ({ summary }, i) =>
          html`<li><p><b>${i ? '次新云档 · 兜底' : '最新云档'}</b><small>${summary}</small></p><button class="btn" ${on('_cloudFetchPick', i)}>接回此档</button></li>`,
      )}</ul>`,
    acts: html`<button class="btn main" ${on('closeModal')}>作罢</button>`,
  })
}
function _cloudFetchPick(i: number): void {
  _cloudFetch(_cloudChoices[i])
}

function _cloudFetch(archive: CloudArchive | undefined): void {
  if (!archive?.uuid) return tip('此档已不可寻。')
  const bring = (): void => void bringDown(archive)
  if (!takesPlace(_cloudModeOf(archive) === 'nm')) return bring()
  uiConfirm('接回云档', '接回云档将覆盖本机当前进度，是否继续？', bring, '接回')
}

/** While it is on its way a window says so; whoever closes that has thought better of it. */
async function bringDown(archive: CloudArchive): Promise<void> {
  modal({ kind: 'cloudOnItsWay', title: '云端存档', size: 'small', body: html`<p aria-busy="true">云档在途，稍候片刻。关上此窗，便不接了。</p>` })
  const opened = windowShown()
  const text = await fetchArchive(STAGING_FILE, archive).catch((error) => {
    console.warn(`cloud download: ${messageOf(error)}`)
  })
  if (windowShown() !== opened) return
  closeModal()
  if (text === undefined) return tip('云档下载未果——网络不佳，稍后再试。')
  if (text === null) return tip('云档读取未果。')
  const found = parsed(text)
  const state = soundState(found)
  if (!state) return tip(`云档损毁，读取未果——${_saveWhyBad(found) || '档文不全'}。`)
  if (moveIn(state)) tip(`云档已接回——${_eraYearLabel(S)}，江山依旧。`, 3600)
}
function parsed(text: string): unknown {
  try {
    return text.length > MOST_LETTERS ? null : JSON.parse(text)
  } catch {
    return null
  }
}

// ---- the title finds one

const SNOOZE = 'mzcz_cloud_snooze'
const MARGIN = 90_000
const PATIENCE = 1000
/** the time of the newest archive that was offered since the app was opened */
let _cloudAsked = 0
let waiting = 0

const cloudTime = (archive: CloudArchive): number => (archive.modifiedTime || 0) * 1000
const standingFor = (archive: CloudArchive): Copy | null => newest(_kMain(_cloudModeOf(archive) === 'nm'))
function isNewer(archive: CloudArchive): boolean {
  const standing = standingFor(archive)
  return !!archive.uuid && (!standing || cloudTime(archive) - timeOf(standing) > MARGIN)
}

async function cloudCheck(): Promise<void> {
  if (!_cloudOK()) return
  const archives = await _cloudListAll().catch(() => [])
  const newer = archives.find(isNewer)
  if (newer) offerArchive(newer)
}

/** Each version once, on a title where nothing else is open; whoever has left the title is asked on the next one. */
function offerArchive(archive: CloudArchive): void {
  clearTimeout(waiting)
  const offered = Math.max(_cloudAsked, Number(store.get(SNOOZE)) || 0)
  if (document.body.dataset.screen !== 'title' || cloudTime(archive) <= offered) return
  if (somethingOpen()) {
    waiting = window.setTimeout(() => offerArchive(archive), PATIENCE)
    return
  }
  _cloudAsked = cloudTime(archive)
  store.put(SNOOZE, String(_cloudAsked))
  modal({
    kind: 'cloudOffer',
    title: '云端旧档',
    size: 'small',
    body: html`<p class="read">云端寻得旧档：${archive.summary}。${standingFor(archive) ? '较本机之档为新，可择一而续。' : '本机无档，可自云端接回。'}</p>
      <p class="note">此番问过即不再扰——云档有新，方再相告；随时可于【存档】页读取云档。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>留着本机</button><button class="btn main" ${on('cloudDownload')}>接回云档</button>`,
  })
}

const operations = { cloudDownload, _cloudFetchPick, cloudCheck }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
