import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { courtCity } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import type { Deed } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { loss, S } from '../../../core/state'
import { foundUnit } from '../../register/founding'
import { addArms } from '../../register/moving'
import { hundredths } from '../../register/strength'
import { inPool, RESERVE_KINDS, takeFromCamp } from '../camp/reserve'
import { forAll, ordered } from '../roster/action'
import { gatheringProvince } from '../roster/own-actions'
import { notNow } from '../words'

// The corps that fights with firearms alone: one in the realm, formed from the reserve camp, and always hungry for powder.

const MEN = 1.5
/** who is called first: foot before the others, recruits before soldiers, who are wanted elsewhere */
const POOLS = RESERVE_KINDS.flatMap((kind) => (['raw', 'ok', 'rawZ', 'okZ'] as const).map((state) => [kind, state] as const))
const inCamp = (): number => hundredths(POOLS.reduce((sum, pool) => sum + inPool(...pool), 0))

const whyNot = (): string | false =>
  (S.forces.ming.some(({ kind }) => kind === 'shenji') && '神机铳营已有一军——一营足壮声色，不必再设（可【增募】）。') ||
  (inCamp() < MEN && '预备营囤卒不足一万五千——先征募屯营。') ||
  (S.arms.huo < 2 && `武库火器不足二万——${ops.forgeWaits() ? '军械局开炉赶造' : '待兵仗局造械'}，或澳门购炮。`) ||
  (S.treasury < 20 && '国库不足二十万。') ||
  (S.grain < 15 && '漕粮不足十五万石。')

export function formShenjiDo(): void {
  const why = whyNot()
  if (why) return tip(why)
  let wanted = MEN
  for (const pool of POOLS) wanted = hundredths(wanted - takeFromCamp(...pool, wanted))
  change({ treasury: -20, grain: -15, army: 3 })
  addArms(S.arms, { jia: 0, huo: -0.75, ma: 0 })
  foundUnit({
    id: `shenjiying_${Date.now() % 100000}`,
    name: '神机铳营',
    kind: 'shenji',
    men: MEN,
    cap: 3,
    morale: 62,
    supply: 60,
    vet: 2,
    prov: gatheringProvince(),
    note: '人手一铳，不设矛盾：会战摧锋，克步骑；怕雨，怕贴身缠斗。每万人季耗火器一千五百件，武库一空，铳便是烧火棍。',
  })
  ordered({
    log: '编练神机铳营成军',
    said: `诏设神机铳营——万五新军尽执火铳，操于郊坰，声震数十里。${courtCity()}大震，观者如堵：「自永乐以来，火器之盛，复见于今日！」（军心+3）`,
    ms: 5200,
  })
}

forAll({
  formShenjiAsk: (): Deed | false =>
    fmtN(inPool('bu', 'ok') + inPool('qi', 'ok') + inPool('pao', 'ok')) >= 1 && {
      name: '编练神机铳营',
      hint: '纯火器成军 · 摧锋克步骑 · 季耗火器（永乐三大营旧制）',
      act: () => void raise('firearm-corps'),
    },
})
scenes({
  'firearm-corps': (): Scene => ({
    tag: '兵部 · 火器',
    title: '编练神机铳营',
    body: `永乐征安南，得神机枪炮法，京营始立神机营。二百年后，营名还在，铳架上晾着衣裳。
<b>会战摧锋</b>：对步骑 ×1.2。三排轮放，铳声不断。
<b>其短亦显</b>：近战缠斗、雨战 ×0.7。火绳一湿，满营都是木棍。
<b>季耗火器 0.15 万/万</b>：武库供不上，士气便垮。
编练之需：预备营囤卒 ≥1.5 万（今 ${inCamp()} 万）· 武库火器 ≥2 万（今 ${fmtN(S.arms.huo)} 万）· 太仓 −20 万 · 漕粮 −15 万石${
      hasTech('hongyi') ? '' : '\n<span class="down">未行【红衣大炮】新政者，铳营战力再减一成</span>'
    }`,
    answers: [{ t: '编练成军（1.5万）', hint: '预备营-1.5万 · 火器-0.75万 · 太仓-20 · 漕粮-15', why: whyNot(), also: formShenjiDo }, notNow('且止')],
  }),
})

const USE = 0.15
export function shenjiTick(report: Report): void {
  for (const unit of S.forces.ming) {
    if (unit.kind !== 'shenji' || !(unit.men > 0)) continue
    const need = hundredths(unit.men * USE)
    if (S.arms.huo >= need) {
      addArms(S.arms, { jia: 0, huo: -need, ma: 0 })
      continue
    }
    loss(unit, 'morale', 6, 5)
    report.line(`神机铳营火器不继——武库空乏，铳为烧杖，士气大挫（-6）。${ops._adChanLive?.() ? '军械局亟宜开炉' : '兵仗局亟宜造械'}！`, 'warning')
  }
}
