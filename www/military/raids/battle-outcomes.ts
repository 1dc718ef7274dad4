import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { memorial } from '../../core/shell/decision'
import { gain, loss, S } from '../../core/state'
import { bookVictory } from '../register/victory'
import { bookLosses } from './battle-losses'
import { plunder } from './damage'
import { CAPITAL, daunt, supplyJin, weakenJin } from './later-jin'

export const battleTitle = (prov: string): string => (prov === CAPITAL ? '京师保卫战' : `${prov}会战`)

export function winBattle(prov: string, men: number, lossPct: number): void {
  bookLosses(prov, lossPct)
  const killed = fmtN(men * 0.6)
  weakenJin(killed)
  if (S.forces.qing) loss(S.forces.qing, 'supply', 6, 10)
  gain(S, 'authority', 6)
  gain(S, 'army', 5)
  gain(S, 'people', 2)
  daunt(0.05)
  S.log.push(`${prov}会战大捷，却敌出塞`)
  bookVictory()
  memorial({
    tag: '军报 · 大捷',
    title: `${battleTitle(prov)} · 大捷`,
    body: `敌营撤得急，饭还在灶上。诸军追出三十里，连阵上所斩、道上所弃，敌前后共折 ${killed} 万，余众夺路出塞。有个老兵没有追，坐下把那锅饭吃完，才去报功。\n皇威+6、军心+5、民心+2。`,
    choices: [{ t: '告庙献捷，犒赏将士' }],
  })
}

export function loseBattle(prov: string, lossPct: number): void {
  bookLosses(prov, lossPct)
  plunder(prov, { unrest: 8, morale: 7, people: 0.025 })
  supplyJin(5)
  loss(S, 'authority', 5)
  loss(S, 'army', 4)
  loss(S, 'gentry', 2)
  S.log.push(`${prov}会战失利，敌饱掠去`)
  const body = [
    '鸣金两遍，回来的人站不满半个校场。书办照着旧册点名，点一个，改一个，后来索性换了新册。',
    `皇威-5、军心-4、士绅-2。${prov}受掠，两季赋税减半。`,
  ]
  if (prov === CAPITAL && !S.flags.yongping && chance(0.55)) {
    S.flags.yongping = 1
    S.flags._ypQ = 0
    S.log.push('敌留兵据永平、滦河诸城不去')
    body.push('<b>敌留兵不去，据永平、滦河、迁安、遵化四城。</b>点开京师，可议【收复永平】。')
  }
  memorial({ tag: '军报 · 败', title: `${battleTitle(prov)} · 失利`, body: body.join('\n'), choices: [{ t: '抚恤疮痍，闭门思过' }] })
}

/** The towns hold out, and the country around them pays. Men are lost only where a battle was broken off. */
export function holdWalls(prov: string, lossPct = 0): void {
  if (lossPct) bookLosses(prov, lossPct)
  const eaten = fmtN(Math.min(S.grain, 20))
  loss(S, 'grain', eaten)
  plunder(prov, { unrest: 3, morale: 3, people: 0.01 })
  supplyJin(2)
  loss(S, 'authority', 2)
  loss(S, 'people', 1)
  S.log.push(`${prov}坚壁清野，劫掠郊区去`)
  memorial({
    tag: '军报',
    title: `${prov === CAPITAL ? '京师戒严' : `${prov}固守`} · 坚壁清野`,
    body: `城门闭了十一日，${eaten ? `城里吃去官粮 ${eaten} 万石` : '官仓早空，城里各吃各家的缸底'}。开门那天，乡民进城找官府，官府出城找乡民，在吊桥上撞个正着。\n敌饱掠而去。皇威-2、民心-1，${prov}两季赋税减半。`,
    choices: [{ t: '知道了' }],
  })
}
