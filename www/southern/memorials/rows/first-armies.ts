import type { MemorialRow } from '../../../court/memorials/row'
import { marchNorth, mayMarchNorth } from '../deeds'
import { afield, bySea, lost, noCamp, northLost } from '../when'

// 谁在打仗，拿什么打

export const FIRST_ARMIES: readonly MemorialRow[] = [
  // 溃兵与义勇一起过江，分不清谁是谁 · 全收 · 遣散 · 官留兵屯
  {
    id: 'nm_yishi',
    from: '兵部',
    title: '溃兵义勇南渡请示',
    if: northLost,
    text: '江上日来者数千，半是溃兵，半是义勇。溃兵无旗，义勇无甲。问其来意，皆曰杀贼；问其所食，皆曰昨日。全收，则粮二十五万石一季而尽。',
    choices: [
      { t: '全收，来了便是兵', effect: { troops: 1.5, grain: -25, army: 4 }, hint: '营里一夜没有睡下' },
      { t: '给干粮，各自回乡', effect: { grain: -8, people: -3 }, hint: '有许多人没有乡可回' },
      { t: '官留用，兵授田', effect: { troops: 0.8, grain: 10, army: 2 }, hint: '放下枪，先问水在哪里' },
    ],
  },
  // 闯营余部请降，大纛换下来做了帐门 · 收并给半饷 · 拒 · 收而不饷
  {
    id: 'nm_huguan',
    from: '湖广总督行辕',
    title: '旧闯诸营请归义疏',
    place: '湖广',
    if: noCamp,
    text: '旧闯诸营十余万，困山中，遣人来言：所仇者今同矣，愿奉正朔。其人昔破京师，今其帐门所悬，乃旧日大纛，已裁作两幅。文臣皆不可，诸将皆默然。',
    choices: [
      { t: '收，赐名忠贞营，给半饷', effect: { troops: 6, army: 6, wenguan: -5, grain: -30 }, nm: { zhongzhen: 1 }, hint: '念名单那天，没有人笑' },
      { t: '先帝之仇，不收', effect: { wenguan: 3, army: -3, people: -4 }, hint: '山中的火往别处去了' },
      { t: '许其归义，粮自筹', effect: { troops: 3, zhengtong: -3 }, nm: { zhongzhen: 1 }, hint: '名分给了，米没有' },
    ],
  },
  // 忠贞营请北上，说山里的路他们走过一回 · 去 · 留 · 屯
  {
    id: 'nm_zznorth',
    from: '湖广督师行辕',
    title: '忠贞营请北伐疏',
    place: '湖广',
    if: mayMarchNorth,
    text: '忠贞营言：自此而北，山径、渡口、何处有井，皆旧所历，往年自北而南，今请自南而北。所求者，三月之粮，与官军一支在后，勿远勿近。',
    choices: [
      { t: '许之，官军在后', effect: { energy: -3 }, hint: '他们把旧路走回去', fn: marchNorth },
      { t: '留守湖广', effect: { army: 1 }, hint: '营里把鞋又收起来了' },
      { t: '减饷，令其屯田', effect: { grain: 6, army: -2 }, hint: '有一半人本来便是种田的' },
    ],
  },
  // 舟山水师自成一国，大将的印是船板刻的 · 封 · 自给
  {
    id: 'nm_hairen2',
    from: '兵部',
    title: '请封舟山水师揭',
    place: '浙江',
    if: (s) => !s.flags.nm_seaCourt,
    text: '舟山水师百余艘，不领饷，不缴税，亦不降。其将用印，乃以船板刻之，遇潮则胀，公文大小不一。请赐以封爵、铜印，并米银八万两。',
    choices: [
      { t: '封，赐铜印', effect: { treasury: -8, army: 4, intel: 4 }, ends: 1, hint: '公文从此一般大了' },
      { t: '让他自己过着', effect: { army: -2 }, hint: '印又胀了' },
    ],
  },
  // 兵册五万，吃饭的五万，打仗的八千 · 汰弱 · 照旧
  {
    id: 'nm_military',
    from: '兵部',
    title: '请汰冗练兵疏',
    if: (s) => s.troops >= 5,
    text: '诸营食粮者五万，临阵者八千。余者非怯，或年七十，或是将官之厨、之轿、之戏班。请汰一万，余者足饷，以十五万两为始。',
    choices: [
      { t: '汰，剩下的给足饷', effect: { troops: -1, army: 8, treasury: -15 }, hint: '有个戏班请求留下当兵' },
      { t: '动不得，且照旧', effect: { army: -3 }, hint: '锣鼓照旧很响' },
    ],
  },
  // 诸将请北伐，地图只到江边 · 倾师 · 今年不去 · 过江一袭
  {
    id: 'nm_beifa',
    from: '兵部·督师行辕',
    title: '请大举北伐疏',
    if: lost('南直隶'),
    text: '诸将会于行营，议北伐，意甚壮。展图，图至江而止，江北一幅，存于旧都。有老将以箸蘸酒，续画于案，至黄河，酒干。请发粮三十万石、银十五万两。',
    choices: [
      { t: '倾师北上', effect: { grain: -30, treasury: -15, army: 6, zhengtong: 5 }, hint: '老将又要了一壶酒' },
      { t: '今年不去，米留着', effect: { army: -2, grain: 10 }, hint: '案上那条河，擦不掉' },
      { t: '只渡江一袭，便回', effect: { grain: -10, army: 2 }, hint: '带回来半幅旧图' },
    ],
  },
  // 浙东义师吃空粮台，各带乡亲来吃 · 编册给饷 · 都养着 · 去种田
  {
    id: 'nm_liangtai',
    from: '浙闽粮台',
    title: '浙东粮台告竭揭',
    place: '浙江',
    text: '义师就粮于台，初二千，后六千，近一万四千。查之，多其父母妻子，亦列队，亦报名，有六岁者自称哨探。粮台仅支半月，请定去留。',
    choices: [
      { t: '编册，兵给足，家属另给', effect: { grain: -20, army: 4, people: 3 }, hint: '小哨探领了半份' },
      { t: '都养着，不忍分', effect: { grain: -30, army: 2 }, hint: '粮台上听得见回声' },
      { t: '令其就地种田', effect: { grain: 5, army: -3 }, hint: '枪立在瓜棚边上' },
    ],
  },
  // 隘口炮台 · 石筑十二万 · 土竹暂用
  {
    id: 'nm_shitai',
    from: '工部',
    title: '请筑诸隘炮台疏',
    text: '诸隘炮架于土墩，一发则墩陷，再发则炮卧，三发炮手掘之。请以石为台，费十二万两。若用竹笼盛土，三万可成，然只堪晴日。',
    choices: [
      { t: '用石头', effect: { treasury: -12, army: 5 }, ends: 1, hint: '炮手头一回站着放炮' },
      { t: '先用竹笼盛土', effect: { treasury: -3, army: 1, people: -1 }, hint: '求它别下雨' },
    ],
  },
  // 伤兵死于没有寻常草药 · 买一季 · 自采
  {
    id: 'nm_yaocai',
    from: '太医院',
    title: '军中缺药请买呈',
    text: '营中伤者，不死于刀，死于无药。所缺非参非桂，三七、白及、艾而已，市中儿童能识。请以八万两备一季之用。军医今以盐水洗创，盐亦将尽。',
    choices: [
      { t: '买，先送重伤营', effect: { treasury: -8, army: 5 }, hint: '帐里的声音低了' },
      { t: '各营自采', effect: { army: -2, people: -1 }, hint: '采错的那一回，睡了三天' },
    ],
  },
  // 全军四百匹马 · 买山马 · 用驿马
  {
    id: 'nm_mazheng',
    from: '兵部',
    title: '军马奇缺请市呈',
    if: northLost,
    text: '全军马四百匹，病者百。南中不产马，有山马，小，能登崖，骑之足及地。将官嫌其不威，臣试之，上山时，威者在后。请以十二万两市之。',
    choices: [
      { t: '买山马，脚收着些', effect: { treasury: -12, army: 4 }, hint: '将官们也骑上了' },
      { t: '先调驿马来用', effect: { army: 2, intel: -3 }, hint: '急报如今走着送' },
    ],
  },
  // 鸟铳三杆炸一杆，兵闭着眼放 · 重铸试放 · 用弓
  {
    id: 'nm_huoqi',
    from: '工部军器局',
    title: '火器炸裂请重造疏',
    text: '局造鸟铳，三发一裂。兵士放铳，皆闭目侧首，故多不中；不裂者亦不中。请以十五万两重铸，每杆先由匠人自试三发，乃发营。',
    choices: [
      { t: '重铸，匠人先试三发', effect: { treasury: -15, army: 6 }, ends: 1, hint: '匠人如今也不闭眼了' },
      { t: '余者改用弓', effect: { treasury: -3, army: -1 }, hint: '弓不会响，心里踏实' },
    ],
  },
  // 兵拿鸡拿门板，百姓听鼓便把鸡吞……藏 · 给现钱 · 营离村
  {
    id: 'nm_junji',
    from: '兵部',
    title: '请严军纪疏',
    text: '兵过村，取鸡，取门板。鸡以食，门板以卧。民间闻鼓，先藏鸡，次卸门，抱之入山，比见敌尚速。请给现银市物，取一鸡者，杖二十。',
    choices: [
      { t: '给现钱，拿鸡者杖', effect: { treasury: -6, army: -2, people: 5 }, hint: '头一个挨打的是把总的厨子' },
      { t: '扎营离村三里', effect: { army: -3, people: 2 }, hint: '夜里走三里，也有去的' },
    ],
  },
  // 募兵银，一个兵过三回手 · 点人头发 · 由它
  {
    id: 'nm_mujiang',
    from: '兵部',
    title: '募兵银侵冒请核揭',
    text: '募兵一名给银三两，到手六钱。其余经手者三，皆言有费：一费于纸，一费于酒，一费于募而复逃者，逃者即其侄也。请按人点发。',
    choices: [
      { t: '按人头，当面发', effect: { army: 4, treasury: 6 }, loy: { faction: '军门', delta: -4 }, ends: 1, hint: '侄子们没有再逃' },
      { t: '水清无鱼，由他们', loy: { faction: '军门', delta: 3 }, hint: '募来的人，面都熟' },
    ],
  },
  // 一下雨便停操，此地天天下雨 · 搭棚加餐 · 晴日操
  {
    id: 'nm_xuelian',
    from: '兵部',
    title: '雨多废操请章程',
    text: '例：雨则停操。四月之中，雨八十九日。兵于檐下搓绳，今绳可绕城三匝。请搭长棚，操日加米一餐，费五万两、米八万石。',
    choices: [
      { t: '搭棚，操日加一餐', effect: { treasury: -5, grain: -8, army: 6 }, ends: 1, hint: '绳子正好搭棚' },
      { t: '晴天再操', effect: { army: -1 }, hint: '绳子又长了一匝' },
    ],
  },
  // 营兵索饷哗变，把千总绑了，绑完给他盖被子 · 斩首恶补饷 · 全补 · 尽诛
  {
    id: 'nm_panbing',
    from: '御史台',
    title: '某营哗变请处置',
    text: '某营之饷，为千总所扣者四月。昨夜营兵缚之于树，怕其受寒，覆以被。天明自散，仍入伍列队，惟旗不肯举。为首者三人自书其名于营门。请旨：诛之，赦之，或先给饷。',
    choices: [
      { t: '办首恶三人，余者补饷', effect: { treasury: -8, army: 3 }, hint: '千总替他们求了情' },
      { t: '全数补发，不问', effect: { treasury: -15, army: -2 }, hint: '各营都在打听是哪棵树' },
      { t: '尽诛之', effect: { authority: 6, army: -6, people: -4 }, hint: '被子没有人收' },
    ],
  },
  // 北方溃兵驻在界上，生火不敢大 · 挑精壮 · 全收 · 拒
  {
    id: 'nm_guibing',
    from: '兵部职方司',
    title: '界上溃兵请收呈',
    text: '溃兵若干驻于界外，不入村，不鸣鼓，夜以小火自守。遣一人来，呈其旧腰牌一筐，云：牌在此，人皆认得自己的。收与不收，粮须早计。',
    choices: [
      { t: '挑精壮的收', effect: { troops: 0.8, grain: -12 }, hint: '牌子一枚一枚领回去' },
      { t: '全收', effect: { troops: 1.5, grain: -25, people: -3 }, hint: '筐底还剩几枚，没有人领' },
      { t: '不收，恐有奸细', effect: { zhengtong: -2 }, hint: '界上的火，三天后灭了' },
    ],
  },
  // 抚恤欠两年，寡妇们轮流来坐，带着针线 · 先给死的 · 给田
  {
    id: 'nm_xufu',
    from: '兵部',
    title: '阵亡恤银久欠请发疏',
    text: '恤银欠二年。诸营孤寡，不哭不闹，按日轮来部前坐，携针线为守门军士补衣。臣每出入，不敢由正门。请先发十五万两，活者之饷次之。',
    choices: [
      { t: '先发恤银', effect: { treasury: -15, army: 4, people: 4 }, hint: '部门前空了，门军不惯' },
      { t: '以田代银', effect: { grain: -8, people: 2 }, hint: '去认田的那天，下着小雨' },
    ],
  },
  // 海边烽堠，守的人一半去打鱼 · 按夜给钱 · 叫渔民守
  {
    id: 'nm_haifang',
    from: '兵部',
    title: '沿海烽堠空虚呈',
    if: bySea,
    text: '沿海烽堠六十，守者半去捕鱼，因守堠无钱，捕鱼有鱼。昨试举火，自东而西，至第七堠而断，堠卒归，见火，以为家中失慎，急救之。',
    choices: [
      { t: '按夜给钱', effect: { treasury: -6, army: 3, intel: 2 }, ends: 1, hint: '火一路传到了尽头' },
      { t: '交给渔户守', effect: { people: 2, army: -1 }, ends: 1, hint: '他们本来便醒着' },
    ],
  },
  // 前锋粮只够进或守 · 送粮进城 · 守
  {
    id: 'nm_beifa2',
    from: '督师行辕',
    title: '前锋进止请速示',
    if: afield,
    text: '前锋已抵某城下，城中夜悬灯三盏，乃旧约。然营粮仅支十日：进则十日须入城，守则可待来月。请发米二十五万石，或令其灯且熄。',
    choices: [
      { t: '发粮，进', effect: { grain: -25, army: 6, zhengtong: 2 }, hint: '第九天夜里，灯是五盏' },
      { t: '守住，不进', effect: { army: -3, people: 1 }, hint: '城上的灯亮到四更' },
    ],
  },
  // 将官私养家丁，比营兵体面 · 限额 · 容忍
  {
    id: 'nm_wuzhuang',
    from: '五军都督府',
    title: '请限家丁疏',
    wording: '家丁',
    text: '诸将各蓄家丁数百，衣甲鲜明，出则前导，入则守门，临阵则护其主先归。营兵望之，如望贵人。请定其额，余者归营。',
    choices: [
      { t: '限五十名，余者归营', effect: { authority: 4 }, loy: { faction: '军门', delta: -5 }, ends: 1, hint: '他们头一回排在后头' },
      { t: '打仗还要靠将官', effect: { army: 1 }, hint: '' },
    ],
  },
  // 匠籍逃光，剩下的一人做十人 · 给工钱 · 追回
  {
    id: 'nm_jiangzuo',
    from: '工部',
    title: '匠户逃亡请改章程',
    text: '匠籍旧二百，今十九。十九人各领十人之课，有铁匠兼箭匠、兼鞍匠，梦中犹击。若给工钱八万两，逃者或自还；若行文追捕，则见存者亦逃。',
    choices: [
      { t: '给工钱，不论籍', effect: { treasury: -8, army: 3, people: 2 }, ends: 1, hint: '逃走的自己带着锤子回来' },
      { t: '追回来', effect: { treasury: 2, army: 1, people: -4 }, hint: '追回四个，跑了六个' },
    ],
  },
  // 苗寨愿出藤牌手，价钱按牌不按人 · 收 · 送礼遣回
  {
    id: 'nm_miaozhen',
    from: '湖广行辕',
    title: '苗寨请助兵呈',
    place: '湖广',
    text: '诸寨愿出藤牌手一万二千，其价按牌不按人：牌在，给钱；牌失，不给；人失，亦不问。通事再三问，答曰：牌是祖上传的。',
    choices: [
      { t: '照他们的价', effect: { troops: 1.2, treasury: -6, people: -2 }, hint: '另外给人也定了价' },
      { t: '送礼，请他们回山', effect: { treasury: -2 }, hint: '牌背在身上，走得很齐' },
    ],
  },
  // 驿马驮太师椅，军报坐在椅子上等 · 两马专递 · 收驮费
  {
    id: 'nm_yizhan',
    from: '兵部',
    title: '驿递壅滞请专设疏',
    wording: '军报迟',
    text: '急报迟六日。查之，驿马皆驮官眷什物，报匣置一太师椅上，椅在马上，马在渡口。请每驿留马二匹，专递军报，不得他用，费五万两。',
    choices: [
      { t: '留两匹，专走军报', effect: { treasury: -5, army: 2, intel: 3 }, ends: 1, hint: '椅子改走水路' },
      { t: '什物照驮，收费充饷', effect: { treasury: 4, army: -1 }, hint: '价钱按椅子腿算' },
    ],
  },
]
