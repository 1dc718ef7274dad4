import { change } from '../../core/effects'
import { between } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { tellBetween } from '../../core/report'
import { memorial } from '../../core/shell/decision'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { nmGameOver } from '../../endings/ending'
import { _changeArmy } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { freeOfficial } from '../../officials/register/out-of-office'
import { _nmQingDrain } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { givenUp } from '../land'
import { isSeat, moveSeat, seatProvince } from '../seat'
import { qingMen, spirited } from './strength'

// The regent's court lives behind a river. It is crossed once; then the river is held, or the city behind it, or there is the sea.

const LAND = '浙江'
const isUnsure = (): boolean => (freeOfficial('fga')?.loyalty ?? 50) < 50
export const fleet = (): string => (freeOfficial('zmz') ? '张名振舟师' : '行在舟师')

export function nmBoloBattle(): void {
  if (isSeat(LAND)) raise('river-crossing')
  else tellBetween('行在已不在浙东。博洛在北岸等了半月，怕归路断绝，拔营去了。')
}

function strength(): number {
  const { ming } = S.forces
  const morale = ming.length ? ming.reduce((sum, unit) => sum + (unit.morale ?? 50), 0) / ming.length : 50
  return spirited() * (0.7 + morale / 160)
}
const theirs = (): number => Math.max(10, 0.72 * qingMen(22))

function crossing(): Scene | undefined {
  if (!isSeat(LAND) || S.flags.nm_seaCourt) return
  const general = freeOfficial('fga')
  const right = !general ? '' : isUnsure() ? '右翼方国安部还在原处，说是等潮退。' : '右翼方国安部已经下水列阵。'
  return {
    tag: '⚡ 决战',
    title: '博洛渡江 · 钱塘决战',
    picture: 'bianjing',
    urgent: true,
    must: '敌已半渡，等不得——战，或入海，择一而行。',
    // 门板 · 去年拆下来扎在水边的，门神脸朝着我们
    body: `浙江潮起，北岸那些门板下了水，扎成筏，趁潮而渡。有几块还贴着门神，脸朝着我们。${right}\n参军在沙上算，以万计：我军可战之力约 ${fmtN(strength())}，渡江之敌约 ${fmtN(theirs())}。潮水上来，把两个数都抹了。`,
    answers: [
      {
        t: '督励诸军，背江死战！',
        hint: `兵力·军心俱足方可言战${general ? '——方国安若怀贰心，右翼堪虞' : ''}`,
        also: () => (strength() * (isUnsure() ? 0.8 : 1) >= theirs() ? hold() : nmBoloLost()),
      },
      { t: '敛兵泛海，先保舟山', hint: '弃守钱塘——浙东沦为拉锯，行在播迁海上，留得反攻之基', also: () => nmBoloSea(true) },
    ],
  }
}

function hold(): void {
  const fallen = fmtN(Math.min(0.35 * S.troops, between(1.2, 3)))
  const killed = fmtN(weaken(S.forces.qing, 4, 3))
  _changeArmy(-fallen)
  _nmQingDrain(2)
  legitimacy(12)
  change({ army: 8, authority: 8 })
  bookVictory()
  S.log.push('钱塘大捷·博洛北却')
  const right = isUnsure() ? '方国安部临阵观望、右翼自乱——左翼补了上去。' : ''
  // 三个潮头 · 空筏往回漂 · 两岸认同乡
  const body = `${right}战到第三个潮头，筏子往回漂，上面没有人撑。入夜江上静了，对岸有人喊同乡的名字，这边有人应了一声。\n（折兵${fallen}万 · 敌损${killed}万 · 正统+12）`
  memorial({ tag: '大捷', title: '钱塘大捷 · 北骑北却', body, lit: LAND, choices: [{ t: '祭江殉国将士' }] })
}

export function nmBoloLost(): void {
  const fallen = fmtN(Math.min(0.5 * S.troops, between(2, 4)))
  _changeArmy(-fallen)
  contest(25)
  loss(S, 'army', 10, 5)
  dishonour(8)
  S.log.push('钱塘防溃')
  raise('river-lost', fallen)
}
const HOLDS = 4
function lost(fallen: number): Scene | undefined {
  if (S.flags.nm_seaCourt) return
  return {
    tag: '军报 · 溃',
    title: '钱塘江上 · 防线既溃',
    urgent: true,
    must: '追兵一日可到绍兴——登舟，或守城，择一而行。',
    // 炮手回头 · 堤后没有人
    body: `午后转了北风，筏子到得比潮快。堤上的炮放了一轮，炮手回头要药，堤后没有人了。\n此役折兵${fallen}万。浙江自此沦为拉锯之地，课税只剩一半。`,
    answers: [
      { t: '泛海入舟山，留得行在', hint: `播迁海上（正统−10）——${fleet()}尚可翼卫`, also: () => nmBoloSea(false) },
      {
        t: '退守绍兴，背城再战',
        hint: `须兵四万方可言守，现有 ${fmtN(S.troops)} 万——守不住，就是绍兴起义殉城之日`,
        also: S.troops >= HOLDS ? holdCity : loseCity,
      },
    ],
  }
}
function holdCity(): void {
  _changeArmy(-1.5)
  gain(S.provinces[LAND]!, 'unrest', 15, 95)
  change({ army: 4, authority: 5 })
  S.log.push('绍兴却敌')
  // 酒缸 · 先泼水后泼酒
  const body =
    '酒坊把缸都抬上了城。先泼水，城下结了泥；后泼酒，泥上着了火。围了九日，北骑退去。\n城里三日没有开伙：柴在城墙上，锅也在。（再折1.5万 · 皇威+5）'
  memorial({ tag: '惨守', title: '绍兴城下 · 惨胜却敌', body, lit: LAND, choices: [{ t: '抚伤亡，缮城垣' }] })
}
const loseCity = (): void => nmGameOver('绍兴城破。监国仓皇出海，一舟飘入茫茫烟水——浙东义旗，至此而仆。', 'nm_fall')

/** Where the court was attacked, and whether it waited for that, it leaves; the coast is fought over from now on. */
export function nmBoloSea(voluntary: boolean): void {
  const from = seatProvince()
  if (from !== LAND) {
    moveSeat(LAND)
    givenUp(from, 'qing', 0)
  }
  S.flags.nm_seaCourt = 1
  contest(15)
  const cost = voluntary ? 4 : 10
  dishonour(cost)
  S.log.push('泛海舟山')
  // 学水鸟叫 · 不点灯的船队 · 多出一条渔船
  const body = `${voluntary ? '陛下定策敛兵入海' : '残部簇拥监国登舟'}，时已三更。${fleet()}不点灯，船头的人学水鸟叫，一声接一声引着往外走。天亮数船，多出一条渔船，船上一家五口，说本来也是要出海的。\n浙江沦为拉锯之地，课税半入；行在暂驻舟山。（正统−${cost}）`
  memorial({ tag: '播迁', scene: 'nandu', title: '泛海 · 行在移舟山', body, lit: LAND, choices: [{ t: '海上行在，从头收拾' }] })
}

function contest(unrest: number): void {
  const province = S.provinces[LAND]
  if (!province) return
  province.watcher = true
  province.watchCalm = 0
  gain(province, 'unrest', unrest, 95)
}
const SOME = 5
function dishonour(by: number): void {
  S.zhengtong ??= 45
  loss(S, 'zhengtong', by, SOME)
}

scenes({ 'river-crossing': crossing, 'river-lost': lost })
