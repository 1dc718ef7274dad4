import { html, on } from '../../../core/markup'
import { chance, random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { _parseWan, _provPop } from '../../../core/reign/population'
import { pay, tired } from '../../../core/shell/deed'
import { toPerson } from '../../../core/shell/mentions'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { gain, loss, S } from '../../../core/state'
import type { ArmyUnit } from '../../../military/register/army'
import { lose } from '../../../military/register/doors'
import { strengthen, weaken } from '../../../military/register/enemy'
import type { OfficialRecord } from '../../../officials/register/official'
import { _offShown } from '../../../officials/register/revealed'
import { jcView } from '../../../officials/trust/reports'
import { TUSI_PROVS } from '../../treasury/yield'
import { _ensureProv } from '../relief/record'
import { backToPanel } from '../relief/soothing'
import { administrators, isAble } from './administrator'
import { close } from './order'

// Native chieftains give way to appointed officials, once and for good: the province pays its full tax, if it does not rise.

const PRICE = { treasury: 12, energy: 2 }

export function whyNotReformed(name: string): string {
  const province = _ensureProv(name)
  if (!province || !TUSI_PROVS.includes(name)) return '此地无土司可革。'
  if (province.tusiGone) return '此地已归流——流官治理，土司之患永绝，赋役同于中土。'
  if (S.treasury < PRICE.treasury) return '国库不足十二万——改土归流，须遣官设学、编户齐民，所费不赀。'
  return tired(PRICE.energy)
}

/** The first reason to fear a revolt. */
function danger(unrest: number): string {
  if (unrest >= 50) return '乱象已深'
  if (S.authority < 40) return '王命不行于外'
  return S.shaanxi >= 2 ? '中原多故、官军无暇四顾' : ''
}
const isWeak = (head: OfficialRecord | undefined): boolean => !head || (head.ability ?? 50) < 60

export function doGaitu(name: string): void {
  const why = whyNotReformed(name)
  if (why) return tip(why)
  const head = administrators().get(name)
  const fear = danger(jcView(name)!.unrest)
  const risky = !!fear || isWeak(head)
  modal({
    kind: 'chiefs',
    owner: name,
    title: `改土归流 · ${name}`,
    size: 'flanked',
    lit: name,
    refresh: () => doGaitu(name),
    back: () => backToPanel(name),
    body: html`<p class="read">土官的印是祖上传下来的，赋税也照祖上的数交：该十石，来两三石。换成流官，按亩起科，正赋补足；只是那颗印，得有人去收。</p>
      <p class="entry">动乱 <b class="down">+8</b> · 正赋自此全征，册额再增五成</p>
      ${
        fear
          ? html`<p class="entry red"><b class="down">${fear}</b>——此时收印，恐土司连寨举兵。播州一役，八路进兵，用银二百余万。</p>`
          : html`<p class="entry">幸而此省粗安、王命尚行——改流之事，可望平稳。</p>`
      }
      <p class="read">方面之臣：${head ? html`布政使 ${toPerson(head.id, head.name)}（才 ${_offShown(head, 'ability')}）${worth(head)}` : '布政使阙员——改流大事，省中无方面大员主持，土官必生轻视。'}</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>姑容其旧——待省境稍靖再议</button>
      <button class="btn told main ${risky && 'danger'}" ${on('doGaituGo', name)}>颁诏改流（国库−12 · 精力−2）<small>${risky ? '风险颇高：土司或举兵数万哗变，须驻军弹压' : '土民一时骚动，旬月自定'}</small></button>`,
  })
}
function worth(head: OfficialRecord): string {
  if (isAble(head)) return '——老成谋省，抚循有方，土官惮之。'
  return isWeak(head) ? '——才具平平，恐镇抚不住。' : '——尚堪驱策。'
}

export function doGaituGo(name: string): void {
  const why = whyNotReformed(name)
  if (why) return tip(why)
  const province = _provPop(name)!
  const head = administrators().get(name)
  const risky = !!danger(province.unrest)
  pay(PRICE)
  province.tusiGone = 1
  const quota = _parseWan(province.tax)
  if (quota) province.tax = `${Math.round(quota * 1.5)}万石`
  if (province.popN) province.popN = fmtN(province.popN * 1.15)
  gain(S, 'authority', 1)
  if (chance(oddsOfRevolt(risky, head))) return revolt(name, risky)
  gain(province, 'unrest', 8, 95)
  const calmed = isAble(head) ? `，布政使 ${head!.name} 抚循有方，土官俯首听命` : ''
  close(name, {
    said: `${name}改土归流——废土司、设流官、编户齐民${calmed}。土民骤失所依，一时骚动（动乱+8）；然王化既被，<b>按亩起科、正赋立增五成</b>，赋役同于中土，永绝土司之患（皇威+1）。`,
    log: `诏${name}改土归流`,
    ms: 4200,
  })
}
function oddsOfRevolt(risky: boolean, head: OfficialRecord | undefined): number {
  const odds = risky ? 0.6 : 0.12
  if (isAble(head)) return odds * 0.55
  return isWeak(head) ? Math.min(0.85, odds + 0.15) : odds
}

function revolt(name: string, risky: boolean): void {
  const province = S.provinces[name]!
  gain(province, 'unrest', 22, 95)
  loss(province, 'morale', 6)
  const men = fmtN(2 + random() * 1.5 + (risky ? 1 : 0))
  const joined = S.forces.rebels[name]
  if (joined && joined.men > 0) strengthen(joined, men)
  else {
    const note = '寨门上还挂着朝廷赐的匾，字已凿去，只留了木头挡箭。'
    S.forces.rebels[name] = { name: `${name}土司叛兵`, leader: '土官后裔', men, supply: 50, support: 38, note }
  }
  const rose = `${name}土司闻改流之诏，举兵 ${men} 万哗变——劫杀赴任流官于道，`
  S.log.push(`诏${name}改土归流`)
  const garrison = garrisonOf(name)
  if (!garrison || garrison.men <= 0.5) {
    const said = `${rose}州县无兵，婴城自守，全省骚然（动乱+22、民心−6，赋役断绝）。速遣兵弹压！`
    return close(name, { said, log: `${name}土司叛，地方无兵`, ms: 5200 })
  }
  const fallen = lose(garrison, fmtN(Math.min(garrison.men * 0.3, 0.3 + random() * 0.5)))
  weaken(S.forces.rebels[name]!, fmtN(0.5 + random()), 0.5)
  close(name, {
    said: `${rose}围攻汛地。驻军进剿，折兵 ${fallen} 万，土兵受创而余众未灭（动乱+22，赋役断绝——速平之）。`,
    log: `${name}土司叛，驻军击之`,
    ms: 5200,
  })
}
function garrisonOf(name: string): ArmyUnit | undefined {
  const there = S.forces.ming.filter(({ prov, men }) => prov === name && men > 0.3)
  return there.find(({ _garrison }) => _garrison) ?? there[0]
}
