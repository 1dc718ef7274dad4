import { change } from '../../../core/effects'
import { chance } from '../../../core/random'
import { matesOf } from '../../arrests/taking'
import { chiefJudge, revised } from '../../central-offices/judges'
import { die } from '../../register/death'
import { moveLoyalty } from '../../register/hearts'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { courtShift } from '../../trust/trust'
import { isNotorious, spare } from './prisoners'
import type { ForHim, Outcome } from './way'

// Death at the western market: the people cheer where the guilt is plain, and fall silent where it is not.

export const execution: ForHim = (prisoner, name) => ({
  t: '论斩弃市',
  hint: `明正典刑：民心+3、同派离心、皇威+2${prisoner.kanDone ? '' : '（未经会勘而赃迹不著者，反成冤杀）'}`,
  act() {
    if (isNotorious(prisoner)) return behead(prisoner, name)
    return overturned(prisoner, name) || mourn(prisoner, name)
  },
})

/** The court of revision sends the papers back. */
function overturned(prisoner: OfficialRecord, name: string): Outcome | false {
  const judge = chiefJudge()
  if (!judge || !chance(revised() / 100)) return false
  spare(prisoner)
  change({ wenguan: 2 })
  return {
    log: `大理寺驳审 ${name} 免死`,
    said: `大理寺卿 ${nameOf(judge)} 驳审狱词：「罪疑惟轻——此人赃迹不著，杀之无名。」诏从其驳——${name} 免死，革职闲住。其人感泣，清议称明（文官+2）。`,
    ms: 5200,
  }
}

function behead(prisoner: OfficialRecord, name: string): Outcome {
  putToDeath(prisoner)
  change({ people: 3, authority: 2 })
  return { log: `论斩 ${name}`, said: `${name}论斩，弃市。百姓聚观称快——民心+3、皇威+2；同派衔之入骨。`, ms: 4400 }
}
function mourn(prisoner: OfficialRecord, name: string): Outcome {
  putToDeath(prisoner)
  change({ wenguan: -6, people: -4 })
  courtShift(-5)
  return {
    log: `冤斩 ${name}`,
    said: `${name}论斩，弃市——然行刑之日，观者无唾骂之声，惟闻叹息：都道是冤杀清官。清议大哗（文官-6）、民心-4，朝堂自此相疑。（先经三法司会勘勘实赃罪，则无此患）`,
    ms: 5200,
  }
}
function putToDeath(prisoner: OfficialRecord): void {
  die(prisoner, '弃市')
  for (const mate of matesOf(prisoner)) moveLoyalty(mate, -8)
}
