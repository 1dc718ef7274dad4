import { provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { plainName } from '../../realm/map/names'
import { CIV_VICS, ungoverned, viceroyOf } from '../viceroys/viceroyships'

/** Told when three provinces or two viceroyships have nobody. */
export function warnOfVacantPosts(report: Report): void {
  const provinces = ungoverned()
  const viceroyships = southernScenario() ? [] : CIV_VICS.filter((place) => place.provs.some(provHeld) && !viceroyOf(place))
  if (provinces.length < 3 && viceroyships.length < 2) return
  const firstOf = (names: readonly string[], most: number): string => names.slice(0, most).join('、') + (names.length > most ? '等' : '')
  const vacant = [
    viceroyships.length > 0 &&
      `总督缺 ${viceroyships.length} 员（${firstOf(
        viceroyships.map(({ name }) => name),
        3,
      )}）`,
    provinces.length > 0 && `巡抚缺 ${provinces.length} 省（${firstOf(provinces.map(plainName), 4)}）`,
  ]
  report.line(
    `员缺之警：${vacant.filter(Boolean).join('；')}。${southernScenario() ? '赴【官员】铨注' : '赴【朝政▾·督抚】廷推、【官员】铨注'}，速简良吏补之。`,
    'lasting',
  )
}
