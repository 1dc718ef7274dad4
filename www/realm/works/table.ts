import type { Change } from '../../core/effects'
import type { Point } from '../map/naming'

// The grand works and wonders. Silver, grain and labourers in ten-thousands. The order is that of the screen and of
// every loop over works; the keys are save format.

export interface GrandWork {
  name: string
  wonder?: 1
  /** where a provincial wonder stands */
  prov?: string
  stages: readonly string[]
  /** the price of one stage */
  cost: { t: number; g: number }
  minfu: number
  /** after 功成： what its completion brings besides what every work does */
  desc: string
  /** how the tale of `desc` ends, once it stands */
  ending: string
  /** what a provincial wonder brings besides */
  doneFx?: Change
  /** grain in each first quarter */
  tickGrain?: number
  picture?: string
  /** its place on the map, where there is no picture */
  at?: Point
}

export const GRAND_WORKS = {
  huanghe: {
    name: '治黄大役',
    stages: ['疏浚海口', '筑堤束水', '分水复故道'],
    cost: { t: 40, g: 30 },
    minfu: 8,
    desc: '开封人上城头，先抬头看河，再低头看家。河工年年报「堤高三尺」，没报河底也高了三尺。功成：河南、山东、南直隶民心+5。',
    ending: '河回了故道。开封人上城头，头一回不知该往哪儿看。',
    picture: 'huanghe',
  },
  caoyun: {
    name: '漕运疏浚',
    stages: ['浚会通河', '治淮刷黄'],
    cost: { t: 25, g: 10 },
    minfu: 5,
    desc: '会通河浅处，纤夫下水推船，水只到膝盖。船上运的是米，推船的吃的是糠。功成：会通河的淤沙，季季自消。',
    ending: '头船抵通州，纤夫领了双份：一份钱，一份米。拉了半辈子的米，这才知道味道。',
    at: [994, 432],
  },
  bianqiang: {
    name: '边墙缮治',
    stages: ['缮蓟辽边墙', '缮宣大边墙', '缮榆宁固原边墙'],
    cost: { t: 30, g: 15 },
    minfu: 6,
    desc: '蓟镇有一段墙，砖被拆去垒了猪圈。守军说，墙塌以后，猪倒是一头没丢过。功成：敌势减二成，辽东、山西、陕西城防+1。',
    ending: '猪圈拆了，砖回了墙上。守军头一夜没睡好，说是少了猪叫。',
    at: [980, 345],
  },
  sandian: {
    name: '重建三大殿',
    wonder: 1,
    stages: ['采木川广', '大木辇运', '殿成告庙'],
    cost: { t: 80, g: 40 },
    minfu: 12,
    desc: '殿基空着，鸿胪寺用石灰画出百官的班位。一下雨，满朝便不知自己该站哪里。功成：皇威另+8，文官+3。',
    ending: '告庙那日下雨，百官站得一丝不乱。只有画石灰的那一位，袖着手，不知该做什么。',
    picture: 'wk_sandian',
  },
  xiaoling: {
    name: '孝陵缮治大谒',
    wonder: 1,
    stages: ['缮治陵寝', '诏告祖宗'],
    cost: { t: 50, g: 20 },
    minfu: 8,
    desc: '守陵太监年年报松树枯死三株，报了二百年，照册早该是座秃山。遣官去数，松树还在，枯的是修陵的银子。功成：勋贵+5，诸王府心向+15。',
    ending: '谒陵时点了松树，比册上多出六百株。守陵太监改了口，说是祖宗显灵。',
    picture: 'wk_xiaoling',
  },
  guanxiang: {
    name: '钦天监观象台',
    wonder: 1,
    stages: ['铸浑天仪', '修崇祯历书'],
    cost: { t: 45, g: 10 },
    minfu: 4,
    desc: '台上的浑仪是照南京的天铸的，抬到京师用了近二百年，北极总差着八度。监官说：是京师偏了。功成：格致点+2。',
    ending: '新仪对准了京师的天。监官们向旧仪作了个揖：它没有错，只是一直想家。',
    picture: 'wk_guanxiang',
  },
  liulita: {
    name: '报恩寺琉璃宝塔',
    wonder: 1,
    stages: ['烧造琉璃', '塔成放光'],
    cost: { t: 60, g: 25 },
    minfu: 9,
    desc: '当年每块琉璃都烧三份，一份上塔，两份编号埋在地下备补。如今塔上缺了砖，地下不缺，缺的是记号数的簿子。功成：外夷+5，民心另+3。',
    ending: '塔灯初上，满江的船都不肯走。那本簿子也寻着了，一直垫在监工的桌脚下。',
    picture: 'wk_liulita',
  },
  fanta: {
    name: '开封繁塔重修',
    wonder: 1,
    prov: '河南',
    stages: ['烧造砖雕', '塔成开光'],
    cost: { t: 35, g: 10 },
    minfu: 6,
    desc: '塔本九层，国初有人说它压着王气，拆得只剩三层。拆下的砖去了哪里，城里几户老宅的影壁最清楚。功成：河南民心+8、动乱-8，文官+2。',
    ending: '塔成前夜，几户老宅同时换了影壁。次日砖料恰好够数，监工没有多问。',
    doneFx: { wenguan: 2 },
    picture: 'wk_fanta',
  },
  zhonglou: {
    name: '西安钟楼迁建',
    wonder: 1,
    prov: '陕西',
    stages: ['夯筑台基', '楼成悬钟'],
    cost: { t: 30, g: 8 },
    minfu: 5,
    desc: '城往东长，钟楼留在了西头。东关听不见晨钟，城门开了半个时辰，卖炭的还在门外睡。功成：陕西民心+8、动乱-8，天下民心另+2。',
    ending: '头一声晨钟传到东关，卖炭的惊醒，挑起担子就跑。跑到一看，门还没开。',
    doneFx: { people: 2 },
    picture: 'wk_zhonglou',
  },
  jinci: {
    name: '太原晋祠圣母殿',
    wonder: 1,
    prov: '山西',
    stages: ['缮治殿宇', '鱼沼飞梁'],
    cost: { t: 28, g: 8 },
    minfu: 5,
    desc: '殿里泥塑侍女四十余尊，个个像刚听见一句闲话。漏雨的那一角，有两位已经没了耳朵。功成：山西民心+8、动乱-8，天下民心另+2。',
    ending: '塑匠补好了那两位的耳朵。庙祝如今在殿里说话，声音都小了些。',
    doneFx: { people: 2 },
    picture: 'wk_jinci',
  },
  baotu: {
    name: '济南趵突泉亭',
    wonder: 1,
    prov: '山东',
    stages: ['疏浚泉源', '亭成宴士'],
    cost: { t: 22, g: 6 },
    minfu: 4,
    desc: '亭子塌了，济南人照旧来听水，板凳一文钱一坐。收钱的，正是从前看亭子的。功成：山东民心+8、动乱-8，文官+2。',
    ending: '亭成，看亭子的改了行，卖茶。板凳白坐，茶两文。',
    doneFx: { wenguan: 2 },
    picture: 'wk_baotu',
  },
  huanghelou: {
    name: '武昌黄鹤楼重建',
    wonder: 1,
    prov: '湖广',
    stages: ['伐木武昌', '楼成望江'],
    cost: { t: 40, g: 12 },
    minfu: 7,
    desc: '楼没了，崔颢的诗还在江边卖，五文一张。外乡客问楼在哪里，卖诗的朝天上指一指。功成：湖广民心+8、动乱-8，文官+3。',
    ending: '楼成那日，卖诗的涨到十文。客人嫌贵，他说：如今有楼了。',
    doneFx: { wenguan: 3 },
    picture: 'wk_huanghelou',
  },
  dujiangyan: {
    name: '成都都江堰岁修',
    wonder: 1,
    prov: '四川',
    stages: ['淘滩作堰', '稻田倍收'],
    cost: { t: 35, g: 15 },
    minfu: 6,
    desc: '江底埋着卧铁，岁修须挖到见铁才许收工。去年的夫头想出个省力的法子：把铁往上挪了三尺。功成：四川民心+8、动乱-8，漕粮+8万石。',
    ending: '卧铁回到了原处。夫头罚在江底挖了一冬，上来逢人便说：还是深些好。',
    doneFx: { grain: 8 },
    tickGrain: 2,
    picture: 'wk_dujiangyan',
  },
  zhenhailou: {
    name: '广州镇海楼',
    wonder: 1,
    prov: '广东',
    stages: ['筑楼越秀', '楼成镇海'],
    cost: { t: 32, g: 8 },
    minfu: 5,
    desc: '楼上老军望见番舶，该先敲锣报官。他先放鸽子，鸽子落在女婿的货栈里。功成：广东民心+8、动乱-8，外夷+2。',
    ending: '楼上换了大锣，番舶一到，满城都听得见。老军的女婿，跑得还是比别人快。',
    doneFx: { foreign: 2 },
    picture: 'wk_zhenhailou',
  },
  jinma: {
    name: '昆明金马碧鸡坊',
    wonder: 1,
    prov: '云南',
    stages: ['采石滇池', '坊成迎晖'],
    cost: { t: 24, g: 6 },
    minfu: 4,
    desc: '马帮约人，只说「金马下见」。金马坊倒了以后，约还照旧，人散在半条街上互相找。功成：云南民心+8、动乱-8，外夷+1，天下民心另+1。',
    ending: '坊成那日，失散的马帮在金马下碰了头。先不卸货，先算这两年谁该请饭。',
    doneFx: { foreign: 1, people: 1 },
    at: [756, 664],
  },
  duxiu: {
    name: '桂林独秀峰石刻',
    wonder: 1,
    prov: '广西',
    stages: ['凿崖刊石', '文成摩崖'],
    cost: { t: 20, g: 5 },
    minfu: 4,
    desc: '峰在靖江王府里，士子要读石刻，先过三道门。王府嫌凿字太吵，又托人来问：能否把王爷也刻上。功成：广西民心+8、动乱-8，文官+2。',
    ending: '文成摩崖，王爷的名字果然也在上头，刻在捐银的那一栏。',
    doneFx: { wenguan: 2 },
    at: [862, 656],
  },
  minlou: {
    name: '福州镇海楼',
    wonder: 1,
    prov: '福建',
    stages: ['筑楼屏山', '楼成望海'],
    cost: { t: 30, g: 8 },
    minfu: 5,
    desc: '渔船进闽江，望见楼角便转舵。楼塌那年，老舵公照旧闭着眼转，把一船黄鱼送上了沙洲。功成：福建民心+8、动乱-8，外夷+2。',
    ending: '楼角又立在江口。老舵公仍旧闭着眼转舵，这一回，是给徒弟看的。',
    doneFx: { foreign: 2 },
    at: [1053, 667],
  },
  jiaxiu: {
    name: '贵阳甲秀楼',
    wonder: 1,
    prov: '贵州',
    stages: ['立柱鳌矶', '楼成课士'],
    cost: { t: 22, g: 6 },
    minfu: 4,
    desc: '贵州士子赴考，先来楼下摸一摸柱础。楼毁于兵火，柱础还在，摸得比砚台还亮。功成：贵州民心+8、动乱-8，文官+2。',
    ending: '新楼的柱础雪白。士子们绕到楼后，摸的还是旧的那一块。',
    doneFx: { wenguan: 2 },
    at: [802, 626],
  },
  huqiu: {
    name: '苏州虎丘塔修葺',
    wonder: 1,
    prov: '南直隶',
    stages: ['纠偏固塔', '塔影剑池'],
    cost: { t: 30, g: 8 },
    minfu: 5,
    desc: '塔往北歪了几百年。每任知府都请人量过，量完都是同一句批语：本任之内，不倒。功成：南直隶民心+8、动乱-8，天下民心另+2。',
    ending: '塔扶正了些。新知府也请人来量，批语一字未改，只是写得大了。',
    doneFx: { people: 2 },
    picture: 'wk_huqiu',
  },
  xihu: {
    name: '杭州西湖十景疏浚',
    wonder: 1,
    prov: '浙江',
    stages: ['葑泥筑堤', '十景俱备'],
    cost: { t: 38, g: 10 },
    minfu: 6,
    desc: '葑草连成了片，有人在湖心种上茭白，又有人来收租。两家为这块「田」打了三年官司，谁也没提它是湖。功成：浙江民心+8、动乱-8，国库+10万，天下民心另+2。',
    ending: '官司结了：田没了，湖回来了。两家同日游湖，一家坐船头，一家坐船尾。',
    doneFx: { treasury: 10, people: 2 },
    at: [1066, 572],
  },
  tengwang: {
    name: '南昌滕王阁重修',
    wonder: 1,
    prov: '江西',
    stages: ['伐石章江', '阁成落霞'],
    cost: { t: 34, g: 8 },
    minfu: 5,
    desc: '南昌童子背《滕王阁序》，背到「落霞」都要回头望一眼。阁址上晒着渔网，霞倒是每天都落。功成：江西民心+8、动乱-8，文官+3。',
    ending: '阁成。童子背到「落霞」又回头，这一回，先生也跟着回了头。',
    doneFx: { wenguan: 3 },
    at: [982, 598],
  },
  jiumen: {
    name: '京师九门城缮',
    wonder: 1,
    stages: ['缮内城九门', '缮外罗城', '瓮城敌台俱备'],
    cost: { t: 100, g: 40 },
    minfu: 12,
    desc: '德胜门的门轴锈了，关一回要四十个人。守门官说不妨事：敌兵来推，也要四十个人。功成：皇威另+6，京师民心+5。',
    ending: '九门试关，一门只用一人。守门官来问：余下三十九人的饷，可还照领？',
    at: [1015, 352],
  },
  bianbao: {
    name: '九边屯堡烽堠大缮',
    wonder: 1,
    stages: ['缮蓟镇屯堡', '缮宣大屯堡', '缮晋陕屯堡', '烽堠驿传俱通'],
    cost: { t: 130, g: 70 },
    minfu: 18,
    desc: '册上有一座堡，兵部三次派人去点验，都没找着。部里批道：我军既找不着，敌军想必也找不着。功成：敌势减一成，京师、辽东、山西、陕西城防+1。',
    ending: '烽火一夜从蓟镇传到榆林。那座找不着的堡也举了火，兵部这才晓得它在哪里。',
    at: [936, 365],
  },
} as const satisfies Record<string, GrandWork>

