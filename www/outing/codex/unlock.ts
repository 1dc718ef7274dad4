import { stampNow } from '../../core/calendar'
import { loadMeta, saveMeta } from '../../core/saves/record'
import { tip } from '../../core/shell/notice'
import { own, S } from '../../core/state'
import { PAGES, pageOf } from './pages'

/** A page comes to this reign and to all that follow. In the street it is shown with what has happened there. */
export function openPage(id: string): boolean {
  if (!pageOf(id) || own(S.mifu.codex, id)) return false
  S.mifu.codex[id] = stampNow()
  S.mifu.pages.push(id)
  const meta = loadMeta()
  meta.mifu[id] = 1
  meta.mifuNew = 1
  saveMeta()
  return true
}
/** The same away from the street, where nothing else tells of it. */
export function _mfCodexGet(id: string): boolean {
  const isNew = openPage(id)
  if (isNew) tip(`图鉴新启【${pageOf(id)!.name}】——朱印已盖，可赴标题页【风物图鉴】随时览之。（${known().length} / ${PAGES.length}）`, 4000)
  return isNew
}
/** what any reign has found, this one included */
export const known = (): typeof PAGES => {
  const { mifu } = loadMeta()
  return PAGES.filter(({ id }) => mifu[id] || own(S.mifu?.codex ?? {}, id))
}
