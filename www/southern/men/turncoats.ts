import { marked } from '../../core/marks'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { register, text } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { isFree } from '../../officials/register/out-of-office'
import { NM_QING_GENS } from '../beginning/qing-generals'

// Who served the Ming and then its enemies. Some of them are at court still when the list is drawn up.

export interface Turncoat {
  name: string
  /** what he was */
  was: string
  did: string
  tier: '首恶' | '巨奸' | '从逆'
  pic?: string
  /** it shows only while this holds */
  cond?: () => boolean
  /** he serves our court until this holds */
  left?: () => boolean
  /** how he was found */
  found: string
}

export const NM_ERCHEN_LIST: readonly Turncoat[] = [
  {
    name: '洪承畴',
    was: '蓟辽总督',
    // 一句话 · 劝降只说这一句
    did: '陷于松山而降。如今替清廷招抚江南，劝人的话只有一句：老夫当年也想过。',
    tier: '首恶',
    pic: 'nm_hongchengchou',
    // 四样闽菜 · 缇骑持旧同年的名帖 · 吃完自己放下筷子
    found: '缇骑拿旧同年的名帖进的门。洪承畴照例留饭，四样闽菜，席上不谈从前。吃完他放下筷子，说：走罢，我坐你们的船。',
  },
  {
    name: '吴三桂',
    was: '平西伯 · 山海关总兵',
    // 借来的兵 · 没有还
    did: '开关迎北兵入，说是借的。借来的兵，没有再出关。',
    tier: '首恶',
    pic: 'hf_wusangui',
    // 换过的马掌 · 跑三十里便松
    found: '吴三桂的马厩修得极好，钉掌的匠人却是缇骑。追到三十里，他的马掌一只接一只松了。他牵着马站在路上，问来人：是来讨，还是来借？',
  },
  {
    name: '钱谦益',
    was: '礼部尚书',
    // 头皮痒 · 出去一趟，回来已经剃了
    did: '率百官献南京。剃发令下，同僚还在争，他说头皮痒，出去一趟，回来已经剃了。',
    tier: '巨奸',
    pic: 'hf_qianqianyi',
    // 剃头匠 · 围布系上，刀没有动
    found: '缇骑扮作剃头匠上的门。热水端来，围布系好，剃刀迟迟没有动。钱谦益闭着眼问：今日不剃？没有人答。他便明白了，说：不剃也好。',
  },
  {
    name: '洪承畴门生故吏',
    was: '督抚幕中旧人',
    did: '从前席上替他挡酒，如今替他挡骂。人数不详，逢年过节最多。',
    tier: '从逆',
    // 寿宴 · 都说与他不熟 · 问他爱喝什么酒，一齐答了
    found: '缇骑进去时，一桌寿宴坐了十二人，都说与洪公不熟。问洪公爱喝什么酒，十一个人一齐答了出来。剩下的那个，正在倒那种酒。',
  },
  {
    name: '孙可望',
    was: '大西平东将军',
    // 认贼作父 · 旁人是骂，他磕过头
    did: '认贼作父，在旁人是句骂人的话。他认张献忠，是磕过头、改过姓的。',
    tier: '首恶',
    // 十六人抬的轿 · 换了九个轿夫
    found: '孙可望出门，必坐十六人抬的大轿。那日换了九个轿夫，抬到岔路，轿子拐了个弯。他在里头骂走得不稳，骂了二十里。',
    cond: () => !isMadePrince() || isCaught('孙可望'),
  },
  {
    name: '郑芝龙',
    was: '平敌侯',
    // 先谈价钱 · 受抚、封侯、下一回
    did: '起家海上，先受抚，后封侯。每换一面旗，必先谈好价钱。',
    tier: '巨奸',
    pic: 'nm_zhengzhilong',
    // 离海三百里的宅子 · 院里挖了一口塘 · 缇骑来卖鱼
    found: '清廷收了郑芝龙的船，赏他一座大宅，离海三百里。他在院里挖了一口塘。缇骑是来卖鱼的。他问走陆路还是走水路；听说走水路，自己先上了船。',
    cond: () => S.nmRegime === 'longwu',
    left: () => !!S.flags.nm_zhengBetrayed,
  },
  {
    name: '方国安',
    was: '镇东侯',
    // 江边的营 · 马先喝水
    did: '守钱塘江潭头一段。哪里水深，哪里水浅，他的马比他的兵清楚。',
    tier: '巨奸',
    pic: 'nm_fangguoan',
    // 一车豆子 · 空车出来，底下有人 · 还戴着那顶明军毡帽
    found: '清营不给方国安兵带，派他看马料。缇骑赶一车豆子进营，空车出来，他在车板底下，头上还是那顶明军的毡帽。',
    cond: () => S.nmRegime === 'luwang',
    left: () => !!S.flags.nm_fangBetrayed,
  },
]
/** The prince, and the court has not turned against him since. */
const isMadePrince = (): boolean => [1, 3, 6].includes(S.flags.nm_sunWang ?? 0)
export const turncoat = (name: string): Turncoat | undefined => NM_ERCHEN_LIST.find((other) => other.name === name)

// ---- where he is

/** in prison, or already sentenced */
export const isCaught = (name: string): boolean => !!own(S.flags.nmErchenCaught ?? {}, name)
/** He waits for his judges. */
export const isInPrison = (name: string): boolean => own(S.flags.nmErchenCaught ?? {}, name) === 1
/** Somebody else has talked him into coming back. */
export const hasReturned = ({ name, left }: Turncoat): boolean =>
  !left &&
  (NM_QING_GENS.some((general) => general.name === name && marked(`nmdefect_${general.id}`)) ||
    S.officials.some((official) => isFree(official) && official.name.startsWith(name)))

const WEAK = 8
/** A hunt can be sent now: the enemy no longer guards him, or he has only just gone over. */
export function nmErchenCatchable(name: string): boolean {
  const man = turncoat(name)
  if (!southernScenario() || !man || isCaught(name) || hasReturned(man)) return false
  return man.left ? man.left() : (S.forces.qing?.men ?? 10) <= WEAK
}

flagsHold({ nmErchenCaught: register((value) => (value === 1 ? 1 : text(value))) })
declare module '../../core/state' {
  interface Flags {
    /** turncoats in prison, or how they were sentenced */
    nmErchenCaught: Record<string, 1 | string>
    /** the list: 1 proclaimed · 2 put off */
    nm_erchan: number
  }
}
