import { pick } from '../../../../core/random'
import { provHeld } from '../../../../core/reign/lands'
import { inSouth } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { rebelsAbout } from '../../../../military/register/enemy'
import { _ccOfficers } from '../../../../officials/offices/at-court'
import { inPerson } from '../../../../officials/punishment/face'
import { courtier, courtiers } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { nameOf } from '../../../../officials/register/names'
import { isAtSeaOrInFujian } from '../../../../officials/register/sea-lord'
import { stationsStand, warm } from '../../../debate/grounds'
import { tales } from './tale'

// Small things of court and street, in every reign.

export const LIGHTER = tales({
  // 拳脚 · 争的是谁先念息争疏 · 给事中与御史 · 鸿胪寺官挨了一脚 · 松手也要争先后
  mm_wenfight: {
    w: 2,
    tag: '轶闻 · 朝堂',
    title: '丹墀全武行 · 文官爱打架',
    due: () => S.partyHeat >= 55 && [],
    tell: () => ({
      body: '散朝之前，一位给事中同一位御史动了手。一个咬住袖子，一个揪住胡须，鸿胪寺官喊了三声肃静，叫人踩了一脚。\n问起缘故：两人要奏的都是《请息门户之争疏》，争的是谁先念。',
      answers: [
        {
          t: '喝止！廷杖伺候',
          hint: '先把手拉开，再论谁先',
          change: { authority: 1, wenguan: -2 },
          said: '板子抬上来，两人同时松了手，又争是谁先松的。',
        },
        {
          t: '旁听到底，记下两造把柄',
          hint: '打急了，什么都说得出来',
          change: { intel: 2, partyHeat: 1 },
          said: '打到后来互相揭短：田庄三处，外宅两处。厂卫一一记下。',
        },
      ],
    }),
  },

  // 平仄 · 平声站着，仄声蹲下 · 总兵 · 二十首诗，蹲了四个月 · 那个兵膝上有旧伤
  mm_wupoem: {
    w: 2,
    tag: '轶闻 · 军门',
    title: '班师赋诗 · 武官爱做诗',
    due() {
      const poet = courtiers().find((official) => official.postRole === '总兵' && (official.merit ?? 0) >= 40 && !isAtSeaOrInFujian(official)) // he rides
      return !!poet && [poet.id]
    },
    tell(id) {
      const poet = courtier(id)
      if (!poet) return
      const name = nameOf(poet)
      return {
        speaker: inPerson(poet),
        body: `${name}进诗一卷，说是在马上得的。他不识平仄，便叫亲兵站成一行：平声站着，仄声蹲下，错了换人。\n二十首诗，蹲了四个月。末一句至今不稳，他说那个兵膝上有旧伤。`,
        answers: [
          {
            t: '御览称善，命刻以传',
            hint: '好不好，营里人人背得出',
            change: { army: 1, wenguan: 1 },
            said: '诗集刻成，营里抢着认：这个字，是俺蹲的。',
          },
          {
            t: '温旨收下，不必声张',
            hint: '他等的不是刻板，是一句话',
            more: '其忠+5',
            also: () => moveLoyalty(poet, 5),
            said: `陛下说第七首好。${name}谢恩，回营先去看了第七首那几个兵。`,
          },
        ],
      }
    },
  },

  // 丹炉 · 开炉先喂了一只鹤 · 管库老内侍 · 鹤也在库里
  mm_danlu: {
    tag: '轶闻 · 宫闱',
    title: '旧库丹炉 · 先朝遗物',
    tell: () => ({
      body: '内库清出一座旧丹炉，炉底还有三粒，黄绫包着，色泽如新。管库的老内侍说，这一炉炼了八十一日，开炉时先喂了一只鹤。\n问鹤如何。他指了指架顶：鹤也在库里，收得很好。',
      answers: [
        {
          t: '且服一粒试试',
          hint: '鹤没有说过不好',
          change: { energy: 2, wenguan: -1 },
          said: '一粒下去，浑身发热，积了三日的本章一夜批完。次早太医诊了很久的脉，只说可一不可再。',
        },
        {
          t: '砸了充公',
          hint: '铜归宝源局',
          change: { authority: 1 },
          said: '炉子砸开，得铜三百斤。三粒丹丢在墙角，那一处整个冬天不积雪。',
        },
      ],
    }),
  },

  // 长线 · 起居注写到后来只画一道线 · 当值史官 · 线的尽头夹着一句闲话
  mm_wanli: {
    tag: '轶闻 · 史鉴',
    title: '前朝考勤 · 万历旧档',
    due: () => !inSouth() && [], // the papers were left in Peking
    tell: () => ({
      body: '库里翻出神庙时的一册起居注。起初写「上不视朝」，后来写「同前」，再后来画了一道长线，一画十几页。\n线的尽头夹着一张小纸，是当值史官写给自己的：今日大雪，在殿门外站了一个时辰。雪很好看。',
      answers: [
        {
          t: '朕不敢怠',
          hint: '明早的钟，照旧敲',
          change: { authority: 1, energy: 1 },
          said: '次日早朝，陛下到得比钟声还早。当值的史官愣了一愣，赶紧蘸笔。',
        },
      ],
    }),
  },

  // 一百四十口 · 伯爷带全家来哭穷，主事算起饭钱 · 勋戚 · 伯爷忽然不哭了
  mm_jiexiang: {
    w: 2,
    tag: '轶闻 · 户部',
    title: '劝捐哭穷大会',
    due: () => S.treasury < 200 && [],
    tell: () => ({
      body: '奉诏议捐，勋戚到了二十七家，都说家里揭不开锅。一位伯爷为证清苦，把全家带来跪着，老少一百四十口。\n户部主事低头算起来：一百四十口，一日要吃多少米。伯爷忽然不哭了。',
      answers: [
        {
          t: '强行摊派，按爵位认捐',
          hint: '锅揭不揭得开，先记十五万两',
          change: { treasury: 15, xungui: -8 },
          said: '按爵派下去，三日收齐十五万两。有几锭的封皮，还是隆庆年间的。',
        },
        {
          t: '温言遣回，另想办法',
          hint: '外头的亲戚有脸，里头也好过',
          change: { harem: 1 },
          said: '众人谢恩而出。宫门外二十七顶轿子，抬得飞快。',
        },
      ],
    }),
  },

  // 友、有、酉 · 三个字一个比一个凶 · 测字先生 · 「尊」没了头也没了脚
  mm_cezi: {
    tag: '轶闻 · 市井',
    title: '微服测字',
    tell: () => ({
      body: '陛下微服出正阳门，写了个「友」字。测字的说：「反」已出头。陛下改说是「有」。他说：「大」去一捺，「明」去一日。又改说是「酉」。\n测字的搁下笔，半晌才道：「尊」字，没了头，也没了脚。',
      answers: [
        {
          t: '掷银而去',
          hint: '三个字，够想一夜',
          change: { energy: -1 },
          said: '走出半条街回头看，他已经收了摊，银子还在桌上。',
        },
        {
          t: '斥其妄言，一笑置之',
          hint: '字是朕写的，意思也由朕定',
          change: { authority: 1 },
          said: '陛下笑着走了。旁边卖枣的说：先生今早也给我测过，说我要发财。',
        },
      ],
    }),
  },

  // 跳绳 · 孩子唱「不纳粮」，校尉念口供念错了调 · 六个孩子 · 编词的早走了
  mm_yaoyan: {
    w: 2,
    tag: '轶闻 · 厂卫',
    title: '闯王童谣',
    due: () => S.people < 42 && rebelsAbout() && [],
    tell: () => ({
      body: '巡城拿了六个孩子，大的九岁，小的正换牙，在巷口跳绳，唱的是「闯王来了不纳粮」。问谁教的，都说绳子一甩，就会唱了。\n校尉录口供，把词念了一遍。小的那个纠正他：「不是这个调。」',
      answers: [
        {
          t: '释放孩童，严查造谣者',
          hint: '厂卫去找编词的，孩子先回家吃饭',
          change: { people: 1, intel: -1 },
          said: '孩子放了，一人一块糖。他们一路唱着回去的。',
        },
        {
          t: '禁传此谣，违者拿问',
          hint: '词可以禁，绳子还在',
          change: { people: -1, authority: 1 },
          said: '街上果然不唱了。孩子们改吹口哨，还是那个调。',
        },
      ],
    }),
  },

  // 马夫 · 名单末尾一个寻常名字 · 管驿的 · 裁一人省一份工食 · 马养得好，只是驿里没有马了
  mm_yizu: {
    tag: '轶闻 · 驿递',
    title: '裁驿名单上的名字',
    due: () => stationsStand() && provHeld('陕西') && [],
    tell: () => ({
      body: '西路各驿的马死了大半，裁马夫的名单送来用朱，都是些寻常名字。末一个二十出头，识几个字，欠着人家一笔债。\n管驿的替他添了一句：此人马养得好，只是驿里没有马了。',
      answers: [
        {
          t: '准',
          hint: '名单上的人，各领半月工食',
          change: { treasury: 4 },
          said: '省下四万两。他领了半个月的工食，卷起铺盖往西走了。没有人问他去哪里。',
        },
      ],
    }),
  },

  // 灶间 · 听了一夜，议的是做寿请戏 · 番子 · 没听清的那句才要紧
  mm_fanzi: {
    tag: '轶闻 · 厂卫',
    title: '番子听壁脚',
    due() {
      const hosts = _ccOfficers().filter(({ faction }) => !faction?.includes('宦'))
      return S.intel >= 40 && hosts.length > 0 && [pick(hosts).id]
    },
    tell(id) {
      const host = courtier(id)
      if (!host) return
      const name = nameOf(host)
      return {
        speaker: inPerson(host),
        body: `番子在${name}家的灶间伏了一夜。里头关门闭窗，议到三更，议的是做寿请哪一班戏。\n番子说：「后来他们忽然压低声音，小的一句也没听清。最要紧的，想必就是那一句。」`,
        answers: [
          {
            t: '记下存卷，不动声色',
            hint: '听不清的，也是一条消息',
            change: { intel: 1 },
            said: '此事存卷，题曰「未详」。番子领了赏，腿麻了三天。',
          },
          {
            t: '明日早朝，当面敲打',
            hint: '让满朝知道，灶间也有耳朵',
            change: { authority: 1 },
            more: '其忠-3',
            also: () => moveLoyalty(host, -3),
            said: `早朝上，陛下问${name}：「戏定了哪一班？」满殿不解，只有他跪下了。`,
          },
        ],
      }
    },
  },

  // 蟋蟀 · 三个人趴了四夜 · 内侍 · 看一会儿虫不误事 · 宣庙时一头虫值一匹马
  mm_cuzhi: {
    tag: '轶闻 · 宫闱',
    title: '促织之戏',
    due: () => warm() && S.eunuch >= 40 && [],
    tell: () => ({
      body: '内侍献蟋蟀一罐，三个人在宫墙根趴了四夜才捉着。他说：「皇爷一日看一百多本，看一会儿虫，不误事。宣庙老爷也爱这个。」\n他没有说的是，宣庙那些年，一头好虫值一匹马。',
      answers: [
        {
          t: '笑纳，偶一为之',
          hint: '就看一会儿',
          change: { eunuch: 2, wenguan: -1 },
          said: '那头虫赢了两场。第二日早上，殿外排着十一只罐子。',
        },
        {
          t: '却之：朕无此暇',
          hint: '虫放生，人回去当差',
          change: { wenguan: 1 },
          said: '虫放在阶下。当夜批本，它就在窗外叫，叫到四更。',
        },
      ],
    }),
  },

  // 牡丹亭 · 唱到断井颓垣，逃荒的先哭了 · 知府请禁 · 台上等他们哭完
  mm_mudan: {
    tag: '轶闻 · 市井',
    title: '皂罗袍 · 牡丹亭风行',
    due: () => provHeld('南直隶') && [],
    tell: () => ({
      body: '江南几座城夜夜唱《牡丹亭》，一支「皂罗袍」，连摇船的也会哼。有知府上本请禁，说闺中做梦，有伤风化。\n他附了一句实话：唱到「似这般都付与断井颓垣」，先哭的是台下逃荒来的人。台上等他们哭完，才往下唱。',
      answers: [
        {
          t: '乱世梨园，亦是人心',
          hint: '让他们唱完',
          change: { people: 1 },
          said: '诏不禁。那位知府后来也去听了，坐在柱子后面。',
        },
      ],
    }),
  },
})
