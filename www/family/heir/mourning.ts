import { change } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { courtCity } from '../../core/reign/south'
import { tellInTurn } from '../../core/shell/in-turn'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { sitsAtCourt } from '../../officials/offices/at-court'
import { isEunuch } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { vacateOffice } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { hasPhysician } from '../../officials/register/physicians'
import { pinOf } from '../../officials/register/ranks'
import { princeAge, princeDies } from '../children/house'
import type { PrinceRecord } from '../person'
import { raiseDebate } from './next-heir'
import { stir } from './standing'
import { aged, HEIR_GONE, OF_ILLNESS, SUDDEN } from './texts'

// A prince is dead. Somebody is to blame, or nobody, and the emperor says which.

/** He is mourned only under his own father: the next reign has other princes. */
const lateOf = (id: string): PrinceRecord | undefined => S.princes.find((prince) => prince.id === id && prince.dead)
const isSudden = ({ deathCause = '' }: PrinceRecord): boolean => /暴薨|鸩/.test(deathCause)

// ---- one of the others

export function _princeSangAsk(prince: PrinceRecord): void {
  if (isSudden(prince)) raise('prince-sudden', prince.id)
  else if (hasPhysician() && chance(0.5)) raise('prince-ill', prince.id)
}

function sudden(id: string): Scene | undefined {
  const prince = lateOf(id)
  if (!prince) return
  const where = prince.fiefed || prince._quanjin ? 'seat' : princeAge(prince) < 10 ? 'child' : 'court'
  return {
    tag: '宫闱 · 丧',
    title: '皇子暴薨 · 事起仓卒',
    body: SUDDEN[where](prince, aged(prince)),
    answers: [
      { t: '诏锦衣卫暗查', hint: '耳目≥45 方有望查实，得构陷则治罪；查无实据，空惹物议', also: searchHouse },
      {
        t: '按问左右上下',
        hint: '侍从仆婢一体彻查——皇威+1，然其母妃衔恨（后宫-3）',
        change: { harem: -3, authority: 1 },
        log: '皇子暴薨：按问左右',
        said: '左右上下逐一问过，连喂鸟的也问了。其母妃几日不肯进膳。（皇威+1 · 后宫-3）',
      },
      {
        t: '辍朝厚葬，不再深问',
        hint: '安宗室之心（宗室+2）——然物议谓陛下宽弛',
        closing: true,
        change: { zongshi: 2 },
        log: '皇子暴薨：厚葬不究',
        said: '辍朝一日，葬仪从厚。宗人府的谢表来得很快。（宗室+2）',
      },
    ],
  }
}

/** A minor official who serves near enough to the palace, and is none of its own. */
const mayHaveDoneIt = (official: OfficialRecord): boolean =>
  sitsAtCourt(official) && !isEunuch(official) && pinOf(official) >= 3 && pinOf(official) <= 6

function searchHouse(): void {
  if (S.intel < 45 || !chance(0.55)) {
    change({ wenguan: -1 })
    return tip('查无实据——而外间已风闻宫中相疑，物议藉藉（文官-1）。', 4800)
  }
  const suspects = S.officials.filter(mayHaveDoneIt)
  if (!suspects.length) return tip('缇骑暗查数月：王府一名典仗形迹可疑，杖毙于市——然主使难明，案且搁起。', 5200)
  const culprit = pick(suspects)
  vacateOffice(culprit.id)
  culprit.pos = '革职闲住'
  loss(culprit, 'loyalty', 15)
  cvAdd(culprit, '交通内侍、药饵作祟——革职')
  change({ authority: 2 })
  const name = nameOf(culprit)
  S.log.push(`皇子暴薨案成：${name}革职`)
  tip(`缇骑三月而成狱：${name} 交通内侍、药饵之中作祟——诏革其职，逐出${courtCity()}。举朝悚然（皇威+2）。`, 5600)
}

