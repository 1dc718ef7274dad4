import type { Change } from '../../../core/effects'
import { heirNamed } from '../effects'
import { accusedIn } from '../topics/cast'
import { isFromLibrary } from '../topics/rotation'
import { arguedIn } from '../topics/routes'
import type { CourtTopic } from '../topics/topic'
import {
  arm,
  buyHorses,
  calm,
  clerks,
  type Deed,
  favourHerKin,
  frightenClan,
  imprison,
  judgePrisoner,
  moves,
  praise,
  raiseTheHeir,
  relieve,
  retireEldest,
  stricken,
} from './deeds'

/** The first row that fits counts. */
interface Row {
  /** which topics of the category; all that are left, where nothing is said */
  of?: (topic: CourtTopic) => boolean
  /** silver from the treasury, of which a good man needs half */
  spend?: number
  change?: (topic: CourtTopic) => Change
  supplyUp?: number
  /** what is said of it, and what without numbers; one that cannot be done says nothing */
  note?: string
  veiled?: string
  deed?: (topic: CourtTopic) => Deed | undefined
  /** the province that is fed with it */
  feeds?: (topic: CourtTopic) => string | undefined
}
const is =
  (...ids: string[]) =>
  ({ id }: CourtTopic): boolean =>
    ids.includes(id)
/** While nobody is named, a ruling on the heir raises nobody. */
const onTheHeir = ({ id }: CourtTopic): boolean => !!heirNamed() && /^cc_(gong$|fam_fam_chu_|fam_more_(guoben|yichu))/.test(id)
/** What the court itself wanted to spend silver on does not fill the treasury when it is granted. */
const asksForSilver = (topic: CourtTopic): boolean => isFromLibrary(topic) && (arguedIn(topic)?.branches[0]?.options[0]?.fx?.treasury ?? 0) < 0
const forgives = (topic: CourtTopic): boolean => !!arguedIn(topic)?.forgives
/** What brings silver in while it is argued costs nothing when it is granted. */
const earns = (topic: CourtTopic): boolean => {
  const { treasury = 0, neichu = 0 } = arguedIn(topic)?.branches[0]?.options[0]?.fx ?? {}
  return isFromLibrary(topic) && treasury + neichu > 0
}
const ofFamily =
  (...names: string[]) =>
  ({ id }: CourtTopic): boolean =>
    names.some((name) => id.startsWith(`cc_fam_${name}_`))
const by = (change: Change) => (): Change => change

