import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { doneWith } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, own, S } from '../../../core/state'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import { backToPanel } from '../../../realm/provinces/relief/soothing'
import { tenths } from '../words'
import { campRoom, reserveAdd } from './reserve'

// People on the roads: the strongest of them become soldiers, or all of them farmers.

type Way = 'bing' | 'tun'
/** a land may go by its older name */
const REGISTERED: Readonly<Record<string, string>> = { 台湾: '台湾府', 苦夷岛: '苦夷' }
const recordOf = (land: string): ProvinceRecord | undefined => own(S.provinces, land) ?? own(S.provinces, own(REGISTERED, land) ?? '')

/** of three, one is fit to serve: nobody is called for whom the camp has no room */
const called = ({ refugees = 0 }: ProvinceRecord): number => tenths(Math.min(3, refugees, campRoom() * 3))

const settled = ({ refugees = 0 }: ProvinceRecord): number => fmtN(Math.min(2, refugees))

/** Why the people of a land cannot be settled so; empty when they can. */
export function whyNotSettled(land: string, way: Way): string {
  const province = recordOf(land)
  if (!province) return '此地无册。'
  const southern = ops.nmProvBlock?.(land)
  if (southern) return southern
  if (way === 'tun') return S.grain < 10 ? '漕粮不足十万石——授田授种之资无出。' : ''
  return campRoom() < 0.1 ? '预备营已满（额八万）——先【拔补】或【裁汰】营中囤卒，再编义兵。' : ''
}

export function doRefugeeSettle(land: string, way: Way): void {
  const province = recordOf(land)
  if (!province || !((province.refugees ?? 0) > 0)) return
  const why = whyNotSettled(land, way)
  if (why) return tip(why)
  const [log, said] = way === 'bing' ? enlistThem(land, province) : settleThem(land, province)
  doneWith({ said, log, ms: 4800 }, () => _backFromRefugee(land))
}
function enlistThem(land: string, province: ProvinceRecord): [string, string] {
  const men = called(province)
  province.refugees = fmtN(province.refugees! - men)
  const taken = reserveAdd('bu', Math.min(campRoom(), men / 3))
  loss(province, 'unrest', 4, 5)
  return [
    `招抚${land}流民为兵`,
    `诏设招抚所于${land}——${men}万流民中，得精壮 ${fmtN(taken)} 万编入【预备营】团练（给口粮，给条枪）；老弱给票回籍。其乡动乱-4。`,
  ]
}
function settleThem(land: string, province: ProvinceRecord): [string, string] {
  const people = settled(province)
  change({ grain: -10 })
  province.refugees = fmtN(province.refugees! - people)
  province.popN = fmtN((province.popN ?? 50) + people)
  loss(province, 'unrest', 3, 5)
  return [
    `屯田安置${land}流民`,
    `诏以闲田授${land}流民，人给种子口粮——${people}万流民复为编户（户口+${people}），田赋自此渐复。授人以田，胜于授人以粥。（其乡动乱-3）`,
  ]
}

const _backFromRefugee = backToPanel

export function showRefugeeOps(land: string): void {
  if (recordOf(land) && !raise('refugees', land)) tip('此地暂无流民聚册。')
}
scenes({
  refugees(land: string): Scene | undefined {
    const province = recordOf(land)
    if (!province || !((province.refugees ?? 0) >= 1)) return
    const [men, farmers] = [called(province), settled(province)]
    return {
      tag: '户部 · 流民',
      title: `${land} · 招抚流民`,
      body: `册上流民 <b>${fmtN(province.refugees)}</b> 万——聚则为盗，抚则为编户。编义兵则给口粮给枪使；屯田安置则授田授种，复为良民。`,
      answers: [
        {
          t: '编为义兵',
          hint: `${men}万流民换预备营${fmtN(men / 3)}万——给口饭吃，给条枪使；其乡动乱-4`,
          why: whyNotSettled(land, 'bing'),
          also: () => doRefugeeSettle(land, 'bing'),
        },
        {
          t: '屯田安置（漕粮-10万石）',
          hint: `授田授种，${farmers}万流民复为编户——户口+${farmers}、田赋渐复；其乡动乱-3`,
          why: whyNotSettled(land, 'tun'),
          also: () => doRefugeeSettle(land, 'tun'),
        },
        { t: '作罢', closing: true, also: () => _backFromRefugee(land) },
      ],
    }
  },
})
