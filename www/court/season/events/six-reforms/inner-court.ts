import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, S } from '../../../../core/state'
import { inTurn } from '../../../../core/wordings'
import { isEmpress } from '../../../../family/person'
import { lockUp } from '../../../../officials/arrests/taking'
import { sitsAtCourt } from '../../../../officials/offices/at-court'
import { inPerson } from '../../../../officials/punishment/face'
import { courtiers } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { pinOf } from '../../../../officials/register/ranks'
import { ladyOf, livingLadies } from '../consort-clan/people'

// While the throne is weak, the eunuch who copies its rescripts in red begins to write them himself.

const WEAK = 40
const INNER_COURT = /司礼监|秉笔|掌印/
const FORMER = /^[原前]/
const holdsBrush = ({ pos, post }: OfficialRecord): boolean => !FORMER.test(pos ?? '') && INNER_COURT.test(`${pos} ${post ?? ''}`)
const leadingEunuch = (): OfficialRecord | undefined => courtiers().find(holdsBrush)
/** The question may have waited: he may have lost the brush meanwhile. */
const stillWrites = (id: string): OfficialRecord | undefined => courtiers().find((official) => official.id === id && holdsBrush(official))

export function abuseRescripts(report: Report): void {
  const { authority, flags } = S
  const eunuch = authority < WEAK && leadingEunuch()
  if (!eunuch) return
  if (flags._phSiQ !== stampNow() && chance(authority < 20 ? 0.4 : 0.22)) {
    flags._phSiQ = stampNow()
    pick(authority < 30 ? [meddleWithLadies, judgeMinister, plot] : [meddleWithLadies, judgeMinister])(eunuch)
  }
  if ((flags._neixiang ?? 0) < 3 || flags._neixiangBoom) return
  flags._neixiangBoom = 1
  report.line(
    `宫禁风闻愈恶：内相之势已成，废立之议已不避人——${nameOf(eunuch)}之门，车马日夜不绝。陛下若再隐忍，变生肘腋只在早晚！（急以厂卫发之，或速振皇威）`,
    'warning',
    [eunuch.id],
  )
}
function meddleWithLadies({ id }: OfficialRecord): void {
  const ladies = livingLadies().filter((lady) => !isEmpress(lady)) // what comes to her first is her due
  raise('eunuch-and-ladies', id, ladies.length ? pick(ladies).id : '')
}
function judgeMinister({ id }: OfficialRecord): void {
  const able = S.officials.filter((official) => sitsAtCourt(official) && pinOf(official) <= 4 && (official.ability ?? 50) >= 60)
  if (able.length) raise('eunuch-and-minister', id, pick(able).id)
}
const plot = ({ id }: OfficialRecord): boolean => raise('eunuch-plots', id)

const FAVOURED: readonly ((hers: string, eunuch: string) => string)[] = [
  (hers, name) =>
    `尚膳监送食盒，原按位次走。这个月，头一只总是先到${hers}宫里，汤还烫着；位次高的几宫，喝的是凉的。问起来，说是${name}改了路线，省脚力。\n新路线比旧的长一里。`,
  (hers, name) =>
    `新缎进宫，原该各宫依次来挑。这一回先送到${hers}宫里，挑过了再送别处。别宫拿着的，尺头都短了一截。\n${name}说是织工量错了，尺子他已经罚过。`,
  (hers, name) =>
    `宫门落锁以后，只有${hers}宫里还叫得开角门。别宫有人夜里咳嗽，咳到天亮，才等来太医。问起来，${name}说那道门离太医近。\n量了量，远两道门。`,
]
function eunuchAndLadies(id: string, ladyId: string): Scene | undefined {
  const eunuch = stillWrites(id)
  if (!eunuch) return
  const name = nameOf(eunuch)
  const lady = ladyOf(ladyId)
  return {
    tag: '内廷 · 珰影',
    title: '妃嫔升降 · 皆有珰影',
    speaker: inPerson(eunuch),
    body: lady
      ? inTurn(FAVOURED)(lady.name, name)
      : `六宫的冬炭，单子先送${name}过目。他圈过的名字领红箩炭，没圈的领末子。今年宫人学会了一样本事：看烟的颜色，就知道谁昨日去谢过恩。`,
    answers: [
      {
        t: '密谕厂卫察其交通',
        hint: '耳目≥50：得实则宦官-3、皇威+1',
        why: S.intel < 50 && `厂卫耳目今 ${S.intel}，未足五十——宫墙之内，问谁都说不知。`,
        change: { eunuch: -3, authority: 1 },
        also: () => moveLoyalty(eunuch, -4),
        said: `厂卫查得往来礼单一册，${name}跪着认了。次日六宫的东西，又按位次送了。`,
      },
      {
        t: '隐忍不问',
        hint: '宦官+2——珰影渐浓',
        change: { eunuch: 2 },
        also() {
          if (!lady) return
          lady.favor ??= 50
          gain(lady, 'favor', 8)
        },
        said: `陛下没有问。${inTurn([
          `${name}当晚亲自提灯送驾，灯笼换了一只大的。`,
          `月底六宫来谢恩，谢完陛下，又往${name}值房去了一趟。`,
          `次日的单子送来，${name}把自己的名字写在了头一行。`,
        ])}`,
      },
    ],
  }
}

