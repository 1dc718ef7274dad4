import { S } from '../../../core/state'
import { isJinWar } from '../../../military/raids/later-jin'
import { unitOf } from '../../../military/register/doors'
import { armies } from '../../../military/war/expedition'
import { _inOffice } from '../../../officials/offices/at-court'
import { isMinister } from '../../../officials/offices/ministries'
import type { OfficialRecord } from '../../../officials/register/official'
import { _posIdle, awaitsVerdict, freeOfficial, isFree } from '../../../officials/register/out-of-office'

export const ministerOfWar = (): OfficialRecord | undefined => S.officials.find((official) => isFree(official) && isMinister(official, '兵'))

/** Where the emperor may have sent somebody else, or him somewhere else: what he must hold to be the man of whom history tells. */
const AT_HIS_POST: Readonly<Record<string, () => boolean>> = {
  yuan: () => isAt('yuan', /督师|蓟|辽|宁远/),
  hong: () => isUnboundOr('hong', /督师|总督|经略|蓟|辽|督粮/),
  zud: () => serves('zud') && isUnboundOr('zud', /关宁|宁远|锦州|辽|山海/), // nobody is besieged in his garden
  man: () => serves('man'),
  wu: () => freeOfficial('wu')?.ledArmy === 'guanning' || isAt('wu', /关宁|宁远|辽|山海/), // who waits at court leaves no wall
  mao: () => isAt('mao', /东江/),
  chen: () => ministerOfWar()?.id === 'chen',
  gaoJ: () => serves('gaoJ') && isNearNanjing('gaoJ'), // he brings an army
  shi: () => serves('shi') && isNearNanjing('shi'),
  quss: () => isUnboundOr('quss', /广西|桂林/),
}
const serves = (id: string): boolean => S.officials.some((official) => official.id === id && !awaitsVerdict(official) && !_posIdle(official.pos))
/** Nobody sent to govern or guard another land stands on the river. */
function isNearNanjing(id: string): boolean {
  const { post, genProv, genDom, xianDom, ledArmy } = freeOfficial(id) ?? {}
  return [post, genProv, genDom, xianDom, unitOf(ledArmy)?.prov].every((land) => !land || land === '南直隶')
}
function isUnboundOr(id: string, post: RegExp): boolean {
  const official = freeOfficial(id)
  return !!official && !awaitsVerdict(official) && (!_inOffice(official) || isAt(id, post))
}
function isAt(id: string, post: RegExp): boolean {
  const official = freeOfficial(id)
  return !!official && post.test(`${official.pos}${official.post ?? ''}`)
}
/** He is with an army that marches on somebody else than the Later Jin. */
const isAbroad = (id: string): boolean => armies().some(({ tid, genId, fuIds = [] }) => !isJinWar(tid) && [genId, ...fuIds].includes(id))
/** He lives, is free, and stands where the story needs him. */
export const plays = (id: string): boolean => !!freeOfficial(id) && !isAbroad(id) && (AT_HIS_POST[id]?.() ?? true)

const MEN = [
  ['yuan', '袁崇焕', '辽东督师'],
  ['man', '满桂', '大同总兵'],
  ['sun', '孙承宗', '老臣'],
  ['zud', '祖大寿', '关宁总兵'],
  ['hong', '洪承畴', '经略'], // 督师 is 袁崇焕
  ['chen', '陈新甲', '本兵'],
  ['shi', '史可法', '江北督师'],
  ['gaoJ', '高杰', '打头的那一镇'],
  ['quss', '瞿式耜', '留守'],
] as const

/** Whoever is dead, in prison or elsewhere by then leads nobody: another man holds his office, and goes without a name. */
export const asTheyStand = (words: string): string =>
  MEN.reduce(
    (told, [id, name, office]) =>
      plays(id)
        ? told
        : told
            .replace(new RegExp(`${name}忠[+-]\\d+。`), '')
            .split(name)
            .join(office),
    S.officials.some((official) => official.id === 'sun' && _inOffice(official)) ? words.replace('起复孙承宗', '命孙承宗') : words, // nobody recalls a man who never left
  )
