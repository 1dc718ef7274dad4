import { change } from '../../../core/effects'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { die } from '../../../officials/register/death'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { strengthen } from '../../register/enemy'
import { _qingCap } from '../targets/strength'
import { _zhonglieAdd } from './roll'

// Commanders whom the enemy has taken: sooner or later each dies for the dynasty or serves whoever holds him.

const HOLDS_OUT = 55

export function captiveSeasonCheck(report: Report): void {
  for (const official of S.officials) {
    if (official.dead || !official.jailed || !official.capturedBy || !chance(0.25)) continue
    // in prison nobody's loyalty is what it was
    if ((official._loyBeforeJail ?? official.loyalty ?? 50) >= HOLDS_OUT) dieDefiant(official, report)
    else goOver(official, report)
  }
}

function dieDefiant(official: OfficialRecord, report: Report): void {
  const name = nameOf(official)
  const place = official.capturedBy === 'qing' ? '敌营' : '贼营'
  official.pos = official.oldPos ?? official.pos // what he was when he was taken
  S.log.push(`${name}骂贼不屈，殉国于${place}`)
  _zhonglieAdd(official, `陷${place}，骂贼不屈遇害`)
  end(official, '殉国')
  change({ authority: 1 })
  report.line(`${name}陷${place}，骂贼不屈，遂遇害——诏追赠旌恤，录其子孙。皇威+1。`, 'warning', [official.id])
}

function goOver(official: OfficialRecord, report: Report): void {
  const name = nameOf(official)
  const north = official.capturedBy === 'qing'
  S.log.push(`汉奸：${name}腼颜事${north ? '敌' : '贼'}`)
  end(official, north ? '降敌' : '降贼')
  const joined = north && strengthen(S.forces.qing, 0.6, _qingCap())
  change({ authority: -3 })
  const told = `${name}陷${north ? '敌营' : '贼营'}既久，竟腼颜事敌，为虎作伥——书之曰<b>汉奸</b>。`
  report.line(`${told}${joined ? `敌得其人，兵势稍振（敌兵+${joined}万）。` : ''}皇威-3。`, 'warning', [official.id])
}

function end(official: OfficialRecord, cause: string): void {
  die(official, cause)
  delete official.capturedBy
}
