import { ops } from '../../../../core/ops'
import { tired } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { closeModal } from '../../../../core/shell/windows'
import { gain, loss, own, S } from '../../../../core/state'
import { _appointFactionBonus } from '../../../../officials/offices/appointing-bonus'
import { _isWuOfficial, isBornNoble, isTrueEunuch } from '../../../../officials/register/calling'
import { dufuBusy } from '../../../../officials/register/duty'
import { frontierBusy } from '../../../../officials/register/frontier'
import { keepsArmy, vacateOffice } from '../../../../officials/register/leaving'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { seat } from '../../../../officials/register/posting'
import { pinOf } from '../../../../officials/register/ranks'
import { _quanSkipWhy } from '../../../../officials/register/readiness'
import { _offShown } from '../../../../officials/register/revealed'
import { close } from '../../../provinces/people/order'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf, domKey } from '../../names'
import { governorOf, titleIn } from '../standing'
import { landDeeds } from './deed'

// Who governs a new land, looks after a port or advises a vassal's king.

export const governing = landDeeds({
  domAppoint: (land, name) => ({
    name: '指派官员',
    hint: `简派${titleIn(land)}——才高则治绩著，岁贡亦厚；无官则动乱日生（精力-4）`,
    terms: '精力4',
    whyNot: tired(4) || (!S.officials.some(mayGo) && '朝中暂无可遣之官。'),
    act: () => chooseGovernor(name, land),
  }),
})

/** He is at court, or serves in a home province and may be moved. */
function mayGo(official: OfficialRecord): boolean {
  const { id, post, campaign, xianDom } = official
  const isHome = !post || (!!own(S.provinces, post) && !own(S.dominions, post))
  return isHome && !campaign && !xianDom && !whyNotFit(official) && !frontierBusy(id) && !dufuBusy(id) && !_quanSkipWhy(official)
}
const whyNotFit = (official: OfficialRecord): string => {
  const name = nameOf(official)
  if (_isWuOfficial(official)) return `${name}乃行伍之身——新附巡抚/册使牧民治土，不预武铨；武将自有九边、行省总兵之任。`
  if (isBornNoble(official)) return `${name}乃世爵之臣——勋臣守土，自有【五军府】出镇、世镇之典。`
  return isTrueEunuch(official) ? `${name}乃内廷刑余之人——中使可衔命册封、可监军，然牧民治土、开府海外非貂珰之制，此任勿授。` : ''
}
const whyTooLow = (official: OfficialRecord, land: DominionRecord): string =>
  titleIn(land) === '巡抚' && pinOf(official) > 5 && official.ability < 70
    ? `巡抚新附，系方面之寄——${nameOf(official)}资序未及，骤予节钺则物议不服。先【特擢】其品，或另择老成。`
    : ''

function chooseGovernor(name: string, land: DominionRecord): void {
  ops.officialPick({
    title: `${name} · 指派${titleIn(land)}`,
    desc: '简派能员镇抚新附——才高则治绩著，岁贡亦厚；无官则动乱日生。',
    list: () => S.officials.filter(mayGo),
    hint: (official) => {
      const { pos, post } = official
      return `${pos || '候任'} · 才${_offShown(official, 'ability')}${post ? ` · 现任${post}` : ''}`
    },
    dis: (official) => whyTooLow(official, land) && '资序未及',
    onPick: (id) => domAppointDo(name, id),
    back: closeModal,
  })
}

function whyNotAppointed(official: OfficialRecord, land: DominionRecord): string | false {
  const { id } = official
  return (
    whyNotFit(official) ||
    whyTooLow(official, land) ||
    (frontierBusy(id) && '其人现任九边军镇之职——先罢镇职，再议此任。') ||
    (dufuBusy(id) && '其人现任总督/内廷之职——先罢彼职，再议此任。') ||
    _quanSkipWhy(official) ||
    (land.governor?.id === id && `${nameOf(official)}已在其任。`) ||
    tired(4)
  )
}
export function domAppointDo(place: string, id: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  const official = freeOfficial(id)
  if (!land || !official) return
  const why = whyNotAppointed(official, land)
  if (why) return tip(why, 4200)
  S.energy -= 4
  const before = governorOf(land)
  if (before && !keepsArmy(before)) {
    vacateOffice(before.id)
    before.pos = '候用·待补'
  }
  const title = titleIn(land)
  const kept = seat(official, name, title, undefined, { relief: 0 })
  land.governor = { id }
  loss(land, 'unrest', official.ability >= 75 ? 8 : 4, 8)
  gain(land, 'morale', 4, 90)
  _appointFactionBonus(official)
  close(name, {
    log: `${nameOf(official)}出任${name}·${title}`,
    said: `${nameOf(official)}赴${name}任${title}——檄文既下，边氓稍安。${kept}`,
    ms: 3800,
  })
}
