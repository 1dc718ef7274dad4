import type { MemorialRow } from '../../../court/memorials/row'
import { endTalks, talk } from '../deeds'
import { all, bySea, hasRival, lost, northLost } from '../when'

// 北边、敌体之朝、外洋：信与不信

export const FIRST_ENEMIES: readonly MemorialRow[] = [
  // 厂卫只剩九人，四个是厨子 · 内帑 · 归兵部
  {
    id: 'nm_spies',
    from: '厂卫',
    title: '请复缉事之员密揭',
    text: '缉事旧员，从至行在者九人，四人司厨，以其能辨毒也。敌中消息，今皆得之于贩夫，先后倒置，有捷报而后有出师。请以内帑八万两募之。',
    choices: [
      { t: '用内帑重新募起来', effect: { neichu: -8, intel: 12, wenguan: -4 }, ends: 1, hint: '文官们说话低了些' },
      { t: '归兵部兼管', effect: { intel: 4 }, ends: 1, hint: '消息仍有先后，少些倒置' },
    ],
  },
  // 降官名录，编到一半有人来求删 · 刊布 · 缓
  {
    id: 'nm_erchan',
    from: '都察院',
    title: '请刊降臣名录疏',
    text: '敌中用我旧臣若干，臣等已录其名、其籍、其降之日。稿甫成，来请删者十一人，请增者三人；增者言：某实未死，祭文可还否？请旨刊行。',
    choices: [
      { t: '刊布天下', effect: { zhengtong: 6, wenguan: 4, people: 4 }, nm: { erchan: 1 }, hint: '有人在灯下找自己座师' },
      { t: '缓一缓，留人一条归路', effect: { wenguan: -3 }, nm: { erchan: 2 }, hint: '稿子锁着，人人记得几行' },
    ],
  },
  // 澳门人拿炮换通商 · 通 · 不通
  {
    id: 'nm_foreign',
    from: '礼部',
    title: '澳夷请通市献炮疏',
    wording: '澳夷献炮',
    place: '广东',
    text: '佛郎机人愿以大炮易通市，炮位、炮手俱来，价十五万两。礼臣以为非我族类。炮手在阶下候旨，见宫门损一角，自取木片修之。',
    choices: [
      { t: '通市，买炮', effect: { treasury: -15, army: 6, wenguan: -3 }, nm: { cannon: 1 }, hint: '炮口朝北，他先量的风' },
      { t: '朝廷不仰仗外人', effect: { wenguan: 2, zhengtong: 2 }, hint: '门角倒是修好了' },
    ],
  },
  // 四川在大西手里，旧营守在山上，夜里点火报平安 · 联络 · 看
  {
    id: 'nm_rebels',
    from: '兵部职方司',
    title: '诸山旧营请联络揭',
    if: (s) => !!s.provinces.四川?.daxi,
    text: '川中既陷，诸旧营据山寨自守，不相通。惟每月望日，各举一火，此山见彼山，知其尚在。臣等从界上望之，去岁二十一火，今十四。请遣人持敕往。',
    choices: [
      { t: '遣人持敕，一山一山去', effect: { intel: 6, treasury: -6 }, nm: { shuanzhai: 1 }, hint: '下一个望日，多了一火' },
      { t: '看一看再说', hint: '' },
    ],
  },
  // 对面朝廷的使者来了，行礼少一拜 · 客气回 · 逐出
  {
    id: 'nm_rivalmock',
    from: '礼部',
    title: '敌体之使失礼请示',
    if: hasRival,
    text: '彼处遣使来，称谓用「贵藩」，拜止于二，第三拜忽言腰疾。礼部问应否留饭。行人私言：彼处亦止有一套仪仗，与吾处所用，乃同一匠人所制。',
    choices: [
      { t: '留饭，客客气气送回', effect: { zhengtong: -2 }, nm: { rival: 6 }, hint: '饭后他把第三拜补了一半' },
      { t: '逐出去，席也撤了', effect: { zhengtong: 4, wenguan: 3 }, nm: { rival: -8 }, hint: '腰疾当场好了，走得很快' },
    ],
  },
  // 借北兵平寇，再图北兵 · 派使 · 驳 · 留中
  {
    id: 'nm_lianlu',
    from: '大学士行辕',
    title: '请通北使先平流寇密揭',
    if: (s) => !s.flags.nmLianyi && !!s.provinces.四川?.daxi,
    text: '两敌相持，吾居其间。若通好于北，先平流寇，再图其后，似为上策。昔宋亦尝行之。臣非不知其末章，然眼前一章，亦须有人念过去。',
    choices: [
      { t: '派使臣去谈', effect: { zhengtong: -5, wenguan: -5, authority: 2 }, hint: '名帖写废了九张', fn: talk },
      { t: '驳回，宋事在前', effect: { wenguan: 4, zhengtong: 3 }, hint: '他叹了口气，又像松了口气' },
      { t: '留中，不批', effect: { energy: 2, wenguan: -1 }, hint: '' },
    ],
  },
  // 归顺旧部来索粮械，说当初说好的 · 全给 · 半给 · 不给
  {
    id: 'nm250_lianyi2',
    from: '督师行辕',
    title: '归义旧部请粮械疏',
    if: (s) => !!s.flags.nmLianyi,
    text: '归义之师言：来时许粮十万石、械若干，今所得者，惟敕书三道，其辞甚美，军中传诵，诵毕仍饥。请如约给之，以示不欺。',
    choices: [
      { t: '如约全给', effect: { grain: -10, treasury: -6, army: 4, troops: 0.6 }, ends: 1, hint: '往后的敕书，他们也肯信了' },
      { t: '给一半，令其屯种', effect: { grain: -5, army: 1, troops: 0.3 }, hint: '' },
      { t: '不给', effect: { zhengtong: -3, army: -2 }, hint: '敕书退了回来，叠得很齐', fn: endTalks },
    ],
  },
  // 行商两头带消息 · 买他们的，带我们的 · 断路
  {
    id: 'nm_yuanyou',
    from: '厂卫',
    title: '行商往来敌境请示',
    text: '商人往来南北，货行消息亦行。其言敌事甚确，其在敌中言我事，亦甚确。昨有一贾，一日之内，两处皆赏之。请或厚结之，或断其路。',
    choices: [
      { t: '给他钱，也给他话带去', effect: { intel: 8, treasury: -4 }, hint: '话是朕亲自想的' },
      { t: '断了这条路', effect: { intel: -6, people: -3, zhengtong: 2 }, hint: '北边的事，只剩猜' },
    ],
  },
  // 童谣：「朱衣晒，北风来」· 密访 · 打 · 不理
  {
    id: 'nm_yaoyan',
    from: '巡检司',
    title: '市中童谣请究呈',
    text: '市儿歌曰：「红衣裳，晾墙上，北风一来没处藏。」巡检捕唱者，得六岁至九岁者十一人，其父母求释，诸儿在狱中又教会了狱卒。请旨。',
    choices: [
      { t: '放了，悄悄查来处', effect: { intel: -5, people: 1 }, hint: '教的人第四天就走了' },
      { t: '传唱的一概责打', effect: { authority: 3, people: -5 }, hint: '街上没有孩子了' },
      { t: '唱便唱罢', effect: { zhengtong: -2 }, hint: '后来有人续了两句好的' },
    ],
  },
  // 不肯剃额的索性全剃，庙里全是将官 · 由他们 · 召出来
  {
    id: 'nm_sengdao',
    from: '礼部',
    title: '遗臣逃禅请酌',
    if: northLost,
    text: '敌令剃发，士人不肯剃其半，乃尽剃为僧。今某寺僧六十，有总兵二、知府五，晨钟极准，斋饭列队而食。或召之来，或且留彼处，寺在要道。',
    choices: [
      { t: '由他们做和尚，常去信', effect: { intel: 6, zhengtong: 3 }, hint: '回信夹在经卷里' },
      { t: '召来效力', effect: { people: -3, zhengtong: 1, army: 2 }, hint: '他们把度牒留在了佛前' },
    ],
  },
  // 敌招降诏，字写得好，是旧同年写的 · 焚斩 · 不答 · 含糊
  {
    id: 'nm_quanjian',
    from: '八百里塘报',
    title: '敌遣使招降塘报',
    settled: ['nmLiaoDing'],
    text: '敌使赍诏来，许以王爵，保其宗庙。诏文典雅，满朝传看无声，有人识其笔意，乃同榜某公所作。使者候于门外，自言只管送信。请旨。',
    choices: [
      { t: '焚其诏，斩其使', effect: { zhengtong: 6, authority: 4 }, nm: { enemy: 2 }, hint: '火里那几行字卷起来了' },
      { t: '不答', effect: { zhengtong: -2 }, hint: '使者自己走了' },
      { t: '给句活话，拖些日子', effect: { zhengtong: -5, army: -4 }, hint: '营里不知听谁说了' },
    ],
  },
  // 降将愿内应，信里画当年校场的树 · 密许 · 不信
  {
    id: 'nm_neiying',
    from: '厂卫密报',
    title: '敌中旧将愿内应密报',
    settled: ['nmLiaoDing'],
    text: '某旧将今守某城，密使来言，愿为内应，无印信可凭，惟画一树，曰：督师识之。督师视之良久，言旧日校场有此树，彼曾坠马于下。真伪在此。',
    choices: [
      { t: '密许，发免死券', effect: { intel: -8 }, nm: { neiying: 1 }, hint: '督师在树下添了匹马' },
      { t: '降过一回的，信不得', hint: '画留着了' },
    ],
  },
  // 敌说划江，拿来的图江画得很宽 · 斩 · 拖 · 送给对面
  {
    id: 'nm_heshe',
    from: '礼科给事中',
    title: '敌使议划江疏',
    settled: ['nmLiaoDing'],
    if: all(hasRival, northLost),
    text: '敌使言：愿以大江为界，各守宗庙。出一图，江画得甚宽，江南诸府，多有其名而无其地。使者见臣视图，笑曰：可以商量。请定应对。',
    choices: [
      { t: '斩使，焚图', effect: { zhengtong: 6, authority: 3 }, nm: { enemy: 3 }, hint: '' },
      { t: '先拖着', effect: { zhengtong: -5, army: -3 }, hint: '图挂起来了，有人天天看' },
      { t: '把人送到对面朝廷去', nm: { rival: 10 }, hint: '那边也正不知怎样办' },
    ],
  },
  // 安南同时向两朝进贡，贡表一式两份，送错了 · 收 · 退
  {
    id: 'nm_annan',
    from: '礼部',
    title: '安南贡使到请示',
    if: hasRival,
    text: '安南贡使到，表文内称谓，乃彼处之朝，盖一式二份，误投也。使者面如土，言另一份已在途中。贡物香药如例。应收，应退，应与彼处换之？',
    choices: [
      { t: '收下，什么也不问', effect: { foreign: 4, treasury: -4 }, hint: '回赐给得比往年厚' },
      { t: '退回去', effect: { foreign: -5, zhengtong: 3 }, hint: '香味三天没有散' },
    ],
  },
  // 琉球使臣等诏敕，等了三年，学会了补渔网 · 新给 · 等还都
  {
    id: 'nm_liqiu',
    from: '礼部',
    title: '琉球使臣候敕请给',
    if: all(bySea, lost('南直隶')),
    text: '琉球使臣来请册封，在途而京师陷，改赴南京，南京陷，乃至此。候敕日久，随员或娶妻，或卖伞。使臣每朔望仍具冠带，向北行礼，问臣：今日可有？',
    choices: [
      { t: '新写一道给他', effect: { foreign: 4, zhengtong: 3, treasury: -5 }, ends: 1, hint: '他捧着站了很久，才想起跪' },
      { t: '等还都南京再给', effect: { foreign: -2 }, hint: '使臣把冠带又收了起来' },
    ],
  },
  // 倭船近岸，说是商人，刀很多 · 许一港封刀 · 不许近
  {
    id: 'nm_wojing',
    from: '海道副使',
    title: '倭舶泊外洋呈',
    if: bySea,
    text: '倭船五艘泊外洋，称来市丝。通事登舟，见人四十，刀二百。问何以人少刀多，答曰：刀亦货也。其中有老者，能背《论语》，至「有朋」一句，甚乐。',
    choices: [
      { t: '许一港，刀先封起来', effect: { foreign: 2, treasury: 6 }, hint: '刀卖得比丝快' },
      { t: '不许近岸', effect: { foreign: -3, treasury: -3, army: 1 }, hint: '帆影在天边停了两日' },
    ],
  },
]
