import { eraTextYear } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { int, pick } from '../../../core/random'
import { isHeld } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { southernScenario } from '../../../core/reign/south'
import { flagsHold } from '../../../core/saves/check'
import { number } from '../../../core/saves/shapes'
import { type Answer, raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, own, S } from '../../../core/state'
import { inTurn } from '../../../core/wordings'
import { moveLoyalty } from '../../../officials/register/hearts'
import { SEA_LORD, seaLord, zhengInMin } from '../../../officials/register/sea-lord'
import { plainName } from '../../../realm/map/names'
import { isBehind } from '../../../realm/map/spoken-of'
import { isSeat } from '../../../southern/seat'

// What the capital reads at New Year: a few lines that are true enough, and how high the sea lord's house holds its head.

const up = (effect: string): string => `<span class="up">（${effect}）</span>`
const down = (effect: string): string => `<span class="down">（${effect}）</span>`

/** Several a kind, for it comes every year: {地} is the place, and at the end stands what it moves. */
const LINES: Readonly<Record<string, readonly [effect: string, ...lines: string[]]>> = {
  disaster: [
    down('民心-1'),
    '童谣自{地}传到京城：「田禾尽，卖儿换升斗。」——灾情是真，民心是账。',
    '{地}来的挑夫不肯讲家里事，只问京里用不用人。小报照他的口音，学了一句。',
    '有人在城门口听见{地}的小曲，词换过了，原先唱的是丰年。',
    '小报说{地}今年不贴春联：红纸拿去换了盐。',
    '{地}逃来一位塾师，在桥头代写家信。写了三日，没有一封寄回{地}。',
  ],
  poor: [
    '',
    '户部胥吏私下议论：「太仓这点银子，过年关的俸饷都难。」——加派之说，已在坊间悄悄起了头。',
    '小报说，太仓扫库，扫出一枚永乐钱，堂官们传着看了一圈。',
    '坊间算过一笔账：京官若折米领俸，今年该领到的是米袋。',
    '银铺关得早。掌柜说，等着户部来问价的，比来卖的还急。',
  ],
  rich: [
    up('民心+1'),
    '小报夸耀：太仓充盈，部里的灯油都添足了——商贾传言：朝廷今年是舍得花钱的气象。',
    '灯市多开两夜。卖糖人的说，今年孩子敢要大的。',
    '通州码头解银的车排到桥头，看热闹的替他们数，数到一半便不数了，心里踏实。',
    '当铺年前赎当的多，新当的少。柜上的朝奉，头一回站着过年。',
    '小报登了米价，登完没有话说，只好又登一遍。',
  ],
  war: [
    '',
    '书肆新出话本《大帅西征记》，说得有鼻子有眼——京师百姓日日追问：王师到底打到哪了？',
    '卖舆图的生意好。买主指着图问前锋在哪，掌柜说，添两文，给您点个红点。',
    '有个老妇天天到兵部门口坐一坐，不问胜负，只看有没有人穿着她纳的鞋回来。',
    '说书人讲到两军对阵，收了场。听的人不走，说今日非打完不可。',
  ],
  quarrel: [
    '',
    '小报连载「某尚书与某侍郎的同年旧怨」，绘声绘色——满朝都猜得出是谁，弹章怕是要跟着来了。',
    '两位大老在酒楼隔壁而坐，各骂各的。跑堂的来回传菜，听全了。',
    '同一块寿匾，东城说是某公送的，西城说是某公退的。匾还在漆匠铺里。',
    '轿夫之间也不说话了，停轿都隔着一道门。',
  ],
  awe: [
    up('文官+1'),
    '说书人拍案：「当今万岁爷，那是真的管事！」——皇威所及，闾巷称颂。',
    '衙门口的石狮子旁，今年没有人赌钱。有人说是天冷，天并不冷。',
    '小报说，各部的灯熄得晚了。灯油铺的掌柜也说是真的。',
    '巡街御史走过，摊贩没有收摊。他买了个烧饼，付了钱。',
  ],
  drill: [
    '',
    '京营操演的炮声传到琉璃厂，小儿拍掌叫好——坊间说：九边的军爷，今年像个人样了。',
    '营兵进城吃面，给了钱，还把碗送回来。面铺的人说了半个月。',
    '校场边卖瓜子的改了行，说如今操练好看，没有人嗑得下去。',
    '有个老兵把卖掉的腰刀赎了回来，贵了二钱，他没有还价。',
  ],
  sea: [
    up('国库+3'),
    '海市兴旺，郑氏旗号行于闽海——商舶称其护海有功，岁献海利三万入太仓。',
    '京里时兴番布的衣领，说是郑家船上来的。郑家另献海利三万，入了太仓。',
    '闽商过年，先敬妈祖，再敬郑字旗。海利三万，随年礼一道解京。',
  ],
  quiet: [
    '',
    '小报今年无甚可说——只编排了老国公家的猫又上房了。',
    '无事可写，小报印了一页空白，请看官自己画。卖得比往日快。',
    '今年的小报改登菜谱。头一道白菜，第二道还是白菜，换了个名字。',
  ],
}
function told(kind: string, place: string): string {
  const [effect, ...lines] = own(LINES, kind) ?? LINES.quiet!
  return inTurn(heardHere(lines), '', 4).replace(/{地}/g, plainName(place)) + effect
}
/** In Nanjing nobody sells news of the streets that were left behind. */
const heardHere = (told: readonly string[]): readonly string[] => told.filter((line) => !isBehind(line))
const PAPERS = [
  '新岁伊始，京师书肆的小报又换了新帖——三分真、七分假，可那三分真里，有邸报上不写的东西：',
  '小报是内侍买菜时夹带进来的，油渍正好盖住了年月：',
  '新年头一张小报，书肆门前排着队。排在当中的那位，袖口露出一角官服：',
  '小报涨了一文，掌柜说纸贵。今年写的是：',
  '守岁的内侍围着一盏灯念小报，见皇爷来了，都站起来，没有藏：',
]
const SHOWN = 3

