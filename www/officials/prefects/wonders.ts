import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'

// A province's great works fall with its capital, and come back with it, perhaps in ruins.

const worksOf = (province: string): readonly string[] => ops.WONDER_PROV[province] ?? []
const nameOf = (work: string): string => ops.WONDER_NAME[work] ?? work

export function _wonderLost(province: string, holder: string): void {
  const enemy = holder === 'qing' ? '建州' : '义军'
  for (const work of worksOf(province)) {
    if (!S.flags[`work_${work}`] || S.flags[`wonderLost_${work}`]) continue
    S.flags[`wonderLost_${work}`] = 1
    change({ authority: -3, people: -2 })
    const name = nameOf(work)
    if (chance(0.5)) {
      S.log.push(`${province}陷，${name}沦于${enemy}，渠帅题诗自矜`)
      tip(`【邸报特刊】${province}省城陷——${name}沦于${enemy}之手，渠帅登临题诗，自矜「大丈夫当如是」！万国同嗟，皇威-3、民心-2。`, 5200)
      continue
    }
    S.flags[`wonderHurt_${work}`] = 1
    S.log.push(`${province}陷，${name}遭拆毁取财`)
    tip(`【邸报特刊】${province}省城陷——${name}遭${enemy}拆毁取财，梁栋委地、琉璃委碎！皇威-3、民心-2。收复之后，可赴【大工程】重修。`, 5200)
  }
}

/** Returns what is told of it, for whoever has more to tell of the province. */
export function _wonderRecover(province: string): string {
  const told: string[] = []
  for (const work of worksOf(province)) {
    if (!S.flags[`wonderLost_${work}`]) continue
    delete S.flags[`wonderLost_${work}`]
    change({ authority: 2 })
    const name = nameOf(work)
    S.log.push(`${province}重光，${name}复归王化`)
    const state = S.flags[`wonderHurt_${work}`] ? '殿塔经兵燹有损，可赴【大工程】重修。' : '完好如初。'
    told.push(`${name}复归王化，万民焚香迎于道左，皇威+2。${state}`)
  }
  if (told.length) tip(`【重光】${province}收复——${told.join('')}`, 5200)
  return told.join('')
}

declare module '../../core/state' {
  interface Flags {
    /** a great work is finished; an enemy has it; it was stripped and yields nothing until it is repaired */
    [finished: `work_${string}`]: 1
    [lost: `wonderLost_${string}`]: 1
    [hurt: `wonderHurt_${string}`]: 1
  }
}
