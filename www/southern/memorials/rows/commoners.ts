import type { MemorialRow } from '../../../court/memorials/row'
import { northLost } from '../when'

// 义民、流民、盗贼

export const COMMONERS: readonly MemorialRow[] = [
  // villagers fortify a mountain stockade that shuts out bandits and officials alike · recognise them as a militia · order the stockade broken up
  {
    id: 'nmx_ym01',
    from: '巡按御史',
    title: '山寨自守请定名分疏',
    text: '某山民自筑寨，贼来闭门，官来亦闭门，惟卖盐者得入。臣至门下，问何以不纳官，墙上答：官来过，同贼一日。请许为乡兵，或令拆其寨。',
    choices: [
      { t: '许为乡兵', effect: { people: 3, troops: 0.5 }, hint: '门开了一半' },
      { t: '令其拆寨', effect: { authority: 1, people: -2 }, hint: '拆到一半，贼又来了' },
    ],
  },
  // eight hundred men of a broken rebel band ask for amnesty · accept · refuse and destroy them
  {
    id: 'nmx_ym02',
    from: '兵部',
    title: '溃贼八百乞抚疏',
    text: '贼溃，余八百，遣一妇人来乞降，言其夫为首，羞不敢至。问要何官，曰：不要官，要一句话，往后不叫我儿子贼种。',
    choices: [
      { t: '招抚', effect: { troops: 0.3, grain: 1 }, hint: '簿子上写的是「民」' },
      { t: '不许，进剿', effect: { treasury: -2, army: 1 }, hint: '山上有个孩子跑了下来' },
    ],
  },
  // famine crowds break into a rich family's granary · open the state granaries, set a rule to protect private stores · seize the ringleaders
  {
    id: 'nmx_ym03',
    from: '巡按',
    title: '饥民破富户仓请处',
    text: '饥民入富户仓，取谷而去，留竹签一束，签各一户，书所取之数，云秋后还。富户数签，数皆实，惟有一签多写了一斗。',
    choices: [
      { t: '开官仓，立约护私仓', effect: { grain: -3, people: 4 }, hint: '秋后还回来的多了一斗' },
      { t: '拿为首的', effect: { authority: 1, people: -3 }, hint: '竹签作了罪证' },
    ],
  },
  // unpaid deserters rob travellers on the roads · call them back to camp with their arrears · hunt them down
  {
    id: 'nmx_ym04',
    from: '地方官',
    title: '逃兵为盗请处详',
    text: '欠饷之兵出营，劫于道，每劫留其人路费。商贾渐习之，行前先分二包，一包书「兵」。请补饷招回，或捕之。',
    choices: [
      { t: '补饷，叫他们回营', effect: { treasury: -2, troops: 0.1, army: 1 }, hint: '有几包还了回去' },
      { t: '捕', effect: { treasury: -1, army: -1 }, hint: '商贾只好包得更大些' },
    ],
  },
  // thousands of refugees crowd into a prefectural city as sickness spreads · soup kitchens and shelters, settlement by register · drive them on
  {
    id: 'nmx_ym05',
    from: '户部',
    title: '流民聚郡城请安插疏',
    text: '流民数千聚郡城，疫将作。有老医设棚，无药，惟令人人洗手，以一桶水传之，桶尽再汲。请给粥给棚，按籍安插；或驱之他郡。',
    choices: [
      { t: '设粥设棚，按籍安插', effect: { treasury: -3, grain: -2, people: 3 }, hint: '桶边长了一圈青草' },
      { t: '驱之他往', effect: { people: -3 }, hint: '老医跟着他们走了' },
    ],
  },
  // a village militia that fought off bandits asks for firearms · issue thirty, entered in an official register · reward in silver and cloth instead
  {
    id: 'nmx_ym06',
    from: '兵科',
    title: '村勇请给火器疏',
    text: '某村自却贼，所用火器，乃以竹筒装药，一发即裂，发者二人皆失一指，仍抢着发。请给鸟铳三十，编号在官；或赏以银布。',
    choices: [
      { t: '给铳三十，编号', effect: { people: 2, intel: 1 }, hint: '断指的那两位管着' },
      { t: '赏银布，火器不轻给', effect: { treasury: -1, people: 1 }, hint: '布拿去包竹筒' },
    ],
  },
  // a sworn brotherhood rises against grasping officials and wins the people's sympathy · fight and pacify, first scatter those who were forced to join · a full campaign
  {
    id: 'nmx_ym07',
    from: '巡按御史',
    title: '结盟抗吏请办理疏',
    text: '某处结盟抗吏，歃血者千人，其盟书第一条：不许动邻家菜园。百姓多阴助之。吏言此最可畏。请剿抚并行，先散胁从；或大举。',
    choices: [
      { t: '先散胁从', effect: { treasury: -3, people: 2 }, hint: '菜园的主人来劝的' },
      { t: '大举进剿', effect: { treasury: -5, army: 1, people: -2 }, hint: '菜园踩坏了' },
    ],
  },
  // townsfolk helped hold the walls and now ask for relief · record their merit, excuse them from labour service · a word of praise
  {
    id: 'nmx_ym08',
    from: '地方官',
    title: '助守百姓请恤呈',
    text: '城守之日，市人负石上城，有豆腐匠以磨石投之，今无以为业。诸人不言功，惟问磨石若寻得，可否还。请录其功，免役；或褒之。',
    choices: [
      { t: '记功，免三年役', effect: { people: 3 }, hint: '磨石在敌尸底下找着了' },
      { t: '褒以好言', effect: { people: 1 }, hint: '他又凿了一块' },
    ],
  },
  // salt-smuggling bands scatter and regroup · a standing salt patrol · lift the salt ban
  {
    id: 'nmx_ym09',
    from: '刑部',
    title: '盐枭聚散无常请策',
    text: '盐枭百人，官至则散，散则为渔、为樵、为观者，有混于官军后呐喊捕盐枭者。请设常巡，费三万两；或弛其禁。',
    choices: [
      { t: '设常巡队', effect: { treasury: -3, intel: 1 }, hint: '喊得最响的先认出来' },
      { t: '弛禁', effect: { people: 2, treasury: -1 }, hint: '山里头一回吃上便宜盐' },
    ],
  },
  // a gang of war orphans steals in the city · an orphanage that teaches trades · seize the leader
  {
    id: 'nmx_ym10',
    from: '巡按',
    title: '街童行窃请收养疏',
    text: '兵余孤儿二十余，窃于市。捕其首，年十一，袋中得账一本，记所窃之数，注曰：长大还。请设所教以手艺，或惩为首者。',
    choices: [
      { t: '收养，教手艺', effect: { treasury: -1, people: 2 }, hint: '那本账他一直带着' },
      { t: '惩为首者', effect: { authority: 1 }, hint: '第二日，换了个九岁的' },
    ],
  },
  // local bandits seize a pay convoy · high bounties and local guides for the hunt · reroute the convoys under stronger escort
  {
    id: 'nmx_ym11',
    from: '兵部',
    title: '饷车被劫请缉疏',
    text: '饷车行山中，遇盗，失银二箱。一箱旋得于溪边，原封，上置一石，石下一书：此箱系修桥之银，误取，奉还。请悬赏追其余，或改道。',
    choices: [
      { t: '悬赏，雇山民引路', effect: { treasury: -2, intel: 1 }, hint: '桥先修好了' },
      { t: '改道，加护送', effect: { treasury: -1 }, hint: '' },
    ],
  },
  // ten thousand refugees ask to reclaim waste land · allow it, tax from the third year · refuse for fear of land suits
  {
    id: 'nmx_ym12',
    from: '地方官',
    title: '流民请垦荒疏',
    text: '流民万人，愿垦某山。今已有私垦者，其畦依故乡之形，东高西低，此山正反之，水不留，彼亦知之，言：看惯了。请许垦，三年起科；或不许。',
    choices: [
      { t: '许垦，三年后纳粮', effect: { grain: 5, people: 3 }, hint: '后来畦改了，田头一棵树没有改' },
      { t: '恐争讼，不许', effect: { people: -1 }, hint: '他们又往山里走了走' },
    ],
  },
  // landless peasants dig mines illegally and hold a mountain · license mining and hire them · close the mountain and drive them off
  {
    id: 'nmx_ym13',
    from: '巡按御史',
    title: '流民私开矿请处疏',
    text: '无田之民开矿于某山，据之。矿极深，入者先以绳系足，上留一人守绳。守绳者日换，选最不合者守之，曰：他若放手，人人知是他。',
    choices: [
      { t: '给照开采，雇他们', effect: { treasury: 4, people: 1 }, hint: '规矩照旧，绳子换了新的' },
      { t: '封山，驱散', effect: { treasury: -1, people: -1 }, hint: '井口填了，绳子带走了' },
    ],
  },
  // volunteers from the lost provinces ask to march north, unpaid · form them into a guides' battalion · send them home with kind words
  {
    id: 'nmx_ym14',
    from: '兵科',
    title: '失地义民请北归效力',
    if: northLost,
    text: '失地之民八百，请随军北归，不要饷。问能何事，言：闭目能走其地。试之，以布蒙目，指某方，曰：过三桥，有狗。请编为向导，或慰遣之。',
    choices: [
      { t: '编作向导营', effect: { army: 2, intel: 2 }, hint: '真到了那里，狗还在' },
      { t: '好言遣回', effect: { people: -1 }, hint: '八百人都说，路没有忘' },
    ],
  },
  // a sect holds night gatherings and draws many villagers · watch them in secret · break them up and seize the leader
  {
    id: 'nmx_ym15',
    from: '刑部',
    title: '乡间夜聚教众请察',
    text: '某教夜聚，男女数百，持斋，灭灯，各言其苦，天明而散。缉者混入三夜，第四夜，缉者亦言其苦。请密察之，或散其众而拿其首。',
    choices: [
      { t: '暗中看着', effect: { intel: 2 }, hint: '缉者报上来的字越来越少' },
      { t: '散其众，拿为首的', effect: { authority: 2, people: -2 }, hint: '灯又点起来，没有人说话' },
    ],
  },
  // after a disaster the victims sell their land cheaply to magnates · land sold in a famine year redeemable for three years · leave it to the market
  {
    id: 'nmx_ym16',
    from: '户部',
    title: '灾后豪家贱买民田疏',
    text: '灾后田贱，一亩易米一斗。有富翁一日买田四十顷，夜不能寐，遍问家人：他们往后吃什么？家人言非我家事。请定荒年所卖，三年内许赎；或听其便。',
    choices: [
      { t: '三年内许赎', effect: { people: 3, authority: 2 }, hint: '富翁头一个来立约' },
      { t: '随市', effect: { people: -3 }, hint: '他仍旧睡不着' },
    ],
  },
  // a fishing boss in league with clerks holds a ferry and extorts fares · arrest him, the ferry passes to the state · order lower fares
  {
    id: 'nmx_ym17',
    from: '地方官',
    title: '渔霸把持渡口请惩详',
    text: '某霸据渡，一人索十文，哭者加倍，以其耽误。书吏分其半。有盲者渡，索二十，云其所见少，反收多。请拿之，渡归官；或令减价。',
    choices: [
      { t: '拿了，渡口归官', effect: { authority: 2, people: 2, treasury: 1 }, hint: '盲人过渡不收钱' },
      { t: '令他减价', effect: { people: 1 }, hint: '减到八文，哭仍加倍' },
    ],
  },
  // routed soldiers drift home, some turning bandit · oxen and seed for those who farm, a hunt for the bandits · hold them all for screening
  {
    id: 'nmx_ym18',
    from: '兵部',
    title: '溃兵返乡请分别疏',
    text: '溃兵返乡，或耕，或盗。耕者夜惊，起而列队，妻牵其衣乃醒。盗者亦有列队，整齐过于在营时。请给牛种，而专捕为盗者；或一概拘核。',
    choices: [
      { t: '给牛给种，只捕为盗的', effect: { grain: -1, people: 2 }, hint: '夜里还有人列队，少了' },
      { t: '一概拘来审核', effect: { authority: 1, people: -2 }, hint: '犁停在田当中' },
    ],
  },
  // a beggar chief levies protection money on the shops · seize him, disband his men, open a poorhouse · make him answerable, with a monthly rice ration
  {
    id: 'nmx_ym19',
    from: '巡按御史',
    title: '丐头勒索铺户请治',
    text: '某丐头按铺收钱，不给则遣癞者数人坐其门，不骂不闹，惟唱，唱甚不佳。商户皆给。请拿之而设养济院；或责成其管束群丐，月给以米。',
    choices: [
      { t: '拿了，设养济院', effect: { authority: 2, people: 2, treasury: -1 }, hint: '唱的人有了床，还唱' },
      { t: '责成他管，月给米', effect: { treasury: -1, people: 1 }, hint: '他把米分得很公道' },
    ],
  },
  // settlers and natives fight over hills and water · draw boundaries and post an official · punish the ringleaders of both sides
  {
    id: 'nmx_ym20',
    from: '地方官',
    title: '土客争山请勘定疏',
    text: '土民与客民争一水，械斗三年。水自山出，夏丰冬竭，斗则在夏。有客家女嫁土民，夜半私启水闸，两边各放半夜，无人知，是年独无斗。',
    choices: [
      { t: '立界设官，轮流用水', effect: { treasury: -1, people: 2 }, hint: '照她的法子，各半夜' },
      { t: '各办首恶', effect: { authority: 1, people: -1 }, hint: '闸锁上了' },
    ],
  },
  // mountain hunters offer to serve as village soldiers · enlist them with monthly pay · reward and send them home
  {
    id: 'nmx_ym21',
    from: '兵科',
    title: '山中猎户愿充乡兵呈',
    text: '猎户六十人愿充乡兵。试其射，百步中鸟；试其列队，则各藏于树后，点名三遍，无一可见，惟闻应声。兵科不知算到否。',
    choices: [
      { t: '收，月给粮', effect: { treasury: -1, troops: 0.1 }, hint: '点名改成听声音' },
      { t: '给赏遣回', effect: { treasury: -1 }, hint: '林子里谢了一声' },
    ],
  },
  // a wrongful case long undecided; the prisoners' kin surround the county office · retry it at the province · disperse the crowd by force
  {
    id: 'nmx_ym22',
    from: '刑部',
    title: '久案不决囚亲围署请处',
    text: '某案五年不决，囚之亲属环坐县署，日织草鞋，所过之人给一双，曰：走快些，替我们问问。今县人皆著其鞋。请提省重审，或驱散之。',
    choices: [
      { t: '提到省里重审', effect: { intel: 1, people: 2 }, hint: '判下来那日，鞋正好织完' },
      { t: '驱散', effect: { authority: 1, people: -3 }, hint: '满县的脚步声很轻' },
    ],
  },
  // refugees growing indigo in the hills live outside the registers · register them with light taxes · drive them out of the hills
  {
    id: 'nmx_ym23',
    from: '户部',
    title: '种蓝流民入籍请示',
    text: '流民入山种蓝，二十年不在册，手皆青。今欲查之，不必问籍，视其掌可知。请编户轻税，或驱出山。',
    choices: [
      { t: '编户，税从轻', effect: { treasury: 2, people: 2 }, hint: '按手印，不用印泥' },
      { t: '驱出山', effect: { people: -2 }, hint: '蓝烂在了田里' },
    ],
  },
  // villagers guard imperial tombs of earlier reigns, though no money is left for their upkeep · feed them, the state repairs the tombs · praise them
  {
    id: 'nmx_ym24',
    from: '巡按',
    title: '乡民自守前代陵寝疏',
    text: '前代诸陵在某乡，官无守费。乡民轮守，三代不辍，问所守何帝，答不一，惟知草不可长，牛不可上。请给粮修葺，或旌之。',
    choices: [
      { t: '给粮，官修', effect: { treasury: -2, zhengtong: 3 }, hint: '碑洗出来，才知是谁' },
      { t: '旌表', effect: { zhengtong: 1 }, hint: '匾挂在牛棚上' },
    ],
  },
  // runaway bondservants band together in the hills · seize the leaders, the rest may buy their freedom and farm · return them all to their masters
  {
    id: 'nmx_ym25',
    from: '地方官',
    title: '奴仆逃聚山中请处详',
    text: '诸家逃奴聚于山，自立一约：不得互称某家的。有新至者，三日不能自名，众代拟数名，令其择。请拿为首者，余许赎身为农；或尽归其主。',
    choices: [
      { t: '拿为首的，余许赎身', effect: { authority: 1, people: 1 }, hint: '册上有三十个新名字' },
      { t: '尽归其主', effect: { authority: 2, people: -2 }, hint: '走下山时，名字又收起来了' },
    ],
  },
]
