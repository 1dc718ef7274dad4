import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { chance } from '../../../../core/random'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { atCourt } from '../../../../officials/offices/at-court'
import { _liubuBest } from '../../../../officials/offices/ministries'
import { inPerson } from '../../../../officials/punishment/face'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { nameOf } from '../../../../officials/register/names'
import { freeOfficial } from '../../../../officials/register/out-of-office'

// The ministry of personnel has filled posts by the dozen, and too often for those who paid.

const TOO_OFTEN = 2

export function accusePersonnelBoard(): void {
  const { flags } = S
  if ((flags._libuTaint ?? 0) < TOO_OFTEN || flags._libuFuQ === stampNow() || !chance(0.3)) return
  flags._libuFuQ = stampNow()
  const head = _liubuBest('吏')
  if (head && atCourt(head.o)) raise('personnel-accused', head.o.id) // he answers in person
}

function personnelAccused(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || _liubuBest('吏')?.o !== official) return // another may head the ministry by now
  const name = nameOf(official)
  return {
    tag: '风闻 · 铨政',
    title: '铨政腐败 · 言官劾吏部',
    speaker: inPerson(official),
    body: `吏部选官，当堂掣签，最是公道。言官劾${name}：签筒里，肥缺的签都长出半分。\n${name}抱着签筒上殿自辩，闭上眼随手抽了一支：松江府。中签的，是他外甥。`,
    answers: [
      {
        t: '下旨彻查铨政',
        hint: '耳目≥50：得实则文官+2、其墨大白（堂官忠-10）——铨政暂清',
        why: S.intel < 50 && '耳目未密（须≥50），查无实证。',
        change: { wenguan: 2 },
        also() {
          moveLoyalty(official, -10)
          S.flags._libuTaint = 0
        },
        log: `彻查铨政，${name}之弊大白`,
        said: `签筒封存，新签一般长短。${name}仍掌部务——要换人，请往【六部】另简贤能。`,
        ms: 4200,
      },
      {
        t: '留中回护',
        hint: '党争+3——浊流不止，夤缘者益众',
        change: { partyHeat: 3 },
        said: '弹章留中。城里的竹匠接到一笔部里的生意：再削一百支，照老尺寸。',
      },
    ],
  }
}
scenes({ 'personnel-accused': personnelAccused })

declare module '../../../../core/state' {
  interface Flags {
    /** the last impeachment of the personnel minister */
    _libuFuQ: QuarterStamp
  }
}
