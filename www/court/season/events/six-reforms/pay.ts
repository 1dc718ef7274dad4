import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import type { Report } from '../../../../core/report'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { _grantRetire, whyNoGrant } from '../../../../officials/leaving/retirement'
import { _inOffice } from '../../../../officials/offices/at-court'
import { inPerson } from '../../../../officials/punishment/face'
import { _isWuOfficial, isTrueEunuch } from '../../../../officials/register/calling'
import { courtiers } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { _retireCost, _retirePhrase } from '../../../../officials/register/retirement-grant'
import { courtGain } from '../../../../officials/trust/trust'
import { payScale } from '../../../../realm/treasury/pay-scales'

// What the officials' pay makes of them. The silver itself stands in the accounts.

interface Mood {
  loyalty: number
  graft: number
  told: string
}
const HALF = 2
const DOUBLE = 4
const MOODS: Readonly<Record<number, Mood>> = {
  3: {
    loyalty: 1,
    graft: -0.3,
    told: '加俸之恩：百官廉俸加厚——称颂之声溢于朝署（太仓季费4万，官忠渐固、清介者墨渐减）。',
  },
  [DOUBLE]: {
    loyalty: 1,
    graft: -0.3,
    told: '倍俸养廉：廪禄倍于旧制——「朝廷不以锱铢待士大夫，士大夫岂以苟且报朝廷？」（太仓季费9万，官忠渐固、君臣渐洽、清介者墨渐减）。',
  },
  1: {
    loyalty: -1,
    graft: 0.3,
    told: '折色之苦：俸米七折，百官家计渐窘——清介者典衣鬻书，不肖者别寻门路（官忠-1、贪墨渐滋）。',
  },
  [HALF]: {
    loyalty: -2,
    graft: 0.8,
    told: '减俸之怨：俸给减半，衙署炊断——长安居，大不易，况薄俸乎（官忠-2、贪墨大滋）。',
  },
}
/** Good pay keeps clean men clean; it reforms nobody. */
const CLEAN = 20

export function feelPay(report: Report): void {
  const { id } = payScale()
  const mood = MOODS[id]
  if (!mood) return
  for (const official of courtiers()) {
    moveLoyalty(official, mood.loyalty)
    official.graft ??= 20
    if (mood.graft > 0) gain(official, 'graft', mood.graft, 95)
    else if (official.graft <= CLEAN) loss(official, 'graft', mood.graft)
    official.graft = fmtN(official.graft)
  }
  if (mood.loyalty > 0) change({ wenguan: 0.5 })
  if (id === DOUBLE) courtGain(0.5, '倍俸养廉——君臣渐洽')
  if (chance(0.5)) report.line(mood.told)
  if (id === HALF) loseCleanOfficial()
}

/** He pays a copyist, and has a family. */
const isScholar = (official: OfficialRecord): boolean => !_isWuOfficial(official) && !isTrueEunuch(official)
const isUpright = ({ graft = 20, loyalty = 50, ability = 50 }: OfficialRecord): boolean => graft <= 15 && loyalty >= 55 && ability >= 60
function loseCleanOfficial(): void {
  if (S.flags._qingGuanQ === stampNow() || !chance(0.25)) return
  const upright = S.officials.filter((official) => _inOffice(official) && isUpright(official) && isScholar(official))
  if (!upright.length) return
  S.flags._qingGuanQ = stampNow()
  raise('clean-official-leaves', pick(upright).id)
}

function cleanOfficialLeaves(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || !_inOffice(official)) return
  const name = nameOf(official)
  return {
    tag: '俸禄 · 清官',
    title: `清官求去 · ${name}`,
    speaker: inPerson(official),
    body: `${name}的辞疏，墨里兑了水，要侧着光才看得清。疏中只算一笔账：半俸到手三两二钱，雇一个抄写去了二两，余下的养七口人。当铺的伙计看中他的官袍，他说袍子是朝廷的。\n疏末那行最淡：臣别无长物，余墨半锭，留与后任。`,
    answers: [
      {
        t: '温旨慰留，赐金恤之',
        hint: '内帑-2 · 其人感奋（忠+8）、文官+1——清官不可失',
        change: { neichu: -2, wenguan: 1 },
        also: () => moveLoyalty(official, 8),
        said: `${name}留任。赐金到的那天，他先把抄写的工钱结到了年底。`,
      },
      {
        t: '准其致仕归田',
        hint: `失一清官（文官-1，${_retirePhrase(official)}）——减俸之后账`,
        why: whyNoGrant(official, _retireCost(official)),
        change: { wenguan: -1 },
        also: () => _grantRetire(official, '以减俸求去，赐致仕归田'),
        log: `清官 ${name} 以减俸求去`,
        said: `${name}去任，行李一车，半车是书。城门吏照例要搜，搜完替他把绳子重新捆好了。`,
      },
    ],
  }
}
scenes({ 'clean-official-leaves': cleanOfficialLeaves })

declare module '../../../../core/state' {
  interface Flags {
    /** the last clean official's petition */
    _qingGuanQ: QuarterStamp
  }
}
