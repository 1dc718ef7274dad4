import { autumn, growing, poor } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { bySea, inExile, lost } from '../when'

// 军饷、军粮、军器

export const ARMY_PAY: readonly MemorialRow[] = [
  // the grain tribute's old route is blocked: send it by sea or overland · by sea under naval escort · overland in relays
  {
    id: 'nmx_cw01',
    from: '户部',
    title: '漕路梗阻请改运疏',
    if: lost('南直隶'),
    text: '漕粮旧道梗绝。海运八日可至，惟风不可约；陆运四十日，惟人不可约。两说皆有验：去冬陆运到者，米与夫皆减。请定其一。',
    choices: [
      { t: '走海，水师护着', effect: { grain: 8, treasury: -3 }, hint: '到的那天没有风浪' },
      { t: '走陆，一站一站接', effect: { grain: 5, treasury: -2 }, hint: '肩膀换了许多副' },
    ],
  },
  // stored grain has gone mouldy in the rains · destroy it and fine the granary officer · sift out what the troops can eat
  {
    id: 'nmx_cw06',
    from: '户部仓场',
    title: '仓米霉变请处置呈',
    text: '梅雨仓漏，米结成块，色绿，可雕。仓官以其一块为镇纸，臣见而悟。请尽弃之而罪仓官，或筛其可食者以给军。',
    choices: [
      { t: '全倒了，办仓官', effect: { grain: -3, authority: 1 }, hint: '镇纸也倒了' },
      { t: '筛一筛，能吃的给军', effect: { grain: -1, army: -1 }, hint: '伙夫多放了姜' },
    ],
  },
  // a contribution drive to repair the walls of the seat city · open the drive and engrave the donors' names · repair from state funds
  {
    id: 'nmx_cw10',
    from: '工部',
    title: '请募修行在城垣疏',
    if: inExile,
    text: '行在城墙低，牧童能逾。工部请劝募，刻捐者姓名于砖。有匠捐一日之工，问可否刻其子之名，子在敌中。或径由官出四万两。',
    choices: [
      { t: '开捐，名字都刻上', effect: { treasury: 6, people: 1 }, ends: 1, hint: '那块砖朝北' },
      { t: '官里出钱，不劳百姓', effect: { treasury: -4, authority: 1 }, ends: 1, hint: '牧童从此走城门' },
    ],
  },
  // open the privy purse for army pay · release a hundred thousand taels · keep the purse shut
  {
    id: 'nmx_cw11',
    from: '户部',
    title: '请发内帑济饷疏',
    if: poor,
    text: '外库见底，底有裂纹。诸营饷期在即，请发内帑十万两。臣等亦知内库非广，前闻大内夜宴，止二菜，其一为昨日者。惟兵不知。',
    choices: [
      { t: '发十万', effect: { treasury: 10, neichu: -10, army: 2 }, hint: '第二道菜也省了' },
      { t: '内帑不动', effect: { treasury: -2, army: -2 }, hint: '兵听说了那两道菜' },
    ],
  },
  // the front needs more silver each month than two months of reserves · a surcharge with a deadline · borrow from rich merchants against future taxes
  {
    id: 'nmx_cw15',
    from: '户部',
    title: '军前月饷不继疏',
    if: poor,
    text: '军前每月所需，多于库存两月之数。或加派十二万，写明一年为限；或向富商借八万，以来年税抵。百姓言：限字我们认得，年字也认得，合在一处，没有见过。',
    choices: [
      { t: '加派，写明限期', effect: { treasury: 12, people: -3 }, hint: '告示上的日子有人天天看' },
      { t: '向富商借', effect: { treasury: 8, people: -1 }, hint: '借据写得比圣旨长' },
    ],
  },
  // the arsenal lacks money for copper and iron · grant it in full · grant half and order thrift
  {
    id: 'nmx_cw16',
    from: '工部',
    title: '军器局乏铜铁呈',
    text: '局中铜铁尽，匠人以锅铸铳，以锁铸镞，今库门无锁，亦无所锁。请拨银二万两。若只半数，则锅可还其一二。',
    choices: [
      { t: '全给', effect: { treasury: -2, army: 2 }, hint: '库门又锁上了' },
      { t: '给一半，省着用', effect: { treasury: -1 }, hint: '有半副锅回了家' },
    ],
  },
  // convert the failing military farms' grain dues into silver · convert them · survey the farms and return them to the soldiers
  {
    id: 'nmx_cw17',
    from: '户部',
    title: '军屯改折疏',
    text: '军屯荒其半，而屯官年年报熟。请改折银两，省运脚，可得五万；或彻底清出，还给军士耕种。屯官愿折银，军士愿得田，荒草两便。',
    choices: [
      { t: '改折银两', effect: { treasury: 5, army: -1 }, ends: 1, hint: '荒草仍旧报熟' },
      { t: '清出来，还给军士', effect: { grain: 4, army: 1, authority: 2 }, ends: 1, hint: '头一锄下去，挖着了界石' },
    ],
  },
  // pay officials' salaries in paper and cloth instead of silver · approve it for the crisis · keep paying silver
  {
    id: 'nmx_cw19',
    from: '户部',
    title: '请以纸布折俸疏',
    text: '现银宜先与兵，百官之俸，请以纸布充之。试行一月，诸臣皆有新衣，而无米；有御史著纸裘上殿，遇雨，不敢言事。请定久暂。',
    choices: [
      { t: '暂且折给', effect: { treasury: 6, wenguan: -3 }, hint: '晴天奏疏多些' },
      { t: '俸银照发', effect: { treasury: -4, wenguan: 2 }, hint: '米店的人松了口气' },
    ],
  },
  // a bumper harvest on the military farms · half stays with the troops · all of it to the state granaries
  {
    id: 'nmx_cw22',
    from: '户部',
    title: '屯田大熟请分粮疏',
    if: autumn,
    text: '屯田今秋大熟，军士自种自割，夜宿田中，防鸟，亦防运粮官。请以半留营，半入官仓；或全数入仓，再按月给还。',
    choices: [
      { t: '留一半给种的人', effect: { army: 2, grain: 2 }, hint: '田里有人唱了一夜' },
      { t: '全数入仓', effect: { grain: 6, army: -1 }, hint: '鸟没有来，车来了' },
    ],
  },
  // the sea walls need repair before the storms · fund the repair · defer it for the army
  {
    id: 'nmx_cw23',
    from: '浙江布政司',
    title: '风汛前请修海塘疏',
    wording: '海塘',
    place: '浙江',
    if: growing,
    text: '风汛将至，海塘石缝可容手。塘夫探手入，得蟹，甚肥，知水已常住其中。请发三万两急修。或谓军饷方急，塘且再撑一年；蟹亦如是想。',
    choices: [
      { t: '赶在风前修', effect: { treasury: -3, grain: 3, people: 1 }, hint: '蟹都搬了家' },
      { t: '先顾军饷', effect: { treasury: 1 }, hint: '塘夫夜夜去探一回手' },
    ],
  },
  // whether officials or merchants buy the army's grain · jointly, each checking the other · officials first, merchants aiding
  {
    id: 'nmx_cw26',
    from: '户部',
    title: '军粮官买商买议',
    text: '军粮采买，付官则慢，付商则贵。去岁官买，米到而战已毕；商买，米先到而价三倍。请令官商同办，各执一簿，互不相让。',
    choices: [
      { t: '官商同办，互相盯着', effect: { treasury: 3, intel: 1 }, ends: 1, hint: '两家都瘦了' },
      { t: '官办为主，商人帮着', effect: { treasury: 2 }, hint: '' },
    ],
  },
  // the shipyard lacks money for warships · grant it in full · grant half and order thrift
  {
    id: 'nmx_cw27',
    from: '工部',
    title: '战船缺费请拨疏',
    if: bySea,
    text: '船厂存船十一，能浮者七，能行者四，能战者，匠人沉吟久之。请拨三万两。若止半数，则先使能浮者能行。',
    choices: [
      { t: '全给', effect: { treasury: -3, army: 2 }, hint: '匠人这回没有沉吟' },
      { t: '给一半', effect: { treasury: -1 }, hint: '四条变成了六条' },
    ],
  },
  // cavalry horses grow dear · spend a hundred thousand taels on horses · half, for the neediest units
  {
    id: 'nmx_cw30',
    from: '户部',
    title: '请买战马疏',
    text: '马价日昂，一马易一屋。贩子牵马十匹来，求银十万两百匹之定。骑营之兵，今多骑木马操练，姿势甚正，惟不能追人。请旨全买，或先给最缺之营。',
    choices: [
      { t: '全买', effect: { treasury: -10, army: 3 }, hint: '木马给了孩子们' },
      { t: '先买一半，给最缺的营', effect: { treasury: -5, army: 1 }, hint: '轮着骑，轮着走' },
    ],
  },
  // the coastal patrol boats need repair · fund the repair · land defence first
  {
    id: 'nmx_cw32',
    from: '福建布政司',
    title: '巡船朽坏请修呈',
    place: '福建',
    text: '沿海巡船，板朽，踏之出声，敌未至而先惊其人。水手各记一处不可踏，夜行如舞。请拨二万两修之，或先尽陆上。',
    choices: [
      { t: '修船', effect: { treasury: -2, army: 2 }, hint: '水手还改不过来，一路跳着' },
      { t: '先顾陆上', effect: { treasury: 1 }, hint: '船上又添了一处' },
    ],
  },
  // separate winter and summer uniforms for the troops · adopt them · keep the old issue
  {
    id: 'nmx_cw33',
    from: '户部',
    title: '请分冬夏军衣疏',
    text: '军士一衣，冬絮之，夏去之，絮藏于枕。拆缝之费，皆出其妻；无妻者，冬夏如一。请分造二季，费三万两。',
    choices: [
      { t: '分做两季', effect: { treasury: -3, army: 3 }, ends: 1, hint: '枕头都瘪了' },
      { t: '照旧一身', effect: { treasury: 1 }, hint: '入冬前，营里都在借针' },
    ],
  },
  // three tenths of the army's grain is lost on the road · take a new route · add escorts against robbers
  {
    id: 'nmx_cw35',
    from: '户部',
    title: '运粮耗损请改道疏',
    text: '军粮途中耗三成。查其三成：一成遇雨，一成遇盗，一成遇运粮官之亲戚。改道可避前二者；增护送，可防其中一。惟末一成，请旨。',
    choices: [
      { t: '改走新路', effect: { grain: 3, treasury: -1 }, hint: '亲戚们赶了两日没有赶上' },
      { t: '增派护送', effect: { army: 1, treasury: -1 }, hint: '盗没有见着，见着了亲戚' },
    ],
  },
  // arsenal craftsmen ask for larger food allowances · raise them · refuse and order thrift
  {
    id: 'nmx_cw36',
    from: '户部',
    title: '军器局匠请加食米呈',
    text: '局匠百余，日食米一升，抡锤千下。有匠言：八百下以后，所打者非铁，乃饿也。请加半升，费一万两。',
    choices: [
      { t: '加', effect: { treasury: -1, army: 1 }, ends: 1, hint: '后二百下响了' },
      { t: '省着些', effect: { treasury: 1 }, hint: '这一批刀，分两批快慢' },
    ],
  },
  // lease the neglected military farms to civilian tenants · lease them for rent · keep them and recruit soldier-farmers
  {
    id: 'nmx_cw38',
    from: '户部',
    title: '荒屯请招佃疏',
    text: '军屯无军，可租与百姓，得租四万两；或募兵复种，得粮而无银。屯官私下已租之数年，租约今呈览，写得甚公道，惟收租者非朝廷。',
    choices: [
      { t: '租给百姓，租归朝廷', effect: { treasury: 4, army: -1 }, ends: 1, hint: '租约换了个抬头' },
      { t: '募兵来种', effect: { grain: 2, army: 1 }, ends: 1, hint: '来的兵，先问有没有牛' },
    ],
  },
  // army pay is three months in arrears · borrow, open the privy purse and collect in advance together · borrow from merchants only
  {
    id: 'nmx_cw40',
    from: '户部',
    title: '欠饷三月请急筹疏',
    if: poor,
    text: '诸营欠饷三月。头一月，兵问；次月，兵骂；今月，不问亦不骂，营中甚静，诸将皆惧。请借商、发帑、预征三者并行，或只向商人借。',
    choices: [
      { t: '三样一齐来', effect: { treasury: 10, people: -2, army: 2 }, hint: '营里又有人骂了，诸将放心' },
      { t: '先向商人借', effect: { treasury: 5 }, hint: '发到手，够骂半个月' },
    ],
  },
]
