import { change } from '../../core/effects'
import { html, type Markup } from '../../core/markup'
import { type Deed, tired } from '../../core/shell/deed'
import { S } from '../../core/state'
import { deedButton, deeds } from '../dossier/deed'
import { whyAfield } from '../leaving/recall/roster'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { whoIsChiefNow } from '../register/cabinet'
import { isBornNoble, titleByBirth } from '../register/calling'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { vacancyOf } from '../register/holding'
import { forgetPlace, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { whyNoPosting } from '../register/out-of-office'
import { hasPhysician, payCure, whyNoCure } from '../register/physicians'
import { outOfReach } from '../register/sea-lord'

// A grave illness: he rests for a year and gives up his posts, or the physicians cure him at once and he keeps them.

export const isSick = ({ _ill, _illRest }: OfficialRecord): boolean => !!_ill && !_illRest

export const whyNoRest = (official: OfficialRecord): string => outOfReach(official, '养病') || whyAfield(official) || tired(1)

/** Whoever is out of office, or has none yet, comes no nearer to one by being ill; and a duke remains a duke. */
export function sendToRest(official: OfficialRecord): void {
  change({ energy: -1 })
  vacateOffice(official.id, [], '其人养病')
  if (!whyNoPosting(official.pos)) official.pos = titleByBirth(official) ?? (isBornNoble(official) ? official.pos : '候任京师')
  forgetPlace(official)
  official._illRest = S.year
}

export function cure(official: OfficialRecord): void {
  payCure()
  delete official._ill
  delete official._illRest
  moveLoyalty(official, 4)
}

const rest = (official: OfficialRecord): Deed | false =>
  isSick(official) && {
    name: '令其养病',
    hint: '精力-1 → 解务静养期年，病势不再沉，沉疴渐愈、才具稍复（才+3）',
    whyNot: whyNoRest(official),
    act() {
      if (seaLordFirst(official, '养病')) return
      const name = nameOf(official)
      const { neigeId } = S
      const vacant = vacancyOf(official) ? '；所遗之缺已出，可另择贤' : ''
      sendToRest(official)
      return {
        said: `${name}奉旨养病——解任回京，闭门谢客，汤药调理。病势不再沉，期年可望渐愈${vacant}。${whoIsChiefNow(neigeId)}`,
        log: `旨令 ${name} 解务养病`,
      }
    },
  }

const treat = (official: OfficialRecord): Deed | false =>
  !!official._ill && {
    name: '遣医诊治',
    hint: '内帑-3、药材-1（太医院有名医在院则番药可省）→ 太医赴邸急治，沉疴立愈，不必解任——凡臣无史载大限者，此其吊命之道',
    whyNot: outOfReach(official, '诊治') || whyNoCure(),
    act() {
      const name = nameOf(official)
      cure(official)
      cvAdd(official, '染疴，上遣太医赴邸诊治，沉疴立愈')
      const spared = hasPhysician() ? '院中有名医主方，未动番药。' : ''
      return {
        said: `太医奉旨赴邸，针药并施——${name}沉疴立愈，照常任事，感念天恩（忠+4）。${spared}`,
        log: `遣太医诊治 ${name}，沉疴立愈`,
        ms: 4200,
      }
    },
  }

export const { illRest, illCure } = deeds({ illRest: rest, illCure: treat })

export function illnessBlock(official: OfficialRecord): Markup | false {
  if (!official._ill) return false
  return html`<p class="note down">太医密奏：其人染沉疴，精力日衰——强令任事恐病势渐沉，不如许其养病期年；若惜其任，可遣医急治。</p>
    ${official._illRest ? html`<p class="note">已奉旨养病——闭门谢客，汤药调理，期年可望渐愈。</p>` : html`${deedButton('illRest', official)}${deedButton('illCure', official)}`}`
}
