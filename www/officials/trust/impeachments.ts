import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance, pick, random } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { afresh, inTurn, isFresh } from '../../core/wordings'
import { _inOffice, atCourt } from '../offices/at-court'
import { partyOf } from '../offices/parties'
import { genPerson } from '../people/person'
import { isBornNoble, isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { _demoteLoyHit } from '../register/hearts'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, leftCourt } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { servesAsSoldier } from '../register/roles'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { courtShift } from './trust'

// The censors accuse a man on hearsay. It may be true; only good intelligence tells. What was true when the charge was written is an
// argument of the question.

const SHARP = 46
/** from here on something can be proved */
const TAKES = 30
const QUIET = 2
/** old enough to have a son in office */
const FATHER = 35
const isGraduate = ({ pos }: OfficialRecord): boolean => /进士/.test(pos)
/** A son enters by the merit of a noble, or of a man of the third rank. */
const hasPrivilege = (official: OfficialRecord): boolean =>
  !isTrueEunuch(official) && !isGraduate(official) && officialAge(official) >= FATHER && (isBornNoble(official) || pinOf(official) <= 3)

/** at most one in two quarters, and fewer the more often they are rebuked */
export function jcImpeach(): boolean {
  const { flags } = S
  if (southernScenario() || _q4(flags._jcImpQ) + QUIET > _q4Now()) return false
  if (!chance(0.18 / (1 + 0.4 * (flags.yanlu ?? 0)))) return false
  const serving = S.officials.filter((official) => _inOffice(official) && !leftCourt(official.pos) && !isAtSeaOrInFujian(official))
  if (serving.length < 4) return false
  flags._jcImpQ = _q4Now()
  serving.sort((one, other) => (other.graft ?? 0) - (one.graft ?? 0))
  const suspects = serving.slice(0, Math.max(3, Math.ceil(serving.length / 2)))
  const kind = random()
  const fathers = kind < 0.2 ? suspects.filter(hasPrivilege) : []
  if (fathers.length > 1) return _jcImpeachEnyin(notAgain(fathers))
  const accused = notAgain(suspects)
  if (kind < 0.38 && !isTrueEunuch(accused) && !isBornNoble(accused)) return _jcImpeachWudian(accused)
  const { graft = 0 } = accused
  const guilty = chance(graft >= 45 ? 0.6 : 0.2) && graft >= TAKES
  return raise('impeached-for-graft', accused.id, Number(guilty), Math.round(S.intel), Number(S.partyHeat >= 55))
}

/** One of several, and not the same man twice within two years. */
function notAgain(suspects: readonly OfficialRecord[]): OfficialRecord {
  const first = pick(suspects)
  return isFresh(`劾${first.id}`) ? first : pick(suspects.filter((other) => other !== first))
}

/** Whom the question is about; it lapses when he has left the court meanwhile. */
function accusedOf(id: string): { official: OfficialRecord; name: string } | undefined {
  const official = freeOfficial(id)
  return official && !leftCourt(official.pos) ? { official, name: nameOf(official) } : undefined
}
const feel = (official: OfficialRecord, by: number): void => (by > 0 ? gain(official, 'loyalty', by) : loss(official, 'loyalty', -by))

/** Out of every seat, but still among the officials. */
function suspend(official: OfficialRecord, why: string): number {
  const hurt = _demoteLoyHit(official, 10)
  vacateOffice(official.id, [], '其人去任')
  official.pos = '革职闲住'
  loss(official, 'loyalty', hurt)
  cvAdd(official, why)
  return hurt
}

// ---- bribes

