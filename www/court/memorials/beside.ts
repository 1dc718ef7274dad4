import { tip } from '../../core/shell/notice'
import { windowShown } from '../../core/shell/windows'

// A tap beside a memorial is no answer. Escape, right click and back key wave it away.
document.addEventListener(
  'click',
  (event) => {
    if (windowShown()?.kind !== 'court' || !(event.target as Element).classList?.contains('mask')) return
    event.stopPropagation()
    tip('奏疏须朱批——点一策以答，或【留中】搁置，空点不得过。', 2400)
  },
  true,
)
