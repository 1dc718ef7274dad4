import { int, pick } from '../../../../core/random'
import { tip } from '../../../../core/shell/notice'
import { gain, S } from '../../../../core/state'
import type { ConsortRecord } from '../../../../family/person'
import { isFree, livingOfficial } from '../../../../officials/register/out-of-office'
import { enrol, kinsmanOf } from './people'

/** A consort has been raised to 妃 or above. The first time, a kinsman enters office and joins a party. */
export function _waiqiRise(lady: ConsortRecord | undefined): void {
  if (!lady || lady.dead) return
  gain(S, 'waiqi', 4)
  if (lady.kinId) return cheer(lady.kinId)
  const factions = S.officials.filter(isFree).map(({ faction }) => faction?.split('·')[0] ?? '')
  const open = [...new Set(factions)].filter((faction) => faction && faction !== '中立' && faction !== '宦官')
  const faction = open.length ? pick(open) : '东林'
  const { id, name } = enrol({
    name: kinsmanOf(lady),
    pos: '候任',
    faction,
    persona: 'jian',
    ability: int(28, 53),
    loyalty: int(65, 85),
    graft: int(40, 70),
    merit: 0,
    yin: lady.name,
    trait: `椒房之亲——${lady.name}外家，恩荫入朝`,
  })
  lady.kinId = id
  gain(S, 'partyHeat', 2)
  S.log.push(`${lady.name}外家 ${name} 恩荫入朝，附${faction}`)
  tip(`${lady.name}位至妃尊，其外家 ${name} 以恩荫入朝（候任）——已投【${faction}】门下。外戚入党，清议侧目（外戚之渐+4、党争+2）。`, 4800)
}

function cheer(id: string): void {
  const kinsman = livingOfficial(id)
  if (!kinsman) return
  gain(kinsman, 'loyalty', 5)
  gain(S, 'partyHeat', 1)
  tip(`其外家 ${kinsman.name} 闻其主晋位，弹冠相庆——${kinsman.faction.split('·')[0]}又重一分（外戚之渐+4）。`, 3600)
}

declare module '../../../../officials/register/official' {
  interface OfficialRecord {
    /** the consort to whom he owes his entry */
    yin?: string
  }
}
