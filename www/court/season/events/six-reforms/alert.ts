import { _q4, _q4Now, type QuarterNumber, type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { html, type Markup } from '../../../../core/markup'
import { pick } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { provHeld } from '../../../../core/reign/lands'
import { _provPop } from '../../../../core/reign/population'
import { reported } from '../../../../core/reign/reported'
import { flagsHold } from '../../../../core/saves/check'
import { number, register } from '../../../../core/saves/shapes'
import { tip } from '../../../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, own, S } from '../../../../core/state'
import { afresh, inTurn } from '../../../../core/wordings'
import { openCities } from '../../../../military/raids/prefectures/seizing'
import type { ArmyUnit, EnemyArmy } from '../../../../military/register/army'
import { _provGarrison } from '../../../../military/register/counting'
import { lose } from '../../../../military/register/doors'
import { ledBy, strengthen, weaken } from '../../../../military/register/enemy'
import { avgGraft } from '../../../../officials/offices/at-court'
import { generalOf } from '../../../../officials/register/posting'
import { _offLine } from '../../../../officials/register/revealed'
import { _fuDisp } from '../../../../realm/map/prefecture-list'
import { standingOf } from '../../../../realm/prefectures/standing'
import type { ProvinceRecord } from '../../../../realm/provinces/province'

// Rebels before a prefecture: five things decide who wins, and the emperor reads them before he orders anything.

const SIZEABLE = 2
const RESTLESS = 55
/** quarters until the same province cries out again */
const REST = 4

const restless = (name: string): number => S.provinces[name]!.unrest
const danger = ([name, { men }]: [string, EnemyArmy]): number => men + restless(name) / 20
/** those that rebels can still besiege */
const heldCities = (name: string): string[] => openCities(name).filter((prefecture) => standingOf(prefecture) === 'held')
const hasRested = (name: string): boolean => _q4Now() - _q4(S.flags._jbCd?.[name]) >= REST

export function callForHelp(): void {
  if (S.flags._junBaoQ === stampNow()) return
  const besieged = Object.entries(S.forces.rebels ?? {}).filter(
    ([name, { men }]) => provHeld(name) && men >= SIZEABLE && restless(name) >= RESTLESS && hasRested(name) && heldCities(name).length > 0,
  )
  if (!besieged.length) return
  const [province] = besieged.reduce((worst, one) => (danger(one) > danger(worst) ? one : worst))
  S.flags._junBaoQ = stampNow()
  S.flags._jbCd = { ...S.flags._jbCd, [province]: _q4Now() }
  raise('siege-alert', province, _fuDisp(pick(heldCities(province))), afresh('siege-alert', [...LETTERS.keys()]))
}

interface Check {
  name: string
  shown: string
  good: boolean
}
function checks(province: string, land: ProvinceRecord, band: EnemyArmy): Check[] {
  const { unrest } = reported(province, land)
  const known = generalOf(province)
  const general = land.general ?? known
  const garrison = _provGarrison(province)
  const graft = avgGraft()
  return [
    { name: '兵之众寡', shown: `驻军 ${garrison} 万，贼 ${fmtN(band.men)} 万`, good: garrison >= band.men },
    { name: '时之缓急', shown: `动乱 ${Math.round(unrest)}——${unrest >= 70 ? '旦夕可危' : '尚可补救'}`, good: unrest < 70 },
    { name: '粮之足否', shown: `漕粮存 ${Math.round(S.grain)} 万石`, good: S.grain >= 100 },
    { name: '纪之严否', shown: `贪墨 ${Math.round(graft)}——${graft >= 45 ? '饷入吏手，兵不见粮' : '军纪尚可'}`, good: graft < 45 },
    {
      name: '将之勇否',
      shown: general ? `守将 ${general.name}${known ? `（${_offLine(known, 'ability')}）` : ''}` : '无大将镇守',
      good: (general?.ability ?? 0) >= 65,
    },
  ]
}
const shownCheck = ({ name, shown, good }: Check): Markup =>
  html`<li>${good ? html`<span class="up">✓</span>` : html`<span class="down">×</span>`} <b>${name}</b> ${shown}</li>`

const garrisonOf = (province: string): ArmyUnit | undefined => S.forces.ming.find((unit) => unit._garrison && unit.prov === province && unit.men >= 1)

/** what came with the news */
const LETTERS = [
  '急报写在一张当票背面：衙门里的纸，昨夜都扎了火把。当的是知府的官靴，死当。',
  '急报是从城头射出来的，拾得的人走了两天才敢交给驿站。封口的泥，是城砖上刮下来的。',
  '来报信的是府学的门斗，进门先要水，喝完才说：出城时是三个人。',
  // 狗洞 · 只有孩子钻得过 · 信含在嘴里
  '急报是个孩子送出来的，城根有个水洞，只他钻得过。信含在嘴里，字洇了，数目还看得清。',
  // 两份 · 走两条路 · 后到的把「十日」圈了
  '急报写了两份，走两条路。先到的说尚可守十日；后到的字迹一样，把「十」字圈了。',
  // 马鞍 · 驿马不肯再走 · 鞍下垫的是军旗
  '送信的马进了驿站便卧下了。驿卒替它解鞍，见鞍下垫的是一面叠好的军旗。',
  // 风筝 · 落在三十里外的麦地 · 画着城门和小人
  '城里放出一只风筝，落在三十里外。拾着的人不识字，见上头画着城门，门外画满了小人，便交了官。',
  '急报末尾照例问安，「安」字只写了宝盖头，底下一道墨拖到纸边。',
  '急报是个老库丁背来的。他不识字，怕弄丢，一路请人念了七遍，如今自己背得出来。',
  '急报封皮上写着「烦驿丞代付脚钱」。驿丞付了，另附一纸，问大军几时过境，好备草料。',
]

/** It lapses when the province has fallen before he could answer. */
function siegeAlert(province: string, prefecture: string, letter = 0): Scene | undefined {
  const band = own(S.forces.rebels ?? {}, province)
  const land = own(S.provinces, province)
  if (!band || !land || !provHeld(province)) return
  return {
    tag: '六百里加急',
    title: `加急军报 · ${province} ${prefecture}告警`,
    urgent: true,
    body: html`<p class="read">${ledBy(band) || '贼'}拥众 ${fmtN(band.men)} 万，围${prefecture}。${LETTERS[letter]}</p>
      <p class="read">胜负五事，陛下亲核：</p>
      <ul class="note">${checks(province, land, band).map(shownCheck)}</ul>`,
    answers: orders(province, prefecture, land, band),
  }
}

const WALKED = [
  '走了两日两夜',
  '队伍头已到下一县，队伍尾还在城门里',
  '天没有亮便走，没有人敲钟',
  '出了城门，都回头看了一眼',
  '走的人多，说话的人少',
  '担子一头是锅，一头是孩子',
  '把城门板也卸下来，推着走',
  '走到半夜，前头的停下来等后头的',
]
const LEAVING = [
  '最后一个出来的是更夫，他把五更打完了才走。',
  '有人出了城门又折回去，把灶里的火压灭。',
  '牛走得慢，人便都走得慢，没有人催。',
  '孩子问几时回来，大人只叫他数桥。',
  '有户人家把门闩好，又把钥匙留在门楣上。',
  '渡口的船夫只收老人的钱，说年轻的回来时再给。',
  '背锅的走在最前头，后面的人都跟着锅走。',
  '第二夜落雨，几千人挤在一座桥底下，没有吵。',
  '城隍也抬了出来，走到半路，轮着背。',
]
/** The band does not stay: the city is still the realm's. */
const EMPTY = [
  '贼进了空城，没有找到粮，几日后也走了。',
  '贼疑城里有伏兵，在门外看了一夜灯，没有敢住下。',
  '贼进城先找井，井都填了，当夜便退。',
  '贼在空城里拆门板烧饭，拆到第四日，走了。',
  '半月后回来的人说，贼走时把街扫过，像是也怕有人再来。',
  '贼进城挨户敲门，敲了半城，才信是真没有人，当夜便走了。',
  '贼在衙门里住了三夜，嫌屋漏，走了。',
  '贼拾了一城的旧鞋，换上好些的，往别处去了。',
]
const MARCHED = [
  (prefecture: string) => `大军走了二十天，${prefecture}的围先松了一半：贼听说来的是客兵，怕跟百姓抢不着粮。`,
  (prefecture: string) => `客兵到了${prefecture}城外，先问粮在哪里。贼也问了半个月，没有问着，走了一股。`,
  (prefecture: string) => `大军未到，量营地的先到了${prefecture}城外。贼见他量得那样宽，当夜走了一股。`,
]
const RELIEVED = [
  '戍军连夜进城，城上有人喊自家兄弟的名字。天亮点名，三千人没有应声。',
  '戍军进城，百姓在街边摆了热水。打完回来，有三千碗没有人喝。',
  '戍军从水门进的城，一船一船点过数。回去时少坐了三千人，船走得快。',
]
const SHUT = [
  '诏书用箭射进城去。知府念完，把四门的钥匙一把一把丢进了井里。',
  '诏到，知府叫人用土把城门填实。守门的问日后怎么开，他说日后再挖。',
  '诏书在城头念了一遍。念完，守城的人把下城的梯子抽了上来。',
]
const URGED = [
  '督战诏一日三至。诸将原在争谁打头阵的粮，第三道诏到时，争的已是谁打头阵。',
  '督战诏念到一半，前营已经拔寨。念诏的人追了二里，才把末一句念完。',
  '督战诏贴在辕门上，不识字的请人念了两回。第二回念完，营里没有人坐着。',
  '督战诏到了军前，主将把马让给先锋，自己跟着鼓走。',
]
const UNHEARD = [
  '督战诏到了军前，诸将焚香跪接，供在帐中——供了七日，无人出营。',
  '督战诏到了军前，诸将都说领旨，都请别人先行。让到天黑，各自回了营。',
  '督战诏到了军前，诸将先问粮几时到。粮到了，又问天几时晴。',
  '督战诏念完，诸将都说明日。第二日念诏的人起来一看，营前又多了一道壕。',
  '督战诏到了军前，主将抱病接旨。军医去看，先叫他把靴子脱了：靴底没有泥。',
  '督战诏传了九营，一营推一营。推到末一营，守的是粮车，没有人会骑马。',
]
/** no order removes a band */
const SURVIVORS = 0.5
function orders(province: string, prefecture: string, land: ProvinceRecord, band: EnemyArmy): Answer[] {
  const garrison = garrisonOf(province)
  return [
    {
      t: '调兵进剿（远水）',
      hint: '国库-10 · 贼-1.2万、动乱+2——大军云集，贼或避锋流窜',
      why: S.treasury < 10 && '国库不足十万——调兵粮饷无所出。',
      change: { treasury: -10 },
      also() {
        weaken(band, 1.2, SURVIVORS)
        gain(land, 'unrest', 2)
        tip(afresh('调兵进剿', MARCHED)(prefecture))
      },
      log: `调兵进剿${province}`,
    },
    {
      t: '本省戍军增援（近旅）',
      hint: '驻军≥1万方可用：戍军-0.3万、贼-0.8万、国库-4',
      why: !garrison && `本省戍军不足一万${_provGarrison(province) >= 1 ? '，此外驻军各守信地' : ''}——近旅无兵可增，请改他策。`,
      also() {
        lose(garrison!, 0.3)
        weaken(band, 0.8, SURVIVORS)
        change({ treasury: -4 })
        tip(afresh('戍军增援', RELIEVED))
      },
      log: `增援${prefecture}`,
    },
    {
      t: '固守凭城（坚壁）',
      hint: '国库-3 · 两季之内此省不得陷落——但贼势不损',
      why: S.treasury < 3 && '国库不足三万。',
      change: { treasury: -3 },
      also() {
        land._holdQ4 = (_q4Now() + 2) as QuarterNumber
        gain(land, 'morale', 2, 95)
        tip(afresh('诏令固守', SHUT))
      },
      log: `诏${prefecture}固守`,
    },
    {
      t: '弃城移民（保民失土）',
      hint: '国库-6 · 户口-一成、动乱-10、民心+1；贼得空城（+0.3万）',
      why: S.treasury < 6 && '国库不足六万。',
      change: { treasury: -6, people: 1 },
      also() {
        const people = _provPop(province)
        if (people?.popN) people.popN = fmtN(people.popN * 0.9)
        loss(land, 'unrest', 10, 5)
        strengthen(band, 0.3)
      },
      log: `弃${prefecture}移民`,
      said: `${prefecture}百姓出城，${inTurn(WALKED, prefecture)}。${inTurn(LEAVING, prefecture)}${inTurn(EMPTY)}`,
    },
    {
      t: '陛下督战（皇威押注）',
      hint: '皇威≥55：贼-1万、军心+2、皇威+1；否则皇威-3、动乱+3',
      also: () => commandInPerson(province, land, band),
    },
  ]
}
function commandInPerson(province: string, land: ProvinceRecord, band: EnemyArmy): void {
  if (S.authority >= 55) {
    weaken(band, 1, SURVIVORS)
    change({ army: 2, authority: 1 })
    S.log.push(`亲下督战诏于${province}`)
    tip(afresh('督战诏', URGED), 4200)
  } else {
    change({ authority: -3 })
    gain(land, 'unrest', 3)
    tip(afresh('督战不行', UNHEARD), 4200)
  }
}
scenes({ 'siege-alert': siegeAlert })

flagsHold({ _jbCd: register(number) })
declare module '../../../../core/state' {
  interface Flags {
    /** the last alert, and the last one of each province */
    _junBaoQ: QuarterStamp
    _jbCd: Record<string, QuarterNumber>
  }
}
