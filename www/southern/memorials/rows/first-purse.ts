import { warm } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { bySea } from '../when'

// 行在怎样过日子：银、米、盐、钱、天灾

export const FIRST_PURSE: readonly MemorialRow[] = [
  // an extra army levy on the provinces not yet lost · levy it · pay from the privy purse and salt
  {
    id: 'nm_tax',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 30, people: -6, gentry: -4 }, hint: '' },
      { t: '', effect: { neichu: -10, people: 3, treasury: -5 }, hint: '' },
    ],
  },
  // casting a coin of the new reign · cast it light · cast it at full weight, few
  {
    id: 'nm_qian',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 18, people: -3 }, hint: '' },
      { t: '', effect: { people: 2, treasury: -4 }, hint: '' },
    ],
  },
  // the salt revenue farmed out to the army men · reclaim it · keep the farm, raise its quota
  {
    id: 'nm_salt',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 22, wenguan: 3 }, loy: { faction: '清流', delta: 4, opposite: '军门' }, hint: '' },
      { t: '', effect: { treasury: 8 }, loy: { faction: '军门', delta: 4 }, hint: '' },
    ],
  },
  // upkeep of the temporary palace · frugality · repair
  {
    id: 'nm_palace',
    from: '内府',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { army: 3, zhengtong: -2 }, hint: '' },
      { t: '', effect: { treasury: -6, zhengtong: 3, wenguan: -2 }, hint: '' },
    ],
  },
  // a hungry prefecture eats its seed grain before sowing · lend seed from the state granary · let the rich lend it, at a fixed rate
  {
    id: 'nm_famine',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -12, people: 6 }, hint: '' },
      { t: '', effect: { people: -2, treasury: 3 }, hint: '' },
    ],
  },
  // what little grain tribute is left comes late, half of it wet · new boats and fewer stations · take silver in place of grain
  {
    id: 'nm_chaoyun',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, grain: 15 }, hint: '' },
      { t: '', effect: { treasury: 10, grain: -8, people: -2 }, hint: '' },
    ],
  },
  // people clip the old coins and melt the clippings · exchange clipped coin at its weight · a clipped coin is worth nothing
  {
    id: 'nm_tongqian',
    from: '户部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, people: 4 }, hint: '' },
      { t: '', effect: { treasury: 6, people: -4 }, hint: '' },
    ],
  },
  // military and civil farms · army farms · settlers' farms · neither
  {
    id: 'nm_tuntian',
    from: '户部屯田司',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: 20, army: -2 }, hint: '' },
      { t: '', effect: { treasury: -8, people: 5 }, hint: '' },
      { t: '', hint: '' },
    ],
  },
  // salt smugglers feed whole villages, and their boats are faster than the patrol's · hire their boats to carry state salt · burn the boats
  {
    id: 'nm_yanxiao',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: 12, people: 2 }, hint: '' },
      { t: '', effect: { treasury: 4, people: -4 }, hint: '' },
    ],
  },
  // fines have become a source of pay: courts fine where they should judge · fines go to the granary, never to the court that set them · the army lives on them, leave it
  {
    id: 'nm_sifa',
    from: '刑部',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -4, people: 5 }, hint: '' },
      { t: '', effect: { treasury: 8, people: -4 }, hint: '' },
    ],
  },
  // idle sea junks could carry rice from the south · charter them for the season · tax them for lying idle
  {
    id: 'nm_haichuan',
    from: '户部',
    title: '',
    if: bySea,
    text: '',
    choices: [
      { t: '', effect: { treasury: -8, grain: 20 }, hint: '' },
      { t: '', effect: { treasury: 6, people: -2 }, hint: '' },
    ],
  },
  // no rain for sixty days; villages dig for each other's water · state labour digs the wells · the emperor prays in the sun, on foot
  {
    id: 'nm_drought',
    from: '各府塘报',
    title: '',
    if: warm,
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, people: 5 }, hint: '' },
      { t: '', effect: { energy: -4, people: 2, zhengtong: 1 }, hint: '' },
    ],
  },
  // locusts; people will not kill what heaven sends · buy them by the bushel · leave it to the counties
  {
    id: 'nm_huang',
    from: '各府塘报',
    title: '',
    if: warm,
    text: '',
    choices: [
      { t: '', effect: { treasury: -5, people: 5 }, hint: '' },
      { t: '', effect: { people: -5 }, hint: '' },
    ],
  },
  // sickness in the lanes around the seat · physicians house by house, boiled water, lime · close those lanes
  {
    id: 'nm_yi',
    from: '太医院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { treasury: -6, people: 5 }, hint: '' },
      { t: '', effect: { people: -4, authority: 1 }, hint: '' },
    ],
  },
  // a guest star; the astronomers ask what it should mean · an edict that blames the emperor himself · a star is a star
  {
    id: 'nm_xingxiang',
    from: '钦天监',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 4, authority: -2, zhengtong: 2 }, hint: '' },
      { t: '', effect: { people: -2, wenguan: 1 }, hint: '' },
    ],
  },
  // northern refugees crossing the river · soup kitchens · take the able-bodied
  {
    id: 'nm_yimin',
    from: '各府塘报',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { grain: -15, people: 8, zhengtong: 4 }, hint: '' },
      { t: '', effect: { troops: 0.5, people: -4 }, hint: '' },
    ],
  },
  // households answer for each other: refugees find no five who will · ten refugees may answer for each other · no strangers within the walls at night
  {
    id: 'nm_baojia',
    from: '都察院',
    title: '',
    text: '',
    choices: [
      { t: '', effect: { people: 5, intel: -2 }, hint: '' },
      { t: '', effect: { intel: 5, people: -5 }, hint: '' },
    ],
  },
]
