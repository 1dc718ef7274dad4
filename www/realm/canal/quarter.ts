import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { marked } from '../../core/marks'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { inSouth, southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { flee } from '../../officials/prefects/fleeing'
import { mostGraft } from '../../officials/register/hearts'
import { keepsArmy } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import { isFree } from '../../officials/register/out-of-office'
import { disasterKind } from '../provinces/land/relieved'
import { isComplete } from '../works/progress'
import { _cy, _cyGov, canalLv, isAble, SILTING, whyNoCanal } from './canal'

// What a quarter does to the canal: mud, worn-out boats, hungry boatmen, and the Yellow River.

export function caoyunTick(report: Report): void {
  if (southernScenario()) return
  watchSeat(report)
  siltUp()
  const canal = _cy()
  if (canal.shipQ > 0) canal.shipQ--
  const governor = _cyGov()
  if (governor && S.quarter === 1) {
    governor.graft ??= 20
    gain(governor, 'graft', 1, mostGraft(governor))
  }
  moveGang()
  askForStrike()
  if (S.quarter === 2) loseBoats(report)
  for (const name of ['河南', '山东']) breach(name, report)
}

/** Whoever dies, is jailed or is sent elsewhere has left the seal behind; the throne is told once. */
function watchSeat(report: Report): void {
  const canal = _cy()
  const governor = _cyGov()
  if (governor && whyNoCanal()) {
    const isAway = keepsArmy(governor)
    if (!isAway) flee(governor, '淮安')
    canal.gov = null
    delete canal.last
    const fate = isAway ? '统兵在外，督署已失' : '缒城逃归，待罪阙下'
    return report.line(`淮安既陷——漕运总督 ${nameOf(governor)} ${fate}。`, 'warning gone', [governor.id])
  }
  const former = S.officials.find(({ id }) => id === (canal.gov ?? canal.last))
  const isGone = !former || !isFree(former)
  if (canal.gov && !isGone && !former.post) {
    canal.last = canal.gov
    return
  }
  if (isGone && (canal.gov || canal.last)) {
    report.line('漕运总督阙员——其人或故或系，漕政无首，宜赴【朝政▾·漕运】速简新任。', 'warning')
  } else if (former?.post) {
    report.line(`${nameOf(former)}已另有外任——漕运总督出阙，漕政松弛。`, 'warning', [former.id])
  }
  if (former) delete former._caoyun
  canal.gov = null
  delete canal.last
}

function siltUp(): void {
  const muddy = ['河南', '山东', '南直隶'].filter((name) => provHeld(name) && S.provinces[name]!.disaster).length
  const drift = 0.8 + 0.7 * muddy - (isComplete('caoyun') ? 1.6 : 0) - (isComplete('huanghe') ? 0.6 : 0)
  moveCanal('silt', drift * (isAble(_cyGov()) ? 0.6 : 1))
}
const PLEASED = [0.5, -0.5, -1.5] as const
function moveGang(): void {
  moveCanal('gang', PLEASED[canalLv()] - (S.grain < 40 ? 1 : 0))
}
function moveCanal(meter: 'silt' | 'gang', by: number): void {
  const canal = _cy()
  canal[meter] = fmtN(Math.min(100, Math.max(0, canal[meter] + by)))
}

// ---- the boatmen strike

const ANGRY = 35
function askForStrike(): void {
  if (inSouth() || whyNoCanal() || marked('haiYun') || _cy().gang >= ANGRY || !canalLv() || (S.flags._caoStrikeY ?? 0) + 2 > S.year) return
  S.flags._caoStrikeY = S.year
  raise('canalStrike', canalLv())
}
interface Strike {
  seen: string
  paid: string
  pressed: string
}
const STRIKES: readonly Strike[] = [
  // 纤绳 · 一根根解下来堆在督署门口 · 绳子还给官家
  {
    seen: '漕丁的行粮按日子发，船却按水走，走了一半的路，粮已经吃完了。\n如今几千人聚在淮安码头，把纤绳一根根解下来，堆在督署门口。领头的传话说：「绳子还给官家。哪天想起我们也吃饭，哪天再来领。」\n绳子不还，一粒米也过不了闸。候旨定夺。',
    paid: '月粮当日就在码头上过斗。纤绳一根根领了回去，天没亮，头一帮粮船已经过了清江闸。',
    pressed: '为首数人杖毙于淮安码头，余众领绳归船。船是动了，走得比水还慢——下季漕粮折半。',
  },
  // 空锅 · 守着四百万石米，烧一锅白水 · 等米下锅
  {
    seen: '三千漕丁不肯开船，也不吵闹，只在岸上支起一排锅，锅里烧着白水。押运官问煮什么，答：等米。\n他们身后的船里，装的全是米。三天了，没有人动过一袋。候旨定夺。',
    paid: '米下了锅，岸上半日没有人说话。吃完，各人把锅刷净，背回船上，当夜便过了两道闸。',
    pressed: '锅砸了，为首数人枷在闸口。余众空着肚子撑船，一日走不到二十里——下季漕粮折半。',
  },
  // 家眷占船 · 行粮差两个月 · 女人坐舱口，孩子睡在舵边
  {
    seen: '粮船叫漕丁的家眷占了。女人坐在舱口，孩子睡在舵边。她们说，当家的出门五个月，行粮只发了三个月，今日来领后头的两个月。\n漕丁们蹲在岸上，不劝，也不走。候旨定夺。',
    paid: '两个月的行粮补齐了。女人们下船以前，把舱板擦了一遍。有个孩子睡得沉，随船走了一站才送回来。',
    pressed: '官兵上船赶人，漕丁先跪了，求他们别惊着孩子。为首数人押走，船开了，一路没有号子——下季漕粮折半。',
  },
]
function canalStrike(silting: 1 | 2): Scene {
  const { seen, paid, pressed } = inTurn(STRIKES)
  return {
    tag: '漕运 · 鼓噪',
    picture: 'jiangnan',
    title: '漕丁鼓噪 · 停运之胁',
    body: `漕运总督衙门急报：运河${SILTING[silting]}，粮船难行。${seen}`,
    urgent: true,
    answers: [
      {
        t: '发帑抚恤，增给月粮',
        hint: '太仓-10 · 漕帮好感+15、民心+1——恤其饥寒，漕船复行',
        why: S.treasury < 10 && '国库不足十万。',
        change: { treasury: -10, people: 1 },
        also: () => gain(_cy(), 'gang', 15),
        said: paid,
      },
      {
        t: '弹压为首，以儆效尤',
        hint: '皇威+1、漕帮好感-10、下季漕粮折半——硬压之下，怨入骨髓',
        change: { authority: 1 },
        also() {
          loss(_cy(), 'gang', 10)
          S.flags._caoHalfQ = (_q4Now() + 1) as QuarterNumber
        },
        said: pressed,
      },
    ],
  }
}
scenes({ canalStrike })

// ---- water

const SUNK = [0, 4, 8] as const
const LOST = ['过闸覆舟数十艘，粮米随流', '数十艘搁在浅处，船底磨穿，米先湿了', '船挤在一处，前头的断了缆，撞沉数十艘']
function loseBoats(report: Report): void {
  const silting = canalLv()
  if (inSouth() || whyNoCanal() || !silting || marked('haiYun') || S.grain < SUNK[silting] || !chance(0.2 * silting)) return
  loss(S, 'grain', SUNK[silting])
  const cure = isComplete('caoyun') ? '' : '（大浚运河，方是根治——见【朝政▾·大工程】）'
  report.line(`漕船漂没急报：运河${SILTING[silting]}，${afresh('漕船漂没', LOST)}——漕粮-${SUNK[silting]} 万石。${cure}`, 'warning')
}

/** A grave disaster counts once, however long it lasts; only a flood breaks the dikes. */
function breach(name: string, report: Report): void {
  const province = S.provinces[name]
  if (!province || !provHeld(name)) return
  if (!province.disaster) delete province._caoLinked
  if (province.disasterLv !== '严重' || !province.disaster || province._caoLinked || marked('haiYun')) return
  province._caoLinked = 1
  moveCanal('silt', 12)
  const { grain } = change({ grain: -8 })
  const why = disasterKind(province) === '水灾' ? '河决——浊流灌运' : '灾重，河夫逃散——泥沙无人挑挖'
  report.line(`${name}${why}，漕路为之梗阻（淤积+12${grain ? `、漕粮${grain}万石` : ''}）。河工不治，漕终不通。`, 'warning struck', [name])
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the boatmen's last strike */
    _caoStrikeY: number
  }
}
declare module '../provinces/province' {
  interface ProvinceRecord {
    /** its flood has reached the canal */
    _caoLinked?: 1
  }
}
