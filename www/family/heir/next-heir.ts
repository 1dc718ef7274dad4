import { change } from '../../core/effects'
import { int } from '../../core/random'
import { within } from '../../core/reign/figures'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { _rollPrinceTalent } from '../children/growth'
import { crownPrince, princes } from '../children/house'
import { _allocPrinceName, _sonZi, childId } from '../children/names'
import type { PrinceRecord } from '../person'
import { contenders, isContender, successionState } from './contest'
import { familyOf } from './marriage'
import { move, prestigeOf, stir } from './standing'
import { aged, DEBATED, HIS_SON } from './texts'

// The heir is dead, and the court debates who follows him. Whoever is passed over does not forget it.

export function raiseDebate(heir: PrinceRecord): void {
  stir(2)
  change({ partyHeat: 3 })
  raise('heir-debate', heir.id)
}

const talentOf = ({ talent = 30 }: PrinceRecord): number => talent

function debate(id: string): Scene | undefined {
  const late = S.princes.find((prince) => prince.id === id && prince.dead)
  if (!late || crownPrince()) return
  const candidates = successionState().adult.filter(isContender)
  const eldest = candidates[0]
  const ablest = [...candidates].sort((a, b) => talentOf(b) - talentOf(a))[0]
  const answers: Answer[] = []
  if (eldest) {
    answers.push({
      t: `立长：册 ${eldest.name} 为储君`,
      hint: '名分以序，百官无词——文官+2、夺嫡之渐−1',
      change: { wenguan: 2 },
      also() {
        _liChuNew(eldest)
        stir(-1)
      },
      log: `立 ${eldest.name} 为皇太子（长）`,
      said: `诏下：册立 ${eldest.name} 为皇太子，正位东宫。名分以序，百官无词。`,
      ms: 4600,
    })
  }
  if (ablest && ablest !== eldest) {
    answers.push({
      t: `立贤：册 ${ablest.name} 为储君`,
      hint: `才冠诸皇子（文治 ${talentOf(ablest)}）——然越次而立，外议必哗：党争+3`,
      change: { partyHeat: 3 },
      also: () => _liChuNew(ablest),
      log: `立 ${ablest.name} 为皇太子（贤）`,
      said: `诏下：册立 ${ablest.name} 为皇太子，正位东宫。立贤之议既行，外议蜂起——其党称庆，他家切齿。`,
      ms: 4600,
    })
  }
  if (late.sons) {
    answers.push({
      t: '立皇太孙：故储君之元子入继东宫',
      hint: '新君一脉不绝——然冲龄践储、主少国疑：皇威−2、宦官+2、后宫+2',
      change: { authority: -2, eunuch: 2, harem: 2 },
      also: () => _liChuGrandson(late),
      said: '诏下：故储君之元子入继东宫，立为皇太孙。冲龄践储，主少国疑——内廷与宫闱之权渐重（皇威−2、宦官+2、后宫+2）。',
      ms: 5200,
    })
  }
  answers.push({
    t: '缓议建储，守制观变',
    hint: `${princes().length ? '储位虚悬以观诸皇子贤否' : '膝下别无皇子，储位只得虚悬'}——夺嫡之渐+2、人心浮动`,
    closing: true,
    also: () => stir(2),
    log: '储君薨，缓议建储',
    said: '诏：储宫之丧，礼宜守制——建储之议，容后再商。各派皆窥上意，朝中暗流更急。（夺嫡之渐+2）',
    ms: 4400,
  })
  return {
    tag: '国本 · 惊',
    title: '储君薨逝 · 议储',
    body: [DEBATED(late, aged(late)), late.sons && HIS_SON].filter(Boolean).join('\n'),
    answers,
  }
}
scenes({ 'heir-debate': debate })

function _liChuNew(heir: PrinceRecord): void {
  crown(heir)
  move(heir, { prestige: within(95 - prestigeOf(heir), 0, 5) })
}
function crown(heir: PrinceRecord): void {
  S.flags.taizi = heir.id
  for (const other of contenders()) if (other !== heir) other._rivalHeir = S.year
}

/** Who has once sat on the throne himself has sons whom everybody knows; those of others were only counted so far. */
function _liChuGrandson(late: PrinceRecord): void {
  const [eldest] = princes()
    .filter(({ fatherId, fiefed, _quanjin }) => fatherId === late.id && !fiefed && !_quanjin)
    .sort((a, b) => (a.born ?? 0) - (b.born ?? 0))
  const heir = eldest ?? firstSon(late)
  crown(heir)
  S.log.push(`立皇太孙 ${heir.name}`)
}
function firstSon(late: PrinceRecord): PrinceRecord {
  late.sons = (late.sons ?? 1) - 1
  const zi = _sonZi(1)
  const family = familyOf(late)
  const mother = family ? `${family}氏` : '故储妃'
  const qualities = { talent: _rollPrinceTalent(mother), virtue: int(38, 53), martial: int(20, 34), prestige: 20, bond: 60, health: 70 }
  const heir: PrinceRecord = {
    ...{ id: childId('prince_gs'), name: _allocPrinceName(zi), mother, fatherId: late.id, fatherName: late.name },
    ...{ born: S.year, quarter: S.quarter, gen: (S.generation ?? 0) + 2, zi, persona: '冲龄', ...qualities },
    note: `故储君 ${late.name} 之元子——立为皇太孙`,
  }
  S.princes.push(heir)
  return heir
}
