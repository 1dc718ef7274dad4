import { _q4Now } from '../core/calendar'
import { ops } from '../core/ops'
import { inSouth } from '../core/reign/south'
import { ownsMain } from '../core/saves/claim'
import { whyNotLoad } from '../core/saves/copies'
import { _histAll } from '../core/saves/history'
import { type Copy, stateIn } from '../core/saves/reading'
import { resume } from '../core/saves/resume'
import { tip } from '../core/shell/notice'
import { S } from '../core/state'
import { rewards } from '../core/videos/reward'
import { fatalHeart } from './causes'
import { unsealReign } from './ending'
import { reopenEnd } from './paying'
import { holdBack } from './rewinding'
import { enterNanming } from './southern-court'

// Three ways back from the last page of a lost reign, each for a watched video.

const LIVES = '此世未终，何须续命。'

// ---- to the first day of the quarter

const LOST = '回溯之籍已失——无可重来。（存档密匣之「旧时残影」或尚有季初留影，可自彼处接回）'
function whyNoRewind(): string {
  if (!S.dead) return LIVES
  const copy = ops.rewindCopy?.()
  if (!copy) return LOST
  const { runId, flags } = copy.about
  if (runId && S.runId && runId !== S.runId) return '回溯之籍非此世之物——无可重来。'
  return flags?._begun === S.flags._begun ? '' : LOST // an older save may have taken the reign another way since
}
/** What videos have already done for this reign is not undone. */
function rewind(): void {
  const { _rewound = 0, _minxinAdN, adReviveUsed, ironAdUsed } = S.flags
  const spent = Object.entries({ _minxinAdN, adReviveUsed, ironAdUsed }).filter(([, value]) => value)
  const state = stateIn(ops.rewindCopy()!)
  state.flags = { ...state.flags, ...Object.fromEntries(spent), _rewound: _rewound + 1 }
  holdBack(state)
  const lost = fatalHeart()
  if (!resume(state, ownsMain() ? 'own' : 'elsewhere')) throw new Error('the beginning of the quarter cannot be resumed')
  if (S.flow.report) ops.seasonReportDone() // he has read it in the life that ended
  const further = _rewound > 0 && !whyNotLoad() && _histAll().some(isEarlier) ? '再过不去，【存档】末尾的「旧时残档」还能回到更早。' : ''
  const more = (lost ? `${lost.label}：${lost.note}` : '') + further
  tip(`煤山一梦，重醒来春——陛下自本季季初起，天命再改一线。先理案头，临朝之后，该来的还会来。${more}`, more ? 10_000 : 5200)
}
const isEarlier = ({ copy: { about } }: { copy: Copy }): boolean => about.runId === S.runId && about.year * 4 + about.quarter < _q4Now()

// ---- on from here

/** The quarter begins with this: whoever falls again in it comes back here. */
function goOnReigning(): void {
  reopenEnd()
  unsealReign()
  if (ops.save?.(true)) ops.keepRewindCopy?.()
  ops.showMain?.() // his last page may have been opened from the title
}

/** what the people's favour comes back to, the first time and later */
const MERCY = [20, 15, 10] as const
const mercies = (): number => S.flags._minxinAdN ?? 0

function sparedByPeople(): void {
  const favour = MERCY[mercies()]!
  S.flags._minxinAdN = mercies() + 1
  S.people = Math.max(S.people, favour)
  goOnReigning()
  const last = MERCY[mercies()] ? '' : '（此乃最后一回天恩，此后气数自尽）'
  tip(`片花之间，天心未去——饥民环阙，忽有义赈星驰，民心回到 ${favour}，社稷危而复安。${last}`, 4600)
}

const videos = rewards({
  rewindSeason: { slot: '结局回溯 · 重来一季', unwatched: '广告未观毕，天命不改。', iron: true, whyNot: whyNoRewind, grant: rewind },
  watchAdMinxin: {
    slot: '天不亡我 · 民心续命',
    unwatched: '片花未观毕，天命不改。',
    iron: true,
    whyNot: () => (!S.dead && LIVES) || (!MERCY[mercies()] && '天恩已尽——气数自尽，无可复续。'),
    grant: sparedByPeople,
  },
  watchAdRevive: {
    slot: '崇祯驾崩 · 南明继统',
    unwatched: '片花未观毕，南明不启。',
    whyNot: () => (!S.dead && LIVES) || ((!!S.flags.adReviveUsed || inSouth()) && '气数已尽，南明不启。'),
    grant() {
      S.flags.adReviveUsed = 1
      reopenEnd()
      enterNanming('')
      tip('片花助缘，南明启幕。', 3600)
    },
  },
})

type Videos = typeof videos
declare module '../core/ops' {
  interface Ops extends Videos {}
}
declare module '../core/state' {
  interface Flags {
    /** how often the reign went back by a quarter, and was saved from the people's revolt; the southern revival is spent */
    _rewound: number
    _minxinAdN: number
    adReviveUsed: boolean | 1
  }
}
