import { chance, pick } from '../../../core/random'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { freshPlace } from '../../../core/wordings'
import { courtShift } from '../trust'

// A high post stands empty, and nobody will take it.

const POSTS = ['总督', '经略', '巡抚', '赈灾钦差']

export function jcTuiyan(): void {
  const { partyHeat, authority } = S
  if (partyHeat < 62 || authority > 58) return
  if (chance(0.16 + (partyHeat - 62) / 300 + (58 - authority) / 400)) raise('nobody-nominated', pick(POSTS), freshPlace('廷推无人', REFUSED))
}

const REFUSED = [
  '头一日推出一人，次日便有人记起他丁忧时吃过一回肉。第二日推出的那位，当晚从马上摔下来，摔断的是右手，签不得名。第三日众人公推了一位没有到场的。\n阁臣叩首：「不是无人可推，是推谁，谁便当作有人要害他。」廊下有个老主事低声算过：万历末年也是这样，一个缺空了两年，到任那天，前任的行李还在后堂。',
  '吏部收到荐书二十六封，荐的都是对头。有两家积怨二十年，这一回互相推举，考语一字不差。\n阁臣叩首：「从前争的是谁去，如今争的是谁不去。」散班的时候，二十六个人走得一样快。',
  '头一日，人人都说老母在堂。吏部翻出籍册，有三位的老母，前年已经报过丁忧。第二日，人人改说足疾。\n阁臣叩首：「足疾不假。路在那里，谁也迈不出去。」吏部把印匣捧出来擦了一遍，又捧了回去。',
]
function nobodyNominated(post: string, told = 0): Scene {
  return {
    tag: '铨政 · 风波',
    title: '廷推无人',
    body: REFUSED[told] ? `${post}一缺，推了三日。\n${REFUSED[told]}` : `${post}一缺，推了三日，仍没有人肯去。`,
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