const RUMOUR = [
  '国初定制，言官许风闻奏事，不必有据。定制的人大概没有想到，风也可以用银子请来。',
  '御史递本时手很稳，出了宫门，半日没有认出自己的轿子。',
  '弹章写了两页，骂人的占一页半；要紧的话，都在余下那半页里。',
  '往常替他说话的几位，今日都说同他不熟。',
  '这位御史，去年还吃过他家的寿面。',
]
const HEARD_FROM_AFAR = ['匿灾冒功、私征火耗', '受请断狱、强买民田', '私立税关、冒领驿马']
const HEARD_FROM_CAMPS = ['虚报首级、私卖军粮', '克扣月粮、役军盖宅', '纵兵入市、冒领马料']
/** What such a man could have done: as the censors prove it, and as they have heard it. */
function chargeOf(official: OfficialRecord): readonly [proved: string, heard: string] {
  if (isBornNoble(official)) return ['侵占屯田、冒支禄米', '占田夺产、纵奴伤人']
  if (isGraduate(official)) return ['代人关说、过付赃银', '冒籍应试、关节得中'] // he has had neither seal nor men
  if (servesAsSoldier(official)) return ['侵帑剥军、虚冒兵额', inTurn(HEARD_FROM_CAMPS)]
  return atCourt(official) ? ['纳贿鬻爵、侵帑剥军', '交通关节、把持铨政'] : ['私征火耗、侵吞赈银', inTurn(HEARD_FROM_AFAR)]
}
const UNANSWERED = ['不说有，也不说无', '压在历书底下', '御史问了一回，没有再问']
function impeachedForGraft(id: string, guilty: number, intel: number, heated: number): Scene | undefined {
  const accused = accusedOf(id)
  if (!accused) return
  const { official, name } = accused
  const charge = chargeOf(official)[guilty ? 0 : 1]
  const clue = guilty
    ? '弹章历数其罪，月日、过付之人，言之凿凿。'
    : `细究其辞，多坐风闻，殊少实迹${heated ? '——背后隐隐有党争的影子（党争炽则构陷多）' : ''}。`
  const { yanlu = 0 } = S.flags
  const silenced = yanlu ? `\n言路渐塞（${yanlu}）——科道弹章已稀，朝野噤声，贪墨者弹冠。` : ''
  return {
    tag: '都察院 · 风闻',
    title: `科道弹章：劾 ${name}`,
    body: `御史露章劾 ${name}：${charge}。${clue}\n其人：${official.pos || '在朝'} · ${partyOf(official)} · ${_offLine(official, 'ability', 'loyalty', 'graft')}\n厂卫耳目 ${intel}（四十六以上，真伪立辨）。${silenced}\n${inTurn(RUMOUR, official.id)}`,
    answers: [
      {
        t: '下厂卫彻查，务得水落石出',
        hint: '精力-3 · 耳目≥46 则真伪立辨（真赃坐实追赃 / 构陷反坐言官）· 耳目不逮则两头结怨',
        why: S.energy < 3 && '精力不济（须精力≥3）',
        change: { energy: -3 },
        also: () => investigate(official, name, !!guilty, intel),
      },
      guilty ? heldBack(official, name) : { ...heldBackFalse(official, name) },
      {
        t: '斥言官「沽名讦奏」，弹章掷还',
        hint: '文官-2 · 君臣+1 · 言路渐塞+1——诸臣感陛下回护，然此后敢言者稀',
        change: { wenguan: -2 },
        also() {
          S.flags.yanlu = (S.flags.yanlu ?? 0) + 1
          courtShift(1)
          if (guilty) gain(official, 'graft', 2, 95)
        },
        log: `斥言官：${name}之狱遂寝`,
        said: '弹章掷还。那御史拾起来，把折角抚平，收进袖里。此后科道的本章，多是请安。文官-2，君臣+1。',
        ms: 4800,
      },
      {
        t: '暂解其职，下部严勘',
        hint: `先免现任、人仍在籍——真伪未明，勿即定罪。其忠-${_demoteLoyHit(official, 10)}`,
        also() {
          const hurt = suspend(official, '风闻弹劾，暂解职候勘')
          tip(`${name} 暂解职，下部严勘——其人仍在朝籍【闲住】，可恩诏起复（忠−${hurt}）。`, 4800)
        },
        log: `风闻暂解：${name}`,
      },
    ],
  }
}
const RELIEVED = ['家里当晚开了一坛旧酒。', '次日到衙门最早，逢人先问安。', '把打点好的行李又一件件放回了柜里。', '叫人把后门修宽了一尺。']
const DOUBTED = [
  '在衙门里坐了一早上，没有人同他说话。',
  '把族谱和田契都搬到堂上，没有人来看。',
  '照常办事，只是公文一律叫两个人同看。',
  '想辩，没有人问；想辞，又像认了。',
]
const heldBack = (official: OfficialRecord, name: string): Answer => ({
  t: '留中不报——且看风向',
  hint: '其贪墨+3 · 君臣相疑+1——赃吏弹冠，言官寒心',
  also() {
    gain(official, 'graft', 3, 95)
    courtShift(-1)
  },
  log: `弹劾留中：${name}`,
  said: `弹章留中。${name}${inTurn(RELIEVED, official.id)}其贪墨+3，君臣相疑+1。`,
  ms: 4800,
})
const heldBackFalse = (official: OfficialRecord, name: string): Answer => ({
  t: '留中不报——且看风向',
  hint: '其忠-2——无故被弹，留中亦非回护',
  also: () => loss(official, 'loyalty', 2),
  log: `弹劾留中：${name}`,
  said: `弹章留中，${inTurn(UNANSWERED, official.id)}。${name}${inTurn(DOUBTED, official.id)}其忠-2。`,
  ms: 4200,
})

