import { marked } from '../../core/marks'
import { chance, int, pick } from '../../core/random'
import { type Report, tellTogether } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { toll } from '../../military/register/toll'
import { loseMen } from '../../military/war/expedition'
import { freeOfficial } from '../../officials/register/out-of-office'
import type { DominionRecord } from '../provinces/province'
import { diffZK, governedAmong } from './governed'

// Vassals drift away from a court that is poor, ill defended or far afield. Their unrest grows with it; whether they revolt is
// decided where new lands are settled.

const ESTRANGED = 60

/** Ports have only merchants to lose, and what is a province by now has nowhere to drift to. */
const drifts = ({ status }: DominionRecord): boolean => status === 'vassal' || status === 'annexed'
const drifting = (): string[] => Object.keys(S.dominions).filter((name) => drifts(S.dominions[name]!))

export function _dominionUnrestTick(report: Report): void {
  const lands = drifting()
  const estranged: string[] = []
  const cooling: string[] = []
  for (const name of lands) {
    const alien = drift(name)
    if (alien >= ESTRANGED && chance(0.2)) estranged.push(name)
    else if (alien >= 45 && chance(0.15)) cooling.push(name)
  }
  const tell = (places: readonly string[], what: string): void => tellTogether(report, 'warning', places, (names) => names + what)
  tell(estranged, '离心日深——边民私通敌国，贡使不至，叛形已著（动乱日炽、民心日离）。')
  tell(cooling, '岁贡渐稀、使者倨傲——藩邦已有离心（叛离之渐）。')
  if (lands.length && S.expedition && chance(0.1 * diffZK())) weakenHome(report)
}

/** Returns how estranged it is, as far as the report is to tell it. */
function drift(name: string): number {
  const land = S.dominions[name]!
  const by = driftOf(land)
  if (by > 0) gain(land, 'alien', by)
  else loss(land, 'alien', by)
  const { alien = 0 } = land
  if (alien >= ESTRANGED) {
    const weight = diffZK() * (alien >= 80 ? 2 : 1)
    gain(land, 'unrest', 1.5 * weight, 98)
    loss(land, 'morale', weight, 5)
  }
  if (alien < ESTRANGED || land._alienWarned) return alien
  land._alienWarned = 1
  S.log.push(`${name}离心`)
  raise('estranged', name, int(0, COLD.length - 1))
  return 0 // the memorial tells it
}
function driftOf({ wed, governor }: DominionRecord): number {
  let by = 0.4 * diffZK()
  if (S.treasury < 80) by += 0.3
  if (S.army < 40) by += 0.4
  if (S.expedition) by += 0.5
  if (wed) by -= 0.25
  if ((freeOfficial(governor?.id)?.ability ?? 0) >= 70) by -= 0.15
  return by
}

// ---- while the army is away

const HEARTLAND = ['山西', '陕西', '河南', '京师(北直隶)', '山东']
/** A mutiny leaves at least this many in the field. */
const CORE = 1

function weakenHome(report: Report): void {
  const heartland = governedAmong(HEARTLAND)
  if (heartland.length && chance(0.5)) {
    const name = pick(heartland)
    gain(S.provinces[name]!, 'unrest', 7, 95)
    const come = marked('mobeiJing') ? '盗贼乘虚四出' : '游骑乘虚阑入'
    report.line(`王师远征在外，${name}戍备空虚——${come}，劫掠州县，请速回师或增戍。`, 'warning', [name])
    return
  }
  const army = S.expedition
  if (!army || army.men <= CORE || !chance(0.6)) return
  const gone = loseMen(army, Math.min(0.3, army.men - CORE))
  report.line(`远征军中饷道不继，士卒怨望，小有哗变——${toll(gone, '逃散')}。饷银、军心，不可不恤。`, 'warning')
}

// ---- the warning, once for each land

const COLD: readonly ((land: string) => string)[] = [
  (land) => `${land}的贡使误期两月，到了，行李里一件换洗衣裳也没有：他没打算久住。礼单抄的是去年那张，连去年的错字也在。`,
  (land) => `${land}的表文这回没有用印。来使说印在路上颠坏了；问是哪条路，他指的是往敌国去的那一条。`,
  (land) => `鸿胪寺照例请${land}使臣习仪，他坐着看完，说腿脚不便。回馆时，有人见他翻身上马，没有踩镫。`,
  (land) => `${land}送来的贡物比往年轻了一半。问好的何在，来使说都借人了；问借与何人，他说等人家来还，便知道了。`,
]

scenes({
  estranged(name: string, sign = 0): Scene | undefined {
    const land = own(S.dominions, name)
    if (!land || !drifts(land)) return
    const why = S.expedition ? '王师在外，腹里空了几营，他们数得比兵部清楚。' : '他们在等，等朝廷哪一季拿不出赏银。'
    return {
      tag: '藩部 · 警讯',
      title: `${name}离心已著，藩邦生变`,
      body: `${(COLD[sign] ?? COLD[0]!)(name)}边民与敌国往来，已不避人。\n${why}离心不解，动乱日炽；动乱不止，终必举旗自绝。`,
      answers: [
        {
          t: '遣使申谕，羁縻勿绝',
          hint: '国库-6 · 离心大减（-35）· 该地动乱-6、民心+4',
          why: S.treasury < 6 && '国库不足六万两——币帛之费无着。',
          change: { treasury: -6 },
          also() {
            loss(land, 'alien', 35)
            loss(land, 'unrest', 6, 5)
            gain(land, 'morale', 4, 90)
          },
          log: `遣使羁縻${name}`,
          said: `使臣赍敕抚谕，${name}畏威怀德，边烽稍戢。`,
          ms: 4200,
        },
        {
          t: '陈兵问罪',
          hint: '以兵威慑之——赴地图【移防】或【留兵镇抚】',
          said: `点地图 ${name}，【移防】重兵或【留兵镇抚】——兵压其境，再定藩服。`,
          ms: 4600,
        },
        {
          t: '置之不问',
          hint: '他藩闻之，离心益甚（诸藩离心+10）',
          closing: true,
          also() {
            for (const other of drifting()) if (other !== name) gain(S.dominions[other]!, 'alien', 10)
          },
          said: `${name}离心置而不问——诸藩闻之，皆轻朝廷。`,
          ms: 4200,
        },
      ],
    }
  },
})

declare module '../provinces/province' {
  interface DominionRecord {
    /** the court has been warned of it */
    _alienWarned?: 1
  }
}
