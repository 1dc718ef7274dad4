import { barred, html, type Markup, on } from '../../../../core/markup'
import { type OperationName, ops } from '../../../../core/ops'
import { _domMingLand } from '../../../../core/reign/lands'
import { S } from '../../../../core/state'
import { whyNoRecruits } from '../../../../military/armies/recruiting/places'
import { whyNoMarch } from '../../../../military/marches/troop-move'
import { whyNoGeneral } from '../../../../officials/generals/command'
import type { DominionRecord } from '../../../provinces/province'
import { borrowed, type LandDeed, rowOf } from '../deeds/deed'
import { _domProvRef } from '../standing'

// The buttons beside a land, in three groups: arms, people, and what the land is to the realm.

const GROUPS: Readonly<Record<string, readonly OperationName[]>> = {
  兵: ['showProvRecruit', 'domLevy', 'showTroopMove', 'domSweep', 'zhenfuDom', 'domGeneral'],
  民: ['domAppoint', 'domMagistrate', 'domSoothe', 'showRefugeeOps', 'domQuanNong', 'domJiaohua', 'showDomBuild'],
  制: ['v314Shanhou', 'openBarter', 'domWed', 'domGovMode', 'domEnfeoff', 'domProvAsk', 'domAnnex', 'domRelease'],
}

borrowed({
  showProvRecruit: (land, name) => ({
    name: '征兵',
    hint: '抽丁入伍，下季末成军',
    shown: _domMingLand(land),
    whyNot: whyNoRecruits(name)?.panel,
  }),
  showTroopMove: (_, name) => ({ name: '移防', hint: '调兵出入此地', whyNot: whyNoMarch(name) }),
  domGeneral: (_, name) => ({ name: '换将', hint: '廷推三将，择一镇守', terms: '精力5', whyNot: whyNoGeneral(name) }),
  showRefugeeOps(land, name) {
    const refugees = _domProvRef(name)?.refugees ?? 0
    return { name: '招抚流民', hint: '编为义兵或屯田安置，化盗为编户', terms: `流民${refugees}万`, shown: _domMingLand(land) && refugees >= 1 }
  },
  v314Shanhou: (land) => ({
    name: '善后',
    hint: '主官、守将、留兵、黄册，逐件核办',
    terms: land.v314Census ? undefined : '未立黄册',
    shown: _domMingLand(land),
  }),
  openBarter: (land) => ({ name: '互市', hint: '藩属开港，贡市不辍——称臣亦可通商', shown: !_domMingLand(land) }),
  domWed: ({ status, wed }) => ({
    name: '赐婚宗女',
    hint: '约为翁婿——岁贡稍厚、其民自安（动乱-10）、叛离之谋难成。国库-4 · 外夷+3 · 文官+1',
    terms: '银4',
    shown: status === 'vassal' && !wed,
    whyNot: S.treasury < 4 && '国库不足四万——妆奁之费无出。',
  }),
})

const NOT_YET = '有司未备，此令今尚不能行。'

type Group = readonly [name: string, deeds: (readonly [operation: OperationName, deed: LandDeed])[]]
/** What can be ordered there now: judged once for the buttons and what is said of them. */
export const offeredTo = (name: string, land: DominionRecord): Group[] =>
  Object.entries(GROUPS).map(([group, operations]) => {
    const deeds = operations.map((operation) => [operation, rowOf(operation)!(land, name)] as const)
    return [group, deeds.filter(([, { shown }]) => shown !== false)]
  })

export const landGrid = (name: string, offered: readonly Group[]): Markup =>
  html`${offered.map(
    ([group, deeds]) =>
      html`<div role="group" aria-label="${group}"><h4>${group}</h4>${deeds.map(([operation, deed]) => button(name, operation, deed))}</div>`,
  )}`

function button(name: string, operation: OperationName, { name: word, hint, terms, whyNot }: LandDeed): Markup {
  const why = operation in ops ? whyNot || '' : NOT_YET
  return html`<button class="btn" ${on(operation as 'domAppoint', name)} ${why ? barred(why) : html`title="${hint}"`}>${word}${terms && html`<small>${terms}</small>`}</button>`
}

/** What each word means, for whoever has no mouse to ask with. */
export function summary(offered: readonly Group[]): string {
  const known = offered.flatMap(([, deeds]) => deeds.filter(([operation]) => operation in ops))
  return known.map(([, { name: word, hint }]) => `【${word}】${hint}`).join('；')
}
