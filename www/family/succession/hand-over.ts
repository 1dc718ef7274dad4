import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { int } from '../../core/random'
import { retold } from '../../core/reign/lives'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { mark } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { gain, reigning, S } from '../../core/state'
import { noteAll } from '../../core/videos/undo'
import { isFree } from '../../officials/register/out-of-office'
import { noteUnborn } from '../children/births'
import { _zfCleanFief, byBirth, clansmen, isOfHouse, princeAge, princes } from '../children/house'
import { _allocPrinceName, _sonZi, childId, kinTo } from '../children/names'
import { isPerson } from '../harem/ranks'
import { familyOf } from '../heir/marriage'
import { type ClanPrinceRecord, type ConsortRecord, isEmpress, type PrinceRecord } from '../person'
import { eraPickModal } from './era'
import { forgetLateEmperor } from './late-emperor'
import { hisPark, type RetiredEmperor, tookOver } from './retired'

// A reign is over, and the realm goes on under the next emperor: the same provinces, armies and men, another family in the palace.

/** Nothing is left to inherit. */
const _CC_NOHEIR_EIDS = 'jiashen guoku minbian menhu wenguan0 eunuch0 xungui0 gentry0 harem0 meishan wangguo nm_fall nm_betray nm_captive'.split(' ')
export const canSuccessionContinue = (eid: string): boolean => reigning() && !!eid && !_CC_NOHEIR_EIDS.includes(eid) && !southernScenario()

export function successionContinue(eid: string): void {
  if (!canSuccessionContinue(eid)) return tip('国本已隳，无可继之统——此局只能盖棺。')
  if (!handOver(eid, nextInLine())) tip('传位之诏未能行下，一切如旧——已记在案，可再试一次。', 4200)
}

/** The heir; without sons a brother; else nobody whom the registers know. */
function nextInLine(): PrinceRecord | undefined {
  const brothers = clansmen().filter(({ relation = '', _quanjin }) => /[兄弟]/.test(relation) && !_quanjin)
  return ops.successionState().heir ?? brothers.sort(byBirth)[0]
}

/** Whole or not at all. Without a successor the court finds one; without an era the new emperor is asked for it. */
export function handOver(eid: string, successor?: PrinceRecord, era?: string): boolean {
  const putBack = noteAll()
  const done = guard('succession', () => {
    ops.unsealReign()
    buryReign(eid, successor)
    if (eid === 'hg') ops.loseNanjing(false)
    enthrone(successor, era)
    return true
  })
  if (!done) {
    putBack()
    return false
  }
  clamp()
  ops.showMain?.()
  if (!era) eraPickModal()
  ops.save?.(true)
  return true
}

function buryReign(eid: string, successor?: PrinceRecord): void {
  const gen = S.generation ?? 0
  const era = (gen && S.eraName) || '崇祯'
  const y0 = (gen && S.eraY0) || 1627
  const [miao, shi, , verdict] = ops._posthumousForLineage(eid, gen, era, y0, S.year)
  S.lineage.push({ gen, era, miao, shi, y0, y1: S.year, eid, verdict, ...(successor && { heir: successor.name }) })
  const { name, forever } = ops._tmAdd(miao, gen)
  const seated = S.flags._chanweiMark ? `太庙为太上皇预虚一席，他日庙号【${name}】` : `先帝升祔太庙——尊庙号【${name}】，奉安九庙正席`
  tip(`${seated}${forever ? '，永世不祧' : ''}。`, 4800)
}

// ---- the new one

const AUTHORITY = [
  [25, 60],
  [18, 50],
  [15, 40],
  [0, 30],
] as const
const YOUNGEST = 14

function enthrone(successor: PrinceRecord | undefined, era?: string): void {
  const name = successor?.name ?? _allocPrinceName() // of the age of the sons whom the late emperor did not have
  const age = successor ? Math.max(YOUNGEST, princeAge(successor)) : 16
  const left = whoLeaves(successor)
  noteUnborn()
  S.generation = (S.generation ?? 0) + 1
  Object.assign(S, { emperorName: name, age, eraY0: S.year, eraName: era, energy: Math.max(8, S.energy) })
  S.authority = AUTHORITY.find(([from]) => age >= from)![1]
  S.flags._regency = age < 15 ? 1 : 0
  forgetLateEmperor()
  if (left) retire(left)
  change({ partyHeat: -5 })
  for (const official of S.officials) {
    if (isFree(official)) gain(official, 'loyalty', 2)
    if (S.generation === 1 && official.bio) official.bio = retold(official.bio)
  }
  const empress = successor && empressOf(successor)
  sortFamily(successor, empress)
  clearHarem(empress)
  if (!S.flags._enkeDengji && ops.enzhaoGuangE(3, '登基恩诏')) S.flags._enkeDengji = 1
}

