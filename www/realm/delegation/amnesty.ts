import { change } from '../../core/effects'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, own, S } from '../../core/state'
import type { EnemyArmy } from '../../military/register/army'
import { bands, weaken } from '../../military/register/enemy'

// Once a year the emperor may pardon whoever followed the rebels. Small bands melt away; great ones do not read.

const PRICE = 10
/** a band so large has a camp to lose */
const GREAT = 3

function whyNotPardoned(): string {
  if (southernScenario()) return '残局行在，百事且自顾——此诏不属行在。'
  if (S.flags._zhaoAnY === S.year) return '今岁已颁招安榜——恩诏不可屡下，屡则轻。'
  if (!bands().length) return '四方无在野之贼——此诏今无所施。'
  return S.treasury < PRICE ? '国库不足十万——招安赏赉之费无出。' : ''
}

/** Whoever only looks into the drawer has pardoned nobody yet. */
export function zhaoAnBang(): void {
  const why = whyNotPardoned()
  if (why) tip(why)
  else raise('amnesty')
}

scenes({
  amnesty: (): Scene => ({
    tag: '兵部 · 招安',
    title: '颁赦罪招安榜',
    body: '榜文已经写好：胁从罔治，归农者给种给牛。兵部说，小股的贼里总有一个识字的，念完一遍，当夜便要走掉几个；立了老营的，榜文贴不到营门上。\n一年只颁一回。',
    answers: [
      { t: '且缓', closing: true },
      {
        t: '颁行天下',
        hint: `国库-${PRICE} · 民心+2 · 士绅-2——小股散去三成，其省动乱-4`,
        why: whyNotPardoned(),
        also: pardon,
      },
    ],
  }),
})

function pardon(): void {
  S.flags._zhaoAnY = S.year
  S.treasury -= PRICE
  const small = bands().filter(([, { men }]) => men < GREAT)
  const holdouts = bands().length - small.length
  const gone = small.reduce((sum, [province, band]) => sum + disband(province, band), 0)
  change({ people: 2, gentry: -2 })
  S.log.push('颁赦罪招安榜')
  const heard = small.length
    ? `饥民闻之，散伙归农者 ${fmtN(gone).toFixed(1)} 万（各省动乱渐戢，民心+2）。`
    : '四方已无小股可散，百姓称仁而已（民心+2）。'
  const others = holdouts ? `惟老营已立者 ${holdouts} 股，负隅不受诏——此非抚可致，须以兵临之。` : ''
  tip(
    `诏曰：胁从罔治，归农者给种给牛——赦罪招安榜颁行天下。${heard}${others}<br><small>士绅非议：赦贼何以儆效尤（士绅-2）。然贞观之世，亦闻诏谕群盗——仁者之政，姑与更始。</small>`,
    6200,
  )
}
function disband(name: string, band: EnemyArmy): number {
  const province = own(S.provinces, name)
  if (province) loss(province, 'unrest', 4, 5)
  return weaken(band, band.men * 0.3)
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the last pardon */
    _zhaoAnY: number
  }
}
