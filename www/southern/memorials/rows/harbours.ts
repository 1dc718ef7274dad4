import { autumn, growing } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { all, bySea } from '../when'

// 市舶、水师、外洋商人

export const HARBOURS: readonly MemorialRow[] = [
  // the Portuguese offer a higher rent for Macao and ask to build a church · take the rent, refuse the church · refuse both
  {
    id: 'nmx_hz01',
    from: '市舶司',
    title: '澳夷增租请建寺呈',
    place: '广东',
    text: '澳夷愿岁增地租五万两，但求建一礼拜之所。问其大小，指某山，曰：比那个低些。通判登山望之，其旧所已有三处。请许租而却其请，或并却之。',
    choices: [
      { t: '收租，寺不许建', effect: { treasury: 5, foreign: 2 }, hint: '他们把旧的那处修高了' },
      { t: '都不许', effect: { foreign: -3, authority: 1 }, hint: '租照旧交，话少了' },
    ],
  },
  // Dutch ships ask to trade and offer heavy duties · trade at an appointed harbour · drive them out to sea
  {
    id: 'nmx_hz02',
    from: '海道副使',
    title: '红毛船请互市呈',
    wording: '红毛求市',
    if: bySea,
    text: '红毛船至，炮口以红布包之，云示好。愿纳重税求市。上岸购酒，付银不找，乡民以为痴，次日酒价十倍，彼亦知之，仍不找。',
    choices: [
      { t: '指一处港，准市', effect: { treasury: 8, foreign: 3 }, ends: 1, hint: '布一直没有解' },
      { t: '逐出外洋', effect: { foreign: -3, authority: 1 }, hint: '布解了，又包上，走了' },
    ],
  },
  // pirates plunder merchant ships; the merchant guilds offer to pay for escorts · navy escorts at the guilds' cost · merchants sail together and defend themselves
  {
    id: 'nmx_hz03',
    from: '水师总兵衙门',
    title: '商船请护航议',
    if: bySea,
    text: '海盗频出，诸商愿自出护航之费。水师诸将甚愿，惟问：若遇盗，护船乎，护货乎？商曰先护人。众将色动，以为稀有。',
    choices: [
      { t: '派水师护送，商家出费', effect: { treasury: 4, army: 1, foreign: 1 }, hint: '头一趟，什么也没有遇着' },
      { t: '叫他们结伴自保', effect: { treasury: 1 }, hint: '船多了，盗也结伴' },
    ],
  },
  // cheap foreign goods drive native weavers out of work · a landing tax on foreign goods · leave the trade free for the people's sake
  {
    id: 'nmx_hz04',
    from: '市舶司',
    title: '番布夺利请设落地税',
    if: bySea,
    text: '番布贱而匀，本地机户停梭者半。有机户买番布一匹，拆而数其纱，至夜半，叹曰：彼亦有人熬夜。请设落地税，或听民用贱布。',
    choices: [
      { t: '设落地税', effect: { treasury: 4, foreign: -1 }, ends: 1, hint: '梭子又响了' },
      { t: '便宜了百姓，不设', effect: { people: 1, treasury: 1 }, hint: '那位机户改学拆线' },
    ],
  },
  // Jesuits ask to build churches and preach inland · preaching in the trading ports only · forbid it altogether
  {
    id: 'nmx_hz05',
    from: '海道副使',
    title: '西士请入内地传教呈',
    if: bySea,
    text: '西士数人请入内地建堂，自言修钟、治眼、算历皆可。巡检试以坏钟，一日而鸣，误差甚微，惟每至整点，必先劝人为善。',
    choices: [
      { t: '许在通商口岸', effect: { foreign: 2, intel: 1 }, ends: 1, hint: '城里的钟都准了' },
      { t: '一概不许', effect: { foreign: -3, zhengtong: 1 }, hint: '钟又坏了' },
    ],
  },
  // a merchant ship caught carrying a thousand catties of saltpetre and sulphur · confiscate the cargo, try the owner · tax it and allow it to sail south, never north
  {
    id: 'nmx_hz06',
    from: '水师总兵衙门',
    title: '商船夹带硝磺请处',
    if: bySea,
    text: '查某船，米下有硝磺千斤。船主云往南洋售作花炮；问其地节令，答在八月；问何人过节，语塞。请没其货而治罪，或抽税，准南不准北。',
    choices: [
      { t: '没收，治罪', effect: { authority: 2, treasury: 1 }, hint: '硝磺进了军器局' },
      { t: '抽税，只许南去', effect: { treasury: 3, intel: -1 }, hint: '船出港，先往南，后来看不见了' },
    ],
  },
  // a Ryukyu tribute ship brings meagre gifts and hopes for rich ones · reward generously · the customary reward
  {
    id: 'nmx_hz07',
    from: '市舶司',
    title: '琉球贡船礼薄请赐示',
    if: bySea,
    text: '琉球贡船至，贡物折扇百、海带若干。其国亦困。使者出一包，乃其国王手晒之墨鱼，附言：路远，勿笑。请厚赐，或依常例。',
    choices: [
      { t: '厚赐', effect: { treasury: -3, foreign: 3, zhengtong: 1 }, hint: '墨鱼上了御膳' },
      { t: '依常例', effect: { treasury: -1 }, hint: '使者把回赐捧得很高' },
    ],
  },
  // remnant Japanese pirates raid the coast with local sea bandits · a joint naval sweep · the coastal counties defend themselves
  {
    id: 'nmx_hz08',
    from: '海道副使',
    title: '倭盗合股犯海请剿呈',
    if: bySea,
    text: '倭盗余党与土寇合，登岸劫三村。其中有倭人，见灶上粥，留钱而食，余则尽掠。村人今分其足迹，一深一浅。请水师会剿，或令诸县自守。',
    choices: [
      { t: '水师会剿', effect: { treasury: -2, army: 2, people: 2 }, hint: '留钱的那个先降了' },
      { t: '诸县自守', effect: { people: -1 }, hint: '灶上不放粥了' },
    ],
  },
  // sea merchants ask for sailing licences and offer double the yearly dues · issue licences · keep things as they are
  {
    id: 'nmx_hz09',
    from: '市舶司',
    title: '海商请领船引呈',
    if: bySea,
    text: '诸商愿倍纳引税，求准出洋。无引者昼伏夜行，触礁者岁十余；有引则可白日行。一商言：我父没于夜，非没于海。请给引，或仍旧。',
    choices: [
      { t: '给引', effect: { treasury: 6 }, hint: '白天的海面，全是帆' },
      { t: '照旧', effect: { treasury: 1 }, hint: '夜里仍有灯，一盏一盏灭了' },
    ],
  },
  // the navy asks for twenty great warships armed with heavy cannon · build ten, paid in instalments · repair the old ships for now
  {
    id: 'nmx_hz10',
    from: '水师总兵衙门',
    title: '请造大舰疏',
    if: bySea,
    text: '水师请造大舰二十，各置重炮。今之旧舰，一发炮则横移数丈，炮手以此避敌，颇奏效，然非长策。请先造十艘，费八万两；或且修旧舰。',
    choices: [
      { t: '先造十艘，分年给费', effect: { treasury: -8, army: 3 }, hint: '这回开炮，船不动，炮手动了' },
      { t: '先修旧船', effect: { treasury: -2, army: 1 }, hint: '横移的法子还用着' },
    ],
  },
  // foreign merchants default on silk and porcelain bought on credit · hold their next ship against the debt · the state pays the guild and collects the debt itself
  {
    id: 'nmx_hz11',
    from: '市舶司',
    title: '番商赊欠货银请追呈',
    if: bySea,
    text: '番商赊丝瓷而去，二年不返。牙行十七家皆困。昨其国别船至，船主言：彼已溺，其债吾国不认，其帽尚在。出帽为证。',
    choices: [
      { t: '扣他下一船的货抵债', effect: { treasury: 3, foreign: -2 }, hint: '帽子也扣下了' },
      { t: '官先垫给牙行，再去追', effect: { treasury: -3, people: 1 }, hint: '帽子还挂在市舶司' },
    ],
  },
  // fishermen beaten off by foreign ships in disputed waters · a note to the foreign chief fixing the sea boundary · tell the fishermen to stay on their side
  {
    id: 'nmx_hz12',
    from: '海道副使',
    title: '渔船被番船驱击请理论',
    if: bySea,
    text: '渔户网于旧地，番船驱之，裂其网。番人言海无主；渔户言：我爷爷的网标，沉在那里。潜水取之，标果在，上生蚝甚大。',
    choices: [
      { t: '照会番目，划定海界', effect: { foreign: 1, people: 2 }, ends: 1, hint: '网标绘进了图里' },
      { t: '叫渔户避一避', effect: { people: -2 }, hint: '蚝留在了那边' },
    ],
  },
  // the navy far below its establishment, half of it old and weak · recruit fishermen, good swimmers first · discharge the old and weak
  {
    id: 'nmx_hz13',
    from: '水师总兵衙门',
    title: '水师缺额请募渔户疏',
    if: bySea,
    text: '水师缺半，存者半老。老兵某年七十，目已昏，犹能闻浪而知礁，诸船争载之。请募渔户善水者，费三万两；或只汰老弱。',
    choices: [
      { t: '募渔户，老的留着听浪', effect: { treasury: -3, troops: 0.2, army: 2 }, hint: '年轻的围着他坐' },
      { t: '汰老弱', effect: { army: 1 }, hint: '当月触礁二次' },
    ],
  },
  // a foreign monopoly on spices keeps prices tenfold · open the trade to competing merchants · agree prices with them under official supervision
  {
    id: 'nmx_hz14',
    from: '市舶司',
    title: '香料专利价昂请分利呈',
    if: bySea,
    text: '香料由一国专卖，其价十倍，药铺以秤金之戥秤胡椒。有病者求一钱，药师刮秤盘与之。请许他国并售，或官为议价。',
    choices: [
      { t: '许各家来卖', effect: { treasury: 4, foreign: -1 }, ends: 1, hint: '胡椒又用大秤了' },
      { t: '官出面议价', effect: { treasury: 2 }, hint: '降了一点，秤盘不用刮了' },
    ],
  },
  // fishermen ask to salvage a sunken foreign ship said to be full of silver · allow it, three tenths to the state · forbid it
  {
    id: 'nmx_hz15',
    from: '海道副使',
    title: '沉船捞银请许呈',
    if: bySea,
    text: '渔户言某处有番船沉，满载银。已私捞二年，所得皆压舱铁块，其村犁耙因此甚新。今言确有银，请官准之，三成归官。',
    choices: [
      { t: '准，三成归官', effect: { treasury: 3 }, hint: '真有，也真不多' },
      { t: '不许，免生事端', effect: { authority: 1 }, hint: '他们又去捞铁' },
    ],
  },
  // foreign traders offer horses for tea · allow tea for horses · refuse, keep the tea trade in hand
  {
    id: 'nmx_hz16',
    from: '市舶司',
    title: '番马易茶请示',
    if: bySea,
    text: '番商愿以马易茶。马高大，初登岸，立不稳，犹随浪摇，三日乃定。兵士爱之，夜移卧其侧。请许之，或仍禁茶出洋。',
    choices: [
      { t: '准以茶易马', effect: { army: 1, foreign: 1 }, hint: '骑兵也跟着摇了三日' },
      { t: '茶不轻出', effect: { treasury: 1 }, hint: '马又上了船' },
    ],
  },
  // a pirate chief offers to surrender with three hundred men and ten ships · enrol them as sea scouts and split up their ships · refuse them
  {
    id: 'nmx_hz17',
    from: '水师总兵衙门',
    title: '海盗某求抚呈',
    if: bySea,
    text: '海盗某率三百人、船十艘乞降。问其何以降，曰：昨劫一船，船主乃吾师，昔教吾识字者，未骂，惟问近日读何书。请收之，或拒之。',
    choices: [
      { t: '收为海上哨探，船分开', effect: { army: 1, intel: 2 }, hint: '他头一份报文写得很工整' },
      { t: '不收', effect: { army: -1 }, hint: '他把劫来的书留在了岸上' },
    ],
  },
  // foreign silver of uneven fineness confuses exchange · fix official conversion rates · leave exchange to the market
  {
    id: 'nmx_hz18',
    from: '市舶司',
    title: '番银成色不一请定价',
    if: bySea,
    text: '番银入市，有人头者，有鸟者，有两柱者，成色不一。民以人头有须者为贵。近有人以刀刻须于无须者。请官定其折算，或听市价。',
    choices: [
      { t: '官定折算，逐样贴出来', effect: { treasury: 2, people: 1 }, ends: 1, hint: '胡须不值钱了' },
      { t: '听市价', effect: { people: -1 }, hint: '街上多了几家刻须的' },
    ],
  },
  // a typhoon wrecks warships and merchant ships · fund repairs and replacements · defer until funds allow
  {
    id: 'nmx_hz19',
    from: '海道副使',
    title: '飓风毁船请拨费呈',
    if: all(bySea, autumn),
    text: '飓风一夜，毁战船八、商船二十。有水手缚身于桅，晨得之，犹在桅上，桅在山腰。问其所见，曰：看见了家，在底下。请拨三万两修造，或缓。',
    choices: [
      { t: '拨款修造', effect: { treasury: -3, army: 2 }, hint: '桅杆就在山腰上锯的' },
      { t: '缓一缓', hint: '山腰那根桅，成了渔户的记号' },
    ],
  },
  // foreign merchants pay well for charts of the coast · no chart may leave the country · sell trading charts with the vital points left out
  {
    id: 'nmx_hz20',
    from: '市舶司',
    title: '番商求购海图请示',
    if: bySea,
    text: '番商出重价购沿海之图，字号不同者皆要。书肆一老匠售之一幅，甚精，乃其想象之作。番船据之行，居然无恙，又来求第二幅。',
    choices: [
      { t: '海图一概不许外流', effect: { intel: 2, authority: 1 }, ends: 1, hint: '老匠的那几幅除外' },
      { t: '卖通商图，要处不画', effect: { treasury: 3, intel: -2 }, hint: '他们自己补上了' },
    ],
  },
  // fishing fleets ask for escort in the fishing season · the navy escorts them · the boats guard themselves
  {
    id: 'nmx_hz21',
    from: '水师总兵衙门',
    title: '渔汛请水师护渔呈',
    if: all(bySea, growing),
    text: '渔汛将至，千帆并出，盗亦候汛。请水师护之，渔户愿以鱼充军食。去年无护，归者九百余，岸上之灯，至今每夜仍点一千。',
    choices: [
      { t: '水师护渔', effect: { treasury: 2, people: 2, army: 1 }, hint: '这一年，灯数对上了' },
      { t: '渔船自护', effect: { people: -1 }, hint: '灯又多点了几盏' },
    ],
  },
  // opium found aboard a foreign ship, declared as medicine · ban it, confiscate offending ships · tax it and admit it
  {
    id: 'nmx_hz22',
    from: '市舶司',
    title: '番船夹带阿芙蓉请处',
    if: bySea,
    text: '番船所载阿芙蓉，报称药材，云能止痛忘忧。巡检某试之，三日不问公事，第四日自请罢职，言忘忧是实，忧仍在，惟己不在。',
    choices: [
      { t: '禁，船货入官', effect: { authority: 2, people: 2 }, hint: '巡检戒了，守着关' },
      { t: '抽税放行', effect: { treasury: 2, people: -3 }, hint: '铺子门口，有人坐着不走' },
    ],
  },
  // refugees ask to settle offshore islands · allow it, three years free of tax · refuse for fear of pirates
  {
    id: 'nmx_hz23',
    from: '海道副使',
    title: '流民请垦海岛呈',
    if: bySea,
    text: '流民请居某岛，有淡水，有田百顷，惟夜闻鬼哭。先往者二人，居一月，还言非鬼，乃海豹，已与之相习。请许之，三年免税；或防其通盗。',
    choices: [
      { t: '许，三年不税', effect: { people: 2, grain: 2 }, hint: '岛上有了炊烟，海豹还在' },
      { t: '不许', effect: { authority: 1 }, hint: '那两个人自己划了回去' },
    ],
  },
  // naval drills neglected, ships idle in harbour · a small drill every month and a great one every quarter · leave it to the admiral
  {
    id: 'nmx_hz24',
    from: '水师总兵衙门',
    title: '水师久不操演请定期',
    if: bySea,
    text: '水师久泊，船底生贝，重而不行。前日鸣鼓操演，诸船起锚，锚不起，乃已为珊瑚所抱。请月一小操，季一大操；或由总兵自便。',
    choices: [
      { t: '定期操演', effect: { treasury: -2, army: 3 }, ends: 1, hint: '锚上带出一枝红珊瑚' },
      { t: '由总兵自便', effect: { army: 1 }, hint: '锚安稳得很' },
    ],
  },
  // foreign merchants ask for a resident trading house at the port · allow it under official inspection · trade on arrival, depart when done
  {
    id: 'nmx_hz25',
    from: '市舶司',
    title: '番商请设商馆呈',
    if: bySea,
    text: '番商请于港口设馆常住。里人恐之，夜往窥，见其人对灯补袜，唱其乡歌，音调不佳而甚长。请许之，由官稽察；或令其售毕即去。',
    choices: [
      { t: '许设，官去稽察', effect: { treasury: 5, foreign: 3 }, ends: 1, hint: '稽察的人也会唱了' },
      { t: '卖完便走', effect: { foreign: -2 }, hint: '船上的灯，远了还在补袜' },
    ],
  },
]
