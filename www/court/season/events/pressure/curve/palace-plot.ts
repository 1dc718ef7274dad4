import { chance } from '../../../../../core/random'
import { inSouth } from '../../../../../core/reign/south'
import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { own, S } from '../../../../../core/state'
import { afresh, inTurn, isFresh } from '../../../../../core/wordings'
import { _DP } from '../../../../../military/minds/record'
import { _inOffice, atCourt } from '../../../../../officials/offices/at-court'
import { nameOf } from '../../../../../officials/register/names'
import { jail } from '../../../../../officials/register/prison'
import { askFirst, foremost, type Turn, turnedOut } from '../turn'

// Somebody wants the emperor dead, and tries it with pills or with a boat. Whoever is not looked for tries again.

const INFORMED = 50
const PARTIES = ['东林', '清流', '浙党', '阉党', '勋贵', '宦官']

const FORMS = {
  pill: {
    tag: '太医院 · 密奏',
    title: '红丸之疑',
    crime: '红丸',
    asked: '药可合用',
    warner: '太医',
    sentOff: '药箱留在阶下。第二日有人来收，说是太医院的，太医院说没有派人。',
    struck: '当夜圣躬违豫，吐了半盆黑水，朝会停了三日。再传那位太医，他已回乡，走前把方子烧了。',
    bodies: [
      '太医密奏：御前新进红丸，方子与药渣对不上。炮制的内侍入宫才三月，荐他的人却已经死了两年。\n泰昌元年也有两丸红药。头一丸下去，光庙说好；第二丸之后，便没有人再问他好不好。',
      // 鱼缸 · 红丸多出一粒，喂了鱼 · 天亮鱼都翻了白
      '太医密奏：昨夜进的红丸多出一粒。尚药的内侍数了三遍，仍是多一粒，便悄悄投进了殿前的鱼缸。\n天亮时，一缸鱼都翻了白。管缸的人来问，可要换水。',
      // 端盘子的手 · 小内侍手抖，自己吞了又吐 · 家里还有个妹妹
      '太医密奏：进红丸的小内侍，端盘子的手一直在抖。问他可是病了，他忽然跪下，把丸药塞进自己嘴里，又吐了出来，哭着说家里还有个妹妹。\n荐他入宫的人，今早没有应卯。',
    ],
    guarded: [
      '御前换了一班生面孔，进药先由三个人尝。三人互不相识，也不许同桌吃饭。',
      '寝宫外添了一圈灯，通夜不熄。值夜的说，如今连自己的影子也要报名。',
      '御膳改由老宫人送，食盒上两把锁，两把钥匙不许同一日出宫。',
    ],
  },
  boat: {
    tag: '西苑 · 密奏',
    title: '西苑画舫之疑',
    crime: '凿船',
    asked: '蜡几时化',
    warner: '老内侍',
    sentOff: '画舫照旧泊着。夜里有人提灯上去过，管灯的说没有少灯。',
    struck: '次日游湖，船到湖心便漏。陛下落水，咳了一夜，朝会停了三日。再传那个老内侍，他已回乡，没有说是哪一县。',
    bodies: [
      '西苑画舫船底夜里被人凿穿，用蜡封了，入水一刻便化。明日本要奉陛下游湖；守船的老内侍临睡多看了一眼，才见舱板上有新木屑。\n他不识水性，所以每回都看。',
    ],
    guarded: [
      '画舫拖上岸，船底一块板一块板敲过。守船的添作两班，后一班专看前一班。',
      '西苑各门换了锁，木匠进出都要数凿子。老内侍领了赏，请人教他泅水。',
    ],
  },
}
type Form = keyof typeof FORMS

/** Next quarter it is warm, and no enemy is on his way. */
const boating = (): boolean => !inSouth() && S.quarter <= 2 && !S.flags.raidFore

export function plotInPalace(turn: Turn): void {
  if (turn.taken || S.year < 1630 || (S.flags._hyYr ?? 0) >= S.year - 1 || !chance(0.16 * _DP().mockK)) return
  S.flags._hyYr = S.year
  const form = chance(0.5) || !boating() || !isFresh('画舫') ? 'pill' : 'boat' // there is one tale of the boat
  askFirst(turn, 'press-palace-plot', form, S.intel, S.flags._hySus ?? 0)
}

