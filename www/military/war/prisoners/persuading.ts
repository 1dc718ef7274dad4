import { stampNow } from '../../../core/calendar'
import { bump } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { chance, int } from '../../../core/random'
import { doneWith } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'
import { PERSONAE_ALL, personaDefect } from '../../../officials/personae/ledger'
import type { OfficialRecord } from '../../../officials/register/official'
import { weaken } from '../../register/enemy'
import { WAR_TARGETS } from '../targets'
import { isTurncoat, letGo, type PrisonerRecord, prisonerNamed } from './record'

// A prisoner is asked to serve the Ming, once a quarter. In the emperor's own hand the letter counts for more.

const OWN_HAND = 0.3
export const oddsOfAsking = (): number => 0.35 + 0.003 * S.intel

export const whyNotAsked = (prisoner: Pick<PrisonerRecord, 'triedQ'> | undefined): string =>
  prisoner?.triedQ === stampNow() ? '本季已遣使，来季再劝。' : ''

export function persuade(name: string, more = 0): void {
  const prisoner = prisonerNamed(name)
  if (!prisoner) return
  const why = whyNotAsked(prisoner)
  if (why) return tip(why)
  prisoner.triedQ = stampNow()
  const [said, ms] = chance(oddsOfAsking() + more) ? ([comeOver(prisoner), 4600] as const) : ([refuse(prisoner), 4200] as const)
  doneWith({ said, ms }, () => ops.showWar('captives'))
}

export const { watchAdSurrender } = rewards({
  watchAdSurrender: {
    slot: '战俘 · 亲录劝降书',
    unwatched: '广告未观毕。',
    whyNot: (name: string) => whyNotAsked(prisonerNamed(name)),
    grant: (name: string) => persuade(name, OWN_HAND),
  },
})

function refuse(prisoner: PrisonerRecord): string {
  const { name, chief } = prisoner
  S.log.push(`遣使劝降 ${name}，拒不启关`)
  if (chief && !isTurncoat(prisoner)) return `${name} 听完，反问来使：「易地而处，尔肯降否？」劝降未成，候来季再遣。`
  return `${name} 见了来使，背身不答——「受敌厚恩，无面目复见汉官。」劝降未成，候来季再遣。`
}

function comeOver(prisoner: PrisonerRecord): string {
  const { name, coach } = prisoner
  letGo(prisoner)
  const official = enrol(prisoner)
  if (coach) S.coaches = [...(S.coaches ?? []), { id: official.id, name, kind: coach, left: 8 }]
  const northern = ofTheNorth(prisoner)
  if (northern) weaken(S.forces.qing, 0.5, 1)
  S.log.push(`敌将 ${name} 归正，${coach ? '聘为火器教习' : '入军门候用'}`)
  bump('appoint')
  const use = coach ? '已聘为【军械局】火器教习，逐季教习铳炮、助造火器。' : `已收归【军门】候用。${northern ? '敌营折一臂（敌兵-0.5万）。' : ''}`
  return `<b>${name}</b> 伏地恸哭，愿反戈自赎——${use}`
}
const NORTH = ['liao', 'jianzhou', 'beifa', 'korea', 'mobei']
/** His men follow him; those of another land are no loss to the Later Jin, who in the end have none to lose. */
export const ofTheNorth = ({ from }: PrisonerRecord): boolean =>
  !S.flags.mobeiJing && WAR_TARGETS.some(({ id, name }) => name === from && NORTH.includes(id))
const POSITIONS = { pao: '西洋炮师·教习', huo: '红夷铳师·教习' } as const

function enrol({ name, ab, note, coach }: PrisonerRecord): OfficialRecord {
  const persona = PERSONAE_ALL.find((one) => one.name === name)
  if (persona) personaDefect(persona.id, 'ming')
  const use = coach ? '愿以铳炮之术教习神机。' : '收归军门。'
  const official: OfficialRecord = {
    id: `gw_${Date.now()}${int(0, 9998)}`,
    name,
    pos: coach ? POSITIONS[coach] : '守备·归正',
    faction: '军门',
    persona: 'able',
    ability: ab,
    loyalty: int(55, 69),
    graft: (ab * 7) % 25,
    merit: 0,
    milRank: 0,
    trait: coach ? '番俘教习' : '阵擒归正',
    bio: `${note} 既为王师所擒，天子亲谕以华夷之辨——${name}伏地恸哭，誓反戈自赎，${use}`,
    ...(persona?.p && { face: persona.p }),
  }
  S.officials.push(official)
  return official
}
