import { change } from '../../../core/effects'
import { S } from '../../../core/state'
import { matesOf } from '../../arrests/taking'
import { _isWuOfficial } from '../../register/calling'
import { cvAdd } from '../../register/career'
import { moveLoyalty } from '../../register/hearts'
import type { OfficialRecord } from '../../register/official'
import { isFree } from '../../register/out-of-office'
import { release } from '../../register/prison'
import { addGrief } from '../framing/grief'
import { isGuilty, isReviewed } from './prisoners'
import type { ForHim, Outcome } from './way'

// The three judicial offices look at the evidence together. Guilty, he waits for his sentence; innocent, he goes free.

export const review: ForHim = (prisoner, name) => {
  const done = isReviewed(prisoner)
  return {
    t: done ? '会勘已毕 · 赃证具在' : '三法司会勘 · 勘实赃罪',
    hint: done
      ? '罪状已勘明，如何发落，陛下自专'
      : '查其赃证虚实——实则追赃有据、论罪无后言；虚则还其清白、诏复原官（其人感念圣明，然缇骑错拿，耳目蒙羞）',
    why: done && '会勘已毕——罪状昭然，如何发落，陛下自专。',
    act: () => (isGuilty(prisoner) ? convict(prisoner, name) : clear(prisoner, name)),
  }
}

function convict(prisoner: OfficialRecord, name: string): Outcome {
  const found = confiscate(prisoner) || alreadySeized(prisoner)
  prisoner.kanDone = 1
  cvAdd(prisoner, '三法司会勘，赃证具在')
  change({ authority: 1, wenguan: 1 })
  for (const mate of matesOf(prisoner)) moveLoyalty(mate, 3)
  for (const official of S.officials) if (isFree(official) && _isWuOfficial(official)) moveLoyalty(official, 1)
  return {
    log: `会勘 ${name}，赃证具在`,
    said: `三法司会勘旬日——账籍、赃证、攀供一一勘明：${name}贪墨属实${found}，罪状昭然，满朝无敢为之缓颊者。皇威+1。勘实之后再罚，追赃有据、清议无词。`,
    ms: 4600,
  }
}
/** The seal on his house is broken by right. */
function confiscate(prisoner: OfficialRecord): string {
  if (!prisoner._houju) return ''
  const { _seizeAmt: silver = 0 } = prisoner
  delete prisoner._houju
  Object.assign(prisoner, { graft: 0, graftAcc: 0 })
  change({ neichu: silver, wenguan: 1 })
  return `。家产籍没 ${silver} 万入库——勘实而后抄，满朝无词（文官+1）`
}
const alreadySeized = ({ _graftSeized, _seizeAmt }: OfficialRecord): string =>
  _graftSeized ? `（家产已先行抄没 ${_seizeAmt ?? _graftSeized} 万入库，赃证在库）` : ''

function clear(prisoner: OfficialRecord, name: string): Outcome {
  const { yuanyuVictim, oldPos, _oldPost } = prisoner
  release(prisoner)
  delete prisoner.crime
  moveLoyalty(prisoner, 6)
  change({ wenguan: 2, intel: -2, authority: -1 })
  const waits = prisoner.pos === '候任京师' && (!!_oldPost || (!!oldPos && oldPos !== prisoner.pos))
  cvAdd(prisoner, waits ? '诏狱勘白——查无实赃，原缺已补，候任京师' : '诏狱勘白——查无实赃，诏复原官')
  const said = `三法司会勘旬日——核查账籍、勘验家产，查无实赃：${name}得白！其人出狱望阙叩首涕零（忠+6），清议称陛下不冤清吏（文官+2）；然缇骑错拿在前，耳目蒙羞（厂卫-2、皇威-1）。`
  return {
    log: `${name} 诏狱勘白，${waits ? '候任京师' : '复官'}`,
    said: said + (waits ? '原缺已有人在任，其人在朝候铨。' : '') + (yuanyuVictim ? exposeFraming(prisoner) : ''),
    ms: 5200,
  }
}
function exposeFraming(victim: OfficialRecord): string {
  delete victim.yuanyuVictim
  change({ authority: -3, wenguan: -4, partyHeat: 5 })
  addGrief(10)
  return '满朝皆知此乃罗织之狱——科道交章，清议大哗（皇威-3、文官-4、党争+5、冤狱+10）。'
}