const GROPING = [
  '查了一月，缇骑带回两筐账簿，都是别家的。',
  '缇骑在他家对门租了间屋，住了一月，只查出对门漏雨。',
  '问了十一个人，十一样说法，只有哭的地方一样。',
  '有人指了一口井。淘了三日，淘出一只谁也不认的鞋。',
  '送菜的、送炭的、送信的都跟过一遍，只知道他家冬天怕冷。',
]
const HOARDS = [
  '的银子铸成佛像，佛像比人重。',
  '把银子砌在灶里，灶多年没有生火，家人都在外头吃。',
  '家的井水满三尺，底下六尺是箱子。',
  '的床脚垫着银砖，来客都说他家床高。',
  '家后园种了一片白菜，只有那一畦从不浇水。',
]
const ALIBIS = [
  '弹章里收银子的那一天，{他}正在祈雨台上跪着，满城都看见。',
  '说他新置的那所宅子，{他}租了八年，上月还被催过租。',
  '出首的家人，{他}家从未雇过；那人连大门朝哪边都指错了。',
  '搜出的私信是真的，写给一位亡友，一年一封。缇骑照原样折了回去。',
  '弹章说他夜夜宴客。邻居作证：夜夜咳嗽。',
]
function investigate(official: OfficialRecord, name: string, guilty: boolean, intel: number): void {
  if (intel < SHARP) {
    loss(official, 'loyalty', 4)
    courtShift(-1)
    S.log.push(`弹劾彻查无据：${name}`)
    return tip(`${afresh('弹劾无据', GROPING)}真伪莫辨，两头结怨：其忠-4，君臣相疑+1。`, 5200)
  }
  if (guilty) {
    loss(official, 'graft', 15, 5)
    loss(official, 'loyalty', 6)
    courtShift(-1)
    change({ treasury: 8, authority: 1 })
    cvAdd(official, '科道论劾，厂卫坐实，追赃八万')
    S.log.push(`弹劾坐实：${name}`)
    return tip(`真赃坐实：${name}${afresh('真赃', HOARDS)}追赃八万入太仓，皇威+1；其忠-6，君臣相疑+1。`, 5200)
  }
  gain(official, 'loyalty', 4)
  change({ authority: 1, wenguan: -1, partyHeat: -2 })
  S.log.push(`弹劾昭雪：${name}`)
  tip(`查无实据：${afresh('昭雪', ALIBIS).replace('{他}', name)}言官反坐，其忠+4，皇威+1，文官-1，党争-2。`, 5200)
}

