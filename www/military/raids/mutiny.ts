import { stampNow } from '../../core/calendar'
import { pick } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import type { ArmyUnit } from '../register/army'
import { canLose, lose, unitOf } from '../register/doors'

// Who is not paid asks for it, first with drums.

/** the units that are short of pay */
export const unpaid = (): ArmyUnit[] => S.forces.ming.filter(({ men, supply }) => men > 0.5 && supply < 35)

/** {营} stands for the unit's name */
const RISINGS = [
  '{营}点卯，鼓敲了三通，没有人出帐。第四通是兵自己敲的，敲的是把总的房门。',
  '兵备道去{营}劝谕，收上来一摞当票：腰刀九口，棉甲四领，号旗一面。当铺掌柜也跟来了，问朝廷赎不赎。',
  '{营}伙房的粥照得见人影。一个伍长端着碗走进中军帐，请参将照一照自己；他身后，还跟着八百只碗。',
  '{营}把主将围在辕门里，没有动刀，只请他当众念饷册。念到「已支」两个字，营里静了一阵，辕门就倒了。',
  '{营}昨夜卖了营门：两扇榆木门板，换来十一石小米。守将去追，发现吃米的也有他的亲兵。',
  '{营}把空米袋堆在辕门外，一只袋上写一个月份。主将的马过不去，他下来念了一遍，也没有过去。',
  '{营}半夜有人吹号，来的人比操演时齐。把总问是谁吹的，底下答：肚子。',
  '{营}在校场上摆了一桌空碗，请各官入席。官都到了，没有人敢先坐。',
  '{营}把刀都送回了武库，收条上写明：换饭。库官不敢收，也不敢退。',
]

export function raiseMutiny(): void {
  const unit = pick(unpaid())
  if (!unit) return // it has melted away since the pay was missed
  raise('mutiny', unit.id, afresh('营兵鼓噪', RISINGS).replace('{营}', unit.name))
}

const SETTLED = [
  '饥卒得饷，鼓噪立弭。营中望阙拜呼万岁',
  '银锭当众剪开，剪钝了两把剪子。发到末一名，鼓声早停了',
  '领到饷的先去还米铺的账，掌柜已在营外等了三日',
  '兵排着队领银，领完又站到队尾，看看是不是真的',
]
function mutiny(id: string, rising: string): Scene {
  const unit = unitOf(id) // disbanded, perhaps, before the report was read
  const camp = unit?.name ?? '其营'
  const why = S.diff === 'iron' ? '铁案之世，欠饷一季而变生肘腋。' : '（欠饷连两季，营中已不可复压。）'
  return {
    tag: '兵变 · 急',
    title: '饷银久缺 · 营兵鼓噪',
    body: `${rising}\n${why}`,
    urgent: true,
    answers: [
      {
        t: '太仓发饷抚军',
        hint: '国库-15万：其营补给+20、士气+10，鼓噪立弭——太仓充盈，此正道也',
        why: S.treasury < 15 && '太仓不足十五万两——空言抚军，徒增其怒。',
        change: { treasury: -15 },
        also: () => calm(unit, 20, 10),
        said: `太仓出银十五万，星夜押赴${camp}——${inTurn(SETTLED)}。`,
        ms: 4200,
      },
      {
        t: '内帑发赏 · 看广告济军',
        hint: '广告之间，内帑立得二十万金，即赏诸军：其营补给+25、士气+15，鼓噪立弭——每变一回',
        ad: 'watchAdMutiny',
        change: { neichu: 20, army: 2 },
        also() {
          S.flags._mutinyAdQ = stampNow()
          calm(unit, 25, 15)
        },
        log: `内帑发赏二十万，${camp}鼓噪立弭`,
        said: `内帑 +20 万两立赏诸军——${camp}士卒欢呼拜阙，鼓噪立弭（补给+25、士气+15）。`,
        ms: 4200,
      },
      {
        t: '严旨弹压',
        hint: '缇骑入营斩为首者：其营士气-10、军心-6、皇威-2——变虽暂弭，怨毒愈深',
        change: { army: -6, authority: -2 },
        also: () => crush(unit),
      },
      {
        t: '姑忍不问',
        hint: `其营逸散（兵-${unit ? leaving(unit) : 0.8}万）、士气-8、军心-4——饥卒去而为盗`,
        change: { army: -4 },
        also: () => ignore(unit),
      },
    ],
  }
}

function calm(unit: ArmyUnit | undefined, supply: number, morale: number): void {
  S.flags._payMiss = 0
  if (!unit) return
  gain(unit, 'supply', supply)
  gain(unit, 'morale', morale)
}
const CRUSHED = [
  '为首七人伏法，营中肃然。夜里查铺，各帐的灯熄得太齐了。',
  '缇骑入营提人，没有一个反抗。再点名时空出五个位置，左右谁也不肯挪过去补。',
  '首级在辕门挂了三日，操演一丝不乱。只是将官走过，再没有人抬头。',
  '杖了四十人，没有一个出声。行杖的反倒喊了一声，是他同乡。',
  '为首的绑出辕门，全营送到门口。军法官念完罪状，没有人散。',
]
function crush(unit: ArmyUnit | undefined): void {
  S.flags._payMiss = 0
  if (unit) loss(unit, 'morale', 10, 5)
  tip(afresh('弹压营兵', CRUSHED), 4200)
}
const DESERTED = [
  '夜里走了几千人，号衣叠好留在铺上。第二天，山里的杆子忽然学会了列阵。',
  '朝廷没有回话，兵替朝廷回了：一队往南讨饭，一队往西，带着刀。',
  '逃卒沿途卖刀换饼。买刀的那些人，后来也没有种地。',
  '一夜少了几千人。回营的路上，哨兵遇着出营的哨兵，互相没有问口令。',
  '走的人在营墙上写了名字，各注明欠饷几月。字很齐，是营里的书手写的，他的名字在末尾。',
  '早晨吹号，回声比往日大。走了的人，把铺草留给了没有走的。',
]
const leaving = (unit: ArmyUnit): number => canLose(unit, 0.8, 0.3)
function ignore(unit: ArmyUnit | undefined): void {
  S.flags._payMiss = 0
  const gone = unit ? lose(unit, leaving(unit)) : 0
  if (unit) loss(unit, 'morale', 8, 5)
  tip(afresh('营兵逃散', DESERTED) + (gone ? `（${unit!.name}逃散 ${gone} 万）` : ''), 4200)
}

scenes({ mutiny })

declare module '../../core/state' {
  interface Flags {
    /** settlements in a row that found a unit short of pay */
    _payMiss: number
  }
}
