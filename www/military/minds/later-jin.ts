import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { isQing, jinName } from '../../core/reign/later-jin'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { oneOf, record } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { FRONTIER_TOWNS, isUnopened } from '../../officials/register/frontier'
import { workAlive } from '../../realm/works/progress'
import { serving } from '../frontier/towns'
import { jinInField } from '../raids/front/weak-towns'
import { daunt, jinBroken } from '../raids/later-jin'
import { unitOf } from '../register/doors'
import { armies } from '../war/expedition'
import { _DP, type RebelMind } from './record'
import { _mock, MOCK, RIDERS } from './taunts'

// The enemy beyond the wall reads the realm's weakness, and dares as much as it lets him.

interface JinMind {
  stance: '战' | '和'
  /** when the peace that was granted ends */
  peaceTill: QuarterNumber
}

/** How open the realm lies: 0 when every town is held and every store full. */
function weakness(): number {
  const towns = FRONTIER_TOWNS.filter((town) => !isUnopened(town) && !serving(town, 'zb'))
  const unheld = towns.reduce((sum, town) => sum + (serving(town, 'bd') ? 0.5 : 1), 0)
  const restless = Object.keys(S.provinces).filter((name) => provHeld(name) && S.provinces[name]!.unrest >= 65)
  return (
    unheld +
    (armies().length ? 3 : 0) +
    (S.treasury < 60 ? 2 : 0) +
    ((unitOf('jingying')?.men ?? 0) < 2 ? 1.5 : 0) +
    (S.grain < 80 ? 1 : 0) +
    (restless.length >= 3 ? 1 : 0)
  )
}

export function weighJin(mind: RebelMind, report: Report): void {
  if (!jinInField()) return lickWounds(report)
  S.qingMind ??= { stance: '战', peaceTill: 0 as QuarterNumber }
  const jin = S.qingMind
  const open = weakness()
  if (jin.stance === '和' && _q4Now() >= jin.peaceTill) {
    jin.stance = '战'
    report.line('边报：建州焚毁和市——厉兵秣马既久，终露獠牙。所谓和议，不过缓兵之计！', 'news')
  }
  if (open <= 2.5) offerPeace(mind, jin, report)
  const target = Math.min(0.9, Math.max(0.08, 0.2 + 0.05 * _DP().breachK * open)) * deterred()
  S.enemyRate = Math.round((0.7 * S.enemyRate + 0.3 * target) * 1000) / 1000
  if (open >= 5) mockThrone(mind, report)
}

/** A border wall that stands and is kept, and forts behind it, are worth what they promised, for as long as they last. */
const deterred = (): number => (workAlive('bianqiang') && !S.flags.wallRuin ? 0.8 : 1) * (workAlive('bianbao') ? 0.9 : 1)

function lickWounds(report: Report): void {
  const { qing } = S.forces
  if (!qing || jinBroken() || S.quarter !== 1) return
  const left = qing.men > 0 ? `残众约 ${qing.men.toFixed(1)} 万` : '残众星散，四散收拢'
  report.line(`边报：建州残部收拢溃卒、缮甲休兵——卧薪尝胆，渐有复振之象（${left}）。斩草除根，正在今日。`, 'news')
}

function offerPeace(mind: RebelMind, { stance }: JinMind, report: Report): void {
  const isWilling = stance !== '和' && S.year >= 1630 && !S.flags.qingPeace && S.forces.qing.men >= 10
  if (!isWilling || mind._qhCd === report.quarter || !chance(0.18)) return
  mind._qhCd = report.quarter
  raise('jin-peace', (MOCK.qingPeace as readonly string[]).indexOf(_mock('qingPeace')))
}

function mockThrone(mind: RebelMind, report: Report): void {
  if (S.forces.qing.men < 12 || _q4Now() - _q4(mind._qaCd) < 5 || !chance(0.2 * _DP().mockK)) return
  mind._qaCd = report.quarter
  const taunt = _mock(inSouth() ? 'qingInPeking' : 'qingArrogant')
  if (taunt) report.line(`${isQing() ? '清人' : '建州'}致书，辞气倨傲：「${taunt}」朝臣闻之，无不愤懑。`, taunt === RIDERS ? 'news skirmish' : 'news')
}

function peace(letter: number): Scene {
  return {
    tag: '边报 · 国书',
    title: S.year >= 1643 ? '建州遣使请和' : '皇太极遣使请和',
    body: `${jinName()}国书至，略曰：「${MOCK.qingPeace[letter] ?? '愿与南朝罢兵言和。'}」\n廷议分作两边。一边说这是缓兵，他家的铁匠铺夜里还亮着；一边说边墙上的兵三年没有睡过整觉，便是缓兵，也缓一缓。两边说的都是实情。\n陛下圣裁。`,
    answers: [
      {
        t: '许和 · 边市羁縻',
        hint: '入塞之意−25% · 文官−3——约止两季；彼亦得以休养',
        change: { wenguan: -3 },
        also() {
          S.qingMind = { stance: '和', peaceTill: (_q4Now() + 2) as QuarterNumber }
          daunt(0.25)
        },
        log: `许${jinName()}之和`,
        said: '和议成，边墙暂安——然探报敌营打造器械不休：此和不过缓兵之计耳。',
        ms: 4200,
      },
      {
        t: '却其使 · 严兵备之',
        hint: '敌闻之怒（入塞之意+8%）· 军心+2',
        change: { army: 2 },
        also: () => gain(S, 'enemyRate', 0.08, 0.95),
        log: `却${jinName()}和议`,
        said: '却其使于会同馆——敌闻之怒，边报恐其秋后大举。',
        ms: 3800,
      },
    ],
  }
}
scenes({ 'jin-peace': peace })

holds({ qingMind: record<JinMind>({ stance: '战', peaceTill: 0 as QuarterNumber }, { stance: oneOf('战', '和') }) })

declare module '../../core/state' {
  interface GameState {
    /** what the enemy beyond the wall is about */
    qingMind?: JinMind
  }
}
