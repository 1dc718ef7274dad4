import { PROV_DATA } from '../../../core/reign/provinces'
import { type Line, newReport, type Report } from '../../../core/report'
import { tellAfterwards } from '../../../core/shell/in-turn'
import { own, S } from '../../../core/state'
import { routForcesFrom } from '../../../military/armies/falling/rout'
import { forgetStaff } from '../../../officials/prefects/falling'
import { cvAdd } from '../../../officials/register/career'
import { keepsArmy, vacateOffice } from '../../../officials/register/leaving'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { fuListOf } from '../../map/prefecture-list'
import { foundedIn, fuSetProv } from '../changing-hands'
import { dominionOf, domKey } from '../names'
import { powerOf } from '../neighbours/powers/power'
import { flight } from './lords'
import { _warRollbackFor } from './rollback'

/** The only way out of the register: whatever the realm had in that land comes home or is gone, and its war can be fought again. What
 * the loss does to the throne, and how the news is told, is for whoever calls. False when the land was not ours. */
export function loseDominion(name: string, report?: Report): boolean {
  const key = domKey(name)
  const land = dominionOf(key)
  if (!land) return false
  if (report) forgetAdvice(key, report)
  flight(key, land, report)
  recallOfficials(key, report)
  const news = report ?? newReport()
  routForcesFrom(key, news)
  forgetPrefectures(key)
  cancelOrders(key, news)
  if (!report) for (const { text } of news.lines) tellAfterwards(text, 4200)
  delete S.dominions[key]
  forgetProvince(key)
  delete powerOf(key)?.fallen // its neighbours have to reckon with it again
  _warRollbackFor(key)
  return true
}

/** What was hoped and advised for it this quarter; what that cost stays told. */
function forgetAdvice(land: string, { lines }: Report): void {
  const isOver = ({ text, kind, ids }: Line): boolean => kind !== 'finance' && ids?.join() === land && !/[−+]\d/.test(text)
  lines.splice(0, lines.length, ...lines.filter((line) => !isOver(line)))
}

function recallOfficials(land: string, report?: Report): void {
  const governor = S.dominions[land]!.governor?.id
  const serves = ({ id, post, genDom, genProv, xianDom }: OfficialRecord): boolean =>
    id === governor || [post, genDom, genProv, xianDom].includes(land)
  const home: OfficialRecord[] = []
  for (const official of S.officials) {
    if (official.dead || !serves(official) || keepsArmy(official)) continue
    vacateOffice(official.id)
    if (!isFree(official)) continue
    official.pos = '候任京师'
    cvAdd(official, `${land}叛离，间道还京候任`)
    home.push(official)
  }
  const ids = [land, ...home.map(({ id }) => id)]
  if (home.length) report?.line(`${land}不守——${home.map(nameOf).join('、')} 间道还京，候任阙下。`, 'notice', ids)
}

/** Nobody marks them as ours, and those founded when it became a province are forgotten. */
function forgetPrefectures(land: string): void {
  for (const prefecture of [...fuListOf(land), ...foundedIn(land)]) {
    forgetStaff(prefecture)
    delete S.fuOff?.[prefecture]
    delete S.dynFu?.[prefecture]
    delete S.fuOwn[prefecture]
  }
  fuSetProv(land, null)
}

/** What was under way there, and what stood there. Armies on their way turn back by themselves. */
function cancelOrders(land: string, report: Report): void {
  if (S.recruitQueue.some(({ prov }) => prov === land)) report.line(`${land}新募之兵未集而散，所拨银粮俱没。`, 'warning', [land])
  S.buildQ = S.buildQ.filter(({ prov }) => prov !== land)
  S.recruitQueue = S.recruitQueue.filter(({ prov }) => prov !== land)
  delete S.flags.barterAuto?.[land]
  delete S.cityBld?.[land]
}

function forgetProvince(land: string): void {
  if (!own(PROV_DATA, land)) delete S.provinces[land]
  if (land === '台湾') delete S.provinces.台湾府?._absorbed
}
