import { _q4Now, nextStamp, type QuarterNumber } from '../../core/calendar'
import { pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { _provPop } from '../../core/reign/population'
import { hasTech } from '../../core/reign/reforms'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { countRelief } from '../../realm/provinces/land/relieved'
import { thin } from './damage'

const COURSES = [
  '城中棺木售罄，木匠改用门板，后来木匠家也没了门板——户口十去其一',
  '学塾点名，先生念一个，停一停，念到末了自己也咳起来——阖境十亡其一',
  '井台边排着的桶没人来提，水漫到路上——十口之家，多失一口',
  '瘟气起自粥厂，领粥的竹签发出一千，次日收回九百——举境约损一成',
  '送葬的遇着送葬的，两家并作一路，省下一班吹鼓——编户约减一成',
  '收尸的车夫换到第三任，前两任都躺在车上——丁口十损其一',
]

export function spreadPlague(report: Report): void {
  const peopled = Object.keys(S.provinces).filter((name) => provHeld(name) && (_provPop(name)?.popN ?? 0) > 20)
  if (!peopled.length) return
  S.flags._plagueQ = _q4Now()
  const name = pick(peopled)
  const province = S.provinces[name]!
  thin(province, hasTech('wenyi') ? 0.04 : 0.08)
  gain(province, 'unrest', 8)
  loss(province, 'morale', 6, 5)
  loss(S, 'people', 2)
  const physicians = hasTech('taiyi') ? '太医院颁药施救' : '太医院未曾改制，疫无所制'
  const helped = S.grain >= 15
  const granary = helped ? '，已发仓赈恤以安其心。' : '，仓廪亦虚，赈恤无及！'
  report.line(`【大疫】${name}${afresh('大疫', COURSES)}（其地动乱+8、民心-6；总民心-2）。${physicians}${granary}`, 'warning plague', [name])
  if (!helped) return
  S.grain -= 15
  loss(province, 'unrest', 6, 5)
  gain(province, 'morale', 4)
  report.line(`诏发${name}仓粟十五万石赈疫，死者得殓，病者得${hasTech('taiyi') ? '药' : '粥'}——民稍安（其地动乱-6、民心+4）。`, undefined, [name])
  countRelief(name, nextStamp())
}

declare module '../../core/state' {
  interface Flags {
    _plagueQ: QuarterNumber
  }
}
