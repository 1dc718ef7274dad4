import { change } from '../../../../core/effects'
import { html } from '../../../../core/markup'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { namesInUse } from '../../../../officials/prefects/falling'
import { generalOf, seat } from '../../../../officials/register/posting'
import { _fuOffNew, ensureFuOff } from '../../../../officials/register/prefects'
import type { DominionRecord, ProvinceRecord } from '../../../provinces/province'
import { dominionOf } from '../../names'
import { forProvince, whyNoProvince } from '../ripening'
import { isTaiwan } from '../standing'
import { landDeeds } from './deed'

// An inner land becomes a province like those of old, with prefects, treasurer and all.

export const founding = landDeeds({
  domProvAsk: (land, name) => ({
    name: '改设行省',
    hint: '归化既洽、内附三年、乱平民安——改设行省，与内省同制：课税全额（×2）、永绝叛离、皇威+3（须归化100·内附满三年·动乱≤20）',
    shown: land.status === 'integrated',
    whyNot: land.status === 'integrated' ? whyNoProvince(land) : '须内附既久、视同内郡，方可改设行省。',
    act: () => void raise('new-province', name),
  }),
})

function found(name: string, land: DominionRecord): void {
  Object.assign(land, { status: 'province', provY: S.year, revolt: 0 })
  delete land.remnant // nobody holds out any more, and a province's panel has no order against them
  const province = enterProvince(name, land)
  if (isTaiwan(name)) absorbOldTaiwan(province)
  foundPrefecture(name)
  const general = generalOf(name)
  if (general) seat(general, name, '总兵', `${name}设省，改授总兵`, { relief: 0 })
  if (!land.note?.includes('诏改设行省')) land.note = `诏改设行省，与内省同制——${land.note ?? ''}`
}
/** What it pays still comes with the new lands, or it would pay twice. */
const PAID_THERE = '列新附岁入'
function enterProvince(name: string, land: DominionRecord): ProvinceRecord {
  const { morale, unrest, fort = 3, pop = 0 } = land
  S.provinces[name] ??= { morale, unrest, fort, popN: pop, popN0: pop, tax: PAID_THERE, desc: '改设行省，与内省同制。' }
  const province = S.provinces[name]!
  if (province._dominion) {
    delete province._dominion
    Object.assign(province, { morale, unrest, fort, tax: PAID_THERE }) // what stands there dates from when soldiers were last raised
    province.popN ??= pop
    province.popN0 ??= pop
  }
  takeAlong(land, province)
  return province
}
/** What has been ordered there this year, and what its schools and granary keep and owe, is written in the province's record now. */
function takeAlong(land: DominionRecord, province: ProvinceRecord): void {
  const { qnYear, kenYear, _v314JiaoQ, welfare314 } = land
  Object.assign(province, { qnYear, kenYear, _v314JiaoQ, welfare314 })
  for (const moved of ['qnYear', 'kenYear', 'kenhuang', '_v314JiaoQ', 'welfare314'] as const) delete land[moved]
}
/** The map had a Taiwan of its own, off the shore of Fujian. */
function absorbOldTaiwan(province: ProvinceRecord): void {
  const old = S.provinces.台湾府
  if (!old) return
  if ((old.popN ?? 0) > (province.popN ?? 0)) Object.assign(province, { popN: old.popN, popN0: old.popN0 ?? old.popN })
  province.refugees ||= old.refugees
  old._absorbed = 1
  for (const official of S.officials) if (official.post === '台湾府') official.post = '台湾'
}
function foundPrefecture(name: string): void {
  const prefecture = `${name}府`
  const seats = ensureFuOff()
  seats[prefecture] ??= _fuOffNew(namesInUse())
  S.dynFu = { ...S.dynFu, [prefecture]: { parent: name, disp: prefecture, kind: '府', note: '改设行省新设之府' } }
}

scenes({
  'new-province'(name: string): Scene | undefined {
    const land = dominionOf(name)
    if (land?.status !== 'integrated') return
    const why = whyNoProvince(land)
    const conditions = forProvince(land).map(({ said, met }) => html`<br><span class="${met ? 'up' : 'down'}">${met ? '✓' : '✗'} ${said}</span>`)
    return {
      tag: '经略',
      title: `${name} · 改设行省`,
      body: html`<p class="read">${name} 内附既久，王化深洽——廷议请改设行省，与内省同制：${conditions}</p>
        <p class="read">既设行省：<b>课税全额（×2）</b>、永绝叛离、皇威+3；巡抚守臣、兴作设县，一如内郡。</p>`,
      answers: [
        { t: '且缓', closing: true },
        {
          t: '诏改设行省',
          hint: '课税×2 · 皇威+3 · 永绝叛离',
          why,
          also() {
            found(name, land)
            change({ authority: 3 })
          },
          log: `${name}改设行省`,
          said: `诏曰：${name} 内附既久、王化深洽——<b>改设行省，与内省同制</b>！布政按察、知府，一体铨选；赋税徭役，悉从内郡。${isTaiwan(name) ? '海东之地，自此为福建外屏——台湾省立。' : ''}（皇威+3）<br>新省百阙待补——赴【官员·阙员速补】铨补，勿使新附之地久无牧民之官。`,
          ms: 5600,
        },
      ],
    }
  },
})
