import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { portraitSrc } from '../../core/reign/portraits'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { _inOffice } from '../offices/at-court'
import { whoIsChiefNow } from '../register/cabinet'
import { isEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, leftCourt } from '../register/out-of-office'
import { jail } from '../register/prison'
import { censor } from './censors'
import { ENCLOSED } from './hearsay-texts'

// The censor-in-chief accuses a corrupt official before the emperor, more often with assistants who listen for him.

const CORRUPT = 58
const QUIET = 2

export function tryDuchaImpeach(): boolean {
  const accuser = censor('dy')
  if (!accuser || _q4(S.flags._dcImpCD) > _q4Now()) return false
  const listening = (['qdz', 'qdy'] as const).filter(censor).length
  if (!chance(0.35 + 0.1 * listening)) return false
  const corrupt = S.officials.filter((official) => official !== accuser && (official.graft ?? 0) >= CORRUPT && canBeAccused(official))
  if (!corrupt.length) return false
  S.flags._dcImpCD = (_q4Now() + QUIET) as QuarterNumber
  ops.sgUnlock('sg_tanzhang')
  return raise('censor-in-chief-accuses', accuser.id, pick(corrupt).id)
}
const canBeAccused = (official: OfficialRecord): boolean => _inOffice(official) && !leftCourt(official.pos) && !isEunuch(official)

/** It lapses when one of the two has left his seat meanwhile. */
function accusation(accuserId: string, accusedId: string): Scene | undefined {
  const accuser = censor('dy')
  const accused = freeOfficial(accusedId)
  if (accuser?.id !== accuserId || !accused || !canBeAccused(accused)) return
  const [by, name] = [nameOf(accuser), nameOf(accused)]
  const hears = (accused.loyalty ?? 50) < 40 ? '冷笑置之' : '惶惶待罪'
  return {
    tag: '都察院 · 风闻弹章',
    title: `左都御史劾 ${name}`,
    speaker: { src: portraitSrc(accuserId, accuser), name: accuser.name, office: '左都御史' },
    body: [
      `左都御史 <b>${by}</b> 风闻言事，弹章直上御前——`,
      `「<b>${name}</b>（${inOffice(accused)}）居官贪墨，囊橐日丰，民怨沸腾。臣职在风宪，不敢不劾。伏乞陛下勘问。」`,
      inTurn(ENCLOSED),
      `${name}闻之，${hears}。`,
    ].join('\n'),
    answers: [
      {
        t: '下诏狱勘问',
        hint: `厂卫鞫之——若赃证具在，抄没入库；${name}系狱待罪。文官-2（台谏逢君之恶？）`,
        also: () => arrest(accused, name),
      },
      {
        t: '留中不发，且观其后',
        hint: `不勘不问——${name}逃此劫（贪墨如故）；${by}怏怏（忠-3），台谏气沮`,
        also: () => moveLoyalty(accuser, -3),
        said: `弹章留中。${by}退朝时长叹——风宪之官，自此缄口者渐多。`,
      },
      {
        t: '温旨解之，两全其美',
        hint: `精力-2 · 召两人入宫和解——${name}感恩（忠+4）、${by}体面（忠+2）；贪墨-8（其人自敛）`,
        why: tired(2),
        change: { energy: -2 },
        also() {
          moveLoyalty(accused, 4)
          moveLoyalty(accuser, 2)
          loss(accused, 'graft', 8)
        },
        said: `你温谕两人：朝廷用人，责实不责名。${name}退而自敛，${by}亦觉体面。`,
      },
    ],
  }
}
function arrest(accused: OfficialRecord, name: string): void {
  if (seaLordFirst(accused, '收系')) return
  const { neigeId } = S
  jail(accused, '贪墨（都察院劾发）')
  change({ wenguan: -2 })
  S.log.push(`都察院劾${name}，下诏狱`)
  tip(`${name} 锁拿下诏狱——都察院弹章之力。其罪虚实，诏狱鞫之。${whoIsChiefNow(neigeId)}`, 4600)
}

scenes({ 'censor-in-chief-accuses': accusation })
flagsHold({ _dcImpCD: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter from which the next accusation may come */
    _dcImpCD: QuarterNumber
  }
}
