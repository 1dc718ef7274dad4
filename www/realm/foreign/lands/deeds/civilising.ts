import { _q4, _q4Now } from '../../../../core/calendar'
import { _domMingLand } from '../../../../core/reign/lands'
import { tired } from '../../../../core/shell/deed'
import { gain, loss, S } from '../../../../core/state'
import { landDeeds } from './deed'

// Schools, and who judges the people: magistrates from the capital, or their own chiefs.

export const civilising = landDeeds({
  domJiaohua: (land, name) => ({
    name: '兴儒学',
    hint: '设学兴儒、颁正朔文字——归化+5 · 民心+2（国库-6 · 精力-2 · 两季一行）',
    terms: '银6·精力2',
    shown: _domMingLand(land),
    whyNot:
      (!_domMingLand(land) && '羁縻之邦，自奉其俗——须郡县其地，方可设学兴儒。') ||
      (_q4(land._jhQ) + 2 > _q4Now() && '教化之功非一日——两季之内不可再行。') ||
      (S.treasury < 6 && '国库不足六万——设学延师，所费不赀。') ||
      tired(2),
    act() {
      land._jhQ = _q4Now()
      S.treasury -= 6
      S.energy -= 2
      land.guihua ??= 30
      gain(land, 'guihua', 5)
      gain(land, 'morale', 2, 90)
      return {
        log: `设学兴儒于${name}`,
        said: `遣国子监博士赴${name}设学——颁正朔、授文字、开蒙养。其地童子始诵「子曰」之声（归化+5、民心+2）。`,
        ms: 4200,
      }
    },
  }),

  domGovMode(land, name) {
    const shown = land.status === 'annexed'
    const whyNot = shown ? tired(3) : '惟直辖之地可议土流。'
    if (land.govMode !== 'tu') {
      return {
        name: '羁用土官',
        hint: '以土酋治土民——岁课七折，然动乱渐戢、归化缓图（精力-3）',
        terms: '精力3',
        ...{ shown, whyNot },
        act() {
          S.energy -= 3
          land.govMode = 'tu'
          loss(land, 'unrest', 5, 8)
          const said = `诏以土酋为土官，世领其民——${name}土酋罗拜，岁课虽折七成，地方粗安（动乱−5、归化缓图）。异日【改土归流】，在此一举。`
          return { log: `羁用土官于${name}`, said, ms: 4600 }
        },
      }
    }
    return {
      name: '改土归流',
      hint: '改土归流、设官直隶——岁课复全额，归化加速，然土酋衔怨、动乱+5（精力-3）',
      terms: '精力3',
      ...{ shown, whyNot },
      act() {
        S.energy -= 3
        land.govMode = 'liu'
        gain(land, 'unrest', 5, 96)
        const said = `诏革土酋世职，设流官直隶——${name}土酋衔怨（动乱+5），然岁课复全额、王化自此日进。史臣曰：改流之役，利在百世，怨在一时。`
        return { log: `改土归流于${name}`, said, ms: 4600 }
      },
    }
  },
})
