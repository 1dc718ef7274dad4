import { change } from '../../../../core/effects'
import { int, random } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { own, S } from '../../../../core/state'

/** At the end of the year vassals who keep quiet send presents. */
export function receiveTribute(names: readonly string[], report: Report): void {
  if (S.quarter !== 4) return
  const presents = names.flatMap((name) => {
    const land = own(S.dominions, name)
    return land?.status === 'vassal' && land.unrest <= 70 ? present(name) : []
  })
  if (presents.length) report.line(`岁末朝贡：${presents.join('；')}——四夷来王，盛况可纪。`, 'notice')
}
function present(name: string): string {
  const drawn = random()
  if (drawn < 0.4) {
    const silver = int(4, 8)
    change({ treasury: silver })
    return `${name}贡银${silver}万`
  }
  if (drawn < 0.75) {
    const treasure = int(3, 6)
    change({ neichu: treasure })
    return `${name}贡珍宝（内帑+${treasure}万）`
  }
  change({ harem: 3, authority: 1 })
  return `${name}贡方物美人（后宫+3·皇威+1）`
}
