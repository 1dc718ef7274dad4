import { clamp } from '../../keepers'
import { html, on, rich } from '../../markup'
import { save } from '../../saves'
import { loadMeta, saveMeta } from '../../saves/record'
import { closeModal, modal } from '../../shell/windows'
import { S } from '../../state'
import { deviceChoice } from '../../store'
import { PENSION_GIFT, pensionApology } from '../onboarding-texts'

const given = deviceChoice('mzcz_pension_v203')

/** Once on every device: amends for an update that kept players out. It is given when he has read why, so that an app
 * closed before that costs him nothing. */
export function pensionCheck(): void {
  if (given.get()) return
  modal({
    kind: 'pension',
    title: '罪己诏 · 抚恤',
    size: 'small',
    dismiss: takePension,
    body: html`${pensionApology(PENSION_GIFT.live).map((paragraph) => html`<p class="read">${rich(paragraph)}</p>`)}`,
    acts: html`<button class="btn main" ${on('takePension')}>朕知道了</button>`,
  })
}
export function takePension(): void {
  closeModal()
  if (given.get()) return
  given.set('1')
  S.treasury += 30
  S.neichu += 50
  loadMeta().points += 1
  saveMeta()
  S.log.push('罪己抚恤：内帑+50万、国库+30万、历世天赋点+1')
  clamp()
  save(true)
}
