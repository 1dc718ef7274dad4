import { shownPrice } from '../../core/shell/deed'
import './works.css'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { guideOnce } from '../../core/reign/once'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { MAP_IMG, MAP_IMG_BOX } from '../map/geometry/map-space'
import { WORK_TICKS } from './after-effects'
import { grantPrice, halfPrice, hasAbleMinister, regionOf, whyNotGranted, whyNotRushed } from './building'
import { completionOf } from './completion'
import { isAbandoned, lingCost, lingOf, type Mausoleum, nextName, whyHillLost, whyNotBuilt } from './mausoleum'
import { _workDur, isComplete, spentOn, stagesDone, whyLost, workAlive } from './progress'
import { CAPITAL, type GrandWork, isWork, WORKS, type WorkKey, workOf } from './table'
import { hasUpkeep, refurbishPrice, whyNotRefurbished, whyNotRepaired } from './upkeep'
import { WALL_UPKEEP } from './wall'

// The ministry of works: a gallery of what can be built, and beside it the one that is chosen.

type Chosen = WorkKey | 'ling'
let chosen: Chosen | undefined
forgetWith(() => {
  chosen = undefined
})

const LESSON = '【大工程】治黄、疏漕、缮边墙——每期耗钱粮民夫，一季只可拨工一次。功成之后岁岁有余泽；工部堂官才高者可核减工料。'
const BURDEN = '兴大役者，国之大事——钱粮民夫所费不赀，而功成则利在千秋。一季只可拨工一次，量力而行。'
/** of the provincial wonders alone */
const HONOUR = '（费巨工浩，功成则岁岁有余泽——落成之日，一省缙绅与有荣焉：士绅观感+2）'
const GROUPS = { '大 工 程': undefined, '奇观 · 万世之观': 1 }

export function showWorks(key?: string): void {
  if (key === 'ling' || (key && isWork(key))) chosen = key as Chosen
  const groups = Object.entries(GROUPS).map(([title, wonder]) => [title, inOrder(WORKS.filter((work) => workOf(work).wonder === wonder))] as const)
  chosen ??= groups[0]![1][0]!
  const page = chosen === 'ling' ? mausoleumPage() : workPage(chosen)
  modal({
    kind: 'works',
    title: '工 部<small> · 大 工 程</small>',
    size: 'wide',
    look: 'works',
    refresh: showWorks,
    lit: chosen === 'ling' ? CAPITAL : workOf(chosen).prov,
    speaker: html`<nav class="kin gallery">${groups.map(([title, works]) => html`<h4>${title}</h4><div>${works.map(workCard)}</div>`)}
      <h4>皇 陵 营 建</h4><div>${mausoleumCard()}</div></nav>
      <header class="view">${page.picture}<p><b>${page.name}</b><span>${page.state}</span></p></header>`,
    body: html`${guideOnce('works', LESSON, chosen)}${page.body}`,
    acts: page.acts,
  })
}

/** Under way, to be begun, complete. */
function inOrder(works: WorkKey[]): WorkKey[] {
  const rank = (key: WorkKey): number => (isComplete(key) ? 2 : stagesDone(key) || spentOn(key) ? 0 : 1)
  return [0, 1, 2].flatMap((wanted) => works.filter((key) => rank(key) === wanted))
}

// ---- the gallery

function card(key: Chosen, name: string, state: string, picture: Markup, look: string): Markup {
  return html`<button class="${look}" aria-pressed="${String(key === chosen)}" ${on('showWorks', key)}>${picture}<span>${name}<small>${state}</small></span></button>`
}
function workCard(key: WorkKey): Markup {
  const work = workOf(key)
  const begun = stagesDone(key) > 0 || spentOn(key) > 0
  const fails = isComplete(key) && !workAlive(key)
  return card(key, work.name, inShort(key), pictureOf(work), fails ? 'woes' : begun ? '' : 'waits')
}
function inShort(key: WorkKey): string {
  if (isComplete(key)) return workAlive(key) ? '已告竣' : '余泽已辍'
  const done = stagesDone(key)
  const spent = spentOn(key)
  if (!done && !spent) return '未开工'
  return `第${done + 1}期 · ${spent ? `${spent}/${_workDur(key)} 季` : '未开工'}`
}

