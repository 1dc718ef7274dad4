import { type QuarterStamp, stampNow } from '../calendar'
import { barred, html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { tip } from '../shell/notice'
import { modal } from '../shell/windows'
import { gain, loss, S } from '../state'
import { ifVideos } from '../videos/offered'
import { healthWord } from './energy'

// Three ways to rest. The court pays for two of them: it hears fewer memorials that quarter.
type Kind = 'tangyao' | 'chuochao' | 'jingyang'

interface Rest {
  name: string
  hint: string
  /** written behind the hint, and said when it is pressed all the same */
  whyNot: () => readonly [short: string, said: string] | null
  take: () => void
  said: string
  ms: number
}
const RESTS: Readonly<Record<Kind, Rest>> = {
  tangyao: {
    name: '太医进汤药',
    hint: '内帑-6 · 精力+18 · 每季一剂',
    whyNot() {
      if (S.flags.tangyaoQ === stampNow()) return ['本季已进', '本季已进过汤药。']
      return S.neichu < 6 ? ['内帑不足', '内帑不足六万。'] : null
    },
    take() {
      S.neichu -= 6
      gain(S, 'energy', 18)
      S.flags.tangyaoQ = stampNow()
    },
    said: '太医院进参汤一盏，温火慢煨——精力+18。',
    ms: 3000,
  },
  chuochao: {
    name: '辍朝一日',
    hint: '精力+15 · 本季朝会减二件 · 文官-1',
    whyNot: () => (S.flags.chuochaoQ === stampNow() ? ['本季已辍', '本季已辍朝一日。'] : null),
    take() {
      loss(S, 'wenguan', 1)
      gain(S, 'energy', 15)
      S.flags.chuochaoQ = stampNow()
    },
    said: '传旨辍朝一日，免常朝——百官散归，陛下得半日之闲。精力+15。',
    ms: 3400,
  },
  jingyang: {
    name: '西苑静养',
    hint: '精力+35 · 积劳消一分 · 本季朝会减半 · 文官-3',
    whyNot: () => (S.flags.jingyangYear === S.year ? ['今年已养', '今年已往西苑静养过了。'] : null),
    take() {
      loss(S, 'wenguan', 3)
      gain(S, 'energy', 35)
      loss(S, 'tire', 1)
      S.flags.jingyangYear = S.year
      S.flags.jingyangQ = stampNow()
    },
    said: '车驾幸西苑，静养数日，太医随扈调治——积劳稍蠲，神气渐复。精力+35。',
    ms: 3800,
  },
}

export function showRest(): void {
  const ill = healthWord()
  modal({
    kind: 'rest',
    title: '歇 息',
    size: 'small',
    body: html`<p class="read">陛下今年 ${S.age} 岁，精力 ${S.energy}/100${ill && html`，龙体<b class="down">${ill}</b>`}。宵衣旰食固是美德，积劳成疾却非社稷之福。</p>
      ${Object.entries(RESTS).map(([kind, rest]) => shown(kind as Kind, rest))}
      ${ifVideos(html`<p class="note">急火攻心时，朝会上「看广告·养心殿小憩」（精力不足20时出现）可立回 25——广告之资聊充内府灯油。</p>`)}`,
  })
}
function shown(kind: Kind, { name, hint, whyNot }: Rest): Markup {
  const [short, said] = whyNot() ?? []
  return html`<button class="deed" ${on('restDo', kind)} ${barred(said ?? '')}><b>${name}</b><small>${hint}${short && `（${short}）`}</small></button>`
}

export function restDo(kind: Kind): void {
  const rest = RESTS[kind]
  const refused = rest.whyNot()
  if (refused) return tip(refused[1])
  rest.take()
  tip(rest.said, rest.ms)
  ops.showMain?.()
  showRest()
}

declare module '../state' {
  interface Flags {
    tangyaoQ: QuarterStamp
    chuochaoQ: QuarterStamp
    jingyangYear: number
    jingyangQ: QuarterStamp
  }
}
