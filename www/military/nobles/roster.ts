import { ops } from '../../core/ops'
import { closeModal } from '../../core/shell/windows'
import { forgetWith } from '../../core/state'

/** The house that he was dealing with when another window opened: coming back, he finds its card unfolded. */
let inHand = ''
forgetWith(() => {
  inHand = ''
})
export const isInHand = (id: string): boolean => id === inHand
export function takeInHand(id: string): void {
  inHand = id
}

/** Back to where the houses are listed. */
export const toHouses = (): void => ops.showForces()

export function gotoNobles(): void {
  closeModal()
  toHouses()
  const section = document.getElementById('nobleSec')
  const page = section?.closest('.body')
  if (section && page) page.scrollTop = section.offsetTop - (page as HTMLElement).offsetTop
}
