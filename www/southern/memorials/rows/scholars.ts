import type { MemorialRow } from '../../../court/memorials/row'

// 士林、书院、书坊

export const SCHOLARS: readonly MemorialRow[] = [
  // a literary society's mass meeting that passes judgement on the ministers · send an observer, do not interfere · forbid societies
  {
    id: 'nmx_ql01',
    from: '国子监',
    title: '文社大会请处呈',
    text: '文社大会于湖上，船七百，品题公卿，各系八字。有阁老得「勤而不断，和而不流」，令人抄回自省。请遣人往观，勿扰；或禁其结社。',
    choices: [
      { t: '派个人去看，别扰他们', effect: { wenguan: 2, intel: 2 }, hint: '派去的人也得了八字' },
      { t: '禁社', effect: { authority: 2, wenguan: -3, partyHeat: 2 }, hint: '湖上只剩打鱼的' },
    ],
  },
  // renowned scholars decline the court's summons · invite them again with greater courtesy · drop the summons
  {
    id: 'nmx_ql02',
    from: '翰林院',
    title: '征辟遗贤不至疏',
    text: '三次征聘某先生。一次病，二次更病，三次使者叩门，闻内读书声甚健。使者候至声歇，复叩，又病。请更以厚礼往，或止。',
    choices: [
      { t: '再请，礼更重些', effect: { wenguan: 2, treasury: -1 }, hint: '他送还了礼，人来了' },
      { t: '不必勉强', effect: { wenguan: -1 }, hint: '读书声传出来更响了' },
    ],
  },
  // an academy's lecture meetings touch on current affairs · allow lectures, forbid attacks on the court · every lecture meeting registered with the authorities
  {
    id: 'nmx_ql03',
    from: '礼部',
    title: '书院讲学涉时事请酌',
    text: '书院讲《孟子》，至「望之不似人君」，满堂目不斜视，惟一童子仰面而笑。主讲急移下章，下章更甚。请许其讲学，但勿攻讦；或一一立案。',
    choices: [
      { t: '准讲，不许指斥', effect: { wenguan: 2, partyHeat: 1 }, hint: '讲到那里便讲快些' },
      { t: '凡讲会都要立案', effect: { authority: 1, wenguan: -1 }, hint: '案卷里记着童子的名字' },
    ],
  },
  // a commoner walks a thousand li to present a petition · accept it by special edict and receive him · send him home as the rules require
  {
    id: 'nmx_ql04',
    from: '国子监',
    title: '布衣千里上书请纳疏',
    text: '有布衣走千里来上书，书凡万言，路上遇雨，余三千；过河，余八百；至阙下，开函，惟「臣闻」二字可读。其人言不妨，都在腹中。',
    choices: [
      { t: '破例召见', effect: { zhengtong: 2, wenguan: 1 }, hint: '说了一个时辰，一万字都在' },
      { t: '照例遣回', effect: { wenguan: -1 }, hint: '他走回去，又写了一份' },
    ],
  },
  // printed collections mocking the government sell everywhere · destroy the printing blocks, spare the writers · ignore them
  {
    id: 'nmx_ql05',
    from: '翰林院',
    title: '讥时文集流布请处',
    text: '坊间有集，讥刺朝政，三月五刷。其讥吏部数条，吏部诸员阅后，互指曰：此说你。竟无一人自认，故亦无人请究。今翰林院请毁其版，或听之。',
    choices: [
      { t: '毁版，不问作者', effect: { authority: 1, wenguan: -1 }, hint: '版烧了，字记在肚子里' },
      { t: '由他卖去', effect: { wenguan: 2, partyHeat: 1 }, hint: '第六刷改了两处错字' },
    ],
  },
  // candidates ask for the provincial examinations to be held again · hold them where possible · wait for calmer days
  {
    id: 'nmx_ql06',
    from: '礼科',
    title: '士子请复乡试疏',
    wording: '开科',
    text: '兵兴以来，诸省乡试多停。士子群来，或问：若无试，吾辈何名？礼科不能答，姑称之曰「诸位」。请择可行之地复之，费三万两；或再待。',
    choices: [
      { t: '能开的地方先开', effect: { treasury: -3, wenguan: 3, zhengtong: 2 }, hint: '诸位又有了名字' },
      { t: '时局未定，再等', effect: { treasury: 1 }, hint: '诸位散去教书了' },
    ],
  },
  // recluse scholars of the previous reign refuse to serve and write against the new court · honour them and leave them in peace · press them and punish refusal
  {
    id: 'nmx_ql07',
    from: '翰林院',
    title: '遗老不仕请优容疏',
    text: '前朝旧臣某隐居著书，书中不书今上年号，亦不书敌之年号，惟书甲子。其门人问今岁何岁，答曰：看稻子。请存问之，或强起之。',
    choices: [
      { t: '存问，不扰', effect: { zhengtong: 3, wenguan: 1 }, hint: '他把送去的米分给了门人' },
      { t: '强起之', effect: { authority: 1, wenguan: -3, zhengtong: -2 }, hint: '官到了，他上山看稻子去了' },
    ],
  },
  // students lament at the Confucian temple against a corrupt magistrate · try the magistrate, pardon the students · strip the leaders of their student status
  {
    id: 'nmx_ql08',
    from: '国子监',
    title: '诸生哭庙请办贪令疏',
    text: '某县诸生抱先圣牌位哭于庙，言县令卖其学田。县令往谕之，亦入庙，见牌位后学田旧碑尚在，乃自哭。请办县令，宽诸生；或褫为首者。',
    choices: [
      { t: '办县令，不问诸生', effect: { wenguan: 2, people: 2, authority: 1 }, hint: '学田里的稻子归了学里' },
      { t: '褫首事者', effect: { authority: 2, wenguan: -3 }, hint: '县令哭得更久了' },
    ],
  },
  // a minister impeached for his love of calligraphy and paintings · officials' pastimes are their own affair · have the collection handed in
  {
    id: 'nmx_ql09',
    from: '礼部',
    title: '大臣耽书画被劾请旨',
    text: '某尚书好书画，公文之背，常见山水。御史劾其废事，附呈公文二件。臣等览之，事皆已办，山水亦佳，惟催粮一牍，粮道画在云中。',
    choices: [
      { t: '私人雅好，不问', effect: { partyHeat: -1, wenguan: 1 }, hint: '云里那条路，真走通了' },
      { t: '令缴所藏', effect: { authority: 1, wenguan: -1 }, hint: '他缴得很慢，一幅看半日' },
    ],
  },
  // a birthday anthology for a great official mixes flattery and satire · leave it alone · have the poems examined
  {
    id: 'nmx_ql10',
    from: '翰林院',
    title: '寿集含讥请查揭',
    text: '某公寿，诸人献诗成集。有一首，横读颂其德，竖读骂其贪，斜读则求借米三斗。某公未觉，命人裱于堂。请置之，或逐首查之。',
    choices: [
      { t: '由它挂着', effect: { wenguan: 1 }, hint: '有人送了他三斗米' },
      { t: '逐首查', effect: { intel: 1, wenguan: -2 }, hint: '查的人学会了斜着读' },
    ],
  },
  // Western calendar mathematics taught at the academy · teach both methods · drop the Western method
  {
    id: 'nmx_ql11',
    from: '国子监',
    title: '西法算历请并教疏',
    text: '国子监请教西洋算法。旧历官言：祖宗之天，岂用夷人之尺？是日争日食，旧法差二刻，西法差半刻，旧历官仰视良久，曰：天今日走得快。',
    choices: [
      { t: '两样都教', effect: { wenguan: 2, intel: 1 }, ends: 1, hint: '他夜里来借西洋尺' },
      { t: '不用西法', effect: { wenguan: -1, partyHeat: -1 }, hint: '日食照旧差二刻' },
    ],
  },
  // a gentlewoman's poems and essays are printed and widely read · praise her talent · bid her withdraw from view
  {
    id: 'nmx_ql12',
    from: '翰林院',
    title: '闺秀诗文刊行议',
    text: '某氏诗文行世，言兵，言米价，言其夫所守之城，文字甚健。其夫自军中来书，言将士多能诵之，请再作。学士或谓有才，或谓不宜。',
    choices: [
      { t: '褒其才', effect: { wenguan: 1, people: 1 }, hint: '军中又多了一首可唱的' },
      { t: '令其敛藏', effect: { authority: 1, wenguan: -1 }, hint: '诗还在传，只是不署名了' },
    ],
  },
  // false residence claims at a county entrance examination nearly end in a brawl · expose the impostors, natives first · separate places for settlers' sons
  {
    id: 'nmx_ql13',
    from: '礼部',
    title: '童试冒籍争殴请处',
    text: '某县童试，冒籍者与本籍争于门，几至殴。以乡音试之，令各呼「鸡」，冒者七人皆误。中有一童，生于此，父母皆外来，呼之或正或误。',
    choices: [
      { t: '查出冒籍，先尽本地', effect: { authority: 1, people: 1 }, hint: '那一童，算本地的' },
      { t: '另设寄籍名额', effect: { treasury: -1, wenguan: 1 }, hint: '唤鸡的声音都有了' },
    ],
  },
  // an aged scholar carries a geographical treatise three thousand li to the court · reward him, shelve the book in the palace library · accept it with a cup of tea
  {
    id: 'nmx_ql14',
    from: '翰林院',
    title: '献地理书老生请赏',
    text: '有老生年七十八，负所著地理书四十卷，行三千里而至。山川皆亲历，惟敌境所不能至者，空其页，曰：留给后来人补。请赏而藏之，或赐茶慰之。',
    choices: [
      { t: '厚赏，书入内阁', effect: { treasury: -1, wenguan: 2, zhengtong: 1 }, ends: 1, hint: '空着的几页，没有人敢折' },
      { t: '赐茶一盏，收下', effect: { wenguan: 1 }, ends: 1, hint: '他看着书架，茶凉了才喝' },
    ],
  },
  // death of the academy's old chancellor, followed to his grave by a thousand scholars · an envoy to sacrifice, posthumous rank and name · the customary grant
  {
    id: 'nmx_ql15',
    from: '国子监',
    title: '老祭酒卒请恤疏',
    text: '国子监老祭酒卒，执绋者千人。殡行过市，有屠者置刀而拜，问之，曰：少时偷入监中听讲，先生见我血衣，移凳使近。请遣祭加赠，或依常例。',
    choices: [
      { t: '遣官致祭，加赠官', effect: { treasury: -1, wenguan: 2, zhengtong: 1 }, ends: 1, hint: '屠者的摊子歇了一日' },
      { t: '依常例', effect: { wenguan: 1 }, ends: 1, hint: '千人各自加了一捧土' },
    ],
  },
  // thirty scholars volunteer for the army · take them onto the commanders' staffs · urge them back to their books
  {
    id: 'nmx_ql16',
    from: '礼科',
    title: '诸生愿从戎疏',
    text: '诸生三十人请从军，临行各携一书。点其行囊，二十九人带兵书，一人带食谱，问故，曰：兵书人人有，谁会煮二十九人的饭？请用之，或劝归。',
    choices: [
      { t: '分到各营参赞', effect: { army: 1, wenguan: 2 }, hint: '那本食谱用得最多' },
      { t: '劝回去读书', effect: { wenguan: 1, army: -1 }, hint: '饭还是他煮的' },
    ],
  },
  // a prefecture asks to compile its gazetteer · fund it · defer it, spend little
  {
    id: 'nmx_ql17',
    from: '翰林院',
    title: '请修郡志疏',
    text: '某郡请修志。旧志毁于兵，惟老吏能背其半，背至物产，涕下，因所列诸果，今皆不见。请给二万两修之，或姑缓。',
    choices: [
      { t: '给钱，修', effect: { treasury: -2, wenguan: 2 }, hint: '物产一卷，照旧都写上' },
      { t: '缓一缓，先记着', hint: '老吏每日背一遍' },
    ],
  },
  // teaching posts vacant and school temples in ruins · fill the posts and rebuild · wait until the war eases
  {
    id: 'nmx_ql18',
    from: '国子监',
    title: '学官多缺文庙圮废疏',
    text: '诸县学官缺者半，文庙为马厩者三，为米市者五。有一庙，邻妇日以草席覆圣像，雨则移之，已二年，自言不识其为谁，见他淋着。',
    choices: [
      { t: '补官，修庙', effect: { treasury: -3, wenguan: 3 }, hint: '那张席留在了庙里' },
      { t: '等兵事缓些', effect: { treasury: 1 }, hint: '她又换了张新席' },
    ],
  },
  // bribery uncovered at the provincial examination · a thorough inquiry, the examiners punished · fail the cheating candidates only
  {
    id: 'nmx_ql19',
    from: '礼部',
    title: '乡试关节请究疏',
    text: '某省上科乡试有关节，暗号为卷首用「夫天」二字。用「夫天」者六十余，盖闻风而仿者众，真行贿者反因字多而落。请彻究考官，或止黜舞弊者。',
    choices: [
      { t: '彻究，从考官起', effect: { authority: 3, wenguan: 2 }, hint: '往后没有人敢写「天」' },
      { t: '只黜舞弊的', effect: { wenguan: -1, partyHeat: 1 }, hint: '落第的那几位来告状' },
    ],
  },
  // a privately printed news sheet outsells the court gazette · read it and adopt what is sound · close the printers
  {
    id: 'nmx_ql20',
    from: '翰林院',
    title: '私刻小报盛行揭',
    text: '市中小报，消息早于邸报二日。通政司密买数年，据以核对邸报。近日小报载通政司购报事，同僚哗然。请择其可用者，或封其坊。',
    choices: [
      { t: '拿来看，可用的便用', effect: { intel: 3, wenguan: 1 }, hint: '小报说，宫里有人也看' },
      { t: '封了刻坊', effect: { authority: 1, wenguan: -2 }, hint: '邸报又早了，因为没有比的' },
    ],
  },
  // a proposal for military schools that teach scholars riding and archery · found them · no, the ranks train their own officers
  {
    id: 'nmx_ql21',
    from: '国子监',
    title: '请设武学教习弓马疏',
    text: '请设武学，使诸生习弓马。试之一日，落马者十一，中靶者一，其靶乃邻场之靶。诸生意气不衰，惟坐不能下。请设之，或听行伍自教。',
    choices: [
      { t: '设', effect: { treasury: -2, army: 2, wenguan: 1 }, ends: 1, hint: '一年以后，靶子对了' },
      { t: '行伍自会教', hint: '坐得下来，便又读书去了' },
    ],
  },
  // a new play on the lost realm divides opinion · permit performances · ban it
  {
    id: 'nmx_ql22',
    from: '礼科',
    title: '故国新戏请定行禁疏',
    text: '有新戏演故国事，至城破一出，台上台下同声而恸，戏遂不能终，演三十场，无一终者。或请禁之；班主言，末一出其实是喜的，从未演到。',
    choices: [
      { t: '许演', effect: { people: 2, zhengtong: 1 }, hint: '有一夜，终于演到了末一出' },
      { t: '禁', effect: { authority: 1, people: -1 }, hint: '末一出，没有人看过' },
    ],
  },
  // a prefecture's great library burned in the war · seek lost books and rebuild · record the loss only
  {
    id: 'nmx_ql23',
    from: '翰林院',
    title: '某郡书楼被焚请访疏',
    text: '某郡书楼三代所藏，一夕焚尽。守楼老仆自火中出，两手空，言能记书目七千，愿口授。请访遗书以复之，费二万两；或先录其目。',
    choices: [
      { t: '访书，重建', effect: { treasury: -2, wenguan: 3 }, hint: '买回来的头一部，烧了一角' },
      { t: '先把书目记下', hint: '他说到第三千，睡着了' },
    ],
  },
  // travelling scholars write of the people's hardship in the ravaged lands · pass their findings to the offices concerned · rebuke them for idling
  {
    id: 'nmx_ql24',
    from: '国子监',
    title: '游士纪行请发部院呈',
    text: '有游士数人，遍历残破诸县，各为图说：某村余几灶，某渡余几舟，某树可食。其文无一叹字。国子监请发各部参用；或责其游惰。',
    choices: [
      { t: '发各部照办', effect: { intel: 2, people: 1, wenguan: 1 }, hint: '那几棵树先叫人看住了' },
      { t: '责其游惰', effect: { wenguan: -2 }, hint: '他们又往下一个县去了' },
    ],
  },
  // the gentry propose charity schools in every county · run them jointly with the gentry · wait for peace
  {
    id: 'nmx_ql25',
    from: '礼部',
    title: '绅士请广设义学疏',
    wording: '义学',
    text: '绅士请每县设义学，己出其半，官出其半。所列教习，有先生已死而其徒代之者，自注：师言某字误，已改。请许之，或待太平。',
    choices: [
      { t: '官绅合办', effect: { treasury: -3, people: 3, wenguan: 2 }, hint: '头一课先学那个改过的字' },
      { t: '太平了再办', hint: '有两处已经自己开了' },
    ],
  },
]