/** A work without a picture of its own shows its place on the map. */
function pictureOf({ picture, at }: Pick<GrandWork, 'picture' | 'at'>): Markup {
  if (picture) return html`<img src="assets/illu/${picture}.webp" alt="" loading="lazy">`
  const { x, y, width, height } = MAP_IMG_BOX
  const [east = 0, south = 0] = at ?? []
  return html`<i class="here" style="--x:${(east - x) / width};--y:${(south - y) / height}"><img src="${MAP_IMG}" alt="" loading="lazy"></i>`
}

// ---- the chosen work

interface Page {
  name: string
  state: string
  picture: Markup
  body: Markup
  acts?: Markup
}

function workPage(key: WorkKey): Page {
  const work = workOf(key)
  const { name, wonder, stages, desc } = work
  const done = stagesDone(key)
  const spent = spentOn(key)
  const progress = spent ? `工期 ${spent}/${_workDur(key)} 季` : '未开工'
  return {
    name: `${wonder ? '✦ ' : ''}${name}`,
    state: isComplete(key) ? '—— 已告竣 ——' : `第${done + 1}期 / 共${stages.length}期 · ${progress}`,
    picture: pictureOf(work),
    body: html`<ol class="stages">${stages.map((stage, i) => shownStage(key, stage, i))}</ol>
      ${isComplete(key) && standing(key)}<p class="read">${isComplete(key) ? work.ending : desc.split('功成：')[0]}</p>
      ${!isComplete(key) && html`${promise(key)}<p class="note">${work.prov ? HONOUR : BURDEN}</p>`}`,
    acts: isComplete(key) ? deedsOnComplete(key) : deedsOnBuilding(key),
  }
}

function shownStage(key: WorkKey, stage: string, i: number): Markup {
  const done = stagesDone(key)
  const spent = i === done ? spentOn(key) : 0
  const look = i < done ? 'done' : spent ? 'now' : ''
  return html`<li class="${look}" style="--v:${(100 * spent) / _workDur(key)}%">${stage}</li>`
}

function promise(key: WorkKey): Markup {
  const after = WORK_TICKS[key]?.txt
  return html`<p class="entry">功成：皇威+3、民心+2；${completionOf(key)}${after && html`<br><b>功成之后：${after}</b>`}</p>
    ${key === 'bianqiang' && html`<p class="entry">${S.flags.wallRuin && html`<b class="down">前功已圮，须从头缮治。</b>`}墙成之后，岁修每季${WALL_UPKEEP}万；两季无帑，尽弃前功。</p>`}`
}

/** How a finished work fares. */
function standing(key: WorkKey): Markup {
  const { flags } = S
  if (workAlive(key)) {
    const { txt, fee } = WORK_TICKS[key] ?? { txt: '边墙完固，塌口都已补上', fee: WALL_UPKEEP }
    return html`<p class="entry up"><b>余泽在世：${txt} · 季修缮-${fee}万</b></p>`
  }
  const reasons = [
    !flags[`wonderLost_${key}`] && !!whyLost(key) && '其地陷于敌手——余泽暂辍，收复自续。',
    flags[`wonderLost_${key}`] && '殿塔沦于敌手，余泽尽辍——收复省城，方可言修复。',
    flags[`wonderHurt_${key}`] && !flags[`wonderLost_${key}`] && '兵燹之后，殿塔有损——余泽暂辍。',
    flags[`wonderDecayed_${key}`] && '年久失修——余泽尽辍（拨帑大修可复）',
    flags[`workNoPay_${key}`] && '已停缴修缮——余泽辍（复缴即续）',
  ].filter(Boolean)
  return html`${(reasons.length ? reasons : ['余泽暂辍']).map((reason) => html`<p class="entry down"><b>${reason}</b></p>`)}`
}

// ---- what can be done with it

const deed = (does: Markup, name: string, hint: string, whyNot: string | false = false, look = ''): Markup =>
  html`<button class="btn told ${look}" ${does} ${barred(whyNot || '')}>${name}<small>${hint}${whyNot && html`<br>${whyNot}`}</small></button>`
