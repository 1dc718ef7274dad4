import { marked } from '../../../core/marks'
import { call, later } from '../../../core/ops'
import { chance } from '../../../core/random'
import { gain, S } from '../../../core/state'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import type { BuiltMemorial } from '../row'
import { inTurn } from './wordings'

// The governors of the worst province write by courier.

const STRICKEN: readonly ((province: string, disaster: string) => string)[] = [
  (province, disaster) =>
    `臣等合奏：${province}${disaster}，禾稼无收。臣草疏时米价二两一石，封疏时又涨一钱。民剥树皮，皮尽则锯其干；北乡锯木的人，近日改拿刀了。一省之患，终为天下之患，伏乞速赈。`,
  (province, disaster) =>
    `${province}自报${disaster}以来，村口老树无皮，高及人肩；肩以上还青着，够不到。粮价腾贵，草根论斤。夜里有人叩大户的门借粮，不写借据。一隅不救，四方效之，臣不敢缓奏。`,
  (province, disaster) =>
    `${province}抚按会奏：${disaster}之后，饿者食草与土，斗米千钱。昨获劫粮者九人，解其囊，都是糠；审其户籍，去年都是完粮之户。今日一省之饥，便是来日天下之乱。`,
  (province, disaster) =>
    `${province}抚按急奏：自${disaster}，官道两旁的树只剩木头。饥民剥皮原有规矩，一家一棵，先系草绳；近日草绳也被人吃了。粮价无人再问。一省若溃，不止一省。`,
  (province, disaster) =>
    `臣${province}巡抚谨奏：${disaster}以来，生员卖书换粮，书论斤，粮论把。昨有饥民百人伏于衙前，不言不动，臣令人去扶，扶起九十六人，余下的不必扶了。此患必及四邻，伏乞天恩。`,
]
/** Where people die faster than crops. */
const PLAGUED: typeof STRICKEN = [
  (province, plague) =>
    `${province}${plague}，十村九闭。禾熟在田，无人下镰，雀先吃饱。米价一月三倍，活着的剥树皮；药铺改卖棺钉，也缺货。近有人专劫空屋，劫完，自己也没有走出来。疫不问省界，伏乞速赈。`,
  (province, plague) =>
    `臣${province}巡抚谨奏：${plague}以来，各县报死者，都用「约」字；近日连写「约」字的人也没有了。麦倒在地里，饥民拔草根煮药渣，米价十倍。昨获盗四名，赃物是四张门板：他们要埋人。此患沿官道而走，比驿马快。`,
  (province, plague) =>
    `${province}抚按会奏：${plague}之后，有田无人，有人无粮，斗米千钱，树皮论斤。敢进村收粮的只有盗贼。臣开仓放粥，来领的三成，余者在家，叫不应。一省如此，邻省已在数自己的井。`,
]
const RESTLESS: readonly ((province: string, unrest: number) => string)[] = [
  (province, unrest) =>
    `${province}盗贼蜂起，饥民附之，白昼劫粮于市（动乱${unrest}）。县门闭了十一日，城外叫骂的，城内多半叫得出小名。一省不宁，祸及天下，乞早定赈剿。`,
  (province, unrest) =>
    `${province}州县多闭城门（动乱${unrest}）。贼入村不问人，只问仓；饥民争着带路。昨擒其一渠，搜出县衙腰牌一面，是前年裁汰的快手。臣恐其所过之省，处处有旧同僚。`,
  (province, unrest) =>
    `${province}饥民从贼，如赶集（动乱${unrest}）。官军至，满山都是锄地的；官军去，锄头还在，人不在。富室皆徙入城，城中粮又减。一省糜烂，邻省便是下一省。`,
  (province, unrest) =>
    `${province}急报：饥民三千夺了县仓（动乱${unrest}）。先开仓，后立誓，誓词只有一句：今日先吃饱。明日怎么办，没有人问。城中罢市，四乡闭门。此火不扑，必过省界。`,
  (province, unrest) =>
    `${province}抚按会奏：饥民聚为寇，乡兵三百往剿，归来一百二十，说余者「留在那边吃饭」（动乱${unrest}）。贼营一日两粥，官军一日一粥。再遣，仍是替他添人。一省之乱，天下都在看。`,
]

export function buildProvAlarm(): BuiltMemorial | null {
  const weight = ({ unrest, disaster }: ProvinceRecord): number => unrest + (disaster ? 15 : 0)
  const alarmed = Object.entries(S.provinces).filter(([, p]) => {
    const ours = !p._dominion && !p.lostTo && !(p.lostAtStart && !marked('liaoRetaken')) && !(p.occupied && S.nanming)
    return ours && (!!p.disaster || p.unrest >= 70)
  })
  if (!alarmed.length) return null
  const [province, { disaster, disasterLv, unrest }] = alarmed.reduce((worst, next) => (weight(next[1]) > weight(worst[1]) ? next : worst))
  const woe = disaster && `【${disasterLv ? `${disaster}·${disasterLv}` : disaster}】`
  return {
    id: `prov_alarm_${province}`,
    from: `加急 · ${province}抚按`,
    title: woe ? '灾情急报' : '民变急报',
    urgent: true,
    text: woe ? inTurn(woe.includes('疫') ? PLAGUED : STRICKEN)(province, woe) : inTurn(RESTLESS)(province, Math.round(unrest)),
    choices: [
      {
        t: '发帑赈济，遣官抚辑',
        hint: `国库-20 · 漕粮-40 · 民心+2：${province}动乱-14，灾情或解（赈银按贪墨折损）`,
        effect: { treasury: -20, grain: -40, people: 2 },
        leak: 'quarter',
        act: call('calmProvince', province, 14),
      },
      {
        t: '着抚按竭力抚辑，帑不出京',
        hint: `不费钱粮：${province}动乱-5；然空言抚字，怨气暗积（民心-1）`,
        effect: { people: -1 },
        act: call('calmProvince', province, 5),
      },
      {
        t: '国库艰难，姑置勿问',
        hint: `不闻不问：${province}动乱+5 · 民心-2——溃痈之患，终须有人担待`,
        effect: { people: -2 },
        act: call('neglectProvince', province, 5),
      },
    ],
  }
}

/** Real relief may end the disaster itself. */
function calmProvince(name: string, by: number): void {
  const province = S.provinces[name]
  if (!province) return
  province.unrest = Math.max(5, province.unrest - by)
  if (by < 14 || !province.disaster || !chance(0.5)) return
  delete province.disaster
  delete province.disasterLv
}
function neglectProvince(name: string, by: number): void {
  const province = S.provinces[name]
  if (province) gain(province, 'unrest', by, 95)
}

const kept = { calmProvince, neglectProvince }
later(kept)
type Kept = typeof kept

declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
