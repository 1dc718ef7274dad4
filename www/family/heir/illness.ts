import { change } from '../../core/effects'
import { chance, random } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { ILLNESS } from './texts'

// Winters are hard on an emperor who is worn out, and from the forties on every one of them is hard.

const LITTLE_ICE_AGE = 1641

export function tryIllness(): boolean {
  const { year, quarter, bodyTier, flags } = S
  if (S.dead || quarter !== 4 || flags.illYear === year || (year < LITTLE_ICE_AGE && !bodyTier)) return false
  const odds = (bodyTier === 2 ? 0.45 : 0.25) * (flags.jingshe === year - 1 ? 2 : 1)
  if (random() > odds) return false
  flags.illYear = year
  if (bodyTier === 2 || chance(0.4)) return raise('emperor-ill')
  change({ energy: -10 })
  return raise('emperor-cold')
}

const cold = (): Scene => ({
  tag: '太医院',
  title: '圣躬违和 · 风寒',
  body: inTurn(ILLNESS.cold),
  answers: [{ t: '遵医嘱，静养数日', closing: true, said: '服药静养，数日而愈。' }],
})
const recover = (): void => {
  S.tire = 0
  S.bodyTier = 0
}
const ill = (): Scene => ({
  tag: '太医院 · 急报',
  title: '圣躬违和 · 病势沉重',
  urgent: true,
  must: true,
  body: inTurn(ILLNESS.grave),
  answers: [
    {
      t: '用猛药，攻其邪',
      hint: '七成霍然而愈（精力+15、劳损尽去）；三成伤了根本——此后每季精力少回四分',
      also() {
        const cured = chance(0.7)
        change({ energy: cured ? 15 : 5 })
        if (cured) recover()
        else S.flags.weakBody = 1
        const failed = '病虽愈，元气已伤——太医私语：此后须节劳，每季精力少回四分。'
        tip(cured ? '一剂而汗出，再剂而霍然——太医齐声称贺：陛下洪福。' : failed, 4600)
      },
    },
    {
      t: '用缓药，徐徐图之',
      hint: '精力+8——稳，但两季之内每季精力少回六分，朝政须付票拟',
      change: { energy: 8 },
      also() {
        S.flags.slowCure = 2
      },
      said: '缓药调理，病去如抽丝——两季之内，陛下须少批折子。',
      ms: 4000,
    },
    {
      t: '静摄节劳，不用药',
      hint: '精力+5、劳损尽去——然来冬复发之机倍于往年',
      change: { energy: 5 },
      also() {
        recover()
        S.flags.jingshe = S.year
      },
      said: '辍朝静摄半月，病势稍解——然根子未除，太医欲言又止。',
      ms: 4000,
    },
  ],
})
scenes({ 'emperor-cold': cold, 'emperor-ill': ill })

flagsHold({ illYear: number, jingshe: number })
declare module '../../core/state' {
  interface Flags {
    /** the year of his last winter illness, and that in which he only rested it out */
    illYear: number
    jingshe: number
  }
}