export function askGossip(): boolean {
  if (S.quarter !== 1 || S.dead || southernScenario() || (S.flags._gossipY ?? 0) >= S.year) return false
  S.flags._gossipY = S.year
  return raise('new-year-gossip', ...gossip())
}

/** What is told this year; telling it moves the realm a little. */
function gossip(): string[] {
  const told: string[] = []
  const tell = (line: string, moves: Parameters<typeof change>[0] = {}): void => {
    told.push(line)
    change(moves)
  }
  const stricken = Object.keys(S.provinces).filter(
    (name) => !isSeat(name) && isHeld(S.provinces[name]) && reported(name, S.provinces[name]!).disaster,
  )
  if (stricken.length) tell(`disaster ${pick(stricken)}`, { people: -1 })
  if (S.treasury < 40) tell('poor')
  else if (S.treasury >= 150) tell('rich', { people: 1 })
  if (S.expedition) tell('war')
  if (S.partyHeat >= 50) tell('quarrel')
  if (S.authority >= 80) tell('awe', { wenguan: 1 })
  if (S.army >= 70) tell('drill')
  const open = S.seaOpen >= 2
  const ambition = drift(open)
  // a pirate pays no dues, and gets no plaque; nor does a prisoner
  const loyal = !S.flags.zhengOutlaw && !S.officials.some(({ id, jailed }) => id === SEA_LORD && jailed)
  const feared = loyal && ambition >= FEARED
  if (loyal && !feared && ambition >= 25 && open) tell('sea', { treasury: 3 })
  if (!told.length && !feared) tell('quiet')
  return [feared ? 'feared' : '', ...told.slice(0, SHOWN)]
}

function scene(feared: string, ...lines: string[]): Scene {
  const news = lines.map((line) => {
    const [kind = '', place = ''] = line.split(' ')
    return `◆ ${told(kind, place)}`
  })
  return {
    tag: '邸报 · 岁首小报',
    title: `岁首小报 · ${eraTextYear(S.year)}`,
    body: [inTurn(heardHere(PAPERS), '', 4), ...news, ...(feared ? ['<b>海上传闻</b>', `郑氏船头日大——${deeds()}`, meter()] : [])].join('\n'),
    answers: feared ? atSea() : [{ t: '知道了' }],
  }
}
scenes({ 'new-year-gossip': scene })

