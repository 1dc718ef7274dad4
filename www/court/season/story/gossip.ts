import { change } from '../../../core/effects'
import { int, pick } from '../../../core/random'
import { isHeld } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { southernScenario } from '../../../core/reign/south'
import { flagsHold } from '../../../core/saves/check'
import { number } from '../../../core/saves/shapes'
import { type Answer, raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { moveLoyalty } from '../../../officials/register/hearts'
import { seaLord, zhengInMin } from '../../../officials/register/sea-lord'
import { plainName } from '../../../realm/map/names'

// What the capital reads at New Year: a few lines that are true enough, and how high the sea lord's house holds its head.

const up = (effect: string): string => `<span class="up">（${effect}）</span>`
const down = (effect: string): string => `<span class="down">（${effect}）</span>`

const LINES: Readonly<Record<string, (place: string) => string>> = {
  disaster: (place) => `童谣自${plainName(place)}传到京城：「田禾尽，卖儿换升斗。」——灾情是真，民心是账。${down('民心-1')}`,
  poor: () => '户部胥吏私下议论：「太仓这点银子，过年关的俸饷都难。」——加派之说，已在坊间悄悄起了头。',
  rich: () => `小报夸耀：太仓充盈，京师米价都稳了三分——商贾传言：朝廷今年是舍得花钱的气象。${up('民心+1')}`,
  war: () => '书肆新出话本《大帅西征记》，说得有鼻子有眼——京师百姓日日追问：王师到底打到哪了？',
  quarrel: () => '小报连载「某尚书与某侍郎的同年旧怨」，绘声绘色——满朝都猜得出是谁，弹章怕是要跟着来了。',
  awe: () => `说书人拍案：「当今万岁爷，那是真的管事！」——皇威所及，闾巷称颂。${up('文官+1')}`,
  drill: () => '京营操演的炮声传到琉璃厂，小儿拍掌叫好——坊间说：九边的军爷，今年像个人样了。',
  sea: () => `海市兴旺，郑氏旗号行于闽海——商舶称其护海有功，岁献海利三万入太仓。${up('国库+3')}`,
  quiet: () => '天下粗安，小报也无甚可说——只编排了老国公家的猫又上房了。',
}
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
  const stricken = Object.keys(S.provinces).filter((name) => isHeld(S.provinces[name]) && reported(name, S.provinces[name]!).disaster)
  if (stricken.length) tell(`disaster ${pick(stricken)}`, { people: -1 })
  if (S.treasury < 40) tell('poor')
  else if (S.treasury >= 150) tell('rich', { people: 1 })
  if (S.expedition) tell('war')
  if (S.partyHeat >= 50) tell('quarrel')
  if (S.authority >= 80) tell('awe', { wenguan: 1 })
  if (S.army >= 70) tell('drill')
  const open = S.seaOpen >= 2
  const ambition = drift(open)
  const loyal = !S.flags.zhengOutlaw // a pirate pays no dues, and gets no plaque
  const feared = loyal && ambition >= FEARED
  if (loyal && !feared && ambition >= 25 && open) tell('sea', { treasury: 3 })
  if (!told.length && !feared) tell('quiet')
  return [feared ? 'feared' : '', ...told.slice(0, SHOWN)]
}

function scene(feared: string, ...lines: string[]): Scene {
  const told = lines.map((line) => {
    const [kind = '', place = ''] = line.split(' ')
    return `◆ ${(LINES[kind] ?? LINES.quiet!)(place)}`
  })
  return {
    tag: '邸报 · 岁首小报',
    title: `岁首小报 · ${S.year}年`,
    body: [
      '新岁伊始，京师书肆的小报又换了新帖——三分真、七分假，可那三分真里，有邸报上不写的东西：',
      ...told,
      ...(feared ? ['<b>海上传闻</b>', `郑氏船头日大——${deeds()}`, meter()] : []),
    ].join('\n'),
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
const deeds = (): string =>
  ambitionNow() >= 80
    ? '私收「报水」之银已成海上规矩，商舶不纳钱不得过；市舶司的税，倒有一半进了郑家的船。'
    : '凡过闽海之舶，渐渐都要看郑家旗号行事了。'
const meter = (): string =>
  `<small>郑氏野心 <b>${Math.round(ambitionNow())}</b>/100——海市愈兴则愈骄；纵之，则海上门户渐成私家之业；制之，则恐失海上长城。</small>`

const atSea = (): Answer[] => [
  {
    t: '遣使笼络，赐匾嘉其护海之功',
    hint: '内帑-4 · 郑氏献海利+4万 · 野心-12',
    why: S.neichu < 4 && '内帑不足。',
    change: { neichu: -4, treasury: 4 },
    also: () => loss(S.flags, '_zxAmb', 12),
    log: '笼络郑氏',
    said: '钦赐「海上长城」匾额——郑氏拜恩，献海利四万入太仓。船头虽大，尚知有君。',
    ms: 4600,
  },
  {
    t: '敕责市舶司严查「报水」私征',
    hint: '须皇威≥55 · 皇威+1 · 野心-15 · 外夷-1',
    why: S.authority < 55 && '皇威未足，海上传檄无人畏——徒惹人笑。',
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
