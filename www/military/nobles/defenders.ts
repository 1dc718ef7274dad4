import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { provInner } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, S } from '../../core/state'
import { appointed } from '../../officials/register/appointed'
import { cvAdd } from '../../officials/register/career'
import { townOfProv } from '../../officials/register/frontier'
import { vacateOffice } from '../../officials/register/leaving'
import { freeOfficial } from '../../officials/register/out-of-office'

// Eunuchs who sit in the inner provinces and write home: the secret police hears more, the people pay for it.

const open = (): string[] => Object.keys(S.provinces).filter((name) => provInner(name) && !townOfProv(name) && !S.zhenshou?.[name])

export function zhenshouAsk(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const heard = (name: string) => reported(name, S.provinces[name]!)
  const provinces = open().sort((a, b) => heard(b).unrest - heard(a).unrest)
  if (!provinces.length) return tip('内地行省或已各置镇守、或无地可遣——先解一镇或另候其地。')
  const rows = provinces.map((name) => {
    const { unrest, morale } = heard(name)
    return html`<button class="deed" ${on('zhenshouDo', name, id)}><b>${name}</b><small>动乱 ${Math.round(unrest)} · 民心 ${Math.round(morale)}</small></button>`
  })
  modal({
    kind: 'inner-defender',
    owner: id,
    title: `遣内地镇守 · ${official.name}`,
    back: () => ops.openOfficial(id),
    refresh: () => zhenshouAsk(id),
    body: html`<p class="note">内臣出镇内地行省——耳目渐密（每季厂卫+0.5）、地方扰民（本省动乱每季+0.5）。择一地遣之（精力−1；每省一员，可召还）。</p>
      <div class="twos">${rows}</div><div class="links foot"><button ${on('openOfficial', id)}>作罢</button></div>`,
  })
}

export function zhenshouDo(province: string, id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (!open().includes(province)) return tip(S.provinces[province] ? '其地不可置镇守——或已有员，或非内地。' : '无此地。')
  if (S.energy < 1) return tip('精力不济。')
  vacateOffice(id)
  const { name, ability = 50 } = official
  S.zhenshou = { ...S.zhenshou, [province]: { id, name, ability } }
  official.pos = `内地镇守太监（${province}）`
  cvAdd(official, `出镇${province}`)
  change({ energy: -1 })
  S.log.push(`${name}出镇${province}`)
  tip(`${name}奉敕出镇${province}——耳目渐广，地方却有怨言（本省动乱渐滋）。${appointed(official)}`, 3600)
  clamp()
  ops.save?.()
  ops.openOfficial(id)
}

export function zhenshouTick(report: Report): void {
  for (const [name, { id }] of Object.entries(S.zhenshou ?? {})) {
    const official = freeOfficial(id)
    const province = S.provinces[name]
    if (!official?.pos?.includes('内地镇守') || !province || !provInner(name)) {
      if (official?.pos?.includes('内地镇守')) {
        official.pos = '内廷听用'
        report.line(`${name}不守——镇守太监 ${official.name} 间道脱归，仍入内廷听用。`, undefined, [id])
      }
      delete S.zhenshou![name]
      continue
    }
    gain(S, 'intel', 0.5, 150)
    gain(province, 'unrest', 0.5, 95)
    if (chance(0.2)) report.line(`${name}镇守太监 ${official.name} 密报地方官场动静——厂卫耳目渐广；然中使在省，绅民啧有烦言（动乱渐滋）。`)
  }
}
