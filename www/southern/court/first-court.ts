import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'
import type { MemorialRow } from '../../court/memorials/row'
import { enlarge, unitOf } from '../../military/register/doors'
import { foundUnit } from '../../military/register/founding'
import { freeOfficial } from '../../officials/register/out-of-office'
import { seat } from '../../officials/register/posting'
import type { Regime } from '../record'

// What each court has to settle before anything else, in this order.

const LONGWU: readonly MemorialRow[] = [
  // 磕头的方向 · 领了饷朝侯府跪，被拉转来 · 郑氏 · 没有郑家的船，早已断炊
  {
    id: 'nm_lw_zhengquan',
    from: '御前',
    title: '闽中兵饷俱归郑氏',
    text: '福建水陆兵的名册收在平敌侯府；各关税银先进侯府，再解行在。昨日发饷，营兵领了银子，朝侯府的方向跪下去，把总一个一个扯着领子，把他们转过来朝着宫里。郑芝龙说得坦白：没有臣家的船，行在早断了炊。他没有说谎。臣等睡不着，也是为他没有说谎。',
    choices: [
      {
        t: '且倚其力，先保全闽',
        effect: { treasury: 15, wenguan: -4 },
        nm: { zheng: { loyalty: 6, ambition: 8 } },
        hint: '侯府垫得出银子。郑氏忠+6、野心+8',
      },
      {
        t: '饷归户部，郑氏专管海防',
        effect: { authority: 8, treasury: -10 },
        loy: { faction: '清流', delta: 5, opposite: '军门' },
        nm: { zheng: { loyalty: -8, ambition: 6 } },
        hint: '名分收回来了，银子要自己去找。郑氏忠-8、野心+6',
      },
      {
        t: '以国姓待其长子，使掌御营',
        effect: { authority: 4, energy: -5 },
        loy: { faction: '清流', delta: 3 },
        nm: { zheng: { loyalty: -2, ambition: -4 }, unlockChengong: 1 },
        hint: '父亲的兵，交给儿子来管。郑氏忠-2、野心-4',
      },
    ],
  },
  // 两本历书 · 节气一字不差，年号不同 · 绍兴 · 天下只该有一本历
  {
    id: 'nm_lw_tanglu',
    from: '礼部',
    title: '鲁王监国，敕书如何措辞',
    text: '绍兴也颁了历书。臣部取来逐日对过，节气宜忌，与我朝的一字不差，只封面年号不同。金华一县，城里用这本，乡下用那本；有人借了米，年月写得两边都不认。照礼，天下只该有一本历。可如今在钱塘江上替福建挡着北兵的，正是用那本历的人。敕书头一句怎样写，臣部拟了三稿，不敢自专。',
    choices: [
      {
        t: '责其僭号，令奉隆武正朔',
        effect: { zhengtong: 6, wenguan: 3 },
        nm: { rival: -8 },
        hint: '名正言顺；江上的人听了未必服气。与鲁王关系-8',
      },
      {
        t: '名号不论，叔侄同御外侮',
        effect: { zhengtong: -4, army: 5 },
        nm: { rival: 8 },
        hint: '前敌诸将松一口气，礼官要写一篇辨。与鲁王关系+8',
      },
      {
        t: '颁空白告身，浙东官员一体叙用',
        effect: { treasury: -8, zhengtong: -2 },
        nm: { rival: 12, absorb: 1 },
        hint: '八万两，是印信、路费与安家银。与鲁王关系+12',
      },
    ],
  },
  // 九百人的扁担 · 六十一岁的领兵 · 黄道周 · 郑氏不发一卒
  {
    id: 'nm_lw_huangchu',
    from: '吏部',
    title: '大学士请自募兵出关',
    text: '臣道周自募义兵，请出仙霞关，招江西、徽州之众。郑氏不发一卒，臣说不必发。若问有兵多少，已得九百；问器械，扁担居多，也有几口家传的刀；问谁领兵，臣的门生。臣今年六十一，上殿阶要人扶，扶臣的那几个昨日都报了名。不许，他们明日照旧来扶；许了，往后臣自己走上来，关外也许真有人在等这面旗。',
    choices: [
      {
        t: '准行，发内帑五万两助之',
        effect: { neichu: -5, army: 8, wenguan: 6 },
        nm: { huang: 1 },
        hint: '五万两，扁担可以换成刀了',
      },
      { t: '书生不可轻出', effect: { wenguan: 3, people: -5, army: -4 }, hint: '门生照旧扶他上殿；那九百人散回去种地' },
      {
        t: '准行，并令郑氏舟师会之',
        effect: { army: 3, authority: -3 },
        nm: { zheng: { loyalty: -5, ambition: 3 }, huang: 2 },
        hint: '令是下了，侯府回说在等风。郑氏忠-5、野心+3',
      },
    ],
  },
]

