import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _provLost } from '../../military/armies/falling/lost'
import { _princeVirtueCap } from '../children/growth'
import type { ClanPrinceRecord } from '../person'
import { isAtLarge, memberOf } from './prince-deeds'
import { _zfAll, _zfLandStat, chargesOn, guardsOf, sway, virtueOf } from './register'
import { _zfTitle, seatProvince } from './seats'
import { EXCESSES } from './texts'

// A bad prince is a burden to his land, and sooner or later somebody writes about it.

/** so many reports lie on file at most */
const ENOUGH = 3
const WHERE = '（可于【朝政▾·宗藩】处置）'

export function zongfanTick(report: Report): void {
  if (southernScenario()) return
  const lords = _zfAll().filter(isAtLarge)
  for (const prince of lords) oppress(prince)
  const watched = lords.find((prince) => chargesOn(prince) < ENOUGH && chance(oddsOfReport(prince)))
  if (watched) {
    watched._micha = 0
    raise('clan-excess', watched.id, afresh('clanExcess', Object.keys(EXCESSES)))
  }
  impeach(lords, report)
}

function oppress(prince: ClanPrinceRecord): void {
  const province = seatProvince(prince)
  const virtue = virtueOf(prince)
  if (virtue < 40 && province && own(S.provinces, province) && !_provLost(province)) gain(S.provinces[province]!, 'unrest', (40 - virtue) * 0.03, 96)
  if (guardsOf(prince) >= 0.8 && S.authority < 50 && virtue > 10) prince.virtue = fmtN(virtue - 0.3)
}
const oddsOfReport = (prince: ClanPrinceRecord): number =>
  0.02 + (virtueOf(prince) < 40 ? 0.06 : 0) + (guardsOf(prince) >= 0.8 ? 0.05 : 0) + (prince._micha ? 0.5 : 0)

function impeach(lords: ClanPrinceRecord[], report: Report): void {
  const hated = lords.filter((prince) => seatProvince(prince) && virtueOf(prince) < 35 && chargesOn(prince) < ENOUGH)
  if (!hated.length || !chance(0.15)) return
  const prince = pick(hated)
  const province = seatProvince(prince)!
  prince.yuzhi = chargesOn(prince) + 1
  const told = `地方弹劾：${_zfTitle(prince)}（${prince.name}）纵容护卫侵渔百姓，${province}抚按交章论之——罪状在案${WHERE}。`
  report.line(told, 'warning', [province])
}

// ---- the secret report

function excess(id: string, charge: string): Scene | undefined {
  const prince = memberOf(id)
  const seen = own(EXCESSES, charge)
  if (!prince || !isAtLarge(prince) || !seen) return
  const title = _zfTitle(prince)
  const better = Math.max(0, Math.min(3, Math.min(90, _princeVirtueCap(prince)) - virtueOf(prince)))
  const chide = `${better ? `德行+${fmtN(better)}、` : ''}其忠-5`
  const file = (): void => {
    prince.yuzhi = chargesOn(prince) + 1
  }
  return {
    tag: '厂卫 · 密报',
    title: `逾制密报 · ${title}`,
    body: `${_zfLandStat(prince)?.name ?? '其地'}按臣密奏，厂卫复按属实：${title}（${prince.name}）就藩以来，渐越法度——<b>${charge}——${seen.what}</b>。\n${seen.scene}\n罪状入了册，他日削他便有名；若不问，他只当朝廷没有看见。`,
    answers: [
      {
        t: '密记于册，隐而不发',
        hint: '罪状在案（密报+1）——不动声色，他日处置，师出有名',
        also: file,
        said: `陛下阅毕，将密疏收入袖中——不动声色。${title}之罪，已在案矣。${WHERE}`,
        ms: 4800,
      },
      {
        t: '下旨切责，使知天威',
        hint: `罪状在案（密报+1）· 其藩知惧（${chide}）`,
        also() {
          file()
          prince.virtue = virtueOf(prince) + better
          sway(prince, -5)
        },
        said: `诏遣中使切责：「王府举动，朕皆知之——好自为之，毋贻后悔！」${title}惶恐谢罪，连日闭府不出。（${chide}）`,
        ms: 5000,
      },
      {
        t: '宫中烧之，全亲亲之恩',
        hint: '勋贵+1——然其藩益无所惮（德行-2）',
        change: { xungui: 1 },
        also() {
          prince.virtue = virtueOf(prince)
          loss(prince, 'virtue', 2, 10)
        },
        said: `陛下付之一炬：「骨肉之间，何须如此。」宗室闻之感泣——只是${title}府中，从此更没了忌惮。`,
        ms: 4600,
      },
    ],
  }
}
scenes({ 'clan-excess': excess })
