import { stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, int, pick } from '../../../../core/random'
import { inSouth } from '../../../../core/reign/south'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { inTurn } from '../../../../core/wordings'
import { _topLady, clanOf, enrol, ladyOf, livingLadies, petitionerOf } from './people'

// The favourite's family makes trouble, at most once a year, and more the stronger it has grown.

export function tryWaiqi(): boolean {
  if (stampNow() - (S.flags.waiqiAt ?? 0) < 4) return false
  const favourite = _topLady()
  if (!favourite || !comes(favourite.id)) return false
  S.flags.waiqiAt = stampNow()
  return true
}

function comes(favourite: string): boolean {
  const others = livingLadies().filter(({ id }) => id !== favourite)
  const disfavoured = others.find(({ favor }) => (favor ?? 0) < 25)
  if (disfavoured && S.waiqi >= 25 && chance(0.05)) return raise('clan-effigy', favourite, disfavoured.id)
  if (S.waiqi >= 45 && chance(0.2)) return raise('clan-abuses', favourite)
  if (others.length >= 2 && chance(0.12)) return raise('clan-feud', favourite, pick(others).id)
  if (S.waiqi >= 15 && chance(0.18)) return raise('clan-office', favourite, ...petitionerOf(ladyOf(favourite)!))
  return false
}

// ---- an effigy in a forgotten palace

function effigy(favouriteId: string, accusedId: string): Scene | undefined {
  const favourite = ladyOf(favouriteId)
  const accused = ladyOf(accusedId)
  if (!favourite || !accused) return
  return {
    tag: '宫闱 · 密奏',
    title: '巫蛊之告',
    body: `（压低声音）皇爷，${accused.name}宫里，砖缝下起出一个木偶，扎着十七根针，背上写的是${favourite.name}的生辰。\n${accused.name}跪在阶下，只说是有人害她。奴婢看那木偶新得很，那间屋子，却是半年没有领过灯油了。`,
    answers: [
      {
        t: '着厂卫密勘',
        hint: '厂卫-3——成则除恶，败则冤狱伤恩',
        change: { intel: -3 },
        also: () => (chance(0.5) ? convict(accusedId) : acquit(accusedId)),
      },
      {
        t: '宫中之事，不问',
        hint: '息事宁人——后宫-2，然嫌隙暗滋',
        change: { harem: -2 },
        said: '诏勿问——木偶焚于庭，两宫自此切齿。',
      },
    ],
  }
}
function convict(id: string): void {
  const accused = ladyOf(id)!
  accused.favor = 5
  accused.title = '冷宫'
  change({ waiqi: -6, harem: -4 })
  S.log.push(`巫蛊狱成，${accused.name}废`)
  tip(`勘得实据：${accused.name}行厌胜事，废入冷宫——六宫肃然。`, 4200)
}
function acquit(id: string): void {
  const accused = ladyOf(id)!
  gain(accused, 'favor', 6)
  change({ harem: -2 })
  S.log.push('巫蛊乃诬告')
  tip(`勘得乃诬——偶人为怨者所埋。${accused.name}得雪，陛下抚慰之；告者反坐。`, 4200)
}

// ---- the clan above the law

function abuses(favouriteId: string): Scene | undefined {
  const favourite = ladyOf(favouriteId)
  if (!favourite) return
  const clan = clanOf(favourite)
  return {
    tag: '都察院 · 风闻',
    title: '外戚怙势事发',
    body: `御史劾${clan}府三事：占官庄田四千亩，卖千户、百户各有定价，家奴当街打折了税吏的腿。${inSouth() ? '有司' : '顺天府'}拘不动人，只拘来一匹${clan}府的马，养了六日，草料银还是向都察院借的。\n${clan}府递话说，都是下人借名生事，家主不知。买官的那张价目，却是家主的笔迹。`,
    answers: [
      {
        t: '敕有司严查，勿问亲疏',
        hint: '外戚之渐-12 · 国库+25（籍没入官）· 文官+3；后宫-6（彼族衔恨）',
        change: { waiqi: -12, treasury: 25, wenguan: 3, harem: -6 },
        log: `严查${clan}府`,
        said: `诏下法司严查，籍其赃入官——清议称快，然${clan}府自此衔恨。`,
        ms: 4200,
      },
      {
        t: '外家之事，稍加申饬而止',
        hint: '外戚之渐+5 · 士绅-2 · 民心-2——天下谓陛下私',
        change: { waiqi: 5, gentry: -2, people: -2 },
        log: `申饬${clan}府而止`,
        said: `诏申饬${clan}府，事遂寝——言官交章，皆留中不报。`,
        ms: 3600,
      },
    ],
  }
}

// ---- two palaces

