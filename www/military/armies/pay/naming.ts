import { html, on } from '../../../core/markup'
import { offer, ops } from '../../../core/ops'
import type { Deed } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { isInherited, S } from '../../../core/state'
import { unitOf } from '../../register/doors'
import { _forceNameBanned } from '../../register/names'
import { forOne, ordered } from '../roster/action'

// A unit may bear a name of the emperor's own choosing, and always finds back to its first.

const LONGEST = 8

forOne({
  forceRename: ({ id }): Deed => ({ name: '赐名', hint: '御赐军号——自拟其名，军册兵牌塘报皆从之', act: () => askName(id) }),
})
function askName(id: string): void {
  const unit = unitOf(id)
  if (!unit) return
  const { name, _origName } = unit
  modal({
    kind: 'army-name',
    owner: id,
    title: `赐名 · ${name}`,
    size: 'small',
    look: 'army-name',
    back: () => ops.showForces(),
    body: html`<p class="read">御赐军号，以壮行色——如「戚家军」「白杆兵」之流。二字至八字为宜，落笔即入军册，兵牌塘报皆从之。</p>
      <input class="field" id="army-name" maxlength="${LONGEST}" placeholder="拟一军号…" aria-label="军号" autocomplete="off">`,
    acts: html`<button class="btn main told" ${on('forceRenameGo', id)}>钦定此名<small>留空或照旧名则不更</small></button>
      ${!!_origName && _origName !== name && html`<button class="btn told" ${on('forceRenameBack', id)}>复其旧号（${_origName}）<small>还其经制旧名</small></button>`}`,
  })
}

/** markup, and the unseen signs that a copied text brings along: one of them turns the rest of a line around */
const UNWRITTEN = /[<>&"'\\\p{Cc}\p{Cf}]/gu
const isTaken = (id: string, name: string): boolean => S.forces.ming.some((unit) => unit.id !== id && unit.name === name)

function forceRenameGo(id: string): void {
  const unit = unitOf(id)
  const field = document.querySelector<HTMLInputElement>('#window #army-name')
  if (!unit || !field) return
  const name = [...field.value.replace(UNWRITTEN, '').trim()].slice(0, LONGEST).join('')
  if (!name || name === unit.name) return tip('名号未更。')
  if ([...name].length < 2) return tip('军号至少二字。')
  if (_forceNameBanned(name) || isInherited(name)) return tip('此号犯忌，礼部不敢书于军册——另拟。', 3000)
  if (isTaken(id, name)) return tip('已有同号之军——军号不得相重。')
  const log = `赐${unit.name}新号「${name}」`
  unit._origName ??= unit.name
  unit.name = name
  ordered({ log, said: `赐名【${name}】——旗纛易帜，三军呼嵩。`, ms: 3200 })
}
function forceRenameBack(id: string): void {
  const unit = unitOf(id)
  if (!unit?._origName) return
  const { name, _origName } = unit
  if (isTaken(id, _origName)) return tip('旧号与他军相重，不可复。')
  unit.name = _origName
  ordered({ log: `${name}复旧号「${_origName}」`, said: `复其旧号【${_origName}】。`, ms: 2600 })
}

const operations = { forceRenameGo, forceRenameBack }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
