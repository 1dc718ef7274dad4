import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { log } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import { afterVideo } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { loss, reigning, S } from '../../core/state'
import { afresh, aside, isFresh } from '../../core/wordings'
import { signedNow } from '../../officials/offices/sender'
import { daipiHolder } from '../../officials/offices/trusted'
import { moveLoyalty } from '../../officials/register/hearts'
import { chargedWith, ordersNothing } from './charged'
import { carryOut, type Outcome } from './consequences'
import type { Recommendation } from './recommendation'
import { whyNotAnswer } from './refusals'
import { type CourtAnswer, type CourtMemorial, chronicle, keepsIt } from './row'
import { court, current, passOn, type Receipt, rise, toCome } from './session'
import { besides, courtIsTired, decreesNow, heldBack, type Way } from './ways'

// The ways of deciding the memorial that lies open. Each first asks whether it can be done at all.

const FAREWELLS = [
  '退朝。诸臣叩退，陛下揉了揉眉心。',
  '退朝。脚步声下了丹墀，檐下的鸟才又叫起来。',
  '退朝。内侍来收茶，茶还是满的。',
  '退朝。陛下起身，先扶了一下御案。',
  '退朝。殿上空了，炉里的香还剩一寸。',
  '退朝。有人咳了一早，到门外才咳出声来。',
  '退朝。掌扇的换了个手，换得很慢。',
  '退朝。宫门外等轿的人比上朝的多。',
  '退朝。窗纸亮了，灯还没有人去吹。',
  '退朝。两班各走各的阶，在桥上又并作一处。',
]
const farewell = (): string => afresh('退朝', FAREWELLS)

/** What is said of a way by itself. */
const SAID: Readonly<Record<Way, (memorial: CourtMemorial) => string>> = {
  approve: () => '',
  own: () => '',
  kouyu: byWordOfMouth,
  daipi: throughEunuch,
}

export function courtResolve(answer: CourtAnswer, way: Way, draft: Recommendation | null): void {
  const memorial = current()
  if (!memorial) return
  const refused = whyNotAnswer(answer, way === 'own' || way === 'kouyu' ? way : 'piaoyi')
  if (refused) return tip(refused)
  ops.sfx?.('yinzhang', 0.4)
  const decide = (): void => resolve(memorial, answer, way, draft)
  if (answer.ad) afterVideo(answer.ad, { slot: '钦定大狱 · 诛其十族', unwatched: '广告未观毕——此狱不开。' }, decide)
  else decide()
}

function resolve(memorial: CourtMemorial, answer: CourtAnswer, way: Way, draft: Recommendation | null): void {
  const reign = S
  closeModal()
  passOn()
  const left = toCome()
  try {
    const moves = besides(way)
    const said = SAID[way](memorial)
    carryOut(memorial, { answer, draft, way: moves }, ({ changes, notes }) => {
      const outcome = { changes, notes: said ? [...notes, said] : notes }
      if (memorial.spoken) tip(told(outcome))
      else if (draft) {
        const only = !changes && !outcome.notes.some(Boolean) && doesMore(answer) && answer.hint // nothing else tells what it did
        const order = `${way === 'kouyu' ? '口谕' : '朱批'}「${answer.t}」——${only || told(outcome)}`
        const remark = !only && answer.hint && order.length + answer.hint.length <= ROOM && isFresh(answer.hint) && answer.hint
        tip([order, remark, !left && farewell()].filter(Boolean).join('<br>'), 4200)
      } else court.receipt = receiptOf(memorial, answer, outcome, left)
    })
  } catch (error) {
    log('courtResolve', error)
    tip('此折文书舛错，着留中——另览下一折。')
  }
  if (!reigning() || S !== reign) return // the answer ended this reign, or began another
  if (S.dead) court.receipt = null // nobody reads on
  goOnOrHome()
}
const doesMore = (answer: CourtAnswer): boolean =>
  !!(answer._urge || answer._ext || answer._soothe || ('act' in answer && answer.act) || ('fn' in answer && answer.fn))
/** letters that find room beside the next memorial on a small phone */
const ROOM = 75
const told = ({ changes, notes }: Outcome): string => [changes, ...notes].filter(Boolean).join(' · ') || `${afresh('相安', QUIET)}。`
const QUIET = ['上下相安，别无出入', '一时看不出什么', '衙门里照旧，街上也照旧', '旨下了，没有人来谢，也没有人来骂']

