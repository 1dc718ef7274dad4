import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import type { Deed } from '../../core/shell/deed'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { partyOf } from '../offices/parties'
import { inPerson } from '../punishment/face'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { embitter, jail } from '../register/prison'
import { breakPromise, dlgMark } from '../voices/memory'

// A title is taken back, and its bearer thrown into the imperial prison.

export const loseTitle = (official: OfficialRecord): Deed | false =>
  !!official.jue && {
    name: '夺爵系狱',
    hint: '勋望日隆而忠心不笃——夺爵下诏狱，皇威+3、其党-5',
    danger: true,
    act() {
      if (!seaLordFirst(official, '夺爵')) raise('losing-title', official.id)
    },
  }

function losingTitle(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official?.jue) return
  const { hao, rank } = official.jue
  const name = nameOf(official)
  return {
    tag: '诏狱 · 夺爵',
    title: `夺爵 · ${name}`,
    speaker: inPerson(official),
    body: [
      `${name} 受封 ${hao}${rank}，今勋望日隆而忠心不笃——夺其爵、下诏狱，以儆效尤。`,
      '· 夺爵下狱：其人爵除系狱，其党忠心-5、文官-3、皇威+3',
      '· 爵土收回，岁费即止',
    ].join('\n'),
    answers: [
      { t: '下诏夺爵系狱', hint: '兔死狗烹——清议或有微词', also: () => jueStripDo(official) },
      { t: '姑容之', closing: true, also: () => ops.openOfficial(id) },
    ],
  }
}

function jueStripDo(official: OfficialRecord): void {
  const title = official.jue!.hao + official.jue!.rank
  const name = nameOf(official)
  const party = partyOf(official)
  delete official.jue
  const lied = breakPromise(official, '夺爵之诏')
  jail(official, '居功自恣')
  embitter(official, 10)
  dlgMark(official, 'yu', 2)
  for (const other of S.officials) if (isFree(other) && partyOf(other) === party) moveLoyalty(other, -5)
  change({ wenguan: -3, authority: 3 })
  S.log.push(`夺${title} ${name}爵，下诏狱`)
  ops.openOfficials()
  ops.tip(`${name} 夺爵下狱——${title}之封，一朝而夺。满朝悚然，皇威+3。${lied}`, 4200)
}
scenes({ 'losing-title': losingTitle })
