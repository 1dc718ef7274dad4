import { _q4, _q4Now, type QuarterNumber, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { courtTown, inSouth } from '../../core/reign/south'
import { carryOut, type Deed } from '../../core/shell/deed'
import { gain, S } from '../../core/state'
import { _isWuOfficial } from '../../officials/register/calling'
import { moveLoyalty } from '../../officials/register/hearts'
import { isFree } from '../../officials/register/out-of-office'
import { told } from './deed'
import { houses } from './house'
import { toHouses } from './roster'

// Days on which all of them come: the feast, the review of the capital army, the joint drill.

export function feast(): Deed {
  const held = S.flags.xunFeastQ === stampNow()
  return {
    name: '宴赉勋臣',
    hint: held ? '本季已宴' : '太仓−8 · 勋贵+3 · 军心+1 · 每季一次',
    done: held,
    whyNot: held ? '本季已宴过勋臣。' : S.treasury < 8 && '国库不足八万——宴赉之费无出。',
    act() {
      S.flags.xunFeastQ = stampNow()
      change({ treasury: -8 })
      const moved = told(change({ xungui: 3, army: 1 }))
      return { log: '宴赉勋臣于五军府', said: `赐宴五军都督府，公侯勋臣咸集——御酒温言，勋戚稍释怨望${moved}。`, ms: 3600 }
    },
  }
}

const COMMANDS = /总兵|都督|镇守|督师/

export function review(): Deed {
  const held = S.flags.yueJunY === S.year
  return {
    name: '大阅京营',
    hint: '太仓−10 · 精力−4 → 京营士气+5 · 军心+3 · 皇威+2 · 军门忠+2 · 每岁一阅',
    done: held,
    whyNot: held
      ? '今岁已大阅——阅军之礼，岁一行为盛。'
      : (S.treasury < 10 && '国库不足十万——大阅犒赏之费无出。') || (S.energy < 4 && '精力不济，难以亲临较场。'),
    act() {
      S.flags.yueJunY = S.year
      change({ treasury: -10, energy: -4 })
      for (const unit of S.forces.ming) if (!unit.prov || unit.prov === ops.seatProvince()) gain(unit, 'morale', 5, 95)
      for (const official of S.officials) {
        if (isFree(official) && (_isWuOfficial(official) || COMMANDS.test(official.pos ?? ''))) moveLoyalty(official, 2)
      }
      const moved = told(change({ army: 3, authority: 2 }), '京营士气+5', '军门诸将忠+2')
      return {
        log: inSouth() ? '车驾幸较场，大阅京营' : '大阅京营于德胜门外',
        said: `车驾幸较场，大阅京营——钲鼓动地，旌旗蔽空。将士山呼万岁，军威大振${moved}。`,
        ms: 4200,
      }
    },
  }
}

const YEAR = 4
export function drill(): Deed {
  const rests = S.flags.wjHsQ !== undefined && _q4Now() - _q4(S.flags.wjHsQ) < YEAR
  return {
    name: '五军府 · 演武会哨',
    hint: '国库−6 · 精力−3 · 军心+3、诸军补给+4、勋贵+2——四季一次',
    done: rests,
    whyNot:
      (!houses().length && '五军府已无世臣压阵。') ||
      (rests && '会哨之礼，四季一举——诸军方歇，不可屡兴。') ||
      (S.treasury < 6 && '国库不足六万——会哨犒赏之费无出。') ||
      (S.energy < 3 && '精力不济（须3）。'),
    act() {
      S.flags.wjHsQ = _q4Now()
      change({ treasury: -6, energy: -3 })
      for (const unit of S.forces.ming) gain(unit, 'supply', 4, 95)
      for (const house of houses()) if (!house.post) gain(house, 'loy', 2)
      const moved = told(change({ army: 3, xungui: 2 }), '诸军补给+4')
      return { log: '五军府演武会哨', said: `五军府演武会哨——世臣总戎，诸营甲仗鲜明，鼓声震野；在${courtTown()}勋臣与有荣焉${moved}。`, ms: 4200 }
    },
  }
}

export const forcesFeastXun = (): void => carryOut(feast(), toHouses)
export const forcesReview = (): void => carryOut(review(), toHouses)
export const wjHuishao = (): void => carryOut(drill(), toHouses)

declare module '../../core/state' {
  interface Flags {
    yueJunY: number
    wjHsQ: QuarterNumber
  }
}
