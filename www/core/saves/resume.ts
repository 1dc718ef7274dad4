import { guard, log } from '../guard'
import { syncTroops } from '../keepers'
import { html, on } from '../markup'
import { ops } from '../ops'
import { tip } from '../shell/notice'
import { goOn } from '../shell/questions'
import { modal } from '../shell/windows'
import { type GameState, installState, leaveReign, reigning, S } from '../state'
import { soundState } from './check'
import { type Claim, claim, claimAgain, claimMain, overtaken } from './claim'
import { findAndTell } from './found'
import { _histAll } from './history'
import { _kBak, _kSlots, SAVE_PREV } from './keys'
import { type Copy, newest, unchecked } from './reading'
import { save } from './save'

/** The only way into a stored reign: true when the player is in it. Otherwise the reign that stood before stands
 * again, and nothing that is stored has changed.
 * `own` is what the main save holds, or what is left of it. Anything else comes from `elsewhere`: its first write
 * seals what stood under the main key. */
export function resume(state: unknown, from: 'own' | 'elsewhere'): boolean {
  const sound = soundState(state)
  if (!sound) return false
  // what the player did a moment ago belongs to the reign that he leaves
  if (from === 'elsewhere' && !overtaken()) save('exit')
  const before = reigning() ? { state: S, claim } : null
  try {
    installState(sound)
    claimMain({ ours: from === 'own', resting: true })
    if (S.dead) showEnding()
    else takeUp()
    claim.run = S.runId
  } catch (error) {
    log('resume', error)
    guard('resume', () => returnTo(before))
    return false
  }
  guard('treasures', () => ops._bagOnLoad?.(S))
  if (!S.dead) guard('video', () => ops._adPendCheck?.())
  goOn()
  return true
}

function takeUp(): void {
  ops.repairSave?.()
  for (const official of S.officials) {
    official.faction ??= '中立'
    official.persona ??= 'able'
  }
  ops.syncLiubu?.()
  syncTroops()
  ops.showMain!()
}
function returnTo(before: { state: GameState; claim: Claim } | null): void {
  if (!before) {
    leaveReign()
    ops.showTitle?.()
    return
  }
  installState(before.state)
  claimAgain(before.claim)
  ops.showMain?.()
}

// ---- a finished reign shows its end again

const HANDED_OVER = ['chanwei', 'shoucheng', 'zhisheng', 'zhimian', 'jingui', 'guming', 'neiting', 'pijia', 'xuezhao']

function showEnding(): void {
  guard('repair', () => ops.repairSave?.()) // it may yet go on under an heir
  const { deadWhy = '', deadEid = '' } = S
  if (HANDED_OVER.includes(deadEid) && ops.showAbdicateEnd) ops.showAbdicateEnd(deadWhy, deadEid)
  else ops.showGameOver!(deadWhy || '国运已终。')
}

// ---- the title's button

export function continueGame(southern = false): void {
  const found = findAndTell(southern)
  if (!found) {
    tip('未找到存档。可打开「存档管理」查看手动槽与备份。', 4200)
    ops.showTitle?.()
  } else if (!resume(unchecked(found.copy), 'own') && !rescue(southern)) showBroken()
}

/** The main save cannot be resumed: the best copy that can, so that nobody ends on a broken screen. */
function rescue(southern: boolean): boolean {
  const snapshots = _histAll().reverse()
  const candidates: [words: string, copies: (Copy | null)[]][] = [
    ['当前档有难——已自「自动备份」接续，所失不过一季。', [newest(_kBak(southern))]],
    ['当前档有难——已自「手动存档」接续。', _kSlots(southern).map(newest)],
    ['当前档有难——已自「旧时残影」接续。', snapshots.map(({ copy }) => copy)],
    ['当前档有难——已自「上一世」接续。', [newest(SAVE_PREV)]],
  ]
  for (const [words, copies] of candidates) {
    if (!copies.some((copy) => copy && resume(unchecked(copy), 'elsewhere'))) continue
    tip(words, 5200)
    return true
  }
  return false
}
function showBroken(): void {
  modal({
    kind: 'brokenSave',
    title: '此档有难',
    size: 'small',
    body: html`<p class="read">存档似遭损毁（平台清存或迁徙所致），径续则卡死。</p>
      <p class="read"><b>修复续档</b>——自旧时残影/手动槽/云档接回；或回主界面重开新局。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>回主界面</button><button class="btn main" ${on('showSaveManager')}>修复续档（残影/备份）</button>`,
  })
}
