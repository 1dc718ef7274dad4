import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { carryOut, type Deed } from '../../core/shell/deed'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { _princeGen, crownPrince, princeAge } from '../children/house'
import type { PrinceRecord } from '../person'
import { _princeCeLimit, backersOf, GROWN, isContender, sonOf } from './contest'
import { alienate, beside, move, prestigeOf, stir } from './standing'

// An heir is named early and quietly, or late and against those who have chosen another.

const whyTooYoung = (prince: PrinceRecord): string | false =>
  _princeGen(prince) > _princeCeLimit() && '此乃皇孙之辈——储位当于皇子中择之；皇孙之立，自有太孙之议，不可越辈而册。'

// ---- a child whom nobody has sided with yet

const SCHOOL_AGE = 6
export const naming = (prince: PrinceRecord): Deed | false =>
  !crownPrince() &&
  !prince.fiefed &&
  princeAge(prince) < GROWN && {
    name: '册为储君',
    hint: '皇威+2 · 文官+2 · 人望+8——早定国本，以系天下之望',
    whyNot:
      whyTooYoung(prince) ||
      (princeAge(prince) < SCHOOL_AGE && '皇子冲龄襁褓——六岁垂髫，方可正位储宫。') ||
      (S.authority < 30 && '皇威不足三十，册立之诏难出。'),
    act() {
      const { id, name } = prince
      S.flags.taizi = id
      move(prince, { prestige: 8 })
      change({ wenguan: 2, authority: 2 })
      const grace = !S.flags._enkeLichu && ops.enzhaoGuangE(2, '立储恩诏')
      if (grace) S.flags._enkeLichu = 1
      const said = `诏下：册 ${name} 为皇太子，正位东宫——国本早定，远近称贺（皇威+2 · 文官+2${grace ? ' · 恩诏广额，新进二士观政' : ''}）。`
      return { said, log: `册立 ${name} 为皇太子——国本早定`, ms: 4200 }
    },
  }
export function princeLiDo(id: string): void {
  const prince = sonOf(id)
  if (prince) carryOut(naming(prince), ops.openDonggong)
}

// ---- a grown one: somebody loses by it

export const replacing = (prince: PrinceRecord): Deed | false => {
  const heir = crownPrince()
  return (
    heir !== prince &&
    isContender(prince) && {
      name: heir ? '更易储位' : '补立储君',
      hint: `文官-6 · 皇威-4 · 夺嫡之渐+5${heir ? '——废立大事，动摇国本' : '——诸党各有所附，此时方立，已与废立无异'}`,
      danger: true,
      whyNot: whyTooYoung(prince) || (S.authority < 50 && asHere('皇威不足五十，废立之诏出不了乾清宫——言官能把台阶跪穿。')),
      act: () => {
        raise('heir-replaced', prince.id)
      },
    }
  )
}
export function princeYiModal(id: string): void {
  const prince = sonOf(id)
  if (prince) carryOut(replacing(prince), ops.openDonggong)
}

function question(id: string): Scene | undefined {
  const prince = sonOf(id)
  const deed = prince && replacing(prince)
  if (!deed) return
  const { name } = prince
  const old = crownPrince()
  const now = old && `现立储君${old.name}，人望 ${prestigeOf(old)}；欲改立${name}，人望 ${prestigeOf(prince)}。`
  const risk = old && prestigeOf(old) >= 60 && '<b>废太子人望素著——逼急了，恐有夺门之祸。</b>'
  const stays: Answer = { t: '收回成命', closing: true, also: () => ops.openDonggong(id) }
  return {
    tag: '国本',
    title: deed.name,
    picture: 'dachao_dian',
    speaker: beside(prince),
    body: [now || `东宫久虚。欲立${name}，人望 ${prestigeOf(prince)}；其余诸子，各有人替他不平。`, risk, '此事须皇威≥50 方可强行。陛下三思。']
      .filter(Boolean)
      .join('\n'),
    answers: [
      {
        t: `朕意已决，${old ? '改立' : '册立'} ${name}`,
        hint: `文官-6、皇威-4${old ? '；被废者党羽离心' : ''}——不可悔`,
        why: deed.whyNot,
        change: { wenguan: -6, authority: -4 },
        also() {
          replace(prince, old)
          ops.openDonggong(id)
        },
        log: old ? `废${old.name}，改立${name}为皇太子` : `立${name}为皇太子`,
        said: `诏下，${old ? '改立' : '册立'} ${name} 为皇太子——朝野震动，贺者与涕者各半。`,
        ms: 4200,
      },
      stays,
    ],
  }
}
scenes({ 'heir-replaced': question })

function replace(prince: PrinceRecord, old: PrinceRecord | undefined): void {
  S.flags.taizi = prince.id
  S.flags.yichuCount = (S.flags.yichuCount ?? 0) + 1
  stir(3)
  if (old) {
    move(old, { prestige: -10 })
    for (const party of backersOf(old)) alienate(party, 8)
    if (prestigeOf(old) >= 55 && chance(0.3)) S.flags.gongbianRisk = old.id
  }
  move(prince, { prestige: 5 })
}
