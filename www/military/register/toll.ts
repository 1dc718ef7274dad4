import { fmtN } from '../../core/reign/figures'

/** The fallen in a report, which counts in thousands. */
export function toll(men: number, lost = '折兵'): string {
  if (!(men > 0)) return '未折一卒'
  return fmtN(men) ? `${lost} ${fmtN(men)} 万` : '折兵不足千人'
}
