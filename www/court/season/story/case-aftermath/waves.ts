import type { Change } from '../../../../core/effects'
import { pick } from '../../../../core/random'
import type { Answer } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { die } from '../../../../officials/register/death'
import type { OfficialRecord } from '../../../../officials/register/official'
import { jail } from '../../../../officials/register/prison'

// Whatever was decided about 魏忠贤 at the accession has its price after two, three and five years.

export interface PricedAnswer extends Answer {
  /** from the treasury; without it the answer cannot be given */
  price?: number
  /** how it reads when he has died meanwhile */
  posthumous?: Pick<Answer, 't' | 'log'>
  /** and when he is dead or in prison */
  without?: Partial<Pick<Answer, 't' | 'hint' | 'log' | 'said'>>
}
export interface Wave {
  key: string
  path: 'kill' | 'press' | 'keep'
  /** quarters after the accession case */
  after: 8 | 12 | 20
  /** it comes only while he lives and is free */
  needsWei?: true
  tag: string
  title: string
  body: string
  /** what it tells when he is dead or in prison */
  without?: string
  change?: Change
  /** what else has come of it, and says so */
  also?: () => string
  answers: readonly PricedAnswer[]
}

const living = (): OfficialRecord[] => S.officials.filter(({ dead }) => !dead)
const free = (): OfficialRecord[] => living().filter(({ jailed }) => !jailed)
const partyOf = ({ faction = '' }: OfficialRecord): string => faction.split('·')[0]!
const isEunuch = ({ faction = '' }: OfficialRecord): boolean => faction.includes('宦')
const wei = (): OfficialRecord | undefined => living().find(({ id }) => id === 'wei')

const corrupt = (men: OfficialRecord[], by: number): void => {
  for (const official of men) gain(official, 'graft', by, 95)
}
function executeWei(): void {
  const him = wei()
  if (him) die(him, '伏诛')
}
function banishWei(pos: string, loyaltyLost = 0): void {
  const him = wei()
  if (!him) return
  const loyalty = him.loyalty ?? 38
  jail(him, '浊乱朝政')
  Object.assign(him, { pos, loyalty: Math.max(0, loyalty - loyaltyLost) })
}
function accuseOne(): void {
  const accused = free().filter((official) => ['浙党', '阉余'].includes(partyOf(official)))
  if (!accused.length) return
  const official = pick(accused)
  jail(official, '列名逆案')
  S.log.push(`${official.name}为言官所劾，下诏狱`)
}

