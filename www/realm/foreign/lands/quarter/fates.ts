import { change } from '../../../../core/effects'
import { chance } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import type { DominionRecord } from '../../../provinces/province'
import { loseDominion } from '../leaving'
import { missingForInner } from '../ripening'
import { ageOf, despairsAt, isTaiwan, risesAt } from '../standing'
import { RESTLESS } from './income'

// What becomes of a land in the end: it grows together with the realm, or it rises and is lost.

const mayRise = ({ status }: DominionRecord): boolean => status === 'annexed' || status === 'vassal'

export function warnOfUnrest(name: string, land: DominionRecord, report: Report): void {
  if (!mayRise(land) || land.revolt || land.unrest < risesAt(land)) return
  const king = land.wed ? '然其王既尚宗女，尚在迟疑。' : ''
  report.line(`${name}人心汹汹（动乱${Math.round(land.unrest)}）——宜遣官抚绥或移防弹压，恐生叛离。${king}`, 'lasting', [name])
}

// ---- annexed land

export function growTogether(name: string, land: DominionRecord, garrison: number, report: Report): void {
  if (land.status !== 'annexed') return
  if (ageOf(land) < RESTLESS && garrison < 0.5) missOldRuler(name, land, report)
  if (missingForInner(land).length) return
  land.status = 'integrated'
  land.revolt = 0
  S.log.push(`${name}内附，视同内郡`)
  const settled = `（归化 ${Math.round(land.guihua ?? 0)}）——自本季起`
  report.line(
    isTaiwan(name)
      ? `<b>${name}</b>编户既久，闽人相安${settled}<b>设台湾府、隶福建省</b>，视同内郡：课税加五成，不复忧叛离。大员之民，自此皆王民。`
      : `<b>${name}</b>编户既久，夷夏相安${settled}<b>内附</b>，视同内郡：课税加五成，不复忧叛离。三年生聚、教诲不忘，方有今日。`,
    'notice',
    [name],
  )
}
function missOldRuler(name: string, land: DominionRecord, report: Report): void {
  gain(land, 'unrest', 1, 95)
  loss(land, 'morale', 1, 20)
  if (ageOf(land) !== 3 || !chance(0.5)) return
  report.line(`${name}新附之民怀思旧主，窃语于野——郡县初设，非重兵镇守、恩威并施不能定。`, 'warning', [name])
}

// ---- open revolt

export function resist(name: string, land: DominionRecord, report: Report): void {
  if (land.remnant) {
    gain(land, 'unrest', 3, 90)
    if (chance(0.5)) report.line(`${name}残垒未扫——余部时出钞掠，官军步步设防（动乱渐长、岁入减半）。`, 'notice', [name])
  }
  if (!mayRise(land)) {
    land.revolt = 0
    return
  }
  const { unrest, morale } = land
  const close = unrest >= risesAt(land)
  land._rvHighN = close ? (land._rvHighN ?? 0) + 1 : 0
  const rises = close && (morale <= despairsAt(land) || land._rvHighN >= 4)
  land.revolt = rises ? (land.revolt ?? 0) + 1 : 0
  if (land.revolt >= 2) return breakAway(name, report)
  if (!rises) return
  const how = `（动乱${Math.round(unrest)}·民心${Math.round(morale)}）`
  report.line(`${name}已举叛旗${how}——速遣官抚绥、移兵弹压，迟则裂土！`, 'warning', [name])
}

function breakAway(name: string, report: Report): void {
  loseDominion(name, report)
  change({ authority: -5, foreign: -3 })
  S.log.push(`${name}叛离，裂土而去`)
  report.line(
    `${name}叛旗一举，裂土而去——新附之地得而复失！其国复立，恨明入骨（皇威−5、外夷−3）；异日再附，归化愈难。新附之民，抚之不早，遂至于斯。`,
    'warning',
    [name],
  )
}
