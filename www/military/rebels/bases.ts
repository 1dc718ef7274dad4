import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { provInner } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { diffZK } from '../../realm/governance/governed'
import { strengthen } from '../register/enemy'
import { bandIn } from './bands'
import { isBase } from './lairs'

// A band that is left alone for long stops roving. It settles, levies taxes, raids its neighbours, and in the end has an emperor.

const MOST = 18
const THRONE_AFTER = 32

export function _dashunTick(report: Report): void {
  if (southernScenario()) return
  const hardness = diffZK()
  const governed = Object.keys(S.provinces).filter(provInner)
  for (const name of Object.keys(S.provinces)) if (isBase(name)) growBase(name, governed, hardness, report)
  const ripe = governed.filter((name) => !isBase(name) && S.provinces[name]!.unrest >= 68 && (own(S.forces.rebels, name)?.men ?? 0) >= 2.5)
  if (ripe.length && chance(0.2 * hardness)) found(pick(ripe))
}

function found(name: string): void {
  Object.assign(S.provinces[name]!, { base: 'dashun', baseAge: 0 })
  S.log.push(`${name}流寇建大顺老营`)
  raise('rebel-base', name)
}

function growBase(name: string, governed: readonly string[], hardness: number, report: Report): void {
  const province = S.provinces[name]!
  strengthen(garrisonOf(name), 0.5 * hardness, MOST)
  gain(province, 'unrest', 1, 98)
  const neighbours = governed.filter((other) => other !== name)
  for (let raids = 0; raids < 2 && neighbours.length; raids++) raid(name, pick(neighbours))
  if (chance(0.35))
    report.line(`${name}大顺老营：贼设官分职、征粮募兵，俨然敌国——分股四出劫掠，邻境州县告急。（须【清剿老营】，勿使成势）`, 'warning', [name])
  province.baseAge = (province.baseAge ?? 0) + 1
  if (province.baseAge === THRONE_AFTER) raise('rebel-throne', name)
}
function garrisonOf(name: string) {
  const isNew = !own(S.forces.rebels, name)
  const note = '大顺老营所辖贼兵——设官分职，征粮募兵，俨然敌国。'
  const band = bandIn(name, { name: `${name}流寇`, leader: '老营权将军', supply: 50, support: 45, note })
  if (isNew) strengthen(band, 2)
  return band
}
function raid(from: string, name: string): void {
  const note = `自${from}老营分出之流贼——化整为零，劫掠州县。`
  gain(S.provinces[name]!, 'unrest', 2, 95)
  strengthen(bandIn(name, { name: `${name}流寇`, leader: '老营制将军', supply: 45, support: 40, note }), 0.2, 6)
}

// ---- what the emperor hears of it

scenes({
  'rebel-base': (name: string): Scene | undefined =>
    isBase(name)
      ? {
          tag: '急报 · 流寇',
          title: `${name}流贼立「老营」，割据之势成`,
          body: `${name}之贼不走了。\n往年破一城，吃三日，第四日必去。今岁破城之后先修城门，再把逃走的粮书请回来，问他秋粮几时开征。伪札已发到里长，仓里有粮，寨外有壕，邻省的大路上有他们收过路钱的棚子。\n巢穴初立，壕还没挖深。宜趁此时捣之。`,
          urgent: true,
          answers: [
            { t: '即日发兵清剿', hint: '赴该省行【清剿老营】——宜速不宜迟', also: () => ops.selectProvince(name) },
            {
              t: '知道了',
              hint: '暂缓——老营日固，贼兵日增',
              closing: true,
              said: '老营既立，养痈成患——邻省劫报将不绝于途。',
              ms: 4200,
            },
          ],
        }
      : undefined,
  'rebel-throne': (name: string): Scene | undefined =>
    isBase(name)
      ? {
          tag: '八百里加急',
          title: `贼于${name}僭号称帝`,
          body: `${name}老营盘踞八年，贼首在旧布政司衙门登座，国号、年号一日并出，六部的印也刻齐了。刻印的匠人是官局旧人，刻完问工钱找谁领，被封作工部主事。\n四方流民扶老携幼往投，说那边头一年不征粮。\n此巢不捣，来年的流民只会更多。`,
          urgent: true,
          answers: [
            {
              t: '朕必亲讨之',
              hint: '军心-4、民心-4——贼势大张；老营贼兵+3',
              closing: true,
              change: { army: -4, people: -4 },
              also: () => void strengthen(garrisonOf(name), 3, 20),
              log: `${name}贼僭号大顺`,
              said: '贼既僭号，四方流民影从——速图之！',
              ms: 4200,
            },
          ],
        }
      : undefined,
})
