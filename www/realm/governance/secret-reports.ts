import { _q4, _q4Now } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { notedPerson } from '../../core/shell/mentions'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { nameOf } from '../../officials/register/names'
import { freeOfficial, isFree } from '../../officials/register/out-of-office'
import { jail } from '../../officials/register/prison'
import { putOnFile } from '../../officials/register/secret-file'
import { governed, servingIn } from './governed'

// What the secret police find out without being asked.

const PROVEN = 45

export function _mizheTick(): void {
  if (southernScenario() || S.intel < 60 || !chance(0.3)) return
  const all = governed()
  const unknown = all.filter((name) => !S.provinces[name]!._graftSeen)
  const open = unknown.length && chance(0.6) ? unknown : all
  if (!open.length) return
  const name = pick(open)
  const [worst] = servingIn(name)
  raise('secret-report', name, worst && worst.graft >= PROVEN ? worst.id : '')
}

scenes({
  'secret-report'(name: string, id: string): Scene | undefined {
    const province = own(S.provinces, name)
    if (!province) return
    const thief = freeOfficial(id)
    const proof = thief
      ? `${notedPerson(thief.id, thief.name)}（${thief.pos || '在任'} · 墨 ${Math.round(thief.graft)}）受贿、卖判、侵帑三事俱实，缇骑抄得的私账用三色笔记，红的是给上司的。\n`
      : ''
    return {
      tag: '密折 · 厂卫暗访',
      title: `${name}暗访实报`,
      body: `缇骑扮作贩席的，在${name}住了一月，席子卖去两张，闲话装了一车。\n<b>真实动乱 ${Math.round(province.unrest)}</b> · <b>民心 ${Math.round(province.morale)}</b>\n${proof}该省本月的奏报也到了，写的是官清民静。两封摆在一处，请皇爷自看。`,
      answers: [
        thief
          ? {
              t: `着厂卫密拿 ${nameOf(thief)}`,
              hint: '锁拿下狱勘问——文官-1',
              change: { wenguan: -1 },
              also: () => void jail(thief, '贪墨（厂卫密折实证）'),
              said: `${nameOf(thief)} 锁拿下狱——密折之力，贪官无所遁形。`,
              ms: 4200,
            }
          : { t: '知道了', hint: '该省虚实已明', also: () => unveil(name) },
        {
          t: '记下，且观其后',
          hint: '不动——该省虚实已入目（奏报粉饰难欺陛下）',
          closing: true,
          also() {
            province._graftSeen = 1
            unveil(name)
          },
          said: `密折留中——${name}的虚实，你已了然于胸。`,
          ms: 3600,
        },
      ],
    }
  },
})

/** For this quarter no embellished report hides how the province stands. */
export function unveil(name: string): void {
  const province = S.provinces[name]!
  if (_q4(province._verified) < _q4Now()) province._verified = _q4Now()
}

// ---- their daily work

export function _changweiPassive(report: Report): void {
  if (southernScenario() || S.intel < 35 || !chance(zeal())) return
  const filed = new Set(S.flags.miFangIds)
  const thieves = S.officials.filter((official) => isFree(official) && official.graft >= 25 && !filed.has(official.id))
  if (!thieves.length || !chance(0.65)) {
    gain(S, 'intel', 1, 150)
    return report.line('厂卫辑报：侦骑四出，边情京情皆有斩获——耳目网愈织愈密（厂卫+1）。')
  }
  const thief = pick(thieves)
  putOnFile(thief)
  const { post, pos } = thief
  report.line(
    `厂卫辑报：缇骑暗访${post || '京中'}，得 <b>${notedPerson(thief.id, thief.name)}</b>（${pos || '官员'}）赃证数款——<b>已密录在册</b>，可赴【厂卫】按图拿问。（耳目养得，缇骑自来报效）`,
    undefined,
    [thief.id],
  )
}
function zeal(): number {
  if (S.intel >= 60) return 0.45
  return S.intel >= 45 ? 0.35 : 0.25
}

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** the emperor knows how it stands there */
    _graftSeen?: 1
  }
}
