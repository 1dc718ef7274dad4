import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import type { Bureau } from '../../core/reign/record'
import { type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { senderOf } from '../offices/sender'
import { policyOf } from './policies'
import { enact, renewsItself, runningAt } from './running'

// Whether a policy whose term has ended goes on.

const HANDED_IN = [
  '将原奉诏书缴回御前，折痕处已磨薄了',
  '缴回原诏，诏上的朱印淡了一层',
  '把历季回执订成一册，随原诏呈上，册子比诏书厚',
  '捧原诏请旨，抄诏的那名书办已升了主事',
  '缴还原诏，匣子还是旧的，锁换过一把',
  '来缴原诏，捧诏的人换过三个，黄绫还是那一幅',
  '缴回原诏，另附一纸，记着哪几县办得最迟',
  '捧回原诏，黄绫的四角有人重新缝过',
  '将原诏送回御前，说抄件已贴满了一面墙',
  '来缴原诏，走到阶下又翻了一遍，像是怕漏办了哪一句',
]
function policyTerm(board: Bureau, id: string): Scene | undefined {
  const policy = policyOf(board, id)
  if (!policy) return
  const { name, dur, desc } = policy
  return {
    tag: '部务 · 期满',
    title: `${board}部【${name}】期满`,
    speaker: senderOf(`${board}部`, ''),
    body: `${board}部${inTurn(HANDED_IN)}。期限既满，此政当止当续，部臣不敢自专。\n${desc}。\n照旧再推一任（${dur}季${desc.includes('国库-') ? '，仍照章糜帑' : ''}），还是任其期满、另议新政？`,
    answers: [
      {
        t: '照旧再推一任',
        hint: '不再付开办之费，亦不耗精力',
        why: !!runningAt(board) && '本部新政已在推行，此议作罢。',
        also: () => enact(board, policy),
        log: `${board}部${name}期满照旧再推`,
        said: `${board}部【${name}】照旧再推一任（${dur}季）。`,
        ms: 3600,
      },
      {
        t: '任其期满',
        hint: '其效止于此；本部可另行新政',
        closing: true,
        log: `${board}部${name}期满报罢`,
        said: `${board}部【${name}】期满报罢。`,
        ms: 3000,
      },
    ],
  }
}
scenes({ 'policy-term': policyTerm })

// ---- the switch

const ON = '旌表、审录、犒军、河工之类常务，期满且国库足倍其费者自续一任，不另耗银；有得有失者期满候圣裁；政成有赏者期满即结'
const OFF = '诸政期满即止，不自续，亦不奏请'

export const renewalSwitch = (): Markup =>
  html`<button aria-pressed="${String(renewsItself())}" title="${renewsItself() ? ON : OFF}" ${on('switchRenewal')}>期满自续：${renewsItself() ? '开' : '关'}</button>`
export function switchRenewal(): void {
  S.flags._polAuto = renewsItself() ? 0 : 1
  ops.save?.()
  ops.showLiubu()
}
