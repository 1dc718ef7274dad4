import type { MemorialRow } from '../../../court/memorials/row'
import { northLost } from '../when'

// 党争、弹劾、旧案

export const PARTIES: readonly MemorialRow[] = [
  // censors revive two old palace cases · seal the old cases · put them to open debate at court
  {
    id: 'nmx_dz01',
    from: '礼科',
    title: '请勿再翻旧案疏',
    if: northLost,
    text: '今日朝上，又争先朝宫中二案，所争之人皆已死，所争之宫在敌手。有少年御史，生于案后，辩之最力，至于坠冠。请封其卷，或再付廷议一决。',
    choices: [
      { t: '封起来，不许再提', effect: { partyHeat: -3 }, ends: 1, hint: '坠下的冠，没有人去拾' },
      { t: '付廷议，说个明白', effect: { partyHeat: 2, wenguan: 1 }, hint: '说了三日，明白人走了' },
    ],
  },
  // a censor impeaches the chief grand secretary for packing the offices · keep him and rebuke the censor · grant him leave and pursue no one
  {
    id: 'nmx_dz03',
    from: '都察院',
    title: '劾首辅植私疏',
    if: (s) => !!s.neigeId,
    text: '首辅所用诸人，或门生，或同乡，或同乡之门生。臣逐一考其政绩，亦有能者，故臣愈忧。彼云，行在官少，识者止此数人耳。请旨。',
    choices: [
      { t: '留首辅，责御史', effect: { wenguan: 1, partyHeat: 3 }, hint: '御史把底稿又抄了一遍' },
      { t: '准首辅告假，余者不问', effect: { partyHeat: -2 }, hint: '他走得很慢，没有人留' },
    ],
  },
  // the capital evaluation becomes a factional weapon · have palace eunuchs review the lists · keep the lists and dismiss only the worst
  {
    id: 'nmx_dz04',
    from: '吏科',
    title: '京察流为党争疏',
    text: '京察之册，东党所书劣者皆西，西党所书劣者皆东，合而观之，满朝无一可留。有一员两册皆优，查之，乃上月已故。请令内臣覆核，或只去其尤者。',
    choices: [
      { t: '内臣覆核', effect: { intel: 2, partyHeat: -2 }, hint: '两边头一回一起骂人' },
      { t: '照册，只去最劣的几人', effect: { wenguan: -2, partyHeat: 2 }, hint: '去的几人，两边都来送行' },
    ],
  },
  // two factions each nominate the commander for the front · take the abler man whatever his faction · neither, choose a steady veteran
  {
    id: 'nmx_dz07',
    from: '兵科',
    title: '督师人选两议疏',
    text: '前敌缺帅。甲荐一人，曰勇；乙荐一人，曰稳。两荐书至，笔迹虽殊，其诋对方之语，一字不易。请择其才，不问谁荐；或另择宿将。',
    choices: [
      { t: '择其才，不问谁荐', effect: { army: 2, partyHeat: 2 }, hint: '荐他的人反倒担心起来' },
      { t: '另用一位老将', effect: { partyHeat: -1, army: -1 }, hint: '他问，两边都不认得我罢' },
    ],
  },
  // recovering the loot of the old eunuch faction reaches a dead man's grandson · stop at the guilty themselves · pursue it to the root
  {
    id: 'nmx_dz08',
    from: '刑科',
    title: '追论逆产止于何人疏',
    text: '追缴逆珰旧产，其子已死，其孙卖饼于市，日得三十文。有司欲没其饼炉。臣往视之，彼问何事，臣不能举其祖之名。请止于本身，或追至底。',
    choices: [
      { t: '止于本人', effect: { wenguan: 2, partyHeat: -2 }, ends: 1, hint: '臣买了两个饼' },
      { t: '追到底', effect: { treasury: 5, partyHeat: 3 }, ends: 1, hint: '饼炉入了官，没有人会用' },
    ],
  },
  // an anonymous list accusing twenty officials is dropped in the petition box · burn it and reassure the officials · find the writer in secret
  {
    id: 'nmx_dz09',
    from: '通政司',
    title: '匦中匿名书处置呈',
    text: '登闻匦中得匿名书，列二十人，言皆通敌。字左手所书。二十人中，有臣，有上月战死者，有守门之犬名。事闻于外，人人自数其名。请焚之，或密访其人。',
    choices: [
      { t: '当众烧了', effect: { partyHeat: -3, authority: 1 }, hint: '灰里有人松了口气' },
      { t: '密访写的人', effect: { intel: 2, partyHeat: 2 }, hint: '满朝都把左手放进了袖子' },
    ],
  },
  // a lecture before the throne is read as an attack on a powerful minister · praise the lecturer's candour · change the text lectured on
  {
    id: 'nmx_dz10',
    from: '翰林院',
    title: '经筵讲义涉讽请酌疏',
    text: '昨讲「唯名与器」，讲官声稍重，某大臣面赤，左右皆视之。讲官言实无所指，因喉疾。请褒其直，或易讲章。明日该讲者，为「巧言令色」。',
    choices: [
      { t: '褒他，照讲', effect: { wenguan: 2, partyHeat: 1 }, hint: '明日那章，他讲得很轻' },
      { t: '换一章讲', effect: { partyHeat: -1 }, hint: '换的是种树的一章' },
    ],
  },
  // censors impeach one another in a flood of memorials · examine those with evidence and shelve the rest · rebuke them all
  {
    id: 'nmx_dz12',
    from: '都察院',
    title: '言官互劾请清理疏',
    text: '三日之内，御史互劾者四十一疏。甲劾乙，乙劾丙，丙劾甲，循环无端。通政司以绳系之，首尾相接，悬于壁。请择有据者究，余皆不问；或并责之。',
    choices: [
      { t: '有据的查，没据的存着', effect: { partyHeat: -2, intel: 1 }, hint: '绳上剩下三张' },
      { t: '一并申饬', effect: { authority: 1, partyHeat: 1 }, hint: '安静了两天，抄书去了' },
    ],
  },
  // the court assizes overturn a great verdict · allow it and demote the first judges · uphold the old verdict
  {
    id: 'nmx_dz14',
    from: '刑科',
    title: '重囚翻案议处疏',
    text: '会审某狱，囚忽翻供，问何以前供，曰：前日问者说，供了便有饭。承审三官，今皆在列，一人已拜相。请准其翻，而降原审；或仍原判。',
    choices: [
      { t: '准翻，降原审', effect: { authority: 1, wenguan: 1, partyHeat: 1 }, hint: '囚犯先吃了饭' },
      { t: '仍照原判', effect: { partyHeat: -1, people: -2 }, hint: '饭也送去了' },
    ],
  },
  // a regional inspector and a grand coordinator impeach each other · demote both and post them apart · order them to work together
  {
    id: 'nmx_dz17',
    from: '都察院',
    title: '抚按互劾请处疏',
    text: '巡抚劾巡按扰民，巡按劾巡抚纵兵。二衙门相对，中隔一街，鸣锣各不相让。民绕行，街上草生。请各降调远处，或谕令和衷。',
    choices: [
      { t: '都降，一个往东一个往西', effect: { authority: 2, people: 1 }, hint: '街上又有人卖菜了' },
      { t: '谕令和衷共济', effect: { partyHeat: 1 }, hint: '锣轮着敲了' },
    ],
  },
  // how the records of the past reign should treat the eunuch dictator · write it straight · soften it
  {
    id: 'nmx_dz19',
    from: '翰林院',
    title: '实录书法请旨疏',
    text: '修先朝实录，至权阉当国之年。直书，则其时称颂者二百人，今在朝者尚九；曲笔，则后世问：那几年，朝廷可有人？史官搁笔四日，墨已三易。',
    choices: [
      { t: '直书', effect: { zhengtong: 2, wenguan: 1, partyHeat: 1 }, ends: 1, hint: '那九位请了同一日的假' },
      { t: '婉转些', effect: { partyHeat: -2, zhengtong: -1 }, ends: 1, hint: '史官把笔洗了很久' },
    ],
  },
  // a lost battle reported in evasive words · report it truthfully · soften the wording
  {
    id: 'nmx_dz22',
    from: '兵科',
    title: '败报措词请旨疏',
    text: '某军败，将官报曰：「王师与贼遇，贼进，王师亦进，惟方向不同。」兵科读之再三，始悟为退。请据实改书，或仍其词以安人心。',
    choices: [
      { t: '据实写', effect: { authority: 1, intel: 2, army: -1 }, hint: '茶馆里倒安静了' },
      { t: '词委婉些', effect: { army: 1, intel: -1 }, hint: '说书的拿去讲，讲成了胜仗' },
    ],
  },
  // southern and northern officials accuse each other over appointments · proclaim that merit alone counts · fix regional quotas
  {
    id: 'nmx_dz23',
    from: '吏部',
    title: '南北官互讦用人疏',
    if: northLost,
    text: '南官言北官无地可依，何得占缺；北官言南官守土不力，何以居功。争至日暮，庖人来问：南菜北菜？众皆曰随便，复争。请申明唯才，或定其额。',
    choices: [
      { t: '只论才，不论南北', effect: { partyHeat: -2, wenguan: 1 }, hint: '庖人也松了口气' },
      { t: '定额，南北各半', effect: { partyHeat: 1 }, hint: '有个人两边都不认' },
    ],
  },
  // how far censors may impeach on hearsay · hearsay goes unpunished · a false impeachment costs rank
  {
    id: 'nmx_dz24',
    from: '都察院',
    title: '请定风闻言事之限疏',
    wording: '言官凭据',
    text: '言官风闻而奏，不坐其罪，祖宗所以广耳目也。今有以梦入奏者，言梦见某官受金，其色甚真。请仍其旧，或令诬者降级。',
    choices: [
      { t: '仍旧，闻便可奏', effect: { wenguan: 2, partyHeat: 1 }, hint: '梦也多了' },
      { t: '说假的降级', effect: { authority: 2, wenguan: -2 }, hint: '大家睡得踏实了些' },
    ],
  },
  // the secret police and the justice offices fight over a case · the justice offices try it, the secret police assist · the secret police try it, the judges sign
  {
    id: 'nmx_dz27',
    from: '刑科',
    title: '法司缉事争案疏',
    text: '一案而二衙门争：法司拘其人，厂卫拘其证。人在东牢，证在西狱，两不相见，案遂不决。囚之妻送饭，须走两处，因其夫半日在此，半日在彼。',
    choices: [
      { t: '法司审，厂卫协', effect: { wenguan: 2, eunuch: -2 }, hint: '饭只送一处了' },
      { t: '厂卫审，法司署名', effect: { eunuch: 3, wenguan: -3, authority: 1 }, hint: '署名的那支笔，很重' },
    ],
  },
  // reviewing a case that a former emperor decided himself · allow the review · leave the imperial verdict
  {
    id: 'nmx_dz32',
    from: '刑部',
    title: '请复核先帝亲断案疏',
    text: '某囚系先朝亲断，今有人自首，言其事乃己所为。欲平反，则先帝有失；不平反，则囚有辞。其人在狱十九年，善织席，法司之席皆其所织。',
    choices: [
      { t: '准复核', effect: { authority: -1, people: 2, intel: 1 }, ends: 1, hint: '他带走了一张没有织完的' },
      { t: '先帝所断，不改', effect: { authority: 2, people: -2 }, hint: '席子发了双倍的工钱' },
    ],
  },
  // limits on the secret police's watch over officials · cases of gentry go first to the courts · no limits
  {
    id: 'nmx_dz35',
    from: '都察院',
    title: '请限缉事刺探士人疏',
    text: '缉事之人日坐士人门外。有学士出，见其饥，邀入同食，遂相熟，其所呈报，今由学士代为润色。请令涉士人者先付法司，或仍其旧。',
    choices: [
      { t: '先付法司', effect: { wenguan: 3, eunuch: -2 }, ends: 1, hint: '学士门外冷清了' },
      { t: '照旧，不设限', effect: { eunuch: 2, intel: 2, wenguan: -2 }, hint: '报上来的文章越来越好' },
    ],
  },
  // secret peace feelers to the enemy leak out · call it a mere holding policy and go on in secret · drop all talk of peace
  {
    id: 'nmx_dz37',
    from: '兵科',
    title: '通款北使漏言疏',
    settled: ['nmLiaoDing'],
    text: '密遣北使，议暂缓兵。事才三日，茶肆已传，且能道其礼单，有鱼翅若干。礼单实误书，臣等亦从茶肆得知而更正。请称为缓兵之计，照行；或罢之。',
    choices: [
      { t: '称缓兵之计，照办', effect: { intel: 2, partyHeat: 1 }, hint: '礼单改对了' },
      { t: '不谈了', effect: { partyHeat: -2, army: 1, intel: -2 }, hint: '茶肆说，早该如此' },
    ],
  },
  // governors and inspectors contradict each other's evaluations · send ministers to review them · judge by revenue and crime records
  {
    id: 'nmx_dz38',
    from: '吏科',
    title: '抚按考语互歧请核疏',
    text: '同一县令，巡抚评曰「爱民如子」，巡按评曰「视财如命」。使人密问其民，答：都对，他有六个儿子。请遣大臣覆核，或以钱粮、盗案之数定之。',
    choices: [
      { t: '遣大臣去看', effect: { treasury: -2, wenguan: 1 }, hint: '回来说，儿子确有六个' },
      { t: '以钱粮盗案为准', effect: { intel: 1, partyHeat: -1 }, hint: '数目不说话，也不说谎' },
    ],
  },
]
