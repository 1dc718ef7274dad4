import { _q4, _q4Now, stampOf } from '../../core/calendar'
import { int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { princes } from '../children/house'
import { HISTORIC_SONS } from '../children/names'
import type { ConsortRecord, PrinceRecord } from '../person'
import { PRINCE_NOTES } from './texts'

// The three sons whom history knows are born in their years, or as soon after them as the emperor visits the harem.

interface HistoricPrince extends Required<Pick<PrinceRecord, 'motherId' | 'persona' | 'talent' | 'virtue' | 'note'>> {
  name: (typeof HISTORIC_SONS)[number]
  year: number
}
const [FIRSTBORN] = HISTORIC_SONS
const EMPRESS = { motherId: 'hz_zhou' }
const PRINCE_HIST: readonly HistoricPrince[] = [
  { year: 1629, name: FIRSTBORN, ...EMPRESS, persona: '仁厚', talent: 55, virtue: 62, note: PRINCE_NOTES.cilang },
  { year: 1632, name: '朱慈炯', ...EMPRESS, persona: '英武', talent: 50, virtue: 52, note: PRINCE_NOTES.cijiong },
  { year: 1633, name: '朱慈炤', motherId: 'hz_tian', persona: '聪慧', talent: 58, virtue: 48, note: PRINCE_NOTES.cizhao },
]

export function bearHistoricPrinces(report: Report): void {
  if (southernScenario() || S.generation) return
  if ((S.flags.linxing ?? 0) < 1 && S.harem <= 54) return
  const known = new Set([...S.princes, ...S.clanPrinces].map(({ name }) => name))
  for (const son of PRINCE_HIST) {
    const mother = S.haremLadies.find(({ id, dead }) => id === son.motherId && !dead)
    if (mother && son.year <= S.year && !known.has(son.name) && !hasJustBorne(mother)) bear(son, mother, report)
  }
}
/** Whoever comes late to the harem has his sons one after the other, and nobody has two children in half a year. */
const hasJustBorne = ({ id }: ConsortRecord): boolean =>
  [...S.princes, ...S.princesses].some(({ motherId, born = 0, quarter = 1 }) => motherId === id && _q4Now() - _q4(stampOf(born, quarter)) < 3)

const OMENS = ['此子诞应星辰，天降麟儿，国之祥瑞', '时辰比原先推的晚，晚得好', '是夜星象平稳，无可奏，谨以此奏']
function bear({ year, ...son }: HistoricPrince, lady: ConsortRecord, report: Report): void {
  const { name, persona, note } = son
  const { name: mother, title } = lady
  const id = `p_${name}`
  for (const mark of ['withChild', 'birthIn'] as const) delete lady[mark] // it was he whom she carried
  S.princes.push({
    id,
    ...son,
    ...{ mother, motherTitle: title },
    born: S.year,
    quarter: 1,
    hist: true,
    martial: persona === '英武' ? 55 : 40,
    prestige: 30,
    eunuchClose: int(25, 54),
    bond: 50,
    tutorId: null,
    lessons: 0,
  })
  gain(S, 'harem', 4)
  const omen = S.year > year ? `钦天监奏：${afresh('诞育之兆', OMENS)}。` : ''
  const where = '<span class="note">（皇子在【宫闱▾·东宫】）</span>'
  report.line(`宫中喜讯：${mother}诞育皇子，赐名 <b>${name}</b>——${omen}${note}${where}`, undefined, [id])
  if (name === FIRSTBORN && !S.flags.taizi) raise('firstborn', id)
}

// ---- the heir

function firstborn(id: string): Scene | undefined {
  if (S.flags.taizi || !princes().some((son) => son.id === id)) return
  const rank = princes()[0]!.id === id ? '皇长子' : '皇嫡子' // another lady may have been first
  return {
    tag: '国本',
    title: '元子诞生 · 廷臣请建国本',
    body: `${rank}慈烺既诞，礼部率廷臣上疏：「国本宜早定——请立元子为皇太子，正位东宫，以系天下之望。」亦有老成持重者言：「皇子冲龄，尚观其质，建储不妨稍缓。」`,
    answers: [
      {
        t: '册立慈烺为皇太子',
        hint: '国本早定——皇威+2、文官+1（元子正位，名分以序）',
        change: { authority: 2, wenguan: 1 },
        also() {
          S.flags.taizi = id
        },
        log: '册立朱慈烺为皇太子',
        said: '诏下：立元子慈烺为皇太子，正位东宫——国本既定，天下归心。',
        ms: 4200,
      },
      {
        t: '暂缓建储，观其长成',
        hint: '东宫虚位——日后可于【东宫】册立任意皇子',
        closing: true,
        log: '元子诞生，缓议建储',
        said: '诏曰「皇子冲龄，建储徐议」——东宫虚位以待。日后建储，尽在【东宫】一页，诸皇子皆可择。',
        ms: 4200,
      },
    ],
  }
}
scenes({ firstborn })

declare module '../../core/state' {
  interface Flags {
    /** how often the emperor has visited the harem */
    linxing: number
  }
}
