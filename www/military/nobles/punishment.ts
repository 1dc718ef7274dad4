import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { cvAdd } from '../../officials/register/career'
import { vacateOffice } from '../../officials/register/leaving'
import type { OfficialRecord } from '../../officials/register/official'
import { livingOfficial } from '../../officials/register/out-of-office'
import { told } from './deed'
import { headOf, houseOf, houses, type NobleHouse } from './house'
import { endHouse } from './leaving'
import { OVERMIGHTY } from './power'
import { takeInHand, toHouses } from './roster'
import { _seedNobles } from './seeding'

// A house that has turned away from the throne, or grown too great beside it, can be brought down. The others watch.

const isOvermighty = ({ power = 0 }: NobleHouse): boolean => power >= OVERMIGHTY
const hasGround = (house: NobleHouse): boolean => house.loy < 40 || isOvermighty(house)
const GROUNDLESS = '处置无名——其忠尚谨、其势未张，骤动世臣则诸勋自危。'

export function noblePunishAsk(id: string): void {
  _seedNobles()
  takeInHand(id)
  raise('noble-punishment', id)
}

function punishment(id: string): Scene | undefined {
  const house = houseOf(id)
  if (!house) return
  const why = !hasGround(house) && GROUNDLESS
  const charge = isOvermighty(house) ? '势大震主，属意政事，人臣而逼人所难。' : '怨望形于辞色，交通结纳，颇为物议所指。'
  const standing = `忠诚 ${house.loy}${S.flags.nbPower ? ` · 权势 ${Math.round(house.power ?? 0)}` : ''}`
  return {
    tag: '五军府 · 议处',
    title: `处置勋臣 · ${headOf(house)}`,
    body: `${standing}\n${
      why
        ? '其人尚无显罪——骤夺世爵，则靖难、开国诸勋之后人人自危，清议谓上薄待功臣。（须其忠＜40 或权势≥70，方可处置）'
        : `其罪迹已著：${charge}处置有名。`
    }`,
    answers: [
      {
        t: '夺爵除券',
        hint: '收其丹书铁券、革世爵——勋贵-6、诸勋忠-4；其家田宅入官（太仓+10）',
        why,
        also: () => noblePunishDo(id, 'duo'),
      },
      { t: '流放三千里', hint: '流徙烟瘴——勋贵-4、诸勋忠-3；名为全恩，实则示辱', why, also: () => noblePunishDo(id, 'liu') },
      {
        t: '赐死',
        hint: '勋贵-10、诸勋忠-6；权势≥70则朝野称快（皇威+2），否则物议（文官-2）',
        why,
        also: () => noblePunishDo(id, 'si'),
      },
      { t: '且止', closing: true, also: toHouses },
    ],
  }
}

export function noblePunishDo(id: string, kind: string): void {
  const house = houseOf(id)
  if (!house) return
  if (!hasGround(house)) return tip(GROUNDLESS)
  if (kind === 'duo') strip(house)
  else if (kind === 'liu') exile(house)
  else kill(house)
  clamp()
  ops.save?.()
  toHouses()
}
function frighten(by: number): string {
  for (const house of houses()) loss(house, 'loy', by)
  return `诸勋忠-${by}`
}

function strip(house: NobleHouse): void {
  const { house: title, name } = house
  makeCommoner(house)
  endHouse(house, '夺爵除券', true)
  const moved = told(change({ treasury: 10, xungui: -6 }), frighten(4))
  S.log.push(`夺${title}${name}爵，除其券，其人削为白身候铨`)
  tip(
    `诏收丹书铁券，革 ${title} 世爵——其家田宅籍没入官。${name} 削为白身，仍列朝班【候任】可铨——夺其爵，不没其才。诸勋闻之，相对失色：「铁券尚不可恃，况血肉乎？」${moved}`,
    5600,
  )
}
/** He keeps his skill and may be employed like anybody. Whoever stands among the officials already stays the man that he is. */
function makeCommoner({ id, oid, house, name, loy, mil }: NobleHouse): void {
  if (S.officials.some(({ _fromNoble }) => _fromNoble === id)) return
  const before = livingOfficial(oid)
  const fallen: Partial<OfficialRecord> = {
    _fromNoble: id,
    pos: '削爵 · 候任京师',
    faction: '军门',
    loyalty: Math.round(Math.min(70, Math.max(25, loy))),
    trait: `故${house}——丹书铁券既收，以白身候铨。将门之技犹在，用之则感奋，弃之则怨望。`,
  }
  if (before) {
    vacateOffice(before.id)
    delete before.jue
    Object.assign(before, fallen)
    return cvAdd(before, `坐事夺${house}爵，削为白身`)
  }
  const record = { id: `nbx_${id}`, name, persona: 'able', ability: Math.min(85, Math.max(45, mil)), graft: 20, pin: 4, exp: 40, merit: 5 }
  const bio = `${name}，故${house}。坐事夺爵除券，削为白身——其人犹可用也。`
  S.officials.push({ ...record, ...fallen, bio } as OfficialRecord)
}

function exile(house: NobleHouse): void {
  const head = headOf(house)
  const official = livingOfficial(house.oid)
  endHouse(house, '流徙', true)
  if (official) Object.assign(official, { pos: '流戍烟瘴', crime: '怨望' })
  const moved = told(change({ xungui: -4 }), frighten(3))
  S.log.push(`流${head}三千里`)
  tip(`诏流 ${head} 三千里，安置烟瘴——名为全恩，实则示辱。槛车出都之日，旧部遮道，无不掩泣。${moved}`, 5000)
}

function kill(house: NobleHouse): void {
  const head = headOf(house)
  const overmighty = isOvermighty(house)
  endHouse(house, '赐死')
  const moved = told(change(overmighty ? { xungui: -10, authority: 2, wenguan: 1 } : { xungui: -10, wenguan: -2 }), frighten(6))
  S.log.push(`赐死${head}`)
  const opinion = overmighty ? '朝野闻之，私相称快：「权势熏灼者，终有今日！」' : '外廷物议汹汹：世臣无罪而就死地，功臣之后，能不寒心？'
  tip(`赐死 ${head}——白练一条，全其侯门体面。${opinion}${moved}`, 5200)
}

scenes({ 'noble-punishment': punishment })

declare module '../../officials/register/official' {
  interface OfficialRecord {
    /** the noble house whose title was taken from him */
    _fromNoble?: string
  }
}
