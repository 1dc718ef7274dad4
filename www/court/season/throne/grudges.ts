import { pick, shuffle } from '../../../core/random'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh, isFresh } from '../../../core/wordings'
import { _inOffice, atCourt } from '../../../officials/offices/at-court'
import { factionPower } from '../../../officials/offices/parties'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'

const WAITS = /闲住|归田|归隐|候用|候任|候缺|待补/

/** Who sits at home without a post forgets, up to a point. */
export function forgetGrudges(): void {
  for (const official of S.officials) {
    if (isFree(official) && !official.post && WAITS.test(official.pos ?? '')) gain(official, 'loyalty', 1, 45)
  }
}

const SULKING = [
  '私下攻讦朝政',
  '散了朝仍聚在廊下，见人来便改说天气',
  '会食时空出上座，没有人肯近前',
  '宴上不举杯，只听人说话',
  '送客送到巷口，话还没有说完',
  '候朝时不再让座，各占一条长凳',
  '轮到谁奏事，谁便说嗓子哑了',
  '有人把体面衣裳压进箱底，说近来用不着',
  '散衙以后，几家的灯笼往一处走',
  '赐下的茶，原样端了回来',
  '点卯应得一声比一声轻',
  '诏书念到一半，有人先站起来拍了拍膝头',
]
/** Whom this very report promotes has no wish to leave. */
const PRAISED = /绩著|历俸期满|绩称厥职|绩当迁|召入朝/
/** A large party whose men in office have turned away attacks the court; one a quarter. */
export function factionGrudge(report: Report): void {
  for (const [party, weight] of Object.entries(factionPower())) {
    if (weight < 3) continue
    const members = S.officials.filter((official) => official.faction?.startsWith(party) && _inOffice(official))
    if (members.length < 3 || meanLoyalty(members) >= 40) continue
    const sour = members.filter(({ loyalty }) => (loyalty ?? 50) < 40)
    const passedOver = sour.filter(({ id }) => !report.lines.some(({ text, ids }) => ids?.includes(id) && PRAISED.test(text)))
    const willing = passedOver.length ? passedOver : sour
    const leaving = shuffle(willing)
      .sort((one, other) => Number(atCourt(other)) - Number(atCourt(one)))
      .find(({ id }) => isFresh(`去志·${id}`)) // nobody is about to leave for years
    loss(S, 'wenguan', 2)
    loss(leaving ?? pick(willing), 'loyalty', 3)
    const who = leaving ? `，${leaving.name}已有去志` : ''
    report.line(`${party}诸臣怨望日深，${afresh('怨望', SULKING)}${who}。`, 'warning mood', leaving && [leaving.id])
    return
  }
}
const meanLoyalty = (members: OfficialRecord[]): number => members.reduce((sum, { loyalty }) => sum + (loyalty ?? 50), 0) / members.length
