import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { html } from '../../../core/markup'
import { type Call, call, later, ops, type Plain } from '../../../core/ops'
import type { Filled, MemorialRequest } from '../../../core/shell/decision'
import { tip } from '../../../core/shell/notice'
import { ask, withdraw } from '../../../core/shell/questions'
import { closeModal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'
import { moveLoyalty } from '../../../officials/register/hearts'
import { freeOfficial, isFree } from '../../../officials/register/out-of-office'
import { officialPick } from '../../../officials/roster/picker'

// A lucky sign for a watched video: one of seven blessings, most of them for this quarter. Once drawn it is a question
// above the report, and waits until it has been answered.

interface Blessing {
  title: string
  hint: string
  /** what it blesses does not exist yet */
  whyNot?: () => string | false
  take: () => void
  /** the end of the notice */
  said: string
}
type Mark = '_buff_fysh' | '_buff_hehd' | '_buff_hyhq' | '_buff_gfqs'
const thisQuarter = (mark: Mark) => (): void => {
  S.flags[mark] = stampNow()
}

const BLESSINGS: Readonly<Record<string, Blessing>> = {
  fysh: {
    title: '风调雨顺',
    hint: '本季四境无灾——天公作美，灾异不兴',
    take: thisQuarter('_buff_fysh'),
    said: '——本季四境无灾，灾异不兴（即时生效）。',
  },
  ztrh: {
    title: '政通人和',
    hint: '党争烈度 -8（即时）——百僚暂时敛手，门户之争稍歇',
    take: () => change({ partyHeat: -8 }),
    said: '——百僚敛手，门户稍歇（党争烈度-8，即时生效）。',
  },
  hehd: {
    title: '皇恩浩荡',
    hint: '本季抄家、锁拿不伤文官好感——雷霆雨露，皆曰君恩',
    whyNot: () => !ops.seizureBlock && '抄家之令尚不得行，此祯无处可应——请另择一祯。',
    take: thisQuarter('_buff_hehd'),
    said: '——本季抄拿之事，外廷不怨（文官不损，即时生效）。',
  },
  hyhq: {
    title: '海晏河清',
    hint: '本季市舶海课 +30%——番舶风顺，关津日进斗金',
    whyNot: () => S.seaOpen < 2 && '海禁未开，市舶无课可增，此祯无处可应——请另择一祯。',
    take: thisQuarter('_buff_hyhq'),
    said: '——本季市舶之利加三成（即时生效）。',
  },
  gfqs: {
    title: '躬逢其盛',
    hint: '本季皇庄、皇店之盈利翻倍——商海逢春，股本生息',
    whyNot: () => !ops.settleHuangdian && '皇店尚未开张，此祯无处可应——请另择一祯。',
    take: thisQuarter('_buff_gfqs'),
    said: '——本季皇庄皇店之盈，利市双倍（即时生效）。',
  },
  sanqi: {
    title: '三祈同馨',
    hint: '皇威+3 · 士绅+3 · 民心+3——一日三祈，天地人皆和',
    take: () => change({ authority: 3, gentry: 3, people: 3 }),
    said: '——祈天、祈地、祈民：皇威+3 · 士绅+3 · 民心+3（即时生效）。',
  },
}

function luckySign(): Filled {
  const blessings = Object.entries(BLESSINGS).map(([key, { title, hint, whyNot }]) => ({
    t: title,
    hint,
    dis: whyNot?.() || '',
    act: call('takeBlessing', key),
  }))
  return {
    body: html`<p>片花之间，灵签入手——<b>七祯择一</b>，皆一季之祥，过期自敛：</p>`,
    choices: [
      ...blessings,
      {
        t: '衣锦还乡',
        hint: '择一位大臣，忠诚 +10——御赐宫花一对，君臣之谊重于金石',
        dis: S.officials.some(isFree) ? '' : '朝班无人可赐。',
        act: call('honourOne'),
      },
      { t: '收起不用', hint: '签留箧中——本季已过，不候来年', act: call('putSignAway') },
    ],
  }
}
const SIGN: Call = call('showMemorial', {
  tag: '灵签',
  title: '灵签一道 · 七祯择一',
  fill: call('luckySign'),
  must: '灵签在手——请择一祯，或点「收起不用」。',
} satisfies MemorialRequest as unknown as Plain)

function takeBlessing(key: string): void {
  const blessing = BLESSINGS[key]
  if (!blessing) return
  blessing.take()
  S.log.push(`灵签「${blessing.title}」`)
  tip(`灵签曰：<b>${blessing.title}</b>${blessing.said}`, 4200)
}
const putSignAway = (): void => tip('灵签收入箧中——此签自敛。')

// ---- one official is honoured; until he is chosen the sign waits beneath

function honourOne(): void {
  ask(SIGN)
  ask(call('honourWhom'))
}
const honourWhom = (): void =>
  officialPick({
    title: '灵签「衣锦还乡」 · 赐谁',
    desc: '御赐宫花一对、锦缎四端——受赐之臣，忠诚 +10。（择忠薄者赐之，正补上心）',
    list: () => S.officials.filter(isFree),
    onPick: honour,
    back: closeModal,
  })
function honour(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  moveLoyalty(official, 10)
  S.log.push(`灵签「衣锦还乡」赐${official.name}`)
  tip(`御赐宫花锦缎，中使赍至府第——${official.name} 率阖门望阙叩谢：「臣虽肝脑涂地，不足以报！」（其忠+10）`, 4800)
  withdraw(SIGN)
  closeModal()
  clamp()
  ops.save?.()
}

const videos = rewards({
  watchAdLingqian: {
    slot: '灵签一道 · 季之祯祥',
    unwatched: '片花未观毕，灵签散了。',
    whyNot: () => S.flags._lqQ === stampNow() && '本季灵签已求过——一季一签，莫要贪多。',
    grant() {
      S.flags._lqQ = stampNow()
      ask(SIGN)
    },
  },
})

const kept = { luckySign, takeBlessing, honourOne, honourWhom, putSignAway }
later(kept)
type Kept = typeof kept
type Videos = typeof videos
declare module '../../../core/ops' {
  interface Ops extends Kept, Videos {}
}
declare module '../../../core/state' {
  interface Flags {
    /** the quarter whose sign has been drawn */
    _lqQ: QuarterStamp
    /** the quarter in which seizures anger no civil official, sea trade brings three tenths more, and imperial shops twice
     * their gain */
    _buff_hehd: QuarterStamp
    _buff_hyhq: QuarterStamp
    _buff_gfqs: QuarterStamp
  }
}
