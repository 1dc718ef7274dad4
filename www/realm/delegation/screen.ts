import './delegation.css'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { _offShown } from '../../officials/register/revealed'
import { ALL, headFor, isDelegated, isGreedy, TASKS, type Task } from './tasks'

// Two routine tasks that the ministries may do by themselves.

export function showWeizheng(): void {
  if (southernScenario()) return tip('残局行在，百事亲裁——此务不属行在。')
  modal({
    kind: 'delegation',
    title: '委政于部',
    look: 'delegation',
    refresh: showWeizheng,
    body: html`<p class="note">灾报一夜三封，新附之地又来问先生的束脩归谁出。陛下只有一双眼睛。赈济可委户部，教化可委礼部：费倍于亲裁，图个省心；办得好坏，看堂官的才与墨。委得久了，言官会问，这朱笔究竟在谁手里。</p>
      <div class="boards">${ALL.map(card)}</div>`,
  })
}

function card(task: Task): Markup {
  const { board, name, does } = TASKS[task]
  const inForce = isDelegated(task)
  const head = headFor(task)
  const why = inForce ? '' : whyNotDelegated(task)
  return html`<section><h4>${board}部代办 · ${name}${inForce && '（代办中）'}</h4>
    <div class="person">${head ? portrait(portraitSrc(head.id, head), head.name, 'face', head.id) : html`<i class="gap">阙</i>`}
      <span>${does}</span>
      <span>代堂：${
        head
          ? html`<button class="link" ${on('openPerson', head.id)}>${head.name}</button>（才${_offShown(head, 'ability')}·墨${_offShown(head, 'graft')}）${isGreedy(head) && html`<b class="down">墨深——代办必有渗漏</b>`}`
          : html`<b class="down">堂官阙——不可代办</b>`
      }</span></div>
    <button class="btn told" aria-pressed="${String(inForce)}" ${on('weizhengToggle', task)} ${barred(why)}>${inForce ? '收回亲裁' : '委其代办'}<small>${inForce ? '事归御前' : '费倍而省心——才低效减、墨深渗漏'}</small></button></section>`
}
const whyNotDelegated = (task: Task): string => (headFor(task) ? '' : `${TASKS[task].board}部无堂官——不可代办。`)

export function weizhengToggle(task: Task): void {
  if (!own(TASKS, task)) return
  const { board, name } = TASKS[task]
  const delegates = !isDelegated(task)
  const why = delegates && whyNotDelegated(task)
  if (why) return tip(why)
  S.flags.weizheng = { ...S.flags.weizheng, [task]: delegates }
  S.log.push(delegates ? `委政于${board}部（${name}）` : `收回亲裁（${name}）`)
  clamp()
  ops.save?.()
  showWeizheng()
  const said = delegates ? `诏委${board}部代办${name}——庶务分于有司，陛下省心了。（费倍而省心）` : `诏收${board}部代办之权——事归御前。`
  tip(said, 4200)
}
