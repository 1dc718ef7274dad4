import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { jinName } from '../../core/reign/later-jin'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { embolden } from './later-jin'

const DEMANDS = [
  '使骑马直入驿馆，不解弓，递上一张清单：岁输银三十万两。末行小字写着，逾期则自来取。',
  '使带来一杆秤，说贵国的库平总短分量，今年起每岁三十万两，请用这杆秤。称不足，秋后他们到京城来补。',
  '使所赍国书错了三个字，数目没有错：每年三十万两。通事劝他改，他说不必，来日在城下当面改。',
  '使向礼部讨一幅蓟镇舆图，说回程怕迷路。又道：岁致三十万两，这图便只用来回家。',
  '使献马一匹，索银岁三十万两。马是去年从我边堡牵走的，鞍上官印还在；他说，不给，便再来牵。',
]

const PAID = [
  '三十万两装了六十辆车，使者逐箱验过，道了声谢。午门外，言官的疏也装了半车。',
  '敌使满意而去，临行夸京师的银子成色好。有御史请将此语刻石，立在户部门前。',
  '银子出了关，边上果然静了。户部主事在账上写「岁币」，给事中夺过笔，改作「国耻」。',
  '三十万两过秤，使者少算了一箱，又回来说明。满朝都夸他诚实，没有人笑。',
]
const REFUSED = [
  '使者被送出德胜门，沿街有人叫好。他回头数了数城上的炮，也记下了。',
  '国书原样掷还，朝堂称快。旬日后边报：口外各部正在征粮。',
  '敌使空车回去，都人放了一夜爆竹。塞外也没有睡，磨了一夜炒面。',
  '使者听完斥责，请通事再译一遍，说要照原话带回去。他记性很好。',
]

export function receiveEnvoy(): void {
  raise('envoy', _q4Now(), afresh('勒索岁币', DEMANDS))
}

function envoy(quarter: QuarterNumber, demand: string): Scene {
  return {
    tag: '敌书 · 倨',
    title: '敌使入边 · 勒索岁币',
    body: `${jinName()}${demand}\n廷臣或主姑予纾祸，或主严词斥还——两议相持，候圣裁。`,
    answers: [
      {
        t: '姑予金币纾祸',
        hint: '国库-30万 · 皇威-3（清议耻之）；入塞之意-8%，一岁之内不再来索',
        why: S.treasury < 30 && '太仓不足三十万——欲予而不能，徒为敌使所笑。',
        change: { treasury: -30, authority: -3, gentry: -2 },
        also() {
          S.flags._leshiQ = quarter
          loss(S, 'enemyRate', 0.08, 0.1)
          tip(afresh('予币', PAID), 4200)
        },
        log: '敌使勒索，予金币三十万纾祸',
      },
      {
        t: '严词斥还其使',
        hint: '分文不与：入塞之意+6%（敌必报复）· 军心+2、文官+2（朝野称快）',
        change: { army: 2, wenguan: 2 },
        also() {
          S.flags._leshiQ = quarter
          embolden(0.06)
          tip(afresh('斥使', REFUSED), 4200)
        },
        log: '斥还敌使，不与岁币',
      },
    ],
  }
}

scenes({ envoy })

declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last envoy who was answered */
    _leshiQ: QuarterNumber
  }
}
