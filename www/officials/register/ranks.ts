/** The rank at which a newcomer enters, by his ability; 9 is the lowest. */
export function _entryPin(ability: unknown): number {
  const able = Number(ability) || 50
  if (able >= 80) return 6
  if (able >= 70) return 7
  return able >= 60 ? 8 : 9
}
