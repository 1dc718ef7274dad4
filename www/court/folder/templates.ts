import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { nameOf } from '../../officials/register/names'
import { freeOfficial } from '../../officials/register/out-of-office'
import { governable } from '../../officials/register/provinces'
import { plainName } from '../../realm/map/names'
import { isBehind } from '../../realm/map/spoken-of'
import { _h } from '../debate/pool'
import { lot } from '../memorials/library/dice'
import { type MemorialClass, type Template, ZZ_CLASSES } from './classes'
import { _zzWithLiuzhong, type Drawn, type FolderMemorial, type Written } from './memorial'

// Templates fill a thin folder. The quarter chooses place and man, among those whom the matter fits.

const RESTS = 12
const VARIANTS = 12
const idOf = (key: string, variant: number): string => `zz_${key}_${variant}`
/** class and template, without the variant */
const keyOf = (id: string): string => id.replace(/^zz_|_\d+$/g, '')

function find(id: string): { cls: MemorialClass; template: Template } | undefined {
  const [, name, index] = /^zz_([a-z0-9]+)_(\d+)_\d+$/.exec(id) ?? []
  const cls = ZZ_CLASSES.find((row) => row.id === name)
  const template = cls?.tpl[Number(index)]
  return cls && template && { cls, template }
}

/** Nothing where it fits nobody, or nowhere. */
function fill(key: string): Drawn | undefined {
  const { t, x, who, where } = find(idOf(key, 1))!.template
  const draw = (what: string, sides: number): number => lot(_h(`${S.runId}|${_q4Now()}|${key}|${what}`), sides)
  const among = <T>(what: string, list: readonly T[]): T | undefined => list[draw(what, list.length || 1)]
  const drawn: Drawn = { id: idOf(key, 1 + draw('variant', VARIANTS)) }
  const words = t + x
  if (words.includes('{P}')) {
    drawn.prov = among(
      'place',
      governable().filter((name) => !S.provinces[name]!.parent && (where?.(S.provinces[name]!) ?? true)),
    )
    if (!drawn.prov) return
  }
  if (words.includes('{O}')) {
    drawn.target = among('man', who ? S.officials.filter(who) : [])?.id
    if (!drawn.target) return
  }
  if (words.includes('{N}')) drawn.n = 3 + draw('number', 6)
  return drawn
}

/** It lapses when its man is gone meanwhile. */
export function fromTemplate({ id, prov = '', target, n = 3, night }: Drawn): (Omit<Written, 'id'> & { cls: string }) | undefined {
  const { cls, template } = find(id) ?? {}
  if (!cls || !template) return
  const official = freeOfficial(target)
  const words = template.t + template.x
  if ((words.includes('{O}') && !official) || (words.includes('{P}') && !own(S.provinces, prov))) return
  const filled = (text: string): string =>
    text
      .replace(/\{P\}/g, plainName(prov))
      .replace(/\{O\}/g, () => nameOf(official!))
      .replace(/\{N\}/g, '三四五六七八'[n - 3] ?? '三')
  return {
    cls: cls.id,
    from: night ? '通政司夜进' : '通政司进',
    title: filled(template.t),
    text: filled(template.x),
    acts: _zzWithLiuzhong(template.acts),
  }
}

/** What could be brought now, one of each class before any second one. Classes that were heard lately come later, and
 * templates that rest last. */
export function _zzPool(most = Number.POSITIVE_INFINITY): FolderMemorial[] {
  const now = _q4Now()
  const { _zzRecent = {}, _zzTplUsed = {} } = S.flags
  const byLot = (a: string, b: string): number => lot(_h(a + now), 2 ** 32) - lot(_h(b + now), 2 ** 32)
  const candidates = ZZ_CLASSES.filter(({ when }) => when()).flatMap(({ id: cls, tpl }) => {
    const late = (own(_zzRecent, cls) ?? 0) > now - 2 ? 1 : 0
    const keys = tpl.map((_, index) => `${cls}_${index}`)
    return keys.sort(byLot).map((key, turn) => {
      const used = own(_zzTplUsed, key) ?? 0
      return { key, turn, late, rests: now - used < RESTS ? used : 0 }
    })
  })
  candidates.sort((a, b) => a.rests - b.rests || a.late - b.late || a.turn - b.turn || byLot(a.key, b.key))
  const pool: FolderMemorial[] = []
  for (const { key } of candidates) {
    if (pool.length >= most) break
    const drawn = fill(key)
    const written = drawn && fromTemplate(drawn)
    if (written && !isBehind(written.title + written.text)) pool.push({ ...drawn, ...written })
  }
  return pool
}

export function _zzMarkUsed(cls: string, id = ''): void {
  S.flags._zzRecent = { ...S.flags._zzRecent, [cls]: _q4Now() }
  if (id) S.flags._zzTplUsed = { ...S.flags._zzTplUsed, [keyOf(id)]: _q4Now() }
}

flagsHold({ _zzRecent: register(number), _zzTplUsed: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when a class of templates, and one of them, was last answered */
    _zzRecent: Record<string, QuarterNumber>
    _zzTplUsed: Record<string, QuarterNumber>
  }
}
