import { eraTextYear } from '../../core/calendar'
import { guard } from '../../core/guard'
import { html } from '../../core/markup'
import { ops } from '../../core/ops'
import { type Answer, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { crownPrince } from '../../family/children/house'
import { hisPark } from '../../family/succession/retired'
import { confirmAbdicate, confirmAbdicateTaishang, whyNoSuccessor } from './handing-over'
import { restored } from './outcome'

// The question whether to go. Late in a long reign history asks it by itself.

/** `failed`: the throne should have passed on, and did not. */
function abdication(late: number, failed: number): Scene | undefined {
  if (S.dead) return
  return {
    tag: '国本',
    title: late ? '春秋已高 · 宜定国本' : '禅 位 传 国',
    picture: 'dachao',
    body: html`${!!failed && html`<p class="read down">传位之诏未能行下，江山一切如旧，陛下仍在御座。可再下一诏，或择本局收束之路。</p>`}
      <p class="read">${late ? '在位已久。若再不问传位，史官将书「恋栈」——请抉择本局收束之路。' : '禅位非败亡，乃本局收束：结算天赋、点亮结局图鉴，然后可开新局。'}</p>
      <p class="read">拟定继承人：<b>${heirNamed()}</b></p>
      <p class="note">当前：${eraTextYear(S.year)} · 年龄${S.age}${restored() && ' · 已成中兴'}</p>`,
    answers: [...ways(), late ? stay : back],
  }
}

function ways(): Answer[] {
  const returned = S.flags.taishang?.name
  return [
    { t: '禅位归政', hint: `${restored() ? '中兴之主功成身退' : '传位储君，退养大内'} · 本局结束`, also: () => confirmAbdicate(true) },
    {
      t: '禅位而继 · 江山续玩',
      hint: '传位储君、新君登基——本局不收束，架空之局自此启',
      why: whyNoSuccessor(),
      also: () => confirmAbdicate(true, true),
    },
    ...(returned
      ? [
          {
            t: '还政太上皇 · 大统归一',
            hint: `二世叩阙奉玺、${hisPark()}之君再御大宝——本局续行不盖棺（皇威+10 · 党争+8 · 文官-3）`,
            also: confirmAbdicateTaishang,
          },
        ]
      : []),
    ...(restored() ? [] : [{ t: '守成传位', hint: '未尽复辽左亦传国 · 得守成结局', also: () => confirmAbdicate(false) }]),
  ]
}
const back: Answer = { t: '再理朝政', closing: true }
const stay: Answer = {
  t: '暂且勉力再朝',
  hint: '可推迟，但请尽快禅位',
  closing: true,
  also() {
    S.flags.abdicateForceShown = 1
  },
  said: '再拖数载，龙体恐不堪——请早定禅位。',
  ms: 4000,
}

function heirNamed(): string {
  const { heir } = ops.successionState()
  if (!heir) return '储君（由内阁奉迎）'
  if (S.flags.taiziNJ && guard('regent', () => ops._njWho?.())?.id === heir.id) return `太子${heir.name}（南京监国）`
  return `${heir.name}（${crownPrince() ? '皇太子' : '皇嗣·未册太子'}）`
}

/** The father who gave the throne away sits on it again. */
/** A son is the heir again; a brother has only his palace. */
function whereHeGoes(name: string): string {
  const { taizi } = S.flags
  if (!taizi) return `${name}退居藩邸。`
  const brothers = S.princes.some(({ dead, id, fatherId }) => !dead && id !== taizi && fatherId !== taizi)
  return `${name}仍回东宫${brothers ? '，诸弟随归皇嗣册' : ''}。`
}
function throneReturned(name: string, era: string, son = ''): Scene {
  return {
    tag: `${hisPark()} · 还政`,
    title: '二世禅还 · 太上皇再临',
    body: html`<p class="read">你捧着玺走到${hisPark()}，${name}${era && `（${era}旧君）`}正在喂鱼。他把手里的食撒完，才伸手接过去，掂了掂，说：还是这么沉。</p>
      <p class="read">百官在桥那头跪了一片。朝中又要重新记一遍，谁是谁的人。${!!son && whereHeGoes(son)}（皇威+10 · 党争+8 · 文官-3）</p>`,
    answers: [{ t: '恭请太上皇御极' }],
  }
}

scenes({ abdication, throneReturned })
