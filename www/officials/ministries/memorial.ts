import { _q4, _q4Now, stampNow } from '../../core/calendar'
import { pick } from '../../core/random'
import { isHeld } from '../../core/reign/lands'
import type { Bureau } from '../../core/reign/record'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import type { BuiltMemorial } from '../../court/memorials/row'
import { atCourt } from '../offices/at-court'
import { _liubuOfficer } from '../offices/ministries'
import { nameOf } from '../register/names'
import { COMPLAINTS, HIDDEN_FIELDS } from './memorial-texts'
import { policyOf } from './policies'
import type { RunningPolicy } from './running'

// A running policy comes before the court: those whom it hurts have been heard, or it drags.

type Matter = Pick<BuiltMemorial, 'id' | 'title' | 'text' | 'choices'>

/** so long nobody complains of the same policy again */
const A_YEAR = 4
const heard = (policy: string): string => `部务 ${policy}`

export function buildMinistryMem(): BuiltMemorial | null {
  const running = Object.entries(S.minPol ?? {}) as [Bureau, RunningPolicy][]
  const due = running.filter(([, { id }]) => _q4Now() - _q4(S.memCool[heard(id)]) >= A_YEAR)
  if (!due.length) return null
  const [board, { id }] = pick(due)
  const policy = policyOf(board, id)
  if (!policy) return null
  S.memCool[heard(id)] = stampNow()
  return { _bu: board, _pid: id, from: `${board}部 · ${policy.name}`, ...matterOf(board, policy) }
}
function matterOf(board: Bureau, { id, name }: NonNullable<ReturnType<typeof policyOf>>): Matter {
  if (id === 'qingzhang') return survey()
  return id === 'tairuo' ? DISMISSED : complaint(board, name, COMPLAINTS[id])
}

function survey(): Matter {
  const provinces = Object.keys(HIDDEN_FIELDS)
  const ours = provinces.filter((name) => isHeld(S.provinces[name]))
  return {
    id: 'minpol_qz',
    title: '地方抗丈之报',
    text: `${HIDDEN_FIELDS[pick(ours.length ? ours : provinces)]!}\n户部核算：眼下可追者四万两。按律拿人，这四万两今季便有；展限一季，乡里气平，田也有工夫再藏一回。严之宽之，请旨。`,
    choices: [
      { t: '绳之以法，丈期不贷', hint: '丈田之政愈峻愈行', effect: { gentry: -3, treasury: 4 }, _heat: 2 },
      { t: '稍纡其期，徐图之', hint: '清丈展限一季——政缓则怨缓', effect: {}, _ext: 1 },
    ],
  }
}

const DISMISSED: Matter = {
  id: 'minpol_tr',
  title: '被汰军士怨噪',
  text: '兵部门外坐着被汰老军三百余人。腰牌摆在阶上，一人一块，仍按旧日的队列。有年六十一者，当兵四十四年，问他归何处，答：营房。无田，无家，说着便哭，后头的人跟着哭。\n此番汰去三千人。人给十两，须银三万；不给，省银三万，他们明日还来。守门军士奉命驱赶，走到第三排站住了，他叔父坐在那里。京营里近来夜话甚多，都在算自己还剩几年。',
  choices: [
    { t: '给资遣归，善为抚之', hint: '使去者无怨', effect: { treasury: -3, army: 1 } },
    { t: '按律汰遣，毋得喧哗', hint: '政以严行', effect: { authority: 1, army: -2 } },
  ],
}

const DILIGENT = [
  '夙夜在公，犹恐不逮。',
  '每日掌灯才散，案上不见少。',
  '亲到各司去问，问回来的话各不相同。',
  '把各司的人叫到一处问限期，问出三个日子。',
  '中饭在案头吃，碗底压着下一本。',
  '自己抄了一张单子，办完一件划一件，划去的还不到一半。',
  '散衙后多走一圈，看哪一间屋先熄灯。',
]
const ASKED: readonly ((edict: string, head: string) => string)[] = [
  (edict, head) => `${edict}行之有日，诸司各诉其难。${head}催之则恐愈乱，宽之则恐愈迟，当如何处之？`,
  (edict, head) => `${edict}办了一半，停在各司之间，都说下一步该别人走。${head}是催是宽，候旨。`,
  (edict, head) => `各司说起${edict}，都有一本难处。${head}催急了，怕草草了事；不催，怕没有了期。请旨。`,
  (edict, head) => `${edict}一下，册子比实事走得快。${head}再催一回，还是再等一季，请陛下示下。`,
  (edict, head) => `${edict}的回文收了一箱，九成写着「即办」。${head}是催是缓，请陛下定夺。`,
  (edict, head) => `问${edict}办到哪里，部里说等省里，省里说等部里。${head}催与不催，只等一句话。`,
  (edict, head) => `${edict}的告示各处都贴了，贴得齐，办得不齐。${head}或催或等，请旨遵行。`,
  (edict, head) => `各司为${edict}会了三回，头两回议的是谁坐上首。${head}要不要催，候陛下示下。`,
]
function complaint(board: Bureau, name: string, reports: readonly [string, string]): Matter {
  const minister = _liubuOfficer(board)
  const isAway = !!minister && !atCourt(minister) // he leads an army, or governs with his seat kept for him
  const isIdle = (minister?.loyalty ?? 50) < 38 // so the edicts' report calls him too
  const works = isAway ? '奉差在外，文书往返要走半月。' : isIdle ? '批过的文书，多半还压在案上。' : afresh('稽迟 堂官', DILIGENT)
  const head = minister ? `堂官 ${nameOf(minister)} ${works}` : '尚书阙员，诸事丛脞。'
  return {
    id: 'minpol_gen',
    title: '部务稽迟之奏',
    text: `${afresh(`稽迟 ${name}`, reports)}\n${afresh('稽迟 请旨', ASKED)(`【${name}】`, head)}`,
    choices: minister
      ? [
          { t: '切责堂官，限期责成', hint: '尚书忠诚-3、其政抢进一季——鞭策之法', effect: {}, _urge: 1 },
          { t: '温旨慰留，徐观其成', hint: '尚书忠诚+3——养其心力', effect: {}, _soothe: 1 },
        ]
      : [
          { t: '切责诸司，限期责成', hint: '其政抢进一季——鞭策之法', effect: {}, _urge: 1 },
          { t: '不加催督，徐观其成', hint: '一切照旧，且待堂官到任', effect: {}, _soothe: 1 },
        ],
  }
}
