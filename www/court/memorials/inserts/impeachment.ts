import { _q4, _q4Now } from '../../../core/calendar'
import { call, later } from '../../../core/ops'
import { chance } from '../../../core/random'
import { isHeld } from '../../../core/reign/lands'
import { hungry } from '../../../core/reign/reported'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { countRelief, endDisaster, REMEMBERED, relievedLately } from '../../../realm/provinces/land/relieved'
import type { BuiltMemorial, CourtMemorial } from '../row'

// The censors ask why a stricken province has not been relieved.

const CHARGES: readonly ((province: string) => string)[] = [
  (province) =>
    `户科给事中劾：${province}报灾之疏已到，京仓未出一粒，赈使未出一门。部中犹说「收成可望」，只因认了灾，账上便不好看。天降其半，人成其半，言官谓之人祸。他日遗民问起这些日子，陛下何以答之？`,
  (province) =>
    `科臣劾：${province}灾疏到京之日，墨还未干；臣昨往查阅，疏上压着一只茶碗，底下洇了一圈。仓粟未发，赈使未遣，部中讳灾如讳盗。台垣皆言：这一场不是天灾。陛下将以何言，慰彼未死之民？`,
  (province) =>
    `科臣劾：臣过户部，问${province}赈粮何在，吏答在议；问议在何处，答在灾疏上；问灾疏何在，指臣身后一架。报灾至今，不发粟，不遣官，部中且匿其死者之数。人祸至此，何以见彼遗黎？`,
  (province) =>
    `科臣劾：${province}灾民到京者二百余，臣问何以来此，答：听说告灾的本章进了京，便跟来看有没有回信。今本章在架上，二百人在城根。天灾只有一场，人祸日日在添，臣不敢独指有司。`,
  (province) =>
    `户科给事中劾：${province}告灾一日三上，部覆三次，皆曰「查例」。臣查得其例：某年灾，亦云查例，查毕，灾民已葬。赈使行李已捆，只差一个「准」字。此字在陛下笔下。`,
  (province) =>
    `科臣劾：议赈${province}，廷臣已会三次，每会例供茶饭；以此数买米，可活一里之人。臣亦食其饭，今自劾，并劾同席诸臣。愿陛下先发一粟，后治臣等之罪。`,
  (province) =>
    `户科给事中劾：${province}领赈之册已到部，灾民人人画押。臣细看，押皆出一手，墨色亦同。粟未出京，押先到齐。此非天灾，人祸也。乞先发粟，后查册。`,
  (province) =>
    `科臣劾：${province}饥民向县官讨粥，县官指报灾之疏示之，曰「已报」。民不识字，谢而去。至今京仓不发，赈使不行。臣非好言人祸，只是疏不可食。`,
]

const EATEN: typeof CHARGES = [
  (province) =>
    `科臣劾：${province}赈银早已出京。臣问到了何处：户部说在省，省里说在府，府里说在县，县里呈上收条一叠，印都是真的。银有人收，灶上没有粥。乞再发粟，叫御史看着下锅。`,
  (province) =>
    `户科给事中劾：${province}赈粮已发，册上人人领过三回。臣遣人去问，问着的都饿着，册上的名字倒都是真的。粮过了几道手，手都干净，只有斗底是湿的。乞再发粟，先换量斗的人。`,
  (province) =>
    `科臣劾：${province}赈银出京时装了二十箱，到省开验，还是二十箱，锁也没有动过，箱里各短了一层。押银的说是路上颠的。乞再发粟，叫御史一路跟着走。`,
]

const NEGLECTED = 'impeach_'
const isNeglected = (name: string): boolean => hungry(name) && !relievedLately(name)
/** Help has gone there since they wrote. */
export const isRelieved = ({ id = '' }: CourtMemorial): boolean => id.startsWith(NEGLECTED) && !isNeglected(id.slice(NEGLECTED.length))

export function buildDisasterImpeach(): BuiltMemorial | null {
  const neglected = Object.entries(S.provinces).filter(([name, p]) => isHeld(p) && isNeglected(name) && p.unrest < 70)
  if (!neglected.length || chance(0.35)) return null
  const [province, { _eaten }] = neglected.find(([, { disasterLv }]) => disasterLv === '严重') ?? neglected[0]!
  return {
    id: NEGLECTED + province,
    from: '都察院 · 言官劾奏',
    title: '劾赈灾不力疏',
    text: _q4Now() - _q4(_eaten) < REMEMBERED ? afresh('劾赈中饱', EATEN)(province) : afresh('劾赈', CHARGES)(province),
    choices: [
      {
        t: '即发帑粟，遣使驰赈',
        hint: `${province}动乱-5、民心+6，灾情或解——知阙即补，犹未为晚`,
        effect: { treasury: -12, people: 3 },
        act: call('relieveAtLast', province),
      },
      {
        t: '切责抚按，着自行赈抚',
        hint: `${province}动乱+6；帑银是省下了`,
        effect: { wenguan: -2 },
        act: call('neglectProvince', province, 6),
      },
      {
        t: '恶其直声，廷杖逐之',
        hint: `${province}动乱+4；杖得下言官之口，杖不下一省之灾`,
        effect: { authority: -4, wenguan: -6 },
        act: call('neglectProvince', province, 4),
      },
    ],
  }
}

function relieveAtLast(name: string): void {
  const province = S.provinces[name]
  if (!province) return
  gain(province, 'morale', 6, 95)
  loss(province, 'unrest', 5, 5)
  if (province.disasterLv === '严重') province.disasterLv = '较轻'
  else endDisaster(province)
  countRelief(name)
}

const kept = { relieveAtLast }
later(kept)
type Kept = typeof kept
declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
