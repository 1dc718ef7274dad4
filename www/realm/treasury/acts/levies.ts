import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { doneWith } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { uiConfirm } from '../../../core/shell/windows'
import { S } from '../../../core/state'

// The two wars' extra levies: they rest for a year, or end for good.

const BEGIN = 1637
const SECOND = 1639
/** what is raised by now, in full and in short */
export const levies = (): string => (S.year < SECOND ? '剿饷' : '剿饷、练饷')
export const bothLevies = (): string => (S.year < SECOND ? '剿饷' : '剿练二饷')
const notYet = (): string => (S.year < BEGIN ? '剿饷尚未开征。' : '')

/** They rest through the year that is noted. */
export const leviesRest = (): boolean => (S.flags._czStopXiang ?? 0) >= S.year
/** For a year: ordered in winter, through the coming one too. */
export function restLevies(): void {
  S.flags._czStopXiang = S.quarter === 4 ? S.year + 1 : S.year
}

export function czStopXiang(): void {
  const why = notYet() || (leviesRest() ? `今年已诏停${bothLevies()}——明岁再议。` : '')
  if (why) return tip(why)
  restLevies()
  change({ people: 3, wenguan: 2, army: -6 })
  S.log.push(`诏停${bothLevies()}一年`)
  told('停派之诏颁布，天下额手称庆——只是前敌诸军，又见减饷。辕门之外，已有老兵垂涕。（民心+3、文官+2、军心−6）', 4800)
}

export function czStopXiangForever(): void {
  const why = notYet() || (S.flags._czStopForever ? '永停之诏已颁——覆水难收。' : '')
  if (why) return tip(why)
  uiConfirm(
    `永停${bothLevies()}`,
    `诏永停${levies()}之派——天下必额手称庆（民心+5、文官+3）；然前敌诸军自此岁岁枵腹：<b>军心-8、诸军补给每季-4</b>。此一停，覆水难收。陛下圣裁？`,
    abolish,
    '永停',
  )
}
function abolish(): void {
  if (S.flags._czStopForever) return
  S.flags._czStopForever = 1
  change({ people: 5, wenguan: 3, army: -8 })
  S.log.push(`永停${bothLevies()}`)
  told('永停之诏颁布，天下额手称庆——然辕门之外，老兵相顾失色：自此岁岁无此饷矣。（民心+5、文官+3、军心-8、诸军补给每季-4）', 5200)
}

function told(said: string, ms: number): void {
  doneWith({ said, ms }, ops.openTreasury)
}
