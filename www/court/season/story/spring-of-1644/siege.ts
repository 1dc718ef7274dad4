import { clamp } from '../../../../core/keepers'
import { ops } from '../../../../core/ops'
import { memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, S } from '../../../../core/state'
import type { EnemyArmy } from '../../../../military/register/army'
import { unitOf } from '../../../../military/register/doors'
import { weaken } from '../../../../military/register/enemy'
import { moveMen } from '../../../../military/register/moving'
import { strongestBand } from '../rebels'

// The city holds when its strength is at least that of the attack. When it falls, the realm goes on only with an heir in
// Nanjing, or with a court that has left in time.
export type Defence = 'wu' | 'self' | 'hold'

const CAPITAL = '京师(北直隶)'

export function jiashenBattle(mode: Defence): void {
  const band = strongestBand()
  if (!band) {
    S.flags.jiashen = 'skipped'
    tip('贼众星散，潼关之外已无大股——京师之围，不战自解。')
    return
  }
  const walls = (unitOf('jingying')?.men ?? 0) * 2.2 + S.army * 0.4 + Math.max(0, S.treasury) / 15 + (S.provinces[CAPITAL]?.fort ?? 1) * 2
  const { note, strength } = WAYS[mode]()
  const defence = walls + strength
  const attack = band.men * 2.5 + S.shaanxi * 4 + 15
  if (defence >= attack) cityHolds(band, note, defence, attack)
  else if (S.flags.taiziNJ) ops.enterNanming(note, defence, attack)
  else cityFalls(note)
}

/** What each way adds to the defence, and how it went. */
const WAYS: Readonly<Record<Defence, () => { note: string; strength: number }>> = {
  wu() {
    gain(S, 'enemyRate', 0.05, 1.6)
    const [garrison, guanning] = [unitOf('jingying'), unitOf('guanning')]
    if (garrison && guanning) moveMen(guanning, garrison, guanning.men * 0.6)
    return { strength: 8, note: '宁远的粮带不走，烧了一夜。百姓随军入关，走出四十里，还有人折回去锁门。山海关外，从此没有屏障。' }
  },
  self() {
    if (S.army >= 50 && S.authority >= 50) {
      return { strength: 7, note: '你登上德胜门。旧甲的袖子短了一寸，守卒先看见那截冻红的手腕，才认出是谁。喊声从这一垛，传遍了九门。' }
    }
    loss(S, 'authority', 4)
    return { strength: -3, note: '你登城时，守卒正在分半袋炒豆。欠饷太久，有人喊万岁，旁边的劝他省些力气。阵脚先从城上乱了。' }
  },
  hold: () => ({ strength: 0, note: '檄文发出十七道，回文到了九道，都说整队将发。援军没有赶上，城上只好自己数人。' }),
}

function cityHolds(band: EnemyArmy, note: string, defence: number, attack: number): void {
  weaken(band, band.men * 0.65)
  loss(band, 'supply', 20, 5)
  loss(band, 'support', 15, 5)
  loss(S, 'shaanxi', 2)
  gain(S, 'authority', 10)
  gain(S, 'army', 6)
  gain(S, 'people', 5)
  S.flags.jiashen = 'held'
  S.log.push(`甲申之厄解：京师围解，${band.leader}溃走`)
  clamp()
  memorial({
    tag: '捷报',
    title: '京师围解！',
    body: `${note}
守城战力 <b>${Math.round(defence)}</b>，贼锋 <b>${Math.round(attack)}</b>。${band.leader}拔营西走，丢下的锅还是热的。皇威+10。
天亮后，你独自上了煤山。那株树还在，枝上系着一截绳子，是昨夜守军挂灯用的。你解下来，交给了捆柴的老兵。`,
    choices: [{ t: '抚恤城下亡魂，徐图中兴' }],
  })
}

function cityFalls(note: string): void {
  S.flags.jiashen = 'fallen'
  const end = '守城之卒先溃，内城既陷。你换上翼善冠，在衣襟上写下最后一行字……这一世，太子未及南行，国祚遂绝。'
  ops.showGameOver(`三月十九，城破。${note} ${end}`, 'jiashen')
}

export function jiashenSouth(): void {
  const prepared = !!S.flags._czNanqian
  loss(S, 'authority', prepared ? 6 : 12)
  ops.enterNanming(
    prepared
      ? '南迁早有准备。六部印信、太庙神主依次上船，国统无缺。户口黄册装了三船，册上的人，都留在岸上。'
      : '车驾夜出正阳门，只带得太子和十几骑，京师交给内官看守，不久便丢了。走出五里，城里忽然响了钟。不知是谁，还在替你召百官。',
    undefined,
    undefined,
    true,
  )
}
