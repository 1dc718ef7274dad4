import { call, later, ops } from '../../core/ops'
import { memorial } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { EVALUATION_NOTICES, evaluationBody } from './texts'

// In an evaluation year the ruling party marks down an upright official and spares a corrupt one.

/** `gid` names the upright official, `bid` the corrupt one, if there is one. */
export function _jingchaMemorial({ gid, bid }: { gid: string; bid: string | null }): void {
  const upright = freeOfficial(gid)
  const corrupt = bid ? freeOfficial(bid) : undefined
  if (!upright) return
  const shown = ({ name, pos }: OfficialRecord) => ({ name, post: pos })
  const both = [gid, corrupt?.id ?? ''] as const
  memorial({
    tag: '吏部 · 京察',
    title: '京察大计 · 贤否颠倒',
    body: evaluationBody(shown(upright), corrupt ? shown(corrupt) : null, ops.dominantFac?.() || '当道之党').join('\n'),
    about: [gid],
    choices: [
      {
        t: '亲阅考语 · 为之辨雪',
        hint: '皇威-1 · 其人忠+8 · 文官+2——「大计失公，朕亲正之」；墨吏之党衔恨',
        act: call('clearUpright', ...both),
      },
      {
        t: '姑从大计——部议不可尽翻',
        hint: '其人罢官闲住、忠-12 · 墨吏弹冠（贪+3）· 文官-2——循吏寒心',
        act: call('acceptEvaluation', ...both),
      },
      {
        t: '下厂卫覆核考语',
        hint: '精力-3 · 耳目≥46 则穷治考察官（党争-4、文官+1）；耳目不逮则徒然',
        act: call('reviewEvaluation', gid),
      },
    ],
  })
}

function clearUpright(gid: string, bid: string): void {
  const upright = freeOfficial(gid)
  const corrupt = freeOfficial(bid)
  if (!upright) return
  loss(S, 'authority', 1)
  gain(upright, 'loyalty', 8)
  gain(S, 'wenguan', 2)
  if (corrupt) {
    loss(corrupt, 'graft', 5, 5)
    loss(corrupt, 'loyalty', 4)
  }
  gain(S, 'partyHeat', 2)
  S.log.push(`京察辨雪：${upright.name}`)
  tip(EVALUATION_NOTICES.cleared(upright.name, corrupt?.name ?? null), 5200)
}
function acceptEvaluation(gid: string, bid: string): void {
  const upright = freeOfficial(gid)
  const corrupt = freeOfficial(bid)
  if (!upright) return
  ops.vacateOffice?.(gid)
  Object.assign(upright, { pos: '革职闲住', post: null, postRole: null })
  loss(upright, 'loyalty', 12)
  if (corrupt) gain(corrupt, 'graft', 3, 95)
  loss(S, 'wenguan', 2)
  S.log.push(`京察姑从：${upright.name}被察去职`)
  tip(EVALUATION_NOTICES.accepted(upright.name), 4800)
}
function reviewEvaluation(gid: string): void {
  const upright = freeOfficial(gid)
  if (!upright) return
  loss(S, 'energy', 3)
  if (S.intel < 46) {
    loss(upright, 'loyalty', 3)
    return tip(EVALUATION_NOTICES.unproven(upright.name), 4600)
  }
  gain(upright, 'loyalty', 6)
  loss(S, 'partyHeat', 4)
  gain(S, 'wenguan', 1)
  S.log.push('京察覆核：考察官坐罪')
  tip(EVALUATION_NOTICES.reviewed(upright.name), 5200)
}

const kept = { clearUpright, acceptEvaluation, reviewEvaluation }
later(kept)
type Kept = typeof kept

declare module '../../core/ops' {
  interface Ops extends Kept {}
}
