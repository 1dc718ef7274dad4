import { _q4, _q4Now } from '../../core/calendar'
import { southernScenario } from '../../core/reign/south'
import { memorial } from '../../core/shell/decision'
import { whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { legitimacy } from '../clock/telling'
import { moveCourt } from '../land'
import { nmOwnerOf } from '../owners'
import { cityIn, isSeat, seatCity } from '../seat'
import { isBesieged } from './seat-battle'

// The court moves before anybody drives it out.

const REST = 4
const PRICE = 15
/** where each court may sit, and what speaks for it */
const SEATS: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  longwu: {
    福建: '山海为城，郑氏水师泊在门外——然兵之半、税之半，亦在郑氏手中',
    江西: '城坚粮足，杨廷麟旧部犹在，联结湖广忠贞营，进可窥长江，退可入岭表',
    广东: '岭表僻远，北骑难至——然去中原愈远，号令愈梗，天下或疑朝廷已弃恢复',
  },
  yongli: {
    广东: '肇庆滨西江，舟楫四通，便于号召岭海——然距敌一日近一日',
    广西: '桂林山川险固，瞿式耜经营有年——然入桂则岭海之财不入，朝廷愈瘠',
    get 云南() {
      return `滇中僻远，${S.flags.qianDead ? '去敌数千里' : '沐氏世镇'}——可保无虞，然天下或疑朝廷已弃中原`
    },
  },
}
const isSafe = (province: string): boolean =>
  !!S.provinces[province] &&
  !S.provinces[province].lostTo &&
  !S.provinces[province]._dominion &&
  ['own', 'nominal'].includes(nmOwnerOf(province) ?? '')
/** The old capital takes in any court that has won it back, and costs it no honour. */
const NANJING = '南直隶'
const HOME = '孝陵在望，六部衙门俱全，还都则名正——然长江千里，处处要兵守'
const destinations = (): string[] =>
  [NANJING, ...Object.keys(SEATS[S.nmRegime ?? ''] ?? {})].filter((province) => (!isSeat(province) || S.flags.nm_seaCourt) && isSafe(province))
const dishonour = (province: string): number => (province === NANJING ? 0 : 3)

export function nmMoveCourt(): void {
  if (!southernScenario()) return
  if (S.nmRegime === 'luwang' && !destinations().length) {
    return tip(
      S.flags.nm_seaCourt ? '行在已在舟山，四面是海——待南京光复，便可还都。' : '鲁监国以舟为家——江上危急时，自有【泛海入舟山】之路，不必预迁。',
      3600,
    )
  }
  if (isBesieged()) return tip('北骑已至郊畿——此时言迁，唯有决战或弃城二途！', 3600)
  const left = S.flags.nm_moveQ ? REST - (_q4Now() - _q4(S.flags.nm_moveQ)) : 0
  if (left > 0) return tip(`行在甫定，百官方安——播迁大事，四季之内不可再举（下次可迁：约${left}季后）。`, 4200)
  if (!raise('moving-court')) tip('环顾四方，竟无一省实控无警可驻跸——行在无处可迁，唯有死守此地。', 4200)
}

function asked(): Scene | undefined {
  const open = destinations()
  if (!open.length) return
  return {
    tag: '行在播迁',
    title: '徙跸之议',
    body: `乘舆现驻${seatCity()}。迁，则国库-15，百官颠簸、四方震动；不迁，则北骑一至，背城借一。\n古人谓「徙跸避狄」，非怯也——社稷为重，躯名为轻。然播迁之旗一扬，史册上是要记一笔的。`,
    answers: [
      ...open.map(
        (province): Answer => ({
          t: `徙跸${cityIn(province)}（${province}）`,
          hint: `${SEATS[S.nmRegime!]?.[province] ?? HOME}｜国库-15${dishonour(province) ? '、正统-3' : ''}`,
          why: whyNotPaid({ treasury: PRICE }) && '国库不足十五万——百官仪仗、百万卷宗，哪一样不要银子？',
          change: { treasury: -PRICE },
          also: () => move(province),
        }),
      ),
      { t: '再想想——行在暂不动', closing: true },
    ],
  }
}
scenes({ 'moving-court': asked })

function move(province: string): void {
  const left = seatCity()
  if (dishonour(province)) legitimacy(-dishonour(province))
  moveCourt(province)
  S.log.push(`行在播迁${seatCity()}`)
  // 门神 · 灶神先请上车 · 留下的一只猫
  const body = `${left}的行宫搬了六日，末一车是灶神。守门的老卒不肯走，说总要有人给后来的人开门。\n行在既驻${seatCity()}，此地即为天下根本——<b>敌若来犯，保卫战、陷落判定皆系于此</b>。愿此去是进，不是退。`
  memorial({ tag: '播迁', scene: 'nandu', title: `乘舆徙跸 · ${seatCity()}`, body, lit: province, choices: [{ t: '知道了' }] })
}
