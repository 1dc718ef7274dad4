import { change } from '../../core/effects'
import { chance } from '../../core/random'
import type { Speaker } from '../../core/shell/decision'
import { carryOut, type Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { _zfCleanFief, _zfFind, princeDies, princePortraitSrc } from '../children/house'
import type { ClanPrinceRecord } from '../person'
import { backToRegister, type ForPrince, isAtLarge, isInReach, memberOf } from './prince-deeds'
import { chargesOn, guardsOf, landOf, loyaltyOf, othersThan, sway, virtueOf } from './register'
import { _zfTitle, seatProvince } from './seats'
import { ON_DEATH, ON_PROTEST } from './texts'

// A prince is punished step by step, each time for something that is on file. The others watch.

const swayOthers = (prince: ClanPrinceRecord, by: number): void => {
  for (const other of othersThan(prince)) sway(other, by)
}
const isCharged = (prince: ClanPrinceRecord): boolean => chargesOn(prince) >= 1
const wasCut = ({ _cz = 0 }: ClanPrinceRecord): boolean => _cz >= 1
const whyNotLocked = (prince: ClanPrinceRecord): string | false =>
  (!wasCut(prince) && '循序渐进——须先削其护卫，且有逾制密报在案。') || (!isCharged(prince) && '旧罪已结——须再有逾制密报在案。')

// ---- his guards, his freedom, his rank

const LEAST = 0.1
const stripping: ForPrince = (prince) => {
  const title = _zfTitle(prince)
  const guards = guardsOf(prince)
  const left = Math.min(guards, Math.max(LEAST, Math.round((10 * guards) / 3) / 10))
  return (
    isAtLarge(prince) && {
      name: '削护卫',
      hint: `护卫 ${guards} 万削为 ${left} 万 · 其忠-10 · 勋贵-2 · 宗室-3`,
      danger: true,
      whyNot:
        (!isCharged(prince) && '削之无名——须先有逾制密报在案（密察或地方弹劾可得）。') ||
        (left === guards && wasCut(prince) && '护卫所余无几，已无可削——可议圈禁、夺爵。'),
      act() {
        Object.assign(prince, { guards: left, yuzhi: 0, _cz: (prince._cz ?? 0) + 1 })
        sway(prince, -10)
        change({ xungui: -2, zongshi: -3 })
        const said = `诏削 ${title} 护卫三之二——罪状既白，其藩上表谢罪，字字恭顺，字字怨毒。藩镇闻之知惧。（其忠-10、勋贵-2）`
        return { said, log: `削${title}护卫`, ms: 5000 }
      },
    }
  )
}

const confining: ForPrince = (prince) => {
  const title = _zfTitle(prince)
  return (
    isAtLarge(prince) && {
      name: '圈禁高墙',
      hint: '留其爵，护卫尽撤、岁禄减半 · 其忠-8 · 诸藩忠-2 · 勋贵-3 · 宗室-5 · 皇威+1',
      danger: true,
      whyNot: whyNotLocked(prince),
      act() {
        Object.assign(prince, { _quanjin: 1, guards: 0, _luHalf: true, _micha: 0 })
        sway(prince, -8)
        swayOthers(prince, -2)
        change({ xungui: -3, zongshi: -5, authority: 1 })
        const said = `诏：${title}（${prince.name}）着即赴凤阳高墙圈住——留其爵、废其事，护卫尽撤、岁禄减半。祖制高墙所以处宗室之过，非夺籍之比——宗室震栗知惧，然犹谓陛下留有转圜（勋贵-3、诸藩忠-2、皇威+1）。异日可【开释高墙】。`
        return { said, log: `圈禁${title}于凤阳高墙`, ms: 5600 }
      },
    }
  )
}
const releasing: ForPrince = (prince) => {
  const title = _zfTitle(prince)
  const home = prince.fiefed ? '复归藩府' : '还京听用'
  return (
    !!prince._quanjin && {
      name: '开释高墙',
      hint: `${home}，护卫不复、岁禄仍减半 · 其忠+8 · 勋贵+2 · 皇威-1`,
      act() {
        prince._quanjin = 0
        sway(prince, 8)
        change({ xungui: 2, authority: -1 })
        const said = `诏赦 ${title} 出凤阳高墙，${home}——其藩叩阙谢恩，涕泪交流：「臣自此洗心，不负天恩。」宗室称陛下亲亲之仁（勋贵+2、其忠+8，皇威-1）。`
        return { said, log: `开释${title}出高墙`, ms: 5000 }
      },
    }
  )
}

const deposing: ForPrince = (prince) => {
  const title = _zfTitle(prince)
  const proven = chargesOn(prince) >= 2
  return (
    isInReach(prince) && {
      name: '夺爵除籍',
      hint: `废为庶人，不可复封 · 诸藩忠-4 · 勋贵-6 · 宗室-8 · ${proven ? '皇威+1' : '罪状尚薄，文官-2'}`,
      danger: true,
      whyNot: whyNotLocked(prince),
      act() {
        const land = landOf(prince)
        _zfCleanFief(prince)
        Object.assign(prince, { deposed: true, guards: 0, fiefed: null, yuzhi: 0 })
        swayOthers(prince, -4)
        change({ xungui: -6, zongshi: -8, ...(proven ? { authority: 1 } : { wenguan: -2 }) })
        const opinion = proven ? '罪状累叠，天下谓上执法不阿（皇威+1）。' : '然罪状尚薄，清议私谓陛下刻薄寡恩（文官-2）。'
        const said = `诏夺 ${title}（${prince.name}）爵，除属籍，废为庶人——发凤阳高墙禁锢，${land}王府籍没入官。宗室震怒（勋贵-6、诸藩忠-4）。${opinion}`
        return { said, log: `夺${title}爵，废为庶人`, ms: 5600 }
      },
    }
  )
}

// ---- his life

const condemning: ForPrince = (prince) =>
  isInReach(prince) && {
    name: '赐死',
    hint: '下三法司议——犹可留其一命',
    danger: true,
    whyNot: (chargesOn(prince) < 2 || !wasCut(prince)) && '非十恶不赦——须罪状累叠（密报×2）且先经削夺。',
    act: () => {
      raise('clan-death', prince.id)
    },
  }

const faceOf = (prince: ClanPrinceRecord): Speaker => ({ src: princePortraitSrc(prince), name: prince.name, office: _zfTitle(prince) })

function death(id: string): Scene | undefined {
  const prince = memberOf(id)
  if (!prince) return
  const title = _zfTitle(prince)
  const land = landOf(prince)
  const hated = virtueOf(prince) < 35
  return {
    tag: '宗藩 · 赐死',
    title: `赐死 · ${title}`,
    speaker: faceOf(prince),
    body: `${title}（${prince.name}）逾制在案 ${chargesOn(prince)} 款，护卫既削，仍不知悔。三法司会议：当赐鸩。\n${hated ? ON_DEATH.hated(land) : ON_DEATH.mourned}\n此诏一下，无可收回。`,
    answers: [
      {
        t: '赐死——鸩酒全其体面',
        hint: `${hated ? '清议称快：文官+2、皇威+2' : '物议沸腾：文官-3、皇威-1、后宫-2'} · 宗室大震（勋贵-8、宗室-12、诸藩忠-6）`,
        change: { xungui: -8, zongshi: -12, ...(hated ? { wenguan: 2, authority: 2 } : { wenguan: -3, authority: -1, harem: -2 }) },
        also() {
          swayOthers(prince, -6)
          princeDies(prince, '赐死')
          prince.guards = 0
          backToRegister()
        },
        log: `赐死${title}`,
        said: `中使奉鸩至 ${land}——${title}再拜饮药，遗表称「臣罪当诛，皇上圣明」。${hated ? '其地百姓闻之，竟有燃爆竹者——史臣书曰：死有余辜。' : '丧音至京，诸王无不失色——清议汹汹，谓上残杀骨肉。'}`,
        ms: 5600,
      },
      {
        t: '且留一命——削爵足矣',
        hint: '不赐死——事止于此',
        closing: true,
        also: backToRegister,
        said: '陛下掷笔长叹：「终是朕之骨肉。」赐死之议，遂寝。',
        ms: 4200,
      },
    ],
  }
}

// ---- the others plead for him

/** how easily they do, by what was done to him */
const PROTEST = { quanj: ['圈禁高墙', 0.1], xueG: ['削护卫', 0.12], duoJ: ['夺爵除籍', 0.22] } as const
type Punished = keyof typeof PROTEST
const ENOUGH = 40

/** Carries out what hurts them all; they may answer at once. */
export function punish(prince: ClanPrinceRecord, kind: Punished, deed: Deed): void {
  const [act, base] = PROTEST[kind]
  const title = _zfTitle(prince)
  carryOut(deed, () => {
    const bitter = othersThan(prince).filter((other) => loyaltyOf(other) < ENOUGH).length
    const odds = base + 0.004 * Math.max(0, 50 - S.authority) + 0.03 * bitter
    if (!chance(odds) || !raise('clan-protest', prince.id, act, title)) backToRegister()
  })
}

function protest(id: string, act: string, title: string): Scene | undefined {
  const about = _zfFind(id)
  if (!about) return
  const others = othersThan(about)
  const leaders = [...others].sort((a, b) => loyaltyOf(a) - loyaltyOf(b)).slice(0, 3)
  const first = leaders[0]
  if (!first) return
  const land = seatProvince(first)
  const many = leaders.length > 1
  return {
    tag: '宗藩 · 联疏',
    title: `诸藩联疏 · 为${title}讼`,
    speaker: faceOf(first),
    body: `${title}（${about.name}）【${act}】之诏既下，${leaders.map((one) => _zfTitle(one) + (one.fiefed ? '' : one.name)).join('、')}${many ? '联名' : ''}上疏。疏里不辩他有罪无罪，只问一句：下一个是谁。\n${many ? ON_PROTEST.many : ON_PROTEST.one}`,
    answers: [
      {
        t: '峻拒之：国法不以亲亲废',
        hint: '皇威+1、勋贵-3、诸藩忠-5——或有藩府生事',
        change: { authority: 1, xungui: -3 },
        also() {
          for (const other of others) sway(other, -5)
          const riots = land && S.provinces[land] && chance(0.25)
          if (riots) {
            gain(S.provinces[land]!, 'unrest', 10, 96)
            first.yuzhi = chargesOn(first) + 1
          }
          const trouble = riots ? `${_zfTitle(first)}府护卫纵兵殴官、逐捕朝廷缇骑——${land}一时骚动（动乱+10）。其罪状已在案，可再处置。` : ''
          tip(`诏曰：「亲王有过，与国法俱——朕不以亲亲废祖宗之法。」联疏留中不报。诸藩缄口，然衔怨者众。${trouble}`, 5600)
        },
        log: '峻拒诸藩联疏',
      },
      {
        t: '温旨慰谕，善抚诸藩',
        hint: '皇威-1、勋贵+2、诸藩忠+3——骨肉之恩得全，然威稍损',
        change: { authority: -1, xungui: 2 },
        also() {
          for (const other of others) sway(other, 3)
        },
        log: '温旨慰谕诸藩',
        said: `诏答诸藩：「朕之于${S.generation ? '叔父兄弟' : '骨肉'}，岂有他哉？法不得已耳。」诸藩奉诏感泣，事渐寝——只是外廷清议，或谓陛下示之以弱。`,
        ms: 5200,
      },
    ],
  }
}
scenes({ 'clan-death': death, 'clan-protest': protest })

export const PUNISHMENT = { xueG: stripping, quanj: confining, kaishi: releasing, duoJ: deposing, ciS: condemning } satisfies Record<
  string,
  ForPrince
>
