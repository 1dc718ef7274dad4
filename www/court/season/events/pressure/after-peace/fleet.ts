import { change } from '../../../../../core/effects'
import { chance, pick } from '../../../../../core/random'
import type { Report } from '../../../../../core/report'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { S } from '../../../../../core/state'
import { isFresh } from '../../../../../core/wordings'
import { _isCoastLand } from '../../../../../military/marches/roads'
import { loseDominion } from '../../../../../realm/foreign/lands/leaving'
import { dominionOf, isGoverned } from '../../../../../realm/foreign/names'
import { turnedOut } from '../turn'
import { _pBurn, _pCd, _pP, yearsOfPeace } from './record'

// The Dutch want trade, and have brought the guns to ask for it.

/** a weaker fleet never wins */
const LEAST = 35
function _pNavyP(): number {
  const { sha, fu, pj, jb } = S.ships
  return sha + 1.5 * fu + 3 * pj + 4 * jb
}

export function tryDutchFleet(): boolean {
  const lands = Object.keys(S.dominions).filter(_isCoastLand)
  if (_pP().xyDone || yearsOfPeace() < 16 || (S.seaOpen < 2 && !lands.length) || !_pCd('xiyang', 8)) return false
  _pBurn('xiyang')
  return raise('press-dutch-fleet', lands.length ? pick(lands) : '')
}

/** `land`: whom they have driven out, if anybody */
function dutchFleet(land: string): Scene {
  const isOurs = !!land && !!dominionOf(land)
  const seized = land ? `已据${land}，其${isGoverned(land) ? '守臣' : '君长'}泛海来奔，船上只带了印和一只鹦鹉` : '已据澎湖，妈祖庙里架起了炮'
  return {
    tag: '海警 · 急',
    title: '红毛巨舰 · 大兵压境',
    urgent: true,
    must: true,
    body: `沿海督抚合奏：红毛夹板数十艘，${seized}。来书两页，一页求通商，一页数炮，共六百零四门。信尾问安，用词很是周到。`,
    answers: [
      {
        t: '诏水师会战，殄此丑类',
        hint: `成败看战船，今水师之力 ${Math.round(_pNavyP())}，不足 ${LEAST} 必败 · 胜则皇威+5；败则皇威-5、船损三成、海路断八季`,
        also: () => (_pNavyP() >= LEAST && chance(0.35 + Math.min(0.4, _pNavyP() / 150)) ? win() : beaten(land)),
      },
      {
        t: '隐忍通商，羁縻勿绝',
        hint: isOurs ? `弃${land}，皇威-2 · 外夷+2，海路断三季` : '许其通商，以待自强 · 外夷+2，海路断三季',
        change: { foreign: 2, authority: isOurs ? -2 : 0 },
        also() {
          settle(3)
          if (isOurs) loseDominion(land)
        },
        log: '隐忍与红毛通商',
        said: '许其互市。红毛人上岸先立一杆秤，秤很准；沿海的人恨的，正是挑不出它的错。',
        ms: 5200,
      },
      {
        t: '厚币赎之，徐图自强',
        hint: '国库-25、文官-3 · 敌舰退去，海路一季即通',
        why: S.treasury < 25 && '太仓不足二十五万',
        change: { treasury: -25, wenguan: -3 },
        also: () => settle(1),
        log: '厚币赎海疆',
        said: '银子装船，红毛人当面点清，鸣炮致谢而去。言官说这是国耻，又问那二十五响，该不该还礼。',
        ms: 5400,
      },
    ],
  }
}
scenes({ 'press-dutch-fleet': dutchFleet })

function settle(quarters: number): void {
  Object.assign(_pP(), { xyDone: 1, seaCut: quarters })
}
function win(): void {
  _pP().xyDone = 1
  S.ships.pj += 2
  change({ authority: 5, foreign: -2 })
  turnedOut('水师乘潮火攻，红毛大败，得其炮船二艘。俘来的舵工说，他们的海图在此处只注了四个字：无风，可泊。', 5600, '水师大破红毛于海上')
}
function beaten(land: string): void {
  settle(8)
  change({ authority: -5 })
  const { ships } = S
  for (const kind of ['sha', 'fu', 'pj', 'jb'] as const) ships[kind] = Math.floor(ships[kind] * 0.7)
  const lost = !!land && loseDominion(land)
  turnedOut(
    `水师接战半日，火药先尽。残船回港，桅上的旗还是整的，船身已不能再看。${lost ? `${land}遂失。` : ''}海路为其所断。`,
    5800,
    '水师失利，红毛纵横近海',
  )
}

export function settleFleet(report: Report): void {
  const record = _pP()
  if (!record.seaCut) return
  record.seaCut--
  const next = record.seaCut ? `海利减半，估计还有 ${record.seaCut} 季。` : '其舰已西去，海路复通。'
  const seen = isFresh('红毛旗价') ? '先向红毛买一面旗，旗价比关税还贵' : '仍须向红毛买旗'
  report.line(`【红毛犯海】商船出港，${seen}。${next}`)
}
