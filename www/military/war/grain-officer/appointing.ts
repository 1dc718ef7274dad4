import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { closeModal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { isTrueEunuch } from '../../../officials/register/calling'
import { cvAdd } from '../../../officials/register/career'
import { _inArms, isSeated } from '../../../officials/register/duty'
import { readSeats } from '../../../officials/register/holding'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offShown } from '../../../officials/register/revealed'
import { officialPick } from '../../../officials/roster/picker'
import type { Expedition } from '../expedition'
import { _liangCut, GRAIN_OFFICER, relieve } from './saving'

type Slot = 'expedition' | 'expedition2'
const armyOf = (slot: Slot): Expedition | null | undefined => S[slot === 'expedition2' ? slot : 'expedition']

function idle(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter(
    (official) => !official.post && !_quanSkipWhy(official) && !isTrueEunuch(official) && !_inArms(official) && !isSeated(official, sitting),
  )
}

export function warLiangPick(slot: Slot): void {
  if (!armyOf(slot)) return tip('无在野之师。')
  if (!idle().length) return tip('朝中暂无闲员可遣。')
  officialPick({
    title: '随军督粮官 · 简派',
    desc: '大军在野，日费粮秣——简一能臣综理粮台：转输有方，则日费递减（才愈高省愈多：才90+省26%）；季俸二万，出太仓。班师之日，其任自解。',
    list: idle,
    hint: (official) => `${official.pos || '候任'} · 才${_offShown(official, 'ability')} · 粮台节费成效赴任后可见`,
    onPick: (id) => appoint(slot, id),
    back: () => ops.showWar('armies'),
  })
}

function appoint(slot: Slot, id: string): void {
  const army = armyOf(slot)
  const official = freeOfficial(id)
  if (!army || !official || !idle().includes(official)) return
  const { name, ability = 50 } = official
  const saving = _liangCut(ability)
  relieve(army.liang)
  army.liang = { id, name, ability, pos: official.pos }
  official.pos = `${GRAIN_OFFICER}（粮台省${saving}%）`
  cvAdd(official, '随军督粮——综理粮台，转饷有方')
  S.log.push(`命${name}随军督粮`)
  clamp()
  ops.save?.()
  closeModal()
  ops.showWar('armies')
  tip(`${name} 受命随军督粮——粮台有主，转输以时（大军日费-${saving}%，季俸二万）。`, 4200)
}

export function warLiangDismiss(slot: Slot): void {
  const army = armyOf(slot)
  if (!army?.liang) return
  relieve(army.liang)
  const { name } = army.liang
  delete army.liang
  clamp()
  ops.save?.()
  ops.showWar('armies')
  tip(`${name} 交还粮台之印，还朝候任。`)
}
