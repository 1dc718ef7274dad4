import type { Voice } from './casting'
import { shared } from './heard'

// What A says of B when arguments run out. Nothing in it needs an age, a home or a past that a man may not have; what needs a
// purse, a party or a rank says whom it may hit, and who may say it.

type Trait = (man: Voice) => boolean
const greedy: Trait = ({ graft = 25 }) => graft >= 45
const honest: Trait = ({ graft = 25 }) => graft <= 20
const partisan: Trait = ({ faction }) => /东林|浙党|齐党|楚党|阉余/.test(faction)
const great: Trait = ({ pos }) => /尚书|大学士|首辅|次辅|阁/.test(pos)
export const censor: Trait = ({ pos }) => /御史|给事中/.test(pos)
/** he has paid for his candour, or would */
const frank: Trait = (man) => honest(man) && (censor(man) || man.faction.startsWith('东林'))

interface Jibe {
  t: string
  of?: Trait
  by?: Trait
}
export const suits =
  (speaker: Voice, foe: Voice) =>
  ({ of, by }: Jibe): boolean =>
    (!of || of(foe)) && (!by || by(speaker))

export const JIBES = shared<Jibe>('jibes', [
  { t: '{foe}遇事便退一步。退着退着，退到了一把好椅子上。', of: great },
  { t: '臣借给{foe}一部书，还回来少了三页。今日才晓得，那三页讲的是廉耻。', of: greedy },
  { t: '{foe}专写旁人的短处，写得真好。臣只想问，他自己可办过一件事？', of: censor },
  { t: '有一回说好了，{foe}同臣一道开口。臣开了口，他咳嗽。' },
  { t: '臣因为多嘴罚过俸，罚得起第二回。{foe}从没有罚过，因为从没有说过什么。', by: frank },
  { t: '这差事若交给{foe}，办差的是他门下，查账的是他旧属，叫好的是他亲家。陛下只管出银子。', of: partisan },
  { t: '荒年里臣家开仓，连种粮都散了。{foe}家也开仓，是往里收。', of: greedy, by: honest },
  { t: '{foe}升官那日，帖子发遍满城，独独漏了臣。臣不争那杯酒，只想问，他怕臣说什么？' },
  { t: '有人劝臣今日告病。臣想了一夜：病可以装，账装不了。', of: greedy, by: frank },
  { t: '{foe}清廉，臣佩服。他请臣吃过一顿饭，臣回家又吃了一顿。', of: honest },
  { t: '{foe}口口声声百姓。他说的百姓，都在他家田册上，一户一页，一页不少。', of: greedy },
  { t: '臣的轿子坏在半路，{foe}的轿子从旁边过去，帘子放得真快。往后他说要为百姓停一停，请陛下先看看那道帘子。' },
  { t: '{foe}荐人从不看才具，只看帖子上写的是「晚生」还是「门下」。', of: partisan },
  { t: '臣参过{foe}一本，{foe}也参过臣一本。两本都没有批，所以两个人都还站在这里。' },
  { t: '{foe}走路向来靠墙。今日站到当中来了，想是墙那边有人。' },
  { t: '{foe}替小民叫苦，叫得真切。也难怪，那些小民今年的租子，还欠着他呢。', of: greedy },
  { t: '臣昨日去部里，三道门，三个门房，都自称是{foe}的人。臣险些以为走错了衙门。', of: partisan },
  { t: '部里的人都怕{foe}。臣原以为是怕他问事，后来才晓得，是怕他不问。', of: great },
  { t: '臣当过朝服买米赈邻。在那家当铺里也遇见过{foe}，他坐在柜台里头。', of: greedy, by: honest },
  { t: '臣说事，{foe}说臣。臣若走了，他还有什么可说？' },
  { t: '{foe}咳嗽一声，后头有六位跟着清嗓子。陛下方才也听见了。', of: partisan },
  { t: '臣今早出门，同家里说好了，若回来得晚，不必等饭。{foe}今早吩咐的，怕是多添两个菜。', of: greedy, by: frank },
  { t: '上回议事，{foe}说的是另一番话。臣记性不好，只记住了这一回。' },
  { t: '从{foe}家庄头走到庄尾，要换两匹马。民间的疾苦，他是在马背上看见的。', of: greedy },
  { t: '{foe}一文不取，人人都晓得，因为他逢人便说。', of: honest },
  { t: '同{foe}下棋，他悔过三步。臣没有计较，料他早晚要悔到大事上来。' },
  { t: '{foe}做寿那日，各衙门都空了。臣去送公文，只找着一位，是没有接到帖子的。', of: partisan },
  { t: '臣病了半个月，同僚都来过，只有{foe}没有来。他差人来问，臣那间公房空不空。' },
  { t: '{foe}几时说要减赋，臣先替他算好了：减一分，他府上便省出一座园子。', of: greedy },
  { t: '臣的家书只有一句：米尽，勿念。{foe}府上的家书，听说要用车拉。', of: greedy, by: honest },
  { t: '{foe}从不骂人，他只叹气。他叹过气的那几位，如今都不在这里了。' },
  { t: '哪些人是{foe}门下，臣一眼便认得出：他才说到一半，他们已经点完头了。', of: partisan },
  { t: '见{foe}一面要等三天。等到第三天，他问臣来做什么，臣已经想不起来了。', of: great },
  { t: '{foe}一开口便说「臣死罪」。说了这些年，还站得好好的。', of: censor },
  { t: '坏消息都是臣来报，好消息都是{foe}来报。陛下数一数，哪一样后来是真的？', by: frank },
  { t: '散朝的时候，臣等过{foe}三回，想把话说开。三回他都走了侧门。' },
  { t: '{foe}说他体恤佃户，逢年必去看望。是去看望，顺路带着账房。', of: greedy },
  { t: '臣的行李一直没有解开，叫臣几时走，臣便几时走。{foe}那许多箱笼，是舍不得走的。', of: greedy, by: frank },
  { t: '{foe}拱手只拱半边。另外半边站的，不是他的人。', of: partisan },
  { t: '求{foe}办事的人都说他客气。客气了两年，还在客气。' },
  { t: '{foe}不收礼，不见客，不徇情。也不办事。', of: honest },
  { t: '臣敬过{foe}一杯茶，他说烫。等凉了，他说凉。' },
  { t: '饥年里，两家门前都排着长队。臣家门前是领粥的，{foe}家门前是按手印的。', of: greedy, by: honest },
  { t: '城外闹饥荒，{foe}忧得睡不着，连夜添了两座仓。', of: greedy },
  { t: '{foe}说他不认得那几位。那几位进他的门，从来不用通报。', of: partisan },
  { t: '陛下问一句，{foe}谢一句恩。谢到末了，那一句还是没有答。' },
  { t: '{foe}手底下的人都夸他仁厚。臣问厚在哪里，他们说，他从来不看他们办的事。', of: great },
  { t: '{foe}那把伞，晴天肯借，下雨便说坏了。' },
  { t: '{foe}夸一个人，先要问是谁荐的。', of: partisan },
  { t: '臣同{foe}吃过一回酒，他说忘了带钱。后来打听，他从来不带。', of: greedy },
  { t: '臣和{foe}同值过一夜，两个人一盆炭。天亮的时候，炭在他那一边。' },
  { t: '臣这顶帽子若是掉了，烦{foe}替臣拾起来，顺便看看里头，可藏着什么不该有的。', of: greedy, by: frank },
  { t: '臣施的粥稀，照得见人影。{foe}借出去的米稠，一斗出门，三斗回来。', of: greedy, by: honest },
  { t: '{foe}说他为这件事一夜没有睡。臣昨夜去找过他，门房说，老爷睡了。' },
  { t: '{foe}骂遍了满朝，只剩他自己没有骂过。今日人齐，请他补上。', of: honest },
  { t: '朝房里有两只炉子。{foe}那一只，外人近不得。', of: partisan },
  { t: '田里的事，{foe}自然清楚。那一片田里，连稻草人穿的，都是他府上的旧袍子。', of: greedy },
  { t: '{foe}每回开口，先看一眼左右。臣替他看过了，左右也在看他。' },
  { t: '臣去{foe}家吃过一回饭，座次排的是谁先投的帖。臣是站着吃完的。', of: partisan },
  { t: '{foe}的话像伏天的雨，响半日，落下来两点。' },
])
