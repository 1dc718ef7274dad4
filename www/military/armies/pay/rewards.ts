import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { offer, ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import { type Deed, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { moveLoyalty } from '../../../officials/register/hearts'
import { isFree } from '../../../officials/register/out-of-office'
import { _tcDone, _tcMark } from '../../../realm/treasury/once-a-quarter'
import { forAll } from '../roster/action'
import { commanders } from './commanders'

// Gold from the sea trade for court and army, and the yearly day on the drill ground.

const _gold = (): number => (Number.isFinite(S.gold) ? S.gold : 0)
const spendGold = (gold: number): void => {
  S.gold = fmtN(_gold() - gold)
}

/** to everyone at court, ordered at the revenue ministry */
function goldBestow(): void {
  if (_tcDone('goldBestow')) return tip('本季已颁金赐——金赏尤重，频颁则轻，新季再行。')
  if (_gold() < 5) return tip('宝源局黄金不足五万两——金出海贸抽分，开海后逐季所积。')
  _tcMark('goldBestow')
  spendGold(5)
  for (const official of S.officials) if (isFree(official)) moveLoyalty(official, 4)
  change({ wenguan: 1, authority: 1 })
  S.log.push('颁赐黄金于百官')
  tip('内府出黄金五万两，遍赐阁部大臣——黄白之物，金为尤贵：在朝官员忠诚+4，文官+1、皇威+1。', 4600)
  clamp()
  ops.save?.()
  ops.openTreasury()
}

const feasted = (): boolean => S.flags._goldFeastQ === stampNow()
const rewarded = (): boolean => S.flags._xugongY === S.year
const onDrillGround = () => commanders(/总兵|都督|镇守/)

forAll({
  goldFeastArmy: (): Deed => ({
    name: '犒军颁金',
    hint: '黄金−4万 · 诸军士气+3 · 军心+2 · 军门忠+1 · 每季一次（金出海贸抽分）',
    done: feasted(),
    whyNot: (feasted() && '本季已颁金犒军——赏赐不可频，频则将士恃恩。') || (_gold() < 4 && '宝源局黄金不足四万两。'),
    act() {
      S.flags._goldFeastQ = stampNow()
      spendGold(4)
      for (const unit of S.forces.ming) gain(unit, 'morale', 3, 95)
      change({ army: 2 })
      for (const official of commanders()) moveLoyalty(official, 1)
      return {
        log: '颁金犒赏三军',
        said: '宝源局出黄金四万两犒赏三军——诸军士气+3，军心+2，军门诸将忠+1。金帛所至，将士呼万岁，声动辕门。',
        ms: 4600,
      }
    },
  }),
  xiaochangXugong: (): Deed | false =>
    !southernScenario() && {
      name: '校场叙功',
      hint: '太仓−8 · 精−3 · 军门诸将忠+4 · 军心+1 · 每岁一举——太平久则军门怨，叙功则心结',
      done: rewarded(),
      whyNot:
        (rewarded() && '今岁已叙功——叙功岁一举，滥则不重。') ||
        (S.treasury < 8 && '国库不足八万。') ||
        tired(3) ||
        (!onDrillGround().length && '朝无军门可叙。'),
      act() {
        S.flags._xugongY = S.year
        const present = onDrillGround()
        change({ treasury: -8, energy: -3, army: 1 })
        for (const official of present) moveLoyalty(official, 4)
        return {
          log: `校场叙功，军门 ${present.length} 员各膺赏`,
          said: `校场大阅，叙功行赏——军门 ${present.length} 员各膺封赏。久不用则怨，赏而叙之则心结：诸将拜谢，无不感奋（其忠+4、军心+1）。`,
          ms: 4800,
        }
      },
    },
})

const operations = { goldBestow }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
declare module '../../../core/state' {
  interface Flags {
    _goldFeastQ: QuarterStamp
    /** the year of the last day on the drill ground */
    _xugongY: number
  }
}
