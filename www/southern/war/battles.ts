import { change } from '../../core/effects'
import { between, chance } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { fmtN, within } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _changeArmy } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { _nmQingDrain } from '../clock/qing'
import { headline } from '../clock/telling'
import type { RecoveryCampaign } from './campaign'
import { retake } from './returning'
import { commander, fitness, led, odds } from './strength'
import { type Foe, foeIn, KINDS } from './targets'

// A campaign fights one battle a quarter: before the walls, then for them.

export function nmExpTick(report: Report): void {
  const { nmExp: campaign } = S
  if (!campaign) return
  const foe = foeIn(campaign.prov)
  if (!foe) return comeHome(campaign, report)
  campaign.foe = foe
  campaign.seasons++
  feed(campaign, report)
  if (!campaign._hungry && campaign.seasons >= 3) campaign._tired = (campaign._tired ?? 0) + 1
  fight(campaign, report)
  // whoever has just stormed the walls does not lie before them
  if (S.nmExp && !campaign._hungry && campaign._tired === 1) report.line(TIRED, 'warning', [campaign.prov])
}
function fight(campaign: RecoveryCampaign, report: Report): void {
  if (!chance(chanceOf(campaign))) return lose(campaign, report)
  campaign.lossStreak = 0
  bookVictory()
  if (campaign.stage) {
    delete S.nmExp
    retake(campaign, report)
  } else winField(campaign, report)
}

/** The province has opened its gates to somebody else's persuasion. */
function comeHome({ prov }: RecoveryCampaign, report: Report): void {
  delete S.nmExp
  S.log.push(`${prov}先复，王师还朝`)
  headline(report, `${prov}既复 · 王师还朝`, '城门先自己开了。带去的云梯，留给城里修屋。全军拔营而还。', [prov])
}

// ---- what it eats, and how long it stands there

function feed(campaign: RecoveryCampaign, report: Report): void {
  const eaten = within(Math.round(S.troops * 0.9), 4, 14)
  if (S.grain >= eaten) {
    change({ grain: -eaten })
    delete campaign._hungry
    if (campaign.seasons === 1) report.line(`王师在野：大军行粮，季耗 ${eaten} 万石——粮道不绝，师乃有勇。`, undefined, [campaign.prov])
    return
  }
  change({ grain: -S.grain })
  campaign._hungry = 1
  report.line('王师乏食！粮道不继，士卒半菽——军中已有「归欤」之叹（攻击力大减）。速筹粮，或召回。', 'warning', [campaign.prov])
}
const TIRED = '师老于坚城之下——三季不克，锐气渐挫，将士思归（攻击力渐减）。兵闻拙速，未睹巧之久也。'

// ---- the battle

/** What the army brings to the field, and what stands against it; both as they are shown too. */
export const fieldStrength = ({ _hungry, _tired = 0 }: Pick<RecoveryCampaign, '_hungry' | '_tired'> = {}): number =>
  led() * fitness() * (_hungry ? 0.7 : Math.max(0.7, 1 - 0.08 * _tired))
export const wallStrength = (foe: Foe, stage = 0): number => KINDS[foe].defence() + 2 * stage

/** Whoever has failed before knows the walls better. */
function chanceOf(campaign: RecoveryCampaign): number {
  const { foe, stage, lossStreak = 0 } = campaign
  return Math.min(0.94, odds(fieldStrength(campaign), wallStrength(foe, stage), 0.08, 0.92) + 0.07 * lossStreak)
}

const WON = [
  // 锅 · 追兵先吃饭
  '敌营的锅还热着，前锋吃了饭才追',
  // 收尸 · 两边的灯
  '入夜两军都出来收尸，各打各的灯，谁也没有放箭',
  // 报捷的兵 · 跑丢一只鞋
  '报捷的兵跑丢了一只鞋，话说完才觉得脚疼',
  // 鼓手 · 手肿
  '鼓手的手肿得握不住槌，换了左手，没有停',
]
function winField(campaign: RecoveryCampaign, report: Report): void {
  const { prov, foe } = campaign
  campaign.stage = 1
  if (foe === 'qing') {
    weaken(S.forces.qing, 1, 2)
    _nmQingDrain(0.5)
  }
  headline(report, `${prov}之役`, `前锋会战大捷——${KINDS[foe].beaten}。${afresh('前锋会战', WON)}。来季攻城，一战而定。`, [prov])
}

/** Nobody comes near the wall before the works in front of it are taken. */
const HELD_OFF = [
  // 外壕 · 填了又挖
  '外壕白天填上，夜里又叫人挖开，填到第三天，认得出是同一筐土',
  // 鹿角 · 拔到天黑
  '外垒前头埋了三层鹿角，拔到第二层，天黑了，手也都破了',
  // 外垒的井 · 填了
  '前锋夺下一座外垒，里头的井已经填死，守到半夜，渴得退了回来',
]
const REPELLED = [
  // 云梯 · 短三尺
  '云梯短了三尺，城上的人看着我们接',
  // 磨盘 · 箭尽之后
  '城上箭尽，往下扔磨盘，扔完磨盘扔石狮子',
  // 火药 · 九日雨
  '雨下了九日，火药结成一块一块，敲开也点不着',
  // 垛口 · 一顿饭的工夫
  '有十一个人上了城，守住一个垛口，守了一顿饭的工夫',
  // 地道 · 水
  '地道挖到城根，迎面先来了一桶水',
  // 撞木 · 门后堆土
  '城门撞开了，门后是土，堆得比门还高',
]
const LEAST = 1.5
function lose(campaign: RecoveryCampaign, report: Report): void {
  const { prov, stage } = campaign
  campaign.lossStreak = (campaign.lossStreak ?? 0) + 1
  const fallen = fmtN(between(0.3, 0.8))
  _changeArmy(-fallen)
  change({ grain: -10 })
  const scene = stage ? afresh('顿兵坚城', REPELLED) : afresh('外垒未拔', HELD_OFF)
  const told = `顿兵坚城，攻之未克——${scene}。折兵约${fallen}万，耗粮十万石。${aboutLeader()}${aboutSiege(campaign.lossStreak)}`
  headline(report, `${prov}之役`, told, [prov], 'warning')
  if (S.troops >= LEAST) return
  delete S.nmExp
  change({ authority: -5 })
  S.log.push(`${prov}之役，师溃`)
  report.line('师溃而还——此役徒糜粮饷，皇威−5。兵少将寡，不可言战。', 'warning', [prov])
}
function aboutLeader(): string {
  const leader = commander()
  if (!leader) return '军中无大将，诸营不相统——宜早择督师。'
  const able = officialAge(leader) < 35 ? '可当大将' : '尚称宿将'
  return `统兵者 ${leader.name} 才具${(leader.ability ?? 50) >= 70 ? able : '平庸，似非帅才'}。`
}
const aboutSiege = (quarters: number): string => (quarters >= 3 ? `顿兵已${quarters}季，三军用命，破城之机渐近——或增兵济饷，或传令班师。` : '')
