import { change } from '../../core/effects'
import { bump } from '../../core/keepers'
import { call, ops } from '../../core/ops'
import { chance, pickAny } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { isCalling, partyOf } from '../offices/parties'
import { moveLoyalty } from '../register/hearts'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { freeOfficial, livingOfficial } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'
import { settle } from './calendar'
import { type Examination, examinationAt, goTo, withoutPlace } from './examination'
import { mayExamine } from './examiner'
import { PLACES } from './places'
import { graftBody } from './texts'

// The list is cried out: the graduates enter the register, and the scholars judge the emperor's judgement.

const worth = ({ baseAb = 0 }: OfficialRecord): number => baseAb
const PASSES = 55

export function dianshiFinish(exam: Examination): void {
  const { cands, picked, mode, name } = exam
  settle(exam, true)
  const verdict = judged(exam)
  const entrants = mode === 'yan' ? cands.filter((official) => picked.includes(official.id) || worth(official) >= PASSES) : cands
  const sentHome = cands.length - entrants.length
  const { words } = exam
  words.push(verdict.said)
  let favour = verdict.favour
  if (sentHome) {
    favour++
    words.push(`严核之旨既下：${sentHome} 人文理平泛，黜落归乡——榜出皆真才，士林称严。`)
  }
  if (mode === 'guang') {
    favour++
    words.push('大榜广开，寒畯争劝——四方之士，知朝廷求才之殷。')
  }
  bindToExaminer(exam)
  for (const official of entrants) enter(exam, official)
  if (S.guoben < 40) {
    for (const official of entrants) {
      loss(official, 'ability', 4, 35)
      loss(official, 'loyalty', 3, 30)
    }
    words.push('国本既伤，真才裹足——四方之士，视科场为畏途，本科贡士之才逊于曩昔。')
  }
  change({ wenguan: favour })
  const first = cands.find(({ id }) => id === picked[0])
  S.log.push(`${name}科取士${entrants.length}人${sentHome ? `（黜落${sentHome}）` : ''}${first ? `，御点${first.name}为状元` : ''}`)
  bump('jinshi', entrants.length)
  ops.MZCZ_ACH.track('ach_keju')
  exam.others = entrants.length - picked.length
  exam.accused = accusedOf(entrants, exam)
  exam.cands = [] // they stand in the register now
  goTo(exam.accused ? 'case' : 'list')
}

interface Verdict {
  favour: number
  said: string
}
/** Did he find the best paper? */
function judged({ cands, picked }: Examination): Verdict {
  const order = [...cands].sort((a, b) => worth(b) - worth(a))
  const [best, , third] = order
  const first = cands.find(({ id }) => id === picked[0])
  if (!first || !best) return { favour: 0, said: '鼎甲阙如——陛下未亲点一人，榜唯余众，士林愕然。' }
  const allGood = picked.every((id) => order.slice(0, 5).some((official) => official.id === id)) ? 1 : 0
  if (first === best) return { favour: 2 + allGood, said: `清议翕然：陛下识人，${nameOf(best)}果为举首，士林叹服。` }
  if (third && worth(first) < worth(third) - 6) {
    return { favour: -2 + allGood, said: `清议私议：${nameOf(best)}对策实在${nameOf(first)}之上，竟不得状头——科场之失，士林病之。` }
  }
  return { favour: 1 + allGood, said: '清议以为：鼎甲之选，尚称允当。' }
}

/** His pupils thank him as their teacher, and some join his party. */
function bindToExaminer(exam: Examination): void {
  const pool = S.officials.filter(mayExamine)
  const named = pool.find(({ id }) => id === exam.examiner)
  const examiner = named ?? pickAny(pool)
  exam.examiner = examiner?.id
  if (!examiner) return
  for (const official of exam.cands) {
    official.zuozhu = examiner.name
    if (!isCalling(partyOf(examiner)) && chance(0.4)) official.faction = partyOf(examiner)
  }
  exam.words.push(`本科座主：${nameOf(examiner)}（${named ? '御笔钦点' : '礼部循例轮推'}）——新进士簪花谢师，或出其门墙。`)
}

function enter({ name, picked }: Examination, official: OfficialRecord): void {
  const place = PLACES[picked.indexOf(official.id)]
  if (!place) official.pos = `${name}科进士·观政`
  official.pin = place?.pin ?? Math.max(7, _entryPin(official.ability))
  if (place) official._dingjia = 1
  official._rzYear = S.year
  const { zi, jiguan, trait } = official
  const who = [official.name, zi && `字${zi}`, jiguan && `${jiguan}人`].filter(Boolean).join('，')
  const era = southernScenario() || S.eraName ? '' : '崇祯'
  official.bio = `${who}，${era}${name}科${place?.name ?? '进士'}出身。${trait}${trait?.endsWith('且看日后') ? '' : '——其为人如何，且看日后'}。`
  _bornAssign(official, 'wen')
  S.officials.push(official)
}

// ---- the accusation

/** Where parties quarrel, somebody accuses the weakest of having bought his success. */
function accusedOf(entrants: readonly OfficialRecord[], exam: Examination): string | undefined {
  if (S.partyHeat < 60 || entrants.length <= 4 || !chance(0.4)) return
  const suspects = withoutPlace(exam).filter((official) => entrants.includes(official))
  return suspects.reduce<OfficialRecord | undefined>((worst, official) => (worst && worth(worst) <= worth(official) ? worst : official), undefined)
    ?.id
}

function graftCase(): Scene | undefined {
  const exam = examinationAt('case')
  const accused = freeOfficial(exam?.accused)
  if (!exam || !accused) return
  const examiner = livingOfficial(exam.examiner)
  const teacher = accused.zuozhu ? nameOf({ name: accused.zuozhu }) : '座主'
  const name = nameOf(accused)
  return {
    tag: '科场 · 关节',
    title: `${exam.name}科 · 关节案发`,
    picture: 'dianshi',
    body: graftBody(name, accused.ability, teacher),
    closed: call('putOffExamination'),
    answers: [
      {
        t: '覆试穷治 · 黜落关节者',
        hint: `文官+2 · 党争+2${examiner ? ' · 座主衔恨（忠-4）' : ''}——科场之信不可欺`,
        change: { wenguan: 2, partyHeat: 2 },
        also() {
          vacateOffice(accused.id)
          S.officials = S.officials.filter((official) => official !== accused)
          exam.others--
          if (examiner) moveLoyalty(examiner, -4)
          goTo('list')
        },
        log: `${exam.name}科关节案：黜落 ${accused.name}`,
        said: `覆试之下，文理立见——${name} 黜落归乡，房考议罪。士林称朝廷清明（文官+2）${examiner ? `，然 ${teacher} 衔恨在心` : ''}。`,
        ms: 4800,
      },
      {
        t: '姑不深究 · 全科场之体',
        hint: '文官-2 · 民心-1 ——寒士哗然，谓科场已成私门',
        change: { wenguan: -2, people: -1 },
        also: () => goTo('list'),
        log: `${exam.name}科关节案：姑不深究`,
        said: '旨下姑不深究——寒士哗然：「科场关节，已成私门之径！」（文官-2、民心-1）',
        ms: 4400,
      },
    ],
  }
}

scenes({ 'examination-graft': graftCase })

declare module '../register/official' {
  interface OfficialRecord {
    /** the year in which he passed */
    _rzYear?: number
  }
}
