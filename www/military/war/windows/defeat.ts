import { html } from '../../../core/markup'
import { courtCity } from '../../../core/reign/south'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { warKindHtml } from '../arms'
import { type Expedition, lostSince } from '../expedition'
import { type Battle, dispatches, fightOn, type Order, order } from '../quarter/phase'
import { targetOf } from '../targets'
import { rallyStragglers } from '../videos'
import { causesOf, causesRead } from './causes'
import { warDesert } from './desertion'
import { commanderSpeaks } from './speaker'
import { donate, mayDonate, rewardBeaten } from './videos'

// A battle is lost and the army still stands: the emperor reads why, cares for the beaten or not, and decides what comes next.

/** at and above this the court is shaken */
const SHOCK = 2
const WORST = 3
/** with fewer men than this a commander who decides by himself goes home */
const TOO_FEW = 1.5

function defeat(): Scene | undefined {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  const battle = army?.round?.battle
  if (!target || !battle || army.round?.phase !== 'defeat') return
  const causes = causesOf(army)
  return {
    tag: '军报 · 挫',
    title: `${battle.name} · 败绩`,
    speaker: commanderSpeaks(army),
    urgent: battle.tier >= SHOCK,
    body: html`<p class="read">接战不利，折损${lossWord(battle.loss)}，退守原防。</p>
      ${!!army.round.account && html`<p class="read">${army.round.account}</p>`}
      ${!!causes && html`<p class="read"><b>【败因】</b>${causes}</p>`}
      <p class="read">在营 <b>${army.men}</b> 万。${verdict(army, battle)}</p>
      ${battle.tier >= SHOCK && html`<p class="down">${outcry(army, battle)}</p>`}
      <p class="read">${army.dushi ? ownDecision(army, battle) : care(army)}</p>
      ${dispatches(army)}${warKindHtml(army, false, target.foeComp)}`,
    answers: army.dushi ? [leaving({ t: '知道了', closing: true }, goesHome(army, battle) ? 'home' : 'camp')] : answers(army),
  }
}
scenes({ 'war-defeat': defeat })

// ---- what is told

function lossWord(share: number): string {
  if (share >= 0.45) return '几半'
  if (share >= 0.3) return '逾三成'
  if (share >= 0.2) return '逾二成'
  return share >= 0.1 ? '逾一成' : '不及一成'
}
function verdict({ strat, dushi }: Expedition, { authority, army, people }: Battle): string {
  const moved = Object.entries({ 皇威: authority, 军心: army, 民心: people }).flatMap(([meter, by]) => (by ? [`${meter}${by}`] : []))
  if (dushi) return moved.length ? `${moved.join('、')}。` : ''
  const judged = strat === 'rush' ? '轻敌急进，此陛下之过也。' : '胜败兵家常事，徐图再举。'
  return [moved.join('、'), judged].filter(Boolean).join('——')
}
function outcry({ dushi }: Expedition, { tier }: Battle): string {
  if (dushi) return `败报传至${courtCity()}，朝野震动。`
  return `败报传至${courtCity()}，朝野震动——清议汹汹，已有言官上疏请究失律之责${tier >= WORST ? '、请斩失律之将以谢天下' : ''}（文官、士绅皆挫）。`
}
const care = ({ pacified }: Expedition): string =>
  pacified ? '抚军帑银已至——恤死安伤，诸营稍安。' : '败军亟须抚驭：恤死安伤，则军心不散；弃之不顾，则逃卒日多。'

const goesHome = ({ men }: Expedition, { tier }: Battle): boolean => tier >= SHOCK || men < TOO_FEW
function ownDecision(army: Expedition, battle: Battle): string {
  if (goesHome(army, battle)) return `${army.round?.surrounded ? '偏将' : army.genName}不待请旨，已敛兵还朝。` // he stayed behind
  return `${army.genName}就地收拢，来季整军再进；欲召之还，赴【军务】降诏。`
}

// ---- what is answered

function answers(army: Expedition): Answer[] {
  const { men, chain = 0, pacified, saved, _adKaojun } = army
  const care = Math.max(6, Math.round(men * 2))
  const again = Math.round(men * 6)
  const worse = chain ? 0.13 : 0.08
  return [
    ...(pacified ? [] : [pacify(army, care)]),
    ...(saved || !lostSince(army) ? [] : [rally]),
    ...(_adKaojun ? [] : [hearten(army)]),
    ...(S.treasury < care && mayDonate() ? [donation] : []),
    {
      t: '严旨再战',
      ...neglect(army),
      hint: `戴罪立功——耗银${again}万，然锐气已挫${army.mode === 'battle' ? '' : `（胜率-${Math.round(100 * worse)}%）`}`,
      why: S.treasury < again && `国库不继，再战难行——须银${again}万。`,
      also() {
        leave(army)
        fightOn(worse, again)
      },
    },
    leaving({ t: '固守休整', ...neglect(army), hint: '敛兵固垒，徐图后举', closing: true }, 'camp'),
    leaving({ t: '班师回朝', ...neglect(army), hint: '收军还朝，留得本钱' }, 'home'),
  ]
}

function pacify(army: Expedition, cost: number): Answer {
  return {
    t: `发帑抚军 · 恤死安伤（国库-${cost}万）`,
    fx: `国库-${cost} · 军心+3 · 免逃卒`,
    hint: '恤阵亡之家、收伤残之卒——诸营士气+5，逃卒之患得免',
    why: S.treasury < cost && '国库不继，抚军难行。',
    change: { treasury: -cost, army: 3 },
    also() {
      army.pacified = 1
      for (const unit of S.forces.ming) gain(unit, 'morale', 5, 95)
    },
    log: `抚军恤死 -${cost}万`,
    said: '帑银至军，恤死安伤——败军感奋，不复思逃。',
    ms: 3600,
  }
}
const rally: Answer = {
  t: '收拢残兵 · 看广告',
  hint: '广告之间败军渐集——补回三成折损，主帅得免于难',
  ad: 'watchAdBattleSave',
  also() {
    rallyStragglers()
    S.expedition?.round?.told?.push('广告之间，败军渐集——残卒复归行伍，军势稍振。')
  },
}
const hearten = (army: Expedition): Answer => ({
  t: '看广告 · 犒军重振',
  hint: '兵败之际赏格先至——诸军士气+20、补给+15（一役一回）',
  ad: 'warKaojun',
  also: () => rewardBeaten(army),
})
const donation: Answer = {
  t: '看广告 · 义民输捐急救',
  hint: '都下义民闻王师新挫，争输家财助饷——国库+25万、军心+2（每季一回，救死之具，非生利之门）',
  ad: 'warRelief',
  also: donate,
}

/** what it costs to turn away from the beaten */
const neglect = ({ pacified }: Expedition): Pick<Answer, 'fx'> => (pacified ? {} : { fx: '军心-2 · 诸营士气-5 · 逃卒渐多' })

const leaving = (answer: Answer, ordered: Order): Answer => ({
  ...answer,
  also() {
    leave(S.expedition!)
    order(ordered)
  },
})
function leave({ pacified }: Expedition): void {
  causesRead()
  if (!pacified) warDesert()
}
