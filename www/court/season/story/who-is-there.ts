import { freeOfficial } from '../../../officials/register/out-of-office'

const MEN = [
  ['yuan', '袁崇焕', '辽东督师'],
  ['man', '满桂', '大同总兵'],
  ['sun', '孙承宗', '老臣'],
  ['zud', '祖大寿', '关宁总兵'],
  ['shi', '史可法', '江北督师'],
  ['gaoJ', '高杰', '打头的那一镇'],
] as const

/** Whoever is dead or in prison by then leads nobody: another man holds his office, and goes without a name. */
export const asTheyStand = (words: string): string =>
  MEN.reduce(
    (told, [id, name, office]) =>
      freeOfficial(id)
        ? told
        : told
            .replace(new RegExp(`${name}忠[+-]\\d+。`), '')
            .split(name)
            .join(office),
    words,
  )
