import { change } from '../../../core/effects'
import { html, type Markup, on } from '../../../core/markup'
import { type Deed, shownDeed } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { uiConfirm } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { doneTo, orderFor } from '../../dossier/deed'
import { moveLoyalty } from '../../register/hearts'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { freeOfficial } from '../../register/out-of-office'
import { pinOf, rankName } from '../../register/ranks'
import { condemnedBlock } from './condemned'

// Idle and retired men come back to wait for a post: as they were, one rank lower or one higher.

interface Grade {
  name: (word: string) => string
  says: string
  /** how many ranks he is lowered */
  lower: -1 | 0 | 1
  loyalty: (retired: boolean) => number
  wenguan: number
}
const GRADES: Readonly<Record<string, Grade>> = {
  yuan: { name: (word) => `原品${word}`, says: '叙旧衔候任', lower: 0, loyalty: (retired) => (retired ? 8 : 6), wenguan: 1 },
  jiang: { name: () => '降等起复', says: '品降一等，便于安置', lower: 1, loyalty: () => 4, wenguan: 1 },
  po: { name: () => '破格起复', says: '品升一等，特恩识拔', lower: -1, loyalty: () => 8, wenguan: -1 },
}
const gradeOf = (name: string): Grade => own(GRADES, name) ?? GRADES.yuan!

const hasGoneHome = ({ pos = '' }: OfficialRecord): boolean => /致仕在京听用|致仕归田/.test(pos)
const priceOf = (official: OfficialRecord, { lower }: Grade): number => (hasGoneHome(official) ? 3 : 4) + (lower < 0 ? 2 : 0)

/** Struck off for good, after a ransom or an evaluation. */
const whyNever = ({ pos = '', _noReuse, _ransomed }: OfficialRecord): string =>
  _noReuse || pos.includes('永不叙用')
    ? `其人${pos.includes('为民') ? '考察黜落' : `${_ransomed ? '输赎' : '赦'}出诏狱`}时已诏「永不叙用」——非有非常之恩，不可再起。`
    : ''

function whyNotBack(official: OfficialRecord, { lower }: Grade): string {
  const { pos = '' } = official
  if (pos.includes('逆案')) return '逆案所钉，须特旨贷用。'
  if (!pos.includes('闲住') && !hasGoneHome(official)) return '其人非闲住/致仕之身。'
  const never = whyNever(official)
  if (never) return never
  if (S.authority < 40) return '皇威不足四十——恩诏出不了皇城。'
  if (S.energy < 2) return '精力不济。'
  return lower < 0 && S.authority < 42 ? '破格起复须皇威四十二以上。' : ''
}

const restoration =
  (name: string) =>
  (official: OfficialRecord): Deed => {
    const grade = gradeOf(name)
    const retired = hasGoneHome(official)
    const loses = grade.wenguan < 0 ? ` · 文官−${-grade.wenguan}` : ''
    return {
      name: grade.name(retired ? '起用' : '起复'),
      hint: `${grade.says} · 忠+${grade.loyalty(retired)} · 皇威−${priceOf(official, grade)}${loses} · 精力2`,
      whyNot: whyNotBack(official, grade),
      act: () =>
        uiConfirm(
          '恩诏起复',
          `<b>${nameOf(official)}</b> 确要起复为候任？——起复之后须另行铨注，不会原样顶回原职。`,
          () => restore(official.id, grade),
          '起复',
        ),
    }
  }
export const qifuOfficial = (id: string, grade = 'yuan'): void => orderFor(id, restoration(grade))

function restore(id: string, grade: Grade): void {
  const official = freeOfficial(id)
  if (!official) return
  const reason = whyNotBack(official, grade)
  if (reason) return tip(reason)
  const retired = hasGoneHome(official)
  const rank = Math.min(9, Math.max(1, (official.pin ?? pinOf(official)) + grade.lower))
  const gained = grade.loyalty(retired)
  change({ energy: -2, authority: -priceOf(official, grade), wenguan: grade.wenguan })
  Object.assign(official, { pos: '候任京师', pin: rank, _pinPenalty: 0 })
  delete official.retired
  moveLoyalty(official, gained)
  const name = nameOf(official)
  const how = grade.lower ? `${grade.name('')}（现${rankName(rank)}）` : '原品候任'
  doneTo(id, {
    said: `${retired ? `恩诏起用${name}——老臣闻诏，束装趋阙。` : `恩诏起复${name}——`}${how}，忠+${gained}。可于朝班外放或简部堂。`,
    log: `${retired ? '恩诏起用致仕老臣 ' : '恩诏起复'}${name} · ${how}`,
  })
}

export function restorationBlock(official: OfficialRecord): Markup | false {
  const { id, pos = '' } = official
  if (pos.includes('逆案')) return condemnedBlock(official)
  if (!pos.includes('闲住') && !hasGoneHome(official)) return false
  const heading = html`<h4>恩诏 · ${pos.includes('致仕') ? '起用' : '起复'}</h4>`
  const never = whyNever(official)
  if (never) return html`${heading}<p class="note">${never}</p>`
  return html`${heading}
    <p class="note">三种皆加忠、不扣忠——重新做官，其心已浮云过眼。输赎「永不叙用」者不在此列。</p>
    ${Object.keys(GRADES).map((grade) => shownDeed(on('qifuOfficial', id, grade), restoration(grade)(official)))}`
}
