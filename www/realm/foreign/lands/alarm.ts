import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { gain, own, S } from '../../../core/state'

/** Whoever is of the same kin as a conquered land strengthens his walls. */
export function alarmNeighbours(land: string, told?: string[]): void {
  const [circle, kin] = Object.entries(ops.SIYI_CIRCLE ?? {}).find(([, lands]) => lands.includes(land)) ?? []
  const alarmed = (kin ?? []).filter((other) => {
    const power = own(S.siyi ?? {}, other)
    if (other === land || !power || power.fallen) return false
    gain(power, 'alert', 15, 60)
    power.alert = fmtN(power.alert)
    return true
  })
  if (!alarmed.length) return
  const name = ops.SIYI_CIRCLE_NAME?.[circle!] ?? '邻邦'
  told?.push(`${land}既下，${name}震恐——${alarmed.join('、')} 缮城联防，戒备日深（伐之战力暂增；其防随年渐懈，遣使馈遗可解）。`)
}

declare module '../../../core/ops' {
  interface Coming {
    /** kindred powers, and what each circle is called */
    SIYI_CIRCLE: Readonly<Record<string, readonly string[]>>
    SIYI_CIRCLE_NAME: Readonly<Record<string, string>>
  }
}
