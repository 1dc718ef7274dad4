import { inSouth } from '../../../../../core/reign/south'
import { S } from '../../../../../core/state'
import { holdsJinzhouAgain } from '../../../../../military/raids/counterattack'
import { daunt } from '../../../../../military/raids/later-jin'
import { personaKill } from '../../../../../officials/personae/ledger'
import { _posIdle, freeOfficial } from '../../../../../officials/register/out-of-office'
import { CHILD_KHAN } from '../../../../../realm/foreign/khan'
import { countRelief } from '../../../../../realm/provinces/land/relieved'
import { ministerOfWar, plays } from '../../who-is-there'
import type { StoryEvent } from '../event'
import { dies } from '../people-and-units'

// 1641 to 1643: Kaifeng, Jinzhou, a letter that must not be copied, a chair that is still warm.

/** he was sent home, and is called back for this */
const isRecalled = (): boolean => plays('hong') && _posIdle(freeOfficial('hong')?.pos)

export const LAST_YEARS: readonly StoryEvent[] = [
  {
    id: 'kaifeng',
    y: 1641,
    q: 1,
    title: '中原流寇',
    from: '二月',
    place: '开封府',
    if: rebelsLive,
    text: `一冬之间，李自成又聚起数万人。每破一县，先开官仓。官仓里没有米，便开富户的，就有了。
如今兵到开封。巡按请城中富户借粮守城，富户问几分利。城外有人替巡按答了话，声音很齐，望不到头：不要利，要米。`,
    choices: [
      {
        t: '檄三路官军合兵会剿',
        hint: '约期会齐，看的是谁肯先到',
        cond: {
          key: 'army',
          gte: 55,
          pass: {
            text: '三路官军赶了九夜的路，同日到了，开封解围。倒在路上的兵，比倒在阵上的多。清点俘众，一半是挑夫、伙夫和算命的。问那算命的为何从贼，他说算过了，跟着走，第二天有早饭。',
            effect: { army: -8, people: 4, shaanxi: -2 },
          },
          fail: {
            text: '约好三路，到了一路半。败兵退进城，富户的仓门终于开了，这回来的人没有敲门。巡按在门口记账，一笔写「贼」，一笔写「兵」，写到后来不写了。',
            effect: { army: -12, people: -6 },
          },
        },
      },
      {
        t: '招其归农，给田屯种',
        hint: '田从士绅的抛荒地里划',
        effect: { gentry: -4 },
        risk: {
          rate: 0.4,
          win: {
            text: '五万人放下刀去领田。领到锄头的先掂一掂，说比刀沉。傍晚收工，有人习惯地把锄头枕在头下睡，被他老婆抽走了。',
            effect: { people: 3, shaanxi: -3 },
          },
          lose: {
            text: '领田的人排了三日，领到的是地契，地在黄河底下。第四日，那些地契整整齐齐，钉满了开封的城门。',
            effect: { people: -4 },
          },
        },
      },
      {
        t: '开仓发帑，先赈后剿',
        hint: '抢在李自成前头开仓',
        effect: { treasury: -50, grain: -100, people: 5, shaanxi: -1 },
        fn: () => countRelief('河南'),
        result: { text: '一百万石运到开封四乡，粥棚支到贼营看得见的地方。李自成营里夜夜少人，他不追，每早叫人数灶。数到第七日，灶比人多。' },
      },
    ],
  },
  {
    id: 'songjin',
    y: 1641,
    q: 3,
    title: '松锦告急',
    from: '八月',
    needs: ['zud', 'hong'],
    settled: ['liaoRetaken', 'jianzhouFallen'],
    if: () => S.flags._czSongjin !== 'cui' && !holdsJinzhouAgain(), // pressed to fight in spring, he has won or lost
    text: () => `${
      S.flags._czSongjin === 'chi'
        ? '洪承畴奉旨持重，半年还没有走到锦州'
        : `洪承畴${isRecalled() ? '奉旨起复，' : ''}领十三万人出关，去救锦州的祖大寿`
    }。他走一步，筑一步，一日十里。兵部算过账，每多走一日，耗银一万七千两，请旨催战。
洪承畴的回奏只有一行：臣的粮道，一条车辙宽。
${S.generation ? '两封奏疏同日到，并排放在案上。' : '上一世，这两封奏疏也是同日到的。你先看了算账的那封。'}`,
    choices: [
      {
        t: '严旨催战，克日解围',
        hint: '兵部说三日可胜，粮也恰好只够三日',
        risk: {
          rate: 0.35,
          win: {
            text: '大军连夜进战，乳峰山三易其手。天亮时锦州开了城门，祖大寿走出来，后头跟着所有走得动的人。洪承畴上疏请罪：兵部说得对。臣只是到现在，手还在抖。',
            effect: { army: 6, people: 5 },
            loy: { hong: 10, zud: 8 },
            flags: { songjinSpared: true },
          },
          lose: {
            text: '粮道断在第四日。十三万人夜里各寻归路，走成了十三万条。洪承畴困守松山，城破的消息到京，朝廷设坛遥祭，祭文哭倒了半城。祭到第九坛，辽东来人说，他还活着。',
            effect: { army: -15, people: -8 },
            loy: { hong: -30, zud: -10 },
          },
        },
      },
      {
        t: '许洪承畴持重，不从中制',
        hint: '把算账的那封，压在砚台底下',
        risk: {
          rate: 0.5,
          win: {
            text: '相持到十月，北兵的马先瘦了，锦州解围。两边撤兵都很轻，怕惊动对方。洪承畴报销军费，多出二十万两，附注：买的是时日，臣点过，一日不少。',
            effect: { army: -4, treasury: -20 },
            loy: { hong: 12 },
            flags: { songjinSpared: true },
          },
          lose: {
            text: '相持到入冬，四十万两花完，冻掉的指头比射出的箭多，锦州仍围着。祖大寿托人带出话来：慢些走不妨，城里的人，已经学会了少吃。',
            effect: { army: -8, treasury: -40 },
          },
        },
      },
      {
        t: '弃锦州，全师退保宁远',
        hint: '祖大寿忠-15，洪承畴忠-5。十三万人活着回来',
        effect: { army: -3, people: -3, enemyRate: 0.04 },
        loy: { zud: -15, hong: -5 },
        flags: { songjinSpared: true },
        result: { text: '大军退回宁远，不折一人。锦州城上看着旗子往回走，没有人骂。那天以后，祖大寿叫人把衙署朝西的窗都封了。' },
      },
    ],
  },
  {
    id: 'yihe',
    y: 1642,
    q: 2,
    title: '建州议和之书',
    from: '五月',
    settled: ['liaoRetaken', 'jianzhouFallen', 'qingPeace'],
    if: () => !!ministerOfWar(),
    text: () => `陈新甲跪在暖阁，袖中是沈阳来的和书：以宁远为界，岁币四十万两。他说，此事只有陛下与臣知道。
${
  S.generation
    ? '他把和书捧得很低。进暖阁前他洗过一把脸，鬓角还是湿的。'
    : '你记得上一世。密函送到他府上，他看完放在几案，去洗了把脸。家童当是寻常塘报，拿出去抄了。半日之内，满城都知道，只有你说不知道。'
}`,
    choices: [
      {
        t: '命陈新甲密议，看完即焚',
        hint: '成则每季输银十万两，边事可缓；泄则有人要担罪',
        risk: {
          rate: 0.6,
          win: {
            text: '他看完便烧了，脸也没有洗。和约议成，末一行写明：每季见了银子，方才作数。宁远城外有人抱出被子来晒，没有敢走开。言官骂了三个月，骂不准该骂谁。',
            effect: { wenguan: -8, foreign: 5 },
            flags: { qingPeace: true },
            fn: () => daunt(0.15),
          },
          lose: {
            text: '他烧了信，忘了信封。言官举着信封站满了殿前，陈新甲下狱问斩。临刑前他想说什么，看了看宫城的方向，改口要了一盆水，洗了把脸。',
            effect: { authority: -10, wenguan: -10 },
            fn: () => dies(ministerOfWar()?.id ?? '', '弃市'),
          },
        },
      },
      {
        t: '焚书斥使，言和者斩',
        hint: '百官会称贺，北边会磨刀',
        effect: { authority: 3, wenguan: 3, enemyRate: 0.05 },
        result: { text: '和书在殿上烧了，百官山呼。一片纸灰飘下来，落在御案的舆图上，正好盖住宁远。你吹了一口，没有吹走。' },
      },
      {
        t: '佯许和议，暗练新军',
        hint: '一个字议三个月，三十万两练兵',
        effect: { treasury: -30, army: 3, enemyRate: -0.05 },
        result: { text: '使者往来四趟，趟趟为同一个字。第五趟他在驿馆听见校场放铳，听了一早上，笑着说：贵国这个字，练得越来越齐了。' },
      },
    ],
  },
  {
    id: 'taijiBeng',
    y: 1643,
    q: 4,
    title: '盛京震丧',
    from: '冬',
    needs: ['皇太极', '多尔衮'],
    settled: ['liaoRetaken', 'jianzhouFallen'],
    if: () => !inSouth() && S.forces.qing.men > 0,
    text: `皇太极死了，无病，端坐而逝。两黄旗张弓搭箭围住大殿，诸王在里头议了五日，立了一个六岁的孩子，叫福临，由多尔衮摄政。
塘报末尾附了一句：孩子登座时问，椅子怎么还是热的。殿上没有人答。`,
    choices: [
      {
        t: '趁丧整饬边备',
        hint: '他们哭几日，我们便有几日',
        effect: { army: 2 },
        result: { text: '北边哭了七日，宁远的匠人赶了七夜工。第八日两边都静下来，隔着界河，听得见对方在磨东西。', fn: crownTheChild },
      },
      {
        t: '遣谍入沈，观其争立',
        hint: '三万两，先去认一认人',
        effect: { treasury: -3, intel: 3 },
        result: {
          text: '三万两换来两个名字：一个差点坐上那把椅子，一个扶着椅背。两人每日同桌议事，各带各的厨子。',
          fn: crownTheChild,
        },
      },
    ],
  },
]

function crownTheChild(): void {
  Object.assign(S.forces.qing, { leader: CHILD_KHAN, note: '当中那把椅子换了个孩子坐，脚够不到地。问他话，他叔父在旁边答。' })
  personaKill('huangTaiji')
}

/** Once the first of them is dead, only a band that somebody still leads can lay siege. */
function rebelsLive(): boolean {
  const fallen = S.flags.deadRebels ?? {}
  const bands = Object.values(S.forces.rebels).filter(({ men }) => men >= 1)
  if (fallen.李自成) return bands.some(({ leader }) => leader && !fallen[leader])
  return S.shaanxi >= 1 || bands.length > 0
}