export const WAVES: readonly Wave[] = [
  {
    key: 'kill2',
    path: 'kill',
    after: 8,
    tag: '都察院 · 党祸',
    title: '逆案清算 · 余波蔓延',
    body: '逆案名册初送时三百页，昨夜添到四百。添的有三人彼此举发，恰好空出三个缺。又有一人列名，因他给魏忠贤的生祠捐过一方砖；祠早拆了，那方砖，如今铺在举发他的御史家院里。臣请旨：此册写到哪一页为止？',
    answers: [
      {
        t: '诏定逆案，余皆不问',
        hint: '党争烈度-4、东林-3——息事宁人，东林扼腕',
        change: { partyHeat: -4 },
        also: () => {
          S.flags.nianAn = 1
          for (const official of living()) if (partyOf(official) === '东林') loss(official, 'loyalty', 3)
        },
        log: '诏定逆案，余皆不问',
        said: '名册捆进了内库。当晚京城卖旧砖的，比往日多。',
        ms: 4200,
      },
      {
        t: '许其穷治，除恶务尽',
        hint: '党争烈度+5、文官-3——弹章四起，异党一员被劾下狱',
        change: { partyHeat: 5, wenguan: -3 },
        also() {
          S.flags.nianAn = 1
          accuseOne()
        },
        log: '穷治阉余，朝局愈激',
        said: '一夜收弹章四十封，内阁向礼部借了两只筐。',
        ms: 4200,
      },
    ],
  },
  {
    key: 'kill3',
    path: 'kill',
    after: 12,
    tag: '户部 · 饷匮',
    title: '催饷无人 · 边镇积欠',
    body: '从前辽饷迟了，魏忠贤骂一声，各省半月解到。如今部里发咨文，客客气气，已是第七道。某省回文说银已起运，走了五个月；臣派人沿路去迎，在苏州一家当铺里迎着了。太仓先垫二十五万两，仍不够。登基那夜，辽东军中问过一句：往后谁去骂？臣今日替他们再问一遍。',
    change: { treasury: -25, army: -3 },
    answers: [
      {
        t: '设督饷司，遣文臣专催',
        hint: '国库-10 立饷司——此后每季辽饷+2万，文官+2',
        price: 10,
        change: { wenguan: 2 },
        also: () => {
          S.flags.duXiangSi = 1
        },
        log: '设督饷司，文臣专催辽饷',
        said: '新司头一件公文，催的是自家的桌椅。第二件，辽饷到了。',
        ms: 4200,
      },
      {
        t: '严旨切责各省，限期完欠',
        hint: '皇威+2、士绅-3——限期催科，地方叫苦',
        change: { authority: 2, gentry: -3 },
        log: '严旨催饷，限期完欠',
        said: '银如期到了。押银的差役说，他们村今年过年，没有听见鸡叫。',
        ms: 4200,
      },
      {
        t: '边镇且苦一苦',
        hint: '军心-4——关宁闻之，怨气冲天',
        change: { army: -4 },
        log: '辽饷积欠，边军怨嗟',
        said: '关宁的回奏少盖了一方印。送奏的人说，印押在米铺里。',
        ms: 4600,
      },
    ],
  },
  {
    key: 'kill5',
    path: 'kill',
    after: 20,
    tag: '司礼监 · 内廷',
    title: '内廷萧索 · 耳目渐弛',
    body: '东厂番子照旧夜夜有报，近来报的多是天气。奴婢去点名，缺了几个，都在外头替人看门。门里住着谁、夜里来过谁，他们比当差时还清楚。上月有人把揭帖贴上午门，头一个看见的，是卖炊饼的。皇爷，这副耳目，还要不要？',
    change: { intel: -6, eunuch: -5 },
    answers: [
      {
        t: '重建厂卫，简选内臣',
        hint: '国库-8、厂卫+8、文官-2——耳目复振，外廷侧目',
        price: 8,
        change: { intel: 8, wenguan: -2 },
        log: '重建厂卫，简选内臣',
        said: '新番子当日就有密报：厂里那口井，十年没有淘过了。',
        ms: 4200,
      },
      {
        t: '内廷萧索，亦足清心',
        hint: '后宫+3——无内侍窃权之患',
        change: { harem: 3 },
        log: '内廷萧索，听之',
        said: '宫里夜静。值夜的老宫人说，入宫这些年，头一回听见二更的漏声。',
        ms: 4200,
      },
    ],
  },
  {
    key: 'press2',
    path: 'press',
    after: 8,
    tag: '东厂 · 密报',
    title: '阉余窃发 · 暗结宫闱',
    body: '魏忠贤交了厂印，每日在私宅种菜。送菜的小火者一天进宫三趟，菜不见多，筐越来越沉。奴婢掀过一回，底下是一双新靴，靴筒里塞着各宫近侍的名单，人人名下记着尺寸。量的是银子。皇爷，这菜，还收不收？',
    without:
      '魏忠贤私宅的门封了，菜园没有封。送菜的小火者照旧一天进宫三趟，菜不见多，筐越来越沉。奴婢掀过一回，底下是一双新靴，靴筒里塞着各宫近侍的名单，人人名下记着尺寸。量的是银子。皇爷，这菜，还收不收？',
    change: { partyHeat: 4 },
    also: () => {
      corrupt(living().filter(isEunuch), 8)
      return '宦官贪墨+8'
    },
    answers: [
      {
        t: '再夺其司礼之任，圈禁凤阳',
        hint: '宦官-6、其人忠-15——或激其变，但绝其根',
        change: { eunuch: -6, partyHeat: -2 },
        also: () => banishWei('圈禁凤阳（高墙）', 15),
        log: '魏忠贤圈禁凤阳',
        said: '他出京那日，送行的轿子排到卢沟桥。没有一顶掀过帘子。',
        without: {
          t: '尽逐其旧人，圈禁凤阳',
          hint: '宦官-6——或激其变，但绝其根',
          log: '阉余旧人圈禁凤阳',
          said: '他们出京那日，送行的轿子排到卢沟桥。没有一顶掀过帘子。',
        },
        ms: 4600,
      },
      {
        t: '姑容之，再看一年',
        hint: '百官贪墨+3——养虎之患，且观之',
        also: () => corrupt(free(), 3),
        log: '阉余窃发，姑容之',
        said: '菜照旧送进来。这一回，筐底多了一双靴子，是陛下的尺寸。',
        ms: 4200,
      },
    ],
  },
  {
    key: 'press3',
    path: 'press',
    after: 12,
    needsWei: true,
    tag: '都察院 · 风闻',
    title: '禁中语泄 · 物议汹汹',
    body: '陛下初九夜里在暖阁说的话，初十一早，崇文门外的说书人已讲到第二回。陛下中间咳过一声，他也在原处咳。臣等拿他来问，底本用的是司礼监的纸。那夜在旁添炭的，是魏忠贤的旧人。臣请问：此人，还要留到第几回？',
    change: { authority: -4 },
    also: () => {
      const shaken = free().filter((official) => official.id !== 'wei' && !isEunuch(official))
      if (!shaken.length) return ''
      const official = pick(shaken)
      loss(official, 'loyalty', 5)
      return `${official.name}忠-5`
    },
    answers: [
      {
        t: '此獠不除，终为腹心之患——诛',
        hint: '转为诛魏之局：宦官-8、文官+4、厂卫-4、党争+3',
        change: { eunuch: -8, wenguan: 4, intel: -4, partyHeat: 3 },
        also: executeWei,
        log: '魏忠贤伏诛',
        said: '行刑那日，崇文门外改讲《三国》。听书的少了一半。',
        ms: 4600,
      },
      {
        t: '无实据，留之仍用其力',
        hint: '百官贪墨+5、皇威-2——满朝寒心',
        change: { authority: -2 },
        also: () => corrupt(free(), 5),
        log: '魏忠贤留用如故',
        said: '他进来谢恩，低头咳了一声。殿上的人，都想起了那个说书的。',
        ms: 4600,
      },
    ],
  },
  {
    key: 'press5',
    path: 'press',
    after: 20,
    needsWei: true,
    tag: '内阁 · 密揭',
    title: '养痈成患 · 半朝其党',
    body: '上月票拟一道恩旨，还没有发抄，外省谢恩的本已到京，谢的是魏忠贤。臣暗数过：他告病那日，站班一百四十人，有六十一人跟着告病。药方相同，抓药的铺子也相同。臣斗胆请旨：这个病，是治，还是养？',
    change: { partyHeat: 6, wenguan: -4 },
    answers: [
      {
        t: '痛下决心，穷治其党',
        hint: '诛魏：文官+6、国库-15（朝政震荡）、党争+5、厂卫+3',
        change: { wenguan: 6, treasury: -15, partyHeat: 5, intel: 3 },
        also: executeWei,
        log: '穷治魏党，魏忠贤伏诛',
        said: '诏下当日，六十一人的病，一齐好了。',
        ms: 4600,
      },
      {
        t: '社稷为重，且忍且防',
        hint: '皇威-3、百官贪墨+4——此患日深',
        change: { authority: -3 },
        also: () => corrupt(free(), 4),
        log: '魏患日深，隐忍不发',
        said: '太医院奏，近来，那味药又涨了价。',
        ms: 5200,
      },
    ],
  },
  {
    key: 'keep2',
    path: 'keep',
    after: 8,
    tag: '户科 · 核账',
    title: '浊流满地 · 岁入暗漏',
    body: '臣核去岁解京银，每鞘千两，实重九百六十。问库官，说是「九千岁旧例」。问旧例写在何处，他领臣去看：墙上一枚钉子，匾早摘了。银鞘打钉子底下过，一鞘少四十两。一年算来，太仓漏去十六万两。此事，陛下可知道？',
    also: () => {
      corrupt(free(), 4)
      S.flags.weiLeak = 1
      return '百官贪墨+4 · 太仓每季暗漏4万'
    },
    answers: [
      {
        t: '知道了',
        hint: '渗漏之患已记——欲止之，终须处置其人',
        without: { hint: '渗漏之患已记——其人已去，旧例一时未去' },
        log: '浊流满地，岁入暗漏',
        said: '给事中捧着这三个字回去，在灯下看了很久。',
        ms: 3600,
      },
    ],
  },
  {
    key: 'keep3',
    path: 'keep',
    after: 12,
    tag: '国子监 · 清议',
    title: '清议沸腾 · 士子谤议',
    body: '先朝有监生请以魏忠贤配祀孔子，牌位刻好了，一直收在库里。昨日诸生把它抬到殿前，不骂，也不砸，只问祭酒：今年丁祭，猪头分他几斤？围看的百姓笑了一条街。臣管得住学生，管不住笑。敢问陛下，如何了局？',
    change: { wenguan: -6, people: -3 },
    answers: [
      {
        t: '终诛魏忠贤，以谢天下',
        posthumous: { t: '追戮魏忠贤，以谢天下', log: '清议沸腾，追戮魏忠贤' },
        hint: '文官+8、民心+5、宦官-10、党争+5——迟来的雷霆',
        change: { wenguan: 8, people: 5, eunuch: -10, partyHeat: 5 },
        also: () => {
          executeWei()
          delete S.flags.weiLeak
        },
        log: '清议沸腾，终诛魏忠贤',
        said: '诸生劈了那块牌位煮粥。都说是好木头，耐烧。',
        ms: 5200,
      },
      {
        t: '清议徒乱人意，不听',
        hint: '百官贪墨+3、文官-3——谤议自息，患根仍在',
        without: { hint: '百官贪墨+3、文官-3——谤议自息' },
        change: { wenguan: -3 },
        also: () => corrupt(free(), 3),
        log: '清议沸腾，不听',
        said: '监里安静了。丁祭那日，猪头少了一只，没有人问。',
        ms: 4600,
      },
    ],
  },
  {
    key: 'keep5',
    path: 'keep',
    after: 20,
    needsWei: true,
    tag: '锦衣卫 · 密奏',
    title: '尾大不掉 · 厂卫半入其手',
    body: '臣奉旨暗查魏忠贤，派出十二人，十二份回报一字不差，都说他勤慎。换了十二人，回报里多夸了臣一句。昨日臣自己去，他留臣吃茶，把臣袖中这道密奏背了一遍，还指出一个错字。臣已改过。陛下，锦衣卫明日，该听谁的？',
    change: { authority: -6, partyHeat: 4 },
    answers: [
      {
        t: '收其厂柄，贬谪出京',
        hint: '宦官-8、厂卫-4——断腕之计，迟而犹可',
        change: { eunuch: -8, intel: -4 },
        also: () => {
          banishWei('贬谪凤阳（守陵）')
          delete S.flags.weiLeak
        },
        log: '收魏忠贤厂柄，贬谪凤阳',
        said: '他走时把那套茶具留在卫里。至今没有人敢洗。',
        ms: 4600,
      },
      {
        t: '已骑虎背，只能信他',
        hint: '皇威-4、百官贪墨+5——此局愈陷愈深',
        change: { authority: -4 },
        also: () => corrupt(free(), 5),
        log: '魏忠贤之势，尾大不掉',
        said: '次日各处密报送到，错字都错在同一个地方。',
        ms: 5200,
      },
    ],
  },
]

declare module '../../../../core/state' {
  interface Flags {
    /** the treasury leaks every quarter; an office sees to the army's pay */
    weiLeak: 1
    duXiangSi: 1
  }
}
