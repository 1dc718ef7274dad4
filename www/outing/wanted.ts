import { pick } from '../core/random'
import { S } from '../core/state'
import type { StreetEvent } from './form'
import { longestAgo } from './memory'
import type { Return } from './streets/returns'
import { ALL, type Zone } from './zones'

// The prefecture hangs out a face. Who has memorised it may meet it, and what he does then comes back.

interface Outlaw {
  id: string
  name: string
  crime: string
  /** by what he is known */
  face: string
  /** how he is met, in the zone where he hides */
  met: string
  zone: Zone
  /** in 万两 */
  reward: number
}
const OUTLAWS: readonly Outlaw[] = [
  {
    ...{ id: 'w_lyr', name: '柳燕儿', zone: 'tianqiao', reward: 2 },
    crime: '夜入当铺三家，不取一钱，只将借据当街焚毁',
    face: '左眉断作两截',
    met: '他扛着一架梯子，替耍幡的把挂在树上的彩绸够下来。',
  },
  {
    ...{ id: 'w_zk', name: '詹宽', zone: 'badahu', reward: 1 },
    crime: '假传司礼监口信，骗得外官孝敬无数，至今无一人肯来认赃',
    face: '下巴光得像剥了壳的鸡蛋',
    met: '他捏着嗓子学宫里人说话，门口几个小丫头笑得蹲了下去。',
  },
  {
    ...{ id: 'w_hg', name: '何刚', zone: 'zhengyang', reward: 2 },
    crime: '殴毙逼债牙头一名，背负老母出城',
    face: '右手缺一根小指',
    met: '他背上还是那位老太太。老太太指哪个摊子，他便往哪个摊子走。',
  },
  {
    ...{ id: 'w_js', name: '蒋升', zone: 'chaguan', reward: 1 },
    crime: '私刻关防，放饥民船过闸',
    face: '两只耳朵一大一小',
    met: '他拿指甲在桌面上刻着什么。茶博士来添水，他用茶碗盖住了。',
  },
  {
    ...{ id: 'w_jd', name: '贾大', zone: 'jiuguan', reward: 2 },
    crime: '劫饷车一辆，沿途抛撒，拾者皆称未见',
    face: '笑起来缺两颗门牙',
    met: '他在替满桌的人会账，数出来的全是铜钱，一枚一枚，数得很慢。',
  },
  {
    ...{ id: 'w_ys', name: '严三', zone: 'liuli', reward: 2 },
    crime: '以摹本易走国公府古画一匣，府中三年不觉',
    face: '眼角有一点墨，洗不掉的',
    met: '他站在一家铺子门口看画，看了一会儿，摇摇头，又看自己的手。',
  },
]
/** what comes back when he is let go */
const freed = (id: string): string => `haibu:free_${id}`
const outlawOf = (id: string | undefined): Outlaw | undefined => OUTLAWS.find((outlaw) => outlaw.id === id)
const remembered = (): Outlaw | undefined => outlawOf(S.mifu.wanted)
const onPoster = (): Outlaw => outlawOf(S.mifu._wantedPick) ?? OUTLAWS[0]!

