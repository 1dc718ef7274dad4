import { type QuarterStamp, stampNow } from '../../core/calendar'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { daunt, jinStands } from './later-jin'

// What a watched video does for the frontier and the camps. Only the express has buttons of its own; the others are
// answers, and those say themselves what they give.

// ---- the express: it also stands among the answers to the gazette

export function whyNoExpress(): string {
  if (S.flags.expressAdAt === stampNow()) return '本季加急塘报已观过了。'
  if (inSouth()) return '京师既失，塞上塘报不通。'
  return jinStands() ? '' : '塞上已无入犯之敌——塘报不必加急。'
}
/** The next raid finds the frontier warned. */
export function warnFrontier(): void {
  S.flags.expressAdAt = stampNow()
  S.flags.expressK = 1
  S.log.push('加急塘报，边事得备')
}

const videos = rewards({
  watchAdExpress: {
    slot: '加急塘报 · 先机',
    unwatched: '片花未观毕，塘报仍按常程。',
    whyNot: whyNoExpress,
    grant() {
      daunt(0.03)
      gain(S, 'intel', 2, 150)
      warnFrontier()
      const told = S.flow.report
        ? '入塞之意 -3%、厂卫耳目 +2。还可再观其他片花，或点「知道了」续办朝政。'
        : '边镇得备，敌情尽知：入塞之意 -3%、厂卫耳目 +2。'
      tip(`加急塘报星夜入京——${told}`, 4200)
    },
  },
  watchAdAlarm: { slot: '边警 · 加急勤王令', unwatched: '片花未观毕，勤王令未发。' },
  watchAdMutiny: {
    slot: '哗变加饷 · 内帑济军',
    unwatched: '片花未观毕，赏银未发。',
    iron: true,
    whyNot: () => S.flags._mutinyAdQ === stampNow() && '此番哗变已发过一回赏——营中当知足。',
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which an express came, and that the next raid finds the frontier warned */
    expressAdAt: QuarterStamp
    expressK: 1
    /** the quarter in which a video last paid a mutinous camp */
    _mutinyAdQ: QuarterStamp
  }
}
