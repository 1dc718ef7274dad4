import { call } from '../../core/ops'
import { provHeld } from '../../core/reign/lands'
import { fledSouth, southernScenario } from '../../core/reign/south'
import { ask } from '../../core/shell/questions'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { markOccasion, settle } from './calendar'
import { dianshiBegin } from './candidates'
import { type Examination, examinationAt, type Size } from './examination'
import { eligible } from './examiner'
import { intakeBody, memorialBody } from './texts'

// Whether the palace examination is held, how many it takes, and whose pupils they will be.

const ENERGY = 3
const SIZES: Readonly<Record<Size, { t: string; fee: number; promises: string }>> = {
  guang: { t: '广取遗贤 · 约四十人', fee: 20, promises: '新录之才多自 58 起，良莠并收' },
  chang: { t: '如例取士 · 约三十人', fee: 12, promises: '新录之才多自 66 起，历科旧例' },
  yan: { t: '严核精选 · 约十八人', fee: 10, promises: '新录之才多自 78 起，人少而精' },
}
const CHEAPEST = Math.min(...Object.values(SIZES).map(({ fee }) => fee))
const isPaid = ({ year }: Examination): boolean => S.flags._kejuPaid === year
const TIRED = '精力不济，难以临轩亲策。'

const gatheringPlace = (): string => (southernScenario() ? '行在' : fledSouth() ? (provHeld('南直隶') ? '留都' : '行在') : '京师')

function memorial(): Scene | undefined {
  const exam = examinationAt('asked')
  if (!exam) return
  const poor = S.treasury < CHEAPEST && `国库不足 ${CHEAPEST} 万两，科场开销无着——可另择「停科」或俟帑充再议。`
  return {
    tag: '礼部 · 科场',
    title: `${exam.name}科会试毕 · 请举殿试`,
    picture: 'dianshi',
    body: memorialBody(exam, gatheringPlace()),
    closed: call('putOffExamination'),
    answers: [
      {
        t: '临轩亲策，御点三甲',
        hint: isPaid(exam) ? '科场之费前已支过——取士之数再定' : `耗银 ${CHEAPEST} 万两起、精力${ENERGY}——三甲由陛下亲点，取士之数再定`,
        why: !isPaid(exam) && (poor || (S.energy < ENERGY && TIRED)),
        also: kejuSizeModal,
      },
      {
        t: '今岁停科，以节糜费',
        hint: '不费一钱——但天下士子失望，文官-4',
        change: { wenguan: -4 },
        also() {
          if (exam.why) markOccasion()
          settle(exam, false)
          delete S.keju
        },
        log: `${exam.name}科停科`,
        said: '诏停今科。贡士从宫门外散去，考篮里的墨还没有研。',
        ms: 3600,
      },
    ],
  }
}

function kejuSizeModal(): void {
  raise('examination-size')
}
function intake(): Scene | undefined {
  const exam = examinationAt('asked')
  if (!exam) return
  const named = freeOfficial(exam.examiner)
  return {
    tag: '礼部 · 科场',
    title: '殿试 · 取士之数',
    picture: 'dianshi',
    body: intakeBody(exam),
    closed: call('putOffExamination'),
    answers: [
      ...(Object.keys(SIZES) as Size[]).map((size) => sized(exam, size)),
      {
        t: '钦点本科座主（可略）',
        hint: named ? `已点 ${nameOf(named)}——可改点他人` : '新进士约有四成入其门户；不点，则由礼部循例轮推',
        why: !eligible().length && '阁部堂官无人可为座主。',
        also() {
          kejuSizeModal() // lies beneath until somebody has been chosen
          ask(call('kejuZuozhuPick'))
        },
      },
    ],
  }
}
function sized(exam: Examination, size: Size): Answer {
  const { t, fee, promises } = SIZES[size]
  if (isPaid(exam)) return { t, hint: `前已支银，不再另耗——${promises}`, also: () => kejuSizeDo(size) }
  return {
    t,
    hint: `国库-${fee}万 · 精力-${ENERGY}——${promises}`,
    why: (S.treasury < fee && `国库不足 ${fee} 万两，科场开销无着。`) || (S.energy < ENERGY && TIRED),
    change: { treasury: -fee, energy: -ENERGY },
    also: () => kejuSizeDo(size),
  }
}
/** It has been paid for: from here on there is a list. */
function kejuSizeDo(size: Size): void {
  const exam = examinationAt('asked')
  if (!exam) return
  S.flags._kejuPaid = exam.year
  if (exam.why) markOccasion()
  exam.mode = size
  dianshiBegin(exam)
}

scenes({ 'palace-examination': memorial, 'examination-size': intake })
