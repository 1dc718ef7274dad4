import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { courtCity } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { addGrief } from '../../officials/secret-police/framing/grief'
import { crownPrince } from '../children/house'
import type { PrinceRecord } from '../person'
import { type Party, sonOf } from './contest'
import { _zhenDeath } from './mourning'
import { isRegent } from './regent'
import { alienate, beside, move, stir } from './standing'
import { SCANDALS } from './texts'

// What the quarrel about the throne brings once in a run: poison, a madman at the gate, a book under every door.

/** a party and the prince whom it backs */
export interface Side {
  party: Party
  prince: PrinceRecord
}
export type Breaks = (one: Side, other: Side, report: Report) => void

// ---- poison

export function poison(one: Side, foe: Side, report: Report): void {
  const [{ party, prince }, other] = isRegent(foe.prince) || chance(0.5) ? [one, foe] : [foe, one]
  const dies = chance(0.45)
  move(prince, { health: -38 })
  report.line(`宫闱剧变：${prince.name} 羹中见鸩——${dies ? '毒发不治' : '幸而未死'}，廷议汹汹。`, 'warning', [prince.id])
  raise('prince-poisoned', prince.id, party, other.party, dies ? 1 : 0)
}
function poisoned(id: string, own: string, other: string, dies: number): Scene | undefined {
  const prince = sonOf(id)
  if (!prince) return
  const fate = (): void => {
    if (dies) _zhenDeath(prince)
  }
  return {
    tag: '宫闱 · 剧变',
    title: '鸩毒之案',
    speaker: beside(prince),
    body: SCANDALS.poison({ name: prince.name, own, other }),
    answers: [
      {
        t: '厂卫穷治，必得主使',
        hint: `五成有余可得主使，${other}重创（夺嫡之渐−2、党争+2）；失之则冤狱起、党争+4`,
        why: S.intel < 60 && '耳目未密（须≥60），穷治无从——汤药之事最难点验，打草反惊蛇。',
        also() {
          const found = chance(0.55)
          change({ partyHeat: found ? 2 : 4 })
          if (found) {
            stir(-2)
            alienate(other, 8)
            tip(
              `缇骑穷治七昼夜：尚食局一名典膳熬不过刑，供出受${other}门客之金——其人已缢于狱，线断于此。${other}门下满城风雨，气焰大挫。（夺嫡之渐−2 · 其党离心）`,
              5200,
            )
          } else {
            addGrief(6)
            tip(`穷治两月，瘐死三人而实证终缺——清议大哗，谓「厂卫借鸩案网人」。${own}愈愤，${other}愈惧，朝堂自此无宁日。（党争+4 · 冤狱+6）`, 5200)
          }
          fate()
        },
        log: '鸩毒案：穷治',
      },
      {
        t: '秘而弥缝，不使外扬',
        hint: '皇威−1、夺嫡之渐+1——家丑不外扬，然毒手未除',
        closing: true,
        change: { authority: -1 },
        also() {
          stir(1)
          fate()
        },
        log: '鸩毒案：弥缝',
        said: '诏曰「皇子偶恙」，弹章一概留中——羹案就此沉入井底。只是经此一事，东宫入口之物，皆须中人先试。（皇威−1 · 夺嫡之渐+1）',
        ms: 5000,
      },
    ],
  }
}

// ---- a madman with a club

export function attack({ party, prince }: Side, other: Side, report: Report): void {
  report.line(`宫闱惊变：狂男子持梃${prince.id === crownPrince()?.id ? '犯东宫' : '闯宫'}——梃击之案已下廷议。`, 'warning', [prince.id])
  raise('prince-attacked', prince.id, party, other.party)
}
function attacked(id: string, own: string, other: string): Scene | undefined {
  const prince = sonOf(id)
  return (
    prince && {
      tag: '宫闱 · 惊变',
      title: '梃击之案',
      speaker: beside(prince),
      body: SCANDALS.club({ name: prince.name, own, other }),
      answers: [
        {
          t: '诏厂卫严鞫主使',
          hint: `或追出幕后之人——党争+2、${other}离心（文官−3）；夺嫡之渐−1`,
          change: { partyHeat: 2, wenguan: -3 },
          also() {
            stir(-1)
            alienate(other, 5)
          },
          log: '梃击案：严鞫主使',
          said: `问到第七日，他说出一个送过他新鞋的人，是${other}门下的食客。提来对质，食客已死在狱中。（党争+2 · 文官−3 · 夺嫡之渐−1）`,
          ms: 4600,
        },
        {
          t: '定为疯癫，磔之以安人心',
          hint: `大事化小——皇威−1、夺嫡之渐−1；${own}谓陛下回护（其党忠诚−3）`,
          closing: true,
          change: { authority: -1 },
          also() {
            stir(-1)
            alienate(own, 3)
          },
          log: '梃击案：定为疯癫',
          said: `三法司会勘，定为疯癫，磔于市，不复株连。${own}诸臣散朝时走得很慢，都说陛下护的是${other}。（皇威−1 · 夺嫡之渐−1）`,
          ms: 4600,
        },
      ],
    }
  )
}

// ---- a pamphlet

export function slander({ party }: Side, other: Side, report: Report): void {
  report.line(`妖书流播${courtCity()}，妄言${crownPrince() ? '易' : '立'}储——举国汹汹。`, 'warning', [other.prince.id])
  raise('prince-slandered', other.prince.id, other.party, party)
}
function slandered(id: string, own: string, other: string): Scene | undefined {
  const prince = sonOf(id)
  return (
    prince && {
      tag: '宫闱 · 妖书',
      title: '妖书流播',
      speaker: beside(prince),
      body: SCANDALS.pamphlet({ name: prince.name, own, other }),
      answers: [
        {
          t: '诏厂卫穷治造书者',
          hint: `缇骑四出——厂卫−2、文官−2；得之则夺嫡之渐−2，并挫${own}气焰`,
          change: { intel: -2, wenguan: -2 },
          also() {
            const found = chance(0.6)
            stir(found ? -2 : 1)
            if (found) move(prince, { prestige: -3 })
            const said = found
              ? `满城刻工里，只有一个把「之」字末笔往上挑。他常年替${own}门下刻诗稿，一问便认了。（夺嫡之渐−2 · ${prince.name}人望−3）`
              : '缇骑四出，罗织数人而终无的据——清议谓厂卫借题网人，造书者愈得意。（夺嫡之渐+1 · 文官−2）'
            tip(said, 4600)
          },
          log: '妖书案：穷治',
        },
        {
          t: '焚其书而不问',
          hint: '示天下以不疑——民心+1；然造言者无所惧，夺嫡之渐+1',
          closing: true,
          change: { people: 1 },
          also: () => stir(1),
          log: '妖书案：焚书不问',
          said: '书在午门外烧了半日。看的人很多，有人问里头写的什么，旁边的人便从头讲给他听。（民心+1 · 夺嫡之渐+1）',
          ms: 4600,
        },
      ],
    }
  )
}

scenes({ 'prince-poisoned': poisoned, 'prince-attacked': attacked, 'prince-slandered': slandered })
