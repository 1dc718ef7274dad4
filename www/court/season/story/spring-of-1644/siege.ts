import { clamp } from '../../../../core/keepers'
import { ops } from '../../../../core/ops'
import { flagsHold } from '../../../../core/saves/check'
import { mark, number, record } from '../../../../core/saves/shapes'
import { memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, S } from '../../../../core/state'
import { crownPrince } from '../../../../family/children/house'
import { embolden } from '../../../../military/raids/later-jin'
import type { EnemyArmy } from '../../../../military/register/army'
import { unitOf } from '../../../../military/register/doors'
import { strongestBand, weaken } from '../../../../military/register/enemy'
import { moveMen } from '../../../../military/register/moving'
import { ORDERLY } from './decision'
import { type Defence, GUANNING_SHARE, heartens, holds, leavesNingyuan, type Strengths, strengths, told } from './strengths'

// The city holds when its strength is at least that of the attack. When it falls, the realm goes on only with an heir in
// Nanjing, or with a court that has left in time.

export function jiashenBattle(way: Defence): void {
  const band = strongestBand()
  if (!band) {
    S.flags.jiashen = 'skipped'
    tip('贼众星散，潼关之外已无大股——京师之围，不战自解。')
    return
  }
  const both = strengths(band, way) // as they stood beside the answer
  const note = FOUGHT[way]()
  if (holds(both)) return cityHolds(band, note, both)
  S.flags._siege = both
  if (S.flags.taiziNJ) ops.enterNanming(note, both.walls, both.attack)
  else cityFalls(note, both)
}

/** How each way went, and what it cost. */
const FOUGHT: Readonly<Record<Defence, () => string>> = {
  wu() {
    const [garrison, guanning] = [unitOf('jingying'), unitOf('guanning')]
    const leaving = leavesNingyuan()
    if (garrison && guanning) moveMen(guanning, garrison, guanning.men * GUANNING_SHARE)
    if (!leaving) return '关宁军昼夜兼程，到时人比马瘦。守关的只剩几个老卒，关外的麦子正返青。'
    embolden(0.05)
    S.flags.ningyuanLeft = 1
    if (guanning) guanning.note = '辽人离了辽土，营里仍按村子分灶。饷迟一月，兵部门口先听见骂声。'
    return `宁远的粮带不走，烧了一夜。百姓随军入关，走出四十里，还有人折回去锁门。${S.flags.yongping ? '永平还在敌手，大队趁夜绕城而过。' : ''}山海关外，从此没有屏障。`
  },
  self() {
    if (heartens()) return '你登上德胜门。旧甲的袖子短了一寸，守卒先看见那截冻红的手腕，才认出是谁。喊声从这一垛，传遍了九门。'
    loss(S, 'authority', 4)
    return '你登城时，守卒正在分半袋炒豆。有人喊万岁，旁边的劝他省些力气。阵脚先从城上乱了。'
  },
  hold: () => '檄文发出十七道，回文到了九道，都说整队将发。援军没有赶上，城上只好自己数人。',
}

function cityHolds(band: EnemyArmy, note: string, both: Strengths): void {
  weaken(band, band.men * 0.65)
  loss(band, 'supply', 20, 5)
  loss(band, 'support', 15, 5)
  loss(S, 'shaanxi', 2)
  gain(S, 'authority', 10)
  gain(S, 'army', 6)
  gain(S, 'people', 5)
  S.flags.jiashen = 'held'
  const deed = `甲申之厄解：京师围解，${band.leader}溃走`
  S.log.push(deed)
  ops._sjLog(deed)
  clamp()
  memorial({
    tag: '捷报',
    title: '京师围解！',
    body: `${note}
${told(both)}。${band.leader}拔营西走，丢下的锅还是热的。皇威+10。
天亮后，你独自上了煤山。${S.generation ? '山上一株老槐' : '那株树还在'}，枝上系着一截绳子，是昨夜守军挂灯用的。你解下来，交给了捆柴的老兵。`,
    choices: [{ t: '抚恤城下亡魂，徐图中兴' }],
  })
}

function cityFalls(note: string, both: Strengths): void {
  S.flags.jiashen = 'fallen'
  const heir = crownPrince() ? '太子未及南行' : '南京没有可立之君'
  const end = `守城之卒先溃，内城既陷。你换上翼善冠，在衣襟上写下最后一行字……这一世，${heir}，国祚遂绝。`
  ops.showGameOver(`三月十九，城破。${told(both)}。${note}${end}`, 'jiashen')
}

export function jiashenSouth(): void {
  const prepared = !!S.flags._czNanqian
  ops._sjLog('车驾南迁，驻跸南京')
  ops.enterNanming(
    prepared
      ? '南迁早有准备。六部印信、太庙神主依次上船，国统无缺。户口黄册装了三船，册上的人，都留在岸上。'
      : '车驾夜出正阳门，只带得十几骑，京师交给内官看守，不久便丢了。走出五里，城里忽然响了钟。不知是谁，还在替你召百官。',
    undefined,
    undefined,
    true,
  )
  if (prepared) gain(S, 'authority', ORDERLY)
}

flagsHold({ _siege: record<Strengths>({ walls: 0, attack: 0 }, { walls: number, attack: number }), ningyuanLeft: mark })
declare module '../../../../core/state' {
  interface Flags {
    /** what the city was worth when it fell, and what came against it */
    _siege: Strengths
    /** its garrison came to save the capital, and nobody holds it any more */
    ningyuanLeft: 1
  }
}
