import type { MemorialRow } from '../../../court/memorials/row'
import { endTalks, talk } from '../deeds'
import { bySea, hasRival } from '../when'

// 北边、敌体之朝、外洋：信与不信

export const FIRST_ENEMIES: readonly MemorialRow[] = [
  // rebuilding the secret police · from the privy purse · under the war ministry
  {
    id: 'nm_spies',
    from: '厂卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { neichu: -8, intel: 12, wenguan: -4 }, hint: '' },
      { t: '', effect: { intel: 4 }, hint: '' },
    ],
  },
  // publishing a roll of officials who went over to the enemy · publish · defer
  {
    id: 'nm_erchan',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 6, wenguan: 4, people: 4 }, nm: { erchan: 1 }, hint: '' },
      { t: '', effect: { wenguan: -3 }, nm: { erchan: 2 }, hint: '' },
    ],
  },
  // the Portuguese of Macao offer cannon for trade · trade and buy guns · refuse
  {
    id: 'nm_foreign',
    from: '礼部',
    title: '',
    place: '广东',
    text: '',
    choices: [
      { t: '', effect: { treasury: -15, army: 6, wenguan: -3 }, nm: { cannon: 1 }, hint: '' },
      { t: '', effect: { wenguan: 2, zhengtong: 2 }, hint: '' },
    ],
  },
  // Sichuan under the Daxi regime (the ministry writes: no sender sits in 四川) · rally the old garrisons · watch
  {
    id: 'nm_rebels',
    from: '兵部职方司',
    title: '',
    if: (s) => !!s.provinces.四川?.daxi,
    text: '',
    choices: [
      { t: '', effect: { intel: 6, treasury: -6 }, nm: { shuanzhai: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // the rival court's envoy mocks the claim to the throne · courteous reply · expel him
  {
    id: 'nm_rivalmock',
    from: '礼部',
    title: '',
    if: hasRival,
    text: '',
    choices: [
      { t: '', effect: { zhengtong: -2 }, nm: { rival: 6 }, hint: '' },
      { t: '', effect: { zhengtong: 4, wenguan: 3 }, nm: { rival: -8 }, hint: '' },
    ],
  },
  // a proposal to treat with the enemy and crush the rebels first · send envoys · reject · hold it back
  {
    id: 'nm_lianlu',
    from: '大学士行辕',
    title: '',
    if: (s) => !s.flags.nmLianyi,
    text: '',
    choices: [
      { t: '', effect: { zhengtong: -5, wenguan: -5, authority: 2 }, hint: '', fn: talk },
      { t: '', effect: { wenguan: 4, zhengtong: 3 }, hint: '' },
      { t: '', effect: { energy: 2, wenguan: -1 }, hint: '' },
    ],
  },
  // the former rebel army that came over to the court asks for grain and arms (the former rebels, promised when envoys were sent to the north) · grant them in full · grant half and have them farm · refuse them
  {
    id: 'nm250_lianyi2',
    from: '督师行辕',
    title: '',
    if: (s) => !!s.flags.nmLianyi,
    text: '',
    choices: [
      { t: '', effect: { grain: -10, treasury: -6, army: 4, troops: 0.6 }, hint: '' },
      { t: '', effect: { grain: -5, army: 1, troops: 0.3 }, hint: '' },
      { t: '', effect: { zhengtong: -3, army: -2 }, hint: '', fn: endTalks },
    ],
  },
  // merchants who go north come back with news, and carry some there · buy theirs and give them ours to carry · close the road
  {
    id: 'nm_yuanyou',
    from: '厂卫',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 8, treasury: -4 }, hint: '' },
      { t: '', effect: { intel: -6, people: -3, zhengtong: 2 }, hint: '' },
    ],
  },
  // a prophetic children's rhyme · quiet inquiry · flog the spreaders · ignore it
  {
    id: 'nm_yaoyan',
    from: '巡检司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: -5, people: 1 }, hint: '' },
      { t: '', effect: { authority: 3, people: -5 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
    ],
  },
  // many who will not shave their foreheads shave their heads: the monasteries are full of officers · let them be monks, and write to them · call them to serve
  {
    id: 'nm_sengdao',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: 6, zhengtong: 3 }, hint: '' },
      { t: '', effect: { people: -3, zhengtong: 1, army: 2 }, hint: '' },
    ],
  },
  // the enemy's edict inviting surrender · burn it, behead the envoy · no answer · evasive answer
  {
    id: 'nm_quanjian',
    from: '八百里塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 6, authority: 4 }, nm: { enemy: 2 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
      { t: '', effect: { zhengtong: -5, army: -4 }, hint: '' },
    ],
  },
  // a turncoat general offers to rise from within · secret pardon · distrust
  {
    id: 'nm_neiying',
    from: '厂卫密报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { intel: -8 }, nm: { neiying: 1 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // an envoy offers the great river as the border · behead him · temporise · hand him to the rival court
  {
    id: 'nm_heshe',
    from: '礼科给事中',
    title: '',
    if: hasRival,
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 6, authority: 3 }, nm: { enemy: 3 }, hint: '' },
      { t: '', effect: { zhengtong: -5, army: -3 }, hint: '' },
      { t: '', nm: { rival: 10 }, hint: '' },
    ],
  },
  // Annam sends tribute to two courts at once · accept, and ask nothing · send it back
  {
    id: 'nm_annan',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { foreign: 4, treasury: -4 }, hint: '' },
      { t: '', effect: { foreign: -5, zhengtong: 3 }, hint: '' },
    ],
  },
  // Ryukyu's envoys came for the old emperor's patent and cannot go home without one · write them a new patent · let them wait for Nanjing
  {
    id: 'nm_liqiu',
    from: '礼部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { foreign: 4, zhengtong: 3, treasury: -5 }, hint: '' },
      { t: '', effect: { foreign: -2 }, hint: '' },
    ],
  },
  // Japanese ships off the coast: merchants, they say, with very many swords · one harbour, swords under seal · keep them off
  {
    id: 'nm_wojing',
    from: '海道副使',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { foreign: 2, treasury: 6 }, hint: '' },
      { t: '', effect: { foreign: -3, treasury: -3, army: 1 }, hint: '' },
    ],
  },
]
