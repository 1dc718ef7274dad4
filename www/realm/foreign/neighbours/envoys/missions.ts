import type { Change } from '../../../../core/effects'
import { damped } from '../../../../core/reign/talents'
import type { Power } from '../powers/table'

// The great missions of a reign, in the order in which the war office shows them. Each is sent once.

export interface DiplomaticMission {
  id: string
  name: string
  /** the land to which it goes, as long as it has a ruler of its own */
  to?: Power | '琉球'
  /** the province through which it goes, or for which it speaks */
  by?: string
  cost: number
  /** the earliest year; then what the foreign lands must think of us, and how far the sea must be open */
  year: number
  foreignMin?: number
  sea?: number
  /** its conditions in words, and its effects */
  need: string
  fx: string
  effect: Pick<Change, 'foreign' | 'people' | 'army' | 'treasury' | 'intel' | 'fanbu'> & { enemyRate?: number }
  /** a yield of every quarter from then on */
  passive?: 'annamTribute' | 'maMarket'
  provUnrest?: { name: string; down: number }
  desc: string
  done: string
}

/** what of it comes in on the level of this reign */
const ofSilver = (silver: number): string => '零一二三'[damped(silver, 1)]!

export const DIPLO_ACTS: readonly DiplomaticMission[] = [
  {
    id: 'liuchiu',
    name: '琉球宣慰',
    to: '琉球',
    cost: 8,
    year: 1628,
    need: '登基后方可',
    fx: '外夷+5 · 民心+2',
    effect: { foreign: 5, people: 2 },
    desc: '琉球世子袭位多年，冠服仍是借先王的。遣使赍皮弁冠服往那霸宣慰，好叫福州来的贡船知道，大明还记得这个尺寸。',
    done: '册使登岸那日，萨摩的官都下了乡。世子试冠，略大，王母当场添了一层衬里，说他还会长。',
  },
  {
    id: 'annam',
    name: '安南册封',
    to: '安南',
    cost: 12,
    year: 1629,
    foreignMin: 35,
    need: '须崇祯三年后 · 外夷≥35',
    get fx() {
      return `外夷+5 · 此后每季岁贡入库${ofSilver(2)}万两`
    },
    effect: { foreign: 5 },
    passive: 'annamTribute',
    desc: '黎氏求封，郑氏求黎氏受封，阮氏求别封得太快。册封使带一方印去，请他们先把历年欠下的贡银算清。',
    done: '黎王北面受印，郑家的人替他捧盒。贡银按季起解，头一批成色极好，银锭底下还刻着阮家的字号。',
  },
  {
    id: 'miandian',
    by: '云南',
    name: '缅甸抚谕',
    to: '缅甸',
    cost: 12,
    year: 1629,
    foreignMin: 32,
    need: '须崇祯三年后 · 外夷≥32',
    fx: '外夷+4 · 云南民怨稍平',
    effect: { foreign: 4 },
    provUnrest: { name: '云南', down: 8 },
    desc: '缅兵常到边上收土司的牛，土司转头便向寨民多收一头。遣使至阿瓦申明旧界，先说牛，后说地。',
    done: '缅人认下旧界，送还水牛六百头。腾越寨民牵牛时多牵了两头，土司说，那是利钱。',
  },
  {
    id: 'nihon',
    name: '日本通商',
    to: '日本',
    cost: 8,
    year: 1630,
    foreignMin: 40,
    sea: 2,
    need: '正式开海 · 外夷≥40 · 崇祯四年后',
    fx: '国库+18（白银内流） · 外夷+3',
    effect: { treasury: 18, foreign: 3 },
    desc: '唐船年年去长崎，朝廷年年不知道。给船主发一纸正经文引，让他们回来时也从正门进，把该过秤的银子过一过秤。',
    done: '十一条船一同回港，银子过秤十八万两。老船主头一回走正门，在门槛上绊了一跤，说从前没见过这东西。',
  },
  {
    id: 'khalka',
    by: '京师(北直隶)',
    name: '漠北市马',
    to: '喀尔喀蒙古',
    cost: 8,
    year: 1628,
    need: '须崇祯二年后',
    fx: '军心+3 · 厂卫+2（塞外耳目）',
    effect: { army: 3, intel: 2 },
    desc: '边军的马，多半比兵还老。遣人带布匹出塞，到喀尔喀挑三百匹好的，顺便看看别家的使者住在谁家帐里。',
    done: '三百匹马进了宣府，头一晚踢塌马棚两间，营里人人高兴。随队的马夫少了一个，他留在漠北学放羊，每季寄一回信。',
  },
  {
    id: 'chabuer',
    by: '京师(北直隶)',
    name: '宣谕察哈尔',
    to: '察哈尔部',
    cost: 10,
    year: 1628,
    foreignMin: 30,
    need: '须崇祯二年后 · 外夷≥30',
    fx: '藩部+6 · 厂卫+2（察哈尔动静）',
    effect: { fanbu: 6, intel: 2 },
    desc: '察哈尔要旧赏，旧赏的账却在三个衙门手里，数目各不相同。派一个带着总账的人去，当面念给他们听，念到哪里给到哪里。',
    done: '账念了两日，察哈尔人只改过一处，改少了。散席时各部首领都留下名字，连谁没有来，也替使者写上了。',
  },
  {
    id: 'mashi',
    by: '京师(北直隶)',
    name: '张家口马市',
    cost: 14,
    year: 1630,
    foreignMin: 38,
    need: '须崇祯四年后 · 外夷≥38',
    get fx() {
      return `藩部+8 · 此后每季马税入库${ofSilver(3)}万两`
    },
    effect: { fanbu: 8 },
    passive: 'maMarket',
    desc: '张家口的马市开在八家商号的后院，税也收在那里。朝廷出钱在堡外筑一座市圈，四面开门，门上各设一杆官秤。',
    done: '开市头一日，牧人先把自己称了一遍，个个大笑。八家商号派人来道贺，贺完数了数门，问能不能少开一个。',
  },
  {
    id: 'xianluo',
    name: '暹罗入贡',
    to: '暹罗',
    cost: 8,
    year: 1631,
    foreignMin: 42,
    sea: 2,
    need: '正式开海 · 崇祯五年后 · 外夷≥42',
    fx: '国库+10（香药犀象） · 外夷+3',
    effect: { treasury: 10, foreign: 3 },
    desc: '暹罗贡船年年在广州外洋候风，候着候着，香药便在海上卖完了。遣使去阿瑜陀耶约定船期，再派水师接进港来。',
    done: '苏木、胡椒、象牙一样不少，折银十万两。随船来了一头小象，贡单上没有它，船工说是自己跟上来的。',
  },
  {
    id: 'aomen',
    name: '澳门宣谕',
    cost: 8,
    year: 1628,
    foreignMin: 28,
    need: '须崇祯二年后 · 外夷≥28',
    fx: '外夷+4 · 厂卫+3（泰西闻见）',
    effect: { foreign: 4, intel: 3 },
    desc: '濠镜澳的佛郎机人年年交五百两地租，墙也年年高一尺。遣官去宣谕，墙到此为止，再借几个会画海图的人说说外洋的事。',
    done: '澳人当着使者拆下墙头一层砖，砌成一张石桌，请他坐着看图。图上大明画得很小，他们连夜重画了一张。',
  },
  {
    id: 'haixi',
    name: '招抚海西女真',
    to: '后金',
    cost: 15,
    year: 1630,
    foreignMin: 36,
    need: '须崇祯四年后 · 外夷≥36',
    fx: '藩部+4 · 建州稍孤（敌势-3%）',
    effect: { fanbu: 4, enemyRate: -0.03 },
    desc: '叶赫、乌拉诸部被编进八旗，祖坟仍在海西。使者扮作贩参客，带去嘉靖年间发给他们的敕书底簿，上头有各家祖父的名字。',
    done: '有七家人夜里来认字，认出祖父便哭。他们没有跟着走，只是从此各家的马，点兵时总要跛上几匹。',
  },
  {
    id: 'wusizang',
    name: '乌思藏请封',
    to: '乌思藏',
    cost: 10,
    year: 1629,
    need: '须崇祯三年后',
    fx: '外夷+3 · 民心+2',
    effect: { foreign: 3, people: 2 },
    desc: '藏地来了五拨请封的僧人，求的是同一个法王号。礼部拟了五个字数相同、意思不同的封号，请使者送去，不许他们当场互相看。',
    done: '五家都受了封，都说自己的最好。回礼的铜佛一路进京，沿途百姓出来看热闹，那几日路边卖饼的都发了财。',
  },
  {
    id: 'tusi',
    by: '贵州',
    name: '西南宣威',
    cost: 8,
    year: 1628,
    need: '须崇祯二年后',
    fx: '外夷+2 · 贵州民怨稍平',
    effect: { foreign: 2 },
    provUnrest: { name: '贵州', down: 8 },
    desc: '水西打了这些年，贵州的土司都把粮藏进山洞，汉民也跟着藏。遣一员文官带旧铁券遍走各寨，念一家的功，免一家的罪。',
    done: '铁券锈得认不出字，使者全凭背诵，竟背对了三十七家。有一家他背错了，寨主听着比真的体面，没有作声。',
  },
]
