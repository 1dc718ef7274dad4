import { html, type Markup } from '../../../core/markup'
import { FU_TRAIT_TXT, type PrefectTrait } from '../../../officials/register/prefects'

const LOOKS: Readonly<Record<PrefectTrait, string>> = { 清: 'up', 循: '', 庸: 'dull', 贪: 'down' }
/** nothing for one that nobody knows */
export const traitWord = (trait: PrefectTrait, hint?: string): Markup | false =>
  trait in FU_TRAIT_TXT && html`<b class="${LOOKS[trait]}" title="${hint}">${FU_TRAIT_TXT[trait]}</b>`
