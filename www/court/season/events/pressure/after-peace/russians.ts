import { change } from '../../../../../core/effects'
import { provHeld } from '../../../../../core/reign/lands'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { turnedOut } from '../turn'
import { fightOnBorder } from './campaign'
import { harm } from './jurchens'
import { _pBurn, _pCd, _pP, becomes, yearsOfPeace } from './record'

// Beyond the Jurchens somebody else comes, with beards and muskets.

export function tryRussians(): boolean {
  const { nvDone, elosi, eloDone } = _pP()
  if (!nvDone || elosi || eloDone || yearsOfPeace() < 12 || !_pCd('elosi', 8)) return false
  _pBurn('elosi')
  return raise('press-russians')
}

const russians = (): Scene => ({
  tag: '边报 · 警',
  title: '罗刹东来 · 筑城雅克萨',
  must: true,
  body: '边报：有罗刹人越兴安岭而来，深目多髯，人持火器，于雅克萨伐木筑城，驱逐诸部。他们向每个部落收貂皮，也给收条；收条上的字没有人认得，催得却准时。',
  answers: [
    {
      t: '遣军驱逐，复我边徼',
      hint: '成败看军心与兵力 · 胜则其患永绝，皇威+3；败则折兵八千、皇威-3，扰边六季',
      also() {
        if (fightOnBorder(0.8)) {
          _pP().eloDone = 1
          change({ authority: 3 })
          return turnedOut('我军焚其木城，罗刹人沿江退走。灰里拣出一箱没有发完的收条，已经写到了后年。', 5200, '逐罗刹于塞外，毁雅克萨城')
        }
        _pP().elosi = 6
        change({ authority: -3 })
        turnedOut('木城外是壕，壕里泼了油。我军退回岭南，烧伤的比中弹的多。', 5200)
      },
    },
    {
      t: '遣使定界，以约弭兵',
      hint: '国库-8、外夷+1 · 其患永绝',
      why: S.treasury < 8 && '太仓不足八万',
      change: { treasury: -8, foreign: 1 },
      also: becomes({ eloDone: 1 }),
      log: '与罗刹立约，以兴安岭为界',
      said: '以兴安岭为界，尼布楚开市。约文一式三种，两边都不放心通事，末了是各自数了界碑才画的押。',
      ms: 5000,
    },
    {
      t: '绝徼荒寒，姑置之',
      hint: '不费分毫 · 扰边八季，藩部离心',
      also: becomes({ elosi: 8 }),
      said: '诏置不问。来春再探，木城添了一座钟楼，隔着江也听得见。',
      ms: 4400,
    },
  ],
})
scenes({ 'press-russians': russians })

/** the province behind the northern forts */
const BEHIND = '山西'
/** as many as the quarters they stay */
const TAKEN = [
  '收貂皮，诸部南避，宣大边墙下一夜添了几百顶帐房',
  '取鱼，占的是诸部的老鱼场。拔下来的帐房，一路搭到了边墙根',
  '伐木，伐到了人家祖坟前。诸部不敢争，又往南挪了两日的路',
  '量地，插下一路木桩。桩插到哪里，诸部的羊便赶到桩外',
  '征皮税，一顶帐房三张。交不出的连夜南走，到了边墙下才敢点灯',
  '换马，一面小镜换一匹。换过的人走到宣府来问，镜子可能换回马',
  '寻往南的路，抓去三个向导，都没有放回来。诸部的帐房又往南移了一程',
  '打猎，枪声响了三日。鹿往南跑，诸部跟着鹿走',
]
export function settleRussians(report: Report): void {
  const record = _pP()
  if (!record.elosi) return
  record.elosi--
  if (provHeld(BEHIND)) harm(BEHIND, 2, 3)
  loss(S, 'fanbu', 1)
  report.line(`雅克萨的罗刹又出城${afresh('罗刹出城', TAKEN)}（藩部-1）。`)
}
