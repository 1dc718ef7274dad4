import { lostLands } from '../../core/reign/lands'
import './examinations.css'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { html, type Markup, on } from '../../core/markup'
import { call, ops } from '../../core/ops'
import { int, pick } from '../../core/random'
import { type Candidate, KEJU_WU_FIRST, KEJU_WU_POOL, KEJU_WU_YIZHU } from '../../core/reign/examinations'
import { unborne } from '../../core/reign/given-names'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { type Scene, scenes } from '../../core/shell/scene'
import { closeModal, modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { freshId } from './candidates'
import { type Examination, examinationAt, goTo, putOffExamination } from './examination'
import { contestBody } from './texts'

// After every palace examination the soldiers compete, for the garrisons.

const SURNAMES = [...'赵雷戚俞马姜贺祁曹尤侯祖焦蓝狄']
const NAMES = '破敌 振东 镇国 定边 靖远 虎臣 效忠 翼 翀 威 镇 彪 翦 晟 劼 拓 烈 骁 锐 奋 雄 劲 迅 震 毅 捷'.split(' ')
const FIRST_YEAR = 1631
const QUOTA = 10
const QUOTA_IN_WAR = 12
const EACH_TIME = 8

/** what is told of those who come from the ranks */
const SOLDIERS = [
  '膂力过人，弓马娴熟',
  '射完先去拾箭',
  '使一条铁简，简上没有锈',
  '骑术是替人放马练的',
  '左臂有旧箭伤，右手使刀',
  '站过八年墩台，耳朵比眼睛好',
  '押运火药多年，从不近灯',
  '没有鞍的马也骑得稳',
  '点名时应得最响，别的话不多',
  '夜里走惯了，白日反倒认不得路',
  '石锁举过顶，放下时没有声',
  '马惊了，别人追马，他等在路口',
  '问他杀过几人，答：没有回头数',
  '弓是自己做的，弦是换来的',
  '背得出三十里内每一口井',
  '守过一座没有门的堡',
  '替同袍带信，十一封都送到了',
  '话少，鼓响时嗓门大',
  '脱靴过河，上岸先倒别人靴里的水',
  '摔下马三次，三次都还握着缰',
  '箭袋里有一支留着不射',
  '下雨天先收弓，后收自己',
  '会修鼓，也会擂',
  '在冰上走过马',
  '同队五人，只有他肯走末一个',
  '左手使枪，占过不少便宜',
  '认得每一种马蹄印',
  '饿过七日，分饭最公道',
  '挨过冷箭，从此走路不说话',
  '名字是教头取的',
]
export function showWuju(exam: Examination): void {
  const taken = new Set(S.officials.map(({ name }) => name))
  const mayCome = ({ n }: Pick<Candidate, 'n'>): boolean => !taken.has(n)
  const isFirst = exam.year === FIRST_YEAR
  const wus = (isFirst ? KEJU_WU_FIRST : inTurn(exam.year)).filter(mayCome)
  for (const { n } of wus) taken.add(n)
  const quota = atWar() ? QUOTA_IN_WAR : QUOTA
  for (let i = 0; i < 200 && wus.length < quota; i++) {
    const called = pick(unborne(NAMES, [...S.officials, ...wus.map(({ n }) => ({ name: n }))])) // the last free ones do not fill a board
    const soldier = { n: pick(SURNAMES) + called, ab: int(58, 79) }
    if (!mayCome(soldier) || wus.some(({ n }) => n.endsWith(called))) continue // no board has three of one name
    taken.add(soldier.n)
    wus.push({ ...soldier, t: `${afresh('行伍', SOLDIERS)}——边军行伍出身` }) // whoever does not come has no story told
  }
  Object.assign(exam, { wus, refused: [] })
  if (isFirst && mayCome(KEJU_WU_YIZHU)) exam.extra = KEJU_WU_YIZHU
  goTo('board')
}
function inTurn(year: number): Candidate[] {
  if (southernScenario()) return [] // by 1645 they are all dead, or serve the enemy
  const start = Math.max(0, Math.floor((year - FIRST_YEAR) / 3)) * EACH_TIME
  return Array.from({ length: EACH_TIME }, (_, i) => KEJU_WU_POOL[(start + i) % KEJU_WU_POOL.length]!)
}
const atWar = (): boolean => !!S.expedition || !!S.expedition2 || lostLands().length > 0

/** Three scores for show: the same man always has the same. */
function scoresOf({ n, ab }: Candidate): string {
  let hash = 0
  for (let i = 0; i < n.length; i++) hash = (hash * 31 + n.charCodeAt(i)) % 997
  const score = (value: number): number => Math.min(99, Math.round(value))
  const riding = score(ab + (hash % 13) - 6)
  const lifting = score(ab + ((hash >> 3) % 13) - 6)
  const essay = score(ab * 0.82 + ((hash >> 5) % 17))
  return `弓马${riding} · 刀石${lifting} · 策论${essay}`
}

// ---- the board

function board(): Scene | undefined {
  const exam = examinationAt('board')
  if (!exam) return
  const { name, wus, extra } = exam
  const isFirst = wus.some(({ n }) => n === KEJU_WU_FIRST[0]!.n)
  const rows = wus.map((soldier) => `<p class="entry">◆ <b>${nameOf({ name: soldier.n })}</b>——${soldier.t}（${scoresOf(soldier)}）</p>`)
  return {
    tag: '兵部 · 武举',
    title: `${isFirst ? '首开武殿试' : `${name}科武举`} · 较艺校场`,
    picture: 'shishi',
    body: contestBody(exam, isFirst, wus.length > QUOTA) + rows.join(''),
    closed: call('putOffExamination'),
    answers: [
      { t: '俱收录，授守备衔候用', hint: `${wus.length} 员将入朝班（军门），可简拔外放`, also: () => wujuAdmit(exam, wus) },
      { t: '传胪点将 · 御校场亲择', hint: '逐一亲阅：点中者收录，其余遣还乡里', also: () => goTo('drill') },
      ...(extra
        ? [
            {
              t: '复阅落卷，毋使遗才',
              hint: `国库-3万——榜上诸人俱收，更拔落第者${extra.n}，军心+2`,
              why: S.treasury < 3 && '国库不足 3 万两。',
              change: { treasury: -3, army: 2 },
              also: () => wujuAdmit(exam, [...wus, extra]),
            },
          ]
        : []),
      { t: '武途冗滥，今岁且罢', hint: '省费，军心-1', change: { army: -1 }, also: endExamination },
    ],
  }
}
const endExamination = (): void => {
  delete S.keju
}

function wujuAdmit({ name, year }: Examination, soldiers: readonly Candidate[]): void {
  const era = S.eraName || (southernScenario() ? '' : '崇祯')
  for (const [i, { n, ab, t, l, g }] of soldiers.entries()) {
    const official: OfficialRecord = {
      id: freshId(`wj${year}_${i}`),
      name: n,
      pos: `${name}科武进士·守备`,
      faction: '军门',
      persona: 'able',
      ability: ab,
      loyalty: l ?? 60 + ((ab * 5) % 25),
      graft: g ?? (ab * 11) % 25,
      trait: t,
      pin: 5,
      milRank: 2,
      rank: '守备',
      merit: 8,
      born: S.year - int(24, 35),
      bio: `${n}，${era}${name}科武进士出身，授守备衔候用。${t}——将也者，国之爪牙，其才其忠，战阵上见。`,
    }
    _bornAssign(official, 'wu')
    ops._assignWuTemper?.(official)
    S.officials.push(official)
  }
  S.log.push(`${name}科武举收录 ${soldiers.length} 人`)
  endExamination()
  const names = soldiers.map(({ n }) => nameOf({ name: n })).join('、')
  tip(`武进士 ${names} 已授守备衔，列【官员】候用。可于【官员·阙员速补】点「武职铨补」填总兵、守备之缺，或【官员·官员调度】外放。`, 4800)
}

// ---- the drill ground: he looks at each of them himself

export function showWujuPick(): void {
  const exam = examinationAt('drill')
  if (!exam) return
  const { name, wus, refused } = exam
  const taken = wus.length - refused.length
  modal({
    kind: 'examination',
    owner: 'drill',
    title: `传胪点将<small> · ${name}科武举</small>`,
    size: 'wide',
    look: 'flanked exam',
    dismiss: putOffExamination,
    closing: '收起卷册，改日再续',
    head: html`<p class="note">逐一较艺。<b>红点者授守备，余者遣还乡里</b>——点名即改。</p>`,
    body: html`<ul class="takes soldiers">${wus.map((soldier) => row(soldier, !refused.includes(soldier.n)))}</ul>`,
    acts: html`<button class="btn" ${on('wujuPickBack')}>再思之</button>
      <button class="btn main" ${on('wujuPickDo')}>收录所选，授守备衔<small>${taken ? `收 ${taken} 员${refused.length ? `，遣还 ${refused.length} 员` : ''}` : '一员不收：军心-1'}</small></button>`,
  })
}
const row = (soldier: Candidate, isTaken: boolean): Markup =>
  html`<li><button role="checkbox" aria-checked="${String(isTaken)}" ${on('wujuPickTog', soldier.n)}><span><strong>${soldier.n}</strong> ${scoresOf(soldier)}</span><small>${soldier.t}</small></button></li>`

export function wujuPickTog(name: string): void {
  const exam = examinationAt('drill')
  if (!exam?.wus.some(({ n }) => n === name)) return
  exam.refused = exam.refused.includes(name) ? exam.refused.filter((other) => other !== name) : [...exam.refused, name]
}
export function wujuPickBack(): void {
  closeModal()
  goTo('board')
}
export function wujuPickDo(): void {
  const exam = examinationAt('drill')
  if (!exam) return
  const taken = exam.wus.filter(({ n }) => !exam.refused.includes(n))
  closeModal()
  if (taken.length) wujuAdmit(exam, taken)
  else {
    change({ army: -1 })
    S.log.push(`${exam.name}科武举一榜尽黜`)
    endExamination()
    tip('一榜尽黜——四方骁勇怏怏而归，边军闻之竦然（军心-1）。', 4200)
  }
  clamp()
  ops.save?.()
}

scenes({ 'military-examination': board })
