import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { carryOut, type Deed, whyNotDone } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { type ConsortRecord, hasEmpress, isEmpress } from '../person'
import { _hladder, isPerson, retitle } from './ranks'

// What the emperor can do with one consort.

const ladyOf = (id: string): ConsortRecord | undefined => S.haremLadies.find((lady) => lady.id === id && isPerson(lady))
const order = (id: string, deed: (lady: ConsortRecord) => Deed | undefined): void => {
  const lady = ladyOf(id)
  carryOut(lady && deed(lady), () => ops.showHarem(id))
}

// ---- he visits her

export const favouring = (lady: ConsortRecord): Deed => ({
  name: '宠 幸',
  price: { energy: 2 },
  hint: '该妃宠眷↑ · 偶有喜兆',
  whyNot: lady.withChild && `有孕在身——静养护胎为上，不宜再幸。（约 ${lady.birthIn ?? 2} 季临盆）`,
  act() {
    S.flags.linxing = (S.flags.linxing ?? 0) + 1
    gain(lady, 'favor', int(6, 10))
    change({ harem: 2 })
    const expecting = chance(0.12)
    if (expecting) Object.assign(lady, { withChild: true, birthIn: int(2, 3) })
    const omen = expecting ? '太医密奏：似有喜兆——静候季报。' : ''
    return { said: `临幸${lady.name}，宠眷 ${lady.favor}。${omen}`, log: `后宫：宠幸${lady.name}` }
  },
})
export const haremFavor = (id: string): void => order(id, favouring)

// ---- her rank

/** An empress stands on no ladder, nor does whoever has lost her place on it. */
export const hasRank = ({ title }: ConsortRecord): boolean => _hladder().includes(title)

export function promoting(lady: ConsortRecord): Deed {
  const ladder = _hladder()
  const rank = ladder[ladder.indexOf(lady.title) + 1]
  const top = southernScenario() ? '位已至极——中宫虚位，可册立为后。' : '位已至极——皇贵妃之亚，惟中宫虚位可待。'
  return {
    name: '晋 封',
    price: { neichu: 3 },
    hint: '宠眷须≥40 —— 进位一级，宠眷+8、六宫+1',
    whyNot: (!rank && top) || (lady.favor < 40 && '宠眷未洽（须≥40）——无功而晋，六宫不服。') || (S.neichu < 3 && '内帑不足三万——册封之费。'),
    act() {
      const { name } = lady
      gain(lady, 'favor', 8)
      change({ harem: 1 })
      retitle(lady, rank!)
      if (ladder.indexOf(rank!) >= ladder.indexOf('妃')) ops._waiqiRise?.(lady)
      return { said: `册封诏下：${name} 晋位 ${rank}——其感泣谢恩，六宫称贺。`, log: `晋封 ${lady.name}`, ms: 4000 }
    },
  }
}
export function demoting(lady: ConsortRecord): Deed {
  const ladder = _hladder()
  const rank = ladder[ladder.indexOf(lady.title) - 1]
  return {
    name: '降 位',
    hint: '申饬掖廷 —— 降位一级，宠眷−10、六宫−2',
    whyNot: !rank && '位已至末。',
    act() {
      const { name } = lady
      retitle(lady, rank!)
      loss(lady, 'favor', 10, 5)
      change({ harem: -2 })
      return { said: `${name} 降为 ${rank}——掖廷肃然，然失宠者怨，六宫微澜。`, log: `降 ${lady.name} 位`, ms: 4000 }
    },
  }
}
export const haremRank = (id: string, direction: number): void =>
  order(id, (lady) => (hasRank(lady) ? (direction > 0 ? promoting(lady) : demoting(lady)) : undefined))

// ---- the empress

/** The button stands only where she may become one. */
export const mayReign = ({ title }: ConsortRecord): boolean => !hasEmpress() && (title === '贵妃' || (title === '皇贵妃' && !southernScenario()))

export function enthroning(lady: ConsortRecord): Deed {
  const south = southernScenario()
  const brings = `${south ? '正统+2 · ' : ''}皇威+2 · 六宫+3`
  return {
    name: '册立中宫',
    price: { neichu: 10 },
    hint: `${south ? '行朝自立后位——' : ''}${brings}`,
    whyNot: S.neichu < 10 && '内帑不足十万——册后大典之费。',
    act() {
      retitle(lady, '中宫', '皇后')
      gain(lady, 'favor', 10)
      change({ harem: 3, authority: 2 })
      if (south) {
        S.zhengtong ??= 50
        gain(S, 'zhengtong', 2)
      }
      const rites = south
        ? `册后大典成于行在——${lady.name} 正位中宫，母仪天下。行朝虽僻处一隅，妃位册立之典不废：礼成，六宫朝贺，天下闻之，知行在法度犹存。`
        : `册后大典成——${lady.name} 正位中宫，母仪天下。礼成，六宫朝贺，命妇入觐。`
      return { said: `${rites}（${brings}）`, log: `册立中宫 ${lady.name}`, ms: 5200 }
    },
  }
}
export const haremEntrone = (id: string): void => order(id, (lady) => (mayReign(lady) ? enthroning(lady) : undefined))

// ---- sent home

export const dismissing = (lady: ConsortRecord): Deed => ({
  name: '放出宫',
  price: { neichu: 1 },
  hint: '六宫−1 —— 放归之人，不复入宫',
  danger: true,
  whyNot: (lady.withChild && '有孕在身，不可放归。') || (S.neichu < 1 && '内帑连归家的赏银都出不起了。'),
  act() {
    const { id, name } = lady
    S.haremLadies = S.haremLadies.filter((other) => other !== lady)
    S.flags._haremGone = { ...S.flags._haremGone, [id]: 1 }
    change({ harem: -1 })
    return { said: `${name} 领赏出宫，归宁母家——宫门一入深似海，能全身而出，亦是造化。`, log: `放 ${name} 出宫归家`, ms: 4200 }
  },
})
export function haremDismiss(id: string): void {
  const lady = ladyOf(id)
  if (!lady || isEmpress(lady)) return
  const why = whyNotDone(dismissing(lady))
  if (why) return tip(why)
  const question = `放 ${lady.name} 出宫归家？赏银以为脂粉之资（内帑−1）。放归之人，不复入宫——六宫或谓陛下薄情（六宫−1）。`
  uiConfirm('放出宫', question, () => carryOut(dismissing(lady), () => ops.showHarem()), '放 归')
}
