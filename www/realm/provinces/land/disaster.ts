import { _q4, _q4Now, type QuarterStamp } from '../../../core/calendar'
import { change, fxText, WORST_FAMINE } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { chance, int, pick } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { isHeld, provHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import { hungry } from '../../../core/reign/reported'
import { inSouth, southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { flagsHold } from '../../../core/saves/check'
import { tlv } from '../../../core/saves/record'
import { oneOf, record } from '../../../core/saves/shapes'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { landsToldOf } from '../../map/spoken-of'
import type { ProvinceRecord } from '../province'
import { obeys } from './direct-lands'
import { firstOf } from './relief'
import { beginDisaster, type DisasterKind, disasterKind, relievedNow } from './relieved'
import { alarmPeople } from './strike'

// In most quarters one province may be struck. Whoever has the founder's dream is warned of the first one of a year.

interface Disaster {
  t: string
  prov: string
  kind: DisasterKind
  /** what it adds to the famine in Shaanxi */
  sx: number
}
const DISASTERS: readonly Disaster[] = [
  { t: '陕北又报旱魃，饥民掘观音土充饥。', prov: '陕西', kind: '旱灾', sx: 1 },
  { t: '山西蝗虫蔽日，禾苗尽啮。', prov: '山西', kind: '蝗灾', sx: 0.5 },
  { t: '淮北大水，庐舍漂没。', prov: '南直隶', kind: '水灾', sx: 0 },
]
/** what else is told of them, for each strikes several times in a reign */
const TOLD: Readonly<Record<string, readonly string[]>> = {
  陕西: [
    '陕北久旱，井绳接了三回，提上来的是泥。',
    '陕北大旱，磨坊先卖了驴，后卖磨。',
    '陕北旱极，有村子夜里整村走空，灶灰还是温的。',
    '陕北旱，有人背着水缸赶路，缸是空的。',
  ],
  山西: [
    '山西飞蝗落在屋瓦上，夜里听着像雨。',
    '山西蝗过，地里只剩田埂；赶蝗的锣也敲破了。',
    '山西蝗灾，孩子拿口袋去捉，捉回来下锅。',
    '山西蝗群歇了一夜，压断了枣树枝。',
  ],
  南直隶: [
    '淮北大水，屋脊上拴着猪。',
    '淮北大水，渡船从县衙大堂前撑过。',
    '淮北大水，高地上的坟头站满了人。',
    '淮北大水，水退以后，各村先找自家的井。',
  ],
}
/** Nothing flies in the cold: what autumn left behind is felt then; and only ice drives a river out of its bed, for the flood of autumn
 * may be over. The report bears the name of the season that follows, so the cold begins with what autumn brings. */
const inTheCold = (): boolean => S.quarter > 2
const TOLD_IN_THE_COLD: typeof TOLD = {
  山西: [
    '山西秋蝗过后，仓底已经露了砖。地里翻出的蝗子，一斗一斗。',
    '山西地里到处是蝗子，孩子们一早去掘，一斗换半碗米。',
    '山西蝗后无草，牛先卖了，犁立在墙角落灰。',
  ],
  南直隶: [
    '淮北冰块塞了河道，水漫上岸又冻住，屋脊高出冰面三尺。',
    '淮北大水进村便结了冰，有人凿冰取自家井里的水。',
    '淮北冰块夜里撞开了堤，水又冻住，逃出来的人走着回去看了看屋顶。',
  ],
  蝗灾: [
    '{P}蝗后无草，放鸭的把鸭都卖了，竹竿还扛在肩上。',
    '{P}山脚掘出蝗子，县学停课三日，先生带着学生去掘。',
    '{P}秋蝗吃过的竹子立着枯了，风一过，满山是响声。',
  ],
}
/** the same of any province, where a court in the south hears of it */
const TOLD_THERE: Readonly<Partial<Record<DisasterKind, readonly string[]>>> = {
  旱灾: [
    '{P}大旱，塘底晒出一条旧年的沉船，孩子们在里头捉迷藏。',
    '{P}久旱，龙王抬出庙来晒了九日，漆都裂了。',
    '{P}旱，两村为一条渠守夜，守到后来，渠里没有了水。',
    '{P}旱，卖水的一担涨到三十文，自己舍不得喝。',
  ],
  蝗灾: [
    '{P}飞蝗过境，竹林一夜只剩竿。',
    '{P}起蝗，戏班停了戏，把锣鼓都借给村里赶虫。',
    '{P}闹蝗，鸭贩子把一船鸭都放进了田里，没有收钱。',
    '{P}蝗落得厚，渡口的船桨一划，划起来半桨虫。',
  ],
}
/** Nobody reads of a flood where the drought goes on. */
const GOES_ON = [
  '{P}{D}未息，报灾的纸用完了，县里拆了旧账册接着写',
  '{P}{D}又添了两县，差人报完，问自家那县在不在册上',
  '{P}{D}未息，逃出去的人捎信问几时能回，家里回信说，先别回',
  '{P}{D}未息，当铺贴出条子：不收锄头',
  '{P}{D}未息，勘灾的官照着册子去寻一个村子，没有寻着',
  '{P}{D}未息，来报灾的差人，路上换过两双鞋',
  '{P}{D}又重了一层，寺里的钟改作报丧用，一日敲不完',
  '{P}{D}未息，塾师只剩三个学生，先教他们认「粥」字',
  '{P}{D}未息，集照旧开，去的人是为了看看还有谁来',
  '{P}{D}未息，有人把门联揭下来收好，说明年再看贴不贴',
]
function possible(): readonly Disaster[] {
  if (!inSouth()) return DISASTERS.filter(({ prov }) => provHeld(prov))
  const ours = Object.keys(S.provinces).filter(obeys)
  return ours.map((prov) => ({ t: `${prov}亢旱蝗潦相继，流离载道。`, prov, kind: pick(['旱灾', '蝗灾'] as const), sx: 0 }))
}

export function strikeDisaster(report: Report): void {
  const foretold = S.flags.taizuFore
  delete S.flags.taizuFore
  if (S.flags._dySeason) return // one that was foretold is lost in the greater one
  if (foretold) {
    report.line(`${foretold.prov}之灾竟验——${foretold.kind}既至。太祖梦中之谶，不幸言中；所幸示警在先，有司已预为之备。`, 'warning')
    strike(foretold, report)
  } else if (S.flags._buff_fysh !== report.quarter && chance(odds())) strikeOrWarn(report)
  else enjoyCalm(report)
}

/** They seldom follow each other in two quarters. */
function odds(): number {
  const recent = _q4Now() - _q4(S.flags._disQ) <= 1
  return 0.28 * S.disasterRate * (hasTech('fanshu') ? 0.9 : 1) * (recent ? 0.45 : 1)
}

function strikeOrWarn(report: Report): void {
  const pool = possible()
  S.flags._disThisSeason = 0
  if (!pool.length) return
  const disaster = pick(pool)
  const { prov, kind } = disaster
  if (!S.talents.some(({ id }) => id === 'taizu') || S.flags.taizuWarnYear === S.year) return strike(disaster, report)
  S.flags.taizuWarnYear = S.year
  S.flags.taizuFore = disaster
  S.log.push(`太祖托梦·警${prov}`)
  report.line(
    `是夜，上梦太祖高皇帝御奉天殿，欲言不言，但指${prov}方向，喟然而叹。惊觉，漏下三鼓——先皇示警：${prov}恐有大祲（${kind}），来季即至。宜预囤粮备赈、先固其圉。`,
    'notice',
    [prov],
  )
}

const CALM = [
  '年成稍稔',
  '集上又有人卖小猪',
  '媒人开始走动',
  '瓦匠比棺材匠忙',
  '寄在外乡亲戚家的孩子，接回来几个',
  '磨坊夜里点了灯，门外还排着三头驴',
  '粮铺的伙计肯先开口了',
  '炊烟一日里多了一回',
]
function enjoyCalm(report: Report): void {
  if (S.shaanxi >= 2 || S.people >= 60) return
  gain(S, 'people', 2)
  delete S.flags._disThisSeason
  const struck = report.lines.flatMap(({ text, kind, tells, ids = [] }) =>
    kind === 'warning' && (tells === 'struck' || tells === 'plague' || text.startsWith('天')) ? [...ids, ...landsToldOf(text)] : [],
  )
  const stricken = Object.keys(S.provinces).filter((name) => provHeld(name) && (struck.includes(name) || hungry(name)))
  report.line(`${stricken.length ? `${firstOf(stricken)}之外，` : ''}今季少灾，${afresh('无灾', CALM)}（民心+2）。`, 'spared', stricken)
}

function strike({ t, prov, kind, sx }: Disaster, report: Report): void {
  const factor = (tlv('tian') >= 2 ? 0.8 : 1) * (hasTech('nongzheng') ? 0.85 : 1)
  const grief = hasTech('zushi') ? 0 : Math.max(1, Math.round(4 * factor) - (tlv('fu') >= 2 ? 1 : 0))
  const lost = fxText(change({ grain: -Math.round(32 * factor), people: -grief }))
  if (!southernScenario()) S.shaanxi = fmtN(Math.min(WORST_FAMINE, S.shaanxi + sx))

  const province = S.provinces[prov]
  const goesOn = inSouth() && isHeld(province) && disasterKind(province) === kind // the tales of the south tell how one begins
  if (isHeld(province)) {
    worsen(prov, province, kind, report)
    alarmPeople(province)
  }
  const standing = (isHeld(province) && disasterKind(province)) || kind
  const told =
    goesOn || standing !== kind
      ? `${afresh('灾未息', GOES_ON).replace('{P}', prov).replace('{D}', standing)}。`
      : inSouth()
        ? afresh(`灾 ${kind}`, (inTheCold() && TOLD_IN_THE_COLD[kind]) || [t, ...(TOLD_THERE[kind] ?? [])]).replace('{P}', prov)
        : toldInSeason(prov, t)
  const relieved = relievedNow(report.quarter).includes(prov)
  const notes = [lost, isHeld(province) && prov + (relieved ? '灾氛已炽' : SEND_HELP)].filter(Boolean).join('。') // nobody can relieve a lost province
  report.line(notes ? `${told}（${notes}）` : told, 'warning', [prov])
  if (relieved && isHeld(province)) report.line(`<span class="note">${prov}赈折已批，灾未息——可打开该省再点赈灾。</span>`, undefined, [prov])
  S.flags._disThisSeason = 1
  S.flags._disQ = report.quarter
}

export const SEND_HELP = '灾氛已炽，宜速赈抚'
function toldInSeason(prov: string, t: string): string {
  const cold = inTheCold() && TOLD_IN_THE_COLD[prov]
  return cold ? afresh(`冬灾 ${prov}`, cold) : afresh(`灾 ${prov}`, [t, ...(TOLD[prov] ?? [])])
}

const GRAVER = ['上回报灾的差人，这回没有再来', '县官先数灾户，数到后来，改数空屋', '里长把册子从头念到末页，应了三声', '村里的狗先走了，人跟在后头']
const RUIN: Readonly<Record<DisasterKind, string>> = { 旱灾: '赤地千里', 蝗灾: '赤地千里', 水灾: '田庐尽没', 疫疠: '十室九闭' }
function worsen(name: string, province: ProvinceRecord, kind: DisasterKind, report: Report): void {
  if (!province.disaster) {
    beginDisaster(province, kind, '中等')
  } else if (province.disasterLv === '中等') {
    province.disasterLv = '严重'
    ops._refugeeAdd(province, int(2, 4))
    const ruin = province.disaster.includes('震') ? '屋舍尽倾' : RUIN[disasterKind(province) ?? kind]
    const seen = afresh('巨祲', [`${ruin}，哀鸿遍野。天时不正，今岁犹未止`, ...GRAVER])
    report.line(`${name}灾情加剧——${province.disaster}连延成巨祲，${seen}。`, 'warning', [name])
  } else if (province.disasterLv !== '严重') {
    province.disasterLv = '中等'
    if (!disasterKind(province)) province.disaster = kind // of an old earthquake nobody speaks any more
  }
}

flagsHold({ taizuFore: record<Disaster>({ t: '', prov: '', kind: '旱灾', sx: 0 }, { kind: oneOf(...Object.keys(RUIN)) }) })
declare module '../../../core/state' {
  interface Flags {
    /** the last ordinary disaster, and whether there was one in the last settlement */
    _disQ: QuarterStamp
    _disThisSeason: 0 | 1
    /** foretold in a dream and due next quarter; the year of the last dream */
    taizuFore: Disaster
    taizuWarnYear: number
    /** the quarter that a lucky sign has blessed with good weather */
    _buff_fysh: QuarterStamp
  }
}
