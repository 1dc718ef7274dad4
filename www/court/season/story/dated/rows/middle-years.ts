import { marked } from '../../../../../core/marks'
import { gain, S } from '../../../../../core/state'
import { dominionOf, isGoverned } from '../../../../../realm/foreign/names'
import type { StoryEvent } from '../event'

// 1634 to 1639: foreign guns, a rival emperor, and what comes to a realm that has won Liaodong back.

export const MIDDLE_YEARS: readonly StoryEvent[] = [
  {
    id: 'hongyi',
    y: 1634,
    q: 2,
    title: '红夷大炮之议',
    from: '夏',
    needs: ['tangr'],
    settled: ['hongyi'],
    text: `泰西人汤若望进炮图，一门用铜三千斤，可击三里。礼部来争：此人推算日食，差了半刻。工部也来争：礼部推算的那次，差了两个时辰。
两部在阶下吵到掌灯。汤若望蹲在一旁，用炭条在砖上替他们重算了一遍，都错在同一个进位。`,
    choices: [
      {
        t: '开局铸炮，命泰西人督造',
        hint: '铜要从钱局里匀，钱局已经在哭',
        effect: { treasury: -40, army: 4, foreign: 3 },
        flags: { hongyi: 'zhu', done_tangrw: true }, // nor need he ask again
        result: {
          text: '四十万两，铸成二十门。试炮那日，靶子立在三里外，匠人跑去看，找到了坑，没有找到靶。工部正要上表称贺，库官拉住袖子问：炮子，是另外的价钱？',
        },
      },
      {
        t: '先令修历，炮事徐议',
        hint: '天上的事先弄准',
        effect: { treasury: -15, wenguan: 3, foreign: 4 },
        flags: { hongyi: 'li' },
        result: {
          text: '汤若望把下一次日食的时刻写好封起，交给骂他最凶的监官保管。到了那日，满局的人仰头看天，只有那位监官低头看信封。',
        },
      },
      {
        t: '夷器不可恃，却之',
        hint: '省下铜钱，也省下日后的解释',
        effect: { foreign: -2 },
        result: { text: '炮图退了回去，少了一张。兵部说没有见过。那年冬天，宁远的老炮手忽然会修炮架了。' },
      },
    ],
  },
  {
    id: 'mobeiCelue',
    y: 1635,
    q: 3,
    title: '残敌北徙之后',
    from: '秋',
    settled: ['mobeiCelue', 'mobeiJing'],
    if: () => marked('liaoRetaken'),
    text: () => `残敌${marked('jianzhouFallen') ? '退过兴安岭' : '退回建州老营'}，走得急，灶上还煮着半锅奶。追兵喝了，领兵官来奏：再追，要在雪里过冬；不追，明年他们会回来找锅。
两边山上站着各部的牧人，看了一整天。谁也没有下来，谁也没有走。`,
    choices: [
      {
        t: '遣使诸部，厚赐结好',
        hint: '绸缎十五车，换山上的人下来说话',
        effect: { treasury: -15, fanbu: 6, foreign: 4 },
        flags: { mobeiCelue: true },
        result: { text: '各部下山受赐，回赠马匹。使臣验马，有三匹烙着大明的官印，是萨尔浒那年丢的。牧人说，一直替你们喂着，草钱不要了。' },
      },
      {
        t: '移民实辽，筑堡屯田',
        hint: '辽东民心与城防俱增',
        effect: { grain: -25, treasury: -10, people: 2 },
        flags: { mobeiCelue: true },
        result: {
          text: '屯户拈阄分地，有人拈着旧战场，一犁下去，翻出半筐箭头。他挑去铁铺打了口锅，余下的铁，匠人给他打了一枚顶针。',
          fn: settleLiaodong,
        },
      },
      {
        t: '罢兵休息，与民更始',
        hint: '锅留在原处，人先回家',
        effect: { people: 4, army: 2 },
        flags: { mobeiCelue: true },
        result: {
          text: '兵散回乡。有个老卒推开家门，儿子不认得他，问找谁。他想了一路的话都忘了，只说：借碗水喝。水端出来，碗是他当年走时用的那只。',
        },
      },
    ],
  },
  {
    id: 'huangdi',
    y: 1636,
    q: 2,
    title: '皇太极称帝',
    from: '四月',
    needs: ['皇太极'],
    settled: ['liaoRetaken', 'jianzhouFallen'],
    flags: { qing: true },
    text: () => `皇太极在沈阳受尊号，改国号为清。${marked('koreaFreed') || dominionOf('朝鲜') ? '喀尔喀' : '朝鲜'}使臣不肯下拜，被人按着头，冠掉在地上。他挣起来，先把冠捡起，戴正，又被按了下去。
国书送到京师，礼部不敢拆。封皮上，两国的名字写得一般大。`,
    choices: [
      {
        t: '传檄天下，声罪致讨',
        hint: '檄文不贵，三十万两是随檄文去的犒军银',
        effect: { treasury: -30, people: 3, army: 3 },
        result: { text: '檄文抄了三千份，边军听完，领了银子，喊声传出十里。有一份流到沈阳，那边的读书人改正了两个典故，托商人送了回来。' },
      },
      {
        t: '留中不报，置之不理',
        hint: '不认，便不算有',
        effect: { wenguan: -3, foreign: -2 },
        result: { text: '国书原封退回。礼部要存档，却犯了难：一件没有发生的事，该收进哪个柜子？小吏把它垫了桌脚。桌子从此不晃。' },
      },
      {
        t: '遣人出关，探其虚实',
        hint: '十万两，买一双站在殿里的眼睛',
        effect: { treasury: -10, intel: 3, army: 1 },
        result: { text: '探子带回一张登基大典的站班图，谁在左，谁在右，画得分明。图上有一个位子空着，旁边注了三个字：说病了。' },
      },
    ],
  },
  {
    id: 'haifang',
    y: 1637,
    q: 2,
    title: '红夷窥海',
    from: '夏',
    settled: ['haifang'],
    if: () => S.seaOpen >= 2,
    text: `四条夹板船驶进虎门，自称英吉利，说来买糖。通事问要多少，他们先问炮台有多高。
巡海道送去两担糖拖着，一面派人去量自家的炮台。量完不敢写进奏报，只在禀帖背面画了一道线，高的那头是船。`,
    choices: [
      {
        t: '增筑沿海炮台',
        hint: '三十五万两，把那道线反过来画',
        effect: { treasury: -35, foreign: 2, intel: 2 },
        flags: { haifang: 'gu' },
        result: {
          text: '新台高出旧台一丈二。英吉利船隔着三里便落了帆，买糖六百担，付现银。船长走前问通事，这台子是几时有的。通事说：一直有，你上回没抬头。',
        },
      },
      {
        t: '遣水师巡洋',
        hint: '船要出去，人要晕几日',
        effect: { army: -2, foreign: 4 },
        flags: { haifang: 'xun' },
        result: { text: '水师绕着夹板船走，夹板船也绕着水师走，绕了九日，两边都断了淡水。第十日在同一处石缝接水，舀水的瓢只有一只，是我们的。' },
      },
      {
        t: '许其互市，抽分入官',
        hint: '糖价要涨，海图也要当心',
        effect: { treasury: 25, intel: -2 },
        flags: { haifang: 'shi' },
        result: { text: '抽分二十五万两，广州的糖铺添了伙计。船走以后，码头少了一个引水的老渔户。家里人说，红毛人请他去喝酒，工钱先给了三年的。' },
      },
    ],
  },
  {
    id: 'mobeiChaogong',
    y: 1637,
    q: 4,
    title: '漠北来朝',
    from: '冬',
    if: () => marked('liaoRetaken') && !isGoverned('喀尔喀蒙古'),
    text: `漠北三部遣使入贡，贡白驼一匹、白马八匹，按他们的规矩，这是最重的礼。
路上死了两匹马。使臣买了两匹灰的，用面粉刷白补上。进城那天下了雨夹雪。礼部站在门里，请问：收，还是不收？`,
    choices: [
      {
        t: '厚加赏赉，以怀远人',
        hint: '按白马八匹给赏',
        effect: { treasury: -20, fanbu: 6, foreign: 3 },
        result: { text: '礼单上写「白马八匹」，一字未改。使臣捧着赏赐，耳根红到脖子。开春边关来报，有人牵着两匹真的白马，已经在路上走了四十天。' },
      },
      {
        t: '照例赐宴给赏',
        hint: '不多给，也不多问',
        effect: { treasury: -8, fanbu: 3 },
        result: { text: '席上谁也没有提那场雪。喂马的校尉给两匹灰马多添了一把豆，说它们这一路，担着别的马没有担的心。' },
      },
      {
        t: '却其贡，令自归',
        hint: '省下赏银，也省下客人',
        effect: { fanbu: -2 },
        result: { text: '使臣牵着九匹牲口往回走。走到头一条没有结冰的河，他停下来，把那两匹灰马身上剩的面粉，慢慢洗干净了。' },
      },
    ],
  },
  {
    id: 'chaoxianShien',
    y: 1638,
    q: 1,
    title: '朝鲜谢恩',
    from: '春',
    if: () => marked('koreaFreed') && (dominionOf('朝鲜')?.status ?? 'vassal') === 'vassal',
    text: `朝鲜谢恩使进京，表文四千字，一路谢到了万历年间。
使臣另带来一小包菜籽，说当年天兵埋锅造饭的地方，年年自己长出萝卜，像是山东的种。国王想在那里开个市，先来问问，萝卜算哪一国的？`,
    choices: [
      {
        t: '开义州互市',
        hint: '两岸的船都少跑半程空的',
        effect: { foreign: 3, fanbu: 2, treasury: 15 },
        result: { text: '义州开市，头一日收税三两，三两都是萝卜税。到了年底，十五万两。朝鲜人管那萝卜叫「忘了带走的」。' },
      },
      {
        t: '优诏褒答，不及互市',
        hint: '话要好听，纸要厚',
        effect: { foreign: 4 },
        result: { text: '使臣捧诏而归，满朝称体面。菜籽留下了，种在先农坛边上。秋天祭农，礼官绕着它走，走出了一条小路。' },
      },
    ],
  },
  {
    id: 'liaohaiTrade',
    y: 1639,
    q: 2,
    title: '辽海榷场之请',
    from: '夏',
    if: () => marked('liaoRetaken') && S.seaOpen >= 2,
    text: `金州、盖州、海州同日上疏，都请设榷场，都说自家港口水最深。工部派人去测，发现三处的测绳一样长，结的扣不一样密。
船商等不及，已经在沙滩上做起买卖，秤是跟龙王庙借的。庙祝也有一疏，请给龙王抽一分。`,
    choices: [
      {
        t: '三处并开',
        hint: '货多，生面孔也多',
        effect: { treasury: 30, fanbu: 3, intel: -2 },
        result: { text: '三十万两税银入库，验出一成是假的，假得整齐。顺着银子查到一家铺子，掌柜捧出税票：造这个，也纳了税。' },
      },
      {
        t: '先开一处试行',
        hint: '哪一处，让测绳说了算',
        effect: { treasury: 12, fanbu: 1 },
        result: { text: '工部自带绳子去，选了金州。另两处的商人连夜搬家，把自家码头的石阶也起走了。到金州一铺，水深刚好够了。' },
      },
      {
        t: '不许',
        hint: '沙滩上的人自会散',
        effect: { fanbu: -1 },
        result: { text: '沙滩上的人散了，天黑又来。庙祝追着讨那杆秤，追了半年，追成了牙行的合伙人。' },
      },
    ],
  },
]

function settleLiaodong(): void {
  const liaodong = S.provinces.辽东
  if (!liaodong) return
  liaodong.morale ??= 50
  liaodong.fort ??= 6
  gain(liaodong, 'morale', 8)
  gain(liaodong, 'fort', 1, 10)
}
