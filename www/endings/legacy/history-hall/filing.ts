import { ops } from '../../../core/ops'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { loadMeta, saveMeta } from '../../../core/saves/record'
import { list, mark, register, text } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { gain, reigning, S } from '../../../core/state'
import { type Category, SG_CARDS, SG_CAT_REWARD } from './cards'

/** The historians file a great deed. Inside the quarter's settlement its report tells of it. */
export function sgUnlock(id: string, report?: Report): void {
  const card = SG_CARDS.find((card) => card.id === id)
  if (!card || !reigning() || S.dead || S.shiguan?.includes(id)) return
  S.shiguan = [...(S.shiguan ?? []), id]
  S.log.push(`史馆新藏：《${card.name}》`)
  if (report) report.line(`史馆新藏：<b>《${card.name}》</b>——${card.txt}`, 'notice')
  const complete = completeShelf(card.cat)
  const told = [!report && `史馆新藏：《${card.name}》——${card.txt}`, complete].filter(Boolean) // one notice: a second would hide the first
  if (told.length) tip(told.join('<br>'), complete ? 5200 : 4200)
}
function completeShelf(cat: Category): string {
  if (S.sgCatDone?.[cat] || SG_CARDS.some((card) => card.cat === cat && !S.shiguan!.includes(card.id))) return ''
  S.sgCatDone = { ...S.sgCatDone, [cat]: 1 }
  const { raises, text } = SG_CAT_REWARD[cat]
  for (const [meter, by, missing] of raises) {
    S[meter] ??= missing
    gain(S, meter, by)
  }
  S.log.push(`史馆《${cat}》部集齐`)
  return `史馆《${cat}》部集齐——${text}。`
}

/** The twelve signs are collected on the title, where there is no reign: the one that is played next files their card. */
export function fileOwedCard(): void {
  const { wenwang } = loadMeta()
  if (!wenwang?.sgPend || document.body.dataset.screen !== 'desk') return
  if (S.dead || S.flags._guestSave || S.shiguan?.includes('sg_wenke')) return
  sgUnlock('sg_wenke')
  ops.save(true)
  wenwang.sgPend--
  saveMeta()
}

holds({ shiguan: list(text), sgCatDone: register(mark) })
declare module '../../../core/state' {
  interface GameState {
    /** the cards of the history hall, as they were filed */
    shiguan?: string[]
    /** the shelves whose reward has been given */
    sgCatDone?: Partial<Record<Category, 1>>
  }
}