// ---- the sea lord's house

const FEARED = 55
const ambitionNow = (): number => S.flags._zxAmb ?? 26
/** It grows with the trade; its lord is a pledge while he serves away from his ships. */
function drift(open: boolean): number {
  S.flags._zxAmb = ambitionNow()
  if (open) gain(S.flags, '_zxAmb', 3 + int(0, 3))
  if (seaLord() && !S.flags.zhengOutlaw && !zhengInMin()) loss(S.flags, '_zxAmb', 5)
  return ambitionNow()
}
const PROUD = [
  '凡过闽海之舶，渐渐都要看郑家旗号行事了。',
  // 问路 · 客商问市舶司在哪边 · 挑夫带他去了郑家
  '有客商登岸，问市舶司在哪边，挑夫先把他带到了郑家门口。',
  // 官船落帆 · 说是风大 · 岸上的旗没有动
  '郑家船队过港，官船先落了帆，说是风大。岸上的旗一动不动。',
]
const OVERBEARING = [
  '私收「报水」之银已成海上规矩，商舶不纳钱不得过；市舶司的税，倒有一半进了郑家的船。',
  // 新旗 · 市舶司请换旗 · 洋商只认郑家那一面
  '私收「报水」，不纳钱的船出不了港。市舶司上文请换新旗：旧旗挂出去，洋商不认，只认郑家那一面。',
]
const deeds = (): string => inTurn(ambitionNow() >= 80 ? OVERBEARING : PROUD, '', 4)
const meter = (): string =>
  `<small>郑氏野心 <b>${Math.round(ambitionNow())}</b>/100——海市愈兴则愈骄；纵之，则海上门户渐成私家之业；制之，则恐失海上长城。</small>`

const atSea = (): Answer[] => [
  {
    t: '遣使笼络，赐匾嘉其护海之功',
    hint: '内帑-4 · 郑氏献海利+4万 · 野心-12',
    why: S.neichu < 4 && '内帑不足四万。',
    change: { neichu: -4, treasury: 4 },
    also: () => loss(S.flags, '_zxAmb', 12),
    log: '笼络郑氏',
    said: '钦赐「海上长城」匾额——郑氏拜恩，献海利四万入太仓。船头虽大，尚知有君。',
    ms: 4600,
  },
  {
    t: '敕责市舶司严查「报水」私征',
    hint: '须皇威≥55 · 皇威+1 · 野心-15 · 外夷-1',
    why: S.authority < 55 && '皇威未足（须≥55），海上传檄无人畏——徒惹人笑。',
    change: { authority: 1, foreign: -1 },
    also() {
      loss(S.flags, '_zxAmb', 15)
      const lord = seaLord()
      if (lord) moveLoyalty(lord, -5)
    },
    log: '敲打郑氏',
    said: '敕下市舶司严查私征——郑氏闻旨，敛迹谢罪：「臣只知护海，不知报水为何物。」敛是敛了，心里服不服，天知道。',
    ms: 5000,
  },
  {
    t: '睁一眼闭一眼，分润其利',
    hint: '太仓+6 · 野心+8 · 外夷-1——养痈之患',
    change: { treasury: 6, foreign: -1 },
    also: () => gain(S.flags, '_zxAmb', 8),
    log: '纵容郑氏分润',
    said: '郑家「孝敬」的银子悄悄入了库——拿人手短。海上规矩，从此朝廷说了不算一半了。',
    ms: 4600,
  },
]

flagsHold({ _gossipY: number, _zxAmb: number })
declare module '../../../core/state' {
  interface Flags {
    /** the year of the last gossip */
    _gossipY: number
    /** how far the sea lord's house has come to see the sea as its own, 0 to 100 */
    _zxAmb: number
  }
}