const POSTER: StreetEvent = {
  id: 'haibu_post',
  zone: ['shuntian'],
  w: 8,
  again: true,
  when: () => !remembered(),
  text: '照壁上新贴了一张海捕文书，浆糊还往下淌。几个闲汉指着画影说像，说像他们隔壁的，也有说像他们自己的。\n赏格写得比罪名大。',
  choices: [
    {
      t: '上前细看',
      hint: '看看是哪个亡命之徒',
      next: 'see',
      also: () => {
        S.mifu._wantedPick = longestAgo(OUTLAWS, ({ id }) => id, pick).id
        return undefined
      },
      say: '你挤到前头，旁边的人给你让出半个肩膀。',
    },
    { t: '不看，走吧', hint: '官差的事，官差办', say: '你绕过照壁。身后又添了几个说像的。' },
  ],
  scenes: {
    see: {
      text: () => {
        const { name, crime, face, reward } = onPoster()
        return `「${name}，${crime}。${face}。」赏格 ${reward} 万两。\n一个老头看了半日，朝地上啐了一口：「这么大的赏，衙门自己怎么不去拿？」`
      },
      choices: [
        {
          t: '记下这张脸',
          hint: '此后逛街或撞见——拿人有赏，放人结缘',
          also: () => {
            S.mifu.wanted = onPoster().id
            return undefined
          },
          say: () => `${onPoster().face}。你默念了一遍。从照壁走到街口，你把迎面来的人挨个看了，都不是。`,
        },
        { t: '事不关己', hint: '走吧', say: '走出十来步，起了风，画影一角掀起来，啪啪地打着墙。' },
      ],
    },
  },
}

/** Settles what is to happen with the man whom he remembers; without one nobody is there. */
function forget(): Outlaw | undefined {
  const outlaw = remembered()
  delete S.mifu.wanted
  return outlaw
}
const encounter = (zone: Zone): StreetEvent => ({
  id: `haibu_enc_${zone}`,
  zone: [zone],
  w: 9,
  know: 2,
  again: true,
  when: () => remembered()?.zone === zone,
  text: () => {
    const { name = '那人', face = '还是那张脸', met = '' } = remembered() ?? {}
    return `${face}。是${name}，照壁上的那一个，就在三步之外。\n${met}他没有看见你。`
  },
  choices: () => {
    const { id = '', reward = 0 } = remembered() ?? {}
    return [
      {
        t: '喝破他，拿人！',
        hint: '赏银入内帑',
        fx: { people: 2, neichu: reward, ry: 2 },
        also: () => {
          forget()
          delete S.mifu.chains[freed(id)] // he thanks nobody for an earlier time
          return undefined
        },
        say: '你喊出名字。他愣了一愣，才想起要跑，几个挑夫已经把扁担横在前头。\n府里的人拿着画影来对，对上了，赏银当日送到。街上叫好的人很多，也有几个没有出声，散得最早。',
      },
      {
        t: '不动声色，放他过去',
        hint: '结一善缘，六季后或有后账',
        fx: { know: 1 },
        back: [freed(id), 6],
        also: () => void forget(),
        say: '你侧过身，让出一条路。他从你跟前过去，肩膀碰着肩膀，走到街口，回了一次头。',
      },
    ]
  },
})
export const POSTERS: readonly StreetEvent[] = [POSTER, ...ALL.filter((zone) => OUTLAWS.some((outlaw) => outlaw.zone === zone)).map(encounter)]

/** Whom he has let go kneels before him one day. */
export const FREED: readonly Return[] = OUTLAWS.map(({ id, name, face }) => ({
  id: `haibu_back_${id}`,
  key: freed(id),
  zone: [],
  know: 2,
  text: `有人拦在路中间，扑通跪下，周围的人闪出一个圈。他抬起头：${face}。\n「那一日您让了半步。」${name}说，「我后来数过，就是那半步。」`,
  choices: [
    {
      t: '扶他起来',
      hint: '江湖人，江湖义',
      luck: [
        {
          curio: { kind: '刀剑', name: `${name.slice(0, 1)}某所赠短刃` },
          say: '他说洗手了，如今替人赶车，车上用不着这个。他把一柄短刃双手递过来，刀柄上的绳子磨得发亮。',
        },
        { fx: { intel: 3 }, say: '他说洗手了，如今替人赶车，走的还是从前的路。哪一处要出事，哪一位官手长，他一站一站地讲给你听，讲到天色变了。' },
      ],
    },
    { t: '「你既重新做人，好自为之。」', fx: { ry: 2, know: 2 }, say: '他磕了个头，起来便走，没有回头。围着的人问你他是谁。你说，一个赶车的。' },
  ],
}))