/** He has given the throne away, and lives on. */
function whoLeaves(heir?: PrinceRecord): RetiredEmperor | undefined {
  const { _chanweiMark: left, taishang } = S.flags
  if (!left) return
  const { eraName, eraY0 } = S
  const lost = S.princes.filter(({ dead }) => dead).map(({ name }) => name)
  const clan = S.clanPrinces.map(({ id }) => id)
  return {
    ...{ ...left, born: S.year - S.age, gen: S.generation ?? 0, eraName, eraY0, ladies: S.haremLadies.filter(isPerson), lost, clan },
    ...(heir && { heir: { ...heir } }),
    ...(taishang && { elder: taishang.name }),
  }
}
function retire(left: RetiredEmperor): void {
  S.flags.taishang = left
  delete S.flags._chanweiMark
  S.log.push(`尊${left.name}为太上皇，退养${hisPark()}`)
}

// ---- his family

function sortFamily(successor?: PrinceRecord, empress?: ConsortRecord): void {
  const others = princes().filter((prince) => prince !== successor)
  const isHis = ({ fatherId }: PrinceRecord): boolean => !!successor && fatherId === successor.id
  const known = S.clanPrinces.filter((prince) => isOfHouse(prince) && isHis(prince)) // of one who was passed over before
  const passedOver = others.filter((prince) => !isHis(prince))
  if (successor) _zfCleanFief(successor)
  const clan: ClanPrinceRecord[] = [
    ...S.clanPrinces.filter((prince) => prince !== successor && !known.includes(prince)),
    ...passedOver.map((prince) => ({ ...prince, tutorId: null, rival: prince._rivalHeir ? (1 as const) : (0 as const) })),
  ]
  S.clanPrinces = clan.map((prince) => ({ ...prince, relation: kinTo(successor?.born ?? 0, prince) }))
  S.flags._zezheng = (S.flags._zezheng ?? 0) + passedOver.filter(({ _rivalHeir }) => _rivalHeir).length
  S.princes = [...others.filter(isHis), ...known.map(tookOver)]
  if (!successor) return
  const uncounted = Math.min(4, (successor.sons ?? 0) - S.princes.length)
  for (let i = 0; i < uncounted; i++) S.princes.push(bornBefore(successor, empress, i, uncounted))
  S.princes.sort(byBirth)
}

const FATHER_FROM = 15
/** His sons were only counted so far. `place` counts from the youngest; none was born to a boy. */
function bornBefore(father: PrinceRecord, mother: ConsortRecord | undefined, place: number, count: number): PrinceRecord {
  const zi = _sonZi()
  const earliest = (father.born ?? 0) + FATHER_FROM + count - 1 - place
  return {
    ...{ id: childId('prince_acc'), name: _allocPrinceName(zi), zi, gen: S.generation! + 1, persona: '冲龄' },
    ...{ fatherId: father.id, fatherName: father.name, mother: mother?.name, motherId: mother?.id, motherTitle: mother?.title },
    ...{ born: Math.min(S.year, Math.max(S.year - 3 - 2 * place, earliest)), quarter: ((place + S.quarter) % 4) + 1 },
    ...{ talent: int(40, 64), virtue: int(45, 64), martial: int(25, 44), prestige: 20, bond: 65, health: 75 },
    note: '今上践祚前所生之子——随父入大内，册入皇嗣。',
  }
}

function clearHarem(empress?: ConsortRecord): void {
  S.flags.taiFei = S.haremLadies.filter(isPerson).map((lady) => ({ name: lady.name, title: isEmpress(lady) ? '皇太后' : '太妃' }))
  S.flags._haremReset = 1
  S.haremLadies = empress ? [empress] : []
  S.harem = 50
}
function empressOf(prince: PrinceRecord): ConsortRecord | undefined {
  const { married } = prince
  if (!married) return
  const family = familyOf(prince)
  const name = family ? `${family}皇后` : `${married.replace(/女$/, '')}家元妃`
  const bio = `东宫元妃（${married}）——今上登大宝，正位中宫，母仪天下。`
  return { id: `hz_empress_${S.generation}`, name, title: '皇后', favor: 72, bio }
}

flagsHold({ _enkeDengji: mark })
declare module '../../core/state' {
  interface Flags {
    /** new officials came to court when a throne was first handed on */
    _enkeDengji: 1
  }
}
