import { change } from '../../../core/effects'
import { chance, pick } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { avgGraft } from '../../../officials/offices/at-court'
import { mostGraft, moveLoyalty } from '../../../officials/register/hearts'
import { freeOfficial, isFree } from '../../../officials/register/out-of-office'
import type { MilitarySystem } from '../../../realm/treasury/spending'
import { lose, unitOf } from '../../register/doors'
import { unsettled } from './changing'
import { milSysOf } from './systems'

// What the military system in force brings in a quarter, and what it breeds.

export function milSysTick(report: Report): void {
  if (southernScenario() && !S.flags._milSysY) return // there it counts from its first change on
  if (unsettled()) {
    for (const unit of S.forces.ming) {
      loss(unit, 'morale', 2, 5)
      loss(unit, 'supply', 2, 5)
    }
    report.line('兵制初更，军中汹汹——号令未一，诸军补给、士气皆挫（各-2）。', 'warning')
  }
  QUARTER[milSysOf()](report)
}
const QUARTER: Readonly<Record<MilitarySystem, (report: Report) => void>> = {
  weisuo(report) {
    if (S.quarter === 1) serveTheirOfficers(report)
    if (S.year >= 1635 && S.quarter === 2 && chance(0.15)) runAway(report)
  },
  mubing() {
    if (chance(0.12)) demandPay()
  },
  juntun(report) {
    const eaten = avgGraft() >= 45
    const grain = eaten ? 3 : 6
    change({ grain })
    report.line(`军屯之粮入仓 ${grain} 万石——${eaten ? '屯田为豪强所蚀，所入仅及定额之半（贪墨之报）。' : '且耕且守，兵食半自给。'}`)
  },
  fubing(report) {
    change({ partyHeat: 0.5 })
    if (S.quarter === 1 && S.year - (S.flags._milSysY ?? 0) < 3) report.line('府兵初创：折冲府方立，番上未习——言官交章「泥古」，三年乃克有成。')
    if (S.quarter !== 2 || !chance(0.3)) return
    change({ grain: -5, people: -1 })
    report.line('府兵番上误农：夏种之季，番卒操演未归，田间乏人——漕粮-5、民心-1。言官又逮着话了：「臣早说过泥古误农！」', 'warning')
  },
}

// ---- hereditary households

const HIDDEN = [
  '卫所之朽，朽在骨子里',
  '点操那日，挑水的、喂马的、抱孩子的，都列了队',
  '指挥家盖房，省了三十个泥水匠的工钱',
  '军士替千户割麦，自家的麦落在地里',
]
function serveTheirOfficers(report: Report): void {
  const officers = S.officials.filter((official) => isFree(official) && official.faction === '军门')
  for (const officer of officers) {
    officer.graft ??= 25
    gain(officer, 'graft', 1, mostGraft(officer))
  }
  if (officers.length) report.line(`军户隐占年滋——卫所册上之军，日渐为将官私役（军门贪墨+1）。${afresh('隐占', HIDDEN)}。`)
}

const DESERTED = [
  '卫所之制，至此名存实亡！',
  '点卯的军官对着空场念完了名册，册上仍写全到。',
  '营门没有锁，里头也没有什么可锁。',
  '追逃的差人回来一半，另一半也没有回来。',
]
function runAway(report: Report): void {
  const provinces = Object.keys(S.provinces).filter(provHeld)
  if (!provinces.length) return
  const province = pick(provinces)
  gain(S.provinces[province]!, 'unrest', 3)
  const garrison = S.forces.ming.find(({ prov, _local, men }) => prov === province && _local && men > 0.6)
  const fewer = garrison && lose(garrison, 0.5) > 0
  const whose = garrison?.name.includes('卫所') ? '额兵' : garrison?.name // it may be the 白杆兵 who are fewer
  report.line(
    `${province}卫所军户大逃亡——屯田被夺、粮饷经年不至，军户相率亡去${fewer ? `，${whose}顿减五千` : ''}。${afresh('军户逃亡', DESERTED)}（改制或整顿，皆在眼前）`,
    'warning',
    [province],
  )
}

// ---- hired soldiers follow whoever pays them

function demandPay(): void {
  const general = S.officials.find((official) => isFree(official) && official.ledArmy && (official.merit ?? 0) >= 50 && (official.loyalty ?? 50) < 50)
  if (general) raise('pay-demanded', general.id)
}

const SILVER = 15
scenes({
  'pay-demanded'(id: string): Scene | undefined {
    const general = freeOfficial(id)
    if (!general?.ledArmy) return
    const { name } = general
    const unit = unitOf(general.ledArmy)
    return {
      tag: '军门 · 跋扈',
      title: `强将索饷 · ${name}`,
      body: `${name}久领${unit?.name ?? '所部'}，遣一牙将入京。此人靴泥未刮，径将一册欠饷簿摊在兵部堂上：「弟兄们认得我家帅爷，不认得户部。十五万两，哪天起解？」
堂官问他可带了印文。他拍拍刀鞘：「出营时走得急，只带了这个。」
募来的兵，随将不随朝廷。这十五万两若发下去，营里谢的是谁？`,
      answers: [
        {
          t: '如数给饷，温语慰之',
          hint: '国库-15 · 其忠+8、其军士气+5——息事宁人',
          why: S.treasury < SILVER && '国库不足十五万。',
          change: { treasury: -SILVER },
          also() {
            moveLoyalty(general, 8)
            if (unit) gain(unit, 'morale', 5)
          },
          log: `给饷${name}`,
          said: `饷银如数发去，${name}拜表谢恩——军中欢声动地。只是这支兵，更听他的了。（国库-15、其忠+8）`,
          ms: 4600,
        },
        {
          t: '严旨斥回，使知朝廷',
          hint: '其忠-10、其军士气-8 ——跋扈或更甚，然纲纪不可隳',
          closing: true,
          change: { authority: 1 },
          also() {
            general.loyalty ??= 50
            loss(general, 'loyalty', 10, 5)
            if (unit) loss(unit, 'morale', 8, 5)
          },
          log: `斥回${name}索饷`,
          said: `诏斥${name}「将士以身许国，饷自有度支，何烦将军代请！」——牙将灰头土脸回营。军中颇有怨声，然朝廷体面，总算是保住了。（皇威+1、其忠-10）`,
          ms: 5200,
        },
      ],
    }
  },
})
