import { html, type Markup, on } from '../../core/markup'
import { int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { carryOut, type Deed, shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, S } from '../../core/state'
import { princeOf, princes } from '../../family/children/house'
import type { PrinceRecord } from '../../family/person'
import { genPerson } from '../people/person'
import type { PhysicianRecord } from '../register/physicians'
import { restButton } from './rest'

const MOST = 3

export const _ty2 = (): { medics: PhysicianRecord[] } => (S.flags.taiyi ??= { medics: [] })
const doses = (): number => S.flags.yaoCai ?? 0

export function showTaiyi(): void {
  if (southernScenario()) return tip('残局行在，太医随身而已——此制不属行在。')
  const { medics } = _ty2()
  const sick = princes().filter((prince) => healthOf(prince) < GRAVE)
  modal({
    kind: 'physicians',
    title: '太 医 院',
    refresh: showTaiyi,
    body: html`<p class="note">太医院掌御医药、疗百官。岁可<b>征选名医</b>一人（至多三员在院）；院有名医，则遣医吊命之术益精（三延之限宽为五延、诊治之费稍减）。番药珍稀——<b>药材惟市舶司通洋贸易可得</b>（开海之后，季有番药随舶而至）。现有药材 ${doses()} 剂。</p>
      <h4>在院名医（${medics.length}/${MOST}）</h4>
      ${medics.length ? html`<ul class="read">${medics.map(({ name, skill }) => html`<li>· ${name}（医道 ${skill}）</li>`)}</ul>` : html`<p class="note">院中暂无名医——岁征以实之。</p>`}
      ${shownDeed(on('taiyiRecruit'), recruiting())}
      <h4>施药救治（须药材一剂+内帑二万）</h4>
      ${sick.length ? sick.map((prince): Markup => shownDeed(on('taiyiCure', prince.id ?? ''), curing(prince))) : html`<p class="note">宫中无病危之人。</p>`}
      <h4>病休荣养（五十五以上，一并圈选）</h4>${restButton()}`,
  })
}

// ---- a physician a year

function recruiting(): Deed {
  const { medics } = _ty2()
  const held = S.flags._tyRecY === S.year
  return {
    name: '征选名医',
    price: { neichu: 3, energy: 3 },
    terms: '每岁一举',
    hint: '诏天下举医林国手入院（医道六十至九十）',
    done: held,
    whyNot: (held && '今岁已征过——医林之选，岁一举。') || (medics.length >= MOST && '院中名医已足三员。'),
    act() {
      const name = genPerson(new Set([...S.officials, ...medics].map((one) => one.name)))?.name ?? '某医士'
      const skill = int(60, 90)
      S.flags._tyRecY = S.year
      medics.push({ name, skill })
      return {
        said: `诏举医林——${name} 应召入太医院（医道 ${skill}）。自此遣医吊命益精：三延之限宽为五，诊治之费稍省。`,
        log: `太医院征得名医（医道${skill}）`,
        ms: 4600,
      }
    },
  }
}
export const taiyiRecruit = (): void => carryOut(recruiting(), showTaiyi)

// ---- medicine for a sick prince

const GRAVE = 50
const healthOf = ({ health = 70 }: PrinceRecord): number => health

function curing(prince: PrinceRecord): Deed {
  const { name } = prince
  return {
    name: `施药救 ${name}`,
    price: { neichu: 2 },
    terms: '药材−1',
    hint: `病体 ${Math.round(healthOf(prince))} → 病体+25`,
    whyNot: doses() < 1 && '药材告罄——番药惟市舶通洋贸易可得，开海通商则随舶而至。',
    act() {
      S.flags.yaoCai = doses() - 1
      prince.health = healthOf(prince)
      gain(prince, 'health', 25, 92)
      return { said: `太医奉药入府，${name}服之，病势渐退（病体+25）——药材珍罕，用之当惜。`, log: `太医院施药救 ${name}`, ms: 4200 }
    },
  }
}
export function taiyiCure(id: string): void {
  const prince = princeOf(id)
  if (prince) carryOut(curing(prince), showTaiyi)
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the last search for a physician */
    _tyRecY: number
  }
}
