import { winter } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { inExile, withBoy } from '../when'

// 行宫

export const HOUSEHOLD: readonly MemorialRow[] = [
  // the temporary palace, a prince's borrowed mansion, is shabby · modest repairs, no luxury · leave it plain as a mark of thrift
  {
    id: 'nmx_gw01',
    from: '司礼监',
    title: '行宫漏敝请修呈',
    wording: '行宫漏雨',
    text: '行宫后院久不住人，雨则承尘滴沥，夜有狸过梁，其步甚熟，似是旧主。请略加修葺，毋事华饰；或留其旧，以示俭德。',
    choices: [
      { t: '修，够遮雨便好', effect: { treasury: -2, zhengtong: 2 }, hint: '狸仍从那根梁上走' },
      { t: '不修，朕住得惯', effect: { people: 1, zhengtong: -1 }, hint: '早朝的人自己带着伞' },
    ],
  },
  // cut the costly imperial table to share the people's hardship · halve it and tell the officials · the table befits the throne
  {
    id: 'nmx_gw02',
    from: '尚膳监',
    title: '御膳请减呈',
    wording: '减膳',
    text: '行在米贵，御膳日费抵百兵之食。尚膳言：减之则不成仪；不减，则厨下每出一盘，门军皆深吸其气，风纪不肃。请示。',
    choices: [
      { t: '减半，告诉百官知道', effect: { treasury: 2, people: 2, zhengtong: 1 }, hint: '门军也喘匀了气' },
      { t: '天子之膳，照旧', effect: { treasury: -1 }, hint: '盘子上加了盖' },
    ],
  },
  // release the older palace women · release a hundred · keep them, hands are short
  {
    id: 'nmx_gw03',
    from: '司礼监',
    title: '请放年长宫人呈',
    text: '宫人年过三十者百余，随驾南来，鞋皆磨尽。有问其愿归否，皆曰愿；问归何处，皆不能答。请厚遣之，或仍留供役。',
    choices: [
      { t: '放一百人，给路费', effect: { people: 2, treasury: 1 }, ends: 1, hint: '有几个走到门口又回来，取了梳子' },
      { t: '留着，宫里缺人', effect: { eunuch: 1 }, hint: '她们把旧鞋补了补' },
    ],
  },
  // the palace asks for more eunuchs · add twenty · make do with those there are
  {
    id: 'nmx_gw04',
    from: '司礼监',
    title: '行宫内侍不敷呈',
    wording: '内侍不敷',
    text: '内侍存者十四人，司礼、尚膳、洒扫、报时，一身兼之。昨一人手捧圣旨，腋挟笤帚，口中报时，报误一刻。请增二十名，或就此十四人。',
    choices: [
      { t: '添二十名', effect: { neichu: -1, eunuch: 2 }, ends: 1, hint: '报时的终于只报时了' },
      { t: '就这十四个', effect: { eunuch: -1 }, hint: '笤帚挂在了腰上' },
    ],
  },
  // one of the imperial seals was lost in the flight · search for it quietly · cast a new seal
  {
    id: 'nmx_gw05',
    from: '尚宝司',
    title: '御宝失落一方请示',
    text: '南来途中，失「皇帝奉天之宝」一方，或云落水，或云仍在某旧箱中，箱亦失。近日诏书，用次一方，字同而小。请密访，或新铸。',
    choices: [
      { t: '派人沿路密访', effect: { intel: 2, treasury: -1 }, ends: 1, hint: '在一位农人家里，压着酸菜' },
      { t: '新铸一方', effect: { treasury: -2, zhengtong: 1 }, ends: 1, hint: '新的太亮，先用旧布擦了半月' },
    ],
  },
  // a thrift order for the palace, to set an example to the officials · issue it and live by it · the palace has its own rules
  {
    id: 'nmx_gw06',
    from: '司礼监',
    title: '请行宫中节俭条呈',
    text: '拟宫中节俭十条：一灯二人，一炭三日……第十条曰，毋以节俭告人。司礼监议，若不告人，则无以为百官式。请旨删否。',
    choices: [
      { t: '照行，朕先做到', effect: { people: 2, wenguan: 1, zhengtong: 1 }, ends: 1, hint: '第十条也没有删' },
      { t: '宫里自有宫里的规矩', effect: { eunuch: 1 }, hint: '条文拿去糊了窗' },
    ],
  },
  // the eunuchs who buy the tribute goods skim and substitute · investigate them · a palace custom, leave it
  {
    id: 'nmx_gw07',
    from: '尚膳监',
    title: '采办内侍侵冒请查',
    if: withBoy,
    text: '采办内侍以瓦罐充贡瓷，以姜充参。前日进「活鹿」，乃犬披鹿皮，犬颇知礼，殿上未吠。皇子与之戏甚欢。请究之，或从宽。',
    choices: [
      { t: '查办', effect: { eunuch: -2, neichu: 1 }, hint: '犬留下了' },
      { t: '宫里旧例，算了', effect: { eunuch: 1 }, hint: '下个月进的「鹤」，会下蛋' },
    ],
  },
  // the guard of the temporary palace is thin · five hundred more guards · make do
  {
    id: 'nmx_gw08',
    from: '司礼监',
    title: '行宫宿卫单薄疏',
    if: inExile,
    text: '行宫宿卫六十人，四面墙，每面十五，其一面临菜园，常有邻妇逾墙摘瓜，互通姓名。请增五百，或仍其旧。',
    choices: [
      { t: '增五百', effect: { treasury: -3, authority: 2, army: 1 }, ends: 1, hint: '瓜改从正门送来' },
      { t: '就这样守着', hint: '邻妇也帮着看了几夜' },
    ],
  },
  // the dragon robe is worn · a new robe · patch the old one
  {
    id: 'nmx_gw09',
    from: '尚衣监',
    title: '衮服敝旧请制呈',
    text: '衮服随驾数年，龙爪脱线，五爪今余其三。百官远观不觉，惟近臣奏事，目不敢上视，恐见而失仪。请新制，需内帑三万两；或补之。',
    choices: [
      { t: '新制一件', effect: { neichu: -3, zhengtong: 2 }, ends: 1, hint: '旧的那件，龙也收起来养老' },
      { t: '补一补，还能穿', effect: { people: 1 }, hint: '补出来的那两爪，略胖' },
    ],
  },
  // no medicines kept at the palace · set up a dispensary with stores · treat illness when it comes
  {
    id: 'nmx_gw10',
    from: '司礼监',
    title: '请置御药房呈',
    text: '行宫无药，上有微恙，则遣人赴市，市人见内使，知宫中有病，未及还，满城已议储君。请设御药，密藏其中；或仍旧。',
    choices: [
      { t: '设御药房', effect: { neichu: -1, eunuch: 1 }, ends: 1, hint: '满城清静了' },
      { t: '病了再说', hint: '有一回买的是牙粉，也传了三天' },
    ],
  },
  // food prices double the kitchen's daily cost · halve the imperial table · serve as before
  {
    id: 'nmx_gw11',
    from: '尚膳监',
    title: '市价腾踊请减膳呈',
    wording: '减膳',
    text: '菜价倍于上月，御厨每日与菜贩争于门，菜贩不知其为谁买，骂之甚厉，厨役不敢言，归而泣于灶。请减御膳之半，或照旧支。',
    choices: [
      { t: '减半', effect: { neichu: 2, people: 1 }, hint: '厨役不哭了，菜贩也不骂了' },
      { t: '照旧供着', effect: { neichu: -1 }, hint: '厨役换了个嗓门大的' },
    ],
  },
  // the eunuchs ask for players to entertain the emperor · a small troupe for festivals · no players, the palace stays quiet
  {
    id: 'nmx_gw12',
    from: '司礼监',
    title: '请选伶人供奉呈',
    text: '内侍请选伶人，遇节奏乐，以解圣怀。所荐数人，有一旦色，年六十，旧都名角，今齿落，唱则漏风，然一开口，老臣皆起立。请旨。',
    choices: [
      { t: '选一小班，节日才唱', effect: { neichu: -1, eunuch: 2 }, ends: 1, hint: '那位漏风的唱了头一折' },
      { t: '不必，宫里静些好', effect: { eunuch: -1, zhengtong: 1 }, hint: '他在宫墙外头唱了一句' },
    ],
  },
  // seals and credentials in disorder after the flight · sort them and enter them in a register · later
  {
    id: 'nmx_gw13',
    from: '尚宝司',
    title: '符玺册籍散乱请理呈',
    text: '符节印信，南迁时混置一箱，今启之，有兵符之左半六，右半五，又有钥匙一串，不知启何门，想其门已不在。请理而册之，或缓。',
    choices: [
      { t: '理清，登册', effect: { authority: 1, treasury: -1 }, ends: 1, hint: '那串钥匙单列了一行' },
      { t: '缓些', hint: '箱子又合上了' },
    ],
  },
  // the cost of the palace candles · three tenths fewer candles · the palace must stay lit
  {
    id: 'nmx_gw14',
    from: '司礼监',
    title: '宫中烛费请裁呈',
    text: '每夜用烛四十，风大则六十。小内侍拾烛泪，再熔为小烛，供夜读，所读何书，问之面赤，乃认字本也。请减三成，或照旧燃之。',
    choices: [
      { t: '减三成', effect: { neichu: 1 }, ends: 1, hint: '认字的那一支不减' },
      { t: '灯火不可暗了', effect: { neichu: -1 }, hint: '烛泪也多些' },
    ],
  },
  // a vegetable garden in the rear court to save on purchases · plant it · unseemly for a palace
  {
    id: 'nmx_gw15',
    from: '尚膳监',
    title: '后苑种菜请准呈',
    text: '后苑荒草没膝。尚膳请种菜，岁可省钱若干。礼臣或以为不雅；司农则亲来看土，抓一把，闻之，曰好土，可惜了。请旨。',
    choices: [
      { t: '种', effect: { neichu: 1, people: 1 }, ends: 1, hint: '头一茬是韭菜，司农来割的' },
      { t: '宫苑种菜，不成体统', hint: '草里开了些黄花' },
    ],
  },
  // fire precautions for a palace built of wood · water pumps and sand · care with candles will do
  {
    id: 'nmx_gw16',
    from: '司礼监',
    title: '行宫防火请备呈',
    text: '行宫皆木，一灯可烬。旧有水缸二，一缸养鱼，救火则鱼亦不便。请置水铳、沙袋，令内侍月一习之；或只令小心灯烛。',
    choices: [
      { t: '置水铳，月月操练', effect: { neichu: -1, authority: 1 }, ends: 1, hint: '鱼搬进了花盆' },
      { t: '小心灯烛便是', hint: '鱼还在' },
    ],
  },
  // winter is coming and the palace lacks winter clothing · make new clothing · alter old clothes
  {
    id: 'nmx_gw17',
    from: '尚衣监',
    title: '冬衣未备请制呈',
    if: winter,
    text: '入冬，宫人仍著夏衣，以宫灯之纱重叠披之，夜行如一群灯。请制冬衣，费内帑二万两；或改旧衣为之。',
    choices: [
      { t: '新制', effect: { neichu: -2, eunuch: 1 }, hint: '灯都挂回了廊上' },
      { t: '旧衣改一改', effect: { neichu: 1 }, hint: '有人袖口是帐子的花样' },
    ],
  },
  // too few sweepers for the palace · ten more · make do
  {
    id: 'nmx_gw18',
    from: '司礼监',
    title: '洒扫乏人请增呈',
    wording: '内侍不敷',
    text: '行宫院落十四，洒扫者四人，自东而西扫毕，东已复落叶，遂复始，四人终日相随，永不得休，亦不争吵。请增十名，或仍之。',
    choices: [
      { t: '增十名', effect: { neichu: -1 }, ends: 1, hint: '叶子落地便没有了' },
      { t: '就四个罢', effect: { eunuch: -1 }, hint: '他们商量好，留一院不扫' },
    ],
  },
  // a palace winery to save on purchases · set one up · keep buying
  {
    id: 'nmx_gw19',
    from: '尚膳监',
    title: '请自酿供用呈',
    text: '市酒价昂，请自酿。试酿一坛，三日而鸣，五日而裂，满宫皆香，宿卫有醉于其岗者，实未饮也。请设酒坊，或仍市买。',
    choices: [
      { t: '设酒坊', effect: { neichu: 1 }, ends: 1, hint: '坛子换了厚的' },
      { t: '还是去买', effect: { neichu: -1 }, hint: '宿卫们有些可惜' },
    ],
  },
  // no bells and drums to mark the hours of the temporary court · install them · leave it plain
  {
    id: 'nmx_gw20',
    from: '司礼监',
    title: '请设行在钟鼓呈',
    if: inExile,
    text: '行在无钟鼓，百官以各家之鸡为准，故上朝参差，有一员家鸡病，竟三日未至。请悬钟架鼓，以齐其时；或仍从简。',
    choices: [
      { t: '设钟鼓', effect: { neichu: -1, zhengtong: 1 }, ends: 1, hint: '鸡都可以睡了' },
      { t: '从简', hint: '那只鸡好了' },
    ],
  },
]
