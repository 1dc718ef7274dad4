import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import { PUNISH_CONQUEST, WAR_CONQUEST } from '../../../military/war/conquest/outcomes'
import { applyWarConquest } from '../../../military/war/conquest/settling'
import { _warFinished } from '../../../military/war/stages'
import { establishDominion } from '../dominions'
import { dominionOf } from '../names'
import { DECREES } from './jianzhou'

// Reigns of older versions won wars before there was a register of lands.

/** What such a reign remembers of a won war. */
const REMEMBERED = {
  chahar: 'chahar',
  korea: 'koreaFreed',
  annamw: 'annamDouble',
  miandianw: 'mianVassal',
  yeerqiangw: 'yeerTrade',
  nihon: 'nihonTrade',
  khalkhaw: undefined,
  kuye: undefined,
  taiwanw: undefined,
} as const

export function migrateDominions(): void {
  for (const land of Object.values(S.dominions)) land.note = withoutEchoes(land.note)
  if (S.flags.liaoRetaken || _warFinished('liao')) applyWarConquest({ id: 'liao', stages: [] })
  if (S.flags.jianzhouFallen || _warFinished('jianzhou') || dominionOf('后金')) {
    establishDominion('后金', WAR_CONQUEST.jianzhou!)
    S.flags.jianzhouFallen = 1
  }
  for (const [war, flag] of Object.entries(REMEMBERED)) {
    const { land, ...conquest } = WAR_CONQUEST[war]!
    if ((flag && S.flags[flag]) || _warFinished(war)) establishDominion(land, conquest)
  }
  for (const land in PUNISH_CONQUEST) if (_warFinished(`punish_${land}`)) establishDominion(land, PUNISH_CONQUEST[land]!)
  for (const [name, land] of Object.entries(S.dominions)) land.pop ??= ops.FOREIGN_POP?.[name]
}

/** A decree was once written down again at every start. */
function withoutEchoes(note: string | undefined): string | undefined {
  if (!note) return note
  return DECREES.reduce((text, decree) => {
    const echo = decree + decree
    let said = text
    while (said.includes(echo)) said = said.replace(echo, decree)
    return said
  }, note)
}
