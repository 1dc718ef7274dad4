import type { MemorialRow } from '../../../court/memorials/row'
import { moveInland } from '../deeds'
import { canFlee, onRiver, under, withSeaLord } from '../when'

// 隆武、鲁监国两朝各自的事

export const OF_LONGWU_AND_THE_REGENT: readonly MemorialRow[] = [
  // a duty on the sea trade held by the Zheng house · levy a tenth · leave it
  {
    id: 'nm_hairen',
    from: '市舶司',
    title: '',
    place: '福建',
    if: withSeaLord,
    text: '',
    choices: [
      { t: '', effect: { treasury: 20 }, nm: { zheng: { loyalty: -6, ambition: 4 } }, hint: '' },
      { t: '', nm: { zheng: { loyalty: 4 } }, hint: '' },
    ],
  },
  // the mountain-pass garrison, unpaid, says pay and orders come from the Zheng house · send a close minister with privy silver · order the Zheng house to pay · ignore it
  {
    id: 'nm_lw_xianxia',
    from: '仙霞岭守将塘报',
    title: '',
    place: '福建',
    if: withSeaLord,
    text: '',
    choices: [
      { t: '', effect: { neichu: -8, army: 4 }, nm: { zheng: { loyalty: -4, ambition: 3 } }, hint: '' },
      { t: '', effect: { authority: 3 }, nm: { zheng: { loyalty: -5 } }, hint: '' },
      { t: '', effect: { army: -3 }, hint: '' },
    ],
  },
  // the Zheng head proposes asking Japan for troops (names 平敌侯) · send the letter as a purchase of guns · drop it
  {
    id: 'nm_lw_qishi',
    from: '平敌侯府',
    title: '',
    if: withSeaLord,
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, intel: 3 }, nm: { zheng: { loyalty: 4 }, qishi: 1 }, hint: '' },
      { t: '', effect: { zhengtong: 3 }, nm: { zheng: { loyalty: -4 } }, hint: '' },
    ],
  },
  // a ruined prefecture on the grain road into Fujian · rice and a year of peace · the road must be kept by those who live there
  {
    id: 'nm_lw_tingzhou',
    from: '汀州知府',
    title: '',
    place: '福建',
    if: under('longwu'),
    text: '',
    choices: [
      { t: '', effect: { grain: -10, people: 4 }, hint: '' },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // loyalist hill stockades ask for commissions · write them out, each by name · paper is no army
  {
    id: 'nm_lw_shaowu',
    from: '邵武推官揭帖',
    title: '',
    place: '福建',
    if: under('longwu'),
    text: '',
    choices: [
      { t: '', effect: { zhengtong: 4, intel: 3 }, hint: '' },
      { t: '', effect: { zhengtong: -2 }, hint: '' },
    ],
  },
  // classics lectures for the bookish emperor · every third day · he reads alone
  {
    id: 'nm_lw_dushu',
    from: '讲筵官',
    title: '',
    if: under('longwu'),
    text: '',
    choices: [
      { t: '', effect: { energy: -3, zhengtong: 3, wenguan: 3 }, hint: '' },
      { t: '', effect: { energy: 3, wenguan: -2 }, hint: '' },
    ],
  },
  // one province bears all the court's costs · relieve it · keep levying
  {
    id: 'nm_lw_fumin',
    from: '福建布政司',
    title: '',
    place: '福建',
    if: under('longwu'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, people: 4 }, hint: '' },
      { t: '', effect: { treasury: 10, people: -4 }, hint: '' },
    ],
  },
  // impeachment of a lawless Zheng kinsman · rebuke him · hold it back
  {
    id: 'nm_lw_zhengcai',
    from: '御史弹劾',
    title: '',
    if: withSeaLord,
    text: '',
    choices: [
      { t: '', effect: { authority: 4, people: 3 }, nm: { zheng: { loyalty: -3, ambition: 2 } }, hint: '' },
      { t: '', effect: { wenguan: -2 }, hint: '' },
    ],
  },
  // the enemy nears the coastal seat; move the court inland to Ganzhou · move to Ganzhou · stay and hold the seat
  {
    id: 'nm250_boqian',
    from: '阁部 · 密揭',
    title: '',
    place: '福建',
    if: canFlee,
    text: '',
    choices: [
      { t: '', effect: { treasury: -12, zhengtong: -2 }, hint: '', fn: moveInland },
      { t: '', effect: { authority: 3, zhengtong: 2 }, hint: '' },
    ],
  },
  // the supply road over the river rapids of western Fujian kills its boatmen · fund dredging and relay stations · make do
  {
    id: 'nm250_tingzhou2',
    from: '闽西·监军',
    title: '',
    place: '福建',
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, grain: 4 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // discipline of the armies on the river front · behead offenders · fine them
  {
    id: 'nm_nightsoil',
    from: '浙东行在',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { people: 6, army: 3, authority: 3 }, nm: { fang: -5 }, hint: '' },
      { t: '', effect: { people: -2 }, hint: '' },
    ],
  },
  // a mountain stronghold asks for powder and commissions · powder and commissions · commissions only
  {
    id: 'nm_lu_siming',
    from: '四明山义寨',
    title: '',
    place: '浙江',
    if: under('luwang'),
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, zhengtong: 5, intel: 4 }, hint: '' },
      { t: '', effect: { zhengtong: 1 }, hint: '' },
    ],
  },
  // the cramped temporary capital · rent two more courtyards · stay cramped, drive nobody out
  {
    id: 'nm_lu_shaoxing',
    from: '绍兴府',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, zhengtong: 2 }, hint: '' },
      { t: '', effect: { people: 2 }, hint: '' },
    ],
  },
  // casting a coin of the dynasty · cast it · old coin will do
  {
    id: 'nm_lu_zhushan',
    from: '户部',
    title: '',
    if: under('luwang'),
    text: '',
    choices: [
      { t: '', effect: { treasury: 8, zhengtong: 2 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // grain by sea for the island fleet · send it · let the fleet fish
  {
    id: 'nm_lu_tiaozhou',
    from: '海防道',
    title: '',
    place: '浙江',
    if: under('luwang'),
    text: '',
    choices: [
      { t: '', effect: { grain: -10, army: 3 }, hint: '' },
      { t: '', effect: { army: -2 }, hint: '' },
    ],
  },
  // old families offer money for a promise of no extortion · take it and keep the promise · a promise is not for sale
  {
    id: 'nm_lu_ningbo',
    from: '宁波府绅耆',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { treasury: 15, gentry: 4 }, hint: '' },
      { t: '', effect: { wenguan: 2 }, hint: '' },
    ],
  },
  // a breached sea wall spoils the fields · mend it now, feed the workers · after the war
  {
    id: 'nm_lu_haitang',
    from: '绍兴水利同知',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { treasury: -10, grain: -8, people: 4 }, hint: '' },
      { t: '', effect: { people: -3 }, hint: '' },
    ],
  },
  // partisans of two disgraced ministers hide in the river armies · send them abroad quietly · take them in openly
  {
    id: 'nm_lu_maruan',
    from: '江上诸将公揭',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { authority: 2 }, nm: { fang: -4 }, hint: '' },
      { t: '', effect: { wenguan: -3, intel: 4 }, hint: '' },
    ],
  },
  // the river armies ask to cross and attack · cross tonight · hold the bank
  {
    id: 'nm_lu_jiangshang',
    from: '督师行辕',
    title: '',
    place: '浙江',
    if: onRiver,
    text: '',
    choices: [
      { t: '', effect: { grain: -20, energy: -8, army: 8 }, nm: { jiangWar: 1 }, hint: '' },
      { t: '', effect: { army: -3 }, hint: '' },
    ],
  },
]
