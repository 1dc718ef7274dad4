import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import { carryOut, type Deed } from '../../core/shell/deed'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { placeHeld } from '../../realm/map/held'
import { _zfFind, crownPrince, princeAge, princeOf, princes, recalling } from '../children/house'
import { HISTORIC_SONS } from '../children/names'
import type { PrinceRecord } from '../person'
import { beside } from './standing'

// A grown heir can govern Nanjing for his father. He stays the regent when another is named heir in the meantime.

const OF_AGE = 14
/** While nobody is named, the eldest son that history knows counts. */
const eldest = (): PrinceRecord | undefined => princes().find(({ name }) => name === HISTORIC_SONS[0])

/** who could be sent */
export function _jianGuoHeir(): PrinceRecord | null {
  const heir = S.flags.taizi ? crownPrince() : eldest()
  return heir && !heir.fiefed && !heir._quanjin && princeAge(heir) >= OF_AGE ? heir : null
}
/** who was, dead or alive */
export const _njWho = (): PrinceRecord | null => _zfFind(S.flags._njId) ?? null
export const isRegent = ({ id }: PrinceRecord): boolean => !!S.flags.taiziNJ && S.flags._njId === id

export function _njClear(): void {
  delete S.flags.taiziNJ
  delete S.flags._njId
}
/** Older reigns did not note whom they had sent: then it was the heir. */
export function _njOnPrinceDead(prince: PrinceRecord): void {
  if (!S.flags.taiziNJ) return
  const regent = S.flags._njId ?? S.flags.taizi ?? eldest()?.id
  if (regent === prince.id) _njClear()
}

// ---- he goes, and comes back

export function jianGuo(): void {
  if (inSouth()) return
  const heir = _jianGuoHeir()
  if (S.flags.taiziNJ || !heir || !placeHeld('应天府')) return ops.openTreasury()
  const { id, name } = heir
  const treasury = S.flags.gbGroom ? 15 : 30
  const going: Deed = {
    name,
    hint: '',
    price: { treasury },
    act() {
      Object.assign(S.flags, { taiziNJ: true, _njId: id })
      change({ treasury: -treasury, authority: -5, wenguan: -4 })
      ops.MZCZ_ACH?.track('ach_heir')
      S.log.push(`遣${name}赴南京监国`)
      raise('regent-leaves', id)
    },
  }
  carryOut(going, ops.openTreasury)
}
function leaving(id: string): Scene | undefined {
  const regent = princeOf(id)
  if (!regent || !isRegent(regent)) return
  const { name } = regent
  return {
    tag: '国本',
    title: `${name}赴南京监国`,
    speaker: beside(regent),
    body: `六科连上七疏，说储君不可离京。第八疏没有递上来：写疏的人到城外送行去了。\n${name}上船前问，几时回来。没有人答。他自己说，知道了。\n监国府既开，江南每季节余八万两，解送太仓。`,
    answers: [{ t: '朕意已决，不必再谏', also: ops.openTreasury }],
  }
}
scenes({ 'regent-leaves': leaving })

export function jianGuoBack(): void {
  if (!S.flags.taiziNJ) return ops.openTreasury()
  const regent = _njWho()
  const back: Deed = {
    name: recalling(regent),
    hint: '',
    act() {
      _njClear()
      if (!regent || regent.dead) return { said: '监国之君已不在，江南节余停。' }
      change({ wenguan: 2 })
      const said = `${regent.name}奉诏还京，父子相聚——留都节余自此而止，廷臣皆言陛下笃于天伦。文官+2。`
      return { said, log: recalling(regent), ms: 4200 }
    },
  }
  carryOut(back, ops.openTreasury)
}
