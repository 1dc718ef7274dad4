import { change } from '../../../../../core/effects'
import { chance, pick } from '../../../../../core/random'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { _inOffice, sitsAtCourt } from '../../../../../officials/offices/at-court'
import { inPerson } from '../../../../../officials/punishment/face'
import { cvAdd } from '../../../../../officials/register/career'
import { courtier } from '../../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { vacateOffice } from '../../../../../officials/register/leaving'
import { nameOf } from '../../../../../officials/register/names'
import type { OfficialRecord } from '../../../../../officials/register/official'
import { isAtSeaOrInFujian } from '../../../../../officials/register/sea-lord'
import { _czOn, _czPeace, noteWindow, rested } from '../signs'

/** In peace nobody is safer to attack than a man who is good at his work. */
export function impeachAble(): boolean {
  if (!_czOn('N10') || !_czPeace() || !rested('tanhe') || !chance(0.5)) return false
  // whoever dismisses the lord of the coast has a war on his hands: that is no matter of gossip
  const able = S.officials.filter((official) => (official.ability ?? 50) >= 70 && _inOffice(official) && !isAtSeaOrInFujian(official))
  if (!able.length) return false
  noteWindow('tanhe')
  const seen = able.filter(sitsAtCourt) // his colleagues bow to him every morning
  return raise('crisis-impeachment', pick(seen.length ? seen : able).id)
}

const HEARSAY = [
  '三款：宴客逾时，坐轿逾制，见弹章而面无愧色。第三款写在弹章里，弹章还没有递。',
  '办事太速：同一桩公事，别处须三月，他十日而毕，「其中必有苟且」。那桩公事至今没有出错，言官以为尤其可疑。',
  '「结交」。证据是一张拜帖，帖上的名字正是这位言官自己：去年他登门求过差事，未遂。',
  '「沽名」：所至之处，百姓称便。查称便者共四十七人，言官请一并究问，是谁教他们说的。',
]
function impeachment(id: string): Scene | undefined {
  const official = courtier(id)
  if (!official) return
  const name = nameOf(official)
  return {
    tag: '承平 · 弹',
    title: `太平弹章 · 言官劾${name}`,
    speaker: inPerson(official),
    must: true,
    body: `言官风闻入奏，劾${name}${inTurn(HEARSAY)}\n人人看得出是门户相攻。只是邸报已经抄出，外省明日便当真了。`,
    answers: [
      {
        t: '留中不问',
        hint: '其人忠-4；党争+3',
        change: { partyHeat: 3 },
        also: () => moveLoyalty(official, -4),
        said: `弹章留中。${name}照常入值，同僚照常作揖，只是都比从前快了半步。`,
        ms: 3600,
      },
      {
        t: '下旨彻查，以明是非',
        hint: '精力-2。诬则皇威+1、党争-2、其人忠+4；实则追银五万、文官-1、其人忠-6',
        change: { energy: -2 },
        also: () => (chance(0.55) ? clear(official) : fine(official)),
      },
      {
        t: '姑罢其官，以息物议',
        hint: '其人革职闲住；文官-4、党争-5',
        change: { wenguan: -4, partyHeat: -5 },
        also: () => dismiss(official),
        log: `罢${name}，以息物议`,
        said: `${name}出城那日，弹他的人也来送行，问的是：继任定了没有？`,
        ms: 4200,
      },
    ],
  }
}
scenes({ 'crisis-impeachment': impeachment })

function clear(official: OfficialRecord): void {
  moveLoyalty(official, 4)
  change({ authority: 1, partyHeat: -2 })
  tip(`查明是诬。弹章的底稿，与三年前劾另一人的那本只差一个名字，连错字也没有改。${nameOf(official)}照旧供职。（皇威+1、党争-2）`, 4200)
}
function fine(official: OfficialRecord): void {
  moveLoyalty(official, -6)
  change({ treasury: 5, wenguan: -1 })
  tip(`所劾皆虚，却从账里翻出几笔节敬。${nameOf(official)}罚俸一年，追银五万入太仓。（文官-1）`, 4200)
}
function dismiss(official: OfficialRecord): void {
  vacateOffice(official.id, [], '其人被劾去位')
  Object.assign(official, { pos: '革职闲住', exp: 0 })
  cvAdd(official, '风闻被劾，罢官')
}