export const ACCOUNTS: Readonly<Record<string, readonly Row[]>> = {
  灾异: [
    { of: is('cc_river'), spend: 12, deed: () => calm('河南', '河患稍缓', '堤工粗就') },
    { of: ofFamily('fam_tianxiang'), change: by({ people: 1, authority: 1 }), note: '修省如仪' },
    { spend: 8, change: by({ people: 3 }), deed: ({ prov }) => relieve(prov), feeds: stricken },
  ],
  军政: [
    { of: is('cc_pay'), spend: 10, change: by({ army: 3 }), supplyUp: 15, note: '欠军得济', veiled: '' },
    { of: is('cc_arms'), spend: 10, deed: arm },
    { of: is('cc_wokou'), spend: 6, change: by({ army: 2 }), deed: () => calm('浙江', '浙海稍靖') },
    { of: forgives, change: by({ people: 2 }), note: '所请照行' },
    { change: by({ army: 2 }), note: '军务稍理' },
  ],
  弹劾: [
    { of: (topic) => !!topic.target && !accusedIn(topic), note: '其人已去，此案遂寝' },
    { of: ({ target }) => !!target, change: ({ loot = 0 }) => ({ treasury: loot, authority: 2, partyHeat: 2 }), deed: imprison },
    { change: by({ authority: 1, partyHeat: -6 }), note: '两造各抑' },
  ],
  钱粮: [
    { of: is('cc_grain'), spend: 6, change: by({ grain: 15 }), note: '漕道稍通' },
    { of: is('cc_d_kuangjian'), change: by({ treasury: 10, people: -2, wenguan: -2 }), note: '矿使之祸' },
    { of: is('cc_d_mashi'), spend: 5, deed: buyHorses },
    { of: forgives, change: by({ people: 2 }), note: '所请照行' },
    {
      of: ({ name, desc }) => /盐/.test(name + desc),
      change: by({ treasury: 8 }),
      deed: () => moves({ gentry: -2 }, '盐课稍核 · 士绅-2', '盐课稍核 · 士绅不悦'),
    },
    { of: asksForSilver, spend: 5, change: by({ people: 2 }), note: '所请照发' },
    { change: by({ treasury: 8 }), deed: () => moves({ gentry: -2 }, '课额稍核 · 士绅-2', '课额稍核 · 士绅不悦') },
  ],
  祥瑞: [
    { of: is('cc_d_meiwang'), change: by({ authority: 1 }), deed: () => moves({ xungui: 2 }, '勋贵+2（献者有赏）') },
    { of: ofFamily('fam_shilin'), change: by({ authority: 2, wenguan: -1 }), note: '所请照行' },
    { change: by({ authority: 2, wenguan: -1 }), note: '诏告天下' },
  ],
  人事: [
    { of: is('cc_hr'), change: by({ wenguan: 1 }), deed: clerks },
    { of: is('cc_d_kechang'), change: by({ authority: 2, partyHeat: 2 }), note: '清议称快，权贵衔恨' },
    { of: is('cc_d_yuedan'), change: by({ wenguan: 1, partyHeat: -2 }), note: '月旦稍息' },
    { of: ({ id }) => id.startsWith('cc_kg_'), deed: praise },
    { of: earns, change: by({ wenguan: 2 }), note: '士林称颂' },
    { change: by({ treasury: -3, wenguan: 2 }), note: '士林称颂' },
  ],
  典礼: [
    { of: is('cc_d_kuqiong'), change: by({ authority: 1 }), deed: retireEldest },
    { of: is('cc_d_juanqiong'), change: by({ treasury: 10 }), deed: () => moves({ xungui: -4 }, '勋贵-4') },
    { of: ofFamily('fam_dra'), change: by({ authority: 1 }), note: '两造各归班次' },
    { of: ofFamily('fam_jianchen'), change: by({ wenguan: 2 }), note: '所请照行' },
    { of: earns, change: by({ wenguan: 2 }), note: '所请照行' },
    { of: ofFamily('fam_feng', 'fam_jiangxue'), change: by({ treasury: -3, wenguan: 2 }), note: '所请照行' },
    { change: by({ treasury: -3, wenguan: 2 }), note: '礼成' },
  ],
  藩属: [
    { of: is('cc_folangji'), change: by({ foreign: 2, treasury: 3 }), note: '市舶小利' },
    { of: earns, change: by({ foreign: 2, treasury: 3 }), note: '市舶小利' },
    { of: is('cc_fan', 'cc_fam_more_suifu'), spend: 4, change: by({ foreign: 2 }), note: '新附渐绥' },
    { spend: 4, change: by({ foreign: 2 }), note: '所请照行' },
  ],
  司法: [
    { of: is('cc_law'), change: by({ authority: 1 }), deed: judgePrisoner },
    { of: ofFamily('more', 'mc'), change: by({ authority: 1 }), note: '所请照行' },
    { change: by({ authority: 1 }), note: '依律断讫' },
  ],
  宫闱: [
    { of: is('cc_waiqi', 'cc_d_qiufeng'), change: by({ authority: -1 }), deed: favourHerKin },
    { of: is('cc_zongfan'), change: by({ authority: 2 }), deed: frightenClan },
    { of: is('cc_d_neigao'), change: by({ authority: 1 }), deed: () => moves({ eunuch: -3 }, '宦官-3') },
    { of: onTheHeir, deed: raiseTheHeir },
    { change: by({ authority: 1 }), note: '宫中奉旨' },
  ],
  工部: [
    { of: earns, change: by({ people: 2 }), note: '所请照行' },
    { spend: 5, change: by({ people: 2 }), note: '工役得举' },
  ],
  户部: [{ spend: 5, change: by({ people: 3 }), note: '积欠得蠲' }],
  党争: [{ change: by({ authority: 1, partyHeat: -5 }), note: '两造各归班次' }],
}
