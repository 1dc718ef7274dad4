import { ops } from '../../core/ops'
import { own, S } from '../../core/state'
import type { Honours } from '../../endings/annals'
import type { LineageEntry } from '../person'
import { VERDICTS } from './verdicts'

// What a finished reign is called in the temple and by the historians. The first of the run is called as its ending says;
// nobody after it bears a name that an emperor of the dynasty had before him.

const names = (list: string, ending: string): string[] => [...list].map((letter) => letter + ending)

const BORNE = [...['太祖', '成祖', '世祖', ...names('惠仁宣英代宪孝武世睿穆神光熹', '宗')], ...names('高惠文昭章睿景纯敬毅献肃庄显贞悊', '皇帝')]
const _MIAO_ZONG = names('显肃敬毅高中德文宁康定简裕成安烈哲顺昭明端襄靖元和献庄理真徽', '宗')
const _SHI_POOL = names('恭安桓光康定简烈宣元平成明懿和温哲襄穆钦靖顺端景惠思', '皇帝')

type Reign = Pick<LineageEntry, 'eid' | 'gen' | 'era' | 'y0' | 'y1'>

function honoursAfter(earlier: readonly LineageEntry[], reign: Reign): Honours {
  const [temple, title, score, verdict] = own(ops.POSTHUMOUS, reign.eid) ?? ['显宗', '安皇帝', 60, '守成之世，史册有录。']
  const borne = new Set([...BORNE, ...earlier.flatMap(({ miao, shi }) => [miao, shi])])
  const free = (wanted: string, others: readonly string[]): string =>
    reign.gen ? ([wanted, ...others].find((name) => !borne.has(name)) ?? wanted) : wanted
  return [free(temple, _MIAO_ZONG), free(title, _SHI_POOL), score, verdictOn(earlier, reign, verdict)]
}
function verdictOn(earlier: readonly LineageEntry[], { eid, gen, era, y0, y1 }: Reign, first: string): string {
  const years = Math.max(1, y1 - y0 + 1)
  const wordings = [() => first, ...(own(VERDICTS, eid) ?? [])]
  const said = wordings[gen % wordings.length]!(era || '本朝', years)
  return earlier.some(({ verdict }) => verdict === said) ? `${said}（${era}在位${years}年）` : said
}

/** For its last page, and for the lineage a moment later: nothing in here is left to chance. */
export const _posthumousForLineage = (eid: string, gen: number, era: string, y0: number, y1: number): Honours =>
  honoursAfter(S.lineage, { eid, gen, era, y0, y1 })

/** Older reigns repeat each other's names, and those of the dynasty. Every action ends with it. */
export function _repairLineageHonors(): void {
  const { lineage, taimiao } = S
  if (lineage.length < 2) return
  const seen = new Set(BORNE)
  lineage.forEach((reign, place) => {
    if (place && [reign.miao, reign.shi, reign.verdict].some((words) => seen.has(words))) {
      const [miao, shi, , verdict] = honoursAfter(lineage.slice(0, place), { ...reign, gen: reign.gen || place })
      Object.assign(reign, { miao, shi, verdict })
      const seat = [...(taimiao?.seats ?? []), ...(taimiao?.tiao ?? [])].find(({ gen }) => gen === reign.gen)
      if (seat) seat.name = miao
    }
    for (const words of [reign.miao, reign.shi, reign.verdict]) seen.add(words)
  })
}