function deedsOnBuilding(key: WorkKey): Markup {
  if (spentOn(key)) {
    const hint = `${shownPrice(halfPrice(key))} · 半价添丁添料 · 工期再进一季 · 彼省骚动+2（每季一催）`
    return deed(on('workRush', key), '催工', hint, whyNotRushed(key), 'main')
  }
  const saved = hasAbleMinister() ? ' · 工部核减工料85折' : ''
  const hint = `${shownPrice(grantPrice(key))} · 民夫${workOf(key).minfu}万（${regionOf(key)}骚动） · 精力-4${saved} · 骚动+3、民心-1`
  return deed(on('workAdvance', key), '拨工营建', hint, whyNotGranted(key), 'main')
}

function deedsOnComplete(key: WorkKey): Markup | undefined {
  const { flags } = S
  const stopped = !!flags[`workNoPay_${key}`]
  const deeds = [
    hasUpkeep(key) && stopped && deed(on('workTogglePay', key), '复缴修缮', '恢复每季修缮，余泽复续'),
    hasUpkeep(key) && workAlive(key) && deed(on('workTogglePay', key), '停缴修缮', '每季不再支修缮之费——余泽亦辍（省钱之法，饮鸩止渴）'),
    flags[`wonderDecayed_${key}`] &&
      deed(on('workRefurbish', key), '拨帑大修', `${shownPrice(refurbishPrice(key))}——栋宇一新，余泽复续`, whyNotRefurbished(key), 'main'),
    flags[`wonderHurt_${key}`] &&
      !flags[`wonderLost_${key}`] &&
      deed(on('workRepair', key), '重修殿塔', `${shownPrice(halfPrice(key))} · 毕其工则余泽复续`, whyNotRepaired(key), 'main'),
  ].filter(Boolean) as Markup[]
  return deeds.length ? html`${deeds}` : undefined
}

// ---- the mausoleum

const TOMBS = { at: [1010, 340] as const }
const tombName = ({ name }: Mausoleum): string => name || nextName()

function mausoleumCard(): Markup {
  const ling = lingOf()
  const state = { none: '未开工', building: `营建中 · ${ling.progress}/100`, paused: `已停工 · ${ling.progress}/100`, done: '已告竣' }[ling.state]
  return card('ling', tombName(ling), state, pictureOf(TOMBS), ling.state === 'paused' ? 'woes' : ling.state === 'none' ? 'waits' : '')
}
function mausoleumPage(): Page {
  const ling = lingOf()
  return {
    name: tombName(ling),
    state: ling.progress ? `${ling.progress}/100` : '',
    picture: pictureOf(TOMBS),
    body: html`<p class="read">${rich(lingStatus(ling))}</p><p class="note">（万年吉地——给自己，身后之典）</p>`,
    acts: lingDeed(ling),
  }
}
function lingStatus(ling: Mausoleum): string {
  const { state, progress, pausedN } = ling
  if (state === 'done') return '已告竣——万世吉地，身后有归'
  if (state === 'none') return '未开工——身后无归，非人主之体'
  if (state === 'building') return `营建中——进度 <b>${progress}/100</b>，每季拨太仓 ${lingCost()} 万、民夫 2.5 万`
  const woe = isAbandoned(ling) ? '陵工烂尾，工匠星散（复工先补损）' : pausedN === 2 ? '雨潦侵工，进度已损半成' : '工部上疏催促，清议微讥'
  return `已停工${pausedN ? ` ${pausedN} 季` : '（本季辍工）'}——${woe}`
}
function lingDeed(ling: Mausoleum): Markup | undefined {
  const begin = `为自己营建皇陵——每季太仓 ${lingCost()} 万 · 民夫 2.5 万，约十季告竣 · 精力-2（钱人花费甚巨，量力而行）`
  if (ling.state === 'none') return deed(on('lingBuild'), '营建万年吉地', begin, whyNotBuilt(), 'main')
  if (ling.state === 'building') return deed(on('lingPause'), '停工', '候旨复工，工部催促（文官-1）；连停两季进度损半成、三季以上烂尾', whyHillLost())
  if (ling.state === 'paused')
    return deed(on('lingResume'), '复工营建', `继续拨工${isAbandoned(ling) ? '——烂尾须先补损（进度再损一成）' : ''}`, whyHillLost(), 'main')
  return undefined
}