// ---- a son in office by privilege

function _jcImpeachEnyin(accused: OfficialRecord): boolean {
  const given = genPerson(new Set([accused.name]))?.name.slice(1) ?? ''
  const fits = given && ![...given].some((letter) => accused.name.includes(letter)) // no son bears a letter of his father's
  const name = accused.name[0] + (fits ? given : '世兄')
  return raise('impeached-for-his-son', accused.id, name, Number(chance(0.55)))
}
const UNFIT = ['年未及冠，目不识丁', '年方十五，签押须人把着手', '乳名未改，公文倒着看']
const SONS = [
  '确在衙门画过一次卯，画的是一只雀。书吏不敢改，照样归了档。',
  '的官靴，是奶妈领着去买的，买大了一寸，说明年还能穿。',
  '到任那日，全衙跪迎。他也跟着跪下了。',
  '坐过一回堂，原告哭，他也哭。案子至今没有断。',
  '的俸米按月领回，都喂了一池鱼。鱼倒是认得他。',
]
const PRIVILEGES = [
  '荫一子入官，是酬父亲的劳；可坐在堂上断案的，是那个儿子。',
  '祖制许荫一子，没有写明这一子须识字。',
  '吏部册上，父亲的功劳写了三页；儿子名下，只写着父亲的名字。',
]
const SENT_HOME = [
  '革退还乡，倒松了口气，说终于不必早起。他父亲却记下了。',
  '缴还官靴，里头塞的棉花还没有取出来。他父亲看了一眼，没有说话。',
  '革退还乡，把官帽留给了门口卖饼的孩子。他父亲差人讨了回来，收进箱底。',
]
const KEPT = ['谢恩时带了儿子来，儿子磕头磕错了方向。', '给儿子请了先生，头一日教的是「恩」字。', '谢过恩，从此出门都走后街。']
function impeachedForHisSon(id: string, son: string, guilty: number): Scene | undefined {
  const accused = accusedOf(id)
  if (!accused) return
  const { official, name } = accused
  const proof = guilty ? '弹章历数其荫叙之年、冒滥之迹，言之凿凿。' : '然细核其辞，荫叙之数尚在常例之内——多坐风闻。'
  return {
    tag: '都察院 · 风闻',
    title: `科道弹章：劾 ${name} 恩荫冒滥`,
    body: `御史劾 ${name} 之子 ${son}：${inTurn(UNFIT)}，以恩荫列名仕籍，月支官俸。${proof}\n${son}${inTurn(SONS)}\n${inTurn(PRIVILEGES)}`,
    answers: [
      {
        t: '褫革其荫——名器不可滥',
        hint: '其荫子革退还乡：文官+1 · 皇威+1 · 其人大怨（忠-8）',
        change: { wenguan: 1, authority: 1 },
        also() {
          loss(official, 'loyalty', 8)
          if (guilty) loss(official, 'graft', 5, 5)
        },
        log: `恩荫冒滥褫革：${name}之子${son}`,
        said: `${son}${inTurn(SENT_HOME)}文官+1，皇威+1，其忠-8。`,
        ms: 4800,
      },
      {
        t: '宽赦不问——酬劳臣之心',
        hint: '其人感戴（忠+5）· 其党感激（同党+2）· 文官-1——言官讪讪',
        change: { wenguan: -1 },
        also() {
          for (const other of S.officials) if (!other.dead && other !== official && other.faction === official.faction) feel(other, 2)
          feel(official, 5)
        },
        log: `恩荫弹章宽赦：${name}`,
        said: `不问。${name}${inTurn(KEPT)}其忠+5，同党+2，文官-1。`,
        ms: 4800,
      },
      {
        t: '留中——且看风向',
        hint: '不置可否——君臣相疑+1',
        also: () => courtShift(-1),
        log: `恩荫弹章留中：${name}`,
        said: '弹章留中。两边都疑心陛下站在另一边。君臣相疑+1。',
        ms: 4000,
      },
    ],
  }
}

