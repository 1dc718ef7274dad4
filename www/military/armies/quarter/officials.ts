import { change } from '../../../core/effects'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { provinceNamed } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { isReproached } from '../../../officials/quarter/disaffection'
import { _isVillain } from '../../../officials/register/calling'
import { isCensured } from '../../../officials/register/done-well'
import type { OfficialRecord } from '../../../officials/register/official'
import { _specOf } from '../../../officials/register/specialty'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import { shareLeft } from '../../../realm/treasury/yield'
import { isOverrun } from '../../register/enemy'

// What the officials of the provinces do in a quarter. Each sends his silver; but a province is calmed once, by the best of them,
// and the people thank the throne for all of them together.

interface Work {
  /** how far he calms the province */
  calms: number
  /** silver for the treasury */
  sends?: number
  /** how likely the people notice, in the realm and in the province */
  realm?: number
  province?: number
}

export function governProvinces(report: Report): void {
  if (!S.forces.rebels.陕西) return
  const calmed: Record<string, number> = {}
  const content = new Set<string>()
  const collectors: OfficialRecord[] = []
  const sent = { 布政使: 0, 知县: 0 }
  const left = sharesLeft()
  let counties = 0
  let walls = 0
  let grain = 0
  let thanks = 0
  for (const official of S.officials) {
    const name = official.post ?? ''
    const province = provinceOf(official)
    if (!province) continue
    const role = roleOf(official)
    const work = workOf(official, role)
    calmed[name] = Math.max(calmed[name] ?? 0, work.calms)
    if (chance(work.realm ?? 0)) thanks++
    if (chance(work.province ?? 0)) content.add(name)
    if (role === '布政使') collectors.push(official)
    if (role === '知县') counties++
    if (role === '布政使' || role === '知县') sent[role] += work.sends! * left(name)
    if (role === '总兵') {
      gain(province, 'fort', 0.2, 10)
      province.fort = fmtN(province.fort)
      const stored = S.grain
      change({ grain: -1 })
      grain = fmtN(grain + stored - S.grain)
      walls++
    }
  }
  for (const [name, by] of Object.entries(calmed)) if (!isOverrun(name)) loss(S.provinces[name]!, 'unrest', by, 5)
  for (const name of content) gain(S.provinces[name]!, 'morale', 1)
  change({ people: Math.min(2, thanks), treasury: fmtN(sent.布政使 + sent.知县) })

  if (collectors.length) {
    const named = collectors.filter((official) => !isCensured(official) && !_isVillain(official) && !isReproached(official, report)).slice(0, 3)
    const names = named.map(({ name }) => name).join('、') + (named.length && collectors.length > named.length ? '等' : '')
    const many = collectors.length > 1
    report.line(
      `${many ? '诸' : ''}布政使办赋：${names}${many || !names ? `${collectors.length}员` : ''}宣力——钱粮+${fmtN(sent.布政使)}万入太仓（布政使理一省钱粮：才≥75每季+2万，余者+1万）。`,
      'finance',
    )
  }
  if (walls) {
    const [all, each] = walls > 1 ? ['诸', '各'] : ['', '']
    const paid = grain < walls ? `请粮一万石——${grain ? `仓中只支出${grain}万石` : '仓中无粮可支'}` : `支粮一万石——漕粮-${walls}万石`
    report.line(`${all}总兵修缮城守：${walls}员${each}${paid}。`, 'finance')
  }
  if (counties && fmtN(sent.知县)) report.line(`诸知县劝课农桑：${counties}县岁入渐增——钱粮+${fmtN(sent.知县)}万。`, 'finance')
}

/** The silver that collectors and magistrates will send at the end of this quarter. */
export function silverFromProvinces(): number {
  if (!S.forces.rebels.陕西) return 0
  const left = sharesLeft()
  const sends = (official: OfficialRecord): number => {
    const silver = provinceOf(official) && workOf(official, roleOf(official)).sends
    return silver ? silver * left(official.post!) : 0
  }
  return fmtN(S.officials.reduce((sum, official) => sum + sends(official), 0))
}
/** What each province can give of it, read once a province. */
function sharesLeft(): (province: string) => number {
  const shares = new Map<string, number>()
  return (province) => {
    if (!shares.has(province)) shares.set(province, shareLeft(province))
    return shares.get(province)!
  }
}

const provinceOf = ({ post, dead }: OfficialRecord): ProvinceRecord | undefined => (dead || !post ? undefined : provinceNamed(post))
const roleOf = ({ postRole, pos }: OfficialRecord): string => postRole || (pos.includes('知府') ? '知府' : '知县')

function workOf(official: OfficialRecord, role: string): Work {
  const { ability } = official
  const skill = _specOf(official)
  const able = ability >= 80 ? 1 : 0
  const realm = skill === 'fumin' ? 0.85 : 0.5
  if (role === '布政使') return { calms: 1, sends: (ability >= 75 ? 2 : 1) + (skill === 'licai' ? 1 : 0) }
  if (role === '总兵') return { calms: 3 + able + (skill === 'zhijun' ? 1 : 0) }
  if (role === '知县') return { calms: 2 + able, sends: fmtN(Math.max(0.3, ability / 100)), realm, province: 0.4 }
  return { calms: (role === '知府' ? 3 : 2) + able, realm }
}