const QUARRELS: readonly ((one: string, other: string) => string)[] = [
  (one, other) =>
    `${one}说${other}扣了她宫里的灯油，${other}说${one}的人半夜往她井里丢鞋。两人各带了证人，证人是一对亲姊妹，见面先哭了一场。\n尚宫把油账与那只鞋都呈了上来。油一斤不少；鞋上一排牙印，是猫的。`,
  (one, other) =>
    `${one}说${other}的人剪了她晾着的裙带，${other}说${one}宫里夜夜唱曲，吵得她睡不着。两边各递了一张单子，请罚对方的宫女。\n尚宫照单问去，唱曲的与听曲的坐在一处。裙带也找着了，系在一只纸鸢上，是两宫的小内侍合放的。`,
  (one, other) =>
    `${one}说${other}抢了她先看中的一盏灯，${other}说灯是先送到她门口的。灯抬到尚宫案前，两宫各留一人守着，守到半夜，合吃了一碗面。\n尚宫把灯转过来，底下贴着匠人的条子：工钱未付。两宫都说，那便不是自己的。`,
]
function feud(favouriteId: string, rivalId: string): Scene | undefined {
  const favourite = ladyOf(favouriteId)
  const rival = ladyOf(rivalId)
  if (!favourite || !rival) return
  const clan = clanOf(favourite)
  return {
    tag: '宫闱',
    title: '两宫互讦',
    body: inTurn(QUARRELS)(favourite.name, rival.name),
    answers: [
      {
        t: '各罚月例，俱令省愆',
        hint: '两宫宠眷各-4 · 后宫+1——持平之政',
        change: { harem: 1 },
        also: () => {
          for (const lady of [favourite, rival]) loss(lady, 'favor', 4, 5)
        },
        said: '各罚月例三月——两宫知儆，六宫稍安。',
      },
      {
        t: `偏听 ${favourite.name} 之言`,
        hint: `${favourite.name}宠眷+4 · ${rival.name}-8 · 外戚之渐+4`,
        change: { waiqi: 4 },
        also: () => {
          gain(favourite, 'favor', 4)
          loss(rival, 'favor', 8, 5)
        },
        said: `陛下偏听——${rival.name}退而泣，${clan}府益横。`,
      },
      {
        t: '付之一笑，皆不问',
        hint: '后宫-2——嫌隙暗滋，恐酿他变',
        change: { harem: -2 },
        said: '陛下笑而置之——宫闱之事，从此不可问矣。',
      },
    ],
  }
}

// ---- a post for her father

function office(favouriteId: string, kinsman: string, relation: string): Scene | undefined {
  const favourite = ladyOf(favouriteId)
  if (!favourite) return
  const clan = clanOf(favourite)
  return {
    tag: '后宫 · 请托',
    title: `${clan}府求官`,
    body: `${favourite.name}停了筷子，眼泪落在汤里：「妾${relation}${kinsman}，年年替人道贺，自家门上从没贴过一回喜报。不求实缺，有身官衣便好。」\n帘外的${kinsman}已经试过衣裳了：借的，锦衣卫千户，袖子长出两寸，他说可以改。`,
    answers: [
      {
        t: '授以闲职，全其体面',
        hint: `${favourite.name}宠眷+8 · 后宫+2 · 外戚之渐+8；士绅-3 · 文官-2（清议谓开幸门）`,
        change: { harem: 2, waiqi: 8, gentry: -3, wenguan: -2 },
        also: () => {
          gain(favourite, 'favor', 8)
          enrol({
            name: kinsman,
            pos: '锦衣卫千户（外戚恩荫）',
            faction: '外戚',
            persona: 'jian',
            ability: int(40, 55),
            graft: int(55, 75),
            loyalty: int(35, 55),
          })
        },
        log: `外戚${kinsman}恩荫入仕`,
        said: `${kinsman}得授锦衣卫千户——${clan}府张灯设宴，贺者塞门。`,
        ms: 3600,
      },
      {
        t: '温言却之，赐金帛以代',
        hint: `内帑-8 · ${favourite.name}宠眷-6 · 外戚之渐-2 · 士绅+1（清议称之）`,
        why: S.neichu < 8 && '内帑不足八万。',
        change: { neichu: -8, waiqi: -2, gentry: 1 },
        also: () => loss(favourite, 'favor', 6, 5),
        log: `却${clan}府之请`,
        said: `赐金帛慰遣之——${favourite.name}虽不怿，清议称陛下无私。`,
        ms: 3600,
      },
    ],
  }
}

scenes({ 'clan-effigy': effigy, 'clan-abuses': abuses, 'clan-feud': feud, 'clan-office': office })

declare module '../../../../core/state' {
  interface Flags {
    waiqiAt: number
  }
}