/** `intel` and `before`, how many plots were never solved, as they stood when it was found. */
function palacePlot(form: Form, intel: number, before: number): Scene | undefined {
  const plot = own(FORMS, form)
  if (!plot) return
  const isInformed = intel >= INFORMED
  return {
    tag: plot.tag,
    title: plot.title,
    must: true,
    body: `${inTurn<string>(plot.bodies)}${before > 0 ? '\n<b class="down">这已不是头一回了。</b>' : ''}\n查，还是不查？`,
    answers: [
      {
        t: '下诏彻查，宁错勿纵',
        hint: isInformed ? '耳目既周——揪出指使，其党一人下狱：烈度-10 · 皇威+4' : '耳目不足50——恐打草惊蛇',
        change: isInformed ? { partyHeat: -10, authority: 4 } : { partyHeat: 3 },
        also: () => (isInformed ? solve(plot) : frighten()),
      },
      {
        t: '秘而不宣，加密扈卫',
        hint: '内帑-8 ——隐患尽消，睡个安稳觉（精力+5）',
        why: S.neichu < 8 && '内帑不足八万。',
        change: { neichu: -8, energy: 5 },
        also: forget,
        log: '加密扈卫，隐患消弭',
        said: `${inTurn<string>(plot.guarded)}（隐患消、精力+5）`,
        ms: 4800,
      },
      { t: `妄言！${plot.warner}杖逐`, hint: '分文不费——然暗处之人，胆子更肥', also: () => dismiss(plot) },
    ],
  }
}
scenes({ 'press-palace-plot': palacePlot })

function forget(): void {
  S.flags._hySus = 0
}
const TRACED: readonly ((party: string, name: string) => string)[] = [
  (party, name) => `线索一路牵到${party}，${name}下狱。`,
  (party, name) => `经手的人供了三个，三个都说没有见过面，只收过同一家银铺的票子。票根是${name}的，${party}里没有人替他说话。`,
  (party, name) => `缇骑拿住送信的哑仆，他不会写字，只往${name}家的后门一指。${party}诸人那夜都没有点灯。`,
]
function solve({ crime, asked }: (typeof FORMS)[Form]): void {
  forget()
  const serving = S.officials.filter(_inOffice)
  const members = foremost(
    PARTIES.map((party) => serving.filter(({ faction }) => faction === party)),
    ({ length }) => length,
  )!
  const near = members.filter(atCourt) // whoever governs a province has no hand in the palace kitchen
  const culprit = foremost(near.length ? near : members, ({ graft = 0 }) => graft)
  const found = culprit
    ? `${afresh('谋逆坐实', TRACED)(culprit.faction!, nameOf(culprit))}${isFresh('谋逆抄信') ? `抄出的信里没有一个「弑」字，只问「${asked}」。` : ''}`
    : '线索到一处偏院便断了：指使的人已悬梁，脚下的凳子摆得端正。'
  if (culprit) jail(culprit, `谋逆嫌疑（${crime}案）`)
  turnedOut(`${found}（烈度-10、皇威+4）`, 5200, `${crime}案破`)
}
function frighten(): void {
  S.flags._hySus = (S.flags._hySus ?? 0) + 1
  turnedOut('大索三日，只拿到两个小内侍，一个管灯，一个管门。真正管事的，那几日都告了假。（耳目不足，隐患+1）', 4800)
}
function dismiss({ warner, sentOff, struck }: (typeof FORMS)[Form]): void {
  S.flags._hySus = (S.flags._hySus ?? 0) + 1
  if (S.flags._hySus < 2 || !chance(0.5)) return turnedOut(`${warner}杖逐出宫，${sentOff}（隐患+1）`, 4600)
  forget()
  S.energy = Math.min(S.energy, 5)
  S.authority = Math.max(0, S.authority - 5)
  turnedOut(`${struck}（精力跌至5、皇威-5）`, 5600, '圣躬违和，辍朝三日')
}

flagsHold({ _hyYr: number, _hySus: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** the year of the last plot against the emperor, and how many since the last solved one */
    _hyYr: number
    _hySus: number
  }
}
