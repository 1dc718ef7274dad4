import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { portraitSrc } from '../../core/reign/portraits'
import type { Speaker } from '../../core/shell/decision'
import type { Deed } from '../../core/shell/deed'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { byShare, lose, unitOf } from '../../military/register/doors'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { clan, FLEET, LORD } from '../clock/sea-lord'
import { legitimacy } from '../clock/telling'
import { isTaken } from '../owners'
import { seatCity } from '../seat'

// Seven ways to live with the sea lord: buy him, hem him in, divide his house, and in the end take his army.

export interface Card extends Omit<Deed, 'name'> {
  title: string
  /** the word of its button */
  verb: string
  /** it has been played for good, and this is what came of it */
  played?: string
}
const sway = (loyalty: number, ambition: number): void => {
  const mind = clan()
  if (loyalty > 0) gain(mind, 'loyalty', loyalty)
  else loss(mind, 'loyalty', loyalty)
  loss(mind, 'ambition', ambition)
}

const banquet = (): Card => ({
  title: '一 · 恩典',
  verb: '施恩',
  hint: '赐宴、赏银、加宫保衔。花钱买忠心——每季一回，内帑-5，忠心+8。',
  price: { neichu: 5 },
  whyNot: (S.flags._nmEn === stampNow() && '本季已施恩') || (S.neichu < 5 && '内帑不足五万——体面也是要钱买的。'),
  act() {
    S.flags._nmEn = stampNow()
    sway(8, 0)
    return { said: '郑芝龙谢恩，眼角却在打量你的内帑。忠心+8。', log: '赐宴平敌侯，恩情话里说七分、留三分' }
  },
})

// ---- his son bears the imperial name, but no register of the house has it yet

const SON = 'zcg'
const sonOf = (): OfficialRecord | undefined => S.officials.find(({ id }) => id === SON)
const naming = (): Card => {
  const son = sonOf()
  return {
    title: '二 · 赐国姓',
    verb: '赐姓',
    hint: '其子成功的国姓还只是口谕。录入玉牒，拜御营中军都督，在郑氏门墙里栽一根姓朱的桩——野心-6，忠心+4，皇威-3。',
    played: S.flags.nm_unlockChengong ? '朱成功已入御营——国之栋梁，郑门异数。' : undefined,
    whyNot: (!!son && !isFree(son) && '其子已不在朝，此恩无从加起。') || (S.authority < 30 && '皇威不足（须≥30）——赐姓是恩典，不是求他赏脸。'),
    act() {
      S.flags.nm_unlockChengong = 1
      change({ authority: -3 })
      sway(4, 6)
      if (son) {
        son.pos = '御营中军都督·赐国姓'
        son.loyalty ??= 94
        gain(son, 'loyalty', 2)
      }
      return { said: `朱成功伏地泣拜。${seatCity()}城里，有人看见希望，有人看见钉子。`, log: '赐郑森国姓，名成功——「卿当尽忠吾家」' }
    },
  }
}

const whyNoPass = (): string => (isTaken('福建') ? '福建已陷，仙霞关在敌手。' : '')
const pay = (): Card => ({
  title: '三 · 扼其兵饷',
  verb: '卡饷',
  hint: '户部绕过郑氏，直接向仙霞岭诸军发饷。军听饷的——饷出谁手，兵就是谁的。国库-15，野心-8，忠心-6。',
  price: { treasury: 15 },
  whyNot: whyNoPass() || (S.treasury < 15 && '国库不足十五万。'),
  act() {
    sway(-6, 8)
    return { said: '守军向阙谢恩。郑芝龙在府中摔了一只成化杯。野心-8，忠心-6。', log: '户部直接向仙霞岭诸军发饷，郑氏颜面大损' }
  },
})