const LUWANG: readonly MemorialRow[] = [
  // 灶上一口锅 · 两边都拿着批文来收粮 · 正兵与义旅 · 少了哪一样，江防都漏
  {
    id: 'nm_lu_fangxiang',
    from: '户部',
    title: '正兵义旅争饷',
    text: '宁绍两府的正赋，方国安的兵已先划去；义旅只许自己劝捐。昨日余姚一户人家，方营来收粮，义旅已经坐在灶前，两边都有批文，那家只有一锅粥。后来是分着吃的，吃完才打。正兵会打仗，饿三日便走；义旅不会打仗，饿死也不走。江防二百里，少了哪一样都要漏。',
    choices: [
      {
        t: '先给正兵',
        effect: { army: 4, people: -6, wenguan: -5 },
        loy: { faction: '军门', delta: 5, opposite: '清流' },
        hint: '阵前先要有会打仗的；卖了田来的人，自己带着干粮',
      },
      {
        t: '先给义旅',
        effect: { people: 6, wenguan: 5, army: -4 },
        loy: { faction: '清流', delta: 6, opposite: '军门' },
        nm: { fang: -6 },
        hint: '毁家的人先吃一顿饱饭；方国安记下了',
      },
      {
        t: '汰方营老弱三成，以其饷均分',
        effect: { army: -2, treasury: 6 },
        loy: { faction: '清流', delta: 4, opposite: '军门' },
        nm: { fang: -10 },
        hint: '两边都添了半碗；方国安当众丢了脸',
      },
    ],
  },
  // 走破的靴 · 诏书一滴雨没沾 · 福州来使 · 十余营各奉其主
  {
    id: 'nm_lu_mingfen',
    from: '礼部',
    title: '福州称帝，监国当居何名',
    text: '福州登极诏到，称殿下为皇侄，请去监国之号。送诏的人在山里走了十一日，靴底都走穿了，诏书贴肉裹着，一滴雨没有沾。使者是好人，诏书也写得恳切。难处在江上：十余营义旅，当初各是冲着殿下来的，殿下改了口，他们未必跟着改。可若不改，天下便有一位天子、一位监国，北兵最爱听的就是这个。',
    choices: [
      {
        t: '仍称监国，不受福州官爵',
        effect: { zhengtong: 5, authority: 4 },
        nm: { rival: -8 },
        hint: '江上诸营安心了。与隆武朝关系-8',
      },
      {
        t: '复书称臣侄，许以收京之日去号',
        effect: { zhengtong: -6 },
        nm: { rival: 12, absorb: 1 },
        hint: '信写得客气，监国的号照旧用着。与隆武朝关系+12',
      },
      { t: '答以恢复之日，再议名分', effect: { zhengtong: -2 }, nm: { rival: 3 }, hint: '两边都不得罪，两边都还要再问。与隆武朝关系+3' },
    ],
  },
  // 潮信 · 船家比兵部清楚 · 老船户 · 三处渡口，兵只够一处
  {
    id: 'nm_lu_jiangfang',
    from: '兵部',
    title: '钱塘江防如何布置',
    text: '江防二百里，能渡的口子不止一处，兵只够厚厚地守一处。西兴水深，宜泊舟师；潭头滩浅，枯水时马可以涉；也有人请放他们下水，等筏子到了江心再打。臣等争了两日，末后请来一个撑了四十年船的。他听完，只问哪一位大人记得每日的潮。没有人记得。他说那就先把潮信抄一份，贴在中军帐里。',
    choices: [
      { t: '舟师扼西兴渡', effect: { army: 3, grain: -10 }, hint: '十万石上了船，深水这一头可以放心' },
      { t: '方国安军屯潭头', effect: { army: 2 }, nm: { fang: 5 }, hint: '他得了大营，肯出力气；浅滩要日日有人看' },
      {
        t: '伏兵江岸，半渡击之',
        effect: { army: 6, energy: -6, authority: -3 },
        nm: { banDu: 1 },
        hint: '时辰须殿下亲定；老将们嫌这是书生的算法',
      },
    ],
  },
]

