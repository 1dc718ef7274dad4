import { chance, pick } from '../../../../core/random'
import { isHeld } from '../../../../core/reign/lands'
import { inSouth } from '../../../../core/reign/south'
import { tip } from '../../../../core/shell/notice'
import { loss, own, S } from '../../../../core/state'
import { princeAge, princeOf } from '../../../../family/children/house'
import { isAtLarge } from '../../../../family/clan/prince-deeds'
import { _zfAll } from '../../../../family/clan/register'
import type { ClanPrinceRecord } from '../../../../family/person'
import { inPerson } from '../../../../officials/punishment/face'
import { courtier, courtiers } from '../../../../officials/register/courtiers'
import { nameOf } from '../../../../officials/register/names'
import { plainName } from '../../../../realm/map/names'
import { countRelief } from '../../../../realm/provinces/land/relieved'
import { ladies } from '../../../memorials/realm-now'
import { either } from './outcome'
import { tales } from './tale'

// The same for the realm: princes, provinces, the frontier and heaven.

/** whose generals meet riders from beyond the wall */
const BORDERS = /辽|蓟|宣府|大同|山西|陕西|延绥|宁夏|固原|甘肃|京师/

/** in his seat or at court, and behind no wall */
const plots = (prince: ClanPrinceRecord): boolean => isAtLarge(prince) || (!prince.fiefed && !prince._quanjin)

