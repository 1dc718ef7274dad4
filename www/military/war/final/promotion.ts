import { int, pick } from '../../../core/random'
import { S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { _bornAssign } from '../../../officials/register/origin'
import type { Expedition } from '../expedition'
import type { WarTarget } from '../targets'

// Whoever stood out in a war that is won joins the officials: its commander, if he came from the people, else a man from the ranks.

const SURNAMES = [...'张王李赵刘陈杨周吴郑孙马朱胡郭何高罗梁宋']
const NAMES = ['破敌', '振东', '镇国', '翼', '翀', '威', '镇', '彪', '翦', '晟', '劼', '拓', '烈']

type Made = Pick<OfficialRecord, 'name' | 'pos' | 'ability' | 'loyalty' | 'graft' | 'merit' | 'bio'>
const soldier = (prefix: string, made: Made): OfficialRecord => ({
  id: `${prefix}_${Date.now()}${int(0, 9998)}`,
  faction: '军门',
  persona: 'able',
  milRank: 0,
  ...made,
})

/** Returns what the court hears of him. */
export function promoteSoldier(army: Expedition, target: WarTarget): string[] {
  return army.genId.startsWith('draft_') ? enrol(army, target) : army.official ? raiseFromRanks(target) : []
}

function enrol({ genName: name, genAbility }: Expedition, target: WarTarget): string[] {
  if (S.officials.some((official) => official.name === name && !official.dead)) return []
  const ability = Math.max(45, genAbility)
  const bio = `草泽出身，以${target.name}奏凯入籍。`
  S.officials.push(soldier('gen', { name, pos: '守备·新拔', ability, loyalty: 60, graft: genAbility % 23, merit: 15, bio }))
  S.log.push(`草泽之将 ${name} 奏凯入籍，列于军门`)
  return [`奏凯之将 <b>${name}</b> 本出草泽——陛下特简入【军门】，名列朝班，自此可黜陟任用。`]
}

function raiseFromRanks(target: WarTarget): string[] {
  const known = new Set(S.officials.map(({ name }) => name))
  const name = Array.from({ length: 40 }, () => pick(SURNAMES) + pick(NAMES)).find((drawn) => !known.has(drawn))
  if (!name) return []
  const bio = `行伍出身，${target.name}先登，城上插旗的手只剩三指。`
  const promoted = soldier('xw', { name, pos: '守备·行伍拔擢', ability: int(55, 72), loyalty: int(62, 76), graft: int(10, 34), merit: 12, bio })
  _bornAssign(promoted, 'wu')
  S.officials.push(promoted)
  S.log.push(`行伍拔擢 ${name} 入朝班`)
  return [`行伍拔擢：${target.name}，偏将 <b>${name}</b> 先登陷阵、战功卓著——亲擢于行伍，授守备衔，已列【官员】候用。`]
}
