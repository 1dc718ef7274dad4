import { type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { daunt, embolden, strengthenJin } from '../../../../../military/raids/later-jin'
import { dominionOf } from '../../../../../realm/foreign/names'
import { askFirst, type Turn } from '../turn'

// The last khan of the steppe is dead, and whoever had lived beside him looks for another master. Sometimes the steppe itself has told of
// it already: he dies once.

const LOYAL = 30

export function loseChahar(turn: Turn): void {
  const isDue = (S.year === 1634 || S.year === 1635) && S.quarter === 2 && !S.flags._chhBian
  if (turn.taken || !isDue || !(S.forces.qing?.men >= 1) || S.flags.jianzhouFallen || dominionOf('察哈尔部')) return
  const leaves = S.mgLean < LOYAL
  S.flags._chhBian = leaves ? 1 : 2
  const khan = S.siyi?.察哈尔部
  const buried = khan?.fallen ? 1 : 0
  if (khan) khan.fallen = 1
  if (leaves) return askFirst(turn, 'press-chahar', buried)
  turn.taken = true
  turn.report.line(`${buried ? '察哈尔汗既殁' : '察哈尔汗为后金所逐，走死西陲'}。漠南诸部念着历年的赏赉，没有跟去投敌，仍替朝廷看着边墙。`, 'news')
}

function chahar(buried: 0 | 1 = 0): Scene {
  return {
    tag: '⚡ 塞变',
    title: '察哈尔之变 · 蒙古东附',
    must: true,
    body: `${buried ? '察哈尔汗既殁，部众东投后金' : '后金兵逐察哈尔汗，汗走死大草滩'}。其子捧传国之玺出降，玺用旧袍裹着，袍子还是当年朝廷赏的。\n漠南诸部从此替敌引路，哪一处边墙矮，他们放羊时早已看熟。若早年厚加赏赉，未必至此；如今余部尚在观望，犹可挽回。`,
    answers: [
      {
        t: '急遣使携金抚漠南余部',
        hint: '国库-25 → 挽回余部观望，入塞之势稍缓',
        why: S.treasury < 25 && '国库不足二十五万',
        change: { treasury: -25 },
        also() {
          S.mgLean = Math.max(S.mgLean, 0)
          daunt(0.02)
        },
        log: '察哈尔降后金，急抚漠南余部',
        said: '使者携金遍历诸帐。余部收了，既不说降，也不说不降，只把引路的人从边墙下叫了回去。（入塞之势稍缓）',
        ms: 4600,
      },
      {
        t: '蛮夷反复，不足虑也',
        hint: '不费 → 蒙古多折入后金：入塞率+5%、八旗+1万',
        also() {
          loss(S, 'mgLean', 200, -60)
          embolden(0.05)
          strengthenJin(1)
        },
        log: '察哈尔举部降后金',
        said: `玺到${S.flags.liaoRetaken ? '建州' : '沈阳'}，彼处张灯三日。礼部说那方玺是假的，说了三日，也没有人敢说真的在哪里。（入塞率+5%、八旗+1万）`,
        ms: 5000,
      },
    ],
  }
}
scenes({ 'press-chahar': chahar })

declare module '../../../../../core/state' {
  interface Flags {
    /** the fall of the Chahar khan is behind us: his people went over to the Later Jin with the great seal, or stayed where they were */
    _chhBian: 1 | 2
  }
}
