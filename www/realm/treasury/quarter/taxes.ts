import { shuffle } from '../../../core/random'
import { heldProvinces } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { _liubuBest } from '../../../officials/offices/ministries'
import { mostGraft } from '../../../officials/register/hearts'
import { isFree } from '../../../officials/register/out-of-office'
import { taxTier } from '../tiers'

const CONTENT = 95

/** What the tax tier in force does to those who pay and to those who collect. */
export function feelTaxes(report: Report): void {
  const { quarter } = taxTier()
  if (!quarter) return
  const { people, gentry = 0, unrest, graft, told } = quarter
  if (people > 0) S.people = Math.min(CONTENT, S.people + people)
  else loss(S, 'people', people)
  loss(S, 'gentry', gentry)
  for (const [, province] of shuffle(heldProvinces()).slice(0, unrest?.provinces ?? 0)) {
    const move = unrest!.by > 0 ? gain : loss
    move(province, 'unrest', unrest!.by)
  }
  for (const official of shuffle(S.officials.filter(isFree)).slice(0, graft?.officials ?? 0)) gain(official, 'graft', graft!.by, mostGraft(official))
  report.line(told, people < 0 ? 'lasting' : undefined)
}

/** A minister in office speaks up when treasury or people are near their end. */
export function adviseOnTaxes(report: Report): void {
  const head = _liubuBest('户')
  if (head?.w !== 1) return
  const minister = `户部尚书${head.o.name}奏`
  if (S.treasury < 50 && S.taxRate < 3) report.line(`${minister}：太仓将竭，请权宜【加派济饷】以济军需——可至【朝政▾·户部】更张税则。`)
  else if (S.people < 35 && S.taxRate > 1) report.line(`${minister}：民力已竭，催科生变，请【轻徭薄赋】以苏民困——可至【朝政▾·户部】更张税则。`)
}
