import { type Deed, shownDeed } from '../../../core/shell/deed'
import './system.css'
import { _q4Now, type QuarterNumber } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { asHere } from '../../../core/reign/in-exile'
import { flagsHold } from '../../../core/saves/check'
import { number, oneOf } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { moveLoyalty } from '../../../officials/register/hearts'
import type { MilitarySystem } from '../../../realm/treasury/spending'
import { forAll } from '../roster/action'
import { MILSYS, milSysOf, SYSTEMS } from './systems'

// The emperor changes how the realm keeps soldiers: once in two years, and the camps feel it for two quarters.

const APART = 2
const HURTS = 2

const yearsBarred = (): number => Math.max(0, (S.flags._milSysCdUntil ?? 0) - S.year)
export const unsettled = (): boolean => (S.flags._milSysPain ?? 0) > _q4Now()

forAll({
  showMilSys: (): Deed => ({
    name: '兵制政略',
    hint: `今行【${MILSYS[milSysOf()].short}】——卫所/募兵/军屯/府兵，饷随制殊，两年一议`,
    act: showMilSys,
  }),
})

function showMilSys(): void {
  const inForce = milSysOf()
  const { name, note } = MILSYS[inForce]
  const barred = yearsBarred()
  modal({
    kind: 'military-system',
    title: '兵制政略',
    look: 'military-system',
    back: () => ops.showForces(),
    refresh: showMilSys,
    body: html`<p>今行<b>${name}</b>。${note}两年一议（${barred ? `前诏未久，须俟 ${barred} 年` : '今可议更'}）。一经更张，必有阵痛：军心-5，两季之内诸军补给、士气皆挫。</p>
      <div class="systems">${SYSTEMS.map((id) => card(id, id === inForce, barred))}</div>`,
    acts: html`<button class="btn main" ${on('showForces')}>退下</button>`,
  })
}
function card(id: MilitarySystem, inForce: boolean, barred: number): Markup {
  const { name, short, desc } = MILSYS[id]
  const whyNot = barred ? `兵制两年一议，须俟 ${barred} 年` : ''
  return html`<section class="entry"><h4>${name}${inForce && '（今行）'}</h4><p>${asHere(desc)}</p>${
    !inForce && shownDeed(on('milSysSwitch', id), { name: `改行${short}`, hint: whyNot || '阵痛：军心-5、两季混乱', whyNot })
  }</section>`
}

export function milSysSwitch(id: MilitarySystem): void {
  if (!own(MILSYS, id) || id === milSysOf()) return
  if (yearsBarred()) return tip('兵制两年一议——前诏未久，不可朝令夕改。')
  if (id === 'fubing') return void raise('old-guards')
  proclaim(id)
  clamp()
  ops.save?.()
  showMilSys()
}
function proclaim(id: MilitarySystem): void {
  const { name, note } = MILSYS[id]
  S.log.push(`更张兵制：${MILSYS[milSysOf()].name} → ${name}`)
  S.flags.milSys = id
  S.flags._milSysY = S.year
  S.flags._milSysCdUntil = S.year + APART
  S.flags._milSysPain = (_q4Now() + HURTS) as QuarterNumber
  change({ army: -5 })
  tip(`诏改【${name}】——${note}<br><span class="down">军中初闻改制，汹汹未定：军心-5、两季之内号令未一。</span>`, 5600)
}

scenes({
  'old-guards': (): Scene | undefined =>
    milSysOf() === 'fubing' || yearsBarred()
      ? undefined
      : {
          tag: '廷议 · 兵制',
          title: '复古府兵之议',
          body: `诏下廷议，两班先吵起来了。
清流诸公抱着《唐六典》上殿：「府兵之制，亡于天宝，至今将九百年！当年调兵的铜鱼符，如今只在古董铺里寻得着；寻得着符，寻得着兵么？祖宗成法，不可更张。」
兵部一个老主事把一卷军册扔在案上：「这是祖宗成法。册上五千六百人，昨日点卯，来了三个，两个是替父亲来告假的。改成什么，都强似不改。」`,
          answers: [
            {
              t: '乾纲独断，改行府兵',
              hint: '党争+3、东林+2——然后三年乃成；阵痛两季',
              change: { partyHeat: 3 },
              also() {
                for (const official of S.officials) if (!official.dead && official.faction.includes('东林')) moveLoyalty(official, 2)
                proclaim('fubing')
              },
            },
            {
              t: '暂缓，从长计议',
              hint: '不改——兵制仍循现状',
              closing: true,
              said: '府兵之议且搁下了。朝堂诸臣暗暗松了口气。',
              ms: 3600,
              also: showMilSys,
            },
          ],
        },
})

flagsHold({ milSys: oneOf(...SYSTEMS), _milSysY: number, _milSysCdUntil: number, _milSysPain: number })
declare module '../../../core/state' {
  interface Flags {
    /** the year of the last change, and that from which the next is allowed */
    _milSysY: number
    _milSysCdUntil: number
    /** the first quarter in which the camps are quiet again */
    _milSysPain: QuarterNumber
  }
}
