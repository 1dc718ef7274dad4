/** what becomes of him: the state's `wei` after the decision */
export type WeiFate = 'dead' | 'pressed' | 'kept'

export interface WeiReport {
  who: string
  text: string
}
export interface WeiChoice {
  id: 'kill' | 'press' | 'keep'
  text: string
  hint: string
  effect: { wenguan: number; people?: number; eunuch: number; army: number }
  wei: WeiFate
  /** the notice after the decision */
  outcome: string
}

export const WEI_OPENING = '登基头一夜，朕向巡夜的内侍借剑来看，看完没有还。如今剑在案上，魏忠贤在殿外。'

export const WEI_REPORTS: readonly WeiReport[] = [
  {
    who: '文官·都察院',
    text: '杨涟等六人走进诏狱，抬着出来。家人领尸，要先付饭钱。收条臣带来了。',
  },
  {
    who: '东林·内阁中书',
    text: '四十座生祠，出钱的都是在任的官。先收他的权，再问他的党。别叫他们同一夜睡不着。',
  },
  {
    who: '军门·辽东军中报',
    text: '弟兄们不问他是忠是奸。户部拖饷，从前他骂一声就发。往后谁去骂？',
  },
  {
    who: '宦官·曹化淳密奏',
    text: '外头传先帝遗言「忠贤可用」。奴婢那夜添灯，听见后头还有两个字。他的账本，奴婢也收着。',
  },
]

export const WEI_CLOSING = '殿外一点声响也没有。他在数朕翻了几页。'

export const WEI_CHOICES: readonly WeiChoice[] = [
  {
    id: 'kill',
    text: '雷霆手段：贬谪凤阳，密令逮治',
    hint: '城里鞭炮没有停过。厂卫的眼线散了，旧账也翻开了。',
    effect: { wenguan: 12, people: 8, eunuch: -15, army: -5 },
    wei: 'dead',
    outcome: '行至阜城，有人在店外唱了一夜小曲。天亮时，魏忠贤已悬在梁上。',
  },
  {
    id: 'press',
    text: '敲打驯服：夺其东厂，留其催饷',
    hint: '东厂的印收回，催饷的嘴留下。他记得是谁收的。',
    effect: { wenguan: 4, eunuch: -6, army: 3 },
    wei: 'pressed',
    outcome: '魏忠贤双手捧上东厂的印，抬头看了陛下一眼。那一眼，陛下没有读懂。',
  },
  {
    id: 'keep',
    text: '隐忍安抚：一切照旧，徐图后计',
    hint: '他谢恩的声音很响。满朝都听见了，也都学会了。',
    effect: { wenguan: -8, people: -5, eunuch: 10, army: 5 },
    wei: 'kept',
    outcome: '旨下：一切照旧。几位老臣闭上眼睛，再睁开时，只看自己的靴尖。',
  },
]

const WEI_LIFE = '直隶肃宁人，生于隆庆二年（1568）。少时输尽家产，自阉入宫。不识字，听人报过一遍姓名便不再忘。天启中代批红本，内外称九千岁。'

/** He stays at court unless he is killed; the dossier tells his life. */
export const WEI_BIO: Readonly<Record<'press' | 'keep', string>> = {
  press: `${WEI_LIFE}新君收其东厂印，留司礼监。交印次日，五更仍候于宫门。`,
  keep: `${WEI_LIFE}新君即位，仍付以东厂。`,
}

/** The old servant's counsel after the decision: a word before it, then his five pieces of advice. */
export const COUNSEL_OPENING = '老奴在宫里扫了四十年地，伺候过三位万岁。会的不多，先说一句。'
export const COUNSEL: readonly string[] = [
  '趁年景还过得去，银子和粮食多存些。老奴进过空仓，里头说话有回声。',
  '赈济别省，陕西尤其别省。饿了三天的人，道理是听不见的。',
  '加派来钱快。只是民心好比这件旧袄，洗一水，薄一层。',
  '厂卫要养着，绳子要攥着。没有它，皇爷是聋子；由着它，谁也不敢开口，皇爷还是聋子。',
  '乏了，就照内阁拟的批，不丢人。内阁什么都拟得出来，拟不出第二个皇爷。',
]
