import type { PrinceRecord } from '../www/family/person'
import { reign } from './player'

/** What is wrong with the imperial family: everybody stands in one register, under a name of his own, and has what he is said to have. */
export function kinship(): string[] {
  const { princes, clanPrinces, princesses, haremLadies, officials, flags, dominions, emperorName, year, age } = reign()
  const children = [...princes, ...clanPrinces, ...princesses]
  const twice = (of: 'id' | 'name'): string[] => {
    const emperors = of === 'name' ? [emperorName, flags.taishang?.name].filter(Boolean) : []
    const all = [...emperors, ...children.map((child) => child[of])]
    return all.filter((one, place) => !one || all.indexOf(one) < place).map((one) => `two children: ${of} ${one}`)
  }
  const outcast = ({ dead, deposed, _chuj }: PrinceRecord): boolean => !!(dead || deposed || _chuj)
  const heir = princes.find(({ id }) => id === flags.taizi)
  const tutors = princes.flatMap((prince) => (prince.tutorId && !outcast(prince) ? [prince.tutorId] : []))
  const ladies = haremLadies.filter(({ dead }) => !dead)
  return [
    ...twice('id'),
    ...twice('name'),
    ...princes
      .filter(({ born = year, fatherId, dead, id }) => !fatherId && !dead && id !== 'prince_nm' && born - (year - age) < 12)
      .map(({ name }) => `${name} is as old as his father`),
    ...(flags.taizi && (!heir || outcast(heir)) ? [`the heir ${flags.taizi} is no prince`] : []),
    ...tutors.filter((id, place) => tutors.indexOf(id) < place || officials.some((one) => one.id === id && one.dead)).map((id) => `tutor ${id}`),
    ...(ladies.filter(({ title }) => title === '中宫' || title === '皇后').length > 1 ? ['two empresses'] : []),
    ...ladies.filter(({ withChild, birthIn }) => !withChild !== !birthIn).map(({ name }) => `${name} expects nobody, or for ever`),
    ...ladies.filter(({ id }, place) => ladies.findIndex((lady) => lady.id === id) < place).map(({ name }) => `${name} twice`),
    ...Object.entries(dominions).flatMap(([land, { fief }]) =>
      fief?.type === 'prince' && ![...princes, ...clanPrinces].some((prince) => prince.id === fief.id && !outcast(prince) && prince.fiefed === land)
        ? [`${land} is ruled by nobody`]
        : [],
    ),
  ]
}
