// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the engine fills them when the line is spoken
import type { Lines } from '.'

// A word kept or broken, and what comes back to him years later. Everybody speaks alike here.
// The two counts do not say what was done to him: a line may name a prison only as other people's.

export const promise_kept: Lines = {
  any: [
    '【灯下，${name}对家人说】那句话，我当陛下是随口一讲。明早去把当掉的端砚赎回来。',
    '【廊下，${name}对同僚低声说】我赌陛下会忘，输你一顿酒。走，这顿我请得痛快。',
    '【茶棚里，${name}对邻座说】历书上我圈了个日子，预备到那天死心。如今不用翻了。',
  ],
}
export const promise_broken: Lines = {
  any: [
    '【廊下，${name}对老友说】四季过了。亏得我没跟人提，省得如今还要替陛下圆。',
    '【家中，${name}对来道贺的客人说】礼请带回去罢。帖子，是我下早了。',
    '【酒肆里，${name}对掌柜说】账再欠一季。原说这时候，该有喜事的。',
    '【镜前，${name}对理冠的仆人说】新做的带子拆了罢。旧的，还能系。',
  ],
}

export const mem_grace: Lines = {
  any: [
    '陛下从前那句好话，臣缝在衣领里。领子换过两回，话没有换。',
    '有人记得出狱那天的日头，有人记得贬所收到的棉衣。臣记得，陛下肯听臣把话说完。',
    '参臣的话，臣听过一箩。陛下替臣挡下几句，臣不问，心里有数。',
    '有一回臣跑掉了鞋，陛下等臣提上了，才开口问话。这一等，臣记到今日。',
  ],
}
export const mem_grudge: Lines = {
  any: [
    '挨过杖的记棍子，坐过牢的记牢饭。臣记的，是那天陛下没有抬头。',
    '臣的膝盖认得这里的砖。别处跪过就忘，这里的，忘不掉。',
    '有人被抄了家产，有人被抹了脸面。臣丢的那样，至今没人送还。',
    '那件事，臣不提。只是往后每逢宣旨，臣总要先摸一摸后背。',
  ],
}