export type WorkKey = keyof typeof GRAND_WORKS
export const WORKS = Object.keys(GRAND_WORKS) as WorkKey[]
export const workOf = (key: WorkKey): GrandWork => GRAND_WORKS[key]
/** Keys come from saves and buttons. */
export const isWork = (key: string): key is WorkKey => (WORKS as string[]).includes(key)

export const CAPITAL = '京师(北直隶)'

/** The wonders that share the fate of a province's capital city. */
export const WONDER_PROV: Readonly<Record<string, readonly WorkKey[]>> = {
  [CAPITAL]: ['sandian', 'guanxiang'],
  南直隶: ['xiaoling', 'liulita', 'huqiu'],
  河南: ['fanta'],
  陕西: ['zhonglou'],
  山西: ['jinci'],
  山东: ['baotu'],
  湖广: ['huanghelou'],
  四川: ['dujiangyan'],
  广东: ['zhenhailou'],
  云南: ['jinma'],
  广西: ['duxiu'],
  福建: ['minlou'],
  贵州: ['jiaxiu'],
  浙江: ['xihu'],
  江西: ['tengwang'],
}
/** What the notices of their loss and return call them. */
export const WONDER_NAME: Readonly<Record<string, string>> = {
  sandian: '三大殿',
  guanxiang: '观象台',
  xiaoling: '孝陵',
  liulita: '琉璃宝塔',
  fanta: '繁塔',
  zhonglou: '西安钟楼',
  jinci: '晋祠圣母殿',
  baotu: '趵突泉亭',
  huanghelou: '黄鹤楼',
  dujiangyan: '都江堰',
  zhenhailou: '镇海楼',
  jinma: '金马碧鸡坊',
  duxiu: '独秀峰石刻',
  minlou: '闽镇海楼',
  jiaxiu: '甲秀楼',
  huqiu: '虎丘塔',
  xihu: '西湖十景',
  tengwang: '滕王阁',
}
