import { _q4, _q4Now, stampNow } from '../../../../../core/calendar'
import { change } from '../../../../../core/effects'
import { chance, int } from '../../../../../core/random'
import { provHeld } from '../../../../../core/reign/lands'
import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { _DP } from '../../../../../military/minds/record'
import { _inOffice } from '../../../../../officials/offices/at-court'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { plainName } from '../../../../../realm/map/names'
import { fuListOf } from '../../../../../realm/map/prefecture-list'
import type { ProvinceRecord } from '../../../../../realm/provinces/province'
import { askFirst, foremost, ownProvinces, type Turn, turnedOut } from '../turn'

// Where half of the land has vanished from the registers, the ministry asks for somebody to go and measure it.

const SWALLOWED = 50
/** so hot are the parties that they may turn on the surveyor */
const HOT = 75

/** Nobody carries a chain past enemies who hold its cities. */
const measurable = (): ReturnType<typeof ownProvinces> =>
  ownProvinces().filter(([name]) => !fuListOf(name).some((prefecture) => S.fuRaided[prefecture]))

const askedThisYear = (): boolean => _q4Now() - (S.flags._qzYr ?? 0) < S.quarter
export function surveyLand(turn: Turn): void {
  const [name, { jianbing = 0 }] = foremost(measurable(), ([, province]) => province.jianbing ?? 0) ?? ['', {} as ProvinceRecord]
  if (jianbing < SWALLOWED || turn.taken || askedThisYear() || !chance(0.3 * _DP().mockK)) return
  const heard = `jy_huangce ${name}`
  const again = _q4Now() - _q4(S.memCool[heard]) < 4
  S.flags._qzYr = _q4Now()
  S.memCool[heard] = stampNow()
  askFirst(turn, 'press-land-survey', name, S.partyHeat, again ? 1 : 0)
}

/** what the ministry has heard, and what the surveyor finds there */
const HIDDEN: readonly (readonly [heard: string, found: string])[] = [
  [
    '地不会走，是册子上的人替它走的：一半寄在绅衿名下，一半寄在勋庄，还有一块记作「坍入河中」，离河八十里。',
    '「坍入河中」的也找着了，井里打水还要两丈绳',
  ],
  ['城中首户自报薄田三十亩。秋后收租的车排了二里，账房说，是亲戚托运的。', '首户自报的三十亩，弓手走到天黑没有走出去'],
  ['弓手去量，量到一半，绳子断了；换一根，又断了。田主在树下喝茶，说这地认生。', '有一处记作义冢，坟头四座，庄稼六百亩'],
  ['乡里种地的说不出东家是谁，只知道租子送到哪座牌坊底下。牌坊有三座。', '田主说那一片是祖上传的，祖上是谁，要回去查'],
  ['册上写着荒地的那一片，庄稼长得最齐。看地的狗倒认得县里的差役。', '册上记作「水冲沙压」的那一块，年年种着好棉花'],
]
const BEFORE = [
  '万历初年通行清丈，太仓为之一满，天下有头脸的人也得罪遍了。',
  '派去丈量的人要能吃苦，还要没有亲戚；户部找了半月，只找着能吃苦的。',
  '当地士绅已凑了一份公呈，说地薄，说民安，说来年再量不迟。',
  '勋庄的管事先到了部里，说丈量辛苦，愿代雇弓手。',
  '田在册上少了，赋没有少：如今是种六亩的，替种四亩的完粮。',
]
const DROPPED = [
  '丈量用的步弓原样送回库房，库吏说不必登记，上回送回来也没登记',
  '弓手领了一日工钱，散了。田主差人来问，明年还来不来',
  '黄册合上，户部给它换了一个新封皮',
  '候旨的御史解开行李，路上吃的饼还热着',
]
/** the more the great have swallowed */
const MISSING = ['三成', '三成半', '四成', '四成半', '近半']
/** `heat` as it stood when the ministry wrote; `again`: it has asked for this land within the year. */
function landSurvey(land: string, heat: number, again = 0): Scene | undefined {
  if (!provHeld(land)) return
  const province = S.provinces[land]!
  const name = plainName(land)
  const [heard, found] = inTurn(HIDDEN)
  return {
    tag: '户部 · 田赋',
    title: `【${name}】隐田日多，税基日蚀`,
    must: true,
    body: `${again ? '此事一年之内已奏过一回，部里又递了上来。' : ''}${name}黄册所载田亩，较国初少了${MISSING[Math.min(MISSING.length - 1, Math.max(0, Math.floor(((province.jianbing ?? 0) - SWALLOWED) / 8)))]}。${heard}\n兼并度 ${Math.round(province.jianbing ?? 0)}/100。${inTurn(BEFORE)}`,
    answers: [
      {
        t: `遣御史赴${name}清丈`,
        hint: '精力-5——成则隐田夺还（国库+15、兼并度大降、民心+2），缙绅勋贵忠-5；烈度炽时恐遭反噬',
        why: S.energy < 5 && '精力不足五——清丈是磨人的差事，缓一缓。',
        change: { energy: -5 },
        also: () => (heat >= HOT && chance(0.35) ? recall(name) : measure(name, province, found)),
      },
      {
        t: '罢议——动谁的田，谁跟朕拼命',
        hint: '相安无事——兼并依旧，税基日削',
        said: `议罢。${inTurn(DROPPED)}。`,
        ms: 4200,
      },
    ],
  }
}
scenes({ 'press-land-survey': landSurvey })

function recall(name: string): void {
  change({ partyHeat: 3, wenguan: -3 })
  turnedOut(`御史才丈到第三个县，京里劾他的本子已有十一道，说他在${name}踩坏了麦子。只得召还。（烈度+3、文官-3）`, 5200, '清丈御史被劾')
}
function measure(name: string, province: ProvinceRecord, found: string): void {
  loss(province, 'jianbing', int(30, 50), 5)
  change({ treasury: 15, people: 2, authority: 2 })
  for (const official of S.officials.filter(_inOffice)) if (['勋贵', '缙绅'].includes(official.faction)) moveLoyalty(official, -5)
  turnedOut(`${name}丈出隐田七万余亩，${found}。（国库+15、民心+2、皇威+2、缙绅勋贵忠-5）`, 5400, `清丈${name}田亩`)
}

flagsHold({ _qzYr: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** the quarter in which a survey was last proposed; in older saves the year, which is long past */
    _qzYr: number
  }
}
