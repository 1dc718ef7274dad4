import { change } from '../../../../core/effects'
import { fmtN } from '../../../../core/reign/figures'
import { courtCity } from '../../../../core/reign/south'
import { tired } from '../../../../core/shell/deed'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, loss, S } from '../../../../core/state'
import { cvAdd } from '../../../../officials/register/career'
import { keepsArmy, vacateOffice } from '../../../../officials/register/leaving'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf } from '../../names'
import { governorOf, titleIn } from '../standing'
import { landDeeds } from './deed'

// A vassal's land comes under magistrates, or a governed land gets its king back.

/** Won with too much blood, and too close to the capital. */
const KEPT = ['后金', '辽东', '建州']

export const annexing = landDeeds({
  domAnnex: ({ status }, name) => ({
    name: '郡县其地',
    hint: '收其版籍、设官置守：税赋×1.5、粮+1、皇威+2——然其地初附，民心未服（乱+12）。国库−20 · 精力−5 · 皇威≥40',
    terms: '银20·精力5',
    shown: status === 'vassal',
    whyNot: status !== 'vassal' ? '此地非藩属——无可郡县者。' : !!S.expedition && '大兵在野，廷议不遑——俟班师再议。',
    act: () => void raise('annexing', name),
  }),
  domRelease: ({ status }, name) => ({
    name: '释为藩属',
    hint: '还其社稷、册封其主：彼地动乱−15、民心+8、外夷+2——然岁赋归薄、皇威−3（言官必讥弃地）。国库−10 · 精力−3',
    terms: '银10·精力3',
    shown: status === 'annexed' && !KEPT.includes(name),
    whyNot: status !== 'annexed' ? '此地非直辖——无可释者。' : KEPT.includes(name) && '辽左乃陵京门户、血战所复——尺寸不可弃，此议休再提！',
    act: () => void raise('releasing', name),
  }),
})

function whyNotAnnexed(): string | false {
  if (S.authority < 40) return '皇威不足（须≥40）——骤更藩制，恐贻笑远人。'
  return S.treasury < 20 ? '国库不继——设官置守、遣吏之费须二十万。' : tired(5)
}
function domAnnexDo(name: string, land: DominionRecord): void {
  Object.assign(land, { status: 'annexed', tax: Math.round((land.tax ?? 2) * 1.5), grain: (land.grain ?? 0) + 1 })
  land.note = '设官置守，直入版籍——王化所被，无有远迩。'
  land.sinceY ??= S.year // one that was released before begins anew
  land.sinceQ ??= S.quarter
  gain(land, 'unrest', 12, 90)
  const governor = governorOf(land) // who advised the king governs without him
  if (governor) Object.assign(governor, { pos: `${name}·${titleIn(land)}`, postRole: titleIn(land) })
  S.log.push(`郡县${name}`)
}

function domReleaseDo(name: string, land: DominionRecord): void {
  const governor = governorOf(land)
  if (governor && !keepsArmy(governor)) {
    vacateOffice(governor.id)
    governor.pos = '候用·待补'
    cvAdd(governor, `自${name}巡抚撤还，候用待补`)
  }
  Object.assign(land, { status: 'vassal', tax: Math.max(1, Math.round((land.tax ?? 3) / 1.5)), grain: Math.max(0, fmtN((land.grain ?? 0) - 1)) })
  land.note = '册封其主，还其社稷——岁贡称藩，鞭长不及之地，羁縻为佳。'
  land.governor = null
  delete land.sinceY
  delete land.sinceQ
  delete land.freshWar // the conquerors go home
  loss(land, 'unrest', 15, 10)
  gain(land, 'morale', 8, 90)
  change({ authority: -3, foreign: 2 })
  S.log.push(`释${name}为藩属`)
}

scenes({
  annexing(name: string): Scene | undefined {
    const land = dominionOf(name)
    if (land?.status !== 'vassal') return
    return {
      tag: '礼部 · 藩属',
      title: `郡县其地 · ${name}`,
      body: `礼部呈上${name}历年的贡表，户部随后递来一本空黄册，只写了封皮。两部的差别，就在这本册子上：从此不论贡，论口。\n岁赋加五成，粮多一万石，皇威+2。可是新册头一页要填的是户主姓名，那里的人还没想好该写哪一国的年号——动乱+12。`,
      answers: [
        { t: '再作计较', closing: true },
        {
          t: '收其版籍 · 设官置守',
          hint: '国库−20 · 精力−5 · 皇威+2 · 彼地动乱+12',
          why: whyNotAnnexed(),
          change: { treasury: -20, energy: -5, authority: 2 },
          also: () => domAnnexDo(name, land),
          said: `${name}自此编入版籍，设官置守——岁赋加厚，皇威+2。然其地初附，须抚平之。`,
          ms: 4200,
        },
      ],
    }
  },
  releasing(name: string): Scene | undefined {
    const land = dominionOf(name)
    if (land?.status !== 'annexed' || KEPT.includes(name)) return
    return {
      tag: '礼部 · 藩属',
      title: `释为藩属 · ${name}`,
      body: `守${name}的俸饷，一年三百六十日都要发；旧王的孙子住在会同馆，每月只领两石米。有人算过这笔账，说不如送他回去。\n动乱−15，民心+8，外夷+2；岁赋归薄，守臣撤回${courtCity()}候任。言官已在磨墨，题目是「弃地」——皇威−3。册封之赉十万两。`,
      answers: [
        { t: '再作计较', closing: true },
        {
          t: '还其社稷 · 册封为藩',
          hint: '国库−10 · 精力−3 · 皇威−3 · 彼地动乱−15、民心+8 · 外夷+2',
          why: S.treasury < 10 ? '国库不继——册封之赉须十万。' : tired(3),
          change: { treasury: -10, energy: -3 },
          also: () => domReleaseDo(name, land),
          said: `${name}还其社稷、册封为藩——岁贡称臣，动乱渐息。言官虽讥「弃地」，远人咸颂天朝不贪其土。（皇威−3 · 外夷+2）`,
          ms: 4600,
        },
      ],
    }
  },
})
