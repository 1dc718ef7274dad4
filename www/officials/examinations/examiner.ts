import { ops } from '../../core/ops'
import { BUREAUS } from '../../core/reign/record'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { atCourt } from '../offices/at-court'
import { neigeHas } from '../register/duty'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle } from '../register/out-of-office'
import { _offShown } from '../register/revealed'
import { saidAt } from './texts'

// The chief examiner, whose pupils all graduates will be.

/** Heads of the cabinet and of the ministries, unless they lead an army or govern far away. */
export function mayExamine(official: OfficialRecord): boolean {
  const { id } = official
  return atCourt(official) && (neigeHas(id) || BUREAUS.some((board) => S.liubu[board] === id || S.liubuShi[board] === id))
}
export const eligible = (): OfficialRecord[] => S.officials.filter((official) => mayExamine(official) && !_posIdle(official.pos))

const CHIEFS = ['他家的门槛又要换一根', '党争便多了一营新兵', '往后弹章换人署名，不换腔调']
export function kejuZuozhuPick(): void {
  if (!S.keju) return
  ops.officialPick({
    title: '钦点今科座主',
    desc: `榜上之人，终身称他一声老师，约有四成随其门户。点得其人，士林归心；点了党魁，${saidAt(S.keju, CHIEFS)}。`,
    list: eligible,
    hint: (official) => [official.faction || '中立', `才${_offShown(official, 'ability')}`, official.pos || '阁部'].join(' · '),
    onPick: nameExaminer,
    back: closeModal,
  })
}
function nameExaminer(id: string): void {
  const official = eligible().find((one) => one.id === id)
  if (!official || !S.keju) return
  S.keju.examiner = id
  closeModal()
  ops.save?.()
  tip(`钦点 <b>${nameOf(official)}</b> 为今科座主——殿试唱榜后，新进士多出其门墙。`, 4200)
}
