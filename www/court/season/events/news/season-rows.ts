import { marked } from '../../../../core/marks'
import { isQing, koreaKneels } from '../../../../core/reign/later-jin'
import type { GameState } from '../../../../core/state'
import { hasConsort } from '../../../../family/harem/ranks'
import { hasEmpress } from '../../../../family/person'
import { jinHasArmy } from '../../../../military/raids/later-jin'
import { haveEmperor } from '../../../../military/rebels/throne'
import { unitOf } from '../../../../military/register/doors'
import { disasterKind } from '../../../../realm/provinces/land/relieved'
import { type NewsRow, northern, silverComes } from './row'

// The one event that every quarter brings. A row may be drawn in any quarter of any year that its gate leaves open, so
// none names a season, nor an enemy whose name changes.

const liaoOpen = (): boolean => !marked('liaoRetaken') && jinHasArmy()
const rebels = (s: GameState, least = 0.01): boolean => Object.values(s.forces.rebels).some(({ men }) => men >= least)
/** the army is owed something */
const unpaid = (s: GameState): boolean => northern(s) && (s.treasury < 150 || s.army < 50)
const hungryShaanxi = (s: GameState): boolean => northern(s) && (s.shaanxi >= 0.5 || !!s.provinces.陕西?.disaster)
/** Nobody reads of a flood in Henan while it thirsts. */
const riverHigh = (s: GameState): boolean => northern(s) && disasterKind(s.provinces.河南 ?? {}) !== '旱灾'
const facingJin = (s: GameState): boolean => northern(s) && liaoOpen()
const southern = (s: GameState): boolean => !!s.nmMode
/** Whoever has won both banks back sees no enemy across the river. */
const facingRiver = (s: GameState): boolean => southern(s) && ['南直隶', '湖广'].some((name) => s.provinces[name]?.occupied)
/** Driven beyond the wall, he appoints no magistrates any more. */
const underQing = (s: GameState): boolean => southern(s) && Object.entries(s.provinces).some(([name, { occupied }]) => occupied && name !== '辽东')
const southernAndPoor = (s: GameState): boolean => southern(s) && s.treasury < 12

