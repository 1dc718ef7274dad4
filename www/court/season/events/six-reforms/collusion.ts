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

interface Rumour {
  seen: (name: string) => string
  true: (name: string) => string
  false: (name: string) => string
  left: string
}
const RUMOURS: readonly Rumour[] = [
  {
    seen: (name) =>
      `每月初三，${name}的管家到白云观进香，宫里一个小火者也去。两人不交一言，各带一把伞进门，各拿对方的一把出门。\n缇骑守了三回，三回都是晴天。`,
    true: (name) => `伞柄是空的，里头卷着会票。抄得银十五万两入太仓；${name}只求把伞留下，说是祖上的。`,
    false: () => '两把伞都劈开了，竹子是实心的。管家淋着雨回的家——偏是那天，下雨了。',
    left: '此事不问。下月初三，白云观门口多了三个卖伞的。',
  },
  {
    seen: (name) => `${name}家的厨子每旬进宫送一担酱菜，御膳房并不缺酱菜。坛子当天送还，比来时还沉。\n缇骑去尝过，说确是酱菜。`,
    true: () => '坛底有夹层，一层是银，一层是纸，抄着昨日御前的话。抄得银十五万两入太仓；御膳房从此自己腌菜。',
    false: () => '坛子砸了十一只，夹层里是盐。厨子说，压了盐，瓜才脆。',
    left: '此事不问。酱菜照送，御膳房的人多添了一碗饭。',
  },
  {
    seen: (name) => `${name}的密揭午后才封口，掌灯时司礼监已有人背得出第二行。问从何处听来，答：猜的。\n厂卫查了记档，此人这个月猜中了六回。`,
    true: () => '猜题的小火者供出月钱几何、谁家所给。抄得银十五万两入太仓；他说第七回也猜着了，猜的是今日。',
    false: (name) => `密揭的草稿，是${name}自己落在轿里的。轿夫拿去糊了灯笼，满街都看得见。`,
    left: '此事不问。下一道密揭还没写，已有人说写得好。',
  },
]

function collusion(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const name = nameOf(official)
  const rumour = RUMOURS[(S.flags._tjNtQ ?? 0) % RUMOURS.length]!
  return {
    tag: '苞苴 · 通内廷',
    title: `风闻 · ${name}交通内廷`,
    speaker: inPerson(official),
    body: rumour.seen(name),
    answers: [
      {
        t: '下厂卫彻查',
        hint: '耳目≥46：得实则抄家（太仓+15、文官+1）；无实则冤狱之气+5',
        why: S.intel < 46 && '耳目不逮，查亦徒然——打草惊蛇，反失其踪。',
        also() {
          if (chance(0.55)) {
            change({ treasury: 15, wenguan: 1 })
            S.log.push(`${name}交通内廷得实，籍没入官`)
            tip(rumour.true(name), 4200)
          } else {
            addGrief(5)
            tip(rumour.false(name), 4200)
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
        said: rumour.left,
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
