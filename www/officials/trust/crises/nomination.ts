import { chance, pick } from '../../../core/random'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { courtShift } from '../trust'

// A high post stands empty, and nobody will take it.

const POSTS = ['总督', '经略', '巡抚', '赈灾钦差']

export function jcTuiyan(): void {
  const { partyHeat, authority } = S
  if (partyHeat < 62 || authority > 58) return
  if (chance(0.16 + (partyHeat - 62) / 300 + (58 - authority) / 400)) raise('nobody-nominated', pick(POSTS))
}

function nobodyNominated(post: string): Scene {
  return {
    tag: '铨政 · 风波',
    title: '廷推无人',
    body: `${post}一缺，推了三日。\n头一日推出一人，次日便有人记起他丁忧时吃过一回肉。第二日推出的那位，当晚从马上摔下来，摔断的是右手，签不得名。第三日众人公推了一位没有到场的。\n阁臣叩首：「不是无人可推，是推谁，谁便当作有人要害他。」廊下有个老主事低声算过：万历末年也是这样，一个缺空了两年，到任那天，前任的行李还在后堂。`,
    answers: [
      {
        t: '严旨责成吏部，克期复命',
        hint: '皇威-2、党争-4、君臣相疑+3——雷霆之下，缺得以补，然诸臣益自危',
        change: { authority: -2, partyHeat: -4 },
        also: () => courtShift(-3),
        log: '廷推风波：严旨责成',
        said: `限三日，${post}推出来了——谢恩时他把家信先写好了。皇威-2，党争-4，君臣相疑+3。`,
        ms: 4200,
      },
      {
        t: '温谕勉勖，许以「任事者不苛求小过」',
        hint: '君臣+3、党争+2——以德化之，然缺口仍须旬日',
        change: { partyHeat: 2 },
        also: () => courtShift(3),
        log: '廷推风波：温谕勉勖',
        said: '手谕传抄出去，「不苛求小过」五字，有人抄了两遍。旬日后缺乃得补。君臣+3，党争+2。',
        ms: 4200,
      },
      {
        t: '冷置不问——看他们推到几时',
        hint: '党争+5、君臣相疑+2——缺悬一季，政事壅滞',
        change: { partyHeat: 5 },
        also: () => courtShift(-2),
        log: '廷推风波：冷置不问',
        said: '那一季，公文都送到空衙门里去。党争+5，君臣相疑+2。',
        ms: 3600,
      },
    ],
  }
}
scenes({ 'nobody-nominated': nobodyNominated })
