import { inSouth, southernScenario } from '../../../../core/reign/south'
import { _liubuOfficer } from '../../../../officials/offices/ministries'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { placeHeld } from '../../../../realm/map/held'
import { examinedLately } from '../../../debate/grounds'
import { unpaid } from '../../../memorials/realm-now'
import type { StormRow } from '../court/storms'
import { attends, lives, serves } from './present'

/** the parties that the answers speak of */
const isInTheSouthwest = (): boolean => ['', '四川', '贵州', '云南'].includes(freeOfficial('qinly')?.post ?? '')
const partiesOfTheNorth = (): boolean => !southernScenario()

export const COURT_STORMS: readonly StormRow[] = [
  {
    id: 'cs_party',
    if: partiesOfTheNorth,
    title: '台谏交章互劾',
    text: '两名御史同日上本，互劾对方结党。通政司把两本叠起来一照，后半篇字字重合：请的是同一个枪手，润笔收了两份。',
    choices: [
      { t: '召对两造，各责二十', hint: '打的是两个人，疼的是一个衙门', effect: { authority: 2, wenguan: -2 } },
      { t: '准清流所劾', hint: '东林归心，浙党记恨', effect: { wenguan: 3 }, loy: { faction: '东林', opposite: '浙党', delta: 4 } },
      { t: '遣厂卫密查谁先构陷', hint: '厂卫尚余三十，便查得主使，皇威+2', effect: { intel: -3, energy: -4 }, storm: 'cw' },
    ],
  },
  {
    id: 'cs_graft',
    title: '部院墨吏东窗',
    text: '工部一名郎中从不收礼，送礼的只消到他家对门，买一两茶叶，付五十两。昨夜茶铺走水，抢出三箱账本，茶叶一两也没有。',
    choices: [
      { t: '着厂卫提讯', hint: '追得赃银八万至十九万，尽归内帑', effect: { intel: -2, energy: -3 }, storm: 'seize' },
      { t: '交都察院自查', hint: '自家人查自家人，面子上过得去', effect: { wenguan: 1, energy: -2 } },
      { t: '留中不发', hint: '今日省心，外头的人都看着', effect: { people: -2, energy: 2 } },
    ],
  },
  {
    id: 'cs_yuan',
    title: '边将乞饷鼓噪',
    text: '宣府欠饷五个月，边将把营中的赊账簿送进京来，说不敢鼓噪，请部里自己看。簿上末一笔，是饭铺掌柜替自己赊的粮。',
    if: () => !inSouth() && unpaid('宣府'),
    choices: [
      { t: '发内帑救急', hint: '银子到营，鼓声自歇', effect: { neichu: -15, army: 5 } },
      { t: '斩一煽动者以徇', hint: '营里静了，心也冷了', effect: { army: -4, authority: 2 } },
      { t: '遣中使抚谕', hint: '中使带着好话去，外廷不乐意', effect: { eunuch: 2, wenguan: -2, army: 2, energy: -3 } },
    ],
  },
  {
    id: 'cs_speech',
    title: '狂生拦舆投书',
    if: () => !southernScenario(),
    text: '銮驾出正阳门，一个书生扑到舆前投书。侍卫搜他包袱，有干粮六个，只够走一半回乡路。他说，另一半，要看皇上。',
    choices: [
      { t: '收书细览，赦其狂', hint: '街上叫好，往后拦路的也不止他一个', effect: { people: 4, wenguan: 2, authority: -1 } },
      { t: '廷杖三十，驱逐回籍', hint: '御道清净了，街谈也少了好话', effect: { authority: 2, people: -3 } },
      { t: '下诏狱慢慢审', hint: '或能问出谁替他改的稿；士林要寒心', effect: { intel: 1, wenguan: -4 } },
    ],
  },
  {
    id: 'cs_eunuch',
    title: '内臣争掌东厂',
    text: '两名内臣争掌东厂，各递密报一份显手段。甲说乙昨夜私会某侍郎，乙说甲也是。查到酒楼，两桌只隔一扇屏风，那位侍郎，两边都喝过。',
    choices: [
      { t: '择忠谨者任之', hint: '内臣中最忠的一个接印，旧人交卸', effect: { intel: 4, eunuch: 2, energy: -3 }, storm: 'pickCW' },
      { t: '两罢，暂由锦衣兼理', hint: '外廷松一口气，厂里的线也松了', effect: { intel: -2, wenguan: 2 }, storm: 'noCW' },
      { t: '各打五十，照旧共事', hint: '两头都不落好，印还在原处', effect: { eunuch: -3, energy: -2 } },
    ],
  },
  {
    id: 'cs_xungui',
    title: '勋贵请复庄田',
    text: '一位侯爷请复祖上庄田，契上写着东至大槐。户部去看，那槐树才碗口粗，坑土是新翻的；再往西三里，还有一个旧坑。',
    choices: [
      { t: '驳回', hint: '树挪不动了，侯爷的脸也挂不住', effect: { xungui: -4, wenguan: 3 } },
      { t: '折银补偿，不还田', hint: '二十万两，买树不再走路', effect: { treasury: -20, xungui: 2 } },
      { t: '准复一半', hint: '佃户又换东家，科道要说话', effect: { xungui: 1, wenguan: -3, people: -2 } },
    ],
  },
  {
    id: 'cs_keju',
    if: examinedLately,
    title: '落榜举子哄闹',
    text: '落第举子领回墨卷，哄到礼部门前。有一份，第三页与第四页之间粘着一粒饭，是场中吃剩的，至今没有揭开。卷尾批着：通篇浮泛。',
    choices: [
      { t: '诏复审墨卷二十份', hint: '二十份亲自看完，考官脸上无光', effect: { energy: -6, people: 3, wenguan: -1 } },
      { t: '锦衣驱散', hint: '人散了，话散得更远', effect: { intel: -1, people: -4 } },
      { t: '许下科广额', hint: '多取几名，多备几份廪银', effect: { treasury: -10, wenguan: 2 } },
    ],
  },
  {
    id: 'cs_border',
    title: '细作报敌谋入犯',
    text: '细作从关外回来，说北兵近来不买铁，不买盐，只收整张的羊皮。兵部问收去何用，他说：缝严了，吹上气，下回过河不必等冰。',
    if: (s) => !inSouth() && s.forces.qing?.men > 0,
    choices: [
      { t: '增戍戒备', hint: '墙上多些人，墙外的要多绕几里', effect: { treasury: -15, army: 3, enemyRate: -0.03 } },
      { t: '再探核实', hint: '再派一个细作，去数羊皮', effect: { intel: -3, energy: -3 } },
      { t: '恐是诈谋，勿动', hint: '今日省事，赌他说的是皮袄', effect: { energy: 2, enemyRate: 0.02 } },
    ],
  },
  {
    id: 'cs_gentry',
    title: '江南抗粮呈文',
    place: '苏州府',
    text: '苏州士绅八十人呈文，称颗粒无收，附枯穗一束为证。户部老吏捻了捻：「这是稗子。稻子他们舍不得拔。」',
    choices: [
      { t: '小幅蠲免', hint: '江南念好，太仓少二十五万', effect: { treasury: -25, gentry: 5, people: 2 } },
      { t: '严旨催征', hint: '粮收得上来，缙绅的心收不回来', effect: { gentry: -6, treasury: 15 } },
      { t: '派厂卫查谁主谋', hint: '八十个名字里，总有一个先动笔', effect: { intel: -2, gentry: -3 } },
    ],
  },
  {
    id: 'cs_harem',
    title: '宫人传出流言',
    text: '宫里一句闲话，早晨出自浣衣局，晌午到了城门外。傍晚买菜的内侍又把它带回宫来，已添了两个人名、一条人命。',
    choices: [
      { t: '着司礼密讯', hint: '司礼监得了差使，宫人走路都贴墙', effect: { eunuch: 2, harem: -3, energy: -4 } },
      { t: '不问，禁中外妄议', hint: '宫里不说了，外头还在添', effect: { authority: 1 } },
      { t: '贬涉事宫人', hint: '走了几个宫人，冷了六宫的心', effect: { harem: -5 } },
    ],
  },
  {
    id: 'cs_bi',
    title: '毕自严哭穷太仓',
    text: '毕自严捧来太仓本季的收支册：出项三百页，进项写在封皮上，还空着半面。给事中劝他哭得小声些。他说：「边上早听见了。」',
    once: 1,
    who: 'bi',
    if: ({ treasury }) => treasury < 100 && _liubuOfficer('户')?.id === 'bi' && attends('bi'),
    choices: [
      { t: '温言慰勉，发内帑济饷', hint: '内帑先替太仓垫上，毕自严记这份情', effect: { neichu: -20, army: 4 }, loy: { id: 'bi', delta: 6 } },
      { t: '严旨督征，不许哭穷', hint: '他会去催，也会寒心', effect: { authority: 2, wenguan: -3 }, loy: { id: 'bi', delta: -5 } },
      { t: '命科道会同清核钱粮', hint: '三百页一笔一笔对，费皇上几个晚上', effect: { energy: -5, treasury: 8 } },
    ],
  },
  {
    id: 'cs_xu',
    title: '徐光启请开历局',
    settled: ['xinliBan'],
    text: '历局的匾早挂了，修历的银子还没有拨。徐光启带来一盆清水，请旨开局。上回日食，他照着盆里的影子，比钦天监报的早见两刻。监正不服：「天是准的，是他的水晃。」',
    once: 1,
    who: 'xu',
    if: () => attends('xu'),
    choices: [
      { t: '准开历局，拨银', hint: '历法火器一并试来，他更尽心', effect: { treasury: -20, foreign: 3, army: 2 }, loy: { id: 'xu', delta: 8 } },
      { t: '只修历，不涉火器', hint: '少争一半，也少得一半；他仍领情', effect: { foreign: 1, wenguan: 1 }, loy: { id: 'xu', delta: 3 } },
      { t: '留中缓议', hint: '下回日食，照旧历报；他有些灰心', effect: { energy: 2 }, loy: { id: 'xu', delta: -4 } },
    ],
  },
  {
    id: 'cs_qinly',
    title: '秦良玉请勤王',
    text: '秦良玉来疏请勤王，兵已点齐，干粮自带，只求沿途州县肯开城门。兵部翻出成例：土兵过境，历来是关门的。',
    once: 1,
    who: 'qinly',
    if: () => !inSouth() && serves('qinly') && isInTheSouthwest(),
    choices: [
      { t: '准勤王，发饷迎劳', hint: '各城开门，备酒在道旁；她不负人', effect: { treasury: -25, army: 6 }, loy: { id: 'qinly', delta: 10 } },
      { t: '厚赏虚衔，暂缓出兵', hint: '衔是重的，诏是轻的，她看得懂', effect: { treasury: -8, xungui: 2 }, loy: { id: 'qinly', delta: -2 } },
      { t: '婉拒，令其镇守西南', hint: '西南有人守着，京师少一支援兵', effect: { fanbu: 2, army: -1 } },
    ],
  },
  {
    id: 'cs_yuan2',
    title: '袁崇焕乞尚方',
    settled: ['shangfang'],
    text: '袁崇焕请赐尚方剑，疏中只讲一事：他令一参将退兵，参将回说未奉部文，不敢退。部文走了九日，到时，已无人可退。',
    once: 1,
    who: 'yuan',
    if: () => !inSouth() && placeHeld('辽东') && /督师|经略|总督/.test(freeOfficial('yuan')?.pos ?? ''),
    choices: [
      {
        t: '赐尚方，专任辽事',
        hint: '军中只听一个人的，科道睡不着',
        effect: { army: 5, wenguan: -4, authority: 2, flag_shangfang: 1 },
        loy: { id: 'yuan', delta: 8 },
      },
      { t: '许便宜，不许专杀', hint: '许他先行后奏，杀人仍要问过', effect: { army: 2, wenguan: -1 }, loy: { id: 'yuan', delta: 3 } },
      { t: '不赐，兵权归部', hint: '部里放心，袁崇焕灰心', effect: { wenguan: 3, army: -4 }, loy: { id: 'yuan', delta: -6 } },
    ],
  },
  {
    id: 'cs_dongchang',
    title: '东厂提督互讦',
    text: '东厂两名掌事太监互讦，都说对方的眼线靠不住。两本名册一对，最得力的那名眼线是同一个人，两边各领一份钱。',
    once: 1,
    choices: [
      { t: '用忠谨者掌厂', hint: '择内臣中最忠者掌印，其余缴印', effect: { intel: 5, eunuch: 2, energy: -3 }, storm: 'pickCW' },
      { t: '两人分权，互相监视', hint: '多一双眼睛，少一份和气', effect: { intel: 2, eunuch: -3 } },
      { t: '交外廷会勘', hint: '外廷看了厂里的账，厂里睡不安稳', effect: { wenguan: 3, intel: -3 } },
    ],
  },
  {
    id: 'cs_wen',
    title: '温体仁攻钱谦益',
    text: '温体仁当殿劾钱谦益结党，说满朝都是他的门生。钱谦益请不是的人上前一步。没有人动：谁上前一步，谁便成了温体仁的人。',
    once: 1,
    who: 'wen',
    if: () => attends('wen') && attends('qian'),
    choices: [
      {
        t: '两罢，以息党争',
        hint: '两本都驳回；东林觉得委屈，浙党觉得赢了',
        effect: { authority: 2, wenguan: -2 },
        loy: { faction: '东林', opposite: '浙党', delta: -3 },
      },
      { t: '护东林，斥温疏', hint: '东林念情，浙党寒心', effect: { wenguan: 3 }, loy: { faction: '东林', opposite: '浙党', delta: 5 } },
      { t: '留中，遣厂卫密访', hint: '厂卫尚余三十，便访得实情，皇威+2', effect: { intel: -2, energy: -4 }, storm: 'cw' },
    ],
  },
  {
    id: 'cs_gechen',
    title: '阁臣相倾，廷议汹汹',
    text: '两位阁臣同票一本，一个拟「准」，一个拟「不准」，吵到宫门落锁。小内侍裁纸时刀偏了半寸，送到御前，两张都是「准」。',
    once: 1,
    if: (s) => s.year >= 1631 && [s.neigeId, ...s.neigeYuan].filter(Boolean).length >= 2 && partiesOfTheNorth(),
    choices: [
      { t: '各罚俸三月，谕令和衷', hint: '两位都认罚，票拟还是两张', effect: { authority: 2, wenguan: -2 } },
      {
        t: '罢其一以谢清议',
        hint: '两稿留一稿；东林说，留错了',
        effect: { wenguan: 2, authority: -1 },
        loy: { faction: '东林', opposite: '浙党', delta: -3 },
      },
      { t: '召阁臣面质，穷治构陷', hint: '叫来当面对字，也问问谁教他裁纸', effect: { energy: -6, intel: -2, wenguan: 2 } },
    ],
  },
  {
    id: 'cs_fushe2',
    title: '复社攻讦执政',
    text: '复社檄文骂执政，一夜传遍满城。巡城的起获雕版一块，正面是檄文，背面是今科范文。坊主说，背面卖得贵些。',
    if: (s) => s.year >= 1632,
    choices: [
      { t: '禁毁檄文，究主使姓名', hint: '版烧得完，背得出的人拿不完', effect: { wenguan: -5, authority: 2, gentry: -2 } },
      { t: '置不问，视其动静', hint: '看他们下一块版刻什么', effect: { intel: 1, energy: -2, wenguan: 1 } },
      { t: '召复社领袖赐茶，善言慰之', hint: '茶凉了，话也软了；执政脸上不好看', effect: { wenguan: 3, authority: -1 } },
    ],
  },
  {
    id: 'cs_yangkou',
    title: '言官劾诸将养寇自重',
    text: '给事中劾诸将养寇，不引一句闲话，只把一年的捷报相加：斩首四十万。然后问兵部：「那如今追着官军跑的，是谁？」',
    if: (s) => Object.values(s.forces.rebels).some(({ men }) => men >= 5),
    choices: [
      { t: '遣科臣赴军前察核', hint: '去数首级，军中觉得是来数他们的', effect: { intel: -2, army: -2, energy: -3 } },
      { t: '温旨慰诸将，责言官妄言', hint: '前头放手打，后头先闭嘴', effect: { army: 3, wenguan: -3 } },
      { t: '召主将回京质对', hint: '只召来对质，仍回原任；阵前无帅，军心先动', effect: { army: -4, authority: 2 } },
    ],
  },
  {
    id: 'cs_kean',
    title: '科场关节大案',
    text: '科场案发，考官招了：第三行写一个「尔」字的便取。刑部调中式卷三十份，份份都有。主考上疏自辩，第三行也写了一个。',
    if: (s) => s.year >= 1633 && examinedLately(),
    choices: [
      { t: '命刑部穷治，毋避权贵', hint: '查到尚书的侄儿，也照写', effect: { wenguan: 3, energy: -5, authority: 1 } },
      { t: '着礼部复试中式者', hint: '再坐一回号舍，谁真谁假，卷上见', effect: { treasury: -8, wenguan: 2 } },
      { t: '罚俸了事，勿起大狱', hint: '省一场大狱，落第的人会记着', effect: { wenguan: -4, people: -2 } },
    ],
  },
  {
    id: 'cs_zongshi2',
    title: '宗室殴辱有司',
    text: '知县到王府催粮，被一位将军按在阶下，罚抄《皇明祖训》。抄到约束宗室那一条，将军摆手：「这条不考。」',
    if: (s) => s.year >= 1634,
    choices: [
      { t: '削其禄米，锢之高墙', hint: '百姓叫好，各府都去翻那一条', effect: { authority: 3, xungui: -3, people: 3 } },
      { t: '遣中官切责，薄罚了事', hint: '宗亲留了体面，知县没有', effect: { xungui: 2, people: -3, wenguan: -2 } },
      { t: '下法司依律拟罪', hint: '照律写来，宗亲难堪，法司得意', effect: { wenguan: 3, xungui: -5 } },
    ],
  },
  {
    id: 'cs_zhongzhi',
    title: '中旨外泄，廷臣哗然',
    text: '中旨还没有出宫门，驳它的奏疏已到阁中。司礼监核对日子，脸都白了：驳本落款，比中旨早一天。',
    if: (s) => s.year >= 1632,
    choices: [
      { t: '着东厂密查漏泄之人', hint: '厂里添了差事，外廷添了怨气', effect: { intel: -2, eunuch: 2, wenguan: -3 } },
      { t: '这道中旨发内阁重拟', hint: '阁臣称善，内臣白跑了一趟', effect: { wenguan: 4, eunuch: -4 } },
      { t: '两者皆不问，静以镇之', hint: '当作那位言官会算卦', effect: { energy: 2 } },
    ],
  },
  {
    id: 'cs_gongwei',
    title: '宫闱流言起于外',
    text: '市上盛传田贵妃与周皇后争一张古琴，连断了哪根弦都说得出。查下去，话出自一家琴铺：同样的琴，这个月卖了二十张。',
    if: (s) => s.year >= 1632 && lives('hz_tian') && lives('hz_zhou'),
    choices: [
      { t: '谕外戚一体裁抑，毋得恃宠', hint: '两家外戚一同管束，谁也不说偏心', effect: { harem: 2, xungui: -2 } },
      { t: '访拿造言之人，正其欺君', hint: '琴铺关门，宫里也跟着不自在', effect: { intel: -2, authority: 2, harem: -2 } },
      { t: '宫中事宫中自了，勿烦外廷', hint: '外廷少一桩事，宫里多一口闷气', effect: { harem: -3, energy: 1 } },
    ],
  },
]
