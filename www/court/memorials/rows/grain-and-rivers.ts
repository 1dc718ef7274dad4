import { marked } from '../../../core/marks'
import { loss } from '../../../core/state'
import type { MemorialRow } from '../row'

// The rice of the south on its way north, and the rivers that carry it or drown it.
export const GRAIN_AND_RIVERS: readonly MemorialRow[] = [
  {
    id: 'canal',
    from: '工部·河道总督',
    title: '浚河通漕疏',
    settled: ['haiYun'],
    place: '京师(北直隶)',
    text: '运河岁浚，挑泥堆在两岸，夏雨一过，尽归河中，来年再挑，夫头岁岁有工可领。请发四十万两，一次挑尽，弃泥三里之外；令沿河大户出夫，十五万可办；田主不愿泥占其田，已告到府里。有老河夫指着泥中一只青花碗，说是老相识：他在此挑泥三十年，挑出它三十回。',
    choices: [
      {
        t: '发四十万，挑尽弃远',
        effect: { treasury: -40, grain: 15, people: 2, flag_canalDone: true },
        hint: '头一帮漕船过得顺；那只碗，许他带回家',
      },
      {
        t: '大户出夫，官给其半',
        effect: { treasury: -15, grain: 8, gentry: -4, people: -2, flag_canalDone: true },
        hint: '大户出了佃户，佃户出了力',
      },
      { t: '照旧岁挑，先过今年', effect: { treasury: -10, grain: 4 }, hint: '碗放回原处，明年再见' },
    ],
  },
  {
    id: 'canal2',
    from: '工部·河道',
    title: '河工岁额疏',
    settled: ['haiYun'],
    place: '京师(北直隶)',
    if: ({ grandEvent }) => marked('canalDone') && grandEvent?.id !== 'huanghe',
    text: '河浚之后，岁修需银十万两；部中欲派民夫代之，或竟裁去，得八万两归库，说河既通了，修它做什么。臣驳不倒，河上近来确实无事。因调三闸险情簿细看：两闸满纸抢险，闸官俱已升去；一闸三年空白，船行如常。那名闸官去年罚俸，罪名是懒于记载。',
    choices: [
      { t: '岁给十万，赏空白之闸', effect: { treasury: -10, grain: 6, wenguan: 2 }, hint: '无事也算一功，做事的官都听见了' },
      { t: '派沿河民夫，不给工银', effect: { people: -4, grain: 2 }, hint: '河有人修，田没人种' },
      { t: '河既已通，裁额归库', effect: { treasury: 8, grain: -4, people: -2 }, hint: '八万两进库；险情簿就要写满了' },
    ],
  },
  {
    id: 'grainSea',
    from: '户部·漕运',
    title: '海运试粮议',
    settled: ['haiYun', 'haizhuanDone'],
    place: '京师(北直隶)',
    text: '议以海船试运漕米，需银十八万两。主事者荐一舵工，年七十，目盲，以绳坠蜡取海底之泥，尝之便知船在何处。漕官言国计不可付于瞎子之舌，遂当堂试之，两碗皆中。漕官暗将闸底河泥换进第三碗。他尝罢，说这不是海，是临清闸下。又咂了咂：怪了，泥里怎么有米？',
    choices: [
      { t: '发十八万，由他引船试运', effect: { treasury: -18, grain: 16 }, hint: '米到得早，瞎子认得路' },
      { t: '先试小船数只，沿岸而行', effect: { treasury: -10, grain: 6 }, hint: '看得见岸，漕官也放心' },
      { t: '仍走运河，先淘闸底', effect: { grain: 3, wenguan: -2 }, hint: '淘得三万石；临清有人告病' },
    ],
  },
  {
    id: 'caoliang',
    from: '漕运总督',
    title: '漕船漂没疏',
    settled: ['haiYun'],
    text: '某帮原造漕船三十二艘，历年报沉四十一艘，现在河上行走者，三十艘。沉一艘，销一艘之米。发二十五万两补足船米，可清积亏；令厂卫沿河查之，可追十五万石；运官言风涛无情，穷究则无人敢运。臣逐号细核，有名「永安」者一艘，沉过五回，昨日方从臣船边驶过。',
    choices: [
      {
        t: '发二十五万，补船补米',
        effect: { treasury: -25, grain: 25, people: 2 },
        leak: 'half',
        hint: '二十五万石上路；银子过了水，难免也沉一些',
      },
      { t: '厂卫沿河，逐船点验', effect: { intel: -2, grain: 15, wenguan: -2 }, hint: '沉船一艘艘浮起来，运官的同年不悦' },
      { t: '风涛无情，准其销米', effect: { grain: -10 }, hint: '十万石又沉一回' },
    ],
  },
  {
    id: 'hejue',
    from: '工部·河道总督',
    title: '黄河堤防疏',
    place: '河南',
    if: (s) => s.year >= 1633,
    text: '验堤旧法，凿孔灌水，不渗者为坚。臣行未决之堤一百四十里，凿孔八十，孔孔水满不渗，正拟具疏报功。末一孔，役夫手重，多凿了一寸，凿出半只瓦坛。回头再看，孔孔有坛。大修需五十万两，择要修之，二十万。部臣诘问何以前年验得坚固，臣只能奏明：这一百四十里，坛子都是好坛子。',
    choices: [
      {
        t: '发五十万，通堤大修',
        effect: { treasury: -50, grain: 20, people: 2, flag_hegong: 1 },
        leak: 'half',
        hint: '堤下的人敢把种子拿出来；五十万两里，也要防着坛子',
      },
      { t: '择要修之，先去瓦坛', effect: { treasury: -20, people: 1 }, hint: '二十万两，险处今夜睡得着' },
      { t: '着沿河绅民，自守其段', effect: { people: -4, gentry: -2 }, hint: '各守一段，夜夜听水' },
    ],
  },
  {
    id: 'caohai',
    from: '漕运总督',
    title: '漕粮改海议',
    place: '京师(北直隶)',
    text: '漕粮改由海运，岁省脚费二十五万两，粮早到两月。惟运河两岸，漕军纤夫十二万口，世代吃这一条绳。或请半改半留；或请勿改，脚费只当十二万口的饭钱。臣草疏未毕，纤夫推一老者来见，说众人都听明白了，愿给朝廷出力，只求大人示下：船走海里，小人们走哪一边？',
    choices: [
      { t: '尽改海运，裁撤纤夫', effect: { treasury: 25, grain: 10, people: -5 }, flag: 'haiYun', hint: '二十五万两进库，十二万口站在岸上' },
      { t: '半走海，半走河', effect: { treasury: 10, grain: 4, people: -2 }, hint: '省十万两，绳子细了一半' },
      { t: '河运如旧，纤绳勿断', effect: { people: 2, grain: -4 }, hint: '他们有路走；四万石米吃在路上' },
    ],
  },
  {
    id: 'v250_yunliang',
    from: '漕运总督',
    title: '漕丁工食疏',
    settled: ['haiYun'],
    if: (s) => s.grain < 60,
    text: '漕船到仓，短米四万石。拿运丁讯之，供称工食三年未发，船上别无他物，饿了只好煮米。补发工食十八万两，则此米可保；不发，仍照此数短少。户部言盗米者当斩，岂有反给银之理。臣往舱底起赃，得借条一捆，升合俱全，人人按了手印，末了都写着：发了工食便还。',
    choices: [
      { t: '补发工食，借条作废', effect: { treasury: -18 }, hint: '今年不短那四万石' },
      {
        t: '工食无银，照数销米',
        effect: {},
        hint: '粮-4万石；借条又厚了一指',
        fn: (s) => loss(s, 'grain', 4),
      },
    ],
  },
]
