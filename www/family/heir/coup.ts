import { change } from '../../core/effects'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { isContender, sonOf } from './contest'
import { isRegent } from './regent'
import { beside, move, stir } from './standing'
import { COUP } from './texts'

// An heir who was set aside still has friends among the guards.

/** They move once in a run, and only while he lives at court and is not the heir again. */
export function tryGongbian(): boolean {
  const { gongbianRisk, gongbianDone, taizi } = S.flags
  if (!gongbianRisk || gongbianDone) return false
  delete S.flags.gongbianRisk
  const prince = sonOf(gongbianRisk)
  if (!prince || !isContender(prince) || isRegent(prince) || prince.id === taizi) return false
  S.flags.gongbianDone = 1
  change({ authority: -8, eunuch: -5 })
  stir(2)
  return raise('coup', prince.id)
}
function coup(id: string): Scene | undefined {
  const prince = sonOf(id)
  return (
    prince && {
      tag: '宫变',
      title: '夺门之警',
      speaker: beside(prince),
      urgent: true,
      must: true,
      body: COUP(prince.name),
      answers: [
        {
          t: '穷治其党，一个不恕',
          hint: '文官-4、皇威+2——自此父子陌路',
          change: { wenguan: -4, authority: 2 },
          log: '夺门之警：穷治其党',
          said: `诏狱三日便满。${prince.name}求见，没有准；隔着宫门磕了头，回去了。（文官-4 · 皇威+2）`,
          ms: 4600,
        },
        {
          t: '止于首恶，余皆不问',
          hint: '民心+2、废太子人望+3——网开一面，父子之情或尚可救',
          change: { people: 2 },
          also: () => move(prince, { prestige: 3 }),
          log: '夺门之警：止于首恶',
          said: `杀二人，余者放归原伍。那一夜${prince.name}宫里没有点灯。（民心+2 · 其人望+3）`,
          ms: 4600,
        },
      ],
    }
  )
}
scenes({ coup })
