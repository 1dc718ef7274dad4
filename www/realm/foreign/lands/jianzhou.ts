import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import type { DominionRecord } from '../../provinces/province'
import { dominionOf } from '../names'

// The home of the Later Jin is ours: shall magistrates rule it, or soldiers?

const LAND = '后金'

/** Once in a reign; who closes the question lets things be. */
export function askJianzhou(): void {
  if (S.flags._jdSetupShown || !waits()) return
  S.flags._jdSetupShown = 1
  raise('jianzhou')
}
/** What has grown together with the realm needs no such answer any more. */
function waits(): DominionRecord | undefined {
  const land = dominionOf(LAND)
  return land && !S.flags._jdSetupDone && land.status !== 'integrated' && land.status !== 'province' ? land : undefined
}

function settle(land: DominionRecord, decree: string): void {
  S.flags._jdSetupDone = 1
  if (!land.note?.includes(decree)) land.note = decree + (land.note ?? '')
}
export const DECREES = ['诏设布政使司，视同内郡——', '诏设都指挥使司，军管羁縻——'] as const

scenes({
  jianzhou(): Scene | undefined {
    const land = waits()
    if (!land) return
    return {
      tag: '经略辽东',
      title: '后金故地 · 设省抑或都司',
      body: '老营里搜出两箱册子。一箱记人丁，哪家几口、几头牛，写得比户部还细；一箱记披甲，只写谁的箭法好。吏部来要头一箱，兵部来要第二箱。\n设布政使司，视同内郡：赋税加厚，归化较速，只是处处要派良吏，动乱也略增。设都指挥使司，以军管民：地方安静，赋税仍薄，人心慢慢来。',
      answers: [
        {
          t: '设都司，军管羁縻',
          hint: '动乱-8 · 归化缓——稳而税薄',
          also() {
            loss(land, 'unrest', 8, 10)
            settle(land, DECREES[1])
          },
          log: '后金故地设都司',
          said: '诏设都指挥使司于后金故地——军管羁縻，因地制宜。',
          ms: 4200,
        },
        {
          t: '设省，视同内郡',
          hint: '税+4 · 归化+10 · 动乱+8——须遣良吏',
          also() {
            land.status = 'annexed'
            land.tax = (land.tax ?? 5) + 4
            land.guihua ??= 8
            gain(land, 'guihua', 10)
            gain(land, 'unrest', 8, 95)
            settle(land, DECREES[0])
          },
          log: '后金故地设省',
          said: '诏设辽东布政使司于后金故地——视同内郡，赋税加厚。',
          ms: 4200,
        },
      ],
    }
  },
})

declare module '../../../core/state' {
  interface Flags {
    /** the question has been asked, and answered */
    _jdSetupShown: 1
    _jdSetupDone: 1
  }
}
