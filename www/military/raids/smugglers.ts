import { type QuarterStamp, stampNow } from '../../core/calendar'
import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { inSouth, southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { jinStands, strengthenJin, weakenJin } from './later-jin'

// Merchants supply the enemy. The emperor seizes what they have, lets them run for a richer haul, or takes their gifts.
// The southern court has a case of its own.

interface SmugglingCase {
  title: string
  bodies: readonly string[]
  /** what it says once a trap was laid */
  baitTaken: readonly string[]
  seize: string
  /** silver: seized now, seized after a trap was laid, the whole net, a gift */
  haul: number
  baited: number
  net: number
  gift: number
  gentry: number
  /** what the enemy loses with the merchants, and gains from them, in ten-thousands of men */
  hurt: number
  netted: number
  fed: number
  /** what the officials think of gifts while the secret police is weak */
  shame: number
  marks: { at: 'jinEventAt' | 'jinNmEventAt'; closed: 'jinClosed' | 'jinClosedNm'; bait: 'jinBait' | 'jinBaitNm' }
  logs: { seized: string; netted: string; baited: string; spared: string }
}
const CASES = {
  north: {
    title: '晋商通敌案',
    bodies: [
      '番子扮作贩枣的，在张家口外蹲了两个月，枣卖净了，证据也齐了：晋商八家，往沈阳送铁、送火药、送粮、送布。账册藏在一处老宅，供桌底下第三块砖。\n八家雇着几万口人。动他们，口上要震一震；不动，明年射来的箭头，还是八家的铁。',
      '张家口外死了一头骆驼。过路的墩军想割些肉，割开驮包，里头是硝。番子顺着蹄印往回走，走到晋商八家的后门。\n八家也替朝廷运军粮，沿边诸堡靠他们的车过冬。封了门，那些车谁来赶？',
      '关外逃回一个铁匠，说在沈阳打了三年刀，铁是老家的铁，一闻煤味便知道。供货的是晋商八家，每季一趟，逢雨雪也不误。\n几万口人端着八家的碗。铁匠只求一件事：别让他回去认人，里头有他表兄。',
    ],
    baitTaken: [
      '放出去的线有了回音。番子替商号赶骆驼，八家的货几时出关、几车、交给谁，他都刻在鞭杆上。\n关外来收货的人也到了张家口，住在范家后院。这一网，现在收得起来。',
      '线还放着。赶骆驼的番子在商号里升作了领驮，如今哪一队先走，是他说了算。\n他捎话来问：下一队装的是硝。是照旧出关，还是走到城门口，等着收网？',
    ],
    seize: '下旨严查，抄没问罪',
    haul: 90,
    baited: 150,
    net: 180,
    gift: 12,
    gentry: 8,
    hurt: 1,
    netted: 1.5,
    fed: 0.5,
    shame: 5,
    marks: { at: 'jinEventAt', closed: 'jinClosed', bait: 'jinBait' },
    logs: { seized: '查抄晋商通敌案', netted: '晋商案收网全获', baited: '厂卫放线察晋商', spared: '姑容晋商' },
  },
  south: {
    title: '晋商通清案',
    bodies: [
      '晋商的会票，北京写，苏州兑。有一张写着「布价」，兑出来的却是清营的马料钱。\n北边的总号查不着，江南的分号、伙计、货栈，都还在缇骑眼皮底下。封，还是不封？',
    ],
    baitTaken: [
      '缇骑没有惊动的那家分号，近来多雇了两个伙计，都是缇骑。\n哪条船装布、哪条船布底下压着硝，他们抬过，知道轻重。清营派来兑银的人，今夜也在船上。',
    ],
    seize: '下旨缉私，抄没商伙',
    haul: 60,
    baited: 110,
    net: 130,
    gift: 10,
    gentry: 6,
    hurt: 0.8,
    netted: 1.2,
    fed: 0.4,
    shame: 4,
    marks: { at: 'jinNmEventAt', closed: 'jinClosedNm', bait: 'jinBaitNm' },
    logs: { seized: '南明缉晋商', netted: '南明晋商案收网', baited: '南明放线察晋商', spared: '南明姑容晋商' },
  },
} satisfies Record<string, SmugglingCase>
type Where = keyof typeof CASES

/** `force`: by the emperor's own order, without chance or rest, but only once a quarter. */
export function tryJinshang(force = false): boolean {
  const { jinClosed, jinEventAt = 0, _jinshangLead, _smuggleLead, _jinCaseQ } = S.flags
  if (jinClosed || !jinStands() || inSouth() || _jinCaseQ === stampNow()) return false
  if (S.year < 1629 && !_jinshangLead && !_smuggleLead) return false
  const rested = Math.floor(jinEventAt / 10) < S.year && (!marked('jinLicensed') || S.year >= 1635) // their licences are of 1632
  if (force ? S.intel < 25 : S.intel < 40 || !rested || !chance(0.4)) return false
  open('north')
  return true
}
function tryJinshangNm(force = false): boolean {
  if (!force || !southernScenario() || S.flags.jinClosedNm || S.intel < 25 || S.flags._jinCaseQ === stampNow()) return false
  open('south')
  return true
}
export function jinshangNmManual(): void {
  if (S.flags._jinCaseQ === stampNow()) return tip('本季已查过此案，番子尚未回京。')
  if (S.energy < 3) return tip('精力不济。')
  if (!tryJinshangNm(true)) return tip('厂卫耳目不足二十五，查无实据。')
  S.energy -= 3
  tip('缇骑已出——晋商通清案，即日勘办。', 3600)
  ops.save?.()
}

function open(where: Where): void {
  S.flags[CASES[where].marks.at] = stampNow()
  S.flags._jinCaseQ = stampNow()
  raise('smugglers', where)
}

function smugglers(where: Where): Scene {
  const { title, bodies, baitTaken, seize, haul, baited, net, gift, gentry, hurt, netted, fed, shame, marks, logs }: SmugglingCase = CASES[where]
  const laid = !!S.flags[marks.bait]
  const seized = laid ? baited : haul
  const risk = where === 'north' && S.authority < 40 ? '；皇威不振，山西恐生变' : ''
  const shaken = !!risk && !!S.provinces.山西
  const watched = S.intel >= 50
  return {
    tag: '厂卫密报',
    title,
    body: inTurn(laid ? baitTaken : bodies),
    answers: [
      {
        t: seize,
        hint: `厂卫-6、国库+${seized}万、士绅-${gentry}，敌势稍挫${risk}`,
        change: { intel: -6, treasury: seized, gentry: -gentry },
        also: () => close(where, hurt),
        log: logs.seized,
        said:
          where === 'south'
            ? `江南各埠同日封门，抄得晋商银货 ${seized} 万两。清营来兑票的人，兑了一副镣铐。`
            : shaken
              ? `抄没范氏等八家，得银${seized}万两。八家歇业，数万雇工上了街——山西动乱+15。`
              : `缇骑四出，抄没范氏等八家，得银${seized}万两！建州铁粮之济遂绝，势稍挫。`,
        ms: 4200,
      },
      laid
        ? {
            t: '收网全获，人赃并获',
            hint: `厂卫-4、国库+${net}万、士绅-${gentry}，敌势大挫${risk}`,
            change: { intel: -4, treasury: net, gentry: -gentry },
            also: () => close(where, netted),
            log: logs.netted,
            said: `放出去的线一齐收回，人、货、账册俱在，得银 ${net} 万两。${shaken ? '晋地震动，山西动乱+15。' : '接头的敌使还在等下一批货。'}`,
            ms: 4200,
          }
        : {
            t: '放线钓鱼，纵其往来',
            hint: `厂卫+4，来案再发可得${net}万；敌又得一季接济`,
            change: { intel: 4 },
            also() {
              S.flags[marks.bait] = 1
              strengthenJin(fed)
            },
            log: logs.baited,
            said: '密令厂卫按而不发，放长线以图全获——彼辈以为得计，往来愈肆。（来案再发时，即可收网全获）',
            ms: 3600,
          },
      {
        t: '姑容不问，收其献纳',
        hint: `国库+${gift}万，敌势益壮${watched ? '' : '；文官必有后言'}`,
        change: { treasury: gift, wenguan: watched ? 0 : -shame },
        also: () => strengthenJin(fed),
        log: logs.spared,
        said: `商人献银 ${gift} 万两，礼单写的是「修桥」。车队照旧出关，一座桥也没有修。`,
        ms: 3600,
      },
    ],
  }
}
/** A weak throne cannot take eight houses in silence: Shanxi rises against it. */
function close(where: Where, men: number): void {
  const { marks }: SmugglingCase = CASES[where]
  weakenJin(men)
  S.flags[marks.closed] = 1
  delete S.flags[marks.bait]
  const { 山西: shanxi } = S.provinces
  if (where === 'north' && S.authority < 40 && shanxi) gain(shanxi, 'unrest', 15)
}

scenes({ smugglers })

declare module '../../core/state' {
  interface Flags {
    /** the last case, a laid trap, and whether the case is closed; the same for the southern court */
    jinEventAt: QuarterStamp
    jinBait: 1
    jinNmEventAt: QuarterStamp
    jinBaitNm: 1
    jinClosedNm: 1
    /** the quarter in which a case was last opened, by whatever way */
    _jinCaseQ: QuarterStamp
    /** leads that the emperor found outside the palace */
    _jinshangLead: 1
    _smuggleLead: 1
  }
}
