import { _q4, _q4Now } from '../../core/calendar'
import { _inFirst3Q } from '../../core/desk/early-fold'
import { chance, pick } from '../../core/random'
import { provLost } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { notedPerson } from '../../core/shell/mentions'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { afresh, isFresh } from '../../core/wordings'
import { atCourt } from '../../officials/offices/at-court'
import { inOffice, nameOf } from '../../officials/register/names'
import { freeOfficial } from '../../officials/register/out-of-office'
import { jail } from '../../officials/register/prison'
import { canBeSuspected, putOnFile } from '../../officials/register/secret-file'
import { fuListOf } from '../map/prefecture-list'
import type { ProvinceRecord } from '../provinces/province'
import { governed, servingIn } from './governed'

// What the secret police find out without being asked.

const PROVEN = 45

/** how they came to know it, and what the province itself has written */
const DISGUISES: readonly (readonly [seen: (province: string) => string, reported: string])[] = [
  [(name) => `缇骑扮作贩席的，在${name}住了一月，席子卖去两张，闲话装了一车。`, '该省本月的奏报也到了，写的是官清民静。两封摆在一处，请皇爷自看。'],
  [(name) => `派去${name}的番役开了一间剃头铺。刀架在脖子上，人人都肯说实话。`, '省里的奏报仍是官清民静，墨迹还新，像是赶着写的。'],
  [(name) => `缇骑跟着粮车进了${name}，替人扛了二十日米包。肩膀肿了，账也听全了。`, '布政司的题本同日到京，「官清民静」四字，写得比别处都大。'],
  [(name) => `这回去${name}的是个老番子，装作寻亲。亲没有寻着，倒有三户人家拉住他诉苦，管了三顿饭。`, '省里奏报说官清民静，想来没有去过那三户。'],
  [(name) => `番役在${name}的茶馆坐了半月。头几日有生人在，满座只谈天气；等众人不谈天气了，他才动笔。`, '奏报倒是仍在谈天气：风调雨顺，官清民静。'],
  [(name) => `缇骑盘下${name}城门口一副算命摊。来问前程的不多，来问捐派几时算完的，排到了护城河边。`, '省里奏报官清民静。照摊上的签文，这叫中平。'],
]
/** where it has written the same */
const FRANK = [
  '省里的奏报同日到京，写的也是这两个数。',
  '布政司的题本没有瞒，只在末尾多问了一句：几时有旨意。',
  '省里的奏报也是这样说，比番役还早到两日，压在架上没有人看。',
  '省里的题本也到了，诉的苦，同那三户人家一样。',
  '省里的题本倒没有谈天气，开头便是这两个数。',
  '省里照实写了，末尾也问：捐派几时算完。',
]
/** where nothing is wrong, in the same order */
const QUIET: typeof DISGUISES = [
  [(name) => `缇骑扮作贩席的，在${name}住了一月，席子都卖完了，没有听见一句怨言。`, '该省本月的奏报也到了，写的是官清民静。两封摆在一处，难得一样。'],
  [(name) => `派去${name}的番役开了一间剃头铺。刀架在脖子上，人人仍说日子过得。`, '省里的奏报没有两样。番役请示：铺子生意甚好，可否再开一季。'],
  [(name) => `缇骑跟着粮车进了${name}，替人扛了二十日米包。工钱当日结清，米包是足秤的。`, '布政司的题本写着官清民静，字不大，也没有描过。'],
  [
    (name) => `这回去${name}的是个老番子，装作寻亲。亲没有寻着，倒有三户人家留他吃饭，说的都是儿女亲事。`,
    '省里奏报写着官清民静。老番子说，是这样，他还想再去一趟。',
  ],
  [(name) => `番役在${name}的茶馆坐了半月，满座只谈天气。他换了一家，谈的还是天气。`, '奏报说风调雨顺。查过了，是真的。'],
  [(name) => `缇骑盘下${name}城门口一副算命摊。来问的多是婚嫁，没有人问捐派。`, '省里奏报官清民静。照摊上的签文，这回叫上吉。'],
]
const PEACEFUL = { unrest: 25, morale: 70 }
/** those in which the people complain aloud; the one after each will do where their hearts are won */
const LOUD = [3, 5]
const PROOFS = [
  '缇骑抄得的私账用三色笔记，红的是给上司的。',
  '赃银藏在祖宗牌位后头，他家的牌位，比别家厚一倍。',
  '送礼的名帖他一张没有丢，按月订成册，封面题着「友声」。',
  '卖出去的差缺都留了底稿，末尾注着价钱。',
  '后园井里吊着银箱，他家吃水，要到隔壁去打。',
  '历年礼单糊在夹墙里，缇骑揭下来，一张也没有破。',
]

