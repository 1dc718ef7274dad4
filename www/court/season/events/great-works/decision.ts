import { stampNow } from '../../../../core/calendar'
import { tip } from '../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { inTurn } from '../../../../core/wordings'
import type { GrandEvent } from './course'

const running = (): GrandEvent | undefined => (S.grandEvent as GrandEvent | null | undefined) ?? undefined

/** Asked after every report until it is over; the desk reopens it. */
export const tryGrandEvent = (): boolean => !!running() && raise(running()!.id)
export function openGrandEvent(): void {
  if (!tryGrandEvent()) tip('天下暂无大役。')
}

const BREACH = [
  '决口宽二百七十丈，两头筑着堤，中间走着船',
  '决口未合，水从旧县城南门进去，北门出来',
  '量水的竹竿接了三截，末一截还没有碰着底',
  '决口两岸各有半座村子，隔着水，还是一个里长',
]
const AT_THE_BREACH = [
  '户部说，先发一半，看看成效。臣最怕这一半。往年银尽停工，新桩泡在水里，下游的人捞起来，晒干了，又卖回给河工。',
  '户部问几时合龙，臣问几时发银。两道文书在路上错过，都没有人答。',
  '南岸的人家搬到堤上，先种葱，后养鸡。问他们几时回去，都看着河工。',
  '堤工点名，头一排是田在水底的几县。问他们怕不怕水，都说怕，所以来。',
  '下桩的号子一早便响，响到午后，桩又浮上来三根。臣请先发买石头的银：石头不会浮。',
]
function river(): Scene | undefined {
  const event = running()
  if (event?.id !== 'huanghe') return
  return {
    tag: '大役 · 河工',
    title: '黄河决口 · 为患方殷',
    body: `总河侍郎奏：${inTurn(BREACH)}。发银四十万，可昼夜并工；银只十五万，便请搭粮二十万石，饥民吃一日，抬一日土。\n${inTurn(AT_THE_BREACH)}`,
    answers: [
      {
        t: '发帑大治 · 速塞决口',
        hint: '国库-40 · 工期大进；民就工食，民心+4',
        why: S.treasury < 40 && '国库不足四十万。',
        change: { treasury: -40, people: 4 },
        log: '发帑塞河',
        also: () => work(2, '决口合龙，大河复归故道——两岸父老焚香罗拜，呼万岁声动原野。', '畚锸大集，决口渐狭——河工可期。'),
      },
      {
        t: '以工代赈，渐次绸缪',
        hint: '国库-15 · 漕粮-20 · 工期稍进 · 民心+2',
        why: (S.treasury < 15 && '国库不足十五万。') || (S.grain < 20 && '漕粮不足二十万石。'),
        change: { treasury: -15, grain: -20, people: 2 },
        also: () => work(1, '决口合龙，大河复归故道——两岸父老焚香罗拜。', '河工渐进——虽迟，民亦苏息。'),
      },
      {
        t: '暂且停工',
        hint: '不费一钱——然水患日深，户口田赋俱耗',
        said: `诏令停工——${inTurn(['河臣顿首无言，浊流依旧横溢', '民夫把筐倒扣在堤上，坐着看水', '打下去的桩留在水里，露着头'])}。`,
      },
    ],
  }
}
function work(done: number, closed: string, goesOn: string): void {
  const event = running()!
  event.remain = (event.remain ?? 3) - done
  if (event.remain > 0) return tip(goesOn)
  S.grandEvent = null
  S.flags.riverShutY = S.year
  tip(closed, 4200)
}

const FEVER = [
  [
    '疫区抬棺的人不够，棺材铺的伙计已先躺进去两个。药不难得，一服十二文；难的是支起大锅，逐巷分送，再给无主的尸首一口薄棺。',
    '有知县请先祈禳，说是便宜。那座庙的庙祝，也病倒了。',
  ],
  [
    '派去的医士十一人，回来七人，都说方子有效，只是病家等不到第三服。各巷若有一口药锅，便等得到。',
    '有知府请先祈禳，疏写得极好。送疏的差人咳了一路，通政司隔着门收的。',
  ],
  [
    '疫区的更夫不报更了，改报门牌，哪一家不应，天亮便去敲门。药已配下四万服，缺的是煎药的柴，和肯送药的人。',
    '有知县请先建醮，法坛已经搭好。搭坛的匠人第二日没有来领工钱。',
  ],
] as const
function plague(): Scene | undefined {
  const event = running()
  if (event?.id !== 'dayi') return
  const over = (): void => {
    S.grandEvent = null
  }
  const [seen, prayers] = inTurn(FEVER)
  return {
    tag: '大役 · 大疫',
    title: '大疫流行',
    picture: 'hanhuang',
    body: `太医院奏：${seen}内帑十五万，或太仓二十五万，便可开局。\n${prayers}\n<b>疫气一日不除，户口民心季季俱耗；顶栏「大役未平」可随时重开此疏。</b>`,
    answers: [
      {
        t: '发内帑施药设局',
        hint: '内帑-15 · 民心+6 · 疫气即敛',
        why: S.neichu < 15 && '内帑不足十五万。',
        change: { neichu: -15, people: 6 },
        also: over,
        log: '施药平疫',
        said: '惠民药局四设，疫气渐敛——万民感泣，呼万岁之声动于城野。',
        ms: 4200,
      },
      {
        t: '发太仓帑银施药',
        hint: '国库-25 · 民心+5 · 疫气即敛——内帑不足时，以太仓办之',
        why: S.treasury < 25 && '国库不足二十五万。',
        change: { treasury: -25, people: 5 },
        also: over,
        log: '发帑平疫',
        said: '户部发帑，药局四设，疫气渐敛——万民感泣，呼万岁之声动于城野。',
        ms: 4200,
      },
      {
        t: '诏有司祈禳穰灾',
        hint: '不费帑 · 民心+1——然疫气蔓延，户口暗耗',
        why: event.prayed === stampNow() && '本季已经祈禳，醮坛的香灰还没有扫。',
        change: { people: 1 },
        also: () => {
          event.prayed = stampNow()
        },
        said: '斋醮祈禳，诏书罪己——疫气未因此而息。',
      },
    ],
  }
}

scenes({ huanghe: river, dayi: plague })

declare module '../../../../core/state' {
  interface Flags {
    /** the year in which the great breach was closed */
    riverShutY: number
  }
}
