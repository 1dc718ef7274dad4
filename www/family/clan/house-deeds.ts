import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN, within } from '../../core/reign/figures'
import { reported } from '../../core/reign/reported'
import { carryOut, type Deed, whyNotDone } from '../../core/shell/deed'
import { placeTable } from '../../core/shell/place-table'
import { modal } from '../../core/shell/windows'
import { gain, loss, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _provLost } from '../../military/armies/falling/lost'
import { foundUnit } from '../../military/register/founding'
import { hundredths } from '../../military/register/strength'
import { governable } from '../../officials/register/provinces'
import { type FiefRecord, isBesieged, isMiser, liveFiefs } from './houses'
import { MOVED_HOUSES } from './texts'

// What the emperor can do with one of the great houses.

const houseOf = (id: string): FiefRecord | undefined => liveFiefs().find((fief) => fief.id === id)
const back = (): void => ops.showZongpan('fu')
const done = (quarter: QuarterStamp | undefined): boolean => quarter === stampNow()

/** No decree reaches a province or a city that has fallen; the house can only be fetched out of it. */
const whyCutOff = (fief: FiefRecord): string | false => (_provLost(fief.prov) || isBesieged(fief)) && '其地已陷，诏使不通——惟有移藩，可救其一门。'

// ---- silver and land

const favouring = (fief: FiefRecord): Deed => ({
  name: '加恩笼络',
  price: { neichu: 5 },
  hint: '亲谊+12',
  whyNot: whyCutOff(fief) || (done(fief.qEn) && '此藩本季已加恩。') || (S.neichu < 5 && '内帑不足——赏赉之资，须体己出。'),
  act() {
    const { name } = fief
    fief.qEn = stampNow()
    gain(fief, 'mood', 12)
    return { said: `遣官赍金帛就国慰谕——${name}拜恩感涕，亲谊渐洽。（亲谊+12）`, log: `加恩${name}（赏赉五万）`, ms: 3600 }
  },
})

const oddsOfGift = (fief: FiefRecord): number => within(0.25 + fief.mood / 200 + S.authority / 400 - (isMiser(fief) ? 0.4 : 0), 0.08, 0.9)
function asking(fief: FiefRecord): Deed {
  const { name, wealth } = fief
  const gift = Math.max(3, Math.round(wealth * 0.25))
  return {
    name: '劝捐助饷',
    price: { energy: 3 },
    hint: `${Math.round(oddsOfGift(fief) * 10) || 1}成肯捐：太仓+${gift}、亲谊-8；不成则亲谊-6、皇威-1`,
    whyNot: whyCutOff(fief) || (done(fief.qJuan) && '此藩本季已劝过——再催则颜面上挂不住了。'),
    act() {
      fief.qJuan = stampNow()
      if (!chance(oddsOfGift(fief))) {
        loss(fief, 'mood', 6)
        change({ authority: -1 })
        const said = `${name} 哭穷谢旨——「府库空虚，无力报效」。使者空手而回，清议或笑朝廷急吼吼向自家骨肉伸手。（亲谊-6 · 皇威-1）`
        return { said, ms: 4600 }
      }
      fief.wealth = fmtN(Math.max(0, wealth - gift))
      loss(fief, 'mood', 8)
      change({ treasury: gift })
      const praise = isMiser(fief) ? '连一毛不拔的福藩都开了库，朝野称颂圣德。' : ''
      const said = `${name} 捐输助饷——府帑 ${gift} 万两起解入京，太仓为之一纾。（亲谊-8）${praise}`
      return { said, log: `${name}捐输助饷 ${gift} 万`, ms: 4600 }
    },
  }
}

function surveying(fief: FiefRecord): Deed {
  const { name, fields } = fief
  const taken = Math.max(4, Math.round(fields * 12))
  return {
    name: '核查庄田',
    price: { energy: 4 },
    hint: `太仓+${taken} · 亲谊-15 · 勋贵-3`,
    whyNot: whyCutOff(fief) || (done(fief.qCha) && '此藩庄田本季已核过。'),
    act() {
      fief.qCha = stampNow()
      fief.fields = hundredths(fields * 0.8)
      loss(fief, 'mood', 15)
      change({ treasury: taken, xungui: -3 })
      const said = `清丈${name}府庄田——冒占民田、飞洒诡寄者尽数入官，折价 ${taken} 万充太仓。（亲谊-15 · 勋贵-3）诸王闻之，人人自危。`
      return { said, log: `核查${name}府庄田，抄冒占入官 ${taken} 万`, ms: 4600 }
    },
  }
}

// ---- guards

function disbanding(fief: FiefRecord): Deed | false {
  const { id, name, prov, guardMen } = fief
  return (
    guardMen > 0 && {
      name: '裁减护卫',
      price: { energy: 4 },
      hint: `${hundredths(guardMen)} 万人改隶官军 · 亲谊-20 · 皇威+1`,
      whyNot: whyCutOff(fief) || (S.authority < 55 && '皇威不足——强裁亲藩护卫，恐生萧墙之祸。（须皇威≥55）'),
      act() {
        const unit = `${name}府护卫`
        const note = '藩府护卫奉诏改编——已隶官军营伍，与卫所军一体补给调遣。'
        const marks = { _garrison: 1, _fief: 1, morale: 60, supply: 65 } as const
        const { men } = foundUnit({ id: `fief_${id}`, name: unit, prov, men: guardMen, cap: guardMen, kind: 'bu', ...marks, note })
        fief.guardMen = 0
        loss(fief, 'mood', 20)
        change({ authority: 1 })
        const said = `${unit} ${men} 万人，已奉诏改编为官军（${prov}·步军）——从此隶本省营伍、与卫所军一体补给调遣，不再是藩府私兵。要调要裁，到【兵马】页寻「${unit}」。藩府自此爪牙尽去。（亲谊-20 · 皇威+1）`
        return { said, log: `裁${name}府护卫，军籍改隶官军`, ms: 5200 }
      },
    }
  )
}

