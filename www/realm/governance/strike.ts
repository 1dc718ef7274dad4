import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { nameOf } from '../../officials/register/names'
import type { ProvinceRecord } from '../provinces/province'
import { governed, servingIn } from './governed'

// The gentry of a province refuse the regular tax, and the emperor has four answers.

export type Course = 'hard' | 'split' | 'nab' | 'yield'

/** What is left of a province's regular tax. In the last quarter of a hard collection everybody pays. */
export function zsProvTaxK(_name: string, { base, strike, strikeHard, strikeYield }: ProvinceRecord): number {
  if (base === 'dashun') return 0
  if (strike && strikeHard !== 1) return 0.25
  return strikeYield ? 0.5 : 1
}

export function strikeIn(name: string): void {
  S.provinces[name]!.strike = 1
  S.log.push(`${name}缙绅抗税`)
  raise('tax-strike', name, afresh(`抗税 ${name}`, [0, 1]))
}

// ---- the four courses

/** Why a course cannot be taken. */
export function whyNoCourse(name: string, course: Course): string {
  const { strike, strikeHard = 0 } = own(S.provinces, name) ?? {}
  if (!strike) return '此地并无抗税之案。'
  if (strikeHard > 0) return `御史已在途监催，余 ${strikeHard} 季事平。`
  if (course === 'split' && S.authority < 50) return '皇威不足五十——缙绅谓朝廷可欺，分化无从谈起。'
  if (course === 'split' && S.treasury < 8) return '国库不足八万两——犒赏、宴劳皆须使费。'
  return course === 'nab' && S.intel < 55 ? '厂卫不足五十五——倡首者何人、庄田何处，皆不摸底，缇骑无从下手。' : ''
}

/** True when it was done. */
export function zsStrikeAct(name: string, course: Course): boolean {
  const why = whyNoCourse(name, course)
  if (why) tip(why)
  else {
    const province = S.provinces[name]!
    if (course !== 'hard') delete province.strike
    tip(COURSES[course].take(name, province), 4600)
    clamp()
    ops.save?.()
  }
  return !why
}

interface Row {
  t: string
  hint: string
  /** does it, and tells what came of it */
  take: (name: string, province: ProvinceRecord) => string
}
const COURSES: Readonly<Record<Course, Row>> = {
  hard: {
    t: '硬征——遣御史监催，欠粮即锁拿',
    hint: '国库仍有所入 · 该省民心-12、动乱+10 · 两季后事平；然生员闹事或延及他省',
    take(name, province) {
      province.strikeHard = 2
      gain(province, 'unrest', 10, 95)
      loss(province, 'morale', 12)
      change({ people: -3, gentry: -4 })
      S.log.push(`遣御史监催${name}逋赋`)
      return `御史赍旨监催——${name}锁拿抗粮缙绅十余人，正赋渐复（两季事平）。然怨声载道，民心思乱。${spread(name)}`
    },
  },
  split: {
    t: '分化瓦解——抚其首鼠两端者，孤其倡首',
    hint: '皇威须≥50 · 国库-8 · 事平而士绅-2 · 最稳妥',
    take(name) {
      change({ treasury: -8, gentry: -2 })
      S.log.push(`分化${name}抗税缙绅`)
      return afresh('分化抗税', SPLIT).replace('{省}', name)
    },
  },
  nab: {
    t: '拿办刺头——着厂卫缉其倡首者',
    hint: '厂卫须≥55 · 文官-4 · 清议哗然，然逋赋立复',
    take(name, province) {
      change({ wenguan: -4, partyHeat: 4, gentry: -5 })
      loss(province, 'unrest', 5, 5)
      S.log.push(`厂卫缉拿${name}抗税首恶`)
      return `缇骑夜入${name}，锁得倡首三人，正赋立复。${afresh('缉拿抗税', NABBED)}`
    },
  },
  yield: {
    t: '且迁就之——今岁缓征',
    hint: '本岁正赋减半 · 士绅+3 · 然他省闻风景从，来年抗税益多',
    take(name, province) {
      Object.assign(province, { strikeYield: 1, strikeYieldQ: stampNow() })
      change({ gentry: 3 })
      S.flags._strikeYield = stampNow()
      S.log.push(`缓征${name}逋赋`)
      return `缓征旨下，${name}${afresh('缓征', YIELDED)}`
    },
  },
}

const SPLIT = [
  '胁从者召来赐宴，倡首者独坐家中——{省}正赋复登。席未散，已有人托邻座把欠票捎去了县里。',
  '请帖送到九家，独漏了倡首的那一家。九家赴宴归来，各自开仓——{省}正赋复登。第十家在门口等了一夜帖子。',
]
const NABBED = ['次日府学罢讲，诸生把三张空椅抬上了明伦堂。', '三家的账房先去县里完了粮，才问人关在哪里。']
const YIELDED = [
  '缙绅张灯相贺。户部连夜另立一册，专记明年来援此例的省份，逋欠将日多。',
  '各县当日收了催粮的牌。邻省缙绅派人来抄这道旨，抄得一字不差。',
  '田主请戏三日。邻省的缙绅也来看，散场时不问戏，只问这道旨是怎样求来的。',
]

