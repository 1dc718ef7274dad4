import './central-offices.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { portraitSrc } from '../../core/reign/portraits'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { own, S } from '../../core/state'
import { isEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { _quanSkipWhy } from '../register/readiness'
import { _offLine } from '../register/revealed'
import { dlgSay } from '../voices/speaking'
import { _gzBusy, done, enter, isAvailable, leave } from './seating'

// Two men beside the commander of the capital's garrison: one sees to its stores, one to its guns.

export type GarrisonKey = 'xieli' | 'jianqiang'
interface Post {
  name: string
  eunuch?: true
  needAb: number
  desc: string
}
const JING_META: Readonly<Record<GarrisonKey, Post>> = {
  xieli: { name: '协理京营戎政', needAb: 60, desc: '文臣佐提督理营务——在任：京营补给季增（才优者益甚）。' },
  jianqiang: { name: '监枪内臣', eunuch: true, needAb: 0, desc: '内臣监军器火药——在任：京营士气季增；然墨珰克扣，则补给反损。' },
}
const KEYS = Object.keys(JING_META) as GarrisonKey[]
export const garrisonOfficer = (key: GarrisonKey): OfficialRecord | undefined => freeOfficial(S.jingPosts?.[key])

function candidatesFor({ eunuch, needAb }: Post): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter(
    (official) =>
      (official.ability ?? 0) >= needAb &&
      (eunuch ? isFree(official) && isEunuch(official) : isAvailable(official)) &&
      !_quanSkipWhy(official) &&
      !_gzBusy(official, sitting),
  )
}
const nobodyFor = ({ eunuch, needAb }: Post): string => (eunuch ? '内廷无可遣之宦——先【简拔内侍】。' : `朝中无堪任之员（才≥${needAb}、无职事在身）。`)

export function jingPick(key: string): void {
  const post = own(JING_META, key)
  if (!post) return
  if (!candidatesFor(post).length) return tip(nobodyFor(post))
  ops.officialPick({
    title: `简任 · ${post.name}`,
    desc: post.desc,
    list: () => candidatesFor(post),
    hint: (official) =>
      [official.pos || '候任', _offLine(official, 'ability', 'loyalty'), (official.graft ?? 0) >= 55 && '有墨声'].filter(Boolean).join(' · '),
    onPick: (id) => ops.jingAppoint(key, id),
    back: ops.showWujun,
  })
}

export function jingAppoint(key: string, id: string): void {
  const post = own(JING_META, key)
  const official = freeOfficial(id)
  if (!post || !official) return ops.showWujun()
  const why = _quanSkipWhy(official)
  if (why) return tip(`${nameOf(official)}：${why}`)
  if (garrisonOfficer(key as GarrisonKey) || !candidatesFor(post).includes(official)) return ops.showWujun()
  const { left, promised } = enter(official, post.name, _onceMark(official, 'jingPost') ? 3 : 1)
  S.jingPosts = { ...S.jingPosts, [key]: id }
  const name = nameOf(official)
  if (left) S.log.push(`${name}解${left}，入京营`)
  cvAdd(official, `拜${post.name}`)
  S.log.push(`命${name}为${post.name}`)
  const said = `${name} 拜${post.name}——京营之事，自此有人分任。${promised}`
  done(ops.showWujun, `${said}<br><br>${dlgSay('appoint', official, { prov: '京营', ill: '营务' })}`, 4600)
}

export function jingDismiss(key: string): void {
  const post = own(JING_META, key)
  const official = post && garrisonOfficer(key as GarrisonKey)
  if (!post || !official) return
  delete S.jingPosts![key as GarrisonKey]
  leave(official, post.name, 2)
  done(ops.showWujun, `${nameOf(official)}解${post.name}之任。`)
}

// ---- as a section of the five commissions' window

export function jingPostsHtml(): Markup {
  const commander = nameOfCommander()
  return html`<h4>三大营 · 京营戎政</h4>
    <p class="note">总督京营戎政：${commander ? html`<b>${commander}</b>（提督京营，于其页授之）` : html`<b class="down">阙</b>——于勋臣/大臣页面【提督京营】`}<br>协理戎政佐之，监枪内臣监军器——营务得人：京营补给、士气季增；墨珰监枪，则克扣军资、补给反损。</p>
    <ul class="people singly">${KEYS.map((key) => seated(key, JING_META[key], garrisonOfficer(key)))}</ul>`
}
function nameOfCommander(): string {
  const official = S.officials.find((one) => one.jingShuai && isFree(one))
  if (official) return official.name
  const noble = S.nobles?.find(({ id, dead }) => id === S.flags.jingNoble && !dead)
  return noble ? [noble.house, noble.name || '勋臣'].filter(Boolean).join('·') : ''
}
function seated(key: GarrisonKey, post: Post, official: OfficialRecord | undefined): Markup {
  if (!official) {
    const none = candidatesFor(post).length ? '' : nobodyFor(post)
    return html`<li class="person elect"><i class="gap">阙</i><p><strong>${post.name}</strong><span>${none || post.desc}</span></p>
      <button class="btn" aria-label="简任${post.name}" ${on('jingPick', key)} ${barred(none)}>简 任</button></li>`
  }
  const { id, name } = official
  return html`<li class="person elect">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('openPerson', id)}><strong>${name}</strong> ${post.name}<span>${_offLine(official, 'ability', 'loyalty')} · ${post.desc}</span></button>
    <button class="btn" title="其忠−2" aria-label="解${name}之任" ${on('jingDismiss', key)}>解 任</button></li>`
}
