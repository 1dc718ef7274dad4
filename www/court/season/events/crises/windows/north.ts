import { _q4Now } from '../../../../../core/calendar'
import { change } from '../../../../../core/effects'
import { syncTroops } from '../../../../../core/keepers'
import { chance, pick } from '../../../../../core/random'
import { provHeld } from '../../../../../core/reign/lands'
import { jinName } from '../../../../../core/reign/later-jin'
import { inSouth } from '../../../../../core/reign/south'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { afresh, inTurn } from '../../../../../core/wordings'
import { holdsJinzhouAgain } from '../../../../../military/raids/counterattack'
import { CAPITAL, embolden, weakenJin } from '../../../../../military/raids/later-jin'
import type { ArmyUnit } from '../../../../../military/register/army'
import { lose } from '../../../../../military/register/doors'
import { toll } from '../../../../../military/register/toll'
import { armies, loseMen } from '../../../../../military/war/expedition'
import { die } from '../../../../../officials/register/death'
import type { OfficialRecord } from '../../../../../officials/register/official'
import { freeOfficial } from '../../../../../officials/register/out-of-office'
import { plays } from '../../../story/who-is-there'
import { _czK, _czOn, _czQingAlive, noteWindow, rested, stir } from '../signs'

// The enemy beyond the wall: the relief of Jinzhou, and riders deep in the land.

const jinMen = (): number => S.forces.qing?.men ?? 6

// ---- Songshan and Jinzhou: once in a reign

export function askForBattle(): boolean {
  const { flags, year, quarter } = S
  if (!_czOn('N4') || inSouth() || year !== 1641 || quarter !== 1 || flags._czSongjin) return false
  if (flags.liaoRetaken || !_czQingAlive() || holdsJinzhouAgain()) return false
  flags._czSongjin = 'offered'
  return raise('crisis-songjin')
}
const hong = (): OfficialRecord | undefined => (plays('hong') ? freeOfficial('hong') : undefined)

function songjin(): Scene {
  const commander = hong()?.name ?? '督师'
  return {
    tag: '辽事 · 大考',
    title: '松锦之役 · 廷议催战',
    must: true,
    body: `${jinName()}兵围锦州，城中已把马料磨作面吃。${commander}统八镇十三万人赴援，进屯松山，疏请持重：步步立营，待敌先疲。\n言官连上七本催战。有一本算得极细：十三万人日食若干，早胜一月可省若干。只有一笔没有算：败了，省下多少口粮。`,
    answers: [
      {
        t: '付督师以阃外，持重图之',
        hint: '军心+2、皇威-3',
        change: { army: 2, authority: -3 },
        also() {
          S.flags._czSongjin = 'chi'
        },
        log: '松锦之役：诏许持重，不轻战',
        said: `诏许${commander}便宜行事。松山营中连夜加挖了一道壕，言官连夜加写了一道本。`,
        ms: 4200,
      },
      {
        t: '严旨催战，刻期破敌',
        hint: '军心六十五以上、兵力逾敌二成则胜；否则关外诸军十去其六，军心-15、皇威-8',
        also() {
          S.flags._czSongjin = 'cui'
          if (S.army >= 65 && S.forces.ming.reduce((sum, { men }) => sum + men, 0) >= 1.2 * jinMen()) win()
          else collapse(commander)
        },
      },
    ],
  }
}
function win(): void {
  weakenJin(3)
  change({ army: -5, authority: 6 })
  loss(S, 'enemyRate', 0.1, 0.1)
  S.log.push('松锦大捷：王师奋击，敌众大败北走')
  tip('八镇齐出，锦州城里的人听见炮声由远而近，才敢开门。敌众北走。（皇威+6、军心-5）', 5200)
}
const BEYOND_THE_PASS = /辽东|宁远|关宁|蓟/
/** 关宁军 holds Ningyuan, and is registered in the capital's province. */
const isBeyond = ({ prov, name }: ArmyUnit): boolean => BEYOND_THE_PASS.test(prov && prov !== CAPITAL ? prov : name)
function collapse(commander: string): void {
  let fallen = 0
  for (const unit of S.forces.ming) if (unit.men > 0.5 && isBeyond(unit)) fallen += lose(unit, unit.men * 0.6, 0.3)
  // who is out against the same enemy is caught in it
  for (const army of armies()) if (army.tid === 'liao' || army.tid === 'jianzhou') fallen += loseMen(army, army.men * 0.4)
  change({ army: -15, authority: -8 })
  embolden(0.15)
  const captive = hong()
  if (captive) die(captive, '降敌')
  syncTroops()
  S.log.push('松山败绩：王师轻进，为敌所乘，八镇尽溃')
  const fate = captive ? `${commander}被执，降。` : '督师不知所终。'
  tip(`粮道一断，八镇争先夜走，火把照得见彼此，照不见壕沟。${fate}（${fallen ? `${toll(fallen)}、` : ''}军心-15、皇威-8）`, 6200)
}

