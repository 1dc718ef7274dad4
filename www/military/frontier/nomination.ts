import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { toPerson } from '../../core/shell/mentions'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith } from '../../core/state'
import { byAbility } from '../../officials/fills/placing'
import { listHead, standing } from '../../officials/register/at-work'
import { actsIn, isActive, SLOT_NAME } from '../../officials/register/frontier'
import { effPos, readSeats, type Sitting } from '../../officials/register/holding'
import type { OfficialRecord } from '../../officials/register/official'
import { _offShown } from '../../officials/register/revealed'
import { poolOf } from './candidates'
import { oversees, type Slot, townOf, viceroyaltyOf } from './towns'
import { wall } from './wall'

// The court nominates for one post: who waits first, then whoever would have to be taken from his duty.

interface Post {
  place: string
  slot: Slot
}
let open: Post | null = null
forgetWith(() => {
  open = null
})
/** The post that is being filled; whoever asks fills it. */
export function nominated(): Post | null {
  const post = open
  open = null
  return post
}

const COMMAND = '总兵官镇守一方：弹压地方、整饬营伍；协守副将佐之，主将缺则摄其事。'
const GUIDANCE: Readonly<Record<Slot, string>> = {
  zb: COMMAND,
  fb: COMMAND,
  nc: '镇守太监代天巡军——密报边情，然侵夺将权、文官侧目。',
  bd: '兵备道以文臣整饬兵备、督理粮台——防区动乱渐戢、驻军补给稍足；镇虽无将，有兵备道在，敌亦难窥其虚。',
  du: '总督节制数镇，事权綦重——非才望兼备者不可畀。',
}

export function frontierPick(place: string, slot: Slot): void {
  const town = townOf(place)
  const viceroyalty = viceroyaltyOf(place)
  if (southernScenario() || !(slot === 'du' ? viceroyalty && oversees(viceroyalty) : town && isActive(town))) return
  const sitting = readSeats()
  const men = poolOf(slot).map((official) => {
    const duty = dutyOf(official, sitting)
    const acting = actsIn(official, place, slot)
    return { official, duty: acting ? `现署 ${official.pos}` : duty, acting, idle: !!acting || !duty || /候任|候用|在籍|举人候铨/.test(duty) }
  })
  if (!men.length) return tip(slot === 'nc' ? '内廷无可使之宦。' : '朝中无堪任之将——可俟廷推、军功简拔得人后再放。')
  men.sort((a, b) => b.acting - a.acting || Number(b.idle) - Number(a.idle) || byAbility(a.official, b.official))
  open = { place, slot }
  modal({
    kind: 'frontier-pick',
    owner: `${place} ${slot}`,
    title: `廷推 · ${SLOT_NAME[slot]}`,
    look: 'border',
    lit: '九边',
    back: ops.showFrontier,
    dismiss: ops.showFrontier,
    refresh: () => frontierPick(place, slot),
    speaker: wall(place),
    head: html`<p class="note"><b>${(town ?? viceroyalty)!.name}</b>　${GUIDANCE[slot]}</p>`,
    body: html`${listHead(`${men[0]!.acting ? '现署者在前，候任者次之，再' : '候任者在前，其次'}以才具为序`)}<ul class="elects">${men.map(({ official, duty, idle }) => candidate(official, duty, idle))}</ul>`,
  })
}

function dutyOf(official: OfficialRecord, sitting: Sitting): string {
  const { campaign, genProv, ledArmy, pos } = official
  if (campaign) return '统兵出征在外'
  if (genProv) return `镇守${genProv}总兵官`
  return ledArmy ? '在营统军' : effPos(official, sitting) || pos || ''
}

function candidate(official: OfficialRecord, duty: string, idle: boolean): Markup {
  const { id, name, graft = 0, loyalty } = official
  const loyal = loyalty === undefined ? '—' : _offShown(official, 'loyalty')
  return html`<li class="person">${portrait(portraitSrc(id, official), name, 'face', id)}
    <p><strong>${toPerson(id, name)}</strong> <i class="${idle && 'up'}">${duty || '候任京师'}</i><span>才 <b>${_offShown(official, 'ability')}</b> · 忠 <b>${loyal}</b>${graft >= 40 && html` · <i class="down">有墨声</i>`}</span>${standing(official)}</p>
    <button class="btn" aria-label="任命${name}：才${_offShown(official, 'ability')}，忠${loyal}" ${on('frontierAppoint', id)}>任 命</button></li>`
}