const division = (): Card => ({
  title: '四 · 分化旁支',
  verb: '分化',
  hint: '密结郑鸿逵、郑彩诸房。郑家不是铁板一块——厂卫-10 情报，野心-10，忠心-3。',
  whyNot: S.intel < 10 && '厂卫情报不足十——没有耳目，分化就是空言。',
  act() {
    change({ intel: -10 })
    sway(-3, 10)
    return { said: '郑氏各房各怀心思。野心-10，忠心-3。', log: '密结郑鸿逵、郑彩，郑门之内渐有缝隙' }
  },
})

const spies = (): Card => ({
  title: '五 · 厂卫密网',
  verb: '布网',
  hint: '缇骑潜入郑幕，侦其通清往来。拿到实证，他日问罪/阻叛皆有名分。厂卫-15，野心-12，并预警其叛。',
  whyNot: S.intel < 15 && '厂卫情报不足十五。',
  act() {
    change({ intel: -15 })
    sway(0, 12)
    S.flags.nm_zhengWatched = 1
    return { said: '通清实证已入密匣。他若敢叛，你比他先知道。野心-12。', log: '缇骑入郑幕，通清书札皆在掌握' }
  },
})

// ---- he is called to court, and his army stays behind

const trusts = (): boolean => clan().loyalty >= 55
const fears = (): boolean => S.authority >= 70
function luck(): number {
  return 0.45 + (trusts() ? 0.2 : 0) + (fears() ? 0.15 : 0) + (S.flags.nm_zhengWatched ? 0.1 : 0) - clan().ambition * 0.003
}
const invitation = (): Card => ({
  title: '六 · 诱其入朝，夺其兵权',
  verb: '诱其入朝',
  hint: `【终局之牌】以「入阁辅政、共决军国」诱芝龙离其老巢。成则兵权归朝（舟师半数入御营），败则激其立叛。需忠心≥55或皇威≥70方有一搏之机。${trusts() || fears() ? `成算约 ${Math.round(100 * luck())}%。` : ''}`,
  danger: true,
  whyNot:
    (!trusts() && !fears() && '时机未至：忠心未孚、皇威未立，此牌打出即是逼反。') ||
    (S.flags.nm_inviteQ === stampNow() && '本季已召过一回——再召，他便要数殿上的刀了。'),
  act() {
    S.flags.nm_inviteQ = stampNow()
    const comes = chance(luck())
    const gone = comes ? disarm() : 0
    if (!comes) alarm()
    clamp()
    ops.save?.()
    raise(comes ? 'sea-lord-disarmed' : 'sea-lord-alarmed', gone)
  },
})

const KEPT = 0.6
/** Returns how many sailors have left. */
function disarm(): number {
  S.flags.nm_zhengGone = 1
  clan().ambition = 0
  const lord = S.officials.find(({ id }) => id === LORD)
  if (lord) lord.pos = '平敌侯·入阁辅政'
  const fleet = unitOf(FLEET)
  const gone = fleet ? lose(fleet, fleet.men * (1 - KEPT)) : 0
  if (fleet) {
    Object.assign(fleet, { name: '御营舟师', note: '郑氏舟师半数归御营直辖——闽海之兵，自此姓朱。' })
  }
  change({ authority: 12 })
  legitimacy(8)
  S.log.push('郑芝龙入朝辅政，兵权归朝——十年海王，一朝为臣')
  return gone
}
function alarm(): void {
  S.flags.nm_zhengAlert = 1
  sway(-15, 0)
  clan().ambition = 100
  S.log.push('诱郑芝龙入朝不成，其拂袖归第')
}
const inPerson = (): Speaker => ({ src: portraitSrc(LORD), name: '郑芝龙', office: '平敌侯' })
// 海螺 · 船听他吹的进退 · 内侍吹不响 · 往后用鼓
const disarmed = (gone = 0): Scene => ({
  tag: '大喜',
  title: '兵权归朝',
  speaker: inPerson(),
  body: `郑芝龙入朝，解下腰间一只海螺。八闽的船进退多年，听的都是它。他教内侍吹，内侍憋红了脸，只吹出一点风声。\n陛下说，往后用鼓。\n舟师大半改隶御营，余者${fmtN(gone) ? ` ${fmtN(gone)} 万` : ''}散归渔商。（皇威+12、正统+8）`,
  answers: [{ t: '好' }],
})
// 殿门 · 平日开两扇，今日只开一扇 · 回府换朝服，换上来一面旗
const alarmed = (): Scene => ({
  tag: '⚡ 剧变',
  title: '郑芝龙警觉，拂袖归第',
  speaker: inPerson(),
  urgent: true,
  body: `诏书念到「共决军国」，郑芝龙回头看了一眼殿门。平日开两扇，今日只开了一扇。他谢了恩，说回府换朝服再来。\n朝服没有来。闽海的船一齐换了旗，旗上只有一个「郑」字。\n<span class="down">忠心-15、野心已极。${isTaken('福建') ? '' : '仙霞关上若还没有朝廷的兵，要快。'}</span>`,
  answers: [{ t: '密切戒备' }],
})

