import { _q4, _q4Now, eraTextYear } from '../../core/calendar'
import { change } from '../../core/effects'
import type { Deed } from '../../core/shell/deed'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../map/names'
import { type DirectLand, directLands } from '../provinces/land/direct-lands'
import { countRelief } from '../provinces/land/relieved'
import { keep, keptIn, settle } from './institutions'

// What can be ordered for one land's schools and granary besides paying for them.

export const landOf = (name: string): DirectLand | undefined => directLands().find((land) => land.name === name)
export const whyNoWelfare = (name: string): string => (landOf(name) ? '' : '此地非实控内郡，民政总册不径辖。')

const MOST_OWED = 10
export function lending(land: DirectLand): Deed {
  const { debt = 0, _loanQ } = keptIn(land)
  const due = S.year + 1
  return {
    name: '学租赈借',
    hint: '漕粮+4，来岁应还5；给饥民急济，不可无限借',
    whyNot: (debt >= MOST_OWED && '学田旧借未清，不可再借。') || (!!_loanQ && _q4Now() < _q4(_loanQ) + 4 && '学租一年一借，旧借尚未届岁。'),
    act() {
      const kept = keep(land)
      kept.debt = debt + 5
      kept._loanQ = _q4Now()
      kept.debtDue = [...(kept.debtDue ?? []), due]
      change({ grain: 4 })
      return { said: `学租谷借出四万石济急，${eraTextYear(due)}冬季应还五万石。`, log: `借${plainName(land.name)}学租济急` }
    },
  }
}
export function relief(land: DirectLand): Deed {
  return {
    name: '学租散赈',
    price: { grain: 5 },
    hint: '民心+3 · 动乱−2 · 流民渐安',
    act() {
      gain(land.record, 'morale', 3)
      loss(land.record, 'unrest', 2)
      settle(land, 1)
      if (land.kind === 'prov' && land.record.disaster) countRelief(land.name)
      return { said: '学租散赈，饥民得食，流亡渐归。', log: `${plainName(land.name)}学租散赈` }
    },
  }
}
export function audit(land: DirectLand): Deed {
  return {
    name: '督查社仓',
    price: { treasury: 2, energy: 2 },
    terms: '一年一行',
    hint: '民心+2 · 动乱−2，盘账堵漏',
    whyNot: keptIn(land)._auditY === S.year && '今岁已查过社仓。',
    act() {
      const kept = keep(land)
      kept._auditY = S.year
      delete kept.miss?.shechang
      gain(land.record, 'morale', 2)
      loss(land.record, 'unrest', 2)
      return { said: '遣官盘查社仓，虚实对账，侵挪者限期补还。民心+2、动乱−2。', log: `督查${plainName(land.name)}社仓` }
    },
  }
}