export const SEASON_EVENTS: readonly NewsRow[] = [
  {
    t: '陕北饥民结队入山。县官贴榜招他们回乡，榜文当夜被人揭走，吃的是背后的浆糊。',
    effect: { people: -4, shaanxi: 1 },
    tells: 'suffers',
    if: hungryShaanxi,
  },
  {
    t: '敌营细作在宣府酒肆散话，说饷银要欠到明年。参将拿了细作，却没人说得出他讲错了哪一句。',
    effect: { army: -3 },
    if: unpaid,
  },
  {
    t: '湖州的丝堆满码头，南北客船争着装货，钞关税银远过定额。税吏连数三遍，疑心自己少拿了。',
    effect: { treasury: 30 },
    if: silverComes,
  },
  { t: '山东教门余众借庙会聚至千人，州县遣兵围散。搜出的全是扁担，两头都磨尖了。', effect: { people: -2 } },
  { t: '泰西教士进千里镜一架。钦天监监正举镜望月，半晌不语，回衙告了三日假。', effect: { foreign: 3 } },
  {
    t: '沁水在河南漫开的口子还没有合。急拨帑银堵上，河工领到新锹，认出木柄是旧年堤上的桩。',
    effect: { treasury: -40, people: -5 },
    tells: 'struck',
    if: riverHigh,
  },
  { t: '蒙古诸部遣使求市赏，献马四十匹。礼部嫌马瘦，来使答：走了两个月，人也瘦了。', effect: { foreign: 2 }, if: northern },
  { t: '御史劾皇亲占田，本章在通政司压了五日。第六日廊下多了一只斗，斗里盛着那块田的土。', effect: { wenguan: -2 } },
  { t: '中宫遣人送羹，又悄悄收走了案上的余烛。陛下寻烛不得，只好睡了一夜整觉。', effect: { energy: 10 }, if: hasEmpress },
  {
    t: '关外哨卒回报，对面各寨都在烙干粮。他没数清寨子，只记得顺风三十里，全是麦香。',
    effect: { army: -2, intel: 1 },
    if: facingJin,
  },
  {
    t: '大同戍卒索饷，围了总兵府，补发欠银方散。夜里清点：领银的比在册的多，守城的比在册的少。',
    effect: { treasury: -18, army: -4 },
    place: '大同府',
    if: unpaid,
  },
  { t: '闽海盗船截了商舶，货、税两空。船主到衙门报案，盗首的帖子先到一步，写着「代为收讫」。', effect: { treasury: -22, foreign: -2 } },
  {
    t: '粮船胶浅，都下等米等了半月。通州的脚夫没有米可扛，改去推船，推一丈收五文。',
    effect: { grain: -25, army: -2, people: -2 },
    settled: ['haiYun'],
    if: northern,
  },
  {
    t: '川中两土司争一座盐井，贡银误期。官差去催，两家各交一半，都说另一半该找对面要。',
    effect: { treasury: -12, fanbu: -3 },
    if: (s) => northern(s) && !s.provinces.四川?.tusiGone,
  },
  {
    t: '大风揭了太庙檐瓦，发帑修葺。礼臣请素服三日，老瓦匠只问：旧瓦管了二百年，新瓦要管多久？',
    effect: { treasury: -15, wenguan: 1 },
    if: northern,
  },
  {
    t: '东厂起获私铸钱炉，钱范刻得比官钱还精。匠头供出几名户部司官，说是来学手艺的。',
    effect: { intel: 3, eunuch: 2, wenguan: -2 },
    if: northern,
  },
  {
    t: '江南士绅联名请减丝绢岁额，疏后附了一匹绢：经线还在，纬线抽尽，说苏松如今便是这样。',
    effect: { gentry: -3, wenguan: -1 },
    place: '苏州府',
  },
  {
    t: '边口马市大开，牵马的排出五里。茶换完了，蒙古客人又添一口锅，说茶总得有处煮。',
    effect: { fanbu: 3, army: 2, treasury: 8 },
    if: (s) => northern(s) && !s.flags.raidFore, // who comes over the wall closes its gates
  },
  {
    t: '开封堤根渗水，府库银都换了麻袋。堵住以后开袋取土，有一袋装的竟是赈米。',
    effect: { treasury: -28, people: -3 },
    place: '开封府',
    if: riverHigh,
  },
  {
    t: '朝鲜使臣密告，北人索粮索布，限日交足。国书写得恭谨，衬纸却是一张催粮单。',
    effect: { foreign: 2, intel: 2 },
    settled: ['koreaFreed'],
    if: (s) => facingJin(s) && !koreaKneels(),
  },
  { t: '两日里互参的本章堆了一尺四寸。陛下挑灯读完，才看出有两本是一个人代的笔。', effect: { wenguan: -3, energy: -4 } },
  { t: '官庄报来盈余，管庄太监请赏。问他何以今年才有，答道：往年也有，只是路远。', effect: { neichu: 8 } },
  { t: '山东各县清沟，官仓以一斗粮换十筐泥。孩童来得最早，有一个把弟弟也装进了筐。', effect: { grain: -20, people: 2 } },
  { t: '香山澳夷商进自鸣钟一座，到时便响。值夜内侍从此不敢打盹，陛下倒睡得踏实了些。', effect: { foreign: 4, energy: 2 } },
  { t: '辽东难民自海上来归，说得出敌营几口井、几处马槽。州县给了一顿饱饭，没说下一顿。', effect: { intel: 4, people: -1 }, if: facingJin },
  {
    t: '勋家豪奴当街打了一名监生。打落的方巾供在国子监门口，日暮时，来作揖的排到了牌楼。',
    effect: { xungui: -4, wenguan: 2 },
  },
  {
    t: '运军殴伤督粮主事，漕船停了半月。问为何动手，众军抬来他的秤砣，掰开，里头灌着铅。',
    effect: { grain: -30, gentry: -2 },
    settled: ['haiYun'],
    place: '淮安府',
  },
  {
    t: '密报：陕北一里，黄册载户一百一十，生火的只九家。里长照一百一十家催粮，催到第四日，他也走了。',
    effect: { people: -3, shaanxi: 1, intel: 1 },
    tells: 'suffers',
    if: hungryShaanxi,
  },
  {
    t: '京营新练选锋，操演一日，放去半库火药。老卒在旁数响声：这一声，抵我当年练一季。',
    effect: { army: 3, treasury: -10 },
    if: () => (unitOf('jingying')?.men ?? 0) >= 1,
  },
  { t: '妃家求赐庄田，陛下不许。当晚各宫都说胃口不好，膳单上却一道菜也没少。', effect: { harem: -3 }, if: hasConsort },
  {
    t: '浙东海溢，盐场灶舍漂尽，盐课无着。灶户在泥里寻锅，寻着的先敲一敲，听它还响不响。',
    effect: { treasury: -20, people: -3, gentry: -1 },
  },
  { t: '宿儒重登旧书院讲席，听者坐到了阶下。束脩他只取一把伞：那日有雨，他来时没有带。', effect: { wenguan: 3, gentry: 2 }, settled: ['shuyuanHui'] },
  { t: '西域贡使在道上遭劫，贡物尽失。来使空着两手进京，呈上礼单，请鸿胪寺照单谢过。', effect: { foreign: -3, fanbu: -2 } },
  { t: '太医院进膏方，说须早睡方见效。陛下照办三夜，果然神清气爽。院使私语：膏里不过红枣。', effect: { energy: 8 } },
  {
    t: '宫墙外夜现匿名揭帖，厂卫收得四十三张。字迹各异，错字却错在一处，于是往翰林院查起。',
    effect: { intel: 2, wenguan: -2, eunuch: 1 },
  },

  // the later years
  {
    t: '沈阳既僭号大清，新历书一直散到关门外。辽民拾得一本，先翻哪一日宜出行。',
    effect: { authority: -2, intel: 2 },
    if: (s) => s.year <= 1637 && isQing() && liaoOpen(),
  },
  {
    t: '朝鲜国中已奉清人正朔。有一道表文仍绕海送来，年月处写着大明。',
    effect: { foreign: -3, intel: 2 },
    settled: ['koreaFreed'],
    if: (s) => (s.year === 1638 || (s.year === 1637 && s.quarter > 1)) && isQing() && !('朝鲜' in s.dominions) && jinHasArmy(),
  },
  {
    t: '受抚诸部复叛，宰了官给的耕牛犒军。抚臣去收牛皮抵账，少一张，已经绷成了鼓。',
    effect: { army: -3, authority: -1 },
    if: (s) => s.year >= 1638 && northern(s) && rebels(s), // those who came over to a southern court serve it
  },
  {
    t: '官仓开了，贼营也在招人。贼营点名不问姓，只问昨日吃过没有。',
    effect: { people: -5, grain: -15 },
    if: (s) => s.year >= 1640 && rebels(s),
  },
  {
    t: '边上一营兵败的风声进了城。兵部说未接塘报，桥头卖纸钱的却说，他那里昨日就卖空了。',
    effect: { army: -5, people: -2 },
    if: (s) => s.year >= 1641 && liaoOpen() && s.flags._raidedY === s.year,
  },
  {
    t: '苏州迟报：去冬太湖冻合，粮船嵌在冰里月余，米耗大半。问为何今日才报，答：公文也在船上。',
    effect: { grain: -10, people: -2 },
    place: '苏州府',
    if: (s) => s.year >= 1637,
  },
  {
    t: '有医者按新方治疫，活了几巷人。街坊都来谢他，只有棺材铺说他离经叛道。',
    effect: { people: 2 },
    place: '苏州府',
    if: (s) => s.year >= 1641,
  },
  {
    t: '流贼渠魁僭称王号，开科取士。题目是「天下归心」，应试的一半是用绳子牵来的。',
    effect: { authority: -3, people: -2 },
    if: (s) => s.year >= 1643 && rebels(s, 5) && !haveEmperor() && !s.flags._czQ_zuzhi, // the window about their officials tells of an examination, too
  },
  {
    t: '澳门炮运到，试放三发，两发中靶，一发打断了校场外的酒旗。店家不索赔，只求把炮子留下。',
    effect: { army: 4, foreign: 2 },
    if: (s) => s.year >= 1636 && marked('xipao'),
  },
  {
    t: '沿海水师擒获海寇，起出银货充饷。寇船比官船新，把总上禀：可否往后就开这一条。',
    effect: { treasury: 10, foreign: 1 },
    if: (s) => s.year >= 1634 && s.seaOpen >= 2,
  },

  // the courts of the south
  {
    t: '行在一日添三百张嘴，米价跟着走，内帑出银平粜。宫门卫士也来排队，把刀押给米铺，约好酉时赎回。',
    effect: { neichu: -2, people: -1 },
    if: southern,
  },
  { t: '清骑沿江饮马。南岸守军夜里数对面的火，数到二百便不数了，怕天亮有人来问。', effect: { army: -2 }, if: facingRiver },
  { t: '流散士人赤脚来投行在。问籍贯，都答得出；问家小，便都低头去看自己的脚。', effect: { wenguan: 2 }, if: southern },
  { t: '乡民缚来清廷新授的知县。此人头发才剃了一半，哭说轿子只坐过两天。', effect: { zhengtong: 2, people: 1 }, if: underQing },
  { t: '北营逃卒渡江来归，带得一纸营图。他拆开衣裳取图，里子是一面旧时的明旗。', effect: { intel: 2, army: 1 }, if: facingRiver },
  {
    t: '内官监停了织造，宫人改缝军衣。有一件袖里绣了半枝梅，领到它的小卒，点名时总缩着手。',
    effect: { neichu: -3, army: 1 },
    if: southern,
  },
  { t: '八十老儒徒步献恢复策，首条三字：勿相争。朝臣传阅，为谁先看争了起来。', effect: { zhengtong: 1, wenguan: 1 }, if: southern },
  { t: '太仓见底，户部堂官连夜拟出六策。末一策是把库门拆了卖铁，横竖没有可锁的。', effect: { wenguan: 1 }, if: southernAndPoor },
  {
    t: '各镇催饷官挤满朝房，都带着铺盖。内帑先支了些，众人散去，铺盖留下，说下月还来。',
    effect: { neichu: -1, army: 1 },
    if: southernAndPoor,
  },
]
