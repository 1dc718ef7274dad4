import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { call, later, ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { heldProvinces } from '../../core/reign/lands'
import { shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { ask } from '../../core/shell/questions'
import { closeModal, modal } from '../../core/shell/windows'
import { gain, loss, own, reigning, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { _inOffice } from '../../officials/offices/at-court'
import { _isWuOfficial } from '../../officials/register/calling'
import { moveLoyalty } from '../../officials/register/hearts'
import type { OfficialRecord } from '../../officials/register/official'

import { blessedSalt } from './revenue'

// Once a quarter a watched video buys a blessing of the player's choice.

interface Blessing {
  hint: string
  /** in figures */
  brings?: () => string
  /** What it would do now; nothing when there is nobody to answer. What it does says what it has done. */
  bless: () => (() => string) | false
}

/** what a harder reign gets of it */
const byLevel = (usual: number, hard: number, iron: number): number => ({ hard, iron })[S.diff as 'hard' | 'iron'] ?? usual
const blessedGrain = (): number => byLevel(20, 12, 10)
const blessedSea = (): number => byLevel(10, 6, 5)
const worst = <T>(list: readonly T[], measure: (each: T) => number): T | undefined =>
  list.reduce<T | undefined>((found, each) => (found === undefined || measure(each) < measure(found) ? each : found), undefined)
const men = (wanted: (official: OfficialRecord) => boolean): OfficialRecord[] =>
  S.officials.filter((official) => _inOffice(official) && wanted(official))
/** by how much it has really moved */
function moved(read: () => number, move: () => void): number {
  const before = read()
  move()
  return fmtN(Math.abs(read() - before))
}
/** without what stood at its best already */
function told(...moves: readonly (readonly [what: string, by: number])[]): string {
  const made = moves.flatMap(([what, by]) => (by ? what + by : []))
  return made.length ? `（${made.join('、')}）` : ''
}

const BLESSINGS: Readonly<Record<string, Blessing>> = {
  漕粮: {
    hint: '漕船顺风，漕粮入库',
    brings: () => `+${blessedGrain()}万石`,
    bless: () => () => {
      const grain = blessedGrain()
      S.grain = fmtN(S.grain + grain)
      return `漕船顺风，漕粮+${grain}万石。`
    },
  },
  盐课: {
    hint: '盐场兴旺，本季盐课加征',
    brings: () => `+${blessedSalt()}万`,
    bless: () => () => {
      S.flags._chouSaltQ = stampNow()
      return '盐场兴旺，本季盐课加征。'
    },
  },
  能臣: {
    hint: '才识精进之臣',
    brings: () => '才最浅者：才+6、忠+4',
    bless() {
      const official = worst(
        men(({ ability = 0 }) => ability < 88),
        ({ ability = 0 }) => ability,
      )
      return (
        !!official &&
        (() => {
          const able = moved(
            () => official.ability ?? 0,
            () => gain(official, 'ability', 6, 95),
          )
          const loyal = moved(
            () => official.loyalty ?? 50,
            () => moveLoyalty(official, 4),
          )
          return `能臣${official.name}才识精进${told(['才+', able], ['忠+', loyal])}。`
        })
      )
    },
  },
  归心: {
    hint: '群臣归心',
    brings: () => '忠最薄者：忠+12',
    bless() {
      const official = worst(
        men(({ loyalty = 50 }) => loyalty < 100),
        ({ loyalty = 50 }) => loyalty,
      )
      return (
        !!official &&
        (() =>
          `${official.name}归心，忠+${moved(
            () => official.loyalty ?? 50,
            () => moveLoyalty(official, 12),
          )}。`)
      )
    },
  },
  廉吏: {
    hint: '蠹吏改过',
    brings: () => '墨最重者：贪墨-15',
    bless() {
      const official = worst(
        men(({ graft = 0 }) => graft >= 40),
        ({ graft = 0 }) => -graft,
      )
      return (
        !!official &&
        (() =>
          `${official.name}痛改前非（贪墨-${moved(
            () => official.graft,
            () => loss(official, 'graft', 15),
          )}）。`)
      )
    },
  },
  边才: {
    hint: '边才历练',
    brings: () => '武臣一员：才+5 · 军心+2',
    bless() {
      const official = men(_isWuOfficial)[0]
      return (
        !!official &&
        (() => {
          const able = moved(
            () => official.ability ?? 0,
            () => gain(official, 'ability', 5, 95),
          )
          const army = moved(
            () => S.army,
            () => gain(S, 'army', 2),
          )
          return `边才${official.name}历练精进${told(['才+', able], ['军心+', army])}。`
        })
      )
    },
  },
  精力: {
    hint: '圣躬康健，精力恢复',
    brings: () => '精力+30',
    bless: () =>
      S.energy < 100 &&
      (() =>
        `圣躬康健，精力+${moved(
          () => S.energy,
          () => gain(S, 'energy', 30),
        )}。`),
  },
  龙体: { hint: '龙体将养', brings: () => (S.bodyTier ? '积劳减轻' : '精力+15'), bless: () => recover },
  风调雨顺: {
    hint: '本季四境无灾',
    bless: () => () => {
      S.flags._buff_fysh = stampNow()
      return '风调雨顺，本季四境无灾。'
    },
  },
  政通: {
    hint: '朝政清明，党争稍息',
    brings: () => '党争-8',
    bless: () =>
      S.partyHeat > 0 &&
      (() =>
        `朝政清明，党争-${moved(
          () => S.partyHeat,
          () => change({ partyHeat: -8 }),
        )}。`),
  },
  饱腾: {
    hint: '三军饱腾',
    brings: () => '诸军补给+8 · 军心+4',
    bless() {
      const units = S.forces.ming.filter((unit) => unit.men > 0)
      return (
        units.length > 0 &&
        (() => {
          for (const unit of units) gain(unit, 'supply', 8)
          gain(S, 'army', 4)
          return '三军饱腾，补给+8、军心+4。'
        })
      )
    },
  },
  海晏: {
    hint: '海晏河清',
    brings: () => (S.seaOpen >= 2 ? '本季海课加三成' : `海禁未开：太仓+${blessedSea()}万`),
    bless: () => () => {
      if (S.seaOpen >= 2) {
        S.flags._buff_hyhq = stampNow()
        return '海晏河清，本季海课加三成。'
      }
      const silver = blessedSea()
      S.treasury += silver
      return `海禁未开，太仓+${silver}万。`
    },
  },
  最低一省: {
    hint: '抚绥一省',
    brings: () => '民心最低之省：民心+8、动乱-6',
    bless() {
      const lands = heldProvinces()
      const [name, province] = worst(lands, ([, { morale }]) => morale) ?? []
      return (
        !!province &&
        (() => {
          const morale = moved(
            () => province.morale,
            () => gain(province, 'morale', 8),
          )
          const unrest = moved(
            () => province.unrest,
            () => loss(province, 'unrest', 6),
          )
          return `${name}民气渐苏${told(['民心+', morale], ['动乱-', unrest])}。`
        })
      )
    },
  },
}

/** The throne's own health: one step better. */
function recover(): string {
  const { bodyTier } = S
  if (bodyTier >= 2) {
    S.tire = S.talents.some(({ id }) => id === 'tijian') ? 3 : 2
    S.bodyTier = 1
  } else if (bodyTier === 1) S.tire = S.bodyTier = 0
  else gain(S, 'energy', 15)
  if (S.tire < 6) delete S.flags.dajian
  if (bodyTier >= 2) return '积劳稍蠲，龙体渐复。'
  return bodyTier === 1 ? '圣体欠安，将养即愈。' : '圣躬无碍，精力+15。'
}

const NOBODY = '此向眼下无人可应——不占本季祈福，可另选他向。'

/** Watched but not yet chosen, it survives a restart. */
function chouPick(quarter: QuarterStamp): void {
  if (S.flags._chouQ === quarter) return
  modal({
    kind: 'blessing',
    title: '祈福 · 自选所祈',
    size: 'wide',
    refresh: () => chouPick(quarter),
    body: html`<p class="note">香已上，本季可择一向而祈。无人可应之向不占祈福。</p>
      <div class="twos">${Object.entries(BLESSINGS).map(([name, { hint, brings, bless }]) =>
        shownDeed(on('chouDo', name, quarter), { name, terms: brings?.(), hint, whyNot: !bless() && NOBODY }),
      )}</div>`,
    acts: html`<button class="btn" ${on('closeModal')}>作罢</button>`,
  })
}
export function chouDo(name: string, quarter: QuarterStamp): void {
  if (!reigning()) return
  if (S.flags._chouQ === quarter) return tip('本季已祈福。')
  const bless = own(BLESSINGS, name)?.bless()
  if (!bless) return tip(NOBODY)
  const said = bless()
  S.flags._chouQ = quarter
  closeModal()
  clamp()
  ops.save?.()
  ops.showMain?.()
  tip(`焚香祈福，得上苍庇佑——${said}`, 4600)
}

const videos = rewards({
  watchAdChou: {
    slot: '祈福',
    unwatched: '片花未观毕，香先灭了——本季仍可再祈。',
    whyNot: () => S.flags._chouQ === stampNow() && '本季已祈福，下季再来。',
    grant: () => ask(call('chouPick', stampNow())),
  },
})

const kept = { chouPick }
later(kept)
type Kept = typeof kept
type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Kept, Videos {}
}
declare module '../../core/state' {
  interface Flags {
    /** the quarter that has had its blessing */
    _chouQ: QuarterStamp
  }
}
