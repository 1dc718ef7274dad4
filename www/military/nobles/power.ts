import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { int } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { hasEmpress } from '../../family/person'
import { commandsCapital, headOf, houseOf, houses } from './house'
import { toHouses } from './roster'

// A house that is given much to do grows great, and then it has opinions. The player may leave this out.

export function nbPowerToggle(): void {
  S.flags.nbPower = !S.flags.nbPower
  tip(`世臣揽权${S.flags.nbPower ? '：许——世臣屡遣则势长，势大或干政，允驳自权。' : '：不许——世臣惟奉差遣，不预朝政。'}`)
  ops.save?.()
  toHouses()
}

export const OVERMIGHTY = 70

export function growPower(): void {
  for (const house of houses()) {
    const busy = house.post || house.chai || house.campaign || commandsCapital(house)
    house.power ??= 0
    if (busy) gain(house, 'power', 2)
    else loss(house, 'power', 1)
  }
  _nbPowerEvent()
}

/** What he speaks of, and what it costs to let him speak. */
const TOPICS = [
  { of: '新政之议', says: () => '言新政操切，请罢黜主办之臣', cost: '文官-2', pay: () => change({ wenguan: -2 }) },
  {
    of: '中宫之位',
    says: () => (hasEmpress() ? '言皇后母仪未孚，暗讽当更择贤淑' : '言中宫不可久虚，话里话外属意某家'),
    cost: '后宫-3',
    pay: () => change({ harem: -3 }),
  },
  {
    of: '储君之立',
    says: () => (S.flags.taizi ? '言东宫未孚众望，话里话外属意某邸' : '言国本宜早定，话里话外属意某邸'),
    cost: '国本-3',
    pay: () => loss(S, 'guoben', 3),
  },
] as const
const YEAR = 4

function _nbPowerEvent(): void {
  if (!S.flags.nbPower || _q4Now() - _q4(S.flags._nbPowQ) < YEAR) return
  const house = houses().find(({ power = 0 }) => power >= OVERMIGHTY)
  if (!house) return
  S.flags._nbPowQ = _q4Now()
  raise('noble-power', house.id, int(0, TOPICS.length - 1))
}

function meddling(id: string, topic: number): Scene | undefined {
  const house = houseOf(id)
  const matter = TOPICS[topic]
  if (!house || !matter) return
  const head = headOf(house)
  return {
    tag: '勋臣 · 干政',
    title: `${house.house}属意${matter.of}`,
    body: `${head}挟${house.post ? `镇守${house.post}之望` : '五军府之柄'}，权势已至 ${Math.round(house.power ?? 0)}。散朝之后，他不下阶，倚着铜鹤${matter.says()}。\n几位部郎绕道而行，绕到第三遍，都站住听了。`,
    answers: [
      {
        t: '姑妄听之',
        hint: `其忠+5 · 权势+5 · 勋贵+2 · ${matter.cost}——且看他还能说什么`,
        change: { xungui: 2 },
        also() {
          matter.pay()
          gain(house, 'loy', 5)
          house.power = Math.min(100, (house.power ?? 0) + 5)
        },
        log: `俯允${house.house}论${matter.of}`,
        said: `陛下笑而不罪——${house.house}退朝时腰杆又直了三分（其忠+5、权势+5、${matter.cost}）。`,
        ms: 4200,
      },
      {
        t: '面折廷争',
        hint: '皇威+1 · 其忠-8 · 权势-15 · 勋贵-2——天子之尊，岂容世臣置喙',
        change: { authority: 1, xungui: -2 },
        also() {
          loss(house, 'loy', 8)
          house.power = Math.max(0, (house.power ?? 0) - 15)
        },
        log: `面折${house.house}干政`,
        said: `陛下正色曰：「${matter.of}，朕自有主张——卿世臣也，毋预朝政！」${head}汗流谢罪，踉跄退出。（皇威+1、其忠-8、权势-15）`,
        ms: 4600,
      },
    ],
  }
}
scenes({ 'noble-power': meddling })

declare module '../../core/state' {
  interface Flags {
    nbPower: boolean
    _nbPowQ: QuarterNumber
  }
}
