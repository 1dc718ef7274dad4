import { guard } from '../../core/guard'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { _zeiInit } from './record'

// The rebels' fate hangs on their chiefs' banners and their camps. When it has run out, nobody is crowned and nothing founded.

/** They lose so much of it. True when this was the last; `silent` leaves it to the caller to tell. */
export const _zeiQiLoss = (by = 1, why = '', silent = false): boolean => guard('zeiQiLoss', () => spend(by, why, silent)) ?? false

function spend(by: number, why: string, silent: boolean): boolean {
  const mind = _zeiInit()
  if (mind.qi <= 0) return false
  mind.qi = Math.max(0, mind.qi - by)
  const reason = why && `（${why}）`
  if (mind.qi > 0) {
    S.log.push(`贼气数损至 ${mind.qi}${reason}`)
    return false
  }
  const { dynasty } = mind
  mind.dynasty = 0
  gain(S, 'authority', 5)
  S.log.push(`贼势气数已尽${reason}`)
  if (!silent) raise('rebels-spent', dynasty)
  return true
}

export const PRESS_ON = { t: '乘胜廓清 · 诏诸军搜剿', closing: true } as const

scenes({
  'rebels-spent': (dynasty: number): Scene => ({
    tag: '贼情 · 天机',
    title: '贼势气数已尽',
    body: `贼之气数，一半系在渠魁的旗上，一半系在老营的灶里。如今旗倒了，灶也扒了。\n余众不再推戴新酋，不再结营分股。山里还伏着些，成不了群。${dynasty ? '伪诏还贴在城门上，已有人揭去糊窗。' : ''}\n廓清可期。皇威+5。`,
    answers: [PRESS_ON],
  }),
})
