import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { embolden } from '../../../military/raids/later-jin'
import { bearHonours, honoursOf } from '../../../officials/register/afar'
import { cvAdd } from '../../../officials/register/career'
import { seaLord } from '../../../officials/register/sea-lord'
import { isGoverned } from '../../../realm/foreign/names'
import type { MemorialRow } from '../row'
import { newLand } from './new-lands'

// Those who come by sea, and those who come on horseback.

const zhengInMin = (): boolean => ops.zhengInMin?.() ?? true
const taiwanOurs = (): boolean =>
  !!(newLand('台湾') ?? newLand('台湾府')) || marked('taiwanRetaken', '_war_taiwanw') || !!ops._warFinished?.('taiwanw')

/** The higher rank takes the place of the lower. */
function ennoble(rank: string): void {
  const lord = seaLord()
  if (!lord) return
  bearHonours(lord, [...honoursOf(lord).filter((title) => !title.includes('都督')), rank])
  cvAdd(lord, `输银助饷，加${rank}衔`)
}

export const SEA_AND_NEIGHBOURS: readonly MemorialRow[] = [
  {
    id: 'coast',
    from: '福建巡抚',
    title: '海商与红毛夷',
    settled: ['haijinChi'],
    if: (s) => s.seaOpen < 2 && !taiwanOurs() && zhengInMin(),
    text: '红毛夷据大员筑城，收糖与鹿皮；海商往来其间，船船插郑芝龙令旗，一旗银三千两，国库不见一文。若官给其旗，按船抽税，岁可得四十五万两。闽中士绅言华夷杂处，必生事端，不如片帆不出。臣正草此疏，芝龙差人送来令旗一面，附言：巡抚坐船若出海，也插上为妥。',
    choices: [
      { t: '按船抽税，旗归官给', effect: { treasury: 45, foreign: 4, wenguan: -3 }, flag: 'haijinChi', hint: '银子进了国库，礼部进了谏章' },
      { t: '申严海禁，片帆不出', effect: { wenguan: 3, foreign: -2 }, hint: '士绅安心，令旗涨到五千两' },
      { t: '委芝龙代收，分成入官', effect: { foreign: 2, treasury: 15, army: -2 }, ends: 1, hint: '十五万两到岸，水师往后看谁的旗' },
    ],
  },
  {
    id: 'borderTrade',
    from: '兵部·户部',
    title: '北边马市积弊疏',
    place: '宣府',
    text: '北边马市，彼以老马锉齿充壮，我以窄布抽丝充匹，彼此心知，相安二十年。今岁有一牧人，牵来真正好马，市吏翻遍价册，无价可付，只得牵回。臣等请发二十万两，布足尺，马验口，重立市规。户部以为弊在两边，便是公平，何必花钱买吃亏。那匹马，听说另有人买去，给的是足尺的布。',
    choices: [
      { t: '布足尺，马验口，重立市规', effect: { treasury: -20, fanbu: 5, army: 2 }, ends: 1, hint: '下回牵来的好马，有价可付' },
      { t: '只验马口，布照旧尺', effect: { treasury: -6, fanbu: -2, army: 1 }, hint: '我们不吃亏了，他们也看得出来' },
      { t: '今岁停买，市本归库', effect: { treasury: 10, fanbu: -6 }, hint: '窄布存在库里，越存越窄' },
    ],
  },
  {
    id: 'koreaAid',
    from: '礼部·兵部',
    title: '朝鲜请援疏',
    if: (s) => !marked('koreaFreed', 'liaoRetaken') && !newLand('朝鲜') && s.forces.qing?.men > 0,
    text: '朝鲜使臣微服渡海，国书藏于粮袋，纸尾年号空着：出境时不敢写。到馆先借笔墨，恭恭敬敬填上本朝年号。求银二十万两、粮十万石，能出兵则更感戴。兵部言自顾不暇，远水难救近火。使臣听罢，求将国书暂且发还，说若无援兵，那几个字，可否容他刮去。',
    choices: [
      { t: '给银给粮，助其自守', effect: { treasury: -20, grain: -10, foreign: 6, fanbu: 3 }, hint: '那几个字，他晾干了才收起来' },
      { t: '发兵渡海，为之声援', effect: { army: 2, treasury: -35, energy: -6, foreign: 4 }, hint: '三十五万两送兵过海，使臣在船头引路' },
      { t: '温言遣之，国书发还', effect: { foreign: -6 }, hint: '他借了一把小刀' },
    ],
  },
  {
    id: 'navyZheng',
    from: '福建巡抚',
    title: '郑芝龙乞加衔疏',
    if: () => zhengInMin() && !seaLord()?.jue, // an earl stands above every rank
    text: '郑芝龙愿输三十万两，乞加左都督衔。礼臣言名器不可市易，况其旧日行径，海上无人不知。这话不错；海上无人敢不听他，也不错。前日红毛船主来谒，问他现居几品。芝龙指着巡抚衙门说：还在谈价。臣那时，正坐在屏风后面。',
    choices: [
      {
        t: '准加左都督，输银如约',
        effect: { treasury: 30, foreign: 4, army: -2, wenguan: -3 },
        ends: 1,
        hint: '价谈成了；别的总兵也来问价',
        fn: () => ennoble('左都督'),
      },
      {
        t: '加署都督佥事，输银减半',
        effect: { treasury: 12, foreign: 2 },
        hint: '还了个价，他也应了',
        dis: () => (seaLord()?.jiaxian?.includes('都督佥事') ? '此衔前已加过，他要的是左都督。' : ''),
        fn: () => ennoble('都督佥事'),
      },
      { t: '名器不鬻，赐银慰之', effect: { wenguan: 3, foreign: -3, treasury: -5 }, hint: '礼臣称善，海上的旗没有换' },
    ],
  },
  {
    id: 'coastPirate',
    from: '福建·浙江',
    title: '闽浙倭船会掠疏',
    if: (s) => s.seaOpen < 2,
    text: '两省合报：海寇勾连倭船，掠沿海十七村。抚臣请发二十五万两增舟师；商人言彼等本是船工，领不到船引，才入了伙；开一口互市，来的便是客。近日官军擒真倭四十名，髡首跣足，言语不通，例当献捷。解送途中，路旁有妇人唤儿吃饭，四十人里，三十七人回了头。',
    choices: [
      { t: '增置舟师，出洋会剿', effect: { treasury: -25, army: 3, foreign: -2 }, hint: '船多了，抓来的还是会回头' },
      { t: '许泊一口，货尽即回', effect: { treasury: 10, foreign: 3, wenguan: -4 }, ends: 1, hint: '客人来了，礼部说那是贼' },
      { t: '沿海徙村，坚壁以待', effect: { people: -4, foreign: -1 }, hint: '无村可掠，也无人唤儿吃饭' },
    ],
  },
  {
    id: 'tributeKorea',
    from: '礼部',
    title: '朝鲜贡使愆期疏',
    settled: ['koreaFreed', '_siyiHist_1637_朝鲜'],
    if: () => !newLand('朝鲜'),
    text: '朝鲜贡使愆期九月。海上遇风，三船发而一船至；人参泡胀，纸札成浆，惟表文裹油布七层，一字未湿。礼科请罚其回赐，以正朝贡之期，岁省六万两。臣等启表，第一句写着：「谨依常期，来朝天子。」使臣跪在一旁，鞋还在滴水。',
    choices: [
      { t: '优加回赐，恤其溺者', effect: { foreign: 6, treasury: -8 }, hint: '八万两，晾干两船人的名字' },
      { t: '愆期有罚，回赐减给', effect: { treasury: 6, foreign: -2 }, hint: '省六万两；明年海上还是那阵风' },
      { t: '御前赐宴，给船送归', effect: { energy: -4, foreign: 4, treasury: -12 }, hint: '陛下陪一餐，使臣换了干鞋' },
    ],
  },
  {
    id: 'mongolMarket',
    from: '兵部·互市',
    title: '察哈尔增赏疏',
    place: '宣府',
    if: (s) => !marked('chahar') && !newLand('察哈尔部') && !s.siyi?.察哈尔部?.fallen,
    text: '察哈尔来索增赏，开单二十二万两，内有已故台吉十一人，仍各领一份。部议照单核减，死者除名，于理极正。来使却说：草原上死人记性好，不给，托梦要马。臣等相顾而笑。他等臣等笑完，又说：别家的汗也给赏，不问死的，只问活的有多少、会不会射箭。',
    choices: [
      { t: '照单全给，死活不论', effect: { treasury: -22, fanbu: 6, foreign: 2 }, hint: '十一位故人都领到了，今夜不必托梦' },
      { t: '温语答之，照旧额给', effect: { fanbu: -2, energy: 1 }, hint: '来使喝完茶，没有再讲梦' },
      { t: '停其赏额，绝市示威', effect: { treasury: 8, fanbu: -5, enemyRate: 0.03 }, hint: '省八万两，会射箭的投了别家' },
    ],
  },
  {
    id: 'yuchuan',
    from: '福建巡抚',
    title: '市舶设关丈抽疏',
    if: (s) => s.seaOpen >= 2,
    text: '海禁既开，洋船日至。关吏以船宽定税，宽一尺，加银若干。不出一年，新船造得又窄又高，下水九艘，翻了九艘。船主说翻一船货，还抵不过宽一尺的税。丈抽足额，岁可十八万两；按货估税，只得八万，然船能平安到岸。昨又翻一艘，关吏驾小船去救，先量了宽。',
    choices: [
      { t: '设关丈抽，足额征之', effect: { treasury: 18, foreign: -2, people: -1 }, hint: '税银很稳，船不稳' },
      { t: '按货估税，不问船宽', effect: { treasury: 8, foreign: 2 }, ends: 1, hint: '船胖了，到岸的也多了' },
      { t: '且免新税，俟商路熟', effect: { people: 1, energy: 1 }, hint: '今年谁也不必量' },
    ],
  },
  {
    id: 'liuxiang',
    from: '福建巡抚',
    title: '请剿刘香疏',
    if: (s) => s.year >= 1631 && s.seaOpen >= 2 && zhengInMin(),
    text: '海寇刘香截掠商船，郑芝龙请饷十五万两，愿往擒之。或言宜用官军，费虽二十五万，权不下移。臣至其家议事，见中堂供着当年十八人结义牌位，刘香之名，已用红纸糊住。臣默数一过，糊去的共十六个。剩下的一个是芝龙，一个上月病了。',
    choices: [
      { t: '给饷十五万，委其进剿', effect: { treasury: -15, foreign: 3, army: 2 }, ends: 1, hint: '十五万两上船，牌位将只剩一个名字' },
      { t: '自发舟师，不假其手', effect: { treasury: -25, army: -2, foreign: -1 }, ends: 1, hint: '官军认得海，海不认得官军' },
      { t: '给银八万，令刘香远避', effect: { treasury: -8, foreign: -3 }, hint: '他收了银子，说明年再避一回' },
    ],
  },
  {
    id: 'qiangong',
    from: '礼部·鸿胪寺',
    title: '朝鲜复贡疏',
    if: (s) => s.year >= 1630 && (newLand('朝鲜')?.status ?? (marked('koreaFreed') && 'vassal')) === 'vassal',
    text: '朝鲜贡道复通。使臣进会同馆，不看正房，径入东三间，俯身从床板下摸出一把算盘，说是其父上回来时落下的。又请勿拨动，珠子停在当年回赐之数上：十五万两，其父算了一路，没有等到。户部言旧账无凭。那把算盘，珠子倒是一颗不少。',
    choices: [
      { t: '照算盘给赐，了其旧账', effect: { treasury: -15, foreign: 5 }, ends: 1, hint: '他把珠子一颗一颗拨回去' },
      { t: '回赐如常，设宴叙旧', effect: { foreign: 2 }, hint: '酒喝了，算盘他带走' },
      { t: '免赐互市，各取所需', effect: { foreign: 1, treasury: 5 }, hint: '五万两税银；算盘有了新用处' },
    ],
  },
  {
    id: 'v250_haike',
    from: '福建巡抚',
    title: '海寇乞降疏',
    if: (s) => !s.nmMode && !s.nanming && s.year >= 1628 && !marked('zhengFu') && zhengInMin(),
    text: '海寇首领某乞降，愿输商税十二万两。降书之后附履历一纸：劫官船十一次，未伤一官；捡得官印九颗，逐颗开列，今随书缴还。将吏以为贼性难驯，请发十五万两剿之。臣将履历示郑芝龙，问其言可信否。芝龙看罢，说文字平常，比他当年写的差得远。',
    choices: [
      {
        t: '准降授职，商税如约',
        effect: { treasury: 12, foreign: 3 },
        hint: '九颗官印归位，海上少一面黑旗',
        fn: (s) => {
          s.flags.zhengFu = 1
        },
      },
      {
        t: '贼性难驯，发舟师剿之',
        effect: { treasury: -15, army: -2, foreign: -2 },
        hint: '他那张履历，又要添几行',
        fn: (s) => {
          s.flags.zhengFu = 'war'
        },
      },
    ],
  },
  {
    id: 'v250_huaiyou',
    from: '礼部·主客司',
    title: '漠南诸部请市疏',
    place: '宣府',
    if: () => !marked('jianzhouFallen') && !isGoverned('察哈尔部'), // they live there
    text: '漠南诸部遣使乞在宣府开市，不带马，只带来半块官茶。茶是十年前赏的，部中有大事才刮一点煮水，今已刮薄，印着「大明」二字的一面还留着。开市给赏，需十二万两。边臣言彼贫我亦贫，今日给茶，明日要铁。使臣说，刮到字就不刮了，要拿回来给天朝看。',
    choices: [
      { t: '准其开市，厚给茶布', effect: { treasury: -12, foreign: 6 }, ends: 1, hint: '他们带走整块的茶，半块仍收着' },
      { t: '岁许一市，量给茶布', effect: { treasury: -5, foreign: 2 }, ends: 1, hint: '一年煮一回，也还有味' },
      {
        t: '闭关不纳，给粮遣归',
        effect: { foreign: -5 },
        hint: '敌势+3%；往东的路上，另有人请喝茶',
        fn: () => embolden(0.03),
      },
    ],
  },
]

declare module '../../../core/state' {
  interface Flags {
    /** the last pirate chief has submitted, or is hunted */
    zhengFu: 1 | 'war'
  }
}
