import { hashOf } from '../../core/reign/age'
import { pathTo, WRITERS } from '../../core/reign/portraits'
import type { Speaker } from '../../core/shell/decision'
import { S } from '../../core/state'

// Who writes where no register knows a holder. His face is lent to nobody else and stays the same all reign; in the next one
// another man sits there.

type Kind = keyof typeof WRITERS
/** Offices by the kind of man, each with what its writer is called there. Neighbours in a row never share a face. The first that is
 * found counts, so what is a part of other names stands last. */
const OFFICES: Readonly<Record<Kind, string>> = {
  eunuch: '内承运库·太监 司礼监·太监 织造局·太监 尚膳监·太监 尚衣监·太监 织染局·太监 内官监·太监 内府·太监 内廷·太监 东厂·理刑官 织造 太监',
  censor:
    '六科·给事中 巡按·御史 都察院·御史 巡盐·御史 兵科·给事中 礼科·给事中 吏科·给事中 刑科·给事中 户科·给事中 工科·给事中 巡仓·御史 巡江·御史 言官 台谏 给事中 台臣 御史',
  scholar: '翰林院·编修 国子监·祭酒 詹事府·少詹事 提学·官 太医院·院判 尚宝司·卿 行人司·行人 侍读 讲筵官 教授 推官 监生',
  seer: '钦天监·监副 历局·官生',
  guard: '五城兵马司·指挥 锦衣卫·千户 厂卫·校尉 北镇抚司·理刑 密探 侦讯 指挥使',
  peer: '五军都督府·佥事 宗人府·经历 五军府·佥事',
  elder: '父老 绅耆 荐绅 海商 义寨 幕友 众正 通事 会士',
  clerk:
    '户部·郎中 礼部·郎中 兵部·郎中 工部·郎中 刑部·郎中 吏部·郎中 通政司·参议 大理寺·丞 太仆寺·丞 抚按 督抚 内阁·中书 盐课司·提举 光禄寺·丞 军器局监督 河道总督 按察使 太常寺·丞 鸿胪寺·丞 顺天府·府丞 通政司·参议 市舶司·吏目 市舶提举司·官 漕运总督 布政司·参政 布政使 仓场 巡抚 总督 海道副使 知府 同知 饷司 粮台 地方官 府',
  officer: '提督 总兵 水师 诸将 守将 游击 行辕 巡检 前哨 旧部 监军 三边',
}
const ALL = Object.entries(OFFICES).flatMap(([kind, offices]) =>
  offices.split(' ').map((office, place) => {
    const [name = '', rank = ''] = office.split('·')
    return { kind: kind as Kind, place, name, rank }
  }),
)
function stranger(kind: Kind, place: number, office: string): Speaker {
  const nth = 1 + ((place + hashOf(kind + S.runId)) % WRITERS[kind])
  return { src: pathTo(`from_${kind}_${nth}`), name: '', office }
}

/** The man of an office that is named and no more. */
export function strangerAt(parts: readonly string[]): Speaker | undefined {
  const found = ALL.find(({ name }) => parts.includes(name))
  return found && stranger(found.kind, found.place, found.name + found.rank)
}

/** Somebody has written it: a man of whatever office the words hold, else the commander of the place or a clerk. */
export function anyStranger(parts: readonly string[], land: string): Speaker {
  for (const part of [...parts].reverse()) {
    const found = ALL.find(({ name }) => part.includes(name))
    if (!found) continue
    const { kind, place, name, rank } = found
    const before = part.slice(0, part.indexOf(name))
    const where = /^各|^边镇/.test(before) ? land : before
    const office = where + name + rank
    return stranger(kind, place + hashOf(where), office === '府' ? '知府' : office)
  }
  const from = parts.join('')
  return /急|塘报/.test(from) ? stranger('officer', hashOf(from), '守将') : stranger('clerk', hashOf(from), '')
}
