import { southernScenario } from '../../core/reign/south'
import { type Report, tellTogether } from '../../core/report'
import { own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _nextRebLeader, leads, mayLead } from '../armies/falling/leaders'
import type { EnemyArmy } from '../register/army'
import { weaken } from '../register/enemy'
import { hundredths } from '../register/strength'

/** The band of a province. Where there is none, or nobody left of it, it is whoever comes now; without a leader of their own they
 * choose one. */
export function bandIn(province: string, newcomers: Omit<EnemyArmy, 'men'> & { note: string }): EnemyArmy {
  const band = own(S.forces.rebels, province) ?? { ...newcomers, men: 0 }
  if (!band.men) Object.assign(band, { leader: newcomers.leader ?? newLeader() }, newcomers)
  S.forces.rebels[province] = band
  return band
}

/** The chief of them all, until he has a band of his own. Nobody of a name steps forward any more once the last one has fallen. */
function newLeader(): string {
  const { chief, qi } = S.zeiMind ?? {}
  if (qi === 0) return '余党新魁'
  return chief && mayLead(chief.name) && !leads(chief.name) ? chief.name : _nextRebLeader()
}

/** Men who have thrown away their flags and may pick them up again. */
export function hide(band: EnemyArmy, men: number): void {
  band.latent = Math.max(band.latent ?? 0, Math.min(4, hundredths((band.latent ?? 0) + men)))
}

/** Where people live well, nobody feeds a band. */
export function fadeRebels(report: Report): void {
  if (southernScenario()) return
  const faded: string[] = []
  for (const [name, band] of Object.entries(S.forces.rebels)) {
    const province = own(S.provinces, name)
    if (!province || !(band.men > 0) || province.unrest >= 35 || province.morale <= 65 || province.disaster) continue
    weaken(band, band.men < 0.1 ? band.men : band.men * 0.15)
    if (band.men >= 0.5 || S.flags[`_rebFade_${name}`] || S.flags.huizhan?.prov === name) continue
    S.flags[`_rebFade_${name}`] = 1
    faded.push(name)
  }
  tellTogether(report, 'calmer', faded, (places) => `${places}${afresh('贼势渐息', FADED)}，其势渐息。`)
}
const FADED = [
  '的乡民不肯再给贼开门，在野之贼觅食无所——或散归农、或他徙',
  '的贼营里夜夜有人走散——没有走的，也在打听田价',
  '的人家还揭得开锅，贼首招人，管三顿饭也没有人来',
  '的贼营里少了锅，村里多了几个不肯说从哪里回来的人',
  '的贼营夜夜点名，应声的一夜比一夜少',
  '的贼首摆酒招人，来的人吃完便走，把碗都洗了',
  '的村子又修起了篱笆，贼来要粮，隔着篱笆答没有',
]

declare module '../../core/state' {
  interface Flags {
    /** the fading of a province's rebels has been told */
    [province: `_rebFade_${string}`]: 1
  }
}
