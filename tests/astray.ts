import type { Expedition } from '../www/military/war/expedition'
import { reign } from './player'

/** What is wrong with the armies in the field: every man who marched is there, at home or dead, and somebody leads him. */
export function astray(): string[] {
  const { expedition, expedition2, officials, guozijian, year } = reign()
  const pupils = guozijian.filter(({ until }) => until > year).map(({ id }) => id)
  const armies = [expedition, expedition2].filter((army): army is Expedition => !!army)
  const officers = new Set(armies.flatMap(({ official, genId, fuIds = [] }) => [...(official ? [genId] : []), ...fuIds]))
  const wrong = (army: Expedition): string[] => {
    const { tid, men, men0, _drafted = 0, drawn, official, genId } = army
    const counted = Math.round(Object.values(drawn).reduce((sum, from) => sum + from, 0) * 100) / 100
    return [
      ...(men === counted && Object.values(drawn).every((from) => from >= 0) ? [] : [`${tid}: ${men} men, but its units count ${counted}`]),
      ...(men <= men0 + _drafted + 0.001 ? [] : [`${tid}: ${men} of ${men0} who marched`]),
      ...(!official || officials.some(({ id, dead, jailed }) => id === genId && !dead && !jailed) ? [] : [`${tid}: nobody leads it`]),
    ]
  }
  return [
    ...armies.flatMap(wrong),
    ...(expedition2 && !expedition ? ['a second army without a first'] : []),
    ...officials.filter(({ id, campaign }) => campaign && pupils.includes(id)).map(({ name }) => `${name} is with an army and at school`),
    ...officials.filter(({ id, campaign }) => campaign && !officers.has(id)).map(({ name }) => `${name} is with no army`),
  ]
}
