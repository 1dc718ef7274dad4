import { change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { doneWith, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { _changeArmy } from '../../../military/register/doors'
import { fuSetProv } from '../changing-hands'
import { establishDominion } from '../dominions'

// With the Later Jin gone, the tribes behind it have nobody to lean on: they are summoned, or swept.

type Way = 'fu' | 'jiao'

export const TRIBES = ['东海女真', '野人女真']
export const isTribal = (land: string): boolean => [...TRIBES, '后金'].includes(land) && marked('jianzhouFallen') && !marked('nvzhenFu', 'mobeiJing')

export function whyNoPacifying(way: Way): string {
  if (!marked('jianzhouFallen')) return '后金未犁，诸部有所依凭——先竟犁庭之役。'
  if (marked('nvzhenFu')) return '诸部已内附，东北尽平。'
  if (marked('mobeiJing')) return '东北兵事已了，不再遣使兴师。'
  if (way === 'fu') {
    if (S.treasury < 8) return '国库不足八万——招抚之赏赉无出。'
    if (S.energy < 3) return '精力不济。'
    return S.intel < 20 ? '厂卫耳目未密（须≥20）——林海茫茫，使节不知投向谁家。' : ''
  }
  if (S.troops < 3) return '兵不满三万——林海雪原，兵少则为彼所乘。'
  if (S.grain < 10) return '漕粮不足十万——千里馈粮，无粮不行。'
  return tired(5)
}

export function nvzhenPacify(land: string, asked: string): void {
  const way: Way = asked === 'fu' ? 'fu' : 'jiao'
  const why = whyNoPacifying(way)
  if (why) return tip(why)
  const { said, ms } = way === 'fu' ? summon() : sweep()
  doneWith({ said, ms }, () => ops.selectForeign(land || '东海女真'))
}
interface Told {
  said: string
  ms: number
}

function summon(): Told {
  change({ treasury: -8, energy: -3 })
  if (chance(Math.min(0.92, 0.55 + S.authority * 0.003 + (S.intel >= 60 ? 0.1 : 0)))) {
    submit()
    return {
      said: '使节携敕书赏赉入林海——宁古塔、瓦尔喀、窝集、瑷珲诸酋望风内附，愿奉正朔、岁贡貂皮！舆图东北，尽归王化。（四裔+6）',
      ms: 5200,
    }
  }
  S.log.push('招抚东海诸部，诸酋依违未决')
  return { said: '诸酋依违两可，收下赏赉而不肯诣阙——狼子野心，非兵临不能定。可再招抚，或发兵清剿。', ms: 4800 }
}

function sweep(): Told {
  change({ grain: -10, energy: -5 })
  if (chance(Math.min(0.96, 0.72 + S.army * 0.002))) {
    submit()
    change({ army: 2 })
    return {
      said: '王师分道入剿——使犬使鹿诸部不能当锋镝，缚其骁梗者献于阙下，余众稽首内附。东北尽平！（军心+2、四裔+6）',
      ms: 5200,
    }
  }
  _changeArmy(-0.8)
  if (S.provinces.辽东) gain(S.provinces.辽东, 'unrest', 3)
  S.log.push('清剿东海诸部，堕伏失利')
  return { said: '林深箐密，王师中伏小挫（兵-0.8万，辽东动乱+3）——诸部散入极北，来季再剿。', ms: 4800 }
}

/** They become vassals, under the old names of their guards. */
function submit(): void {
  S.flags.nvzhenFu = 1
  guard('nvzhenFu', () => {
    for (const land of TRIBES) fuSetProv(land, 'ming')
  })
  guard('nvzhenDom', () => {
    const vassal = { status: 'vassal', grain: 0 } as const
    establishDominion('东海女真', {
      ...vassal,
      ...{ tax: 2, unrest: 35, morale: 55, fort: 2 },
      note: '东海诸部内附——虎尔哈、瓦尔喀、窝集、瑷珲诸酋咸奉正朔，设羁縻卫所，岁贡貂皮、海东青。',
    })
    establishDominion('野人女真', {
      ...vassal,
      ...{ tax: 1, unrest: 40, morale: 50, fort: 1 },
      note: '野人女真诸部内附——使犬使鹿之民咸隶奴儿干旧制，岁奉貂鼠、白隼。',
    })
  })
  change({ foreign: 6 })
  S.log.push('东海、野人诸部内附——设羁縻卫所，岁奉貂皮')
}