// ---- a stain in his origin

const STAINS = ['祖上曾隶皂隶之籍', '其先尝事张士诚伪朝', '少时尝为胥吏，钻营入仕', '其父弃市，案牍犹在'] as const
/** true of a real stain and of a rumour */
const PEDIGREES = [
  '弹他的人考证了四代，末了附一张世系图。图画得好，只是自家那一支，画到祖父便停了笔。',
  '弹章写了九页，说的都是他入仕以前。入仕以后办过什么，一个字也没有。',
  '弹章递上那日，六科里悄悄回家翻族谱的，有十一位。',
  '两日里，来他门上认同乡的少了一半。剩下的一半，是来打听的。',
]
/** and he hears nothing more */
const UNCLEARED = ['把家里的旧谱翻出来，看了一夜。', '写信回家，叫人把祠堂的门掩上。', '第二日照常点卯，同僚替他留的座，比从前远了一尺。']

const _jcImpeachWudian = (accused: OfficialRecord): boolean =>
  raise('impeached-for-his-origin', accused.id, afresh('出身', STAINS), Number(chance(0.5)))

function impeachedForHisOrigin(id: string, stain: string, guilty: number): Scene | undefined {
  const accused = accusedOf(id)
  if (!accused) return
  const { official, name } = accused
  return {
    tag: '都察院 · 风闻',
    title: `科道弹章：劾 ${name} 出身污点`,
    body: `御史劾 ${name}：${stain}，入仕之日匿而不报。${guilty ? '其言有旧档可据，似非空穴来风。' : '然钩稽再三，多出里巷讹传，殊少实据。'}\n${inTurn(PEDIGREES)}`,
    answers: [
      {
        t: '下吏部查档核实',
        hint: '真污则罢黜（文官+1）；讹传则还其清白（其忠+6）——精力-2',
        why: S.energy < 2 && '精力不济（须精力≥2）',
        change: { energy: -2 },
        also: () => checkOrigin(official, name, !!guilty),
      },
      {
        t: '不问——朕用人惟才',
        hint: '其人大感（忠+8）· 文官-1——「英雄不问出处」',
        change: { wenguan: -1 },
        also: () => feel(official, 8),
        log: `出身弹章不问：${name}`,
        said: `「朕要他办事，不要他祖父办事。」${name}闻之，伏地良久。其忠+8，文官-1。`,
        ms: 4800,
      },
      {
        t: '留中不报',
        hint: '不置可否（其忠-2）',
        also: () => feel(official, -2),
        log: `出身弹章留中：${name}`,
        said: `弹章留中。${name}${inTurn(UNCLEARED)}其忠-2。`,
        ms: 4000,
      },
    ],
  }
}
function checkOrigin(official: OfficialRecord, name: string, guilty: boolean): void {
  if (guilty) {
    change({ wenguan: 1 })
    const hurt = suspend(official, '出身污点查实，罢黜')
    S.log.push(`出身污点查实，罢黜：${name}`)
    return tip(`吏部旧库里果然有那一卷，虫蛀了名字，没蛀掉罪名。${name}罢黜闲住：文官+1，其忠-${hurt}。`, 4600)
  }
  feel(official, 6)
  S.log.push(`出身污点讹传，还其清白：${name}`)
  tip(`查明是同名的另一家，那一家在云南，已绝嗣三代。${name}清白，其忠+6。`, 4600)
}

scenes({
  'impeached-for-graft': impeachedForGraft,
  'impeached-for-his-son': impeachedForHisSon,
  'impeached-for-his-origin': impeachedForHisOrigin,
})

flagsHold({ _jcImpQ: number, yanlu: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last impeachment */
    _jcImpQ: QuarterNumber
    /** how often the censors have been rebuked */
    yanlu: number
  }
}
