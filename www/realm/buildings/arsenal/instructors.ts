import { int } from '../../../core/random'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { list, number, oneOf, record } from '../../../core/saves/shapes'
import type { Deed } from '../../../core/shell/deed'
import { gain, S } from '../../../core/state'
import { cvAdd } from '../../../officials/register/career'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { store } from '../quarter/store'

// Gunners from the West who teach in the arsenal: hired at Macau, or prisoners who know the craft.

interface Instructor {
  id: string
  name: string
  kind: 'aomen' | 'pao' | 'huo'
  /** quarters still to serve */
  left?: number
}
const TERM = 8
const NAMES = ['若翰', '安多尼', '玛窦', '方济各']
/** better weapons than this take new furnaces */
const TAUGHT = 88

export const instructors = (): Instructor[] => S.coaches ?? []
export const quartersLeft = ({ left = TERM }: Instructor): number => left

export const hiring = (): Deed => ({
  name: '澳门聘佛郎机教习',
  price: { treasury: 18 },
  hint: '聘泰西铳炮教习一员，逐季助造火器、教习神机 · 一年一回 · 须开海',
  whyNot:
    (S.seaOpen < 2 && '海禁未开，澳门教习之路不通。') ||
    (S.flags.arsenalCoachY === S.year && '今岁已聘过教习。') ||
    (instructors().some(({ kind }) => kind === 'aomen') && '澳门教习已在营中。'),
  act() {
    S.flags.arsenalCoachY = S.year
    gain(S, 'foreign', 1)
    const name = hire()
    return {
      said: `敕使至澳门，聘得佛郎机教习 <b>${name}</b>——自是${inSouth() ? '行营' : '神机营'}有泰西之师，逐季助造火器、教习铳炮。`,
      log: `澳门聘佛郎机教习 ${name}`,
      ms: 4600,
    }
  },
})

function hire(): string {
  const id = `coach_${Date.now()}`
  const taken = new Set([...instructors(), ...S.officials].map(({ name }) => name))
  const name = NAMES.find((each) => !taken.has(each)) ?? `夷教习${int(1, 98)}`
  S.officials.push({
    id,
    name,
    pos: '佛郎机炮师·教习',
    faction: '军门',
    persona: 'able',
    ability: int(68, 77),
    loyalty: 48,
    graft: 12,
    merit: 0,
    pin: 6,
    trait: '澳门聘来',
    bio: '濠镜铸炮匠之子，随船学铳。某年春祭试炮，从炮膛里掏出一窝雏燕，自此装药之前，必先敲三下。',
  })
  S.coaches = [...instructors(), { id, name, kind: 'aomen', left: TERM }]
  return name
}

/** Their quarter: more firearms, better ones, and one less to serve. */
export function _coachTick(report: Report): void {
  const serving = instructors().filter(({ id }) => freeOfficial(id))
  for (const instructor of serving) {
    instructor.left = quartersLeft(instructor) - 1
    store('huo', 0.2, Number.POSITIVE_INFINITY)
    gain(S, 'armsQ', 1, TAUGHT)
    if (instructor.left <= 0) discharge(instructor, report)
  }
  const staying = serving.filter(({ left }) => left! > 0)
  if (S.coaches) S.coaches = staying
  if (!staying.length) return
  const names = staying.map(({ name }) => name).join('、')
  report.line(`西洋教习在营（${names}）：神机得法，武库火器 +${(0.2 * staying.length).toFixed(1)} 万，军器成色稍进。`)
}
function discharge({ id, name }: Instructor, report: Report): void {
  const official = freeOfficial(id)!
  official.pos = '守备·归正'
  cvAdd(official, '教习期满，改授守备候用')
  report.line(`西洋教习 ${name} 期满——火器之术已授神机，其人改授守备候用。`, undefined, [id])
}

holds({ coaches: list(record<Instructor>({ id: '', name: '', kind: 'aomen' }, { kind: oneOf('aomen', 'pao', 'huo'), left: number })) })
declare module '../../../core/state' {
  interface GameState {
    coaches?: Instructor[]
  }
  interface Flags {
    /** the year of the last hiring */
    arsenalCoachY: number
  }
}
