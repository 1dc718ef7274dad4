import { ops } from '../../../core/ops'
import { holds } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { doneWith } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { own, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'

// Works that the state runs itself, opened and closed level by level at the revenue ministry.

interface Industry {
  name: string
  txt: string
}
export const GUANYING: Readonly<Record<string, Industry>> = {
  kuang: { name: '官营矿冶', txt: '每级季产课银 4 万——开炉榷山，利出于地' },
  zhi: { name: '官营织造', txt: '每级季产课银 3 万——江南织局，绮罗输官' },
  qi: { name: '官营军器', txt: '每级季产甲仗 0.5 万套——兵仗不息，武库渐充' },
}
holds({ guanying: register(number) })
const [PRICE, BACK, MOST] = [30, 10, 3]

export function guanyingTou(key: string): void {
  const industry = own(GUANYING, key)
  if (!industry) return
  const { name, txt } = industry
  const level = (S.guanying?.[key] ?? 0) + 1
  if (level > MOST) return tip(`${name}已至三级——官营之业，过则扰民，止于此。`)
  if (S.treasury < PRICE) return tip(`国库不足 ${PRICE} 万两。`)
  S.treasury -= PRICE
  S.guanying = { ...S.guanying, [key]: level }
  const graft = Math.round(avgGraft())
  settled(
    `设${name}（${level}级）`,
    `${name} 第 ${level} 级告设——太仓-${PRICE} 万。${txt}。<br>产出按天下贪墨打折（今墨 ${graft}）：吏治清则官营生利，墨重则反成漏卮，维护每级每季 1.5 万。`,
    4600,
  )
}
export function guanyingChe(key: string): void {
  const industry = own(GUANYING, key)
  if (!industry) return
  const level = S.guanying?.[key] ?? 0
  if (level <= 0) return tip('此业未设。')
  S.guanying = { ...S.guanying, [key]: level - 1 }
  S.treasury += BACK
  settled(`裁撤${industry.name}一级`, `裁撤 ${industry.name} 一级——局中物料变卖得 ${BACK} 万（兴也糜费、撤也糜费，十不存一）。`, 3600)
}
const settled = (log: string, said: string, ms: number): void => doneWith({ said, log, ms }, () => ops.openTreasury())
