import { change } from '../../../../core/effects'
import { chance } from '../../../../core/random'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { afresh, inTurn, isFresh } from '../../../../core/wordings'
import { estates } from '../../../../realm/treasury/purse-sources'

// The stewards of the imperial estates take other people's land, and a province signs against it. Only an answer moves the
// matter on: a memorial that was closed unread comes again.

const SEIZED = 2

export function encloseLand(): void {
  if (!estates()) return
  const { _hzChain = 0, _hzChainY } = S.flags
  if (_hzChain >= SEIZED) {
    if (chance(0.3)) raise('gentry-sign')
  } else if (_hzChainY !== S.year && chance(0.2)) {
    const way = afresh('圈田', [...STORIES.keys()])
    if (isFresh(STORIES[way]!.told)) raise('estate-encloses', way)
  }
}

const STORIES = [
  {
    told: '皇庄的界石会走路：清明在河东，秋后到了河西。乡绅派人守夜，守到四更，看见庄头扛着它。\n庄头不慌：「石头是皇爷的。皇爷的东西到了哪里，哪里就是皇庄。」乡绅们没有动石头，把他和石头一起围在了田里，请旨。',
    seized: '界石在河西埋下了，入土三尺。乡绅们散得很齐，各自回家找纸笔去了',
    returned: '庄头把界石扛回了河东。来时走了一夜，回去走了一个白天，沿路都有人替他数步子。',
  },
  {
    told: '庄头来量河滩，用的是新绳，比官绳短一截。量完，二百亩成了二百四十亩，多出来的都归皇庄。\n乡绅们请来一位八十岁的老佃户。他光着脚走了一遍，走到哪里，说是哪家的，一块不错。庄头说脚不能作数，众人说绳子也不能，请旨。',
    seized: '河滩照新绳量定。老佃户又走了一遍，这回没有说话，乡绅们跟在后头，一块一块地记',
    returned: '田照旧界还了。那根短绳没有人要，老佃户拿去拴了牛。',
  },
  {
    told: '皇庄一夜筑起一道篱笆，把三家人的井圈在里头。早上来打水，庄头收钱，一桶一文。\n乡绅们没有拆，在外头又筑了一道，把庄头圈在中间，送饭进去，一碗一文。两道篱笆，都等着旨意。',
    seized: '外头那道篱笆拆了，里头那道换成了砖墙。三家人到邻村挑水，路上逢人便说',
    returned: '两道篱笆同日拆了。庄头算过账，饭钱比水钱多付了十一文。',
  },
]
const estateEncloses = (way?: number): Scene => estateScene(STORIES[way ?? -1] ?? inTurn(STORIES))
const estateScene = (story: (typeof STORIES)[number]): Scene => ({
  tag: '皇庄 · 兼并',
  title: '皇庄兼并 · 庄头圈田遭拒',
  body: story.told,
  answers: [
    {
      t: '强行圈占，庄务照旧',
      hint: '内帑+5 · 士绅-4、民心-2——兼并之怨，就此结下',
      change: { neichu: 5, gentry: -4, people: -2 },
      also: () => Object.assign(S.flags, { _hzChain: SEIZED, _hzChainY: S.year }),
      said: `${story.seized}——此事未了。`,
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
      said: story.returned,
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
    /** 2 once land was seized by force, and the year in which the court last decided; older saves also have 1 and 3, which stood for an open memorial */
    _hzChain: number
    _hzChainY: number
  }
}
