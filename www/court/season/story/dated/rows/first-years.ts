import { ops } from '../../../../../core/ops'
import { inSouth } from '../../../../../core/reign/south'
import { S } from '../../../../../core/state'
import { vacateOffice } from '../../../../../officials/register/leaving'
import { serves } from '../../../events/tables/present'
import { plays } from '../../who-is-there'
import type { StoryEvent } from '../event'
import { dies } from '../people-and-units'

// 1629 to 1633: the island commander, the southwest, a fort, a chicken, a caravan, the Dutch, the crown's land.

export const FIRST_YEARS: readonly StoryEvent[] = [
  {
    id: 'shuangdao',
    y: 1629,
    q: 2,
    title: '督师密疏 · 东江之事',
    from: '六月',
    needs: ['mao', 'yuan'],
    settled: ['liaoRetaken', 'maoFate'],
    if: () => plays('mao') && serves('yuan'),
    text: `袁崇焕密疏：东江岁报兵二十万，点得两万八千。他已备下一条船、十二条罪，只等一道密旨，先斩毛文龙。
随疏附来毛文龙的请饷单，要的是二十万人的衣鞋。单子背面有一行他亲笔的小字：岛上孩子，也算一个。`,
    choices: [
      {
        t: '密旨准行，许先斩后奏',
        hint: '袁崇焕忠+10。东江从此没有毛帅',
        effect: { army: 4, authority: 2, enemyRate: 0.04 },
        loy: { yuan: 10 },
        flags: { maoFate: 1 },
        result: {
          text: '毛文龙跪在双岛的沙上，听到第十二条，抬头说：这条不实。剑已经落了。接管的人点兵，点到两万八千停住。队伍后头还站着一大群，不在册上，都没有鞋。',
          fn: () => dies('mao', '伏诛'),
        },
      },
      {
        t: '切责毛文龙，仍留镇东江',
        hint: '袁崇焕忠-5。衣鞋先发十万两',
        effect: { enemyRate: -0.02, wenguan: 2, treasury: -10 },
        loy: { yuan: -5 },
        flags: { maoFate: 1, maoKept: 1 },
        result: {
          text: '毛文龙望阙叩头，领了衣鞋，当月便袭了北兵一处粮台。报捷的塘报里，斩首写作三千。袁崇焕转呈时夹了一张条子：臣数过，是三十。臣也承认，粮台是真烧了。',
        },
      },
      {
        t: '召毛文龙入京，赐第养闲',
        hint: '一座宅子，换一座岛',
        effect: { treasury: -15, army: -2, enemyRate: 0.02 },
        flags: { maoFate: 1 },
        result: {
          text: '毛文龙住进东城，院里有口小池。他叫人在池心堆了个土岛，插上旗，每日坐上去晒太阳。巡城御史参他私设营寨，来查，发现旗上写的是「内有鱼」。',
          fn: retireMao,
        },
      },
    ],
  },
  {
    id: 'shean',
    y: 1630,
    q: 1,
    title: '奢安余烬',
    from: '正月',
    settled: ['sheAn'],
    text: `水西还守着十一座山寨。贵州官军围了五个月，寨里断盐，派人下山来买。
抚按奏：买盐的和围山的，在同一家铺子排队，彼此点头。铺主来衙门请示，这盐，是卖，还是不卖？`,
    choices: [
      {
        t: '增兵进剿，断其盐路',
        hint: '山路窄，三十万两要靠人背上去',
        effect: { treasury: -30, army: -4, people: 2 },
        flags: { sheAn: 'jiao' },
        result: { text: '寨破那日，盐罐里还剩一个底。领兵官尝了尝，掺着一半灶灰。报销军费，头一项也是买盐，价钱比寨里付的贵一倍。' },
      },
      {
        t: '许其归降，仍授土职',
        hint: '一方新印，十万两抚银',
        effect: { treasury: -10, fanbu: 3 },
        flags: { sheAn: 'fu' },
        result: { text: '安氏下山受印，跪完起来，先问盐价。铺主连夜把门板漆了，写上「官民同价」。漆没有干，两边的人已经把袖子都蹭黑了。' },
      },
      {
        t: '暂撤围兵，听其自守',
        hint: '不费一钱，也不了一事',
        effect: {},
        flags: { sheAn: 'mi' },
        result: { text: '围兵撤了，山上也不再放箭。只有那家铺子生意冷清。铺主托人进京打听：朝廷几时再围？' },
      },
    ],
  },
  {
    id: 'dalinghe',
    y: 1631,
    q: 3,
    title: '大凌河急报',
    from: '八月',
    needs: ['zud', 'sun'],
    settled: ['liaoRetaken'],
    text: `大凌河城只筑了一半，北兵已到。祖大寿带着一万四千人困在里面，修城的工匠、卖饼的商贩也在内。
围到月底，有人泅水出来送信，说马吃完了。油纸里另夹一张小条，是祖大寿给锦州裁缝的：冬衣不必照旧尺寸，改小三寸。`,
    choices: [
      {
        t: '发锦州援军，不计代价解围',
        hint: '六十万两，买一条进城的路',
        effect: { treasury: -60, army: -8 },
        risk: {
          rate: 0.55,
          win: {
            text: '援军撕开南面。祖大寿走出城门，腰带在身上绕了两圈。他先去找那个裁缝，说条子作废，照旧尺寸做，朝廷来人了。',
            effect: { army: 4, people: 2 },
            loy: { zud: 10 },
            flags: { dalingheFreed: true },
          },
          lose: {
            text: '援军折在小凌河。城上的人听着炮声近了，又听着炮声停了。当夜祖大寿把自己那份汤推给一个还会哭的孩子，说：哭得响些，让外头知道有人。',
            effect: { army: -10, people: -4 },
            loy: { zud: -6 },
          },
        },
      },
      {
        t: '固守宁远，弃大凌河',
        hint: '祖大寿忠-8。城里的人还在数援军的日子',
        effect: { army: -3, people: -2 },
        loy: { zud: -8 },
        result: {
          text: '旨意送不进城，绑在箭上射了进去。祖大寿看完，把箭留下，说箭杆还能烧火。后来他诈降脱身，走回锦州，一句也没有提那道旨。裁缝量他的腰，比条子上又小了两寸。',
        },
      },
      {
        t: '出内帑募死士，夜袭敌营',
        hint: '赏银先发一半，另一半回来领',
        effect: { neichu: -25 },
        risk: {
          rate: 0.5,
          win: {
            text: '三百人夜里摸进敌营，烧了云梯，趁乱带出七百个活口。天亮发另一半赏银，少了四十一人来领。那四十一份，由出城的人自己走着，送到各家门口。',
            effect: { army: 3, people: 3 },
          },
          lose: {
            text: '有个死士不肯把赏银留下，说揣着沉，走得稳。第二天，北营有人拿新铸的官银换酒。银子上的牙印，是他娘咬的。',
            effect: { army: -4 },
          },
        },
      },
    ],
  },
  {
    id: 'wuqiao',
    y: 1632,
    q: 1,
    title: '吴桥兵变',
    from: '正月',
    needs: ['孔有德'],
    settled: ['liaoRetaken', 'maoKept'],
    text: `孔有德领兵援辽，走到吴桥，断粮三日。一个兵捉了乡绅家一只鸡，被箭穿了耳朵，游营示众。当夜全军反了。
叛军回头破了登州，得红夷大炮二十余门，还有一整营会铸炮的匠人。山东抚按来疏，请兵请饷。那家乡绅也有一疏，请赔鸡。`,
    choices: [
      {
        t: '调关宁铁骑入山东，克期平叛',
        hint: '要的是一支肯打自己人的兵',
        cond: {
          key: 'army',
          gte: 60,
          pass: {
            text: '登州克复。孔有德抢船出海，带走一半炮匠。留下的一半在校场点名，点到手艺最好的那位老师傅，没有人应。他的徒弟说，师傅昨夜回来过，把火候口诀留在了灶台上。',
            effect: { army: -6, people: 3, enemyRate: 0.03 },
          },
          fail: {
            text: '官军围城，围得稀松。城下的兵也三个月没有见过饷，夜里和城上的人对骂，骂着骂着，一同骂户部。叛军从水门登船，炮和匠人，一件不少。',
            effect: { army: -8, foreign: -3, enemyRate: 0.05 },
          },
        },
      },
      {
        t: '遣使招抚，赦其前罪',
        hint: '山东士绅不答应，尤其是养鸡的那家',
        effect: { gentry: -4 },
        risk: {
          rate: 0.45,
          win: {
            text: '孔有德缴还登州，跪着递上兵册。点验时多出一人，就是捉鸡的那个兵，耳朵上还穿着箭杆。他问：这个，现在可以拔了么？',
            effect: { army: 2 },
            flags: { kongStayed: true },
          },
          lose: {
            text: '招抚的官进了登州，叛军请他吃鸡。吃完，把他绑在船头，一同过海去了。',
            effect: { army: -8, foreign: -3, enemyRate: 0.05 },
          },
        },
      },
      {
        t: '胁从不问，只诛首恶',
        hint: '告示好写，难在叫城上的人读到',
        risk: {
          rate: 0.6,
          win: {
            text: '告示贴出三日，夜夜有人缒城回家。第四日孔有德升帐点兵，帐下只剩一个鼓手。鼓手说，他也想走，鼓太大，缒不下去。',
            effect: { people: 2, army: -2 },
            flags: { kongStayed: true },
          },
          lose: {
            text: '告示射进城里，叛军抢着看，可惜没有几个识字。孔有德接过来，替大家念：一个不留。',
            effect: { army: -6, enemyRate: 0.04 },
          },
        },
      },
    ],
  },
  {
    id: 'jinshang',
    y: 1632,
    q: 4,
    title: '晋商通敌案',
    from: '冬',
    settled: ['jinClosed', 'liaoRetaken'],
    if: () => Math.floor((S.flags.jinEventAt ?? 0) / 10) < S.year, // the secret police has not just asked about it
    text: `张家口截下一队骆驼，报的是茶砖。锦衣卫敲开一块，里头是铁。
领头的掌柜不慌，请官爷验引票。票是真的，印是真的，完税的戳子也是真的。他说：这条路上每一斤铁，朝廷都抽过两分。`,
    choices: [
      {
        t: '抄没八家，封其货栈',
        hint: '银子进库，山西的门路也从此断了',
        effect: { treasury: 40, intel: -6, wenguan: -4, gentry: -5 },
        flags: { jinClosed: true },
        result: {
          text: '抄出现银四十万两、账册二百本。银子十日到京，一两不短。账册走了两个月，到时剩一百四十本，干干净净，没有一个京官的名字。',
        },
      },
      {
        t: '领照开市，寓禁于征',
        hint: '货照走，税照收，写明只许运农具',
        effect: { treasury: 25, fanbu: 3 },
        flags: { jinLicensed: true },
        result: { text: '新照发下去，铁上了税册，改名叫锄头。那一年，草原上买了六万把锄头，没有多开一亩地。' },
      },
      {
        t: '宥其死罪，令为朝廷探路',
        hint: '八家具结画押，愿做两面的买卖',
        effect: { treasury: 15, gentry: 3, intel: -2 },
        flags: { jinClosed: true, jinShang: true },
        result: { text: '掌柜们做事守信，头一份密报当月便到，字迹工整，写的是京师九门换岗的时辰。送错了。' },
      },
    ],
  },
  {
    id: 'liaoluowan',
    y: 1633,
    q: 3,
    title: '红毛犯海 · 料罗湾',
    from: '秋',
    needs: ['zheng'],
    settled: ['taiwanRetaken', '_war_taiwanw', 'helMarket'],
    if: () => !inSouth() && admiralHasHisFleet(),
    text: `红毛人九条大船停在料罗湾，要朝廷开市，炮口对着岸上的祠堂。
郑芝龙奏：他有小船一百五十条，船头钉了铁钩，舱里装的全是柴。如今只缺两样，一道旨，一夜东风。旨，求陛下给；风，他已去妈祖庙里问过，庙祝收了钱。`,
    choices: [
      {
        t: '准郑芝龙火攻',
        hint: '旨意当日发出，风向自便',
        risk: {
          rate: 0.6,
          win: {
            text: '火船钩上去，红毛人抡斧子砍，砍在铁上。五条大船烧了一夜，海面亮得能认字。郑芝龙报功，附了一张账：柴一百五十船，香油钱另计。',
            effect: { foreign: 5, army: 3 },
            flags: { luowanWin: 1 },
          },
          lose: {
            text: '风到半夜转了向。一百多条火船自己漂了回来，岸上的渔户提水去救，先救认得的那几条。庙祝第二天没有开门。',
            effect: { foreign: -4, people: -3, army: -4 },
          },
        },
      },
      {
        t: '先拨船饷，添炮再战',
        hint: '二十万两，够添四十门炮、两千条湿毡',
        effect: { treasury: -20 },
        risk: {
          rate: 0.75,
          win: {
            text: '湿毡蒙上船帮，红毛炮子打来，只听见一声闷响。仗打完，毡子发给渔户当被盖。有一条补过七个洞，是全村最暖的，轮着给坐月子的用。',
            effect: { foreign: 6, army: 4, people: 2 },
            flags: { luowanWin: 1 },
          },
          lose: {
            text: '炮送到海边，仗已打完。二十万两的账上有一笔写着湿毡。海面上漂回来的那些，晒都不用晒，是纸糊的。',
            effect: { foreign: -4, people: -3, army: -4 },
          },
        },
      },
      {
        t: '严守海岸，不与浪战',
        hint: '红毛人上不了岸，渔船也出不了湾',
        effect: { foreign: -3, people: -2 },
        result: { text: '一冬无战事，没有一个红毛人上岸。他们停在湾口收税，渔船过去，十条鱼留三条。收税的给开票，比县里的还清楚。' },
      },
    ],
  },
  {
    id: 'huangzhuang',
    y: 1633,
    q: 3,
    title: '皇庄清丈之请',
    from: '秋',
    settled: ['huangzhuang', 'done_v250_huangzhuang'],
    text: `户部主事去量皇庄，量出三十里外去了。庄头说，当年有旨，马跑到哪里，庄子到哪里。
主事请看那匹马。马还养在庄上，按月报草料，已经报了一百二十年。他请旨清丈，并请太医院派人，去给那匹马诊一诊脉。`,
    choices: [
      {
        t: '全行清丈，侵地还民',
        hint: '地契要从几位老太妃的枕头底下取',
        effect: { people: 5, treasury: 15, harem: -6, xungui: -4 },
        flags: { huangzhuang: true },
        result: { text: '还田那日，有个老农在田埂上站到天黑，不敢下脚。旁人劝他：是你的了，朝廷有告示。他问：那匹马呢？旁人说，死了。他这才脱鞋。' },
      },
      {
        t: '先丈近京三庄',
        hint: '量三处，叫别处听见尺子响',
        effect: { treasury: 8, people: 2, harem: -2 },
        flags: { huangzhuang: true },
        result: { text: '三庄退田八百顷。第四庄的庄头连夜来投案，说自家只多占两垄，求先量他。丈量的人次日赶到，界碑脚下的土，还是松的。' },
      },
      {
        t: '宫中用度所系，且罢',
        hint: '省一场口舌，多一百年草料',
        effect: { harem: 2, people: -2 },
        result: { text: '主事调去管冰窖。入冬，庄上报来喜讯：那匹马，又下了一匹小马。' },
      },
    ],
  },
]

function retireMao(): void {
  const mao = S.officials.find(({ id }) => id === 'mao')
  if (!mao) return
  vacateOffice(mao.id)
  mao.pos = '赐第养闲'
}
function admiralHasHisFleet(): boolean {
  return ops.zhengInMin?.() ?? true
}