// ---- riders deep in the land

/** The report has told of one a moment ago. */
const justRaided = (): boolean => _q4Now() - (S.flags._raidedQ ?? 0) === 1
export function sufferDeepRaid(): boolean {
  if (!_czOn('N4') || S.year < 1636 || !_czQingAlive() || S.expedition || justRaided() || !rested('shenru') || !chance(0.1 * _czK())) return false
  const targets = ['山东', CAPITAL].filter(provHeld)
  if (!targets.length) return false
  noteWindow('shenru')
  const target = pick(targets)
  stir(target, 8)
  const { treasury = 0, grain = 0 } = change({ treasury: -10, grain: -10 })
  return raise('crisis-deep-raid', target, -treasury, -grain)
}
const GATES = [
  '京师九门尽闭。城外有人捧着田契拍门，守卒隔门答话：田在外头，契进来何用？',
  '京师九门尽闭。西山的炭进不来，城里先涨价的却是棺材：木料也在城外。',
]
const CANAL = ['运河中断。临清闸下漂来一块船板，验粮的火印还在，粮不在。', '运河中断。济宁税关照常点卯，一日收税银零两，仍有三人画押。']
function deepRaid(target: string, silver: number, grain: number): Scene | undefined {
  if (!provHeld(target)) return
  const taken = [silver && `银 ${silver} 万两`, grain && `粮 ${grain} 万石`].filter(Boolean).join('、')
  return {
    tag: '边警 · 急',
    title: `北骑深入 · 直逼${target}`,
    urgent: true,
    must: true,
    body: `${jinName()}兵借道蒙古，毁墙而入，${target}诸县昼见烟、夜见火。${S.flags.raidFore ? '塘报说来季，这一路先到了。' : ''}${taken && `已失${taken}。`}\n${inTurn(target === CAPITAL ? GATES : CANAL)}`,
    answers: [
      {
        t: '调兵堵剿，勿令饱飏',
        hint: `胜算约${Math.round(100 * odds())}%：胜则皇威+3、军心+3，敌折一万五千；败则折兵一万、皇威-4`,
        also: () => (chance(odds()) ? intercept() : chaseInVain(target)),
      },
      {
        t: '婴城固守，清野待其自退',
        hint: '民心-3、皇威-2，太仓-5',
        change: { people: -3, authority: -2 },
        also: () => void change({ treasury: -5 }),
        said: `诸城闭门四十日。敌去之后，${target}的乡民回村，先认井，再认屋基。`,
        ms: 4200,
      },
    ],
  }
}
const odds = (): number => Math.min(1, Math.max(0, 0.35 + S.army / 200 - jinMen() / 100))
function intercept(): void {
  weakenJin(1.5)
  change({ authority: 3, army: 3 })
  loss(S, 'enemyRate', 0.05, 0.1)
  tip('王师截其归路。敌骑驮得太满，跑不快，丢下的箱笼沿路铺了二十里。（皇威+3、军心+3）', 4800)
}
const GONE = ['敌骑从容出口，还在墙上留了字：各官免送。', '敌骑出口走了三日：人不慢，是抢来的牛慢。']
function chaseInVain(target: string): void {
  const unit = S.forces.ming.find(({ men }) => men > 1)
  const fallen = unit ? lose(unit, 1, 0.3) : 0
  change({ authority: -4 })
  stir(target, 6)
  tip(`${unit?.name ?? '援军'}追至半途，反为所乘。${afresh('敌骑出口', GONE)}（${fallen ? `${toll(fallen)}、` : ''}皇威-4）`, 4800)
}

scenes({ 'crisis-songjin': songjin, 'crisis-deep-raid': deepRaid })

declare module '../../../../../core/state' {
  interface Flags {
    /** asked for the battle at Songshan; held back, or pressed for it */
    _czSongjin: 'offered' | 'chi' | 'cui'
  }
}
