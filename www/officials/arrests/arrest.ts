import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { unitOf } from '../../military/register/doors'
import { isBlessed } from '../punishment/estimate'
import { whoIsChiefNow } from '../register/cabinet'
import { effPos } from '../register/holding'
import { freeOfficial } from '../register/out-of-office'
import { _offLine } from '../register/revealed'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { dlgMark } from '../voices/memory'
import { _nmZhengJailRule, seizeClansman, unmetNeeds } from './southern-clan'
import { backToPolice, EFFORT, notYet, spendEffort, takeAway, whyTired } from './taking'

// Three kinds of arrest: the sea lord's and his clan's may fail, everybody else's succeeds.

const RIDERS = 18

/** Asks whether he is to be taken, or says why he cannot be. */
export function zhaoyuJail(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const beyond = southernScenario() && ops._nmReachOff?.(official)
  if (beyond) return tip(`缇骑不出——${beyond}`)
  if (S.intel < RIDERS) return tip(`厂卫羸弱（须≥${RIDERS}），缇骑不敷遣用。`)
  if (_nmZhengJailRule(id)) {
    const unmet = unmetNeeds(id)
    if (unmet) return tip(`锁拿郑氏巨头，须${unmet}——缇骑一动，仙霞诸军皆闻。`, 4600)
    raise('arrest-of-clansman', id)
  } else raise(isAtSeaOrInFujian(official) ? 'arrest-of-sea-lord' : 'arrest', id)
}

function arrest(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  return {
    tag: '厂卫 · 驾帖',
    title: `锁拿 · ${official.name}`,
    body: `${effPos(official)}，${_offLine(official, 'loyalty', 'graft')}。\n驾帖写好了，单空着一个名字。今夜填上，明早散朝，他那一派出宫门时会互相数一数人头：文官难免寒心，满朝也就知道，陛下的眼睛没有闭着。${official.id === 'fga' && unitOf('fangjun') ? '他的兵还在江上，听见信，未必坐得住。' : ''}`,
    answers: [
      {
        t: '拿问下狱',
        hint: `精力-${EFFORT}${isBlessed() ? '' : ' · 文官-3'} · 其派忠心-4 · 皇威+1`,
        why: whyTired(),
        also: () => zhaoyuJailGo(id),
      },
      notYet('再查查'),
    ],
  }
}

export function zhaoyuJailGo(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (_nmZhengJailRule(id)) return seizeClansman(official)
  const reason = whyTired()
  if (reason) return tip(reason)
  const { neigeId } = S
  spendEffort()
  takeAway(official, '待勘')
  change({ authority: 1 })
  dlgMark(official, 'yu', 2)
  S.log.push(`下 ${official.name} 于诏狱`)
  tip(`缇骑夜发，${official.name}锁拿下诏狱——其派股栗，朝班肃然。${whoIsChiefNow(neigeId)}`, 4200)
  backToPolice()
}

scenes({ arrest })
