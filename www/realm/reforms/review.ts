import { eraTextYear } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { notedPerson } from '../../core/shell/mentions'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import type { BuiltMemorial } from '../../court/memorials/row'
import { _inOffice, atCourt, sitsAtCourt } from '../../officials/offices/at-court'
import { _isWuOfficial, isBornNoble, isEunuch } from '../../officials/register/calling'
import { inOffice } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { lawsNow } from './laws'

// Now and then somebody reports how a law fares once it has left the capital.

type Report = (who: string, law: string, since: string) => string
const GOOD: readonly Report[] = [
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，臣所过三县，问老农，答得出；问书办，答得更快。民称其便，官习其文。只是抄录渐熟，有县吏将报过的册子改了年月，又送了一回。臣恐法不坏于难行，而坏于顺手，乞降明旨，使人知朝廷还在看。`,
  (who, law, since) =>
    `${who}奏：${since}诏行【${law}】，初时州县日日请示，如今无一禀。臣疑其废，亲往查看，却是人人会了，不必再问。民便之，司安之。然新来的吏目不知旧弊，已有人说此法不过如此。乞申明一次，勿待其生疏。`,
  (who, law, since) =>
    `${who}奏：${since}诏行【${law}】，臣过一县，告示已被雨打烂，百姓照旧依着行。问里长何不换一张，答：人人背得，省一张纸。民便之，官亦省事。惟邻县的告示崭新，臣还不敢放心。乞岁遣一员，看人，不看告示。`,
]
const BAD: readonly Report[] = [
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，各县俱报「奉行无缺」，字句相同，连错字也同在第三行。臣访得有乡民为此法纳过两回脚钱，问纳与谁，答：纳与来说不必纳钱的人。乞严核奉行之官，勿只核其文。`,
  (who, law, since) =>
    `${who}奏：${since}诏行【${law}】，某县将诏书供在堂上，香火甚盛，里头写的什么，满衙无人说得出。另有差役借此名目下乡，饭要现杀的鸡。法是好法，走到村口便换了人。乞岁终考其实效，以定去留。`,
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，某府每报一回，成效便加一成，如今已过十成。臣请看实处，知府开了一间库房，里头整整齐齐，都是报册的底稿。乞严核奉行之官，以实效定去留。`,
]
/** An army's reform is seen in the camps, not in the villages. */
const GOOD_IN_CAMP: readonly Report[] = [
  (who, law, since) =>
    `${who}奏：${since}诏行【${law}】，臣五更入营，事先没有告知，营中已在点名。点到第三十七名无人应，把总说此人昨夜病故，今日便报缺。从前这样的人，还要再吃十年的粮。军士称便，将官称严。臣恐日久人懈，乞岁遣一员，仍不告知。`,
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，老卒说头几日人人都骂，如今新兵来了也骂，拦着不许骂的，正是起初骂得最响的那几个。臣观其操，不甚好看，件件有用。惟诸营各有土法，久则各是一法。乞申明条例，令其归一。`,
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，臣到营正值放饷，唱一名，走出一人，唱完恰好无余。有老军领了银，当面称过，又替同伍称了一遍，说从前不必称，到手便是缺的。军士称便。惟点验之员皆已熟面，乞岁更其人。`,
]
const BAD_IN_CAMP: readonly Report[] = [
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，臣连阅三营，行伍整齐。阅到第三营，有个老卒朝臣点头，原来早上已经见过，午后又见过。三营的兵，是同一营人。乞严核奉行之官，三处同日点阅。`,
  (who, law, since) =>
    `${who}奏：${since}诏行【${law}】，某营将诏书刻在照壁上，字大如斗。兵士日日从底下过，说挡风甚好。臣问主将所行何事，答：正在行。乞岁终考其实效，以定去留。`,
  (who, law, since) =>
    `${who}奏：【${law}】自${since}诏行，臣查某营操册，晴日雨日皆书「合操」，连下月的也已记满。问是谁记的，答：一次记完，省得临时忙乱。乞勿只看册，岁终亲临一操，以定去留。`,
]

export function buildLawReviewMem(): BuiltMemorial | null {
  const laws = lawsNow()
  const reporters = S.officials.filter((official) => _inOffice(official) && !isEunuch(official)) // a eunuch does not call himself 臣
  if (!laws.length || !reporters.length) return null
  const { id, name, b, y } = pick(laws)
  const inCamp = b === 'jun'
  const seesIt = (official: OfficialRecord): boolean =>
    inCamp ? _isWuOfficial(official) || isBornNoble(official) || /兵部|御史/.test(official.pos) : sitsAtCourt(official)
  const atHand = reporters.filter((official) => atCourt(official) && seesIt(official))
  const reporter = pick(atHand.length ? atHand : reporters)
  const [good, bad] = inCamp ? [GOOD_IN_CAMP, BAD_IN_CAMP] : [GOOD, BAD]
  const well = chance(0.55)
  const report = afresh(`奉行考成${inCamp ? '营' : ''}${well ? '善' : '弊'}`, well ? good : bad)
  return {
    id: `lawrev_${id}`,
    from: '法度奉行 · 廷臣奏报',
    title: `【${name}】奉行考成`,
    text: report(`${notedPerson(reporter.id, reporter.name)}（${inOffice(reporter)}）`, name, eraTextYear(y)),
    choices: [
      { t: '着有司实力奉行，岁终考成', hint: '法度既颁，必期实效', effect: { authority: 2 } },
      { t: '借此修省，戒急戒躁', hint: '兼听则明', effect: { wenguan: 2 } },
      { t: '置之高阁，不必深究', hint: '诏令自此轻矣', effect: { authority: -1, wenguan: -2 } },
    ],
  }
}
