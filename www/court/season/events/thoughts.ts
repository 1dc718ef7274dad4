import { marked } from '../../../core/marks'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { wonWithin } from '../../../military/register/victory'

// One private thought of the emperor at the foot of every report. It may be any quarter's: none names a season.

const SHENGXIN = {
  crisis: [
    '殿上百人，竟没有一个肯说实话。',
    '祖宗的江山，传到朕手里漏了。',
    '他们都说「臣该死」，说完照旧回家吃饭。',
    '今日无人迟到，想是都来看朕怎么办。',
    '朕不敢照镜子，怕看见史书里的人。',
    '若早听那人一句……那人已不在殿上。',
    '城外哭声不大，只是一夜没停。',
    '每道旨都照办了，怎么事还是坏了？',
  ],
  war: [
    '塘报迟了一日，朕夜里添了三回灯油。',
    '舆图上只隔一寸，粮车却要走四十天。',
    '今夜又起风了，不知前军可都有鞋。',
    '捷报催过六遍，不敢再催，怕他们编一个。',
    '听见鼓声便惊起，原来是更夫。',
    '将帅都请添兵，没有一个请减的。',
    '地图看旧了，还没见过那座山。',
    '军报说伤亡无几。无几，是几个？',
    '北风一响，总觉得在替谁报信。',
    '等他们回来，先问饿不饿，再问胜负。',
  ],
  warned: [
    '他们在边外数马，朕在灯下数兵。',
    '塘报说来季。北骑也翻皇历么？',
    '边墙一千里，朕只想得出三处缺口。',
    '备了，也许白备。但愿是白备。',
    '墩台一座座点名，有两座没有应。',
    '兵部说都备好了，说完都看着朕。',
    '九边背了一遍，背到第五处便慢了。',
  ],
  raided: [
    '宫门都关了，朕听得见每一扇。',
    '他们说北骑只是路过。路过的是谁家？',
    '边墙修了二百年，找那道缝只用一夜。',
    '城头的灯比宫里亮，今夜该当如此。',
    '求援的有七处，能派的兵只有一处。',
    '塘报只写了马蹄，没有写哭声。',
  ],
  victory: [
    '捷报再念一遍，念慢些。',
    '赏银今夜就发，别等他们来谢恩。',
    '报捷的人跑掉了一只鞋，朕叫人去给他找。',
    '胜了。先把阵亡的名字抄给朕。',
    '城头上站了那么久的人，该喝口热酒了。',
    '朕想大笑，忽然记起满殿是人。',
    '今夜把舆图卷起来，明日再打开。',
    '他们说是天威。天没有去，去的是他们。',
    '胜得这样快，倒要想一想是谁让的。',
  ],
  rich: [
    '太仓的门终于难关了，且别让人知道。',
    '银子多了，称颂的本章也厚了。',
    '今年不必借了，把旧借据再看一遍。',
    '库里满了，要记得它空着时的回声。',
    '先封三成不动，朕怕自己忽然大方。',
    '户部的人今日走路有声，从前没有。',
    '有人请修宫殿，话像是早就备好的。',
    '库门添了一把锁，朕便多想一回钥匙。',
    '银子够了，会办事的人还是不够。',
    '饿过的人爱看米缸，朕爱看库册。',
  ],
  poor: [
    '太仓里喊一声，竟有人应，是回声。',
    '袖口磨破了，翻个面，还像新的。',
    '又减了一道菜，御厨倒比朕难过。',
    '奏疏开头各不相同，末尾都是要银子。',
    '库门一响，尚书们便一齐抬头。',
    '许了他们下个月，下个月又许给谁？',
    '从前嫌金器俗气，如今真想多几件。',
    '朕问还能省什么，他们都看着灯。',
  ],
  late: [
    '梳头的内侍藏起一根白发，又藏一根。',
    '即位那年有人算过，说朕坐得十七年。',
    '头一批阁臣的名字，要想一想了。',
    '夜里唤一个老臣，没人应，才记起来。',
    '御座磨亮了，朕的膝盖也响了。',
    '从前怕听人劝，如今怕没人劝。',
    '那个年轻御史骂朕，真像从前的朕。',
    '灯还是那盏，掌灯的人换了几班。',
  ],
  young: [
    '批红时手一抖，写成了「准准」。',
    '这椅子太高，脚要用力才踩得实。',
    '人人都称圣明，可朕还没开口。',
    '旧砚里还有前人的墨，朕替他写完。',
    '史官抬头看朕，朕便坐直了些。',
    '朕点了一下头，底下跪了一片。',
    '袍子又短了一寸，内侍说是布缩了。',
    '老臣说得慢，怕朕听不懂；朕也点得慢。',
  ],
  calm: [
    '今日奏章只堆到膝头，朕数了两遍。',
    '讲官又讲错一句，错得倒有些道理。',
    '园里新来一只猫，不怕人，也不请安。',
    '有一省报了雨，报雨的字也写得圆些。',
    '批完最后一本，天居然还亮着。',
    '史官今日只写了一行，大约也早睡。',
    '园子里那条路，朕头一次慢慢走完。',
    '有人报平安，朕又问了一遍，是真的。',
    '内侍说粥凉了。原来今日有空喝粥。',
    '两位老臣没有争执，朕差点传太医。',
  ],
} as const
type Mood = keyof typeof SHENGXIN

export const shengxinLine = (): string => (S.dead ? '' : afresh<string>(`圣心 ${mood()}`, SHENGXIN[mood()]))

/** when he came to the throne */
const enthroned = (): number => (southernScenario() ? 1645 : (S.generation && S.eraY0) || 1627)

function mood(): Mood {
  const { people, treasury, shaanxi, year, age } = S
  if (people < 25 || treasury < 0) return 'crisis'
  if (marked('huizhan')) return 'raided'
  if (S.expedition || S.nmExp) return 'war'
  if (marked('raidFore')) return 'warned'
  if (wonWithin(1)) return 'victory' // the news is fresh once
  if (shaanxi >= 2) return 'crisis' // for years: what is new comes before it
  if (treasury >= 600) return 'rich'
  if (treasury < 60) return 'poor'
  if (year - enthroned() >= 13 && age >= 28) return 'late'
  return age <= 20 ? 'young' : 'calm'
}
