import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { leftBehind, provHeld, provInner } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { type Report, tellTogether } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { afresh, inTurn, isFresh } from '../../core/wordings'
import { strengthen } from '../register/enemy'
import { bandIn } from './bands'
import { campIn, isBase } from './lairs'
import { haveEmperor, seatOfRebels } from './throne'

// A band that is left alone for long stops roving. It settles, levies taxes, raids its neighbours, and in the end has an emperor.

const MOST = 18
const THRONE_AFTER = 32
/** so long it is no news that one of them governs */
const A_YEAR = 4

const RULED = [
  '俨然敌国',
  '赶集的人先问收哪家的钱',
  '告状的不进县城，改进了营门',
  '营外开了荒，一时不打算走',
  '量地的绳子，比县里的还准',
  '营里娶亲，请了本乡的吹鼓手',
  '渡口换了船夫，过河的价钱没有涨',
  '铁匠铺日夜开炉，打的是枪头，也打犁头',
]
export function _dashunTick(report: Report): void {
  if (southernScenario()) return
  const hardness = ops.diffZK()
  const governed = Object.keys(S.provinces).filter(provInner)
  const bases = Object.keys(S.provinces).filter(isBase)
  for (const name of bases) growBase(name, governed, hardness)
  const heardOf = bases.filter((name) => !leftBehind(name) && chance(0.35) && isFresh(`老营设官 ${name}`, A_YEAR))
  for (const seat of new Set(heardOf.map(seatOfRebels)))
    tellTogether(
      report,
      'warning rule',
      heardOf.filter((name) => seatOfRebels(name) === seat),
      (places) => `${places}${seat}：贼设官分职、征粮募兵，${afresh('老营设官', RULED)}——分股四出，邻境州县告急。（须【清剿老营】，勿使坐大）`,
    )
  const ripe = governed.filter((name) => !isBase(name) && S.provinces[name]!.unrest >= 68 && (own(S.forces.rebels, name)?.men ?? 0) >= 2.5)
  if (ripe.length && chance(0.2 * hardness)) found(pick(ripe))
}

function found(name: string): void {
  Object.assign(S.provinces[name]!, { base: 'dashun', baseAge: 0 })
  S.log.push(`${name}流寇建${seatOfRebels(name)}`)
  raise('rebel-base', name, afresh('老营初立', [...SETTLING.keys()]))
}

function growBase(name: string, governed: readonly string[], hardness: number): void {
  const province = S.provinces[name]!
  strengthen(garrisonOf(name), 0.5 * hardness, MOST)
  gain(province, 'unrest', 1, 98)
  const neighbours = governed.filter((other) => other !== name)
  for (let raids = 0; raids < 2 && neighbours.length; raids++) raid(name, pick(neighbours))
  province.baseAge = (province.baseAge ?? 0) + 1
  if (province.baseAge === THRONE_AFTER && !leftBehind(name) && !haveEmperor()) raise('rebel-throne', name)
}
function garrisonOf(name: string) {
  const isNew = !own(S.forces.rebels, name)
  const note = '坐地老营所辖贼兵——设官分职，征粮募兵，俨然敌国。'
  const band = bandIn(name, { name: `${name}流寇`, leader: '老营权将军', supply: 50, support: 45, note })
  if (isNew) strengthen(band, 2)
  return band
}
const FORAYS = ['化整为零，劫掠州县', '一股不过百人，进村先问粮书住在哪里', '白日赶集，夜里点名', '抢到账册，比抢到银子送得还快']
function raid(from: string, name: string): void {
  const note = `自${from}老营分出之流贼——${afresh('分掠', FORAYS)}。`
  gain(S.provinces[name]!, 'unrest', 2, 95)
  strengthen(bandIn(name, { name: `${name}流寇`, leader: '老营制将军', supply: 45, support: 40, note }), 0.2, 6)
}

// ---- what the emperor hears of it

/** by what he learns that a band has come to stay; every other one is true also where its camp has stood for long */
const SETTLING: readonly ((province: string) => string)[] = [
  (name) =>
    `${name}之贼不走了。\n往年破一城，吃三日，第四日必去。今岁破城之后先修城门，再把逃走的粮书请回来，问他秋粮几时开征。伪札已发到里长，仓里有粮，寨外有壕，邻省的大路上有他们收过路钱的棚子。\n巢穴初立，壕还没挖深。宜趁此时捣之。`,
  (name) =>
    `${name}之贼买起房子来了。\n县城北街三进的院子，旧主逃了，贼首照市价补了房契，找的还是原来那个中人。城头添了炮，仓里封了新粮，募兵的摊子摆在文庙前，来投的先领一张伪札，官衔自己填。邻省几个县，昨夜都收到了催粮的帖子。\n札上的墨还没有干。此时捣之，省日后十倍之力。`,
  (name) =>
    `${name}来报，贼营砌灶了。\n从前三块石头支一口锅，吃完就走。如今砌的是砖灶，一灶供五十人，灶王像也贴上了。壕挖了两重，伪官逐村点丁，点到的发一条黄布、一升米；邻境的牛，一夜少似一夜。\n砖缝里的泥还是湿的。宜即发兵。`,
  (name) =>
    `${name}驿站照常送来一封公文，驿丞却是贼委的。\n信里问，往后公文走他这条路，草料钱是否照旧例给。贼据了州府，囤粮募兵，遍授伪职，俨然在办交代；分出去的几股，正在邻省替他收账。\n草料钱一文也不能给。趁其立足未稳，急击之。`,
]

const CROWNED = [
  '贼首在旧布政司衙门登座，国号、年号一日并出，六部的印也刻齐了。刻印的匠人是官局旧人，刻完问工钱找谁领，被封作工部主事。\n四方流民扶老携幼往投，说那边头一年不征粮。',
  '贼首穿着戏班的龙袍登了座，袖子短一截，百官都跪着，没有人抬头看。新历当日颁到各村，里长问：欠粮照哪一年算？答：旧年的不算了。\n这句话传得比历书快，邻省的路上已有人挑着锅往那边走。',
]

scenes({
  'rebel-base': (name: string, sign = 0): Scene | undefined =>
    isBase(name) && provHeld(name) // it may have fallen to them since
      ? {
          tag: '急报 · 流寇',
          title: `${name}${campIn(name) ? '老营设官征粮' : '流贼立「老营」'}，割据之势成`,
          body: (SETTLING[campIn(name) ? (2 * sign + 1) % SETTLING.length : sign] ?? SETTLING[0]!)(name),
          urgent: true,
          answers: [
            { t: '即日发兵清剿', hint: '赴该省行【清剿老营】——宜速不宜迟', also: () => ops.selectProvince(name) },
            {
              t: '知道了',
              hint: '暂缓——老营日固，贼兵日增',
              closing: true,
              said: '老营既立，养痈成患——邻省劫报将不绝于途。',
              ms: 4200,
            },
          ],
        }
      : undefined,
  'rebel-throne': (name: string): Scene | undefined =>
    isBase(name)
      ? {
          tag: '八百里加急',
          title: `贼于${name}僭号称帝`,
          body: `${name}老营盘踞八年，${inTurn(CROWNED)}\n此巢不捣，来年的流民只会更多。`,
          urgent: true,
          answers: [
            {
              t: '朕必亲讨之',
              hint: '军心-4、民心-4——贼势大张；老营贼兵+3',
              closing: true,
              change: { army: -4, people: -4 },
              also: () => void strengthen(garrisonOf(name), 3, 20),
              log: `${name}贼僭号称帝`,
              said: '贼既僭号，四方流民影从——速图之！',
              ms: 4200,
            },
          ],
        }
      : undefined,
})
