import { portraitSrc } from '../../../core/reign/portraits'
import type { Speaker } from '../../../core/shell/decision'
import { livingOfficial } from '../../../officials/register/out-of-office'
import type { Expedition } from '../expedition'

/** Who writes from the field, also when he is no official. */
export const commanderSpeaks = ({ genId, genName, official }: Expedition): Speaker => ({
  src: portraitSrc(genId, official ? livingOfficial(genId) : undefined),
  name: genName,
  office: '主帅',
})
