import { chiefsRule, held } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { _provGarrison } from '../../../military/register/counting'
import { all, either, hasCamp, lost, under, withSeaLord } from '../when'

// 守住的、收复的各省

export const PROVINCES: readonly MemorialRow[] = [
  // 海商求朝廷的旗 · 海上只认郑家的旗 · 发旗收税 · 包给郑家
  {
    id: 'nmp_fj_qi',
    from: '月港海商联合会馆',
    title: '海商请领旗号呈',
    place: '福建',
    if: withSeaLord,
    text: '海上行舟，恃一面旗耳。今通行者，郑家之旗，每面岁纳千金。某等愿领朝廷旗号，纳其半。惟求旗布厚实，字大，远处看得见；若海上有人问，求朝廷真有人答。',
    choices: [
      { t: '发旗，抽税', effect: { treasury: 10, foreign: 2 }, nm: { zheng: { loyalty: -3, ambition: 2 } }, hint: '多派两条船跟着' },
      { t: '仍归郑家，岁交定额', effect: { treasury: 6 }, nm: { zheng: { loyalty: 3, ambition: 3 } }, hint: '' },
    ],
  },
  // 山里畲民下来抢盐，只抢盐和米，银子不动 · 剿 · 编为山兵
  {
    id: 'nmp_fj_she',
    from: '福建按察使',
    title: '畲民劫盐详文',
    place: '福建',
    text: '山民夜入盐仓，取盐六百斤、米若干。银柜在侧，封识如故。捕得一人，问何以不取银，曰：不能食。或请剿，或言其人善走山，可募为用。',
    choices: [
      { t: '发兵进山', effect: { troops: -0.2, grain: -6, authority: 2 }, hint: '路难走，走了才知道' },
      { t: '给盐，募他们守山', effect: { treasury: -4, troops: 0.3, people: 2 }, hint: '翻山比鹿还快' },
    ],
  },
  // 矿徒劫库，库官认得领头的是从前的矿长 · 招来守隘 · 剿
  {
    id: 'nmp_jx_kuang',
    from: '南安知府',
    title: '矿徒据隘请示',
    place: '江西',
    text: '矿既停，矿徒无食，聚于隘口，劫县库二次。其人能凿石，能夜行，能数月不见日。臣愚以为，守隘者正须此等人。给之三月粮，则劫库者即守库者也。',
    choices: [
      { t: '招来守隘', effect: { troops: 0.4, treasury: -3 }, ends: 1, hint: '隘口一夜凿宽了两尺' },
      { t: '劫库的，先办劫库', effect: { troops: -0.3, authority: 2 }, hint: '' },
    ],
  },
  // 赣县父老自带船送粮，船是嫁女儿的花船 · 赏 · 记账
  {
    id: 'nmp_jx_yidu',
    from: '赣县父老',
    title: '赣县民船助运呈',
    place: '江西',
    text: '闻王师乏食，乡民以船千艘运谷来，渔船、渡船、嫁娶之彩舟皆在焉。谷十二万石，不敢言赏。惟有老翁问：彩舟能否早还，其女月底出阁。',
    choices: [
      { t: '给赏，彩舟先还', effect: { neichu: -2, grain: 12, people: 4 }, hint: '船头还系着红布' },
      { t: '先记着，日后一总还', effect: { grain: 12, people: -1 }, hint: '翁说，好' },
    ],
  },
  // 山寨夜里下来换盐换铁，用笋和消息 · 暗济 · 不便
  {
    id: 'nmp_zj_simingshan',
    from: '四明山义寨',
    title: '四明诸寨乞盐铁揭',
    place: '浙江',
    if: lost('南直隶'),
    text: '寨中无盐，兵足软，走不得山路。请密付盐铁，愿以笋干、药材易之。另有人远在敌营之外，日日数其炊烟，附呈起灶之数，不取值。',
    choices: [
      { t: '暗中送去', effect: { neichu: -3, intel: 3, people: 2 }, hint: '回来的笋干里夹着图' },
      { t: '路远，且缓', hint: '他们仍把炊烟数送来' },
    ],
  },
  // 水师争泊位，用缆绳量，谁的缆长谁占 · 统一 · 照旧
  {
    id: 'nmp_zj_zhoushan',
    from: '水师诸将',
    title: '舟山各船争泊揭',
    place: '浙江',
    text: '岛中好泊处不过三，船二百。诸将各以缆围之，先围者得。昨两军夜互解其缆，晨起，船皆漂于外洋，相顾大笑，然敌若来，便非笑事。请定一帅，泊者纳费归公。',
    choices: [
      { t: '定一帅，泊费归公', effect: { treasury: 5, army: -2 }, ends: 1, hint: '先漂走的排在后头' },
      { t: '由他们自己商量', effect: { army: 1 }, hint: '缆绳都换粗了' },
    ],
  },
  // 忠贞营鼓噪，不打人，只敲空锅 · 补 · 就食 · 不给
  {
    id: 'nmp_hg_suoxiang',
    from: '忠贞营监军',
    title: '忠贞营索饷急报',
    place: '湖广',
    if: hasCamp,
    text: '营中昨夜不闻鼓角，但闻敲釜。三万人各击其空釜，自二更至四更，未伤一人，未出营一步。监军往问，答曰：试其响否。乞速发饷十万。',
    choices: [
      { t: '今夜就送十万两去', effect: { treasury: -10, army: 5 }, hint: '釜声到天亮停了' },
      { t: '准就食近县', effect: { people: -4, army: 2 }, hint: '近县的锅也藏起来了' },
      { t: '不给，谁敲办谁', effect: { army: -6, troops: -0.3 }, hint: '第二夜没有人敲，人少了' },
    ],
  },
  // 四个营四面旗四种鼓点，进兵时撞在一起 · 合一 · 各领
  {
    id: 'nmp_hg_heying',
    from: '督师行辕',
    title: '请并诸军一统疏',
    place: '湖广',
    if: () => _provGarrison('湖广') >= 1,
    text: '湖南诸军凡四，旗四色，鼓四调。前日会剿，甲军闻乙军退鼓，以为己鼓，遂退；丙军见甲退，亦退。敌未至，已退二十里。请以宿将一人总之，鼓用一调。',
    choices: [
      { t: '并归一人，鼓用一调', effect: { army: 4 }, ends: 1, hint: '先练了三天听鼓' },
      { t: '各领各的，好管', effect: { army: -2, authority: 2 }, hint: '鼓声隔得远些' },
    ],
  },
  // 澳门铸炮的，求许传教 · 只要炮 · 都要 · 都不要
  {
    id: 'nmp_gd_pao',
    from: '香山澳通事',
    title: '澳夷献炮请许传教禀',
    wording: '澳夷献炮',
    place: '广东',
    text: '佛郎机人愿铸大炮四门，价十二万两，射三里。另求许其教士入城，建屋一所，每七日鸣钟一次。通事密言：教士亦能算炮之高下，不带不准。',
    choices: [
      { t: '只要炮', effect: { treasury: -12, army: 6, foreign: -1 }, hint: '自己人学着算' },
      { t: '炮和教士都来', effect: { treasury: -12, army: 5, foreign: 3, gentry: -2 }, hint: '钟声倒很准时' },
      { t: '都不要', effect: { wenguan: 2 }, hint: '' },
    ],
  },
  // 琼州黎峒，盐布贵，山货贱 · 设官设市 · 示威
  {
    id: 'nmp_gd_li',
    from: '琼州知府',
    title: '黎峒请设官市呈',
    if: either('广东', '琼州'),
    text: '山中之黎，以一担香易布三尺，知其亏而无他市。去年因此杀贾一人，其贾固当杀，然不可自杀之。请设一官，一市，一秤。秤须当众挂于树上。',
    choices: [
      { t: '设官设市，秤挂树上', effect: { treasury: -3, people: 2 }, ends: 1, hint: '头一天，人人来摸秤' },
      { t: '发兵走一趟', effect: { troops: -0.1, authority: 1 }, hint: '山上静了，布价没有降' },
    ],
  },
  // 调狼兵，头人按人头伸手指算饷 · 足饷 · 半饷
  {
    id: 'nmp_gx_langbing',
    from: '广西巡抚',
    title: '调用狼兵请饷疏',
    place: '广西',
    if: chiefsRule('广西'),
    text: '狼兵素勇，闻调皆愿来。头人不识文书，以绳结记饷：一人一结。臣见其绳长三丈，抚之良久，曰：上回所结，尚有一丈未解。请足给之。',
    choices: [
      { t: '足饷，连旧结一并解了', effect: { treasury: -6, troops: 0.3, army: 2 }, hint: '绳子短了，人多了' },
      { t: '先给一半', effect: { treasury: -2, troops: 0.1 }, hint: '来的人也是一半' },
    ],
  },
  // 瑶峒断江，拦船只问一句话：官盐为什么三个价 · 剿 · 设巡检
  {
    id: 'nmp_gx_yaotong',
    from: '浔州府',
    title: '府江瑶乱请处置',
    place: '广西',
    text: '瑶人截江，拦舟十余，不杀人，惟逼舟子读官盐告示三遍，问何以山上之价三倍于山下。舟子不能答，遂留之。请发兵通江，或设巡检，平其盐价。',
    choices: [
      { t: '发兵通江', effect: { troops: -0.2, grain: -5, authority: 1 }, hint: '江通了，山没有服' },
      { t: '设巡检，盐价一律', effect: { treasury: -4, people: 2 }, ends: 1, hint: '船放回来，还多了一篓芋头' },
    ],
  },
  // 沐府的庄田比府还大，界碑在马上走三天 · 清丈 · 劝捐
  {
    id: 'nmp_yn_mufu',
    from: '云南巡按',
    title: '清查镇府庄田疏',
    place: '云南',
    settled: ['qianDead'],
    text: '镇府庄田，自称若干顷，无能言其详者。臣策马循其界碑，三日未尽，马先病。逋赋多年，吏不敢至其门，至者皆留饭。请丈其田，以实行在。',
    choices: [
      { t: '清丈纳赋', effect: { treasury: 8, xungui: -4, authority: 2 }, ends: 1, hint: '量地的人自己带饭' },
      { t: '请他量力捐助', effect: { treasury: 3, xungui: 3 }, hint: '送来的箱子很体面' },
    ],
  },
  // 土司反，先把省城的粮店包下来 · 会镇府讨 · 招抚
  {
    id: 'nmp_yn_wubikui',
    from: '云南八百里加急',
    title: '土酋倡乱急报',
    once: 'nmp_yn_wubikui',
    place: '云南',
    if: (s) => chiefsRule('云南')() && !!s.nobles?.some(({ id, post }) => id === 'qian' && post === '云南'),
    text: '土司某，假称入城贺节，从者三千，各携空袋。夜据粮市，天明举旗。镇府仓卒走山中。彼能先取米而后取城，非愚者也。请与镇府会讨，或厚饵之。',
    choices: [
      { t: '会镇府进讨', effect: { troops: -0.2, authority: 2, xungui: 2 }, hint: '米袋都找回来了' },
      { t: '许他官职，招来用', effect: { treasury: -3, troops: 0.2, authority: -2 }, hint: '他要的是两顶帽子' },
    ],
  },
  // 水西宣慰使死了，来承袭的是个十二岁的女孩，会骑马断案 · 准 · 拖着
  {
    id: 'nmp_gz_shuixi',
    from: '贵州布政使',
    title: '水西请袭宣慰疏',
    place: '贵州',
    if: chiefsRule('贵州'),
    text: '水西宣慰使卒，子幼，其女年十四，已代断案二年，诸目服之。例无女袭。然前朝奢香，亦女子也，驿路至今由之。请早定其名，迟则旁族生心。',
    choices: [
      { t: '准袭，赐冠带', effect: { treasury: -2, people: 2 }, ends: 1, hint: '奢香的路还在走' },
      { t: '先令进贡，再议', effect: { treasury: 2, authority: -1 }, hint: '贡来了，人没有来' },
    ],
  },
  // 还旧都谒陵，守陵的老军还在扫地 · 亲谒 · 遣官
  {
    id: 'nmp_nz_xiaoling',
    from: '礼部',
    title: '请谒孝陵疏',
    once: 'nmp_nz_xiaoling',
    place: '南直隶',
    text: '旧都既复，孝陵松柏存者三之一。有陵军七人，城陷以来未去，日扫神道。问谁给粮，曰无。问何以不去，曰：地上有叶。请陛下亲谒。',
    choices: [
      { t: '朕亲自去，走着去', effect: { treasury: -4, zhengtong: 8, people: 5 }, hint: '那七个人把扫帚放下了' },
      { t: '遣官代祭', effect: { zhengtong: 2 }, hint: '军务要紧，他们也这样说' },
    ],
  },
  // 旧都六部衙门还在，门槛叫人劈了烧火 · 修 · 钱给前方
  {
    id: 'nmp_nz_liubu',
    from: '留都众正',
    title: '请复留都六部疏',
    place: '南直隶',
    text: '六部旧署，梁柱俱在，惟门槛、窗棂为薪。吏部堂上有燕七巢。臣等愿席地治事，然四方来者，见无门无槛，问朝廷何在。请发银二十万两修之。',
    choices: [
      { t: '修，燕巢留着', effect: { treasury: -20, zhengtong: 5, wenguan: 3 }, ends: 1, hint: '有门槛，便像个朝廷' },
      { t: '银子先给前方', effect: { troops: 0.3, zhengtong: -2 }, hint: '众官把草席晒了晒' },
    ],
  },
  // 北方义军来归，旗是床单 · 前锋 · 屯田
  {
    id: 'nmp_hn_yuyuan',
    from: '河北侦讯',
    title: '北地义师来归侦报',
    once: 'nmp_hn_yuyuan',
    if: all(either('河南', '山东'), lost('京师(北直隶)')),
    text: '有众五千，自北来，旗以妇人被单为之，上书一「明」字，日字少一横。问之，曰：书者中箭，未毕。其人在山中自守数年，今愿隶王师。',
    choices: [
      { t: '编为前锋，旗不必换', effect: { troops: 0.5, army: 3 }, hint: '那一横，他们自己补上了' },
      { t: '给田，先吃饱', effect: { grain: 8, people: 2 }, hint: '种下去的第一茬是豆' },
    ],
  },
  // 刚收复的地方求开科 · 考生衣冠各色 · 开 · 等
  {
    id: 'nmp_hn_kejv',
    from: '河北荐绅',
    title: '收复诸郡请开乡试呈',
    if: either('河南', '山东'),
    text: '郡中数年无试，士子或为僧，或卖卜。闻王师至，皆出旧巾，虫蛀者以墨补之。愿得一试，不计中否。贡院已为马厩，某等愿自扫。',
    choices: [
      { t: '开科，扫马厩', effect: { treasury: -6, wenguan: 5, zhengtong: 3 }, ends: 1, hint: '考卷上有股干草味' },
      { t: '地方未靖，且等', effect: { wenguan: -2 }, hint: '补过的巾又收起来了' },
    ],
  },
  // 两广愿解饷，一半留本省 · 一半也好 · 全数归公
  {
    id: 'nm_guangdong',
    from: '广西巡抚行辕',
    title: '两广解饷分成揭',
    place: '广西',
    if: held('广东'),
    text: '两广岁入三十万，愿解其半，余留本省养兵。若必全解，则解者在途，盗者在门，恐两失之。某言甚直，惟朝廷察之。',
    choices: [
      { t: '一半也好，按季解来', effect: { treasury: 15, authority: -3 }, hint: '' },
      { t: '天下钱粮，尽归朝廷', effect: { authority: 4, treasury: -6 }, hint: '解来的是一封长信' },
    ],
  },
  // 云南铜，翻四十座山，挑夫一趟换两双肩膀 · 运 · 太远
  {
    id: 'nm_tongkuang',
    from: '云南布政司',
    title: '滇铜协运咨文',
    place: '云南',
    if: under('longwu'),
    text: '滇中存铜数万斤，可铸钱。惟道远，越山四十重，夫役往返半年。若行在遣人来迎于半途，则可省其半。铜皆已打作环，便于挂肩。',
    choices: [
      { t: '派人到半路去接', effect: { treasury: 6, intel: 2 }, hint: '两头的人没有见过面，先见了铜' },
      { t: '太远了，先存着', hint: '' },
    ],
  },
]