const investigating = (fief: FiefRecord): Deed | false =>
  !fief.evidence && {
    name: '查逾制罪证',
    price: { energy: 3 },
    hint: '亲谊-5 · 查实则可下削藩令，每岁一查',
    whyNot: whyCutOff(fief) || (fief._auditY === S.year && '今岁已查。'),
    act() {
      const { ambition, guardMen, fields } = fief
      const guilty = ambition >= 60 || guardMen > 0.35 || fields > 1.5
      Object.assign(fief, { _auditY: S.year, evidence: guilty ? 1 : 0 })
      loss(fief, 'mood', 5)
      return { said: guilty ? '宗人府查得逾制罪证，可下削藩令。' : '未得重罪实证，不可无端削藩。' }
    },
  }
const curbing = (fief: FiefRecord): Deed | false =>
  !!fief.evidence && {
    name: '下削藩令',
    price: { energy: 5 },
    hint: `${fief.guardMen > 0 ? '护卫减半、' : ''}庄田减二成 · 野心-20 · 亲谊-20 · 党争+2`,
    danger: true,
    whyNot: whyCutOff(fief) || ((S.authority < 60 || S.energy < 5) && '须皇威六十、精力五。'),
    act() {
      const left = fief.guardMen * 0.5
      const said = `削藩令下：${fief.guardMen > 0 ? '护卫减半、' : ''}冒占庄田核减，未屠其府、未没其私财。`
      Object.assign(fief, { evidence: 0, guardMen: left < 0.05 ? 0 : hundredths(left), fields: hundredths(fief.fields * 0.8) })
      loss(fief, 'ambition', 20)
      loss(fief, 'mood', 20)
      change({ partyHeat: 2 })
      return { said, log: `下削藩令于${fief.name}府` }
    },
  }

// ---- to another province

const _FIEF_EDGE: readonly string[] = ['辽东', '陕西', '山西', '四川', '云南', '贵州', '广西', '广东', '福建']
const targetsOf = ({ prov }: FiefRecord): string[] => governable().filter((province) => province !== prov)
const PRICE = { neichu: 10, energy: 3 }

const moving = (fief: FiefRecord): Deed => ({
  name: '移藩别国',
  price: PRICE,
  hint: '亲谊-10 · 文官-5 · 移镇沿边则塞王屏藩，移离危疆则保其宗祧',
  whyNot: (!targetsOf(fief).length && '无可移之地。') || (S.neichu < PRICE.neichu && '内帑不足十万——营邸之费。'),
  act: () => fiefMoveAsk(fief.id),
})
function fiefMoveAsk(id: string): void {
  const fief = houseOf(id)
  if (!fief) return back()
  const why = whyNotDone(moving(fief))
  const rows = targetsOf(fief).map((place) => {
    const { morale, unrest } = reported(place, S.provinces[place]!)
    const edge = _FIEF_EDGE.includes(place)
    const words = html`${edge ? '沿边——塞王屏藩（该省动乱-4、城防+0.3）' : '腹里——无边警，亦无边功'}`
    const deed = html`<button class="btn" ${on('fiefMoveDo', id, place)}>移此</button>`
    return { place, name: edge ? `${place} ·边` : place, figures: [Math.round(morale), Math.round(unrest)], words, deed }
  })
  modal({
    kind: 'fief-move',
    owner: id,
    title: `移藩 · ${fief.name}`,
    lit: fief.prov,
    refresh: () => fiefMoveAsk(id),
    back,
    body: html`<p class="read">祖制，亲王不得离国；特旨可移。营邸车驾，内帑-10、精力-3；亲谊-10，文官-5。移到沿边，便是塞王，其省动乱-4、城防+0.3；移出危疆，一门得全。</p>
      ${why ? html`<p class="entry red">${why}</p>` : placeTable({ kind: 'fief-move', unit: '省', figures: ['民心', '动乱'], rows })}`,
  })
}
export function fiefMoveDo(id: string, to: string): void {
  const fief = houseOf(id)
  if (!fief || !targetsOf(fief).includes(to)) return back()
  const going: Deed = {
    ...moving(fief),
    act() {
      const { name, prov: from, seat } = fief
      Object.assign(fief, { prov: to, seat: to, note: afresh('movedHouse', MOVED_HOUSES)(seat) })
      loss(fief, 'mood', 10)
      change({ wenguan: -5 })
      const shield = _FIEF_EDGE.includes(to) && strengthen(to)
      const said = `${name} 奉诏移国 ${to}——自${from}徙邸，车驾千里，宗室恻然。${shield ? `塞王屏藩：${to}军民稍安（动乱-4、城防+0.3）。` : ''}`
      return { said, log: `移${name}藩于${to}`, ms: 4600 }
    },
  }
  carryOut(going, back)
}
function strengthen(place: string): boolean {
  const province = own(S.provinces, place)
  if (!province) return false
  province.fort ??= 2
  loss(province, 'unrest', 4)
  gain(province, 'fort', 0.3, 10)
  return true
}

// ---- the rows and their operations

export const HOUSE_DEEDS = { en: favouring, juan: asking, cha: surveying, cai: disbanding, zheng: investigating, xue: curbing, yi: moving } as const
export type HouseDeed = keyof typeof HOUSE_DEEDS
export function fiefAct(id: string, kind: HouseDeed): void {
  const fief = houseOf(id)
  if (fief) carryOut(own(HOUSE_DEEDS, kind)?.(fief), back)
}
