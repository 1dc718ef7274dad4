import { eraTextYear } from '../../core/calendar'
import { change } from '../../core/effects'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { courtTown } from '../../core/reign/south'
import { type Deed, shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { rewards } from '../../core/videos/reward'
import { orderFor } from '../dossier/deed'
import { doneToRoster } from '../leaving/recall/roster'
import { _inArms } from '../register/duty'
import { diesInBed, type Fate, limitOf, prolong, yearsGiven } from '../register/life-limit'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { hasPhysician, lifeTerms } from '../register/physicians'
import { fateOf } from './enemies'

// How long history lets him live, and who can put it off.

const NEAR = 5

export function lifespanBlock(official: OfficialRecord): Markup {
  const fate = fateOf(official)
  if (!fate) return note('其人无史载大限，寿数惟天——若染沉疴，可【遣医诊治】立愈，或【令其养病】期年调理。')
  if (diesInBed(official, fate)) return note('史载之厄，其人或已避过，寿数惟天——今无沉疴可吊，不必遣医。')
  const { foe, c, note: how } = fate
  if (foe && !_inArms(official))
    return note(`史载其厄在疆场${how && `（${how}）`}——统兵在外方验，在${courtTown()}养望则安。今未预兵事，无沉疴可吊，不必遣医。`)
  if (limitOf(fate) - S.year > NEAR) return note('大限尚远，未到遣医之时。')
  const omen = foe ? '史载其厄在疆场——其人今身在行间，' : `太医密奏：其人${c === '暴亡' ? '纵酒无度' : '沉疴难起'}，`
  const advice = `陛下若惜其才，可遣医吊命（至多${lifeTerms().word}延）${foe ? '，或令其解任还朝避之' : ''}。`
  return html`<p class="note down">${omen}大限${whenDue(limitOf(fate))}——${advice}</p>
    ${shownDeed(on('dimingAct', official.id, 'yi'), physicians(official, fate))}
    ${!wasHealed(official) && ifVideos(shownDeed(on('dimingAct', official.id, 'lin'), healer(fate)))}`
}
const note = (text: string): Markup => html`<p class="note">${text}</p>`
function whenDue(year: number): string {
  if (year <= S.year) return '即在眼前'
  return year === S.year + 1 ? '约在明年' : `约在${eraTextYear(year)}`
}

const isSpent = (fate: Fate): boolean => yearsGiven(fate) >= lifeTerms().most

function physicians(official: OfficialRecord, fate: Fate): Deed {
  const { most, cost } = lifeTerms()
  const atOnce = limitOf(fate) <= S.year ? '（今年即限，吊之则度此厄）' : ''
  return {
    name: '遣医吊命',
    hint: `内帑-${cost} · 精力-2 → 太医署全力诊治，大限顺延一年${atOnce}${hasPhysician() ? '（太医院有名医在院，费省效宏）' : ''}`,
    whyNot:
      (isSpent(fate) && `天命终不可违——${most}延已满，药石无灵`) ||
      (S.neichu < cost && `内帑不足${cost}万，太医署开不出这张方子`) ||
      (S.energy < 2 && '精力不济，改日再议'),
    act() {
      const name = nameOf(official)
      change({ neichu: -cost, energy: -2 })
      prolong(fate, 1)
      doneToRoster({
        said: `太医署奉旨全力诊治，汤药针灸并进——${name}沉疴稍起，大限顺延一年。`,
        log: `遣医吊命·${name}（大限顺延一年）`,
        ms: 3800,
      })
    },
  }
}

// ---- a healer from among the people, who comes once for each

const wasHealed = ({ id }: OfficialRecord): boolean => !!S.flags._qlin?.[id]
const healer = (fate: Fate): Pick<Deed, 'name' | 'hint' | 'whyNot'> => ({
  name: '看广告 · 杏林国手',
  hint: '民间有杏林国手，一剂回春——大限顺延二年（每人一回）',
  whyNot: isSpent(fate) && `${lifeTerms().word}延已满，国手亦束手`,
})

function heal(id: string): void {
  const official = freeOfficial(id)
  const fate = fateOf(official)
  if (!official || !fate) return
  const before = yearsGiven(fate)
  prolong(fate, 2)
  S.flags._qlin = { ...S.flags._qlin, [id]: 1 }
  const years = yearsGiven(fate) - before === 1 ? '一年' : '二年'
  S.log.push(`杏林国手·${nameOf(official)}（大限顺延${years}）`)
  tip(`民间杏林国手奉诏入京，一剂回春——${nameOf(official)}面色渐润，大限顺延${years}。国手飘然而去，不受金帛。`, 4200)
}
const videos = rewards({
  callHealer: {
    slot: '杏林国手 · 救将',
    unwatched: '广告未观毕，国手未至。',
    whyNot(id: string) {
      const official = freeOfficial(id)
      const fate = fateOf(official)
      if (!official || !fate) return '其人已不在朝。'
      return wasHealed(official) ? '国手已请过一回——其人踪迹已渺。' : (healer(fate).whyNot ?? false)
    },
    grant(id: string) {
      ops.openOfficials()
      heal(id)
    },
    late: heal,
  },
})

/** `yi` sends the court physicians, `lin` calls the healer. */
export function dimingAct(id: string, kind: 'yi' | 'lin'): void {
  const fate = fateOf(freeOfficial(id))
  if (!fate) return
  if (kind === 'lin') videos.callHealer(id)
  else if (kind === 'yi') orderFor(id, (official) => physicians(official, fate))
}

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
