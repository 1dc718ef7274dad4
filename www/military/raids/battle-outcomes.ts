import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { memorial } from '../../core/shell/decision'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { toll } from '../register/toll'
import { bookVictory } from '../register/victory'
import { bookLosses } from './battle-losses'
import { plunder } from './damage'
import { CAPITAL, daunt, supplyJin, weakenJin } from './later-jin'
import { seizeYongping } from './yongping'

export const battleTitle = (prov: string): string => (prov === CAPITAL ? '京师保卫战' : `${prov}会战`)

const WON = [
  '敌营撤得急，饭还在灶上。{追}有个老兵没有追，坐下把那锅饭吃完，才去报功。',
  '先乱的是敌的驮马，诸军趁势压上。{追}入夜清点人数，多出来几百个，是敌营里放出来的百姓。',
  '战了一日，两边的鼓都破了，敌先退。{追}有匹俘来的战马认得犁，原是前年被掠走的。',
  '敌将旗倒了三回，第三回没有再立起来。{追}报捷的人说完数目，要了一碗水，喝完才坐下。',
  '敌夜里走的，营火留着，天亮才知道烧的是空营。{追}追得最远的那队，回来时骑的是别人的马。',
  '阵后忽然起了尘，是乡民赶着牛来助战，敌当作了援兵。{追}牛跑散了，军士帮着找了一夜。',
  '对射到午后，风转了向，我军的箭忽然远了二十步。{追}收箭的人回来说，敌的箭也合用，一并捆了。',
  '敌冲了四回，第五回没有冲上来。{追}入夜有人唱起乡曲，山那边也有人接着唱，是追过了头的那一队。',
]
const PURSUED = ['诸军追出三十里', '诸军追到天黑', '诸军追过两道河', '诸军分路去追，次日方归', '诸军追到敌丢下大车的地方']
const LOST = [
  '鸣金两遍，回来的人站不满半个校场。书办照着旧册点名，点一个，改一个，后来索性换了新册。',
  '左翼先动，动的是后退。收兵时伤的扶着伤的，刀枪丢了一路，村里的孩子拾了又送回来。',
  '入夜收拢各营，火把分到一半便没有了。后来的人摸黑报名字，有一个名字，两个人都应了。',
  '敌绕过了守得最严的那一面。驮炊具的骡子自己走回营来，锅还在，等饭的人没有回来。',
  '阵是傍晚散的。各营把灯挂在营门外，给走散的人认路，灯油添了两回，后来便不添了。',
  '中军的旗杆断了，掌旗的用树枝撑着它走了十里。跟着旗回来的，有六十个。',
  '伤兵坐满了村里的戏台。台下的人没有散，轮着上去递水。',
]
const EMPTY_GRANARY = [
  '官仓早空，城里各吃各家的缸底',
  '官仓扫到了砖缝，守兵的粥是挨家凑的',
  '官仓只开半扇，当铺把存的豆子都抬了出来',
  '官仓锁着，里头是空的，留一个人看门，好叫城里安心',
]
const HELD_OUT = [
  '开门那天，乡民进城找官府，官府出城找乡民，在吊桥上撞个正着。',
  '开门那天，先出城的是找人的，后出城的是找牛的。',
  '开门那天，守城的民壮把滚木扛回家，说家里缺柴。',
  '开门那天，城外的井都要先淘一遍，才敢打水。',
  '开门那天，送葬的排在头里，已经等了几日。',
  '开门那天，城外的狗先跑进来，挨家找自己的门。',
  '开门那天，卖菜的头一担没有卖，挑上城头，分给了守垛口的。',
  '开门那天，推了三回才推开，门缝里塞的棉被，各家来领了回去。',
]

/** On the field or on the way home he loses so many at least. */
const ROUTED = 60

