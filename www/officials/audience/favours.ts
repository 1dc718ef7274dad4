import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { tlv } from '../../core/saves/record'
import type { Deed } from '../../core/shell/deed'
import { gain, S } from '../../core/state'
import type { ForHim } from '../dossier/deed'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { pinOf, rankName, whyNoRanks } from '../register/ranks'
import { isAtSea } from '../register/sea-lord'
import { breakPromise } from '../voices/memory'
import { inHisMouth } from '../voices/speaking'

// Kind words, presents, a warning, a step up in rank: what any official may receive in private.

const OUT_OF_REACH = '其人逋逃入海——此旨安能及于沧波？宜先招安，或锁拿归案。'
/** for what only an edict can do */
export const onLand =
  (row: ForHim): ForHim =>
  (official) => {
    const deed = row(official)
    return deed && isAtSea(official) ? { ...deed, whyNot: OUT_OF_REACH } : deed
  }

type Favour = 'warm' | 'giftS' | 'gift' | 'giftL'
const ENVOY: Readonly<Record<Favour, readonly [label: string, hint: string]>> = {
  warm: ['温言招安', '空言而往，彼多不就'],
  giftS: ['赍缎招安（内帑-2万）', '礼薄，成否在皇威；不就亦不还'],
  gift: ['厚赐招安（国库-8万）', '礼厚，彼或动心；不就亦不还'],
  giftL: ['千金招安（国库-10万）', '赐愈厚，愈易就范；不就亦不还'],
}
const orAmnesty =
  (kind: Favour, row: (official: OfficialRecord) => Deed): ForHim =>
  (official) =>
    isAtSea(official) ? envoy(kind) : row(official)
function envoy(kind: Favour): Deed {
  const [name, hint] = ENVOY[kind]
  return { name, hint: `精力-1 · 每季一使——${hint}`, whyNot: ops.whyNoEnvoy(kind), act: () => ops.zhengZhaoan(kind) }
}

/** 推心 and 归心: what is said in private goes deeper. */
export const heartfelt = (): number => (tlv('ren') >= 2 ? 1 : 0) + (tlv('ren') >= 5 ? 1 : 0)

const kindWords = (official: OfficialRecord): Deed => {
  const talent = heartfelt()
  return {
    name: '温言慰勉',
    hint: `精力-1 · 每季一人一次——关系+${2 + talent}~${5 + talent}；贪墨蠹国者，恩遇未必换得来忠心`,
    whyNot: official._warmQ === stampNow() ? '本季已召见过——恩宠太频则贱，明季再叙' : S.energy < 1 && '精力不济——连温言的力气都没有了。',
    act() {
      official._warmQ = stampNow()
      change({ energy: -1 })
      const unmoved = (official.graft ?? 0) >= 60 && chance(0.45)
      moveLoyalty(official, unmoved ? int(0, 1) : int(2, 5) + talent)
      const doubt = '——只是那光一闪即敛，你竟看不出是感激，还是算计。（此人历来自肥，恩遇未必换得来忠心）'
      return { said: `你温言问了问${nameOf(official)}的家事。他躬身谢恩，眼中似乎有光${unmoved ? doubt : '。'}` }
    },
  }
}

const smallGift = (official: OfficialRecord): Deed => ({
  name: '赐物（内帑-2万）',
  hint: '缎匹银锭，礼轻恩重——关系+3',
  whyNot: S.neichu < 2 && '内帑不足。',
  act() {
    change({ neichu: -2 })
    moveLoyalty(official, 3)
    return { said: `赐内府缎匹、银锭少许。${nameOf(official)}叩谢天恩——礼轻，天子之恩重。` }
  },
})

/** A minister expects more than a clerk. */
function _giftCost({ id, pos = '', post, postRole }: OfficialRecord): number {
  const minister = S.neigeId === id || [S.liubu, S.liubuShi].some((boards) => Object.values(boards).includes(id))
  if (minister || /^[吏户礼兵刑工]部/.test(pos)) return 5
  return post && (postRole === '布政使' || postRole === '总兵') ? 3 : 2
}
const richGift = (official: OfficialRecord): Deed => {
  const price = _giftCost(official)
  return {
    name: `厚赏（国库-${price}万）`,
    hint: '赐金赐蟒，真金白银——关系+6',
    whyNot: S.treasury < price && '国库不足。',
    act() {
      change({ treasury: -price })
      moveLoyalty(official, 6)
      return { said: `赐金、赐蟒缎（费${price}万两）。${nameOf(official)}叩谢天恩。` }
    },
  }
}

