import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { dominantFac } from '../offices/parties'
import { vacateOffice } from '../register/leaving'
import { plainOffice } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, leftCourt } from '../register/out-of-office'
import { EVALUATION_NOTICES, evaluationBody } from './texts'

// In an evaluation year the ruling party marks down an upright official and spares a corrupt one.

/** `gid` names the upright official, `bid` the corrupt one, if there is one. */
export function _jingchaMemorial({ gid, bid }: { gid: string; bid: string | null }): void {
  raise('evaluation', gid, bid ?? '')
}

function evaluation(gid: string, bid: string): Scene | undefined {
  const upright = freeOfficial(gid)
  const spared = freeOfficial(bid)
  const corrupt = spared && !leftCourt(spared.pos) ? spared : undefined
  if (!upright || leftCourt(upright.pos)) return // he may have gone home meanwhile
  const shown = (official: OfficialRecord) => ({ name: official.name, post: plainOffice(official) })
  const seen = S.intel >= 46
  return {
    tag: '吏部 · 京察',
    title: '京察大计 · 贤否颠倒',
    body: evaluationBody(shown(upright), corrupt ? shown(corrupt) : null, dominantFac() || '当道之党').join('\n'),
    answers: [
      {
        t: '亲阅考语 · 为之辨雪',
        hint: '皇威-1 · 其人忠+8 · 文官+2——「大计失公，朕亲正之」；墨吏之党衔恨',
        change: { authority: -1, wenguan: 2, partyHeat: 2 },
        also() {
          gain(upright, 'loyalty', 8)
          if (!corrupt) return
          loss(corrupt, 'graft', 5, 5)
          loss(corrupt, 'loyalty', 4)
        },
        log: `京察辨雪：${upright.name}`,
        said: EVALUATION_NOTICES.cleared(upright.name, corrupt?.name ?? null),
        ms: 5200,
      },
      {
        t: '姑从大计——部议不可尽翻',
        hint: '其人罢官闲住、忠-12 · 墨吏弹冠（贪+3）· 文官-2——循吏寒心',
        change: { wenguan: -2 },
        also() {
          vacateOffice(gid)
          upright.pos = '革职闲住'
          loss(upright, 'loyalty', 12)
          if (corrupt) gain(corrupt, 'graft', 3, 95)
        },
        log: `京察姑从：${upright.name}被察去职`,
        said: EVALUATION_NOTICES.accepted(upright.name),
        ms: 4800,
      },
      {
        t: '下厂卫覆核考语',
        hint: '精力-3 · 耳目≥46 则穷治考察官（党争-4、文官+1）；耳目不逮则徒然',
        ...(seen
          ? {
              change: { energy: -3, partyHeat: -4, wenguan: 1 },
              also: () => gain(upright, 'loyalty', 6),
              log: '京察覆核：考察官坐罪',
              said: EVALUATION_NOTICES.reviewed(upright.name),
              ms: 5200,
            }
          : {
              change: { energy: -3 },
              also: () => loss(upright, 'loyalty', 3),
              said: EVALUATION_NOTICES.unproven(upright.name),
              ms: 4600,
            }),
      },
    ],
  }
}

scenes({ evaluation })