/** The next memorial comes by itself once nothing else is open; after the last one the court has been held. */
function goOnOrHome(): void {
  const over = !toCome() || !!S.dead
  if (over) rise()
  clamp()
  if (over) ops.showMain?.()
  else ops.save?.()
}

// ---- what the ways do by themselves

function byWordOfMouth(memorial: CourtMemorial): string {
  const tired = courtIsTired()
  S.flags._kouyuN = decreesNow() + 1
  S.flags._kouyuQ = stampNow()
  chronicle(memorial, '口谕径断（不付阁议）')
  return tired ? `中旨频出，不经票拟${aside('中旨频出', SILENCED)}：言路渐塞，朋党之议暗炽。` : `口谕既下，中旨径行${aside('中旨', HUSHED)}。`
}
const SILENCED = ['台谏缄口不敢言，朝野侧目', '内阁照旧票拟，拟好了没有人来取', '值房里下起了棋', '散朝后，各人走各人的门']
const HUSHED = [
  '群臣屏息',
  '班中两位老臣互看了一眼',
  '史官的笔停了停，照写',
  '六科没有抄到底本',
  '班中咳了一声，再没有第二声',
  '承旨的人复述一遍，声音比原话轻',
  '有人张了张口，又站直了',
  '阁中备好的票签，原样收回袖里',
  '殿角的鹤炉，烟也直了',
]
function throughEunuch(): string {
  const holder = daipiHolder()
  if (holder) moveLoyalty(holder, 1)
  return holder ? `司礼监代批——${holder.name}代阅奏章，圣躬稍暇。` : ''
}

// ---- not deciding

/** A court in the south has no such gates. */
const here = (told: readonly string[]): readonly string[] => (inSouth() ? told.filter((line) => !/乾清门|会极门|留京/.test(line)) : told)
const HELD_BACK = [
  '此疏留中不发。台谏交章：「奏章留中，壅蔽之渐也。」',
  '此疏留中不发。递本的人在会极门外，等到落锁才走。',
  '此疏留中不发。部里来问过一回，内侍答：皇爷知道了。',
  '此疏留中不发。六科照例记下日子。',
  '此疏留中不发。递本的人出了宫门，才想起伞还在里头。',
  '此疏留中不发。同僚问批了没有，上疏的人说：宫深，批得慢。',
  '此疏留中不发。内侍把它放到左手边，左手边又高了一点。',
  '此疏留中不发。有司照旧候旨，候旨的时候照旧不办事。',
  '此疏留中不发。上疏的人夜里把底稿又念了一遍，没有找出错来。',
  '此疏留中不发。次日早朝，那人站在原处，没有抬头。',
]
const HELD_BACK_URGENT = [
  '加急之疏亦留中——外间已有流言：「宫里不批票。」',
  '加急之疏亦留中——驿马在宫门外卸了鞍，不知该等几日。',
  '加急之疏亦留中——送急报的人靠着鼓架睡着了，没有人叫醒他。',
  '加急之疏亦留中——第二拨急报到时，头一拨的人还坐在廊下。',
  '加急之疏亦留中——地方上等不到旨意，先把城门关了。',
  '加急之疏亦留中——兵部堂官绕着值房走了一夜，靴声听得见。',
]

export function courtLiuzhong(): void {
  const memorial = current()
  if (!memorial) return
  change(heldBack(memorial))
  const told = memorial.urgent ? afresh('急留中', HELD_BACK_URGENT) : afresh('留中', here(HELD_BACK))
  setAside(memorial, isFresh(told) ? told : memorial.urgent ? '加急之疏亦留中。' : '此疏留中不发。')
}

const PATIENCE = 3
/** Right click and back key: he waves it away. Three in a quarter are noticed. */
export function waveAway(): void {
  const memorial = current()
  if (!memorial) return closeModal()
  const before = S.flags._lzQQ === stampNow() ? (S.flags._lzN ?? 0) : 0
  S.flags._lzQQ = stampNow()
  S.flags._lzN = before + 1
  const next = toCome() - 1
  if (before + 1 !== PATIENCE) return setAside(memorial, `此疏权且搁置${next ? `——内侍呈上${next < 3 ? '下一' : '三'}折` : ''}。`)
  loss(S, 'wenguan', 1)
  loss(S, 'authority', 1)
  setAside(memorial, '一季留中三疏——部院之事悬而不决，六科交章「政出无门」。文官−1、皇威−1。朱批之重，在及时决断。')
}

