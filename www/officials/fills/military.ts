import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _isWuOfficial } from '../register/calling'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { governable, readServing, vacancies } from '../register/provinces'
import { pinGateTip } from '../register/ranks'
import { type Fill, type Placement, send, soldiersFirst, waitingMen } from './placing'

// Soldiers get commands: first at the frontier, then a general and an officer of the garrison for each province.

const GENERAL = 75

export function fillMilitary(): Fill {
  const placed = [...ops.frontierFillWu()]
  const waiting = waitingMen().filter(_isWuOfficial)
  placed.push(...fillRole('总兵', waiting, generalFor), ...fillRole('守备', waiting, officerFor))
  if (!placed.length) {
    const frontier = inSouth() ? ['', '可开武举。'] : ['九边或', '可开武举，或赴【九边】廷推。']
    return { placed, stopped: `暂无合例武职可补——须军门行伍（守备/武进士）且${frontier[0]}行省总兵、守备确有空缺。${frontier[1]}` }
  }
  clamp()
  ops.save?.()
  return { placed, stopped: '' }
}

type Choice = (waiting: readonly OfficialRecord[], province: string) => OfficialRecord | undefined

/** One for each province that lacks one; takes whom it sends out of `waiting`. */
function fillRole(role: '总兵' | '守备', waiting: OfficialRecord[], choose: Choice): Placement[] {
  const placed: Placement[] = []
  const serving = readServing()
  for (const province of governable()) {
    if (S.energy < 1) break
    const official = vacancies(province, role, serving) ? choose(waiting, province) : undefined
    if (!official) continue
    waiting.splice(waiting.indexOf(official), 1)
    S.energy -= 1
    const told = `赴${plainName(province)}任${role}（武职铨补）`
    const text = `${nameOf(official)}为${plainName(province)}${role}`
    placed.push(send(official, province, role, role === '守备' ? { told, text, relief: 2, quiet: true } : { told, text }))
  }
  return placed
}

const generalFor: Choice = (waiting, province) =>
  waiting
    .filter((official) => official.pos?.includes('副将') && (official.ability ?? 0) >= GENERAL)
    .filter((official) => !pinGateTip(official, '总兵') && !jiguanBlockTip(official, province, '总兵'))
    .sort(soldiersFirst)[0]

const officerFor: Choice = (waiting) => waiting.find((official) => !pinGateTip(official, '守备'))
