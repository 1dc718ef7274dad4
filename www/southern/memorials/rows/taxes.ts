import { autumn } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { COINED } from '../when'

// 赋税、海商、钱法

export const TAXES: readonly MemorialRow[] = [
  // salt merchants offer more salt revenue for dearer salt certificates · approve it for army pay · refuse and seek contributions
  {
    id: 'nmx_cw02',
    from: '户部福建司',
    title: '盐商愿加课换引价疏',
    place: '福建',
    text: '盐商言：若许每引加价二钱，愿增课八万两。问加价出于何人，皆举箸指其碗，意谓食盐者。臣举箸久之，是日之菜甚淡。请旨许否。',
    choices: [
      { t: '许其加价，课充军饷', effect: { treasury: 8, people: -2 }, ends: 1, hint: '街上的菜淡了' },
      { t: '不许，劝他们捐助', effect: { treasury: 3 }, hint: '捐得少，面子大' },
    ],
  },
  // ship owners fly foreign flags to dodge the sea tax · add patrol boats and check flags strictly · agree a tax by volume with the foreign merchants
  {
    id: 'nmx_cw03',
    from: '浙江布政司',
    title: '海船借番旗避税疏',
    place: '浙江',
    text: '浙海商船，近关则悬番旗，出关则收之。有一船匆遽误悬二旗，一番一明，上下相压。关吏问从何税，船主言从上面那一面。请增巡船细核，或径与番商议定。',
    choices: [
      { t: '添巡船，认船不认旗', effect: { treasury: 6, intel: 1 }, hint: '旗收起来，人都面熟' },
      { t: '与番商按船大小议税', effect: { treasury: 4, foreign: 2 }, hint: '他们量船，比我们准' },
    ],
  },
  // cast a new coin of the temporary court for the armies · cast it at full weight · first call in and sort the old coin
  {
    id: 'nmx_cw04',
    from: '户部',
    title: '请铸行在通宝疏',
    wording: '铸钱',
    settled: COINED,
    text: '军中发饷，旧钱杂碎，一贯之中，六朝皆备，兵或以古钱易酒，店主能识者反不收。请铸新钱专给诸营，或先将旧钱分拣，择其好者。',
    choices: [
      { t: '足重新铸，先发诸营', effect: { treasury: 10 }, ends: 1, hint: '兵拿到手，先咬一咬' },
      { t: '先收旧钱分拣', effect: { treasury: 3, people: 1 }, hint: '拣出来几枚开元，归了史馆' },
    ],
  },
  // raise the tea tax by a tenth for army pay while tea merchants threaten to strike · approve it · invite merchants with tea licences instead
  {
    id: 'nmx_cw05',
    from: '福建布政司',
    title: '请加茶课疏',
    place: '福建',
    text: '茶课请加一成，可得五万两。茶行闻之，约期罢秤。行中有老者曰：罢秤三日，茶尚可；罢十日，采茶女无食矣。语臣时，方试茶，请臣亦尝。',
    choices: [
      { t: '加一成', effect: { treasury: 5, people: -1 }, ends: 1, hint: '秤停了两日，又响了' },
      { t: '不加，招商领引', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // collect next year's land tax in advance · collect three tenths in advance · sell ranks instead
  {
    id: 'nmx_cw07',
    from: '户部',
    title: '请预征来年田赋疏',
    text: '军需急，请预征来年田赋三成。县令来言：去年已征今年，今征明年，小民问：后年之人，尚未生也，可否待其生？臣以为其言虽戏，其数则实。',
    choices: [
      { t: '预征三成，抵来年', effect: { treasury: 10, people: -4 }, hint: '来年的人已经在还了' },
      { t: '不预征，卖几个虚衔', effect: { treasury: 5, wenguan: -1 }, hint: '有人替儿子买了一个' },
    ],
  },
  // well-armed foreign ships resist customs · naval escorts for the collectors · lower the rate to keep them trading
  {
    id: 'nmx_cw08',
    from: '广东布政司',
    title: '番船抗税请护关疏',
    place: '广东',
    text: '番舶大，有炮，税吏登舟，彼以酒款之，酒酣，舟已出港，税吏随至外洋，三日始得渔船送还。今已二人。请以水师护之，或减其税，使愿自来。',
    choices: [
      { t: '派水师护送税吏', effect: { treasury: 6, foreign: -2 }, hint: '这回带了自己的酒' },
      { t: '减税，叫他们愿意来', effect: { treasury: 3, foreign: 3 }, hint: '有一船自己找上门来' },
    ],
  },
  // abolish the long-dead paper money · abolish it and keep to silver · issue new notes as part of army pay
  {
    id: 'nmx_cw09',
    from: '户部',
    title: '宝钞久废请除疏',
    text: '宝钞久不行，然例犹在，百官赏赐，仍载「钞若干」，受者谢恩，归以糊窗，颇不透风。请除其名，专用银；或另造新钞，搭放军饷。',
    choices: [
      { t: '废了，专用银', effect: { treasury: 2, people: 1 }, ends: 1, hint: '糊窗的倒来问哪里还有' },
      { t: '另造新钞，搭放军饷', effect: { treasury: 4, army: -1 }, hint: '兵的营房，窗都糊好了' },
    ],
  },
  // raise the fishing tax after a rich season · raise it · make it up from market tax
  {
    id: 'nmx_cw12',
    from: '福建布政司',
    title: '渔汛大收请加渔课详',
    place: '福建',
    if: autumn,
    text: '今岁渔汛，十年所未有，鱼多至以之肥田。请酌加渔课三万两。渔户言：去年无鱼，课未尝减。臣不能答，彼以鱼一筐遗臣，臣亦未敢受。',
    choices: [
      { t: '今年丰收，加一成', effect: { treasury: 3, people: -1 }, hint: '渔户把网眼改小了' },
      { t: '不加，市税上补', effect: { treasury: 1 }, hint: '那筐鱼，送去了粥棚' },
    ],
  },
  // debased private coin drives official coin out of use · ban private casting and unify the coinage · leave trade to silver
  {
    id: 'nmx_cw13',
    from: '户部',
    title: '私钱夺市请禁疏',
    text: '私钱轻薄，市中以手扇之则动。然民乐用，以其有；官钱足重，民亦重之，藏于瓮，市上遂无官钱。请严禁私铸，收归一律；或听其以银交易。',
    choices: [
      { t: '严禁私铸，收旧换新', effect: { treasury: 4, authority: 2 }, hint: '瓮都打开了' },
      { t: '随市，大宗用银', effect: { treasury: 1 }, hint: '卖菜的只好论堆换' },
    ],
  },
  // silk exports stall and half the looms stop; remit the silk tax for a year · remit it for a year · refuse and give relief otherwise
  {
    id: 'nmx_cw14',
    from: '浙江布政司',
    title: '机户停织请免丝课疏',
    place: '浙江',
    text: '丝不能出海，湖州织机停其半。机户夜不寐，非织也，惯听其声，今静，不能睡。请免丝课一年；若不可免，请另筹赈。',
    choices: [
      { t: '免一年', effect: { treasury: -3, people: 2 }, hint: '有几架机，夜里又响了' },
      { t: '课不可免，另给赈粥', effect: { treasury: 1, people: -1 }, hint: '排队的人手指都很细' },
    ],
  },
  // the maritime trade office lacks funds to stop smuggling · fund it and pursue smugglers · make it pay its own way
  {
    id: 'nmx_cw18',
    from: '福建布政司',
    title: '市舶司缉私乏费呈',
    place: '福建',
    text: '司有缉私之责，无缉私之船。前日追私货，赁一舟，舟主问追谁，曰某，舟主曰：某即吾兄。遂还其赁钱。请拨经费，或准以所获充用。',
    choices: [
      { t: '拨给船和人', effect: { treasury: 5, intel: 1 }, ends: 1, hint: '头一个捉到的是那位兄长' },
      { t: '准以所获充用', effect: { treasury: 1 }, hint: '他们捉得少，吃得好' },
    ],
  },
  // the pearl-harvest eunuchs want a larger quota for the privy purse while divers drown · cut the quota · keep harvesting
  {
    id: 'nmx_cw20',
    from: '广东布政司',
    title: '请减采珠额疏',
    place: '广东',
    text: '珠户没水采珠，腰系绳，珠得则引绳，岸上曳之。内使今岁加额，入水者深，绳动而曳起者，往往独绳。请减其额，或仍旧采。',
    choices: [
      { t: '减额，深处不许下', effect: { neichu: -2, people: 2 }, ends: 1, hint: '娘娘们说，够用了' },
      { t: '额数照旧', effect: { neichu: 3, people: -2 }, hint: '绳子换了粗的' },
    ],
  },
  // rich merchants have evaded half a million taels over three years · pursue the arrears hard · pardon the past under new rules
  {
    id: 'nmx_cw21',
    from: '户部',
    title: '豪商积逋请追疏',
    text: '行在十数富商，三年所欠税银不下十五万。其门皆高，臣投刺，辄云外出。昨臣坐其门限，自辰至酉，见其人自墙内放风筝。请严追，或既往不咎而立新规。',
    choices: [
      { t: '严追，坐在他门口追', effect: { treasury: 15, people: -2 }, hint: '风筝也折了价' },
      { t: '旧账不问，往后照新规', effect: { treasury: 5 }, hint: '来立约的那天，天气很好' },
    ],
  },
  // simplify the tangled merchants' tax code · adopt the new code · keep the old code
  {
    id: 'nmx_cw24',
    from: '户部',
    title: '请并税目疏',
    text: '一担货自乡入城，所经税目十一：有曰落地，有曰起身，有曰歇肩。挑夫言，惟换肩不税，故一路换肩。请并为一目，一担一征。',
    choices: [
      { t: '并作一目', effect: { treasury: 4, people: 1 }, ends: 1, hint: '挑夫不用换肩了' },
      { t: '旧目不动', effect: { treasury: 2 }, hint: '「歇肩」收得最多' },
    ],
  },
  // porcelain sells abroad; cut the porcelain tax to sell more (gated, see Algorithms) · cut it by a tenth · leave the rate unchanged
  {
    id: 'nmx_cw25',
    from: '福建布政司',
    title: '瓷器外销请减课呈',
    place: '福建',
    text: '番人爱瓷，尤爱有疵者，以为人手所为，其价倍。窑户乃故为小疵，甚费工夫。若减其税，所销必多，合计反增；不减，则货滞于港。',
    choices: [
      { t: '减一成', effect: { treasury: 4, foreign: 1 }, ends: 1, hint: '疵也烧得更好看了' },
      { t: '税率不动', effect: { treasury: 2 }, hint: '港里的碗，积了一层雨水' },
    ],
  },
  // a drought-struck prefecture asks a year's remission of tax · remit a year · collect half
  {
    id: 'nmx_cw28',
    from: '户部',
    title: '旱郡请免赋疏',
    text: '某郡旱，请免一年之赋。户部照例问几成灾。郡守复书不言成数，附稻一茎，空其穗。阖部传观，有老吏以指捻之，无声。请旨免、减。',
    choices: [
      { t: '全免一年', effect: { people: 4, treasury: -3 }, hint: '那茎稻留在了部里' },
      { t: '减半征', effect: { treasury: 1, people: 1 }, hint: '' },
    ],
  },
  // smuggled salt floods the market · crack down to protect official salt · relax the ban and reform the salt law
  {
    id: 'nmx_cw29',
    from: '广东布政司',
    title: '私盐充斥请定办法疏',
    place: '广东',
    text: '私盐贱而洁，官盐贵而有沙。巡丁缉私，归家亦食私盐，其妻言：不然，则不下饭。请严缉以保官引，或弛禁而更其法。',
    choices: [
      { t: '严缉，保住官盐', effect: { treasury: 4, people: -1 }, hint: '巡丁家里的菜也淡了' },
      { t: '弛禁，改盐法', effect: { people: 2, treasury: 1 }, ends: 1, hint: '官盐先把沙筛了' },
    ],
  },
  // merge the many customs stations · merge them and cut staff · keep them
  {
    id: 'nmx_cw31',
    from: '户部',
    title: '请并钞关疏',
    text: '沿江设关十四，相去近者二里，彼此闻鼓。有船过此关未毕，彼关已遣人来接，若迎亲然。请并为四，裁其冗役；冗役闻之，先自请假。',
    choices: [
      { t: '并为四关', effect: { treasury: 3, people: 2 }, ends: 1, hint: '船走得快，客人倒不惯' },
      { t: '都留着，多少有些税', effect: { treasury: 1 }, hint: '' },
    ],
  },
  // revive the closed silk weaving bureau · revive it · save the money
  {
    id: 'nmx_cw34',
    from: '浙江布政司',
    title: '请复织造局疏',
    place: '浙江',
    text: '织造局废后，机在，匠散。有织龙手三人，今为人织腰带，腰带上时见半鳞。若复其局，岁可得五万两，缎可充赏、可易马。或言非其时。',
    choices: [
      { t: '复局', effect: { treasury: 5, people: 1 }, ends: 1, hint: '半条龙终于接上了' },
      { t: '省下这笔', effect: { treasury: 1 }, hint: '那种腰带卖得很贵' },
    ],
  },
  // the pearl-harvest eunuchs extort the divers, who flee · investigate the eunuchs · ignore it for the privy purse
  {
    id: 'nmx_cw37',
    from: '广东布政司',
    title: '采珠内使扰民参呈',
    place: '广东',
    text: '采珠内使到县，先索接风，次索压惊，珠户逃者过半，乃令其妻下水。有一妇没而复出，所持非珠，乃其夫旧绳。请治其罪；或以内库需用，姑容之。',
    choices: [
      { t: '拿问', effect: { authority: 2, people: 2 }, hint: '珠户夜里把船划了回来' },
      { t: '内库等用，先容一容', effect: { neichu: 2, people: -2 }, hint: '送来的珠子，都很小' },
    ],
  },
  // sea merchants ask for official markets for foreign trade · open them under officials · refuse and ban dealings with foreigners
  {
    id: 'nmx_cw39',
    from: '福建布政司',
    title: '请开官市通番呈',
    place: '福建',
    text: '海商请于城外设官市，与番人公平交易，官取其税。或言内外宜防。今之实情：无官市而日日有市，在墙下，在舟中，在寺后，惟官不在焉。',
    choices: [
      { t: '设官市，派人管', effect: { treasury: 6, foreign: 2 }, ends: 1, hint: '寺后的菩萨清静了' },
      { t: '严禁私通', effect: { authority: 1, treasury: 1 }, hint: '墙下的市，改到了夜里' },
    ],
  },
]
