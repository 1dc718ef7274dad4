import { html, type Markup, on } from '../../core/markup'
import { largeDeed, shownDeed } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { buttonForAll } from '../../military/armies/roster/shown'
import { policyOf } from '../../officials/ministries/policies'
import { runningAt } from '../../officials/ministries/running'
import { whyNoFunds, whyNoPolicies } from '../../officials/ministries/starting'
import { directLands } from '../provinces/land/direct-lands'
import { costOf, shownCost, type Work, worksOf } from './giving'
import { DECREES, readWhyNot } from './table'

// Everything that one decree can do for the whole realm, and the ways to what is governed land by land.

export function showTongchi(): void {
  const lands = directLands()
  const works = worksOf(Object.keys(DECREES), lands)
  const open = works.filter(({ lands }) => lands.length)
  const last = S.flags._v314TongchiLast
  modal({
    kind: 'decrees everywhere',
    title: '通饬 · 一页下诏',
    size: 'wide',
    refresh: showTongchi,
    body: html`<p class="note">一诏行于实控之地 ${lands.length} 处，藩属不预。先列其价，许择其地，准而后行。</p>
      <div class="twos">${works.map(row)}</div>
      <h4>民政与兵事</h4>
      <div class="twos">${WAYS.map(([name, hint, does]) => shownDeed(on(does), { name, hint }))}
        ${buttonForAll('equipAutoFill', '通饬补械')}${buttonForAll('forceReinAll', '通饬补员')}${buttonForAll('dianyanAll', '通饬点验')}${drill()}</div>`,
    acts: html`${largeDeed(on('v314TongchiRepeat'), {
      name: '照旧全办',
      hint: last
        ? worksOf(last.ids, lands)
            .map(({ decree }) => decree.word)
            .join('、')
        : '',
      whyNot: !last && '尚无上次之诏。',
    })}${largeDeed(on('v314TongchiAll'), { name: '诸项总办', hint: shownCost(costOf(open)), whyNot: !open.length && '无待办之项。' }, 'main')}`,
  })
}

function row({ id, decree, lands }: Work): Markup {
  const { name, price, perEnergy } = decree
  const each = [`银${price.treasury}`, price.grain && `粮${price.grain}`, `精力${(1 / perEnergy).toFixed(2)}`].filter(Boolean).join('·')
  return shownDeed(on('v314TongchiRun', [id]), {
    name,
    hint: `可办 ${lands.length} 处，每处<br>${each}`,
    whyNot: !lands.length && reasons(readWhyNot(decree)),
  })
}
/** the two that keep it from most lands */
function reasons(whyNot: Work['decree']['whyNot']): string {
  const counted = new Map<string, number>()
  for (const why of directLands().map(whyNot)) counted.set(why, (counted.get(why) ?? 0) + 1)
  const most = [...counted].sort(([, a], [, b]) => b - a).slice(0, 2)
  return most.map(([why, count]) => `${why} ${count}处`).join('，') || '无可行之地'
}

const WAYS = [
  ['天下地方民政', '学田、社仓、养济、药局，逐季拨款', 'showMinzheng'],
  ['新附善后', '主官、守将、留兵、黄册与赈抚', 'v314ShanhouList'],
  ['巡按与地方执行', '隐田、截留、推诿；巡按、厂卫、换人可制', 'showLocalGovernance'],
] as const

/** The ministry of war has it among its policies. */
function drill(): Markup {
  const policy = policyOf('兵', 'yuebing')!
  const running = runningAt('兵')?.id === policy.id
  return shownDeed(on('liubuPolicy', '兵', policy.id), {
    name: policy.name,
    done: running,
    hint: running ? '兵部奉行中' : policy.desc,
    whyNot: !running && (whyNoPolicies('兵') || whyNoFunds(policy)),
  })
}
