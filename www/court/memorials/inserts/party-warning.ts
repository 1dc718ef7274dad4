import { flagsHold } from '../../../core/saves/check'
import { mark, register } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { partyOf } from '../../../officials/offices/parties'
import { isFree } from '../../../officials/register/out-of-office'
import { _noDup, anywhere, type Draft, place } from '../draft'
import type { BuiltMemorial } from '../row'

// One party fills the court: the censorate warns once in a reign.

const WATCHED = ['东林', '浙党', '阉余', '宦官', '军门']
const LEADERS: Readonly<Record<string, string>> = { 宦官: '厂臣', 军门: '军门总帅' }

export function warnOfParty(draft: Draft): void {
  const members = new Map<string, number>()
  const free = S.officials.filter(isFree)
  for (const official of free) members.set(partyOf(official), (members.get(partyOf(official)) ?? 0) + 1)
  const strong = [...members].filter(([party, n]) => WATCHED.includes(party) && n >= 8 && n / free.length >= 0.38 && !S.flags.partyWarned?.[party])
  if (!strong.length || !draft.queue.length) return
  const [party, n] = strong.reduce((most, next) => (next[1] > most[1] ? next : most))
  const warning = partyDominantMem(party, n)
  if (!_noDup(draft, warning)) return
  S.flags.partyWarned = { ...S.flags.partyWarned, [party]: 1 }
  draft.firm.add(warning)
  place(draft, warning, anywhere(draft))
}

function partyDominantMem(party: string, members: number): BuiltMemorial {
  const opposite = party === '东林' ? '浙党' : '东林'
  return {
    id: `party_${party}`,
    from: '都察院 · 密揭',
    title: `${party}势大之警`,
    text: `臣点本季朝班，${party}诸臣计<b>${members}</b>员，六部堂官半出其门。一人奏事，十人称善，其中三人还没有听清。阁臣拟票，笔悬而不落，先看${LEADERS[party] ?? `${party}领袖`}的脸色。外间有语：朝中只知有${party}，不知有天子。刑赏之柄，不可假人。`,
    choices: [
      {
        t: '温言抚之，倚重不疑',
        hint: '该党+5——权臣之渐，自此而始',
        effect: { authority: -3, wenguan: 2 },
        loy: { faction: party, delta: 5 },
      },
      {
        t: '借京察敲打，面斥党争',
        hint: '该党诸臣忠诚-5——结怨于一党，亦立威于百僚',
        effect: { authority: 3, wenguan: -3 },
        loy: { faction: party, delta: -5 },
      },
      {
        t: '擢其敌党入阁，以为牵制',
        hint: '帝王心术。该党-3、其敌党+5——两虎相伺，陛下居中',
        effect: { energy: -3 },
        loy: { faction: party, opposite, delta: -3 },
        loyB: { faction: opposite, delta: 2 },
      },
    ],
  }
}

flagsHold({ partyWarned: register(mark) })
declare module '../../../core/state' {
  interface Flags {
    partyWarned: Record<string, 1>
  }
}
