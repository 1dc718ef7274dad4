import { pick } from '../../../core/random'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { type AnecdoteRecord, NM_BAISHI } from './table'

/** Takes so many that the reign has not heard yet, by chance. */
export function collect(many: number): AnecdoteRecord[] {
  const found: AnecdoteRecord[] = []
  while (found.length < many) {
    const unheard = NM_BAISHI.filter(({ id }) => !S.nmBaishi?.includes(id))
    if (!unheard.length) break
    const next = pick(unheard)
    S.nmBaishi = [...(S.nmBaishi ?? []), next.id]
    found.push(next)
  }
  return found
}

export function nmBaishiTick(report: Report): void {
  for (const { t } of collect(S.flags.nm_m2 ? 2 : 1)) report.line(`采诗官辑得遗事一则：「${t}」——已入【稗史野乘】。`, 'news')
}
