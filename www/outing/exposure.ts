import { stampNow } from '../core/calendar'
import { chance } from '../core/random'
import { S } from '../core/state'
import type { StreetEvent } from './form'
import { renewTrips } from './memory'

// Whom everybody knows, somebody recognises.

const FAMOUS = 70
/** No trip is left, whatever a video gives back. */
const NO_MORE = 99

/** At most once a quarter, and by day: in the dark a bearing is not seen. */
export function meetsOldMan(): boolean {
  if (S.mifu.know < FAMOUS || S.mifu.exposedQ === stampNow() || !chance(0.16)) return false
  S.mifu.exposedQ = stampNow()
  return true
}
export const hasAdmitted = (): boolean => S.mifu.used >= NO_MORE && S.mifu.q === stampNow()

export const EXPOSED: StreetEvent = {
  id: 'expose',
  zone: [],
  know: 0,
  again: true,
  text: '摊子边有位白胡子老人，挑着一把韭菜，忽然不挑了。他在鸿胪寺当过差，前朝大驾出城，他跪在御道边上，抬过一回头。\n拐杖倒在地上，他没有去捡。「这、这个走法……」他说。旁边已经有人转过脸来。',
  choices: [
    {
      t: '扶住他，低声道：「老人家，认错人了。」',
      hint: '矢口否认，将信将疑',
      fx: { know: -12 },
      say: '老人连声说是，人老了，眼也老了。他拄着拐杖走开，几步一回头，韭菜忘在摊上。\n从那日起，街上压低了声音说：朱老五，只怕不是做买卖的。',
    },
    {
      t: '「老人家好眼力。」',
      hint: '默认了，本季微服即止；言官必有后话',
      fx: { people: 3, authority: 1 },
      also: () => {
        renewTrips()
        S.mifu.used = NO_MORE
        S.flags._mifuExposed = stampNow()
        return '本季微服即止。'
      },
      say: '老人喊出了那两个字。半条街矮了下去，后头的人看不见，问前头跪的是谁，没有人敢抬手指。\n随从架着你往回走。今夜，都察院有几盏灯是不会熄的了。',
    },
  ],
}
