import { _q4, _q4Now } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { fmtN } from '../../../../core/reign/figures'
import { _domMingLand } from '../../../../core/reign/lands'
import { tired } from '../../../../core/shell/deed'
import { gain, loss, S } from '../../../../core/state'
import { enlist, unitOf } from '../../../../military/register/doors'
import { foundUnit } from '../../../../military/register/founding'
import { _yangfengK } from '../../../../officials/offices/at-court'
import { _domProvRef } from '../standing'
import { landDeeds } from './deed'

// Relief, farming, and the soldiers that a vassal's king owes.

const SAVED = 3.7
/** the refugees whom the relief reaches; said beside the rest */
function saveRefugees(name: string): string {
  const province = _domProvRef(name)
  const refugees = province?.refugees ?? 0
  if (!province || refugees <= 0) return ''
  const saved = Math.min(refugees, SAVED)
  province.refugees = fmtN(refugees - saved)
  gain(province, 'morale', 2)
  return `赈棚之下，流民得活 <b>${fmtN(saved)}</b> 万（册上尚余 ${province.refugees} 万）。`
}

const REST = 4
const LEVIED = 0.8
/** quarters until a vassal can be asked for soldiers again */
const untilLevy = ({ _levyQ }: { _levyQ?: number }): number => (_levyQ ? Math.max(0, _q4(_levyQ) + REST - _q4Now()) : 0)

export const caring = landDeeds({
  domSoothe(land, name) {
    const ours = _domMingLand(land)
    return {
      name: ours ? '赈灾' : '抚绥',
      hint: '发帑赈抚：动乱−14、民心+8、天下民心+2（国库-12 · 粮-10 · 精力-3）',
      terms: '银12·粮10',
      whyNot: (S.treasury < 12 && '国库不足。') || (S.grain < 10 && '漕粮不足。') || tired(3),
      act() {
        change({ treasury: -12, grain: -10, energy: -3, people: 2 })
        loss(land, 'unrest', 14, 5)
        gain(land, 'morale', 8)
        const saved = saveRefugees(name)
        if (ours) return { log: `赈济${name}`, said: `发帑赈济${name}，边民感戴皇恩。${saved}` }
        return { log: `抚绥${name}`, said: `发帑抚绥${name}，酋首感戴，边衅稍息。${saved}` }
      },
    }
  },

  domQuanNong: (land, name) => ({
    name: '劝农',
    hint: '劝课农桑、兴修水利——户口渐蕃、民心+2、动乱−2（银8 · 粮15 · 精力1 · 每岁一行）',
    terms: '银8·粮15',
    shown: _domMingLand(land),
    whyNot:
      (!_domMingLand(land) && '羁縻之邦，农牧自便——须郡县其地，方可劝课农桑。') ||
      (land.qnYear === S.year && '此地今岁已劝农——政贵有恒，不可扰民，来岁再议。') ||
      (S.treasury < 8 && '国库不足 8 万。') ||
      (S.grain < 15 && '漕粮不足 15 万石。') ||
      tired(1),
    act() {
      const k = _yangfengK()
      const by = Math.max(1, Math.round(2 * k))
      const before = land.pop
      change({ treasury: -8, grain: -15, energy: -1, people: 1 })
      land.qnYear = S.year
      if (before) land.pop = fmtN(before * (1 + 0.012 * k))
      gain(land, 'morale', by)
      loss(land, 'unrest', by, 5)
      if (land.guihua !== undefined) gain(land, 'guihua', 1)
      const people = before ? `户口 ${before}→${land.pop} 万 · ` : ''
      return {
        log: `劝农${name}`,
        said: `${name}劝农兴市：发帑 8 万、粮 15 万石——兴水利、招流民、颁农书。${people}民心+${by} · 动乱−${by}。新附之地，生聚是最急的政。`,
        ms: 4200,
      }
    },
  }),

  domLevy: (land, name) => {
    const wait = untilLevy(land)
    return {
      name: '征兵于藩',
      hint: '其王遣兵八千助战，甲仗不齐——民心−5、动乱+5、外夷−3，四季之内不可再征',
      terms: '兵八千',
      shown: land.status === 'vassal',
      whyNot:
        (land.status !== 'vassal' && '惟藩属之王有助兵之义。') ||
        (wait > 0 && `征发方毕，其民疲敝——${wait}季后方可再征`) ||
        (land.morale < 35 && '其地民心过漓（须≥35），不可强征'),
      act() {
        land._levyQ = _q4Now()
        loss(land, 'morale', 5)
        gain(land, 'unrest', 5)
        change({ foreign: -3 })
        const { supply, morale } = raiseVassalTroops(name)
        return {
          log: `征兵于藩·${name}`,
          said: `${name}王奉诏遣兵八千来助——藩兵已列营（补给${Math.round(supply)}·士气${Math.round(morale)}，战力有限）。其民疲于征发：民心−5、动乱+5；诸番见征发之苛，外夷观感−3。`,
          ms: 4800,
        }
      },
    }
  },
})

function raiseVassalTroops(name: string) {
  const id = `fan_${name}`
  const standing = unitOf(id)
  if (standing) {
    enlist(standing, LEVIED)
    loss(standing, 'supply', 6, 30)
    return standing
  }
  const note = '征发之藩兵——言语不通、甲仗不齐，可守土列阵，难当大敌。'
  return foundUnit({ id, name: `${name}藩兵`, kind: 'bu', men: LEVIED, supply: 38, morale: 42, prov: name, note })
}
