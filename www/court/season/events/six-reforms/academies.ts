import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { marked } from '../../../../core/marks'
import { chance, int, pick } from '../../../../core/random'
import { provLost } from '../../../../core/reign/lands'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { afresh, inTurn } from '../../../../core/wordings'
import { _offShown } from '../../../../officials/register/revealed'

// The academies of the south offer the court a famous scholar, each of them once.

interface Scholar {
  name: string
  society: '复社' | '几社'
  ability: number
  note: string
  /** when he is old enough to be famous */
  from: number
}
const FROM = 1630
const scholar = (name: string, society: Scholar['society'], ability: number, note: string, from = FROM): Scholar => ({
  name,
  society,
  ability,
  note,
  from,
})
const SCHOLARS: readonly Scholar[] = [
  scholar('张溥', '复社', 86, '字天如，太仓人，读书必手抄七遍，抄毕即焚。'),
  scholar('张采', '复社', 80, '字受先，太仓人，与张溥并称「娄东二张」。'),
  scholar('杨廷枢', '复社', 82, '字维斗，吴县人，门下著录弟子二千人。'),
  scholar('顾杲', '复社', 78, '字子方，无锡人，东林顾氏之后，敢为公揭首署其名。'),
  scholar('吴应箕', '复社', 79, '字次尾，贵池人，善论史事得失，下笔不避权贵。'),
  scholar('方以智', '复社', 88, '字密之，桐城人，天文、医药、器物无所不究。'),
  scholar('侯方域', '复社', 81, '字朝宗，商丘人，古文名重中州。', 1638),
  scholar('冒襄', '复社', 78, '字辟疆，如皋人，能诗，岁饥则开家仓赈乡里。', 1632),
  scholar('陈贞慧', '复社', 79, '字定生，宜兴人，尚气节，以文章名江左。'),
  scholar('徐孚远', '几社', 80, '字暗公，华亭人，几社六子之一，留心兵食。'),
  scholar('周立勋', '几社', 77, '字勒卣，松江人，诗文清峻，家贫而座上常满。'),
  scholar('彭宾', '几社', 74, '字燕又，长于制义，场中举子争买其稿。'),
]

export function bringScholars(): void {
  const { flags } = S
  if (S.year < FROM || flags._shuyuanQ === stampNow() || marked('shuyuanHui') || provLost('南直隶') || !chance(0.25)) return
  const met = new Set([...S.officials.map(({ name }) => name), ...(flags._syUsed ?? []), ...(flags.fxUsed ?? [])])
  const left = SCHOLARS.filter(({ name, from }) => S.year >= from && !met.has(name))
  if (!left.length) return
  flags._shuyuanQ = stampNow()
  raise('academy-scholar', pick(left).name)
}

