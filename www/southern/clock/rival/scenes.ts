import { whyNotPaid } from '../../../core/shell/deed'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { inTurn } from '../../../core/wordings'
import { PROV_ADJ } from '../../../military/armies/falling/neighbours'
import { _changeArmy } from '../../../military/register/doors'
import { moveLoyalty } from '../../../officials/register/hearts'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { jail } from '../../../officials/register/prison'
import { ROLES } from '../../../officials/register/roles'
import { legitimacy } from '../telling'
import { moveRelation, moveRivalTroops, rivalLands, rivalName, rivalStands } from './mind'

// What the other court asks of us, or does to us.

/** It may have lost its last land in the same quarter in which its envoy set out. */
const isThere = (): boolean => rivalStands() && rivalLands().length > 0

const WEAK = 6
const PLEAS = [
  // 没有鞍的马 · 末一行改口，墨色隔了一夜
  '来使骑的马没有鞍，鞍在路上换了渡船。国书头一行仍称你僭伪，写到末一行，改作「同是大明」。墨色不同，看得出中间隔了一夜。',
  // 年号上贴的纸条 · 两家历书，同一日
  '国书落款的年号上贴了一张纸条，只留月日。来使说是他自己贴的：「两家的历书不同，北兵来的是同一日。」',
  // 名册 · 照营报数，对面已经换了三回主将
  '来使报得出那边每一营的人数，报到第四营停了停，说这是他动身那天的数。从他动身到今日，走了十六日。',
]
function inNeed(): Scene | undefined {
  const isPressed = rivalLands().some((name) => PROV_ADJ[name]?.some((next) => S.provinces[next]?.occupied))
  const { liaoRetaken, jianzhouFallen } = S.flags
  const besiegedByUs = S.nmExp?.foe === 'rival'
  if (!rivalStands() || besiegedByUs || !isPressed || liaoRetaken || jianzhouFallen || !(S.forces.qing?.men > WEAK)) return
  const isStrong = S.troops >= 8 && S.grain >= 80
  return {
    tag: '⚡ 八百里加急',
    title: `${rivalName()}告急：清军大举压境`,
    urgent: true,
    must: '来使跪在阶下，不得一言不肯起。',
    body: inTurn(PLEAS),
    answers: [
      {
        t: '出兵往援，共济时艰',
        hint: `${isStrong ? '分兵二万往援——名分之争先放一放' : '兵不满八万，强援则己虚'}（兵-2万、粮-20万石、正统+6、军心+3、两朝之交+15）`,
        why: (S.troops < 2 && '兵不满二万——自顾尚且不暇。') || whyNotPaid({ grain: 20 }),
        change: { grain: -20, army: 3 },
        also() {
          _changeArmy(-2)
          legitimacy(6)
          moveRelation(15)
        },
        log: `出兵援${rivalName()}`,
        said: inTurn([
          // 口令 · 两边的一样
          '两军并灶，先对了口令。两边的口令都是「大明」，只好另想一个。',
          // 末一卷布 · 撕开，长的给客军
          '伤兵抬下来，两边的郎中共用一只药箱。用到末一卷布，撕成两截，长的给了客军。',
          // 两张山路图 · 一张从北画起，一张从南画起
          '两边各派一名向导，各画了一张图。合在灯下看，走的是同一条山路。',
        ]),
        ms: 4200,
      },
      {
        t: '按兵自保，遥为声援',
        hint: '省下兵——听着隔壁的哭声（两朝之交-10，不及其他）',
        also: () => moveRelation(-10),
        log: `${rivalName()}告急，按兵不救`,
        said: inTurn([
          '来使磕了一个头，出门牵马。马不肯走，他便牵着它站了一会儿。',
          '来使把国书收回去，封口的泥掉了一块，他拾起来，包在手帕里。',
          '来使求一袋干粮。给他两袋，他退了一袋，说路不远，只是不知到不到得了。',
        ]),
      },
    ],
  }
}

const SENT = [
  // 拆过的信 · 照原样粘好
  '他还没有回。信是拆过的，又照原样粘好，粘得比原先还齐。',
  // 旧识 · 下了三日棋，棋盘留下
  '送信的是他旧识，在衙里住了三日，只下棋。第四日人走了，棋盘还摆着，该他落子。',
  // 钥匙 · 那边宅子的
  '信里裹着一把钥匙，说宅子已经备下，朝南。钥匙他没有退，也没有收进柜里，就压在砚台底下。',
]
/** Who heads a province is offered the greatest; a county's clerk would not believe it. */
function priceFor(role: string): string {
  const post = ROLES[role]
  if (!post || post.head) return S.nmRival === 'longwu' ? '总督闽浙' : '尚书衔'
  if (post.military) return '总兵衔'
  return post.fits <= 5 ? '布政使衔' : '知府衔'
}
function tempts(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official?.post || !isThere()) return
  const { name, post, postRole } = official
  const price = priceFor(postRole ?? '')
  return {
    tag: '厂卫 · 密报',
    title: `${rivalName()}遣使诱${name}`,
    must: '密书在案，其人在任，不可悬而不断。',
    body: `缇骑截得一封密书，是给${post}${postRole || '守臣'}${name}的：以城来归，即授「${price}」。\n${inTurn(SENT)}忠与不忠，听凭圣断。`,
    answers: [
      {
        t: '密拿进京勘问',
        hint: '宁可错勘——其官系狱 · 文官-2 · 敌体衔恨（关系-5）',
        change: { wenguan: -2 },
        also() {
          jail(official, `通敌嫌疑（${rivalName()}密书）`)
          moveRelation(-5)
        },
        log: `密拿${name}`,
        said: `${name}解往行在，一路无话。勘得出勘不出，这个名字都洗不干净了。`,
        ms: 4200,
      },
      {
        t: '温旨笼络，赐金慰之',
        hint: '内帑-5 · 其忠+12——使之愧而效死',
        change: { neichu: -5 },
        also: () => moveLoyalty(official, 12),
        log: `赐金慰${name}`,
        said: `使者只带了三个字：「朕信卿。」${name}当面烧了那封信，烧到手指，也没有松。`,
        ms: 4200,
      },
      {
        t: '佯许之，行间',
        hint: '须厂卫耳目≥25 —— 使其伪降，敌体兵-1、得其实情（关系-5）',
        why: S.intel < 25 && '厂卫耳目不足（须≥25）——行间无人，弄假成真。',
        also() {
          moveRivalTroops(-1)
          moveRelation(-5)
        },
        log: `以${name}行间${rivalName()}`,
        said: '那边拣了一千精兵来接他，接到的是伏兵。带队的至死护着一个匣子，里头是给他的印。',
        ms: 4600,
      },
    ],
  }
}

