import { clamp } from '../../keepers'
import { html, on } from '../../markup'
import { save } from '../../saves'
import { playedOlderVersion } from '../../saves/older'
import { loadMeta, saveMeta } from '../../saves/record'
import { closeModal, modal } from '../../shell/windows'
import { S } from '../../state'
import { deviceChoice } from '../../store'
import { APOLOGY, BEQUEST, FOUND_GIFT, PENSION_GIFT } from '../onboarding-texts'
import { southernScenario } from '../south'
import { isNewcomer } from './onboarding'

const given = deviceChoice('mzcz_pension_v203')

/** Once on every device. Whoever has played an older version reads that it makes amends for one that kept players out. It is
 * given when he has read why, so that an app closed before that costs him nothing. */
export function pensionCheck(): void {
  if (given.get()) return
  const { title, told } = letter()
  modal({
    kind: 'pension',
    title,
    size: 'small',
    dismiss: takePension,
    body: html`${told.map((paragraph) => html`<p class="read">${paragraph}</p>`)}<p class="read"><b>${PENSION_GIFT.live}</b></p>`,
    acts: html`<button class="btn main" ${on('takePension')}>朕知道了</button>`,
  })
}
function letter(): typeof APOLOGY {
  if (playedOlderVersion() || !isNewcomer()) return APOLOGY // a reign from another device may be old, and his brother long forgotten
  return southernScenario() ? FOUND_GIFT : BEQUEST
}

export function takePension(): void {
  closeModal()
  if (given.get()) return
  const { log } = letter() // the next save may take the place of what it goes by
  given.set('1')
  S.treasury += 30
  S.neichu += 50
  loadMeta().points += 1
  saveMeta()
  S.log.push(`${log}：内帑+50万、国库+30万、历世天赋点+1`)
  clamp()
  save(true)
}
