import { call, ops } from '../../../core/ops'
import { prefectTitle } from '../../../officials/register/seat-names'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import type { Answer, BuiltMemorial, MemorialRow } from '../row'

// A party asks for a prefecture. The candidate changes with every seat, so the answers name prefecture and party themselves.

const ANSWERS: readonly Answer[] = [
  { t: '准其所荐，即日赴任', hint: '其党之人出守此府——多清循之选；其党好感+2', effect: { wenguan: 1 } },
  { t: '荐贤唯亲？驳回', hint: '旧守留任——其党好感-3，悻悻而退', effect: {} },
  { t: '下吏部再核', hint: '事缓则圆——然郡事日弛，民心小损', effect: { people: -1 } },
]
const NOBODY = '郡守之任，吏部谨择其人。'

export const RECOMMENDED_PREFECT: MemorialRow = {
  id: 'fuRec',
  from: '吏部·文选司',
  title: '举荐郡守疏',
  if: () => !!ops._fuRecCand?.(),
  text: NOBODY,
  choices: ANSWERS,
  made: recommendation,
}

function recommendation(): Pick<BuiltMemorial, 'text' | 'choices'> {
  const candidate = ops._fuRecCand?.()
  if (!candidate) return { text: NOBODY, choices: ANSWERS }
  const { fu, fac, off } = candidate
  const seat = _fuDisp(fu)
  const verdict = off.trait === '贪' ? '浊甚，考语下下，民有「破家县令」之谣' : '平平，尸位素餐，一郡之事日弛'
  const text = `${fac}诸臣合疏：${prefectTitle(fu)}${off.name}${verdict}，乞即撤任。臣等门下有一士，廉而能断，堪守此郡。前守到任之时，举主写的也是这八个字；那份荐书，臣司一并附上。
（准，则${fac}之人出守${seat}；驳，则${off.name}留任，${fac}怏怏。）`
  const [approve, refuse, review] = ANSWERS as [Answer, Answer, Answer]
  const choices = [{ ...approve, act: call('_fuRecApply', 1, fu, fac) }, { ...refuse, act: call('_fuRecApply', 0, fu, fac) }, review]
  return { text, choices }
}
