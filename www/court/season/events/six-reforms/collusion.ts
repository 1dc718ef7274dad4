import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, S } from '../../../../core/state'
import { inPerson } from '../../../../officials/punishment/face'
import { nameOf } from '../../../../officials/register/names'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { addGrief } from '../../../../officials/secret-police/framing/grief'
import { courtiers } from '../courtiers'

// A minister is said to buy what the inner court knows.

export function suspectCollusion(): void {
  if (S.flags._tjNtQ === stampNow() || !chance(0.13)) return
  S.flags._tjNtQ = stampNow()
  const outside = courtiers().filter(({ faction }) => !faction?.includes('宦'))
  if (outside.length) raise('collusion', pick(outside).id)
}

function collusion(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const name = nameOf(official)
  return {
    tag: '苞苴 · 通内廷',
    title: `风闻 · ${name}交通内廷`,
    speaker: inPerson(official),
    body: `每月初三，${name}的管家到白云观进香，宫里一个小火者也去。两人不交一言，各带一把伞进门，各拿对方的一把出门。\n缇骑守了三回，三回都是晴天。`,
    answers: [
      {
        t: '下厂卫彻查',
        hint: '耳目≥46：得实则抄家（太仓+15、文官+1）；无实则冤狱之气+5',
        why: S.intel < 46 && '耳目不逮，查亦徒然——打草惊蛇，反失其踪。',
        also() {
          if (chance(0.55)) {
            change({ treasury: 15, wenguan: 1 })
            S.log.push(`${name}交通内廷得实，籍没入官`)
            tip(`伞柄是空的，里头卷着会票。抄得银十五万两入太仓；${name}只求把伞留下，说是祖上的。`, 4200)
          } else {
            addGrief(5)
            tip(`两把伞都劈开了，竹子是实心的。管家淋着雨回的家——偏是那天，下雨了。`, 4200)
          }
        },
      },
      {
        t: '风闻不问',
        hint: '宦官+1、贪墨暗滋——内外交通之门渐启',
        change: { eunuch: 1 },
        also() {
          official.graft ??= 20
          gain(official, 'graft', 5, 95)
        },
        said: '此事不问。下月初三，白云观门口多了三个卖伞的。',
      },
    ],
  }
}
scenes({ collusion })

declare module '../../../../core/state' {
  interface Flags {
    /** the last rumour of a minister and the inner court */
    _tjNtQ: QuarterStamp
  }
}
