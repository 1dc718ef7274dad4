import { chance } from '../../../../../core/random'
import { fmtN } from '../../../../../core/reign/figures'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { _pBurn, _pCd, _pK, _pP, becomes } from './record'

// Taxes are reckoned in silver, and the silver comes by ship.

export function trySilverFamine(): boolean {
  if (S.seaOpen < 2 || S.year < 1637 || _pP().baiyin || !_pCd('baiyin', 20) || !chance(0.3)) return false
  _pBurn('baiyin')
  return raise('press-silver-famine')
}

const silverFamine = (): Scene => ({
  tag: '市舶 · 急',
  title: '番舶不至 · 白银骤竭',
  must: true,
  body: '市舶司奏：前番到的船，舱已卸空；吕宋、长崎的银船，这一季一艘未到。银贵一倍，布贱一半，织布的人卖了两倍的布，只换回去年那一锭。税单上写的仍是银子，县官说，这个字他不敢改。',
  answers: [
    {
      t: '发内帑平市，诏钱钞兼行',
      hint: `${S.neichu >= 12 ? '内帑' : '国库'}-12 · 银荒两季可过`,
      why: S.neichu < 12 && S.treasury < 12 && '内帑、太仓皆不足十二万',
      change: S.neichu >= 12 ? { neichu: -12 } : { treasury: -12 },
      also: becomes({ baiyin: 2 }),
      log: '发帑平银价',
      said: '官银入市，银价当日便回落。囤银的人连夜出货，天亮前在巷口撞见了自己的东家。',
      ms: 4800,
    },
    {
      t: '遣使诘问西国，厚币通商',
      hint: '国库-8、外夷-1 · 银荒约四季',
      why: S.treasury < 8 && '太仓不足八万',
      change: { treasury: -8, foreign: -1 },
      also: becomes({ baiyin: 4 }),
      log: '遣使通商路',
      said: '使者带回几艘船，也带回一句话：他们那里今年也缺银子，正想来问我们。',
      ms: 4600,
    },
    {
      t: '天灾流行，非人力可回',
      hint: '不费分毫 · 银荒约六季，太仓、民心俱损',
      also: becomes({ baiyin: 6 }),
      said: '诏令静候。市面果然静了：没有银子，也就没有人讲价。',
      ms: 4600,
    },
  ],
})
scenes({ 'press-silver-famine': silverFamine })

const SEEN = [
  '各县解来的银子里，混着熔了的簪子。',
  '收税的案上摆着两只鹅，书办在问该折几钱。',
  '银匠铺关了门，招牌取下来，也验了验成色。',
  '铜钱换银，一早一个价，午后又一个价。',
  '当铺门口排着队，有一个人当的是秤。',
  '粮户拿布来完税，柜上量了半日，退了回去。',
]
const TOLL = 4
export const famineDue = (): number => (_pP().baiyin ? TOLL * _pK() : 0)
export function settleSilver(report: Report): void {
  const record = _pP()
  if (!record.baiyin) return
  record.baiyin--
  const toll = TOLL * _pK()
  loss(S, 'treasury', toll)
  if (record.baiyin % 2 === 0) loss(S, 'people', 1)
  const next = record.baiyin ? `估计还有 ${record.baiyin} 季。` : '港外已见银船，商路将复。'
  report.line(`【银荒】税银难齐，太仓-${fmtN(toll)}万。${afresh('银荒', SEEN)}${next}`)
}
