import { html, type Markup } from '../../core/markup'
import { _poolPick, FAC_POOLS, pathTo, portraitSrc } from '../../core/reign/portraits'
import { FU_TRAIT_TXT, type PrefectRecord, type PrefectTrait } from '../register/prefects'

// How a prefect is shown, wherever he is.

/** Until he comes to court he has the face that goes with his name; there he keeps it. */
export const faceByName = (name: string): string => _poolPick(FAC_POOLS.wen_m, name)
export const faceOf = ({ oid, name }: Pick<PrefectRecord, 'oid' | 'name'>): string => (oid ? portraitSrc(oid) : pathTo(faceByName(name)))

const LOOKS: Readonly<Record<PrefectTrait, string>> = { 清: 'up', 循: '', 庸: 'dull', 贪: 'down' }
/** nothing for one that nobody knows */
export const traitWord = (trait: PrefectTrait, hint?: string): Markup | false =>
  trait in FU_TRAIT_TXT && html`<b class="${LOOKS[trait]}" title="${hint}">${FU_TRAIT_TXT[trait]}</b>`