export function _mizheTick(): void {
  if (southernScenario() || S.intel < 60 || !chance(0.3)) return
  const all = governed()
  const unknown = all.filter((name) => !S.provinces[name]!._graftSeen)
  const open = unknown.length && chance(0.6) ? unknown : all
  if (!open.length) return
  const name = pick(open)
  const [worst] = servingIn(name)
  const ways = [...DISGUISES.keys()]
  let way = afresh('暗访', ways)
  if (isContent(S.provinces[name]!) && LOUD.includes(way)) way = afresh('暗访', ways)
  if (isFresh(`暗访 ${way}`)) raise('secret-report', name, worst && worst.graft >= PROVEN ? worst.id : '', way)
}
const isContent = ({ unrest, morale }: ProvinceRecord): boolean => unrest < PEACEFUL.unrest && morale >= PEACEFUL.morale

scenes({
  'secret-report'(name: string, id: string, way = 0): Scene | undefined {
    const province = own(S.provinces, name)
    if (!province || provLost(name)) return // it fell while they were on their way
    const thief = freeOfficial(id)
    const isRaided = !!province._raidTax || !!S.forces.rebels[name]?.men || fuListOf(name).some((city) => S.fuRaided[city])
    const isQuiet = !thief && isContent(province) && !isRaided && !province.disaster
    const [seen, embellished] = (isQuiet ? QUIET : DISGUISES)[way] ?? DISGUISES[0]!
    const reported = isQuiet || thief || province._rpt ? embellished : FRANK[way % FRANK.length]!
    const proof = thief
      ? `${notedPerson(thief.id, thief.name)}（${thief.pos ? inOffice(thief) : '在任'} · 墨 ${Math.round(thief.graft)}）受贿、卖缺、侵帑三事俱实，${PROOFS[way % PROOFS.length]}\n`
      : ''
    return {
      tag: '密折 · 厂卫暗访',
      title: `${name}暗访实报`,
      body: `${seen(name)}\n<b>真实动乱 ${Math.round(province.unrest)}</b> · <b>民心 ${Math.round(province.morale)}</b>\n${proof}${reported}`,
      answers: [
        thief
          ? {
              t: `着厂卫密拿 ${nameOf(thief)}`,
              hint: '锁拿下狱勘问——文官-1',
              change: { wenguan: -1 },
              also: () => void jail(thief, '贪墨（厂卫密折实证）'),
              said: `${nameOf(thief)} 锁拿下狱——密折之力，贪官无所遁形。`,
              ms: 4200,
            }
          : { t: '知道了', hint: '该省虚实已明', also: () => unveil(name) },
        {
          t: '记下，且观其后',
          hint: '不动——该省虚实已入目（奏报粉饰难欺陛下）',
          closing: true,
          also() {
            province._graftSeen = 1
            unveil(name)
          },
          said: `密折留中——${name}的虚实，你已了然于胸。`,
          ms: 3600,
        },
      ],
    }
  },
})

/** For this quarter no embellished report hides how the province stands. */
export function unveil(name: string): void {
  const province = S.provinces[name]!
  if (_q4(province._verified) < _q4Now()) province._verified = _q4Now()
}

// ---- their daily work

export function _changweiPassive(report: Report): void {
  if (southernScenario() || S.intel < 35 || !chance(zeal())) return
  const filed = new Set(S.flags.miFangIds)
  const thieves = S.officials.filter((official) => canBeSuspected(official) && official.graft >= 25 && !filed.has(official.id))
  if (!thieves.length || !chance(0.65)) {
    gain(S, 'intel', 1, 150)
    return report.line(`厂卫辑报：${afresh('侦骑', ABOUT)}（厂卫+1）。`)
  }
  const thief = pick(thieves)
  putOnFile(thief)
  const { post } = thief
  const door = _inFirst3Q() ? '朝政▾·都察院' : '厂卫' // the other one opens in the first winter
  report.line(
    `厂卫辑报：缇骑暗访${post || (atCourt(thief) ? '京中' : '中外')}，得 <b>${notedPerson(thief.id, thief.name)}</b>（${inOffice(thief)}）赃证数款——<b>已密录在册</b>，可赴【${door}】按图拿问。`,
    undefined,
    [thief.id],
  )
}
const ABOUT = [
  '侦骑四出，边情京情皆有斩获——耳目网愈织愈密',
  '各处密报按期送到，一份也没有迟——只有一份重抄过',
  '几家茶馆添了新伙计，茶沏得不好，话听得很全',
  '城门口多了个修伞的，晴天也坐着',
  '卖糖的换了一条街，街上的话也跟着来了',
  '番役磨穿了两双靴，本子上添了三页',
]
function zeal(): number {
  if (S.intel >= 60) return 0.45
  return S.intel >= 45 ? 0.35 : 0.25
}

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** the emperor knows how it stands there */
    _graftSeen?: 1
  }
}
