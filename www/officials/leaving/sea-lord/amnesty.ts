import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, own, S } from '../../../core/state'
import { doneTo } from '../../dossier/deed'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { COAST, seaLord } from '../../register/sea-lord'

// An outlaw comes back when the emperor's envoy brings enough, and speaks for a throne that is strong enough.

interface Offer {
  purse: 'neichu' | 'treasury'
  price: number
  odds: number
}
const OFFERS = {
  warm: { purse: 'treasury', price: 0, odds: 0.25 },
  giftS: { purse: 'neichu', price: 2, odds: 0.4 },
  gift: { purse: 'treasury', price: 8, odds: 0.55 },
  giftL: { purse: 'treasury', price: 10, odds: 0.72 },
} satisfies Record<string, Offer>
type Envoy = keyof typeof OFFERS
const offerOf = (kind: string): Offer => own<Offer>(OFFERS, kind) ?? OFFERS.warm

/** Why no envoy can leave for the sea now. */
export function whyNoEnvoy(kind: Envoy): string {
  const { purse, price } = offerOf(kind)
  if (!S.flags.zhengOutlaw) return '其人未反——寻常赏罚即可。'
  if (S.flags._zhaoanQ === stampNow()) return '招安之使本季已往——彼尚未回报，明季再遣。'
  if (S.energy < 1) return '精力不济——遣使之言都拟不动了。'
  if (S[purse] >= price) return ''
  return purse === 'neichu' ? '内帑不足。' : '国库不足。'
}

export function zhengZhaoan(kind: Envoy): void {
  const lord = seaLord()
  if (!lord) return
  const reason = whyNoEnvoy(kind)
  if (reason) return tip(reason)
  const { purse, price, odds } = offerOf(kind)
  change({ energy: -1, [purse]: -price })
  S.flags._zhaoanQ = stampNow()
  if (chance(Math.min(0.9, odds + (S.authority ?? 0) / 400))) submit(lord)
  else {
    const gift = price ? '厚赐' : '温谕'
    doneTo(lord.id, {
      said: `招安使还：${nameOf(lord)}收下${gift}，只笑而不答——「海上自在，何必入彀？」海寇剽掠如故。（皇威愈隆、赐愈厚，则彼愈易就范）`,
      log: '招安郑芝龙不就',
      ms: 5200,
    })
  }
}

function submit(lord: OfficialRecord): void {
  S.flags.zhengOutlaw = 0
  lord.pos = '海防游击'
  lord.loyalty = Math.min(100, Math.max(lord.loyalty ?? 50, 45) + 10)
  const coast = S.provinces[COAST]
  if (coast) {
    coast.unrest ??= 30
    loss(coast, 'unrest', 4, 5)
  }
  change({ foreign: 2 })
  S.log.push('招安郑芝龙，闽海复归朝廷')
  ops.save?.()
  raise('sea-lord-submits')
}
const submits = (): Scene => ({
  tag: '✦ 招安',
  title: '闽海安澜 · 郑氏归命',
  body: [
    '使者上船，先被请去看舱：米够三年，火药够两年。郑芝龙说，这些都可以还给朝廷。饭后他接了敕书，向北叩头，又说：船和人，臣替陛下养着。',
    '福建动乱-4、外夷观感+2；其人忠心稍复（+10）。然非常之人，仍须时加笼络——恩薄则故态复萌。',
  ].join('\n'),
  answers: [{ t: '知道了', also: () => ops.openOfficials() }],
})
scenes({ 'sea-lord-submits': submits })

declare module '../../../core/state' {
  interface Flags {
    /** the quarter of the last envoy to the outlaw */
    _zhaoanQ: QuarterStamp
  }
}
