import { shared } from './heard'

// What is said in many debates. The texts of a list take turns wherever they are heard, so none follows itself closely.

/** by the herald, when a topic is heard in a debate about something else; the debate's own opening follows */
export const UNDER = shared('under', [
  '奉旨议「{topic}」，该管衙门并上一本：',
  '「{topic}」卷内夹有一疏，例当先读：',
  '原题「{topic}」。同日到案的还有一本：',
  '「{topic}」待议。班中有请先奏者：',
  '议「{topic}」，部臣以为病根另有一处：',
  '「{topic}」一题，事同源者尚有一本：',
  '为「{topic}」集议。先呈旁证一疏：',
  '「{topic}」案未及发，有司请并议一事：',
])

/** by the herald, when the emperor goes straight to the ruling */
export const RULING = shared('ruling', [
  '圣意已决，诸臣止议，恭候圣裁。',
  '止辩。各归班次，听旨。',
  '诸臣所陈，御前已悉。退后一步，候旨。',
  '议止于此。掌印捧匣近前。',
  '净鞭一响，班中肃静。恭候朱批。',
  '两造之言，史官记讫。请旨。',
  '日影已过丹墀第三级。议罢，候裁。',
  '圣躬已起，诸臣俯首。请旨定夺。',
])

/** by the eunuch, when a matter is put aside */
export const ASIDE = shared('aside', [
  '旨下：知道了。（把本子放进最底下那一格）',
  '旨下：知道了。散班后也不必来问奴婢。',
  '旨下：此本暂留。（压在一摞的当中，不上不下）',
  '旨下：另候时日。是哪一日，没有说。',
  '旨下：知道了。（合上本子，没有夹签）',
  '旨下：且放着。诸位不必再催。',
  '旨下：知道了。（等了等，没有下文）',
  '旨下：今日不议。（把案上的灯芯剪短了一截）',
])

/** by B, before A drags his past into the light */
export const TAUNTS = shared('taunts', [
  '论公事，臣说不过{A}。论私事，{A}敢不敢说？',
  '{A}今日嗓门这样大，是替谁喊的？',
  '臣说一句，{A}回三句。陛下不如让他一个人吵。',
  '{A}这几句话，臣在别处听过，一个字也没有换。',
  '{A}说臣有私心。臣倒要听听，他自己的放在哪里。',
  '臣忍了半日。（捋起袖子，又放下来）{A}请说，接着说。',
  '要吵便吵。臣只怕{A}吵到一半，忘了自己站在哪边。',
  '（背过身去）这样的话，臣不同{A}当面说。',
])
