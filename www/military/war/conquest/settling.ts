import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { PROV_DATA } from '../../../core/reign/provinces'
import { copyOf, gain, S } from '../../../core/state'
import { creditMerit } from '../../../officials/honours/merit'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { establishDominion, guardLiaodong } from '../../../realm/foreign/dominions'
import { armies, commanderOf } from '../expedition'
import { stageOf } from '../stages'
import { outcomeOf } from './outcomes'

// A conquered land joins the realm.

/** Without a choice of the emperor's. `told` collects what the court hears of it. */
export function applyWarConquest({ id, stages }: { id: string; stages: readonly string[] }, told?: string[]): void {
  guard('conquest merit', () => creditConquerors(id))
  if (id === 'liao') return retakeLiaodong(told)
  const outcome = outcomeOf(id)
  const land = outcome && establishDominion(outcome.land, outcome, told)
  if (!land) return
  if (id === 'jianzhou') {
    told?.push('<b>建州</b>犁平——后金故地入治，辽东解严。')
  } else {
    ops.alarmNeighbours(outcome.land, told)
    land.freshWar = 1
    told?.push('新附之地须留兵镇抚——两年之内驻军粮饷每季二万（遣官治理则减半，屯田成则自给）。')
  }
  if (id === 'jianzhou' || stages.length < 2 || stageOf(id) < stages.length) return
  land.remnant = 2
  told?.push(`${outcome.land}虽下，余部犹据险寨——残垒未扫，非竟全功：动乱季长、岁入减半。赴其地【扫讨残垒】，逐次荡平。`)
}

/** Land is worth more than the victory that won it. */
function creditConquerors(war: string): void {
  for (const army of armies().filter(({ tid }) => tid === war)) {
    creditMerit(commanderOf(army), 6)
    creditMerit(freeOfficial(army.fuIds?.[0]), 3)
  }
}

/** Liaodong is no new land: it is a province again. */
function retakeLiaodong(told?: string[]): void {
  S.provinces.辽东 ??= copyOf(PROV_DATA.辽东!)
  const liaodong = S.provinces.辽东
  Object.assign(liaodong, {
    lostAtStart: false,
    unrest: Math.min(40, liaodong.unrest),
    fort: Math.max(8, liaodong.fort ?? 8),
    desc: '沈阳既复，宁锦与辽沈连成一片。设辽东巡抚，移民实边——然敌酋残部北遁建州老营，祸根未除；犁庭之役，另候圣裁。',
    popN: liaodong.popN ?? 30,
    popN0: liaodong.popN0 ?? 80,
  })
  gain(liaodong, 'morale', Math.max(0, 55 - liaodong.morale))
  told?.push('<b>辽东</b>行省抚绥——走廊与腹地重光。敌酋收合余烬北遁建州老营——【军务 · 征伐】已列「犁庭之役」，犁庭扫穴，方绝后患。')
  guardLiaodong(told)
}
