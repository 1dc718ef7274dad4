import type { GameState } from '../../../core/state'
import { pardon } from '../../../court/debate/effects'
import { boyToTeach } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { isPrisoner } from '../../../officials/register/prison'
import { bySea } from '../when'

// 名分、谥号、用人

const pardonCorrupt = ({ officials }: GameState): void =>
  officials.filter((official) => isPrisoner(official) && /贪|赃/.test(official.crime ?? '')).forEach(pardon)

export const NAMES_AND_POSTS: readonly MemorialRow[] = [
  // examiners split over the reading of the examination theme and the results cause uproar · admit both sides' candidates · follow one reading and fail the extremists
  {
    id: 'nmx_dz02',
    from: '翰林院',
    title: '会试策题两解疏',
    if: ({ year, flags }) => flags.kejuHeld === year,
    text: '题出「王者无外」。东房以为疆域，西房以为恩泽，各取其卷而黜其余，榜出，士子哗于门，有举一足曰：此足在内，彼足在外。请两房并取，或定于一说。',
    choices: [
      { t: '两说都取', effect: { wenguan: 2, partyHeat: 1 }, hint: '榜贴了两张' },
      { t: '定于一说，偏激者不取', effect: { partyHeat: -2, wenguan: -1 }, hint: '那位还站在门槛上' },
    ],
  },
  // students of the national academy agitate against the court · receive their delegates and adopt a point or two · discipline the rector and expel the leaders
  {
    id: 'nmx_dz05',
    from: '国子监',
    title: '监生聚议朝政请处',
    text: '国子监生二百人聚于井边，议朝政得失，自朝至夕，井为之涸，因轮番汲水润喉。推代表三人求见。请召见之，择其一二；或责祭酒，逐为首者。',
    choices: [
      { t: '召见，采其一两条', effect: { wenguan: 2, zhengtong: 2 }, hint: '三人进殿，忘了原先想说的' },
      { t: '逐为首者，责祭酒', effect: { authority: 2, wenguan: -2, partyHeat: 1 }, hint: '井水慢慢又满了' },
    ],
  },
  // a quarrel over a martyred minister's posthumous name · grant the honourable name · defer and review his life
  {
    id: 'nmx_dz06',
    from: '礼部',
    title: '殉难某公易名疏',
    text: '某公守节死，或请谥忠毅，或言其少时有一事不毅。争者互引其同窗。其孤孙年八岁，阶下候旨，问礼官：给爷爷的那两个字，难写吗？',
    choices: [
      { t: '准谥忠毅', effect: { zhengtong: 3, partyHeat: 1 }, ends: 1, hint: '他回家写了一墙' },
      { t: '暂缓，覆核生平', effect: { partyHeat: -1 }, hint: '孩子又等了一年，高了些' },
    ],
  },
  // a capable frontier man with a tainted past against a man of clean repute · appoint the frontier man · appoint the man of repute
  {
    id: 'nmx_dz11',
    from: '吏部',
    title: '边才清望两员请择疏',
    text: '边道缺官。一员能战，尝受人一马；一员清甚，尝骑驴赴任，敌至，驴不肯走。吏部两存其名，以墨圈之，墨未干而圈复移者四。请旨。',
    choices: [
      { t: '用能战的，马让他骑', effect: { army: 2, wenguan: -1 }, hint: '马倒是好马' },
      { t: '用清望的', effect: { wenguan: 2, army: -1 }, hint: '另给他换了匹快些的驴' },
    ],
  },
  // a noble claims precedence over a minister at the great sacrifice · keep the old order · grant him precedence
  {
    id: 'nmx_dz13',
    from: '礼部',
    title: '大祀班次争议呈',
    text: '大祀，某国公以世爵欲居尚书之前；尚书以坛上无爵，惟有职。祭前一夜，二人皆遣人先往占位，两仆并立坛上至晓，露满其冠。',
    choices: [
      { t: '照旧制，尚书在前', effect: { authority: 2, xungui: -2 }, hint: '国公的仆人领了碗姜汤' },
      { t: '让国公居前', effect: { xungui: 3, wenguan: -2 }, hint: '六部都站得歪了些' },
    ],
  },
  // civil officials oppose ennobling a general · ennoble him · wait for a greater victory
  {
    id: 'nmx_dz15',
    from: '兵科',
    title: '武臣请封议',
    text: '某将守城有功，兵科请封伯。文臣言：封之，则后之大功何以加？将军闻之，言不必封，但求将其城中阵亡三百人名，抄一份与彼，夜间认得。',
    choices: [
      { t: '封伯，名单也给他', effect: { army: 3, wenguan: -2 }, hint: '封册和名单，他先看的名单' },
      { t: '待更大的功', effect: { wenguan: 1, army: -1 }, hint: '他还是收到了那份名单' },
    ],
  },
  // whether a retired minister with a stained old age enters the shrine of local worthies · enshrine him · wait for opinion to settle
  {
    id: 'nmx_dz16',
    from: '礼科',
    title: '乡贤入祀议',
    text: '某老臣，壮年清正，暮年娶一妾，颇招物议。今其乡请入祠。妾亦上书，言愿去其门，但求勿因己废公。礼科读毕，两派皆不语。',
    choices: [
      { t: '准入祀', effect: { wenguan: 1, partyHeat: 1 }, ends: 1, hint: '祠里的香，有一炷是她的' },
      { t: '等公论定了再说', effect: { partyHeat: -1 }, hint: '妾没有走' },
    ],
  },
  // whether to recall dismissed officials · recall them case by case · recall none
  {
    id: 'nmx_dz18',
    from: '吏科',
    title: '请起废员疏',
    text: '废员在籍者六十，或起或不起。吏科列其罢官之由，有因贪，有因直，有因笑。其因笑者，先朝大典，乐工冠坠，满殿忍之，独彼未能忍。',
    choices: [
      { t: '逐案起用', effect: { wenguan: 3, partyHeat: 2 }, ends: 1, hint: '笑的那位头一个到' },
      { t: '不起', effect: { partyHeat: -2, wenguan: -1 }, hint: '六十人各自种菜' },
    ],
  },
  // the scale of a princess's household at her marriage (a daughter of a princely house (郡主)) · lavish · frugal
  {
    id: 'nmx_dz20',
    from: '礼部',
    title: '郡主出阁妆仪请裁疏',
    text: '郡主出阁，旧仪妆奁百二十抬。行在无此物，亦无此路。或借各部箱笼充数，内实以书；或从简，二十抬足矣。郡主自言：有灯一盏便好。',
    choices: [
      { t: '照旧仪，内库出五万', effect: { neichu: -5, xungui: 2, zhengtong: 1 }, hint: '街上热闹了一日' },
      { t: '从简，灯要好的', effect: { neichu: -1, people: 2, xungui: -1 }, hint: '那盏灯走在最前头' },
    ],
  },
  // whether a general amnesty covers corrupt officials · all but the corrupt · everyone
  {
    id: 'nmx_dz21',
    from: '刑部',
    title: '大赦应否及贪吏疏',
    text: '恩诏将颁，刑部问：贪吏在赦内否？狱中贪吏七人，闻赦，各清其账，有一人算毕，自请不出，言出去无颜见某桥，桥乃其所偷工者。',
    choices: [
      { t: '贪吏不赦', effect: { authority: 2, wenguan: -1 }, hint: '他在里头画了一张修桥的图' },
      { t: '一体赦之', effect: { people: 1, authority: -1 }, hint: '那座桥，他绕着走', fn: pardonCorrupt },
    ],
  },
  // the factions each nominate the prince's tutors · appoint tutors of both sides · one steady tutor alone
  {
    id: 'nmx_dz25',
    from: '礼科',
    title: '皇子师保两推疏',
    if: boyToTeach,
    text: '两党各推一人为皇子师。皇子年幼，试令两人各讲一日：一人讲治国，一人讲勤学。问皇子喜谁，曰：喜送点心的那位。乃庖人也。',
    choices: [
      { t: '两派各用一人', effect: { wenguan: 2, partyHeat: 1 }, ends: 1, hint: '单日一位，双日一位' },
      { t: '另选一位老成的', effect: { partyHeat: -2 }, ends: 1, hint: '他先去尝了那点心' },
    ],
  },
  // a supreme commander takes a commoner onto his staff · allow it · he must take office first
  {
    id: 'nmx_dz26',
    from: '兵部',
    title: '督师辟布衣入幕疏',
    text: '督师用一布衣参谋军事，其人旧为渔者，能以手试风。兵部言未经铨选，不合。督师复文，但云：昨日火攻，早一刻则自焚，彼止我。',
    choices: [
      { t: '准', effect: { army: 2, wenguan: -1 }, hint: '他在公文上画了条鱼当名字' },
      { t: '先授一官再用', effect: { wenguan: 1, army: -1 }, hint: '官服风一吹，他试不准了' },
    ],
  },
  // whether a frontier official in mourning is called back to duty · call him back · allow the full mourning and find a substitute
  {
    id: 'nmx_dz28',
    from: '吏科',
    title: '边臣丁忧夺情议',
    text: '某道守边，闻母丧，应归三年。兵部请留之。其人泣求归；其部下泣求留；其母遗书亦至，止一行，言勿归，灯油已备三年。臣等传看，不敢断。',
    choices: [
      { t: '夺情留任', effect: { army: 2, wenguan: -1, partyHeat: 1 }, hint: '他朝家里的方向点了一盏灯' },
      { t: '许他终制，另择人', effect: { wenguan: 2, army: -2 }, hint: '城上送他的人，站了两里' },
    ],
  },
  // provision for the orphans of remonstrators who died in an earlier purge · provide for them with posthumous titles · titles only
  {
    id: 'nmx_dz29',
    from: '都察院',
    title: '先朝诤臣遗孤请恤疏',
    text: '先朝诸直臣死诏狱者，其孤今散在民间，或佣，或僧。有一人为人放牛，牛角皆刻其父奏疏中语，牛主不识，以为花纹。请给恩恤三万两，或止予赠官。',
    choices: [
      { t: '恩恤与赠官并给', effect: { zhengtong: 3, wenguan: 2, treasury: -3 }, ends: 1, hint: '牛角上那几句，抄进了史馆' },
      { t: '先给赠官', effect: { zhengtong: 1 }, hint: '他把牛赶回来，才接的旨' },
    ],
  },
  // enshrining a great scholar of the dynasty in the Confucian temple · enshrine him · defer
  {
    id: 'nmx_dz30',
    from: '礼部',
    title: '请以某儒从祀疏',
    text: '某儒倡良知之学，请从祀文庙。或言其学入禅，或言其功在军。争者云，两庑已满，须先移一位，问移谁，众皆俯首，有人望梁，梁上积尘甚厚。',
    choices: [
      { t: '准从祀', effect: { wenguan: 2, partyHeat: 1 }, ends: 1, hint: '两庑挤一挤，正好' },
      { t: '再议', effect: { partyHeat: -1 }, hint: '尘先扫了' },
    ],
  },
  // whether the Zheng house's sea forces are loyal volunteers or pirates · recognise and pay them as volunteers · declare them pirates with a deadline to submit
  {
    id: 'nmx_dz31',
    from: '兵科',
    title: '郑氏水师定名议',
    if: (s) => bySea() && s.nmRegime !== 'longwu', // there it is the court's own fleet
    text: '海上某家，有船千，有兵万，不叛不臣。议者或谓义师，宜饷之；或谓海寇，宜限期归顺。其使在外听议，闻「寇」字则饮茶，闻「义」字亦饮茶，茶已三易。',
    choices: [
      { t: '称义师，给饷三万', effect: { army: 1, treasury: -3, foreign: 1 }, ends: 1, hint: '使者又续了一杯' },
      { t: '称海寇，限期来归', effect: { authority: 2, foreign: -2 }, hint: '使者把茶喝完，走了' },
    ],
  },
  // the style of examination essays: practical statecraft or pure form · practical statecraft · pure form
  {
    id: 'nmx_dz33',
    from: '翰林院',
    title: '定科场文体疏',
    text: '主考欲取实学，问水利、兵食；诸儒欲守旧体，谓八股者，圣人之声气也。有老童生言：两样皆可，惟求勿考到一半而改，老夫前科即死于半途。',
    choices: [
      { t: '取实学', effect: { wenguan: 1, army: 1 }, hint: '答水利的，有三个真挖过渠' },
      { t: '守旧体，文章要醇', effect: { wenguan: 2, partyHeat: -1 }, hint: '卷子都很工整' },
    ],
  },
  // offices for the sons of ministers who died for the dynasty · by ability · for all of them
  {
    id: 'nmx_dz34',
    from: '吏部',
    title: '忠臣之后录用议',
    text: '殉国诸臣之子，依例录用。有一子，文不能，武不能，惟善养鸡，问其愿，言父在时常以鸡汤待士，今欲续之。吏部无此职。请量才用之，或一体授官。',
    choices: [
      { t: '量才录用', effect: { wenguan: 1, zhengtong: 2 }, hint: '光禄寺添了一位管鸡的' },
      { t: '一体授官', effect: { zhengtong: 3, wenguan: -1 }, hint: '各衙门都多了位客气的同僚' },
    ],
  },
  // lavish or frugal rites for the empress dowager's funeral (a consort of an earlier reign (太妃), for nobody living may be buried) · lavish · frugal
  {
    id: 'nmx_dz36',
    from: '礼科',
    title: '太妃丧仪丰俭请定疏',
    text: '太妃薨。依旧制需八万两；从俭，三万可办。太妃遗言：勿惊动人，棺勿重，抬的人都饿着。礼臣以为遗言宜遵，又以为遗言正宜不遵。',
    choices: [
      { t: '从厚，先帝的人', effect: { treasury: -8, zhengtong: 3, people: -1 }, ends: 1, hint: '抬的人吃饱了才抬' },
      { t: '从俭，照她的话', effect: { treasury: -3, people: 2, zhengtong: 1 }, ends: 1, hint: '走得很轻' },
    ],
  },
  // letting imperial clansmen sit the examinations · allow it in a separate list · keep the ancestral ban
  {
    id: 'nmx_dz39',
    from: '翰林院',
    title: '宗室应试请许疏',
    text: '宗室子弟请与寒士同试。旧制不许，恐其夺士子之路。有镇国中尉某，已化名中秀才二次，皆自首而除名，今年又来，曰：此番用真名。',
    choices: [
      { t: '许，另编一榜', effect: { zhengtong: 2, wenguan: -1 }, ends: 1, hint: '他中了，家里人才知道' },
      { t: '祖制不许', effect: { wenguan: 1, zhengtong: -1 }, hint: '他去教那些会中的人' },
    ],
  },
  // a drunken noble breaks court etiquette · fine him · impeach and punish him severely
  {
    id: 'nmx_dz40',
    from: '都察院',
    title: '勋臣醉失朝仪纠参',
    text: '某侯醉入朝，误跪于柱前，奏事甚明，条理可观，惟柱不能答。纠仪御史请罚。同列密言，是日乃其父殉城之忌，侯平日滴酒不沾。',
    choices: [
      { t: '罚俸一月', effect: { authority: 1, xungui: -1 }, hint: '柱子前头，他后来又站了一回' },
      { t: '从重参劾', effect: { authority: 3, xungui: -3 }, hint: '他没有辩，也没有提那日子' },
    ],
  },
]
