import { plainName } from '../../realm/map/names'
import './appointing.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _canCrossWenWu, _isWuOfficial, isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, hasRetired } from '../register/out-of-office'
import { _pinDisplay, pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { isMilitary, ROLES, seatsFor } from '../register/roles'
import { appointPick } from './places'
import { peersOf, postingCost, whyNotPosted, whyNotRaised } from './posting-gates'

// Which post he gets in the province that was chosen for him.

const DUTY: Readonly<Record<string, string>> = {
  布政使: '每季省税+1~2万，动乱渐平（每省一员）',
  巡抚: '总理一省民政军政——钱粮+2万/季 · 动乱渐戢 · 才优者民心渐附（每省一员）',
  按察使: '掌一省刑名按劾——动乱渐戢 · 府县墨吏渐清（每省一员）',
  都指挥使: '掌一省卫所屯戍——动乱渐戢 · 流寇难炽（每省一员 · 武职行伍之任）',
  知府: '牧民一方，治效较著（每省八员）',
  知县: '亲民之官，沉潜者宜之（每省至多十员）',
  道台: '省之佐贰、分巡一道——省税小益 · 动乱渐戢（每省三员）',
  知州: '散州之长，牧民一方——民心渐附（每省四员）',
  县丞: '县之佐贰——佐助知县，动乱渐戢（每省四员；九品可任）',
  主簿: '县之簿书——九品可任，戴罪立功有缺（每省四员）',
  总兵: '掌一省兵备 · 动乱易平、城防渐固，季耗军粮1万石',
  参将: '领兵一部，居总兵之下（边省二员，内地一员 · 武职）',
  守备: '守城偏裨（每省二员 · 武职）',
  副将: '总兵之副（仅陕西、辽东及有镇之省一员 · 武职）',
}

export function appointRole(id: string, province: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (hasRetired(official)) return tip('其人已致仕归田——林泉之人，毋再驱策。')
  if (isTrueEunuch(official)) return tip('内臣无外任之制。')
  const posts = Object.keys(ROLES)
    .filter((role) => seatsFor(province, role) > 0)
    .map((role) => post(official, province, role))
    .sort((a, b) => a.after - b.after)
  modal({
    kind: 'posting-role',
    owner: `${id} ${province}`,
    title: `外放${plainName(province)} · 择职`,
    size: 'wide',
    lit: S.provinces[province] && province,
    back: () => appointPick(id),
    refresh: () => appointRole(id, province),
    body: html`<p class="note"><b>${official.name}</b>（才${_offShown(official, 'ability')} · ${_pinDisplay(official)} · 历练${Math.round(official.exp ?? 0)}%）赴${plainName(province)}——布政使理一省钱粮，知府、知县牧民，总兵掌兵备。</p>
      <div class="twos posts">${posts.map(({ button }) => button)}</div>
      <p class="note">一省布政使、总兵各一员，知府八员，知县十员；佐贰则道台三员，知州、县丞各四员。员满者，先召还或调任，缺出方可再授。</p>
      <p class="note">品不及者不得居其位，大员亦不屈就州县。在任考满，自有迁转；急用其人，则于其档册【特擢】。暂居小缺，品级不降。</p>
      <div class="links foot"><button ${on('appointPick', id)}>再议</button></div>`,
  })
}

interface Post {
  /** first what his rank allows, then what it takes a favour to give, last what he cannot have */
  after: 0 | 1 | 2
  button: Markup
}
/** One post: given, given with a special promotion, or barred with the reason. */
function post(official: OfficialRecord, province: string, role: string): Post {
  const { id } = official
  const give = (hint: string, reason: string): Markup =>
    html`<button class="deed" ${on('appointDo', id, province, role)} ${barred(reason)}><b>${role}</b><small>${hint}</small></button>`
  const career = whyOtherCareer(official, role)
  if (career) return { after: 2, button: give(career, career) }

  const { need, min = 0, ability = 0 } = ROLES[role]!
  const rank = pinOf(official)
  const peers = peersOf(official, province, role)
  const seats = seatsFor(province, role)
  const full = peers.length >= seats
  const able = (official.ability ?? 0) >= ability
  const there = peers.length ? `（在任 ${peers.length}/${seats}：${peers.map(({ name }) => name).join('、')}）` : ''
  const duty = `${DUTY[role]}${there}`
  const low = !!need && rank > need
  if (low && !full && able) {
    const price = `现${rankName(rank)}资序未合：破格调擢（精力-${2 + postingCost()} · 皇威-1，须≥30）后即拜此官`
    const reason = whyNotRaised(official, province, role)
    return {
      after: reason ? 2 : 1,
      button: html`<button class="deed" ${on('appointDoP', id, province, role)} ${barred(reason)}><b>特擢赴任 · ${role}</b><small>${duty} —— ${reason || price}</small></button>`,
    }
  }
  const asked = [need && `须${rankName(need)}${min ? `～${rankName(min)}` : '以上'}`, ability && `才≥${ability}`, duty].filter(Boolean).join(' · ')
  const unfit = (full && '员已满') || ((low || rank < min) && `资序未合（现${rankName(rank)}）`) || (!able && `才具未及${ability}`)
  const reason = unfit || whyNotPosted(official, province, role)
  return { after: reason ? 2 : 0, button: give(reason ? `${asked} —— ${reason}` : asked, reason) }
}
function whyOtherCareer(official: OfficialRecord, role: string): string {
  if (_canCrossWenWu(official) || isMilitary(role) === _isWuOfficial(official)) return ''
  return isMilitary(role)
    ? `文武分途——${role}典兵，非军门行伍不得授此职。军门之才列于【官员·武将】签；无员则俟王师奏凯、行伍拔将，或武举登科`
    : '行伍之身不预文铨——弃武就文，惟【官员·廷简特典】（勋≥60 · 才≥65 · 皇威≥55）可行'
}