const GRAIN = 15
function begs(): Scene | undefined {
  if (!isThere()) return
  const noted = `${rivalName()}乞粮`
  return {
    tag: '外藩 · 来使',
    title: `${rivalName()}遣使乞粮`,
    must: '来使候在馆驿，须有一句回话。',
    body: `来使不肯坐，说站着不饿。国书请粮${GRAIN}万石，附来一只空斗，是太祖颁下的旧斗：「两家分了二百年，斗还是一般大。」`,
    answers: [
      {
        t: '予粮十五万石',
        hint: '粮-15 · 关系+15 · 其兵+0.5——彼兵亦御清',
        why: S.grain < GRAIN && '粮不足。',
        change: { grain: -GRAIN },
        also() {
          moveRelation(15)
          moveRivalTroops(0.5)
        },
        log: `济${rivalName()}粮`,
        said: '粮船到岸，那边的阁臣来接，先看见的是船帮上刻的「大明」，半日没有人说话。',
        ms: 4200,
      },
      {
        t: '峻拒之',
        hint: '关系-8 · 彼益切齿',
        also: () => moveRelation(-8),
        log: `${noted}，拒之`,
        said: '来使把空斗留在阶上：「陛下他日来借，便用它量。」',
        ms: 3600,
      },
      {
        t: '粮可为助，兵须会猎',
        hint: '约其出兵共御清——军心+2 · 关系+5 · 其兵-0.5（出扰清军侧翼）',
        change: { army: 2 },
        also() {
          moveRelation(5)
          moveRivalTroops(-0.5)
        },
        log: `与${rivalName()}约会猎`,
        said: '约定月圆举火，两军各扰一翼。火起时数了数，那边比约好的多点了一堆。',
        ms: 4200,
      },
    ],
  }
}

function enthroned(): Scene | undefined {
  if (!isThere()) return
  const isRegent = S.nmRival === 'luwang'
  const answer = (t: string, hint: string, rest: Omit<Answer, 't' | 'hint'>): Answer => ({ t, hint, ms: 4200, ...rest })
  return {
    tag: '⚡ 名分剧变',
    title: isRegent ? '鲁王即皇帝位于绍兴！' : `${rivalName()}郊天称帝，颁诏四方`,
    must: '天下都在看这边的回文。',
    body: isRegent
      ? '改元，设官，百僚具备。龙袍赶不及，借了戏班的，水袖当夜拆掉。一天之下有了两个皇帝，各府县收到两本历书，都压在案底，等着看你这一边怎么说。（正统-4）'
      : '祭过天地，赦过囚徒，诏书写给「天下臣民」，你也在内。送诏的人到了界上，不知该不该跪，把诏书放在界石上，走了。四方都看着你这一边。（正统-4）',
    answers: [
      answer('颁诏讨其僭伪', '划清界限——正统+2 · 关系-15 · 两家自此死敌', {
        also() {
          legitimacy(2)
          moveRelation(-15)
        },
        log: `颁诏讨${rivalName()}之僭`,
        said: '讨诏发出去，刻工问「僭」字缺一笔碍不碍事。旧版用得太勤，那一笔早磨平了。',
      }),
      answer('隐忍不问，先御清', '民心-2 · 文官-2——天下谓陛下气短', {
        change: { people: -2, wenguan: -2 },
        said: '这一日早朝，没有人提起那边。殿上咳嗽的人比平日多。',
      }),
      answer('遣使往贺，约为兄弟', '关系+25 · 正统-3——两帝并尊，天下窃笑，然内斗暂息', {
        also() {
          moveRelation(25)
          legitimacy(-3)
        },
        log: `贺${rivalName()}称尊`,
        said: '贺礼是一对玉杯。那边回礼，也是一对玉杯，成色相仿，想来出自同一座王府。',
        ms: 4600,
      }),
    ],
  }
}

scenes({ 'rival-in-need': inNeed, 'rival-tempts': tempts, 'rival-begs': begs, 'rival-enthroned': enthroned })
