import { tip } from '../../core/shell/notice'
import { place } from '../../core/shell/places'
import { goOn } from '../../core/shell/questions'
import { notePress, topmost } from '../../core/shell/standing'
import { windowShown } from '../../core/shell/windows'

// A tap beside a memorial is no answer. Escape leads back, as the mark ‹ does: the court waits. Right click and back key wave it away.
document.addEventListener(
  'click',
  (event) => {
    if (windowShown()?.kind !== 'court' || !(event.target as Element).classList?.contains('mask')) return
    event.stopPropagation()
    tip('奏疏须朱批——点一策以答，或【留中】搁置，空点不得过。', 2400)
  },
  true,
)
document.addEventListener(
  'keydown',
  (event) => {
    const memorial = windowShown()
    if (event.key !== 'Escape' || event.isComposing || memorial?.kind !== 'court' || topmost() !== place('window')) return
    event.preventDefault()
    event.stopImmediatePropagation()
    notePress(true)
    memorial.back?.()
    goOn()
  },
  true,
)
