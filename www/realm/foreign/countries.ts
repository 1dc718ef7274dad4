/** What the court knows of a foreign land, in any year of a long reign. */
export interface ForeignLand {
  desc: string
  ruler: string
  /** who follows him, by the first full year */
  heirs?: Readonly<Record<number, string>>
  /** one to four ★, or — for a land of no account */
  strength: string
  /** towards the realm; 疏, 远 or 无 in it make the land a distant one, whose ruler few can name */
  relation: string
  /** its colour in the tinted views of the map */
  color: string
}

const LANDS = {
  东海女真: {
    desc: '乌苏里江一带的林中诸部，采东珠，打貂鼠。后金来收过几回人丁，青壮编进旗里，留下老人看狗。',
    ruler: '诸部酋长',
    strength: '★',
    relation: '隔绝',
    color: '#b89a6a',
  },
  野人女真: {
    desc: '散居黑龙江两岸，冬坐狗车，夏穿鱼皮。永乐年间的永宁寺碑立在江口，二百年没有官来读过。',
    ruler: '诸部酋长',
    strength: '★',
    relation: '隔绝',
    color: '#9a8ab0',
  },
  后金: {
    desc: '老汗以七大恨起兵，十年占了辽沈。八旗能打，田却不够种；缺的粮，一向记在关内账上。',
    ruler: '皇太极',
    strength: '★★★★',
    relation: '死敌',
    color: '#c48a98',
  },
  朝鲜: {
    desc: '天启七年后金兵过江，国王退到江华岛，认了兄弟之盟。那封国书怎样称呼北边，满朝争了几日；自家祭文，照旧写大明年号。',
    ruler: '李倧',
    heirs: { 1650: '李倧之子', 1660: '李倧之孙' },
    strength: '★★',
    relation: '藩属',
    color: '#8ab0d4',
  },
  日本: {
    desc: '将军坐镇江户，大名隔年去住一回，妻小长留作质。唐船到长崎卖丝换银，两国都说没有往来，两国都在数银子。',
    ruler: '德川家光',
    heirs: { 1652: '德川家纲' },
    strength: '★★★',
    relation: '无官方往来',
    color: '#d48aa4',
  },
  俄罗斯沙皇国: {
    desc: '极西北的大国，府库里貂皮多过银钱。万历末有使者走到北京，没带贡物，不得引见；领回的国书，本国无人能读。',
    ruler: '米哈伊尔·罗曼诺夫',
    heirs: { 1646: '阿列克谢·罗曼诺夫' },
    strength: '★★',
    relation: '绝远',
    color: '#6a8a5a',
  },
  喀尔喀蒙古: {
    desc: '漠北诸台吉分领牧场，冬天争草，夏天争着请喇嘛。后金送过茶，大明也送过茶，两家使者曾在同一座帐里碰见。',
    ruler: '诸台吉',
    strength: '★★',
    relation: '观望',
    color: '#d4c489',
  },
  察哈尔部: {
    desc: '元室嫡裔，领大明的赏，也抢大明的边。大汗带兵西去，要把各部收回帐下；各部听说他来，先往沈阳送了马。',
    ruler: '林丹汗',
    strength: '★★★',
    relation: '时附时叛',
    color: '#a8b878',
  },
  土默特部: {
    desc: '俺答汗的子孙，守着归化城和隆庆年间开的马市。宣府、大同的边墙久不见血，墙根下都种了菜；有人要来收城，先得从菜地里过。',
    ruler: '诸台吉',
    strength: '★★',
    relation: '观望',
    color: '#7a9aaa',
  },
  卫拉特蒙古: {
    desc: '西北四部，遇大事会盟，散了会照旧抢牧场。肃州商人带回他们的消息，到京师时，说的已是去年的首领。',
    ruler: '诸台吉',
    strength: '★★',
    relation: '疏远',
    color: '#8a7058',
  },
  和硕特汗国: {
    desc: '卫拉特四部之一。固始汗年轻时替两军说和，得过大国师的称号；有喇嘛从青海来诉苦，他问完路程，又问草场。',
    ruler: '固始汗',
    heirs: { 1655: '达延汗' },
    strength: '★★',
    relation: '疏远',
    color: '#6a9a6a',
  },
  叶尔羌汗国: {
    desc: '天山以南的绿洲之国，河里捞得出玉。西洋教士鄂本笃扮成商人从此东行，走到肃州，盘缠和性命都用完了。',
    ruler: '阿不都拉提夫汗',
    heirs: { 1631: '诸城争立', 1638: '阿不都拉哈汗' },
    strength: '★★',
    relation: '疏远',
    color: '#bcae8c',
  },
  乌思藏: {
    desc: '红帽黄帽各有各的寺，后藏的汗管不住拉萨。各派法王都领着大明的印，贡使一来几百人，回去时驮的全是茶。',
    ruler: '藏巴汗',
    heirs: { 1643: '固始汗·诸派法王' },
    strength: '★',
    relation: '羁縻',
    color: '#c8b888',
  },
  哈萨克: {
    desc: '草原上分作三个玉兹，各牧各的羊。同卫拉特争水草，同布哈拉争城池，两头打仗，便没有力气再往东看。',
    ruler: '诸汗',
    strength: '★★',
    relation: '无往来',
    color: '#b8c870',
  },
  阿富汗: {
    desc: '莫卧儿守喀布尔，坎大哈的旗同波斯换来换去，山里部落两边的税都不交。商队过山口先雇向导，再雇向导的堂兄弟。',
    ruler: '莫卧儿/波斯争',
    strength: '★★',
    relation: '商路要冲',
    color: '#c4b498',
  },
  波斯: {
    desc: '沙阿阿拔斯在伊斯法罕养下一城匠人，练成一支火枪队。窑里仿烧大明青花，底款的汉字描得一笔不缺，只是谁也不认得。',
    ruler: '萨法维王朝',
    strength: '★★★',
    relation: '疏远',
    color: '#b8a890',
  },
  莫卧儿: {
    desc: '地广人多，库银要用大象驮。皇帝好画好酒，皇子个个会带兵；宫里传一回病，外头便调一回马。',
    ruler: '贾汉吉尔（沙贾汗将立）',
    heirs: { 1628: '沙贾汗', 1659: '奥朗则布' },
    strength: '★★★★',
    relation: '古商路',
    color: '#d4bc8c',
  },
  缅甸: {
    desc: '东吁王朝收拢了阿瓦、勃固，回头来收北边的土司。腾越守将每年绘一回边图，每回都省几笔。',
    ruler: '东吁王朝',
    strength: '★★',
    relation: '疏远',
    color: '#7a9a70',
  },
  暹罗: {
    desc: '贡船载苏木、胡椒，随季风北来。万历援朝那年，国王愿发水师直捣日本；兵部议了许久，谢了好意。',
    ruler: '阿瑜陀耶王朝',
    strength: '★★',
    relation: '朝贡',
    color: '#a8bc90',
  },
  安南: {
    desc: '黎家有皇帝的名分，郑家有皇帝的兵马，阮家在南边另立账房。三家都向大明称臣，彼此却不肯认输。',
    ruler: '黎朝·郑主',
    strength: '★★',
    relation: '名义朝贡',
    color: '#8abc94',
  },
  苦夷: {
    desc: '东北海中的长岛，居民猎海豹、熬鱼油，冬天踏冰过海换铁锅。永乐时来过官，此后只来过风雪。',
    ruler: '苦夷诸部',
    strength: '—',
    relation: '绝远',
    color: '#b8a894',
  },
  琉球: {
    desc: '国小礼周，贡船按期到福州。萨摩派官驻在那霸，大明册封使一到，他们便躲进乡下，等船走了再回来收粮。',
    ruler: '尚丰王',
    heirs: { 1641: '尚贤王', 1648: '尚质王' },
    strength: '★',
    relation: '藩属·兼属萨摩',
    color: '#9ab0c8',
  },
  台湾: {
    desc: '荷兰人在大员筑城，西班牙人在北边砌过石堡，两家都说先到。住在岛上的人没有说话，只把鹿群往山里赶。',
    ruler: '荷据大员',
    strength: '★',
    relation: '化外·互市',
    color: '#c4b898',
  },
  吕宋: {
    desc: '大船从海的另一头运来银子，把漳州货一舱买空。城外涧内住着上万唐人，城上有几门炮，口朝着他们。',
    ruler: '西班牙总督',
    strength: '★★',
    relation: '通商',
    color: '#a8b890',
  },
  满剌加: {
    desc: '本是大明属国，正德年间被佛郎机人占去，求救的表文存在礼部。海峡窄，胡椒和香料都得从炮台下过。',
    ruler: '西洋人据城',
    strength: '★★',
    relation: '通商孔道',
    color: '#98b878',
  },
  苏门答腊: {
    desc: '胡椒之岛，北头的亚齐最强，造战船，养战象，几番去打满剌加。荷兰商馆送礼求专买，礼收下了，椒价又涨。',
    ruler: '亚齐等诸国',
    strength: '★★',
    relation: '通商',
    color: '#88a868',
  },
  爪哇: {
    desc: '荷兰公司占住巴达维亚，马打蓝的苏丹说全岛都是他的。唐商两边卖米，哪边要开仗，米行先知道。',
    ruler: '马打蓝 / VOC',
    strength: '★★★',
    relation: '通商',
    color: '#7a9a60',
  },
  渤泥: {
    desc: '永乐时国王亲来朝贡，病故，葬在南京城外。如今海商来换燕窝、龙脑，岛上老酋长总要问一句：坟还有人扫么？',
    ruler: '渤泥诸酋',
    strength: '★',
    relation: '朝贡间至',
    color: '#8aac78',
  },
  辽东: {
    desc: '沈阳、辽阳陷后，汉民剃了发，编进旗庄种田。两军之间的屋舍，连门板都拆去烧了火。',
    ruler: '皇太极（后金）',
    strength: '★★★★',
    relation: '失地·兵锋',
    color: '#b08090',
  },
  奥斯曼: {
    desc: '会典里叫鲁迷，嘉靖年间进过狮子。苏丹听太后的，太后听近卫军的；三洲的港口，都听他们的炮。',
    ruler: '穆拉德四世',
    heirs: { 1641: '易卜拉欣', 1649: '穆罕默德四世' },
    strength: '★★★★',
    relation: '绝远',
    color: '#6a8a8a',
  },
  丹老: {
    desc: '暹罗外海一串小岛，渔人一家住一条船，上岸只为换米修桨。往西洋的商船来此候风，岛酋按天收泊钱。',
    ruler: '阿瑜陀耶羁縻·岛酋',
    strength: '★',
    relation: '暹罗外海',
    color: '#6a9a58',
  },
  西班牙: {
    desc: '国王的地方遍及东西两洋，欠的债也是。美洲银船靠岸，多半先驶进债主账房，余下的才轮到吕宋买丝。',
    ruler: '腓力四世',
    heirs: { 1666: '卡洛斯二世' },
    strength: '★★★★',
    relation: '远洋通市',
    color: '#c8a060',
  },
  葡萄牙: {
    desc: '濠镜澳的佛郎机人便是他们，每年向香山县交地租五百两。会铸炮，会修历，也会把三船货报成两船。',
    ruler: '腓力四世（兼领）',
    heirs: { 1641: '若昂四世', 1657: '阿方索六世' },
    strength: '★★★',
    relation: '居澳通市',
    color: '#6a9a8a',
  },
  英吉利: {
    desc: '西洋岛国，国王为了收税，同议会吵翻过几回。商船来得迟，香料让荷兰人占了先，便四处打听哪里还能买丝。',
    ruler: '查理一世',
    heirs: { 1649: '议会', 1661: '查理二世' },
    strength: '★★★',
    relation: '远洋',
    color: '#8a7a9a',
  },
} satisfies Record<string, ForeignLand>

/** By the names of the map, and of three sea powers that it does not reach. */
export const FOREIGN_INFO: Readonly<Record<string, Readonly<ForeignLand>>> = {
  ...LANDS,
  建州: { ...LANDS.后金 },
  苦夷岛: { ...LANDS.苦夷 },
}
