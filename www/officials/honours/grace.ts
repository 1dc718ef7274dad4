import { html } from '../../core/markup'
import { ops } from '../../core/ops'
import type { Deed } from '../../core/shell/deed'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inPerson } from '../punishment/face'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { courtShift } from '../trust/trust'
import { pickName } from './granting'
import { EARL, hasTitle, meritOf, thresholdOf, whyNoEarl } from './titles'

// An earldom for a man whose merit is not worth one: he is grateful, and nobody else is.

const COST = 15

function whyNoGrace(official: OfficialRecord): string {
  const never = whyNoEarl(official)
  if (hasTitle(official) || never) return never || '其人已有爵位。'
  if (meritOf(official) >= EARL.need) return '其功已足正封之格——用【议爵酬功】即可，何须特恩招议。'
  return S.neichu < COST ? `内帑不足 ${COST} 万——特恩赐第之费，不宜动太仓。` : ''
}

export const titleByGrace = (official: OfficialRecord): Deed => ({
  name: `特恩封爵 · 功未足而先封（内帑-${COST}万）`,
  hint: '皇威-5 · 文官-3 · 士绅-2——逾格之赏：其人感激涕零（忠+12），然清议哗然，言官交章论滥爵。唐太宗封无能之亲信，史家讥之——陛下自权',
  whyNot: whyNoGrace(official),
  act: () => pickName('title-by-grace', official.id),
})

function graceScene(id: string, ...offered: string[]): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || whyNoGrace(official)) return
  const name = nameOf(official)
  const answer = (hao: string): Answer => ({
    t: `${hao}伯`,
    change: { neichu: -COST, xungui: 1, authority: -5, wenguan: -3, gentry: -2 },
    also: () => jueGraceDo(official, hao),
    log: `特恩封${name}为${hao}伯`,
  })
  return {
    tag: '礼部 · 特恩',
    title: '特恩封爵 · 朱笔圈定',
    speaker: inPerson(official),
    body: html`<p class="read"><b>${official.name}</b> 功勋 ${Math.round(meritOf(official))}，正封须 ${thresholdOf(official, EARL)}。礼部拟了三个号，都空着「以何功」那一行，说等陛下来填。</p>
      <p class="note">皇威-5 · 文官-3 · 士绅-2 · 内帑-${COST}万；其人忠心+12。</p>`,
    answers: [...offered.map(answer), { t: '且慢', closing: true, also: () => ops.openOfficial(id) }],
  }
}
function jueGraceDo(official: OfficialRecord, hao: string): void {
  official.jue = { rank: '伯', hao, grace: 1 }
  moveLoyalty(official, 12)
  cvAdd(official, `特恩封${hao}伯——功未足而爵先行，清议哗然`)
  courtShift(-3)
  raise('title-cheapened', official.id)
}

function cheapened(id: string): Scene | undefined {
  const official = S.officials.find((one) => one.id === id)
  if (!official?.jue) return
  const { hao, rank } = official.jue
  return {
    tag: '封赏 · 特恩',
    title: '滥爵之议',
    speaker: inPerson(official),
    body: [
      `诏封 ${nameOf(official)} 为${hao}${rank}。他领了诰券，出午门走了十几步，又折回来，对着空丹墀再磕了一个头（忠心+12）。`,
      '都察院的本子第二天就到，只问一句：「老卒王三斩首二级，赏银发了没有？」疏后还附着四页名字（皇威-5、文官-3、士绅-2）。',
      '成化年间，传奉官一道中旨便得，多至数千员。孝宗即位，一道旨又罢了干净——那些人缴还官凭时，有人还没学会自称「本官」。',
    ].join('\n'),
    answers: [{ t: '朕意已决', also: () => ops.openOfficial(id) }],
  }
}
scenes({ 'title-by-grace': graceScene, 'title-cheapened': cheapened })
