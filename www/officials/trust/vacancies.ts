import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { _inFirst3Q } from '../../core/desk/early-fold'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { waitingMen } from '../fills/placing'
import { countSuited, FILLED_ROLES, fillAll, suitsAnybody, whyNoFillAll } from '../fills/provinces'
import { senderOf } from '../offices/sender'
import { governable, readServing, vacancies } from '../register/provinces'

// The Ministry of Personnel presents the empty posts of the realm, whenever there is somebody to send.

const WORTH_ASKING = 4
const QUIET = 2

interface Lacks {
  /** by role, in the order of the ministry's list */
  roles: [role: string, missing: number][]
  provinces: number
  governors: number
}
function lacking(): Lacks {
  const serving = readServing()
  const roles = new Map<string, number>()
  let provinces = 0
  for (const province of governable()) {
    let missing = 0
    for (const role of ['巡抚', ...FILLED_ROLES]) {
      const free = vacancies(province, role, serving)
      if (free) roles.set(role, (roles.get(role) ?? 0) + free)
      missing += free
    }
    if (missing) provinces++
  }
  return { roles: [...roles], provinces, governors: roles.get('巡抚') ?? 0 }
}

export function jcQuanbu(): void {
  // a new reign has three hundred empty posts, and in its first quarters other lessons to tell
  if (southernScenario() || _inFirst3Q() || _q4(S.flags._quanbuSnooze) >= _q4Now()) return
  const { roles, governors } = lacking()
  const posts = roles.reduce((sum, [, missing]) => sum + missing, 0) - governors
  if (governors || posts >= WORTH_ASKING) raise('empty-posts', _q4Now())
}

/** how the list is brought in, and what one of its counties is like */
const LISTS: readonly (readonly [brought: string, told: string])[] = [
  ['册子用两块木板夹着，绳子勒进了封面。', '有一县，印信挂在梁上已经七个月，告状的人对着空堂磕头，磕完自己回去。地方不可久无官。'],
  ['名册是两个人抬进来的，放下时金砖响了一声。', '有一县换过三任署印，都说只管到月底。堤修到一半，至今等着第四位。'],
  ['主事报省名，郎中翻页，翻到末一省，两人都停下来喝水。', '有一府，讼案由门子断。断得倒还公道，百姓怕新官来了不如他。'],
  ['郎中念得很快，念到自己家乡那一省，慢了下来。', '他家乡那一县，去冬没有人能开仓，乡里凑钱买了口大锅，轮着煮。先补后补，都请补上。'],
  ['册子上缺一员画一圈，远看像落了一场雨。', '有一县，驿卒送来公文，找不到人收，在堂上守了两夜，怕丢。'],
  ['册子是新订的，线头还没有剪。', '有一县，新官的轿子到了城门口，听说要先垫三年亏空，又抬了回去。亏空还在，官还没有。'],
  ['文选司把各省的阙数写在竹签上，签筒满了，又借来一只。', '有一府，知府空着，通判和推官各坐半日堂，案子便有上午、下午两种断法。'],
  ['捧册的郎中是新来的，旧的那位已补了外缺。', '有一县，县丞代印五年，去年起自称老爷，今年起收寿礼，明年怕要传给儿子了。'],
]
const FEW = 10
const FEW_SENT = ['吏部文选司连夜拟缺', '文选司的灯点到四更', '有人当日便走，行李叫家里后送']
const SENT = [
  ...FEW_SENT,
  '城里的骡车当日涨了价',
  '领凭的队伍排出了巷口',
  '领了凭的互相道喜，问清是哪一县，又互相道恼',
  '吏部门前卖舆图的，一天卖出两年的货',
]

function emptyPosts(asked: number): Scene | undefined {
  const { roles, provinces, governors } = lacking()
  if (!roles.length || !suitsAnybody()) return // the only man who suited may have been sent meanwhile
  const [brought, told] = inTurn(LISTS)
  return {
    tag: '吏治 · 铨补',
    title: '吏部汇题：天下阙员名册',
    speaker: senderOf('吏部', ''),
    // the whole register is gone through only when he reads it
    get body() {
      const missing = roles.map(([role, missing]) => `${role}缺${missing}`).join(' · ')
      const men = `吏部可推者 ${waitingMen().length} 员，合例可遣者 ${countSuited()} 员`
      const end = governors ? '巡抚之阙重，非吏部所敢专，须于【督抚】一页廷推；余阙' : '诸阙'
      return `文选司郎中捧册入对。${brought}\n<b>${missing}</b>，凡 ${provinces} 省有阙（${men}）。\n郎中奏：${told}\n${end}可循资铨补，得一员，遣一员。`
    },
    answers: [
      {
        t: '依议照准——吏部一体铨补',
        hint: `文选司循资拟人，即日赴任${governors ? '（巡抚之阙除外）' : ''}；精力留底三十二`,
        why: whyNoFillAll(),
        also() {
          rest(asked)
          approve()
        },
      },
      {
        t: '御览名册，亲加点定',
        hint: '开【官员·阙员速补】——逐省过目，自择其人',
        also() {
          rest(asked)
          ops.showQueyuan()
        },
      },
      {
        t: '留中不发',
        hint: '缺员姑悬——吏部二季不敢再渎（文官-1）',
        change: { wenguan: -1 },
        also: () => rest(asked),
        log: '铨补名册留中',
        said: '名册留中不发——部臣捧着黄册退出，一路叹气。',
        ms: 4000,
      },
    ],
  }
}
scenes({ 'empty-posts': emptyPosts })

/** Whatever he has answered, the ministry lets him be for a while. */
function rest(asked: number): void {
  S.flags._quanbuSnooze = (asked + QUIET) as QuarterNumber
}
function approve(): void {
  const { placed, stopped } = fillAll()
  const served = new Set(placed.map(({ province }) => province)).size
  if (!served) return tip(`朱批「依议」——然一员未出：${stopped || '无合例之员可遣。'}`, 4600)
  S.log.push(`吏部一体铨补${served}省之阙`)
  const left = lacking().governors ? '（巡抚之阙仍候廷推）' : ''
  tip(`朱批「依议」——${afresh('铨补', placed.length < FEW ? FEW_SENT : SENT)}，${served}省新官${placed.length}员即日赴任${left}。${stopped}`, 4600)
}

flagsHold({ _quanbuSnooze: number })
declare module '../../core/state' {
  interface Flags {
    /** until when the ministry keeps its list to itself */
    _quanbuSnooze: QuarterNumber
  }
}
