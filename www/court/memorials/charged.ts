import { own } from '../../core/state'

/** The memorialist pays for his words. */
export const flogs = ({ t }: { t: string }): boolean => /^杖|廷杖/.test(t)

const RESTS =
  /再议|并寝|且罢|罢此大典|罢丈田议|不举|姑不深究|劳扰|不必更张|由之|自便|自息|姑置|俟来年|且缓|且待|毋庸|勿查|仍旧行之|皇庄照旧|免验如旧|罢其议|封禁如故|不增不减|从容再修|温言遣之|无力东顾|官不资送|不必相扰|再候两年|停罢此礼|勿更章|勿扰$|稍缓$|着其自措|不可轻更|不足劳师|勿轻动|缓图|再行缓议|再忍一冬|且仍其旧|罪案已定|仍用旧炮|勿再催迫|^朕(亲自|步行)|^减膳撤乐|午朝/
/** as plainly as emperors in exile say it */
const LET_BE =
  /^(照旧|静观|缓|缓些|随市)$|^(缓一缓|由[他它其]|待|等(兵事|收成|还都))|照旧(一身|供着|挂着)$|(以后|仗|定了|看|病了)再说$|再办$|再等$|且等$|且养着$|且照旧$|天意如此|星就是星|还青着|原判不动/
/** He lets the matter rest, or does it himself. */
export const ordersNothing = (answer: string): boolean => RESTS.test(answer) || LET_BE.test(answer)

/** The alarms of all provinces bear one title: later they are called by their land. */
export const knownLater = ({ from, title }: { from: string; title: string }): string => (/^加急 · (.+)(抚按|知府)$/.exec(from)?.[1] ?? '') + title

/** what was written, not who wrote it */
const PAPER = /·(十三司会稿|密揭|票拟|开捐事例)$|(会奏|塘报|密报|揭帖|公揭|父老|绅耆)$/
/** a courier, a spy, a stranger or a crowd */
const NO_OFFICE = /八百里|^塘报|^密|旧部|幕友|荐绅|众正|义寨|会馆|会士|通事|侦讯|^(给事中|御史|各道御史|御前)/

/** he does it himself, or tells everybody */
const HIS_OWN = /^(下诏|下罪己诏|减膳|召讲官|暂复午朝)/
/** Some offices speak up about more than they can do. */
const ONLY_ASKED_FOR: Readonly<Record<string, RegExp>> = {
  钦天监: /赈|蠲/,
  国子监: /赈|蠲|考官|磨勘/,
  内承运库: /册|抚按/,
  工部: /保甲/,
  都察院: /帑|拨银|太仓银|募|粥|编管|准市|旌|匾|捐例|矿|清丈|冗驿|保甲|茶/,
}

/** Who carries an order out: the office that wrote. Couriers, debates, scholars and accusers do not, nor does anybody flog or arrest
 * himself, and soldiers and prisoners have their own boards. */
export function chargedWith(answer: string, signed: string): string {
  const from = signed.replace(/^钦天监·/, '') // whoever saw the sign with it
  if (flogs({ t: answer })) return '锦衣卫'
  if (/厂卫|缇骑/.test(answer)) return '厂卫'
  if (answer.startsWith('调兵')) return '兵部'
  if (/^(从宽省释|拿问克扣)/.test(answer)) return '刑部'
  const [office, manner] = from.split(' · ')
  if (office === '加急' && manner) return manner // the governors of the province
  const isNobody =
    HIS_OWN.test(answer) ||
    own(ONLY_ASKED_FOR, from)?.test(answer) ||
    /叩阍|加急|急递|廷议|法度奉行|^都察院 · |^(.科|通政司|翰林院)/.test(from) ||
    NO_OFFICE.test(office!)
  return isNobody ? '各该衙门' : office!.replace(PAPER, '')
}