// ---- the key of the pass

const GUARDS = 1
/** No sailor of his guards it against him. */
const others = (): ArmyUnit[] => S.forces.ming.filter(({ id, _garrison }) => id !== FLEET && !_garrison)
function whyNoGuards(): string {
  if (whyNoPass()) return whyNoPass()
  if (S.troops < 2) return '兵不足二万——无兵可遣，拿什么上关。'
  if (others().reduce((sum, { men }) => sum + men, 0) < GUARDS) return '除去郑氏舟师，兵不足一万——总不能请他的人来防他。'
  return S.grain < 8 ? '粮不足八万石——关上驻军，粮道先行。' : ''
}
const guards = (): Card => ({
  title: '七 · 遣军协守仙霞',
  verb: '遣军协守',
  hint: '调一支兵上仙霞岭，与郑氏守军共守。关上有了你的人，「撤关献贼」便不再是郑芝龙一人说了算。兵-1万、粮-8万石，忠心-4、野心-4。',
  played: S.flags.nm_xianxiaGar ? '仙霞关上已驻王师——关门之钥，半在朝廷。纵郑氏有变，关门不为贼开。' : undefined,
  whyNot: whyNoGuards(),
  act() {
    S.flags.nm_xianxiaGar = 1
    for (const [unit, men] of byShare(others(), GUARDS, (unit) => unit.men)) lose(unit, men)
    change({ grain: -8 })
    sway(-4, 4)
    S.log.push('遣军一万协守仙霞岭——关门之钥，自此半在朝廷')
    clamp()
    ops.save?.()
    raise('guards-at-the-pass')
  },
})
// 一口井 · 两家的兵排一条队 · 借盐，还时多半把 · 夜里门闩两头各站一人
const guarded = (): Scene => ({
  tag: '军报',
  title: '王师上关',
  body: '一万人上了仙霞岭，先到的是锅。关上只有一口井，两家的兵排一条队，轮着打水。头一夜，郑营的火头来借盐；第二日还了，多还半把。\n入夜落闩，门闩两头，各站一个人。',
  answers: [{ t: '知道了', also: () => ops.showZheng() }],
})
scenes({ 'sea-lord-disarmed': disarmed, 'sea-lord-alarmed': alarmed, 'guards-at-the-pass': guarded })

/** by the number that stands on them */
export const CARDS: Readonly<Record<string, () => Card>> = { 1: banquet, 2: naming, 3: pay, 4: division, 5: spies, 6: invitation, 7: guards }

declare module '../../core/state' {
  interface Flags {
    /** the quarter of his last banquet, and of his last call to court */
    _nmEn: QuarterStamp
    nm_inviteQ: QuarterStamp
    /** his son serves in the imperial camp */
    nm_unlockChengong: number
    /** he has seen through the call to court */
    nm_zhengAlert: 1
  }
}