interface Meddling {
  told: (accused: string, eunuch: string) => string
  scolded: (accused: string, eunuch: string) => string
  ignored: string
}
const MEDDLINGS: readonly Meddling[] = [
  {
    told: (accused, name) =>
      `内阁给${accused}的考语是「勤慎」。批红送出来，「勤」字叫朱笔涂成了「勒」，底下多出一个「休」。${accused}的门生捧着这张纸，在${name}值房外站了半日，出来时，字又改回去了。\n纸上一笔不多，座师家里少了一方端砚。`,
    scolded: (_, name) => `朱笔收回御案。${name}磨了一上午的朱砂，一句话也没有。`,
    ignored: '此事不问。京中端砚，一月之间贵了三成。',
  },
  {
    told: (accused, name) =>
      `${accused}的考语，内阁拟的是「留任」。旨意还没有下，${name}的小火者已替他备好了送行的轿子。${accused}不肯上轿，在朝房坐了一夜。第二日旨意到了：「留任」二字还在，上头多出一个「暂」。\n轿子没有撤，停在巷口等。`,
    scolded: (_, name) => `轿子抬回了司礼监。${name}亲自去退轿钱，轿夫不敢收。`,
    ignored: '此事不问。那顶轿子后来送走了两位侍郎。',
  },
  {
    told: (accused, name) =>
      `京堂出缺，廷推三人，${accused}居首。旨意下来，点的是第四个，第四个原不在单上。${name}说，是抄旨的人眼花，多看了一行。\n${accused}把推单揣回去，裱了起来。`,
    scolded: (accused) => `旨意收回，重下一道，${accused}仍居首。抄旨的小内侍调去看管纸库，走时眼睛好得很。`,
    ignored: '此事不问。往后廷推的单子，末尾都留着一行空白。',
  },
]
function eunuchAndMinister(id: string, ministerId: string): Scene | undefined {
  const eunuch = stillWrites(id)
  const minister = freeOfficial(ministerId)
  if (!eunuch || !minister || !sitsAtCourt(minister)) return
  const name = nameOf(eunuch)
  const accused = nameOf(minister)
  const { told, scolded, ignored } = inTurn(MEDDLINGS)
  return {
    tag: '内廷 · 珰影',
    title: '大臣进退 · 票拟之上又有朱笔',
    speaker: inPerson(minister),
    body: told(accused, name),
    answers: [
      {
        t: '切责司礼监，收回旁落之朱',
        hint: '皇威+1、宦官-3——然内廷衔怨',
        change: { authority: 1, eunuch: -3 },
        also: () => moveLoyalty(eunuch, -5),
        said: scolded(accused, name),
      },
      {
        t: '得过且过',
        hint: '宦官+2、文官-2——大臣寒心',
        change: { eunuch: 2, wenguan: -2 },
        also: () => moveLoyalty(minister, -4),
        said: ignored,
      },
    ],
  }
}

function eunuchPlots(id: string): Scene | undefined {
  const eunuch = stillWrites(id)
  if (!eunuch) return
  const name = nameOf(eunuch)
  return {
    tag: '内廷 · 谋逆预警',
    title: '内相之渐 · 废立之议',
    urgent: true,
    speaker: inPerson(eunuch),
    body: `厂卫密报：${name}宅中连着三夜不点灯，厨下却送进十一份夜宵。缇骑翻过倒出来的碗，十只是粗瓷，一只底下烧着王府的款。\n<span class="down">今陛下皇威 ${Math.round(S.authority)}。</span>内侍进膳时照旧说「万岁」，只是近来，总要先想一想。`,
    answers: [
      {
        t: '密谕厂卫反制，先发制人',
        hint: '耳目≥60：五成破之（诛珰：皇威+3、宦官-8）；败则打草惊蛇',
        why: S.intel < 60 && '耳目未密（须≥60），骤动大珰，反为所乘——先兴厂卫，再图此獠。',
        also: () => strikeFirst(eunuch),
      },
      {
        t: '隐忍待时，外示恩宠',
        hint: '宦官+4、皇威-2——谋逆之渐+1（积三则变生肘腋）',
        change: { eunuch: 4, authority: -2 },
        also: countSign,
        said: `赐${name}蟒衣一袭。他谢恩时量了量袖子，说大了些，留着将来穿。`,
      },
    ],
  }
}
function countSign(): void {
  S.flags._neixiang = (S.flags._neixiang ?? 0) + 1
}
function strikeFirst(eunuch: OfficialRecord): void {
  const name = nameOf(eunuch)
  if (chance(0.5)) {
    lockUp(eunuch, '谋逆')
    change({ eunuch: -8, authority: 3 })
    S.flags._neixiang = 0
    S.log.push(`破内相之谋，锁拿${name}`)
    tip(`缇骑围宅时，夜宵刚端上桌。${name}下诏狱，那只王府的碗作了证物，一同收监。`, 4200)
  } else {
    change({ authority: -3, eunuch: 3 })
    countSign()
    tip(`缇骑到时灯火通明，${name}正请阖宅听《宝卷》，还给领队的留了座。有人先递了信。`, 4200)
  }
}

scenes({ 'eunuch-and-ladies': eunuchAndLadies, 'eunuch-and-minister': eunuchAndMinister, 'eunuch-plots': eunuchPlots })

declare module '../../../../core/state' {
  interface Flags {
    /** the last rescript that a eunuch abused */
    _phSiQ: QuarterStamp
    /** signs of a plot to depose the emperor; whether they have been told */
    _neixiang: number
    _neixiangBoom: 1
  }
}
