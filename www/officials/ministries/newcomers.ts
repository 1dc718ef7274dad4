import { bump } from '../../core/keepers'
import { int, pick } from '../../core/random'
import { historicalBirth } from '../../core/reign/age'
import { unborne } from '../../core/reign/given-names'
import { S } from '../../core/state'
import { _newBloodFaction } from '../offices/parties'
import type { OfficialRecord } from '../register/official'

// Young men whom a policy or an act of grace brings to court. They watch the ministries at work until they get a post.

const SURNAMES = '沈钱陆顾朱徐张王李陈周吴黄赵孙胡郭何高林罗郑梁谢宋唐许韩冯邓曹彭曾萧蔡潘董袁蒋杜丁薛叶阎余范方石姚谭邹金秦邱侯江史万雷魏'
const GIVEN =
  '炜焕烜烨炅熺洵湛滉濂洧杭桢棨梓楷熙焘垓埏圻堉坤垣铭铨锳钺铉铎鹏鹗骥骐昂昊旻晟曦曜瞻睿祯祺祜竑翊翰翱藻蘅蕃芾荃衡襄谟謇谔贞赓轼辙逵邃镐陟隼霆霈霖霁韶颀颢颍颉飏'
const DRAWS = 80

/** `src` is the word for how they came; whoever calls this takes them into the register. */
export function _genPolJinshi(n: number, abBase: number, abVar: number, src: string): OfficialRecord[] {
  const taken = new Set(S.officials.map(({ name }) => name))
  return Array.from({ length: n }, (_, i) => {
    const name = drawName(taken) ?? `新进${i + 1}`
    taken.add(name)
    return {
      id: `jx${Date.now()}${int(0, 99_999)}${i}`,
      name,
      pos: '观政进士',
      faction: _newBloodFaction(),
      persona: 'scholar',
      ability: int(abBase, abBase + abVar - 1),
      loyalty: int(72, 87),
      graft: int(4, 17),
      spec: pick(['licai', 'fumin', 'zhechong', 'qingzheng'] as const),
      born: (S.year ?? 1628) - int(23, 34),
      trait: `${src}出身，尚未经事——其为人如何，且看日后`,
      bio: `${name}，${src}出身。`,
    }
  })
}
/** A name from history would also die when history says so. */
function drawName(taken: ReadonlySet<string>): string | undefined {
  const given = unborne([...GIVEN], S.officials)
  for (let draws = 0; draws < DRAWS; draws++) {
    const name = pick([...SURNAMES]) + pick(given)
    if (!taken.has(name) && !historicalBirth(name)) return name
  }
}

/** An accession, or the naming of an heir, opens the court to a few more. */
export function enzhaoGuangE(n: number, why: string): OfficialRecord[] | undefined {
  if (!S.officials || S.dead) return
  const admitted = _genPolJinshi(n, 58, 15, why)
  S.officials.push(...admitted)
  S.log.push(`恩诏广额（${why}）：${admitted.map(({ name }) => name).join('、')}入朝观政候用`)
  bump('jinshi', n)
  return admitted
}
