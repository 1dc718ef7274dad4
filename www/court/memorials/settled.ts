import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { jinFled } from '../../core/reign/later-jin'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { jinHasArmy, marchOnJin } from '../../military/raids/later-jin'
import { rebelsAbout } from '../../military/register/enemy'
import { isFighting } from '../../military/register/field'
import type { CourtMemorial } from './row'

// Matters that the realm has left behind, or that a war in the field has overtaken. Titles carry the words read here.

type Test = (memorial: CourtMemorial) => boolean

/** written for the retaken Liaodong */
const AFTER_THE_WAR = ['liaoAfter', 'liaoken', 'liaomin']
const LIAODONG_WAR = /辽饷|辽左|辽事|辽人|宁锦|liao|tax|taicang/
const THE_DUTCH = /红毛|荷兰|大员|澎湖|台湾夷/
const THE_DUTCH_COME = /犯|据|筑城|侵|告急|请旨战和/

/** what each of the three steps of the salt reform settles */
const SALT = [/重引积弊/, /清理积引/, /盐引壅滞|厘革盐法|请清盐法/]
const isReformed = (key: string): boolean => SALT.some((signs, step) => signs.test(key) && (S.flags.saltLv ?? 0) > step)

/** The tests for one opening of the court. The realm is asked only about what a memorial speaks of. */
export function solvedTopic(): Test {
  const { shaanxi } = S
  const revenueDoes = (policy: string): boolean => S.minPol?.户?.id === policy
  const holds = (...lands: string[]): boolean => lands.some((land) => ops.domKey(land) in S.dominions)
  const quelled = !rebelsAbout()
  const taiwan = (): boolean => marked('taiwanRetaken', '_war_taiwanw') || !!ops._warFinished?.('taiwanw') || holds('台湾', '台湾府')
  const liaodongOver = (): boolean => jinFled() || !jinHasArmy()

  const settled: readonly (readonly [signs: RegExp, over: () => boolean])[] = [
    [/流寇|闯贼|剿饷|秦寇/, () => quelled && shaanxi < 1],
    [/澄城|民变|招抚|赈秦/, () => marked('droughtDone') && shaanxi < 1],
    [/drought/, () => quelled && shaanxi < 0.5],
    [/辽饷|流寇|陕西|党争|drought/, () => marked('zxDone')],
    [/剿饷|练饷|三饷|加派/, () => marked('_czStopForever')],
    [/入塞|南下|寇边|北骑|边警|扣关|边患|秋防/, marchOnJin],
    [/朝鲜告急|请援|丁卯|北骑压境|后金兵入朝鲜/, () => marked('liaoRetaken') || !jinHasArmy()],
    [/捐纳助军|开捐事例|鬻官助饷/, () => (S.flags._juanOpen ?? 0) > 0 || revenueDoes('juanna')],
    [/请复开中|招商输边/, () => revenueDoes('kaizhong')],
    [/通行丈田|清查诡寄/, () => revenueDoes('qingzhang')],
    [/市上钱荒|铸足重新钱/, () => revenueDoes('zhuquan')],
    [/苏松逋赋/, () => revenueDoes('juanmian')],
    [/清核军屯/, () => S.minPol?.兵?.id === 'qingtun'],
    [/朝鲜告急|朝鲜请援|koreaAid/, () => marked('koreaFreed') || holds('朝鲜')],
  ]

  const inExile = southernScenario() // its own memorials know its own wars
  return (memorial) => {
    const key = memorial.title + (memorial.id ?? '')
    if (inExile) return THE_DUTCH.test(key) && THE_DUTCH_COME.test(key) && taiwan()
    if (settled.some(([signs, over]) => signs.test(key) && over()) || isReformed(key)) return true
    if (LIAODONG_WAR.test(key) && !AFTER_THE_WAR.includes(memorial.id ?? '') && liaodongOver()) return true
    return THE_DUTCH.test(key) && THE_DUTCH_COME.test(`${key}${typeof memorial.text === 'string' ? memorial.text : ''}`) && taiwan()
  }
}

const ASKED_BY_THE_NORTH = /北骑压境|请援|丁卯|入塞犯|辽左告急/
const SKIRMISHES = /北骑压境|游骑|小警/

/** Reports of raids and calls for help wait while the realm itself marches north, or a great battle is near. */
export function ongoingTopic(memorial: CourtMemorial): boolean {
  const key = memorial.title + (memorial.id ?? '')
  if (['liao', 'jianzhou', 'chahar'].some(isFighting) && ASKED_BY_THE_NORTH.test(key)) return true
  return SKIRMISHES.test(key) && marked('huizhan')
}
