import { marked } from '../../../core/marks'
import { type GameState, gain, loss } from '../../../core/state'
import { partyOf } from '../../../officials/offices/parties'
import { _isWuOfficial } from '../../../officials/register/calling'
import type { OfficialRecord } from '../../../officials/register/official'
import { mayBeRecalled } from '../../../officials/register/out-of-office'
import type { MemorialRow } from '../row'
import { RECOMMENDED_PREFECT } from './recommended-prefect'

// Who rises, who falls, who may speak.
export const OFFICIALS_AND_CENSORS: readonly MemorialRow[] = [
  {
    id: 'party',
    from: '吏部',
    title: '京察两册疏',
    if: ({ year, flags }) => !flags[`jingcha${year}`] && !flags[`jingcha${year - 1}`], // nobody prepares what has just been held
    text: '京察六年一举，臣部先访考语，得册两本：人名相同，考语相反，甲册称清慎者，乙册称贪酷。对其笔迹，出自一手。唤书手来问，答曰两边都是老主顾，不好厚此薄彼。科臣谓真伪难分，不如缓办，免得冤人。书手告退时又回头问：宫里要不要也订一本？',
    choices: [
      { t: '两册俱焚，按实事考', effect: { wenguan: 6, gentry: -2 }, hint: '百官服其公；有门路的乡绅白跑一趟' },
      {
        t: '取东林一册，依此黜陟',
        effect: { wenguan: 3, eunuch: 2, gentry: -3 },
        loy: { faction: '东林', delta: 5, opposite: '浙党' },
        hint: '东林称善，浙党记下了',
      },
      { t: '两册入库，察期再议', effect: { wenguan: -3, energy: 4 }, hint: '今夜早睡，册子还在库里' },
    ],
  },
  RECOMMENDED_PREFECT,
  {
    id: 'eunuch',
    from: '内廷',
    title: '请遣内臣验边墙',
    place: '宣府',
    text: '边墙报修四十里，科臣往验，皆云坚厚。奴婢差一个小火者，绕到墙北去看：夯土刷了白灰。砖，只砌在科臣站的那一面。请各边遣内臣一员，专看墙北。外廷必说内臣掣肘、索贿，奴婢不敢说没有。前年监边回来的那位，行李里也有砖，是银子铸的。',
    choices: [
      { t: '各边俱遣，专看墙北', effect: { eunuch: 5, intel: 2, wenguan: -6, army: -1 }, ends: 1, hint: '两面都有人看了；将官多备一份礼' },
      { t: '遣一人往，验毕即还', effect: { intel: 1, wenguan: -2, energy: -2 }, hint: '行李出京一包，回京也须一包' },
      { t: '内臣不出，科臣重验', effect: { wenguan: 4, eunuch: -4 }, hint: '外廷称善；这回要多走几步，绕过去' },
    ],
  },
  {
    id: 'speech',
    from: '都察院',
    title: '登闻鼓疏',
    text: '登闻鼓三年未响，守鼓官岁岁题报：天下无冤。臣往视，鼓在，槌不在。槌锁在守鼓官家里，取一回银五钱；有冤而无五钱者，例不作冤论。请开言路，先还鼓槌。内臣言鼓声惊驾，不可轻动。臣已用靴底试过三下，宫中听不见。',
    choices: [
      {
        t: '还槌开言，内臣勿拦',
        effect: { wenguan: 6, eunuch: -4, intel: 1 },
        loy: { faction: '东林', delta: 4, opposite: '宦官' },
        ends: 1,
        hint: '说话的人多了，内臣脸上少了光',
      },
      { t: '还槌，每月许击三日', effect: { wenguan: 2, energy: 2 }, ends: 1, hint: '余下二十七日，可以安睡' },
      {
        t: '撤鼓，言事先禀内监',
        effect: { eunuch: 5, wenguan: -8, intel: -1 },
        loy: { faction: '宦官', delta: 4, opposite: '东林' },
        ends: 1,
        hint: '耳根清净，只剩一张嘴说话',
      },
    ],
  },
  {
    id: 'donglinCase',
    from: '都察院',
    title: '附珰诸臣乞复官',
    if: (s) => s.wei === 'dead',
    text: '以附珰落职者四十七人，合词乞复原官，愿共输银十万两自赎。吏部言其中确有能吏，各衙门缺官九十员，等不得君子。臣查旧案，罪证是一块颂珰碑，四十七人题名碑阴。今碑正面磨平，改刻边功；碑阴没有磨。石匠说磨薄了可惜，兴许哪天还要翻回来用。',
    choices: [
      {
        t: '永不叙用，碑阴磨平',
        effect: { wenguan: 5, eunuch: -3 },
        loy: { faction: '东林', delta: 4, opposite: '浙党' },
        ends: 1,
        hint: '东林称快，浙党叹可惜；九十个缺还空着',
      },
      { t: '择其能者，降等起用', effect: { wenguan: -2, eunuch: 2 }, hint: '衙门里有人办事，朝房里有人骂' },
      {
        t: '准其输银，悉复原官',
        effect: { treasury: 10, wenguan: -6, eunuch: 4 },
        loy: { faction: '浙党', delta: 3, opposite: '东林' },
        ends: 1,
        hint: '十万两进门，清议出门',
      },
    ],
  },
  {
    id: 'prisonYuan',
    from: '刑部',
    title: '诏狱人满疏',
    text: '诏狱额容八十，今系三百零六人，分班而卧，以梆为号，一梆齐翻身。狱卒卖席位：墙角月钱一百，窗下三百。臣请录囚。厂卫言罪人宽一尺，国法便窄一尺。昨释一人，冤了半年，文书到日，他求再住十天：窗下那一席，钱已付到月底。',
    choices: [
      { t: '御前录囚，轻罪尽释', effect: { energy: -6, people: 3, wenguan: 4 }, hint: '三百零六人，总要看一夜' },
      { t: '限三月清结积案', effect: { wenguan: 2, intel: -2 }, hint: '刑部松一口气，厂卫少几张嘴' },
      { t: '国法不宽，罪人自挤', effect: { authority: 1, wenguan: -3 }, hint: '梆子照敲，席价还要涨' },
    ],
  },
  {
    id: 'authorEdict',
    from: '内阁',
    title: '章奏积压疏',
    once: 1,
    place: '京师(北直隶)', // the papers were left there
    text: '文书房积章奏二千一百件，不批，不驳，不发。箱满堆地，地满垫脚。臣等昨日进去，左脚踩着江防，右脚踩着盐法。内臣言圣躬有限，章奏无穷，看不完便不如不看。最底下一件是神庙时所上，请勿积压章奏，上有朱批一个「是」字，没有发出来。',
    choices: [
      { t: '亲阅尽发，一月为期', effect: { energy: -12, wenguan: 6, authority: 2 }, hint: '一个月后，文书房能看见地' },
      { t: '付阁拟票，汇总批发', effect: { wenguan: 3, authority: -1 }, hint: '话是阁臣的话，「是」字也是' },
      { t: '旧章销去，只留今年', effect: { energy: 4, wenguan: -4 }, hint: '屋子空了，六科的脸满了' },
    ],
  },
  {
    id: 'donglinAcademy',
    from: '礼部',
    title: '请复东林书院',
    settled: ['shuyuanHui'],
    if: (s) => s.wei === 'dead',
    text: '无锡士子请复东林书院。当年拆院，梁木卖去盖了生祠；生祠又拆，梁木堆在县仓。取来一量，榫卯严丝合缝，工价可省七成。有司恐讲学复成门户，请留木修桥。臣问老木匠，此木尚堪用否。他两回都在场，说：还能再立一回。再拆，就只好劈柴了。',
    choices: [
      {
        t: '准其复建，仍题旧额',
        flag: 'donglinFu',
        effect: { wenguan: 5 },
        loy: { faction: '东林', delta: 5, opposite: '浙党' },
        hint: '东林额手，浙党去数钉子',
      },
      { t: '许其讲学，不许题额', effect: { wenguan: 2 }, ends: 1, hint: '门上空着，人人知道念什么' },
      {
        t: '木料归县，修桥便民',
        effect: { wenguan: -2 },
        loy: { faction: '浙党', delta: 4, opposite: '东林' },
        ends: 1,
        hint: '浙党称善，书生改到桥上去讲',
      },
    ],
  },
  {
    id: 'censorBeat',
    from: '都察院',
    title: '御史当受廷杖疏',
    text: '御史某疏斥宫中糜费，语涉不敬，例杖四十。臣等先核其言，以定其罪。疏中所列宫中炭价，逐条问过炭行，实有一处不符：写少了。',
    choices: [
      { t: '杖四十，成全其名', effect: { authority: 3, wenguan: -8 }, hint: '宫门肃静，炭价照旧' },
      { t: '免杖，炭价着部核减', effect: { wenguan: 4, eunuch: -3 }, hint: '御史无伤，管炭的睡不着' },
      { t: '斥出午门，原疏不问', effect: { energy: 2, wenguan: -2 }, hint: '皮肉无事，他很失望' },
    ],
  },
  {
    id: 'fushe',
    from: '礼部·都察院',
    title: '复社预列榜名疏',
    place: '苏州府',
    if: (s) => s.year >= 1631,
    text: '复社大会虎丘，舟船断河。社中刻文选一部，卷首预列南闱当中者三十人；上科榜发，中二十八。或言必有关节，请拿主事者。臣等调二十八卷细读，无隙可指，文章实在是好；余下二人，是在场中病倒的。取士之权究在礼部，还是在书坊，臣等不敢对。',
    choices: [
      { t: '禁社毁版，士子归学', effect: { wenguan: -6, authority: 2, gentry: -3 }, hint: '虎丘清静了，江南的门也关了' },
      { t: '召其首领，面询文章', effect: { wenguan: 4, energy: -3, intel: 1 }, hint: '费半日口舌，也听见些外间事' },
      { t: '遣人入社，月报言论', effect: { intel: 2, wenguan: -2, energy: -2 }, hint: '社里多了一个只抄不写的人' },
    ],
  },
  {
    id: 'nixue',
    from: '都察院',
    title: '逆案供词雷同疏',
    if: () => marked('nianAn'),
    text: '附珰旧案，革职者三十一人称冤。臣等调看供词，人人认得爽快，人人把「贿」字少写一笔，分明一人代笔，众人画押。刑部言案是铁案，翻一字则全案皆翻，真有罪者也借此脱身。臣等不敢言翻。只是主审诸公都已高升，那个少一笔的字，部中行文如今也照写。',
    choices: [
      { t: '原案重审，一人一供', effect: { eunuch: 4, wenguan: -5, energy: -4 }, ends: 1, hint: '冤的与不冤的，一道松了口气' },
      { t: '只复审供词雷同者', effect: { intel: 1, wenguan: -2 }, hint: '查出代笔的人，也就够了' },
      { t: '铁案不移，申饬错字', effect: { wenguan: 3, eunuch: -3 }, hint: '字写对了，人还在原籍' },
    ],
  },
  {
    id: 'v250_xuexiao',
    from: '礼部·国子监',
    title: '监生聚讲疏',
    if: (s) => !s.nmMode && s.year >= 1630,
    text: '监生每旬聚讲，论边事，论米价，听者日众。有司谓之惑众，祭酒谓之向学。臣等不便入堂，只在阶下数鞋：布鞋三百，草鞋五百，官靴一双。草鞋是挑水卖炭的，米价他们本不必听人讲。散时大雨，众人各自寻鞋而去，唯独官靴，没有人来认。',
    choices: [
      { t: '听其讲论，毋得拦阻', effect: { wenguan: 3, gentry: 2 }, hint: '读书人安心，送子读书的也安心' },
      {
        t: '限人限日，具名入堂',
        effect: { wenguan: -2 },
        hint: '党争烈度+2；谁列名，谁不列名，又是一场',
        fn: (s) => gain(s, 'partyHeat', 2),
      },
      { t: '封堂逐讲，枷其倡首', effect: { wenguan: -6, authority: 2, people: -2 }, hint: '宫门有威，草鞋散到街上' },
    ],
  },
  {
    id: 'v250_neige_1',
    from: '内阁·票拟',
    title: '阁臣乞休疏',
    if: (s) => s.partyHeat >= 60 && [s.neigeId, ...s.neigeYuan].some(Boolean),
    text: '阁臣某乞休，疏已七上。两党皆谓其拟票偏着对面，弹章日日不绝。内侍往视，行李两车，骡已套好：一车书，一车弹章。他说在京没有空，带回乡去，一件一件地回。留他，骂声不止；放他，空出一席，两党必争。弹章捆得很齐，写得好的放在上头。',
    choices: [
      {
        t: '温旨慰留，卸其行李',
        effect: { wenguan: 2 },
        hint: '党争烈度-2；骡子白套了一天',
        fn: (s) => loss(s, 'partyHeat', 2),
      },
      {
        t: '准其致仕，驰驿还乡',
        effect: { wenguan: -2 },
        hint: '党争烈度+3；椅子还热，已有两人来坐',
        fn: (s) => gain(s, 'partyHeat', 3),
      },
    ],
  },
  {
    id: 'v250_jinyi_1',
    from: '锦衣卫·北镇抚司',
    title: '缇骑滥拿疏',
    if: (s) => s.intel >= 55,
    text: '臣司驾帖，先盖印，后填名，校尉揣在怀里，随遇随拿。如此耳目最灵，若要先具案由，话早传远了。昨日崇文门外，两校尉便衣吃面，各听见对面口出怨言，各填一帖，彼此锁回司来。臣升堂审问，二人都供认不讳，说的是米贵。臣差人去问过，确是贵了。',
    choices: [
      { t: '收回空帖，有案方拿', effect: { people: 3, intel: -4 }, hint: '面馆里又有人说话，臣司听不全了' },
      { t: '各赏酒食，照旧当差', effect: { intel: 2, people: -3 }, hint: '耳目更灵，吃面的都不出声' },
    ],
  },
  {
    id: 'v250_yuan',
    from: '辽东·军中旧部',
    title: '旧部讼冤疏',
    // his old soldiers plead for a man who died under sentence, not for one who commands them
    if: (s) => !s.nmMode && s.year >= 1631 && !marked('yuanRehab') && diedCondemned(s, 'yuan'),
    text: '督师以通敌论死，旧部三营至今点名时，头一个仍点他，全营代应。小人等不识大体，只求一个明白。所谓通敌之书，营中存有底稿：奏闻在先，遣使在后。科道言罪状已布告天下，一翻，朝廷何以自处。底稿谨封呈。末页有朱批三字：「知道了」。',
    choices: [
      {
        t: '昭雪其冤，还其田宅',
        effect: { wenguan: 5, army: 3, authority: -2 },
        hint: '三营大哭；天下也看见了那三个字',
        fn: (s) => {
          s.flags.yuanRehab = 1
        },
      },
      { t: '罪案已定，底稿留中', effect: { army: -2, wenguan: -2 }, hint: '稿子收进宫里，点名时照旧有人应' },
    ],
  },
  {
    id: 'v250_shoufu',
    from: '翰林院·侍读',
    title: '请召用在籍旧臣',
    if: (s) => !s.nmMode && s.year >= 1633 && !!atHome(s),
    text: '在籍旧臣，多历部务。臣省亲时访其一，正在浇菜。畦分六垄，插牌写吏、户、礼、兵、刑、工，独「户」字一垄光着。他说种什么，未熟就有人来借。或言老臣一出，旧怨随之，不如让他种菜。臣告辞时，见「兵」字垄边靠着一架梯，他每日上墙，往北看一回。',
    choices: [
      {
        t: '召用旧臣，勿问旧怨',
        effect: { wenguan: 3 },
        hint: '闲住者中起一人，入朝候任',
        fn: recallOne,
      },
      {
        t: '任其种菜，不必相扰',
        effect: { wenguan: -2 },
        hint: '党争烈度-2；旧怨留在乡下',
        fn: (s) => loss(s, 'partyHeat', 2),
      },
    ],
  },
]

const BY_SENTENCE = /弃市|赐死|伏诛|杖毙|瘐死/
const diedCondemned = (s: GameState, id: string): boolean =>
  s.officials.some((official) => official.id === id && !!official.dead && BY_SENTENCE.test(official.deathCause ?? ''))

/** who would be called back */
const atHome = (s: GameState): OfficialRecord | undefined => s.officials.find((official) => mayBeRecalled(official) && isScholar(official))
const isScholar = (official: OfficialRecord): boolean => !_isWuOfficial(official) && !['阉余', '宦官', '勋贵'].includes(partyOf(official))
function recallOne(s: GameState): void {
  const retired = atHome(s)
  if (!retired) return
  retired.pos = '候任京师'
  s.log.push(`${retired.name}起复候任`)
}

declare module '../../../core/state' {
  interface Flags {
    /** the condemned commander of Liaodong has his name back */
    yuanRehab: 1
  }
}
declare module '../../../officials/register/official' {
  interface OfficialRecord {
    /** how he died, in a word: 病故, 殉国, 弃市 */
    deathCause?: string
  }
}
