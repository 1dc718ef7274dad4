import { change } from '../../core/effects'
import { bump } from '../../core/keepers'
import { gain, S } from '../../core/state'
import { cvAdd } from '../register/career'
import { _inSpecialDuty } from '../register/duty'
import { moveLoyalty } from '../register/hearts'
import { readSeats, seatsOf } from '../register/holding'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _vacancyTotal } from '../register/provinces'
import { _offShown } from '../register/revealed'
import { _genPolJinshi } from './newcomers'
import { atLarge, greediest } from './people'
import type { PolicyId } from './policies'

// What a policy leaves behind when its whole term has been served. Returns what is told of it.

export const _HAS_REWARD: Readonly<Partial<Record<PolicyId, () => string>>> = {
  zhuqi() {
    S.tech.points++
    return '新铸火器成军，匠法图谱呈进——格致点+1。'
  },
  shexue() {
    for (const official of S.officials) {
      if (official.dead || !(official.pos?.includes('观政') || official.pos === '贡士')) continue
      official.ability ??= 50
      gain(official, 'ability', 2, 95)
    }
    S.flags._libuXue = 1
    return '社学遍于郡县，新进之士才具俱进——教化之功，见于将来（后此诸科取士，才学稍进）。'
  },
  jingcha() {
    const official = greediest()
    if (!official || (official.graft ?? 0) < 70) return '大计既竟，朝署肃然。'
    sendHome(official, { pos: '革职闲住（京察黜落）' }, 15, '京察黜落，革职闲住')
    return `大计既竟，巨蠹 ${nameOf(official)} 黜落——铨政为之一清。`
  },
  zhengpi: () => `岩穴之士应诏而出——遗贤 ${admit([1, 2, 3], 75, 11, '征辟')}入朝观政。野无遗贤，天下归心。`,
  cairong() {
    change({ treasury: 20 })
    const told = '冗员既汰，俸廪大省——太仓+20万。'
    const idle = idlest()
    if (!idle.length) return `${told}册上无可汰之员——朝署本清，惟省俸廪。`
    for (const official of idle) {
      sendHome(official, { pos: '致仕归田（裁汰归籍）', retired: 1 }, 10, '裁革冗官政成，汰归原籍')
      S.log.push(`裁汰冗员 ${official.name}`)
    }
    return `${told}实汰冗员 <b>${idle.length}</b> 员：${idle.map(nameOf).join('、')}——给照归籍，停其俸廪（被汰者怨，然朝署为之一清）。`
  },
  zhuquan() {
    change({ treasury: 30, people: -2 })
    return '新钱大行于市——太仓+30万；然钱法既滥，物价腾踊，民心-2。'
  },
  engke() {
    const before = S.officials.length
    const list = admit([2, 3, 5], 62, 14, '恩科')
    bump('jinshi', S.officials.length - before)
    return `恩科放榜——${list}等新进之士入朝观政。士林欢腾。`
  },
  zhengxie() {
    gain(S, 'armsQ', 5, 95)
    return '军械成色一新——成色再+5，窳败之器尽出伍。'
  },
  cangzhen() {
    change({ grain: 20 })
    return '常平仓遍于郡县，积谷充牣——漕粮+20万石，荒年有备矣。'
  },
}

/** The more posts stand empty in the provinces, the more come. */
function admit([few, some, many]: readonly [number, number, number], ability: number, spread: number, origin: string): string {
  const vacant = _vacancyTotal()
  const count = vacant >= 60 ? many : vacant >= 30 ? some : few
  const newcomers = _genPolJinshi(count, ability, spread, origin)
  S.officials.push(...newcomers)
  return newcomers.map((official) => `<b>${nameOf(official)}</b>（才约 ${_offShown(official, 'ability')}）`).join('、')
}

function sendHome(official: OfficialRecord, as: Partial<OfficialRecord>, resents: number, told: string): void {
  vacateOffice(official.id, [], '其人去位')
  Object.assign(official, as)
  moveLoyalty(official, -resents)
  cvAdd(official, told)
}

const MOST_SENT_HOME = 3
/** They wait or learn, hold nothing, and have shown little. */
function idlest(): OfficialRecord[] {
  const sitting = readSeats()
  return atLarge()
    .filter((official) => (official.ability ?? 50) < 58 && /候任|候铨|学习/.test(official.pos ?? ''))
    .filter((official) => !_inSpecialDuty(official) && !seatsOf(official, sitting).length)
    .sort((a, b) => (a.ability ?? 50) - (b.ability ?? 50))
    .slice(0, MOST_SENT_HOME)
}
