import { change } from '../../../core/effects'
import { html, type Markup, on } from '../../../core/markup'
import { type Deed, shownDeed, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { uiConfirm } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { deedButton, deeds } from '../../dossier/deed'
import { die } from '../../register/death'
import { moveHearts, moveLoyalty } from '../../register/hearts'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { livingOfficial } from '../../register/out-of-office'
import { doneToRoster } from './roster'

// Whoever stands on the treason list of the fallen eunuch's party: only the emperor's own word takes him off it, one way or the other.

const isListed = ({ pos }: OfficialRecord): boolean => !!pos?.includes('逆案')
const NOT_LISTED = '其人非逆案所钉。'

function whyNotPardoned(official: OfficialRecord): string {
  if (!isListed(official)) return NOT_LISTED
  if (S.authority < 50) return '皇威不足五十——翻逆案之旨，出不了乾清宫。'
  return tired(3)
}
const pardon = (official: OfficialRecord): Deed => {
  const name = nameOf(official)
  return {
    name: '特旨贷用',
    hint: '精力-3 · 皇威-6 · 文官-3 · 东林一系深怨（各忠-8）——起为候任京师，可再铨注。逆案可翻，物议沸腾',
    whyNot: whyNotPardoned(official),
    act() {
      change({ energy: -3, authority: -6, wenguan: -3 })
      Object.assign(official, { pos: '候任京师', _pinPenalty: 0 })
      moveHearts({ loy: { faction: '东林', delta: -8 } })
      moveLoyalty(official, 12)
      return {
        said: `特旨贷用${name}——逆案之身起为候任。其人感泣图报（忠心+12），然清议哗然：皇威-6、文官-3、东林深怨。`,
        log: `特旨贷用逆案 ${name}`,
        ms: 4600,
      }
    },
  }
}
export const { nianQifu } = deeds({ nianQifu: pardon })

/** The pardon stands above it. */
export function nianCisiAsk(id: string): void {
  const official = livingOfficial(id)
  if (official) uiConfirm('赐死', `赐死${nameOf(official)}？逆案之人伏法，阉余股栗（皇威+2，阉余各忠-5）。`, () => nianCisi(id), '赐死')
}
/** Prison does not keep him from it. */
export function nianCisi(id: string): void {
  const official = livingOfficial(id)
  if (!official) return
  if (!isListed(official)) return tip(NOT_LISTED)
  die(official, '逆案赐死')
  change({ authority: 2 })
  moveHearts({ loy: { faction: '阉余', delta: -5 } })
  const name = nameOf(official)
  doneToRoster({ said: `${name}奉旨自尽——逆案之人伏法，清议称快。皇威+2，阉余股栗。`, log: `赐死逆案 ${name}`, ms: 4200 })
}

export const condemnedBlock = (official: OfficialRecord): Markup =>
  html`<h4>逆案废员 · 特旨处置</h4>
    <p class="note">逆案所钉，例不叙用——然威福出自天子：可特旨贷用（清议必哗），或赐死了断此案。</p>
    ${deedButton('nianQifu', official)}
    ${shownDeed(on('nianCisiAsk', official.id), { name: '赐 死', hint: '皇威+2 · 阉余股栗（各忠-5）——逆案之人伏法，清议称快', danger: true })}`