const SPIRIT: Readonly<Record<Scholar['society'], readonly ((name: string) => string)[]>> = {
  复社: [
    (name) =>
      `虎丘大会，船塞满了七里山塘。${name}一篇文章从头一条船传到末一条，传了一夜，传回来时，批语比正文长三倍。${marked('donglinFu') ? '' : '江南人说，东林的门拆了，门槛还在。'}`,
    (name) => `社中刻文选，${name}的一篇排在卷首。书坊把它抽出来单卖，价钱倒比全书贵。买的人说，余下的自己也写得出。`,
    (name) => `${name}在吴门讲学，堂上容百人，来了四百，迟到的坐在窗外石阶上，下雨也不走。扫院子的老仆说，石阶从没这么干净过。`,
    // 借书 · 他家不锁书楼 · 书越借越多，还书的人多还一本
    (name) => `${name}家的书楼不锁，借书的自己登梯子。十年里少了三部，多了四十部：还书的人不好意思，常常多还一本。`,
    // 田埂上的讲席 · 佃户歇晌听他讲《孟子》 · 听完回去插秧，没有误一行
    (name) => `${name}夏天在田埂上讲书，佃户歇晌，也坐过来听。讲到日头偏西，众人起身插秧；有个老佃户插了两行，回头又问了他一句。`,
    // 赈粥 · 他家熬粥，先尝一勺 · 烫了舌头，讲书时说话含糊
    (name) => `去冬吴中大雪，${name}每日先尝一勺赈粥，再叫人开门。尝得急，烫了舌头，那几日讲书含含糊糊，门生倒听得比平日仔细。`,
    (name) => `苏州府试放榜，前十名里有七人的习作经${name}批过。学政召来问：可曾替人改文？答：只改错字，一篇收两个烧饼。`,
  ],
  几社: [
    (name) => `${name}与社友赁了两亩坡地试种番薯，下种、浇水、收成，逐日有账。县里来人查税，账本呈上去，知县看了半日，没有收税，把账本借走了。`,
    (name) => `${name}请客，桌上只有一碟蚕豆，却议了一夜松江的水利。第二天有人照着议的去挖沟，水果然通了；再来请客，蚕豆添成两碟。`,
    // 夜航船 · 船上为一句水利争到天亮 · 船家听会了，改走他说的那条港
    (name) => `${name}搭夜航船回华亭，跟同船的人争哪条港淤得最深，争到天亮。船家一路没有插嘴，第二日起，改走他说的那一条。`,
    // 练乡兵 · 教读书人拉弓 · 第一日都射在自家墙上
    (name) => `${name}劝社友学射，在自家后院立了靶。头一日十二个人射了六十箭，靶子完好，墙上全是洞。第二日来了十二个人。`,
  ],
}
const ARRIVALS: readonly ((name: string) => string)[] = [
  (name) => `${name}入京，行李是一箱书、一双备用的鞋。`,
  (name) => `${name}入京那日下雨，伞让给了书箱。`,
  (name) => `${name}入京，先问米价，后问官俸，问完自己算了算，笑了。`,
  (name) => `${name}入京头一夜住在会馆，同屋的都睡了，他还在替人改家信。`,
  (name) => `${name}入京，门上要名帖，他翻遍袖子，翻出半张药方。`,
  (name) => `${name}入京，走错了衙门，跟看门的老军谈到天黑。`,
  (name) => `${name}入京，先把路上借的驴还了，又替驴付了草料钱。`,
  (name) => `${name}入京那日，先去书铺翻自己的集子，翻出九个错字。`,
]
const HOMEWARD: readonly ((name: string) => string)[] = [
  (name) => `${name}受金而归，全数买了纸。江南纸价，为此涨了三日。`,
  (name) => `${name}受金而归，替书院换了漏雨的瓦。学生说，雨天从此没有借口。`,
  (name) => `${name}受金而归，还了十一家的旧账，余下的请船家吃了一顿饭。`,
  (name) => `${name}受金而归，船还没有过闸，已叫人借去一半。`,
  (name) => `${name}受金而归，在村口修了一座亭子。亭上不刻名字，只刻了当日的米价。`,
]
function academyScholar(offered: string): Scene | undefined {
  const found = SCHOLARS.find(({ name }) => name === offered)
  if (!found || S.officials.some(({ name }) => name === offered)) return
  const { name, society, ability, note } = found
  return {
    tag: '书院 · 养士',
    title: `${society}养士 · ${name} 文名动江左`,
    body: `${inTurn(SPIRIT[society])(name)}\n<span class="note">${name}，${note}</span>`,
    answers: [
      {
        t: '延揽入朝，授观政候缺',
        hint: `得 ${name}（才 ${_offShown({ ability }, 'ability')}）· 文官+1${society === '复社' ? '、东林渐盛' : ''}——书院养士之效`,
        change: { wenguan: 1 },
        also() {
          admit(found)
          tip(`${afresh('书院入京', ARRIVALS)(name)}已列【官员】，可黜陟任用。`)
        },
        log: `书院养士：${name}入朝`,
      },
      {
        t: '赐金遣归，善价藏器',
        hint: '文官+1——名士归山，清议称其高',
        change: { wenguan: 1 },
        also: () => tick(name),
        said: inTurn(HOMEWARD)(name),
      },
    ],
  }
}
function tick(name: string): void {
  S.flags._syUsed = [...(S.flags._syUsed ?? []), name]
}
function admit({ name, society, ability, note }: Scholar): void {
  tick(name)
  S.officials.push({
    id: `sy${Date.now()}${int(0, 9998)}`,
    name,
    pos: '观政·候缺',
    faction: society === '复社' ? '东林' : pick(['东林', '中立']),
    persona: 'scholar',
    ability,
    loyalty: int(62, 71),
    graft: int(8, 19),
    born: S.year - int(24, 33),
    trait: note,
    bio: `${name}，${society}名士也。${note}书院养士，延入朝班。`,
  })
}
scenes({ 'academy-scholar': academyScholar })

flagsHold({ _syUsed: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    /** the last scholar offered, and the names of all who were taken in or sent home */
    _shuyuanQ: QuarterStamp
    _syUsed: string[]
  }
}
