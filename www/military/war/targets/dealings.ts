import { isFighting } from '../../register/field'
import { warForOf } from './gates'

/** Whoever has our army in his land neither trades nor marries, and receives nobody. The Later Jin talk at all times. */
export const whyNoDealings = (land: string): string =>
  land !== '后金' && isFighting(warForOf(land) ?? '') ? '王师正在其境，使节商旅不通——俟班师再议。' : ''
