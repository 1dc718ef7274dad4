import { hasTech } from '../../../core/reign/reforms'
import type { GameState } from '../../../core/state'
import type { MemorialRow } from '../row'

// How the realm finds its men, and how they find their way in.

/** the examination in the capital, every third spring from 1628 */
const heldThisYear = ({ year, flags }: GameState): boolean => (year - 1628) % 3 === 0 && flags.kejuHeld === year

export const EXAMINATIONS: readonly MemorialRow[] = [
  {
    id: 'exam',
    from: '礼部·都察院',
    title: '乡试关节疏',
    text: '某省上科乡试，十二卷起讲皆用「且夫弈者」四字，是买定的暗号，每卷银五千两。全榜覆试，寒士又要典一回衣裳赴省；不覆试，落第者不服。主考供认不讳，追赃却只得十一份。差人去搜第十二家，家中四壁，唯有一副旧棋，缺了两子，用黄豆补着。',
    choices: [
      { t: '十二卷尽黜，主考下狱', effect: { people: 4, wenguan: -5 }, hint: '落第者称快；碰巧的那一位，回家下棋' },
      { t: '亲试其人，余者黜之', effect: { wenguan: 2, energy: -4 }, hint: '要费陛下半日，看他下一盘棋' },
      { t: '但追赃银，榜不更改', effect: { treasury: 5, people: -4 }, hint: '五万两入库，街上仍在念那四个字' },
    ],
  },
  {
    id: 'enke',
    from: '礼部',
    title: '恩诏未了疏',
    if: (s) => s.year <= 1629,
    text: '登极恩诏两款，一开恩科，一复东林诸臣原官，至今未尽行。开科、给恤、印册，共需六万两；户部以为恩典不急，饭食为急。臣部先开报名，来者六百，有四十一人籍贯栏写着「罪臣之子」。责其何故自污，都说册纸是贵部旧年印好的，没有别的格子可填。',
    choices: [
      { t: '开恩科，尽复原官', effect: { wenguan: 10, treasury: -6 }, ends: 1, hint: '士林感泣，先把那一栏裁掉' },
      { t: '且俟大比，册纸先用', effect: { wenguan: -2, energy: 1 }, hint: '六百人各自回家，格子还是旧格子' },
    ],
  },
  {
    id: 'kejuCheat',
    from: '礼部',
    title: '会试夹带疏',
    if: heldThisYear,
    text: '会试搜出夹带六十四部，字细如虮，藏于笔管、饼馅、假髻。追至崇文门外，尽出一匠人之手，十年写了四百部。臣等愤而试以本科题目，他磨墨便写，文在会元之上。或请许其应试，有司言良贱之限，一开则无限。他自己倒不争，说祖上是乐户；好在科科都有人替他去考。',
    choices: [
      { t: '六十四人，永不许试', effect: { people: 3, wenguan: -4 }, hint: '里头有九位是京官子侄' },
      { t: '准匠人改籍，来科应试', effect: { people: 4, wenguan: -3 }, ends: 1, hint: '乐户放了鞭炮，朝房里没有人说话' },
      { t: '只罪匠人，毁其笔墨', effect: { wenguan: 1, people: -4 }, hint: '下科的夹带，字要写得差些' },
    ],
  },
  {
    id: 'examQuota',
    from: '礼部',
    title: '南北卷额疏',
    if: (s) => heldThisYear(s) && !s.nanming,
    text: '会试分南北卷，北卷原为北人留一席。今科北卷放榜之日，榜下问路的人，倒有一半操吴语。查其籍，都买自北方小县，一籍银三百两。南人言文章无南北，佳者自当多取，亦不为谬。卖籍的知县也有话说：银子都修了县学，屋瓦一新，只差本地学生。',
    choices: [
      { t: '清革冒籍，北额还北', effect: { people: 3, gentry: -3, wenguan: -3 }, hint: '北方县学有了学生，江南少了几席' },
      { t: '罢分南北，唯文是取', effect: { wenguan: 4, people: -5 }, ends: 1, hint: '榜上文章极好，北方三年无人做官' },
      { t: '额数照旧，籍贯从严', effect: { wenguan: 1 }, hint: '明年一籍，要卖五百两' },
    ],
  },
  {
    id: 'xuefa2',
    from: '礼部·国子监',
    title: '监学颓坏疏',
    text: '监生应到九百，去冬在舍者四十。炭银久断，诸生以库中书版取暖，《二十一史》烧去六百片。司业痛哭，要拿为首的治罪；诸生说，人冻死了，版留给谁刻。臣检所缺，后妃、佞幸诸传俱在，独《循吏传》一片不存。问烧版的人，说这一卷最薄，拿着顺手。',
    choices: [
      { t: '发六万两，修舍补版', effect: { treasury: -6, wenguan: 4 }, hint: '屋里有火，书里又有几个好官' },
      { t: '责令监生捐炭自赎', effect: { wenguan: -1, people: 1 }, hint: '有钱的捐炭，没钱的回家' },
      { t: '锁闭书库，余事缓议', effect: { energy: 1, wenguan: -2 }, hint: '书版保住了，桌椅还没有锁' },
    ],
  },
  {
    id: 'shixian',
    from: '礼部·历局',
    title: '请颁新历疏',
    if: (s) => s.year >= 1633,
    text: '本月朔日食，钦天监推未时，历局推午时。是日百官未时救护，伏地击鼓，日头早已复圆，无人敢先起来。历局请颁新法。礼臣言大统历行之二百余年，祖宗之天，岂容番法来改。监正年七十，私下对臣说：他算得准。下官若也准，当年便轮不到下官。',
    choices: [
      { t: '颁行新历，天下奉朔', effect: { wenguan: -2, foreign: 3, authority: 2 }, flag: 'xinliBan', hint: '下回日食，百官可以准时起来' },
      { t: '两法并存，再验数年', effect: { energy: 1, wenguan: 1 }, hint: '日头准时，历书有两本' },
      { t: '恪守旧历，罢斥番法', effect: { wenguan: 2, foreign: -3, intel: -1 }, hint: '祖宗之法无恙，只是天不肯听' },
    ],
  },
  {
    id: 'zhike',
    from: '礼部·国子监',
    title: '请设实学特科',
    if: (s) => s.year >= 1635 && !hasTech('suanshu'),
    text: '今日不缺文章，缺会算账、会修闸、会放炮的人。请特设一科。臣先试于监中，出题一道：某仓存米若干，日支若干，何日食尽？应者三十人，二十九人各作俭德论一篇，文皆可观；一人只写了个日子。部臣讥其不成文字。臣等取京仓实数复算，他写的日子，没有错。',
    choices: [
      { t: '朕自出题，临轩亲试', effect: { energy: -6, wenguan: 2, intel: 1 }, hint: '要费一日精神，先问他那个日子' },
      { t: '准设特科，给银六万两', effect: { treasury: -6, wenguan: 1 }, ends: 1, hint: '先买算盘，再请先生' },
      { t: '仍以经义取士，勿更章', effect: { wenguan: 2, energy: 1 }, hint: '俭德论二十九篇，都有了去处' },
    ],
  },
]
