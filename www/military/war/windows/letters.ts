import { afresh, isFresh } from '../../../core/wordings'
import { dlgReturnLine } from '../../../officials/voices/speaking'
import { commanderOf, type Expedition } from '../expedition'

// What a commander writes from the field after a battle.

const VICTORIES = [
  '臣卯时督战，申时收兵。鼓手换了三人，鼓声没有断过。',
  '收兵点名，应到而未到者，同伍代答一声「在」。书办问记不记，臣说，记。',
  '先登之赏只有一份，来领的有九人。臣逐个验伤，伤都在身前，九人皆赏。',
  '阵前拾得敌旗十一面。有两面翻过来，里子是我大明旧旗。',
  '敌营中锅已架好，水也开了，只等下米。米在我军手里。',
  '敌帅遗靴一双，一只在帐中，一只在三里外，他的印丢在两只靴子当中。',
  '昨夜卜者言此战不利，臣令其掌旗，走在最前。今日他也来领赏。',
  '俘卒千余，愿留者给旗，愿去者给粮。领了粮的走出二里，又有一半回来领旗。',
]
const DEFEATS = [
  '有个小旗清点同伍，数来数去少一个，坐在道旁不肯走。后来才明白，少数了自己。',
  '报捷的疏稿昨夜已经拟好。今日只改了三个字，便可以用。',
  '火头军照早上的人数下了米。晚上剩下的粥，没有人肯倒。',
  '口令一日一换，昨日那一换没有传到右营。夜里敌人来叫营，答得比我军还齐。',
  '左翼先退，右翼以为是号令，也退。待臣竖起止旗，看得见旗的人已不多。',
  '退下来的号手，号嘴咬扁了。问他为何不吹收兵，他说，没有人下令。',
  '伤卒满帐，医官二人。医官问先治谁，伤卒都指旁边那个。',
  '敌军没有追。臣起初以为是畏我，后来才知，他们在分拣我军丢下的甲。',
]

/** Drawn once, when the battle is over: his account of it, and in his own voice a line for his dispatches. */
export function signDispatch(army: Expedition, won: boolean): void {
  const { round, genName } = army
  if (!round) return
  const account = won ? afresh('捷奏', VICTORIES) : afresh('败奏', DEFEATS)
  round.account = isFresh(account) ? `${genName}奏：${account}` : ''
  const line = dlgReturnLine(commanderOf(army), won).replace(/^（[^）]*）/, '') // nobody sees him write
  if (line) round.told?.push(`【${genName}附${won ? '奏' : '罪疏'}】「${line}」`)
}
