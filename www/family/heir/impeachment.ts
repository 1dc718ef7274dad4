import { change } from '../../core/effects'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { _inOffice, atCourt } from '../../officials/offices/at-court'
import { partyOf } from '../../officials/offices/parties'
import { cvAdd } from '../../officials/register/career'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { pinOf } from '../../officials/register/ranks'
import type { PrinceRecord } from '../person'
import { sonOf } from './contest'
import { isRegent } from './regent'
import type { Side } from './scandals'
import { alienate, beside, move, stir } from './standing'
import { FLAWS } from './texts'

// A party has its censor accuse the other one's prince. Who governs Nanjing is not there to answer.

export function impeach(one: Side, foe: Side, report: Report): void {
  const [{ party }, other] = isRegent(foe.prince) ? [foe, one] : [one, foe]
  report.line(`储位暗争：${party}弹章攻讦${other.prince.name}——两造汹汹于朝。`, 'warning', [other.prince.id])
  raise('prince-impeached', other.prince.id, other.party, party, afresh('储位互讦', [...FLAWS.keys()]))
}
const THROWN = [
  '弹章掷在阶下。御史拾起来，拍了拍灰，收进袖里，看样子还要再用。',
  '弹章掷在阶下，翻开的那一页朝上。满殿的人都不看，都看见了。',
  '弹章掷还。御史退到班末，同列给他让了半步。',
  '弹章掷在阶下，内侍拾去添了炉子。第二日，写它的人告了病。',
  '弹章掷还。陛下问御史家里有几个儿子。他答三个，退下时忘了拾那本弹章。',
  '弹章掷在阶下，一直滑到末班。那里的小官拾起来，不知该还给谁。',
  '弹章掷还。同党原说好接着上本，退朝时各自先走了。',
  '弹章掷还。次日御史在廊下遇见那位皇子，皇子先拱了手。',
]
function impeached(id: string, own: string, other: string, flaw: number): Scene | undefined {
  const prince = sonOf(id)
  const charge = FLAWS[flaw]
  if (!prince || !charge) return
  const { name } = prince
  return {
    tag: '储位 · 互讦',
    title: `${other}攻讦${name}`,
    speaker: beside(prince),
    body: `${charge[1]({ name, own, other })}（夺嫡之渐+1）`,
    answers: [
      {
        t: '两不问，俱留中',
        hint: '和稀泥——各党皆怏怏（文官−1），夺嫡之渐+1',
        closing: true,
        change: { wenguan: -1 },
        also: () => stir(1),
        log: '夺嫡互讦：留中',
        said: '弹章留中不发——两造皆谓陛下偏听，攻讦转入暗处，愈不可问。（文官−1 · 夺嫡之渐+1）',
        ms: 4200,
      },
      {
        t: '申饬攻讦者，弹章掷还',
        hint: `${other}受挫（其党忠诚−3）——夺嫡之渐−1、${name}人望+2`,
        also() {
          stir(-1)
          alienate(other, 3)
          move(prince, { prestige: 2 })
        },
        log: '夺嫡互讦：斥弹章',
        said: `${inTurn(THROWN)}（夺嫡之渐−1 · ${name}人望+2）`,
        ms: 4200,
      },
      {
        t: `召${name}严加训斥`,
        hint: `其短既闻于外，不得不问——${name}人望−4、亲子之谊−3；夺嫡之渐−1、${own}衔恨（忠诚−2）`,
        also() {
          stir(-1)
          alienate(own, 2)
          move(prince, { prestige: -4, bond: -3 })
        },
        log: '夺嫡互讦：训皇子',
        said: `${name}跪着听完，一句没有辩，起身只问：弹儿臣的，是谁的门生？（夺嫡之渐−1 · 人望−4 · 亲子之谊−3）`,
        ms: 4200,
      },
      {
        t: '下厂卫密查，辨其真伪',
        hint: '精力−2——耳目≥50 则真伪立辨；不足则两造皆怨',
        why: S.energy < 2 && '精力不济（须精力≥2）。',
        change: { energy: -2 },
        also: () => lookInto(prince, other),
      },
    ],
  }
}

function lookInto(prince: PrinceRecord, accuser: string): void {
  const { name } = prince
  const isTrue = chance(0.28)
  if (S.intel < 50) {
    change({ wenguan: -1 })
    move(prince, { bond: -1 })
    S.log.push('东宫弹章密查无据')
    return tip('厂卫耳目不逮，旬日回报「查无实据」——真伪莫辨，两造皆怨（文官−1）。', 4600)
  }
  stir(-1)
  if (isTrue) {
    move(prince, { prestige: -2 })
    S.log.push(`东宫弹章密查：${name}部分属实`)
    return tip(`缇骑密报：弹章所言十有二三——${name}确有失仪。密敕诫饬，不宣于外（人望−2 · 夺嫡之渐−1）。`, 4800)
  }
  move(prince, { prestige: 2 })
  alienate(accuser, 2)
  change({ wenguan: -1 })
  const framer = S.officials.find((official) => partyOf(official) === accuser && _inOffice(official) && atCourt(official) && canFall(official))
  if (framer) {
    framer._pinPenalty = (framer._pinPenalty ?? 0) + 1
    cvAdd(framer, '构陷懿亲，反坐镌级')
    S.log.push(`诬陷反坐：${framer.name}镌级`)
  }
  S.log.push(`东宫弹章密查：诬陷${name}`)
  const fallen = framer ? `，为首者 ${nameOf(framer)} 反坐镌一级` : ''
  tip(`缇骑遍查无间然——原是诬陷！诏斥${accuser}言官「构陷懿亲」${fallen}（${name}人望+2 · 夺嫡之渐−1）。`, 4800)
}
/** Nobody sinks lower than four steps below his post. */
const canFall = (official: OfficialRecord): boolean => pinOf(official) < 9 && (official._pinPenalty ?? 0) < 4

scenes({ 'prince-impeached': impeached })