/** `men` came over the wall; the losses of both sides are in percent. Without a commander the emperor led. */
export function winBattle(prov: string, men: number, lossPct: number, foeLossPct = 0, commander?: string): void {
  const fallen = bookLosses(prov, lossPct)
  const killed = bleedJin(men, Math.max(ROUTED, foeLossPct))
  if (S.forces.qing) loss(S.forces.qing, 'supply', 6, 10)
  gain(S, 'authority', 6)
  gain(S, 'army', 5)
  gain(S, 'people', 2)
  daunt(0.05)
  record(`${prov}会战大捷，却敌出塞`)
  bookVictory(commander)
  memorial({
    tag: '军报 · 大捷',
    title: `${battleTitle(prov)} · 大捷`,
    body: `${afresh('会战大捷', WON).replace('{追}', `${afresh('追北', PURSUED)}，连阵上所斩、道上所弃，敌前后共折 ${killed} 万，余众夺路出塞。`)}\n我军${toll(fallen)}。皇威+6、军心+5、民心+2。`,
    choices: [{ t: '告庙献捷，犒赏将士' }],
  })
}

/** In the chronicle, and among what the quarter's report says that he has done. */
function record(deed: string): void {
  S.log.push(deed)
  ops._sjLog(deed)
}

/** Whoever falls here does not come again. */
function bleedJin(men: number, lossPct: number): number {
  const killed = fmtN((men * lossPct) / 100)
  weakenJin(killed)
  return killed
}
const theirs = (killed: number): string => (killed ? `敌亦折 ${killed} 万。` : '')

export function loseBattle(prov: string, men: number, lossPct: number, foeLossPct: number): void {
  const fallen = bookLosses(prov, lossPct)
  const killed = bleedJin(men, foeLossPct)
  plunder(prov, { unrest: 8, morale: 7, people: 0.025 })
  supplyJin(5)
  loss(S, 'authority', 5)
  loss(S, 'army', 4)
  loss(S, 'gentry', 2)
  record(`${prov}会战失利，敌饱掠去`)
  const body = [afresh('会战失利', LOST), `我军${toll(fallen)}。${theirs(killed)}皇威-5、军心-4、士绅-2。${prov}受掠，两季赋税减半。`]
  if (prov === CAPITAL && !S.flags.yongping && chance(0.55)) {
    S.flags.yongping = 1
    S.flags._ypQ = 0
    S.log.push('敌留兵据永平、滦州诸城不去')
    const taken = S.fuRaided.永平府 ? '永平之外，又据滦州、迁安、遵化' : '据永平、滦州、迁安、遵化四城'
    body.push(`<b>敌留兵不去，${taken}。</b>点开北直隶，可议【复永平】。`)
    const fates = seizeYongping()
    if (fates) body.push(fates)
  }
  memorial({ tag: '军报 · 败', title: `${battleTitle(prov)} · 失利`, body: body.join('\n'), choices: [{ t: '抚恤疮痍，闭门思过' }] })
}

/** The towns hold out, and the country around them pays. Men are lost only where a battle was broken off. */
export function holdWalls(prov: string, men = 0, lossPct = 0, foeLossPct = 0): void {
  const fallen = lossPct ? bookLosses(prov, lossPct) : 0
  const killed = bleedJin(men, foeLossPct)
  const eaten = fmtN(Math.min(S.grain, 20))
  loss(S, 'grain', eaten)
  plunder(prov, { unrest: 3, morale: 3, people: 0.01 })
  supplyJin(2)
  loss(S, 'authority', 2)
  loss(S, 'people', 1)
  record(`${prov}坚壁清野，敌掠四郊而去`)
  memorial({
    tag: '军报',
    title: `${prov === CAPITAL ? '京师戒严' : `${prov}固守`} · 坚壁清野`,
    body: `城门闭了${afresh('闭城', ['十一', '九', '十六', '七', '十三'])}日，${eaten ? `城里吃去官粮 ${eaten} 万石` : afresh('官仓空', EMPTY_GRANARY)}。${afresh('坚壁', HELD_OUT)}\n${fallen ? `出城一战，我军${toll(fallen)}。` : ''}${theirs(killed)}敌饱掠而去。皇威-2、民心-1，${prov}两季赋税减半。`,
    choices: [{ t: '知道了' }],
  })
}
