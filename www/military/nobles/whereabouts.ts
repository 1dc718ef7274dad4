import { courtTown, southernScenario } from '../../core/reign/south'
import { postOf } from '../../officials/register/holding'
import { _posIdle, livingOfficial } from '../../officials/register/out-of-office'
import { commandsCapital, errandName, isAfield, isInCamp, type NobleHouse } from './house'

/** Where the head of a house is, for every page that names him; among the officials in a word. */
export function whereabouts(house: NobleHouse, brief = false): string {
  const { oid, post, chai } = house
  const head = livingOfficial(oid)
  if (head?.jailed) return head.capturedBy ? '被俘' : '在诏狱'
  if (isAfield(house)) return brief ? '从征' : '从征在外'
  if (post) return brief ? `镇${post}` : `镇 · ${post}`
  const south = southernScenario()
  const charges = [
    !south && commandsCapital(house) && (brief ? '提督' : '提督京营'),
    (chai || isInCamp(house)) && errandName(chai ?? { k: 'jun' }),
  ].filter(Boolean)
  if (charges.length) return charges.join(brief ? '、' : ' · ')
  if (head?._illRest) return '养病'
  if (_posIdle(head?.pos)) return '去位'
  return postOf(head) || (south ? '在朝' : `在${courtTown()}`)
}
