import { change } from '../../../core/effects'
import { marked } from '../../../core/marks'
import type { Markup } from '../../../core/markup'
import { flagsBeginningHold, flagsHold } from '../../../core/saves/check'
import { anything, list, number, register } from '../../../core/saves/shapes'
import type { Deed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { deedButton, deeds } from '../../dossier/deed'
import { _inOffice } from '../../offices/at-court'
import { partyOf } from '../../offices/parties'
import { whoIsChiefNow } from '../../register/cabinet'
import { cvAdd } from '../../register/career'
import { _demoteLoyHit, moveLoyalty } from '../../register/hearts'
import { seatsOf } from '../../register/holding'
import { vacateOffice } from '../../register/leaving'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { _posIdle, isFree } from '../../register/out-of-office'
import { pinOf } from '../../register/ranks'
import { isAtSeaOrInFujian, outOfReach } from '../../register/sea-lord'
import { breakPromise } from '../../voices/memory'
import { dlgSay } from '../../voices/speaking'
import { seaLordFirst } from '../sea-lord/revolt'
import { doneToRoster, whyAfield } from './roster'

// A man loses every post and stays idle on the register. With proof against him it is justice, without it the court trembles.

const GREAT = 3
const evidence = ({ id }: OfficialRecord): string => `evi_${id}`

const dismissal = (official: OfficialRecord): Deed => {
  const name = '革职罢官'
  if (isAtSeaOrInFujian(official)) {
    const hint = '闽海舟师随其人去留——罢之则逼反入海，落印之前尚可收回'
    return { name, hint, danger: true, whyNot: outOfReach(official, '革职'), act: () => void seaLordFirst(official, '罢官') }
  }
  const proven = marked(evidence(official))
  return {
    name,
    hint: proven
      ? '罪证在案——罢之有名：文官+1，朝野称快，朝班无震荡'
      : `无故罢免——黜为闲住：精力-2，其人-${_demoteLoyHit(official)}，同党-2，文官-2；三品以上加皇威-2`,
    danger: true,
    whyNot: whyKept(official, proven),
    act: () => dismiss(official, proven),
  }
}
function whyKept(official: OfficialRecord, proven: boolean): string {
  if (_posIdle(official.pos) && !seatsOf(official).length) return '其人已无官可罢。'
  const afield = whyAfield(official)
  if (afield) return afield
  if (!proven && S.authority < 30 && pinOf(official) <= GREAT)
    return '皇威陵夷（须≥30）——无故骤罢三品以上大臣，满朝人人自危，恐生他变。先立威，或待厂卫查实其罪。'
  return S.energy < 2 ? '精力不济。' : ''
}

function dismiss(official: OfficialRecord, proven: boolean): void {
  const { neigeId } = S
  const great = pinOf(official) <= GREAT // his seat may lend him the rank
  const resented = _demoteLoyHit(official)
  const served = _inOffice(official)
  change({ energy: -2 })
  const fleeting = countMinisters(official)
  vacateOffice(official.id, [], '其人去任')
  official.pos = '革职闲住'
  cvAdd(official, '革职闲住')
  const broken = breakPromise(official, '革职之旨')
  const { said, log } = proven ? justly(official) : wantonly(official, great, resented)
  const says = served ? dlgSay('dismiss', official) : ''
  doneToRoster({ said: `${said}${fleeting}${whoIsChiefNow(neigeId)}${broken}${says && `<br><br>${says}`}`, log, ms: 5200 })
}

function justly(official: OfficialRecord): { said: string; log: string } {
  delete (S.flags as Record<string, unknown>)[evidence(official)]
  moveLoyalty(official, -4)
  change({ wenguan: 1 })
  const name = nameOf(official)
  return {
    said: `${name}罪证在案，无可置辩——罢官闲住。清议谓上执法不阿，朝班无震荡（文官+1，同僚不连带）。`,
    log: `罢${name}职——罪证在案，朝野称快`,
  }
}

const WARNING = '无故罢大臣——朝臣股栗，人人自危（皇威-2、三品以上他员忠-1）。下次须先有罪证（厂卫巡查/攻讦密报），方可不伤大体。'
function wantonly(official: OfficialRecord, great: boolean, resented: number): { said: string; log: string } {
  const party = partyOf(official)
  moveLoyalty(official, -resented)
  for (const other of S.officials) {
    if (other === official || !isFree(other)) continue
    const felt = (partyOf(other) === party ? 2 : 0) + (great && pinOf(other) <= GREAT ? 1 : 0)
    if (felt) moveLoyalty(other, -felt)
  }
  change({ wenguan: -2, authority: great ? -2 : 0 })
  const name = nameOf(official)
  return {
    said: `${name}革职闲住——${party === '中立' ? '朝班' : `${party}一系`}为之侧目。${great ? WARNING : ''}`,
    log: `革${name}职，黜为闲住`,
  }
}

/** A ministry that loses its third minister within three years is laughed at. Returns what the player reads. */
function countMinisters({ id }: OfficialRecord): string {
  const boards = Object.entries(S.liubu).flatMap(([board, minister]) => (minister === id ? [board] : []))
  return boards
    .map((board) => {
      const years = [...(S.flags._lbChuan?.[board] ?? []).filter((year) => year >= S.year - 2), S.year]
      S.flags._lbChuan = { ...S.flags._lbChuan, [board]: years }
      if (years.length < 3) return ''
      change({ authority: -1, wenguan: -1 })
      S.log.push(`${board}部堂官如传舍`)
      return `<br>三年之间，${board}部堂官已三易其人——朝野有「传舍」之讥：政事无续，属吏观望，皆不肯任事（皇威-1、文官-1）。`
    })
    .join('')
}

export const { dismissOfficial } = deeds({ dismissOfficial: dismissal })
export const dismissalBlock = (official: OfficialRecord): Markup | false => deedButton('dismissOfficial', official)

flagsHold({ _lbChuan: register(list(number)) })
flagsBeginningHold({ evi_: anything }) // what was proved, or only that it was
declare module '../../../core/state' {
  interface Flags {
    /** by ministry: the years of the last three in which its minister was dismissed */
    _lbChuan: Record<string, number[]>
  }
}
