import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { bump } from '../../core/keepers'
import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { CAPITAL, isWork, type WorkKey, workOf } from './table'

// What a finished stage and a finished work bring, by whichever road they were finished.

/** The stage under way is done. Says so; of a finished work that has a picture, a window says the rest. */
export function _workFinish(key: WorkKey): string {
  const { name, stages, minfu, picture, ending } = workOf(key)
  const done = (S.works[key] ?? 0) + 1
  S.works[key] = done
  delete S.worksProg[key]
  bump('appoint')
  if (done < stages.length) {
    S.log.push(`${name}第${done}期竣工`)
    return `${name}第${done}期【${stages[done - 1]}】竣工——民夫${minfu}万散归乡里。`
  }
  complete(key)
  S.log.push(`${name}告竣`)
  if (picture && raise('workDone', key)) return `${name}告竣。`
  return `${name}告竣！${ending}${completionOf(key)} ${rewardOf(key, '、')}。`
}

/** what the work brings of its own, in words */
export const completionOf = (key: WorkKey): string => workOf(key).desc.split('功成：')[1]!
/** what every work brings */
const rewardOf = (key: WorkKey, between = ' · '): string =>
  ['皇威+3', '民心+2', workOf(key).prov && '士绅观感+2——一省缙绅，与有荣焉'].filter(Boolean).join(between)

function complete(key: WorkKey): void {
  S.flags[`work_${key}`] = 1
  change({ authority: 3, people: 2 })
  OWN[key]?.()
  const { prov, doneFx } = workOf(key)
  if (!prov) return
  const province = own(S.provinces, prov)
  if (province) {
    gain(province, 'morale', 8)
    loss(province, 'unrest', 8)
  }
  change({ gentry: 2, ...doneFx })
  guard('codex', () => ops._mfCodexGet?.(`gz_${key}`))
}

const OWN: { [key in WorkKey]?: () => void } = {
  huanghe: () => cheer('河南', '山东', '南直隶'),
  bianqiang() {
    deter(0.8, 0.03)
    fortify('辽东', '山西', '陕西')
    delete S.flags.wallRuin
    delete S.flags._wallNoRepair
  },
  sandian: () => change({ authority: 8, wenguan: 3 }),
  xiaoling() {
    change({ xungui: 5 })
    for (const fief of ops.fiefs?.() ?? []) if (!fief.gone) gain(fief, 'mood', 15)
  },
  guanxiang() {
    S.tech.points += 2
  },
  liulita: () => change({ foreign: 5, people: 3 }),
  jiumen() {
    change({ authority: 6 })
    cheer(CAPITAL)
  },
  bianbao() {
    deter(0.9, 0.02)
    fortify('辽东', '山西', '陕西', '京师')
  },
}
function cheer(...names: string[]): void {
  for (const name of names) if (S.provinces[name]) gain(S.provinces[name], 'morale', 5)
}
function fortify(...words: string[]): void {
  for (const [name, province] of Object.entries(S.provinces)) if (words.some((word) => name.includes(word))) gain(province, 'fort', 1, 10)
}
function deter(share: number, least: number): void {
  S.enemyRate = Math.min(S.enemyRate, Math.max(least, S.enemyRate * share))
}

// ---- the windows with their pictures

function unveiled(key: string, title: string, body: (key: WorkKey) => Markup): Scene | undefined {
  if (!isWork(key)) return
  const { name, picture } = workOf(key)
  const large = html`<img class="unveiled" src="assets/illu/${picture}.webp" alt="">`
  return { tag: '工部 · 大工程', title: `${name} · ${title}`, picture: '', body: html`${large}${body(key)}`, answers: [{ t: '朕知道了' }] }
}
scenes({
  workDone: (key: string) =>
    unveiled(
      key,
      '告 竣',
      (work) => html`<p class="read">${workOf(work).ending}</p><p class="entry"><b>${rewardOf(work)}</b><br>${completionOf(work)}</p>`,
    ),
  workRepaired: (key: string) => unveiled(key, '重修告竣', () => html`<p class="read">栋宇复整，余泽复续——兵燹之痕，一朝尽洗。</p>`),
})
