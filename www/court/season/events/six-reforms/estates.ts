import { change } from '../../../../core/effects'
import { chance } from '../../../../core/random'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { estates } from '../../../../realm/treasury/purse-sources'

// The stewards of the imperial estates take other people's land, and a province signs against it. Only an answer moves the
// matter on: a memorial that was closed unread comes again.

const SEIZED = 2

export function encloseLand(): void {
  if (!estates()) return
  const { _hzChain = 0, _hzChainY } = S.flags
  if (_hzChain >= SEIZED) {
    if (chance(0.3)) raise('gentry-sign')
  } else if (_hzChainY !== S.year && chance(0.2)) raise('estate-encloses')
}

const estateEncloses = (): Scene => ({
  tag: '皇庄 · 兼并',
  title: '皇庄兼并 · 庄头圈田遭拒',
  body: '皇庄的界石会走路：清明在河东，秋后到了河西。乡绅派人守夜，守到四更，看见庄头扛着它。\n庄头不慌：「石头是皇爷的。皇爷的东西到了哪里，哪里就是皇庄。」乡绅们没有动石头，把他和石头一起围在了田里，请旨。',
  answers: [
    {
      t: '强行圈占，庄务照旧',
      hint: '内帑+5 · 士绅-4、民心-2——兼并之怨，就此结下',
      change: { neichu: 5, gentry: -4, people: -2 },
      also: () => Object.assign(S.flags, { _hzChain: SEIZED, _hzChainY: S.year }),
      said: '界石在河西埋下了，入土三尺。乡绅们散得很齐，各自回家找纸笔去了——此事未了。',
      ms: 4200,
    },
    {
      t: '饬庄头退让，还田于民',
      hint: '士绅+2、民心+1、内帑-3——内廷不豫',
      change: { gentry: 2, people: 1 },
      also() {
        change({ neichu: -3 })
        S.flags._hzChain = 0
      },
      said: '庄头把界石扛回了河东。来时走了一夜，回去走了一个白天，沿路都有人替他数步子。',
    },
  ],
})

const gentrySign = (): Scene => ({
  tag: '皇庄 · 士绅',
  title: '士绅联名 · 通省抗丈',
  body: '抗丈的联名疏到了，三百一十七个名字写成一个圆圈，分不出谁先谁后。疏里说，皇庄占的田不还，通省的田一亩也不给丈。\n问送疏的老秀才，为首的是哪一位。他说实在不知。说话时两手拢在袖里，袖口有墨。',
  answers: [
    {
      t: '廷杖为首者，弹压此风',
      hint: '皇威+1、士绅-3、党争+3——以威止谤，怨入骨髓',
      change: { authority: 1, gentry: -3, partyHeat: 3 },
      also() {
        S.flags._hzChain = 0
      },
      said: '老秀才挨了二十杖，没有喊一声。抬出去时，门外等着三百一十六个人。',
    },
    {
      t: '温旨还田，停扩皇庄',
      hint: '皇庄停办 · 士绅+2、民心+2——亲亲之义，让于社稷',
      change: { gentry: 2, people: 2 },
      also() {
        S.policies.huangzhuang = 0
        S.flags._hzChain = 0
      },
      log: '士绅抗丈，停扩皇庄',
      said: '皇庄停办，田还原主。那块界石没人要，乡里把它垫了桥。',
    },
  ],
})
scenes({ 'estate-encloses': estateEncloses, 'gentry-sign': gentrySign })

declare module '../../../../core/state' {
  interface Flags {
    /** 2 once land was seized by force, and the year of it; older saves also have 1 and 3, which stood for an open memorial */
    _hzChain: number
    _hzChainY: number
  }
}
