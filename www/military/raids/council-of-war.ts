import { call, later, ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN, percent, within } from '../../core/reign/figures'
import { isQing } from '../../core/reign/later-jin'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import type { OfficialRecord } from '../../officials/register/official'
import { _offShown } from '../../officials/register/revealed'
import { hostOf } from '../register/hosts'
import { type Drawn, drawnFor } from './battle-losses'
import { battleTitle, holdWalls, loseBattle, winBattle } from './battle-outcomes'
import { frontierCommanders } from './commanders'
import { CAPITAL } from './later-jin'

// A great raid is met before anything else. The men leave their units only in the result, so a game that is closed in
// the middle of the battle has lost nobody, and asks again.

export function tryHuizhanEvent(): boolean {
  const raid = S.flags.huizhan
  delete S.flags.huizhan
  if (!raid) return false
  return raise('council-of-war', raid.prov, raid.men)
}

const sum = (drawn: Drawn): number => fmtN(drawn.reduce((men, { unit }) => men + unit.men, 0))
/** as many as the battle will show */
const fielded = (drawn: Drawn): number => fmtN(drawn.reduce((sum, { men }) => sum + men, 0))
const enemy = (): string => (isQing() ? '清军' : '建州')

function veteran(): OfficialRecord | undefined {
  return frontierCommanders().reduce<OfficialRecord | undefined>((best, one) => (best && best.ability >= one.ability ? best : one), undefined)
}

const OPENINGS = [
  '驿卒报完数目，向兵部讨一双鞋：来时那双，跑得没了底。',
  '廷议从卯时议到午时，塘报又来了两道。头一道还没议完，已经作不得数。',
  '兵部来的人先不说话，把一枚箭镞放在案上。是从前头驿站的门板里拔下来的。',
  '户部先问打几日，兵部先问给几日粮，都在等对方说个数。',
  '有老将请缨，跪下去，起来时扶了一把柱子。没有人笑。',
  '求战的、求守的各说了一遍，嗓子都哑了。殿外的马一直没有卸鞍。',
  '报信的人都往衙门里挤。当值的把自己那碗粥分了，站着议事。',
  '报信的墩军跑哑了，伸手比敌骑的数。两只手翻了又翻，没有停。',
  '几位将军把茶碗摆成营盘，摆到第三营，碗不够了。',
  '营里的火头军也来问：干粮备三日，还是备七日。没有人敢答第一句。',
  '敌前锋放回一个樵夫，鞋底写着劝降的话。他把鞋捧在手里，光着脚进的门。',
  '议到掌灯，添油的内侍添完没有退，站在柱子后头听。也没有人叫他退。',
]

function councilOfWar(prov: string, men: number): Scene {
  const available = sum(drawnFor(prov))
  const general = veteran()
  const fort = S.provinces[prov]?.fort
  const body = [
    inTurn(OPENINGS),
    `${enemy()}约 <b>${men} 万</b>。本省驻军合京营，可战者 <b>${fielded(drawnFor(prov))} 万</b>${fort === undefined ? '' : `，城防 ${fort} 级`}。${
      general ? `诸将中${general.name}最能战，才具 ${_offShown(general, 'ability')}。` : '诸将名册翻了两遍，没有一个打过大仗的。'
    }`,
    `战而胜，敌负创出塞；战而败，此地两季赋税减半${prov === CAPITAL && !S.flags.yongping ? `，${S.fuRaided.永平府 ? '滦州' : '永平'}诸城也恐为敌所据` : ''}。`,
  ]
  const noMen = available < 1
  const inPerson: Answer = {
    t: '亲赴战阵 · 御驾临戎',
    hint: '你代诸将临阵布兵——胜负杀伤皆阵上实数',
    why: noMen && '京营与本省驻军可战者不足一万，出不得城——惟余坚壁一途。',
    also: () => leadBattle(prov, men),
  }
  return {
    tag: '军议 · 会战',
    title: battleTitle(prov),
    body: body.join('\n'),
    picture: 'bianjing',
    urgent: true,
    answers: [
      inPerson,
      {
        t: '委任守将 · 凭城拒战',
        hint: `${general ? `${general.name} 统军拒敌——胜负系于将略与兵力` : '无宿将在朝——胜负听天由命'}（胜率约 ${percent(oddsOfDefence(prov, men))}）`,
        why: noMen && '兵不足一万，出不得城——惟余坚壁一途。',
        also: () => entrustBattle(prov, men),
      },
      {
        t: '坚壁清野 · 敛兵固守',
        hint: '耗粮至多20万石——城郭得全而郊原受掠：两季赋税减半，皇威小损',
        closing: true,
        also: () => holdWalls(prov),
      },
    ],
  }
}

function oddsOfDefence(prov: string, men: number): number {
  const available = sum(drawnFor(prov))
  const skill = (veteran()?.ability ?? 0) * 0.004
  return within(0.3 + skill + Math.min(0.2, available * 0.02) + (S.provinces[prov]?.fort ?? 3) * 0.02 - men * 0.02, 0.1, 0.85)
}
function entrustBattle(prov: string, men: number): void {
  const general = veteran()
  tip(general ? `${general.name}受钺登陴，督军拒战` : '诸将协力登陴拒守')
  if (chance(oddsOfDefence(prov, men))) winBattle(prov, men, 12, 0, general?.id)
  else loseBattle(prov, men, 28, 0)
}

/** Until its result is booked, the battle is still to come. */
function leadBattle(prov: string, men: number): void {
  S.flags.huizhan = { prov, men }
  S.flow.phase = 'battle'
  const drawn = drawnFor(prov)
  const own = { drawn: Object.fromEntries(drawn.map(({ unit, men }) => [unit.id ?? unit.name, men])), men: fielded(drawn) }
  const battle: BattleRequest = {
    sea: false,
    gi: 1,
    gname: '御驾',
    bn: battleTitle(prov),
    fn: `入塞${enemy()}`,
    my: ops.battleMyStr(own, false),
    foe: hostOf('jin', men),
    ff: 'liao',
  }
  ops.openBattleEmbedRaw(battle, call('bookBattle', prov, men))
}

function bookBattle(prov: string, men: number, how = 'retreat', lossPct?: number, foeLossPct = 0): void {
  if (!S.flags.huizhan) return
  delete S.flags.huizhan
  if (how === 'win' || how === 'foeRetreat') winBattle(prov, men, lossPct ?? 8, foeLossPct)
  else if (how === 'retreat' || how === 'draw') holdWalls(prov, men, lossPct, foeLossPct)
  else loseBattle(prov, men, lossPct ?? 25, foeLossPct)
}

scenes({ 'council-of-war': councilOfWar })
const kept = { bookBattle }
later(kept)
type Kept = typeof kept

/** what the battle screen is given; `my` and `foe` are its tokens */
export interface BattleRequest {
  sea: boolean
  /** portrait and name of the general, names of the battle and of the enemy */
  gi: number
  gname: string
  bn: string
  fn: string
  my: string
  foe: string
  /** the land whose troops the enemy leads */
  ff?: string
}
declare module '../../core/ops' {
  interface Ops extends Kept {}
}
