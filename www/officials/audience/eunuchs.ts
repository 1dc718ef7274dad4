import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { _onceMark, _seatOnce } from '../../core/reign/once'
import type { Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { S } from '../../core/state'
import type { ForHim } from '../dossier/deed'
import { appointed } from '../register/appointed'
import { isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { die } from '../register/death'
import { FRONTIER_TOWNS, isActive } from '../register/frontier'
import { moveLoyalty } from '../register/hearts'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree, whyAtRest } from '../register/out-of-office'

// The duties of palace eunuchs, and the cup of poison.

const forEunuchs =
  (row: (official: OfficialRecord) => Deed): ForHim =>
  (official) => {
    const deed = isTrueEunuch(official) && row(official)
    return deed && { ...deed, whyNot: whyAtRest(official) || deed.whyNot }
  }

const listed = (...effects: (string | false)[]): string => effects.filter(Boolean).join('、')
const isNewSeat = (seat: string): boolean => !S.flags._seatOnce?.[seat]

/** Into the inner court, out of whatever he did before. Returns what he has left outside. */
export function enterPalace(official: OfficialRecord, pos: string): string[] {
  official._ntPrev ??= official.pos
  const left = vacateOffice(official.id).filter((seat) => seat !== '内廷职')
  official.pos = pos
  return left
}
function callIn(official: OfficialRecord, pos: string, career: string): string {
  const left = enterPalace(official, pos)
  cvAdd(official, career)
  change({ energy: -1 })
  return (left.length ? `（自外任召还：解${left.join('、')}）` : '') + appointed(official)
}

const brushHolder = (official: OfficialRecord): Deed => {
  const name = nameOf(official)
  const first = !official._siliGiven
  const full = !!S.neiting.bb1 && !!S.neiting.bb2
  return {
    name: '入司礼监秉笔',
    hint: `精力-1 · 预闻票拟——${listed(isNewSeat('sili') && '宦官+4', first && '文官-2', `其人+${first ? 6 : 1}`)}${full ? '；秉笔二席已满，但加其衔' : ''}`,
    whyNot: official.pos?.includes('司礼监秉笔') && `${name}已居司礼监秉笔——恩命已加，不必再下。`,
    act() {
      const left = callIn(official, '司礼监秉笔太监', '入司礼监秉笔')
      const seat = (['bb1', 'bb2'] as const).find((one) => !S.neiting[one])
      if (seat) S.neiting[seat] = official.id
      official._siliGiven = 1
      change({ ...(first && { wenguan: -2 }), ...(_seatOnce('sili') && { eunuch: 4 }) })
      moveLoyalty(official, first ? 6 : 1)
      const said = first
        ? `命${name}入司礼监秉笔，预闻票拟。内廷欢跃，外廷侧目——阁臣的票拟，自此多一双眼睛看着。`
        : `复命${name}入司礼监秉笔。恩遇已在此前。`
      return { said: said + left }
    },
  }
}

/** His title says so, unless it says that the seal was taken from him. */
export const headsDepot = ({ pos }: OfficialRecord): boolean => /东厂(?!已夺)/.test(pos ?? '')
/** Whoever has the seal of the Eastern Depot gives it back, to the next or to nobody. */
export function takeSeal(next?: OfficialRecord): string {
  const holders = S.officials.filter((o) => o !== next && !o.dead && (o.id === S.neiting.dongchang || (isTrueEunuch(o) && headsDepot(o))))
  for (const holder of holders) {
    vacateOffice(holder.id)
    if (isFree(holder)) holder.pos = '司礼监太监'
    cvAdd(holder, '缴东厂印，回司礼监候旨')
  }
  delete S.neiting.dongchang
  return holders.map((holder) => `${nameOf(holder)}缴东厂印，回司礼监候旨。`).join('')
}
const depot = (official: OfficialRecord): Deed => {
  const name = nameOf(official)
  const first = !official._dcGiven
  const isNew = isNewSeat('dongchang')
  return {
    name: '提督东厂',
    hint: `精力-1 · 耳目系于其人——${listed(isNew && '厂卫+4、宦官+3', first && '文官-1', `其人+${first ? 6 : 1}`)}`,
    whyNot: headsDepot(official) && `${name}已提督东厂——缇骑已在，其手不必再下。`,
    act() {
      const sealed = takeSeal(official)
      const left = callIn(official, '提督东厂太监', '提督东厂')
      S.neiting.dongchang = official.id
      official._dcGiven = 1
      change({ ...(first && { wenguan: -1 }), ...(_seatOnce('dongchang') && { eunuch: 3, intel: 4 }) })
      moveLoyalty(official, first ? 6 : 1)
      const said = first
        ? `命${name}提督东厂。缇骑四出，百官相戒——耳目之司得人，其忠诚愈笃，缉访愈力。`
        : `复命${name}提督东厂。恩遇已在此前，缇骑照旧用事。`
      return { said: sealed + said + left }
    },
  }
}

const MOST_MONITORS = 3
const isMonitor = ({ pos }: OfficialRecord): boolean => !!pos?.includes('九边监军')
const monitor = (official: OfficialRecord): Deed => {
  const name = nameOf(official)
  const first = !official._once?.jiankuang
  return {
    name: '遣赴九边监军',
    hint: `精力-1 · 内臣监军（以三员为限）——${listed(first && '宦官+3', '军心-1')}，边将侧目；办差历练，其才随季渐长，可召还`,
    whyNot: !FRONTIER_TOWNS.some(isActive)
      ? '九边已无一镇可监。'
      : isMonitor(official)
        ? `${name}已在九边监军——衔命在外，不必再遣。`
        : S.officials.filter((o) => isFree(o) && isMonitor(o)).length >= MOST_MONITORS && '九边监军已三员——中使四出，边将不堪其扰，不可再遣。',
    act() {
      vacateOffice(official.id)
      official.pos = '九边监军太监'
      cvAdd(official, '衔命监军九边')
      _onceMark(official, 'jiankuang')
      change({ energy: -1, army: -1, ...(first && { eunuch: 3 }) })
      moveLoyalty(official, first ? 5 : 1)
      return {
        said: `遣${name}监军九边。内臣衔命而出，边将表面上箪食相迎，背地里各有腹诽。——监军办差，历练既久则其才渐长；厌其掣肘，可于其页面【召还京师】。${appointed(official)}`,
      }
    },
  }
}

const defender = (official: OfficialRecord): Deed => ({
  name: '遣内地镇守',
  hint: '精力-1 · 内臣出镇内地行省（每省一员）——耳目渐密（厂卫+0.5/季）、地方扰民（本省动乱+0.5/季）；办差历练，可召还',
  whyNot: /内地镇守|九边监军|随营监军/.test(official.pos ?? '') && '已在差遣——先召还再遣。',
  act: () => ops.zhenshouAsk(official.id),
})

// ---- the cup

const ofTheirs = ({ faction }: OfficialRecord): boolean => !!faction?.startsWith('宦') || faction === '阉余'
const poison: ForHim = (official) =>
  ofTheirs(official) && {
    name: '赐死 · 除珰患',
    hint: '一壶鸩酒，不出午门——文官称快+4、宦官−6、皇威+1，余珰离心；占着内廷坑位的，自此出缺',
    danger: true,
    act() {
      const body = `赐死 ${nameOf(official)}？一壶鸩酒，不出午门——文官称快（文官+4），内廷寒心（宦官-6），余珰离心。`
      uiConfirm('赐死内珰', body, () => putToDeath(official.id), '赐死')
    },
  }
/** The court cheers, his kind trembles. Returns what he has left. */
export function dieByPoison(official: OfficialRecord): string[] {
  const left = die(official, '赐死')
  change({ wenguan: 4, eunuch: -6, authority: 1 })
  for (const other of S.officials) if (!other.dead && ofTheirs(other)) moveLoyalty(other, -4)
  return left
}
function putToDeath(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const name = nameOf(official)
  const left = dieByPoison(official)
  S.log.push(`赐死内珰 ${name}${left.length ? `（解${left.join('、')}）` : ''}`)
  clamp()
  ops.save?.()
  ops.openOfficials()
  tip(`${name} 奉鸩而殁——外廷相贺，内廷股栗。内廷缺员，宜早简补。`, 4200)
}

export const FOR_EUNUCHS = {
  sili: forEunuchs(brushHolder),
  dongchang: forEunuchs(depot),
  jiankuang: forEunuchs(monitor),
  zhenshou: forEunuchs(defender),
}
export const DEATH = { cisi: poison }

declare module '../register/official' {
  interface OfficialRecord {
    /** he has been given the brush, and the Eastern Depot, before */
    _siliGiven?: 1
    _dcGiven?: 1
    /** what he was before he first served in the inner court */
    _ntPrev?: string
  }
}
