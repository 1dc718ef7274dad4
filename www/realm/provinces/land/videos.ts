import { provHeld } from '../../../core/reign/lands'
import { tip } from '../../../core/shell/notice'
import { gain, loss, own, S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'
import { countRelief } from './relieved'

// For a watched video a commissioner goes out and calms a province, once in two years each.

const lastSent = (province: string): number => S.flags[`_adSupY_${province}`] ?? -9

const videos = rewards({
  watchAdSuppress: {
    slot: '诏抚弹压 · 持节安民',
    unwatched: '片花未观毕，诏使未行。',
    iron: true,
    whyNot: (province: string) =>
      (!own(S.provinces, province) && '舆图之上，无此行省。') ||
      (!provHeld(province) && `${province}不在朝廷手里——诏抚使无从入境。`) ||
      (S.year - lastSent(province) < 2 && `${province} 诏抚使前番才去——抚民之使，不可岁出。`),
    grant(province: string) {
      const land = S.provinces[province]!
      S.flags[`_adSupY_${province}`] = S.year
      loss(land, 'unrest', 30)
      gain(land, 'morale', 5)
      if (land.disaster) countRelief(province)
      S.log.push(`遣诏抚使持节赴${province}，宣谕安民，动乱大减`)
      tip(`诏抚使持节入${province}，开仓宣谕、收葬暴骨——动乱 −30、民心 +5。${province} 士民箪食以迎。`, 4200)
    },
  },
})

type Videos = typeof videos
declare module '../../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../../core/state' {
  interface Flags {
    /** the year in which a commissioner was last sent to the province */
    [province: `_adSupY_${string}`]: number
  }
}
