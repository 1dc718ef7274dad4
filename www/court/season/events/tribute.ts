import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { chance } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { koreaKneels } from '../../../core/reign/later-jin'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { whyNoDealings } from '../../../military/war/targets/dealings'
import { isGoverned } from '../../../realm/foreign/names'

// Now and then a tributary state sends an envoy, one state after the other.

interface Tributary {
  n: string
  /** what the envoy brings, and what the ceremonial office saw */
  g: string
  seen: string
}
const TRIBUTE_POOL: readonly Tributary[] = [
  { n: '琉球', g: '鲛绡、明珠、硫磺', seen: '贡船过了三场风暴，帆上补着一块官袍，走近才看出是使臣自己的。' },
  { n: '暹罗', g: '犀角、象牙、暹罗米', seen: '礼单写象牙四支，到的是三支。来使说，末一头象临行前还活着，国王又舍不得了。' },
  { n: '安南', g: '翠羽、沉香、绢扇', seen: '表文恭谨，一字不错，只把他家国王的名讳也抬了一格。来使说，是抄手的手滑。' },
  { n: '朝鲜', g: '人参、貂皮、高丽纸', seen: '来使绕海走了四十日，递上国书，先问一声：陆路几时能通？' },
  { n: '苏禄', g: '珍珠、玳瑁、番布', seen: '珍珠按大小排在绒上，顶大的一颗是琉璃。满堂只有来使的脸色变了，想必他也才知道。' },
  { n: '占城', g: '占城稻种、沉香、翠鸟', seen: '稻种怕潮，用的是来使的衣箱。他的衣裳都穿在身上，一共七件。' },
  { n: '真腊', g: '象牙、孔雀、香药', seen: '孔雀到了阶前不肯开屏。来使急出一头汗，自己先展开袖子，学给它看。' },
  { n: '满剌加', g: '玛瑙、西洋布、火漆', seen: '国都早叫佛郎机人占了。来使仍捧着旧王的印，盖印时，把缺了的一角按得格外用力。' },
]

export function tryTribute(): boolean {
  if (S.year < 1629 || stampNow() - (S.flags.tributeAt ?? 0) < 8 || !chance(0.15)) return false
  const { tributeN = 0 } = S.flags
  const inTurn = (turn: number): string => TRIBUTE_POOL[turn % TRIBUTE_POOL.length]!.n
  const next = [...TRIBUTE_POOL.keys()].map((i) => tributeN + i).find((turn) => sendsEnvoys(inTurn(turn)))
  if (next === undefined) return false
  S.flags.tributeAt = stampNow()
  S.flags.tributeN = next + 1
  return raise('tribute', inTurn(next))
}
/** It has a king, he may choose whom he honours, and no army of ours is in his land. */
const sendsEnvoys = (state: string): boolean => !isGoverned(state) && !whyNoDealings(state) && !(state === '朝鲜' && koreaKneels())

/** Korea is the one that need not come by sea, once Liaodong is ours. */
const comesByLand = (state: string): boolean => state === '朝鲜' && marked('liaoRetaken') && provHeld('辽东') && provHeld('京师(北直隶)')
const BY_LAND = '来使走旧路进京，驿站一处一处问过去，问的都是他祖父住过哪一间。'

function tribute(state: string): Scene | undefined {
  const envoy = TRIBUTE_POOL.find(({ n }) => n === state)
  if (!envoy) return
  const { n, g, seen } = envoy
  const [way, told] = comesByLand(n) ? ['过江', BY_LAND] : ['浮海', seen]
  return {
    tag: '鸿胪寺 · 朝贡',
    title: `${n}遣使入贡`,
    body: `鸿胪寺奏：${n}使臣${way}而来，贡${g}。${told}\n礼部请旨：回赐照旧例，还是从厚？`,
    answers: [
      {
        t: '看广告 · 加倍笑纳',
        hint: '太仓+30、外夷+5、藩部+3——万国来朝，正宜大张其盛',
        ad: 'watchAdTribute',
        change: { treasury: 30, foreign: 5, fanbu: 3 },
        log: `${n}入贡，加倍回赐，远人悦服`,
        said: `${n}使臣得加倍回赐，惊喜叩首：「归语国人——天朝之富与仁，海浪可证！」太仓 +30、外夷 +5、藩部 +3。`,
        ms: 4600,
      },
      {
        t: '照例回赐，怀柔远人',
        hint: '太仓+15、外夷+2——常礼',
        change: { treasury: 15, foreign: 2 },
        log: `${n}入贡，照例回赐`,
        said: `${n}使臣受赐，叩谢而去——天朝气度，自在从容。`,
      },
      {
        t: '却其贡，以示无欲',
        hint: '不费不受，外夷+1',
        change: { foreign: 1 },
        log: `却${n}之贡`,
        said: '诏却其贡，使臣愕然，复叹服而去。',
      },
    ],
  }
}
scenes({ tribute })

declare module '../../../core/state' {
  interface Flags {
    tributeAt: number
    /** how many have come in this reign */
    tributeN: number
  }
}
