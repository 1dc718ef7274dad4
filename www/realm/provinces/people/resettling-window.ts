import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { _provMuCap, _provPop } from '../../../core/reign/population'
import { tip } from '../../../core/shell/notice'
import { modal, refreshWindow } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { whyOutOfReach } from '../relief/record'
import { backToPanel } from '../relief/soothing'
import { isFull, openTo, PRICE, peopleOf, resettle, type Target } from './resettling'

// Where people are sent to the frontier by hand, and where the standing order is given and withdrawn.

/** What was once ordered can be withdrawn from any province. */
const isOrdered = (): boolean => !!S.flags._yiminDuban || !!S.flags._yiminStop

export function whyNotResettled(name: string): string {
  const province = _provPop(name)
  if (!province?.popN0) return '此地无黄册可稽。'
  if (isOrdered()) return ''
  const beyond = whyOutOfReach(name)
  if (beyond) return beyond
  const count = `${Math.round(province.popN ?? 0)}/${Math.round(_provMuCap(name))} 万`
  if (!isFull(name)) return `${name}户口未蕃（${count}）——未至人满之患，不可言迁。`
  return openTo(name).length ? '' : '无可迁之地——辽东未复、新郡未设，移民何处去？'
}
export function showYimin(name: string): void {
  const why = whyNotResettled(name)
  if (why) return tip(why, 4200)
  if (S.flags._yiminStop) tip('移民之诏已下「暂停」——点下方【重启移民】再议。')
  draw(name)
}

function draw(name: string): void {
  const { popN = 0 } = _provPop(name)!
  const stopped = S.flags._yiminStop
  const ordered = S.flags._yiminDuban
  modal({
    kind: 'resettling',
    owner: name,
    title: `移民实边 · 自${name}`,
    size: 'flanked',
    lit: name,
    refresh: () => draw(name),
    back: () => backToPanel(name),
    body: html`<p class="read">户口 <b>${Math.round(popN)}</b> 万，田亩所养 <b>${Math.round(_provMuCap(name))}</b> 万。兄弟四人分一头牛，分到老三便只剩牛绳；边地有牛有田，缺的是人。</p>
      <h4>迁往何处</h4>
      ${stopped ? html`<p class="entry red">移民现下【暂停】中。</p>` : openTo(name).map((target) => targetButton(name, target))}
      <p class="entry note">路费过手必有克扣，吏治愈浊，到者愈少。新民三季半税，迁入之地动乱稍增。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>且退</button>
      <button class="btn" ${on('yiminStopSet')}>${stopped ? '重启移民' : '暂停移民'}</button>
      <button class="btn told" ${on('yiminDubanSet')}>${ordered ? '撤督办诏' : '下诏督办 · 地方自办'}<small>${
        ordered
          ? '督办在行——人满之省每季自迁十万口赴边，银粮不足自停'
          : '移民督办——此后每季户部自查人满之省，自迁十万口赴辽东/新郡/藩属，银粮照扣、不足自停'
      }</small></button>`,
  })
}
function targetButton(source: string, target: Target): Markup {
  const why = whyNotMoved(source)
  return html`<button class="deed" ${on('yiminDo', source, target.kind, target.name)} ${barred(why)}><b>迁往 ${target.name}</b><small>${why && html`${why}<br>`}现户口${peopleOf(target) ? `约 ${Math.round(peopleOf(target))} 万` : '未详'} · 迁十万口（实到按吏治打折）· 银-${PRICE.silver} 粮-${PRICE.grain} · 彼处动乱+3、三季赋税减半 · 本省民心-2</small></button>`
}

function whyNotMoved(source: string): string {
  if (S.flags._yiminStop) return '移民暂停中。'
  const beyond = whyOutOfReach(source)
  if (beyond) return beyond
  if (!isFull(source)) return '此省户口未至人满。'
  return S.treasury < PRICE.silver || S.grain < PRICE.grain ? '银粮不足——路费种粮农具，银二十万、粮三十万石。' : ''
}
export function yiminDo(source: string, kind: Target['kind'], name: string): void {
  if (!_provPop(source)?.popN) return
  const why = whyNotMoved(source)
  if (why) return tip(why)
  const target = openTo(source).find((open) => open.kind === kind && open.name === name)
  if (!target) return tip('迁入之地册籍有误，未动银粮户口。')
  const arrived = resettle(source, target)
  S.log.push(`徙${source}民十万实${name}`)
  settled()
  const fled = avgGraft() >= 40 ? '——经手之吏克扣路费，途中逃散者众' : ''
  tip(
    `徙 ${source} 之民十万口，实 ${name}。<br>账面迁出十万，实到 ${arrived} 万${fled}。${source} 民心-2；${name} 户口渐蕃、动乱+3，三季之内赋税减半。`,
    5200,
  )
}

export function yiminStopSet(): void {
  S.flags._yiminStop = !S.flags._yiminStop
  settled()
}
export function yiminDubanSet(): void {
  if (S.flags._yiminDuban) {
    delete S.flags._yiminDuban
    settled()
    return tip('督办诏缴还——移民之事仍由陛下手裁。')
  }
  S.flags._yiminDuban = 1
  S.log.push('下诏督办移民实边')
  settled()
  tip('督办诏下：户部每季自查人满之省（户口逾田亩九成），自迁十万口赴边——每迁一次扣银二十万、粮三十万石，不足自停。', 5200)
}
function settled(): void {
  clamp()
  ops.save?.()
  ops.showMain?.()
  refreshWindow()
}
