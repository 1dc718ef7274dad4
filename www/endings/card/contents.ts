import { lettersOf } from '../../core/markup'
import { DIRA } from '../../core/names'
import { ops } from '../../core/ops'
import { container } from '../../core/platform'
import { southernScenario } from '../../core/reign/south'
import { reigning, S } from '../../core/state'
import { ENDINGS, isSuccession, POSTHUMOUS } from '../annals'
import { _endingPh } from '../historians'
import { sceneOf } from '../scene'
import { _WAR_CARD_STYLE, cardStyleOf } from '../share-card'

// What stands on the picture that a player shows around after an ending.
export interface Card {
  style: (typeof _WAR_CARD_STYLE)[keyof typeof _WAR_CARD_STYLE]
  /** how long it took, and how hard it was */
  reign: string
  name: string
  verse: readonly string[]
  feats: readonly string[]
  honours?: readonly [temple: string, title: string, ...more: unknown[]]
  footer: string
  /** the ending's picture, see assets/illu */
  scene: string
}

const LEVELS: Readonly<Record<string, string>> = { hard: '霜阶残烛', iron: '铁案', easy: '太平' }
const LINE = 17
const LINES = 4
const FEATS = 5

/** With `codex` it tells the ending alone, and nothing of the reign that happens to be loaded but its level. */
export function cardOf(eid: string, codex = false): Card {
  const kind = cardStyleOf(eid)
  const row = ENDINGS.find(({ id }) => id === eid)
  const reigned = S.year - firstYear() + 1
  const years = codex ? '' : `在位${reigned}年`
  const feats = codex ? [] : featsOfReign()
  const won = southernScenario() ? '残局既定 · 大统不坠' : '守成传位 · 社稷有托'
  const nothing = codex ? '历世轮回 · 已达此局' : kind === 'victory' ? won : `赍志而${isSuccession(eid) ? '退' : '殁'} · 史笔存之`
  return {
    style: _WAR_CARD_STYLE[kind],
    reign: `——${codex ? '历世之功 · 轮回有录' : `在位 ${reigned} 年`} · ${(reigning() && LEVELS[S.diff]) || '中兴'}之局——`,
    name: row?.name ?? '这一局',
    verse: linesOf(row?.verse ?? (reigning() && S.deadWhy) ?? ''),
    feats: feats.length ? feats.slice(0, FEATS) : [nothing],
    honours: codex ? POSTHUMOUS[eid] : (ops.namesOnPage(eid) ?? _endingPh(eid)),
    footer: `${container() ? 'TapTap' : '霜阶残烛'} · 明末皇帝模拟 · ${years || '结局图鉴'}`,
    scene: sceneOf(eid, (!codex && S.deadWhy) || row?.verse || ''),
  }
}

/** Of the emperor who is told of: an heir has not reigned since 1627, nor has a court in exile. Who flees south counts his era anew. */
function firstYear(): number {
  if (southernScenario()) return 1645
  if (!S.generation || !S.eraY0) return 1627
  return Math.min(S.eraY0, S.lineage[S.lineage.length - 1]?.y1 ?? S.eraY0)
}

function linesOf(verse: string | false): string[] {
  const letters = [...lettersOf(verse || '').replace(/\s+/g, '')]
  const lines: string[] = []
  for (let from = 0; from < letters.length && lines.length < LINES; from += LINE) lines.push(letters.slice(from, from + LINE).join(''))
  return lines
}

function featsOfReign(): string[] {
  const { flags, stats, treasury } = S
  const lands = Object.keys(S.dominions).length
  const feats = [
    !!(flags.liaoRetaken || flags.jianzhouFallen) && '辽左重光 · 沈阳雪耻',
    !!stats.zeiPacified && Object.values(S.forces.rebels).every(({ men }) => men <= 0) && '流寇荡平 · 天下无贼',
    lands > 0 && `新附 ${lands} 地 · 皆入版籍`,
    treasury >= 400 && `太仓充盈 · 帑银 ${Math.round(treasury)} 万`,
    !!flags.zxDone && `${DIRA} · 大统不倾`,
  ]
  return feats.filter((feat): feat is string => !!feat)
}
