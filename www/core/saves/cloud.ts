import { _q4Now, type QuarterNumber } from '../calendar'
import { messageOf } from '../guard'
import { offer } from '../ops'
import type { CloudArchive } from '../platform'
import { southernScenario } from '../reign/south'
import { tip } from '../shell/notice'
import { type GameState, reigning, S } from '../state'
import { _cloudOK, listArchives, mayUpload, sendArchive } from './archives'
import { _saveLabel } from './labels'
import { _slimForSave } from './slim'

// Two archives take turns: an upload replaces the older one of its own campaign, and the last copy of the other
// campaign only when the player himself asks.

const RUN_ARCHIVES = ['mzcz_auto', 'mzcz_auto_b'] as const
export const STAGING_FILE = 'mzcz_cloud.json'

let _cloudLastUp = 0
let _cloudLastQ: QuarterNumber | null = null

type Campaign = 'nm' | 'cz'
export const _cloudModeOf = (archive: CloudArchive): Campaign => (archive.summary?.includes('南明') ? 'nm' : 'cz')
export const _cloudListAll = (): Promise<CloudArchive[]> => listArchives(RUN_ARCHIVES)

const summaryOf = (state: GameState): string => `${_saveLabel({ ...state, savedAt: 0 })}${state.nmMode ? ' · 南明' : ''}`

/** After each quarter's first save. */
function _cloudMaybeAuto(): void {
  if (!_cloudOK() || !reigning() || S.dead || _cloudLastQ === _q4Now()) return
  _cloudLastQ = _q4Now()
  void cloudUpload()
}

async function cloudUpload(manual = false): Promise<void> {
  if (!_cloudOK() || !reigning() || S.dead) return
  const say = manual ? tip : () => {}
  if (!mayUpload(_cloudLastUp)) return say('云端上传稍歇——每分钟只可行一回。')
  _cloudLastUp = Date.now()
  try {
    await sendReign(manual)
    say('已同步云端——新旧两档并置，换机亦可续此江山。')
  } catch (error) {
    console.warn(`cloud upload: ${messageOf(error)}`)
    say('云端同步未济，改日再试。')
  }
}

/** Sends the reign as it is now, which may be newer than what a full store holds. */
async function sendReign(manual: boolean): Promise<void> {
  S.savedAt = Date.now()
  const text = JSON.stringify(_slimForSave(S))
  const summary = summaryOf(S)
  const campaign: Campaign = southernScenario() ? 'nm' : 'cz'

  const archives = await _cloudListAll()
  if (archives.length < 2) {
    const name = archives[0]?.name === RUN_ARCHIVES[0] ? RUN_ARCHIVES[1] : RUN_ARCHIVES[0]
    return sendArchive(STAGING_FILE, text, { name, summary })
  }
  const own = archives.filter((archive) => _cloudModeOf(archive) === campaign)
  const oldest = own.pop() ?? (manual ? archives.pop() : undefined)
  if (oldest) await sendArchive(STAGING_FILE, text, { name: oldest.name, summary }, oldest)
}

const operations = { _cloudMaybeAuto, cloudUpload }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
