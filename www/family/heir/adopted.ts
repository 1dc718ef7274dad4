import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { carryOut, type Deed } from '../../core/shell/deed'
import { gain, S } from '../../core/state'
import { crownPrince, princes } from '../children/house'

// The southern courts have no time to wait for a son.

const HEIRS = {
  longwu: { name: '朱琳源', mother: '曾皇后', note: '皇长子琳源，皇后曾氏所出' },
  other: { name: '朱弘桓', mother: '鲁王妃张氏', note: '鲁府世子弘桓，入嗣大宗' },
}

export const adopting = (): Deed => ({
  name: '册立储君 · 收继统之望',
  price: { energy: 4 },
  hint: `须正统≥40：${S.nmRegime === 'longwu' ? '皇长子' : '亲藩入嗣，'}正位储宫——正统+4 · 文官+2 · 民心+2（残局惟此一回）`,
  whyNot: (!!crownPrince() && '储位已定。') || ((S.zhengtong ?? 50) < 40 && '正统未孚（须四十）——名分未立，遽议建储，适足贻笑四方。'),
  act() {
    const { note, ...heir } = S.nmRegime === 'longwu' ? HEIRS.longwu : HEIRS.other
    const qualities = { persona: '端重', talent: 52, martial: 40, prestige: 45, bond: 60 }
    S.princes.push({ id: 'prince_nm', ...heir, born: S.year - 8, ...qualities })
    S.flags.taizi = 'prince_nm'
    S.zhengtong ??= 50
    gain(S, 'zhengtong', 4)
    change({ wenguan: 2, people: 2 })
    const said = `诏下：${note}——册为储君，正位东宫。远近闻之，知国本有属，人心稍定（正统+4 · 文官+2 · 民心+2）。`
    return { said, log: `册立储君：${heir.name}正位储宫`, ms: 4600 }
  },
})
export function nmLiChu(): void {
  if (southernScenario() && !princes().length) carryOut(adopting(), ops.openDonggong)
}