/** The students of another province hear of it. */
function spread(from: string): string {
  const others = governed().filter((name) => name !== from)
  if (!others.length || !chance(0.4)) return ''
  const other = pick(others)
  gain(S.provinces[other]!, 'unrest', 6, 95)
  return `${other}生员闻风鼓噪，抗税之势延及他省！`
}

// ---- what the emperor hears of it

/** the first time and the second */
const EVASIONS: Readonly<Record<string, readonly [string, string]>> = {
  '京师(北直隶)': [
    '畿内民田多寄在勋戚名下。催粮的走到庄门，先撞见赐庄的石碑，帽子磕掉了，不敢回去捡。',
    '庄头都说田是替宫里管的。问替哪一宫，各说各的；问到宫里，都说没有这处庄子。',
  ],
  南直隶: ['苏松一户分作百户，户户不及起征之数。一百张分家文书，用的是同一个错字。', '各图的粮长同一日病倒，药方也是同一张：静养，忌见官。'],
  浙江: [
    '诸生把欠粮册供在圣人像前，说谁要来取，先背一篇《论语》。县里的差役，没有一个走到第二章。',
    '差役到门，大户先请他看屋梁：房契早已当了。当铺在隔壁，掌柜是他兄弟。',
  ],
  江西: ['大户的田契都写作祠堂公产。问公产归谁，答归祖宗；问祖宗何在，指一指后山。', '合族公议，说粮该由长房先完。长房三代没有人了，牌位供在正中。'],
  湖广: [
    '湖田报作湖水，水退不报田。差役去催粮，缴上来两篓鲫鱼，说今年只长了这个。',
    '湖边的大户说田叫水占了，山下的大户说田叫人占了。照册上算，一省只剩下堤。',
  ],
  福建: [
    '田主都自称佃户，一层租一层。查到第七层，又是头一个开门的人。',
    '催粮的到了，满村只剩妇孺，说当家的都在海上。入夜，屋后有人喝酒划拳，一桌都是当家的。',
  ],
  山东: [
    '田都投在圣裔与王府门下。开征那日张榜寻地主，满县只有一个瞎眼的老道来应。',
    '大户把粮担到县门，说官斗不准，要先验斗。验斗的缺，去年便裁了。',
  ],
  广东: [
    '沙田随潮年年长，册上仍是洪武年的丈尺。问业主田到哪里为止，他说要等潮水退了才看得见。',
    '大户愿以沉香折粮，一两抵十石。香送进库里点了一支，是柏木。',
  ],
  河南: [
    '王庄、卫所、民田各有一册。田在哪一册都寻得着，粮在哪一册都寻不着。',
    '地契都改在佛寺名下。住持说出家人不问俗事；问他今年收了几仓，他答得出来。',
  ],
}

const COUNSEL = [
  '力请勿激缙绅：粮欠了可以补，学宫一罢课，就要拿兵去补了。',
  '请勿轻易拿人：锁进去一个，门外便来三百个，牢里坐不下，门外也坐不下。',
  '上了两本，一本请催，一本请缓，都画了押，听凭陛下发回哪一本。',
]

scenes({
  'tax-strike'(name: string, time = 0): Scene | undefined {
    const { strike, strikeHard } = own(S.provinces, name) ?? {}
    if (!strike || strikeHard || !provHeld(name)) return // it may have fallen since
    const governor = servingIn(name).find(({ postRole }) => postRole === '巡抚')
    const counsel = governor ? `巡抚${nameOf(governor)}${inTurn(COUNSEL)}` : '巡抚员缺，州县相顾，没有一个敢去敲第一家的门。'
    return {
      tag: '户部 · 逋赋',
      title: `${name}缙绅抗税，正赋不登`,
      body: `${own(EVASIONS, name)?.[time] ?? '此地缙绅，倚势抗粮。'}\n本季正赋，十不登三。${counsel}\n硬催恐激民变；缓征则今岁少了这一省，他省也在看着。如何处置，候旨。`,
      answers: (Object.keys(COURSES) as Course[]).map((course) => ({
        t: COURSES[course].t,
        hint: COURSES[course].hint,
        why: whyNoCourse(name, course),
        also: () => void zsStrikeAct(name, course),
      })),
    }
  },
})

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** its gentry refuse to pay */
    strike?: 1
    /** a censor collects for so many quarters yet */
    strikeHard?: number
    /** they were given time, and when */
    strikeYield?: 1
    strikeYieldQ?: QuarterStamp
  }
}
declare module '../../core/state' {
  interface Flags {
    /** when any province was last given time */
    _strikeYield: QuarterStamp
  }
}