const YONGLI: readonly MemorialRow[] = [
  // 戏班的行头 · 礼服来不及，都借进宫了 · 广州 · 打起来是谁得利
  {
    id: 'nm_yl_shaowu',
    from: '礼部',
    title: '广州另立绍武',
    text: '广州拥立唐王之弟，改元绍武。礼服赶不及，城里六个戏班的蟒袍官帽一夜都借进了宫。广州如今有官数千，没有戏看。讨，是骨肉相残，两家的兵加起来还不够守一道岭；不讨，四方表文该送哪一处？昨日三水渡口来了个药材客，不问价钱，只问船家：两边打起来没有？',
    choices: [
      {
        t: '下诏讨其僭立',
        effect: { authority: 5, zhengtong: 5, army: -2 },
        nm: { shaowu: 1 },
        hint: '正朔只有一个；刀先用在自家人身上',
      },
      {
        t: '谕令罢兵，名分徐议',
        effect: { zhengtong: -3, wenguan: 3 },
        nm: { shaowu: 2, rival: 8 },
        hint: '刀收起来了；广州的城门仍归他们自己看。与绍武朝关系+8',
      },
      {
        t: '卑辞连和，两广委其镇守',
        effect: { zhengtong: -6, treasury: 8 },
        nm: { shaowu: 3, rival: 12 },
        hint: '市舶银分得八万两；东边从此靠他。与绍武朝关系+12',
      },
    ],
  },
  // 挖野芋 · 村子丢的只有芋头 · 闯营旧部 · 破京师的就是他们
  {
    id: 'nm_yl_zhongzhen',
    from: '兵部',
    title: '闯营旧部又来乞抚',
    text: '李自成旧部又有一支到湖南，推其遗孀高氏为主，请照忠贞营例收编。科道说，去年破京师的，就是这些人。高氏使人来答：是，所以认得回京师的路。营中绝粮，每日上山挖野芋。附近村子夜里不敢点灯，守了十几天，丢的只有芋头，没有丢过鸡。收，则饷从何出；不收，他们总要往一处去。',
    choices: [
      {
        t: '许其并入忠贞营，驻湖南',
        effect: { army: 4, wenguan: -3 },
        loy: { faction: '军门', delta: 4, opposite: '清流' },
        hint: '忠贞营添兵1.5万。仇人站进了队列，言官背过脸去',
        fn: () => joinFormerRebels(1.5),
      },
      { t: '散为十营，分置州县', effect: { troops: 0.8, army: 1, grain: -6 }, hint: '拆开了好管，也拆散了一半' },
      { t: '饷绌，谕其就地垦荒自给', effect: { people: 2, army: -3 }, hint: '村里敢点灯了；山上的人先学种地' },
    ],
  },
  // 扣在科里的旨 · 封驳有理，前头断粮 · 马吉翔与金堡 · 拟旨的不该是缇帅
  {
    id: 'nm_yl_majixiang',
    from: '御前',
    title: '锦衣卫代拟诏旨之争',
    text: '车驾屡迁，阁臣的砚台总在后一条船上。锦衣卫指挥使马吉翔便代拟诏旨，半月拟了七十道，又快又准。工科给事中金堡不服，说诏旨出于缇帅，天下谁还信是玉音？他把今早一道调粮的旨扣在科里，不肯抄发。封驳本是言官的职分，他没有越礼。等这道旨的是梧州守军，已经断粮两日。两人都跪在外头。',
    choices: [
      {
        t: '杖金堡三十，调粮旨即刻发出',
        effect: { eunuch: 4, wenguan: -6, authority: -3 },
        hint: '梧州当晚有粮；往后六科接旨，手先一抖',
      },
      {
        t: '马吉翔还管卫事，金堡外转',
        effect: { wenguan: -2, authority: 1 },
        hint: '各打五十，旨意改由中书誊发',
        fn: postCensorOut,
      },
      {
        t: '嘉金堡直言，马吉翔闭门思过',
        effect: { wenguan: 5, eunuch: -4, authority: 3 },
        loy: { faction: '清流', delta: 5, opposite: '宦党' },
        hint: '规矩立住了；旨意要等阁臣的船',
      },
    ],
  },
]

function postCensorOut(): void {
  const censor = freeOfficial('jb2')
  if (censor && provHeld('广西')) seat(censor, '广西', '道台', '与马吉翔争旨，外转广西道台', { acting: true })
}

function joinFormerRebels(men: number): void {
  const camp = unitOf('zhongzhen2')
  if (camp) enlarge(camp, men)
  else foundUnit({ id: 'zhongzhen2', name: '忠贞营', kind: 'bu', men, supply: 38, morale: 60, prov: S.provinces.湖广?.occupied ? '广西' : '湖广' })
}

export const NM_FIRST_COURT: Readonly<Record<Regime, readonly MemorialRow[]>> = { longwu: LONGWU, luwang: LUWANG, yongli: YONGLI }
