import { warm } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { canBeCurbed, nmCurbJianbing } from '../deeds'

// 州县

export const COUNTIES: readonly MemorialRow[] = [
  // a county without a magistrate for half a year, its clerks running riot · appoint one at once and look into the clerks · the deputies stand in
  {
    id: 'nmx_df01',
    from: '巡按御史',
    title: '某县久缺正官请补疏',
    text: '某县半年无令，书吏代之，自坐堂上，自问自答，判语甚熟。百姓初跪，后亦坐。臣至，书吏起而让座，言：热的。请速补官，并究书吏。',
    choices: [
      { t: '补官，查书吏', effect: { people: 2, authority: 1 }, hint: '堂上的椅子换了' },
      { t: '佐贰先署着', hint: '书吏又坐了半年' },
    ],
  },
  // a prefecture three tenths behind with its taxes, the gentry leading the refusal · press the gentry · wait for the harvest
  {
    id: 'nmx_df02',
    from: '布政司',
    title: '某府抗粮请处疏',
    text: '某府欠粮三成，绅士为首。其为首者自称贫，引臣观其厨，锅果空，惟灶后有门，门后复有一厨。请严催绅户，或待秋收。',
    choices: [
      { t: '先催绅户', effect: { treasury: 4, people: 1, authority: 2 }, hint: '第二间厨房也请臣去坐了坐' },
      { t: '等收成', effect: { treasury: 1 }, hint: '秋后又多了一道门' },
    ],
  },
  // prisons overfull with petty offenders and sickness spreading · clear the old cases, release petty offenders on surety · keep them held
  {
    id: 'nmx_df03',
    from: '按察使',
    title: '狱满疫生请清疏',
    text: '府狱容五十，今二百，夜卧须同时转身，有一老囚司其令，呼左则左。疫已见。请清旧案，轻犯取保；或仍禁之。',
    choices: [
      { t: '清案，轻犯保出去', effect: { people: 2, intel: 1 }, hint: '老囚走的那夜，剩下的睡得很乱' },
      { t: '仍关着', effect: { people: -1 }, hint: '转身的号令，一夜比一夜弱' },
    ],
  },
  // canals and dykes neglected, fields parched or flooded · fund repairs · later
  {
    id: 'nmx_df04',
    from: '布政司',
    title: '塘渠失修请兴工疏',
    text: '诸渠淤塞，上村旱，下村涝，两村相距二里，上村人下来看水，下村人上去看干地，皆叹羡。请发三万两浚之，或缓。',
    choices: [
      { t: '发银疏浚', effect: { treasury: -3, grain: 4, people: 2 }, hint: '两村人在当中碰了面' },
      { t: '缓一缓', hint: '看水的人带了桶来' },
    ],
  },
  // the post relays worn out, dispatches late · restore horses and men · the localities pay for it themselves
  {
    id: 'nmx_df05',
    from: '巡按御史',
    title: '驿递疲敝请整饬疏',
    wording: '军报迟',
    text: '军报迟至，诘之，驿卒言马饿，扶马而行，至某处，马扶人而行。其报乃捷报，至时，其地已复失。请复马匹夫役，或令各县自筹。',
    choices: [
      { t: '补马补夫', effect: { treasury: -2, intel: 2 }, hint: '这回的报是热的' },
      { t: '各县自筹', hint: '有个县送来一头牛' },
    ],
  },
  // litigation tricksters stir up suits and paralyse the courts · crack down on them · leave them
  {
    id: 'nmx_df06',
    from: '按察使',
    title: '讼棍挑唆请惩疏',
    text: '某县一岁讼牒九千，户不满四千。讼师三人分治其县，一东一西，一专治兄弟。审之，有两造至堂，互问：你告我什么？请惩讼师，或任之。',
    choices: [
      { t: '办那三个', effect: { authority: 2, people: 1 }, hint: '两造一起走回家的' },
      { t: '由他们去', effect: { people: -1 }, hint: '又多了一个专治邻居的' },
    ],
  },
  // the charity granaries are empty · raise donations to fill them · wait for a good year
  {
    id: 'nmx_df07',
    from: '布政司',
    title: '义仓空虚请劝输疏',
    text: '义仓空，惟仓神尚在。父老劝输，人出一升，某乞儿亦出一把，众辞之，彼曰：我是来存的，往后要取。请劝输以实之，或待丰年。',
    choices: [
      { t: '劝输', effect: { treasury: -1, grain: 3, people: 2 }, hint: '头一笔记的是那一把' },
      { t: '待丰年', hint: '仓神面前有人放了颗糖' },
    ],
  },
  // the mutual-responsibility registers decayed, households unrecorded · restore them and count the households · as before
  {
    id: 'nmx_df08',
    from: '巡按御史',
    title: '保甲废弛请复疏',
    text: '保甲久废，门牌犹悬，所书人口，尚是三十年前。有一家门牌列「子三岁」，其子出应门，须已白，云：正是。请复编之，或仍旧。',
    choices: [
      { t: '重新编过', effect: { intel: 2, people: 1 }, ends: 1, hint: '须白的那位成了户主' },
      { t: '照旧挂着', effect: { intel: -1 }, hint: '「三岁」的抱着孙子' },
    ],
  },
  // robbery rife in a prefecture, trade at a standstill · send troops against the robbers · the locality defends itself
  {
    id: 'nmx_df09',
    from: '按察使',
    title: '某府盗炽请发兵疏',
    text: '某府盗多，行人昼聚而行，约以午时过岭，逾时不候，盗亦知之，午时甚勤。请发兵捕之，或令地方自守。',
    choices: [
      { t: '发兵', effect: { treasury: -2, people: 2, authority: 1 }, hint: '岭上如今随时可走' },
      { t: '地方自守', effect: { people: -1 }, hint: '过岭改在了寅时，盗也早起' },
    ],
  },
  // an epidemic in a county · doctors, medicine and quarantine · leave it to heaven
  {
    id: 'nmx_df10',
    from: '布政司',
    title: '某县疫请医药疏',
    text: '某县疫，县令自守病坊，遣人来言：药尽，纸尽，惟人尚多。其来人立于院外，不肯入，置书于石，退十步。请给医药，分坊隔之；或听之。',
    choices: [
      { t: '派医送药', effect: { treasury: -2, people: 3 }, hint: '来人在十步外作了个揖' },
      { t: '天意如此', effect: { people: -3 }, hint: '石上又放了一封，没有人去拿' },
    ],
  },
  // magnates swallow the small holders' land (gated, see below) · restrict annexation and clear fraudulent land registrations · leave it
  {
    id: 'nmx_df11',
    from: '巡按御史',
    title: '豪右并田请限疏',
    if: canBeCurbed,
    text: '某郡小民卖田殆尽，有翁六十，仅余屋后一畦，豪家围之三面，惟留一缺口，供其出入，称厚道。请限兼并，清诡寄；或任之。',
    choices: [
      { t: '限田，清诡寄', effect: { people: 3, authority: 2, treasury: 2 }, hint: '围墙拆成了田埂', fn: nmCurbJianbing },
      { t: '听其自便', effect: { people: -2 }, hint: '缺口又窄了些' },
    ],
  },
  // a county office in ruins · fund repairs · later
  {
    id: 'nmx_df12',
    from: '按察使',
    title: '县署圮坏请修呈',
    text: '某县署前堂已塌，令于树下理事，雨则借伞，原告持之，被告亦欲避，遂同立一伞，案多和。请修之，或缓。',
    choices: [
      { t: '修', effect: { treasury: -1, authority: 1 }, hint: '堂修好了，官司又多起来' },
      { t: '缓', hint: '树下添了把伞' },
    ],
  },
  // prefecture and county schools derelict, students scattered · restore the schools and call the students back · after peace returns
  {
    id: 'nmx_df13',
    from: '布政司',
    title: '府县学废请兴疏',
    text: '府学为营，县学为厩，诸生散。有教谕独居学中，每日依时击磬、点名、自答「到」，声各不同。请修学召生，或俟平定。',
    choices: [
      { t: '修学，把诸生召回来', effect: { treasury: -2, wenguan: 2 }, hint: '他点名，有人替他答了' },
      { t: '平定以后再说', effect: { wenguan: -1 }, hint: '磬声仍旧很准' },
    ],
  },
  // excessive tolls at passes and fords · abolish the excess tolls · as before
  {
    id: 'nmx_df14',
    from: '巡按御史',
    title: '关津私征请禁疏',
    text: '某江七十里，关十一，其九无名，树一竿即收。有童子亦树竹竿于溪，收糖，过者皆笑而给。请尽撤私关，或仍旧。',
    choices: [
      { t: '私关全撤', effect: { people: 2, treasury: 1 }, hint: '童子那根也拔了，赔了他糖' },
      { t: '照旧', effect: { people: -1 }, hint: '糖也涨了价' },
    ],
  },
  // a heterodox sect gathers followers and money · ban it · leave it
  {
    id: 'nmx_df15',
    from: '按察使',
    title: '邪教敛财请禁疏',
    text: '某教教主自言不食，信者日供米三石，供后闭门。臣遣人夜窥之，见其食甚急，似久饿者。请禁之，或听之。',
    choices: [
      { t: '禁，散其众', effect: { authority: 2, people: 1 }, hint: '米还给各家，少了几斗' },
      { t: '不理', effect: { people: -2 }, hint: '教主胖了，信的人说是仙气' },
    ],
  },
  // the bridge at a key crossing has collapsed · fund a new bridge · ferry boats meanwhile
  {
    id: 'nmx_df16',
    from: '布政司',
    title: '要津桥断请修呈',
    text: '某桥断，行人攀索而过。有新妇坐筐中渡，中流索止，新郎在彼岸挽之，岸上皆助，观者如市。请发一万两重建，或且用渡船。',
    choices: [
      { t: '重建', effect: { treasury: -1, people: 1 }, hint: '头一个走过去的是那对夫妇' },
      { t: '先用渡船', effect: { treasury: -1 }, hint: '索子还留着，孩子们玩' },
    ],
  },
  // corrupt county officials · investigate them · transfer them elsewhere
  {
    id: 'nmx_df17',
    from: '巡按御史',
    title: '州县贪墨请究疏',
    text: '某令贪，其所收必记之，册分四季，字迹清雅，末有自序，言以备他日查考。查考者今至，彼出册，神色颇释然。请究，或调。',
    choices: [
      { t: '究办', effect: { authority: 3, people: 2 }, hint: '自序抄进了卷宗' },
      { t: '调往别处', effect: { people: -1 }, hint: '他带着空白的册子走了' },
    ],
  },
  // wrongful convictions · review them · as before
  {
    id: 'nmx_df18',
    from: '按察使',
    title: '冤狱请复核疏',
    text: '某案，凶器为斧，囚为裁缝，家无斧，邻家有之。前官问：既无斧，何以杀人？答：正是。前官书：供认「正是」。请复核，或仍之。',
    choices: [
      { t: '复核', effect: { intel: 2, people: 2 }, hint: '那两个字，改判了一条命' },
      { t: '原判不动', effect: { people: -1 }, hint: '他在狱中替人缝衣' },
    ],
  },
  // households flee and the registers are hollow · check the registers and call the fugitives home · as before
  {
    id: 'nmx_df19',
    from: '布政司',
    title: '户口逃亡请清册疏',
    text: '册上千户，灶上三百。其余门皆虚掩，燕出入之。里正每户扫其阶，问故，言：人回来，见阶净，便肯进去。请清册招回，或仍旧。',
    choices: [
      { t: '清册，招他们回来', effect: { grain: 2, treasury: 2, people: 1 }, hint: '有几家看见净阶，真站住了' },
      { t: '照旧', hint: '里正还扫着' },
    ],
  },
  // the fortified farm posts decayed · repair them · as before
  {
    id: 'nmx_df20',
    from: '巡按御史',
    title: '屯堡废坏请修疏',
    if: warm,
    text: '某屯堡墙倾，守者以南瓜藤蔓之，远视青葱严整，敌游骑过，未敢近。近视则可食。请修之，或仍旧。',
    choices: [
      { t: '修墙', effect: { treasury: -2, army: 1 }, hint: '瓜先收了' },
      { t: '藤还青着', effect: { army: -1 }, hint: '入冬以后，远看也不像了' },
    ],
  },
  // private punishment outside the law · forbid it · leave it
  {
    id: 'nmx_df21',
    from: '按察使',
    title: '私刑请禁疏',
    text: '某族以私刑治其子弟，盗一鸡者沉塘，塘甚浅，立则及胸，族长令其蹲。众围之至暮，鸡主先哭求。请禁私刑，或听其族规。',
    choices: [
      { t: '禁私刑，送官', effect: { authority: 2, people: 1 }, hint: '那人替鸡主养了一年鸡' },
      { t: '由其族规', effect: { people: -1 }, hint: '塘又挖深了些' },
    ],
  },
  // weights and measures differ from place to place · make them uniform · as before
  {
    id: 'nmx_df22',
    from: '布政司',
    title: '斗秤不一请画一疏',
    text: '某镇有升十二种，买卖先议用谁家之升，议毕日中。有媪自携一碗，言我家只有这么大一张嘴。请颁准式，或仍旧。',
    choices: [
      { t: '颁准式', effect: { people: 1, treasury: 1 }, ends: 1, hint: '媪的碗，正好一升' },
      { t: '各用各的', effect: { people: -1 }, hint: '议到日中，再吃饭' },
    ],
  },
  // the local militias decayed, their weapons rusting · reorganise them · as before
  {
    id: 'nmx_df23',
    from: '巡按御史',
    title: '乡兵废弛请整顿疏',
    text: '某县乡兵三百，点之得七十，枪皆架豆藤，今方结荚，兵请俟豆熟。兵闻其言，觉亦有理，不敢据以入奏，而臣奏之。',
    choices: [
      { t: '整顿', effect: { treasury: -1, army: 1, people: 1 }, hint: '豆子先摘了，煮给他们吃' },
      { t: '照旧', effect: { army: -1 }, hint: '枪比去年多结了一茬' },
    ],
  },
  // prisoners dying in foul prisons · improve the prisons · as before
  {
    id: 'nmx_df24',
    from: '按察使',
    title: '囚多瘐毙请恤疏',
    text: '府狱无窗，囚死者月数人。有狱卒私凿一孔，大如拳，光入，众囚轮坐其下，各得一刻，卒为之报时。请修狱开窗，或仍旧。',
    choices: [
      { t: '修狱，多开几扇窗', effect: { treasury: -1, people: 1 }, hint: '那个小孔没有堵' },
      { t: '照旧', effect: { people: -1 }, hint: '光还是一人一刻' },
    ],
  },
  // compiling a local gazetteer · fund it · later
  {
    id: 'nmx_df25',
    from: '布政司',
    title: '修志采访请费呈',
    text: '某县修志，采访至一村，问有何古迹，众言无；问有何人物，众言无；将行，有老妪追出，言前岁大水，村人以门板救外村三十口，不知算不算。',
    choices: [
      { t: '给费，写进去', effect: { treasury: -1, wenguan: 1 }, hint: '那一条排在了人物头一篇' },
      { t: '缓些', hint: '采访的人自己先记下了' },
    ],
  },
]
