import { type Change, change, FX_LABEL, type Measure } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, random } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { inSouth, southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { type GameState, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'

// What kind of year it will be: drawn a year ahead, foretold in winter, not always rightly, and fulfilled when it begins.

interface YearOmen {
  name: string
  change?: Change
  /** follows its name: what is seen of it, before and after what it changes */
  seen?: readonly (readonly [before: string, after: string])[]
  bad?: true
}
const YEAR_OMENS: Readonly<Record<string, YearOmen>> = {
  han: { name: '亢旱' }, // the first year of every reign, never drawn
  feng: {
    name: '岁丰',
    change: { grain: 30, treasury: 20, people: 3, gentry: -2 },
    seen: [
      ['车不够用，谷子在码头多堆了三日', '然粮贱伤农，豪右乘贱收田，隐忧亦伏。'],
      ['仓外加了席囤，量谷的斗响到半夜', '粮价却跌了一半，有田的人反而睡不着。'],
      ['麦苗盖过了田埂，抄近路的人走岔了两回', '米铺一早便改小了水牌上的字。'],
      ['门口晾的干菜过了夜，没有人偷', '大户不收新租，先收邻家的田契。'],
    ],
  },
  ping: {
    name: '平年',
    change: { grain: 8 },
    seen: [
      ['有的县多种一亩，有的县少种一亩', ''],
      ['该下的雨下了，该晴的日子晴了一半', ''],
      ['老农看了看天，说还行', ''],
      ['灶王爷前的供，同往年一样多', ''],
    ],
  },
  xiong: {
    name: '岁凶',
    change: { grain: -20, people: -3, army: 2 },
    seen: [
      ['麦苗冻死了一半，粮价腾踊', '然流民无所食则投军，营中反得精壮；赈之得法，亦可收民心。'],
      ['集上的斗，一日小过一日', '招兵的旗下倒排了队，都先问管几顿。'],
      ['麦苗出了土，一垄只有三两棵', '青壮走去投营，村里剩下看门的老人。'],
      ['磨坊歇了三天，第四天磨的是豆荚', '营里点名，新来的应得最响。'],
    ],
    bad: true,
  },
  daxiong: {
    name: '大凶',
    change: { grain: -35, people: -6, shaanxi: 1, army: 3 },
    seen: [
      ['赤旱经岁，北地尤甚', '减膳撤乐，正在今日。'],
      ['汾河边上的人家，下到河心去挑水', '投军的父子同来，只求分在一口锅里。'],
      ['井里放下去的桶，听得见底', '驿路上的行人，白日也要结伴。'],
      ['连柳树也不发芽，喜鹊改在庙梁上做窝', '御膳房请旨减菜，先减的是看菜。'],
    ],
    bad: true,
  },
}
export const omenOf = (key: string): YearOmen => own(YEAR_OMENS, key) ?? YEAR_OMENS.ping!

// ---- the draw

type Bag = readonly (readonly [omen: string, weight: number])[]
const bag = (feng: number, ping: number, xiong: number, daxiong: number): Bag => Object.entries({ feng, ping, xiong, daxiong })

const OMEN_BAG = bag(22, 42, 26, 10)
const FROM_1629 = bag(18, 38, 30, 14)
const FROM_1632 = bag(14, 34, 34, 18)
const AFTER_SACRIFICE = bag(34, 42, 19, 5)

/** `year` is that of the draw, the one before the omen's own. */
export function rollOmenKey(flags: GameState['flags'] | undefined, year: number): string {
  const usual = year >= 1632 ? FROM_1632 : year >= 1629 ? FROM_1629 : OMEN_BAG
  const drawn = flags?.qigu && chance(0.3) ? AFTER_SACRIFICE : usual
  let left = random() * drawn.reduce((sum, [, weight]) => sum + weight, 0)
  for (const [omen, weight] of drawn) {
    left -= weight
    if (left <= 0) return omen
  }
  return 'ping'
}

// ---- the new year

export function fulfilOmen(report: Report): void {
  S.omenCur = spared(S.omenNext, report)
  S.omenNext = rollOmenKey(S.flags, S.year)
  S.omenFore = chance(0.7) ? S.omenNext : rollOmenKey(undefined, S.year)
  delete S.flags.qigu
  const { name, change: by, seen, bad } = omenOf(S.omenCur)
  if (!seen) return
  const isFar = southernScenario() // there the unrest of Shaanxi is somebody else's
  const moved = Object.entries(change({ ...by, ...(isFar && { shaanxi: 0 }) })) // an empty granary loses nothing
  const effect = moved
    .map(([measure, sum]) => `${own(IN_THE_REPORT, measure) ?? FX_LABEL[measure as Measure][0]}${sum > 0 ? '+' : ''}${sum}`)
    .join('、')
  const heard = seen.filter(([before]) => !/汾河|北地/.test(before) || provHeld('山西'))
  const [before, after] = afresh(`岁 ${name}`, heard)
  report.line(
    `钦天监奏：今岁<b>${name}</b>——${before}${effect && `（${effect}）`}。${after}`,
    by?.shaanxi ? 'warning suffers' : bad && 'warning',
    EVERY_YEAR,
  )
}
const IN_THE_REPORT: Readonly<Record<string, string>> = { grain: '漕粮', treasury: '库银' }
/** It speaks of no one place, and is news although last year's was the same. */
const EVERY_YEAR: string[] = []

/** A charm from the treasury covers the first two new years, whether they need it or not. */
function spared(omen: string, report: Report): string {
  const years = S.flags.qitianYears ?? 0
  if (years <= 0) return omen
  S.flags.qitianYears = years - 1
  if (!omenOf(omen).bad) return omen
  report.line('钦天监密奏：去岁所祈符箓显应——凶签竟转平年，钦天监啧啧称异。')
  return 'ping'
}

// ---- the winter before it

const DOUBTS = [
  '占候之术十得六七，未可全凭',
  '监正自陈，近年所占，三回错过一回',
  '两位监副同看一片云，看出了两样',
  '那几夜多云，只看见半边天',
  '来年未到，谁也说不准；监中照例说了',
]
export function yearForecast(report: Report): void {
  const { name, bad } = omenOf(S.omenFore)
  report.line(`钦天监密奏来年天象：约呈「<b>${name}</b>」之征——${afresh('占候', DOUBTS)}${bad ? '；宜趁冬积粟备赈' : ''}。`, undefined, EVERY_YEAR)
  if (S.year === 1643 && !inSouth() && !S.flags.jiashen) prophesyFall(report)
}

function prophesyFall(report: Report): void {
  const rebels = Object.values(S.forces.rebels).reduce((sum, { men }) => sum + men, 0)
  if (rebels <= 0) return report.line('钦天监密奏：来岁甲申，谶纬之家颇有危言——然内寇既平，天命在我，可安圣怀。')
  const { taizi, taiziNJ, _czSishou: sworn } = S.flags // who speaks of leaving is beheaded
  const otherwise = taizi && ops._jianGuoHeir() && !taiziNJ ? '，或早遣太子南狩监国' : sworn ? '' : '，或早备车驾南巡'
  report.line(
    `【钦天监·密奏】来岁甲申——谶纬之家皆言「十八子之谶」应在明年。流寇${rebels < 10 ? '余氛未靖' : '未平'}（${fmtN(rebels)}万众在野），若不于今冬明春剿平，贼众东来之日，京师恐有不测。<b>务于来春之前荡平内寇${otherwise}。</b>`,
    'warning',
  )
}

declare module '../../core/state' {
  interface Flags {
    /** the emperor has ploughed and prayed for rain this year */
    qigu: 1
  }
}
