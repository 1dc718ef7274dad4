import { type QuarterStamp, stampNow } from '../calendar'
import { html, on } from '../markup'
import { ops } from '../ops'
import { inSouth } from '../reign/south'
import { carryOut, type Deed, shownDeed } from '../shell/deed'
import { modal } from '../shell/windows'
import { gain, loss, S } from '../state'
import { ifVideos } from '../videos/offered'
import { healthWord } from './energy'

// Three ways to rest. The court pays for two of them: it hears fewer memorials that quarter.
type Kind = 'tangyao' | 'chuochao' | 'jingyang'
const park = (): string => (inSouth() ? '别宫' : '西苑')

const rested = (): string | false => S.energy >= 100 && '陛下精力正盛，无须将养。'

const RESTS: Readonly<Record<Kind, () => Deed>> = {
  tangyao: () => ({
    name: '太医进汤药',
    price: { neichu: 6 },
    hint: '精力+18 · 每季一剂',
    whyNot: rested() || (S.flags.tangyaoQ === stampNow() && '本季已进过汤药。'),
    act() {
      gain(S, 'energy', 18)
      S.flags.tangyaoQ = stampNow()
      return { said: '太医院进参汤一盏，温火慢煨——精力+18。', ms: 3000 }
    },
  }),
  chuochao: () => ({
    name: '辍朝一日',
    hint: '精力+15 · 本季朝会减二件 · 文官-1',
    whyNot: rested() || (S.flags.chuochaoQ === stampNow() && '本季已辍朝一日。'),
    act() {
      loss(S, 'wenguan', 1)
      gain(S, 'energy', 15)
      S.flags.chuochaoQ = stampNow()
      return { said: '传旨辍朝一日，免常朝——百官散归，陛下得半日之闲。精力+15。', ms: 3400 }
    },
  }),
  jingyang: () => ({
    name: `${park()}静养`,
    hint: '精力+35 · 积劳消一分 · 本季朝会减半 · 文官-3',
    whyNot: (!S.tire && rested()) || (S.flags.jingyangYear === S.year && `今年已往${park()}静养过了。`),
    act() {
      loss(S, 'wenguan', 3)
      gain(S, 'energy', 35)
      loss(S, 'tire', 1)
      S.flags.jingyangYear = S.year
      S.flags.jingyangQ = stampNow()
      return { said: `车驾幸${park()}，静养数日，太医随扈调治——积劳稍蠲，神气渐复。精力+35。` }
    },
  }),
}

export function showRest(): void {
  const ill = healthWord()
  modal({
    kind: 'rest',
    title: '歇 息',
    size: 'small',
    body: html`<p class="read">陛下今年 ${S.age} 岁，精力 ${S.energy}/100${ill && html`，龙体<b class="down">${ill}</b>`}。宵衣旰食固是美德，积劳成疾却非社稷之福。</p>
      ${Object.entries(RESTS).map(([kind, rest]) => shownDeed(on('restDo', kind as Kind), rest()))}
      ${ifVideos(html`<p class="note">急火攻心时，朝会上「看广告·养心殿小憩」（精力不足20时出现）可立回 25——广告之资聊充内府灯油。</p>`)}`,
  })
}
export const restDo = (kind: Kind): void =>
  carryOut(RESTS[kind](), () => {
    ops.showMain?.()
    showRest()
  })

declare module '../state' {
  interface Flags {
    tangyaoQ: QuarterStamp
    chuochaoQ: QuarterStamp
    jingyangYear: number
    jingyangQ: QuarterStamp
  }
}