function setAside(memorial: CourtMemorial, said: string): void {
  closeModal()
  passOn()
  chronicle(memorial, '留中不发')
  tip(`${said}${toCome() ? '' : `<br>${farewell()}`}`, 4400)
  goOnOrHome()
}

/** One that cannot even be shown must not hold up the court, nor one whose matter is over. */
export function passOver(why = '此疏仪程有滞，暂且翻过。'): void {
  passOn()
  tip(why, 2400)
  goOnOrHome()
}

// ---- the receipt of what he wrote himself

const ECHOES = [
  '司礼监批红已讫，内阁票拟归档，六科给事中抄出施行——不日自有回奏。',
  '旨意出了乾清门，顺天府连夜誊黄，各衙门一体遵行。',
  '通政司以塘报飞驰传谕四方，沿途驿马星火接力。',
  '承办官员已领旨谢恩，称「敢不竭蹶以报」——成效如何，下季季报可见分晓。',
  '科道留档存照：此旨一下，天下观望——办得好是圣明，办砸了，言官的折子就在路上了。',
  '驿卒接过竹筒，摸了摸火漆，还是热的。',
  '中书誊到一半换了支笔，字还是一般大。',
  '掌印的老内侍把印泥匀了两遍，才落下去。',
  '旨意到部，堂官先看了日子，叫人把灯点上。',
  '承旨的人出了宫门，才敢快走。',
  '六科抄出三份，一份留京，两份当日上路。',
  '通政司挂了号。号牌翻过去，下一本已在等。',
  '抄旨的人写完，先看一眼窗外的日影。',
  '旨意过了会极门，守门的老军照例让在一旁。',
  '部里收了旨，当堂念过一遍，没有人插话。',
  '内阁留了底。底本上另有一行小字，是交办的日子。',
  '送旨的马跑出城门，卖早点的替它让了道。',
  '承办的司官把饭搁下，先去点了人。',
]
/** not for an order that leaves things as they are */
const OF_DEEDS = /施行|遵行|承办|星火|天下观望|交办|点上/
function echoOf(rests: boolean): string {
  const echo = afresh('奉行', here(ECHOES))
  return rests && OF_DEEDS.test(echo) ? echoOf(rests) : echo
}
const UNANSWERED = [
  '通政司差人来问，内侍说还在御案上。来人记下日子，走了。',
  '当值内侍把它压在镇纸下。镇纸下还有几件，都压得很平。',
  '宫门外有人候批，候到掌灯，自己把凳子搬了回去。',
  '内侍每日掸一回灰，掸到它，手便轻些。',
  '递本的人隔日又来，在廊下站了一刻，没有问。',
  '六科替它记下一个日子，日子后头空着。',
  '夜里风大，它从案上飘下来，内侍拾起，放回原处。',
  '部里派了个新来的书吏候旨。他带了一本书，看完了。',
  '它上头又压了一件。下头那件原来也在等。',
  '司礼监点了一回数，把它记在「未下」那一栏，那一栏很长。',
  '上疏的人在家里备了朝服，一连三日没有脱。',
  '内侍擦御案，先把它拿起来，擦完，又照原样放下。',
]
function receiptOf({ from: office, title }: CourtMemorial, answer: CourtAnswer, outcome: Outcome, left: number): Receipt {
  const from = signedNow(office)
  const sent = !keepsIt(answer)
  const rests = ordersNothing(answer.t)
  const order = sent
    ? `朱批「<b>${answer.t}</b>」，着${chargedWith(answer.t, from)}${rests ? '知道' : '即行遵办'}。`
    : '此疏<b>留中不发</b>，原折存于御前。'
  const echo = sent ? echoOf(rests) : afresh('御案', UNANSWERED)
  return {
    from,
    title: title.startsWith(office) ? title.slice(office.length) : title,
    left,
    sent,
    order,
    echo,
    effect: sent || outcome.changes || outcome.notes.length ? `${sent ? '施行' : '留中'}之效：${told(outcome)}` : '',
  }
}
export function readOn(): void {
  const last = !court.receipt?.left
  court.receipt = null
  closeModal()
  if (last) tip(farewell())
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which memorials waved away were counted, and their number */
    _lzQQ: QuarterStamp
    _lzN: number
  }
}