function ill(id: string): Scene | undefined {
  const prince = lateOf(id)
  if (!prince || !hasPhysician()) return
  const judge = (by: number) => () => {
    for (const medic of S.flags.taiyi!.medics) {
      if (by > 0) gain(medic, 'skill', by, 95)
      else loss(medic, 'skill', by, 30)
    }
  }
  return {
    tag: '太医院 · 问医',
    title: '皇子病薨 · 太医之责',
    body: OF_ILLNESS(prince, aged(prince)),
    answers: [
      {
        t: '切责太医，严加申饬',
        hint: '诸医惶恐（医术-2）——医不敢怠',
        also: judge(-2),
        log: '皇子病薨：切责太医',
        said: '太医院上下挨了一顿申饬。此后开方，每味药都先问过旁人。（医术-2）',
        ms: 4600,
      },
      {
        t: '温旨抚慰，不加罪',
        hint: '医非神仙——太医感德（医术+2）',
        closing: true,
        also: judge(2),
        log: '皇子病薨：抚慰太医',
        said: '旨下，那碗药才有人敢接过去倒了。院判当夜把病案从头又读了一遍。（医术+2）',
        ms: 4600,
      },
    ],
  }
}

// ---- the heir

/** A death that looks like one of nature leads straight to the debate. */
export function _taiziDied(heir: PrinceRecord): void {
  if (isSudden(heir)) raise('heir-sudden', heir.id)
  else raiseDebate(heir)
}
function heirSudden(id: string): Scene | undefined {
  const heir = lateOf(id)
  if (!heir) return
  const poisoned = heir.deathCause!.includes('鸩')
  const answers: Answer[] = [
    { t: '密不发丧 · 诏锦衣卫暗查', hint: '三日而后发——察出端倪则线索在手；查无实据，空惹物议', also: searchPalace },
    {
      t: '诏太医验视 · 明发按验',
      hint: hasPhysician() ? '太医院名医在列，按验必明' : '太医验视，以定病薨暴薨，安中外之心',
      change: poisoned ? { wenguan: 1 } : {},
      also: () => stir(poisoned ? 1 : 0),
      said: poisoned
        ? '太医验视：唇甲青黑、脏腑见败象——按验得实：非病也，毒也。陛下震怒，命有司穷治（文官+1，夺嫡之渐+1）。'
        : '太医验视良久，定为「病薨」——腾于中外之口始息。',
    },
    {
      t: '辍朝治丧 · 不再追究',
      hint: '仁孝之声播于中外（民心+1）——然宫闱之疑自此永埋（夺嫡之渐+1）',
      closing: true,
      change: { people: 1 },
      also: () => stir(1),
      said: `辍朝三日，${courtCity()}罢市。送葬的路上静得很，话都留着回家说。（民心+1 · 夺嫡之渐+1）`,
    },
  ]
  return {
    tag: '国本 · 丧',
    title: '储君暴薨 · 治丧',
    body: HEIR_GONE[poisoned ? 'poisoned' : 'sudden'](heir, aged(heir)),
    answers: answers.map((answer) => ({
      ms: 4800,
      ...answer,
      also() {
        answer.also!()
        raiseDebate(heir)
      },
    })),
  }
}
function searchPalace(): void {
  if (chance(0.35 + S.intel / 200)) {
    change({ intel: 2, partyHeat: 2 })
    tip('缇骑四出，三日而得端倪：东宫一名内臣不知何往——此线索已记入【厂卫】（厂卫+2、党争+2）。', 5200)
  } else {
    change({ wenguan: -1 })
    tip('查了三日一无所获——而外间已风闻「宫中秘不发丧」，物议藉藉（文官-1）。', 4800)
  }
}
scenes({ 'prince-sudden': sudden, 'prince-ill': ill, 'heir-sudden': heirSudden })

// ---- poison

export function _zhenDeath(prince: PrinceRecord): void {
  if (prince.dead) return
  const wasHeir = princeDies(prince, '暴薨（疑鸩）')
  change({ partyHeat: 3 })
  S.log.push(`皇子 ${prince.name} 鸩发而薨`)
  if (wasHeir) _taiziDied(prince)
  else tellInTurn(`${prince.name} 毒发不治，薨——陛下震悼，辍朝一日。`, 4200)
}
