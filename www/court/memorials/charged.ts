/** The memorialist pays for his words. */
export const flogs = ({ t }: { t: string }): boolean => /^杖|廷杖/.test(t)

/** The alarms of all provinces bear one title: later they are called by their land. */
export const knownLater = ({ from, title }: { from: string; title: string }): string => (/^加急 · (.+)抚按$/.exec(from)?.[1] ?? '') + title

/** what was written, not who wrote it */
const PAPER = /·(十三司会稿|密揭|开捐事例)$|(会奏|塘报|密报|揭帖|公揭|父老|绅耆)$/
/** a courier, a spy, a stranger or a crowd */
const NO_OFFICE = /八百里|^塘报|^密|幕友|荐绅|众正|义寨|会馆|会士|通事|侦讯|^(给事中|御史|各道御史|御前)/

/** Who carries an order out: the office that wrote. Couriers, debates, scholars and accusers do not, nor does anybody flog himself, and
 * soldiers and prisoners have their own boards. */
export function chargedWith(answer: string, from: string): string {
  if (flogs({ t: answer })) return '锦衣卫'
  if (/厂卫|缇骑/.test(answer)) return '厂卫'
  if (answer.startsWith('调兵')) return '兵部'
  if (answer.startsWith('从宽省释')) return '刑部'
  const [office, manner] = from.split(' · ')
  if (office === '加急' && manner) return manner // the governors of the province
  const isNobody = /加急|急递|廷议|法度奉行|^都察院 · |^(.科|通政司|翰林院)/.test(from) || NO_OFFICE.test(office!)
  return isNobody ? '各该衙门' : office!.replace(PAPER, '')
}
