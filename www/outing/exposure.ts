import { stampNow } from '../core/calendar'
import { chance, pick } from '../core/random'
import { S } from '../core/state'
import type { StreetEvent } from './form'
import { longestAgo, renewTrips } from './memory'

// Whom everybody knows, somebody recognises.

const FAMOUS = 70
/** No trip is left, whatever a video gives back. */
const NO_MORE = 99

export const hasAdmitted = (): boolean => S.mifu.used >= NO_MORE && S.mifu.q === stampNow()

interface Meeting {
  id: string
  text: string
  /** what he answers, and what the street makes of it */
  denies: readonly [t: string, say: string]
  admits: readonly [t: string, say: string]
}
const recognised = ({ id, text, denies, admits }: Meeting): StreetEvent => ({
  id,
  zone: [],
  know: 0,
  again: true,
  text,
  choices: [
    { t: denies[0], hint: '矢口否认，将信将疑', fx: { know: -12 }, say: denies[1] },
    {
      t: admits[0],
      hint: '默认了，本季微服即止；言官必有后话',
      fx: { people: 3, authority: 1 },
      also: () => {
        renewTrips()
        S.mifu.used = NO_MORE
        S.flags._mifuExposed = stampNow()
        return '本季微服即止。'
      },
      say: admits[1],
    },
  ],
})

const MEETINGS: readonly Meeting[] = [
  // 走法 · 鸿胪寺老差役跪过御道，抬过一回头 · 韭菜掉了一路
  {
    id: 'expose',
    text: '迎面来了位白胡子老人，挎着一把韭菜，忽然不走了。他在鸿胪寺当过差，有一年大驾出城，他跪在御道边上，抬过一回头。\n拐杖倒在地上，他没有去捡。「这、这个走法……」他说。旁边已经有人转过脸来。',
    denies: [
      '扶住他，低声道：「老人家，认错人了。」',
      '老人连声说是，人老了，眼也老了。他拄着拐杖走开，几步一回头，韭菜掉了一路。\n从那日起，街上压低了声音说：朱老五，只怕不是做买卖的。',
    ],
    admits: [
      '「老人家好眼力。」',
      '老人喊出了那两个字。半条街矮了下去，后头的人看不见，问前头跪的是谁，没有人敢抬手指。\n随从架着你往回走。今夜，都察院有几盏灯是不会熄的了。',
    ],
  },
  // 左肩 · 放出宫的针线妇人，认得低半寸的肩 · 替他把肩头抻平
  {
    id: 'expose_zhenxian',
    text: '一位挽着布包的老妇人从你身边过去，又退了回来。她早年在宫里管过针线。她不看你的脸，看你的左肩。\n「左边低半寸。」她说，「这件袍子，不是照你裁的。」',
    denies: [
      '「大娘，买来的旧衣裳，哪有合身的。」',
      '她点点头，伸手替你把肩头抻平。抻完了，自己先吓了一跳，提起布包就走。\n隔日，街上多了一句闲话：朱老五的肩膀，有人量过。',
    ],
    admits: [
      '「还是大娘的手准。」',
      '她没有跪，先哭了。旁边的人问她哭什么，她说了。问话的人膝盖弯下去，后头的跟着弯，一条街没有了声音。\n随从护着你走的时候，她还在后头喊：左边要垫一层棉。',
    ],
  },
  // 水车的老马 · 御马监汰下来的，把头伸进他怀里 · 叫它从前的名字
  {
    id: 'expose_laoma',
    text: '门前停着一辆水车。拉车的老马忽然把头伸进你怀里，推也推不开。赶车的拽着缰绳赔不是，说它是御马监汰下来的，平日谁也不理。\n说到「御马监」三个字，他自己慢了下来，看看马，又看看你。',
    denies: [
      '「它是闻见我袖子里的豆饼了。」',
      '赶车的信了。马不信，走出十几步，还拖着一车水往回扭头。\n他逢人便讲，御马监的马，认了个做买卖的当主人。听的人有的笑，有的没有笑。',
    ],
    admits: [
      '你叫了它从前的名字。',
      '马打了个响鼻，前蹄刨地。赶车的松开缰绳，跪在水洼里，街上的人一个接一个明白过来。\n你还想摸摸它的鼻子，随从已经把你围住了。明日的弹章，怕是要从这匹马写起。',
    ],
  },
  // 象 · 孩子在树上看过大驾，数过二十头象 · 他爹不敢笑了
  {
    id: 'expose_haizi',
    text: '「爹，就是他！」一个孩子骑在大人肩上，手指着你，「那回出城，前头走了好多大象，他坐在最后头！」\n他爹正要骂他胡说，看了你一眼，没有骂出来。',
    denies: [
      '「小兄弟，坐在大象后头的，都得扫象粪。」',
      '孩子想了想，觉得有理，不指了。他爹跟着笑，笑到一半，抱紧孩子，侧着身子从人缝里挤了出去。\n这句话后来在街上传开，传的人都只敢说前半句。',
    ],
    admits: [
      '「你数了没有，一共几头？」',
      '「十二头！」孩子高兴得直蹬腿。他爹已经跪下了，他骑在上头，忽然比谁都高，左右一看，满街只剩他和你还在说话。\n随从催了三遍，你才走。宫门口，起居注官已经在等。',
    ],
  },
  // 脉 · 告老的太医侧身让路，碰着腕子不放 · 塞来一张早睡的方子
  {
    id: 'expose_mai',
    text: '一位老大夫侧身让路，手碰着你的腕子，便不放了。他在太医院告老已经多年。\n「这个脉，」他闭着眼说，「我替它开过方子。」旁边等他看病的人，都停了咳嗽。',
    denies: [
      '「先生，脉不都是跳的么。」',
      '他松了手，说是，是，都是跳的。走出几步又回来，塞给你一张方子，上头没有药，只有两个字：早睡。\n从那日起，街上有人说，朱老五的病，是太医看的。',
    ],
    admits: [
      '「先生的药，苦得很。」',
      '老大夫笑了一下，才想起该跪。他一跪，等着看病的也跪，抱孩子的把孩子也按了下去。\n随从架着你往回走。身后有人小声在问：他得的是什么病？',
    ],
  },
]
export const EXPOSED = MEETINGS.map(recognised)

/** At most once a quarter, and by day: in the dark a bearing is not seen. Each time it is somebody else. */
export function whoRecognises(): StreetEvent | undefined {
  if (S.mifu.know < FAMOUS || S.mifu.exposedQ === stampNow() || !chance(0.16)) return
  S.mifu.exposedQ = stampNow()
  return longestAgo(EXPOSED, ({ id }) => id, pick)
}
