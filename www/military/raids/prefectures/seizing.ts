import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { shuffle } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { own, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { isOurCity } from '../../../realm/map/held'
import { _fuDisp, fuListOf } from '../../../realm/map/prefecture-list'
import { leaderIn } from '../../register/enemy'

// Raiders stay in a city. Its province still stands, and can win it back.

export type Raider = 'qing' | 'lost'
/** Without the city where the court sits, which its province names first: who stays there has taken the realm. */
export const openCities = (province: string): string[] => fuListOf(province).slice(province === ops.seatProvince() ? 1 : 0)

/** With fewer men in a province rebels neither take a city nor keep one. */
export const canKeepCities = (province: string): boolean => (own(S.forces.rebels, province)?.men ?? 0) >= 0.5

/** Prefectures of a province fall; says how many. */
export const _wzFlipFu = (province: string, raider: Raider, count: number, report?: Report): number =>
  guard('_wzFlipFu', () => seize(province, raider, count, report)) ?? 0

export const WIN_BACK = '本省驻军逾一万五千，即可自【军务】兴师克复。'
const TAKEN = [
  '舆图之上，其地已易其色',
  '城上最后一面鼓，是自己人割破的',
  '城隍庙的钟响到三更，便停了',
  '最后一道塘报，是步行送出来的',
  '城外的渡船都泊在对岸，没有一只肯过来',
  '城门是从里头开的，开门的人先把灯吹了',
  '入夜还有人敲更，敲的是新主子的点数',
  '城中粮铺照旧开门，只是换了一副斗',
  '北门卖炊饼的最后一个走，炉火留给了守门的老卒',
  '守到第九日，箭都是拆椅子削的',
]
/** Its prefect may have stayed, and die at the gate. */
const EMPTIED = ['来兵把街走了一遍，家家的门都开着', '来兵挨户敲门，敲到第三条街才停手', '灶是冷的，连井绳也带走了', '来兵在街口喊了两声，没有人应']
/** After a battle before the capital he may sit in 永平 already, with three towns around it. */
const isOurs = (prefecture: string): boolean => isOurCity(prefecture) && !(prefecture === '永平府' && S.flags.yongping)
function seize(province: string, raider: Raider, count: number, report?: Report): number {
  if (!provHeld(province)) return 0
  const within = openCities(province).filter((prefecture) => !S.fuCap[prefecture] && isOurs(prefecture))
  const fallen = shuffle(within).slice(0, count)
  if (!fallen.length) return 0
  const governors = fallen.flatMap((prefecture) => own(S.fuOff ?? {}, prefecture)?.oid ?? [])
  const fates = fallen.flatMap((prefecture) => loseCity(prefecture, raider) || [])
  const names = fallen.map(_fuDisp).join('、')
  const emptied = S.flags._sjLog?.includes(`弃${names}移民`)
  const how = emptied ? `城里的人先已迁走，${afresh('空城', EMPTIED)}` : afresh('陷城', TAKEN)
  S.log.push(`${names}陷落`)
  report?.line(
    `${raider === 'qing' ? '北骑' : leaderIn(province)}攻陷【${names}】——${how}。${WIN_BACK}`,
    raider === 'qing' ? 'warning overrun' : 'warning taken',
    fallen,
  )
  if (fates.length) report?.line(`${fates.join('；')}。`, 'warning gone', governors)
  return fallen.length
}

/** Tells what became of whoever governed it. */
export function loseCity(prefecture: string, raider: Raider): string {
  S.fuOwn[prefecture] = raider
  S.fuRaided[prefecture] = raider
  delete S.fuCap[prefecture]
  return ops._fuOnLost(prefecture, raider)
}