const mansion = (official: OfficialRecord): Deed => ({
  name: '赐第千金（国库-10万）',
  hint: '逾常之恩，最靡费也最动人心——关系+12',
  whyNot: S.treasury < 10 && '国库不足。',
  act() {
    change({ treasury: -10 })
    moveLoyalty(official, 12)
    return { said: `赐千金、赐宅第。${nameOf(official)}伏地涕零：${inHisMouth('臣虽肝脑涂地，不能报万一！', official)}` }
  },
})

const RESENTS = 60
const warning = (official: OfficialRecord): Deed => {
  const promised = official._promise?.type === 'bao'
  return {
    name: '敲打申饬',
    hint: `${promised ? '<b>曾许保全，此举即毁约：忠心-10</b> · ' : ''}精力-5 · 立威。忠臣会更加谨慎，贰臣会心生怨望`,
    danger: promised,
    act() {
      change({ energy: -5 })
      const lied = breakPromise(official, '申饬之旨') && '【毁约】你曾金口许其保全——今日声色俱厉，他记住了。'
      const steadfast = official.persona === 'martyr'
      moveLoyalty(official, steadfast ? -2 : -8)
      const resents = (official.loyalty ?? 50) < RESENTS
      const taken = steadfast
        ? '伏地认罪，未辩一言——只是退下时，背似乎更直了些。（此类人，威不能屈，只是心会更累）'
        : `连连叩首，汗出如浆。他记住了今天。${resents ? '（小心，这类人记仇）' : ''}`
      return { said: `${lied}你厉声申饬。${nameOf(official)}${taken}` }
    },
  }
}

const HIGHEST = 3
const promotion = (official: OfficialRecord): Deed => {
  const { pin, _pinPenalty: lowered = 0 } = official
  const rank = pin === undefined ? pinOf(official) : pin + lowered
  const name = nameOf(official)
  return {
    name: '升官进品（国库-8万）',
    hint: '进其品秩一级，加衔终身随人——三品以上非特旨不进；能臣感激，投机者觉得是应得的',
    whyNot:
      whyNoRanks(official) ||
      (rank <= 1 && '其人已位极人臣——再无可进。') ||
      (rank <= HIGHEST && `${name}已至${rankName(rank)}——三品以上，非特旨不进。欲再进，惟【特擢进品】一途。`) ||
      (S.treasury < 8 && '国库不足。'),
    act() {
      change({ treasury: -8 })
      Object.assign(official, lowered ? { _pinPenalty: lowered - 1 } : { pin: rank - 1 }, { _pinBoost: 1 }) // first he is given back what he lost
      const risen = rankName(rank - 1)
      cvAdd(official, `加衔进${risen}`)
      ops._zhiyuAdd(official, 5)
      const deserving = official.persona === 'able' || official.persona === 'martyr'
      moveLoyalty(official, deserving ? 10 : 4)
      official.ability ??= 50
      if (deserving) gain(official, 'ability', 1, 99)
      const thanks = deserving ? '顿首：臣敢不竭股肱之力！' : '谢恩时笑容满面——你觉得那笑里有三分是给自己的。'
      return { said: `加衔晋秩，进${risen}。${name}${thanks}${ops.zdFulfill(official, 'sheng')}` }
    },
  }
}

export const FAVOURS = {
  warm: orAmnesty('warm', kindWords),
  giftS: orAmnesty('giftS', smallGift),
  gift: orAmnesty('gift', richGift),
  giftL: orAmnesty('giftL', mansion),
  press: onLand(warning),
  promote: onLand(promotion),
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the quarter of the last kind words */
    _warmQ?: QuarterStamp
    /** his rank was raised by favour, not by service */
    _pinBoost?: 1
  }
}