export const IN_THE_REALM = tales({
  // 戏班 · 四百人只唱武戏，刀枪是真铁 · 藩王 · 终究是骨肉 · 要紧的几出还没排熟
  fanwang: {
    w: 2,
    tag: '朝野 · 宗藩',
    title: '藩王不轨 · 尾大之患',
    due() {
      const grown = _zfAll().filter((prince) => plots(prince) && princeAge(prince) >= 15)
      const mighty = grown.find(({ fiefed }) => fiefed) ?? grown[0]
      return !!mighty && [mighty.id]
    },
    tell(id) {
      const prince = princeOf(id)
      if (!prince || !plots(prince)) return
      const { name, fiefed } = prince
      const guest = fiefed ? '巡按' : '御史'
      return {
        body: `${name}府里新养了一班戏，四百人，只会武戏。${guest}去拜，留着看了一下午：翻山、渡河、破城，从头到尾没有一句唱词。刀枪落地，声音很沉。\n${guest}说好。王爷说，要紧的几出还没有排熟。`,
        answers: [
          {
            t: '削其护卫、夺其岁禄之半',
            hint: '府里从此清静，也从此记恨',
            why: S.authority < 55 && '皇威未足（须≥55），骤削强藩，恐激成七国之变——且徐图之。',
            change: { authority: -1 },
            more: '其忠-10 · 护卫三去其二 · 岁禄减半',
            also() {
              const { guards = 0.5, loyalty = 40, yuzhi = 0, _cz = 0 } = prince
              const left = Math.min(guards, Math.max(0.1, Math.round((10 * guards) / 3) / 10))
              Object.assign(prince, { guards: left, loyalty: Math.max(0, loyalty - 10), _luHalf: true, yuzhi: yuzhi + 1, _cz: _cz + 1 })
            },
            log: `削${name}护卫，岁禄减半`,
            said: `戏班散了二百七十人，真刀真枪装了九车，解送武库。${name}上表谢恩，字写得极大。`,
            ms: 4200,
          },
          {
            t: '遣中使申饬，全骨肉之恩',
            hint: '听不听，在他',
            also: () =>
              tip(
                chance(0.5)
                  ? `${name}跪听申饬，当日便把行头锁了，钥匙交中使带回。`
                  : `中使念完，${name}问他爱听哪一出。中使回来，行李里多了两匹缎子。`,
                4200,
              ),
          },
        ],
      }
    },
  },

  // 糕 · 银针不变色，试膳的没有醒 · 宫人 · 查下去要死人 · 井边烧纸烧了三份
  gongbian: {
    tag: '朝野 · 惊',
    title: '深宫夜警 · 肘腋之谋',
    due: () => ladies() && [],
    tell: () => ({
      body: '尚膳监试膳的小火者，今早没有醒。昨夜有一碟糕，六块，他照例尝了一块，银针也没有变色。余下五块，原是要送到御前的。\n送糕的人说，是奉娘娘的赏。那位娘娘宫里说，这个月不曾做过糕。',
      answers: [
        {
          t: '厂卫穷治，宁枉勿纵',
          hint: '六成得实，皇威+2；四成冤了人，冤狱+8、民心-1',
          why: S.intel < 50 && '耳目未密（须≥50），穷治无从——打草惊蛇，反失其踪。',
          also: () =>
            either(
              0.6,
              { said: '第九日拿住下药的人。他只求一件事：别去问是谁出钱给他母亲看的病。', change: { authority: 2 } },
              { said: '拷死两名宫人，糕是谁送的，仍不知道。小火者的同乡夜里在井边烧纸，烧了三份。', change: { people: -1 }, grief: 8 },
            ),
        },
        {
          t: '不动声色，换防加餐试',
          hint: '多几个人先尝，多几班人守夜',
          change: { neichu: -5 },
          said: '御膳从此先过三个人的口。到御前时，汤已经不烫了。',
        },
      ],
    }),
  },

  // 嘉禾 · 连土挖来，种它的老汉跟了四百里 · 老汉 · 百姓爱听好消息 · 他要留种
  xiangrui: {
    w: 2,
    tag: '朝野 · 祥瑞',
    title: '祥瑞进献 · 嘉禾九穗',
    due: () => S.people >= 55 && [],
    tell: () => ({
      body: '某县献嘉禾一株，一茎九穗，连着一筐土运来，同来的还有白兔一双。禾是从一户老汉田里挖的，老汉跟着车走了四百里。\n礼部拟贺表的时候，他在午门外问守门的军士：「看完了，能不能还我？我要留种。」',
      answers: [
        {
          t: '却之：朕以德不以瑞',
          hint: '百官本来备了贺表，省了也好',
          change: { authority: 1, wenguan: 2 },
          said: '禾还了老汉，白兔也归他。他把筐里洒出来的土也捧了回去。',
        },
        {
          t: '受而贺之，颁诏天下',
          hint: '年景不论真假，先有一句好话',
          change: { people: 2 },
          said: '诏书颁下，四方称贺。老汉得了十两银子，逢人便问哪里买得到一样的种。',
        },
      ],
    }),
  },

  // 彗星 · 亮得照见青苔 · 守夜小军 · 历官说它只是路过 · 它亮一夜，他多站一班
  zaiyi: {
    w: 2,
    tag: '朝野 · 灾异',
    title: '灾异示警 · 彗出紫微',
    tell: () => ({
      picture: '',
      body: '彗星停在紫微垣，已经六夜，亮得照见阶上的青苔。宫人送膳，都贴着墙根走。钦天监说人君当修省；历官说，它只是路过。\n陛下披衣出去看，问守夜的小军怕不怕。他说怕：它亮一夜，他们便多站一班。',
      answers: [
        {
          t: '下诏罪己，诏求直言',
          hint: '先认几件错，才有人肯说真话',
          change: { authority: -1, people: 2, wenguan: 2 },
          said: '罪己诏下，各衙门上了一百六十件直言。守夜的，也减了一班。',
        },
        {
          t: '天变不足畏，着钦天监毋妄言',
          hint: '天不说话，人也不许说',
          change: { authority: 1, wenguan: -3 },
          said: '监里改报「星象如常」。第八夜它自己走了，谁也不敢记下是哪一刻。',
        },
      ],
    }),
  },

  // 红灯 · 榜没放，客栈先挂「新贵下处」 · 掌柜 · 九人里有三篇真文章 · 一家也没挂错
  kechang: {
    w: 2,
    tag: '朝野 · 科场',
    title: '科场之弊 · 关节满城',
    tell: () => ({
      body: '某省上科乡试，放榜前一夜，贡院后街有九家客栈挂出红灯，写着「新贵下处」。次早报喜的沿街敲锣，一家也没有挂错。\n主考说是掌柜们眼力好。九位新贵里，六位是他的门生、外甥与女婿；另外三位，文章倒是真好。',
      answers: [
        {
          t: '锁拿主考，重磨试卷',
          hint: '那三位也得陪着再考一回',
          change: { authority: 2, gentry: -2 },
          said: '重考之后，三篇好文章还在榜上。其余六位，当晚便退了房。',
        },
        {
          t: '事涉大臣，含糊过去',
          hint: '大臣记着情，落榜的记着灯',
          change: { gentry: 1, people: -2, authority: -2 },
          said: '榜不改了。下科还没有开，后街的客栈已经订满。',
        },
      ],
    }),
  },

  // 麒麟 · 本来一对，过洋死了一头 · 来使 · 五万两看一个稀罕 · 来使夜里学另一头走路
  wangong: {
    w: 2,
    tag: '朝野 · 外夷',
    title: '外邦入贡 · 麒麟来献',
    due: () => S.foreign >= 40 && [],
    tell: () => ({
      body: '海外远国来献麒麟，身长一丈八尺，性极温驯。出海时原是一对，过大洋死了一头；活着的不肯吃草，来使便每夜赤着脚，在它旁边学另一头走路。\n鸿胪寺请旨：大礼受贡，宴赉须五万两。',
      answers: [
        {
          t: '大礼受贡，宴赉有加',
          hint: '万里来的客人，总要有一顿热饭',
          why: S.treasury < 5 && '太仓不足五万',
          change: { treasury: -5, foreign: 3, authority: 1 },
          said: '麒麟养在苑中，与两头骆驼同栏。头一夜，它把草吃完了。',
        },
        {
          t: '薄其礼数：玩物而已',
          hint: '五万两，看一眼也是它',
          change: { foreign: -1 },
          said: '来使领了二十匹绢，牵着麒麟出城。满城的孩子送到了河边。',
        },
      ],
    }),
  },

  // 布店 · 老主事只背一段旧账 · 税使 · 四十万两当年便到 · 余下的是关不起门的
  kuangshui: {
    w: 2,
    tag: '朝野 · 户部',
    title: '矿税之议 · 利孔与祸门',
    due: () => S.treasury < 300 && !S.flags.kuangshuiJin && [],
    tell: () => ({
      body: '内臣请复遣矿税之使，说一年可得四十万两，立时解到。这话不假，神庙时便解到过。\n户部一位老主事不驳数目，只背了一段旧账：「临清布店七十三家，税使来后，关了四十五家。缎店三十二家，关了二十一家。」余下的呢？「关不起。」',
      answers: [
        {
          t: '遣中使督矿税',
          hint: '银子今年到，店铺明年关',
          change: { treasury: 40, people: -6, gentry: -4, wenguan: -4 },
          log: '复遣中使督矿税',
          said: '四十万两解到太仓。押车的中使说，一路很清静，家家关着门。',
        },
        {
          t: '著为厉禁：永不遣矿税之使',
          hint: '四十万两，往后也不必再想',
          change: { wenguan: 2, gentry: 2 },
          also() {
            S.flags.kuangshuiJin = 1
          },
          log: '著令永不遣矿税之使',
          said: '诏书念到「永不」二字，那位老主事在班末站得很直。',
        },
      ],
    }),
  },

  // 首级 · 验功的不看脸，看耳垂 · 边将 · 今晚不赏，先乱的是营里 · 碑上不知写什么
  bianjiang: {
    w: 2,
    tag: '朝野 · 军门',
    title: '边将请赏 · 骄兵之渐',
    due: () => !inSouth() && [courtiers().find(({ postRole, post, pos }) => postRole === '总兵' && BORDERS.test(`${post}${pos}`))?.id ?? ''],
    tell(id) {
      const general = courtier(id)
      return {
        speaker: general && inPerson(general),
        body: `${general ? nameOf(general) : '某镇总兵'}报斩首八百级，请照例给赏。验功的御史不看脸，只看耳朵：有二十七颗，耳垂上穿过环眼。\n他没有辩，只说：「弟兄们拿命去换，认的就是这八百颗。今晚一颗不赏，先乱的是营里。」`,
        answers: [
          {
            t: '着兵部严核，冒功者罪之',
            hint: '八百颗，一颗一颗看过去',
            change: { authority: 2, army: -3 },
            said: '核下来，实功三百一十二级。余下的葬在关外，碑上不知写什么，便没有立碑。',
          },
          {
            t: '姑从宽典，赏其斩级',
            hint: '营里安了，边外的村子也听得见',
            change: { army: 2, people: -2 },
            said: '赏银发下，营里吃了三日肉。边外几个村子，夜里不再点灯。',
          },
        ],
      }
    },
  },

  // 一声喊 · 半夜喊「有米」，四千人开门 · 饥民 · 抢的人自己排队 · 喊话的还没拿到他那一斗
  minbian2: {
    w: 2,
    tag: '朝野 · 民变',
    title: '一夫夜呼 · 饥民抢米',
    due() {
      const hungry = Object.keys(S.provinces).filter((name) => isHeld(S.provinces[name]) && (S.provinces[name]!.unrest ?? 55) >= 55)
      return hungry.length > 0 && [pick(hungry)]
    },
    tell(place) {
      const province = own(S.provinces, place)
      if (!isHeld(province)) return
      const where = plainName(place)
      const calm = (by: number) => () => {
        province!.unrest ??= 55
        loss(province!, 'unrest', by, 10)
      }
      return {
        body: `${where}有人半夜在街心喊了一声「有米」，家家开门，出来四千人。抢米的排着队，一人一斗，多拿的叫后头的骂了回去。\n天亮时，喊话的那个还站在街心。问他为何不跑，他说他那一斗还没有拿。`,
        answers: [
          {
            t: '发仓赈贷，擒其渠魁',
            hint: '八万石，人也要拿一个',
            why: S.grain < 8 && '仓中粮不足八万石——欲赈而不能。',
            change: { grain: -8 },
            more: `${where}动乱-12`,
            also() {
              calm(12)()
              countRelief(place)
            },
            said: `八万石运到${where}。喊话的那个也押走了，路上有人往他怀里塞了一斗米。`,
          },
          {
            t: '发兵弹压，以儆效尤',
            hint: '街上会静下来，肚子不会',
            change: { people: -3 },
            more: `${where}动乱-8`,
            also: calm(8),
            said: '兵到时街上早空了。怀里有米的拿了三十个，十九个是花钱买的。',
          },
        ],
      }
    },
  },
})

declare module '../../../../core/state' {
  interface Flags {
    /** no envoys are sent for mines and tolls any more */
    kuangshuiJin: 1
  }
}
